/*
 * Draws the page with all games of one collection. CollectionScreen chooses by state and id: the
 * break page during a cool-off, the player's own favourites, or a collection that is fetched. Both
 * kinds of games become tiles and end in TileList, which cuts them into rows for a list that
 * recycles its cells; jackpots have sections of their own instead. While there is nothing to list,
 * a skeleton or a notice stands in its place.
 */
import { FlashList } from '@shopify/flash-list';
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { coolOffState$ } from '@varantis/betslip-data/store';
import { PlayGate } from '@varantis/casino-ui/playGate';
import type { SmallTile } from '@varantis/casino-ui/rows';
import { authState } from '@varantis/core-auth';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { BottomSpacer, PageScrollView, ROUTES, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { DRAWN_AHEAD, PageScrolledList, RecycledCell, useVisualOrder } from '@varantis/sportsbook-shared/virtualList';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';

import { useAreFavoritesEnabled } from '../favorites/favorites';
import { JackpotSections } from '../jackpots';
import { asLiveTable } from '../live-dealer';
import { FAVORITES } from './categoryPath';
import { useFavoriteTiles } from './FavoritesRow';
import { inRows, TileRow, useColumns } from './GameGrid';
import { CollectionUnavailableError, useCollectionQuery } from './queries';
import { GridSkeleton } from './skeletons';
import { useTiles } from './useTiles';

/**
 * Without a subtitle the list's header counts the tiles, so one tile gives "1 game" and seven give
 * "7 games".
 */
function TileList({ tiles, subtitle }: { tiles: readonly SmallTile[]; subtitle?: string }) {
  const columns = useColumns();
  // The list's items are whole rows, not single tiles: seven tiles in two columns make four rows,
  // the last with one tile. The memo keeps the same rows until the tiles or the column count
  // change.
  const rows = useMemo(() => inRows(tiles, columns), [tiles, columns]);
  const { container, onCommit } = useVisualOrder();
  // These are two component types, so when the answer of useIsDesktopWeb changes, React mounts a
  // new list instead of updating the old one.
  const List = useIsDesktopWeb() ? PageScrolledList<SmallTile[]> : FlashList<SmallTile[]>;
  return (
    <View ref={container} className="flex-1">
      <List
        {...DRAWN_AHEAD}
        data={rows}
        keyExtractor={(row) => row.map(({ id }) => id).join()}
        renderItem={({ item }) => (
          <RecycledCell itemKey={item[0]?.id ?? ''}>
            <TileRow tiles={item} columns={columns} />
          </RecycledCell>
        )}
        onCommitLayoutEffect={onCommit}
        ListHeaderComponent={
          <View className="px-md py-md">
            <Body color="fg-moderate">{subtitle ?? `${tiles.length} ${tiles.length === 1 ? 'game' : 'games'}`}</Body>
          </View>
        }
        ListFooterComponent={<BottomSpacer additionalHeight={16} />}
      />
    </View>
  );
}

const Page = ({ children }: { children: ReactNode }) => (
  <PageScrollView className="flex-1 bg-bg-base" contentContainerStyle={{ paddingVertical: 16 }}>
    {children}
  </PageScrollView>
);

/**
 * The default holds while the title is undefined, as it is until a collection has loaded. The memo
 * hands over the same header object until the title changes.
 */
const useTitle = (title = 'Games') =>
  usePageHeaderConfig(useMemo(() => subpageHeader({ title, background: UNBRANDED_PAGE_BACKGROUND }), [title]));

const PATIENCE_MS = 10_000;

/** The list is asked for again until it comes. */
function AwaitedFavorites() {
  // Goes to true once and is not set back. The notice leaves when FavoritesScreen stops drawing
  // this component.
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    // Favourites that come within the ten seconds unmount this component, and its timer must go
    // with it.
    return () => clearTimeout(timer);
  }, []);
  if (!isLate) return <GridSkeleton />;
  return (
    <PageNotice
      isError
      title="Your Favorites Didn’t Load"
      description="Please check your connection. They show here as soon as we have them."
    />
  );
}

/** What a player has marked, which the favourites know themselves. */
function FavoritesScreen() {
  useTitle('Favorites');
  const isEnabled = useAreFavoritesEnabled();
  const isLoggedIn = useValue(() => Boolean(authState.playerId.get()));
  const tiles = useFavoriteTiles('rectangularGrid');
  // Tiles are tested first, so favourites that are there show whatever the two flags say.
  if (tiles.length > 0) return <TileList tiles={tiles} />;
  // For a player who is logged in, favourites that aren't enabled count as still on their way, so
  // the page must not say that there are none.
  if (isLoggedIn && !isEnabled) {
    return (
      <Page>
        <AwaitedFavorites />
      </Page>
    );
  }
  // No tiles are left here, and the player is logged out or the favourites are enabled. A false
  // isEnabled below therefore means logged out, which is why that text asks for a login.
  return (
    <Page>
      <PageNotice
        icon="icon_ui_heart_outline"
        title="No Favorites Yet"
        description={
          isEnabled
            ? 'Press the heart on a game to find it here.'
            : 'Log in to mark games with a heart and find them here.'
        }
      />
    </Page>
  );
}

/** A link to a collection that the casino doesn't have. */
export function CategoryFallbackRoute() {
  useTitle('Casino');
  const router = useRouter();
  return (
    <Page>
      <PageNotice
        accessibilityLabel="Collection unavailable"
        icon="icon_ui_casino"
        title="Collection Unavailable"
        description="Sorry, this collection is not available. The link may be invalid or the collection may have been removed."
        action={{
          text: 'Go to Casino',
          accessibilityLabel: 'Navigate to casino lobby',
          // Goes back to the lobby instead of putting a new one on top, so that a step back
          // doesn't land on the dead link again.
          onPress: () => router.dismissTo(ROUTES.CASINO.path()),
        }}
      />
    </Page>
  );
}

/**
 * Whatever data there is goes before the error: when a later fetch fails, the games already loaded
 * stay on the page. The error and loading states count only without a config.
 */
function GamesScreen({ region, id }: { region: CasinoRegion; id: string }) {
  const { data, error, isFetching, refetch } = useCollectionQuery(region, id);
  const config = data?.config;
  useTitle(config?.name);
  // As a hook this has to run on each render, before the returns below, so it gets an empty list
  // until the collection is there.
  const tiles = useTiles(config?.games ?? NO_GAMES, {
    collectionName: config?.name ?? '',
    trayId: 'rectangularGrid',
  });
  if (config?.tray.id === 'jackpots') {
    return (
      <Page>
        <JackpotSections games={config.games} tiles={tiles} />
        <BottomSpacer additionalHeight={16} />
      </Page>
    );
  }
  // A null subtitle becomes undefined to fit the prop, and TileList then writes the number of
  // games.
  if (config?.tray.id === 'liveDealer') {
    return <TileList tiles={tiles.map((tile) => asLiveTable(tile))} subtitle={config.subtitle ?? undefined} />;
  }
  if (config) return <TileList tiles={tiles} subtitle={config.subtitle ?? undefined} />;
  if (error instanceof CollectionUnavailableError) return <CategoryFallbackRoute />;
  // The notice waits until fetching has ended, so a press on "Try Again" brings the skeleton back
  // while the new request runs.
  return (
    <Page>
      {error && !isFetching ? (
        <PageNotice
          isError
          title="These Games Didn’t Load"
          description="Please check your connection and try again."
          action={{ text: 'Try Again', onPress: () => void refetch() }}
        />
      ) : (
        <GridSkeleton />
      )}
    </Page>
  );
}

/**
 * One shared array, so that useTiles gets the same reference on each render while the games load;
 * a literal in the call would be a new one each time.
 */
const NO_GAMES: never[] = [];

/** In place of the games, whose collection would name the page. */
function OnBreak() {
  useTitle('Casino');
  return <PlayGate>{null}</PlayGate>;
}

/** All games of one collection. Links write the favourites' name both ways. */
export function CollectionScreen({ region, id }: { region: CasinoRegion; id: string }) {
  // Comes before the other screens, so during a cool-off neither the favourites nor the collection
  // query is mounted here.
  if (useValue(coolOffState$.isActive)) return <OnBreak />;
  if (id === FAVORITES || id === 'favourites') return <FavoritesScreen />;
  // The key gives each collection a fresh screen, so the list and its scroll position don't carry
  // over from one id to the next.
  return <GamesScreen key={id} region={region} id={id} />;
}
