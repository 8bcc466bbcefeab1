import type { JackpotTile } from '@varantis/casino-ui/jackpots';
import { Carousel } from '@varantis/ui/Carousel';
import { useValue } from '@varantis/state';
import { useEffect, useMemo } from 'react';

import { jackpotStore } from './jackpotStore';
import { JackpotTray } from './JackpotTray';
import { registerJackpots } from './topics';

/** As the casino's content describes a game. */
export interface JackpotGame {
  gameId: string;
  name: string;
  tile: string;
  jackpotId?: string | null;
  supplierId?: string | null;
}

interface JackpotRowProps {
  games: readonly JackpotGame[];
  /** Names the row in reports. */
  source: string;
  favoriteIds?: ReadonlySet<string>;
  onGamePress: (gameId: string) => void;
  /** Without it there are no hearts. */
  onFavoritePress?: (gameId: string) => void;
}

const wordsOf = (jackpotId: string) =>
  jackpotId
    .split(/[-_]/)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** The lobby's jackpots, each with its games. */
export function JackpotRow({ games, source, favoriteIds, onGamePress, onFavoritePress }: JackpotRowProps) {
  useEffect(() => registerJackpots(games, source), [games, source]);
  const groups = useMemo(() => {
    const byJackpot = new Map<string, JackpotGame[]>();
    for (const game of games) {
      if (game.jackpotId) byJackpot.set(game.jackpotId, [...(byJackpot.get(game.jackpotId) ?? []), game]);
    }
    return [...byJackpot];
  }, [games]);
  // Names come with the amounts. Only they are watched here: an amount that climbs redraws its own digits.
  const names = useValue(() =>
    groups.map(([id]) => jackpotStore.jackpots$[id]?.jackpotName.get() ?? wordsOf(id)).join('\n'),
  ).split('\n');

  const tileOf = ({ gameId, name, tile }: JackpotGame): JackpotTile => ({
    id: gameId,
    title: name,
    imageUrl: tile,
    favorite: onFavoritePress && (favoriteIds?.has(gameId) ?? false),
  });
  if (groups.length === 0) return null;
  return (
    <Carousel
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
