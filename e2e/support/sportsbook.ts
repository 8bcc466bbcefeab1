import type { Sandbox } from '../../sandbox/server';
import { MINUTE_MS } from '../../sandbox/world/clock';
import { americanPrice } from '../../sandbox/world/sports/prices';
import type { BySide } from '../../sandbox/world/sports/scripts';
import { steer } from './steer';

export { EVENTS, linesOf } from '../../sandbox/world/sports/fixtures';

/** The test id of a selection's price button. */
export function priceButtonId(selectionId: string): string {
  const [eventId, code] = selectionId.split('-');
  return `MarketButton_${eventId}_${eventId}-${code}_${selectionId}`;
}

/** The matches of a test's sandbox. Each change is pushed at once, and the next response shows it. */
export function sportsbookOf(sandbox: Sandbox) {
  const { world } = sandbox.operator;
  const event = (id: string) => world.catalogue.event(id);
  return {
    /** To read its names, score and markets. */
    event,
    start: (eventId: string, minutesIn = 0) => event(eventId).start(minutesIn * MINUTE_MS),
    setScore: (eventId: string, score: BySide<number>) => event(eventId).setScore(score),
    end: (eventId: string, score?: BySide<number>) => event(eventId).end(score),
    remove: (eventId: string) => event(eventId).remove(),
    setPrice: (selectionId: string, american: number) =>
      event(selectionId).steer(selectionId, { price: americanPrice(american) }),
    /** A handicap is the home side's. */
    setLine: (marketId: string, line: number) => event(marketId).steer(marketId, { line }),
    /** These three take the id of an event, a market or a selection. `release` undoes all that was set on it. */
    suspend: (id: string) => event(id).steer(id, { active: false }),
    hide: (id: string) => event(id).steer(id, { display: false }),
    release: (id: string) => event(id).release(id),
    /** A basketball competition of so many events, each with a six-pack and so many more markets. */
    addCompetition(events: number, marketsEach = 0) {
      const added = world.catalogue.addCompetition(events, marketsEach);
      const { sportId, id: competitionId } = added.league;
      return { sportId, competitionId, eventIds: added.events.map(({ id }) => id) };
    },
    /** So many prices a second to the selections that the app follows; 0 stops them. It sets the world's clock going. */
    floodPrices(perSecond: number) {
      if (perSecond > 0) world.clock.resume();
      return steer(sandbox, 'PUT', 'push/flood', { perSecond });
    },
  };
}
