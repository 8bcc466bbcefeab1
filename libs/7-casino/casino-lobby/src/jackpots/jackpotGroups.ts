import { useValue } from '@varantis/state';
import { startCase } from '@varantis/ui/startCase';

import { jackpotStore } from './jackpotStore';

/** As the casino's content describes a game. */
export interface JackpotGame {
  gameId: string;
  name: string;
  tile: string;
  jackpotId?: string | null;
  supplierId?: string | null;
}

export function groupByJackpot(games: readonly JackpotGame[]): [jackpotId: string, games: JackpotGame[]][] {
  const groups = new Map<string, JackpotGame[]>();
  for (const game of games) {
    if (game.jackpotId) groups.set(game.jackpotId, [...(groups.get(game.jackpotId) ?? []), game]);
  }
  return [...groups];
}

/**
 * Only names are watched here: an amount that climbs redraws nothing but its digits. Until the first amount
 * brings its name, "reef-royal" is called by its id.
 */
export const useJackpotNames = (jackpotIds: readonly string[]): string[] =>
  useValue(() =>
    jackpotIds.map((id) => jackpotStore.jackpots$[id]?.jackpotName.get() ?? startCase(id)).join('\n'),
  ).split('\n');
