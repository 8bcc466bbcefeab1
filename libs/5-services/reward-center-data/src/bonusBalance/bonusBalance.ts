import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { casinoLobbyBaseUrl, casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { useCasinoFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { getQueryClient } from '@varantis/sportsbook-shared';

import { rewardCenterQueryKeys } from '../growth/queryKeys';
import { getIgamSessionHeaders } from '../growth/requests';

/** As the casino's bonus engine sends it; other fields come along. */
export interface CasinoBonusBalance {
  /** In dollars. */
  totalBonusBalance?: number;
}

function buildBonusBalanceUrl(playerId: string): string {
  const stateCode = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  const countryCode = getCountry(stateCode);
  const brand = casinoLobbyBrandConfig.resolveApiBrand({ countryCode, stateCode });
  const place = `regions/${countryCode}/locations/${stateCode}/brands/${brand}`;
  const path = `igaming/bonus-engine/api/v3/promotions/account/${pathSegment(playerId)}/totalBonusBalance`;
  return `${casinoLobbyBaseUrl}${place}/${path}`;
}

async function fetchCasinoBonusBalance(playerId: string): Promise<CasinoBonusBalance> {
  const headers = { ...getIgamSessionHeaders(), Accept: 'application/json' };
  const response = await ApiGatewayClient.get(buildBonusBalanceUrl(playerId), headers);
  return (await response.json()) as CasinoBonusBalance;
}

function useBonusBalance<T>(select: (balance: CasinoBonusBalance) => T): UseQueryResult<T> {
  const { isAuthenticated, user } = useAuthState();
  const isCasinoEnabled = useCasinoFlag();
  const playerId = isAuthenticated ? user?.id : undefined;
  return useQuery({
    queryKey: rewardCenterQueryKeys.casinoBonusBalance.singleUser({ playerId, isCasinoEnabled }),
    queryFn: () => fetchCasinoBonusBalance(playerId!),
    select,
    enabled: Boolean(playerId) && isCasinoEnabled,
    retry: false,
    staleTime: 60_000,
  });
}

/** A balance that is no number counts as none: it would print as "$NaN". */
const amountOf = ({ totalBonusBalance }: CasinoBonusBalance): number | undefined =>
  Number.isFinite(totalBonusBalance) ? totalBonusBalance : undefined;
const whole = (balance: CasinoBonusBalance) => balance;

/** The player's casino bonus money in dollars. */
export const useCasinoBonusBalance = () => useBonusBalance(amountOf);
export const useCasinoBonusBalanceBreakdown = () => useBonusBalance(whole);

const THROTTLE_MS = 3_000;
let isThrottled = false;
let isOutdated = false;

/**
 * At most one new request in three seconds: a round of play asks for it many times. The last one counts,
 * since a deposit soon after the opt-in changes the balance once more.
 */
export function invalidateCasinoBonusBalance(): void {
  isOutdated = isThrottled;
  if (isThrottled) return;
  isThrottled = true;
  setTimeout(() => {
    isThrottled = false;
    if (isOutdated) invalidateCasinoBonusBalance();
  }, THROTTLE_MS);
  void getQueryClient().invalidateQueries({ queryKey: rewardCenterQueryKeys.casinoBonusBalance.allCachedUsers });
}

export function invalidateBonuses(): void {
  void getQueryClient().invalidateQueries({ queryKey: rewardCenterQueryKeys.bonuses.all });
}

playerScope.register({
  name: 'casino bonus money',
  keys: [[...rewardCenterQueryKeys.casinoBonusBalance.allCachedUsers]],
});
