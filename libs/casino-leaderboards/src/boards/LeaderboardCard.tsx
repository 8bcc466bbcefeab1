/*
 * Draws a competition as a card, with a picture, badges and the name on top, and three facts and
 * one action below. A press on the upper part opens the board, while the lower part has a button
 * of its own. When the board is locked by its tier, that button hands the board to the parent,
 * which has the modal to explain it; otherwise BoardAction decides between joining and playing.
 */
import { useNow } from '@varantis/platform';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { BoardInfo } from '../api/records';
import { BoardAction } from './BoardButtons';
import { openBoard } from './play';
import { EVENT_TYPE_LABEL, getTierLabel, isTierLocked } from './tiers';
import { timeFact } from './timeLeft';

/**
 * A label over its value. Facts in a row share the width equally, and a long value is cut after
 * one line instead of taking room from its neighbours.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <View className="flex-1">
    <Body size="xs" color="fg-moderate">
      {label}
    </Body>
    <Body size="sm-bold" numberOfLines={1}>
      {value}
    </Body>
  </View>
);

/**
 * The clock is read here and not in the card, so that its updates render this one fact again and
 * leave the picture and the buttons alone.
 */
const TimeLeft = ({ board }: { board: BoardInfo }) => {
  // A missing or unreadable end parses to NaN, which || turns into 0, so useNow is handed a number
  // in either case.
  const [label, value] = timeFact(board, useNow(1000, Date.parse(board.endAt ?? '') || 0));
  return <Fact label={label} value={value} />;
};

interface LeaderboardCardProps {
  board: BoardInfo;
  /**
   * Called with the board when its lock is pressed. The card opens no modal itself.
   */
  onOpenTier: (board: BoardInfo) => void;
}

/** One competition: what it is about, how it stands, and the way onto it. */
export function LeaderboardCard({ board, onOpenTier }: LeaderboardCardProps) {
  // Rank and prize matter once the status isn't OPEN; until then the prize pool stands in their
  // place. Rank 12 with a prize of $50 reads "12 · $50", without a prize "12", and a missing rank
  // or one of 0 reads "-".
  const { name, status, currentRank, currentPrize, topPrize, eventType, targetTier } = board;
  // The pressable is the last child of the upper box and fills it, so it lies over the picture and
  // the name and takes the presses there. An event type that has no label is shown as it came.
  // While the tier lock holds, BoardAction isn't rendered, so the card offers no way to opt in.
  return (
    <View className="overflow-hidden rounded-md border border-fg-minimal bg-bg-layer-one" testID="leaderboard-card">
      <View style={{ aspectRatio: 8 / 3 }}>
        {board.tileImageUrl && (
          <Image
            source={{ uri: board.tileImageUrl }}
            accessibilityLabel=""
            contentFit="cover"
            style={StyleSheet.absoluteFill}
          />
        )}
        <View className="flex-1 justify-between bg-neutrals-black/25 p-sm">
          <View className="flex-row gap-2xs">
            {status !== 'OPEN' && (
              <View className="rounded-full bg-status-positive px-xs py-2xs">
                <Body size="xs-bold" color="fg-global-white">
                  {status === 'ACTIVATED' ? 'Opted In' : 'Results'}
                </Body>
              </View>
            )}
            {eventType && (
              <View className="rounded-full bg-neutrals-black/60 px-xs py-2xs">
                <Body size="xs-bold" color="fg-global-white">
                  {EVENT_TYPE_LABEL[eventType] ?? eventType}
                </Body>
              </View>
            )}
          </View>
          <Heading
            size="xl-bold"
            color="fg-global-white"
            role="heading"
            aria-level={3}
            numberOfLines={2}
            className="w-3/5"
          >
            {name}
          </Heading>
        </View>
        <Pressable
          role="button"
          accessibilityLabel={name}
          onPress={() => openBoard(board)}
          className="active:bg-neutrals-black/20"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View className="gap-sm p-sm">
        <View className="flex-row gap-sm">
          <Fact label="Top prize" value={topPrize ?? '-'} />
          {status === 'OPEN' ? (
            <Fact label="Prize pool" value={board.totalPrizes ?? '-'} />
          ) : (
            <Fact
              label="Your rank"
              value={currentRank ? `${currentRank}${currentPrize ? ` · ${currentPrize}` : ''}` : '-'}
            />
          )}
          <TimeLeft board={board} />
        </View>
        {isTierLocked(board) ? (
          <Pressable
            role="button"
            onPress={() => onOpenTier(board)}
            className="min-h-[44px] flex-row items-center justify-center gap-xs rounded-full border border-fg-minimal active:opacity-80"
          >
            <Icon name="icon_ui_locked" size="sm" color="fg-moderate" />
            <Body size="sm-bold">{`${getTierLabel(targetTier)} Tier Required`}</Body>
          </Pressable>
        ) : (
          <BoardAction board={board} component="Leaderboard Card" />
        )}
      </View>
    </View>
  );
}
