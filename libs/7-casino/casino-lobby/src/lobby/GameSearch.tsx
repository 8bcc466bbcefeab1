import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useMemo } from 'react';

import { GameGrid } from './GameGrid';
import { useCollectionQuery } from './queries';
import type { LobbyGame } from './schema';
import { GridSkeleton } from './skeletons';
import { useTiles } from './useTiles';

const MOST = 40;

/** Letters and digits alone, without accents: nobody types the comma in a game's name. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .toLowerCase()
    .replace(/[^a-z0-9 ]/g, '');

/** Games that hold every word typed, in any order: "jack" finds blackjack. Names and words that begin so come first. */
function findGames(games: readonly LobbyGame[], text: string): LobbyGame[] {
  const wanted = plain(text).split(' ').filter(Boolean);
  if (wanted.length === 0) return [];
  const distance = ({ name, supplierName }: LobbyGame) => {
    if (plain(name).startsWith(wanted[0]!)) return 0;
    const words = plain(`${name} ${supplierName}`).split(' ');
    return wanted.every((part) => words.some((word) => word.startsWith(part))) ? 1 : 2;
  };
  return games
    .filter(({ name, supplierName }) => wanted.every((part) => plain(`${name} ${supplierName}`).includes(part)))
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, MOST);
}

/** Takes the place of the lobby's rows while something is typed. */
export function GameSearch({ region, text }: { region: CasinoRegion; text: string }) {
  const { data, isError, isFetching, refetch } = useCollectionQuery(region, 'all');
  const games = data?.config.games;
  const found = useMemo(() => findGames(games ?? [], text), [games, text]);
  const tiles = useTiles(found, { collectionName: 'Search', trayId: 'rectangularGrid' });
  if (!games && isError) {
    return (
      <PageNotice
        isError
        title="Search Isn’t Available"
        description="Please check your connection and try again."
        action={{ text: 'Try Again', onPress: () => void refetch(), loading: isFetching }}
      />
    );
  }
  if (!games) return <GridSkeleton />;
  if (tiles.length > 0) return <GameGrid tiles={tiles} />;
  return (
    <PageNotice
      title="No Games Found"
      description={`Nothing matches “${text.trim()}”. Try the name of a game or of its studio.`}
    />
  );
}
