/*
 * Logs the view of the Live page, with the tab names in lower case and the figures of the primary
 * tab's metadata. Nothing is logged until there is a primary tab, so a page still loading doesn't
 * count.
 */
import type { PageTab } from '@varantis/sportsbook-shared/api';
import { TrackingSection, useFSPageTracking } from '@varantis/sportsbook-shared/tracking';
import { useMemo } from 'react';

export interface LiveTabMetadata {
  isSpotlightTab?: boolean | null;
  tabDemand?: number | null;
  tabDemandShare?: number | null;
  summary?: {
    isLiveNavDynamicOrder?: boolean | null;
    hasSpotlightTabs?: boolean | null;
    liveNavSpotlightMax?: number | null;
    liveNavTotalDemand?: number | null;
    liveNavDemandWindowMinutes?: number | null;
  } | null;
}

type LiveTab = Pick<PageTab, 'displayName' | 'trackingMetadata'>;

export function useLiveFSPageTracking({ primaryTab, secondaryTab }: { primaryTab?: LiveTab; secondaryTab?: LiveTab }) {
  // Recomputed when either tab object changes identity, so callers must pass the same objects
  // between polls; InPlayScreen holds them in state for this.
  const properties = useMemo(() => {
    const metadata: LiveTabMetadata = primaryTab?.trackingMetadata ?? {};
    const { summary } = metadata;
    const all = {
      primary_tab: primaryTab?.displayName?.toLowerCase() || undefined,
      secondary_tab: secondaryTab?.displayName?.toLowerCase() || undefined,
      is_spotlight_tab: metadata.isSpotlightTab,
      tab_demand: metadata.tabDemand,
      tab_demand_share: metadata.tabDemandShare,
      is_live_nav_dynamic_order: summary?.isLiveNavDynamicOrder,
      has_spotlight_tabs: summary?.hasSpotlightTabs,
      live_nav_spotlight_max: summary?.liveNavSpotlightMax,
      live_nav_total_demand: summary?.liveNavTotalDemand,
      live_nav_demand_window_minutes: summary?.liveNavDemandWindowMinutes,
    };
    // Drops only undefined: a tab demand of 0 is sent, a share that is absent leaves no key. An
    // empty tab name has already become undefined above.
    return Object.fromEntries(Object.entries(all).filter(([, value]) => value !== undefined));
  }, [primaryTab, secondaryTab]);
  useFSPageTracking({ pageName: TrackingSection.LIVE, properties, enabled: Boolean(primaryTab) });
}
