const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/i;
const DIGITS = /^\d+$/;

/** The path of an address without ids: reports group by it, and no player's number gets out. */
export function sanitizeEndpoint(url: string): string {
  let path: string;
  try {
    path = new URL(url).pathname;
  } catch {
    return 'unknown';
  }
  const cleaned = path
    .split('/')
    .map((segment) => (UUID.test(segment) || DIGITS.test(segment) ? '{id}' : segment))
    .join('/');
  return cleaned || '/';
}
