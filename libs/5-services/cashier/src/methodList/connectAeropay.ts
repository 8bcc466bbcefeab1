import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { showCodeEntry, showLinkError, showWidget } from '../bankLink/linkedAccounts';
import { getState, markView, markVisit } from '../store/cashierState';
import { setConnectingMethodId } from '../store/navigation';

interface AeropayConnectOptions {
  /** The account is linked already, and the bank wants the player's consent anew. */
  reauth?: boolean;
  methodId?: string;
}

/** The token that opens the provider's widget; none when the player has to prove first that the account is theirs. */
async function fetchToken(reauth: boolean): Promise<string | undefined> {
  const context = getApiContext();
  if (!context) return undefined;
  const { ui, withdrawal, paymentMethods } = getState();
  const ach = ui.entryPoint === 'WITHDRAWAL' ? withdrawal.ach : paymentMethods.ach;
  if (reauth || (ach?.provider === 'AeroPay' && ach.aeropayStatus === 'Verified')) {
    return (await cashierApi.getAeropayCredentials(context)).token;
  }
  const { createdAccount } = await cashierApi.connectPaymentMethod(context, { accountConnectionRequest: {} });
  return createdAccount?.token;
}

/** Links a bank account, or renews the link. */
export async function connectAeropay({ reauth = false, methodId }: AeropayConnectOptions = {}): Promise<void> {
  if (!getApiContext() || getState().ui.connectingMethodId) return;
  const isSameVisit = markVisit();
  const isSameView = markView();
  setConnectingMethodId(methodId ?? 'Online Banking');
  try {
    const token = await fetchToken(reauth);
    if (!isSameView()) return;
    if (token) showWidget(token);
    else showCodeEntry();
  } catch (thrown) {
    if (isSameView()) await showLinkError(thrown);
  } finally {
    if (isSameVisit()) setConnectingMethodId(null);
  }
}
