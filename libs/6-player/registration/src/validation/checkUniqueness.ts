/*
 * Builds the rule that asks whether an email address or phone number already belongs to an
 * account. Known answers come from two caches shared with the sign-up flow; otherwise the service
 * is asked, and the outcome is cached, timed and tracked. A taken value and a failed request both
 * block the player, each with its own overlay.
 */
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import {
  Locations,
  reportRegistrationJourney,
  startRegistrationJourney,
  trackRegEmailValidated,
  trackRegistrationDuplicateAccount,
  trackRegistrationError,
} from '@varantis/sign-up-journey/analytics';
import { checkIdentifierUniqueness } from '@varantis/sign-up-journey/details';
import { ID, makeTakenKey, takenCache, uniqueCache } from '@varantis/sign-up-journey/flow';
import { withTimeout } from '@varantis/platform';
import type { CheckResult, ValidationRule } from './runValidators';

/** How long a player waits for a service that checks what they typed. */
export const CHECK_LIMIT_MS = 5000;

/**
 * Ties each form field to the service's query name, the word used in the message and the metric.
 * The query name is also the overlay's field and the entry point in analytics.
 */
const identifiers = {
  [ID.EMAIL]: { query: 'email', label: 'email', metric: 'submit_email' },
  [ID.MOBILE]: { query: 'phone', label: 'phone number', metric: 'submit_phone' },
} as const;

/** Whether an account has the address or the number already. An answer holds for the whole journey, a failure not. */
export function checkUniqueness(field: keyof typeof identifiers): ValidationRule {
  const { query, label, metric } = identifiers[field];
  const takenMessage = `This ${label} is already registered`;
  const taken: CheckResult = {
    isValid: false,
    message: takenMessage,
    overlay: { kind: 'existing-account', field: query },
    isDuplicate: true,
  };

  async function check(value: string | undefined): Promise<CheckResult> {
    // An empty value passes without a request, so a field that must be filled needs a separate
    // rule for that.
    if (!value) return { isValid: true };
    const universe = getCurrentApiUniverse();
    // Without a universe there is neither a place to ask nor a key to cache under. The value
    // passes, and as nothing is stored, a later check asks properly.
    if (!universe) {
      console.warn('[registration] checkUniqueness skipped: universe not resolved', field);
      return { isValid: true };
    }
    // The universe is part of the key, so an answer from one doesn't count in another. Hits return
    // before the clock starts and send no metrics again.
    const key = makeTakenKey(universe, field, value);
    if (takenCache.has(key)) return taken;
    if (uniqueCache.has(key)) return { isValid: true };

    const startedAt = startRegistrationJourney();
    try {
      // An answer slower than 5000 ms rejects and lands in the catch, like a failed request.
      const isFree = await withTimeout(checkIdentifierUniqueness({ field: query, value, universe }), CHECK_LIMIT_MS);
      if (!isFree) {
        takenCache.add(key);
        reportRegistrationJourney(metric, 'Failed-BusinessRules', startedAt);
        trackRegistrationDuplicateAccount({ entryPoint: query, errorCode: 'none', errorMessage: takenMessage });
        return taken;
      }
      uniqueCache.add(key);
      reportRegistrationJourney(metric, 'Success', startedAt);
      if (field === ID.EMAIL) trackRegEmailValidated();
      return { isValid: true };
    } catch (error) {
      reportRegistrationJourney(metric, 'Failed-UnexpectedError', startedAt, error);
      trackRegistrationError({
        errorCategory: 'system_failure',
        errorField: 'none',
        errorType: 'system_error',
        errorCode: 'none',
        errorMessage: error instanceof Error ? error.message : 'uniqueness check failed',
        errorLocation: Locations.UNIQUENESS_CHECK,
      });
      // Has an overlay but no message for the field. Neither cache was filled, so trying again
      // sends a new request.
      return { isValid: false, overlay: { kind: 'service-down' } };
    }
  }
  return { field, check };
}
