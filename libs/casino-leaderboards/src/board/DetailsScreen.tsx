/*
 * Shows what a board is about: four facts, its terms if it has some, and the action button below
 * them. The board comes loaded from the frame, and a clock keeps the time fact up to date. A
 * completed opt-in for this board adds fireworks on top.
 */
import { AdaptiveHtmlContent } from '@varantis/casino-ui/html';
import { useNow } from '@varantis/platform';
import { useTabBarHeight } from '@varantis/sportsbook-shared';
import { Body, Heading } from '@varantis/ui/Typography';
import { ScrollView, useWindowDimensions, View } from 'react-native';

import type { BoardDetails } from '../api/records';
import { BoardAction } from '../boards/BoardButtons';
import { useOptIn } from '../boards/optIn';
import { useTellShown } from '../boards/play';
import { timeFact } from '../boards/timeLeft';
import { BoardFrame } from './BoardFrame';
import { Fireworks } from './Fireworks';

function Facts({ board }: { board: BoardDetails }) {
  // Date.parse gives NaN for a missing or unreadable end, and the || turns that into 0.
  const now = useNow(1000, Date.parse(board.endAt ?? '') || 0);
  // The label is also the row's key, so no two facts may share one. A missing value stays
  // undefined here and is drawn as a dash, while a player count of 0 is kept.
  const facts = [
    ['Prize pool', board.totalPrizes],
    ['Top prize', board.topPrize],
    ['Players', board.playerCount?.toLocaleString('en-US')],
    timeFact(board, now),
  ];
  return (
    <View className="flex-row flex-wrap gap-y-md rounded-md bg-bg-layer-one p-md">
      {facts.map(([label, value]) => (
        <View key={label} className="w-1/2">
          <Body size="sm" color="fg-moderate">
            {label}
          </Body>
          <Heading size="lg-bold">{value ?? '-'}</Heading>
        </View>
      ))}
    </View>
  );
}

function Overview({ board }: { board: BoardDetails }) {
  const covered = useTabBarHeight();
  // Sets the terms' padding: a window of 1000 gives 232, which leaves 768 for the text, and one of
  // 390 falls back to the least, 32.
  const { width } = useWindowDimensions();
  // The opt-ins are looked up by a string, hence the conversion of the id.
  const hasJustJoined = useOptIn(String(board.id))?.status === 'completed';
  useTellShown(true, {
    menu_location: board.name.toLowerCase(),
    menu_button: 'view details',
    component: 'leaderboard details',
  });
  return (
    <View className="flex-1" testID="leaderboard-details">
      {hasJustJoined && <Fireworks />}
      <ScrollView className="flex-1" contentContainerClassName="gap-lg p-md">
        <Facts board={board} />
        {!!board.tos && (
          <AdaptiveHtmlContent html={board.tos} title="Terms" horizontalPadding={Math.max(32, width - 768)} />
        )}
      </ScrollView>
      <View className="border-t border-fg-minimal bg-bg-layer-one p-md" style={{ paddingBottom: 16 + covered }}>
        <BoardAction board={board} component="leaderboard active" size="lg" />
      </View>
    </View>
  );
}

/** What a board is about, and the way onto it. */
export const DetailsScreen = () => <BoardFrame view="details">{(board) => <Overview board={board} />}</BoardFrame>;
