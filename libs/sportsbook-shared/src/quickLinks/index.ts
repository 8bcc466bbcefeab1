export { openExternalUrl } from './openExternalUrl';
export { getBadgeProps, getQuickLinkIcon, transformQuickLinkProps } from './quickLinkItems';
export {
  filterInvalidExternalQuickLinks,
  filterInvalidInternalQuickLinks,
  filterInvalidQuickLinks,
  getQuickLinkRedirectPath,
  InternalQuickLinkPaths,
  InternalQuickLinkPathsByProvider,
  QuickLinksType,
  rewriteFreeToPlayLinks,
} from './quickLinkRules';
export { useQuickLinksQuery } from './useQuickLinksQuery';
export { QuickLinks } from './QuickLinks';
