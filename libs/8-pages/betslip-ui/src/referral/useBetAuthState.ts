/*
 * Turns the stored state of a trader's review into the flags that pick a view. The hook reads the
 * store and hands the values to describeReview, which is pure and can be fed fixed data as well.
 */
import { betAuthStore$, type BetAuthState, type ReferralState } from '@varantis/betslip-data/referral';
import { useValue } from '@varantis/state';

const FAILED: readonly ReferralState[] = ['rejection', 'timeout', 'error'];
/**
 * Contains every failed state, so one added to FAILED also stops the timer. 'rejected' has ended
 * but sets neither showError nor showOffer.
 */
const ENDED: readonly ReferralState[] = [...FAILED, 'offerExpired', 'accepted', 'rejected'];
const OFFERED: readonly ReferralState[] = ['offerReceived', 'offerExpired'];

type Review = Pick<
  BetAuthState,
  'referralState' | 'expirationDate' | 'submittedBetData' | 'offeredBetData' | 'furtherOffers'
>;

/** What the views of a trader's review show and leave out. */
export function describeReview({ referralState, expirationDate, ...bets }: Review) {
  // An expired offer is terminal yet still shown: 'offerExpired' gives showOffer true and
  // showTimer false, even with a date.
  const isTerminal = ENDED.includes(referralState);
  return {
    isActive: referralState !== 'idle',
    referralState,
    expirationDate,
    isTerminal,
    showTimer: expirationDate !== null && !isTerminal,
    showOffer: OFFERED.includes(referralState),
    showError: FAILED.includes(referralState),
    ...bets,
  };
}

/** Where a trader's review of a bet stands, for its views. */
export function useBetAuthState() {
  const referralState = useValue(betAuthStore$.referralState);
  const expirationDate = useValue(betAuthStore$.expirationDate);
  const submittedBetData = useValue(betAuthStore$.submittedBetData);
  const offeredBetData = useValue(betAuthStore$.offeredBetData);
  const furtherOffers = useValue(betAuthStore$.furtherOffers);
  return describeReview({ referralState, expirationDate, submittedBetData, offeredBetData, furtherOffers });
}
