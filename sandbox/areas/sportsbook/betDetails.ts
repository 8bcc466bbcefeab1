import { z } from 'zod';
import type { Catalogue, Offer } from '../../world/sports/Catalogue';
import { combinable, parlayPrice } from '../../world/sports/parlays';
import { longPrice } from './quickPickPages';

export const BetDetailsRequest = z.object({
  legs: z.array(z.object({ eventId: z.string(), marketId: z.string(), selectionId: z.string() })),
});

function parlayType(legs: Offer[]) {
  const [{ event }] = legs as [Offer];
  // The app finds the legs of a same-game parlay by its id.
  if (legs.every((leg) => leg.event === event)) return { id: event.id, type: 'BYO' };
  return { id: 'parlay', type: { 2: 'DBL', 3: 'TBL' }[legs.length] ?? `${legs.length}F` };
}

/** Prices the parlay of all the legs that go together, at their main lines. There are no singles or round robins. */
export function betDetails(catalogue: Catalogue, { legs }: z.output<typeof BetDetailsRequest>) {
  const offers = legs.map((leg) => catalogue.offerOf(leg));
  const included = combinable(offers.filter((offer) => offer !== undefined));
  const parlay = () => ({
    ...parlayType(included),
    bettable: true,
    price: longPrice(parlayPrice(included)),
    legs: legs.map(({ eventId, marketId, selectionId }, index) => {
      const offer = offers[index];
      return {
        eventId,
        marketId,
        selectionId,
        included: offer !== undefined && included.includes(offer),
        line: offer?.line,
        price: offer && longPrice(offer.price),
      };
    }),
  });
  return { singles: [], parlays: included.length > 1 ? [parlay()] : [], roundRobins: [], errors: [] };
}
