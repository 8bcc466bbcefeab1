/*
 * Lists the boards in a grid that follows the width of the window, and lets a known player switch
 * between live and completed ones. Each list has its own query, and the page draws one of them at
 * a time: placeholders while it is pending, then its cards, or a message when it failed or came
 * back empty. The flag and the service are checked outside Leaderboards, so its hooks run only
 * where there is something to ask.
 */
import { useCasinoFlag } from '@varantis/feature-flags';
import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { PromoCard } from '@varantis/ui/PromoCard';
import { Body } from '@varantis/ui/Typography';
import { type Href, Redirect, router } from 'expo-router';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import type { BoardInfo } from '../api/records';
import { LeaderboardCard } from './LeaderboardCard';
import { LeaderboardTierModal } from './LeaderboardTierModal';
import { useTellShown } from './play';
import { useBoards, useCompletedBoards, useHowToPlaySlug, useLeaderboardPlayer } from './service';
import { WhereOffered } from './WhereOffered';

const SOURCE = 'CasinoLeaderboardsListFeature';

/**
 * Both limits belong to the wider layout: 1200 gives 3 columns, 1199 and 720 give 2, and 719 gives
 * 1.
 */
const columnsOf = (width: number) => (width >= 1200 ? 3 : width >= 720 ? 2 : 1);

interface EmptyProps {
  message: string;
  /**
   * Given for a failed load only. A list that is just empty gets no button, as there is nothing to
   * repair.
   */
  onRetry?: () => void;
}

const LeaderboardEmptyState = ({ message, onRetry }: EmptyProps) => (
  <View className="items-center gap-md px-lg py-2xl">
    <Icon name="icon_ui_trophy" size={48} color="fg-subtle" />
    <Body size="md" color="fg-subtle" className="text-center">
      {message}
    </Body>
    {onRetry && <Button text="Try Again" size="sm" type="secondary" onPress={onRetry} />}
  </View>
);

/**
 * The slug is encoded, so that a slash or a question mark in it can't lead to another route.
 */
const HowToPlay = ({ slug }: { slug: string }) => (
  <Pressable
    role="button"
    accessibilityLabel="How to play"
    hitSlop={12}
    className="min-h-[44px] min-w-[44px] items-center justify-center"
    onPress={() => router.navigate(`/promos/casino/promo/static/${encodeURIComponent(slug)}` as Href)}
  >
    <Icon name="icon_ui_info" size="lg" color="fg-default" />
  </Pressable>
);

function Leaderboards() {
  const player = useLeaderboardPlayer();
  const [showHistory, setShowHistory] = useState(false);
  // The board whose lock was pressed, for the one modal that the cards share. Undefined keeps it
  // closed.
  const [locked, setLocked] = useState<BoardInfo>();
  const { width } = useWindowDimensions();
  const current = useBoards(SOURCE);
  const completed = useCompletedBoards(SOURCE, showHistory);
  const howToPlay = useHowToPlaySlug(SOURCE);
  // Only whether there is live data counts here, so neither a refetch nor a switch to the
  // completed boards is told as a new view.
  useTellShown(Boolean(current.data), {
    menu_location: 'Rewards Center Leaderboards Collection',
    menu_button: 'view leaderboards',
    component: 'Leaderboard List',
  });

  // Without a player the page falls back to the live boards, even if the history was chosen
  // before. The choice itself is kept, and holds again once there is a player.
  const isHistory = showHistory && Boolean(player);
  const shown = isHistory ? completed : current;
  const columns = columnsOf(width);
  // The margin of -8 takes back the outer padding of the cells, so the cards line up with the row
  // above and have 16 between them. The empty View keeps the help button on the right when there
  // are no tabs. A failure is told only when there is no data, so a refetch that fails leaves the
  // earlier cards in place.
  return (
    <PageScrollView testID="leaderboards">
      <View className="mx-auto w-full max-w-[1350px] gap-md p-md">
        {(player || howToPlay) && (
          <View className="flex-row items-center justify-between">
            {player ? (
              <View className="flex-row gap-xs">
                <Button
                  text="Live"
                  size="sm"
                  type={isHistory ? 'tertiary' : 'primary'}
                  aria-pressed={!isHistory}
                  onPress={() => setShowHistory(false)}
                />
                <Button
                  text="Completed"
                  size="sm"
                  type={isHistory ? 'primary' : 'tertiary'}
                  aria-pressed={isHistory}
                  onPress={() => setShowHistory(true)}
                />
              </View>
            ) : (
              <View />
            )}
            {howToPlay && <HowToPlay slug={howToPlay} />}
          </View>
        )}
        <View className="flex-row flex-wrap" style={{ margin: -8 }}>
          {shown.isPending
            ? Array.from({ length: 6 }, (_, index) => (
                <View key={index} style={{ width: `${100 / columns}%`, padding: 8 }}>
                  <PromoCard skeleton showBorder={false} imageAspectRatio={8 / 3} className="w-full" />
                </View>
              ))
            : shown.data?.map((board) => (
                <View key={board.id} style={{ width: `${100 / columns}%`, padding: 8 }}>
                  <LeaderboardCard board={board} onOpenTier={setLocked} />
                </View>
              ))}
        </View>
        {shown.isError && !shown.data && (
          <LeaderboardEmptyState message="We couldn’t load the leaderboards." onRetry={() => void shown.refetch()} />
        )}
        {shown.data?.length === 0 && (
          <LeaderboardEmptyState message={isHistory ? 'No completed leaderboards' : 'No leaderboards available'} />
        )}
      </View>
      <BottomSpacer />
      <LeaderboardTierModal board={locked} onClose={() => setLocked(undefined)} />
    </PageScrollView>
  );
}

/** All competitions of the casino, and those that have ended. */
export function LeaderboardsTab() {
  // This is a whole page, so it sends the visitor on, where the carousel can simply render
  // nothing.
  if (!useCasinoFlag()) return <Redirect href={'/promos' as Href} />;
  return (
    <WhereOffered source={SOURCE}>
      <Leaderboards />
    </WhereOffered>
  );
}
