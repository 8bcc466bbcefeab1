/*
 * Lets a new player pick one of several welcome offers and move on through sign-up. The offers
 * load when the step opens and again when the jurisdiction changes; until they arrive two
 * placeholders stand in, and an empty list leaves a "Continue" button instead of cards. Pressing a
 * card's first button keeps that offer in a ref and submits the step, whose action applies the
 * code, stores the offer's details, sends the analytics events and returns the next screen. The
 * detail button merely opens a preview and changes no promo.
 */
import { getBrand } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import {
  CtaTexts,
  getReferAFriend,
  Locations,
  trackCTAClick,
  trackPromoAdded,
  trackRegistrationFormStarted,
  trackRegistrationOfferSelected,
  trackRegistrationOfferViewed,
  trackWelcomeOfferChoice,
} from '@varantis/sign-up-journey/analytics';
import { getGlobalParams } from '@varantis/sign-up-journey/attribution';
import {
  flowActions,
  initializedJurisdiction$,
  welcomeOffer$,
  welcomeOfferActions,
} from '@varantis/sign-up-journey/flow';
import { type Campaign, normalizeCampaignToWelcomeOffer } from '@varantis/sign-up-journey/offerContent';
import { loadCampaigns } from '@varantis/identity/success';
import { useStepAction } from '@varantis/sign-up-journey/views';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import RegistrationContainer from '../container/RegistrationContainer';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { OfferPicture } from '../offerPicture/OfferPicture';
import { getOfferCode, refineWelcomeOffers } from '../offers/refineWelcomeOffers';
import { settlePromo, resolveInitialPromo, setAppliedPromo } from '../offers/startingPromo';
import { NEW_CUSTOMERS } from '../offers/WelcomeOfferBanner';

const location = Locations.WELCOME_OFFER_CHOICE;
const CARD = 'w-full overflow-hidden rounded-xl border border-border-subtle bg-bg-layer-one';
const PICTURE_HEIGHT = 120;

/**
 * Read afresh on each call, so the code matches the jurisdiction of that moment. Without one it is
 * an empty string, which analytics and the normalizing of offers then receive.
 */
const getRegion = () => getCurrentJurisdiction()?.jurisdictionCode ?? '';
/**
 * Undefined when the campaign has no content or no choice card. Each caller deals with that
 * itself: the card falls back to other headings, the promo event to a fixed text.
 */
const getOfferName = (campaign: Campaign) => campaign.in_app_content[0]?.welcome_offer_choice_card?.header;
/** Without a code of its own, a campaign is offered only to those whose code led to it. */
const getCode = (campaign: Campaign) => getOfferCode(campaign) ?? welcomeOffer$.rawBcParam.peek()?.trim() ?? '';
/**
 * Both the card and the applying of the offer go through here with the same campaign and code, so
 * what is stored comes from the same conversion as what was displayed.
 */
const describe = (campaign: Campaign, promoCode: string) =>
  normalizeCampaignToWelcomeOffer(campaign, promoCode, getBrand(), getRegion());

interface Offer {
  campaign: Campaign;
  promoCode: string;
  /** In the list, counted from 1. */
  position: number;
}

/** Applies the offer. Returns the step that follows. */
function takeOffer({ campaign, promoCode, position }: Offer): string {
  const name = getOfferName(campaign);
  const offer = describe(campaign, promoCode);
  // The chosen code is applied first and then settled, and the details are written last. The
  // source "deepLink" is the same one that the promo event below reports as its entry point, so
  // change the two together.
  setAppliedPromo(promoCode, 'deepLink');
  settlePromo();
  // The subheadline is blanked just in the stored copy, and the card keeps showing its own. An
  // offer without homepage data passes through the "&&" unchanged, so no half-filled object
  // arises.
  welcomeOfferActions.setWelcomeOfferDetails({
    ...offer,
    homepageData: offer.homepageData && { ...offer.homepageData, homepageBannerSubHeadline: undefined },
  });

  const registeredState = getRegion();
  trackCTAClick({ ctaText: CtaTexts.APPLY_PROMO_CODE, location });
  // This event gets a substitute when the campaign has no name, whereas the selection event below
  // passes the name on as it is, possibly undefined.
  trackPromoAdded({
    entryPoint: 'deepLink',
    location,
    promotionId: promoCode,
    promotionName: name ?? 'welcome offer choice',
  });
  trackRegistrationOfferSelected({
    registeredState,
    registrationPromo: promoCode,
    arCode: welcomeOffer$.rawArParam.peek(),
    offerId: promoCode,
    offerName: name,
    selectionPosition: position,
  });
  trackRegistrationFormStarted({ registeredState, registrationPromo: promoCode });
  // Comes last, so the events are fired before the flow moves on. The returned screen is what the
  // step action gets as its result.
  return flowActions.nextScreen();
}

/**
 * Hands over the code as a preview, without applying or settling it. A player who closes the
 * details can still take another offer.
 */
function viewDetails(promoCode: string): void {
  flowActions.showOverlay({ kind: 'welcome-offer-details', origin: 'registration', previewPromoCode: promoCode });
  trackCTAClick({ ctaText: CtaTexts.VIEW_OFFER_DETAILS, location });
}

/**
 * Shares the frame classes of the real card, so border, corners and width stay the same when the
 * offers replace it.
 */
const WelcomeOfferChoiceCardSkeleton = () => (
  <View
    className={`${CARD} justify-between p-md`}
    style={{ minHeight: 253 }}
    testID="registration-welcome-offer-choice-card-skeleton"
    role="none"
    accessibilityLabel="Loading welcome offers"
  >
    <View className="gap-sm">
      <Skeleton width={120} height={16} />
      <Skeleton width={240} height={20} />
      <Skeleton width={240} height={16} />
    </View>
    <Skeleton width="100%" height={40} />
  </View>
);

function OfferCard(props: { campaign: Campaign; promoCode: string; isBusy: boolean; onTake: () => void }) {
  const { campaign, promoCode, isBusy, onTake } = props;
  const { offerImageUrl, homepageData } = describe(campaign, promoCode);
  // The heading falls from the campaign's card header to the homepage headline and then to the
  // general text for new customers. The accessibility labels of both buttons use the same result,
  // so a screen reader can tell the cards apart by it.
  const name = getOfferName(campaign) ?? homepageData?.homepageBannerHeadline ?? NEW_CUSTOMERS;
  return (
    <View className={CARD} testID={`registration-welcome-offer-choice-${promoCode}`}>
      <View style={{ height: PICTURE_HEIGHT }}>
        <OfferPicture url={offerImageUrl} />
      </View>
      <View className="gap-md p-md">
        <View className="gap-2xs">
          <Heading size="lg-bold" role="heading" aria-level={2}>
            {name}
          </Heading>
          {homepageData?.homepageBannerSubHeadline ? (
            <Body size="md" color="fg-moderate">
              {homepageData.homepageBannerSubHeadline}
            </Body>
          ) : null}
        </View>
        <View className="gap-2xs">
          <Button
            fluid
            text="Choose This Offer"
            accessibilityLabel={`Choose ${name}`}
            disabled={isBusy}
            onPress={onTake}
          />
          <Button
            fluid
            type="minimal"
            text="More Info"
            accessibilityLabel={`More Info: ${name}`}
            onPress={() => viewDetails(promoCode)}
          />
        </View>
      </View>
    </View>
  );
}

/** Nothing while the offers are on their way, an empty list when there is nothing to choose from. */
function useOffers(): Campaign[] | null {
  // The value itself isn't used below. It is the effect's dependency, so a change of jurisdiction
  // drops the old offers and loads again.
  const jurisdiction = useValue(initializedJurisdiction$);
  const [offers, setOffers] = useState<Campaign[] | null>(null);

  useEffect(() => {
    // Belongs to one run of the effect. The cleanup sets it to false on unmount or before the next
    // run, and a late answer then changes no state, sends no events and opens no overlay.
    let isWanted = true;
    async function load() {
      // On a reload this brings the placeholders back, so offers of the previous jurisdiction
      // can't be chosen meanwhile.
      setOffers(null);
      // Peeked once, before the wait: the hook doesn't subscribe to these values, and the filter
      // and the events below work with the same codes even if the store changes during loading.
      const { rawBcParam: promoCode, rawArParam } = welcomeOffer$.peek();
      // A friend's code may still be on its way through its check, and the offers don't depend on who is faster.
      const ar = rawArParam ?? getGlobalParams().ar;
      // A failed request and a failure while refining both end as an empty list, so they take the
      // same path as having no offers at all.
      const found = await loadCampaigns()
        .then(({ entries }) => refineWelcomeOffers({ campaigns: entries, promoCode, ar }))
        .catch((): Campaign[] => []);
      if (!isWanted) return;
      setOffers(found);
      // In the order of the cards, so the first code is reported as the default offer. For codes
      // A, B and C the event lists all three and names A.
      const codes = found.map(getCode);
      if (codes.length > 0) {
        const registeredState = getRegion();
        trackRegistrationOfferViewed({ registeredState, offersShown: codes, defaultOfferId: codes[0] });
        trackWelcomeOfferChoice({
          arCode: ar,
          referAFriend: getReferAFriend(),
          registrationPromo: promoCode,
          registeredState,
        });
        return;
      }
      // The player goes on without a choice, but not without an offer.
      if (!welcomeOffer$.lastValidatedPromo.peek()) {
        // The settled mark is cleared before the promo is resolved again without a code. The last
        // argument is a function that turns true after the cleanup, which tells the resolver that
        // this run is outdated.
        welcomeOfferActions.setSettledFor(null);
        void resolveInitialPromo(null, false, null, () => !isWanted);
      }
      flowActions.showOverlay({ kind: 'welcome-offer-choice-error' });
    }
    void load();
    return () => {
      isWanted = false;
    };
  }, [jurisdiction]);
  return offers;
}

/** The first step where new players choose among several offers. */
export function WelcomeOfferChoice() {
  const offers = useOffers();
  // A ref and not state, because a press writes the offer and submits in the same handler. State
  // would still hold the old choice when the action reads it.
  const chosen = useRef<Offer | null>(null);
  const { submit, isSubmitting } = useStepAction(() => chosen.current && takeOffer(chosen.current));
  // With offers on screen the container gets no button text, since each card has its own. The same
  // goes for the time of loading; "Continue" appears for an empty list alone.
  return (
    <RegistrationContainer buttonCta={offers?.length === 0 ? 'Continue' : null}>
      <RegistrationGroup>
        <InstructionalHeading>Choose your welcome offer</InstructionalHeading>
        <InstructionalSubheading>It's yours as soon as your account is open.</InstructionalSubheading>
      </RegistrationGroup>
      <RegistrationGroup className="gap-md">
        {offers ? null : (
          <>
            <WelcomeOfferChoiceCardSkeleton />
            <WelcomeOfferChoiceCardSkeleton />
          </>
        )}
        {offers?.map((campaign, index) => {
          const promoCode = getCode(campaign);
          return (
            <OfferCard
              key={campaign.uid}
              campaign={campaign}
              promoCode={promoCode}
              isBusy={isSubmitting}
              onTake={() => {
                // Must be set before submitting, since the action reads it from the ref. The
                // position counts from 1, so the first card, index 0, is reported as 1.
                chosen.current = { campaign, promoCode, position: index + 1 };
                void submit();
              }}
            />
          );
        })}
      </RegistrationGroup>
    </RegistrationContainer>
  );
}
