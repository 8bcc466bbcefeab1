import { getGlobalPamBaseUrl } from '@varantis/core-buildtime-config';
import { pathSegment } from '@varantis/core-networking';
import { z } from 'zod';
import { getJson } from '../service/getJson';

/** In cents. The service leaves out a figure that is zero. */
export const PlayerEarningsSchema = z.object({
  lifetimeEarnings: z.int().nullish(),
  sessionEarnings: z.object({ amount: z.int().nullish() }).nullish(),
});

interface PlayerEarnings {
  lifetimeEarningsCents: number;
  sessionEarningsCents: number;
}

/** What the player has won or, below zero, lost: ever, and since `from`. */
export async function fetchPlayerEarnings(
  jurisdictionCode: string,
  universe: string,
  playerId: string,
  from: string,
): Promise<PlayerEarnings> {
  const player = `${pathSegment(universe)}/${pathSegment(playerId)}`;
  const url = `${getGlobalPamBaseUrl(jurisdictionCode)}/win-loss-earnings/1/${player}?from=${encodeURIComponent(from)}`;
  const { lifetimeEarnings, sessionEarnings } = await getJson(url, PlayerEarningsSchema);
  return { lifetimeEarningsCents: lifetimeEarnings ?? 0, sessionEarningsCents: sessionEarnings?.amount ?? 0 };
}
