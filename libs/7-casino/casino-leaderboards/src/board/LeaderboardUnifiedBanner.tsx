/*
 * Stacks a board's name, three figures and its state in a strip of fixed height. Everything shown
 * comes from one BoardDetails, where a figure that is missing turns into a dash; the variant then
 * chooses between a fixed label for results and the time left until endAt. The picture and the two
 * edge lines are positioned absolutely and take no room from the rows. Their order matters: the
 * picture comes first to lie behind the text, the lines last to lie on top.
 */
import { GRADIENT_HORIZONTAL, VOG_CARD_TOP_BORDER, VOG_CARD_TOP_BORDER_LOCATIONS } from '@varantis/casino-ui/brand';
import { GoldGradientIcon, LeaderboardInfoPill } from '@varantis/casino-ui/leaderboards';
import { Body } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import type { BoardDetails } from '../api/records';
import { leaderboardBannerBackground, leaderboardBannerResizeMode } from './pictures';
import { LeaderboardTimeLeftBanner } from './timeLeft';

/**
 * The strip cuts off whatever exceeds this height. The picture is 8 taller and starts 4 higher, so
 * it reaches from -4 to 135 and overhangs both edges by 4.
 */
const HEIGHT = 131;

/**
 * The computed key sets either top or bottom to 0, which pins the same line to the chosen edge.
 */
const BannerBorderLine = ({ edge }: { edge: 'top' | 'bottom' }) => (
  <LinearGradient
    colors={VOG_CARD_TOP_BORDER}
    locations={VOG_CARD_TOP_BORDER_LOCATIONS}
    {...GRADIENT_HORIZONTAL}
    style={{ position: 'absolute', left: 0, right: 0, height: 1, [edge]: 0 }}
  />
);

/**
 * The fixed width keeps the pills equal whatever they hold: three of 100 with two gaps of 8 need
 * 316 across. Inside, min-w-0 lets the text column shrink, so a long value is cut to one line and
 * doesn't push the pill wider.
 */
const StatPill = ({ icon, label, value }: { icon: string; label: string; value: string }) => (
  <View
    className="flex-row items-center gap-2xs rounded-[8px] border border-fg-minimal px-2xs"
    style={{ width: 100, height: 40, backgroundColor: 'rgba(19, 24, 40, 0.6)' }}
  >
    <GoldGradientIcon name={icon} size={14} />
    <View className="min-w-0 flex-1">
      <Body size="xs" color="status-informational-strong" numberOfLines={1}>
        {label}
      </Body>
      <Body size="sm-bold" color="fg-global-white" numberOfLines={1}>
        {value}
      </Body>
    </View>
  </View>
);

interface BannerProps {
  boardDetails: BoardDetails;
  variant?: 'active' | 'completed';
}

/** Sums a board up above its own pages, in the casino editions. */
export function LeaderboardUnifiedBanner({ boardDetails, variant = 'active' }: BannerProps) {
  // Only null and undefined become a dash further down: a playerCount of 0 is shown as "0".
  const { name, totalPrizes, topPrize, playerCount, endAt } = boardDetails;
  return (
    <View testID="leaderboard-unified-banner" className="w-full overflow-hidden" style={{ height: HEIGHT }}>
      <Image
        source={leaderboardBannerBackground}
        contentFit={leaderboardBannerResizeMode}
        accessible={false}
        accessibilityLabel=""
        style={{ position: 'absolute', top: -4, left: 0, right: 0, height: HEIGHT + 8 }}
      />
      <Body size="md-bold" color="fg-global-white" numberOfLines={1} className="w-full px-md pt-2xs text-center">
        {name}
      </Body>
      <View className="flex-row justify-center" style={{ marginTop: 16, gap: 8 }}>
        <StatPill icon="icon_ui_dollar" label="Total Prize:" value={totalPrizes ?? '-'} />
        <StatPill icon="icon_ui_trophy" label="Top Prize:" value={topPrize ?? '-'} />
        <StatPill icon="icon_ui_person" label="Players:" value={playerCount?.toString() ?? '-'} />
      </View>
      <View className="items-center" style={{ marginTop: 14 }}>
        {variant === 'completed' ? (
          <LeaderboardInfoPill width={166} align="center" testID="leaderboard-unified-banner-results">
            <Body size="md-bold" color="fg-global-white">
              RESULTS
            </Body>
          </LeaderboardInfoPill>
        ) : (
          <LeaderboardTimeLeftBanner endAt={endAt} />
        )}
      </View>
      <BannerBorderLine edge="top" />
      <BannerBorderLine edge="bottom" />
    </View>
  );
}
