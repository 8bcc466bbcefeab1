/*
 * Draws one competition as a card: a picture with tags and name, a row of three facts, and one
 * action below them. The board comes in as a prop, while the opt-in status and the tier membership
 * are read from the list store, so a card follows a join or a tier change without a new list.
 * Presses leave through the handlers that pressesOf gives for the board. Which action is shown is
 * settled in a fixed order: completed, tier locked, joined, and last the opt-in.
 */
import { BoardPicture, destinationOf, isTierLocked, useCountdown } from '@varantis/casino-ui/leaderboards';
import { LoadingButton, mapOptInStatus } from '@varantis/casino-ui/loadingButton';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { StyleSheet, View } from 'react-native';

import { type BoardInfo, BoardStatus } from '../api/records';
import { JoinNote } from '../optIn/JoinNote';
import type { CardProps } from './componentMap';
import { pressesOf } from './presses';
import { getListStore } from './store';
import { EVENT_TYPE_LABEL, getTierLabel, TIER } from './tiers';

/**
 * The value keeps to one line, so that a long prize doesn't make one of the three columns taller
 * than its neighbours.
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
 * A component of its own because the countdown is a hook: Time returns early for some boards, and
 * a hook may not be skipped between renders. Once the countdown says that it has ended, the label
 * turns from "Ends in" to "Status" and fits the text that the hook then gives.
 */
const TimeLeft = ({ endAt }: { endAt: string }) => {
  const { display, isEnded } = useCountdown(endAt);
  return <Fact label={isEnded ? 'Status' : 'Ends in'} value={display} />;
};

/**
 * The status outranks the clock: a completed board reads "Ended" even if its end date is still
 * ahead. Without an end date there is nothing to count, and a dash is shown.
 */
function Time({ board: { id, status, endAt } }: { board: BoardInfo }) {
  if (status === BoardStatus.COMPLETED) return <Fact label="Status" value="Ended" />;
  // A list draws one board's card where another one's was, and its clock may have come to rest.
  return endAt ? <TimeLeft key={id} endAt={endAt} /> : <Fact label="Ends in" value="-" />;
}

interface TierButtonProps {
  targetTier?: string | null;
  onPress: () => void;
}

/**
 * The crest is a picture marked as decorative, so the accessibility label is what names the tier
 * to a screen reader. For the code ZNT it reads "Zenith Crest Tier Required". Other tiers show
 * their label in capitals.
 */
const TierButton = ({ targetTier, onPress }: TierButtonProps) => (
  <Pressable
    role="button"
    accessibilityLabel={`${getTierLabel(targetTier)} Tier Required`}
    onPress={onPress}
    className="min-h-[44px] items-center justify-center rounded-md border border-fg-minimal py-2xs active:opacity-80"
  >
    {targetTier === TIER.ZENITH_CREST ? (
      <View className="items-center justify-center overflow-hidden" style={{ width: 85, height: 23 }}>
        <Icon name="brand_vrn_rewards_zenith_crest_color" size={85} decorative />
      </View>
    ) : (
      <Heading size="md-bold" color="fg-moderate">
        {getTierLabel(targetTier).toUpperCase()}
      </Heading>
    )}
    <Body size="xs">TIER REQUIRED</Body>
  </Pressable>
);

/**
 * The hooks come before the first return, so that they run in the same order when a board turns
 * completed while its card is on screen.
 */
function Action({ board }: { board: BoardInfo }) {
  const optInStatus = getListStore().useOptInStatus(String(board.id));
  const isInTier = getListStore().useIsInTier(board.targetTier);
  const { onOpenTier, onOptIn, onOptInShown, onCtaPress } = pressesOf(board);
  if (board.status === BoardStatus.COMPLETED) return null;
  // The store's answer is spread over the board, so it wins over a value of that name on the board
  // itself. This check stands before the one for joined boards, so a lock hides the play button
  // too.
  if (isTierLocked({ ...board, isInTier })) return <TierButton targetTier={board.targetTier} onPress={onOpenTier} />;
  // The button says that it worked before it makes room for the next one.
  if (board.status === BoardStatus.ACTIVATED && optInStatus !== 'completed') {
    // An empty title falls back to "Play" as well, which ?? would not do.
    const text = board.cta?.title || 'Play';
    return <Button text={text} size="sm" fluid accessibilityLabel={`${text} - ${board.name}`} onPress={onCtaPress} />;
  }
  // Reached by boards that are neither completed nor locked and not yet joined, and by a joined
  // board as long as its status is still "completed". Once the button has shown that, onReset
  // tells onOptInShown, and the status has to be cleared before the play button can appear.
  return (
    <View className="gap-2xs">
      <LoadingButton
        text="Opt In"
        status={mapOptInStatus(optInStatus)}
        fluid
        accessibilityLabel={`Opt In - ${board.name}`}
        testID="casino-leaderboards-opt-in"
        onPress={onOptIn}
        onReset={onOptInShown}
      />
      <JoinNote boardId={String(board.id)} />
    </View>
  );
}

const Tag = ({ text, color }: { text: string; color: string }) => (
  <View className={`rounded-full px-xs py-2xs ${color}`}>
    <Body size="xs-bold" color="fg-global-white">
      {text}
    </Body>
  </View>
);

/** One competition: what it is about, how it stands, and the way onto it. */
export function LeaderboardCard({ board, isAuthenticated }: CardProps) {
  const { name, status, currentRank, currentPrize, topPrize, eventType } = board;
  const { onSelectBoard } = pressesOf(board);
  // Rank 3 with a prize of $5 gives "3 · $5", and rank 3 alone gives "3". Without a rank the
  // result is "-", even if a prize is known.
  const ownRank = currentRank ? `${currentRank}${currentPrize ? ` · ${currentPrize}` : ''}` : '-';
  // The pressable that opens the board is the last child of the picture area and fills it, so it
  // lies over the tags and the name. The action sits outside that area, which keeps one button
  // from being nested in another. An open board has no status tag, and its third of the facts for
  // the player's rank shows the prize pool instead, as it does for guests.
  return (
    <View className="overflow-hidden rounded-md border border-fg-minimal bg-bg-layer-one" testID="leaderboard-card">
      <View style={{ aspectRatio: 8 / 3 }}>
        <BoardPicture uri={board.tileImageUrl} />
        <View className="flex-1 justify-between bg-neutrals-black/25 p-sm">
          <View className="flex-row gap-2xs">
            {status !== BoardStatus.OPEN && (
              <Tag text={status === BoardStatus.ACTIVATED ? 'Opted In' : 'Results'} color="bg-status-positive" />
            )}
            {eventType && <Tag text={EVENT_TYPE_LABEL[eventType] ?? eventType} color="bg-neutrals-black/60" />}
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
          onPress={() => onSelectBoard(destinationOf(status))}
          className="active:bg-neutrals-black/20"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <View className="gap-sm p-sm">
        <View className="flex-row gap-sm">
          <Fact label="Top prize" value={topPrize ?? '-'} />
          {isAuthenticated && status !== BoardStatus.OPEN ? (
            <Fact label="Your rank" value={ownRank} />
          ) : (
            <Fact label="Prize pool" value={board.totalPrizes ?? '-'} />
          )}
          <Time board={board} />
        </View>
        <Action board={board} />
      </View>
    </View>
  );
}
