/*
 * Covers its parent with a nearly opaque layer that says which tier a board needs and, where
 * credits can lead there, how far the player has come. It fills the nearest positioned parent, so
 * it has to be placed inside the area it should cover, after the content it hides.
 */
import { Icon } from '@varantis/ui/Icon';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { Body } from '@varantis/ui/Typography';
import { StyleSheet, View } from 'react-native';

import { type CardBoard, getLockedMessage, getTierProgressPercent, shouldShowTierProgress } from './boards';

interface LockedOverlayProps {
  board: Pick<CardBoard, 'targetTier' | 'creditsNeeded' | 'currentCredits'>;
}

/** Lies over the picture of a board that the player's tier doesn't reach. */
export function LeaderboardLockedOverlay({ board }: LockedOverlayProps) {
  const { targetTier, creditsNeeded, currentCredits } = board;
  // Between 0 and 100 for credits that aren't negative: 2,500 of 10,000 gives 25, and no known
  // need gives 0.
  const percent = getTierProgressPercent(currentCredits, creditsNeeded);
  return (
    <View
      testID="leaderboard-locked"
      className="items-center justify-center gap-2xs px-md"
      style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0, 0, 0, 0.9)' }]}
    >
      <Icon name="icon_ui_locked" size={22} color="fg-global-white" />
      <Body size="xs-bold" color="fg-global-white" className="text-center">
        {getLockedMessage(targetTier, creditsNeeded)}
      </Body>
      {shouldShowTierProgress(targetTier) && (
        <View className="w-full max-w-[200px]">
          <ProgressBar percent={percent} size="sm" accessibilityLabel={`${Math.round(percent)}% of the credits`} />
        </View>
      )}
    </View>
  );
}
