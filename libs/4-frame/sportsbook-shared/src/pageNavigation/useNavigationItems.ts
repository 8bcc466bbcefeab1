import { useLocalSearchParams, useRouter } from 'expo-router';
import { useMemo, useState } from 'react';

interface NavigationTab {
  id?: string;
  displayName?: string;
  iconId?: string | null;
  dataPath?: string;
}

/** The tab bars of a page, which come in the same response as its content. */
export interface TabNavigationData<Tab extends NavigationTab, SecondaryTab extends NavigationTab> {
  tabs?: readonly Tab[] | null;
  secondaryTabs?: readonly SecondaryTab[] | null;
  selectedTabId?: string | null;
  selectedSecondaryTabId?: string | null;
}

export type NavigationItem = { id?: string; label?: string; leadingIcon?: string; testID?: string };

export interface NavigationItemsState<
  Tab extends NavigationTab = NavigationTab,
  SecondaryTab extends NavigationTab = NavigationTab,
> {
  navItems: NavigationItem[];
  secondaryNavItems: NavigationItem[];
  primaryTab: Tab | undefined;
  secondaryTab: SecondaryTab | undefined;
  activePrimaryTabId: string | undefined;
  activeSecondaryTabId: string | undefined;
  /** -1 when no tab of the bar is active. */
  activePrimaryTabIndex: number;
  /** 0 when no tab of the bar is active: the first one stands for "all". */
  activeSecondaryTabIndex: number;
  onActiveItem: (id: string | number) => void;
  onActiveItemSecondary: (id: string | number) => void;
  dataPath: string | undefined;
  /**
   * `dataPath`, but only once a primary tab was chosen. The first response already holds the content of
   * the tab that it selects, so a query that follows this one does not ask for it again.
   */
  chosenDataPath: string | undefined;
}

interface NavigationItemsOptions<Tab extends NavigationTab, SecondaryTab extends NavigationTab> {
  data: TabNavigationData<Tab, SecondaryTab> | null | undefined;
  /** Begins the test ids of the items. */
  page?: string;
}

/** What differs from the server's selection. */
interface Choice {
  tab?: string;
  secondaryTab?: string;
}

/** No secondary tab, not even the one that the server selected. An absent search parameter can't say that. */
const RESET_SECONDARY_TAB = '__reset__';

function useTabs<Tab extends NavigationTab, SecondaryTab extends NavigationTab>(
  { data, page }: NavigationItemsOptions<Tab, SecondaryTab>,
  choice: Choice,
  setChoice: (choice: Choice) => void,
): NavigationItemsState<Tab, SecondaryTab> {
  // The selection is that of the first response: a refetch must not move the player to another tab. The bars
  // are those of the last choice: when a tab fails to load, they stay, and so does the path to retry.
  const [kept, setKept] = useState<typeof data>();
  if (data && !kept) setKept(data);
  const { tabs, secondaryTabs } = data ?? kept ?? {};

  const activePrimaryTabId = choice.tab ?? kept?.selectedTabId ?? undefined;
  const secondaryChoice = choice.secondaryTab ?? kept?.selectedSecondaryTabId ?? undefined;
  const activeSecondaryTabId = secondaryChoice === RESET_SECONDARY_TAB ? undefined : secondaryChoice;

  const primaryIndex = indexOf(tabs, activePrimaryTabId);
  const secondaryIndex = indexOf(secondaryTabs, activeSecondaryTabId);
  const primaryTab = tabs?.[primaryIndex];

  const navItems = useMemo(
    () =>
      (tabs ?? []).map((tab, index) => ({
        ...toItem(tab, page && `${page}-tab-${index}`),
        leadingIcon: tab.iconId ?? undefined,
      })),
    [tabs, page],
  );
  const secondaryNavItems = useMemo(
    () => (secondaryTabs ?? []).map((tab, index) => toItem(tab, page && `${page}-secondary-tab-${index}`)),
    [secondaryTabs, page],
  );

  const choose = (next: Choice) => {
    setKept((first) => first && { ...first, tabs, secondaryTabs });
    setChoice(next);
  };

  return {
    navItems,
    secondaryNavItems,
    primaryTab,
    secondaryTab: secondaryTabs?.[secondaryIndex],
    activePrimaryTabId,
    activeSecondaryTabId,
    activePrimaryTabIndex: primaryIndex,
    activeSecondaryTabIndex: Math.max(secondaryIndex, 0),
    onActiveItem: (id) => {
      if (String(id) !== activePrimaryTabId) choose({ tab: String(id), secondaryTab: RESET_SECONDARY_TAB });
    },
    onActiveItemSecondary: (id) => {
      if (String(id) !== activeSecondaryTabId) choose({ ...choice, secondaryTab: String(id) });
    },
    dataPath: primaryTab?.dataPath,
    chosenDataPath: choice.tab === undefined ? undefined : primaryTab?.dataPath,
  };
}

const indexOf = (tabs: readonly NavigationTab[] | null | undefined, id: string | undefined): number =>
  id === undefined || !tabs ? -1 : tabs.findIndex((tab) => tab.id === id);

const toItem = ({ id, displayName }: NavigationTab, testID: string | undefined): NavigationItem => ({
  id,
  label: displayName,
  ...(testID ? { testID } : {}),
});

/** The active tabs live as long as the caller: key a screen by its ids, or it keeps another sport's tab. */
export function useNavigationItems<Tab extends NavigationTab, SecondaryTab extends NavigationTab>(
  options: NavigationItemsOptions<Tab, SecondaryTab>,
): NavigationItemsState<Tab, SecondaryTab> {
  const [choice, setChoice] = useState<Choice>({});
  return useTabs(options, choice, setChoice);
}

/** The same, kept in the search parameters `tab` and `secondaryTab`, so that a reload or a link opens that tab. */
export function useNavigationItemsWithSearchParams<Tab extends NavigationTab, SecondaryTab extends NavigationTab>(
  options: NavigationItemsOptions<Tab, SecondaryTab>,
): NavigationItemsState<Tab, SecondaryTab> {
  const router = useRouter();
  const params = useLocalSearchParams();
  const { tab, secondaryTab } = params;
  // A link may name a tab that the page no longer has: then the server's selection holds.
  const tabs = options.data?.tabs;
  const isKnown = typeof tab === 'string' && (!tabs || indexOf(tabs, tab) >= 0);
  const choice = {
    tab: isKnown ? tab : undefined,
    secondaryTab: typeof secondaryTab === 'string' ? secondaryTab : isKnown ? RESET_SECONDARY_TAB : undefined,
  };
  return useTabs(options, choice, (next) => router.setParams({ ...next }));
}
