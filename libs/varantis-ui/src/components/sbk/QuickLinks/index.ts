export { avatarSizeMap, QuickLinks, teamMatchupSizeMap, useQuickLinks } from './QuickLinks';
export type { QuickLinkItem, QuickLinksProps } from './types';
