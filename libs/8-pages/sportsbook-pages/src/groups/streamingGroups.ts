import {
  followTopics,
  logMicrobettingDiffusion as log,
  MICROBETTING_DIFFUSION_MANAGER,
  microbettingDiffusionState$,
  useIsSyncPaused,
} from '@varantis/core-data-stream/sportsbook';
import type { MarketDisplayGroup } from '@varantis/sportsbook-shared/api';
import { transformMarketGroup, type MarketGroupProps } from '@varantis/sportsbook-shared/markets';
import { observable, opaqueObject, useValue, type Observable } from '@varantis/state';
import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';

import { usePriceDisplayFormatter } from './usePriceDisplayFormatter';

const isGroup = (message: unknown): message is MarketDisplayGroup =>
  typeof message === 'object' && message !== null && Array.isArray((message as MarketDisplayGroup).markets);

/**
 * The last group pushed on a topic. While the stream is down or the page is covered it stays until
 * `pageData`, the record that the page fetched, is replaced by a newer one.
 */
export function useMicrobettingMarketGroupSubscription(
  topic: string | null | undefined,
  pageData?: object,
): Observable<MarketDisplayGroup | undefined> {
  const feed = useMemo(() => ({ topic, group$: observable<MarketDisplayGroup | undefined>() }), [topic]);
  const isPaused = useIsSyncPaused();
  useEffect(() => {
    const { topic: topics, group$ } = feed;
    if (!topics || isPaused) return;
    const stop = followTopics({
      manager: MICROBETTING_DIFFUSION_MANAGER,
      state$: microbettingDiffusionState$,
      topics,
      onMessage: (_topic, message) => {
        // Opaque, or the store would compare every market with the one before.
        if (isGroup(message)) group$.set(opaqueObject({ ...message }));
      },
      onRejected: (error) => log('useMicrobettingMarketGroupSubscription subscribe rejected', { topic: topics, error }),
    });
    return () => {
      stop();
      log('useMicrobettingMarketGroupSubscription cleanup', { topic: topics });
    };
  }, [feed, isPaused]);

  const dropUnfollowedPush = useEffectEvent(() => {
    if (isPaused || !microbettingDiffusionState$.isConnected.peek()) feed.group$.set(undefined);
  });
  useEffect(() => dropUnfollowedPush(), [pageData]);
  return feed.group$;
}

/** The group as last pushed, keeping what the page and the player decided about it. */
export function useStreamingMarketGroup(group: MarketGroupProps): MarketGroupProps {
  const {
    streamingTopic,
    eventId = '',
    useMarketHeader: hasHeader,
    expandMarkets,
  } = group.streamingTemplateProps ?? {};
  const live = useValue(useMicrobettingMarketGroupSubscription(streamingTopic, group.sportsbook));
  const { oddsFormat } = usePriceDisplayFormatter();
  const [openOverride, setOpenOverride] = useState<boolean>();

  const own = group.marketTemplateProps;
  const { onHeaderClick: onOwnHeaderClick } = own;
  const onHeaderClick = useCallback(
    (toggle: { isOpen: boolean }) => {
      setOpenOverride(toggle.isOpen);
      onOwnHeaderClick?.(toggle);
    },
    [onOwnHeaderClick],
  );

  const event = group.sportsbook.eventMap[eventId];
  const initiallyOpen = openOverride ?? !!expandMarkets;
  const built = useMemo(
    () =>
      event &&
      live &&
      transformMarketGroup({ event, group: live, oddsFormat, showExpanderHeader: !!hasHeader, initiallyOpen }),
    [event, live, oddsFormat, hasHeader, initiallyOpen],
  );

  return useMemo(
    () => ({
      ...group,
      ...built,
      marketTemplateProps: {
        ...own,
        initiallyOpen: openOverride ?? own.initiallyOpen,
        ...built?.marketTemplateProps,
        // A push knows nothing of the event's score and clock.
        eventDetails: own.eventDetails,
        showLimit: own.showLimit,
        onHeaderClick,
      },
    }),
    [group, own, openOverride, built, onHeaderClick],
  );
}
