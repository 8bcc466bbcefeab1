/** How one place of the app sends a code, checks it, and what it does once the code is right. */
export interface MfaStrategy {
  sendCode: () => Promise<void>;
  /** Fails for a wrong code as for every other trouble. */
  authenticateCode: (code: string) => Promise<void>;
  resendCode: () => Promise<void>;
  isLoading: boolean;
  /** False when an earlier step has already sent the first code. */
  sendCodeOnMount: boolean;
}
