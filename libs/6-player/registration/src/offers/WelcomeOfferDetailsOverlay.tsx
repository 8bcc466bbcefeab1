/*
 * Shows one welcome offer in a sheet: its title, code, picture, steps, end date and conditions.
 * The active overlay in the flow state says which offer is meant. A preview code is looked up
 * among the loaded campaigns, the origin "success" takes the stored details as they are, and
 * otherwise appliedOffer$ gives those that match the validated code. Missing details leave a sheet
 * with general words. The handlers leave through flowActions, so closing is a change of the flow
 * state and not of this component.
 */
import { getBrand, isCasinoOnly } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { CtaTexts, Locations, trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions, registrationFlowState, welcomeOffer$ } from '@varantis/sign-up-journey/flow';
import {
  findMatchingCampaigns,
  normalizeCampaignToWelcomeOffer,
  pickCampaignByState,
  type WelcomeOfferDetails,
} from '@varantis/sign-up-journey/offerContent';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { HtmlContent } from '@varantis/sportsbook-shared/htmlContent';
import { useValue } from '@varantis/state';
import { Body, Heading } from '@varantis/ui/Typography';
import { format } from 'date-fns/format';
import { View } from 'react-native';
import { OfferPicture } from '../offerPicture/OfferPicture';
import { StepNumber } from '../offerPicture/StepNumber';
import { appliedOffer$ } from './appliedOffer';
import { getOfferCode } from './refineWelcomeOffers';
import { NEW_CUSTOMERS } from './WelcomeOfferBanner';

const location = Locations.WELCOME_OFFER_DETAILS;
const PICTURE_HEIGHT = 140;

/** An offer that is only looked at leaves no trace: the applied one keeps its own words. */
function findPreview(promoCode: string): WelcomeOfferDetails | null {
  const campaigns = welcomeOffer$.campaigns.get();
  // The direct lookup compares with states in capitals, so "ms" is raised to "MS" there, while the
  // helpers below get the region as it stands.
  const region = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  // Its code may also be part of another campaign's.
  const own = campaigns?.entries.find(
    (campaign) => getOfferCode(campaign) === promoCode && campaign.states.includes(region.toUpperCase()),
  );
  // The campaign that has this as its own offer code wins over others that merely match it. With
  // no campaigns loaded the result is null, and the overlay falls back to its general texts.
  const campaign = own ?? (campaigns && pickCampaignByState(findMatchingCampaigns(campaigns, promoCode), region));
  return campaign ? normalizeCampaignToWelcomeOffer(campaign, promoCode, getBrand(), region) : null;
}

/**
 * Each part stands alone: no steps, no readable date or no conditions just leaves that part out.
 * The step number is the React key, so it must be unique within an offer.
 */
function HowItWorks({
  steps,
  termsAndConditionsHtml,
  offerExpirationDate,
}: NonNullable<WelcomeOfferDetails['howItWorksData']>) {
  // A missing date and an unreadable one both parse to NaN, which drops the line about the end. A
  // readable one gives a text such as "Offer ends March 1, 2026".
  const endsAt = Date.parse(offerExpirationDate ?? '');
  return (
    <View className="gap-lg">
      {steps.length > 0 && (
        <View className="gap-md">
          <Heading size="md-bold" role="heading" aria-level={3}>
            How it works
          </Heading>
          {steps.map(({ stepNumber, title, body }) => (
            <View key={stepNumber} className="flex-row gap-sm">
              <StepNumber number={stepNumber} />
              <View className="min-w-0 flex-1 gap-2xs">
                <Body size="md-bold">{title}</Body>
                {body ? (
                  <Body size="md" color="fg-moderate">
                    {body}
                  </Body>
                ) : null}
              </View>
            </View>
          ))}
        </View>
      )}
      {Number.isNaN(endsAt) ? null : (
        <Body size="sm" color="fg-moderate">{`Offer ends ${format(endsAt, 'MMMM d, yyyy')}`}</Body>
      )}
      {termsAndConditionsHtml ? (
        <View className="gap-xs">
          <Heading size="md-bold" role="heading" aria-level={3}>
            Terms and conditions
          </Heading>
          <HtmlContent title="Terms and conditions" html={termsAndConditionsHtml} />
        </View>
      ) : null}
    </View>
  );
}

/** What the applied offer promises, or one that the player only looks at. */
export function WelcomeOfferDetailsOverlay() {
  const overlay = useValue(registrationFlowState.activeOverlay);
  // Another kind of overlay counts as no request: the applied offer is shown then, and its code
  // can't be changed.
  const request = overlay?.kind === 'welcome-offer-details' ? overlay : undefined;
  const previewCode = request?.previewPromoCode;
  const appliedCode = useValue(welcomeOffer$.lastValidatedPromo);
  const details = useValue(() => {
    if (previewCode) return findPreview(previewCode);
    // On a later day the offer is known, and the registration that applied it is over.
    return request?.origin === 'success' ? welcomeOffer$.welcomeOfferDetails.get() : appliedOffer$.get();
  });
  useImpression(() => trackFormFlow({ currentStep: location }));

  const { offerDetailsSheetData: sheet, homepageData: home, howItWorksData } = details ?? {};
  // The sheet's own words go before those of the homepage banner, as they do for the title below.
  const subHeadline = sheet?.backupSubheadline ?? home?.homepageBannerSubHeadline;
  // The preview code comes first, so that the sheet never names the applied code beside another
  // offer. The code in the details is the last resort, for when no validated code is in the store
  // any more.
  const promoCode = previewCode ?? appliedCode ?? details?.promoCode;
  // Once there is an account, its offer is settled.
  const canChange = !previewCode && request?.origin === 'registration';

  // Serves both the main button and the sheet's own dismissal, so either is tracked as a click on
  // close.
  const close = () => {
    trackCTAClick({ ctaText: CtaTexts.CLOSE, location });
    flowActions.closeOverlay();
  };
  const change = () => {
    trackCTAClick({ ctaText: CtaTexts.CHANGE_PROMO_CODE, location });
    // Closing has to come first: afterwards it would act on the promo code overlay that the next
    // line opens.
    flowActions.closeOverlay();
    flowActions.showOverlay({ kind: 'promo-code' });
  };

  return (
    <SheetOverlay
      open
      ctaInline={false}
      dataQa="registration-welcome-offer-details"
      onOpenChange={close}
      content={{
        title: sheet?.backupHeadline ?? home?.homepageBannerHeadline ?? NEW_CUSTOMERS,
        primaryCta: 'Got It',
        primaryButton: { testID: 'registration-welcome-offer-details-close', onPress: close },
        secondaryCta: canChange ? 'Change Promo Code' : null,
        secondaryButton: { testID: 'registration-welcome-offer-details-change', onPress: change },
      }}
    >
      <View className="gap-lg">
        <View className="gap-2xs">
          {subHeadline ? (
            <Body size="md" color="fg-moderate">
              {subHeadline}
            </Body>
          ) : null}
          {promoCode ? <Body size="sm-bold">{`Promo code: ${promoCode.toUpperCase()}`}</Body> : null}
        </View>
        <View className="overflow-hidden rounded-lg" style={{ height: PICTURE_HEIGHT }}>
          <OfferPicture url={details?.offerImageUrl} />
        </View>
        {howItWorksData ? (
          <HowItWorks {...howItWorksData} />
        ) : (
          <Body size="md">
            {`Your offer is added to your account once it is open.${isCasinoOnly ? '' : " You'll find it in the betslip."}`}
          </Body>
        )}
      </View>
    </SheetOverlay>
  );
}
