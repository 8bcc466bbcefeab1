import { dollarsToRc } from '@varantis/betslip-data/bonuses';
import { cleanAmountText, type NumpadInputEvent, parseAmount } from '@varantis/betslip-data/math';
import type { ActiveField } from '@varantis/betslip-data/store';
import { observable, observe, useValue } from '@varantis/state';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { availableCredits } from '../offers/rewardCredits';
import { findBet, watchBet } from './bets';
import { endEntry, pressCreditsKey, pressKey, stakeCredits, startEntry, typeAmount } from './stakeEntry';
import { type BetRef, isSameBet, type StakeTarget } from './target';

export interface NumpadTarget extends StakeTarget {
  /** The keys type reward credits instead of dollars. */
  isCredits: boolean;
}

function createNumpad() {
  const activeTarget$ = observable<NumpadTarget | null>(null);

  function leave(): void {
    const target = activeTarget$.peek();
    if (target) endEntry(target);
  }

  return {
    activeTarget$,
    /** Where each card begins in its panel, by the bet's id. */
    cardOffsets: new Map<string, number>(),
    /** Where the amounts of each card end in it. */
    amountsEnd: new Map<string, number>(),
    /** A bet that is paid with credits stays so, whatever is typed. */
    onInputFocus(target: StakeTarget, isCredits = (findBet(target)?.rewardCreditsStakePerLine ?? 0) > 0): void {
      leave();
      startEntry(target);
      activeTarget$.set({ ...target, isCredits });
    },
    dismiss(): void {
      leave();
      activeTarget$.set(null);
    },
    press(input: NumpadInputEvent): void {
      const target = activeTarget$.peek();
      if (target?.isCredits) pressCreditsKey(target, input, availableCredits(target));
      else if (target) pressKey(target, input);
    },
    /** A browser's text box, which also takes a keyboard's keys and the clipboard. */
    type(target: StakeTarget, text: string): void {
      if (!activeTarget$.peek()?.isCredits) return typeAmount(target, text);
      stakeCredits(target, Math.min(availableCredits(target), dollarsToRc(parseAmount(cleanAmountText(text)))));
    },
  };
}

export type NumpadControl = ReturnType<typeof createNumpad>;

const NumpadContext = createContext<NumpadControl | null>(null);

/** Lets all stake fields below it share one numpad, which `BetslipNumpadPanel` shows. Without it they take typed text. */
export function NumpadProvider({ children }: { children: ReactNode }) {
  const [numpad] = useState(createNumpad);
  useEffect(() => {
    // The edited bet can leave the slip at any time: by another device, a settled event or "Clear Bet Slip".
    const stop = observe(() => {
      const target = numpad.activeTarget$.get();
      if (target && target.betType !== 'wagerAll' && !watchBet(target)) numpad.dismiss();
    });
    return () => {
      stop();
      numpad.dismiss();
    };
  }, [numpad]);
  return <NumpadContext value={numpad}>{children}</NumpadContext>;
}

/** Nothing where no numpad is: the stake fields are then text boxes. */
export const useOptionalNumpadContext = (): NumpadControl | null => use(NumpadContext);

export function useNumpadContext(): NumpadControl {
  const numpad = useOptionalNumpadContext();
  if (!numpad) throw new Error('Put this inside a NumpadProvider.');
  return numpad;
}

/** The field of this bet that the numpad types into. Only the two bets concerned are redrawn when it moves. */
export function useActiveField(bet: BetRef): ActiveField | null {
  const numpad = useOptionalNumpadContext();
  return useValue(() => {
    const target = numpad?.activeTarget$.get();
    return target && isSameBet(target, bet) ? target.field : null;
  });
}
