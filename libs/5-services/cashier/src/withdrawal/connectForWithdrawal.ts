/*
 * Starts linking a bank account: it asks the cashier's API for a redirect address and puts it into
 * the transaction, or opens the error dialog. Two marks, for view and visit, decide what a late
 * answer may still change.
 */
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { toApiError } from '../api/errors';
import { buildRedirectUrls } from '../payment/redirectUrls';
import { getState, markView, markVisit } from '../store/cashierState';
import { openModal, setConnectingMethodId, updateTransaction } from '../store/navigation';

/** Links a bank account on the bank's own page, so that withdrawals can go to it. */
export async function connectForWithdrawal({ methodId }: { methodId?: string } = {}): Promise<void> {
  const context = getApiContext();
  if (!context || getState().ui.connectingMethodId) return;
  const isSameVisit = markVisit();
  const isSameView = markView();
  // The fallback is not empty, so the check above also stops a second call when no id was given.
  setConnectingMethodId(methodId ?? 'Online Banking');
  try {
    const redirectUrls = buildRedirectUrls('Online Banking', 'withdrawal-connect');
    const { redirectUrl, error } = await cashierApi.connectPaymentMethod(context, {
      accountConnectionRequest: {},
      redirectUrls,
    });
    if (!isSameView()) return;
    if (redirectUrl) {
      updateTransaction({
        redirectUrl,
        redirectUrls,
        redirectMode: 'account-connection',
      });
    } else if (error) {
      openModal({ type: 'CASHIER_ERROR', data: { origin: 'withdrawal_connect' } });
    }
  } catch (thrown) {
    const { code, message } = await toApiError(thrown);
    if (isSameView()) openModal({ type: 'CASHIER_ERROR', data: { code, message, origin: 'withdrawal_connect' } });
  } finally {
    // Leaving the view within the visit still clears the id; in a later visit it may belong to
    // another connection.
    if (isSameVisit()) setConnectingMethodId(null);
  }
}
