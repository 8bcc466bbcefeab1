const PII_KEYS = ['email'];

/** The value without personal data. The caller's record stays as it is. */
export function stripPii<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  const found = PII_KEYS.filter((key) => Object.hasOwn(value, key));
  if (found.length === 0) return value;
  return Object.fromEntries(Object.entries(value).filter(([key]) => !found.includes(key))) as T;
}
