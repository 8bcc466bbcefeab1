export { Price, Was, type WasProps } from './Price';
export { badgePresets } from './priceStyles';
export { type PriceProps, usePrice } from './usePrice';
