/*
 * Draws the quick picks hub as a tabbed page. Data runs in a circle: the query brings picks and
 * navigation data, the navigation data yields the chosen tab and filter, and their paths become
 * the next arguments of the query.
 */
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { useNavigationItems } from '@varantis/sportsbook-shared/pageNavigation';
import { useQuickPicksHubQuery } from '@varantis/sportsbook-shared/quickPicks';
import {
  QuickPickSection,
  TrackingSection,
  useFSPageTracking,
  usePageTrackingDetails,
} from '@varantis/sportsbook-shared/tracking';
import { useState } from 'react';

import { QuickPickGrid, statusOf, TabbedPage, TabbedScreen } from '../tabbedPage';

const HEADER = subpageHeader({
  title: 'Quick Picks',
  titleIcon: 'icon_ui_parlay',
  background: UNBRANDED_PAGE_BACKGROUND,
});

function HubPage() {
  usePageHeaderConfig(HEADER);
  useFSPageTracking({ pageName: TrackingSection.QUICK_PICKS_HUB });
  const { jurisdictionCode } = useEffectiveJurisdiction();
  // The paths the query is asked for. They start empty because the tabs are known only from a
  // response.
  const [asked, setAsked] = useState<{ tabPath?: string; filterPath?: string }>({});
  const query = useQuickPicksHubQuery(jurisdictionCode, asked.tabPath, asked.filterPath);
  const tabs = useNavigationItems({ data: query.data?.navigationData, page: TrackingSection.QUICK_PICKS_HUB });
  // The first response is that of the first tab and the first filter.
  const tabPath = tabs.chosenDataPath;
  // The first filter, at index 0, is asked for by sending no path; index 1 sends its `dataPath`.
  const filterPath = tabs.activeSecondaryTabIndex > 0 ? tabs.secondaryTab?.dataPath : undefined;
  // Setting state while rendering makes React render this component again before its children. The
  // comparison ends that: without it each pass would store a new object and ask for another.
  if (tabPath !== asked.tabPath || filterPath !== asked.filterPath) setAsked({ tabPath, filterPath });

  const pageTrackingDetails = usePageTrackingDetails({
    section: TrackingSection.QUICK_PICKS_HUB,
    primaryTabId: tabs.activePrimaryTabId,
    primaryTabs: tabs.navItems,
    secondaryTabId: tabs.activeSecondaryTabId,
    secondaryTabs: tabs.secondaryNavItems,
  });
  return (
    <TabbedPage tabs={tabs} status={statusOf(query)} contentKey={`${tabPath}/${filterPath}`} expectsSecondBar>
      <QuickPickGrid
        quickPicks={query.data?.quickPicks}
        context={QuickPickSection.QUICK_PICKS_HUB}
        pageTrackingDetails={pageTrackingDetails}
      />
    </TabbedPage>
  );
}

export const QuickPicksHubScreen = () => (
  <TabbedScreen name="quick-picks-hub">
    <HubPage />
  </TabbedScreen>
);
