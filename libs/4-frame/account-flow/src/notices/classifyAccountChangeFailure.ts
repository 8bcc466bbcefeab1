/*
 * Turns whatever a failed account change threw into a reason, a code and a message. The error is
 * normalized first; then `reasonOf` goes by the normalized fields and the stage, and the first
 * match wins.
 */
import { normalizeMfaError } from '@varantis/core-auth/mfa';

type AccountChangeFailureReason = 'rate_limited' | 'network_error' | 'field_taken' | 'code_expired' | 'invalid_otp';

interface AccountChangeFailure {
  failure_reason: AccountChangeFailureReason;
  error_code: unknown;
  error_message: string;
}

type Normalized = ReturnType<typeof normalizeMfaError>;

function reasonOf(failure: Normalized, stage: 'submit' | 'otp'): AccountChangeFailureReason {
  const { status, bodyCode, retryAfterSeconds, blockedUntil } = failure;
  // Comes first, as a limit can arrive under another status: a 409 whose body holds a retry delay
  // is "rate_limited" and not "field_taken".
  if (retryAfterSeconds !== null || (blockedUntil ?? null) !== null || status === 429) return 'rate_limited';
  if (status === null) return 'network_error';
  if (stage !== 'otp') return status === 409 ? 'field_taken' : 'network_error';
  // The body's code counts beside the status: 400 with "Code-EXPIRED" is expired, too, whatever
  // its case.
  const isExpired = status === 403 || status === 410 || /expired/i.test(String(bodyCode ?? ''));
  return isExpired ? 'code_expired' : 'invalid_otp';
}

/** What analytics is told about a change that did not go through. */
export function classifyAccountChangeFailure(failure: unknown, stage: 'submit' | 'otp'): AccountChangeFailure {
  const normalized = normalizeMfaError(failure);
  return {
    failure_reason: reasonOf(normalized, stage),
    error_code: normalized.bodyCode ?? normalized.status ?? null,
    error_message: normalized.message,
  };
}
