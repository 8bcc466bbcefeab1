const MOST_CAUSES = 3;

function statusInText(text: string): number | null {
  const digits = /\bHTTP\s+(\d{3})\b/i.exec(text)?.[1];
  return digits ? Number(digits) : null;
}

/** The HTTP status in whatever a platform call threw. */
export function extractHttpStatus(error: unknown, depth = 0): number | null {
  if (typeof error === 'string') return statusInText(error);
  if (error === null || typeof error !== 'object') return null;
  const { response, status, message, cause } = error as {
    response?: { status?: unknown } | null;
    status?: unknown;
    message?: unknown;
    cause?: unknown;
  };
  if (typeof response?.status === 'number') return response.status;
  if (typeof status === 'number') return status;
  const told = typeof message === 'string' ? statusInText(message) : null;
  if (told !== null) return told;
  return cause && depth < MOST_CAUSES ? extractHttpStatus(cause, depth + 1) : null;
}

/** The platform takes the token no more, or not for this player. */
export const isTokenRefused = (error: unknown): boolean => [401, 403].includes(extractHttpStatus(error) ?? 0);
