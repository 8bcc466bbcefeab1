/*
 * Explains why Canadian rules call for the player's occupation, by handing its texts to the shared
 * ExplanationSheet, which does the layout. The impression and the button press are reported from
 * here, because that sheet reports nothing itself.
 */
import { brandName } from '@varantis/core-buildtime-config';
import { OverlaySteps, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { ExplanationSheet } from './ExplanationSheet';

const location = OverlaySteps.CANADA_EMPLOYMENT_DETAILS;
/**
 * Root of all test ids here: the texts get "-body-1" and "-body-2", the button "-dismiss-cta", and
 * ExplanationSheet adds "-icon" and "-title". Renaming it renames them all.
 */
const id = 'registration-canada-employment-overlay';

export function CanadaEmploymentDetailsOverlay() {
  useImpression(() => trackFormFlow({ currentStep: location }));
  return (
    <ExplanationSheet
      id={id}
      title="Why do we require occupation?"
      texts={[
        {
          testID: `${id}-body-1`,
          text: `${brandName} must comply with regulatory requirements of the Proceeds of Crime (Money Laundering) and Terrorist Financing Act (PCMLTFA) and the guidelines published by the Financial Transactions and Reports Analysis Centre of Canada (FINTRAC) under the definition of Casino. The personal information provided is collected under the authority of section 33(a)and(c) of Freedom of Information and Protection of Privacy (FOIP) Act.`,
        },
        {
          testID: `${id}-body-2`,
          text: `The information is strictly for the use of ${brandName} and is intended to be used for the purpose of complying with the PCMLTFA, FINTRAC and ${brandName} policy. The personal information you provide is managed according to ${brandName} policy and Part 2 of the FOIP Act under which you have a right of access to your personal information.`,
        },
      ]}
      button="Got It"
      buttonTestID={`${id}-dismiss-cta`}
      onButton={() => {
        // Dismissing the sheet goes through onClose and skips this report, so the clicks counted
        // here leave out players who closed it another way.
        trackCTAClick({ ctaText: 'got it', location });
        flowActions.closeOverlay();
      }}
      onClose={flowActions.closeOverlay}
    />
  );
}
