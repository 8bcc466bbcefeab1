import { observable } from '@varantis/state';
import type { CashierOrigin } from '../store/types';

export interface OpenDepositOptions {
  /** In cents: what the deposit has to bring at least. */
  requiredFunds?: number;
}

/** Nothing of the cashier is fetched before somebody wants it. */
export const isCashierWanted$ = observable(false);

/** Of the cashier's code, while a press waits for it. */
export const download$ = observable<'none' | 'running' | 'failed'>('none');

let start: typeof import('./startDeposit').startDeposit | undefined;

async function fetchStart(): Promise<typeof start> {
  download$.set('running');
  try {
    ({ startDeposit: start } = await import('./startDeposit'));
    download$.set('none');
  } catch {
    download$.set('failed');
  }
  return start;
}

/** Starts a deposit. It checks whether the player may, and opens the native cashier or the hosted one. */
export async function openDepositImperative(
  origin: CashierOrigin = 'ACCOUNT',
  options: OpenDepositOptions = {},
): Promise<void> {
  isCashierWanted$.set(true);
  if (!start && download$.peek() === 'running') return;
  await (start ?? (await fetchStart()))?.(origin, options);
}
