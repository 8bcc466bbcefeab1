import { observable } from '@varantis/state';
import type { CashierOrigin } from '../store/types';

export interface OpenDepositOptions {
  /** In cents: what the deposit has to bring at least. */
  requiredFunds?: number;
}

/** Nothing of the cashier is fetched before somebody wants it. */
export const isCashierWanted$ = observable(false);

/** Starts a deposit. It checks whether the player may, and opens the native cashier or the hosted one. */
export async function openDepositImperative(
  origin: CashierOrigin = 'ACCOUNT',
  options: OpenDepositOptions = {},
): Promise<void> {
  isCashierWanted$.set(true);
  const { startDeposit } = await import('./startDeposit');
  await startDeposit(origin, options);
}
