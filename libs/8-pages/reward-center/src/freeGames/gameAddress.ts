/*
 * Asks the growth API for the address of a game's page and caches the answer per jurisdiction,
 * player and game. The hook derives the cache key and decides when a request may start. The metric
 * name is built here too, from the same slug.
 */
import { useQuery } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, buildGrowthUrl } from '@varantis/core-networking';
import { getSessionHeaders, rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';

export interface FreeToPlayGame {
  slugUrl?: string;
  entryId?: string;
}

/** Where the game's page is, for this player. */
async function getFreeToPlayGameUrl({ entryId, slugUrl }: FreeToPlayGame): Promise<{ url?: string } | null> {
  const query = new URLSearchParams();
  // Empty values are left out. An entryId of "7" with the slug "spin_to_win" gives
  // "v1/freeToPlay/url?entry_id=7&slug_url=spin_to_win"; with neither, the question mark goes as
  // well.
  if (entryId) query.set('entry_id', entryId);
  if (slugUrl) query.set('slug_url', slugUrl);
  const path = `v1/freeToPlay/url${query.size > 0 ? `?${query}` : ''}`;
  const response = await ApiGatewayClient.get(buildGrowthUrl(path), getSessionHeaders());
  return (await response.json()) as { url?: string } | null;
}

export function useFetchFreeToPlayGameUrl(game: FreeToPlayGame) {
  const { jurisdictionCode } = useEffectiveJurisdiction();
  const { isAuthenticated, playerId } = useAuthState();
  // Part of the cache key, so that one player's address isn't handed to the next who signs in on
  // the device.
  const owner = isAuthenticated ? (playerId ?? null) : null;
  // Nothing is requested until the jurisdiction is known and the player is signed in; until then
  // data stays undefined.
  return useQuery({
    queryKey: rewardCenterQueryKeys.growthApi.freeToPlay(jurisdictionCode, owner, game.slugUrl, game.entryId),
    queryFn: () => getFreeToPlayGameUrl(game),
    enabled: jurisdictionCode !== '' && isAuthenticated,
  });
}

/** "spin_to_win" is reported as "FreeToPlay:SpinToWin". */
export function getGameLaunchMetricName(slug: string | undefined): string {
  // filter(Boolean) drops the empty pieces that leading or trailing separators leave. With no
  // words left, the name falls back to "FreeToPlay:LaunchGame".
  const words = (slug ?? '').split(/[^a-zA-Z0-9]+/).filter(Boolean);
  const name = words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join('');
  return `FreeToPlay:${name || 'LaunchGame'}`;
}
