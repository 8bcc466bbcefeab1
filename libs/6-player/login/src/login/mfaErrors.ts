import { MFA_ERROR_TEXTS } from '@varantis/core-auth';

const { expired, incorrect, tooManyIncorrect, generic } = MFA_ERROR_TEXTS;
/** What the code step may say about a code. */
export const MFA_ERRORS = { expired, incorrect, tooManyIncorrect, generic } as const;

/** An error stays while digits are deleted, and goes with the first digit that is typed. */
export const shouldClearLoginMfaErrorOnCodeChange = (before: string, after: string): boolean =>
  after.length > before.length;
