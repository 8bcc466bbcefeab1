/*
 * Combines two live balances with a breakdown read from the cashier, and names the other states
 * where the player has accounts. The playable balance drives the rest: while it is null the header
 * loads and no breakdown is requested.
 */
import { useQuery } from '@tanstack/react-query';
import { cashierApi, getApiContextOrThrow } from '@varantis/cashier/api';
import {
  usePlayableCashBalanceInCents,
  useUnavailableCashBalanceInCents,
  useUser,
  type UniverseAccount,
} from '@varantis/core-auth';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { formatMultiverseDisplayNames } from '../merge/universes';

const BREAKDOWN_KEY = ['wallet-breakdown'];
playerScope.register({ name: 'wallet breakdown', keys: [BREAKDOWN_KEY] });

/** "New Jersey and Ohio": where else the player has an account. */
function namesOfOtherStates(accounts: readonly UniverseAccount[] = [], universe: string | null): string {
  const others = accounts.filter((account) => account.universe !== universe);
  // With no other account there may be no name to show, so an empty text gives way to a general
  // one.
  return formatMultiverseDisplayNames(others.map((account) => account.universe)) || 'another state';
}

/** The balances follow the push; what part of them can be withdrawn is read anew with each change. */
export function useAccountHeaderBalanceInfo() {
  const { user } = useUser();
  const universe = useApiUniverse();
  const playableCents = usePlayableCashBalanceInCents();
  const nonPlayableCents = useUnavailableCashBalanceInCents();
  // The amount is part of the key, so a change from 5000 to 3000 cents starts a new read and the
  // old split isn't shown beside the new balance.
  const { data } = useQuery({
    queryKey: [...BREAKDOWN_KEY, universe, user?.id, playableCents],
    queryFn: () => cashierApi.getWalletBalance(getApiContextOrThrow()),
    enabled: Boolean(user?.id) && playableCents !== null,
    staleTime: 0,
    gcTime: 0,
  });
  // With 5000 playable and 3000 net, 2000 cents are tied to promotions. A net above the playable
  // amount gives 0, a missing one undefined.
  const withdrawableCents = data?.availableBalance?.net;
  return {
    isLoading: playableCents === null,
    playableCents,
    nonPlayableCents: nonPlayableCents ?? 0,
    withdrawableCents,
    tiedToPromotionsCents:
      data && withdrawableCents !== undefined ? Math.max(data.playableBalance - withdrawableCents, 0) : undefined,
    fundSource: namesOfOtherStates(user?.multiverse, universe),
  };
}
