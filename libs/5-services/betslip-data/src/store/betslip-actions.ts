import { clearPendingUpsellTracking } from '@varantis/core-analytics';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import { batch } from '@varantis/state';

import * as bonuses from '../bonuses/operations';
import type { BetKind } from '../bonuses/rules';
import { isWagerTaxEnabled } from '../preferences/isWagerTaxEnabled';
import { NO_AMOUNTS } from './amounts';
import {
  betslipStore$,
  peekBets,
  resetBetslipStateId,
  resetUI,
  setFullBetslipSegment,
  setMaxSelectionsAlertPending,
} from './betslipStore';
import * as flex from './flex';
import { syncAllLegsFromStraights } from './legs';
import type { BetslipBonus, BetslipPrice, BetslipSegment, FreebetToken, ParlayModel } from './models';
import * as parlays from './parlays';
import { agreeToChanges } from './pendingChange';
import { placeWagerStore$ } from './placeWagerStore';
import { addition, awaitQuote, forgetQuotes, requestQuote, withQuotes } from './requestQuote';
import * as roundRobins from './roundRobins';
import * as straights from './straights';
import * as teaser from './teaser';

// How the rest of the app changes the betslip. Each action changes the store, resets what the change
// makes invalid, and has the betslip priced again.

export const MAX_BETSLIP_SELECTIONS = 25;

/** A cash stake stays; a free bet or reward credits were chosen for the parlay as it was. */
const isCashBet = ({ freebetTokens, rewardCreditsStakePerLine }: ParlayModel) =>
  !freebetTokens?.selectedToken && !(rewardCreditsStakePerLine > 0);

function resetStakesOnAdd(): void {
  for (const { id } of betslipStore$.parlays.peek().filter((parlay) => !isCashBet(parlay))) {
    parlays.patchParlay(id, () => NO_AMOUNTS);
  }
  const { roundRobins: bets } = betslipStore$;
  // One more selection makes more lines, each of which would take the stake.
  bets.set(bets.peek().map((roundRobin) => ({ ...roundRobin, ...NO_AMOUNTS })));
}

/** Bets with a bonus, a free bet or credits. */
export function countOffers(): number {
  const { straights: singles, parlays: combined, teaser: teased } = peekBets();
  return [...singles, ...combined, teased].filter((bet) => bet && bonuses.hasAnythingApplied(bet)).length;
}

/** Every change of selections that leaves some on the betslip ends here. */
function onSelectionsChanged(isByPlayer = true): void {
  const before = countOffers();
  bonuses.clearNonPersistentBonusesOnSelectionChange(true);
  const hasLost = countOffers() < before;
  // What the feed takes off doesn't answer for a bonus that went before.
  if (hasLost || isByPlayer) betslipStore$.lostOffer.set(hasLost ? 'selections' : null);
  if (isByPlayer) agreeToChanges();
}

/** The last selection has gone: what comes next is a new betslip. */
function onEmptied(): void {
  parlays.resetParlays();
  roundRobins.resetRoundRobins();
  teaser.resetTeaser();
  flex.clearFlexCaches();
  betslipStore$.assign({
    isBetBuildingLoading: false,
    pendingTaxRecalculation: false,
    pendingFlexAutoEnable: false,
    pendingPriceOrLineChange: false,
    multiLineAvailable: false,
    betDetailsHasError: false,
    errors: undefined,
  });
  resetBetslipStateId();
  forgetQuotes();
}

const isEmpty = () => betslipStore$.straights.peek().length === 0;

/** Also after a login, which brings bonuses, or when the device is online again. */
export const refreshBetBuilding = (): void => {
  if (!isEmpty()) awaitQuote();
};

/** Adds all or, beyond the limit, none. */
export function addSelections(inputs: readonly SelectionInput[], isFlex = false): void {
  if (betslipStore$.straights.peek().length + inputs.length > MAX_BETSLIP_SELECTIONS) {
    setMaxSelectionsAlertPending(true);
    return;
  }
  addition.startedAt = performance.now();
  batch(() => {
    straights.addSelections(inputs);
    if (isFlex) betslipStore$.pendingFlexAutoEnable.set(true);
    resetStakesOnAdd();
    onSelectionsChanged();
    awaitQuote();
  });
}

export const addSelection = (input: SelectionInput): void => addSelections([input]);

/** Takes selections off, and their legs with them. Returns whether that leaves something to price. */
function takeOff(selectionIds: readonly string[]): boolean {
  if (!selectionIds.some(straights.hasSelection)) return false;
  straights.remove(selectionIds);
  if (isEmpty()) onEmptied();
  else syncAllLegsFromStraights(betslipStore$.straights.peek(), selectionIds);
  return !isEmpty();
}

/** What the feed takes off answers no question about the others. */
export const removeSelections = (selectionIds: readonly string[], isByPlayer = true): void =>
  batch(() => {
    if (!takeOff(selectionIds)) return;
    onSelectionsChanged(isByPlayer);
    // Until then the other bets show what they came to with the selection.
    betslipStore$.isBetBuildingLoading.set(true);
    requestQuote('debounced');
  });

export const removeSelection = (selectionId: string): void => removeSelections([selectionId]);

/** Returns their ids. A change of price that waits for the player's acceptance goes on waiting. */
export function removeSuspendedSelections(): string[] {
  const suspended = betslipStore$.straights.peek().filter(({ isSuspended }) => isSuspended);
  const selectionIds = suspended.map(({ selectionId }) => selectionId);
  batch(() => {
    if (takeOff(selectionIds)) awaitQuote();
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

/** Takes off selections that are done with. Those that were added since stay, without what was staked on them together. */
export function clearBetsOn(selectionIds: readonly string[]): void {
  if (betslipStore$.straights.peek().every(({ selectionId }) => selectionIds.includes(selectionId))) return clearAll();
  // The betslip is another one by now.
  if (!selectionIds.some(straights.hasSelection)) return;
  batch(() => {
    parlays.resetParlays();
    roundRobins.resetRoundRobins();
    teaser.resetTeaser();
    removeSelections(selectionIds);
  });
}

export const clearPlaced = (): void => clearBetsOn(placeWagerStore$.pressedSelectionIds.peek());

/** Not so when a lost bet is found while the next one is being made. */
export const holdsPlaced = (): boolean => placeWagerStore$.pressedSelectionIds.peek().some(straights.hasSelection);

/** The tax shown is that of the last quote, so it counts as unknown until the next. */
function requestQuoteOfTax(trigger: 'immediate' | 'debounced'): void {
  if (isWagerTaxEnabled()) betslipStore$.pendingTaxRecalculation.set(true);
  requestQuote(trigger);
}

/** Round robins, the teaser's stake and what the player put on the straights are priced only while they show. */
export function setSegment(segment: BetslipSegment): void {
  const { fullBetslipSegment, straights: models, teaser: offered } = betslipStore$;
  const segments = [fullBetslipSegment.peek(), segment];
  setFullBetslipSegment(segment);
  const isUnpriced =
    segments.includes('roundRobins') ||
    (segment === 'teasers' && (offered.peek()?.wager ?? 0) > 0) ||
    (segment === 'straight' && models.peek().some(bonuses.hasAnythingApplied));
  if (isEmpty() || !isUnpriced) return;
  // They are on offer only while they show.
  if (segment === 'roundRobins') betslipStore$.isBetBuildingLoading.set(true);
  requestQuoteOfTax('immediate');
}

/**
 * Makes an action of an operation that changes a stake. Fields and the betslip's numpad write whole texts (`set…String`,
 * called by `numpad/stakeEntry.ts` in betslip-ui), and "Place Bet" says when they are less than the least stake.
 * The `update…Wager` take a single key, and check the least stake themselves; no screen calls them.
 */
const typing =
  <A extends unknown[]>(operation: (...args: A) => void) =>
  (...args: A): void => {
    operation(...args);
    requestQuoteOfTax('debounced');
  };

export const setStraightWagerString = typing(straights.setWagerString);
export const setStraightWinString = typing((selectionId: string, text: string) => {
  straights.setWinString(selectionId, text);
  withQuotes(({ trackPayoutInputChange }) => trackPayoutInputChange({ value: text, selectionId }));
});
export const updateStraightWager = typing(straights.updateWager);
export const setParlayWagerString = typing(parlays.setParlayWagerString);
export const setParlayWinString = typing(parlays.setParlayWinString);
export const updateParlayWager = typing(parlays.updateParlayWager);
export const setRoundRobinWagerString = typing(roundRobins.setRoundRobinWagerString);
export const setRoundRobinWinString = typing(roundRobins.setRoundRobinWinString);
export const updateRoundRobinWager = typing(roundRobins.updateRoundRobinWager);
export const setTeaserWagerString = typing(teaser.setTeaserWagerString);
export const setTeaserWinString = typing(teaser.setTeaserWinString);
export const updateTeaserWager = typing(teaser.updateTeaserWager);

export function setTeaserLevel(level: number): void {
  teaser.setTeaserLevel(level);
  refreshBetBuilding();
}

/** Takes another line of the market for a selection: "buying points". Only a quote tells what that makes of a parlay. */
export function selectAltLine(selectionId: string, requestedLine: number, price: BetslipPrice): void {
  straights.selectAltLine(selectionId, requestedLine, price);
  refreshBetBuilding();
}

/** Back to the main line, also from a chosen one that the market no longer has. */
export function resetAltLine(selectionId: string): void {
  straights.resetAltLine(selectionId);
  refreshBetBuilding();
}

/** The teaser is the only one of its kind, so its id doesn't matter. */
type BonusTarget = Exclude<BetKind, 'roundRobin'>;

export function applyBonus(betId: string, bonus: BetslipBonus, kind: BonusTarget): void {
  if (kind === 'straight') bonuses.applyBonusToStraight(betId, bonus);
  else if (kind === 'parlay') bonuses.applyBonusToParlay(betId, bonus);
  else bonuses.applyBonusToTeaser(bonus);
  betslipStore$.lostOffer.set(null);
  requestQuote('immediate');
}

export function applyFreebet(betId: string, token: FreebetToken, kind: BonusTarget): void {
  if (kind === 'straight') bonuses.applyFreebetToStraight(betId, token);
  else if (kind === 'parlay') bonuses.applyFreebetToParlay(betId, token);
  else bonuses.applyFreebetToTeaser(token);
  betslipStore$.lostOffer.set(null);
  requestQuote('immediate');
}

/** Nothing happens below a hundred credits, nor on a teaser. */
export function applyRewardCredits(betId: string, credits: number, kind: BonusTarget): void {
  if (kind === 'straight') bonuses.applyRewardCreditsToStraight(betId, credits);
  else if (kind === 'parlay') bonuses.applyRewardCreditsToParlay(betId, credits);
  requestQuote('immediate');
}

export function clearBonuses(
  betId: string,
  kind: BonusTarget,
  options: Omit<bonuses.ClearOptions, 'resetWager'> = {},
): void {
  if (kind === 'straight') bonuses.clearStraightBonuses(betId, options);
  else if (kind === 'parlay') bonuses.clearParlayBonuses(betId, options);
  else bonuses.clearTeaserBonuses();
  requestQuote('immediate');
}

export function clearAllBonuses(options: { forceClear?: boolean } = {}): void {
  bonuses.clearAllBonusesAndRewards(options);
  if (!isEmpty()) requestQuote('immediate');
}

/** Switched on, flex takes all bonuses with it: they were offered for the bets as they were. */
export function toggleFlexParlay(parlayId: string): void {
  const wasEnabled = parlays.getParlay(parlayId)?.flex?.enabled ?? false;
  batch(() => {
    flex.toggleFlex(parlayId);
    if (!wasEnabled) {
      const hasOffer = countOffers() > 0;
      bonuses.clearAllBonusesAndRewards();
      betslipStore$.lostOffer.set(hasOffer ? 'flex' : null);
    }
    awaitQuote();
  });
}

export const updateFlexSliderPosition = (parlayId: string, position: number): void =>
  flex.setFlexSliderPosition(parlayId, position);

/** The player saw the new prices and lines, and bets at them. */
export const acceptPriceChanges = (): void => batch(agreeToChanges);

/** After an amount was typed: the bet can be placed as it is, while the figures that follow from it are brought up to date. */
export const refreshAmounts = (): void => {
  if (!isEmpty()) requestQuoteOfTax('immediate');
};

/** After a push that changed a price or a line. */
export const triggerDiffusionRebuild = (): void => requestQuote('diffusion');

/** By bonus id: how its boost grows with the legs. */
export const setBoostLadders = (ladders: Record<string, unknown>): void => betslipStore$.boostLadders.set(ladders);
