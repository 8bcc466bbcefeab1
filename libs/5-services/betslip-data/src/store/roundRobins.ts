/*
 * Edits the stakes of the round robins on the betslip. The setters for a stake, a win and a key go
 * through one helper, which finds the bet by its type and merges in the amounts worked out for it.
 */
import type { NumpadInputEvent } from '../math';
import { amountsForKey, amountsForStake, amountsForWin } from './amounts';
import { betslipStore$ } from './betslipStore';
import type { RoundRobinModel } from './models';

function patchRoundRobin(type: string, change: (roundRobin: RoundRobinModel) => Partial<RoundRobinModel>): void {
  const { roundRobins } = betslipStore$;
  // Mapping always makes a new array, so without this check an unknown type would still write to
  // the store.
  if (!roundRobins.peek().some((roundRobin) => roundRobin.type === type)) return;
  roundRobins.set(roundRobins.peek().map((bet) => (bet.type === type ? { ...bet, ...change(bet) } : bet)));
}

/** The stake is per line. */
export const setRoundRobinWagerString = (type: string, text: string): void =>
  patchRoundRobin(type, (roundRobin) => amountsForStake(roundRobin, text));

export const setRoundRobinWinString = (type: string, text: string): void =>
  patchRoundRobin(type, (roundRobin) => amountsForWin(roundRobin, text));

export const updateRoundRobinWager = (type: string, input: NumpadInputEvent): void =>
  patchRoundRobin(type, (roundRobin) => amountsForKey(roundRobin, input));

export const resetRoundRobins = (): void => betslipStore$.roundRobins.set([]);
