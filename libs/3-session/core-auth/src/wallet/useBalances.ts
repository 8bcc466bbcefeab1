/*
 * Hooks that read the player's two wallet balances from the auth state and follow its changes. The
 * dollar hooks build on the cent hooks, so both units share one source and one meaning of null.
 */
import { centsToDollars } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { authState } from '../state/authState';

/**
 * Tests for null, not falsiness, so that 0 cents is still converted.
 */
const inDollars = (cents: number | null) => (cents === null ? null : centsToDollars(cents));

/** Null while no balance is known, which is not the same as an empty wallet. */
export const usePlayableCashBalanceInCents = (): number | null =>
  useValue(() => authState.user.get()?.playableCashBalanceInCents ?? null);

export const useUnavailableCashBalanceInCents = (): number | null =>
  useValue(() => authState.user.get()?.unavailableCashBalanceInCents ?? null);

export const usePlayableCashBalanceInDollars = (): number | null => inDollars(usePlayableCashBalanceInCents());

export const useUnavailableCashBalanceInDollars = (): number | null => inDollars(useUnavailableCashBalanceInCents());
