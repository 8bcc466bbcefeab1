export { overUnderArr } from './Line';
export { MarketButton } from './MarketButton';
export type {
  IsSelectedBuilder,
  LiveSelection,
  MarketButtonMetadata,
  MarketButtonProps,
  PriceDisplayFormatter,
} from './types';
