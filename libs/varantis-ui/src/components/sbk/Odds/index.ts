export { formatOdds, type OddsFormat, oddsFormatMap, oddsToStr, type PriceRecord } from './formatOdds';
export { type OddsType, type ParsedOdds, parseOdds } from './parseOdds';
export { type OddsDirection, useOddsState } from './useOddsState';
