/*
 * Shows a carousel with one tray for each jackpot that several games share. The games are
 * registered under the row's source while it is mounted, then grouped by jackpot, named and turned
 * into tiles.
 */
import type { JackpotTile } from '@varantis/casino-ui/jackpots';
import { Carousel } from '@varantis/ui/Carousel';
import { useEffect, useMemo } from 'react';

import { groupByJackpot, type JackpotGame, useJackpotNames } from './jackpotGroups';
import { JackpotTray } from './JackpotTray';
import { registerJackpots } from './topics';

interface JackpotRowProps {
  games: readonly JackpotGame[];
  /** Names the row in reports. */
  source: string;
  favoriteIds?: ReadonlySet<string>;
  onGamePress: (gameId: string) => void;
  /** Without it there are no hearts. */
  onFavoritePress?: (gameId: string) => void;
}

/** The lobby's jackpots, each with the games that share it. */
export function JackpotRow({ games, source, favoriteIds, onGamePress, onFavoritePress }: JackpotRowProps) {
  // Registers the whole list, also games whose jackpot gets no tray. The effect compares by
  // reference, so a new array on each render would register anew each time.
  useEffect(() => registerJackpots(games, source), [games, source]);
  // A jackpot with two games gets a tray, one with a single game is left out.
  const groups = useMemo(() => groupByJackpot(games).filter(([, own]) => own.length > 1), [games]);
  const names = useJackpotNames(groups.map(([id]) => id));
  // Without a press handler favorite is undefined, which means no heart; false means an empty one.
  const tileOf = ({ gameId, name, tile }: JackpotGame): JackpotTile => ({
    id: gameId,
    title: name,
    imageUrl: tile,
    favorite: onFavoritePress && (favoriteIds?.has(gameId) ?? false),
  });
  // Stands after the hooks, which React needs in the same order on each render.
  if (groups.length === 0) return null;
  return (
    <Carousel
      itemsDescription="Jackpots"
      itemSpacing={6}
      showControls="none"
      showPagination={false}
      leftPadding={13}
      rightPadding={13}
      slideStyle={{ overflow: 'visible' }}
    >
      {groups.map(([jackpotId, own], index) => (
        <JackpotTray
          key={jackpotId}
          title={names[index] ?? ''}
          jackpotId={jackpotId}
          tiles={own.map(tileOf)}
          onTilePress={onGamePress}
          onFavoritePress={onFavoritePress}
        />
      ))}
    </Carousel>
  );
}
