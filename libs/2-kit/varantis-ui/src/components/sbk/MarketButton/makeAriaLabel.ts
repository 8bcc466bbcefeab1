/*
 * Joins what is known about a selection into one sentence for a screen reader, dropping the parts
 * that are empty or do not apply.
 */
import type { MarketButtonMetadata } from './types';

type Text = string | null | undefined;

/** "Spread, Harbor Hawks, odds at -110 with a +3.5 line". */
export function makeAriaLabel(
  name: Text,
  isBoosted: boolean,
  isPromo: boolean,
  previousOdds: Text,
  lineLabel: Text,
  speaksLineFirst: boolean,
  line: Text | number,
  odds: Text,
  noun: Text,
  { marketTemplateTitle, displayName, marketName, team, columnHeader }: MarketButtonMetadata = {},
): string {
  const context = [marketTemplateTitle, displayName || marketName, team !== displayName && team, columnHeader];
  const label = lineLabel?.toLowerCase();
  // The line is spoken once, before or after the odds. "Over" with "47.5" and `speaksLineFirst`
  // gives "over 47.5, odds at -110"; otherwise "+3.5" ends the sentence as "with a +3.5 line". A
  // numeric 0 would be dropped as falsy, while the string "0" is kept.
  return [
    ...context.map((text) => typeof text === 'string' && text && `${text},`),
    name,
    label && speaksLineFirst && line && `${label} ${line},`,
    isBoosted && 'boosted',
    isPromo && 'promotional',
    odds && `odds at ${odds}`,
    noun && `a ${noun}`,
    isBoosted && previousOdds && `before boost, odds were ${previousOdds}`,
    line && !speaksLineFirst && `with a ${line} ${label || 'line'}`,
  ]
    .filter(Boolean)
    .join(' ')
    .trim();
}
