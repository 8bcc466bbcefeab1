import {
  buildPricingTopic,
  followTopics,
  marketPriceMessageSchema,
  PRICING_DIFFUSION_MANAGER,
  pricingDiffusionState$,
  selectionPriceMessageSchema,
  SyncPauseContext,
  useMovingLineSubscription,
  whenInPriceWindow,
} from '@varantis/core-data-stream/sportsbook';
import type { Market, SportsbookMaps } from '@varantis/sportsbook-shared/api';
import { useValue } from '@varantis/state';
import { useContext, useEffect, useMemo, useState } from 'react';

/** A field that the message lacks keeps its value. */
function withPush(market: Market, topic: string, message: unknown): Market {
  if (topic.endsWith(`/${market.id}`)) return { ...market, ...marketPriceMessageSchema.safeParse(message).data };
  const selections = market.selections?.map((selection) =>
    topic.endsWith(`/${selection.id}`)
      ? { ...selection, ...selectionPriceMessageSchema.safeParse(message).data }
      : selection,
  );
  return { ...market, selections };
}

/**
 * A slider's maps with the pushes laid over them. The alternative lines have a topic of their own; which line
 * is the main one, its prices and whether it is open come from the market's and the selections' topics.
 */
export function useUpdateSportsbook(sportsbook: SportsbookMaps): SportsbookMaps {
  const event = Object.values(sportsbook.eventMap)[0];
  const loaded = Object.values(sportsbook.marketMap)[0];
  const paused$ = useContext(SyncPauseContext);
  const isPaused = useValue(() => paused$?.get() === true);

  // Tied to the record that it started from, so that a refetch replaces older pushes.
  const [pushed, setPushed] = useState<{ loaded: Market; market: Market }>();
  useEffect(() => {
    if (!event || !loaded || isPaused) return undefined;
    const marketPath = `${event.id}/${loaded.id}`;
    const paths = [marketPath, ...(loaded.selections ?? []).map(({ id }) => `${marketPath}/${id}`)];
    return whenInPriceWindow(event, () =>
      followTopics({
        manager: PRICING_DIFFUSION_MANAGER,
        state$: pricingDiffusionState$,
        topics: paths.map((path) => buildPricingTopic(path)),
        onMessage: (topic, message) =>
          setPushed((last) => ({
            loaded,
            market: withPush(last?.loaded === loaded ? last.market : loaded, topic, message),
          })),
      }),
    );
  }, [event, loaded, isPaused]);

  const code = loaded?.metadata?.marketCode;
  const topicCode = typeof code === 'string' || typeof code === 'number' ? String(code) : undefined;
  const movingLines = useValue(useMovingLineSubscription(event, topicCode));

  const current = pushed && pushed.loaded === loaded ? pushed.market : loaded;
  return useMemo(() => {
    if (!current) return sportsbook;
    const market = { ...current, movingLines: { ...current.movingLines, ...movingLines } };
    const selections = Object.fromEntries((market.selections ?? []).map((selection) => [selection.id, selection]));
    return {
      eventMap: sportsbook.eventMap,
      marketMap: { ...sportsbook.marketMap, [market.id]: market },
      selectionMap: { ...sportsbook.selectionMap, ...selections },
    };
  }, [sportsbook, current, movingLines]);
}
