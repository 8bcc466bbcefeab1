import { dollarsToCents } from '@varantis/platform';
import { MIN_REWARD_CREDITS_TO_BET } from '../bonuses/rewardCreditRules';
import { centsToCurrencyString, computeTotalWagerExcludingTax } from '../math';
import type { BetslipState, SegmentModels } from '../store';

/** What the betslip allows now. All but "ready" and "priceOrLineChanged" keep the player from betting. */
export type BetActionState =
  | 'coolOff'
  | 'notLoggedIn'
  | 'accountNotVerified'
  /** Whether the player may bet is still being found out. */
  | 'checkingAccount'
  | 'betslipRetryingRequest'
  | 'awaitingQuote'
  | 'notQuoted'
  | 'priceOrLineChanged'
  | 'ready';

interface BetActionFacts {
  isAuthenticated: boolean;
  /** Every check that protects the player runs and has had its first answer. */
  isAccountChecked: boolean;
  /** Verified, or not known yet. */
  isIdentityAccepted: boolean;
  hasPendingChange: boolean;
  isAwaitingQuote: boolean;
  hasQuoteError: boolean;
  isOffline: boolean;
  isCoolOff: boolean;
}

/** The first that holds, in the order in which the player can do something about it. */
export function deriveBetActionState(facts: BetActionFacts): BetActionState {
  if (facts.isCoolOff) return 'coolOff';
  if (!facts.isAuthenticated) return 'notLoggedIn';
  if (!facts.isIdentityAccepted) return 'accountNotVerified';
  if (!facts.isAccountChecked) return 'checkingAccount';
  if (facts.isOffline) return 'betslipRetryingRequest';
  // Before the changes: they can't be accepted while the next ones are on their way.
  if (facts.isAwaitingQuote) return 'awaitingQuote';
  if (facts.hasQuoteError) return 'notQuoted';
  return facts.hasPendingChange ? 'priceOrLineChanged' : 'ready';
}

export type BetslipAction =
  | 'placeBet'
  | 'acceptAndPlaceBet'
  | 'acceptChanges'
  | 'login'
  | 'confirmIdentity'
  | 'deposit';

export interface PlaceBetButtonState {
  text: string;
  /** Why it is disabled, where nothing else on the betslip says so. */
  description?: string;
  type: 'primary';
  disabled: boolean;
  action: BetslipAction;
}

const WAYS_OUT: Partial<Record<BetActionState, Pick<PlaceBetButtonState, 'text' | 'action'>>> = {
  notLoggedIn: { text: 'Log In', action: 'login' },
  accountNotVerified: { text: 'Confirm Identity', action: 'confirmIdentity' },
};

type BetModel = SegmentModels['models'][number];

function isBettable(bet: BetModel): boolean {
  const isOffered = 'flex' in bet && bet.flex?.enabled ? bet.flex.bettable : bet.bettable;
  return isOffered !== false && !bet.isSuspended;
}

const hasTooFewCredits = ({ rewardCreditsStakePerLine: credits }: BetModel): boolean =>
  credits > 0 && credits < MIN_REWARD_CREDITS_TO_BET;

function explain(
  actionState: BetActionState,
  staked: readonly BetModel[],
  missedMinimum: number,
  currency: BetslipState['currency'],
) {
  if (actionState === 'checkingAccount') return "We're checking your account...";
  if (staked.some(hasTooFewCredits)) return `Bet at least ${MIN_REWARD_CREDITS_TO_BET} Reward Credits`;
  if (missedMinimum === 0) return undefined;
  return `The minimum wager is ${centsToCurrencyString(Math.round(missedMinimum * 100), currency)}`;
}

export function derivePlaceBetButtonState(
  actionState: BetActionState,
  segment: SegmentModels | undefined,
  minTotalStake: number,
  currency: BetslipState['currency'] = 'USD',
): PlaceBetButtonState {
  const wayOut = WAYS_OUT[actionState];
  if (wayOut) return { ...wayOut, type: 'primary', disabled: false };

  const staked: BetModel[] = (segment?.models ?? []).filter(({ wager }) => wager > 0);
  const totalStake = staked.reduce(
    (sum, { wager, numOfLines }) => sum + computeTotalWagerExcludingTax(wager, numOfLines || 1),
    0,
  );
  const isBelowMinimum = staked.length > 0 && dollarsToCents(totalStake) < dollarsToCents(minTotalStake);
  const canPlace =
    staked.some(isBettable) && !isBelowMinimum && !staked.some((bet) => bet.hasError || hasTooFewCredits(bet));
  const look = {
    type: 'primary' as const,
    description: explain(actionState, staked, isBelowMinimum ? minTotalStake : 0, currency),
  };
  if (actionState !== 'priceOrLineChanged')
    return { ...look, text: 'Place Bet', action: 'placeBet', disabled: actionState !== 'ready' || !canPlace };
  return canPlace
    ? { ...look, text: 'Accept & Place Bet', action: 'acceptAndPlaceBet', disabled: false }
    : { ...look, text: 'Accept Changes', action: 'acceptChanges', disabled: false };
}
