/*
 * Offers another try when a friend's referral couldn't be checked. The code comes from the open
 * overlay, and "Try Again" passes it to resolveRaf with a test for whether the answer still
 * counts.
 */
import { CtaTexts, Locations } from '@varantis/sign-up-journey/analytics';
import {
  initializedJurisdiction$,
  registrationFlowState,
  registrationStartedAt$,
} from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { NoticeSheet } from '../sheets/NoticeSheet';
import { resolveRaf } from './referral';

/** Counts for the registration in which the player pressed, and for no later one. */
function checkAgain(referral: string): void {
  // Both are read at the press and compared again when resolveRaf asks. The state alone wouldn't
  // do: a registration begun anew for the same state differs only in its start.
  const state = initializedJurisdiction$.peek();
  const startedAt = registrationStartedAt$.peek();
  void resolveRaf(
    referral,
    () => initializedJurisdiction$.peek() !== state || registrationStartedAt$.peek() !== startedAt,
  );
}

/** A friend's code may still be good: only its check has failed. */
export function ReferralErrorOverlay() {
  const overlay = useValue(registrationFlowState.activeOverlay);
  // Overlays of another kind carry no referral, hence the fallback.
  const referral = overlay?.kind === 'raf-error' ? overlay.referral : '';
  const goWithout = {
    text: 'Continue Without It',
    ctaText: CtaTexts.CONTINUE_REGISTERING,
    testID: 'registration-raf-error-continue',
  };
  return (
    <NoticeSheet
      location={Locations.INVALID_RAF}
      title="We couldn't check your referral"
      body="Something went wrong on our side. Try again to keep your friend's referral bonus."
      primary={{
        text: 'Try Again',
        ctaText: CtaTexts.TRY_AGAIN,
        testID: 'registration-raf-error-try-again',
        onPress: () => checkAgain(referral),
      }}
      secondary={goWithout}
      dismissal={goWithout}
    />
  );
}
