export { openExternalUrl } from './openExternalUrl';
export { InternalQuickLinkPaths } from './quickLinkRules';
export { useQuickLinksQuery } from './useQuickLinksQuery';
export { QuickLinks } from './QuickLinks';
