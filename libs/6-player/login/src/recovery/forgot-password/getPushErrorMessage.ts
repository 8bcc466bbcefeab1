/*
 * Picks the sentence a player reads when a code could not be sent, by contact type and by the
 * status in the normalized error.
 */
import { normalizeMfaError } from '@varantis/core-auth/mfa';
import { PUSH_FAILED_MESSAGE } from '../parts/useSecurityCodeForm';
import type { ContactType } from './ForgotPasswordProvider';

const messages: Record<ContactType, Record<string, string>> = {
  email: {
    404: 'The email address you entered is not associated with an account. Please try again.',
    422: 'Multiple accounts are associated with this contact. Please contact support.',
    429: 'Maximum requested codes. Please wait before trying again.',
  },
  phone: {
    404: 'The phone number you entered is not associated with an account. Please try again.',
    422: 'Multiple accounts are associated with this contact. Please use your email address or contact support.',
    429: 'Maximum requested codes. Please wait before trying again.',
  },
};

/**
 * The status becomes a string key, so 429 finds its text, while 500 or a null status matches
 * nothing and gives `PUSH_FAILED_MESSAGE`.
 */
export const getPushErrorMessage = (error: unknown, mode: ContactType): string =>
  messages[mode][String(normalizeMfaError(error).status)] ?? PUSH_FAILED_MESSAGE;
