/*
 * Explains why a board is closed to the player and what tier credits it takes to get in. The board
 * is also the open state: the overlay is open while there is one, and both buttons and a dismissal
 * call onClose, upon which the parent has to drop the board. The wording and the percentage come
 * from the tier helpers.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { openUrl } from '@varantis/platform';
import { Icon } from '@varantis/ui/Icon';
import { Overlay } from '@varantis/ui/Overlay';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import type { BoardInfo } from '../api/records';
import { getLockedMessage, getTierLabel, getTierProgressPercent, shouldShowTierProgress } from './tiers';

interface TierModalProps {
  board: BoardInfo | undefined;
  onClose: () => void;
}

/** What it takes to play on a board for members of a tier. */
export function LeaderboardTierModal({ board, onClose }: TierModalProps) {
  // With no board all three are undefined and the texts are still worked out, so the helpers have
  // to cope with missing values.
  const { targetTier, currentCredits, creditsNeeded } = board ?? {};
  // 50 of 200 credits makes 25, 300 of 200 stays at 100, and a need of 0 makes 0.
  const percent = getTierProgressPercent(currentCredits, creditsNeeded);
  // Only a change to closed is passed on. The bar gets the exact percentage, its label a rounded
  // one.
  return (
    <Overlay
      open={board !== undefined}
      onOpenChange={(open) => !open && onClose()}
      size="sm"
      ctaInline={false}
      content={{
        title: `Must be ${getTierLabel(targetTier)} Tier`,
        slot: (
          <View className="w-full items-center gap-sm">
            <Icon name="icon_ui_locked" size={28} />
            <Body size="sm-bold" className="text-center">
              {getLockedMessage(targetTier, creditsNeeded)}
            </Body>
            {shouldShowTierProgress(targetTier) && (
              <ProgressBar percent={percent} size="sm" accessibilityLabel={`${Math.round(percent)}% of the credits`} />
            )}
          </View>
        ),
        body: 'You need additional tier credits to enter this leaderboard. Earn more Tier Credits through Varantis Rewards® to participate.',
        primaryCta: 'Learn How To Earn Tier Credits',
        primaryButton: {
          onPress: () => {
            // Otherwise the modal would still be open when the player comes back from the page.
            onClose();
            void openUrl(`${getSettings().mainWebOrigin}/myrewards/earn-and-redeem`);
          },
        },
        secondaryCta: 'Return To Leaderboard Selection',
        secondaryButton: { onPress: onClose },
      }}
    />
  );
}
