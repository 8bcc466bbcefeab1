/*
 * Turns presses on the sportsbook's controls into analytics events. The exported functions all end
 * in trackClick, which hands logEvent a name and its parameters. They differ in how much they fix:
 * some leave the parameters to the caller, others build them from a few arguments. The quick link
 * event can also carry ranking values, which rankingParameters puts into the reported form.
 */
import { BettingFullstoryEvents, logEvent, type AnalyticsParameters } from '@varantis/core-analytics';

import { rankingParameters, type PersonalizationMetadata } from './pageTracking';

export const EventSwitcherAction = { SELECT: 'select', LAUNCH: 'launch' } as const;
export type EventSwitcherAction = (typeof EventSwitcherAction)[keyof typeof EventSwitcherAction];

function trackClick(name: string, parameters: AnalyticsParameters): void {
  logEvent({ name, parameters });
}

/**
 * Fixes the event name when the module loads and leaves the parameters to the time of the press.
 */
const tracker = (name: string) => (parameters: AnalyticsParameters) => trackClick(name, parameters);

/**
 * Unlike the trackers below, this one takes the event name from its caller as well.
 */
export const trackViewAllClick = trackClick;
export const trackMarketEventHeaderClick = tracker('market_event_header_click');
export const trackMarketTemplateClick = tracker('market_template_click');
export const trackMarketExpanderClick = tracker('market_expander_click');
export const trackSelectionExpanderClick = tracker('selection_expander_click');
export const trackEditQuickPickClick = tracker('edit_quick_pick_click');
export const trackBannerClick = tracker('banner_click');
export const trackScoreboardSwipeClick = tracker('scoreboard_swipe_click');
export const trackLiveMediaClick = tracker('live_media_click');

export const trackBonusRibbonClick = () =>
  trackClick(BettingFullstoryEvents.BONUS_RIBBON_CLICK, { section: 'homepage' });

/** The position is counted from 1. */
export const trackHomeSecondaryNavClick = (buttonName: string, buttonPosition: number) =>
  trackClick('home_secondary_nav_click', { button_name: buttonName, button_position: buttonPosition });

export const trackSearchDictationClick = (section: string | undefined) =>
  trackClick('search_dictation_click', { section });

export const trackEventSwitcherClick = (action: EventSwitcherAction) => trackClick('event_switcher_click', { action });

export const trackAllSportsMenuClick = (buttonName: string) =>
  trackClick('all_sports_menu_click', { button_name: buttonName });

interface QuickLinkClick {
  item: { type?: string; personalizationMetadata?: PersonalizationMetadata };
  index: number;
  name: string;
  isPersonalizationEligible?: boolean;
  isAuthenticated?: boolean;
}

/**
 * An index of 0 is reported as position 1, and an item without a type as an empty string.
 */
export function trackQuickLinksClick({
  item,
  index,
  name,
  isPersonalizationEligible,
  isAuthenticated,
}: QuickLinkClick): void {
  const metadata = item.personalizationMetadata;
  // Missing metadata, summary or flag all count as not personalised. The ranking keys are then
  // left out altogether, since spreading false adds nothing.
  const isPersonalized = metadata?.summary?.quickLinksPersonalized === true;
  trackClick('quick_links_click', {
    button_name: name.toLowerCase(),
    button_position: index + 1,
    type: item.type?.toLowerCase() ?? '',
    is_personalization_eligible: !!isPersonalizationEligible && !!isAuthenticated,
    is_quicklink_personalized: isPersonalized,
    ...(isPersonalized && rankingParameters(metadata)),
  });
}
