/*
 * Brings a press on deposit to an open cashier, or to a modal that says why not. startDeposit
 * settles the early refusals without waiting, marks the visit and raises isPreloading. prepare
 * then waits for permissions and safeguards and chooses between the app's own deposit views and
 * the hosted page. What stops prepare is thrown to the one catch, and isSameVisit is asked after
 * each wait, so a visit that has ended changes nothing more.
 */
import { areSafeguardsRunning, withTimeout } from '@varantis/platform';
import { when } from '@varantis/state';
import { getApiContext } from '../api/context';
import { CashierError, toApiError } from '../api/errors';
import { isCashierDisabled, isVrnCashierEnabled } from '../flags/cashierFlags';
import { trackCashierStart, trackDepositStarts } from '../reports/analytics';
import { assign, forgetVisit, getState, markVisit } from '../store/cashierState';
import { fetchDepositMethods } from '../store/depositActions';
import { navigate, open, openModal, setNuveiFallback } from '../store/navigation';
import { fetchPermissions } from '../store/permissions';
import type { CashierErrorData, CashierOrigin } from '../store/types';
import type { OpenDepositOptions } from './openDepositImperative';

const refuse = (data: CashierErrorData) => openModal({ type: 'CASHIER_ERROR', data });

/** The checks that may forbid a deposit are fetched after the login; a hurried player waits for them. */
const SAFEGUARDS_TIMEOUT_MS = 10_000;

const UNAVAILABLE = 'Unable to open the cashier. Please try again.';

async function awaitSafeguards(): Promise<void> {
  const isRunning = when(areSafeguardsRunning) as Promise<boolean>;
  // After 10,000 ms this rejects with NOT_READY, which ends prepare and reaches the catch in
  // startDeposit.
  await withTimeout(isRunning, SAFEGUARDS_TIMEOUT_MS, () => new CashierError('NOT_READY', UNAVAILABLE));
}

async function prepare(origin: CashierOrigin, { requiredFunds }: OpenDepositOptions, isSameVisit: () => boolean) {
  // Both waits run side by side, so the slower one sets the delay and a failure of either ends
  // prepare at once.
  await Promise.all([fetchPermissions(), awaitSafeguards()]);
  if (!isSameVisit()) return;
  const { canDeposit, error } = getState().permissions;
  if (!canDeposit) {
    throw new CashierError(
      'PERMISSION_DENIED',
      error?.message ?? 'Deposits are currently restricted for your account.',
    );
  }
  if (isVrnCashierEnabled(origin)) {
    await fetchDepositMethods({ minAmount: requiredFunds });
    // When the fetch failed, the hosted cashier is open already.
    if (!isSameVisit() || getState().ui.nuveiIsFallback) return;
    open(origin);
    trackCashierStart();
  } else {
    setNuveiFallback(true);
    open(origin);
    navigate('NUVEI_CASHIER_DEPOSIT');
  }
  trackDepositStarts();
}

/** Never rejects: whatever stops it ends in a modal. */
export async function startDeposit(origin: CashierOrigin, options: OpenDepositOptions): Promise<void> {
  if (!getApiContext()) {
    refuse({ message: UNAVAILABLE, origin: 'deposit' });
    return;
  }
  if (getState().ui.isPreloading || getState().ui.isOpen) return;
  if (isCashierDisabled()) {
    refuse({ origin: 'cashier_disabled' });
    return;
  }
  // The mark has to come after forgetVisit, or it would belong to the visit that was just given
  // up.
  forgetVisit();
  const isSameVisit = markVisit();
  // Nothing is awaited since the check above, so of two presses only the first gets here.
  assign('ui', { isPreloading: true, entryPoint: origin, fundsNeeded: options.requiredFunds });
  try {
    await prepare(origin, options, isSameVisit);
  } catch (thrown) {
    const { code, message } = await toApiError(thrown);
    if (!isSameVisit()) return;
    // A denied permission hands on its origin alone; other failures bring their code and message
    // to the modal.
    refuse(code === 'PERMISSION_DENIED' ? { origin: 'permission_deposit' } : { code, message, origin: 'deposit' });
  } finally {
    // A later visit may be preloading by now, and its flag must stay up.
    if (isSameVisit()) clearPreload();
  }
}

export const clearPreload = (): void => assign('ui', { isPreloading: false });
