/*
 * Offers same-game parlays of two or three legs built around one selection from the slip.
 * upsellOffers() looks the selection up, takes the quick picks of its match, puts the selection in
 * front of each and keeps what can be combined. The wire functions then shape legs and match for
 * the response, with prices written by the quote's wirePrice().
 */
import type { UpsellResponseSchema } from '@varantis/betslip-data/bets';
import type { z } from 'zod';
import { isoTime } from '../../world/clock';
import type { Catalogue, Offer } from '../../world/sports/Catalogue';
import { eventIdOf } from '../../world/sports/fixtures';
import { combinable, parlayPrice } from '../../world/sports/parlays';
import { returnOf } from '../../world/sports/prices';
import { QuickPicks } from '../../world/sports/quickPicks';
import type { SportEvent } from '../../world/sports/SportEvent';
import { legName } from '../sportsbook/quickPickPages';
import { marketRecord } from '../sportsbook/records';
import { wirePrice } from './quote';

/**
 * In cents, and sent along with the payout so that the app can say what stake it is for.
 */
const QUOTED_STAKE_CENTS = 1000;

const wireLeg = (leg: Offer) => {
  const { event, market, selection, price } = leg;
  return {
    selectionId: selection.id,
    marketId: market.id,
    eventId: event.id,
    selectionDisplayName: legName(leg),
    marketName: market.name,
    eventName: event.name,
    selectionType: selection.type,
    price: wirePrice(price),
  };
};

/**
 * Adds the market of each leg that belongs to this match.
 */
const wireEvent = (event: SportEvent, legs: Offer[]) => ({
  id: event.id,
  name: event.name,
  startTime: isoTime(event.startsAtMs),
  sportId: event.league.sportId,
  competitionId: event.league.id,
  started: event.phase !== 'upcoming',
  tradedInPlay: event.hasLiveScores,
  markets: legs.flatMap((leg) => (leg.event === event ? marketRecord(event, leg.market) : [])),
});

/** Parlays around a selection that the player has in the slip: it, and what goes well with it. */
export function upsellOffers(catalogue: Catalogue, event: SportEvent, selectionId: string) {
  // A selection's id begins with its market's id, in two parts joined by a dash: a-b-c belongs to
  // market a-b.
  const marketId = selectionId.split('-').slice(0, 2).join('-');
  const chosen = catalogue.offerOf({ eventId: eventIdOf(selectionId), marketId, selectionId });
  // No offers for a selection that is unknown, belongs to another match or isn't open.
  if (chosen?.event !== event || chosen.status !== 'open') return [];
  const picks = new QuickPicks(catalogue).ofEvent(event).filter(({ legs }) => legs.length > 1);
  const seen = new Set<string>();
  return picks.flatMap(({ id, legs: others }): z.input<typeof UpsellResponseSchema>[] => {
    // The chosen selection comes first and is taken out of the pick, so it can't appear twice. The
    // cut to three comes after combinable(), so legs that don't fit take no place.
    const legs = combinable([chosen, ...others.filter(({ selection }) => selection !== chosen.selection)]).slice(0, 3);
    const key = legs.map(({ selection }) => selection.id).join();
    // Different picks can shrink to the same legs after the cut; only the first is offered. A lone
    // leg is no parlay.
    if (legs.length < 2 || seen.has(key)) return [];
    seen.add(key);
    // Priced after the cut, so the price covers exactly the legs shown. A returnOf() of 3.5 makes
    // a payout of 3500 cents.
    const price = parlayPrice(legs);
    return [
      {
        id: `upsell-${id}`,
        title: `${legs.length}-Leg Same Game Parlay`,
        price: wirePrice(price),
        selectedSelectionId: selectionId,
        legs: legs.map(wireLeg),
        events: [wireEvent(event, legs)],
        betType: 'sgp',
        isFlex: false,
        potentialPayout: Math.round(QUOTED_STAKE_CENTS * returnOf(price)),
        potentialPayoutStake: QUOTED_STAKE_CENTS,
      },
    ];
  });
}
