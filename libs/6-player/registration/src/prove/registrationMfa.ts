import { extractHttpStatus } from '@varantis/core-auth';
import { authenticateMfaCode, pushMfaCode } from '@varantis/sign-up-journey/details';
import {
  flowActions,
  hasMfaCompleted$,
  ID,
  type MfaChallenge,
  registrationFormState,
  registrationMfa$,
} from '@varantis/sign-up-journey/flow';

export type MfaErrorKind = 'invalid-code' | 'too-many-attempts' | 'rate-limited' | 'service-error';

const getMobileNumber = () => registrationFormState.values[ID.MOBILE].peek() ?? '';

/** Sends a code to the number in the form. What went wrong stands in the store, for the sheet to show. */
export async function sendMfaCode(): Promise<void> {
  const mobileNumber = getMobileNumber();
  try {
    const { id } = await pushMfaCode(mobileNumber);
    registrationMfa$.assign({ challenge: { id, mobileNumber }, pushError: null });
  } catch (error) {
    const pushError = extractHttpStatus(error) === 429 ? 'rate-limited' : 'service-error';
    registrationMfa$.assign({ pushError });
  }
}

/** Proves the player's number before they go on. It opens no account: the sign-up brings the proof along. */
export async function submitWithMfa(): Promise<void> {
  registrationMfa$.assign({ next: 'step', challenge: null, accepted: null });
  await sendMfaCode();
  flowActions.showOverlay({ kind: 'pam-registration-mfa' });
}

/** The platform has sent a code and wants it before it opens the account. */
export function askForSignUpCode(id: string): void {
  const challenge = { id, mobileNumber: getMobileNumber() };
  registrationMfa$.assign({ next: 'sign-up', challenge, pushError: null, accepted: null });
  flowActions.showOverlay({ kind: 'pam-registration-mfa' });
}

/** Nothing when the code was right. */
export async function checkMfaCode({ id, mobileNumber }: MfaChallenge, code: string): Promise<MfaErrorKind | null> {
  try {
    const { succeeded } = await authenticateMfaCode(id, code);
    if (!succeeded) return 'invalid-code';
  } catch (error) {
    const status = extractHttpStatus(error);
    if (status === 429) return 'too-many-attempts';
    return status === 403 || status === 404 ? 'invalid-code' : 'service-error';
  }
  registrationMfa$.accepted.set({ id, mobileNumber });
  hasMfaCompleted$.set(true);
  return null;
}

/** A proof counts for its own number alone. */
export function getAcceptedMfaId(): string | undefined {
  const accepted = registrationMfa$.accepted.peek();
  return accepted?.mobileNumber === getMobileNumber() ? accepted.id : undefined;
}
