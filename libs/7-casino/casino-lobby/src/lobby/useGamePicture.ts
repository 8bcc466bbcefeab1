import type { CasinoRegion } from '@varantis/casino-bridge/region';

import { useCollectionQuery, useLobbyQuery } from './queries';

/** A game's record has no picture. The lobby's rows show most games, and the whole list the rest. */
export function useGamePicture(region: CasinoRegion, gameId: string): string | undefined {
  const lobby = useLobbyQuery(region);
  const shown = lobby.data?.collections.flatMap(({ config }) => config.games).find((game) => game.gameId === gameId);
  const all = useCollectionQuery(region, 'all', !lobby.isPending && !shown);
  return (shown ?? all.data?.config.games.find((game) => game.gameId === gameId))?.tile;
}
