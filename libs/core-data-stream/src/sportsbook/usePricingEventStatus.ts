/*
 * Gives a view an observable holding an event's display and started flags. The values start from
 * the event passed in and are then patched by pushed messages that pass both the object type check
 * and the schema.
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
  display?: boolean;
  started?: boolean;
}

export function usePricingEventStatus(
  event: (PricedEvent & { display?: boolean | null }) | null | undefined,
): Observable<EventStatus> {
  const id = event?.id;
  const status$ = usePerKey(id, () =>
    observable<EventStatus>({ display: event?.display ?? undefined, started: event?.started ?? undefined }),
  );
  // Without an event, or outside its price window, the topic is built from undefined instead of
  // the id.
  const topic = usePricingTopic(useIsInPriceWindow(event) ? id : undefined);

  useStreamSubscription(
    topic,
    (path, value) => {
      if (objectTypeIdentifierFromPricingDiffusion(path, value).kind !== 'event') return;
      const message = eventPriceMessageSchema.safeParse(value);
      if (!message.success) return;
      const { display, started } = message.data;
      if (display === undefined && started === undefined) return;
      // Merges just the fields the message carries: `{ started: true }` leaves display as it was,
      // whereas passing `display: undefined` along could overwrite it.
      status$.assign({
        ...(display === undefined ? {} : { display }),
        ...(started === undefined ? {} : { started }),
      });
    },
    { manager: PRICING_DIFFUSION_MANAGER },
  );
  return status$;
}
