/** Points of a cap such as "95%", "100vw" or "100dvh", of which the phone knows only the first. */
export function resolveDimension(cap: string | number | undefined, windowLength: number): number | undefined {
  if (cap === undefined || typeof cap === 'number') return cap;
  const amount = parseFloat(cap);
  if (!Number.isFinite(amount)) return undefined;
  return /(%|v[wh])$/.test(cap.trim()) ? (amount / 100) * windowLength : amount;
}
