import { clearPendingUpsellTracking } from '@varantis/core-analytics';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import { batch } from '@varantis/state';

import {
  betslipStore$,
  resetBetslipStateId,
  resetUI,
  setMaxSelectionsAlertPending,
  setPendingPriceOrLineChange,
} from './betslipStore';
import type { ParlayModel } from './models';
import * as straights from './straights';

export const MAX_BETSLIP_SELECTIONS = 25;

const NO_STAKE = { wager: 0, payout: 0, userEnteredWagerString: '' };

/** A cash stake stays; a free bet or reward credits were chosen for the parlay as it was. */
function withCashStakeOnly(parlay: ParlayModel): ParlayModel {
  const isCash = !parlay.freebetTokens?.selectedToken && !(parlay.rewardCreditsStakePerLine > 0);
  return isCash ? parlay : { ...parlay, ...NO_STAKE };
}

function resetStakesOnAdd(): void {
  const { parlays, superParlay, roundRobins } = betslipStore$;
  parlays.set(parlays.peek().map(withCashStakeOnly));
  const current = superParlay.peek();
  if (current) superParlay.set(withCashStakeOnly(current));
  // One more selection makes more lines, each of which would take the stake.
  roundRobins.set(roundRobins.peek().map((roundRobin) => ({ ...roundRobin, ...NO_STAKE })));
}

/** Every change of selections that leaves some on the betslip ends here. */
function onSelectionsChanged(): void {
  setPendingPriceOrLineChange(false);
}

/** The last selection has gone: what comes next is a new betslip. */
function onEmptied(): void {
  betslipStore$.assign({
    parlays: [],
    superParlay: null,
    roundRobins: [],
    teaser: undefined,
    isBetBuildingLoading: false,
    pendingFlexAutoEnable: false,
  });
  resetBetslipStateId();
}

/** Adds all or, beyond the limit, none. */
export function addSelections(inputs: readonly SelectionInput[], isFlex = false): void {
  if (betslipStore$.straights.peek().length + inputs.length > MAX_BETSLIP_SELECTIONS) {
    setMaxSelectionsAlertPending(true);
    return;
  }
  batch(() => {
    straights.addSelections(inputs);
    if (isFlex) betslipStore$.pendingFlexAutoEnable.set(true);
    resetStakesOnAdd();
    onSelectionsChanged();
  });
}

export const addSelection = (input: SelectionInput): void => addSelections([input]);

export function removeSelections(selectionIds: readonly string[]): void {
  batch(() => {
    straights.remove(selectionIds);
    if (betslipStore$.straights.peek().length === 0) onEmptied();
    else onSelectionsChanged();
  });
}

export const removeSelection = (selectionId: string): void => removeSelections([selectionId]);

/** Returns their ids. A change of price that waits for the player's acceptance goes on waiting. */
export function removeSuspendedSelections(): string[] {
  const suspended = betslipStore$.straights.peek().filter(({ isSuspended }) => isSuspended);
  const selectionIds = suspended.map(({ selectionId }) => selectionId);
  if (selectionIds.length === 0) return selectionIds;
  batch(() => {
    straights.remove(selectionIds);
    if (betslipStore$.straights.peek().length === 0) onEmptied();
  });
  return selectionIds;
}

export function clearAll(): void {
  batch(() => {
    straights.resetStraights();
    resetUI();
    onEmptied();
  });
  clearPendingUpsellTracking();
}
