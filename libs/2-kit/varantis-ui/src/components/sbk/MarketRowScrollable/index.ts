export { MoreHint, DESKTOP_WIDTH, MarketRowScrollable } from './MarketRowScrollable';
export { type CarouselHandle, MarketSimpleCarousel } from './MarketSimpleCarousel';
