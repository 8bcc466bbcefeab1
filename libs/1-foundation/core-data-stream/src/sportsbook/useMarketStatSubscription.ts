/*
 * Merges two player-statistics topics, one of a market and one of a selection in it, into a single
 * observable. The hook creates that value for a pair of ids, and streamValue opens both topics
 * with the first observer and closes them after the last. Each message renews one field, and the
 * merged object is then set as a whole.
 */
import { observable, type Observable } from '@varantis/state';
import { useMemo } from 'react';

import { followTopics } from './followTopics';
import { LIVESCORES_DIFFUSION_MANAGER, livescoresDiffusionState$, logLivescoresDiffusion as log } from './streams';
import { streamValue } from './streamValue';
import { buildPlayerStatsSelectionTopic, buildPlayerStatsTopic, withoutSelectorMark } from './topicPaths';
import { usePlayerStatFeature } from './useStreamFeatures';

interface MarketStat {
  /** Both as pushed. */
  marketStat?: unknown;
  altTargetLine?: unknown;
}

const EMPTY: MarketStat = { marketStat: undefined, altTargetLine: undefined };

function createMarketStat(marketId: string, selectionId: string): Observable<MarketStat> {
  const marketTopic = buildPlayerStatsTopic(marketId);
  const selectionTopic = buildPlayerStatsSelectionTopic(marketId, selectionId);
  return streamValue<MarketStat>(EMPTY, (set) => {
    // Local to one run, so a restart does not mix in fields of the run before: its first message
    // leaves the other field undefined until that one's topic delivers.
    let current = EMPTY;
    const stop = followTopics({
      manager: LIVESCORES_DIFFUSION_MANAGER,
      state$: livescoresDiffusionState$,
      topics: [marketTopic, selectionTopic],
      onMessage: (topic, value) => {
        // A null message reads as an empty object and so clears the field of its topic.
        const message = (value ?? {}) as { stat?: unknown; line?: unknown };
        // Messages name their topic without the mark: "?playerStats/M1" comes back as
        // "playerStats/M1".
        if (topic === withoutSelectorMark(marketTopic)) current = { ...current, marketStat: message.stat };
        else if (topic === withoutSelectorMark(selectionTopic)) current = { ...current, altTargetLine: message.line };
        log('useMarketStatSubscription update', { topic, current });
        set(current);
      },
      onSubscribed: () => log('useMarketStatSubscription subscribed', { marketTopic, selectionTopic }),
      onRejected: (err) => log('useMarketStatSubscription subscribe rejected', { marketTopic, err }),
    });
    return () => {
      log('useMarketStatSubscription cleanup');
      stop();
    };
  });
}

/** Statistics of a market and of a selection's own line; followed only while something reads them. */
export function useMarketStatSubscription(
  marketId: string | null | undefined,
  selectionId: string | null | undefined,
  enabled: boolean,
): Observable<MarketStat | undefined> {
  // The hook stands before && so that it runs on every render; after enabled it would be skipped
  // whenever that is false, which React forbids.
  const isFollowed = usePlayerStatFeature() && enabled;
  return useMemo(
    () =>
      isFollowed && marketId && selectionId
        ? (createMarketStat(marketId, selectionId) as Observable<MarketStat | undefined>)
        : observable<MarketStat | undefined>(undefined),
    [isFollowed, marketId, selectionId],
  );
}
