const numbersOf = (version: string): number[] => (version.match(/\d+/g) ?? []).map(Number);

/** Compares number by number; what is missing counts as 0, so that 1.2 equals 1.2.0. */
export function isVersionLower(version: string, than: string): boolean {
  const one = numbersOf(version);
  const other = numbersOf(than);
  for (let index = 0; index < Math.max(one.length, other.length); index += 1) {
    const difference = (one[index] ?? 0) - (other[index] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}
