import {
  clearRewardCreditsForParlay,
  clearRewardCreditsForSelection,
  refreshAmounts,
  setActiveField,
  setParlayWagerString,
  setParlayWinString,
  setRewardCreditsForParlay,
  setRewardCreditsForSelection,
  setRoundRobinWagerString,
  setRoundRobinWinString,
  setStraightWagerString,
  setStraightWinString,
  setTeaserWagerString,
  setTeaserWinString,
} from '@varantis/betslip-data';
import { computeTotalWinString } from '@varantis/betslip-data/bets';
import { dollarsToRc, rcToDollars } from '@varantis/betslip-data/bonuses';
import {
  amountText,
  applyAmountKey,
  cleanAmountText,
  type NumpadInputEvent,
  parseAmount,
  roundToCents,
} from '@varantis/betslip-data/math';
import { betslipStore$, type StraightModel } from '@varantis/betslip-data/store';
import { readTypedAmount } from '@varantis/platform';
import { batch, observable } from '@varantis/state';
import { getDecimalOdds } from '@varantis/ui/sbk/Odds';
import { findBet } from './bets';
import type { BetRef, StakeTarget } from './target';

const cashStraights = (straights: StraightModel[]) => straights.filter(({ selectedToken }) => !selectedToken);

/** What is typed as the win of all straights, while it is. */
const typedWinAll$ = observable<string | null>(null);

/** The stake that all straights share, and what they win together: never a figure that one of them has left. */
export const wagerAll$ = observable((): { wager: string; toWin: string } => {
  const straights = cashStraights(betslipStore$.straights.get());
  const typedWin = typedWinAll$.get();
  const wager = straights[0]?.userEnteredWagerString ?? '';
  const isShared = straights.every(({ userEnteredWagerString }) => userEnteredWagerString === wager);
  return {
    wager: isShared ? wager : '',
    toWin: typedWin ?? (isShared ? computeTotalWinString(straights) : ''),
  };
});

function stakeAll(text: string): void {
  typedWinAll$.set(null);
  batch(() => {
    for (const { selectionId, rewardCreditsStakePerLine } of cashStraights(betslipStore$.straights.peek())) {
      if (rewardCreditsStakePerLine > 0) clearRewardCreditsForSelection(selectionId);
      setStraightWagerString(selectionId, text);
    }
  });
}

/** The same stake on every straight, such that they win the amount together. */
function winAll(text: string): void {
  const straights = cashStraights(betslipStore$.straights.peek());
  const winPerDollar = straights.reduce((sum, { odds }) => sum + Math.max(0, getDecimalOdds(odds) - 1), 0);
  stakeAll(winPerDollar > 0 ? amountText(roundToCents(parseAmount(text) / winPerDollar)) : '');
  typedWinAll$.set(text);
}

const setters = {
  straight: { wager: setStraightWagerString, toWin: setStraightWinString },
  parlay: { wager: setParlayWagerString, toWin: setParlayWinString },
  roundRobin: { wager: setRoundRobinWagerString, toWin: setRoundRobinWinString },
  teaser: {
    wager: (_id: string, text: string) => setTeaserWagerString(text),
    toWin: (_id: string, text: string) => setTeaserWinString(text),
  },
  wagerAll: {
    wager: (_id: string, text: string) => stakeAll(text),
    toWin: (_id: string, text: string) => winAll(text),
  },
} satisfies Record<BetRef['betType'], Record<StakeTarget['field'], (id: string, text: string) => void>>;

function readAmount(target: StakeTarget): string | undefined {
  if (target.betType === 'wagerAll') return wagerAll$.peek()[target.field];
  const bet = findBet(target);
  return target.field === 'wager' ? bet?.userEnteredWagerString : bet?.userEnteredWinString;
}

const writeAmount = ({ betType, id, field }: StakeTarget, text: string) => setters[betType][field](id, text);

/** A key of the numpad. Without the bet it does nothing. */
export function pressKey(target: StakeTarget, input: NumpadInputEvent): void {
  const text = readAmount(target);
  if (text === undefined) return;
  const next = applyAmountKey(text, input);
  if (next !== text) writeAmount(target, next);
}

/** Typed or pasted into a text box. More digits than fit are refused: cut off, they would be another amount. */
export function typeAmount(target: StakeTarget, typed: string): void {
  const text = cleanAmountText(typed);
  if (parseAmount(text) !== parseAmount(typed)) return;
  if (text !== readAmount(target)) writeAmount(target, text);
}

/** Until `endEntry`, no quote overwrites what the player types. */
export function startEntry({ betType, id, field }: StakeTarget): void {
  if (betType === 'straight') setActiveField(id, field);
  else if (betType !== 'wagerAll') {
    betslipStore$.activeEditingTarget.set({ id, field: field === 'toWin' ? 'win' : 'wager' });
  }
}

export function endEntry(target: StakeTarget): void {
  if (target.betType === 'straight') setActiveField(target.id, null);
  else betslipStore$.activeEditingTarget.set(null);

  const text = readAmount(target);
  if (text === undefined) return;
  const { amount } = readTypedAmount(text);
  if (amount !== text) writeAmount(target, amount);
  typedWinAll$.set(null);
  // Its stake was only derived so far: the quote has to be for that stake.
  if (target.field === 'toWin') refreshAmounts();
}

/** The stake that shows is always that of the credits. */
export function stakeCredits({ betType, id }: BetRef, credits: number): void {
  batch(() => {
    if (betType === 'straight') {
      if (credits > 0) setRewardCreditsForSelection(id, credits);
      else clearRewardCreditsForSelection(id);
      setStraightWagerString(id, amountText(rcToDollars(credits)));
    } else if (betType === 'parlay') {
      if (credits > 0) setRewardCreditsForParlay(id, credits);
      else clearRewardCreditsForParlay(id);
      setParlayWagerString(id, amountText(rcToDollars(credits)));
    }
  });
}

const MAX_CREDIT_DIGITS = 10;

/** A key while credits are typed. More than are available becomes all that are. */
export function pressCreditsKey(bet: BetRef, input: NumpadInputEvent, available: number): void {
  const staked = findBet(bet)?.rewardCreditsStakePerLine;
  if (staked === undefined) return;
  const typed = staked === 0 ? '' : String(staked);
  switch (input.type) {
    case 'digit':
      if (typed.length < MAX_CREDIT_DIGITS) stakeCredits(bet, Math.min(available, Number(typed + input.value)));
      break;
    case 'delete':
      stakeCredits(bet, Number(typed.slice(0, -1)));
      break;
    case 'dollar':
      stakeCredits(bet, Math.min(available, staked + dollarsToRc(input.value)));
      break;
    case 'period':
  }
}
