export { QuickPickCardErrorBoundary, QuickPickCarouselErrorBoundary } from './errorBoundaries';
export { QuickPickCarousel, QuickPickItem } from './QuickPickCarousel';
