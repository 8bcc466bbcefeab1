import { useSearchQuery, type SearchParameters, type SearchView } from '@varantis/sportsbook-shared/search';
import { getSportIconName } from '@varantis/sportsbook-shared/teams';
import { TrackingSection, usePageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { Icon } from '@varantis/ui/Icon';
import { useDeferredValue, useMemo, useState } from 'react';
import { View } from 'react-native';

function toTabItem({ tabId, displayName, sportId, competitionName }: SearchView['tabs'][number]) {
  const icon = getSportIconName(sportId, competitionName);
  return {
    id: tabId,
    label: displayName,
    leadingIcon: icon ? (
      <View className="size-[18px] items-center justify-center">
        <Icon name={icon} size="lg" color="fg-default" decorative />
      </View>
    ) : undefined,
  };
}

export function useApiSearchState({ query, context, section }: Omit<SearchParameters, 'tabId'>) {
  // A tab belongs to one search: the next one may have no such tab. The bar is kept for a tab that fails to load.
  const search = JSON.stringify([query, context?.type, context?.id]);
  const [lastChoice, setChoice] = useState<{ search: string; tabId: string; tabs?: SearchView['tabs'] }>();
  const choice = lastChoice?.search === search ? lastChoice : undefined;

  const result = useSearchQuery({ query, tabId: choice?.tabId, context, section, skip: !query });
  // The cache's placeholder would bring back the hits that an emptied field had taken away.
  const [hasHadResponse, setHasHadResponse] = useState(false);
  const latest = result.isPlaceholderData && !hasHadResponse ? undefined : result.data;
  if (hasHadResponse !== !!latest) setHasHadResponse(!!latest);
  // Cards are drawn in the background, where a keystroke interrupts them.
  const deferred = useDeferredValue(latest);
  const response = latest && deferred;
  const isOutdated = result.isPlaceholderData || response !== latest;
  const hasFailed = result.isError && !result.data && !result.isFetching;
  // Earlier hits stay while the next load, but an earlier "no results" would be said of the wrong search.
  const isLoading = !!query && !hasFailed && (!response || (isOutdated && response.hits.length === 0));

  const tabs = response?.tabs ?? choice?.tabs;
  const tabItems = useMemo(() => (tabs ?? []).map(toTabItem), [tabs]);
  const pageTrackingDetails = usePageTrackingDetails({
    section: TrackingSection.SEARCH,
    primaryTabId: response?.selectedTabId,
    primaryTabs: tabItems,
  });

  return {
    hits: response?.hits,
    /** Changes with the search or tab that the hits answer, not with a refetch. */
    hitsKey: `${response?.selectedTabId} ${response?.query}`,
    tabItems,
    activeTabId: choice?.tabId ?? response?.selectedTabId,
    chooseTab: (tabId: string) => setChoice({ search, tabId, tabs }),
    isLoading,
    isOutdated,
    hasFailed,
    retry: () => void result.refetch(),
    pageTrackingDetails,
  };
}
