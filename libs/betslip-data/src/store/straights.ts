/*
 * Keeps the betslip's list of straights: builds a model from a selection's input, looks one up by
 * id, and adds, removes or clears them. The array in `betslipStore$.straights` is the one shared
 * state, and a change puts a new array in its place instead of altering the old one. Adding relies
 * on ids being unique in that array, which is also why a lookup can stop at the first match.
 */
import { removePipes } from '@varantis/sportsbook-shared/api';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';

import { betslipStore$ } from './betslipStore';
import type { StraightModel } from './models';

// These operations change `straights` and nothing else. Outside this library use the actions of the
// same names, which also see to the bets that are built from the straights.

const displayName = (name: string | undefined) => removePipes(name).trim();

/**
 * A requested line's price wins over the main one. With the main line -3.5 at price A and a
 * requested -2.5 at price B, `odds` becomes B and `originalPrice` keeps A. Without a requested
 * line, `originalPrice` stays undefined. The test is `== null`, so a requested line of 0 still
 * counts as one.
 */
export function createSelectionModel(input: SelectionInput, addedIndex: number): StraightModel {
  return {
    selectionId: input.selectionId,
    marketId: input.marketId,
    eventId: input.eventId,
    selectionType: input.selectionType,
    odds: input.requestedLinePrice ?? input.odds,
    bettable: true,
    isSuspended: false,
    suspensions: [],
    wager: 0,
    payout: 0,
    userEnteredWagerString: '',
    userEnteredWinString: '',
    hasMovingLines: input.hasMovingLines ?? false,
    addedIndex,
    priceChangeDirection: 'none',
    rewardCreditsStakePerLine: 0,
    betWithRewardCreditsAllowed: false,
    eachWay: false,
    line: input.line,
    requestedLine: input.requestedLine,
    requestedLinePrice: input.requestedLinePrice,
    originalPrice: input.requestedLine == null ? undefined : input.odds,
    marketTopicCode: input.marketTopicCode,
    activeField: null,
    hasError: false,
    errorMessage: null,
    cashoutEligible: input.cashoutEligible ?? false,
    marketName: displayName(input.marketName),
    selectionName: displayName(input.selectionName),
    eventName: displayName(input.eventName),
    sportId: input.sportId,
    competitionId: input.competitionId,
    competitionName: input.competitionName,
    addSource: input.addSource,
    addSourceSecondaryTab: input.addSourceSecondaryTab,
    isInPlay: input.isInPlay,
    eventStarted: input.isInPlay ?? null,
    tradedInPlay: null,
    hidePrices: false,
    playerId: input.playerId ?? null,
    description: null,
    bonusButtonModel: null,
    liveScores: null,
    firstDetailCompetitor: null,
    secondDetailCompetitor: null,
    lastLineChanged: null,
    lastOddsChanged: null,
    modelChangeReason: null,
    numOfLines: 1,
    appliedTaxes: null,
    eventStartTime: input.eventStartTime ?? null,
  };
}

export const getStraight = (selectionId: string): StraightModel | undefined =>
  betslipStore$.straights.peek().find((straight) => straight.selectionId === selectionId);

export const hasSelection = (selectionId: string): boolean => getStraight(selectionId) !== undefined;

/** A selection is on the betslip once: an input whose id is there, or earlier in the list, is skipped. */
export function addSelections(inputs: readonly SelectionInput[]): void {
  // Kept untouched next to the growing copy: its length tells at the end whether anything was
  // added.
  const before = betslipStore$.straights.peek();
  const straights = [...before];
  for (const input of inputs) {
    // Looks in the growing copy, not in `before`, so that a second input with the same id is
    // caught within one call.
    if (straights.some(({ selectionId }) => selectionId === input.selectionId)) continue;
    // The length before the push is the index: with two straights there, two new ones get 2 and 3.
    straights.push(createSelectionModel(input, straights.length));
  }
  // When every input was skipped the old array stays, so nothing that watches it sees a change.
  // `remove` does the same for ids that are not on the slip.
  if (straights.length > before.length) betslipStore$.straights.set(straights);
}

export function remove(selectionIds: readonly string[]): void {
  const before = betslipStore$.straights.peek();
  const straights = before.filter(({ selectionId }) => !selectionIds.includes(selectionId));
  if (straights.length < before.length) betslipStore$.straights.set(straights);
}

export const resetStraights = (): void => betslipStore$.straights.set([]);
