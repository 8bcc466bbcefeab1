export {
  calculateOdds,
  convertToFullPriceObject,
  generateSimpleOdds,
  generateSimpleOddsFromPrice,
  INVALID_ODDS,
} from './calculateOdds';
export { formatOdds, type OddsFormat, type PriceRecord } from './formatOdds';
export {
  americanToDecimalOdds,
  decimalToAmerican,
  formatAmericanOdds,
  fractionToDecimal,
  getDecimalOdds,
  getFractionalOdds,
  getOddsString,
  getPriceMove,
  normalizePrice,
  type Odds,
} from './prices';
