/*
 * Turns the legs of an offered parlay into inputs for the betslip, leaving out what it already
 * holds. When the offer brings its events, the inputs are read from those and carry live and
 * cashout state too; otherwise the legs' own fields have to do.
 */
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';

import type { UpsellOffer } from '../bets/records/offers';
import { toSelectionInput } from './possibleBets';

/** What an offered parlay adds to the slip. `without` are the selections that are there already. */
export function mapUpsellToSelections({ legs, events }: UpsellOffer, without: ReadonlySet<string>): SelectionInput[] {
  const wanted = legs.filter(({ selectionId }) => !without.has(selectionId));
  if (events.length === 0) {
    return wanted.map(({ eventId, eventName, marketId, marketName, selectionId, selectionType, ...leg }) =>
      toSelectionInput(
        { id: eventId, name: eventName },
        { id: marketId, name: marketName },
        { id: selectionId, name: leg.selectionDisplayName, type: selectionType, price: leg.price },
      ),
    );
  }
  const ids = new Set(wanted.map(({ selectionId }) => selectionId));
  // The result follows the order of the events and their markets, not that of the legs. A wanted
  // leg that no event contains yields no input.
  return events.flatMap((event) =>
    event.markets.flatMap((market) =>
      market.selections
        .filter(({ id }) => ids.has(id))
        .map((selection) => ({
          ...toSelectionInput(event, market, selection),
          competitionId: event.competitionId ?? undefined,
          isInPlay: event.started && market.tradedInPlay,
          cashoutEligible: market.cashoutAvailable,
          hasMovingLines: market.hasMovingLines,
        })),
    ),
  );
}
