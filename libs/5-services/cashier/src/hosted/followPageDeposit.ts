import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { getState, markVisit, noteCompletedDeposit } from '../store/cashierState';
import { navigate, setSuccessPayload, updateTransaction } from '../store/navigation';

/**
 * The provider's page says that the player has paid. A first deposit ends as in the app's own cashier, since the page
 * below asks for it; that the money is there, only the service's record says.
 */
export async function followPageDeposit(reference: string | undefined): Promise<void> {
  noteCompletedDeposit();
  updateTransaction({ isPaidOnPage: true });
  const { entryPoint } = getState().ui;
  if (entryPoint !== 'FTQD' && entryPoint !== 'REGISTRATION') return;
  const isSameVisit = markVisit();
  const context = getApiContext();
  const record = context && reference ? await cashierApi.findDeposit(context, reference).catch(() => null) : null;
  if (!isSameVisit()) return;
  setSuccessPayload({ isPending: record?.status !== 'approved' });
  navigate('SUCCESS');
}
