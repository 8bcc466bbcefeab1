import { observable } from '@varantis/state';

import type { BET_REFERRAL_STATE_VALUES } from '../api';
import type { OfferedBet, ReferralBetSummary } from './betSummaries';
import type { ReferralMessage } from './messages';

/** "rejection": the trader refused the bet. "rejected": the player refused the trader's offer. */
export type ReferralState = (typeof BET_REFERRAL_STATE_VALUES)[number];
type Timer = ReturnType<typeof setTimeout>;

export interface BetAuthState {
  referralState: ReferralState;
  /** What the referral was started with. */
  referralData: ReferralMessage | null;
  /** The end of the current wait. */
  expirationDate: string | null;
  submittedBetData: ReferralBetSummary | null;
  offeredBetData: ReferralBetSummary | null;
  /** The other bets of an offer for several, which are accepted together. */
  furtherOffers: readonly OfferedBet[];
  /** Handles of `setTimeout`, which the store can't type. */
  referralTimerId: unknown;
  offerTimerId: unknown;
  correlationId: string | null;
}

const INITIAL_STATE: BetAuthState = {
  referralState: 'idle',
  referralData: null,
  expirationDate: null,
  submittedBetData: null,
  offeredBetData: null,
  furtherOffers: [],
  referralTimerId: null,
  offerTimerId: null,
  correlationId: null,
};

const ENDS: readonly ReferralState[] = ['accepted', 'rejection', 'timeout', 'offerExpired', 'error'];

/** States that are missing lead nowhere: only `resetBetAuth` ends them. */
const TRANSITIONS: Partial<Record<ReferralState, readonly ReferralState[]>> = {
  idle: ['betReferred'],
  betReferred: ['waitingForTraderReview', 'inReview', 'offerReceived', ...ENDS],
  waitingForTraderReview: ['inReview', 'offerReceived', ...ENDS],
  inReview: ['offerReceived', ...ENDS],
  offerReceived: ['accepted', 'rejected', 'offerExpired', 'error'],
};

/** Where a trader's review of a bet stands. */
export const betAuthStore$ = observable<BetAuthState>({ ...INITIAL_STATE });

export function transitionBetAuth(next: ReferralState): boolean {
  const { referralState } = betAuthStore$;
  if (!TRANSITIONS[referralState.peek()]?.includes(next)) return false;
  referralState.set(next);
  return true;
}

export const setReferralData = (message: ReferralMessage): void => betAuthStore$.referralData.set(message);
export const setExpirationDate = (date: string): void => betAuthStore$.expirationDate.set(date);
export const setCorrelationId = (id: string): void => betAuthStore$.correlationId.set(id);
export const setReferralTimerId = (timer: Timer): void => betAuthStore$.referralTimerId.set(timer);
export const setOfferTimerId = (timer: Timer): void => betAuthStore$.offerTimerId.set(timer);

export const setOfferData = (
  submitted: ReferralBetSummary | null,
  offered: ReferralBetSummary | null,
  furtherOffers: readonly OfferedBet[] = [],
): void => void betAuthStore$.assign({ submittedBetData: submitted, offeredBetData: offered, furtherOffers });

export function stopReferralTimers(): void {
  const { referralTimerId, offerTimerId } = betAuthStore$.peek();
  clearTimeout(referralTimerId as Timer);
  clearTimeout(offerTimerId as Timer);
  betAuthStore$.assign({ referralTimerId: null, offerTimerId: null });
}

export function resetBetAuth(): void {
  stopReferralTimers();
  betAuthStore$.set({ ...INITIAL_STATE });
}
