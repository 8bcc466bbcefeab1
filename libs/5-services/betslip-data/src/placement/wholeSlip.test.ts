/*
 * Plays random but repeatable sessions against the sandbox platform: 60 steps that press on the
 * slip, move prices or close selections, with placements in between that may meet a network fault.
 * Each successful placement is compared with what the slip showed just before it, and at the end
 * the receipts, the book and the ledger must agree. All choices come from one generator per seed,
 * so a draw that is added, removed or moved changes everything after it.
 */
import { authState } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';

import { createTestPlatform } from '../../../../../sandbox/testPlatform';
import {
  acceptPriceChanges,
  addSelection,
  applyBonus,
  applyFreebet,
  applyRewardCredits,
  clearAll,
  removeSelection,
  resetAltLine,
  selectAltLine,
  setParlayWagerString,
  setRoundRobinWagerString,
  setSegment,
  setStraightWagerString,
  setTeaserWagerString,
  toggleFlexParlay,
  updateFlexSliderPosition,
} from '..';
import type { BetHistoryCard } from '../bets';
import { betslipStore$, setOddsPreference } from '../store/betslipStore';
import type { Bet, ParlayModel, StraightModel } from '../store/models';
import { placeWagerStore$, resetPlaceWager, setPlacementState } from '../store/placeWagerStore';
import { resolvedSegment$, selectActiveSegmentModels } from '../store/selectors';
import { cacheBetPlacementRequest, placeWager, resetPlacementLock } from '.';

// Real random keys, so that two placements are never taken for repeats of one. The factory loads
// node:crypto itself because Jest lifts the mock above the imports.
jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));

const USERNAME = 'bonnie@sandbox.test';
const SELECTIONS = ['1007-spread-home', '1007-total-over', '1008-moneyline-home', '1008-total-under'].concat([
  '1009-spread-away',
  '1010-moneyline-away',
  '1001-total-over',
  '1011-moneyline-draw',
]);
const PRICES = [-150, -110, 100, 135, 240];
/**
 * Spread over a rule that has times: 1, so an entry without its own count strikes once.
 */
const FAULTS = [
  { dropResponse: true },
  { dropResponse: true, times: 5 },
  { drop: true },
  { status: 503 },
  { status: 503, times: 5 },
  { status: 500, times: 2 },
  { delayMs: 4000 },
];

const shortPrice = ({ american, decimal, fraction }: { american: number; decimal: number; fraction: string }) => ({
  a: american,
  d: decimal,
  decimal,
  f: fraction,
});

/** The same presses in every run. */
function dice(seed: number) {
  let state = seed;
  const next = () => {
    // A linear congruential generator modulo 2 to the 32nd: Math.imul keeps the low 32 bits, and
    // the shift by 0 makes them unsigned. The lowest 8 bits vary least and are dropped. What
    // remains is at least 0 and below 1, so pick never reaches past the end. Seed 5 first gives
    // about 0.285, which is under 0.3, so that run accepts every price.
    state = (Math.imul(state, 1_103_515_245) + 12_345) >>> 0;
    return (state >>> 8) / 2 ** 24;
  };
  return {
    happens: (chance: number) => next() < chance,
    pick: <Item>(items: readonly Item[]): Item => items[Math.floor(next() * items.length)]!,
  };
}

/**
 * The real setImmediate lets promises under way go on while the other timers are faked. The rounds
 * before let pending work set its timers, and those after let whatever the timers started finish.
 */
async function pass(ms = 0) {
  for (let round = 0; round < 12; round += 1) await new Promise<void>((resolve) => setImmediate(resolve));
  await jest.advanceTimersByTimeAsync(ms);
  for (let round = 0; round < 12; round += 1) await new Promise<void>((resolve) => setImmediate(resolve));
}

/**
 * Rounded because 0.55 * 100 is 55.00000000000001.
 */
const cents = (dollars: number) => Math.round(dollars * 100);

const isFree = (bet: Bet) => !!(bet as StraightModel).selectedToken || !!bet.freebetTokens?.selectedToken;

/** What the action area shows of a bet: its stake and its total payout. */
function shown(bet: Bet) {
  // The wager is for one line: 10 on a bet of 3 lines is a stake of 3000 cents. The payout is
  // without the stake, which is added unless a token paid for the bet.
  const stake = cents(bet.wager) * (bet.numOfLines ?? 1);
  return { stake, returns: cents(bet.payout) + (isFree(bet) ? 0 : stake) };
}

function start() {
  const platform = createTestPlatform();
  // Only fetch is replaced, so the client code between the slip and the sandbox runs as it is.
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  const { world } = platform.operator;
  const { account, token } = platform.openSession(USERNAME);
  // Another player's world, with bets of the same ids.
  playerScope.change();
  jurisdiction$.jurisdictionCode.set('ms');
  ApiGatewayClient.setAuthToken(token);
  authState.assign({ sessionToken: token, playerId: account.playerId });
  // The lock, the placement's state and the slip live in modules that all seeds share. What one
  // seed left behind would otherwise change the next.
  resetPlacementLock();
  resetPlaceWager();
  clearAll();
  setOddsPreference('default');

  const press = (selectionId: string): SelectionInput | undefined => {
    // For '1007-spread-home' this takes '1007' and 'spread', and so the market '1007-spread'. The
    // rest of the id is dropped.
    const [eventId, code] = selectionId.split('-') as [string, string];
    const ids = { eventId, marketId: `${eventId}-${code}`, selectionId };
    const offer = world.catalogue.offerOf(ids);
    if (offer?.status !== 'open') return undefined;
    return {
      ...ids,
      selectionType: offer.selection.type,
      line: offer.line,
      hasMovingLines: offer.market.lineStep !== undefined,
      odds: shortPrice(offer.price),
    };
  };
  return { platform, world, account, press };
}

/**
 * Reads the live store, so it has to be called before a placement can change the slip.
 */
const stakedBets = () => {
  const active = selectActiveSegmentModels({
    ...betslipStore$.peek(),
    fullBetslipSegment: resolvedSegment$.peek(),
  });
  return ((active?.models ?? []) as Bet[]).filter(({ wager, bettable }) => wager > 0 && bettable !== false);
};

// Most of these seeds have found a fault.
test.each([5, 7, 12, 129, 141, 172, 199, 222, 257, 292, 2098, 2201, 2417])(
  'whatever is pressed, moved and lost (seed %d), slip, receipts, book and ledger agree to the cent',
  async (seed) => {
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
    const { platform, world, account, press } = start();
    const { happens, pick } = dice(seed);
    // Some players let the slip accept every price, and some states tax bets.
    const acceptsAll = happens(0.3);
    setOddsPreference(acceptsAll ? 'acceptAll' : 'default');
    world.bets.wagerTaxCents = pick([0, 25]);
    const receipts: BetHistoryCard[] = [];
    /** Their fate was unknown when the player was last told. */
    const unsure = new Set<string>();

    const steps: (() => void | Promise<void>)[] = [
      () => {
        const input = press(pick(SELECTIONS));
        if (input) addSelection(input);
      },
      () => {
        const [first] = betslipStore$.straights.peek();
        if (first && happens(0.4)) removeSelection(first.selectionId);
      },
      () => setSegment(pick(['straight', 'parlay', 'roundRobins', 'teasers'])),
      () => {
        const amount = pick(['1', '7.35', '10', '0.55', '33.33']);
        // A stake that a bonus bet or credits pay is locked.
        const isOpen = (bet: Bet) => !isFree(bet) && bet.rewardCreditsStakePerLine === 0;
        for (const straight of betslipStore$.straights.peek().filter(isOpen)) {
          if (happens(0.5)) setStraightWagerString(straight.selectionId, amount);
        }
        for (const { id } of betslipStore$.parlays.peek().filter(isOpen)) setParlayWagerString(id, amount);
        for (const { type } of betslipStore$.roundRobins.peek())
          if (happens(0.5)) setRoundRobinWagerString(type, amount);
        setTeaserWagerString(amount);
      },
      () => {
        const kind = pick(['straight', 'parlay'] as const);
        const bet: Bet | undefined =
          kind === 'straight' ? betslipStore$.straights.peek()[0] : betslipStore$.parlays.peek()[0];
        if (!bet) return;
        const id = kind === 'straight' ? (bet as StraightModel).selectionId : (bet as ParlayModel).id;
        const token = bet.freebetTokens?.activeTokens?.[0];
        const bonus = bet.availableBonuses?.at(-1);
        // A draw is made only if there is a token or a bonus to use, so the course of a seed
        // depends on what the slip offers too.
        if (token && happens(0.3)) applyFreebet(id, token, kind);
        else if (bonus && happens(0.4)) applyBonus(id, bonus, kind);
        else if (happens(0.3)) applyRewardCredits(id, 250, kind);
      },
      () => {
        const parlay: ParlayModel | undefined = betslipStore$.parlays.peek()[0];
        if (parlay?.flex && happens(0.5)) toggleFlexParlay(parlay.id);
        else if (parlay?.flex) updateFlexSliderPosition(parlay.id, pick([0, 1, 2]));
      },
      () => {
        const straight = betslipStore$.straights.peek().find(({ line }) => line !== undefined);
        if (!straight) return;
        const { selectionId, marketId, eventId, requestedLine } = straight;
        // A line that was chosen before is given back first, so the steps of one point don't add
        // up.
        if (requestedLine !== undefined) return resetAltLine(selectionId);
        const line = straight.line! + pick([-1, 1]);
        const offer = world.catalogue.offerOf({ selectionId, marketId, eventId }, line);
        if (offer?.status === 'open') selectAltLine(selectionId, line, shortPrice(offer.price));
      },
      () => {
        const id = pick(SELECTIONS);
        const american = pick(PRICES);
        // 135 becomes 135/100 and 2.35, and -150 becomes 100/150 and about 1.67. All three forms
        // must tell the same price.
        const fraction = american > 0 ? `${american}/100` : `100/${-american}`;
        const decimal = 1 + (american > 0 ? american / 100 : 100 / -american);
        world.catalogue.event(id.split('-')[0]!).steer(id, { price: { american, decimal, fraction } });
      },
      () => {
        const id = pick(SELECTIONS);
        // Closed in about 3 of 10 draws. A later draw of the same selection can open it again.
        world.catalogue.event(id.split('-')[0]!).steer(id, { active: happens(0.7) });
      },
    ];

    async function placeBets() {
      // The button waits for the quote.
      if (betslipStore$.isBetBuildingLoading.peek()) return;
      const fault = happens(0.4) ? platform.rule({ path: '/v2/bets$/', times: 1, ...pick(FAULTS) }) : undefined;
      const segment = resolvedSegment$.peek();
      // Taken before the press, as is the set of bets below: both are what the outcome is held
      // against.
      const expected = stakedBets().map(shown);
      const before = new Set(world.bets.betsOf(account));
      cacheBetPlacementRequest(segment, false);
      const placements = [placeWager(segment)];
      if (expected.length > 0) expect(placeWagerStore$.validationErrors.peek()).not.toContain('No wager entered');
      // A second press while the first is on its way. If it placed a bet of its own, the book
      // would hold one that no receipt names.
      if (placeWagerStore$.placementState.peek() === 'placing') placements.push(placeWager(segment));
      // Outlasts the delayed answers. The fake clock stands still afterwards, so a placement that
      // still waited for a timer would hang the next line.
      await pass(60_000);
      await Promise.all(placements);
      // A fault that strikes up to five times may not be used up, and must not reach the next
      // placement.
      if (fault !== undefined) platform.operator.controls.remove(fault);

      const { placementState, receipt, errorCategory } = placeWagerStore$.peek();
      const placed = world.bets.betsOf(account).filter((bet) => !before.has(bet));
      if (placementState === 'placedSuccess') {
        const cards = receipt!.receiptCards as BetHistoryCard[];
        receipts.push(...cards);
        // Whoever accepts every price may get another one than the slip's.
        const promised = cards.map((card, index) => ({
          stake: card.totalStake,
          returns: acceptsAll ? expected[index]?.returns : card.potentialReturns,
        }));
        // Number and order of the cards count too. For a player who accepts every price, the
        // returns are compared with themselves, so that only the stakes are checked.
        expect(promised).toEqual(expected);
        setPlacementState('notPlacing');
        return;
      }
      // By now the placement must have ended one way or the other: one that is still under way
      // fails here.
      expect(placementState).toBe('error');
      // A placed bet is never told as a failed one.
      if (errorCategory === 'IndeterminateError') placed.forEach(({ id }) => unsure.add(id));
      else expect(placed).toEqual([]);
      setPlacementState('notPlacing');
      // A refusal can leave new prices or lines waiting for the player, and this is the press that
      // accepts them.
      acceptPriceChanges();
    }

    for (let step = 0; step < 60; step += 1) {
      await pick(steps)();
      // Without time passing, whatever waits for a timer is still open when the next step comes.
      await pass(happens(0.7) ? 1000 : 0);
      if (happens(0.35)) await placeBets();
    }

    const bets = world.bets.betsOf(account);
    const ids = receipts.map(({ id }) => id);
    expect(new Set(ids).size).toBe(ids.length);
    // Holds both ways: a receipt without a bet fails, and so does a bet that the player was
    // neither shown nor left unsure about. A bet may be in both sets if it was found later.
    expect(new Set([...ids, ...unsure])).toEqual(new Set(bets.map(({ id }) => id)));
    // 30 hours, after which no bet may be open. The sum of payouts below relies on each bet having
    // its settlement.
    world.clock.advance(30 * 3_600_000);
    expect(bets.filter(({ status }) => status === 'open')).toEqual([]);
    const paid = (by: string) => bets.reduce((sum, bet) => sum + (bet.paidBy === by ? bet.stakeCents : 0), 0);
    const taxes = bets.reduce((sum, { taxCents }) => sum + taxCents, 0);
    const won = bets.reduce((sum, { settlement }) => sum + settlement!.payoutCents, 0);
    // The first 5,000, and what the loyalty programme gives for bets.
    const rewards = world.ledger.entries(account).filter(({ kind, cents }) => kind === 'reward' && cents.credits! > 0);
    const earned = rewards.reduce((sum, { cents }) => sum + cents.credits!, 0);
    // Taxes and payouts go through cash, whatever paid the stake. From 123,450 cents, a cash bet
    // of 1000 with a tax of 25 that pays 2500 leaves 124,925.
    expect(world.ledger.balanceCents(account)).toMatchObject({
      cash: 123_450 - paid('cash') - taxes + won,
      credits: earned - paid('credits'),
      bonus: 3500 - paid('freeBet'),
    });
  },
);
