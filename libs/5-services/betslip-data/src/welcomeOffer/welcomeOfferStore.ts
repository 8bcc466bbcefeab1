import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import type { WelcomeOfferCampaign, WelcomeOfferStatus } from './records';
import {
  buildInitialContext,
  deriveBadgeType,
  deriveStateFromStatus,
  transition,
  type WelcomeOfferBadgeType,
  type WelcomeOfferContext,
  type WelcomeOfferEvent,
  type WelcomeOfferState,
} from './transitions';

/** A new player's offer for the first bet. It can't be combined with any other bonus. */
export const welcomeOfferStore$ = observable<WelcomeOfferContext>(buildInitialContext());

/** False when the event means nothing in the present state. */
export function transitionWelcomeOffer(event: WelcomeOfferEvent): boolean {
  const context = welcomeOfferStore$.peek();
  const next = transition(context, event);
  if (next === context) return false;
  welcomeOfferStore$.set(next);
  return true;
}

/** The service knows better than any state that the betslip has reached by itself. */
export function hydrateFromStatus(status: WelcomeOfferStatus): void {
  const state = deriveStateFromStatus(status);
  welcomeOfferStore$.assign({
    state,
    badgeType: deriveBadgeType(state, status.hasMadeFirstTimeDeposit),
    promoCode: status.promoCode ?? null,
    hasMadeFirstTimeDeposit: status.hasMadeFirstTimeDeposit,
    shouldFetchWelcomeOffer: status.shouldFetchWelcomeOffer,
    claimedAt: status.claimedAt ?? null,
  });
}

export function hydrateFromCampaign({ uid, betslipData, howItWorksData }: WelcomeOfferCampaign): void {
  welcomeOfferStore$.assign({
    campaignId: uid,
    bannerHeadline: betslipData?.betslipBannerHeadline ?? null,
    bannerImageUrl: betslipData?.betslipBannerBackgroundImageUrl ?? null,
    howItWorks: howItWorksData ?? null,
  });
}

export const resetWelcomeOffer = (): void => welcomeOfferStore$.set(buildInitialContext());

const getWelcomeOfferState = (): WelcomeOfferState => welcomeOfferStore$.state.peek();
export const getWelcomeOfferBadgeType = (): WelcomeOfferBadgeType => welcomeOfferStore$.badgeType.peek();
const isWelcomeOfferActive = (): boolean => ['available', 'eligible'].includes(getWelcomeOfferState());
export const isWelcomeOfferCancelled = (): boolean => getWelcomeOfferState() === 'cancelled';

/** What a bet that is placed now takes along. The store forgets it as soon as the service knows of the bet. */
export function welcomeOfferOnBet() {
  const { state, bannerHeadline: headline, bannerImageUrl: imageUrl } = welcomeOfferStore$.peek();
  return state === 'available' ? { headline, imageUrl } : undefined;
}

/** To be asked before another bonus goes on the bet. */
export const checkWelcomeOfferConflict = (): 'wouldCancelWelcomeOffer' | 'none' =>
  isWelcomeOfferActive() ? 'wouldCancelWelcomeOffer' : 'none';

export const cancelWelcomeOfferForBonus = (): boolean => transitionWelcomeOffer('BONUS_APPLIED');

export const restoreWelcomeOfferOnBonusClear = (): boolean =>
  isWelcomeOfferCancelled() && transitionWelcomeOffer('BONUS_REMOVED');

playerScope.register({ name: 'welcome offer on the betslip', reset: resetWelcomeOffer });
