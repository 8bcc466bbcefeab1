import {
  useNavigationItemsWithSearchParams,
  type NavigationItemsState,
  type TabNavigationData,
} from '@varantis/sportsbook-shared/pageNavigation';
import type { PageTab } from '@varantis/sportsbook-shared/api';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import type { PageStatus } from './TabbedPage';

interface PageQuery<Data> {
  data: Data | undefined;
  error: Error | null;
  isPlaceholderData: boolean;
  refetch: () => Promise<unknown>;
}

export const statusOf = ({ data, error, isPlaceholderData, refetch }: PageQuery<unknown>): PageStatus => ({
  hasData: data !== undefined,
  isSwitching: isPlaceholderData,
  isError: error !== null,
  refetch,
});

/** The data path to give to a page's query. `usePageTabs` moves it. */
export function useTabRequest() {
  const [asked, setAsked] = useState<{ choice?: string; dataPath?: string }>({});
  return { ...asked, setAsked };
}

/** The tabs of a page that come with its content. The chosen ones stand in the address. */
export function usePageTabs<Data extends TabNavigationData<PageTab, PageTab>>(
  page: string,
  query: PageQuery<Data>,
  { setAsked, ...asked }: ReturnType<typeof useTabRequest>,
) {
  const { data } = query;
  const tabs: NavigationItemsState<PageTab, PageTab> = useNavigationItemsWithSearchParams({ data, page });

  const { tab, secondaryTab } = useLocalSearchParams();
  const choice = `${tab}/${secondaryTab}`;
  const dataPath = (secondaryTab === tabs.secondaryTab?.id && tabs.secondaryTab?.dataPath) || tabs.chosenDataPath;
  // A failure takes the response's bars away. Only a new choice may lead away from it, or the page would
  // fall back to the tab before, find the path again there, and request it for ever.
  if (choice !== asked.choice || (data && dataPath !== asked.dataPath)) setAsked({ choice, dataPath });

  // A link to a tab goes through the responses that name its path. They are not shown.
  const [hasArrived, setHasArrived] = useState(false);
  if (!hasArrived && data && !query.isPlaceholderData && dataPath === asked.dataPath) setHasArrived(true);
  const status = statusOf(hasArrived ? query : { ...query, data: undefined });

  const contentKey = `${data?.selectedTabId}/${data?.selectedSecondaryTabId}`;
  return { tabs, status, contentKey };
}
