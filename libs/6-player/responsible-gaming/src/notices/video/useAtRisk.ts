import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { featureFlagsApiUrl } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope, retryPause } from '@varantis/platform';
import { createPersistentStorage } from '@varantis/storage';
import { useRef } from 'react';
import { z } from 'zod';
import { askAgain } from '../../askAgain';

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
const reportKey = (playerId: string) => `rg_video_report_owed_${playerId}`;

const waitLonger = (failures: number) => retryPause(failures, 2000, 10 * 60_000);

/**
 * New Jersey wants to know that the player has watched the film, and counts them as at risk until then. The report
 * stays owed until it is accepted, also by the next run of the app.
 */
function useOwedReport(playerId: string, isWanted: boolean, send: () => Promise<unknown>) {
  const queryClient = useQueryClient();
  const queryKey = [KEY, 'report', playerId];
  // Where the device can't store it, this visit still knows.
  const isOwedNow = useRef(false);
  useQuery({
    queryKey,
    queryFn: async () => {
      const isOwed = isOwedNow.current || (await storage.get(reportKey(playerId)).catch(() => null)) === 'true';
      if (!isOwed) return null;
      await send();
      isOwedNow.current = false;
      await storage.remove(reportKey(playerId)).catch(() => undefined);
      return null;
    },
    enabled: isWanted,
    staleTime: Infinity,
    retry: true,
    retryDelay: waitLonger,
  });
  return async (): Promise<void> => {
    if (!isWanted) return;
    isOwedNow.current = true;
    await storage.set(reportKey(playerId), 'true').catch(() => undefined);
    await queryClient.invalidateQueries({ queryKey });
  };
}

/** Whether the player has to watch the film about responsible gaming, and the way to say that they have. */
export function useAtRisk() {
  const { user, sessionToken } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const queryClient = useQueryClient();
  const playerId = user?.id ?? '';
  const url = `${featureFlagsApiUrl(jurisdictionCode)}/v3/at-risk-user`;
  const headers = { Playerid: playerId, Sessionid: sessionToken ?? '', Authorization: `Bearer ${sessionToken}` };
  const queryKey = [KEY, jurisdictionCode, playerId];
  const isKnown = Boolean(playerId && sessionToken && jurisdictionCode);

  const { data: isDue = false } = useQuery({
    queryKey,
    queryFn: async () => {
      if ((await storage.get(viewedKey(playerId)).catch(() => null)) === 'true') return false;
      const answer = await ApiGatewayClient.get(url, headers);
      const { isAtRisk, showVideo } = AtRiskSchema.parse(await answer.json());
      return isAtRisk && showVideo !== false;
    },
    enabled: isKnown,
    staleTime: Infinity,
    retry: MOST_RETRIES,
    retryDelay: waitLonger,
    ...askAgain,
  });
  const report = useOwedReport(playerId, isKnown && jurisdictionCode?.toLowerCase() === 'nj', () =>
    ApiGatewayClient.post(url, JSON.stringify({ videoWatched: true }), headers),
  );

  return {
    isDue,
    markViewed: (): void => {
      void storage.set(viewedKey(playerId), 'true').catch(() => undefined);
      void report();
    },
    close: (): void => void queryClient.setQueryData(queryKey, false),
  };
}
