/*
 * Keeps the state shared by the landing page's components and its machine.
 */
import { observable, type Observable } from '@varantis/state';

import type { ShopLandingPage } from '../schemas';

interface LandingState {
  isLoading: boolean;
  isError: boolean;
  page: ShopLandingPage | null;
  isIntroVisible: boolean;
  /** Null until it is known. */
  rewardCreditBalance: number | null;
}

/**
 * Starts as loading, so the page shows its spinner, not an empty place, before the first request.
 */
export const landingAtRest = (): LandingState => ({
  isLoading: true,
  isError: false,
  page: null,
  isIntroVisible: false,
  rewardCreditBalance: null,
});

export const landing$: Observable<LandingState> = observable(landingAtRest());

/** A bet takes at least so many. */
const LEAST_CREDITS = 100;

/**
 * Follows the balance: null counts as 0, 99 gives false and 100 gives true.
 */
export const canRedeemBetNow$ = observable(() => (landing$.rewardCreditBalance.get() ?? 0) >= LEAST_CREDITS);
