import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { parseSessionToken, useAuthState } from '@varantis/core-auth';
import { useApiUniverse, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { getState } from '@varantis/core-jurisdiction/states';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { playerScope } from '@varantis/platform';
import { useEffect, useState } from 'react';

import { askAgain } from '../askAgain';
import { fetchRealityCheckInterval, setRealityCheckInterval } from './realityCheckApi';

/** Followed by the jurisdiction's code and the player's id. */
const REALITY_CHECK_QUERY_KEYS = { interval: ['reality-check', 'interval'] } as const;

playerScope.register({ name: 'reality-check', keys: [REALITY_CHECK_QUERY_KEYS.interval] });

/** The ids that the reminder's service wants; empty while nobody is logged in. */
export function useReminderIds() {
  const { user, sessionToken } = useAuthState();
  return {
    globalId: parseSessionToken(sessionToken).gid ?? '',
    playerId: user?.id ?? '',
    universe: useApiUniverse() ?? '',
  };
}

/** How often the player is reminded, in minutes. Where the regulator asks for a reminder, a failed read gives that. */
export function useRealityCheckDuration() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { globalId, playerId } = useReminderIds();
  const [selectedDuration, setSelectedDuration] = useState<number | null>(null);
  const minimum = getState(jurisdictionCode)?.realityCheckMinutes;

  const { data, error, isLoading, refetch } = useQuery({
    queryKey: [...REALITY_CHECK_QUERY_KEYS.interval, jurisdictionCode, playerId],
    queryFn: async () => {
      if (!jurisdictionCode) throw new Error('Jurisdiction is required for reality check interval');
      const { interval } = await fetchRealityCheckInterval(jurisdictionCode, globalId);
      return interval || (minimum ?? 0);
    },
    enabled: Boolean(jurisdictionCode && globalId && playerId),
    staleTime: 0,
    retry: 1,
    ...askAgain,
  });

  const isError = Boolean(error) && minimum === undefined;
  useEffect(() => {
    if (!isError) return;
    monitoring.captureError(error, { domain: DOMAIN.RESPONSIBLE_GAMING, metric: 'reality_check.fetch_error' });
  }, [error, isError]);

  // What the player has chosen holds on when it can't be read again.
  const activeDuration = data ?? ((error && minimum) || null);
  return { activeDuration, selectedDuration, setSelectedDuration, isLoading, isError, refetch };
}

/** Takes minutes, or 0 for no reminder. */
export function useRealityCheckSave() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const ids = useReminderIds();
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: async (interval: number) => {
      if (!jurisdictionCode) throw new Error('Jurisdiction is required to save reality check interval');
      await setRealityCheckInterval(jurisdictionCode, { ...ids, interval });
      return interval;
    },
    // After a failure too: when only the answer was lost, the new interval shows.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: REALITY_CHECK_QUERY_KEYS.interval }),
    onError: (error) => monitoring.captureError(error, { domain: DOMAIN.ACCOUNT, metric: 'reality_check.save_error' }),
  });
}
