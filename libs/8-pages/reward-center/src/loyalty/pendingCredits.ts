/*
 * Asks the loyalty service how many credits an account still has pending and gives the answer to
 * React Query in whole numbers. The hook takes the account number from the rewards query and so
 * waits for that one; the number then goes into both the cache key and the address. An answer that
 * doesn't fit the schema makes the query fail, and a failed query isn't retried by itself.
 */
import { useQuery } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { brandApiConfig, sportsbookConfig } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { getExternalId, rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { z } from 'zod';

/** They come with fractions, and count once they are whole. */
const PendingCreditsSchema = z.object({ rcAdjustedD: z.number(), tcAdjustedD: z.number() });
export type PendingCredits = z.output<typeof PendingCreditsSchema>;

/** This service knows Ontario alone as Canadian, and by another name than its neighbours do. */
function buildPendingCreditsUrl(accountNumber: string): string {
  const code = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  // For `on` this gives `regions/ca/locations/ca-on`, for `nj` it gives `regions/us/locations/nj`.
  // The brand below is looked up by the plain code in both cases.
  const place = code === 'on' ? 'regions/ca/locations/ca-on' : `regions/us/locations/${code}`;
  const brand = brandApiConfig.resolveApiBrand(code);
  const path = `loyalty/transactions/api/v2/credits/pending/${pathSegment(accountNumber)}`;
  return `${sportsbookConfig.nonCriticalApiUrl}${place}/brands/${brand}/${path}`;
}

async function fetchPendingCredits(accountNumber: string) {
  const response = await ApiGatewayClient.get(buildPendingCreditsUrl(accountNumber), { PlayerId: getExternalId() });
  const { rcAdjustedD, tcAdjustedD } = PendingCreditsSchema.parse(await response.json());
  // Rounds down, so 12.9 becomes 12 and 0.8 becomes 0.
  return { rewardCreditsPending: Math.floor(rcAdjustedD), tierCreditsPending: Math.floor(tcAdjustedD) };
}

const FIVE_MINUTES = 300_000;

export function usePendingCredits() {
  const { isAuthenticated } = useAuthState();
  const accountNumber = useVarantisRewards().data?.accountNumber;
  return useQuery({
    queryKey: rewardCenterQueryKeys.varantisRewards.pendingCredits(accountNumber ?? ''),
    // The assertion relies on `enabled`, which keeps the query from starting until there is an
    // account number.
    queryFn: () => fetchPendingCredits(accountNumber!),
    enabled: isAuthenticated && Boolean(accountNumber),
    retry: false,
    staleTime: FIVE_MINUTES,
    gcTime: FIVE_MINUTES,
    refetchOnWindowFocus: false,
  });
}
