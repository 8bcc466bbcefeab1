/*
 * Draws what lies on the picture of a board's card: a row of tags, then the name with two figures,
 * and the lock over everything if the tier is out of reach. The board's status steers most of it.
 * A completed board loses both the status badge and the time left, and figuresOf switches from the
 * board's figures to the player's own once the status is no longer open.
 */
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { VOG_GOLD_LINEAR } from '../brand/colors';
import { BoardStatus, type CardBoard, getTierLabel, isTierCode, isTierLocked, type TierCode } from './boards';
import { GoldGradientHeading, GoldGradientIcon } from './gold';
import { LeaderboardLockedOverlay } from './LeaderboardLockedOverlay';
import { TierBadgeDisplay } from './tierBadges';
import { LeaderboardTimeLeftBanner } from './timeLeftBanner';

/**
 * Anything but "opted-in", a missing variant included, reads as "Live". The badge is one element
 * to a screen reader, which gets the text from the label.
 */
export const LeaderboardStatusBadge = ({ variant }: { variant?: string }) => {
  const isOptedIn = variant === 'opted-in';
  const text = isOptedIn ? 'Opted In' : 'Live';
  return (
    <View accessible role="note" aria-label={text} className="flex-row self-start">
      <GradientBorder
        colors={VOG_GOLD_LINEAR}
        borderWidth={1}
        borderRadius={10}
        contentBackground={isOptedIn ? '#40B41C' : '#000000'}
      >
        <View className="px-xs py-[1px]">
          {isOptedIn ? (
            <Heading size="xs-bold" color="fg-global-white" className="leading-tight">
              {text}
            </Heading>
          ) : (
            <GoldGradientHeading text={text} />
          )}
        </View>
      </GradientBorder>
    </View>
  );
};

/**
 * Keyed by TierCode, so the compiler asks for an entry here when a tier is added.
 */
const TIER_TAG: Record<TierCode, string> = {
  GLD: 'brand_vrn_rewards_gold_color',
  PLT: 'brand_vrn_rewards_platinum_color',
  DIA: 'brand_vrn_rewards_diamond_color',
  VRL: 'brand_vrn_rewards_virelle_color',
  ARX: 'brand_vrn_rewards_auren_color',
  ZNT: 'brand_vrn_rewards_zenith_crest_color',
};

/**
 * The box shows only the middle band of the icon. Drawn as a square of 52, the icon loses 18 above
 * and 18 below to leave a height of 16.
 */
const TierTag = ({ code }: { code: TierCode }) => (
  <View className="items-center justify-center overflow-hidden" style={{ width: 52, height: 16 }}>
    <Icon name={TIER_TAG[code]} size={52} accessibilityLabel={`${getTierLabel(code)} tier`} />
  </View>
);

interface PrizeStatProps {
  iconName: string;
  label: string;
  /**
   * An empty string is drawn as a space, so that the line keeps its height and the figures side by
   * side stay level.
   */
  value: string;
}

const PrizeStat = ({ iconName, label, value }: PrizeStatProps) => (
  <View className="min-w-0 shrink flex-row items-center gap-2xs">
    <GoldGradientIcon name={iconName} size={14} />
    <View className="min-w-0 shrink">
      <Body
        size="xs"
        color="status-informational-strong"
        numberOfLines={1}
        className="text-left"
        style={{ fontSize: 10 }}
      >
        {`${label}:`}
      </Body>
      <Body size="xs-bold" color="fg-default" numberOfLines={1} className="text-left">
        {value || ' '}
      </Body>
    </View>
  </View>
);

/**
 * Every status other than open gives the player's own figures, completed included. Signing in
 * plays no part here. The labels become React keys, so the two must differ.
 */
function figuresOf(board: CardBoard): PrizeStatProps[] {
  // Also the base for the player's own prize below, which keeps the trophy and replaces label and
  // value.
  const prize = { iconName: 'icon_ui_trophy', label: 'Top Prize', value: board.topPrize ?? '-' };
  if (board.status === BoardStatus.OPEN) {
    // Only a missing count becomes a dash; 0 is shown as "0".
    return [prize, { iconName: 'icon_ui_person', label: 'Players', value: board.playerCount?.toString() ?? '-' }];
  }
  return [
    { iconName: 'icon_ui_medal', label: 'Your Rank', value: board.currentRank?.toString() ?? '-' },
    { ...prize, label: 'Your Prize', value: board.currentPrize ?? '-' },
  ];
}

/** What stands on the picture of a board's card. */
export function LeaderboardBannerUnified({ board }: { board: CardBoard }) {
  // With the tier in a constant of its own, the isTierCode check below narrows it to a TierCode
  // for TierTag. A code that isn't known gets no tag, and gets the larger tier badge only if the
  // board has no picture.
  const { status, targetTier, name } = board;
  return (
    <View className="flex-1 justify-between px-sm py-xs" style={{ backgroundColor: 'rgba(12, 20, 26, 0.45)' }}>
      <View className="flex-row items-center gap-2xs">
        {status !== BoardStatus.COMPLETED && (
          <LeaderboardStatusBadge variant={status === BoardStatus.ACTIVATED ? 'opted-in' : 'live'} />
        )}
        {isTierCode(targetTier) && <TierTag code={targetTier} />}
        {status !== BoardStatus.COMPLETED && <LeaderboardTimeLeftBanner endAt={board.endAt} />}
      </View>
      <View className="flex-row items-center gap-xs">
        <View className="min-w-0 flex-1 gap-2xs">
          <Heading size="md-bold" color="fg-global-white" role="heading" aria-level={3} numberOfLines={1}>
            {name}
          </Heading>
          <View className="flex-row gap-sm">
            {figuresOf(board).map((figure) => (
              <PrizeStat key={figure.label} {...figure} />
            ))}
          </View>
        </View>
        {/* A picture of the board's own says enough, but for the tier. */}
        {(!board.tileImageUrl || isTierCode(targetTier)) && (
          <TierBadgeDisplay targetTier={targetTier} eventType={board.eventType} size={44} />
        )}
      </View>
      {isTierLocked(board) && <LeaderboardLockedOverlay board={board} />}
    </View>
  );
}
