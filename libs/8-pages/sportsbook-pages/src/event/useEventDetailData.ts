/*
 * Gathers what the event page shows: the event query, its tabs, live status, score and quick
 * picks. The requested tab sets the query's data path, the result feeds the page's tabs, and a tab
 * for open bets is laid over those. The live status can trigger a refetch, and the live score
 * tells whether the match has ended. The last event loaded is remembered, so that the header can
 * outlive a tab that has no data.
 */
import { useEventBetStatsQuery } from '@varantis/betslip-data/bets';
import { useAuthState } from '@varantis/core-auth';
import { useLivescoresSubscription, usePricingEventStatus } from '@varantis/core-data-stream/sportsbook';
import type { EventPageView } from '@varantis/sportsbook-shared/markets';
import type { NavigationItem } from '@varantis/sportsbook-shared/pageNavigation';
import { useGetEventQuery } from '@varantis/sportsbook-shared/pageQueries';
import { useGetAutomatedQuickPicksQuery } from '@varantis/sportsbook-shared/quickPicks';
import { useValue } from '@varantis/state';
import { useState } from 'react';

import { usePageTabs, useTabRequest } from '../tabbedPage/usePageTabs';
import { useRefetchOnLiveStatusChange } from './useRefetchOnLiveStatusChange';

export type DetailedEvent = EventPageView['event'];

/**
 * Marks a tab that is made here, so this id is kept from the page tabs' own handler.
 */
export const OPEN_BETS_TAB_ID = '__open_bets__';

type TabItem = Omit<NavigationItem, 'id'> & { id?: string | number };

interface ActiveTabs {
  navItems: readonly TabItem[];
  secondaryNavItems: readonly TabItem[];
  activeTabId?: string;
  activeSecondaryTabId?: string;
}

/**
 * With no active id yet, the item counts as on. Ids may be numbers, hence the comparison as
 * strings.
 */
const isOn = (item: TabItem | undefined, activeId?: string) => !activeId || activeId === item?.id?.toString();

/** Whether the page is on its main tabs, the only place for quick picks. */
export function useShowEventQuickPicks({ navItems, secondaryNavItems, activeTabId, activeSecondaryTabId }: ActiveTabs) {
  // Skips the added tab, which could come first if the page had no other. While that tab is
  // chosen, its id differs from the main tab's and quick picks are hidden.
  const mainTab = navItems.find(({ id }) => id !== OPEN_BETS_TAB_ID);
  return isOn(mainTab, activeTabId) && isOn(secondaryNavItems[0], activeSecondaryTabId);
}

/** Adds a tab with the player's open bets on the event, for as long as there are any. */
function useOpenBetsTab(eventId: string, tabs: ReturnType<typeof usePageTabs>['tabs']) {
  const { isAuthenticated } = useAuthState();
  const { data } = useEventBetStatsQuery(eventId, isAuthenticated);
  const [isChosen, setIsChosen] = useState(false);
  // Counted only while signed in, so bets still held in the query's data do not keep the tab.
  // Lists are summed over all universes, a missing one as 0.
  const count = isAuthenticated
    ? Object.values(data?.universes ?? {}).reduce((sum, { sportsbookBets }) => sum + (sportsbookBets?.length ?? 0), 0)
    : 0;
  if (count === 0) return { tabs, showsOpenBets: false };
  // Choosing open bets changes only the local flag; the page's tabs keep their own choice beneath
  // it. Another tab clears the flag and is passed on.
  const onActiveItem = (id: string) => {
    setIsChosen(id === OPEN_BETS_TAB_ID);
    if (id !== OPEN_BETS_TAB_ID) tabs.onActiveItem(id);
  };
  const navItems = [...tabs.navItems, { id: OPEN_BETS_TAB_ID, label: `Open Bets (${count})` }];
  if (!isChosen) return { tabs: { ...tabs, navItems, onActiveItem }, showsOpenBets: false };
  // The secondary tabs belong to the page tab beneath, so they are emptied here.
  const onTab = { activePrimaryTabId: OPEN_BETS_TAB_ID, secondaryNavItems: [] };
  return { tabs: { ...tabs, ...onTab, navItems, onActiveItem }, showsOpenBets: true };
}

/** Everything that the event page shows. It serves one event: key the caller by the id. */
export function useEventDetailData(eventId: string) {
  const request = useTabRequest();
  const query = useGetEventQuery({ eventId, dataPath: request.dataPath });
  const { data, isLoading, isUninitialized, refetch } = query;
  const { tabs: pageTabs, status, contentKey } = usePageTabs('event', query, request);
  const { tabs, showsOpenBets } = useOpenBetsTab(eventId, pageTabs);

  // The top of the page stays while one of its tabs fails to load.
  const [lastEvent, setLastEvent] = useState(data?.event);
  // Setting state during render makes React render again at once; the comparison is what stops
  // that from looping.
  if (data && data.event !== lastEvent) setLastEvent(data.event);
  // An event that is not found is dropped even if it was loaded before.
  const event = query.isNotFound ? undefined : (data?.event ?? lastEvent);

  const status$ = usePricingEventStatus(lastEvent);
  const started = useValue(status$.started);
  const active = useValue(status$.active);
  const display = useValue(status$.display);
  useRefetchOnLiveStatusChange({ started, active, display, isLoading, isUninitialized, refetch });

  const score$ = useLivescoresSubscription({ id: event?.id, sportId: event?.sportId, started: event?.started });
  // A score that has not arrived counts as not ended.
  const hasEnded = useValue(() => score$.get()?.postMatch === true);

  // Before the start and after the end there is no id to ask picks for.
  const picks = useGetAutomatedQuickPicksQuery(event?.started && !hasEnded ? event.id : undefined, true);

  // The query is spread first so that the fields below win: `data` is withheld until the tab has
  // some, while `event` stays.
  return {
    ...query,
    data: status.hasData ? data : undefined,
    contentKey,
    event,
    hasEnded,
    tabs,
    showsOpenBets,
    quickPicks: picks.data,
    quickPicksLoading: picks.isLoading,
    quickPicksError: picks.isError,
  };
}
