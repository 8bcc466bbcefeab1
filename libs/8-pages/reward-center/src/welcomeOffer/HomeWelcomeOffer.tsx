/*
 * Lays the welcome offer's words, a button and a badge over its picture. The content and the
 * deposit state come from useWelcomeOfferBanner; the same deposit state goes to useOfferCta, so
 * the button's text and its action agree.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { OfferPicture } from '@varantis/registration/offerPicture';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { Badge } from '@varantis/ui/Badge';
import { Button } from '@varantis/ui/Button';
import { Pressable } from '@varantis/ui/Pressable';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import { Body, Display } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { useOfferCta } from './useOfferCta';
import { useWelcomeOfferBanner } from './useWelcomeOfferBanner';

/**
 * Only 1 takes the singular: 1 gives '1 day left', while 0 and 5 give '0 days left' and '5 days
 * left'. The offer's own page uses it too.
 */
export const daysLeftText = (days: number): string => (days === 1 ? '1 day left' : `${days} days left`);

/** The home page's banner for a new player. It fills the height that its parent has. */
export function HomeWelcomeOffer() {
  // hasWelcomeOffer is not looked at here, so the parent has to decide whether to render the
  // banner. Without an offer the headline would be empty and the badge would read '0 days left'.
  const { headline, subheadline, backgroundImageUrl, daysRemaining, ctaText, hasDeposited } = useWelcomeOfferBanner();
  const router = useRouter();
  const routes = useRewardRoutes();
  const onCta = useOfferCta(hasDeposited);
  // Later children lie on top. The pressable covers the whole picture, and the text above it
  // ignores touches so that a press on the words still opens the offer's page; the button keeps
  // its own presses.
  return (
    // The picture is dark in every theme.
    <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
      <View testID="home-welcome-offer" className="flex-1 overflow-hidden rounded-lg">
        <OfferPicture url={backgroundImageUrl} />
        <Pressable
          role="button"
          aria-label={`${headline}. More about your welcome offer`}
          className="absolute inset-0"
          onPress={() => router.navigate(routes.welcomeOffer)}
        />
        <View className="flex-1 items-start justify-between p-sm" pointerEvents="box-none">
          <View className="max-w-[70%] gap-[2px]" pointerEvents="none" aria-hidden>
            <Display size="sm-bold" color="fg-global-white" numberOfLines={2}>
              {headline}
            </Display>
            <Body size="sm" color="fg-global-white" numberOfLines={1}>
              {subheadline}
            </Body>
          </View>
          <View className="flex-row items-center gap-xs">
            <Button size="xs" text={ctaText} onPress={onCta} />
            <Badge text={daysLeftText(daysRemaining)} type="strong" status="alert" size="sm" />
          </View>
        </View>
      </View>
    </VUITheme>
  );
}
