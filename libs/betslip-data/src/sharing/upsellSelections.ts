/*
 * Turns the legs of an offered parlay into inputs for the betslip, leaving out what the caller
 * says is there already. The legs decide what is wanted; the details come from the offer's events
 * if it has some, otherwise from the legs themselves.
 */
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';

import type { UpsellOffer } from '../bets/records/offers';
import { bothForms } from './possibleBets';

/** What an offered parlay adds to the slip. `without` are the selections that are there already. */
export function mapUpsellToSelections({ legs, events }: UpsellOffer, without: ReadonlySet<string>): SelectionInput[] {
  // With legs A, B and C and B in `without`, A and C remain. If all are there already, the result
  // is empty.
  const wanted = legs.filter(({ selectionId }) => !without.has(selectionId));
  // Legs alone carry no sport, start time or in-play state here, so those fields stay unset.
  if (events.length === 0) {
    return wanted.map((leg) => ({
      selectionId: leg.selectionId,
      marketId: leg.marketId,
      eventId: leg.eventId,
      selectionType: leg.selectionType,
      selectionName: leg.selectionDisplayName ?? undefined,
      marketName: leg.marketName ?? undefined,
      eventName: leg.eventName ?? undefined,
      odds: bothForms(leg.price),
    }));
  }
  const ids = new Set(wanted.map(({ selectionId }) => selectionId));
  // The result follows the order of events and markets, not that of the legs.
  return events.flatMap((event) =>
    event.markets.flatMap((market) =>
      market.selections
        .filter(({ id }) => ids.has(id))
        .map((selection) => ({
          selectionId: selection.id,
          marketId: market.id,
          eventId: event.id,
          selectionType: selection.type,
          selectionName: selection.name ?? undefined,
          marketName: market.name ?? undefined,
          eventName: event.name ?? undefined,
          odds: bothForms(selection.price),
          sportId: event.sportId ?? undefined,
          competitionId: event.competitionId ?? undefined,
          isInPlay: event.started && market.tradedInPlay,
          eventStartTime: event.startTime ?? undefined,
          cashoutEligible: market.cashoutAvailable,
          hasMovingLines: market.hasMovingLines,
        })),
    ),
  );
}
