/*
 * Builds a validation rule that asks the service whether an email or phone number is taken. Each
 * check looks in the two caches first, and files a fresh answer in one of them under a key made
 * from universe, field and value.
 */
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { withTimeout } from '@varantis/platform';
import { ID, makeTakenKey, takenCache, uniqueCache } from '../flow/form';
import type { CheckResult, ValidationRule } from '../flow/validation';
import { checkIdentifierUniqueness } from './checkIdentifierUniqueness';

/** How long a player waits for a service that checks what they typed. */
export const CHECK_LIMIT_MS = 5000;

const identifiers = {
  [ID.EMAIL]: { query: 'email', label: 'email' },
  [ID.MOBILE]: { query: 'phone', label: 'phone number' },
} as const;

/** Whether an account has the address or the number already. An answer holds for the whole journey, a failure not. */
export function checkUniqueness(field: keyof typeof identifiers): ValidationRule {
  const { query, label } = identifiers[field];
  const taken: CheckResult = {
    isValid: false,
    message: `This ${label} is already registered`,
    overlay: { kind: 'existing-account', field: query },
    isDuplicate: true,
  };

  async function check(value: string | undefined): Promise<CheckResult> {
    // An empty value passes here without a request; whether the field is required is not this
    // rule's concern.
    if (!value) return { isValid: true };
    const universe = getCurrentApiUniverse();
    // Without a universe there is no key and nothing to ask, so the value passes and nothing is
    // cached.
    if (!universe) {
      console.warn('[registration] checkUniqueness skipped: universe not resolved', field);
      return { isValid: true };
    }
    const key = makeTakenKey(universe, field, value);
    if (takenCache.has(key)) return taken;
    if (uniqueCache.has(key)) return { isValid: true };

    try {
      const isFree = await withTimeout(checkIdentifierUniqueness({ field: query, value, universe }), CHECK_LIMIT_MS);
      // False files the key as taken, and the next check of that value gives the same refusal
      // without a request.
      (isFree ? uniqueCache : takenCache).add(key);
      return isFree ? { isValid: true } : taken;
    } catch {
      // A failed request blocks the step with the 'service-down' sheet, but carries no message
      // against the field.
      return { isValid: false, overlay: { kind: 'service-down' } };
    }
  }
  return { field, check };
}
