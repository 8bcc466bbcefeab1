import { batch } from '@varantis/state';

import type { NumpadInputEvent } from '../math';
import { amountsForKey, amountsForOdds, amountsForStake, amountsForWin } from './amounts';
import { betslipStore$ } from './betslipStore';
import type { BetslipPrice, ParlayModel } from './models';
import { selectParlays } from './selectors';

/** A merge or a new price never overwrites a win that the player is typing. */
export function isTypingWinOf(betId: string): boolean {
  const target = betslipStore$.activeEditingTarget.peek();
  return target?.id === betId && target.field === 'win';
}

export const isSuperParlay = ({ betLegs }: ParlayModel): boolean => (betLegs?.length ?? 0) > 0;

/** Each parlay once, the super parlay first. */
export const peekParlays = (): ParlayModel[] =>
  selectParlays({ parlays: betslipStore$.parlays.peek(), superParlay: betslipStore$.superParlay.peek() });

export const getParlay = (parlayId: string): ParlayModel | undefined => peekParlays().find(({ id }) => id === parlayId);

/** Replaces the list. Of the super parlay the store holds two copies, which stay alike. */
export function setParlays(parlays: ParlayModel[]): void {
  batch(() => {
    betslipStore$.parlays.set(parlays);
    betslipStore$.superParlay.set(parlays.find(isSuperParlay) ?? null);
  });
}

/** Changes one parlay, in both places if it is the super parlay. An unknown id changes nothing. */
export function patchParlay(
  parlayId: string,
  change: (parlay: ParlayModel) => Partial<ParlayModel> | undefined,
): ParlayModel | undefined {
  const current = getParlay(parlayId);
  const changes = current && change(current);
  if (!changes) return undefined;
  const changed = { ...current, ...changes };
  const { parlays, superParlay } = betslipStore$;
  batch(() => {
    if (superParlay.peek()?.id === parlayId) superParlay.set(changed);
    parlays.set(parlays.peek().map((parlay) => (parlay.id === parlayId ? changed : parlay)));
  });
  return changed;
}

export const parlayPricedAt = (parlay: ParlayModel, odds: BetslipPrice | undefined): Partial<ParlayModel> =>
  amountsForOdds(parlay, odds, isTypingWinOf(parlay.id));

export const setParlayWagerString = (parlayId: string, text: string): void =>
  void patchParlay(parlayId, (parlay) => amountsForStake(parlay, text));

export const setParlayWinString = (parlayId: string, text: string): void =>
  void patchParlay(parlayId, (parlay) => amountsForWin(parlay, text));

export const updateParlayWager = (parlayId: string, input: NumpadInputEvent): void =>
  void patchParlay(parlayId, (parlay) => amountsForKey(parlay, input));

export const setRewardCreditsForParlay = (parlayId: string, credits: number): void =>
  void patchParlay(parlayId, () => ({ rewardCreditsStakePerLine: credits }));

export const clearRewardCreditsForParlay = (parlayId: string): void => setRewardCreditsForParlay(parlayId, 0);

export const resetParlays = (): void => setParlays([]);
