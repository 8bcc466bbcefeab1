/*
 * Works out, for each straight in the betslip, whether reward credits may be staked on it and how
 * many. The result derives from the login, the straights, the balance and two flags, and is
 * computed again when one of them changes. What the other straights already stake feeds both the
 * check of the balance and the amount still free, so a stake on one straight lowers what the rest
 * may use.
 */
import { AuthStatus, authState } from '@varantis/core-auth';
import { observable } from '@varantis/state';

import { betslipStore$ } from '../store';
import type { BetslipPrice } from '../store/models';
import {
  availableRewardCredits,
  hasEnoughRcForBet,
  isBetEligibleForRewardCredits,
  sumRcAppliedToSelections,
} from './rewardCreditRules';

interface SelectionCredits {
  canBetWithRewardCredits: boolean;
  /** The balance without what the other straights stake: the most that this one may. */
  availableRc: number;
  rcAppliedToOtherSelections: number;
}

/** 0 without a price. A text that is no number passes the check of the odds. */
function americanOddsOf(odds: BetslipPrice | undefined): number {
  // The field a wins whenever it is set, even at 0. Only without it is the text read, where "+150"
  // becomes 150.
  if (odds?.a != null) return Number(odds.a);
  return odds?.american ? Number.parseInt(odds.american, 10) : 0;
}

export const rewardCreditsEligibilityBySelection$ = observable((): Record<string, SelectionCredits> => {
  const isLoggedIn = authState.status.get() === AuthStatus.AUTHENTICATED;
  const straights = betslipStore$.straights.get();
  const rewardCreditBalance = betslipStore$.rewardCreditsBalance.get();
  const isUserBannedFromCR = betslipStore$.isUserBannedFromCR.get();
  const hasBetWithRewardCreditsFeature = betslipStore$.betWithRewardCreditsAllowed.get();
  return Object.fromEntries(
    straights.map((straight) => {
      // Leaves this straight's own stake out: with 10 on one straight and 5 on another, the first
      // sees 5 and the second 10.
      const rcAlreadyApplied = sumRcAppliedToSelections(
        straights,
        straight.selectionId,
        ({ selectionId }) => selectionId,
      );
      const isEligible = isBetEligibleForRewardCredits({
        isUserBannedFromCR,
        hasBetWithRewardCreditsFeature,
        betWithRewardCreditsAllowed: straight.betWithRewardCreditsAllowed,
        americanOdds: americanOddsOf(straight.odds),
      });
      const credits = { rewardCreditBalance, rcAlreadyApplied };
      return [
        straight.selectionId,
        {
          canBetWithRewardCredits: isLoggedIn && isEligible && hasEnoughRcForBet(credits),
          availableRc: availableRewardCredits(credits),
          rcAppliedToOtherSelections: rcAlreadyApplied,
        },
      ];
    }),
  );
});

/** The credits that the straights stake. */
export const totalRcApplied$ = observable(() => sumRcAppliedToSelections(betslipStore$.straights.get()));
