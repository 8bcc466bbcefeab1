/*
 * Works out what a sports push topic holds at the moment of asking. The topic is first split into
 * a kind, an event id and a path; the event is then looked up in the catalogue, and the rest of
 * the path goes to the builder for that kind. Values are read from the event on each call and
 * nothing is stored here. An undefined result means that there is nothing to tell: an unknown kind
 * or event, a missing market or selection, or a stat before the start.
 */
import type {
  EventPriceMessage,
  MarketPriceMessage,
  MovingLinesMessage,
  SelectionPriceMessage,
} from '@varantis/core-data-stream/sportsbook';
import type { Catalogue } from '../../world/sports/Catalogue';
import { eventIdOf } from '../../world/sports/fixtures';
import type { Market } from '../../world/sports/markets';
import { nextScoreGroup } from '../../world/sports/nextScore';
import type { SportEvent } from '../../world/sports/SportEvent';
import { liveScore } from '../sportsbook/liveScore';
import { movingLinesRecord, shortPrice, type Records } from '../sportsbook/records';

/**
 * The list of lines becomes an object keyed by line, and each line's prices an object keyed by
 * selection type. Two entries with the same key would collapse into the later one.
 */
function movingLines(event: SportEvent, market: Market): MovingLinesMessage {
  const { active, display, linePrices } = movingLinesRecord(event, market);
  const entries = linePrices.map(({ line, selections, ...status }) => {
    const prices = selections.map(({ selectionType, price: { a, d, f } }) => [selectionType, [a, d, f]]);
    return [line, { a: status.active, d: status.display, p: Object.fromEntries(prices) }];
  });
  return { active, display, linePrices: Object.fromEntries(entries) };
}

/**
 * The depth of the path picks the message: nothing below the event gives the event's own state,
 * one segment a market, two a selection or the market's moving lines.
 */
function priceValue(event: SportEvent, [marketId, selectionId]: string[]): unknown {
  if (!marketId) {
    const { id, isActive, isDisplayed, phase } = event;
    return {
      ...({ id, display: isDisplayed, started: phase !== 'upcoming' } satisfies EventPriceMessage),
      active: isActive,
    };
  }
  const market = event.market(marketId);
  if (!market) return undefined;
  // Tested before the selections are searched, because the word stands where a selection id would
  // and would otherwise find nothing.
  if (selectionId === 'moving-lines') return movingLines(event, market);
  const { active, display, line, selections } = event.quote(market);
  const tradedInPlay = event.hasLiveScores && !market.isPreMatchOnly;
  if (!selectionId) return { id: market.id, ...({ active, display, line, tradedInPlay } satisfies MarketPriceMessage) };
  const quote = selections.find(({ selection }) => selection.id === selectionId);
  if (!quote) return undefined;
  const message = { active: quote.active, display: quote.display, price: shortPrice(quote.price) };
  return { id: selectionId, ...(message satisfies SelectionPriceMessage) };
}

/**
 * Here the first segment is both the source of the event id and the market id, which is why the
 * caller passes the path whole and does not cut off its first segment as it does for prices.
 */
function playerStat(event: SportEvent, [marketId = '', selectionId]: string[]): unknown {
  const market = event.market(marketId);
  if (!market?.stat || event.phase === 'upcoming') return undefined;
  if (!selectionId) return { stat: market.stat(event.state()).soFar };
  const selection = market.selections.find(({ id }) => id === selectionId);
  // A scorer's selection is named after its number: "2+".
  return selection && { line: event.quote(market).line ?? Number.parseInt(selection.name, 10) };
}

function microMarkets(event: SportEvent, records: Records): unknown {
  if (event.phase === 'upcoming') return undefined;
  const group = nextScoreGroup(event);
  return group
    ? records.group(event, group, 'open')
    : { marketDisplayTypeId: 'microbetting', markets: [], marketDisplayRows: [] };
}

/** The event that a topic is about, and the segments below it. Nothing for a topic of another kind. */
export function readSportTopic(topic: string) {
  const [kind = '', ...rest] = topic.split('/');
  // A "BE" topic has one more leading segment, which is dropped, as is any "v2": "BE/x/v2/E/M/S"
  // gives the path E, M, S. Other kinds keep their segments as they are.
  const path = kind === 'BE' ? rest.slice(1).filter((segment) => segment !== 'v2') : rest;
  if (!['BE', 'livescores', 'playerStats', 'microbetting'].includes(kind) || !path[0]) return undefined;
  return { kind, eventId: eventIdOf(path[0]), path };
}

/** What a topic holds now. */
export function sportValue(catalogue: Catalogue, records: Records, topic: string): unknown {
  const read = readSportTopic(topic);
  const event = read && catalogue.find(read.eventId);
  if (!read || !event) return undefined;
  if (read.kind === 'BE') return priceValue(event, read.path.slice(1));
  if (read.kind === 'playerStats') return playerStat(event, read.path);
  return read.kind === 'livescores' ? liveScore(event) : microMarkets(event, records);
}
