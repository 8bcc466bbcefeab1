/*
 * Draws a bar with a single button that shares the player's invite link. The link comes from
 * useReferralShareLink, which leaves it unset until a referral code is known; the button stays
 * disabled while the link is loading or absent. A press logs the click, builds the message and
 * hands both message and link to the share helper, and a toast follows only when the helper
 * reports 'copied'.
 */
import { logEvent } from '@varantis/core-analytics';
import { getBrand, isCasinoOnly } from '@varantis/core-buildtime-config';
import { BRAND_DISPLAY_NAMES } from '@varantis/global-header';
import { useIsDesktopWeb, useTabBarHeight } from '@varantis/sportsbook-shared';
import { shareText } from '@varantis/sportsbook-shared/sharing';
import { Button } from '@varantis/ui/Button';
import { cx } from '@varantis/ui/styling';
import { showToast } from '@varantis/ui/Toast';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useReferralShareLink } from './useReferralShareLink';

const CASINO_BAR_HEIGHT = 49;

/** Stays over the lower edge of the page, clear of the tab bar. */
export function ReferralShareLink() {
  const { shareLink, isLoading } = useReferralShareLink();
  const tabBarHeight = useTabBarHeight();
  const { bottom } = useSafeAreaInsets();
  const isDesktopWeb = useIsDesktopWeb();
  // A tab bar height of 0 falls through to the casino-only case: with a bottom inset of 34 the
  // offset is 49 + 34 = 83, and the padding 16 + 83 = 99. On other builds a height of 0 leaves
  // just the 16.
  const offset = tabBarHeight || (isCasinoOnly ? CASINO_BAR_HEIGHT + bottom : 0);

  async function share(url: string) {
    logEvent({ name: 'cta_click', parameters: { cta_text: 'copy referral link', location: 'refer a friend' } });
    const brand = BRAND_DISPLAY_NAMES[getBrand()] ?? 'Varantis';
    const message = `Join me on ${brand}! Use my personal invite link to get started (terms apply). ${url}`;
    // The press handler discards this function's promise, so a failed share has to be caught here;
    // nothing further up would handle it.
    try {
      if ((await shareText(message, url)) === 'copied') showToast('Your invite link was copied');
    } catch (error) {
      console.error('[ReferralShareLink] share failed:', error);
    }
  }

  return (
    <View
      // A desktop scrolls the window, whose lower edge the bar keeps to.
      className={cx('bg-bg-base pt-md', isDesktopWeb ? 'sticky bottom-0' : 'absolute inset-x-0 bottom-0')}
      style={{ paddingBottom: 16 + offset }}
    >
      {/* As wide as what scrolls below it. */}
      <View className="mx-auto w-full max-w-xl px-md">
        <Button
          fluid
          size="lg"
          text="Refer a Friend"
          accessibilityLabel="Refer a Friend"
          testID="refer-friend-button"
          leftIcon="icon_ui_share_arrow"
          disabled={isLoading || !shareLink}
          onPress={() => shareLink && void share(shareLink)}
        />
      </View>
    </View>
  );
}
