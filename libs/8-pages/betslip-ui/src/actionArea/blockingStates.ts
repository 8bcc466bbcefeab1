import type { BetActionState, BetslipAction } from '@varantis/betslip-data/actionState';
import type { GeoStatus } from './types';

export type BlockingState =
  | 'coolOff'
  | 'notLoggedIn'
  | 'accountNotVerified'
  | 'location'
  | 'insufficientFunds'
  | 'betslipRetryingRequest';

interface BlockingFacts {
  /** What the betslip and the player's account allow. */
  actionState: BetActionState;
  geoStatus: GeoStatus;
  /** Stake and tax in cash, in cents. */
  costCents: number;
  /** Absent while the balance is unknown, which is no reason to ask for a deposit. */
  balanceCents?: number;
}

/** The first thing that keeps the player from betting, in the order in which they can be solved. */
export function findBlockingState(facts: BlockingFacts): BlockingState | undefined {
  const { actionState, geoStatus, costCents, balanceCents } = facts;
  if (actionState === 'coolOff' || actionState === 'notLoggedIn' || actionState === 'accountNotVerified')
    return actionState;
  if (geoStatus !== 'in-bounds') return 'location';
  if (balanceCents !== undefined && costCents > balanceCents) return 'insufficientFunds';
  return actionState === 'betslipRetryingRequest' ? actionState : undefined;
}

interface BlockingText {
  headerTitle?: string;
  subtitle?: string;
  /** The way out. Without one there is nothing but to wait. */
  button?: { text: string; action: BetslipAction };
}

export const blockingTexts: Record<Exclude<BlockingState, 'location'>, BlockingText> = {
  notLoggedIn: {
    headerTitle: 'You must be logged in to place a bet.',
    button: { text: 'Log In', action: 'login' },
  },
  insufficientFunds: {
    headerTitle: 'You have insufficient funds to place this bet.',
    subtitle: 'You do not have enough funds to cover wager',
    button: { text: 'Deposit Now', action: 'deposit' },
  },
  accountNotVerified: { button: { text: 'Confirm Identity', action: 'confirmIdentity' } },
  betslipRetryingRequest: { subtitle: 'Retrying internet connection...' },
  coolOff: {
    headerTitle: 'Your account is in a cool off period.',
    subtitle: 'Betting is temporarily unavailable.',
  },
};
