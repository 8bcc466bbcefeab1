import { createErrorContext, createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { millisecondsSince } from '@varantis/platform';

/** How quickly a player finds something to bet on: the calls behind each page, and the shortcuts taken. */
export const FINDABILITY_METRICS = {
  HOME_PAGE_CALL: 'home_page_call',
  HOME_TABS_CALL: 'home_tabs_call',
  HOME_TAB_CONTENT_CALL: 'home_tab_content_call',
  QUICK_LINKS_CALL: 'quick_links_call',
  QUICK_PICKS_CALL: 'quick_picks_call',
  QUICK_PICKS_FOR_TAB_CALL: 'quick_picks_for_tab_call',
  EVENT_DETAILS_CALL: 'event_details_call',
  TRENDING_BETS_CALL: 'trending_bets_call',
  LIVE_EVENTS_CALL: 'live_events_call',
  SPORT_COMPETITION_CALL: 'sport_competition_call',
  EDIT_QUICK_PICKS_CALL: 'edit_quick_picks_call',
  SCOREBOARD_RENDER: 'scoreboard_render',
  QUICK_LINK_TAPPED: 'quick_link_tapped',
  SECONDARY_NAV_TAPPED: 'secondary_nav_tapped',
  MARQUEE_FIXTURE_TAPPED: 'marquee_fixture_tapped',
} as const;

export const FINDABILITY_SCREENS = {
  HOME: 'home',
  EVENT_DETAIL: 'event_detail',
  INPLAY: 'inplay',
  SPORT: 'sport',
  COMPETITION: 'competition',
  PARLAY_HUB: 'parlay_hub',
} as const;

type FindabilityMetric = (typeof FINDABILITY_METRICS)[keyof typeof FINDABILITY_METRICS];
export type FindabilityScreen = (typeof FINDABILITY_SCREENS)[keyof typeof FINDABILITY_SCREENS];

/** A query's `meta`, under which the cache reports the duration and the failure of each fetch. */
export const findabilityMeta = (metric: FindabilityMetric, screen: FindabilityScreen) => ({
  monitoring: { domain: DOMAIN.FINDABILITY, metric, screen },
});

/** Times a call that does not go through the query cache. An aborted call counts as a failure. */
export async function trackNetworkTiming<T>(
  metric: FindabilityMetric,
  screen: FindabilityScreen,
  call: () => Promise<T>,
): Promise<T> {
  const start = performance.now();
  const timing = () => ({ domain: DOMAIN.FINDABILITY, metric, screen, value: millisecondsSince(start) });
  try {
    const result = await call();
    monitoring.captureUserEvent({ ...timing(), result: 'Success' });
    return result;
  } catch (error) {
    monitoring.captureUserEvent({ ...timing(), result: 'Failure', context: createErrorContext(error) });
    throw error;
  }
}

function report(metric: FindabilityMetric, screen: FindabilityScreen, context: Record<string, unknown>): void {
  monitoring.captureUserEvent({ domain: DOMAIN.FINDABILITY, metric, screen, context: createEventContext(context) });
}

// With the invisible characters that style and join emoji: left behind, they would split one name into two.
const EMOJI = /\p{Emoji_Presentation}|\p{Extended_Pictographic}|\uFE0F|\u200D/gu;

export const SportsbookPerformanceMonitoring = {
  quickLinkTapped(name: string): void {
    report(FINDABILITY_METRICS.QUICK_LINK_TAPPED, FINDABILITY_SCREENS.HOME, { name: name.toLowerCase() });
  },
  secondaryNavTapped(label: string): void {
    report(FINDABILITY_METRICS.SECONDARY_NAV_TAPPED, FINDABILITY_SCREENS.HOME, {
      name: label.replace(EMOJI, '').trim().toLowerCase(),
    });
  },
  scoreboardLoaded(sportId: string, eventId: string): void {
    report(FINDABILITY_METRICS.SCOREBOARD_RENDER, FINDABILITY_SCREENS.EVENT_DETAIL, { sportId, eventId });
  },
  marqueeFixtureTapped({ sport, competitionName }: { sport?: string; competitionName?: string }): void {
    report(FINDABILITY_METRICS.MARQUEE_FIXTURE_TAPPED, FINDABILITY_SCREENS.HOME, {
      ...(sport ? { sportId: sport.toLowerCase() } : {}),
      ...(competitionName ? { competitionName: competitionName.toLowerCase() } : {}),
    });
  },
};
