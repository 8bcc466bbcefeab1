/**
 * Sorts any thrown value into a small set of failure reasons for reporting. A numeric HTTP status
 * decides alone; without one, the name and message of the error are searched for known words.
 */
type Reason = 'timeout' | 'client_error' | 'server_error' | 'network_error' | 'unknown';

interface Failure {
  response?: { status?: unknown };
  message?: string;
  name?: string;
}

function reasonOfStatus(status: number): Reason {
  if (status === 408 || status === 504) return 'timeout';
  // Whatever lies outside 400 to 499 ends as 'server_error', even a 302.
  return status >= 400 && status < 500 ? 'client_error' : 'server_error';
}

/** What reports are told about an account that could not be closed. */
export function classifyClosureError(error: unknown): {
  failure_reason: Reason;
  error_code: number | null;
  error_message: string | null;
} {
  // Null and undefined turn into an empty object here, so they end as 'unknown' with a null
  // message.
  const { response, message = null, name = '' } = (error ?? {}) as Failure;
  const status = response?.status;
  if (typeof status === 'number') {
    return { failure_reason: reasonOfStatus(status), error_code: status, error_message: message };
  }
  const text = `${name} ${message}`.toLowerCase();
  const rest = { error_code: null, error_message: message };
  // Tested before the network case, so "Network timeout" counts as a 'timeout'.
  if (/timeout|timed out|abort/.test(text)) return { failure_reason: 'timeout', ...rest };
  if (name === 'RequestFailedError' || text.includes('network')) return { failure_reason: 'network_error', ...rest };
  return { failure_reason: 'unknown', ...rest };
}
