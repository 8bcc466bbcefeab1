export { TrackingSection, createPageTrackingDetails, usePageTrackingDetails, useFSPageTracking } from './pageTracking';
export type { PageTrackingDetails, PageTrackingOptions } from './pageTracking';
export {
  EventSwitcherAction,
  trackClick,
  trackViewAllClick,
  trackMarketEventHeaderClick,
  trackMarketTemplateClick,
  trackMarketExpanderClick,
  trackSelectionExpanderClick,
  trackEditQuickPickClick,
  trackBannerClick,
  trackScoreboardSwipeClick,
  trackLiveMediaClick,
  trackBonusRibbonClick,
  trackHomeSecondaryNavClick,
  trackSearchDictationClick,
  trackEventSwitcherClick,
  trackAllSportsMenuClick,
  trackQuickLinksClick,
} from './clicks';
export {
  QuickPickSection,
  TemplateView,
  createQuickPickTrackingDetails,
  createFSTrackingMetadata,
} from './betslipPayload';
export type { QuickPickTrackingDetails, FSTrackingMetadata } from './betslipPayload';
export { trackSelectionClicked, trackQuickPickClicked } from './betslipEvents';
export type { TrackedQuickPick } from './betslipEvents';
