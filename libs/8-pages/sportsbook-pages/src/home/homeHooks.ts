import { NATIONAL_REGION_DISPLAY, useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { queryClient, useIsInSight, useStillOrder } from '@varantis/sportsbook-shared';
import { sbApiKeys } from '@varantis/sportsbook-shared/api';
import { SportsbookPerformanceMonitoring } from '@varantis/sportsbook-shared/findability';
import {
  useHomeQuery,
  useHomeTabsQuery,
  useIsPersonalised,
  type EventDisplayGroupView,
} from '@varantis/sportsbook-shared/home';
import { useQuickLinksQuery } from '@varantis/sportsbook-shared/quickLinks';
import { HOMEPAGE_SPORT, useQuickPicksQuery } from '@varantis/sportsbook-shared/quickPicks';
import { trackHomeSecondaryNavClick, useFSPageTracking } from '@varantis/sportsbook-shared/tracking';
import { useIsFocused } from 'expo-router';
import { useMemo, useState } from 'react';

export function useHomeFSPageTracking(): void {
  const { jurisdictionCode, isNational } = useEffectiveJurisdiction();
  const isPersonalised = useIsPersonalised();
  const properties = useMemo(
    () => ({
      region: isNational ? NATIONAL_REGION_DISPLAY : jurisdictionCode,
      is_national: isNational,
      is_personalization_eligible: isPersonalised,
    }),
    [jurisdictionCode, isNational, isPersonalised],
  );
  // Under a modal that a link opened, the page is drawn but not yet viewed.
  useFSPageTracking({ pageName: 'home', properties, enabled: useIsFocused() });
}

const toNavItem = (id: string | undefined, label: string | undefined, index: number) => ({
  id: id ?? String(index),
  label,
  testID: `secondary-nav-pressable-${index}`,
});

export const groupId = ({ collectionId }: { collectionId?: string }, index: number) => collectionId ?? String(index);

interface GroupsQuery {
  data?: { eventDisplayGroups?: EventDisplayGroupView[] };
  /** The data is still that of the question before. */
  isPlaceholderData: boolean;
}

/**
 * A page's groups as the player sees them. After a login they come anew, chosen for the player, and another match may
 * lead the page: while it is in sight that waits until the player looks away or refreshes it. `place` tells pages apart.
 */
export function useStillGroups({ data, isPlaceholderData }: GroupsQuery, place: string, pageCount: number) {
  const groups = data?.eventDisplayGroups;
  const isInSight = useIsInSight();
  const isPersonalised = useIsPersonalised() && !isPlaceholderData;
  const [shown, setShown] = useState({ groups, isPersonalised, place, pageCount });
  const isSamePage = shown.place === place && shown.pageCount === pageCount;
  const isHeld = isInSight && isSamePage && isPersonalised && !shown.isPersonalised && Boolean(groups && shown.groups);
  if (!isHeld && !(isSamePage && shown.groups === groups && shown.isPersonalised === isPersonalised)) {
    setShown({ groups, isPersonalised, place, pageCount });
  }
  const still = isHeld ? shown.groups : groups;
  const ordered = useStillOrder(still ?? [], groupId, pageCount);
  return still && ordered;
}

/** One item for each group of the home page without tabs. */
function useSecondaryNavBarNavItems(jurisdictionCode: string, enabled: boolean, pageCount: number) {
  const groups = useStillGroups(useHomeQuery(jurisdictionCode, { enabled }), jurisdictionCode, pageCount);
  return (groups ?? []).map((group, index) => toNavItem(group.collectionId, group.displayNameShort, index));
}

/** The bar under the quick links: the page's tabs or, where it has none, its groups. */
export function useSecondaryNavTabManagement(jurisdictionCode: string, hasTabs: boolean, pageCount: number) {
  const groupItems = useSecondaryNavBarNavItems(jurisdictionCode, !hasTabs, pageCount);
  const page = useHomeTabsQuery(jurisdictionCode, { enabled: hasTabs }).data;
  const tabs = hasTabs ? page?.tabs : undefined;
  const items = hasTabs ? (tabs ?? []).map((tab, index) => toNavItem(tab.id, tab.displayName, index)) : groupItems;
  const [choice, setChoice] = useState<{ id: string; dataPath?: string }>();
  // A refresh can take the chosen item away.
  const chosen = items.some(({ id }) => id === choice?.id) ? choice : undefined;

  return {
    items,
    selectedId: chosen?.id ?? (hasTabs ? page?.selectedTabId : undefined) ?? items[0]?.id,
    /** Nothing until the player has chosen a tab: the first one's content comes with the tabs. */
    dataPath: hasTabs ? chosen?.dataPath : undefined,
    onPress(id: string) {
      const position = items.findIndex((item) => item.id === id);
      const name = items[position]?.label ?? id;
      trackHomeSecondaryNavClick(name, position + 1);
      SportsbookPerformanceMonitoring.secondaryNavTapped(name);
      const tab = tabs?.find((one) => one.id === id);
      if (tab || !tabs) setChoice({ id, dataPath: tab?.dataPath });
    },
  };
}

/** The banners above the prices, and the player's bonuses. Their code comes with what shows them. */
async function refetchOffers(): Promise<void> {
  const [{ refetchBonuses }, { refetchBanners }] = await Promise.all([
    import('@varantis/reward-center-data/bonuses'),
    import('@varantis/reward-center-data/banners'),
  ]);
  await Promise.all([refetchBonuses(), refetchBanners()]);
}

export function usePullToRefresh(jurisdictionCode: string, hasTabs: boolean) {
  const home = useHomeQuery(jurisdictionCode, { enabled: !hasTabs });
  const tabs = useHomeTabsQuery(jurisdictionCode, { enabled: hasTabs });
  const picks = useQuickPicksQuery(HOMEPAGE_SPORT, jurisdictionCode, undefined, { enabled: !hasTabs });
  const links = useQuickLinksQuery(jurisdictionCode);
  const [refreshing, setRefreshing] = useState(false);
  const [refreshCount, setRefreshCount] = useState(0);
  const [pageCount, setPageCount] = useState(0);

  /** The groups don't wait for what stands above them. */
  async function refetchPage(): Promise<void> {
    const { isError } = await (hasTabs ? tabs : home).refetch();
    if (!isError) setPageCount((count) => count + 1);
  }

  async function onRefresh(selectedTabId?: string): Promise<void> {
    setRefreshing(true);
    const tabPicks = { queryKey: sbApiKeys.quickPicksForTab(selectedTabId, jurisdictionCode) };
    await Promise.allSettled([
      refetchOffers(),
      links.refetch(),
      ...(hasTabs
        ? [refetchPage(), selectedTabId && queryClient.invalidateQueries(tabPicks)]
        : [refetchPage(), picks.refetch()]),
    ]);
    setRefreshing(false);
    setRefreshCount((count) => count + 1);
  }
  return { onRefresh, refreshing, refreshCount, pageCount };
}
