/*
 * Checks that the amounts, odds and legs read from the drawn cards are those the sandbox's book
 * takes when the slip is placed. A test fills the store as the pages would, readSlip turns the
 * rendered panel into plain data, and place sends the bet through the mocked fetch and reads the
 * book's own record in the same shape, so the two can be compared as they are. Time is fake, so
 * the tests change the slip through `after`, which lets requests and timers finish before the next
 * step.
 */
import {
  acceptPriceChanges,
  addSelections,
  applyFreebet,
  applyRewardCredits,
  clearAll,
  refreshBetBuilding,
  removeSelection,
  resetAltLine,
  selectAltLine,
  setParlayWagerString,
  setRoundRobinWagerString,
  setSegment,
  setStraightWagerString,
  setTeaserLevel,
  setTeaserWagerString,
  toggleFlexParlay,
} from '@varantis/betslip-data';
import { cacheBetPlacementRequest, placeWager, resetPlacementLock } from '@varantis/betslip-data/placement';
import {
  betslipStore$,
  placeWagerStore$,
  resetPlaceWager,
  resolvedSegment$,
  type BetslipSegment,
} from '@varantis/betslip-data/store';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import { authState } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { act, render, screen } from '@testing-library/react-native';
import { createTestPlatform, type TestPlatform } from '../../../../../sandbox/testPlatform';
import { lineText } from '../selection/lineText';
import { ActivePanel } from './ActivePanel';

jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const SELECTIONS = ['1007-spread-home', '1007-total-over', '1008-spread-away', '1008-total-under'].concat([
  '1009-spread-away',
  '1009-total-over',
  '1010-moneyline-away',
]);

/** The same choices in every run. */
function dice(seed: number) {
  let state = seed;
  // A linear congruential generator kept to 32 bits. Its low bits repeat soonest, so the top 24
  // are used, which gives a number from 0 up to but not including 1.
  const next = () => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) >>> 0;
    return (state >>> 8) / 2 ** 24;
  };
  return {
    happens: (chance: number) => next() < chance,
    // As next() stays below 1, the index stays inside the list: 0.5 of seven items is index 3. An
    // empty list gives undefined, so a caller has to check first.
    pick: <Item,>(items: readonly Item[]): Item => items[Math.floor(next() * items.length)]!,
  };
}

/**
 * Promises and timers can wait on each other, as when an answer starts a timer that sends the next
 * request. Each round therefore first lets real setImmediate turns pass and then moves the fake
 * clock, 1.2 seconds in all over three rounds.
 */
async function settle() {
  for (let round = 0; round < 3; round += 1) {
    for (let turn = 0; turn < 12; turn += 1) await new Promise<void>((resolve) => setImmediate(resolve));
    await jest.advanceTimersByTimeAsync(400);
  }
}

const after = (...changes: (() => void)[]) =>
  act(async () => {
    for (const change of changes) change();
    await settle();
  });

const idsOf = (selectionId: string) => {
  const [eventId, code] = selectionId.split('-') as [string, string];
  return { eventId, marketId: `${eventId}-${code}`, selectionId };
};

const wire = ({ american, decimal, fraction }: { american: number; decimal: number; fraction: string }) => ({
  a: american,
  d: decimal,
  decimal,
  f: fraction,
});

let platform: TestPlatform;
const world = () => platform.operator.world;
const account = () => world().accountByUsername('bonnie@sandbox.test')!;

/** A selection as the pages hand it over. */
function asPressed(selectionId: string): SelectionInput {
  const { event, market, selection, line, price } = world().catalogue.offerOf(idsOf(selectionId))!;
  return {
    ...idsOf(selectionId),
    selectionType: selection.type,
    selectionName: selection.name,
    marketName: market.name,
    eventName: event.name,
    line,
    hasMovingLines: market.lineStep !== undefined,
    odds: wire(price),
  };
}

const lineOffer = (selectionId: string, line: number) => world().catalogue.offerOf(idsOf(selectionId), line);

/**
 * Kept in a form both sides can reach exactly: odds as signed text such as '+150', money in whole
 * cents, and the win without the stake.
 */
interface Bet {
  odds: string;
  stakeCents: number;
  winCents: number;
}
interface Slip {
  bets: Bet[];
  legs: string[];
}

type Node = ReturnType<typeof screen.toJSON> | string | Node[];

/** The texts of the cards in their order. A field says its amount as a screen reader does: "= $7.50". */
function textsOf(node: Node): string[] {
  if (!node) return [];
  if (typeof node === 'string') return [node];
  if (Array.isArray(node)) return node.flatMap(textsOf);
  const amount = node.props.accessibilityValue?.text;
  return [...(amount ? [`= ${amount}`] : []), ...(node.children ?? []).flatMap(textsOf)];
}

/**
 * '= $1,234.50' becomes 123450. The rounding removes the binary remainder that multiplying by 100
 * can leave.
 */
const centsOf = (text: string) => Math.round(Number(text.replace(/[=$, ]/g, '')) * 100);

/**
 * Three digits or more after the sign tell odds from a line: '-110' matches, '-3.5' and '+7'
 * don't.
 */
const ODDS = /^[+-]\d{3,}$/;

/** The staked bets of the segment that shows, and what is bet on. */
function readSlip(): Slip {
  // Walks the texts once and carries what it has seen until a label says what it was. '-110', '=
  // $20.00', 'Wager', '= $18.18', 'To Win' become a bet of 2000 cents at -110 that wins 1818.
  // Unmounting right after the snapshot keeps later changes from redrawing this panel.
  render(<ActivePanel />);
  const texts = textsOf(screen.toJSON());
  screen.unmount();
  const names = new Set(betslipStore$.straights.peek().map(({ selectionName }) => selectionName));
  const slip: Slip = { bets: [], legs: [] };
  let odds = '';
  let amount = '';
  let stakeCents = 0;
  /** Since the last amounts: those of a straight stand above its own, those of a parlay below. */
  let legs: string[] = [];
  const endCard = () => {
    if (stakeCents > 0) slip.legs.push(...legs);
    legs = [];
  };
  texts.forEach((text, index) => {
    if (ODDS.test(text)) odds ||= text;
    else if (text.startsWith('= ')) amount = text;
    else if (text.startsWith('Wager')) stakeCents = centsOf(amount);
    else if (['To Win', 'Max Win'].includes(text)) {
      // The row for all straights has no odds.
      if (odds && stakeCents > 0) slip.bets.push({ odds, stakeCents, winCents: centsOf(amount) });
      // Closed without a stake too, or the legs of an unstaked card would be counted with the next
      // one.
      endCard();
      odds = '';
    } else if (names.has(text)) {
      // A teaser strikes the market's line through, and names its own behind it.
      const line = texts
        .slice(index + 1, index + 3)
        .filter((next) => /^([+-]?\d+(\.\d+)?|PICK)$/.test(next) && !ODDS.test(next));
      // The last of the lines found is the one bet on: '-3.5' followed by '+2.5' gives '+2.5'. A
      // moneyline has none, so its name stands alone.
      legs.push([text, ...line.slice(-1)].join(' '));
    }
  });
  // No label follows the legs under a parlay's amounts, so they are added here, by the stake read
  // last.
  endCard();
  return { ...slip, legs: slip.legs.sort() };
}

/** Presses "Place Bet", and returns what the book has taken. */
async function place(): Promise<Slip & { ids: string[] }> {
  // Holds the bets themselves, so those new in the book are told by identity, not by id.
  const before = new Set(world().bets.betsOf(account()));
  const segment = resolvedSegment$.peek();
  await after(() => {
    cacheBetPlacementRequest(segment, false);
    void placeWager(segment);
  });
  resetPlaceWager();
  const placed = world()
    .bets.betsOf(account())
    .filter((bet) => !before.has(bet))
    .reverse();
  // The stake compared is that of one line, the win that of all lines: three lines at $5 have a
  // stake per line of 500, while the 1500 staked in all are taken off the returns.
  return {
    ids: placed.map(({ id }) => id),
    bets: placed.map(({ price, stakePerLineCents, stakeCents, potentialReturnsCents }) => ({
      odds: `${price.american > 0 ? '+' : ''}${price.american}`,
      stakeCents: stakePerLineCents,
      winCents: potentialReturnsCents - stakeCents,
    })),
    legs: placed
      .flatMap(({ legs, kind }) => (kind === 'roundRobin' ? [] : legs))
      .map(({ selection, line }) =>
        line === undefined ? selection.name : `${selection.name} ${lineText(line, selection.type)}`,
      )
      .sort(),
  };
}

// The platform comes first, since account() and the fetch mock read from it; the slip is emptied
// last, with the new session in place. setImmediate stays real because settle waits on it.
beforeEach(() => {
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 15, 18), doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  platform = createTestPlatform();
  // Prices that move meanwhile are another matter: here the player sees the book's own.
  platform.operator.world.clock.freeze();
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  // Another player's world, with bets of the same ids.
  playerScope.change();
  const { playerId } = account();
  const { token } = platform.openSession('bonnie@sandbox.test');
  jurisdiction$.jurisdictionCode.set('ms');
  ApiGatewayClient.setAuthToken(token);
  authState.assign({ sessionToken: token, playerId });
  resetPlacementLock();
  resetPlaceWager();
  clearAll();
});

/**
 * Stakes all kinds of bets at once, also in segments that don't show, so a bet taken from a hidden
 * segment would be noticed.
 */
function stakeAll(text: string): void {
  for (const { selectionId } of betslipStore$.straights.peek()) setStraightWagerString(selectionId, text);
  for (const { id } of betslipStore$.parlays.peek()) setParlayWagerString(id, text);
  for (const { type } of betslipStore$.roundRobins.peek()) setRoundRobinWagerString(type, text);
  setTeaserWagerString(text);
}

/** What a player may do to a staked slip. */
const changes: ((roll: ReturnType<typeof dice>) => void)[] = [
  ({ pick }) => removeSelection(pick(betslipStore$.straights.peek()).selectionId),
  ({ pick }) => {
    const id = pick(SELECTIONS);
    if (!betslipStore$.straights.peek().some(({ selectionId }) => selectionId === id)) addSelections([asPressed(id)]);
  },
  ({ pick }) => {
    // An alternative line goes back to the market's own; otherwise the line moves by one, from
    // -3.5 to -4.5 or -2.5. Selections without a line, and lines the book doesn't offer as open,
    // are left alone.
    const { selectionId, line, requestedLine } = pick(betslipStore$.straights.peek());
    if (requestedLine !== undefined) return resetAltLine(selectionId);
    const offer = line === undefined ? undefined : lineOffer(selectionId, line + pick([-1, 1]));
    if (offer?.status === 'open') selectAltLine(selectionId, offer.line!, wire(offer.price));
  },
  ({ pick }) => setTeaserLevel(pick([1, 2, 3])),
  () => {
    const parlay = betslipStore$.parlays.peek().find(({ flex }) => flex?.bettable);
    if (parlay) toggleFlexParlay(parlay.id);
  },
  ({ pick }) => stakeAll(pick(['1', '7.35', '20', '0.55'])),
];

// Each seed plays 20 slips in a row on one store, so leftovers of one slip would show in the next.
// A failing seed repeats the same choices.
test.each([1, 2, 3, 4, 5, 6])('what the cards say is what the book takes (seed %d)', async (seed) => {
  const roll = dice(seed);
  for (let bet = 0; bet < 20; bet += 1) {
    const count = roll.pick([1, 2, 2, 3, 4]);
    const chosen = new Set(Array.from({ length: count }, () => roll.pick(SELECTIONS)));
    await after(() => addSelections([...chosen].map(asPressed)));
    await after(() => setSegment(roll.pick(['straight', 'parlay', 'roundRobins', 'teasers', 'teasers'])));
    await after(() => stakeAll(roll.pick(['5', '12.50', '0.75'])));
    for (let step = roll.pick([0, 1, 2, 3]); step > 0; step -= 1) {
      // Removals may have emptied the slip, and some changes need a straight to pick.
      if (betslipStore$.selectionCount.peek() > 0) await after(() => roll.pick(changes)(roll));
    }
    const shown = readSlip();
    const { ids, ...taken } = await place();
    // Without a stake nothing is bet on; a round robin's card names no legs.
    const isLegless = shown.bets.length === 0 || taken.legs.length === 0;
    expect(taken).toEqual(isLegless ? { ...shown, legs: [] } : shown);
    await after(clearAll);
  }
});

test('a teaser with a suspended leg is no bet', async () => {
  await after(() => addSelections(['1007-spread-home', '1007-total-over'].map(asPressed)));
  await after(() => setSegment('teasers'));
  await after(() => setTeaserWagerString('20'));
  // Shows that the teaser counts as a bet at first, so the empty lists below come from the
  // suspension.
  expect(readSlip().bets).toHaveLength(1);
  world().catalogue.event('1007').steer('1007-total-over', { active: false });
  await after(refreshBetBuilding);
  expect(readSlip().bets).toEqual([]);
  expect((await place()).bets).toEqual([]);
});

test.each(['credits', 'cash'] as const)('a parlay of $2.50 is paid in %s, as its card says', async (paidBy) => {
  const before = world().ledger.balanceCents(account());
  await after(() => addSelections(['1007-spread-home', '1010-moneyline-away'].map(asPressed)));
  await after(() => setSegment('parlay'));
  // Credits are given in cents and cash as typed text, yet both have to end as a stake of 250.
  await after(() =>
    paidBy === 'credits' ? applyRewardCredits('parlay', 250, 'parlay') : setParlayWagerString('parlay', '2.50'),
  );
  const shown = readSlip();
  const { ids, ...taken } = await place();
  expect(taken).toEqual(shown);
  expect(world().bets.find(ids[0]!)).toMatchObject({ paidBy, stakeCents: 250 });
  expect(world().ledger.balanceCents(account())).toMatchObject({
    cash: before.cash - (paidBy === 'cash' ? 250 : 0),
    credits: before.credits - (paidBy === 'credits' ? 250 : 0),
  });
});

const basketball = ['1008-spread-away', '1009-spread-away'];

/** What is read in the record afterwards has to fit what was sent, whatever kind of bet it is. */
test.each<{ kind: string; segment: BetslipSegment; ids: string[]; stake: () => void }>([
  {
    kind: 'straight paid by a bonus bet',
    segment: 'straight',
    ids: ['1007-spread-home'],
    // A function, since the token is found on the straight, which is in the store only after the
    // selections are added.
    stake: () =>
      applyFreebet('1007-spread-home', betslipStore$.straights.peek()[0]!.freebetTokens!.activeTokens![0]!, 'straight'),
  },
  { kind: 'pair of straights', segment: 'straight', ids: basketball, stake: () => stakeAll('5') },
  {
    kind: 'flex parlay',
    segment: 'parlay',
    ids: [...basketball, '1007-spread-home'],
    stake: () => {
      toggleFlexParlay(betslipStore$.parlays.peek().find(({ flex }) => flex?.bettable)!.id);
      stakeAll('5');
    },
  },
  {
    kind: 'round robin',
    segment: 'roundRobins',
    ids: [...basketball, '1007-spread-home'],
    stake: () => stakeAll('5'),
  },
  { kind: 'teaser', segment: 'teasers', ids: basketball, stake: () => stakeAll('5') },
])('a $kind whose answers are all lost is found among the player’s bets', async ({ segment, ids, stake }) => {
  await after(() => addSelections(ids.map(asPressed)));
  await after(() => setSegment(segment));
  await after(stake);
  // The record dates the bet, so the book's clock has to show the time of the press.
  const { clock } = world();
  // Never moved back: a clock already more than a second ahead stays.
  clock.advance(Math.max(0, Date.now() + 1000 - clock.now()));
  await after(refreshBetBuilding);
  await after(acceptPriceChanges);

  // The requests reach the book, but no answer comes back, so the slip has to learn of the bet
  // some other way.
  platform.rule({ path: '/v2/bets$/', dropResponse: true });
  const before = new Set(world().bets.betsOf(account()));
  await after(() => {
    cacheBetPlacementRequest(segment, false);
    void placeWager(segment);
  });
  await act(() => jest.advanceTimersByTimeAsync(40_000));
  const { placementState, receipt } = placeWagerStore$.peek();
  expect(placementState).toBe('placedSuccess');
  const taken = world()
    .bets.betsOf(account())
    .filter((bet) => !before.has(bet));
  expect(taken.length).toBeGreaterThan(0);
  // Both are sorted, as the order of ids doesn't matter; the receipt's are copied first because
  // sort works in place.
  expect([...receipt!.betIds].sort()).toEqual(taken.map(({ id }) => id).sort());
});
