/*
 * Drives the betslip store through its actions and reads back the selections, bets, segment and
 * currency that result. All tests share the one module-level `betslipStore$`, so each relies on
 * the hook after the previous one to empty it. Bet building is a spy that does nothing: no quote
 * arrives, and parlays, teasers or round robins with stakes are there only because a test wrote
 * them into the store. Some effects come later than the action that causes them, so those tests
 * run the waiting ticks or timers before they look, which needs Jest's fake timers.
 */
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import { observe } from '@varantis/state';

import {
  addSelection,
  addSelections,
  clearAll,
  clearPlaced,
  getStraight,
  MAX_BETSLIP_SELECTIONS,
  removeSelection,
  removeSelections,
  setSegment,
} from '..';
import { betBuildingService } from '../quotes';
import { removeSuspendedSelections } from './betslip-actions';
import {
  betslipStore$,
  getBetslipStateId,
  movingLineEligibleIdKey$,
  placeWagerStore$,
  resolvedSegment$,
  selectActiveSegmentModels,
  selectionIdKey$,
  setFullBetslipSegment,
  type BetslipSegment,
  type BetslipState,
} from '.';
import { setActiveTab, setOddsPreference } from './betslipStore';
import { setParlays } from './parlays';
import { selectionsById$ } from './selectors';

jest.mock('expo-crypto', () => ({ randomUUID: () => String(Math.random()) }));

/**
 * `more` is spread last, so it can replace any default. All selections share one market and event
 * unless a test says otherwise.
 */
const input = (selectionId: string, more: Partial<SelectionInput> = {}): SelectionInput => ({
  selectionId,
  marketId: 'm',
  eventId: 'e',
  selectionType: 'home',
  odds: { d: 1.91 },
  ...more,
});
/**
 * `inputs(3)` gives `s0`, `s1` and `s2`, the ids that the tables below refer to.
 */
const inputs = (count: number) => Array.from({ length: count }, (_, index) => input(`s${index}`));
/**
 * A cash stake: the number and the typed text agree, and no reward credits are used.
 */
const staked = {
  wager: 5,
  payout: 20,
  userEnteredWagerString: '5',
  userEnteredWinString: '20',
  rewardCreditsStakePerLine: 0,
};
const parlay = { ...staked, id: 'p', bettable: true };

// The calls are still recorded, which the last test needs to see what triggered a quote.
beforeEach(() => void jest.spyOn(betBuildingService, 'initiateBetBuildingRequest').mockImplementation(() => {}));

// The alert flag is lowered separately because it is not among the store's UI defaults, and the
// test of the limit leaves it raised.
afterEach(() => {
  clearAll();
  betslipStore$.maxSelectionsAlertPending.set(false);
});

test('selections keep the order of adding, each once, and observers see one change for each action', () => {
  const seen: string[] = [];
  // The observer runs once at the start, hence the first entry `0:`. It reads both the count and
  // the key, so an action that updated them in separate steps would leave an extra entry.
  const stop = observe(() => void seen.push(`${betslipStore$.selectionCount.get()}:${selectionIdKey$.get()}`));
  addSelection(input('a'));
  // Of these four inputs only `b` and `c` are new: `a` is there already and `b` comes twice. The
  // first `b` counts, as its `spread` topic is what makes it eligible for moving lines below.
  addSelections([input('b', { marketTopicCode: 'spread' }), input('a'), input('c'), input('b')]);
  expect(Object.values(selectionsById$.get()).map(({ addedIndex }) => addedIndex)).toEqual([0, 1, 2]);
  removeSelection('a');
  stop();
  expect(seen).toEqual(['0:', '1:a', '3:a,b,c', '2:b,c']);
  expect(movingLineEligibleIdKey$.get()).toBe('b');
});

test("a selection at another line has that line's price, and keeps the main one", () => {
  addSelection(
    input('a', { line: 3.5, requestedLine: 0, requestedLinePrice: { d: 2.6 }, eventName: ' |Owls| at |Foxes|' }),
  );
  expect(getStraight('a')).toMatchObject({
    odds: { d: 2.6 },
    originalPrice: { d: 1.91 },
    line: 3.5,
    requestedLine: 0,
    // Without it the bet would be placed at the main line.
    hasMovingLines: true,
    eventName: 'Owls at Foxes',
  });
});

test('an addition beyond the limit is refused whole and raises the alert', () => {
  addSelections(inputs(MAX_BETSLIP_SELECTIONS - 1));
  // One place is free and two selections come, so not even `x` gets in. The flex flag passed with
  // them must not be set either.
  addSelections([input('x'), input('y')], true);
  expect(betslipStore$.get()).toMatchObject({ maxSelectionsAlertPending: true, pendingFlexAutoEnable: false });
  // A single selection still fits: the limit itself is an allowed count.
  addSelection(input('z'));
  expect([betslipStore$.selectionCount.get(), getStraight('x')]).toEqual([MAX_BETSLIP_SELECTIONS, undefined]);
});

test('an addition clears the stakes of round robins, free bets and reward credits, and keeps cash on parlays', () => {
  betslipStore$.assign({
    parlays: [
      parlay,
      {
        ...parlay,
        id: 'free',
        freebetTokens: { selectedToken: { id: 't', amount: 500, couponCode: 'C', status: 'active' } },
      },
      { ...parlay, id: 'credits', rewardCreditsStakePerLine: 500 },
    ],
    roundRobins: [{ ...staked, type: 'DBL' }],
    pendingPriceOrLineChange: true,
  });
  addSelection(input('a'));
  const { parlays, roundRobins, pendingPriceOrLineChange } = betslipStore$.get();
  // In order: the cash parlay, the free bet, the reward credits, then the round robin.
  expect([...parlays, ...roundRobins].map(({ wager }) => wager)).toEqual([5, 0, 0, 0]);
  expect(pendingPriceOrLineChange).toBe(false);
});

test('the last selection takes the other bets and the identity of the betslip with it', () => {
  // The second argument marks the selections as a flex bet, so `pendingFlexAutoEnable` is raised
  // here and must be down again at the end.
  addSelections(inputs(2), true);
  betslipStore$.assign({
    parlays: [parlay],
    teaser: staked,
    errors: [{ message: 'Offline' }],
  });
  const id = getBetslipStateId();
  removeSelection('s0');
  // One selection is left, so it is still the same betslip. The id changes only when the last one
  // goes.
  expect(getBetslipStateId()).toBe(id);

  expect(removeSuspendedSelections()).toEqual([]);
  betslipStore$.straights.set((straights) => straights.map((straight) => ({ ...straight, isSuspended: true })));
  expect(removeSuspendedSelections()).toEqual(['s1']);
  expect(getBetslipStateId()).not.toBe(id);
  expect(betslipStore$.get()).toMatchObject({
    parlays: [],
    pendingFlexAutoEnable: false,
    errors: undefined,
  });
  expect(betslipStore$.teaser.get()).toBeUndefined();
});

// The columns are the case, the ids that were in the bet, the selections left and the parlay
// stakes left. As soon as one pressed id is still in the betslip the parlays go; if none is, even
// the stake of 5 stays.
test.each([
  ['all selections', ['s0', 's1', 's2'], [], []],
  ['some of them', ['s0', 'gone'], ['s1', 's2'], []],
  // A lost bet may be found when the next one is being made.
  ['none of them', ['gone'], ['s0', 's1', 's2'], [5]],
])('once a bet on %s is placed, the others stay', (_what, pressed, left, parlayStakes) => {
  addSelections(inputs(3));
  betslipStore$.parlays.set([parlay]);
  placeWagerStore$.pressedSelectionIds.set(pressed);
  clearPlaced();
  expect(betslipStore$.straights.peek().map(({ selectionId }) => selectionId)).toEqual(left);
  expect(betslipStore$.parlays.peek().map(({ wager }) => wager)).toEqual(parlayStakes);
});

// The columns are the chosen segment, the number of selections, extra state and the segment shown.
// Without a teaser, `teasers` gives way to `parlay` if there is one, else to `straight`. A single
// selection shows as `straight` even with a parlay in the store, while two keep `parlay` before
// any parlay has come.
test.each<[BetslipSegment, number, Partial<BetslipState>, BetslipSegment]>([
  ['teasers', 3, { parlays: [parlay] }, 'parlay'],
  ['teasers', 3, {}, 'straight'],
  ['teasers', 3, { teaser: { ...staked, bettable: true } }, 'teasers'],
  ['roundRobins', 1, { parlays: [parlay] }, 'straight'],
  ['roundRobins', 3, { multiLineAvailable: true }, 'roundRobins'],
  ['parlay', 2, {}, 'parlay'],
  ['parlay', 1, {}, 'straight'],
])('the segment %s with %d selections and %j shows as %s, and is stored so', (chosen, count, state, shown) => {
  addSelections(inputs(count));
  betslipStore$.assign({ ...state, fullBetslipSegment: chosen });
  // The resolved segment is right at once, but the stored choice is corrected only in a later
  // tick.
  expect([resolvedSegment$.get(), betslipStore$.fullBetslipSegment.get()]).toEqual([shown, chosen]);
  jest.runAllTicks();
  expect(betslipStore$.fullBetslipSegment.get()).toBe(shown);
});

test('the correction of a segment does not undo a choice made meanwhile', () => {
  addSelections(inputs(2));
  setFullBetslipSegment('teasers');
  expect(resolvedSegment$.get()).toBe('straight');
  // The correction to `straight` is still waiting here. It must not overwrite this newer choice,
  // which is valid for two selections.
  setFullBetslipSegment('parlay');
  jest.runAllTicks();
  expect(betslipStore$.fullBetslipSegment.get()).toBe('parlay');
});

test('the super parlay is listed first', () => {
  // Its `betLegs` set it apart from the ordinary parlay. It is passed second, so coming first
  // shows that the list was reordered.
  const superParlay = { ...parlay, id: 'super', betLegs: [{ type: 'standard', legRefs: ['a'] }] };
  setParlays([parlay, superParlay]);
  setFullBetslipSegment('parlay');
  expect(selectActiveSegmentModels(betslipStore$.get())).toEqual({ segment: 'parlay', models: [superParlay, parlay] });
});

// `clearAll` also runs after each test, so the odds preference set here stays for the tests that
// follow.
test('a cleared betslip opens on its first tab, and keeps what the player chose about odds', () => {
  setOddsPreference('acceptAll');
  setActiveTab('parlays');
  clearAll();
  expect(betslipStore$.peek()).toMatchObject({ activeTab: 'straights', oddsPreference: 'acceptAll' });
});

// The store observes the jurisdiction and follows it synchronously, so nothing has to be flushed
// between setting and reading.
test('the currency follows the jurisdiction', () => {
  jurisdiction$.jurisdictionCode.set('on');
  expect(betslipStore$.currency.get()).toBe('CAD');
  jurisdiction$.jurisdictionCode.set('ms');
  expect(betslipStore$.currency.get()).toBe('USD');
});

// The last column is the first argument that bet building is called with, or `undefined` where it
// isn't called.
test.each([
  ['another segment nothing is priced again', () => setSegment('parlay'), undefined],
  ['the segment of round robins it is, at once', () => setSegment('roundRobins'), 'immediate'],
  ['one selection of two gone it is, in a moment', () => removeSelection('a'), 'debounced'],
  ['both gone there is nothing to price', () => removeSelections(['a', 'b']), undefined],
  ['no suspended ones to take off nothing happens', () => removeSuspendedSelections(), undefined],
])('with %s', async (_what, change, trigger) => {
  addSelections([input('a'), input('b')]);
  // Adding the two selections may itself ask for a quote. That is let through first and then
  // cleared from the spy, so that only the calls caused by `change` count.
  await jest.advanceTimersByTimeAsync(0);
  const ask = jest.mocked(betBuildingService.initiateBetBuildingRequest).mockClear();
  change();
  await jest.advanceTimersByTimeAsync(0);
  expect(ask.mock.calls[0]?.[0]).toBe(trigger);
});
