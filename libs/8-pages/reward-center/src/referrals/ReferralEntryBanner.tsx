/*
 * Draws a pill-shaped banner that leads to the referral page. Its text, colour, icon and image
 * come from the first banner entry, and whether it may show comes from a separate hook. A press is
 * reported and then navigates.
 */
import { logEvent } from '@varantis/core-analytics';
import { useReferralBanner, useReferralEntryBannerVisible } from '@varantis/reward-center-data/referrals';
import { useRewardRoutes } from '@varantis/reward-center-data/routes';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

/** A slim way to the referral page. `location` tells analytics where it was pressed. */
export function ReferralEntryBanner({ location = 'banner section' }: { location?: string }) {
  const router = useRouter();
  const routes = useRewardRoutes();
  const isVisible = useReferralEntryBannerVisible();
  const entry = useReferralBanner().data?.entries[0];
  // Has to stay below the hooks, which React needs in the same order on each render. While the
  // entry loads, or when the list is empty, nothing is drawn, not even a placeholder.
  if (!isVisible || !entry) return null;
  const { banner_text, banner_text_color_token: color } = entry;

  function open() {
    logEvent({ name: 'cta_click', parameters: { cta_text: 'refer a friend cta', location } });
    router.navigate(routes.refer);
  }

  // The image comes first and fills the pill, so the icon and text lie over it. It is hidden from
  // screen readers, which get the banner text as the button's label.
  return (
    <View className="px-md pt-lg">
      <Pressable
        testID="referral-entry-banner"
        role="button"
        accessibilityLabel={banner_text}
        hitSlop={5}
        className="flex-row items-center justify-center gap-xs overflow-hidden rounded-full bg-fg-global-black active:opacity-80"
        style={{ height: 34 }}
        onPress={open}
      >
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <Image source={entry.compact_banner_image} contentFit="cover" style={{ flex: 1 }} />
        </View>
        <Icon name={entry.left_icon} size="sm" color={color} decorative />
        <Heading size="md-bold" color={color}>
          {banner_text}
        </Heading>
      </Pressable>
    </View>
  );
}
