import { brandCode } from '@varantis/core-buildtime-config';
import { playerScope, settleWithin } from '@varantis/platform';
import { cashierApi } from '../../api/cashierApi';
import { getApiContext, type CashierApiContext } from '../../api/context';
import { CashierError, isOutcomeUnknown, toApiError, type CashierApiError } from '../../api/errors';
import type { DepositRequest, DepositResponse } from '../../api/schemas';
import { resolveAPIBrand } from '../../methods/resolveAPIBrand';
import { resolveCurrency } from '../../money/currency';
import { buildRedirectUrls } from '../../payment/redirectUrls';
import { trackDepositAttempt, trackDepositFailed } from '../../reports/analytics';
import { endDepositTiming, startDepositTiming } from '../../reports/monitoring';
import { assign, getState, markVisit } from '../../store/cashierState';
import { renewDepositSession } from '../../store/depositActions';
import { openModal, showDepositSuccess, updateTransaction } from '../../store/navigation';
import { selectDepositValidation, selectIsDepositSessionExpired } from '../../store/selectors';
import type { CashierState } from '../../store/types';
import { buildDepositInstrument, type DepositFormData } from './buildDepositInstrument';
import { forgetPayment, keepPayment, recallPayment } from './unconfirmedDeposit';

/** The request on its way, which may outlive the visit that sent it. */
let underWay: Promise<unknown> = Promise.resolve();
playerScope.register({ name: 'deposit under way', reset: () => void (underWay = Promise.resolve()) });

/** A player who closes the cashier too early and opens it again should find the balance that came of it. */
export const whenDepositAnswered = (): Promise<unknown> => underWay;

/** Whether what the player has chosen may be sent. Some methods need no amount at a counter; the service does. */
export const selectMaySubmitDeposit = (state: CashierState): boolean =>
  (state.transaction.amount ?? 0) > 0 && selectDepositValidation(state).valid;

export function selectIsSuggestedAmount({ transaction, paymentMethods }: CashierState): boolean {
  const { amountIndex } = transaction;
  return (
    typeof amountIndex === 'number' && amountIndex !== -1 && amountIndex !== paymentMethods.suggestedAmounts.length
  );
}

/** From the press until the payment has ended, on the provider's page too: what it pays must not change. */
export const selectIsPaying = ({ transaction }: CashierState): boolean =>
  Boolean(transaction.isSubmitting || transaction.redirectUrl);

/** The first try's reference for the same payment; a new one for any other, since each stands for one payment. */
async function takeReference(): Promise<string> {
  const { transaction } = getState();
  const { selectedMethod, amount, reference } = transaction;
  const payment = [amount, selectedMethod?.type, selectedMethod?.id].join();
  if (reference && transaction.referenceFor === payment) return reference;
  // A player who took their time has a session that the service no longer takes.
  const hasLapsed = selectIsDepositSessionExpired(getState());
  if (hasLapsed || getState().paymentMethods.deviceTransactionId === reference) await renewDepositSession();
  const next = getState().paymentMethods.deviceTransactionId;
  if (!next || next === reference)
    throw new CashierError('NO_REFERENCE', 'Your payment was not sent. Please try again.');
  updateTransaction({ reference: next, referenceFor: payment });
  return next;
}

/** A visit begins with the payment of an earlier one whose outcome nobody knows. */
export async function resumeUnconfirmedDeposit(isSameVisit: () => boolean): Promise<void> {
  const context = getApiContext();
  const payment = context && (await recallPayment(context));
  if (payment && isSameVisit()) updateTransaction(payment);
}

/** A network that has just failed may go on failing, and the player waits. */
const READ_AGAIN_MS = 10_000;

async function readAgain(context: CashierApiContext, isSameVisit: () => boolean): Promise<void> {
  const [walletBalance] = await Promise.all([
    cashierApi.getWalletBalance(context).catch(() => null),
    renewDepositSession(),
  ]);
  if (isSameVisit()) assign('withdrawal', { walletBalance });
}

function showAnswer(answer: DepositResponse, { amount, reference, redirectUrls }: DepositRequest): void {
  const payload = { amount: amount.value, deviceTransactionId: reference };
  if (answer.redirectUrl && redirectUrls) {
    updateTransaction({
      redirectUrl: answer.redirectUrl,
      redirectUrls,
      redirectMode: undefined,
      pendingSuccessPayload: payload,
    });
    return;
  }
  const isPending = answer.status === 'pending';
  showDepositSuccess({ ...payload, isPending, ...(!isPending && { newBalance: answer.newBalance ?? undefined }) });
}

async function send(formData: DepositFormData, context: CashierApiContext, isCurrent: () => boolean): Promise<void> {
  const { transaction } = getState();
  const { selectedMethod, amount = 0, savePayment = true } = transaction;
  if (!selectedMethod) return;
  const instrument = buildDepositInstrument(formData, selectedMethod, context.jurisdictionCode, savePayment);
  const billingZip = 'billingZip' in formData ? formData.billingZip : undefined;
  const fail = ({ code, message }: CashierApiError, errorType: string) => {
    endDepositTiming('Failure');
    const depositId = getState().transaction.reference;
    trackDepositFailed({ amount, errorCode: code, errorMessage: message, errorType, depositId, billingZip });
  };

  try {
    const reference = await takeReference();
    if (!isCurrent()) return;
    const request: DepositRequest = {
      amount: { value: amount, currency: resolveCurrency(context.jurisdictionCode) },
      brand: resolveAPIBrand(brandCode),
      reference,
      instrument,
      redirectUrls: buildRedirectUrls(selectedMethod.type),
    };
    startDepositTiming(selectedMethod.type, reference);
    trackDepositAttempt({
      amount,
      suggestedAmount: selectIsSuggestedAmount(getState()),
      ...(!selectedMethod.isSaved && { saveMethod: savePayment }),
    });
    await keepPayment(context, { reference, referenceFor: getState().transaction.referenceFor ?? '' });
    const answer = await cashierApi.submitDeposit(context, request);
    await forgetPayment(context);
    if (answer.status === 'declined') {
      const error = { code: answer.code ?? 'declined', message: answer.message ?? '' };
      fail(error, 'declined');
      if (isCurrent()) openModal({ type: 'CASHIER_ERROR', data: { ...error, origin: 'deposit' } });
      return;
    }
    endDepositTiming('Success');
    if (isCurrent()) showAnswer(answer, request);
  } catch (thrown) {
    const error = await toApiError(thrown);
    fail(error, 'error');
    if (!isOutcomeUnknown(thrown)) {
      await forgetPayment(context);
      if (isCurrent()) openModal({ type: 'CASHIER_ERROR', data: { ...error, origin: 'deposit' } });
      return;
    }
    if (isCurrent()) await settleWithin(() => readAgain(context, isCurrent), READ_AGAIN_MS, undefined);
    if (isCurrent()) openModal({ type: 'CASHIER_ERROR', data: { code: error.code, origin: 'deposit_unconfirmed' } });
  }
}

let latest = 0;

/** What the player pays with, or how to ask for it: a provider's page gives its token when it is asked. */
export type DepositFormSource = DepositFormData | (() => Promise<DepositFormData>);

/**
 * Pays what the player has chosen, once however often it is pressed. Every end of the payment is shown
 * here. It rejects when the form has nothing to pay with, before anything was sent.
 */
export async function submitDeposit(source: DepositFormSource): Promise<void> {
  const context = getApiContext();
  if (!context || selectIsPaying(getState()) || !selectMaySubmitDeposit(getState())) return;
  const isSameVisit = markVisit();
  const submission = ++latest;
  const isCurrent = () => submission === latest && isSameVisit();
  // From the press on, or the amount could be changed while the player approves it elsewhere.
  updateTransaction({ isSubmitting: true });
  try {
    const formData = typeof source === 'function' ? await source() : source;
    if (!isCurrent()) return;
    const sending = send(formData, context, isCurrent);
    underWay = sending.catch(() => undefined);
    await sending;
  } finally {
    if (isCurrent()) resetSubmission();
  }
}

export const resetSubmission = (): void => updateTransaction({ isSubmitting: false });
