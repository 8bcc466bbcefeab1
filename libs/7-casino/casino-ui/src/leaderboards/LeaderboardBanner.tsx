/*
 * Shows a board as a picture of fixed height with its name and badges, and its figures either on
 * the picture or below it. The order of the children is the order of painting: picture, darkening
 * layer, content, and last the lock. In a carousel the lock therefore covers the figures too,
 * while elsewhere they stay readable under the picture.
 */
import { Badge } from '@varantis/ui/Badge';
import { Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { BannerStats } from './BannerStats';
import { BoardPicture } from './CardBackground';
import { type CardBoard, getLeaderboardBadgeProps, isTierLocked } from './boards';
import { LeaderboardLockedOverlay } from './LeaderboardLockedOverlay';
import { TierBadgeDisplay } from './tierBadges';

interface LeaderboardBannerProps {
  /**
   * The banner's picture goes before the tile's, and an empty string counts as missing. With
   * neither, BoardPicture draws its own background.
   */
  board: CardBoard & { bannerUrl?: string | null };
  isAuthenticated: boolean;
  /** It stands in a row of banners, and has its figures on the picture. */
  isCarousel?: boolean;
}

/** A board at a glance: its name, its badge and how it stands. */
export function LeaderboardBanner({ board, isAuthenticated, isCarousel = false }: LeaderboardBannerProps) {
  // Undefined for a board that isn't joined, has no known tier and lacks a tile picture or an
  // event type. The name then stands alone.
  const badge = getLeaderboardBadgeProps(board);
  return (
    <View testID="leaderboard-banner" className="w-full overflow-hidden rounded-md bg-bg-layer-one">
      <View className="justify-between p-sm" style={{ height: 112 }}>
        <BoardPicture uri={board.bannerUrl || board.tileImageUrl} />
        <View className="absolute inset-0 bg-neutrals-black/40" />
        <View className="flex-row items-start gap-xs">
          <TierBadgeDisplay targetTier={board.targetTier} eventType={board.eventType} size={36} />
          <View className="min-w-0 flex-1 items-start gap-2xs">
            <Heading size="md-bold" color="fg-global-white" numberOfLines={1}>
              {board.name}
            </Heading>
            {badge && <Badge {...badge} />}
          </View>
        </View>
        {isCarousel && <BannerStats board={board} isAuthenticated={isAuthenticated} isCompact />}
        {isTierLocked(board) && <LeaderboardLockedOverlay board={board} />}
      </View>
      {!isCarousel && (
        <View className="p-sm">
          <BannerStats board={board} isAuthenticated={isAuthenticated} />
        </View>
      )}
    </View>
  );
}
