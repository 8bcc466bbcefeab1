/*
 * Holds the state of the history page and passes it down: tab, ticked types, time range and the
 * casino round last opened. Tab and range go into `useTransactionHistory` and so decide what is
 * loaded, while the ticks go to the list, which applies them to rows already there. The two
 * filters write back through the setters they are given.
 */
import { useUser } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useCasinoFlag } from '@varantis/feature-flags';
import { platformNow } from '@varantis/platform';
import { Nav } from '@varantis/ui/Nav';
import { useState } from 'react';
import { View } from 'react-native';
import { DateFilter, INITIAL_PRESET } from '../dates/DateFilter';
import { timeFilterOf, type TimeFilter } from '../dates/dateRanges';
import { getFilterTypesForTab, type TransactionHistoryTab } from './filterTypes';
import { roundRecallBaseUrlOf } from './roundRecall';
import type { Transaction } from './transactionHistoryApi';
import { TransactionDetailModal } from './TransactionDetailModal';
import { TransactionHistoryTypeFilter } from './TransactionHistoryTypeFilter';
import { TransactionList } from './TransactionList';
import { useTransactionHistory } from './useTransactionHistory';

const TABS: { id: TransactionHistoryTab; label: string }[] = [
  { id: 'Wallet', label: 'Wallet' },
  { id: 'Sports', label: 'Sports' },
  { id: 'Casino', label: 'Casino' },
];

/** The player's money in and out, their bets, and their casino rounds. */
export function TransactionHistoryView() {
  const hasCasino = useCasinoFlag();
  const [tab, setTab] = useState<TransactionHistoryTab>('Wallet');
  const [filters, setFilters] = useState(() => getFilterTypesForTab('Wallet'));
  // The moment of opening: taken at each drawing, it would ask for another list every time.
  const [range, setRange] = useState<TimeFilter>(() => {
    const now = new Date(platformNow());
    return timeFilterOf(INITIAL_PRESET, now, { from: now, to: now });
  });
  // Kept apart from `isRoundOpen`: closing changes that flag alone, so the modal still has its
  // transaction while it goes away.
  const [round, setRound] = useState<Transaction | null>(null);
  const [isRoundOpen, setIsRoundOpen] = useState(false);
  const query = useTransactionHistory(tab, range);
  // Empty without a user, and `getDetailUrl` builds no path for an empty player id.
  const playerId = useUser().user?.id ?? '';
  const { jurisdictionCode } = useCurrentJurisdiction();

  // `Nav` reports a plain string, so it is looked up in `TABS` to get a proper tab, with Wallet
  // for an unknown one. The filters must change along with the tab: a ticked "BetPlaced" would
  // match no row of the wallet.
  const openTab = (id: string) => {
    const next = TABS.find((one) => one.id === id)?.id ?? 'Wallet';
    setTab(next);
    setFilters(getFilterTypesForTab(next));
  };

  const openRound = (transaction: Transaction) => {
    setRound(transaction);
    setIsRoundOpen(true);
  };

  // The list's key joins tab, start of the range and ticks, so a change of one of these mounts a
  // new list with its count of wanted rows back at the beginning. With just "Bet Cancelled" ticked
  // in Sports, the last part is "01000000000": "ALL" first, then the ten types.
  return (
    <View className="flex-1">
      <Nav
        accessibilityLabel="Transactions"
        items={TABS.filter(({ id }) => (id !== 'Casino' || hasCasino) && !(id === 'Sports' && isCasinoOnly))}
        activateItem={tab}
        onActiveItem={(id) => openTab(String(id))}
        equalWidth
        showBottomBorder
      />
      <View className="flex-row flex-wrap gap-xs py-sm">
        <DateFilter setTimeFilter={setRange} />
        <TransactionHistoryTypeFilter key={tab} filters={filters} setFilters={setFilters} />
      </View>
      <TransactionList
        key={`${tab} ${range.start.getTime()} ${[...filters].map(([, { isActive }]) => Number(isActive)).join('')}`}
        query={query}
        filters={filters}
        onRowPress={tab === 'Casino' ? openRound : undefined}
      />
      <TransactionDetailModal
        visible={isRoundOpen}
        transaction={round}
        roundRecallBaseUrl={jurisdictionCode ? roundRecallBaseUrlOf(jurisdictionCode) : ''}
        playerId={playerId}
        onClose={() => setIsRoundOpen(false)}
      />
    </View>
  );
}
