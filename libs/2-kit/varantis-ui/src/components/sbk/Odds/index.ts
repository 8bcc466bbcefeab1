export { formatOdds, type OddsFormat, type PriceRecord } from './formatOdds';
