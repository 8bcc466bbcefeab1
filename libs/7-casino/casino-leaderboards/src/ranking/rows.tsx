/*
 * Draws the rows of a ranking, their titles and the player's special row in the casino editions.
 * All of them put their cells through `Columns`, which keeps titles and values in line.
 * `LeaderboardRow` serves any rank, fetched or not, and takes its looks from props;
 * `LeaderboardMyRankUnified` needs only `myRank`. Both show the number through `RankNumber`.
 * Nothing here holds state: the arrow beside the rank reports its end through
 * `onAnimationComplete`, and the caller has to take it away.
 */
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

import type { BoardEntry, MyRank, RankDirection } from '../api/records';
import { formatMaskedName } from '../shared/names';
import { medalOf } from './medals';
import { RankChangeAnimation } from './RankChangeAnimation';
import { ordinalSuffix } from './rules';

/**
 * For rows whose caller gives no height.
 */
export const ROW_HEIGHT = 44;

/**
 * The shares add up to 4: a width of 400 gives 50, 150, 100 and 100. At 300 the rank would get
 * 37.5, so it is held at 44 and the others share the rest.
 */
const COLUMNS = { rank: { flex: 0.5, minWidth: 44 }, player: { flex: 1.5 }, points: { flex: 1 }, prize: { flex: 1 } };
/**
 * Digits of equal width, so that numbers in different rows line up.
 */
const DIGITS = { fontVariant: ['tabular-nums' as const] };

interface ColumnsProps {
  rank: ReactNode;
  player: ReactNode;
  points: ReactNode;
  prize: ReactNode;
}

/** The same for the titles and every row. */
export const Columns = ({ rank, player, points, prize }: ColumnsProps) => (
  <>
    <View className="flex-row items-center" style={COLUMNS.rank}>
      {rank}
    </View>
    <View className="min-w-0 justify-center" style={COLUMNS.player}>
      {player}
    </View>
    <View className="min-w-0 items-end" style={COLUMNS.points}>
      {points}
    </View>
    <View className="min-w-0 items-end" style={COLUMNS.prize}>
      {prize}
    </View>
  </>
);

export function LeaderboardHeader({ unified = false }: { unified?: boolean }) {
  const title = (text: string) => (
    <Body size={unified ? 'xs' : 'sm-bold'} color={unified ? 'status-informational-strong' : 'fg-primary'}>
      {text}
    </Body>
  );
  return (
    <View className="flex-row items-center px-md py-xs" testID="leaderboard-header">
      <Columns rank={title('Rank')} player={title('Player')} points={title('Points')} prize={title('Prize')} />
    </View>
  );
}

interface RankNumberProps {
  rank: number;
  color?: string;
  /** Of the laurel behind the best. */
  iconColor?: string;
  showSuffix?: boolean;
}

/**
 * The laurel is drawn first and out of the flow, so the number lies over it. The suffix is out of
 * the flow too and starts at 28, the box's least width, so it doesn't push the number off centre.
 */
const RankNumber = ({ rank, color, iconColor, showSuffix }: RankNumberProps) => (
  <View className="items-center justify-center" style={{ minWidth: 28, height: 28 }}>
    {iconColor && (
      <View className="absolute inset-0 items-center justify-center">
        <Icon name="brand_vrn_laurel" size={28} color={iconColor} decorative />
      </View>
    )}
    <Body size="sm-bold" color={color} style={DIGITS}>
      {rank}
    </Body>
    {showSuffix && (
      <Body size="xs" color={color} className="absolute top-0" style={{ left: 28, fontSize: 8, lineHeight: 12 }}>
        {ordinalSuffix(rank)}
      </Body>
    )}
  </View>
);

export interface LeaderboardRowProps {
  /** Null until it is fetched. */
  entry: BoardEntry | null;
  /**
   * Given apart from the entry, so that a slot still to be fetched can show its number.
   */
  rank: number;
  /** The player's own. */
  isActive: boolean;
  /**
   * Read only in the player's own row. When null or empty, the entry's user name stands there
   * unmasked.
   */
  displayName?: string | null;
  /**
   * Colours the left edge, unless `hideBorder` is set.
   */
  borderColor?: string;
  rankIconColor?: string;
  showOrdinalSuffix?: boolean;
  /**
   * For rows that aren't the player's; the own row keeps `fg-default`.
   */
  inactiveTextColor?: string;
  /**
   * Goes before the row's colour for the number alone, in the player's own row too.
   */
  rankTextColor?: string;
  height?: number;
  /**
   * With a border it has to be at least `MEDAL_WIDTH`, which is taken off the left side.
   */
  paddingHorizontal?: number;
  hideBorder?: boolean;
  rankChange?: RankDirection;
  /**
   * Has an effect only in the player's own row, and only with a `rankChange` other than "none".
   */
  showAnimation?: boolean;
  onAnimationComplete?: () => void;
  /**
   * Sets the prize in bold in every row, otherwise bold only in the player's own.
   */
  variant?: 'completed';
}

const MEDAL_WIDTH = 3;

/**
 * The border takes its width from the left padding: 3 and 13 make the same 16 that a row without a
 * border has.
 */
const rowStyle = ({ height = ROW_HEIGHT, paddingHorizontal = 16, borderColor, hideBorder }: LeaderboardRowProps) =>
  ({
    height,
    paddingHorizontal,
    // Its columns stand under those of every other row.
    ...(borderColor &&
      !hideBorder && {
        borderLeftWidth: MEDAL_WIDTH,
        borderLeftColor: borderColor,
        paddingLeft: paddingHorizontal - MEDAL_WIDTH,
      }),
  }) satisfies ViewStyle;

/** One rank of a board. Other players' names are masked. */
export function LeaderboardRow(props: LeaderboardRowProps) {
  const { entry, rank, isActive, displayName, inactiveTextColor = 'fg-default', rankChange, showAnimation } = props;
  const color = isActive ? 'fg-default' : inactiveTextColor;
  // Without an entry a bar stands for the name, and points and prize stay blank. A "-" says
  // something else: the entry is there but has no prize.
  return (
    <View
      className={`flex-row items-center ${isActive ? 'bg-highlight-brand/15' : ''}`}
      style={rowStyle(props)}
      testID={isActive ? 'leaderboard-own-row' : undefined}
    >
      <Columns
        rank={
          <>
            <RankNumber
              rank={rank}
              color={props.rankTextColor ?? color}
              iconColor={props.rankIconColor}
              showSuffix={props.showOrdinalSuffix}
            />
            {isActive && showAnimation && rankChange && rankChange !== 'none' && (
              <RankChangeAnimation direction={rankChange} onComplete={() => props.onAnimationComplete?.()} />
            )}
          </>
        }
        player={
          entry ? (
            <Body size="sm" color={color} numberOfLines={1}>
              {isActive ? displayName || entry.userName : formatMaskedName(entry.userName)}
            </Body>
          ) : (
            <View className="h-[12px] rounded-sm bg-fg-minimal" aria-hidden />
          )
        }
        points={
          <Body size="sm" color={color} numberOfLines={1} style={DIGITS}>
            {entry ? entry.score.toLocaleString('en-US') : ''}
          </Body>
        }
        prize={
          <Body size={props.variant === 'completed' || isActive ? 'sm-bold' : 'sm'} color={color} numberOfLines={1}>
            {entry ? (entry.prize ?? '-') : ''}
          </Body>
        }
      />
    </View>
  );
}

/** The player's own row in the casino editions. */
export function LeaderboardMyRankUnified({ myRank }: { myRank: MyRank }) {
  const { rank, score, prize } = myRank;
  // Undefined from rank 4 on, which leaves out both laurel and suffix: rank 2 shows them with
  // "nd", rank 7 is a bare number.
  const { rankIconColor } = medalOf(rank);
  const text = (value: string, isBold = false) => (
    <Body size={isBold ? 'sm-bold' : 'sm'} color="fg-global-white" numberOfLines={1} style={DIGITS}>
      {value}
    </Body>
  );
  // The padding of 15 and the border of 1 make 16, the default padding of `LeaderboardRow`, so the
  // columns match those of the rows around it.
  return (
    <View testID="leaderboard-competition-unified-my-rank" className="w-full">
      <GradientBorder
        colors={['#5DBCC8', '#D834A4', '#5DBCC8']}
        borderWidth={1}
        borderRadius={8}
        contentBackground="#252D45"
        fluid
      >
        <View className="w-full flex-row items-center" style={{ height: 26, paddingHorizontal: 15 }}>
          <Columns
            rank={
              <RankNumber
                rank={rank}
                color="fg-global-white"
                iconColor={rankIconColor}
                showSuffix={rankIconColor !== undefined}
              />
            }
            player={text('YOU', true)}
            points={text(score.toLocaleString('en-US'))}
            prize={text(prize ?? '-', true)}
          />
        </View>
      </GradientBorder>
    </View>
  );
}
