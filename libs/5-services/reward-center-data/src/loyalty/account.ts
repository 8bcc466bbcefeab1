import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { varantisRewardsStateTopic, messageBus, rewardsTierStateTopic } from '@varantis/core-data-stream';
import { ApiGatewayClient, isNotFound } from '@varantis/core-networking';
import { IdSchema } from '@varantis/core-networking/answers';
import { useVarantisRewardsFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { observable, opaqueObject } from '@varantis/state';
import { z } from 'zod';

import { getRewardsAccountUrl, getRewardsHeaders } from './requests';

const VarantisRewardsResponseSchema = z.object({
  accountNumber: IdSchema,
  /** 100 are worth a dollar. */
  rewardCreditBalance: z.number(),
  /** The tier's name as players read it; compare it in one case. */
  tier: z.string(),
  tierCode: z.string().nullish().catch(null),
  tierScore: z.number(),
  casinoBonusBalanceCents: z.number().nullish(),
});

export type VarantisRewardsAccount = z.infer<typeof VarantisRewardsResponseSchema>;

type VarantisRewardsResult =
  | { status: 'opted-in'; data: VarantisRewardsAccount }
  | { status: 'not-opted-in' }
  | { status: 'client-error'; error: Error };

/** The one record of the account in the cache: whoever changes credits writes here. */
export const VARANTIS_REWARDS_ACCOUNT_QUERY_KEY = ['varantisRewards', 'account'];

/** Nothing until the first answer about this player. */
export const varantisRewards$ = observable<VarantisRewardsResult | undefined>(undefined);

const publish = (result: VarantisRewardsResult | undefined) => varantisRewards$.set(result && opaqueObject(result));

/** Null when the programme doesn't know this player. Every other failure says nothing about membership. */
async function readAccount(): Promise<VarantisRewardsAccount | null> {
  try {
    const response = await ApiGatewayClient.get(getRewardsAccountUrl(), getRewardsHeaders());
    return response.status === 204 ? null : VarantisRewardsResponseSchema.parse(await response.json());
  } catch (error) {
    if (isNotFound(error)) return null;
    throw error;
  }
}

/** Reads the account and tells everybody who follows the store. Null for a player who is no member. */
export async function getVarantisRewards(): Promise<VarantisRewardsAccount | null> {
  const mark = playerScope.mark();
  const tell = (result: VarantisRewardsResult) => {
    if (playerScope.isCurrent(mark)) publish(result);
  };
  try {
    const data = await readAccount();
    tell(data ? { status: 'opted-in', data } : { status: 'not-opted-in' });
    return data;
  } catch (error) {
    tell({ status: 'client-error', error: error instanceof Error ? error : new Error(String(error)) });
    throw error;
  }
}

/** As the service has it now: what became of a request is told by the balances that it left. */
export async function readVarantisRewards(): Promise<VarantisRewardsAccount> {
  const queryKey = VARANTIS_REWARDS_ACCOUNT_QUERY_KEY;
  const account = await queryClient.fetchQuery({ queryKey, queryFn: getVarantisRewards, staleTime: 0 });
  if (!account) throw new Error('The player is no member of the loyalty programme');
  return account;
}

// Somebody may write the cached record itself, as a conversion of credits does.
queryClient.getQueryCache().subscribe(({ type, query }) => {
  if (type !== 'updated' || String(query.queryKey) !== String(VARANTIS_REWARDS_ACCOUNT_QUERY_KEY)) return;
  const data = query.state.data as VarantisRewardsAccount | undefined;
  const known = varantisRewards$.peek();
  if (data && known?.status === 'opted-in' && known.data !== data) publish({ status: 'opted-in', data });
});

type VarantisRewardsQuery = UseQueryResult<VarantisRewardsAccount> & { isNotOptedIn: boolean };

export function useVarantisRewards(): VarantisRewardsQuery {
  const { isAuthenticated, sessionToken } = useAuthState();
  const isOffered = useVarantisRewardsFlag();
  const query = useQuery({
    queryKey: VARANTIS_REWARDS_ACCOUNT_QUERY_KEY,
    queryFn: getVarantisRewards,
    enabled: isAuthenticated && Boolean(sessionToken) && isOffered,
    retry: 2,
  });
  return { ...query, data: query.data ?? undefined, isNotOptedIn: query.data === null } as VarantisRewardsQuery;
}

export function invalidateVarantisRewards(): void {
  void queryClient.invalidateQueries({ queryKey: VARANTIS_REWARDS_ACCOUNT_QUERY_KEY });
}

playerScope.register({
  name: 'loyalty account',
  keys: [VARANTIS_REWARDS_ACCOUNT_QUERY_KEY, ['varantisRewards', 'pendingCredits']],
  reset: () => {
    publish(undefined);
    messageBus.emit(varantisRewardsStateTopic, { status: 'unknown' });
    messageBus.emit(rewardsTierStateTopic, { status: 'unknown' });
  },
});
