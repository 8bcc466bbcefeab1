import { observe } from '@varantis/state';
import { pamDiffusionState } from '../push/pamDiffusionState';
import { authState } from '../state/authState';

interface WalletBalances {
  playableCashBalanceInCents?: number;
  unavailableCashBalanceInCents?: number;
}

/** A wallet message can outrun or outlive its player: without a user there is nobody to credit. */
export function setWalletBalances(patch: WalletBalances): void {
  const known = Object.entries(patch).filter(([, cents]) => cents !== undefined);
  if (known.length === 0 || !authState.user.peek()) return;
  authState.user.assign(Object.fromEntries(known) as WalletBalances);
}

function balancesOf(message: unknown): WalletBalances {
  if (message === null || typeof message !== 'object') return {};
  const { playableBalance, nonPlayableBalance } = message as Record<string, unknown>;
  return {
    ...(typeof playableBalance === 'number' && { playableCashBalanceInCents: playableBalance }),
    ...(typeof nonPlayableBalance === 'number' && {
      unavailableCashBalanceInCents: nonPlayableBalance,
    }),
  };
}

/** One without a balance says nothing: what was known before it still holds. */
export const isWalletMessage = (message: unknown): boolean =>
  balancesOf(message).playableCashBalanceInCents !== undefined;

/** Copies each wallet message into the player's record. Returns the way to stop. */
export const wireWalletSync = (): (() => void) =>
  observe(
    () => pamDiffusionState.wallet.get(),
    ({ value }) => setWalletBalances(balancesOf(value?.message)),
  );

export const getPlayableCashBalanceInCents = (): number | null =>
  authState.user.peek()?.playableCashBalanceInCents ?? null;
