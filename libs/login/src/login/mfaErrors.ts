import { MFA_ERROR_TEXTS } from '@varantis/core-auth';

export const MFA_ERRORS = {
  expired: 'This code has expired. Resend a new one and try again.',
  incorrect: 'Incorrect authentication code. Please try again.',
  tooManyIncorrect: 'Too many incorrect attempts. Select resend code and try again.',
  generic: 'An error occurred. Please try again later.',
} as const;

const KINDS = ['expired', 'incorrect', 'tooManyIncorrect', 'generic'] as const;

/** The code flow sorts the failures; the login says the same things in words of its own. */
export function mfaErrorText(text: string | null): string | null {
  const kind = KINDS.find((each) => MFA_ERROR_TEXTS[each] === text);
  return kind ? MFA_ERRORS[kind] : text;
}

/** An error stays while digits are deleted, and goes with the first digit that is typed. */
export const shouldClearLoginMfaErrorOnCodeChange = (before: string, after: string): boolean =>
  after.length > before.length;
