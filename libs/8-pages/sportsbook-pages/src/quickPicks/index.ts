export { QuickPickCarousel, QuickPickItem } from './QuickPickCarousel';
