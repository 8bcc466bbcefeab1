export { QuickPickCardErrorBoundary, QuickPickCarouselErrorBoundary } from './errorBoundaries';
export { QuickPickCarousel, QuickPickItem } from './QuickPickCarousel';
export type { QuickPickCarouselProps, QuickPickItemProps } from './QuickPickCarousel';
