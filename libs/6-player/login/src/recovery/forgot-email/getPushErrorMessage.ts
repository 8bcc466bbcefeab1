/*
 * Turns a failed code request into the text for the player, chosen by the error's status.
 */
import { normalizeMfaError } from '@varantis/core-auth/mfa';
import { PUSH_FAILED_MESSAGE } from '../parts/useSecurityCodeForm';

const messages: Record<string, string> = {
  404: 'The phone number you entered is not associated with an account. Please try again.',
  422: 'Multiple accounts are associated with this phone number. Please contact support.',
  429: 'Maximum requested codes. Please wait before trying again.',
};

/**
 * An error without a status looks up the key "undefined", finds nothing and gets the common text.
 */
export const getPushErrorMessage = (error: unknown): string =>
  messages[String(normalizeMfaError(error).status)] ?? PUSH_FAILED_MESSAGE;
