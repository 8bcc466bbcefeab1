/*
 * Gathers what a success screen needs after approval: the offer, whether to ask for a deposit, and
 * the ways out. Offer, claim and cooling-off state are read reactively, so the screen follows them
 * while it is open. Mounting reports the verification and marks the success as showing and seen;
 * unmounting resets that mark.
 */
import { authState } from '@varantis/core-auth';
import { isCoolingOff$, openDepositImperative } from '@varantis/cashier/open';
import { useDisableDepositAndWithdrawalFlag, useVrnPamFirstTimeQuickDepositFlag } from '@varantis/feature-flags';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import {
  trackPlayerVerification,
  trackRegistrationRewardGranted,
  trackVerificationFlow,
  useImpression,
  useKeyedImpression,
} from '@varantis/sign-up-journey/analytics';
import { exitAfterRegistration } from '../exits/exits';
import { flowActions, isStandAlone, welcomeOffer$ } from '@varantis/sign-up-journey/flow';
import { markVerifiedSuccessSeen, shouldShowFtqd, verifiedSuccessActions } from '../success/verifiedSuccess';
import { manualKycStatusFormat } from './statusFormats';
import { currentVerifyType } from './verifyContext';

function reportVerified(): void {
  if (currentVerifyType() === 'tethered') {
    trackVerificationFlow({ verifyStep: 'tethered verification success' });
    return;
  }
  trackVerificationFlow({ verifyStep: 'verify', verifyType: 'manual' });
  trackPlayerVerification({ verifyStatus: manualKycStatusFormat('approved'), verifyType: 'manual' });
}

/** What both screens that congratulate a verified player do. */
export function useSuccess() {
  const router = useRouter();
  // An error turns into true here, so the overlay effect below depends on whether there is one,
  // not on which one.
  const hasClaimFailed = useValue(() => Boolean(welcomeOffer$.pamClaimError.get()));
  const isClaimOpen = useValue(welcomeOffer$.isClaimOpen);
  useImpression(reportVerified);
  const details = useValue(welcomeOffer$.welcomeOfferDetails);
  /** Nobody is promised what they may not get. */
  const offer = hasClaimFailed || isClaimOpen ? null : details;
  const userId = authState.user.peek()?.globalId;
  const isCoolingOff = useValue(isCoolingOff$);
  // The headline decides whether an offer counts as shown; an offer without one is not reported as
  // granted.
  const isOfferShown = Boolean(offer?.successScreenData?.headlineForBackUpContent) && !isCoolingOff;
  // The key is null until an offer is shown, and carries the user's id so that a grant is counted
  // per player.
  useKeyedImpression(isOfferShown ? `welcome offer of ${userId}` : null, () =>
    trackRegistrationRewardGranted({ registrationPromo: offer?.promoCode, userId }),
  );
  useEffect(() => {
    verifiedSuccessActions.markShowing();
    void markVerifiedSuccessSeen(authState.user.peek()?.globalId);
    // Else the next approval would find the screen taken.
    return verifiedSuccessActions.reset;
  }, []);
  // It runs again when the flag changes, so a claim that fails after the screen has opened is told
  // too.
  useEffect(() => {
    if (hasClaimFailed) flowActions.showOverlay({ kind: 'claim-error' });
  }, [hasClaimFailed]);

  const isQuick = useVrnPamFirstTimeQuickDepositFlag();
  const isSwitchedOff = useDisableDepositAndWithdrawalFlag();
  const leave = () => exitAfterRegistration(router);
  return {
    leave,
    offer,
    isClaimOpen,
    /** The review has ended during a break from betting: the news stands alone, and invites to nothing. */
    isCoolingOff,
    asksForDeposit: shouldShowFtqd(isQuick && !isSwitchedOff, hasClaimFailed || isClaimOpen),
    deposit() {
      // The sign-up's own site leads to a login, and has a cashier itself.
      if (!isStandAlone()) leave();
      // Within the app the player has already left by now. Standing alone, they stay until the
      // deposit completes, and only then does leave run.
      void openDepositImperative('REGISTRATION', isStandAlone() ? { onComplete: leave } : {});
    },
  };
}
