/*
 * Loads the player's pending withdrawals into the store, guarded by the player and not by the
 * visit, so an answer that arrives after the cashier was closed is still kept.
 */
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { assign, markPlayer } from './cashierState';
import type { PendingWithdrawalsEntryPoint } from './types';

/** Loads them; fails by throwing. */
export async function initializePendingWithdrawals(from: { entryPoint: PendingWithdrawalsEntryPoint }): Promise<void> {
  const context = getApiContext();
  if (!context) return;
  const isSamePlayer = markPlayer();
  const data = await cashierApi.getPendingWithdrawals(context);
  if (isSamePlayer()) assign('pendingWithdrawalsQuery', { data, entryPoint: from.entryPoint });
}
