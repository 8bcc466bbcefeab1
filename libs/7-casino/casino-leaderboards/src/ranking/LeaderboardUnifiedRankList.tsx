/*
 * Draws one row for each slot of `topEntries`, in order, with the lines between them. For each
 * rank `resolveUnifiedRowLayout` decides whether the row is the player's and which dividers go
 * with it, and `medalOf` supplies the medal colours. The player's row comes from `myRank`, the
 * others from their slot, which may still be null.
 */
import {
  GRADIENT_HORIZONTAL,
  TOP_RANK_BG_GRADIENT,
  VOG_CARD_TOP_BORDER,
  VOG_CARD_TOP_BORDER_LOCATIONS,
} from '@varantis/casino-ui/brand';
import { LinearGradient } from 'expo-linear-gradient';
import { Fragment } from 'react';
import { View } from 'react-native';

import type { BoardEntry, MyRank } from '../api/records';
import { medalOf } from './medals';
import { LeaderboardMyRankUnified, LeaderboardRow } from './rows';
import { resolveUnifiedRowLayout } from './rules';

/**
 * Lower than the default of `LeaderboardRow`, which is 44.
 */
const ROW_HEIGHT = 30;
/**
 * One grey throughout, transparent at both ends, so that the line fades out to the sides.
 */
const FADING = ['rgba(136, 136, 136, 0)', 'rgba(136, 136, 136, 0.5)', 'rgba(136, 136, 136, 0)'] as const;

const Divider = () => <LinearGradient colors={FADING} {...GRADIENT_HORIZONTAL} style={{ height: 1 }} />;

/** Teal, and pink in the middle. */
const PodiumLine = () => (
  <LinearGradient
    colors={VOG_CARD_TOP_BORDER}
    locations={VOG_CARD_TOP_BORDER_LOCATIONS}
    {...GRADIENT_HORIZONTAL}
    style={{ height: 1, marginVertical: 2 }}
  />
);

interface RankListProps {
  /** From the first rank on, null where one isn't fetched. */
  topEntries: readonly (BoardEntry | null)[];
  myRank: MyRank | null;
  displayName: string | null;
  /** Inline, the player's row stands in its place in the table. */
  myRowMode: 'inline' | 'none';
}

/** The table of the best in the casino editions. */
export function LeaderboardUnifiedRankList({ topEntries, myRank, displayName, myRowMode }: RankListProps) {
  const isInline = myRowMode === 'inline';
  return (
    <View className="w-full" testID="leaderboard-unified-rank-list">
      {topEntries.map((entry, position) => {
        // Slots hold ranks without gaps from 1 on, so the place gives the rank even where the
        // entry is null.
        const rank = position + 1;
        const isOnPodium = rank <= 3;
        // With ten rows and the player inline at rank 4, ranks 6 to 10 get a line above, rank 5
        // none, and rank 10 the closing one.
        const { isMine, showDividerAbove, showClosingDivider } = resolveUnifiedRowLayout(
          rank,
          topEntries.length,
          myRank,
          isInline,
        );
        const row =
          isMine && myRank ? (
            <LeaderboardMyRankUnified myRank={myRank} />
          ) : (
            <LeaderboardRow
              entry={entry}
              rank={rank}
              isActive={false}
              displayName={displayName}
              {...medalOf(rank)}
              showOrdinalSuffix={isOnPodium}
              inactiveTextColor="fg-moderate"
              rankTextColor="fg-global-white"
              height={ROW_HEIGHT}
              hideBorder
            />
          );
        // The podium's line goes before the closing divider: a table of three rows ends with
        // `PodiumLine` alone. The player's own row gets no podium background, as it brings its own
        // border.
        return (
          <Fragment key={rank}>
            {showDividerAbove && <Divider />}
            {isOnPodium && !isMine ? (
              <LinearGradient
                colors={TOP_RANK_BG_GRADIENT}
                {...GRADIENT_HORIZONTAL}
                style={{ borderRadius: 8, marginVertical: 1 }}
              >
                {row}
              </LinearGradient>
            ) : (
              row
            )}
            {rank === 3 ? <PodiumLine /> : showClosingDivider && <Divider />}
          </Fragment>
        );
      })}
    </View>
  );
}
