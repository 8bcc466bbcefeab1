/*
 * Drives the button through the shared store and checks which presses reach onAction. The pattern
 * is the same throughout: render a slip, let time pass, change the slip, press. Time moves only
 * through jest.advanceTimersByTime, which needs fake timers. The store outlives a test, so what
 * one leaves there is still set in the next unless it is assigned again.
 */
import { AuthStatus, authState } from '@varantis/core-auth';
import { betslipStore$, type BetslipState } from '@varantis/betslip-data/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fixture, price, straight } from '../gallery/fixtures';
import { PlaceBetButton } from './PlaceBetButton';

const bet = straight('lions', { wager: 5, payout: 4.55 });
/**
 * The new price and the pending flag arrive in one assignment, so the button never shows one
 * without the other.
 */
const moveTo = (decimal: number) =>
  act(() => {
    void betslipStore$.assign({
      pendingPriceOrLineChange: true,
      straights: [{ ...bet, odds: price('', decimal, '') }],
    });
  });
const press = () => fireEvent.press(screen.getByTestId('place-bet'));

/**
 * The slip is spread last, so that a case can override the pending flag and the odds preference.
 * The segment isn't reset here.
 */
function renderButton(slip: Partial<BetslipState> = { straights: [bet] }) {
  const onAction = jest.fn();
  authState.status.set(AuthStatus.AUTHENTICATED);
  betslipStore$.assign({ pendingPriceOrLineChange: false, oddsPreference: 'notYetSelected', ...slip });
  render(<PlaceBetButton onAction={onAction} />);
  return onAction;
}

it('a bet is placed, and changed odds are accepted, only by a press that can have been meant for that', () => {
  const onAction = renderButton();
  press();
  expect(onAction).not.toHaveBeenCalled();
  // A press counts from 400 ms on, for a new button as for new odds.
  act(() => jest.advanceTimersByTime(400));
  press();
  expect(onAction.mock.calls).toEqual([['placeBet']]);

  moveTo(1.8);
  press();
  act(() => jest.advanceTimersByTime(399));
  // Nor does it accept the next price, unread as well.
  moveTo(1.7);
  // The second price starts the wait anew: 798 ms after the first move, but 399 after the last,
  // the press is still dropped. One more millisecond lets it through.
  act(() => jest.advanceTimersByTime(399));
  press();
  expect(onAction).toHaveBeenCalledTimes(1);

  act(() => jest.advanceTimersByTime(1));
  press();
  expect(onAction).toHaveBeenLastCalledWith('acceptAndPlaceBet');

  // The old odds are back just before the finger lands.
  act(() => betslipStore$.pendingPriceOrLineChange.set(false));
  // The button has turned from accepting to placing, which is another question, so the count stays
  // at 2.
  press();
  expect(onAction).toHaveBeenCalledTimes(2);
});

it('odds that never rest are accepted once they have been seen to move', () => {
  const onAction = renderButton();
  const moveFor = (ms: number) => {
    // Steps of 250 ms give no price the 400 it takes to be read, so only long movement can let a
    // press through. For 750 ms the prices are 1.5, 1.525 and 1.55.
    for (let passed = 0; passed < ms; passed += 250) {
      moveTo(1.5 + passed / 10_000);
      act(() => jest.advanceTimersByTime(250));
    }
  };
  // The button comes to rest first, so that the movement is counted from the first move and not
  // from the mount.
  act(() => jest.advanceTimersByTime(5000));
  moveFor(750);
  press();
  expect(onAction).not.toHaveBeenCalled();
  // Makes 750 + 1500 = 2250 ms of movement, past the 2000 that the button asks for.
  moveFor(1500);
  press();
  expect(onAction).toHaveBeenCalledWith('acceptAndPlaceBet');

  // At rest again, the next odds have to be read.
  act(() => jest.advanceTimersByTime(2000));
  moveTo(1.4);
  press();
  expect(onAction).toHaveBeenCalledTimes(1);
});

const [flexible, flexed] = fixture.parlays;
/**
 * The legs are set here so that a case can take one out while the rest of the parlay stays equal.
 */
const parlay = { ...flexible!, legs: ['a', 'b', 'c'].map((selectionId) => ({ selectionId, included: true })) };
const repriced = { ...parlay, odds: price('', 1.2, '') };
const [pairs] = fixture.roundRobins;
const threes = { ...pairs!, type: '3', bettable: true, isSuspended: false };
const two = [straight('a', { wager: 5 }), straight('b', { wager: 3 })];

// Each row holds a name, the segment, the slip as the player sees it, and the change that then
// comes in.
it.each<[string, BetslipState['fullBetslipSegment'], Partial<BetslipState>, Partial<BetslipState>]>([
  [
    'a parlay without one of its legs',
    'parlay',
    { parlays: [parlay] },
    { parlays: [{ ...parlay, legs: parlay.legs.map((leg, index) => ({ ...leg, included: index > 0 })) }] },
  ],
  ['a parlay at another price than its legs explain', 'parlay', { parlays: [parlay] }, { parlays: [repriced] }],
  [
    'multiples at another price, after the question about their legs',
    'roundRobins',
    { roundRobins: [{ ...pairs!, bettable: true }], pendingPriceOrLineChange: true },
    { roundRobins: [{ ...pairs!, bettable: true, odds: repriced.odds }] },
  ],
  ['a parlay that is no longer flexible', 'parlay', { parlays: [flexed!] }, { parlays: [flexible!] }],
  [
    'a stake that counts again',
    'roundRobins',
    {
      roundRobins: [
        { ...pairs!, bettable: true },
        { ...threes, bettable: false, isSuspended: true },
      ],
    },
    { roundRobins: [{ ...pairs!, bettable: true }, threes] },
  ],
  ['one straight in place of two', 'straight', { straights: two }, { straights: two.slice(1) }],
  [
    'a bet where only changes could be accepted',
    'straight',
    { straights: [{ ...bet, hasError: true }], pendingPriceOrLineChange: true },
    { straights: [bet] },
  ],
])('what the feed has just made of a slip is not placed: %s', (_, fullBetslipSegment, before, after) => {
  betslipStore$.assign({ multiLineAvailable: true, fullBetslipSegment });
  const onAction = renderButton({ straights: two, ...before });
  // By now the button itself is old enough, so the press below can only be dropped because of the
  // change.
  act(() => jest.advanceTimersByTime(400));
  act(() => void betslipStore$.assign(after));
  press();
  expect(onAction).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(400));
  press();
  expect(onAction).toHaveBeenCalledTimes(1);
});

const unstaked = [straight('lions'), straight('tigers')];

// The opposite of the table above: here the press right after the change has to count. A bet
// without a stake may go off offer, since only staked bets are watched for that. Typed amounts
// aren't watched either, and with "acceptAll" a parlay's new price isn't part of what the press
// agrees to.
it.each<[string, Partial<BetslipState>, Partial<BetslipState>, string]>([
  [
    'has typed a stake, whatever becomes of bets without one',
    { straights: unstaked },
    { straights: [bet, straight('tigers', { bettable: false })] },
    'placeBet',
  ],
  [
    'has typed a stake beside changed odds',
    { straights: unstaked, pendingPriceOrLineChange: true },
    { straights: [bet, unstaked[1]!] },
    'acceptAndPlaceBet',
  ],
  [
    'accepts all odds',
    { straights: two, parlays: [parlay], fullBetslipSegment: 'parlay', oddsPreference: 'acceptAll' },
    { parlays: [repriced] },
    'placeBet',
  ],
])('no press is lost on whoever %s', (_, before, after, action) => {
  // The segment is named because the cases above leave theirs in the store; a row can still
  // override it.
  const onAction = renderButton({ fullBetslipSegment: 'straight', ...before });
  act(() => jest.advanceTimersByTime(400));
  act(() => void betslipStore$.assign(after));
  press();
  expect(onAction).toHaveBeenCalledWith(action);
});
