/*
 * Shows the settled bets. One query feeds both the list and the load tracking, which gets an error
 * only when the first load failed, not when a later refetch did.
 */
import { useGlobalSettledBetsQuery } from '@varantis/betslip-data/bets';

import type { BetHistoryCardProps } from '../betCard';
import { BetsList, betsOf } from './BetsList';
import { useSettledBetsLoadTracking } from './useLoadTracking';

export function SettledBetsList({ onShare }: Pick<BetHistoryCardProps, 'onShare'>) {
  const query = useGlobalSettledBetsQuery();
  const bets = betsOf(query.data);
  useSettledBetsLoadTracking({ bets, isLoading: query.isPending, error: query.isLoadingError && query.error });
  return <BetsList query={query} bets={bets} onShare={onShare} />;
}
