import { useStreamSubscription } from '@varantis/core-data-stream';
import {
  buildPricingTopic,
  eventPriceMessageSchema,
  isInPriceWindow,
  objectTypeIdentifierFromPricingDiffusion,
  PRICING_DIFFUSION_MANAGER,
  usePricingEventStatus,
  type PricedEvent,
} from '@varantis/core-data-stream/sportsbook';
import type { PageTab } from '@varantis/sportsbook-shared/api';
import { useEventDisplayGroupQuery, type EventDisplayGroupView } from '@varantis/sportsbook-shared/home';
import type { ViewEvent } from '@varantis/sportsbook-shared/markets';
import { observable, useValue } from '@varantis/state';
import { useIsFocused } from 'expo-router';
import { useMemo, useState } from 'react';

import { closeGroup } from '../groups/closeGroup';

/** Whether one of these events is in play, or has started since the page was fetched. */
export function useCompetitionLiveStatus(events: readonly PricedEvent[]): { isAnyEventLive: boolean } {
  const [started$] = useState(() => observable<Record<string, boolean>>({}));
  const topics = useMemo(
    () => events.filter((event) => isInPriceWindow(event)).map(({ id }) => buildPricingTopic(id)),
    [events],
  );
  useStreamSubscription(
    topics,
    (topic, value) => {
      if (objectTypeIdentifierFromPricingDiffusion(topic, value).kind !== 'event') return;
      const { id, started } = eventPriceMessageSchema.safeParse(value).data ?? {};
      if (id && started !== undefined) started$.assign({ [id]: started });
    },
    { manager: PRICING_DIFFUSION_MANAGER },
  );
  // Only the listed events count: one that has ended and left would keep its group live for good.
  const isAnyEventLive = useValue(() => {
    const pushed = started$.get();
    return events.some(({ id, started }) => !!started || !!pushed[id]);
  });
  return { isAnyEventLive };
}

/**
 * An event's main prices, or nothing while the operator has it off the board. One that leaves the board while the
 * player looks at the page stays, closed: what stands below must not move under a finger.
 */
export function useOfferedGroups(event: ViewEvent | undefined): ViewEvent['keyMarketGroups'] | null {
  const isOffered = useValue(usePricingEventStatus(event).display) !== false;
  const isFocused = useIsFocused();
  const [wasShown, setWasShown] = useState(isOffered);
  const isShown = isOffered || (wasShown && isFocused);
  if (isShown !== wasShown) setWasShown(isShown);
  const groups = event?.keyMarketGroups ?? [];
  if (!isShown) return null;
  return isOffered ? groups : groups.map((group) => closeGroup(group, false));
}

const toNavItems = (tabs: readonly PageTab[] = []) => tabs.map(({ id, displayName }) => ({ id, label: displayName }));

/** A group's own tabs. The one that came with the page needs no request. */
export function useEventDisplayGroupNavigation(edgFromHome: EventDisplayGroupView) {
  const [chosenId, selectTab] = useState<string>();
  const ownId = edgFromHome.selectedTabId ?? edgFromHome.tabs?.[0]?.id;
  const other = edgFromHome.tabs?.find(({ id }) => id === chosenId && id !== ownId);
  const query = useEventDisplayGroupQuery({ dataPath: other?.dataPath });
  const loaded = other?.dataPath && !query.isPlaceholderData ? query.data : undefined;
  const group = loaded || edgFromHome;
  const isMissing = !!other?.dataPath && !loaded;
  return {
    group,
    navItems: toNavItems(edgFromHome.tabs),
    secondaryNavItems: toNavItems(group.secondaryTabs),
    activeTabId: other?.id ?? ownId,
    activeSecondaryTabId: group.selectedSecondaryTabId,
    selectTab,
    isLoading: isMissing && query.isFetching,
    isError: isMissing && !query.isFetching && query.isError,
    retry: query.refetch,
  };
}
