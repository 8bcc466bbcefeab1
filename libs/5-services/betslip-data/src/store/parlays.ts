/*
 * Reads and changes the parlays held in betslipStore$. The setters for one parlay go through
 * patchParlay, which puts a new record in place of the old one and leaves the others untouched,
 * while the amounts functions work out how stake, win and odds follow from each other. setParlays
 * replaces the whole list, as a merged quote does.
 */
import type { NumpadInputEvent } from '../math';
import { amountsForKey, amountsForOdds, amountsForStake, amountsForWin } from './amounts';
import { betslipStore$ } from './betslipStore';
import type { BetslipPrice, ParlayModel } from './models';

/** A merge or a new price never overwrites a win that the player is typing. */
export function isTypingWinOf(betId: string): boolean {
  const target = betslipStore$.activeEditingTarget.peek();
  return target?.id === betId && target.field === 'win';
}

/** Its legs stand in groups, some of which are same-game parlays. */
export const isSuperParlay = ({ betLegs }: ParlayModel): boolean => Boolean(betLegs?.length);

/** All legs are of one event. */
export const isSGP = ({ parlayType, sgpCorrelationId }: ParlayModel): boolean =>
  parlayType === 'BYO' || Boolean(sgpCorrelationId);

export const getParlay = (parlayId: string): ParlayModel | undefined =>
  betslipStore$.parlays.peek().find(({ id }) => id === parlayId);

/** Replaces the list. The super parlay goes first. */
export function setParlays(parlays: readonly ParlayModel[]): void {
  const superParlay = parlays.find(isSuperParlay);
  // Compared by reference, so only the first super parlay moves to the front; the rest keep their
  // order.
  const others = parlays.filter((parlay) => parlay !== superParlay);
  betslipStore$.parlays.set(superParlay ? [superParlay, ...others] : others);
}

/** Changes one parlay. An unknown id changes nothing. */
export function patchParlay(
  parlayId: string,
  change: (parlay: ParlayModel) => Partial<ParlayModel> | undefined,
): ParlayModel | undefined {
  const current = getParlay(parlayId);
  const changes = current && change(current);
  // Also taken when change returns undefined: the list is not set, so nothing is redrawn.
  if (!changes) return undefined;
  const changed = { ...current, ...changes };
  const { parlays } = betslipStore$;
  // Finds the record by reference. A change callback must therefore only return its changes: if it
  // replaced this parlay in the store itself, nothing would match here and its result would be
  // lost.
  parlays.set(parlays.peek().map((parlay) => (parlay === current ? changed : parlay)));
  return changed;
}

/**
 * Only computes the changes; the caller has to apply them. A win that is being typed is left as it
 * is.
 */
export const parlayPricedAt = (parlay: ParlayModel, odds: BetslipPrice | undefined): Partial<ParlayModel> =>
  amountsForOdds(parlay, odds, isTypingWinOf(parlay.id));

export const setParlayWagerString = (parlayId: string, text: string): void =>
  void patchParlay(parlayId, (parlay) => amountsForStake(parlay, text));

export const setParlayWinString = (parlayId: string, text: string): void =>
  void patchParlay(parlayId, (parlay) => amountsForWin(parlay, text));

export const updateParlayWager = (parlayId: string, input: NumpadInputEvent): void =>
  void patchParlay(parlayId, (parlay) => amountsForKey(parlay, input));

/**
 * Touches the credits alone: the cash stake and the payout stay as they were.
 */
export const setRewardCreditsForParlay = (parlayId: string, credits: number): void =>
  void patchParlay(parlayId, () => ({ rewardCreditsStakePerLine: credits }));

export const clearRewardCreditsForParlay = (parlayId: string): void => setRewardCreditsForParlay(parlayId, 0);

export const resetParlays = (): void => setParlays([]);
