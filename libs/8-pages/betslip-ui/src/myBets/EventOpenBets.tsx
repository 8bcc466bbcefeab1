/*
 * Draws the open bets of one event in a plain column, a card for each loaded bet and a button
 * while there is a further page. One query feeds it: its pages, flattened to `bets`, go to the
 * cards and to the cash-out subscriptions, and its status picks the skeleton, the failure or the
 * empty state. The config hook holds the bet being shared, and the drawer at the end is open as
 * long as that is not null.
 */
import { useEventOpenBetsQuery } from '@varantis/betslip-data/bets';
import { useCashoutSubscriptions } from '@varantis/betslip-data/cashout';
import { Button } from '@varantis/ui/Button';
import { useIsFocused } from 'expo-router';
import { View } from 'react-native';

import { ShareBetContent } from '../receipt/ShareBetContent';
import { BetCard, betsOf } from './BetsList';
import { BetListSkeleton, EmptyBetsState, FailedBetsState } from './states';
import { useFreshBets } from './useFreshBets';
import { useMyBetsConfig } from './useMyBetsConfig';

/** The player's open bets on one event, as a part of its page. They are few, so all of them are drawn. */
export function EventOpenBets({ eventId }: { eventId: string }) {
  const { cashOutEnabled, onShare, shareBet, shareMsg, handleCloseShareDrawer } = useMyBetsConfig();
  const query = useEventOpenBetsQuery(eventId);
  const bets = betsOf(query.data);
  // No scroll range is reported here, so each loaded bet counts as visible.
  const visibleBetIds = new Set(bets.map(({ id }) => id));
  const isFocused = useIsFocused();
  // A hook can't be skipped, so cash-out being off is passed on as a page without focus.
  useCashoutSubscriptions({ bets, visibleBetIds, isFocused: isFocused && cashOutEnabled });
  useFreshBets(query, isFocused);
  return (
    <View testID="event-open-bets" className="w-full max-w-[640px] gap-sm self-center p-sm">
      {query.isPending && <BetListSkeleton count={1} />}
      {query.isLoadingError && <FailedBetsState onRetry={() => void query.refetch()} isRetrying={query.isFetching} />}
      {query.isSuccess && bets.length === 0 && <EmptyBetsState />}
      {bets.map((bet, index) => (
        <BetCard
          key={bet.id}
          bet={bet}
          position={index}
          enableCashout={cashOutEnabled}
          onShare={onShare}
          isOnEventPage
        />
      ))}
      {query.hasNextPage && (
        <Button
          type="secondary"
          text="Show more bets"
          loading={query.isFetchingNextPage}
          onPress={() => void query.fetchNextPage()}
        />
      )}
      <ShareBetContent
        location="event"
        open={shareBet !== null}
        bet={shareBet}
        shareMessage={shareMsg}
        onClose={handleCloseShareDrawer}
      />
    </View>
  );
}
