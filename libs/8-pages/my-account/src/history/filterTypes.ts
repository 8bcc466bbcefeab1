export type TransactionHistoryTab = 'Wallet' | 'Sports' | 'Casino';

interface TransactionFilterOption {
  isActive: boolean;
  displayName: string;
}

/** By the platform's own name of the type. "ALL" is active exactly while no other is. */
export type FilterTypes = ReadonlyMap<string, TransactionFilterOption>;

export const ALL = 'ALL';

const filterTable = (names: Record<string, string>): FilterTypes =>
  new Map(
    Object.entries({ [ALL]: 'All', ...names }).map(([key, displayName]) => [
      key,
      { isActive: key === ALL, displayName },
    ]),
  );

// Their order is that of the rows, and of the names that a request asks for.
const WALLET_FILTER_TYPES = filterTable({
  Debit: 'Debit',
  Credit: 'Credit',
  Deposit: 'Deposit',
  WithdrawalCancelled: 'Withdrawal Cancelled',
  Withdrawal: 'Withdrawal',
  WithdrawalPending: 'Withdrawal Pending',
  Refund: 'Refund',
  RefundCancelled: 'Refund Cancelled',
  RefundRejected: 'Refund Rejected',
  PaymentData: 'Payment Data',
  Purchase: 'Purchase',
  PurchaseCancelled: 'Purchase Cancelled',
});

const SPORTS_FILTER_TYPES = filterTable({
  BetCancelled: 'Bet Cancelled',
  BetPlaced: 'Bet Placed',
  BetSettled: 'Bet Settled',
  BetUnsettled: 'Bet Unsettled',
  BetVoidedByOperator: 'Bet Voided By Operator',
  BetCredit: 'Bet Credit',
  BetTax: 'Bet Fee',
  BetTaxCancelled: 'Bet Fee Cancelled',
  BetSettledInjuryProtection: 'Bet Settled Injury Protection',
  InjuryProtection: 'Injury Protection',
});

const CASINO_FILTER_TYPES = filterTable({
  BET: 'Bet',
  BET_WITH_CONTRIBUTION: 'Bet With Contribution',
  BONUS_ACTIVATION: 'Bonus Activation',
  BONUS_CLAIM: 'Bonus Claim',
  BONUS_REDEMPTION: 'Bonus Redemption',
  BONUS_DEPLETION: 'Bonus Depletion',
  BONUS_EXPIRATION: 'Bonus Expiration',
  BONUS_CANCELLATION: 'Bonus Cancellation',
  WIN: 'Payout',
  JACKPOT_WIN: 'Jackpot Win',
  CANCEL: 'Cancel',
  TIP: 'Tip',
  CRD: 'Credit',
  DEBIT: 'Debit',
});

const TABLES: Readonly<Record<TransactionHistoryTab, FilterTypes>> = {
  Wallet: WALLET_FILTER_TYPES,
  Sports: SPORTS_FILTER_TYPES,
  Casino: CASINO_FILTER_TYPES,
};

/** A new map each time, of the table's own entries: replace one, never change it. */
export const getFilterTypesForTab = (tab: TransactionHistoryTab): FilterTypes => new Map(TABLES[tab]);

/** The types that a request asks for: always all of them, since the filter works on the loaded rows. */
export const getDefaultActionString = (tab: TransactionHistoryTab): string =>
  [...TABLES[tab].keys()].filter((key) => key !== ALL).join();

/** Ticks a type or takes its tick away. Without any tick, all types are shown. */
export function withToggledType(filters: FilterTypes, key: string): FilterTypes {
  const next = new Map(filters);
  const option = next.get(key);
  if (option) next.set(key, { ...option, isActive: !option.isActive });
  const isAnyTicked = [...next].some(([other, { isActive }]) => other !== ALL && isActive);
  next.set(ALL, { ...next.get(ALL)!, isActive: !isAnyTicked });
  return next;
}

export const activeTypesOf = (filters: FilterTypes): string[] =>
  [...filters].filter(([, { isActive }]) => isActive).map(([key]) => key);

/** What the filter's chip reads. */
export function filterLabelOf(filters: FilterTypes): string {
  const [first = ALL, ...others] = activeTypesOf(filters);
  if (others.length > 0) return 'Multiple Selected';
  return first === ALL ? 'Transaction Type' : filters.get(first)!.displayName;
}
