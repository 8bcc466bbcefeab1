import { useQuery } from '@tanstack/react-query';
import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ResponseNotOKError } from '@varantis/core-networking';
import { platformNow, playerScope } from '@varantis/platform';

import { controlledFetchCoolOffStatus } from '../controlled-responsible-gaming';
import { CoolOffStatusSchema, type CoolOffStatus } from './coolOffState';

const POLL_MS = 60_000;
/** Until there is a first answer the player can't bet. */
const FIRST_ANSWER_POLL_MS = 5000;

/** Each is followed by the jurisdiction's code, the first also by the player's id. */
export const COOL_OFF_QUERY_KEYS = { status: ['cool-off'], config: ['exclusions-config'] } as const;

playerScope.register({ name: 'cool-off', keys: [COOL_OFF_QUERY_KEYS.status] });

export async function fetchCoolOffStatusForPlayer(jurisdictionCode: string, playerId: string): Promise<CoolOffStatus> {
  try {
    const answer = await controlledFetchCoolOffStatus(jurisdictionCode, playerId);
    return { ...CoolOffStatusSchema.parse(await answer.json()), readAt: platformNow() };
  } catch (error) {
    // A session that has ended is no failure of this call, and is told to the player elsewhere.
    if (!(error instanceof ResponseNotOKError && error.response.status === 401)) {
      monitoring.captureError(error, { domain: DOMAIN.RESPONSIBLE_GAMING, metric: 'cool_off.status_check_error' });
    }
    throw error;
  }
}

/** A cool-off can begin on another device, so the status is read again every minute. */
export function useCoolOffStatus() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id ?? '';
  return useQuery({
    queryKey: [...COOL_OFF_QUERY_KEYS.status, jurisdictionCode, playerId],
    queryFn: () => fetchCoolOffStatusForPlayer(jurisdictionCode ?? '', playerId),
    enabled: Boolean(playerId && jurisdictionCode),
    retry: false,
    staleTime: 0,
    gcTime: 0,
    refetchInterval: ({ state }) => (state.data ? POLL_MS : FIRST_ANSWER_POLL_MS),
  });
}
