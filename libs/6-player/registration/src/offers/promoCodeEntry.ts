/*
 * Checks a promo code that a player typed and reports checks that failed. The length is tested
 * first, then the service is asked under a time limit, and each outcome becomes one message, or
 * undefined for a good code. Whatever is thrown on the way is reported, and isRefusal merely picks
 * the wording.
 */
import { ResponseNotOKError } from '@varantis/core-networking';
import { Locations, trackRegistrationError, trackRegistrationErrorLegacy } from '@varantis/sign-up-journey/analytics';
import { isRefusal, validatePromoCode } from './promoCodeApi';

export const PROMO_CODE_MAX_LENGTH = 40;
/** A player is waiting for the answer. */
export const ANSWER_LIMIT_MS = 5000;

const PromoCodeErrorMessages = {
  invalidInput: 'Please enter a valid promo code',
  invalidOrExpired: 'This promo code is invalid or expired.',
  cannotBeAdded: 'This promo code cannot be added.',
} as const;

function getPromoInputError(text: string): string | undefined {
  const { length } = text.trim();
  // Blanks at the ends don't count: 40 characters pass, while 41 are turned down without a
  // request.
  return length === 0 || length > PROMO_CODE_MAX_LENGTH ? PromoCodeErrorMessages.invalidInput : undefined;
}

const getApiInvalidResultMessage = (promoCode: string): string => `Invalid promo code: ${promoCode}`;

const getThrownErrorMessage = (isRefused: boolean): string =>
  isRefused ? PromoCodeErrorMessages.invalidOrExpired : PromoCodeErrorMessages.cannotBeAdded;

/** Reports that codes could not be checked. */
export function reportPromoCheckFailure(error: unknown, fallback = 'unknown error'): void {
  const errorMessage = (error instanceof Error && error.message) || fallback;
  const errorLocation = Locations.WELCOME_OFFER_BANNER;
  // Just an answer with a bad status has a number to report, such as "500"; a timeout leaves this
  // undefined.
  const status = error instanceof ResponseNotOKError ? String(error.response.status) : undefined;
  trackRegistrationError({
    errorCategory: 'system_failure',
    errorField: 'promo_code',
    errorType: 'system_error',
    errorCode: status ?? 'none',
    errorMessage,
    errorLocation,
  });
  trackRegistrationErrorLegacy({ errorLocation, errorCode: status ?? 'unknown', errorMessage, errorType: 'backend' });
}

/** Why a typed code can't be applied; nothing when it can. */
export async function findPromoCodeError(text: string): Promise<string | undefined> {
  const promoCode = text.trim();
  const inputError = getPromoInputError(promoCode);
  if (inputError) return inputError;
  try {
    const { valid } = await validatePromoCode(promoCode, ANSWER_LIMIT_MS);
    // A plain no is an answer and not a failure, so it goes unreported.
    return valid ? undefined : getApiInvalidResultMessage(promoCode);
  } catch (error) {
    reportPromoCheckFailure(error);
    return getThrownErrorMessage(isRefusal(error));
  }
}
