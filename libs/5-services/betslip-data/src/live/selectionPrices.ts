import {
  buildPricingTopic,
  eventPriceMessageSchema,
  followTopics,
  marketPriceMessageSchema,
  PRICING_DIFFUSION_MANAGER,
  pricingDiffusionState$,
  selectionPriceMessageSchema,
  type PushedPrice,
} from '@varantis/core-data-stream/sportsbook';
import { platformNow } from '@varantis/platform';
import { lineForSide } from '@varantis/sportsbook-shared/odds';
import { batch } from '@varantis/state';
import { getPriceMove } from '@varantis/ui/sbk/Odds';

import type { StraightModel } from '../store';
import { triggerDiffusionRebuild } from '../store/betslip-actions';
import { updateBetLegsPriceFromDiffusion } from '../store/legs';
import { computeModelChangeReason } from '../store/merge/straights';
import { notePriceOrLineChange } from '../store/pendingChange';
import { getStraight, movedTo, patchStraight } from '../store/straights';
import { createFollowers } from './createFollowers';
import { handleOnDelete, updateEventStarted, updateSelectionState } from './selectionState';

/** Each of the three returns whether the betslip has to be priced again. */
type Apply = (straight: StraightModel, message: unknown) => boolean;

const applyEvent: Apply = ({ selectionId, eventStarted, tradedInPlay }, message) => {
  const { active, started } = eventPriceMessageSchema.safeParse(message).data ?? {};
  // Until the market has said that it closes with the start, the selection stays.
  if (started !== undefined && started !== eventStarted) updateEventStarted(selectionId, started, tradedInPlay ?? true);
  if (active === undefined) return false;
  return updateSelectionState({ selectionId, suspensionType: 'event', isSuspended: !active });
};

/** Selections of a link or a saved slip come without the topic of their market's other lines: then a quote has to tell. */
const lacksOwnPrices = ({ requestedLine, marketTopicCode }: StraightModel): boolean =>
  requestedLine != null && !marketTopicCode;

/** A line that moved is another bet, which the player has to agree to. */
function applyLine(straight: StraightModel, homeLine: number): boolean {
  const { selectionId, selectionType, line: before, requestedLine } = straight;
  const line = lineForSide(selectionType, homeLine);
  if (before == null || line === before) return false;
  if (requestedLine != null) {
    // Whoever chose a line of their own keeps it.
    patchStraight(selectionId, () => ({ line }));
    return lacksOwnPrices(straight);
  }
  patchStraight(selectionId, ({ modelChangeReason }) => ({
    line,
    lastLineChanged: platformNow(),
    modelChangeReason: computeModelChangeReason(modelChangeReason, 'line'),
  }));
  notePriceOrLineChange(straight);
  return true;
}

const applyMarket: Apply = (straight, message) => {
  const { active, display, line, tradedInPlay } = marketPriceMessageSchema.safeParse(message).data ?? {};
  const { selectionId } = straight;
  const hasMoved = line != null && applyLine(straight, line);
  if (tradedInPlay !== undefined && tradedInPlay !== straight.tradedInPlay)
    updateEventStarted(selectionId, straight.eventStarted ?? false, tradedInPlay);
  if (active === undefined && display === undefined) return hasMoved;
  const isSuspended = active === false || display === false;
  return updateSelectionState({ selectionId, suspensionType: 'market', isSuspended }) || hasMoved;
};

function applyPrice(straight: StraightModel, price: PushedPrice): boolean {
  const { selectionId, requestedLine, odds, originalPrice } = straight;
  if (requestedLine != null) {
    // It is the main line's price, for the way back.
    patchStraight(selectionId, () => ({ originalPrice: price }));
    return lacksOwnPrices(straight) && getPriceMove(price, originalPrice) !== 'none';
  }
  if (getPriceMove(price, odds) === 'none') return false;
  patchStraight(selectionId, (current) => ({
    ...movedTo(current, price),
    lastOddsChanged: platformNow(),
    modelChangeReason: computeModelChangeReason(current.modelChangeReason, 'odds'),
  }));
  updateBetLegsPriceFromDiffusion(selectionId, price);
  notePriceOrLineChange(straight);
  return true;
}

const applySelection: Apply = (straight, message) => {
  const { active, display, price } = selectionPriceMessageSchema.safeParse(message).data ?? {};
  const hasMoved = price?.d !== undefined && applyPrice(straight, price);
  if (active === undefined && display === undefined) return hasMoved;
  const isSuspended = active === false || display === false;
  return (
    updateSelectionState({ selectionId: straight.selectionId, suspensionType: 'selection', isSuspended }) || hasMoved
  );
};

const prices = createFollowers(({ selectionId, eventId, marketId }) => {
  const marketPath = `${eventId}/${marketId}`;
  const selectionPath = `${marketPath}/${selectionId}`;

  function apply(topic: string, message: unknown): boolean {
    const straight = getStraight(selectionId);
    if (!straight) return false;
    if (message === null) {
      // Whichever of the three was deleted, the selection has gone with it.
      handleOnDelete(false, undefined, selectionId);
      return false;
    }
    if (topic.endsWith(`/${selectionPath}`)) return applySelection(straight, message);
    if (topic.endsWith(`/${marketPath}`)) return applyMarket(straight, message);
    return applyEvent(straight, message);
  }

  return followTopics({
    manager: PRICING_DIFFUSION_MANAGER,
    state$: pricingDiffusionState$,
    topics: [eventId, marketPath, selectionPath].map((path) => buildPricingTopic(path)),
    onMessage: (topic, message) =>
      batch(() => {
        if (apply(topic, message)) triggerDiffusionRebuild();
      }),
  });
});

/** Keeps the price, line and state of each selection as the feed has them. */
export const syncSubscriptions = prices.sync;
export const unsubscribeAllDiffusion = prices.stopAll;
