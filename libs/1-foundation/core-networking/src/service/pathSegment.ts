/**
 * An id as exactly one segment of a path. Ids come from links and messages: a slash in one would
 * reach another operation, and "." or ".." would climb, since addresses resolve those even encoded.
 */
export function pathSegment(id: string | number): string {
  const text = String(id);
  if (text === '' || text === '.' || text === '..') throw new Error("An id can't be empty or made of dots");
  return encodeURIComponent(text);
}
