/*
 * Asks the feature-flag service whether the player is due to watch the film, and keeps the answer
 * in the query cache. A mark in local storage, one per player, is read first and spares the
 * request. `markViewed` writes that mark but leaves the cached answer alone; `close` sets the
 * cached answer to false, which ends `isDue` at once.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { featureFlagsApiUrl } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { createPersistentStorage } from '@varantis/storage';
import { z } from 'zod';

/**
 * An answer of another shape makes `parse` throw, and the query then retries as it does after a
 * failed request.
 */
export const AtRiskSchema = z.object({
  isAtRisk: z.boolean(),
  /** False when the player has seen the film elsewhere. */
  showVideo: z.boolean().nullish(),
});

const KEY = 'at-risk-user';
const MOST_RETRIES = 9;

playerScope.register({ name: KEY, keys: [[KEY]] });

const storage = createPersistentStorage();
const viewedKey = (playerId: string) => `rg_video_viewed_v2_${playerId}`;

/** Whether the player has to watch the film about responsible gaming, and the way to say that they have. */
export function useAtRisk() {
  const { user, sessionToken } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const queryClient = useQueryClient();
  const playerId = user?.id ?? '';
  const url = `${featureFlagsApiUrl(jurisdictionCode)}/v3/at-risk-user`;
  const headers = { Playerid: playerId, Sessionid: sessionToken ?? '', Authorization: `Bearer ${sessionToken}` };
  const queryKey = [KEY, jurisdictionCode, playerId];

  const { data: isDue = false } = useQuery({
    queryKey,
    queryFn: async () => {
      // Storage that cannot be read counts as not viewed, so the service is asked.
      if ((await storage.get(viewedKey(playerId)).catch(() => null)) === 'true') return false;
      const answer = await ApiGatewayClient.get(url, headers);
      const { isAtRisk, showVideo } = AtRiskSchema.parse(await answer.json());
      // Only an explicit false spares the player the film; a missing or null `showVideo` does not.
      return isAtRisk && showVideo !== false;
    },
    enabled: Boolean(playerId && sessionToken && jurisdictionCode),
    staleTime: Infinity,
    retry: MOST_RETRIES,
    // Failures count from 0, so the waits are 2, 4, 8 seconds and so on up to 512 for the ninth
    // retry, about 17 minutes in all.
    retryDelay: (failures) => 2 ** (failures + 1) * 1000,
  });

  return {
    isDue,
    // Nothing is awaited and failures are dropped, so the player is not held up. If the mark could
    // not be stored, a later load asks the service again.
    markViewed: (): void => {
      void storage.set(viewedKey(playerId), 'true').catch(() => undefined);
      // New Jersey wants to know.
      if (jurisdictionCode?.toLowerCase() === 'nj')
        void ApiGatewayClient.post(url, JSON.stringify({ videoWatched: true }), headers).catch(() => undefined);
    },
    // Touches only the cache. Without `markViewed` the film may come up again once that entry is
    // gone.
    close: (): void => void queryClient.setQueryData(queryKey, false),
  };
}
