/*
 * Draws one collection of the lobby as a row. LobbyRow makes the tiles, leaves out a collection
 * without them and puts the heading and the link to all games around the rest. RowView then picks
 * the component by the tray's id. It counts on LobbyRow's check, since some of its cases read the
 * first tile without a test.
 */
import {
  CasinoSectionComponent,
  CasinoSliderTray,
  CasinoSmallRectangularSlider,
  CasinoTallCarousel,
  CasinoTopEight,
  CasinoVideoSlider,
  CasinoZoomCarousel,
  fitPicture,
  SeeMoreTile,
  type SmallTile,
} from '@varantis/casino-ui/rows';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useRouter } from 'expo-router';

import { JackpotRow } from '../jackpots';
import { asLiveTable } from '../live-dealer';
import { FeaturedGame } from './FeaturedGame';
import { GameGrid } from './GameGrid';
import { categoryPath } from './categoryPath';
import type { GameCollection } from './schema';
import { useTiles } from './useTiles';

interface RowViewProps {
  collection: GameCollection;
  tiles: SmallTile[];
  /**
   * Read by the plain slider alone; the other shapes ignore it.
   */
  onSeeMore?: () => void;
}

/**
 * Used for both the picture and the tray around it, which have to agree: 200 wide at 1.29 is about
 * 155 high.
 */
const LIVE_TILE = { width: 200, aspectRatio: 1.29 };

/**
 * The ids of the tiles whose heart is filled, since the jackpot row takes games and not tiles.
 */
const filledHearts = (tiles: readonly SmallTile[]) =>
  new Set(tiles.filter(({ favorite }) => favorite === 'filled').map(({ id }) => id));

/** The lobby's content names the shape of each row; one that this version doesn't know is a plain slider. */
function RowView({ collection: { config }, tiles, onSeeMore }: RowViewProps) {
  const isDesktop = useIsDesktopWeb();
  switch (config.tray.id) {
    case 'featured':
      return tiles[0] && <FeaturedGame tile={tiles[0]} label={config.name} text={config.subtitle ?? undefined} />;
    case 'tallCarousel':
      return <CasinoTallCarousel tiles={tiles} />;
    case 'topEight':
      return <CasinoTopEight tiles={tiles.slice(0, 8)} />;
    case 'zoomCarousel':
      // Two and a half slides on a desktop leave half of the third in view.
      return <CasinoZoomCarousel tiles={tiles} showArrows={isDesktop} slidesToShow={isDesktop ? 2.5 : undefined} />;
    case 'videoSlider':
      return <CasinoVideoSlider tiles={tiles} showArrows={isDesktop} />;
    case 'rectangularGrid':
      return <GameGrid tiles={tiles} />;
    // This row is built from the games, with the press handlers of the first tile serving all of
    // them. It needs at least one tile, or reading the handlers throws.
    case 'jackpots':
      return (
        <JackpotRow
          games={config.games}
          source={config.name}
          favoriteIds={filledHearts(tiles)}
          onGamePress={tiles[0]!.onPress}
          onFavoritePress={tiles[0]!.onFavoritePress}
        />
      );
    case 'liveDealer':
      return (
        <CasinoSliderTray
          tiles={tiles.map((tile) => asLiveTable(fitPicture(tile, LIVE_TILE)))}
          tileWidth={LIVE_TILE.width}
          tileAspectRatio={LIVE_TILE.aspectRatio}
          testId="casino-live-dealer"
        />
      );
    default:
      return (
        <CasinoSmallRectangularSlider
          tiles={tiles}
          trailingElement={onSeeMore && <SeeMoreTile onPress={onSeeMore} height={87} />}
        />
      );
  }
}

interface LobbyRowProps {
  collection: GameCollection;
  /** Its place in the lobby, from 1. */
  row: number;
  lobbyType?: string;
}

export function LobbyRow({ collection, row, lobbyType }: LobbyRowProps) {
  const router = useRouter();
  const { id, config } = collection;
  const { name, subtitle, tray, games, count } = config;
  const tiles = useTiles(games, { collectionName: name, trayId: tray.id, row, lobbyType });
  const isDesktop = useIsDesktopWeb();
  // Stands after the hooks, which have to run in the same order on each render.
  if (tiles.length === 0) return null;

  const url = categoryPath(id);
  const openAll = () => router.push(url);
  // The collection may hold more games than came with the lobby: a count of 120 with 20 tiles
  // gives a "see more" tile. A null count becomes 0, and one that isn't a number becomes NaN, so
  // neither offers more.
  const hasMore = Number(count) > tiles.length;
  // The featured row shows a single game and gets no link to the rest of its collection.
  const isFeatured = tray.id === 'featured';
  // Beside the picture of the featured game, a wide window says it all.
  if (isFeatured && isDesktop) return <RowView collection={collection} tiles={tiles} />;
  return (
    <CasinoSectionComponent
      title={name}
      subtitle={subtitle ?? undefined}
      viewAll={isFeatured ? undefined : { url: String(url), onPress: openAll }}
    >
      <RowView collection={collection} tiles={tiles} onSeeMore={hasMore ? openAll : undefined} />
    </CasinoSectionComponent>
  );
}
