/*
 * Drives the betslip's public actions against a sandbox platform that answers `fetch`, then reads
 * the store for what the slip would show. Each test starts with a new platform and an emptied
 * slip, acts, lets `priced()` move the fake clock until the quote has landed, and compares. Time
 * stands still otherwise, so a read straight after an action sees the figures from before the
 * quote. Some tests also change the operator's side, such as taxes, bonuses or lines, and let the
 * next quote bring that over.
 */
import { authService, PamAuthAdapter } from '@varantis/core-auth';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';

import {
  addSelections,
  applyBonus,
  applyFreebet,
  applyRewardCredits,
  clearAll,
  getStraight,
  refreshBetBuilding,
  removeSelection,
  resetAltLine,
  selectAltLine,
  setParlayWagerString,
  setRoundRobinWagerString,
  setSegment,
  setStraightWagerString,
  setTeaserWagerString,
} from '..';
import { createTestPlatform, type TestPlatform } from '../../../../../sandbox/testPlatform';
import { betslipStore$ } from './betslipStore';
import type { Bet } from './models';

let platform: TestPlatform;

/** Until the betslip has been priced. */
async function priced() {
  await jest.advanceTimersByTimeAsync(250);
  // One answer can lead to further promises and zero-delay timers. Each turn lets the real event
  // loop run once, then fires the fake timers that have become due.
  for (let turn = 0; turn < 20; turn += 1) {
    await new Promise<void>((resolve) => setImmediate(resolve));
    await jest.advanceTimersByTimeAsync(0);
  }
}

async function logIn() {
  await authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
  // Not awaited here: the clock moves only inside `priced()`, so a login that waits for a timer
  // would never finish.
  const login = authService.login({ username: 'bonnie@sandbox.test', password: 'Sandbox1!' });
  await priced();
  await login;
}

const select = (selectionId: string): SelectionInput => {
  // '1007-spread-home' gives event '1007' and code 'spread', hence market '1007-spread'. The side
  // is looked up by the whole id.
  const [eventId = '', code] = selectionId.split('-');
  const ids = { eventId, marketId: `${eventId}-${code}`, selectionId };
  const { price, line, selection } = platform.operator.world.catalogue.offerOf(ids)!;
  const odds = { a: price.american, d: price.decimal, f: price.fraction, decimal: price.decimal };
  return { ...ids, selectionType: selection.type, odds, line, hasMovingLines: true };
};

async function add(...selectionIds: string[]) {
  addSelections(selectionIds.map(select));
  await priced();
}

beforeEach(async () => {
  // `setImmediate` has to stay real, as `priced()` uses it to give way to pending work while the
  // clock is fake.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  platform = createTestPlatform();
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  await hydratePersistedJurisdiction();
  // The store lives as long as the module, so selections from the test before would otherwise
  // still be there.
  clearAll();
});

const onlyParlay = () => betslipStore$.parlays.peek()[0];

interface Kind {
  selections: string[];
  stake: (text: string) => void;
  bet: () => Bet | undefined;
}
/**
 * The id is read when the stake is typed, since there is no parlay until the selections have been
 * added.
 */
const stakeParlay = (text: string) => setParlayWagerString(onlyParlay()!.id, text);
const kinds: Record<string, Kind> = {
  straight: {
    selections: ['1007-spread-home'],
    stake: (text) => setStraightWagerString('1007-spread-home', text),
    bet: () => getStraight('1007-spread-home'),
  },
  parlay: {
    selections: ['1007-spread-home', '1008-moneyline-home', '1010-moneyline-home'],
    stake: stakeParlay,
    bet: onlyParlay,
  },
  'same-game parlay': { selections: ['1007-spread-home', '1007-total-over'], stake: stakeParlay, bet: onlyParlay },
  'super parlay': {
    selections: ['1007-spread-home', '1007-total-over', '1010-moneyline-home'],
    stake: stakeParlay,
    bet: onlyParlay,
  },
  'round robin': {
    selections: ['1007-spread-home', '1008-moneyline-home', '1010-moneyline-home', '1009-moneyline-home'],
    stake: (text) => setRoundRobinWagerString('2', text),
    bet: () => betslipStore$.roundRobins.peek()[0],
  },
  teaser: {
    selections: ['1007-spread-home', '1007-total-over'],
    stake: setTeaserWagerString,
    bet: () => betslipStore$.teaser.peek(),
  },
};

test.each(Object.entries(kinds))('a %s wins at the quote what it was said to win while typing', async (name, kind) => {
  const { selections, stake, bet } = kind;
  await add(...selections);
  // Round robins are priced only while their segment shows, so it has to be open before the stake
  // is typed.
  if (name === 'round robin') setSegment('roundRobins');
  if (name === 'teaser') setSegment('teasers');
  await priced();
  stake('10.05');
  // Taken before the clock moves, so this payout is the slip's own calculation. The one after
  // `priced()` may come from the back-end's returns, and both must agree to the cent.
  const typed = bet();
  await priced();
  expect(bet()?.payout).toBe(typed?.payout);
});

test('a staked teaser shows its tax again after a look at the straights', async () => {
  platform.operator.world.bets.wagerTaxCents = 25;
  await add('1007-spread-home', '1007-total-over');
  setSegment('teasers');
  setTeaserWagerString('10');
  await priced();
  setSegment('straight');
  setStraightWagerString('1007-spread-home', '5');
  await priced();
  // Nothing is typed after this switch. The quote that brings the tax back is asked for by
  // `setSegment` itself, because the teaser still has a stake of 10.
  setSegment('teasers');
  await priced();
  expect(betslipStore$.teaser.peek()).toMatchObject({ wager: 10, appliedTaxes: [{ amount: 25 }] });
});

const home = '1007-spread-home';

test("a player's offers come with the login, and win what the slip says", async () => {
  await add(home);
  expect(getStraight(home)?.availableBonuses).toEqual([]);
  await logIn();
  // The selection was added before the login, so its bonuses come only with another quote.
  refreshBetBuilding();
  await priced();

  const { availableBonuses, freebetTokens } = getStraight(home)!;
  // At this price 30 wins 27.27, which is 10 for every 11 staked. The boosted win is 1.25 times
  // that, 34.09; the other two are what stakes of 10 and 5 win, 9.09 and 4.55.
  const offers: [() => void, number][] = [
    [() => applyBonus(home, availableBonuses![0]!, 'straight'), 34.09],
    [() => applyFreebet(home, freebetTokens!.activeTokens![0]!, 'straight'), 9.09],
    [() => applyRewardCredits(home, 500, 'straight'), 4.55],
  ];
  // Nothing is cleared between the rounds, so each offer also has to take the place of the one
  // before.
  for (const [apply, win] of offers) {
    setStraightWagerString(home, '30');
    apply();
    await priced();
    expect(getStraight(home)).toMatchObject({ payout: win, userEnteredWinString: String(win), bettable: true });
  }
});

test('an offer that the player has used up elsewhere leaves the slip, which says so', async () => {
  await logIn();
  await add(home);
  const { bets, bonuses } = platform.operator.world;
  const account = platform.operator.world.accountByUsername('bonnie@sandbox.test')!;
  const [boost] = bonuses.boostsOf(account);
  const [token] = bonuses.freeBetsOf(account);
  const legs = [{ eventId: '1007', marketId: '1007-spread', selectionId: home }];
  // Bets straight on the operator's account, without the slip knowing. `payment` is spread last,
  // so a free bet's own amount replaces the 1000 cents.
  const useElsewhere = (payment: object) =>
    bets.place(account, JSON.stringify([payment, bonuses.boostsOf(account)]), [
      { kind: 'straight', code: 'SGL', legs, stakePerLineCents: 1000, ...payment },
    ]);
  const { availableBonuses, freebetTokens } = getStraight(home)!;

  setStraightWagerString(home, '30');
  applyBonus(
    home,
    availableBonuses!.find(({ campaignId }) => campaignId === boost!.campaignId)!,
    'straight',
  );
  await priced();
  // One bet for each use that is left; with a use to spare, the boost would still be on offer.
  for (let uses = boost!.usesLeft; uses > 0; uses -= 1) useElsewhere({ campaignId: boost!.campaignId });
  refreshBetBuilding();
  await priced();
  // The player's own money stays, at what it wins without the boost.
  expect(getStraight(home)).toMatchObject({ selectedBonus: undefined, wager: 30, payout: 27.27, bettable: true });
  expect(betslipStore$.lostOffer.peek()).toBe('unavailable');

  const offered = freebetTokens!.activeTokens!.find(({ id }) => id === token!.id)!;
  applyFreebet(home, offered, 'straight');
  await priced();
  // Applying another offer takes back the notice about the lost boost, so the 'unavailable' below
  // can only stem from the free bet.
  expect(betslipStore$.lostOffer.peek()).toBeNull();
  useElsewhere({ paidBy: 'freeBet', freeBetId: token!.id, stakePerLineCents: token!.amountCents });
  refreshBetBuilding();
  await priced();
  // Unlike the boost, which left the player's 30 in place, a free bet is the stake itself, so
  // nothing remains of it.
  expect(getStraight(home)).toMatchObject({ selectedToken: undefined, wager: 0, bettable: true });
  expect(betslipStore$.lostOffer.peek()).toBe('unavailable');
});

test('an escalator with too few legs says so, and goes on with the next one', async () => {
  await logIn();
  await add('1007-spread-home', '1008-moneyline-home', '1010-moneyline-home');
  const escalator = onlyParlay()!.availableBonuses!.find(({ tokenType }) => tokenType === 'tiered-profit-boost')!;
  setParlayWagerString('parlay', '10');
  applyBonus('parlay', escalator, 'parlay');
  // Two legs are left. The escalator stays on the parlay and blocks it, rather than being dropped,
  // so that another leg can make it valid again.
  removeSelection('1007-spread-home');
  await priced();
  expect(onlyParlay()).toMatchObject({ bettable: false, errorMessage: 'This bonus can’t be used on this bet' });
  await add('1009-moneyline-home');
  expect(onlyParlay()).toMatchObject({ bettable: true, errorMessage: null, wager: 10 });
  // `originalPayout` is the win without the boost, so a higher payout shows that the boost counts
  // again.
  expect(onlyParlay()!.payout).toBeGreaterThan(onlyParlay()!.originalPayout!);
});

test('an emptied betslip hears no more of its last quote', async () => {
  await add(home);
  platform.rule({ path: '/v2/bets/details', delayMs: 100, status: 500 });
  setStraightWagerString(home, '10');
  // Long enough for the debounced request to leave, while its failure takes another 100 ms. The
  // selection thus goes while the answer is still on its way.
  await jest.advanceTimersByTimeAsync(260);
  removeSelection(home);
  await priced();
  expect(betslipStore$.get()).toMatchObject({ errors: undefined, betDetailsHasError: false });
});

test('a bet follows its market, but never leaves the line that the player chose', async () => {
  await add(home);
  setStraightWagerString(home, '10');
  const event = platform.operator.world.catalogue.event(home);
  event.steer('1007-spread', { line: -5.5 });
  await priced();
  // The line moves with the market and the stake of 10 stays: at +115 it wins 11.5. The player has
  // yet to agree to the change.
  expect(getStraight(home)).toMatchObject({ line: -5.5, odds: { a: 115 }, payout: 11.5, isSuspended: false });
  expect(betslipStore$.pendingPriceOrLineChange.peek()).toBe(true);

  selectAltLine(home, -6.5, { a: 135, d: 2.35, decimal: 2.35 });
  // The market moves too far to offer -6.5 any longer. The bet keeps that line and its price, 10 ×
  // 1.35 = 13.5, but is suspended.
  event.steer('1007-spread', { line: -15.5 });
  await priced();
  expect(getStraight(home)).toMatchObject({ requestedLine: -6.5, odds: { d: 2.35 }, payout: 13.5, isSuspended: true });
  resetAltLine(home);
  await priced();
  expect(getStraight(home)).toMatchObject({ line: -15.5, odds: { a: 400 }, payout: 40, isSuspended: false });
});
