export { formatOdds, type OddsFormat, oddsFormatMap, oddsToStr, type PriceRecord } from './formatOdds';
export { type ParsedOdds, parseOdds } from './parseOdds';
export { useOddsState } from './useOddsState';
