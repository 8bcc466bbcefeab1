/*
 * Shows a modal for a sign-up that ended without a usable answer, and offers to send it again or
 * to open the live chat. Two exported wrappers share the same dialog, tracking location and
 * actions, and differ in their texts and in whether a close button is shown. A retry goes through
 * the useSignUp hook, so this code needs no values of the form itself.
 */
import { CtaTexts, Locations, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import liveChatService from '@varantis/live-chat';
import { Overlay } from '@varantis/ui/Overlay';
import { useSignUp } from './useSignUp';

const location = Locations.INTERNAL_ERROR;

interface SignUpErrorProps {
  title: string;
  body: string;
  showClose?: boolean;
}

/** The sign-up can be sent again, and never opens a second account. */
function SignUpError({ title, body, showClose = false }: SignUpErrorProps) {
  const signUp = useSignUp();
  useImpression(() => trackFormFlow({ currentStep: location }));
  return (
    <Overlay
      open
      type="modal"
      showClose={showClose}
      ctaInline={false}
      onOpenChange={(isOpen) => !isOpen && flowActions.closeOverlay()}
      content={{
        title,
        body,
        primaryCta: 'Try Again',
        primaryButton: {
          onPress: () => {
            trackCTAClick({ ctaText: CtaTexts.TRY_AGAIN, location });
            // Closed before the retry starts, so that this call cannot take away an overlay that
            // the new attempt shows.
            flowActions.closeOverlay();
            // Not awaited: the press handler ends at once, and the outcome is not read here.
            void signUp();
          },
        },
        secondaryCta: 'Need help? Enter live chat',
        secondaryButton: {
          size: 'sm',
          onPress: () => {
            trackCTAClick({ ctaText: CtaTexts.NEED_HELP_ENTER_LIVE_CHAT, location });
            // Unlike the retry, this does not close the overlay, so "Try Again" is still there
            // after the chat.
            void liveChatService.open('registration-internal-error');
          },
        },
        ids: {
          ctas: {
            primary: { testID: 'registration-internal-error-try-again' },
            secondary: { testID: 'registration-internal-error-live-chat' },
          },
        },
      }}
    />
  );
}

/** Nobody knows why the sign-up failed. */
export const RegistrationInternalErrorOverlay = () => (
  <SignUpError
    title="Something went wrong"
    body="We encountered an internal error while verifying your information. We're fixing the problem. You can try again later or contact support."
  />
);

/** Nobody knows whether it failed: the connection is gone, or the player waits no longer. */
export const UnknownSignUpOverlay = () => (
  <SignUpError
    showClose
    title="We can’t see whether your account was opened"
    body="Please check your connection and try again. You won’t get a second account."
  />
);
