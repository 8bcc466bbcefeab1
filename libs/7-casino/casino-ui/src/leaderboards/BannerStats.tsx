/*
 * Reduces a board to three figures and draws them as small cells on a picture or as a line with
 * icons. The hook useStats decides what is said, from the board's status and whether the player is
 * signed in, and BannerStats decides how it looks. Both looks read the same Stat, but the compact
 * cells leave out its icon and colours.
 */
import { Icon } from '@varantis/ui/Icon';
import { useThemeVar } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import type { ComponentType } from 'react';
import { View } from 'react-native';

import { BoardStatus, type CardBoard } from './boards';
import { ClockIcon, MedalIcon, PlayerIcon, type StatIconProps, TrophyIcon } from './statIcons';
import { useCountdown } from './time';

interface Stat {
  label: string;
  /**
   * May be empty: both looks then draw BLANK instead.
   */
  value: string;
  /** The name of one of the kit's icons, or a drawing. */
  icon: string | ComponentType<StatIconProps>;
  /**
   * Applies to drawings only. One of the kit's icons takes its colour from whether activeColor is
   * set.
   */
  iconColor?: string;
  /** A text's colour class, for a value that is news. */
  activeColor?: string;
}

/** An empty line would have no height. */
const BLANK = ' ';

/**
 * The icon is renamed with a capital because JSX takes a lowercase tag for a built-in element.
 */
function StatIcon({ stat: { icon: Drawing, iconColor, activeColor } }: { stat: Stat }) {
  const textColor = useThemeVar('--color-fg-default');
  // The test is for a string and not for a function, since a component may also be an object, as
  // one wrapped in memo is.
  if (typeof Drawing !== 'string') return <Drawing size={22} color={iconColor ?? textColor} />;
  return <Icon name={Drawing} size={22} color={activeColor ? 'status-positive-strong' : 'fg-default'} />;
}

interface StatItemProps {
  stat: Stat;
  showIcon?: boolean;
  fontSize?: number;
  labelFontSize?: number;
}

const StatItem = ({ stat, showIcon, fontSize, labelFontSize }: StatItemProps) => (
  <View className="flex-1 flex-row items-center gap-2xs">
    {showIcon && <StatIcon stat={stat} />}
    <View className="min-w-0 flex-1">
      <Body
        size="xs"
        numberOfLines={1}
        className={`leading-tight ${stat.activeColor ?? ''}`}
        style={labelFontSize !== undefined && { fontSize: labelFontSize }}
      >
        {stat.label}
      </Body>
      <Body
        size="xs-bold"
        numberOfLines={1}
        className={`leading-tight ${stat.activeColor ?? ''}`}
        style={fontSize !== undefined && { fontSize }}
      >
        {stat.value || BLANK}
      </Body>
    </View>
  </View>
);

/**
 * The share is a flex weight. With weights of 1.1, 1.1 and 1, a row of 320 without its gaps splits
 * into 110, 110 and 100.
 */
const CompactCell = ({ stat, share }: { stat: Stat; share: number }) => (
  <View className="items-center rounded-[8px] px-2xs py-[3px]" style={{ flex: share, backgroundColor: '#0000004D' }}>
    <Body size="xs" color="fg-global-white" numberOfLines={1} className="text-center">
      {stat.label}
    </Body>
    <Body size="xs-bold" color="fg-global-white" numberOfLines={1} className="text-center" style={{ fontSize: 10 }}>
      {stat.value || BLANK}
    </Body>
  </View>
);

function useStats(board: CardBoard, isAuthenticated: boolean): Stat[] {
  // Called for ended boards and those without an end too, because a hook can't depend on the
  // status. The result is simply not used then.
  const { display } = useCountdown(board.endAt);
  const isOver = board.status === BoardStatus.COMPLETED;
  // A completed board says "Ended" whatever its end date. One that still runs shows the countdown,
  // or a dash if it has no end.
  const time = { label: isOver ? 'Status' : 'Time Left', value: isOver ? 'Ended' : board.endAt ? display : '-' };
  // A completed board counts here as well, so a signed-in player sees their own rank and prize
  // after the end. Signed-out visitors get the general figures at any status.
  const isOnBoard = isAuthenticated && board.status !== BoardStatus.OPEN;
  // A rank of 0 or null becomes a dash, while 0 players is shown as "0" and 12500 as "12,500".
  const stats: Stat[] = isOnBoard
    ? [
        { label: 'Your Rank', value: board.currentRank ? `${board.currentRank}` : '-', icon: MedalIcon },
        { label: 'Your Prize', value: board.currentPrize ?? '-', icon: TrophyIcon },
      ]
    : [
        { label: 'Top Prize', value: board.topPrize ?? '-', icon: TrophyIcon },
        { label: 'Players', value: board.playerCount?.toLocaleString('en-US') ?? '-', icon: PlayerIcon },
      ];
  // Time comes last in both cases, so the two wider compact cells fall to the figures before it.
  // The labels serve as React keys and must differ within the list.
  return [...stats, { ...time, icon: ClockIcon }];
}

interface BannerStatsProps {
  board: CardBoard;
  isAuthenticated: boolean;
  /** Cells on the picture, for a banner in a row of them. */
  isCompact?: boolean;
}

/** A board in figures: the player's own once they are on it. */
export function BannerStats({ board, isAuthenticated, isCompact }: BannerStatsProps) {
  const stats = useStats(board, isAuthenticated);
  return (
    <View className={`flex-row ${isCompact ? 'gap-2xs' : 'gap-sm'}`}>
      {stats.map((stat, index) =>
        isCompact ? (
          <CompactCell key={stat.label} stat={stat} share={index < 2 ? 1.1 : 1} />
        ) : (
          <StatItem key={stat.label} stat={stat} showIcon />
        ),
      )}
    </View>
  );
}
