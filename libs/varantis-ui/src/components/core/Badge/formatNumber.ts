const compactFormat = new Intl.NumberFormat('en-US', { notation: 'compact', maximumFractionDigits: 1 });

/** A count, capped: 150 with a maximum of 99 is "99+". */
export function formatNumber(count: number, max: number, compact = false): number | string {
  const shown = Math.min(count, max);
  const text = compact ? compactFormat.format(shown) : shown;
  return count > max ? `${text}+` : text;
}
