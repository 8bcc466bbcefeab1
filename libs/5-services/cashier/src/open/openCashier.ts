import { observable } from '@varantis/state';
import type { CashierOrigin } from '../store/types';

interface Completion {
  /** Runs when they leave the cashier with their money paid in. */
  onComplete?: () => void;
}

export interface OpenDepositOptions extends Completion {
  /** In cents: what the deposit has to bring at least. */
  requiredFunds?: number;
}

/** Nothing of the cashier is fetched before somebody wants it. */
export const isCashierWanted$ = observable(false);

/** The player takes a break from betting: deposits are refused before a form is filled in. */
export const isCoolingOff$ = observable(false);

/** Of the cashier's code, while a press waits for it. */
export const download$ = observable<'none' | 'running' | 'failed'>('none');

type Start = typeof import('./startCashier');

let fetched: Start | undefined;

async function fetchStart(): Promise<Start | undefined> {
  isCashierWanted$.set(true);
  if (fetched) return fetched;
  // Another press is waiting already.
  if (download$.peek() === 'running') return undefined;
  download$.set('running');
  try {
    fetched = await import('./startCashier');
    download$.set('none');
  } catch {
    download$.set('failed');
  }
  return fetched;
}

/**
 * So that a player's first press finds the code there, and payments that were on their way when the app was closed
 * are followed up. Whatever fails here is fetched again by that press.
 */
export async function fetchAhead(): Promise<void> {
  const [start] = await Promise.allSettled([import('./startCashier'), import('../root')]);
  if (start.status === 'fulfilled') await start.value.resumePayments();
}

/** Starts a deposit. It checks whether the player may, and opens the native cashier or the hosted one. */
export async function openDepositImperative(
  origin: CashierOrigin = 'ACCOUNT',
  options: OpenDepositOptions = {},
): Promise<void> {
  await (await fetchStart())?.startDeposit(origin, options);
}

export interface OpenFirstDepositOptions extends Completion {
  /** The method that the player has chosen already. Without it they see all of them. */
  methodType?: string;
}

/** The same for a player's first deposit, which has methods of its own. */
export async function openFirstDeposit(options: OpenFirstDepositOptions = {}): Promise<void> {
  await (await fetchStart())?.startFirstDeposit(options);
}

/** The same for a withdrawal. */
export async function openWithdrawal(): Promise<void> {
  await (await fetchStart())?.startWithdrawal();
}
