/*
 * Lists the settled bets from one query, whose flattened pages go to both the list and the load
 * tracking.
 */
import { useGlobalSettledBetsQuery } from '@varantis/betslip-data/bets';
import { useIsFocused } from 'expo-router';

import type { BetHistoryCardProps } from '../betCard';
import { BetsList, betsOf } from './BetsList';
import { useFreshBets } from './useFreshBets';
import { useSettledBetsLoadTracking } from './useLoadTracking';

export function SettledBetsList({ onShare }: Pick<BetHistoryCardProps, 'onShare'>) {
  const query = useGlobalSettledBetsQuery();
  const bets = betsOf(query.data);
  // `false` leaves out the timer: these bets are asked for again on a return or a changed balance,
  // not each minute.
  useFreshBets(query, useIsFocused(), false);
  useSettledBetsLoadTracking({ bets, isLoading: query.isPending, error: query.isLoadingError && query.error });
  return <BetsList query={query} bets={bets} onShare={onShare} />;
}
