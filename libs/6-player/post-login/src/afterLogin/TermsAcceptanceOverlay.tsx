/*
 * Keeps the player at a half sheet until they agree to the new terms or log out. A single run of
 * acceptLatestTerms drives it: whether that run is going, late or failed decides the button's
 * label and spinner, the error line and whether the sheet counts as stuck.
 */
import { HoldingOverlay } from '@varantis/responsible-gaming/holding';
import { BulletList, getRegionRegistrationLinks, getRegionTermsOfService } from '@varantis/sign-up-journey/terms';
import { useOneRun } from '@varantis/platform';
import { SheetNotice } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useBackOnWeb } from '../views/useBackOnWeb';
import { useWindowLook } from '../views/useWindowLook';
import { acceptLatestTerms } from './acceptLatestTerms';
import { useHasGoneOn } from './useHasGoneOn';

/** Nobody plays on under terms that they have not accepted. */
export function TermsAcceptanceOverlay() {
  const look = useWindowLook('half-sheet');
  // Accepted terms take this sheet away.
  const acceptance = useOneRun(acceptLatestTerms);

  // A late run counts as stuck as well as a failed one, though only a failure changes the button
  // and shows the error text.
  const isStuck = acceptance.hasFailed || acceptance.isLate;
  // The argument turns false once the player has gone elsewhere from a stuck sheet, and true again
  // when they are back.
  useBackOnWeb(!useHasGoneOn(isStuck));

  return (
    <HoldingOverlay
      open
      isStuck={isStuck}
      logOut="I disagree, log me out"
      {...look}
      textAlign="left"
      ctaInline={false}
      dataQa="terms-acceptance"
      content={{
        title: 'Updated Terms of Service',
        primaryCta: acceptance.hasFailed ? 'Try Again' : 'I Agree',
        primaryButton: {
          size: 'lg',
          testID: 'terms-acceptance-accept',
          loading: acceptance.isRunning,
          // The same press serves the first try and each retry. The promise is dropped because the
          // outcome is read from acceptance.
          onPress: () => void acceptance.run(),
        },
      }}
    >
      <Body size="md">By submitting, I confirm that:</Body>
      <BulletList
        items={getRegionTermsOfService()}
        registrationLinks={getRegionRegistrationLinks()}
        linkVariant="acceptance"
      />
      <SheetNotice>
        {acceptance.hasFailed ? (
          <Body size="sm" color="status-negative" role="alert">
            Something went wrong. Please try again, or log out and try again in a few minutes.
          </Body>
        ) : null}
      </SheetNotice>
    </HoldingOverlay>
  );
}
