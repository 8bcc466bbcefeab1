import { brandCode } from '@varantis/core-buildtime-config';
import { resolveCurrency } from '@varantis/core-jurisdiction';
import { showToast } from '@varantis/ui/Toast';
import { getApiContext, type CashierApiContext } from '../../api/context';
import { CashierError, hasNeverArrived, toApiError } from '../../api/errors';
import type { DepositRecord, DepositRequest } from '../../api/schemas';
import { isCashierDisabled } from '../../flags/cashierFlags';
import { resolveAPIBrand } from '../../methods/resolveAPIBrand';
import type { CashierMethod } from '../../methods/types';
import { askForIdentity } from '../../modals/askForIdentity';
import { useOpenRequest } from '../../outcomes/OpenRequestNotice';
import { ONE } from '../../outcomes/paymentRules';
import { buildRedirectUrls } from '../../payment/redirectUrls';
import { trackDepositAttempt, trackDepositFailed } from '../../reports/analytics';
import { endDepositTiming, startDepositTiming } from '../../reports/monitoring';
import { getState, markVisit } from '../../store/cashierState';
import { fetchDepositMethods, renewDepositSession } from '../../store/depositActions';
import {
  clearViewHistory,
  navigateWithoutHistory,
  openModal,
  showDepositSuccess,
  updateTransaction,
} from '../../store/navigation';
import { DEPOSIT_MIN_CENTS } from '../../money/smallestAmounts';
import { selectDepositValidation, selectIsDepositSessionExpired } from '../../store/selectors';
import type { CashierErrorOrigin, CashierState } from '../../store/types';
import { useCashierStore } from '../../store/useCashierStore';
import { buildDepositInstrument, type DepositFormData } from './buildDepositInstrument';
import { deposits, PAGE_BLOCKED, PAGE_CANCELLED, PAGE_CLOSED, sendDeposit, tellLateDeposit } from './deposits';

/**
 * Whether what the player has chosen may be sent. Some methods need no amount at a counter; the service does, and
 * takes no less than from the others.
 */
export function selectMaySubmitDeposit(state: CashierState): boolean {
  const { amount = 0, selectedMethod } = state.transaction;
  const isInBounds = amount >= DEPOSIT_MIN_CENTS && amount <= (selectedMethod?.maxAmount || Infinity);
  return isInBounds && selectDepositValidation(state).valid;
}

export function selectIsSuggestedAmount({ transaction, paymentMethods }: CashierState): boolean {
  const { amountIndex } = transaction;
  return (
    typeof amountIndex === 'number' && amountIndex !== -1 && amountIndex !== paymentMethods.suggestedAmounts.length
  );
}

const isPaying = (): boolean => Boolean(getState().transaction.isSubmitting || deposits.open$[ONE]?.peek());

/** From the press until it is known what became of the payment: what it pays must not change. */
export function useIsPaying(): boolean {
  const isSubmitting = useCashierStore(({ transaction }) => transaction.isSubmitting ?? false);
  const hasOpenDeposit = useOpenRequest(deposits, ONE) !== undefined;
  return isSubmitting || hasOpenDeposit;
}

const getFee = (): number => getState().paymentMethods.fee ?? 0;

/** A new one for each payment: the service repeats its first answer to whatever comes under a reference again. */
async function takeReference(readFee: number): Promise<string> {
  const used = getState().transaction.reference;
  const next = () => getState().paymentMethods.deviceTransactionId;
  // A player who took their time has a session that the service no longer takes.
  if (next() === used || selectIsDepositSessionExpired(getState())) await renewDepositSession();
  const reference = next();
  if (!reference || reference === used) {
    throw new CashierError('NO_REFERENCE', 'Your payment was not sent. Please try again.');
  }
  if (getFee() !== readFee) {
    throw new CashierError('NEW_FEE', 'The fee has changed, and nothing was charged. Please check what you pay.');
  }
  updateTransaction({ reference });
  return reference;
}

function showDone(record: DepositRecord, { amount, reference }: DepositRequest, method: CashierMethod): void {
  if (record.isAwaitingPlayer) {
    void fetchDepositMethods();
    clearViewHistory();
    navigateWithoutHistory('FULL_CASHIER');
    return;
  }
  const isPending = record.status === 'pending';
  showDepositSuccess({
    amount: amount.value,
    deviceTransactionId: reference,
    isPending,
    method,
    ...(!isPending && { newBalance: record.newBalance ?? undefined }),
  });
}

const NEVER_ARRIVED = 'Your payment never reached us, and nothing was charged. Please try again.';

/** A refusal code of the payments service. */
const IDENTITY_NOT_VERIFIED = 'identity-not-verified';

const ORIGINS: Partial<Record<string | number, CashierErrorOrigin>> = {
  [PAGE_CLOSED]: 'payment_window_closed',
  [PAGE_BLOCKED]: 'popup_blocked',
};

async function send(
  formData: DepositFormData,
  context: CashierApiContext,
  isSameVisit: () => boolean,
  readFee: number,
): Promise<void> {
  const { selectedMethod, amount = 0, savePayment = true } = getState().transaction;
  if (!selectedMethod) return;
  const instrument = buildDepositInstrument(formData, selectedMethod, context.jurisdictionCode, savePayment);
  const billingZip = 'billingZip' in formData ? formData.billingZip : undefined;
  const fail = async (thrown: unknown) => {
    const { code, message, title } = await toApiError(thrown);
    endDepositTiming('Failure');
    const errorType = thrown instanceof CashierError ? 'declined' : 'error';
    const depositId = getState().transaction.reference;
    trackDepositFailed({ amount, errorCode: code, errorMessage: message, errorType, depositId, billingZip });
    if (!isSameVisit()) return;
    if (code === PAGE_CANCELLED) {
      // They have just said so themselves.
      showToast(message);
      return;
    }
    if (code === IDENTITY_NOT_VERIFIED) return askForIdentity({ code, message });
    const texts = hasNeverArrived(thrown) ? { message: NEVER_ARRIVED } : { title, message };
    openModal({ type: 'CASHIER_ERROR', data: { code, ...texts, origin: ORIGINS[code] ?? 'deposit' } });
  };

  let reference: string;
  try {
    reference = await takeReference(readFee);
  } catch (thrown) {
    await fail(thrown);
    return;
  }
  if (!isSameVisit()) return;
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
  const outcome = await sendDeposit(context, request, selectedMethod.type);
  // An earlier one was still open, and its own end has been told.
  if (outcome.state === 'left' || outcome.request.reference !== reference) return;
  if (outcome.state === 'done') endDepositTiming('Success');
  else await fail(outcome.error);
  if (!isSameVisit()) tellLateDeposit(outcome);
  else if (outcome.state === 'done') showDone(outcome.result, request, selectedMethod);
}

/** What the player pays with, or how to ask for it: a provider's page gives its token when it is asked. */
export type DepositFormSource = DepositFormData | (() => Promise<DepositFormData>);

/** Payments may have been switched off since the form was opened. */
function isStopped(): boolean {
  if (!isCashierDisabled()) return false;
  openModal({ type: 'CASHIER_ERROR', data: { origin: 'cashier_disabled' } });
  return true;
}

/**
 * Pays what the player has chosen, once however often it is pressed. Every end of the payment is shown
 * here. It rejects when the form has nothing to pay with, before anything was sent.
 */
export async function submitDeposit(source: DepositFormSource): Promise<void> {
  const context = getApiContext();
  if (!context || isPaying() || !selectMaySubmitDeposit(getState()) || isStopped()) return;
  const isSameVisit = markVisit();
  // The session may be renewed while the player approves the payment in another app.
  const readFee = getFee();
  // From the press on, or the amount could be changed while the player approves it elsewhere.
  updateTransaction({ isSubmitting: true });
  try {
    const formData = typeof source === 'function' ? await source() : source;
    if (isSameVisit() && !isStopped()) await send(formData, context, isSameVisit, readFee);
  } finally {
    if (isSameVisit()) resetSubmission();
  }
}

export const resetSubmission = (): void => updateTransaction({ isSubmitting: false });
