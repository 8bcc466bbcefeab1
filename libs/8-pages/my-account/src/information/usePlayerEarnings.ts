/*
 * Loads the player's earnings and hands them on as display text. One hook tells whether the
 * feature applies; the other runs the query, which stays idle until that answer, a signed-in
 * player, a jurisdiction, a universe and a session start are all there. Cents are formatted inside
 * the query, so the cache holds text, not numbers.
 */
import { useQuery } from '@tanstack/react-query';
import { useAuthState, useUser } from '@varantis/core-auth';
import { formatDollarDisplay, useApiUniverse, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useVrnPamAccountWinLossEarningsFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { reportAndRethrow } from '../service/reportFailure';
import { fetchPlayerEarnings } from './playerEarningsApi';

const PLAYER_EARNINGS_QUERY_KEYS = { earnings: ['player-earnings'] } as const;
playerScope.register({ name: 'player earnings', keys: [PLAYER_EARNINGS_QUERY_KEYS.earnings] });

export function useIsPlayerEarningsEnabled(): boolean {
  // Read before the `&&` below: behind it, the hook would be skipped without a player id, and
  // React needs the same hooks in each render.
  const isFlagOn = useVrnPamAccountWinLossEarningsFlag();
  return Boolean(useUser().user?.id) && isFlagOn;
}

/** As the account shows them. Each session has figures of its own. */
export function usePlayerEarnings() {
  const { user, isAuthenticated, sessionStartsAt } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const universe = useApiUniverse();
  const isOn = useIsPlayerEarningsEnabled();
  const playerId = user?.id;
  return useQuery({
    queryKey: [...PLAYER_EARNINGS_QUERY_KEYS.earnings, jurisdictionCode, playerId, sessionStartsAt],
    queryFn: async () => {
      // `enabled` checks these values too, but a manual refetch ignores it. The throw covers that
      // case and narrows the types for the call below.
      if (!jurisdictionCode || !playerId || !universe || !sessionStartsAt)
        throw new Error('Jurisdiction, player id, and session start time are required for player earnings');
      const earnings = await fetchPlayerEarnings(jurisdictionCode, universe, playerId, sessionStartsAt).catch(
        reportAndRethrow('player_earnings.fetch_error'),
      );
      return {
        lifetimeEarnings: formatDollarDisplay(earnings.lifetimeEarningsCents, jurisdictionCode),
        sessionEarnings: formatDollarDisplay(earnings.sessionEarningsCents, jurisdictionCode),
      };
    },
    enabled: Boolean(isOn && isAuthenticated && playerId && jurisdictionCode && universe && sessionStartsAt),
    staleTime: 60_000,
  });
}
