/*
 * Gathers where on a page something is shown and logs page views. The page's options go through
 * createPageTrackingDetails, which flattens the display group, the tabs and the personalisation
 * metadata into one record, and usePageTrackingDetails keeps that record between renders.
 * useFSPageTracking is separate: it sends screen views to logScreen and remembers the last one
 * logged. The ranking fields keep their own names in the record until rankingParameters renames
 * them for a report.
 */
import { logScreen } from '@varantis/core-analytics';
import { useEffect, useMemo, useRef } from 'react';

export const TrackingSection = {
  HOME: 'home',
  EVENT: 'event',
  SPORT: 'sport',
  COMPETITION: 'competition',
  SEARCH: 'search',
  BOOSTS: 'boosts',
  LIVE: 'live',
  QUICK_PICKS_HUB: 'parlay-hub',
} as const;
export type TrackingSection = (typeof TrackingSection)[keyof typeof TrackingSection];

/** Where the personalisation placed something, and why. */
interface Ranking {
  /**
   * These values reach the page details only when the home page is marked as personalised, so an
   * absent one does not mean that the metadata lacked it.
   */
  nonPersonalizedPosition?: number;
  personalizedPosition?: number;
  personalizedPositionChange?: number;
  personalizedAffinityScore?: number;
  personalizedRankScore?: number;
  isPinned?: boolean;
}

export interface PersonalizationMetadata extends Ranking {
  /**
   * The flags in here speak for the list as a whole, while those beside it speak for the one item
   * that carries the metadata.
   */
  summary?: {
    homepagePersonalized?: boolean;
    quickLinksPersonalized?: boolean;
    hasInjectedSport?: boolean;
    hasInjectedEvent?: boolean;
  };
  isInjectedSport?: boolean;
  isInjectedEvent?: boolean;
}

/** Where a list of markets is shown. Every list carries it down to its buttons. */
export interface PageTrackingDetails extends Ranking {
  section: string;
  isMarquee?: boolean;
  /**
   * Also true for a group of type MARQUEE_EVENT whose isMarquee is false, so the two flags can
   * differ.
   */
  showMarqueeHeader?: boolean;
  eventDisplayGroupType?: string;
  primaryTab?: string;
  secondaryTab?: string;
  /** Counted from 0. */
  primaryTabPosition?: number;
  secondaryTabPosition?: number;
  filterTab?: string;
  isHomepageCollectionPersonalizationEligible?: boolean;
  isHomepageCollectionPersonalized?: boolean;
  /** The group's list holds an injected sport or event. */
  isSportInjected?: boolean;
  isEventInjected?: boolean;
  /** The group itself is one. */
  isInjectedSport?: boolean;
  isInjectedEvent?: boolean;

  // The rest is added by the page.
  isBanner?: boolean;
  isParlayBuilder?: boolean;
  isQuickPick?: boolean;
  isPromotedBoost?: boolean;
  /** The live page's competitions, in the order shown. */
  competitionIds?: readonly string[];
  isLiveNavDynamicOrder?: boolean;
  isSpotlightTab?: boolean;
  isBannerPersonalizationEligible?: boolean;
  isBannersPersonalized?: boolean;
  isContextualMicro?: boolean;
}

type TabId = string | number;

/**
 * Without a label, the tab is reported under its id.
 */
interface TrackedTab {
  id?: TabId;
  label?: string;
}

export interface PageTrackingOptions {
  section: string;
  eventDisplayGroup?: { type?: string; useMarqueeHeader?: boolean; personalizationMetadata?: PersonalizationMetadata };
  primaryTabId?: TabId;
  primaryTabs?: readonly TrackedTab[];
  secondaryTabId?: TabId;
  secondaryTabs?: readonly TrackedTab[];
  filterTab?: string;
  isHomepageCollectionPersonalizationEligible?: boolean;
}

/**
 * Finds a tab's reported name and its place, counted from 0. With the tabs a and b, where b is
 * labelled "Futures", the id "b" gives "futures" and 1. An id that is not among the tabs, such as
 * "Unlisted", gives "unlisted" and no position.
 */
function describeTab(id: TabId | undefined, tabs: readonly TrackedTab[] = []): { name?: string; position?: number } {
  // A plain falsy check would also drop the numeric id 0, which is a valid tab.
  if (id === undefined || id === '') return {};
  // The comparison is strict, so the number 1 does not find a tab whose id is the string "1".
  const position = tabs.findIndex((tab) => tab.id === id);
  // For an unlisted id the index is -1, which reads undefined from the array and so falls back to
  // the id. The || lets an empty label fall back too. The -1 itself must not get out as a
  // position.
  return { name: (tabs[position]?.label || String(id)).toLowerCase(), position: position < 0 ? undefined : position };
}

export function createPageTrackingDetails(options: PageTrackingOptions): PageTrackingDetails {
  // Without a display group everything taken from it is undefined, except isMarquee, which becomes
  // false.
  const {
    type,
    useMarqueeHeader: isMarquee = false,
    personalizationMetadata: metadata,
  } = options.eventDisplayGroup ?? {};
  const primary = describeTab(options.primaryTabId, options.primaryTabs);
  const secondary = describeTab(options.secondaryTabId, options.secondaryTabs);
  // Decides whether the ranking is copied below. Otherwise its keys are left out of the record,
  // not set to undefined.
  const isPersonalized = metadata?.summary?.homepagePersonalized ?? false;
  return {
    section: options.section,
    isMarquee,
    showMarqueeHeader: type === 'MARQUEE_EVENT' || isMarquee,
    eventDisplayGroupType: type?.toLowerCase(),
    primaryTab: primary.name ?? 'default',
    primaryTabPosition: primary.position,
    secondaryTab: secondary.name,
    secondaryTabPosition: secondary.position,
    filterTab: options.filterTab?.toLowerCase(),
    isHomepageCollectionPersonalizationEligible: options.isHomepageCollectionPersonalizationEligible,
    isHomepageCollectionPersonalized: isPersonalized,
    isSportInjected: metadata?.summary?.hasInjectedSport,
    isInjectedSport: metadata?.isInjectedSport,
    isEventInjected: metadata?.summary?.hasInjectedEvent,
    isInjectedEvent: metadata?.isInjectedEvent,
    ...(isPersonalized &&
      metadata && {
        nonPersonalizedPosition: metadata.nonPersonalizedPosition,
        personalizedPosition: metadata.personalizedPosition,
        personalizedPositionChange: metadata.personalizedPositionChange,
        personalizedAffinityScore: metadata.personalizedAffinityScore,
        personalizedRankScore: metadata.personalizedRankScore,
        isPinned: metadata.isPinned,
      }),
  };
}

/** Keeps its identity while the options' values do, so that the rows below are not redrawn. */
export function usePageTrackingDetails({
  section,
  eventDisplayGroup,
  primaryTabId,
  primaryTabs,
  secondaryTabId,
  secondaryTabs,
  filterTab,
  isHomepageCollectionPersonalizationEligible: isEligible,
}: PageTrackingOptions): PageTrackingDetails {
  // The dependencies are compared by identity. A new options object does no harm, as it is taken
  // apart first, but a tab array or display group built anew on each render yields a new record
  // each time.
  return useMemo(
    () =>
      createPageTrackingDetails({
        section,
        eventDisplayGroup,
        primaryTabId,
        primaryTabs,
        secondaryTabId,
        secondaryTabs,
        filterTab,
        isHomepageCollectionPersonalizationEligible: isEligible,
      }),
    [section, eventDisplayGroup, primaryTabId, primaryTabs, secondaryTabId, secondaryTabs, filterTab, isEligible],
  );
}

interface PageView {
  pageName: string;
  /** Compared by identity: a new record is a new screen view. */
  properties?: Record<string, unknown>;
  enabled?: boolean;
}

/** Logs a screen view once for each page name and set of properties. */
export function useFSPageTracking({ pageName, properties, enabled = true }: PageView): void {
  // A ref, because writing to it must not cause another render.
  const logged = useRef<PageView>(undefined);
  useEffect(() => {
    // Being disabled leaves the remembered view in place, so going from enabled to disabled and
    // back does not log the same page twice. While it is disabled nothing is remembered either, so
    // the view is logged once it becomes enabled.
    if (!enabled || (logged.current?.pageName === pageName && logged.current.properties === properties)) return;
    logged.current = { pageName, properties };
    logScreen(pageName, properties);
  }, [pageName, properties, enabled]);
}

/**
 * Accepts the page details as well as the raw metadata, since both extend Ranking. A field that is
 * not set still gets its key, with undefined as the value.
 */
export const rankingParameters = (ranking: Ranking) => ({
  nonpersonalized_position: ranking.nonPersonalizedPosition,
  personalized_position: ranking.personalizedPosition,
  personalized_position_change: ranking.personalizedPositionChange,
  personalized_affinity_score: ranking.personalizedAffinityScore,
  personalized_rank_score: ranking.personalizedRankScore,
  is_pinned: ranking.isPinned,
});
