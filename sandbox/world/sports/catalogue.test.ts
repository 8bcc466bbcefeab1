/*
 * Checks the book's prices, timing and settlement, mostly by playing whole matches on a clock that
 * the tests advance themselves. Each test that needs a world builds its own, so a steered, ended
 * or removed event can't affect the next one. Questions go through the catalogue by id or straight
 * to an event, and the answers follow from the clock and from what was set by hand. What is read
 * before a change therefore has to be kept, as a later question gets a new answer.
 */
import { HOUR_MS, MINUTE_MS } from '../clock';
import { World } from '../world';
import { sum } from './dice';
import { EVENTS, eventIdOf, linesOf } from './fixtures';
import { scoreOf } from './outlook';
import { americanPrice, priceOfChance, returnOf } from './prices';

const start = () => new World({ frozen: true });

/**
 * Cuts only the last part off, since \w doesn't match a hyphen: an id ending in "-spread-away"
 * gives the market ending in "-spread".
 */
const idsOf = (selectionId: string) => ({
  eventId: eventIdOf(selectionId),
  marketId: selectionId.replace(/-\w+$/, ''),
  selectionId,
});

const LIVE = Object.entries(EVENTS).filter(([name]) => name.startsWith('live'));

it.each([
  [-110, 1 + 10 / 11, '10/11'],
  [150, 2.5, '3/2'],
  [100, 2, '1/1'],
  [-250, 1.4, '2/5'],
])('%d is %d and %s', (american, decimal, fraction) => {
  expect(americanPrice(american)).toEqual({ american, decimal, fraction });
});

it('never offers more than a chance is worth', () => {
  expect(priceOfChance(0.5).american).toBe(-110);
  // Covers the chances that an event leaves open, above 0.003 and below 0.985. At 0.5 the price of
  // -110 returns about 1.909, which is worth 0.955 of the stake. The chance stands in both pairs
  // so that a failure shows which one it was.
  for (let chance = 0.004; chance < 0.985; chance += 0.001) {
    expect([chance, returnOf(priceOfChance(chance)) * chance < 1]).toEqual([chance, true]);
  }
});

it('has every live-score sport in play at any hour, and nobody in two matches at once', () => {
  const { catalogue, clock } = start();
  // Seven shares no factor with 60, so over three days the looks fall on every minute of the hour.
  for (let minutes = 0; minutes < 72 * 60; minutes += 7) {
    const listed = catalogue.listed();
    const live = listed.filter((event) => event.phase === 'live' && event.hasLiveScores);
    expect([minutes, new Set(live.map(({ format }) => format)).size]).toEqual([minutes, 6]);
    const playing = live.flatMap(({ competitors }) => competitors);
    expect([minutes, new Set(playing).size]).toEqual([minutes, playing.length]);
    expect(listed.length).toBeGreaterThan(150);
    clock.advance(7 * MINUTE_MS);
  }
});

it('prices each quarter by itself, and the quarters of a match add up to the whole', () => {
  const event = start().catalogue.event(EVENTS.showcase);
  const quarters = ['1st', '2nd', '3rd', '4th'].map((nth) =>
    event.groups().find(({ name }) => name === `${nth} Quarter`)!,
  );
  const prices = quarters.map(({ markets }) =>
    markets.map((market) => event.quote(market).selections.map(({ price }) => price.american)).join(),
  );
  expect(new Set(prices).size).toBe(4);
  const toCome = (span?: [number, number]) => scoreOf(event.state(), 'home', span).toCome;
  expect(toCome([1, 2]) + toCome([3, 4])).toBeCloseTo(toCome());
});

// The second world is asked nothing for ten minutes. Its first question must still read the
// programme as it was at the beginning, or matches known by id could be absent.
it('plays the same match whatever was asked before, and however time passed', () => {
  const [stepped, jumped] = [start(), start()];
  for (let minute = 0; minute < 10; minute += 1) {
    stepped.catalogue.listed().forEach((event) => event.state());
    stepped.clock.advance(MINUTE_MS);
  }
  jumped.clock.advance(10 * MINUTE_MS);
  const stateIn = ({ catalogue }: World) => LIVE.map(([, id]) => catalogue.event(id).state());
  expect(stateIn(stepped)).toEqual(stateIn(jumped));
});

it.each(LIVE)('%s plays out: open at first, suspended now and then, and settled by its final score', (_, id) => {
  const { catalogue, clock } = start();
  const event = catalogue.event(id);
  const moneyline = event.market('moneyline')!;
  const taken = event
    .groups()
    .flatMap(({ markets }) => markets.map((market) => event.quote(market)))
    .filter(({ display }) => display);
  expect(taken.filter(({ active }) => !active)).toEqual([]);
  expect(event.resultOf(moneyline, moneyline.selections[0]!)).toBeUndefined();

  event.start();
  const seen = { suspended: 0, open: 0, prices: new Set<number>() };
  // Steps of five seconds are shorter than the six-second suspension after a score, so a full
  // pause can't slip between two looks.
  while (event.phase === 'live') {
    const { active, selections } = event.quote(moneyline);
    seen[active ? 'open' : 'suspended'] += 1;
    seen.prices.add(selections[0]!.price.american);
    clock.advance(5000);
  }
  expect(seen.suspended).toBeGreaterThan(0);
  expect(seen.suspended).toBeLessThan(seen.open / 10);
  expect(seen.prices.size).toBeGreaterThan(10);

  const { home, away } = event.state().score;
  const winner = moneyline.selections.find((selection) => event.resultOf(moneyline, selection) === 'won');
  expect(winner?.type).toBe(home === away ? 'draw' : home > away ? 'home' : 'away');
  // Settles at the lines quoted before the restart, as a bet taken then would be. Unless the
  // market refunds, the final score must leave every chance at 0 or 1.
  for (const { market, line } of taken) {
    const chances = market.selections.map(({ chance }) => chance(event.state(), line ?? 0));
    const isRefunded = market.refund?.(event.state(), line ?? 0) !== undefined;
    if (!isRefunded) expect([market.id, chances.every((one) => one === 0 || one === 1)]).toEqual([market.id, true]);
    // A market with a single selection may simply lose, so its sum can be 0. Refunded markets are
    // not exempt here.
    if (market.kind !== 'winner' && chances.length > 1) expect([market.id, sum(chances)]).toEqual([market.id, 1]);
  }
});

// Lines are in the selection's own terms. At 24 to 21, the away side with 3.5 reaches 24.5 and
// wins, with 2.5 it stays at 23.5 and loses, and with 3 it is level, a push. A square takes the
// last digit of the away score first, so 21 and 24 make 14.
it.each([
  ['moneyline-home', undefined, { home: 24, away: 21 }, 'won'],
  ['moneyline-away', undefined, { home: 24, away: 21 }, 'lost'],
  ['moneyline-away', undefined, { home: 21, away: 21 }, 'push'],
  ['spread-home', -3.5, { home: 24, away: 21 }, 'lost'],
  ['spread-away', 3.5, { home: 24, away: 21 }, 'won'],
  ['spread-away', 2.5, { home: 24, away: 21 }, 'lost'],
  ['spread-away', 3, { home: 24, away: 21 }, 'push'],
  ['total-over', 44.5, { home: 24, away: 21 }, 'won'],
  ['total-under', 45, { home: 24, away: 21 }, 'push'],
  ['margin-home1', undefined, { home: 24, away: 21 }, 'won'],
  ['squares-14', undefined, { home: 24, away: 21 }, 'won'],
  ['squares-41', undefined, { home: 24, away: 21 }, 'lost'],
])('%s at %s with %j is %s', (selection, line, score, result) => {
  const { catalogue } = start();
  catalogue.event(EVENTS.showcase).end(score);
  expect(catalogue.resultOf(idsOf(`${EVENTS.showcase}-${selection}`), line)).toBe(result);
});

it.each([EVENTS.fight, EVENTS.golf])('event %s closes at its start and has one winner', (id) => {
  const { catalogue, clock } = start();
  const event = catalogue.event(id);
  event.start();
  // Without live scores an event stops trading once it is live, though it has no result yet.
  expect(event.isActive).toBe(false);
  clock.advance(5 * HOUR_MS);
  for (const market of event.groups().flatMap(({ markets }) => markets)) {
    expect(market.selections.filter((one) => event.resultOf(market, one) === 'won')).toHaveLength(1);
  }
});

it("offers an away side its own lines, a worse one at a longer price, and says why it can't be bet", () => {
  const { catalogue } = start();
  const { spread, total } = linesOf(EVENTS.showcase);
  const event = catalogue.event(EVENTS.showcase);
  const offer = (line?: number) => catalogue.offerOf(idsOf(spread.away), line)!;
  expect(offer()).toMatchObject({ line: 3.5, price: { american: -110 }, status: 'open' });
  expect(offer(0.5)).toMatchObject({ line: 0.5, status: 'open' });
  expect(offer(0.5).price.decimal).toBeGreaterThan(offer().price.decimal);
  // The away side's -3.5 is 3.5 for the home side, too far from the main line of -3.5 to be
  // offered. The quote falls back to the main line, hence 3.5 in the answer.
  expect(offer(-3.5)).toMatchObject({ line: 3.5, status: 'invalid' });
  expect(catalogue.offerOf({ ...idsOf(spread.away), marketId: total.id })).toBeUndefined();

  event.steer(event.id, { active: false });
  expect(offer().status).toBe('suspended');
  event.release(event.id);
  expect(offer().status).toBe('open');
  // Removal voids even a match that hasn't begun, and the event must stay in the catalogue for its
  // bets to be settled.
  event.remove();
  expect([offer().status, catalogue.resultOf(idsOf(spread.away), 3.5)]).toEqual(['inactive', 'void']);
});

it('plays on from a score that was set, with the prices following it', () => {
  const { catalogue, clock } = start();
  const event = catalogue.event(EVENTS.liveBasketball);
  event.setScore({ home: 30, away: 42 });
  expect(catalogue.offerOf(idsOf(linesOf(event.id).moneyline.home))!.price.american).toBeGreaterThan(300);
  clock.advance(3 * MINUTE_MS);
  const { score, periodScores } = event.state();
  expect(score.home + score.away).toBeGreaterThan(72);
  expect(score).toEqual({ home: sum(periodScores.home), away: sum(periodScores.away) });
  // Setting a score adds the difference to the current period. That difference can be negative,
  // and must not push a period below zero.
  expect(Math.min(...periodScores.home)).toBeGreaterThanOrEqual(0);
});
