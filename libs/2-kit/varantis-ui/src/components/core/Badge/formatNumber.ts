let compactFormat: Intl.NumberFormat | undefined;

/** The first formatter of a run loads the locale's data, which a plain count must not wait for. */
function formatCompact(count: number): string {
  compactFormat ??= new Intl.NumberFormat('en-US', { notation: 'compact', maximumFractionDigits: 1 });
  return compactFormat.format(count);
}

/** A count, capped: 150 with a maximum of 99 is "99+". */
export function formatNumber(count: number, max: number, compact = false): number | string {
  const shown = Math.min(count, max);
  const text = compact ? formatCompact(shown) : shown;
  return count > max ? `${text}+` : text;
}
