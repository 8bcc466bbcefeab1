/*
 * Gathers all that the sport page draws from the menu, the page's own query and the quick picks.
 * The requested tab shapes the query, whose answer gives the tabs; the active tab then decides
 * whether quick picks are fetched and whose status counts. For a collection, the menu's ids narrow
 * both the competitions and the picks. Title, filter and tracking are derived from the narrowed
 * result.
 */
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { ResponseNotOKError } from '@varantis/core-networking';
import { useFlag } from '@varantis/feature-flags';
import { useSportCompetitionQuery } from '@varantis/sportsbook-shared/pageQueries';
import { useQuickPicksQuery } from '@varantis/sportsbook-shared/quickPicks';
import { useAllSportsQuery } from '@varantis/sportsbook-shared/sportsMenu';
import { TrackingSection, useFSPageTracking, usePageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { useMemo } from 'react';

import { statusOf, usePageTabs, useTabRequest, type PageStatus } from '../tabbedPage';
import { competitionsOf, isQuickPicksTab, useCompetitionFilter, useSportCompDisplayName } from './sportPageRules';

export interface SportPageIds {
  sportId: string;
  competitionId?: string;
  /** Narrows the sport's page to the competitions of this collection of the menu. */
  collectionName?: string;
}

function useMenuSport({ sportId, collectionName }: SportPageIds, jurisdictionCode: string | undefined) {
  const menu = useAllSportsQuery(jurisdictionCode);
  const sport = menu.data.find((each) => each.sportId === sportId);
  const collection = collectionName
    ? sport?.competitionGroups.find((group) => group.collectionName === collectionName)
    : undefined;
  // Undefined means no collection was asked for, the menu hasn't loaded or it has no such
  // collection. The set is memoized because the competitions are filtered anew whenever it
  // changes.
  const collectionIds = useMemo(() => collection && new Set(collection.competitions.map(({ id }) => id)), [collection]);
  return { menu, sport, collectionIds };
}

/** A collection's page has nothing to show before the menu has said what belongs to it. */
const waitingForMenu = (page: PageStatus, menu: ReturnType<typeof useAllSportsQuery>): PageStatus => ({
  hasData: false,
  isError: page.isError || menu.isError,
  // The page depends on both answers, so a retry asks for both.
  refetch: () => Promise.all([page.refetch(), menu.refetch()]),
});

export function useSportScreenData(ids: SportPageIds) {
  const { sportId, competitionId, collectionName } = ids;
  const jurisdictionCode = useEffectiveJurisdiction().jurisdictionCode ?? undefined;
  const { menu, sport, collectionIds } = useMenuSport(ids, jurisdictionCode);
  const section = competitionId ? TrackingSection.COMPETITION : TrackingSection.SPORT;

  const request = useTabRequest();
  const query = useSportCompetitionQuery({ jurisdictionCode, sportId, competitionId, dataPath: request.dataPath });
  const page = usePageTabs(section, query, request);
  const { data, error } = query;

  const { value: hasQuickPicks } = useFlag('ff_cannedParlays');
  const allItems = page.tabs.navItems;
  // With the flag off, quick picks lose their tab here, and the check below keeps their content
  // away even if such a tab is active.
  const navItems = useMemo(
    () => allItems.filter(({ id }) => hasQuickPicks || !isQuickPicksTab(id)),
    [allItems, hasQuickPicks],
  );
  const tabs = { ...page.tabs, navItems };
  const showsQuickPicks = hasQuickPicks && isQuickPicksTab(tabs.activePrimaryTabId);
  // The picks are requested only once their tab is the one shown.
  const picks = useQuickPicksQuery(sportId, jurisdictionCode, competitionId, { enabled: showsQuickPicks });
  // One event from the collection is enough to keep a pick. A pick without events is dropped.
  const quickPicks = collectionIds
    ? picks.data?.filter(({ events }) => events?.some((event) => collectionIds.has(event.competitionId ?? '')))
    : picks.data;

  const listed = data?.competitions;
  const competitions = useMemo(
    () => (collectionIds ? listed?.filter(({ id }) => collectionIds.has(id)) : listed),
    [listed, collectionIds],
  );
  const filter = useCompetitionFilter({ navigationFilterOptions: data?.navigationFilterOptions, competitions });
  const title = useSportCompDisplayName({
    sportId,
    competitionId,
    competitions,
    // Anybody can write a collection's name into a link: only one that the menu has becomes the page's title.
    sportName: collectionIds ? collectionName : data?.name,
    sports: menu.data,
  });

  const pageTrackingDetails = usePageTrackingDetails({
    section,
    primaryTabId: tabs.activePrimaryTabId,
    primaryTabs: navItems,
    secondaryTabId: tabs.activeSecondaryTabId,
    secondaryTabs: tabs.secondaryNavItems,
    filterTab: filter.activeFilterTabName,
  });
  const { primaryTab, secondaryTab } = pageTrackingDetails;
  const properties = useMemo(
    () => ({ sport_id: sportId, competition_id: competitionId, primary_tab: primaryTab, secondary_tab: secondaryTab }),
    [sportId, competitionId, primaryTab, secondaryTab],
  );
  // Tracking waits for a primary tab, so a page view isn't reported before its tab is known.
  useFSPageTracking({ pageName: section, properties, enabled: Boolean(tabs.primaryTab) });

  // This holds both while the menu loads and when it lacks the collection. Below, a menu with
  // entries tells the two apart: only then is the page not found, and until then it waits.
  const lacksCollection = collectionName !== undefined && !collectionIds;
  // A 404 counts as not found only while there are no tabs, so a page that already has some stays
  // up.
  const isUnknownToServer = error instanceof ResponseNotOKError && error.response.status === 404;
  const ownStatus = showsQuickPicks ? statusOf(picks) : page.status;
  // The content key includes the filter, so a change from "All" to "Today" changes the key even on
  // the same tab. While the collection is unresolved the picks are withheld, since they would be
  // those of the whole sport.
  return {
    ...title,
    ...filter,
    section,
    tabs,
    status: lacksCollection ? waitingForMenu(ownStatus, menu) : ownStatus,
    contentKey: showsQuickPicks ? 'quick-picks' : `${page.contentKey}/${filter.activeFilterTabName}`,
    isNotFound: (isUnknownToServer && allItems.length === 0) || (lacksCollection && menu.data.length > 0),
    showsQuickPicks,
    competitions,
    quickPicks: lacksCollection ? undefined : quickPicks,
    /** The page of a competition that is one event, such as a golf tournament. */
    tournament:
      competitionId && page.status.hasData ? competitions?.find(({ displayAsEvent }) => displayAsEvent) : undefined,
    sport,
    switcherCompetitions: competitionsOf(sport),
    pageTrackingDetails,
  };
}
