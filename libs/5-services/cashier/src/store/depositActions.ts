/*
 * Fetches what the deposit form works with and stores it by replacing the whole `paymentMethods`
 * member. Each fetch marks the visit and takes a number, and both must still hold when its answer
 * or error arrives. The reason for a fetch decides how a failure ends: a renewal leaves the form
 * alone, while a default fetch moves the player to the hosted cashier. A renewal repeats the
 * parameters that the last fetch left in the store.
 */
import { brandCode } from '@varantis/core-buildtime-config';
import { cashierApi } from '../api/cashierApi';
import { getApiContext, type CashierApiContext } from '../api/context';
import { toApiError } from '../api/errors';
import type { DepositMethods, FirstDepositMethods } from '../api/schemas';
import { buildCashierMethods } from '../methods/buildCashierMethods';
import { buildDailyDepositBanners } from '../methods/dailyDepositBanners';
import { resolveAPIBrand } from '../methods/resolveAPIBrand';
import { reportNuveiFallback } from '../reports/monitoring';
import { assign, getState, markVisit, setState } from './cashierState';
import { navigateWithoutHistory } from './navigation';
import { selectIsDepositSessionExpired } from './selectors';
import type { DepositFetchParams, FetchReason, PaymentMethodsState } from './types';

type Answer = FirstDepositMethods & Partial<DepositMethods>;

function toPaymentMethods(
  answer: Answer,
  { jurisdictionCode }: CashierApiContext,
  _fetchParams: PaymentMethodsState['_fetchParams'],
): PaymentMethodsState {
  const savedMethods = answer.paymentOptions ?? [];
  const methods = buildCashierMethods({
    methods: answer.paymentMethods,
    savedMethods,
    regionCode: jurisdictionCode,
  });
  const { methodListBanner, formBanner, dailyLimitReached } = buildDailyDepositBanners(
    answer.deposits,
    jurisdictionCode,
  );
  const isLimited = Boolean(methodListBanner || formBanner || dailyLimitReached);
  // `_fetchReason` is left out on purpose of the new member: storing this ends the loading or
  // refreshing state that the selectors derive from it.
  return {
    ...methods,
    _fetchParams,
    suggestedAmounts: answer.suggestedAmounts ?? [],
    openedOrder: answer.openedOrder,
    deviceTransactionId: answer.deviceTransactionId,
    nbQuickMethods: answer.nbQuickMethods,
    ach: answer.ach,
    checkoutSession: answer.checkout ?? null,
    fee: answer.fee ?? null,
    cvvRequired: answer.cvvRequired ?? false,
    error: null,
    message: answer.message || null,
    isFirstDeposit: savedMethods.length === 0,
    dailyDepositLimit: isLimited ? { methodListBanner, formBanner, limitReached: dailyLimitReached } : null,
  };
}

/** Numbers the fetches: of two that overlap, the one that began last is right about amount and session. */
let latestFetch = 0;

/** When it fails, the hosted cashier takes over. */
export async function fetchDepositMethods(
  { isFirstDeposit = false, minAmount }: DepositFetchParams = {},
  reason: FetchReason = 'default',
): Promise<void> {
  const context = getApiContext();
  if (!context) return;
  const isSameVisit = markVisit();
  const fetch = ++latestFetch;
  // With fetch 1 still under way when fetch 2 begins, `latestFetch` is 2, so the answer to 1 is
  // dropped even if it arrives last.
  const isCurrent = () => fetch === latestFetch && isSameVisit();
  const params = { isFirstDeposit, ...(minAmount !== undefined && { minAmountInCents: minAmount }) };
  // Stored before the request, so that a renewal can repeat the parameters even after this fetch
  // has failed.
  assign('paymentMethods', { error: null, _fetchParams: params, _fetchReason: reason });
  try {
    const brand = resolveAPIBrand(brandCode);
    const answer: Answer = isFirstDeposit
      ? await cashierApi.getFirstTimeDepositMethods(context, brand)
      : await cashierApi.getDepositMethods(context, brand, minAmount);
    if (isCurrent()) setState({ paymentMethods: toPaymentMethods(answer, context, params) });
  } catch (thrown) {
    // Reading the error takes time too, so whether the fetch is still current is asked after it,
    // not before.
    const error = await toApiError(thrown);
    if (!isCurrent()) return;
    // The reason has to be cleared here as well: while it is set, `refreshSessionTokenIfExpired`
    // returns early and no later return would try again.
    if (reason === 'token-expiration') {
      // Back from the background, the first request often finds no network. The form stays; the next return tries again.
      assign('paymentMethods', { _fetchReason: undefined });
      return;
    }
    assign('paymentMethods', { error, _fetchReason: undefined });
    assign('ui', { nuveiIsFallback: true, isOpen: true });
    // The view that failed to load stays out of the history, so going back doesn't lead to it.
    navigateWithoutHistory('NUVEI_CASHIER_DEPOSIT');
    reportNuveiFallback('deposit');
  }
}

/** The same fetch again, under a new deposit session. The form stays, also when it fails. */
export async function renewDepositSession(): Promise<void> {
  // Before any fetch both are undefined, and the defaults of `fetchDepositMethods` apply.
  const { isFirstDeposit, minAmountInCents } = getState().paymentMethods._fetchParams ?? {};
  await fetchDepositMethods({ isFirstDeposit, minAmount: minAmountInCents }, 'token-expiration');
}

export async function refreshSessionTokenIfExpired(): Promise<void> {
  const state = getState();
  // A fetch under way brings a new session itself, so none is started beside it.
  if (!state.ui.isOpen || state.paymentMethods._fetchReason || !selectIsDepositSessionExpired(state)) return;
  await renewDepositSession();
}

/** A player who was away for long comes back to a session that has lapsed. */
export const _onAppForeground = (): void => void refreshSessionTokenIfExpired();
