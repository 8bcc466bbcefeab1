/*
 * Turns a list of selection ids into what the betslip can still offer. Each id is split into
 * event, market and selection, looked up in the catalogue, and then listed twice: grouped by event
 * with market details, and flat as singles. Ids the catalogue has no offer for, or only an
 * inactive one, drop out of both lists.
 */
import { isoTime } from '../../world/clock';
import type { Offer, SelectionIds } from '../../world/sports/Catalogue';
import type { World } from '../../world/world';
import { wirePrice } from '../betting/quote';

interface Wanted extends SelectionIds {
  /** An alternative line, in the selection's own terms. */
  line?: number;
}

/** A selection's id begins with its market's, and that with the event's. */
function idsOf(selectionId: string): SelectionIds {
  // For an id such as `77-spread-home` the market is `77-spread` and the event `77`: the market
  // ends at the last hyphen, the event at the first.
  return {
    selectionId,
    marketId: selectionId.slice(0, selectionId.lastIndexOf('-')),
    eventId: selectionId.slice(0, selectionId.indexOf('-')),
  };
}

/** What can still be bet of a link's selections, at today's prices. */
export function possibleBets(
  { catalogue }: World,
  selectionIds: readonly string[],
  requestedLines: Readonly<Record<string, string>> = {},
) {
  const wanted = selectionIds.map((id): Wanted => {
    const line = requestedLines[id];
    return { ...idsOf(id), line: line === undefined ? undefined : Number(line) };
  });
  const offers = wanted.flatMap((one) => {
    const main = catalogue.offerOf(one);
    if (!main || main.status === 'inactive') return [];
    // An alternative line counts only while it is open; otherwise the single falls back to the
    // main price and `requestedLine` stays undefined.
    const chosen = one.line === undefined ? undefined : catalogue.offerOf(one, one.line);
    return { main, chosen: chosen?.status === 'open' ? chosen : undefined };
  });
  // Compared by object, so this needs offers of one event to share the same event object.
  const events = [...new Set(offers.map(({ main }) => main.event))];
  return {
    events: events.map((event) => {
      const own = offers.filter(({ main }) => main.event === event);
      return {
        id: event.id,
        name: event.name,
        startTime: isoTime(event.startsAtMs),
        sportId: event.league.sportId,
        started: event.phase !== 'upcoming',
        markets: own.map(({ main, chosen }) => marketOf(main, chosen)),
      };
    }),
    betDetails: {
      singles: offers.map(({ main, chosen }) => ({
        type: 'SGL',
        selectionId: main.selection.id,
        line: main.line,
        requestedLine: chosen?.line,
        price: wirePrice((chosen ?? main).price),
      })),
    },
  };
}

/**
 * Called once per selection, so two selections of one market appear as two entries with the same
 * market id.
 */
function marketOf({ event, market, selection, price, line, status }: Offer, chosen?: Offer) {
  return {
    id: market.id,
    name: market.name,
    tradedInPlay: event.hasLiveScores && !market.isPreMatchOnly,
    selections: [
      {
        id: selection.id,
        type: selection.type,
        name: selection.name,
        price: wirePrice(price),
        displayed: true,
        active: status === 'open',
        line,
        requestedLine: chosen?.line,
        requestedLinePrice: chosen && wirePrice(chosen.price),
        hasMovingLines: event.movingLines(market).length > 0,
      },
    ],
  };
}
