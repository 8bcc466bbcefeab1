/*
 * Draws the parts of a ranking: column titles, single rows and the podium. Titles and rows share
 * their column styles, and rows and podium both mask other players' names while the player's own
 * is shown as given. A row can also carry an arrow for the latest move, which slides in unless the
 * system asks for less motion.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { BoardEntry } from '../api/records';
import { formatMaskedName } from '../boards/names';
import type { RankMove } from './useRankMove';

/**
 * The ranking also sizes the box of its pinned own row with this, so row and box stay equally
 * high.
 */
export const ROW_HEIGHT = 48;

/**
 * Used by the titles and the rows alike, so that the columns line up. Digits of equal width keep
 * the numbers from shifting when they change.
 */
const RANK = { width: 52, fontVariant: ['tabular-nums' as const] };
const POINTS = { minWidth: 72, fontVariant: ['tabular-nums' as const] };
const PRIZE = { minWidth: 72 };

export const ColumnTitles = () => (
  <View className="flex-row gap-sm border-b border-fg-minimal px-md py-xs" testID="leaderboard-header">
    <Body size="sm-bold" style={RANK}>
      Rank
    </Body>
    <Body size="sm-bold" className="flex-1">
      Player
    </Body>
    <Body size="sm-bold" className="text-right" style={POINTS}>
      Points
    </Body>
    <Body size="sm-bold" className="text-right" style={PRIZE}>
      Prize
    </Body>
  </View>
);

/**
 * The offset is where the arrow starts, and positive is down: 16 begins below its place and moves
 * up into it, -16 begins above and sinks.
 */
const rise = (from: number) =>
  ({
    animationName: {
      from: { opacity: 0, transform: [{ translateY: from }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    animationDuration: 600,
    animationTimingFunction: 'ease-out',
  }) as const;
/**
 * Needs an entry for each RankMove, since the arrow looks its direction up here without a
 * fallback.
 */
const MOVES = {
  up: { icon: 'ui_arrow_up', color: 'status-positive', label: 'Your rank went up', entrance: rise(16) },
  down: { icon: 'ui_arrow_down', color: 'status-negative', label: 'Your rank went down', entrance: rise(-16) },
};

function RankArrow({ move }: { move: RankMove }) {
  // With reduced motion the style is false, and the arrow simply stands in its place.
  const isStill = useReducedMotion();
  const { icon, color, label, entrance } = MOVES[move];
  return (
    // A new arrow for a new direction: it comes in from the other side.
    <Animated.View key={move} style={!isStill && entrance}>
      <Icon name={icon} color={color} size="sm" accessibilityLabel={label} />
    </Animated.View>
  );
}

/**
 * A row counts as the player's own when ownName is given: that sets the tint and the test id, and
 * replaces the masked name. Callers must therefore leave it out for everybody else.
 */
interface RowProps {
  rank: number;
  /** Not fetched yet. */
  entry: BoardEntry | undefined;
  /** The player's own name, for their own row. */
  ownName?: string;
  /** Where they have just gone. */
  move?: RankMove;
}

/**
 * Without an entry the rank still stands, next to a grey bar. The height is the same in both
 * cases, so nothing jumps when the entry arrives.
 */
export const LeaderboardRow = ({ rank, entry, ownName, move }: RowProps) => (
  <View
    className={`flex-row items-center gap-sm px-md ${ownName ? 'bg-highlight-brand/15' : ''}`}
    style={{ height: ROW_HEIGHT }}
    testID={ownName ? 'leaderboard-own-row' : undefined}
  >
    <Body size="md-bold" style={RANK}>
      {rank}
    </Body>
    {move && <RankArrow move={move} />}
    {entry ? (
      <>
        <Body size="md" numberOfLines={1} className="flex-1">
          {ownName ?? formatMaskedName(entry.userName)}
        </Body>
        <Body size="md" color="fg-moderate" className="text-right" style={POINTS}>
          {entry.score.toLocaleString('en-US')}
        </Body>
        <Body size="md-bold" className="text-right" style={PRIZE}>
          {entry.prize ?? '-'}
        </Body>
      </>
    ) : (
      <View className="h-[12px] flex-1 rounded-sm bg-fg-minimal" aria-hidden />
    )}
  </View>
);

/**
 * The order is that on the screen from left to right, which puts the winner in the middle on the
 * highest step.
 */
const STEPS = [
  { rank: 2, height: 64 },
  { rank: 1, height: 88 },
  { rank: 3, height: 48 },
];

interface PodiumProps {
  /**
   * Keyed by rank, not by position: the winner is entries[1].
   */
  entries: Readonly<Record<number, BoardEntry>>;
  ownRank?: number;
  ownName: string;
}

/** The best three, on their steps. */
export const Podium = ({ entries, ownRank, ownName }: PodiumProps) => (
  <View className="flex-row items-end justify-center gap-xs px-md pt-lg" testID="leaderboard-podium">
    {STEPS.map(({ rank, height }) => {
      // May be undefined, when fewer than three have scored or the entry isn't there yet. The step
      // is drawn all the same, with dashes for name and prize.
      const entry = entries[rank];
      return (
        <View key={rank} className="max-w-[160px] flex-1 items-center gap-2xs">
          <Body size="sm-bold" numberOfLines={1}>
            {entry ? (rank === ownRank ? ownName : formatMaskedName(entry.userName)) : '-'}
          </Body>
          <Body size="sm" color="fg-moderate">
            {entry?.prize ?? '-'}
          </Body>
          <View className="w-full items-center rounded-t-md bg-highlight-brand pt-2xs" style={{ height }}>
            <Heading size="xl-bold" color="fg-inverse">
              {rank}
            </Heading>
          </View>
        </View>
      );
    })}
  </View>
);
