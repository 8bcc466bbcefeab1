/*
 * Brings the pushed lines of a market into the betslip. `syncMovingLines` passes the selections to
 * the followers, whose messages go through `readLines` into `applyLines`. That stores the lines
 * and, for a selection with a requested line, also sets or lifts the 'movingLine' suspension and
 * notes a price that moved. The betslip is priced again only if the suspension or the price
 * changed.
 */
import {
  buildPricingTopic,
  followTopics,
  formatMovingLines,
  movingLinesMessageSchema,
  PRICING_DIFFUSION_MANAGER,
  pricingDiffusionState$,
} from '@varantis/core-data-stream/sportsbook';
import type { MarketMovingLines } from '@varantis/sportsbook-shared/api';
import { batch } from '@varantis/state';
import { getPriceMove } from '@varantis/ui/sbk/Odds';

import { triggerDiffusionRebuild } from '../store/betslip-actions';
import { notePriceOrLineChange } from '../store/pendingChange';
import {
  findRequestedLine,
  getStraight,
  patchStraight,
  setHasMovingLines,
  updateMovingLines,
} from '../store/straights';
import { createFollowers } from './createFollowers';
import { updateSelectionState } from './selectionState';

/** What a push leaves out is open. */
function readLines(message: unknown): MarketMovingLines | undefined {
  const lines = formatMovingLines({ movingLines: movingLinesMessageSchema.safeParse(message).data });
  // Entries without a finite line are dropped. If none is left, the whole message is ignored, its
  // `active` and `display` flags included.
  const linePrices = lines?.linePrices?.filter(({ line }) => Number.isFinite(line));
  if (!lines || !linePrices?.length) return undefined;
  return {
    active: lines.active ?? true,
    display: lines.display ?? true,
    linePrices: linePrices.map(({ active = true, display = true, ...line }) => ({ ...line, active, display })),
  };
}

function applyLines(selectionId: string, lines: MarketMovingLines): void {
  const before = getStraight(selectionId);
  if (!before) return;
  const isOpen = lines.active !== false && lines.display !== false;
  setHasMovingLines(selectionId, isOpen);
  // Without a requested line the selection stands on the main line, so closed other lines must not
  // suspend it.
  if (before.requestedLine == null) {
    updateMovingLines(selectionId, lines);
    return;
  }

  // Looked up first: without it the selection would fall back to the main line, a bet that nobody chose.
  const isOffered = isOpen && findRequestedLine(before, lines)?.active === true;
  if (isOffered) updateMovingLines(selectionId, lines);
  else patchStraight(selectionId, () => ({ movingLinesData: lines }));
  // True whether the suspension was set or lifted, so either one leads to a new pricing.
  const isReopened = updateSelectionState({ selectionId, suspensionType: 'movingLine', isSuspended: !isOffered });
  const after = getStraight(selectionId);
  // `before` was read ahead of the update, so its odds are still the ones the player last saw.
  const hasMoved = getPriceMove(after?.odds ?? {}, before.odds) !== 'none';
  if (hasMoved) notePriceOrLineChange(before);
  if (isReopened || hasMoved) triggerDiffusionRebuild();
}

const followers = createFollowers(({ selectionId, eventId, marketTopicCode }) =>
  followTopics({
    manager: PRICING_DIFFUSION_MANAGER,
    state$: pricingDiffusionState$,
    topics: buildPricingTopic(`v2/${eventId}/${marketTopicCode}/moving-lines`),
    onMessage: (_topic, message) => {
      const lines = readLines(message);
      if (lines) batch(() => applyLines(selectionId, lines));
    },
  }),
);

/** Follows the other lines of each selection whose market has them. */
export const syncMovingLines: typeof followers.sync = (straights) =>
  followers.sync(straights.filter(({ marketTopicCode }) => marketTopicCode));
export const unsubscribeAll = followers.stopAll;
