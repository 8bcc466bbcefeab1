/*
 * Sets up the betslip store for tests and feeds it quotes by hand. Starting a betslip empties the
 * store and silences the request for prices, then adds the selections. A test can afterwards read
 * what was asked for and send in a response, which is parsed and merged into the store.
 */
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import type { z } from 'zod';

import { addSelections, clearAll } from '../..';
import type { BetslipAPIResponseSchema } from '../../api';
import { betBuildingService } from '../../quotes';
import { parseAPIResponse } from '../../quotes/parseAPIResponse';
import { onBetBuildingResult } from '../mergeQuote';
import { betslipStore$ } from '../betslipStore';

/** For tests: a betslip whose quotes the test writes. */

type Response = z.input<typeof BetslipAPIResponseSchema>;

/**
 * `more` is spread last, so it wins over the defaults. 'a' gets 'a-market' and 'a-event', so
 * different ids land on different events.
 */
export const input = (selectionId: string, more: Partial<SelectionInput> = {}): SelectionInput => ({
  selectionId,
  marketId: `${selectionId}-market`,
  eventId: `${selectionId}-event`,
  selectionType: 'home',
  odds: { decimal: 3, d: 3, a: 200, f: '2/1' },
  ...more,
});

/** A betslip with these selections, and the reasons for which it asked for prices since. */
export function startBetslip(...selections: (string | SelectionInput)[]) {
  clearAll();
  // Resetting drops calls recorded by earlier tests and by the clearing above, so the count starts
  // with the addition.
  const ask = jest
    .spyOn(betBuildingService, 'initiateBetBuildingRequest')
    .mockReset()
    .mockImplementation(() => {});
  addSelections(selections.map((one) => (typeof one === 'string' ? input(one) : one)));
  return {
    /** The addition itself left aside. */
    async asked() {
      // Needs Jest's fake timers; advancing by 0 runs what is already due.
      await jest.advanceTimersByTimeAsync(0);
      return ask.mock.calls.slice(1).map(([trigger]) => trigger);
    },
  };
}

export function answer(response: Partial<Response> | { singles: unknown }): void {
  const parsed = parseAPIResponse({ singles: [], parlays: [], roundRobins: [], ...response });
  onBetBuildingResult({ response: parsed, hasError: !!parsed.errors?.length });
}

/** Prices for all selections and for their parlay, round robin and teaser. */
export const fullQuote = (more: Partial<Response> = {}): Response => {
  // Read at call time, so add the selections first: an empty slip gives no singles and a parlay
  // without legs.
  const ids = betslipStore$.straights.peek().map(({ selectionId }) => selectionId);
  const legs = ids.map((selectionId) => ({ selectionId, eventId: `${selectionId}-event`, included: true }));
  const price = { decimal: 3, american: '+200', fractional: '2/1' };
  return {
    singles: ids.map((selectionId) => ({ selectionId, price })),
    parlays: [{ id: 'parlay', type: 'DBL', price, legs }],
    roundRobins: [{ type: '2', numOfLines: 3, price, legs }],
    teasers: { id: 'TSR2', price, legs },
    ...more,
  };
};
