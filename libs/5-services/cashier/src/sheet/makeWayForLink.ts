import { leaveCashier } from '../deposit/leaveCashier';
import { getState } from '../store/cashierState';
import { PROVIDER_VIEWS } from './CashierRouter';

/**
 * The page of a link would open unseen below the sheet. A payment under way stays in sight: its provider may be the
 * one who sends the player back by a link.
 */
export function makeWayForLink({ pathname, mustShow }: { pathname: string; mustShow?: boolean }): void {
  const { ui, transaction, withdrawal } = getState();
  const isPaying = transaction.isSubmitting || transaction.redirectUrl !== undefined || withdrawal.isSubmitting;
  // The other one's address opens the cashier anew.
  const ownAddress = ui.entryPoint === 'WITHDRAWAL' ? '/withdraw' : '/deposit';
  const isElsewhere = PROVIDER_VIEWS.includes(ui.view) || ui.connectingMethodId !== null;
  if (mustShow || (!isPaying && !isElsewhere && pathname !== ownAddress)) leaveCashier();
}
