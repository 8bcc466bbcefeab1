/*
 * Prepares texts, choices and button handlers for the success screen of the rewards sign-up. The
 * state and the ways out come from useSuccess; this hook adds the offer's texts, a feature flag
 * and the reports. Each button reports its press first and acts afterwards.
 */
import { useFlag } from '@varantis/feature-flags';
import {
  Components,
  CtaTexts,
  Locations,
  trackCTAClick,
  trackFormFlow,
  useImpression,
} from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { useSuccess } from './useSuccess';

/** The header's cross belongs to the frame around all screens of verification, which reports it from there. */
export const trackRewardsSuccessPress = (ctaText: string): void =>
  trackCTAClick({ ctaText, location: Locations.REWARDS_SUCCESS, component: Components.REWARDS_FTQD });

/** The end of the sign-up of an invited loyalty member. */
export function useRewardsSuccess() {
  const { leave, deposit, asksForDeposit, isCoolingOff, offer } = useSuccess();
  // The flag matters only while a deposit is asked for; without that request the screen shows
  // buttons only, whatever the flag says.
  const hasButtons = useFlag('ff_rewardsRegistrationSuccessScreenWithButtons').value;
  useImpression(() => trackFormFlow({ currentStep: Locations.REWARDS_SUCCESS }));
  return {
    headline: offer?.successScreenData?.headlineForBackUpContent,
    subHeadline: offer?.successScreenData?.subheadlineForBackUpContent,
    detailsLinkText: offer?.homepageData?.homepageBannerSubHeadline || 'View Offer Details',
    showButtonsOnly: !asksForDeposit || hasButtons,
    leave,
    isCoolingOff,
    handlePlayNow() {
      trackRewardsSuccessPress(CtaTexts.PLAY_NOW);
      leave();
    },
    handleDeposit() {
      trackRewardsSuccessPress(CtaTexts.DEPOSIT_TO_MATCH);
      deposit();
    },
    handleMoreInfo() {
      trackRewardsSuccessPress(CtaTexts.MORE_INFO);
      // This opens an overlay and leaves the success screen where it is, unlike the other two
      // buttons.
      flowActions.showOverlay({ kind: 'welcome-offer-details', origin: 'success' });
    },
  };
}
