/*
 * Defines the shape of a sports event with its markets and selections, and invents a fixed set of
 * them around a given moment. Each call to inventEvents builds new objects from the fixtures, so
 * changing one result leaves the next untouched. It also adds the event.changed message to the
 * bus's types.
 */
import { HOUR_MS, isoTime } from './clock';

declare module './bus' {
  interface SandboxEvents {
    'event.changed': SportEvent;
  }
}

/**
 * One sports event behind pages, search, prices and pushes. Prices are kept as decimals; each
 * answer writes them in the form its readers expect.
 */
export interface SportEvent {
  id: string;
  sport: string;
  competition: { id: string; name: string };
  name: string;
  home: string;
  away: string;
  /**
   * ISO 8601 text in UTC, not milliseconds.
   */
  startsAt: string;
  started: boolean;
  score: { home: number; away: number };
  markets: Market[];
}

export interface Market {
  id: string;
  name: string;
  type: string;
  active: boolean;
  /**
   * Set on the spread market only; the money line has none.
   */
  line?: number;
  selections: Selection[];
}

export interface Selection {
  id: string;
  name: string;
  type: 'home' | 'away' | 'draw' | 'over' | 'under';
  active: boolean;
  decimalPrice: number;
}

interface Fixture {
  sport: string;
  competition: string;
  home: string;
  away: string;
  /**
   * Relative to the moment given to inventEvents. Below zero means already started; exactly 0
   * would not count as started.
   */
  startsInHours: number;
  /**
   * Decimal prices of the money line, home first. The spread is priced at 1.91 on both sides
   * instead.
   */
  prices: [number, number];
  line: number;
}

const fixtures: Fixture[] = [
  {
    sport: 'basketball',
    competition: 'River League',
    home: 'Delta Pilots',
    away: 'Harbor Kings',
    startsInHours: -1,
    prices: [1.74, 2.15],
    line: -3.5,
  },
  {
    sport: 'basketball',
    competition: 'River League',
    home: 'Gulf Herons',
    away: 'Pine Foxes',
    startsInHours: 5,
    prices: [1.91, 1.91],
    line: 1.5,
  },
  {
    sport: 'americanfootball',
    competition: 'Magnolia Conference',
    home: 'Natchez Barons',
    away: 'Tupelo Rams',
    startsInHours: 26,
    prices: [1.5, 2.65],
    line: -7,
  },
  {
    sport: 'baseball',
    competition: 'Coast Series',
    home: 'Biloxi Gulls',
    away: 'Oxford Owls',
    startsInHours: 50,
    prices: [2.05, 1.8],
    line: -1.5,
  },
];

/**
 * The kind is both the market's type and the end of its id, so an event can have just one market
 * of each kind.
 */
function marketOf(eventId: string, kind: string, name: string, selections: Selection[], line?: number): Market {
  return { id: `${eventId}-${kind}`, name, type: kind, active: true, line, selections };
}

/**
 * Ids follow the fixtures' order, so a fixture inserted before others renumbers them.
 */
export function inventEvents(now: number): SportEvent[] {
  return fixtures.map((fixture, index) => {
    const id = `event-${index + 1}`;
    // Builds ids like "event-1-spread-home", which stay unique as long as a market has one
    // selection per type.
    const side = (kind: string, type: Selection['type'], name: string, decimalPrice: number): Selection => ({
      id: `${id}-${kind}-${type}`,
      name,
      type,
      active: true,
      decimalPrice,
    });
    // The name puts the away side first: "Harbor Kings @ Delta Pilots". Any started fixture gets
    // the score 48 to 45, whatever its sport.
    return {
      id,
      sport: fixture.sport,
      competition: { id: fixture.competition.toLowerCase().replaceAll(' ', '-'), name: fixture.competition },
      name: `${fixture.away} @ ${fixture.home}`,
      home: fixture.home,
      away: fixture.away,
      startsAt: isoTime(now + fixture.startsInHours * HOUR_MS),
      started: fixture.startsInHours < 0,
      score: fixture.startsInHours < 0 ? { home: 48, away: 45 } : { home: 0, away: 0 },
      markets: [
        marketOf(id, 'moneyline', 'Money Line', [
          side('moneyline', 'home', fixture.home, fixture.prices[0]),
          side('moneyline', 'away', fixture.away, fixture.prices[1]),
        ]),
        marketOf(
          id,
          'spread',
          'Spread',
          [side('spread', 'home', fixture.home, 1.91), side('spread', 'away', fixture.away, 1.91)],
          fixture.line,
        ),
      ],
    };
  });
}
