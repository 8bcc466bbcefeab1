/*
 * Renders the cards that offer ways to spend reward credits: on casino bonus cash, on a sports
 * bet, or on experiences outside the app. They share one hook for the balance and one formatter
 * that puts it into dollars. A low balance disables the button of the casino card; on the other
 * cards it changes nothing but the text. Links out of the app open in the system browser, while
 * moves within it go through the router.
 */
import { BetslipArtwork } from '@varantis/casino-shop/artwork';
import { logEvent } from '@varantis/core-analytics';
import { getBrand, isCasinoBrand, sportsbookConfig } from '@varantis/core-buildtime-config';
import { useCasinoFlag } from '@varantis/feature-flags';
import { openUrl } from '@varantis/platform';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { operatorPage, useRewardRoutes } from '@varantis/reward-center-data/routes';
import { ROUTES } from '@varantis/sportsbook-shared';
import { PromoCard } from '@varantis/ui/PromoCard';
import { Image } from 'expo-image';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { RewardsArtwork } from './artwork';
import { formatCreditsInDollars, LEAST_CREDITS } from './credits';
import { useIsEmbedded } from './LoyaltyPage';
import type { RedeemExperience } from './redeemExperiences';

/** Where there is no casino, casino bonus cash would be money lost. */
export function useHasCasinoPlay(): boolean {
  // Read before the brand is checked, because a hook has to run on every render. Inside the `||`
  // below it would be skipped for a casino brand.
  const isCasinoOn = useCasinoFlag();
  // A casino brand passes whatever the flag says. The two brands named here need the flag as well,
  // and any other brand gets false even when it is on.
  return isCasinoBrand(getBrand()) || (isCasinoOn && ['varantis-sportsbook', 'brockfield-nevada'].includes(getBrand()));
}

function useRedeemable() {
  // Until the rewards have loaded, the balance counts as 0.
  const balance = useVarantisRewards().data?.rewardCreditBalance ?? 0;
  // A balance of exactly `LEAST_CREDITS` is enough. The text for a lower one spells its number
  // out, so a change to the constant has to be carried over there.
  const canRedeem = balance >= LEAST_CREDITS;
  const description = canRedeem
    ? `Redeem up to ${balance.toLocaleString('en-US')} for ${formatCreditsInDollars(balance)}`
    : 'Minimum of 100 Reward Credits Required';
  return { balance, canRedeem, description };
}

/** Credits for the casino. */
export function CasinoPlayCard({ onRedeem }: { onRedeem?: () => void }) {
  const { canRedeem, description } = useRedeemable();
  const { base } = useRewardRoutes();
  const redeem = () => {
    const parameters = { ctaText: 'redeem casino bonus cash', location: 'varantis rewards' };
    logEvent({ name: 'navigation', parameters });
    // A caller that passes `onRedeem` takes over from the navigation. The event above is logged in
    // both cases.
    if (onRedeem) onRedeem();
    else router.navigate(`${base}/redeem`);
  };
  const label = 'Redeem Reward Credits for Casino Bonus Cash';
  return (
    <PromoCard
      imageFallback={<RewardsArtwork name="CASINO" aspectRatio={343 / 134} />}
      imageAspectRatio={343 / 134}
      imageAlt={label}
      title="Redeem your Reward Credits for Casino Bonus Cash that can be used towards in-app casino play."
      description={description}
      showBorder={false}
      accessibilityLabel={label}
      ctas={[{ text: 'Redeem', accessibilityLabel: label, disabled: !canRedeem, onClick: redeem }]}
    />
  );
}

/** Credits for a sports bet. */
export function SportsbookPlayCard() {
  // The balance is used for the text alone, so both buttons can be pressed however low it is.
  const { description } = useRedeemable();
  // Over the tabs, a plain navigation would put a second set of them on top. Within them, only that one changes tabs.
  const goTo = useIsEmbedded() ? router.dismissTo : router.navigate;
  return (
    <PromoCard
      imageFallback={<BetslipArtwork aspectRatio={559 / 218} />}
      imageAspectRatio={559 / 218}
      imageAlt="Apply Reward Credits to a wager"
      title="Apply your Reward Credits directly to a wager right from your bet slip."
      description={description}
      showBorder={false}
      accessibilityLabel="Apply Reward Credits to a wager"
      ctas={[
        {
          text: 'Learn More',
          type: 'tertiary',
          accessibilityLabel: 'Learn more about applying Reward Credits to wagers',
          onClick: () => void openUrl(operatorPage('/myrewards/exchange'), { browser: 'system' }),
        },
        {
          text: 'Bet Now',
          accessibilityLabel: 'Go to home page to place a bet',
          onClick: () => goTo(ROUTES.HOME.path()),
        },
      ]}
    />
  );
}

/** The app's own picture stays where the operator's site has none. */
function ExperiencePicture({ experience }: { experience: RedeemExperience }) {
  // `REDEEM_STAY` becomes `redeem-stay.webp`. Given a string, `replace` changes the first
  // underscore only, which is enough for keys of two words.
  const file = `${experience.imageAssetUrlKey.toLowerCase().replace('_', '-')}.webp`;
  return (
    <View>
      <RewardsArtwork name={experience.localFallbackImageName} aspectRatio={2} />
      <Image
        source={{ uri: `${sportsbookConfig.bannerAssetBaseUrl}/assets/common/varantis-rewards/${file}` }}
        accessibilityLabel=""
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/** Credits for a night, a show, a dinner or a jersey. */
export function RedeemExperienceCard({ experience }: { experience: RedeemExperience }) {
  // The minimum for redeeming within the app has no say here, since each experience brings its own
  // threshold.
  const { balance } = useRedeemable();
  const { title, description, ctaButton, secondaryButton } = experience;
  // Makes a press handler out of a function that gives an address. The address is worked out at
  // the press, not while the card renders.
  const open = (url: () => string) => () => void openUrl(url(), { browser: 'system' });
  // The rate differs between experiences: 5,000 credits come to 50 dollars at 100 credits a
  // dollar, but to 20 dollars at 250.
  const worth = formatCreditsInDollars(balance, experience.rewardCreditsToCashConversionRate);
  // The threshold itself is included: where it is 1000, a balance of 1000 adds the sentence about
  // the worth, and 999 leaves the plain description. The buttons are the same either way.
  const hasEnough = balance >= experience.showRewardCreditsToCashThreshold;
  return (
    <PromoCard
      imageFallback={<ExperiencePicture experience={experience} />}
      imageAspectRatio={2}
      imageAlt={experience.imageAlt}
      title={title}
      description={
        hasEnough
          ? `${description} Your ${balance.toLocaleString('en-US')} Reward Credits are worth ${worth} here.`
          : description
      }
      showBorder={false}
      ctas={[
        ...(secondaryButton
          ? [
              {
                text: secondaryButton.text,
                type: 'tertiary' as const,
                accessibilityLabel: `${secondaryButton.text}: ${title}`,
                onClick: open(secondaryButton.url),
              },
            ]
          : []),
        { text: ctaButton.text, accessibilityLabel: `${ctaButton.text}: ${title}`, onClick: open(ctaButton.url) },
      ]}
    />
  );
}
