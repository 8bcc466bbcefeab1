/** Switched on by hand in a developer's build only. */
const AUTH_FLOW_DEBUG: boolean = false;

export const isAuthFlowDebugEnabled = (): boolean => AUTH_FLOW_DEBUG;

export type AuthFlowDebugLog = (message: string, details?: Record<string, unknown>) => void;

/**
 * The switch is read from the argument, so one logger stays on or off for life. Empty details are
 * left out of the printed line.
 */
export function createAuthFlowDebugLog(enabled: boolean, tag = 'CoreAuth'): AuthFlowDebugLog {
  return (message, details) => {
    if (!enabled) return;
    if (details && Object.keys(details).length > 0) console.info(`[${tag}] ${message}`, details);
    else console.info(`[${tag}] ${message}`);
  };
}

const REDACTED = '[REDACTED]';
const DEEPEST = 10;
const SENSITIVE = new Set([
  'password',
  'token',
  'accesstoken',
  'externalaccesstoken',
  'idtoken',
  'sessiontoken',
  'refreshtoken',
  'authorization',
  'secret',
]);

function isSensitive(key: string): boolean {
  // Both steps fold spellings together: "X-Auth-Token" becomes "xauthtoken", which is not in the
  // set but ends in "token".
  const plain = key.toLowerCase().replace(/[_-]/g, '');
  return SENSITIVE.has(plain) || plain.endsWith('token');
}

/** A copy of a decoded JSON value that may be written to a log. */
export function redactSensitiveJsonForLog(value: unknown, depth = 0): unknown {
  // The outermost value has depth 0, so depth 10 is still copied and depth 11 is replaced. This
  // also ends the recursion for a value that contains itself.
  if (depth > DEEPEST) return '[MaxDepth]';
  if (Array.isArray(value)) return value.map((item) => redactSensitiveJsonForLog(item, depth + 1));
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, entry]) => [
      key,
      isSensitive(key) ? REDACTED : redactSensitiveJsonForLog(entry, depth + 1),
    ]),
  );
}

/**
 * Copies one level only, so the payload that goes to the login keeps its real password.
 */
export function redactLoginPayloadForLog<T extends object>(payload: T): T {
  return 'password' in payload ? { ...payload, password: REDACTED } : { ...payload };
}
