/*
 * Holds the notices for a welcome offer that is invalid, can't be added, can't be displayed, or
 * wasn't applied after registration. Each fills a NoticeSheet with its words and buttons. The
 * first two take the failed code from the open overlay in the flow's state, and the last clears
 * the claim error in the offer's state on its way out.
 */
import { CtaTexts, Locations } from '@varantis/sign-up-journey/analytics';
import {
  flowActions,
  ID,
  registrationFlowState,
  registrationFormState,
  welcomeOffer$,
  welcomeOfferActions,
} from '@varantis/sign-up-journey/flow';
import { capitalizeFirstLowerRest } from '@varantis/sign-up-journey/views';
import { useLiveChat } from '@varantis/live-chat';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { NoticeSheet } from '../sheets/NoticeSheet';

/**
 * Carries no handler of its own, so a caller that needs more than the sheet's own behaviour adds
 * an onPress, as the choice error does. 'welcome-offer-error' gives the test ID
 * "registration-welcome-offer-error-continue".
 */
const goOn = (testID: string) => ({
  text: 'Continue Registering',
  ctaText: CtaTexts.CONTINUE_REGISTERING,
  testID: `registration-${testID}-continue`,
});

/** The code that this kind of sheet was opened for. It stays while the sheet fades out. */
function useFailedCode(kind: 'welcome-offer-invalid' | 'welcome-offer-error'): string {
  // Empty when another kind of overlay is open, so one sheet never shows a code that belongs to
  // the other.
  const overlay = useValue(registrationFlowState.activeOverlay);
  return overlay?.kind === kind ? overlay.promoCode : '';
}

export function WelcomeOfferInvalidOverlay() {
  const promoCode = useFailedCode('welcome-offer-invalid');
  const defaultCode = useValue(welcomeOffer$.defaultPromoCode);
  // The default is mentioned only if there is one and it isn't the code that just failed. With the
  // default "A1" and the failed code "B2" the sentence ends in the consolation; if both are "A1",
  // it ends in a full stop.
  const ending = defaultCode && defaultCode !== promoCode ? ', but we have applied our default promotion.' : '.';
  return (
    <NoticeSheet
      location={Locations.WELCOME_OFFER_INVALID}
      title="Welcome offer unavailable"
      body={`Your welcome offer is expired or invalid. Unfortunately, the promotion ${promoCode} is no longer available${ending}`}
      primary={goOn('welcome-offer-invalid')}
    />
  );
}

export function WelcomeOfferErrorOverlay() {
  const promoCode = useFailedCode('welcome-offer-error');
  return (
    <NoticeSheet
      location={Locations.WELCOME_OFFER_ERROR}
      title="We're having trouble"
      body={`We're unable to add your promotion at this time. Unfortunately, the promotion ${promoCode} is not currently available.`}
      primary={goOn('welcome-offer-error')}
    />
  );
}

export function WelcomeOfferChoiceErrorOverlay() {
  const router = useRouter();
  return (
    <NoticeSheet
      location={Locations.WELCOME_OFFER_ERROR}
      title="There was a problem displaying your welcome offer"
      body="Continue your registration and we'll show your offer once it's available."
      primary={{
        ...goOn('welcome-offer-choice-error'),
        // nextScreen is called at the press and not at render, so the route is worked out from the
        // flow as it stands then.
        onPress: () => router.push(flowActions.nextScreen()),
      }}
    />
  );
}

export function ClaimErrorOverlay() {
  const { openChat } = useLiveChat();
  // The name may be missing: the title then begins with "Thanks" instead of, say, "Ann, thanks".
  const firstName = capitalizeFirstLowerRest(useValue(registrationFormState.values[ID.FIRST_NAME]) ?? '');
  const forget = () => welcomeOfferActions.setPamClaimError(null);
  // Serves as the second button and as the dismissal, so closing the sheet counts as going on
  // without the bonus.
  const goWithout = {
    text: 'Deposit without welcome bonus',
    ctaText: CtaTexts.DEPOSIT_WITHOUT_BONUS,
    testID: 'registration-claim-error-deposit-without-bonus',
    onPress: forget,
  };
  return (
    <NoticeSheet
      location={Locations.CLAIM_ERROR}
      title={`${firstName ? `${firstName}, thanks` : 'Thanks'} for completing identity verification!`}
      body={
        <>
          <Body size="md">
            Your welcome bonus wasn't applied during registration. This can happen occasionally and isn't something you
            did.
          </Body>
          <Body size="md">Chat with our support team for more information.</Body>
        </>
      }
      primary={{
        text: 'Enter Live Chat',
        ctaText: CtaTexts.ENTER_LIVE_CHAT,
        testID: 'registration-claim-error-enter-chat',
        // The error is cleared here too. Every way out of this sheet has to do that, as the claim
        // error is shared state that outlives the component.
        onPress() {
          forget();
          void openChat('registration-claim-error');
        },
      }}
      secondary={goWithout}
      dismissal={goWithout}
    />
  );
}
