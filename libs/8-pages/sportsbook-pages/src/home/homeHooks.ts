import { NATIONAL_REGION_DISPLAY, useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { queryClient, useStillOrder } from '@varantis/sportsbook-shared';
import { sbApiKeys } from '@varantis/sportsbook-shared/api';
import { SportsbookPerformanceMonitoring } from '@varantis/sportsbook-shared/findability';
import { useHomeQuery, useHomeTabsQuery, useIsPersonalised } from '@varantis/sportsbook-shared/home';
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

/** One item for each group of the home page without tabs. */
function useSecondaryNavBarNavItems(jurisdictionCode: string, enabled = true) {
  const groups = useHomeQuery(jurisdictionCode, { enabled }).data?.eventDisplayGroups;
  return useStillOrder(groups ?? [], groupId).map((group, index) =>
    toNavItem(group.collectionId, group.displayNameShort, index),
  );
}

/** The bar under the quick links: the page's tabs or, where it has none, its groups. */
export function useSecondaryNavTabManagement(jurisdictionCode: string, hasTabs: boolean) {
  const groupItems = useSecondaryNavBarNavItems(jurisdictionCode, !hasTabs);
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

export function usePullToRefresh(jurisdictionCode: string, hasTabs = false, selectedTabId?: string) {
  const home = useHomeQuery(jurisdictionCode, { enabled: !hasTabs });
  const tabs = useHomeTabsQuery(jurisdictionCode, { enabled: hasTabs });
  const picks = useQuickPicksQuery(HOMEPAGE_SPORT, jurisdictionCode, undefined, { enabled: !hasTabs });
  const links = useQuickLinksQuery(jurisdictionCode);
  const [refreshing, setRefreshing] = useState(false);
  const [refreshCount, setRefreshCount] = useState(0);

  async function onRefresh(): Promise<void> {
    setRefreshing(true);
    const tabPicks = { queryKey: sbApiKeys.quickPicksForTab(selectedTabId, jurisdictionCode) };
    await Promise.allSettled([
      refetchOffers(),
      links.refetch(),
      ...(hasTabs
        ? [tabs.refetch(), selectedTabId && queryClient.invalidateQueries(tabPicks)]
        : [home.refetch(), picks.refetch()]),
    ]);
    setRefreshing(false);
    setRefreshCount((count) => count + 1);
  }
  return { onRefresh, refreshing, refreshCount };
}
