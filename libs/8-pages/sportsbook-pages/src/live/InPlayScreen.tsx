/*
 * Draws the Live page: the tab request supplies the data path for the query, and both together
 * give the tabs, the status and the content key. The competitions of all sports are flattened into
 * one list for the page. Two values are held steady across refetches, the tabs that count as
 * viewed and the tracking details given to the list.
 */
import { replaceEqualDeep } from '@tanstack/react-query';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { tabRootHeader, usePageHeaderConfig, type PageHeaderBackground } from '@varantis/global-header';
import { useLivePageQuery } from '@varantis/sportsbook-shared/pageQueries';
import { INPLAY_BACKGROUND_COLORS, TEAM_COLOR_CENTER_FADE } from '@varantis/sportsbook-shared/teams';
import { TrackingSection, usePageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { useMemo, useState } from 'react';

import { TabbedPage, TabbedScreen, usePageTabs, useTabRequest } from '../tabbedPage';
import { useLiveFSPageTracking, type LiveTabMetadata } from './useLiveFSPageTracking';

const BACKGROUND: PageHeaderBackground = {
  ...INPLAY_BACKGROUND_COLORS,
  gradient: 'horizontal',
  colorType: 'dark',
  fades: TEAM_COLOR_CENTER_FADE,
};
const HEADER = tabRootHeader({ title: 'Live', titleIcon: 'icon_ui_live', background: BACKGROUND });

const EMPTY = { title: 'Nothing Live Right Now', description: 'Events appear here as soon as they start.' };

/** Keeps the first of equal values, where a refetch has made a new one. */
function useWhileEqual<Value>(value: Value): Value {
  const [kept, setKept] = useState(value);
  // Returns the kept object itself when the new value is deeply equal, so competition ids ['a',
  // 'b'] fetched again keep their identity. It looks only inside plain arrays and objects: a
  // function made anew on each render would never be equal, and the state update below would loop.
  const next = replaceEqualDeep(kept, value);
  if (next !== kept) setKept(next);
  return next;
}

function LivePage() {
  usePageHeaderConfig(HEADER);
  const { jurisdictionCode } = useEffectiveJurisdiction();
  const request = useTabRequest();
  const query = useLivePageQuery({ jurisdictionCode, dataPath: request.dataPath });
  const { tabs, status, contentKey } = usePageTabs(TrackingSection.LIVE, query, request);
  const sports = query.data?.sports;
  const competitions = useMemo(() => sports?.flatMap((sport) => sport.competitions), [sports]);

  // One screen view for each choice of tabs: the demand figures change with every poll.
  const { primaryTab, secondaryTab } = tabs;
  // Compared by id, not by object, so the held tabs keep the demand figures they had when the
  // choice was made.
  const [viewed, setViewed] = useState({ primaryTab, secondaryTab });
  if (viewed.primaryTab?.id !== primaryTab?.id || viewed.secondaryTab?.id !== secondaryTab?.id) {
    setViewed({ primaryTab, secondaryTab });
  }
  useLiveFSPageTracking(viewed);

  const details = usePageTrackingDetails({
    section: TrackingSection.LIVE,
    primaryTabId: tabs.activePrimaryTabId,
    primaryTabs: tabs.navItems,
    secondaryTabId: tabs.activeSecondaryTabId,
    secondaryTabs: tabs.secondaryNavItems,
  });
  const metadata: LiveTabMetadata = primaryTab?.trackingMetadata ?? {};
  // A null flag becomes undefined here, whereas the screen view passes null on.
  const pageTrackingDetails = useWhileEqual({
    ...details,
    competitionIds: competitions?.map(({ id }) => id),
    isSpotlightTab: metadata.isSpotlightTab ?? undefined,
    isLiveNavDynamicOrder: metadata.summary?.isLiveNavDynamicOrder ?? undefined,
  });

  return (
    <TabbedPage
      tabs={tabs}
      status={status}
      contentKey={contentKey}
      list={{ section: TrackingSection.LIVE, competitions, pageTrackingDetails }}
      empty={EMPTY}
    />
  );
}

export const InPlayScreen = () => (
  <TabbedScreen name="live">
    <LivePage />
  </TabbedScreen>
);
