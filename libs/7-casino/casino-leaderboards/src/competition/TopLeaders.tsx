/*
 * Draws the podium of a competition from its store. Scores are looked up by rank, so a step whose
 * entry isn't there yet still stands, with dashes for name and prize. Each step is drawn through
 * CompetitionComponentMap and not by Leader directly, so the map has the say over which component
 * appears.
 */
import { Body, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { BoardEntry } from '../api/records';
import { pillars, takeover } from '../board/pictures';
import { formatMaskedName } from '../shared/names';
import { CompetitionComponentMap } from './componentMap';
import { useCompetitionStore } from './store';

export interface LeaderProps {
  /**
   * From 1 to 3, as pillars has no picture for another rank.
   */
  rank: number;
  /**
   * Without an entry the name is a dash, even if ownName is given.
   */
  entry: BoardEntry | undefined;
  /** In place of the masked one, for the player. */
  ownName?: string;
  height: number;
}

export const Leader = ({ rank, entry, ownName, height }: LeaderProps) => (
  <View className="max-w-[160px] flex-1 items-center gap-2xs">
    <Body size="sm-bold" color="fg-global-white" numberOfLines={1}>
      {entry ? (ownName ?? formatMaskedName(entry.userName)) : '-'}
    </Body>
    <Body size="sm" color="fg-global-white">
      {entry?.prize ?? '-'}
    </Body>
    <View className="w-full items-center overflow-hidden rounded-t-md pt-xs" style={{ height }}>
      <Image source={pillars[rank]} accessibilityLabel="" contentFit="fill" style={StyleSheet.absoluteFill} />
      <Heading size="xl-bold" color="fg-global-black">
        {rank}
      </Heading>
    </View>
  </View>
);

/**
 * In order from left to right, not by rank: the winner stands in the middle, on the highest step.
 */
const STEPS = [
  { rank: 2, height: 64 },
  { rank: 1, height: 88 },
  { rank: 3, height: 48 },
];

/** The best three, on their steps. */
export function TopLeaders() {
  const store = useCompetitionStore();
  const scores = store.useScores();
  // Without a rank the comparison below is with undefined, which equals no step, so every name
  // stays masked. With rank 2, the left step shows the display name, or "You" while there is none.
  const myRank = store.useMyRank();
  const displayName = store.useDisplayName();
  return (
    <View className="flex-row items-end justify-center gap-xs px-md pt-lg" testID="leaderboard-podium">
      {takeover.map((source, index) => (
        <Image key={index} source={source} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
      ))}
      {STEPS.map(({ rank, height }) => (
        <CompetitionComponentMap.Leader
          key={rank}
          rank={rank}
          height={height}
          entry={scores[rank]}
          ownName={rank === myRank?.rank ? (displayName ?? 'You') : undefined}
        />
      ))}
    </View>
  );
}
