/*
 * Keeps the moving lines of one market in an observable. A topic exists only while the event is in
 * the price window, both ids are present and syncing is not paused; each message is then
 * validated, formatted and set as a whole.
 */
import { observable, useValue, type Observable } from '@varantis/state';
import { useContext } from 'react';

import { SyncPauseContext } from '../stream/SyncPauseContext';
import { useStreamSubscription } from '../stream/useStreamSubscription';
import { formatMovingLines, movingLinesMessageSchema, type MovingLines } from './formatMovingLines';
import type { PricedEvent } from './priceWindow';
import { PRICING_DIFFUSION_MANAGER } from './streams';
import { useIsInPriceWindow } from './useIsInPriceWindow';
import { usePerKey } from './usePerKey';
import { usePricingTopic } from './usePricingTopic';

export function useMovingLineSubscription(
  event: PricedEvent | null | undefined,
  marketTopicCode: string | null | undefined,
): Observable<MovingLines | undefined> {
  const id = event?.id;
  // A reused view gets a fresh, empty observable for its new market. A pause does not change the
  // key, so the last lines stay visible.
  const lines$ = usePerKey(`${id}/${marketTopicCode}`, () => observable<MovingLines | undefined>(undefined));
  const paused$ = useContext(SyncPauseContext);
  const isPaused = useValue(() => paused$?.get() === true);
  const isFollowed = useIsInPriceWindow(event) && !isPaused && !!id && !!marketTopicCode;
  const topic = usePricingTopic(isFollowed ? `v2/${id}/${marketTopicCode}/moving-lines` : undefined);

  useStreamSubscription(
    topic,
    (_path, value) => {
      const message = movingLinesMessageSchema.safeParse(value);
      // A message that fails the schema is ignored and the earlier lines remain.
      if (message.success) lines$.set(formatMovingLines({ movingLines: message.data }));
    },
    { manager: PRICING_DIFFUSION_MANAGER },
  );
  return lines$;
}
