import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { toApiError } from '../api/errors';
import { assign, markPlayer, setState } from './cashierState';

/** After a failure the player may do neither, but nobody has refused them: ask for its `error` first. */
export async function fetchPermissions(): Promise<void> {
  const context = getApiContext();
  if (!context) return;
  const isSamePlayer = markPlayer();
  assign('permissions', { isLoading: true, error: null });
  try {
    const { canDeposit, canWithdraw } = await cashierApi.getPermissions(context);
    if (isSamePlayer()) setState({ permissions: { canDeposit, canWithdraw, isLoading: false, error: null } });
  } catch (thrown) {
    const error = await toApiError(thrown);
    if (isSamePlayer()) setState({ permissions: { canDeposit: false, canWithdraw: false, isLoading: false, error } });
  }
}
