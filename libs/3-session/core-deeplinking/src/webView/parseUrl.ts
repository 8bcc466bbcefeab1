/**
 * Turns the exception that URL throws on an unparsable address into null.
 */
export function parseUrl(url: string): URL | null {
  try {
    return new URL(url);
  } catch {
    return null;
  }
}
