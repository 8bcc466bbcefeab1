export { TrackingSection, usePageTrackingDetails, useFSPageTracking } from './pageTracking';
export type { PageTrackingDetails, PageTrackingOptions } from './pageTracking';
export {
  EventSwitcherAction,
  trackViewAllClick,
  trackMarketEventHeaderClick,
  trackMarketTemplateClick,
  trackMarketExpanderClick,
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
export { QuickPickSection, TemplateView, createFSTrackingMetadata } from './betslipPayload';
export { trackSelectionClicked, trackQuickPickClicked } from './betslipEvents';
export type { TrackedQuickPick } from './betslipEvents';
