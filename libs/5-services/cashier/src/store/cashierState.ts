import { jurisdictionScope, playerScope } from '@varantis/platform';
import { observable, useValue, when } from '@varantis/state';
import type { CashierState } from './types';

/** What a visit to the cashier begins with, and leaves behind. */
const newVisit = (): Pick<CashierState, 'paymentMethods' | 'withdrawal' | 'transaction' | 'aeropay'> => ({
  paymentMethods: {
    available: [],
    saved: [],
    suggestedAmounts: [],
    checkoutSession: null,
    fee: null,
    cvvRequired: false,
    error: null,
    quotaBannerMessage: null,
    message: null,
    isFirstDeposit: false,
    dailyDepositLimit: null,
  },
  withdrawal: {
    methods: [],
    savedMethods: [],
    pendingWithdrawals: [],
    cancelWithdrawalsLocked: false,
    isSubmitting: false,
    mfaId: null,
    isLoading: false,
    error: null,
    quotaBannerMessage: null,
    balanceBannerMessage: null,
    refundableDeposits: [],
    walletBalance: null,
  },
  transaction: { selectedMethod: null },
  aeropay: { bankAccounts: [], token: null },
});

const closedSheet = (): CashierState['ui'] => ({
  view: 'QUICK_CASHIER',
  viewHistory: [],
  isOpen: false,
  entryPoint: null,
  modal: null,
  isPreloading: false,
  nuveiIsFallback: false,
  monitoringSessionId: null,
  connectingMethodId: null,
});

const newPlayer = (): CashierState => ({
  ...newVisit(),
  ui: closedSheet(),
  pendingWithdrawalsQuery: {},
  permissions: { canDeposit: false, canWithdraw: false, isLoading: false, error: null },
  dailyDepositLimitBannerDismissed: false,
  hasCompletedDeposit: false,
});

// Plain records behind one observed number: an observable would hand out views of them instead.
let state = newPlayer();
const version$ = observable(0);
let visit = 0;

type Change = Partial<CashierState> | ((current: CashierState) => Partial<CashierState>);

export const getState = (): CashierState => state;

/** Replaces whole members. */
export function setState(change: Change): void {
  state = { ...state, ...(typeof change === 'function' ? change(state) : change) };
  version$.set((version) => version + 1);
}

/** Counts them, for whoever shows what a deposit changes: `hasCompletedDeposit` says nothing of the second one. */
export const completedDeposits$ = observable(0);

export function noteCompletedDeposit(): void {
  setState({ hasCompletedDeposit: true });
  completedDeposits$.set((count) => count + 1);
}

/** Merges fields into one member as it stands now. */
export const assign = <
  Member extends
    | 'paymentMethods'
    | 'withdrawal'
    | 'permissions'
    | 'transaction'
    | 'ui'
    | 'aeropay'
    | 'pendingWithdrawalsQuery',
>(
  member: Member,
  fields: Partial<CashierState[Member]>,
): void => setState((current) => ({ [member]: { ...current[member], ...fields } }));

export function useCashierState<T>(select: (current: CashierState) => T): T {
  return useValue(() => {
    version$.get();
    return select(state);
  });
}

/** Resolves once the state is as wanted. */
export const whenState = (test: (current: CashierState) => boolean): Promise<unknown> =>
  Promise.resolve(
    when(() => {
      version$.get();
      return test(state);
    }),
  );

/**
 * Take one before a request, and ask it before the answer is stored or shown: it is false once the
 * cashier was closed, or the player or the state has changed.
 */
export function markVisit(): () => boolean {
  const isSamePlayer = markPlayer();
  const current = visit;
  return () => current === visit && isSamePlayer();
}

/** The same for what leads to another view: false too once the player has gone to one themselves. */
export function markView(): () => boolean {
  const isSameVisit = markVisit();
  const { view } = state.ui;
  return () => isSameVisit() && state.ui.view === view;
}

/** The same for what outlives a visit. */
export function markPlayer(): () => boolean {
  const player = playerScope.mark();
  const jurisdiction = jurisdictionScope.mark();
  return () => playerScope.isCurrent(player) && jurisdictionScope.isCurrent(jurisdiction);
}

/** From now on, answers to this visit's requests are dropped. */
export function endVisit(): void {
  visit += 1;
}

/**
 * Forgets the last visit: its money, its views and the payment that was being made. Not done by
 * closing, since the sheet still shows them while it slides away.
 */
export function forgetVisit(): void {
  const { isOpen, isPreloading, modal } = state.ui;
  if (isOpen || isPreloading) return;
  endVisit();
  setState({ ...newVisit(), ui: { ...closedSheet(), modal } });
}

function forgetPlayer(): void {
  endVisit();
  setState(newPlayer());
}

playerScope.register({ name: 'cashier', reset: forgetPlayer });
jurisdictionScope.register({ name: 'cashier', reset: forgetPlayer });
