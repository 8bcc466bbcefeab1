/*
 * Runs the push area in a whole operator with a frozen clock and reads what a selecting app would
 * receive. The pushed values are parsed with the app's own schemas, so a drift in shape fails
 * here. The later tests step the clock by hand to check when values are sent, how steered and
 * hand-pushed prices hold, and what a reset or a flood does. Each test connects anew and so has
 * its own world.
 */
import {
  eventPriceMessageSchema,
  marketPriceMessageSchema,
  movingLinesMessageSchema,
  selectionPriceMessageSchema,
} from '@varantis/core-data-stream/sportsbook';
import { MarketDisplayGroupSchema } from '@varantis/sportsbook-shared/api';
import { getSportClock, LiveEventDataSchema } from '@varantis/sportsbook-shared/liveScores';
import { Hono } from 'hono';
import { z } from 'zod';
import { createOperator, type UpgradeHandler } from '../../operator';
import { HOUR_MS, MINUTE_MS } from '../../world/clock';
import { EVENTS, linesOf } from '../../world/sports/fixtures';
import { americanPrice } from '../../world/sports/prices';
import { area } from '.';

const LIVE = EVENTS.liveBasketball;
const { spread } = linesOf(EVENTS.showcase);
/**
 * The topic of a single selection, the home side of the spread, which the price tests below share.
 */
const HOME_SPREAD = `BE/bq-ms/${EVENTS.showcase}/${spread.id}/${spread.home}`;

function connect() {
  let accept: UpgradeHandler | undefined;
  const operator = createOperator(
    { frozen: true },
    { origin: () => 'http://localhost', onUpgrade: (_, handler) => (accept = handler) },
  );
  const app = new Hono();
  area.routes(app, operator);

  const frames: { type: string; topic?: string; value?: unknown }[] = [];
  let receive = (_data: string) => {};
  const socket = {
    send: (data: string) => frames.push(JSON.parse(data)),
    on: (event: string, listener: typeof receive) => event === 'message' && (receive = listener),
  };
  // This path belongs to neither the player nor the casino side, so the session opens without a
  // principal or a token.
  accept!(socket as never, { url: '/regions/us/locations/ms/brands/vrn' } as never);
  const say = (frame: object) => receive(JSON.stringify(frame));
  say({ type: 'open' });
  return {
    operator,
    world: operator.world,
    flood: (perSecond: number) =>
      app.request('/sandbox/push/flood', { method: 'PUT', body: JSON.stringify({ perSecond }) }),
    // The question mark must be the one used in select, because the hub removes a selector only
    // exactly as it came.
    drop: (topic: string) => say({ type: 'unsubscribe', topics: [`?${topic}`] }),
    /** Returns what gives the values that came since it was last called. */
    select(topic: string) {
      // Marked before the selection is sent, so the first call of the returned function includes
      // the topic's first value.
      let read = frames.length;
      say({ type: 'select', topic: `?${topic}` });
      return () => {
        const news = frames.slice(read).filter((frame) => frame.topic === topic);
        read = frames.length;
        return news.map(({ value }) => value);
      };
    },
  };
}

// A price of -110 wins 100 for a stake of 110, that is 10/11, and so 1 + 10/11 in decimal odds.
it.each<[string, z.ZodType, object]>([
  [`BE/bq-ms/${LIVE}`, eventPriceMessageSchema, { id: LIVE, started: true, display: true }],
  [`BE/bq-ms/v2/${EVENTS.showcase}/${spread.id}`, marketPriceMessageSchema, { active: true, line: -3.5 }],
  [HOME_SPREAD, selectionPriceMessageSchema, { price: { a: -110, d: 1 + 10 / 11, f: '10/11' } }],
  [
    `BE/bq-ms/v2/${EVENTS.showcase}/spread/moving-lines`,
    movingLinesMessageSchema,
    { linePrices: { '-3.5': { a: true, p: { away: [-110, 1 + 10 / 11, '10/11'] } }, '-6.5': { d: true } } },
  ],
  [`microbetting/${LIVE}`, MarketDisplayGroupSchema, { marketDisplayRows: [{ isTeam: true }, { type: 'player' }] }],
])("%s fits the app's schema", (topic, schema, expected) => {
  expect(schema.parse(connect().select(topic)()[0])).toMatchObject(expected);
});

it.each([
  [EVENTS.liveBasketball, 0, 'Q3 | 07:00'],
  [EVENTS.liveBasketball, 26, 'HALFTIME'],
  [EVENTS.liveFootball, 0, 'Q2 07:00'],
  [EVENTS.liveHockey, 0, '2ND | 11:00'],
  [EVENTS.liveSoccer, 0, 'H2 | 58:00'],
  [EVENTS.liveSoccer, 47, 'HALFTIME'],
  [EVENTS.liveBaseball, 0, expect.stringMatching(/5/)],
  [EVENTS.liveTennis, 0, expect.stringMatching(/2/)],
])("the app reads event %s's clock (set to minute %d) as %s", (id, minutesIn, clock) => {
  const { select, world } = connect();
  const event = world.catalogue.event(id);
  // Minute 0 leaves the event where the fixtures put it; any other moves its start first, so that
  // the selection already sees the new clock.
  if (minutesIn) event.start(minutesIn * MINUTE_MS);
  const message = LiveEventDataSchema.parse(select(`livescores/${id}`)()[0]);
  expect(getSportClock(event.league.sportId, message, event.league.name)).toEqual(clock);
});

it('pushes what changed each second, and after a long step only the final state', () => {
  const { select, world } = connect();
  const [scores, status] = [select(`livescores/${LIVE}`), select(`BE/bq-ms/${LIVE}`)];
  for (let second = 0; second < 3; second += 1) world.clock.advance(1000);
  // Four scores are the first value and one for each second. The status came once, since its text
  // never changed.
  expect([scores().length, status().length]).toEqual([4, 1]);
  world.clock.advance(24 * HOUR_MS);
  // A day in one step yields one frame per topic: a tick that finds the clock still behind puts
  // itself off until the end of the step.
  expect([scores(), status()]).toMatchObject([[{ postMatch: true }], [{ display: false }]]);
});

it("follows a player's points, and replaces the micro markets after a score", () => {
  const { select, world } = connect();
  const event = world.catalogue.event(LIVE);
  const points = event.groups().find(({ name }) => name === 'Points')!.markets[0]!;
  const [stats, micro] = [select(`playerStats/${points.id}`), select(`microbetting/${LIVE}`)];
  world.clock.advance(15 * MINUTE_MS);
  // The first is the value on selection, the second what holds after the 15 minutes.
  const [before, after] = z.array(z.object({ stat: z.int() })).parse(stats());
  expect(after!.stat).toBeGreaterThan(before!.stat);
  const [first, second] = micro().map((group) => MarketDisplayGroupSchema.parse(group).markets![0]!);
  expect(second!.id).not.toBe(first!.id);
  // The replaced market can still be looked up and quoted, but is no longer displayed.
  expect(event.quote(event.market(first!.id)!).display).toBe(false);
});

it('pushes a steered price at once, never a stale one, and goes on after a reset', () => {
  const { select, drop, world } = connect();
  const setPrice = (odds: number) =>
    world.catalogue.event(spread.home).steer(spread.home, { price: americanPrice(odds) });
  const prices = select(HOME_SPREAD);
  setPrice(150);
  drop(HOME_SPREAD);
  setPrice(200);
  // The 200 came after the topic was dropped, so this session hears only the first value and the
  // 150.
  expect(prices()).toMatchObject([{ price: { a: -110 } }, { price: { a: 150 } }]);
  // Selecting brings the topic up to date before its last value is told, or the 150 would come
  // back.
  expect(select(HOME_SPREAD)()).toMatchObject([{ price: { a: 200 } }]);

  const scores = select(`livescores/${LIVE}`);
  world.reset();
  expect(prices().at(-1)).toMatchObject({ price: { a: -110 } });
  // Empties what the reset itself pushed, so the next check counts only the tick that must have
  // been set anew.
  scores();
  world.clock.advance(1000);
  expect(scores()).toHaveLength(1);
});

it("keeps a value pushed by hand while the world's own stands still", () => {
  const { select, operator, world } = connect();
  // Pushed before anyone selects the topic. The feed notes the world's own price first, so the
  // tick below finds no change and leaves this value standing.
  operator.emit('push', { topic: `?${HOME_SPREAD}`, value: 'by hand' });
  const prices = select(HOME_SPREAD);
  world.clock.advance(1000);
  expect(prices()).toEqual(['by hand']);
});

it('floods the selected prices at the rate asked for, until it is stopped', async () => {
  const { select, flood, world } = connect();
  const prices = select(HOME_SPREAD);
  // Reads away the first value, which would otherwise make 481.
  prices();
  await flood(480);
  world.clock.advance(1000);
  await flood(0);
  world.clock.advance(1000);
  // One second at 480, then nothing in the second after the stop.
  expect(prices()).toHaveLength(480);
});
