/*
 * Draws the offer as a picture with a row of text, a badge and an optional info button over it.
 * The badge type steers everything: whether there is a banner at all, which badge it carries and
 * whether it looks faded. It holds no state and hands the press on the info button to its parent.
 */
import type { WelcomeOfferBadgeType } from '@varantis/betslip-data/welcomeOffer';
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { OfferPicture } from '@varantis/registration/offerPicture';
import { Badge } from '@varantis/ui/Badge';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { VUITheme, type ThemeKey } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * Looked up by badge type and spread into Badge. A further badge type needs an entry here:
 * spreading undefined adds no props, so its badge would have neither text nor status.
 */
const BADGES = {
  applied: { text: 'Applied', status: 'positive', icon: 'icon_ui_checkmark' },
  depositRequired: { text: 'Deposit Required', status: 'alert', icon: undefined },
  cancelled: { text: 'Cancelled', status: 'negative', icon: undefined },
  activated: { text: 'Activated', status: 'positive', icon: 'icon_ui_checkmark' },
} as const;

interface WelcomeOfferBannerProps {
  badgeType: WelcomeOfferBadgeType;
  /**
   * Null, undefined and an empty text all leave the line out; a long one is cut after one line.
   */
  bannerHeadline?: string | null;
  bannerImageUrl?: string | null;
  /**
   * Without it there is no info button.
   */
  onInfoPress?: () => void;
}

/** The welcome offer beside the first bet. */
export function WelcomeOfferBanner({
  badgeType,
  bannerHeadline,
  bannerImageUrl,
  onInfoPress,
}: WelcomeOfferBannerProps) {
  // Has to come before the lookup in BADGES, which has no entry for 'notRendered'.
  if (badgeType === 'notRendered') return null;
  const isCancelled = badgeType === 'cancelled';
  const color = 'fg-global-white';
  // A cancelled offer fades in two ways: the texts drop to 70% opacity, and a black layer covers
  // the picture. That layer is rendered after the picture and before the row, so the badge and the
  // info button stay clear of it.
  const muted = isCancelled ? 'opacity-70' : '';
  return (
    // The picture is dark in every theme.
    <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
      <View
        testID="betslip-welcome-offer-banner"
        role="group"
        aria-label="Welcome offer banner"
        className="overflow-hidden rounded-md"
      >
        <OfferPicture url={bannerImageUrl} />
        {isCancelled && <View className="absolute inset-0 bg-black/40" />}
        <View className="flex-row items-center gap-xs px-sm py-xs">
          <View className={`min-w-0 flex-1 gap-[2px] ${muted}`}>
            <Body size="sm-bold" color={color} testID="betslip-welcome-offer-text">
              Welcome Offer
            </Body>
            {bannerHeadline ? (
              <Body size="xs" color={color} numberOfLines={1}>
                {bannerHeadline}
              </Body>
            ) : null}
          </View>
          <Badge {...BADGES[badgeType]} shape="square" type="strong" size="xs" testID="betslip-welcome-offer-badge" />
          {onInfoPress && (
            <Pressable
              role="button"
              aria-label="Welcome offer information"
              testID="betslip-welcome-offer-info"
              hitSlop={12}
              onPress={onInfoPress}
            >
              <Icon name="icon_ui_info" size="md" color={color} decorative />
            </Pressable>
          )}
        </View>
      </View>
    </VUITheme>
  );
}
