/*
 * Shows a sheet that explains the Puerto Rico withholding rule and reports how it is used. The
 * parent owns the open state: both ways out hand false to `setIsDisplayed`, and the sheet closes
 * once the new prop arrives.
 */
import { OverlaySteps, trackCTAClick, trackFormFlow } from '@varantis/sign-up-journey/analytics';
import { useEffect } from 'react';
import { ExplanationSheet } from '../sheets/ExplanationSheet';

interface PRTaxOverlayProps {
  isDisplayed: boolean;
  setIsDisplayed: (isDisplayed: boolean) => void;
}

const id = 'registration-pr-overlay';
const step = OverlaySteps.PR_TAX_REGULATIONS;

export function PRTaxOverlay({ isDisplayed, setIsDisplayed }: PRTaxOverlayProps) {
  useEffect(() => {
    // The component may stay mounted while hidden, so the step is reported on each change to
    // shown, not on mounting.
    if (isDisplayed) trackFormFlow({ currentStep: step });
  }, [isDisplayed]);
  return (
    <ExplanationSheet
      open={isDisplayed}
      id={id}
      title="Puerto Rico Tax Regulations"
      texts={[
        {
          testID: `${id}-subtext`,
          text: "The Internal Revenue Code of Puerto Rico requires income tax withholding from sports betting winnings based on a patron's residency and marital status.",
        },
      ]}
      button="Got it"
      buttonTestID={`${id}-got-it-cta`}
      onButton={() => {
        // Only the button counts as a click; closing the sheet another way reports nothing here.
        trackCTAClick({ ctaText: 'got it', location: step });
        setIsDisplayed(false);
      }}
      onClose={() => setIsDisplayed(false)}
    />
  );
}
