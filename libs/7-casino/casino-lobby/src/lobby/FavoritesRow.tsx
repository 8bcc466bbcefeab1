/*
 * Turns the player's favourite games into tiles, for a row in the lobby and, through
 * useFavoriteTiles, for the page of favourites. The games are first given the shape of lobby
 * games, because useTiles takes those.
 */
import { CasinoSectionComponent, CasinoSmallRectangularSlider } from '@varantis/casino-ui/rows';
import { useRouter } from 'expo-router';
import { useMemo } from 'react';

import { useFavoriteGames } from '../favorites/favorites';
import type { FavoriteGame } from '../favorites/schema';
import { categoryPath, FAVORITES } from './categoryPath';
import type { LobbyGame } from './schema';
import { useTiles } from './useTiles';

/**
 * The picture is the first asset of the game, or an empty string without assets. Supplier and
 * maintenance get fixed values, whatever the favourite holds.
 */
const asLobbyGame = ({ allAssets, ...game }: FavoriteGame): LobbyGame => ({
  ...game,
  allAssets,
  tile: Object.values(allAssets)[0] ?? '',
  supplierName: '',
  inMaintenance: false,
});

export function useFavoriteTiles(trayId: string) {
  const favorites = useFavoriteGames();
  const games = useMemo(() => favorites.map(asLobbyGame), [favorites]);
  return useTiles(games, { collectionName: 'Your Favorites', trayId });
}

/** A player's own games come before those of the casino. */
export function FavoritesRow() {
  const router = useRouter();
  const tiles = useFavoriteTiles('smallRectangularSlider');
  // Returns before the section is drawn, so a player without favourites sees no empty heading.
  if (tiles.length === 0) return null;
  const url = categoryPath(FAVORITES);
  return (
    <CasinoSectionComponent title="Your Favorites" viewAll={{ url: String(url), onPress: () => router.push(url) }}>
      <CasinoSmallRectangularSlider tiles={tiles} />
    </CasinoSectionComponent>
  );
}
