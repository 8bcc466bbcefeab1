/*
 * Tells an invited member, in sheets, what went wrong with the invitation, and on a desktop offers
 * a QR code that carries it to the app. The sheets render as open, so whoever mounts them decides
 * when they show, and each gets flowActions.closeOverlay for closing, which acts on the shared
 * flow state. The no-match sheet is also the way out of the rewards journey into the regular one,
 * with a new welcome offer.
 */
import { CUSTOMER_SUPPORT_URL } from '@varantis/account-flow/support';
import { getSettings } from '@varantis/core-buildtime-config';
import { openSupportLink } from '@varantis/core-deeplinking';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import {
  CtaTexts,
  Locations,
  trackCTAClick,
  trackFormFlow,
  trackRegistrationCancel,
  useImpression,
} from '@varantis/sign-up-journey/analytics';
import { flowActions, registrationFlowState, welcomeOffer$, welcomeOfferActions } from '@varantis/sign-up-journey/flow';
import { QrOverlay, SheetOverlay } from '@varantis/sign-up-journey/views';
import { appDownloadUrl } from '@varantis/identity/webExits';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { resolveInitialPromo } from '../offers/startingPromo';
import { WelcomeOfferBanner } from '../offers/WelcomeOfferBanner';

/** The member's details are not those of the invitation. */
export function RewardsInfoNoMatchOverlay() {
  const router = useRouter();
  const location = Locations.REWARDS_INFO_NO_MATCH;
  useImpression(() => trackFormFlow({ currentStep: location }));

  // Leaving the rewards flow comes first among the state changes, since it yields the route to go
  // to. Then the invitation's offer is dropped, and a starting offer is looked up without a promo
  // code.
  const goOnAsEverybody = () => {
    trackCTAClick({ ctaText: CtaTexts.CLAIM_REGULAR_BONUS, location });
    trackRegistrationCancel({ currentStep: location });
    const route = flowActions.exitRewardsFlow(getCurrentJurisdiction()?.jurisdictionCode ?? '');
    welcomeOfferActions.clear();
    // Not awaited, so the offer may arrive after the next screen has opened. The last argument is
    // the staleness check; it answers false here, so this lookup never counts as overtaken.
    void resolveInitialPromo(null, false, null, () => false);
    router.push(route);
  };
  const openProfile = () => {
    trackCTAClick({ ctaText: CtaTexts.CHECK_MY_REWARDS_INFO, location });
    openSupportLink(`${getSettings().mainWebOrigin}/varantis-rewards/profile`);
  };
  return (
    <SheetOverlay
      open
      ctaInline={false}
      accessibilityLabel="Info doesn't match your account"
      onOpenChange={flowActions.closeOverlay}
      content={{
        header: <Icon name="icon_ui_error" size={43} color="fg-moderate" decorative />,
        body: (
          <>
            <Heading size="xl-bold" role="heading" aria-level={2} testID="registration-rewards-no-match-heading">
              {"Info doesn't match your account"}
            </Heading>
            <Body size="md">
              {
                "If your account details don't match, we can't verify your invite. Update your info online or visit a Rewards Help Desk, then try again."
              }
            </Body>
            <Body size="md">You can still sign up today and enjoy a great welcome offer to get started.</Body>
          </>
        ),
        primaryCta: 'Claim Regular Bonus',
        primaryButton: { testID: 'registration-rewards-no-match-claim', onPress: goOnAsEverybody },
        secondaryCta: 'Check my rewards info',
        secondaryButton: { testID: 'registration-rewards-no-match-check-info', onPress: openProfile },
      }}
    />
  );
}

/** The invitation's own promotion is lost, and another one takes its place. */
export function RewardsDecodeErrorOverlay() {
  useImpression(() => trackFormFlow({ currentStep: Locations.REWARDS_DECODE_ERROR }));
  // resolveRewardsInvite awaits the replacement offer before it opens this sheet, so the lookup is
  // over by the time the banner shows.
  return (
    <SheetOverlay
      open
      showClose={false}
      onOpenChange={flowActions.closeOverlay}
      content={{
        title: 'We’ve got you covered',
        body: (
          <>
            <Body size="md">{"Something went wrong with your promotion, so we've added a new one on us."}</Body>
            <WelcomeOfferBanner bare hideInfoIcon />
          </>
        ),
        primaryCta: 'Got It',
        primaryButton: { testID: 'registration-rewards-decode-error-got-it', onPress: flowActions.closeOverlay },
      }}
    />
  );
}

/**
 * Try Again merely takes the sheet away and repeats nothing by itself. The member starts over on
 * the step below, where RewardsAccountLoader has a button of its own for that.
 */
export const RewardsSignUpErrorOverlay = () => (
  <SheetOverlay
    open
    ctaInline={false}
    onOpenChange={flowActions.closeOverlay}
    content={{
      title: 'Something went wrong',
      body: (
        <Body size="md" color="fg-moderate">
          {
            "We encountered an internal error while verifying your information. We're fixing the problem. You can try again later or contact support."
          }
        </Body>
      ),
      primaryCta: 'Try Again',
      primaryButton: { testID: 'registration-rewards-signup-error-try-again', onPress: flowActions.closeOverlay },
      secondaryCta: 'Need help? Enter live chat',
      secondaryButton: {
        testID: 'registration-rewards-signup-error-live-chat',
        onPress: () => openSupportLink(CUSTOMER_SUPPORT_URL),
      },
    }}
  />
);

/** Brings the invitation along to the phone. */
function buildRewardsDownloadLink(): string {
  const { rewardsInviteToken: invite, rewardsTier } = registrationFlowState.context.peek();
  const bc = welcomeOffer$.rawBcParam.peek() ?? '';
  // Turned into text so that level 0 survives the truthiness test below: 0 becomes '0', which is
  // truthy, while null becomes '' and is left out.
  const tier = rewardsTier === null ? '' : String(rewardsTier);
  const region = getCurrentJurisdiction()?.jurisdictionCode;
  const query = new URLSearchParams({ deep_link_value: 'registration' });
  if (invite) query.set('deep_link_sub3', invite);
  if (tier) query.set('deep_link_sub4', tier);
  if (bc) query.set('deep_link_sub1', bc);
  // The direct app link is added for a known region alone, and its missing parts stay as empty
  // values: invite abc, tier 3, no bc and region ms give invite=abc&tier=3&bc=&region=ms.
  if (region) {
    query.set(
      'af_dp',
      `varantissportsbook://registration?invite=${invite ?? ''}&tier=${tier}&bc=${bc}&region=${region}`,
    );
  }
  const base = appDownloadUrl();
  // The base may already have a query, and then the parameters must be joined with an ampersand.
  // The template turns the URLSearchParams into percent-encoded text.
  return `${base}${base.includes('?') ? '&' : '?'}${query}`;
}

/** On a desktop the invitation goes on in the app. On a phone the player is there already. */
export function RewardsDesktopDownloadOverlay() {
  const isWeb = Platform.OS === 'web';
  useImpression(() => trackFormFlow({ currentStep: Locations.REWARDS_DECODE_ERROR }));
  // Closing changes shared state, so it waits for an effect and doesn't happen during render.
  // Outside the web the overlay is thus mounted for a moment before it goes.
  useEffect(() => {
    if (!isWeb) flowActions.closeOverlay();
  }, [isWeb]);
  return (
    <QrOverlay
      open
      title="Your invitation works in the app"
      text="Scan the code with your phone’s camera, and go on from there."
      value={buildRewardsDownloadLink()}
      onClose={flowActions.closeOverlay}
    />
  );
}
