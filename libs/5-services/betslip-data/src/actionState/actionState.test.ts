/*
 * Drives the real stores and watches the place-bet button follow them without being told. An
 * observer writes down what the button shows, and the after helper makes one change and returns
 * the last entry. The steps build on each other: signing in, identity, cool-off, changed prices
 * and stakes each start from the state the previous ones left.
 */
import { authState, AuthStatus } from '@varantis/core-auth';
import { Kyc } from '@varantis/core-kyc/store';
import { setSafeguardRunning } from '@varantis/platform';
import { observe } from '@varantis/state';

import { betslipStore$, setCoolOffActive } from '../store';
import { placeBetButtonInfo$ } from '.';

const identity = (status: string) => Kyc.setResult({ status } as never);
const bet = { selectionId: 'home', wager: 5, payout: 5, bettable: true, isSuspended: false };

it('follows the player, their checks and the betslip by itself', () => {
  // Parentheses around a text mark the button as disabled.
  const shown: string[] = [];
  betslipStore$.straights.set([bet as never]);
  // Keeps the account unchecked until this safeguard is reported as running further down.
  setSafeguardRunning('known identity status', false);
  observe(() => {
    const { text, disabled } = placeBetButtonInfo$.get();
    shown.push(disabled ? `(${text})` : text);
  });
  // Emptying the record each time means that a change which redraws nothing gives undefined, not
  // an old text.
  const after = (change: () => void) => {
    change();
    return shown.splice(0).at(-1);
  };

  expect(after(() => {})).toBe('Log In');
  // Not a single bet before the player's identity is known.
  expect(after(() => authState.status.set(AuthStatus.AUTHENTICATED))).toBe('(Place Bet)');
  expect(placeBetButtonInfo$.get().description).toBe("We're checking your account...");
  // Identity comes before the account checks, so the player gets a way out although the safeguard
  // is not running yet.
  expect(after(() => identity('awaiting-docs'))).toBe('Confirm Identity');
  identity('approved');
  expect(after(() => setSafeguardRunning('known identity status', true))).toBe('Place Bet');
  expect(after(() => setCoolOffActive(true))).toBe('(Place Bet)');
  expect(after(() => setCoolOffActive(false))).toBe('Place Bet');

  expect(after(() => betslipStore$.pendingPriceOrLineChange.set(true))).toBe('Accept & Place Bet');
  expect(after(() => betslipStore$.isBetBuildingLoading.set(true))).toBe('(Place Bet)');
  betslipStore$.isBetBuildingLoading.set(false);
  // With no stake there is nothing to place, but the changes can still be accepted.
  expect(after(() => betslipStore$.straights.set([{ ...bet, wager: 0 } as never]))).toBe('Accept Changes');
  betslipStore$.pendingPriceOrLineChange.set(false);

  // A failed quote leaves old prices; a remark about a bonus does not.
  betslipStore$.straights.set([{ ...bet, wager: 0.05 } as never]);
  expect(placeBetButtonInfo$.get()).toMatchObject({ disabled: true, description: 'The minimum wager is $0.10' });
  // The 99 cents are above the minimum wager, so the 99 credits alone disable the button.
  betslipStore$.straights.set([{ ...bet, wager: 0.99, rewardCreditsStakePerLine: 99 } as never]);
  expect(placeBetButtonInfo$.get()).toMatchObject({ disabled: true, description: 'Bet at least 100 Reward Credits' });
  betslipStore$.straights.set([bet as never]);
  betslipStore$.assign({ betDetailsHasError: true, errors: [{ errorStatus: 'INFO' }] });
  expect(placeBetButtonInfo$.get().disabled).toBe(false);
  betslipStore$.errors.set([{ errorStatus: 'ERROR' }]);
  expect(placeBetButtonInfo$.get().disabled).toBe(true);
});
