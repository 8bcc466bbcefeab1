export { overUnderArr } from './Line';
export { makeAriaLabel } from './makeAriaLabel';
export { MarketButton } from './MarketButton';
export type {
  IsSelectedBuilder,
  LiveSelection,
  MarketButtonMetadata,
  MarketButtonProps,
  PriceDisplayFormatter,
} from './types';
