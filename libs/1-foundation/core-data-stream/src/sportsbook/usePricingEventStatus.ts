/*
 * Tracks whether an event is active, displayed and started, beginning with what the caller knows
 * and laying pushed changes over it. The topic is followed only inside the price window, and a
 * message must be classified as an event and pass the schema before it touches the status.
 */
import { observable, type Observable } from '@varantis/state';

import { useStreamSubscription } from '../stream/useStreamSubscription';
import { eventPriceMessageSchema, objectTypeIdentifierFromPricingDiffusion } from './priceMessages';
import type { PricedEvent } from './priceWindow';
import { PRICING_DIFFUSION_MANAGER } from './streams';
import { useIsInPriceWindow } from './useIsInPriceWindow';
import { usePerKey } from './usePerKey';
import { usePricingTopic } from './usePricingTopic';

export interface EventStatus {
  active?: boolean;
  display?: boolean;
  started?: boolean;
}

export function usePricingEventStatus(
  event: (PricedEvent & { active?: boolean | null; display?: boolean | null }) | null | undefined,
): Observable<EventStatus> {
  const id = event?.id;
  // The event seeds the status once per id; under the same id, later changes come from the stream.
  const status$ = usePerKey(id, () =>
    observable<EventStatus>({
      active: event?.active ?? undefined,
      display: event?.display ?? undefined,
      started: event?.started ?? undefined,
    }),
  );
  const topic = usePricingTopic(useIsInPriceWindow(event) ? id : undefined);

  useStreamSubscription(
    topic,
    (path, value) => {
      if (objectTypeIdentifierFromPricingDiffusion(path, value).kind !== 'event') return;
      const message = eventPriceMessageSchema.safeParse(value);
      if (!message.success) return;
      const { active, display, started } = message.data;
      // Absent fields are left out rather than assigned as undefined: { active: false } keeps the
      // last display and started.
      status$.assign({
        ...(active === undefined ? {} : { active }),
        ...(display === undefined ? {} : { display }),
        ...(started === undefined ? {} : { started }),
      });
    },
    { manager: PRICING_DIFFUSION_MANAGER },
  );
  return status$;
}
