/*
 * Shows the welcome offer as a promotion card. WelcomeOffer decides whether there is anything to
 * show, and WelcomeOfferCard draws it, so the card can rely on a campaign being there. The data
 * comes from useWelcomeOffer, not from the banner hook that feeds the home page and the offer's
 * own page.
 */
import { useWelcomeOffer, type WelcomeOfferCampaign } from '@varantis/reward-center-data/welcomeOffer';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { PromoCard } from '@varantis/ui/PromoCard';
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { PROMOTION_PICTURE_RATIO } from '../promotions/PromotionCard';
import { useOfferCta } from './useOfferCta';

interface WelcomeOfferCardProps {
  primaryCtaText: string;
  campaign: WelcomeOfferCampaign;
  /**
   * Steers what the primary button does, not what it says: its text arrives ready in
   * primaryCtaText.
   */
  hasDeposited: boolean;
}

function WelcomeOfferCard({ primaryCtaText, campaign, hasDeposited }: WelcomeOfferCardProps) {
  const router = useRouter();
  const { welcomeOffer } = useRewardRoutes();
  const { myPromosHeadline, myPromosBannerBackgroundImageUrl: picture } = campaign.myPromosData;
  // `||` replaces an empty headline as well as a missing one. The title is also the picture's
  // alternative text and the end of both button labels, so it must not be blank.
  const title = myPromosHeadline || 'Welcome Offer';
  const openDetails = () => router.navigate(welcomeOffer);
  const onCta = useOfferCta(hasDeposited);
  return (
    <View className="px-xs pb-md">
      <PromoCard
        testID={`welcome-offer-${campaign.uid}`}
        imageAspectRatio={PROMOTION_PICTURE_RATIO}
        imageFallback={
          picture ? (
            <Image source={picture} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
          ) : null
        }
        imageAlt={title}
        title={title}
        description="Your welcome offer waits for your first deposit."
        ctas={[
          { text: 'More Info', type: 'tertiary', onClick: openDetails, accessibilityLabel: `More Info: ${title}` },
          { text: primaryCtaText, type: 'primary', onClick: onCta, accessibilityLabel: `${primaryCtaText}: ${title}` },
        ]}
        onClick={openDetails}
      />
    </View>
  );
}

/** A new player's offer among the promotions. Nothing for everybody else. */
export function WelcomeOffer() {
  const { showWelcomeOffer, primaryCtaText, campaign, isError, status } = useWelcomeOffer();
  // An error hides the card even when a campaign is at hand.
  if (isError || !campaign || !showWelcomeOffer) return null;
  // A status that is not there counts as no deposit, so the primary button then opens the deposit.
  return (
    <WelcomeOfferCard
      primaryCtaText={primaryCtaText}
      campaign={campaign}
      hasDeposited={Boolean(status?.hasMadeFirstTimeDeposit)}
    />
  );
}
