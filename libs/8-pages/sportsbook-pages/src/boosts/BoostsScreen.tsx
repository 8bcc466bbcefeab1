/*
 * Shows the boosts page, or a notice in its place while the cool-off state is active. The page's
 * query and its tab bars feed each other: the data yields the tabs, and the chosen tab and filter
 * go back as the query's arguments until the two agree.
 */
import { coolOffState$ } from '@varantis/betslip-data/store';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { useNavigationItems } from '@varantis/sportsbook-shared/pageNavigation';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useOddsBoostQuery } from '@varantis/sportsbook-shared/pageQueries';
import { TrackingSection, useFSPageTracking, usePageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { useValue } from '@varantis/state';
import { useState } from 'react';

import { TabbedPage, TabbedScreen } from '../tabbedPage';

const HEADER = subpageHeader({ title: 'Boosts', titleIcon: 'icon_ui_boost', background: UNBRANDED_PAGE_BACKGROUND });
const EMPTY = { title: 'No Boosts Right Now', description: 'New boosts are added every day. Check back soon.' };
/**
 * Shown when there is more than one primary tab, as another may hold something; with one tab or
 * none, EMPTY is used.
 */
const NONE_HERE = { title: 'No Boosts Here', description: 'You will find others under another tab or filter.' };

function BoostsPage() {
  usePageHeaderConfig(HEADER);
  useFSPageTracking({ pageName: TrackingSection.BOOSTS });
  const { jurisdictionCode } = useEffectiveJurisdiction();
  // What the query was last asked for. It starts empty because the tabs come from the query's own
  // data, so the first request can name none.
  const [asked, setAsked] = useState<{ tabId?: string; filterPath?: string }>({});
  const { data, error, isFilterLoading, isFilterMissing, refetch } = useOddsBoostQuery(
    jurisdictionCode,
    asked.tabId,
    asked.filterPath,
  );
  const tabs = useNavigationItems({ data, page: TrackingSection.BOOSTS });
  const tabId = tabs.primaryTab?.id;
  // An empty path becomes undefined and so equals the starting value, which spares a needless
  // state change.
  const filterPath = tabs.secondaryTab?.dataPath || undefined;
  // Setting state while rendering makes React render again before it draws the children. The
  // comparison ends the loop: with tab "a" chosen and nothing asked, the first pass stores "a" and
  // the next finds both equal.
  if (tabId !== asked.tabId || filterPath !== asked.filterPath) setAsked({ tabId, filterPath });

  const pageTrackingDetails = usePageTrackingDetails({
    section: TrackingSection.BOOSTS,
    primaryTabId: tabs.activePrimaryTabId,
    primaryTabs: tabs.navItems,
    secondaryTabId: tabs.activeSecondaryTabId,
    secondaryTabs: tabs.secondaryNavItems,
  });
  return (
    <TabbedPage
      tabs={tabs}
      status={{ hasData: !!data && !isFilterMissing, isSwitching: isFilterLoading, isError: !!error, refetch }}
      contentKey={`${tabId}/${data?.selectedSecondaryTabId}`}
      expectsSecondBar
      list={{ section: TrackingSection.BOOSTS, competitions: data?.competitions, pageTrackingDetails }}
      empty={tabs.navItems.length > 1 ? NONE_HERE : EMPTY}
    />
  );
}

function OnBreak() {
  usePageHeaderConfig(HEADER);
  return (
    <PageNotice
      icon="icon_ui_boost"
      title="You’re taking a break"
      description="Betting is on hold until your Cool Off period ends."
    />
  );
}

/**
 * The choice is made outside BoostsPage so that its query and page tracking hooks don't run during
 * a break.
 */
export function BoostsScreen() {
  const isOnBreak = useValue(coolOffState$.isActive);
  return <TabbedScreen name="boosts">{isOnBreak ? <OnBreak /> : <BoostsPage />}</TabbedScreen>;
}
