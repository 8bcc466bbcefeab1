import {
  buildPricingTopic,
  eventPriceMessageSchema,
  followTopics,
  marketPriceMessageSchema,
  PRICING_DIFFUSION_MANAGER,
  pricingDiffusionState$,
  selectionPriceMessageSchema,
  streamValue,
  whenInPriceWindow,
} from '@varantis/core-data-stream/sportsbook';
import type { Observable } from '@varantis/state';

import type { EventSummary, Market, Price, Selection } from '../api/records';
import { renderOptionText } from '../odds/lines';
import { isSelectionClosed } from '../odds/marketState';

/** Named like the props of the button that lays it over its own. */
export interface LiveSelectionValue {
  price: Price | undefined;
  /** As shown, in the selection's own terms: a press reads the bet's line from it. */
  line: string | undefined;
  isDisabled: boolean;
}

function valueOf(selection: Selection, market: Market, event: EventSummary): LiveSelectionValue {
  // Nobody can bet at odds of which none is given.
  const isPriced = Object.values(selection.price ?? {}).some((odds) => odds !== undefined && odds !== null);
  return {
    price: isPriced ? (selection.price ?? undefined) : undefined,
    line: renderOptionText(selection, market, undefined, true).handicap,
    isDisabled: !isPriced || isSelectionClosed(event, market, selection),
  };
}

const isSame = (one: LiveSelectionValue, other: LiveSelectionValue) =>
  one.isDisabled === other.isDisabled &&
  one.line === other.line &&
  one.price?.a === other.price?.a &&
  one.price?.d === other.price?.d &&
  one.price?.f === other.price?.f;

/**
 * A selection's price, line and state, from its own topic and its market's. They are subscribed while the
 * value is observed; reading it once subscribes nothing.
 *
 * Nothing is remembered between two of these: the one that a refetch makes starts from the new page data,
 * so an older push, or the silence of a lost connection, can't override it.
 */
export function selectionSyncGenerator(
  selection: Selection,
  market: Market,
  event: EventSummary,
): Observable<LiveSelectionValue> {
  const marketPath = `${event.id}/${market.id}`;
  const selectionPath = `${marketPath}/${selection.id}`;
  const latest = { selection, market, event };
  // A suspended event closes its markets too, so its own topic is needed only to hear that it has reopened.
  const paths = event.active ? [marketPath, selectionPath] : [event.id, marketPath, selectionPath];
  let value = valueOf(selection, market, event);

  /** A field that a message lacks keeps its value. */
  function apply(topic: string, message: unknown): void {
    if (topic.endsWith(`/${selectionPath}`)) {
      latest.selection = { ...latest.selection, ...selectionPriceMessageSchema.safeParse(message).data };
    } else if (topic.endsWith(`/${marketPath}`)) {
      latest.market = { ...latest.market, ...marketPriceMessageSchema.safeParse(message).data };
    } else {
      latest.event = { ...latest.event, ...eventPriceMessageSchema.safeParse(message).data };
    }
  }

  return streamValue(value, (set) =>
    whenInPriceWindow(event, () =>
      followTopics({
        manager: PRICING_DIFFUSION_MANAGER,
        state$: pricingDiffusionState$,
        topics: paths.map((path) => buildPricingTopic(path)),
        onMessage: (topic, message) => {
          apply(topic, message);
          const next = valueOf(latest.selection, latest.market, latest.event);
          // Every subscription starts with the topics' current values, which are mostly the page's.
          if (isSame(value, next)) return;
          value = next;
          set(next);
        },
      }),
    ),
  );
}
