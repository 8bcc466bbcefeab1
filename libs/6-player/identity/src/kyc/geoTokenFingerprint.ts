/** Tells two location packets apart in a log without writing either down: length and 32-bit FNV-1a hash. */
export function geoTokenFingerprint(token: string | null | undefined): string | null {
  if (!token) return null;
  let hash = 2166136261;
  for (let index = 0; index < token.length; index += 1) {
    hash = Math.imul(hash ^ token.charCodeAt(index), 16777619);
  }
  return `${token.length}:${(hash >>> 0).toString(16).padStart(8, '0')}`;
}
