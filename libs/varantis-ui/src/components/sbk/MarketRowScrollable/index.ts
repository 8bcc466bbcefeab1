export {
  Chevron,
  MoreHint,
  DESKTOP_WIDTH,
  MarketRowScrollable,
  type MarketRowScrollableProps,
  MarketRowScrollableSelections,
  scrollableStyles,
} from './MarketRowScrollable';
export { type CarouselHandle, MarketSimpleCarousel } from './MarketSimpleCarousel';
