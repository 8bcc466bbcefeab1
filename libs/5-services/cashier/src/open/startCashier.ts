import { timeLimitDeferralService } from '@varantis/core-auth';
import { areSafeguardsRunning, withTimeout } from '@varantis/platform';
import { when } from '@varantis/state';
import { getApiContext } from '../api/context';
import { CashierError, toApiError } from '../api/errors';
import { isCashierDisabled, isVrnCashierEnabled } from '../flags/cashierFlags';
import {
  trackCashierStart,
  trackDepositStarts,
  trackRefundCashierStart,
  trackWithdrawalCashierStart,
} from '../reports/analytics';
import { bankLinks } from '../bankLink/bankLinks';
import { deposits } from '../deposit/submit/deposits';
import { selectDepositMethod } from '../methodList/chooseMethod';
import { askForIdentity, isIdentityUnconfirmed } from '../modals/askForIdentity';
import { cancellations } from '../pending/cancellations';
import { refunds } from '../refunds/refunds';
import { removals } from '../removal/removals';
import { ENTRY_POINT_TO_LOCATION } from '../reports/vocabulary';
import { assign, forgetVisit, getState, markVisit } from '../store/cashierState';
import { fetchDepositMethods } from '../store/depositActions';
import { navigateWithoutHistory, open, openModal, setNuveiFallback } from '../store/navigation';
import { isCoolingOff$ } from '../store/openingState';
import { fetchPermissions } from '../store/permissions';
import type { CashierOrigin, CashierView, DepositFetchParams } from '../store/types';
import { fetchWithdrawalMethods, prepareWithdraw } from '../store/withdrawalActions';
import { withdrawals } from '../withdrawal/withdrawals';

interface Completion {
  /** Runs when they leave the cashier with their money paid in. */
  onComplete?: () => void;
}

export interface OpenDepositOptions extends Completion {
  /** In cents: what the deposit has to bring at least. */
  requiredFunds?: number;
}

export interface OpenFirstDepositOptions extends Completion {
  /** The method that the player has chosen already. Without it they see all of them. */
  methodType?: string;
}

/** The checks that may forbid a deposit are fetched after the login; a hurried player waits for them. */
const SAFEGUARDS_TIMEOUT_MS = 10_000;

const UNAVAILABLE = 'Unable to open the cashier. Please try again.';
const TIME_IS_UP = 'You have reached your daily time limit. Please come back tomorrow.';

/** Whether to go on: false once the player has left, or another one has come. */
type IsSameVisit = () => boolean;

async function awaitSafeguards(): Promise<void> {
  const isRunning = when(areSafeguardsRunning) as Promise<boolean>;
  await withTimeout(isRunning, SAFEGUARDS_TIMEOUT_MS, () => new CashierError('NOT_READY', UNAVAILABLE));
}

/** An account that nobody could ask about is not a restricted one. */
function requirePermission(name: 'canDeposit' | 'canWithdraw'): void {
  const { [name]: isAllowed, error } = getState().permissions;
  if (error || isAllowed === null) throw new CashierError('NOT_READY', UNAVAILABLE);
  if (!isAllowed) throw new CashierError('PERMISSION_DENIED', 'This is currently restricted for your account.');
}

function openHosted(origin: CashierOrigin, view: CashierView): void {
  setNuveiFallback(true);
  open(origin);
  navigateWithoutHistory(view);
}

/** One start at a time. Never rejects: whatever stops it ends in a modal. */
async function start(
  flow: 'deposit' | 'withdrawal',
  origin: CashierOrigin,
  fundsNeeded: number | undefined,
  prepare: (isSameVisit: IsSameVisit) => Promise<void>,
): Promise<void> {
  const retry = () => void start(flow, origin, fundsNeeded, prepare);
  if (!getApiContext()) {
    openModal({ type: 'CASHIER_ERROR', data: { message: UNAVAILABLE, origin: 'opening', retry } });
    return;
  }
  const { isPreloading, isOpen } = getState().ui;
  if (isPreloading || isOpen) return;
  if (isCashierDisabled()) {
    openModal({ type: 'CASHIER_ERROR', data: { origin: 'cashier_disabled' } });
    return;
  }
  // The logout only waits for the running game to end, and the service refuses the session already.
  if (timeLimitDeferralService.isPending()) {
    openModal({ type: 'CASHIER_ERROR', data: { origin: `permission_${flow}`, message: TIME_IS_UP } });
    return;
  }
  forgetVisit();
  const isSameVisit = markVisit();
  // Nothing is awaited since the check above, so of two presses only the first gets here.
  assign('ui', { isPreloading: true, entryPoint: origin, fundsNeeded });
  try {
    await prepare(isSameVisit);
  } catch (thrown) {
    const { code, message } = await toApiError(thrown);
    if (!isSameVisit()) return;
    const isRefused = code === 'PERMISSION_DENIED';
    openModal({
      type: 'CASHIER_ERROR',
      data: isRefused ? { origin: `permission_${flow}` } : { code, message, origin: 'opening', retry },
    });
  } finally {
    if (isSameVisit()) assign('ui', { isPreloading: false });
  }
}

/** After a login or a restart: what was on its way is told wherever the player is, not only in the cashier. */
export const resumePayments = () =>
  Promise.all([deposits, withdrawals, refunds, cancellations, removals, bankLinks].map(({ resume }) => resume()));

/** False when the player may not deposit now, which they have been told. */
async function mayDeposit(isSameVisit: IsSameVisit): Promise<boolean> {
  await Promise.all([fetchPermissions(), awaitSafeguards(), deposits.resume()]);
  if (!isSameVisit()) return false;
  // The safeguards tell of a break. Withdrawals stay possible during it.
  if (isCoolingOff$.peek()) {
    openModal({ type: 'CASHIER_ERROR', data: { origin: 'cool_off' } });
    return false;
  }
  // Before their permission, which may be missing for this very reason.
  if (isIdentityUnconfirmed()) {
    askForIdentity();
    return false;
  }
  requirePermission('canDeposit');
  return true;
}

const openDeposit = (
  origin: CashierOrigin,
  params: DepositFetchParams,
  onComplete: (() => void) | undefined,
  show?: () => void,
): Promise<void> =>
  start('deposit', origin, params.minAmount, async (isSameVisit) => {
    if (!(await mayDeposit(isSameVisit))) return;
    assign('ui', { onComplete });
    if (isVrnCashierEnabled(origin)) {
      await fetchDepositMethods(params);
      // When the fetch failed, the hosted cashier is open already.
      if (!isSameVisit() || getState().ui.nuveiIsFallback) return;
      open(origin);
      trackCashierStart();
      trackDepositStarts();
      show?.();
    } else {
      openHosted(origin, 'NUVEI_CASHIER_DEPOSIT');
      trackDepositStarts();
    }
  });

export const startDeposit = (origin: CashierOrigin, { requiredFunds, onComplete }: OpenDepositOptions): Promise<void> =>
  openDeposit(origin, { minAmount: requiredFunds }, onComplete);

/** All methods, with the form of the chosen one before them. */
export const startFirstDeposit = ({ methodType, onComplete }: OpenFirstDepositOptions): Promise<void> =>
  openDeposit('FTQD', { isFirstDeposit: true }, onComplete, () => {
    navigateWithoutHistory('FULL_CASHIER');
    const chosen = getState().paymentMethods.available.find(({ type }) => type === methodType);
    if (chosen) selectDepositMethod(chosen);
  });

/** Deposits that can be sent back to where they came from go before a withdrawal. */
export const startWithdrawal = (): Promise<void> =>
  start('withdrawal', 'WITHDRAWAL', undefined, async (isSameVisit) => {
    const [{ hasDeposits }] = await Promise.all([
      prepareWithdraw(),
      withdrawals.resume(),
      refunds.resume(),
      cancellations.resume(),
    ]);
    if (!isSameVisit()) return;
    requirePermission('canWithdraw');
    if (hasDeposits) {
      navigateWithoutHistory('REFUNDABLE_DEPOSITS');
      open('WITHDRAWAL');
      trackRefundCashierStart();
    } else if (!isVrnCashierEnabled('WITHDRAWAL')) {
      openHosted('WITHDRAWAL', 'NUVEI_CASHIER_WITHDRAWAL');
    } else if (await fetchWithdrawalMethods()) {
      navigateWithoutHistory('WITHDRAWAL_METHODS');
      open('WITHDRAWAL');
      trackWithdrawalCashierStart({ startFromLocation: ENTRY_POINT_TO_LOCATION.ACCOUNT });
    }
  });
