export { MarketTemplateSkeleton } from './MarketTemplateSkeleton';
export { MicroMarketSkeleton, microMarketStyles } from './MicroMarketSkeleton';
