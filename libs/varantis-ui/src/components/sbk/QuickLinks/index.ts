export type { QuickLinkItem, QuickLinksProps } from './types';
