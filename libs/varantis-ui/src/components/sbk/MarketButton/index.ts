export { overUnderArr } from './Line';
export { makeAriaLabel } from './makeAriaLabel';
export { MarketButton } from './MarketButton';
export type {
  IsSelectedBuilder,
  LiveSelection,
  MarketButtonAnimation,
  MarketButtonMetadata,
  MarketButtonProps,
  MarketButtonVariant,
  PlaceholderType,
  PriceDisplayFormatter,
  SelectionSync,
  Watched,
} from './types';
