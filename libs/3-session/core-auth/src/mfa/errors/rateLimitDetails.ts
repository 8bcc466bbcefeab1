const fieldOf = (value: unknown, name: string): unknown =>
  value !== null && typeof value === 'object' ? (value as Record<string, unknown>)[name] : undefined;

/** The platform puts the details of a refused request under the body, the data or the error itself. */
export function rateLimitDetail(error: unknown, name: 'blockedUntil' | 'retryAfterSeconds'): unknown {
  for (const place of [fieldOf(error, 'body'), fieldOf(error, 'data'), error]) {
    const value = fieldOf(fieldOf(place, 'RateLimitExceeded'), name);
    if (value !== undefined && value !== null) return value;
  }
  return null;
}

export function extractRetryAfterSeconds(error: unknown): number | null {
  const value = rateLimitDetail(error, 'retryAfterSeconds');
  const seconds = typeof value === 'string' ? Number(value) : value;
  return typeof seconds === 'number' && Number.isFinite(seconds) && seconds > 0 ? seconds : null;
}
