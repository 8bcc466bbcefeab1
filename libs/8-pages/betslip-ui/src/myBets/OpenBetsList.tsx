import {
  type BetHistoryCard as Bet,
  SPECIAL_UNIVERSES,
  useGlobalMyBetsQuery,
  useMyBetsQuery,
  useSelectedGlobalBetsRegion,
} from '@varantis/betslip-data/bets';
import { setActiveBetIds, useCashoutSubscriptions } from '@varantis/betslip-data/cashout';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { useGlobalBetsFlag } from '@varantis/feature-flags';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import type { BetHistoryCardProps } from '../betCard';
import { BetsList, betsOf, type BetsQuery } from './BetsList';
import { GlobalBetsRegionSelector } from './GlobalBetsRegionSelector';
import { useFreshBets } from './useFreshBets';
import { useOpenBetsLoadTracking } from './useLoadTracking';

/** Bets so near to the screen count as visible: the next swipe brings them. */
const NEIGHBOURS = 1;

const NONE: ReadonlySet<string> = new Set();

const isSameSet = (one: ReadonlySet<string>, other: ReadonlySet<string>) =>
  one.size === other.size && [...one].every((id) => other.has(id));

/** The list names positions, since a bet that joins at its top moves the others without a scroll. */
export function useVisibleBetIds(bets: readonly Bet[]) {
  const [[first, last], setRange] = useState([0, -1]);
  const [visibleBetIds, setVisibleBetIds] = useState(NONE);
  const next = new Set(
    last < first ? [] : bets.slice(Math.max(first - NEIGHBOURS, 0), last + NEIGHBOURS + 1).map(({ id }) => id),
  );
  // The same set while the same bets are in view, or each scroll would begin the cash-outs' work anew.
  if (!isSameSet(next, visibleBetIds)) setVisibleBetIds(next);
  const onRangeChange = (from: number, to: number) => setRange([from, to]);
  return { visibleBetIds, onRangeChange };
}

/** Those of this state, or with "ff_globalBets" those of the chosen place. */
function useOpenBetsQuery(isGlobal: boolean): BetsQuery {
  const localUniverse = useApiUniverse();
  const selection = useSelectedGlobalBetsRegion(localUniverse) ?? localUniverse ?? SPECIAL_UNIVERSES.ALL;
  const own = useMyBetsQuery('open', !isGlobal);
  const global = useGlobalMyBetsQuery(selection, 'open', isGlobal);
  return isGlobal ? global : own;
}

type OpenBetsListProps = Pick<BetHistoryCardProps, 'onShare' | 'enableCashout'>;

export function OpenBetsList({ onShare, enableCashout = false }: OpenBetsListProps) {
  const isGlobal = useGlobalBetsFlag();
  const query = useOpenBetsQuery(isGlobal);
  const bets = betsOf(query.data);
  const isFocused = useIsFocused();
  const { visibleBetIds, onRangeChange } = useVisibleBetIds(bets);

  useCashoutSubscriptions({ bets, visibleBetIds, isFocused: isFocused && enableCashout });
  useEffect(() => {
    setActiveBetIds(isFocused ? visibleBetIds : NONE);
    return () => setActiveBetIds(NONE);
  }, [isFocused, visibleBetIds]);
  useFreshBets(query, isFocused);
  useOpenBetsLoadTracking({ bets, isLoading: query.isPending, error: query.isLoadingError && query.error });

  return (
    <BetsList
      query={query}
      bets={bets}
      header={isGlobal ? <GlobalBetsRegionSelector /> : null}
      onRangeChange={onRangeChange}
      enableCashout={enableCashout}
      onShare={onShare}
    />
  );
}
