/*
 * Turns the games of one lobby row into tile props. `useTiles` gathers the theme, hearts and free
 * spins of the row's games, registers their jackpots, and builds the tiles in a memo that depends
 * on all of these. The tray id decides the picture, whether a video may play, the size and the
 * glow. Presses leave as messages on the bus, either to open a game's information or to launch it.
 */
import { freespinGameIds$ } from '@varantis/casino-bridge/freespins';
import { resolveGlowConfig } from '@varantis/casino-ui/brand';
import type { SmallTile } from '@varantis/casino-ui/rows';
import { type CasinoTileMode, ModeType } from '@varantis/casino-ui/tile';
import { launchRequestedTopic, messageBus, resolveLaunchSource } from '@varantis/core-data-stream';
import { generateUUID } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { type ThemeKey, useVUITheme } from '@varantis/ui/theme';
import { createElement, useEffect, useMemo } from 'react';

import { toggleFavorite, useHearts } from '../favorites/favorites';
import { openRequestedTopic } from '../gameInfo/topics';
import { JackpotBadge } from '../jackpots/JackpotBadge';
import { registerJackpots } from '../jackpots/topics';
import type { LobbyGame } from './schema';

/** Where a row stands, for analytics. */
interface RowOrigin {
  /**
   * Sent as `collection_name`, and also used to work out where the launch came from.
   */
  collectionName: string;
  /**
   * Sent as `collection_type`. `useTiles` also picks the picture kind and the tile size by it.
   */
  trayId: string;
  row?: number;
  lobbyType?: string;
}

const openInfo = (gameId: string) => messageBus.emit(openRequestedTopic, { gameId });

/**
 * Takes the row first and the game later, so one handler serves all tiles of a row. The
 * correlation id is made inside the inner function: two presses on the same tile get two ids.
 */
const launchFrom =
  ({ collectionName, trayId, row, lobbyType }: RowOrigin) =>
  (gameId: string) =>
    messageBus.emit(launchRequestedTopic, {
      gameId,
      mode: 'real',
      source: 'lobby',
      correlationId: generateUUID(),
      game_launched_from: resolveLaunchSource(collectionName, lobbyType),
      collection_name: collectionName,
      collection_type: trayId,
      row,
    });

/**
 * An exclusive ribbon needs only its text. Any other type needs a colour too, so a ribbon with
 * text "New" and no colour gives no mode.
 */
function modeOf({ ribbon }: LobbyGame): CasinoTileMode | undefined {
  if (!ribbon?.text) return undefined;
  if (ribbon.type === 'exclusive') return { type: ModeType.EXCLUSIVE, text: ribbon.text };
  return ribbon.colour ? { type: ModeType.RIBBON, text: ribbon.text, colour: ribbon.colour } : undefined;
}

/** The games whose free spins the player still has, of these alone. */
const useFreespins = (gameIds: readonly string[]): readonly string[] => {
  // Joined into one string because strings compare by content. If "a" and "c" of a, b and c are
  // held, this is "a\nc", and the memo below returns the same array until that text changes. A new
  // array each time would rebuild all tiles.
  const held = useValue(() => gameIds.filter((id) => freespinGameIds$.get().has(id)).join('\n'));
  return useMemo(() => held.split('\n'), [held]);
};

/** Climbs by itself, without its row. */
const jackpotBadge = (jackpotId: string) =>
  createElement(JackpotBadge, { jackpotId, variant: 'compact', positionRelative: true });

/** Rows of tiles that are large enough for a video. */
const FILMED = ['zoomCarousel', 'featured', 'videoSlider'];

/** The kind of picture that each shape of row is drawn for. */
const PICTURES: Partial<Record<string, string>> = {
  smallRectangularSlider: 'SMALL_RECTANGULAR_SLIDER',
  tallCarousel: 'TALL_CAROUSEL',
  rectangularGrid: 'RECTANGULAR_SLIDER',
};

/**
 * The tiles of one row. A picture leads to the game's information, the only way to its limits and
 * its demo; a video has a button that starts the game.
 */
export function useTiles(games: readonly LobbyGame[], origin: RowOrigin): SmallTile[] {
  const { theme } = useVUITheme();
  const ids = useMemo(() => games.map(({ gameId }) => gameId), [games]);
  const hearts = useHearts(ids);
  const freespins = useFreespins(ids);
  // Taken apart so that the memo depends on the single values. A caller may then pass a new
  // `origin` object on each render without rebuilding the tiles.
  const { collectionName, trayId, row, lobbyType } = origin;
  // Whatever `registerJackpots` returns is handed to React as the effect's cleanup.
  useEffect(() => registerJackpots(games, collectionName), [games, collectionName]);
  return useMemo(() => {
    const launch = launchFrom({ collectionName, trayId, row, lobbyType });
    const pictureKind = PICTURES[trayId] ?? '';
    return games.map((game) => {
      const { gameId, name, gameType, tile, allAssets, ribbon, jackpotId } = game;
      // Undefined outside the filmed trays, even for a game that has a video. The background, the
      // glow and the press handler all follow from this value.
      const video = FILMED.includes(trayId) ? allAssets.VIDEO : undefined;
      const backgroundType = video ? 'video' : 'image';
      // The address is the video, else the picture of the tray's kind, else `tile`. A jackpot
      // badge takes the place of the ribbon, so a tile never has both. A game without an entry in
      // `hearts` gets no favorite handler.
      return {
        id: gameId,
        testId: `game-tile-${gameId}`,
        title: name,
        background: { type: backgroundType, url: video ?? allAssets[pictureKind] ?? tile },
        mode: jackpotId ? undefined : modeOf(game),
        badge: jackpotId ? jackpotBadge(jackpotId) : undefined,
        size: trayId === 'featured' ? 'medium' : 'compact',
        glowConfig: resolveGlowConfig(theme as ThemeKey, {
          trayType: trayId,
          gameType,
          backgroundType,
          hasJackpot: Boolean(jackpotId),
          isExclusive: ribbon?.type === 'exclusive',
        }),
        hasFreespins: freespins.includes(gameId),
        favorite: hearts[gameId],
        onFavoritePress: hearts[gameId] && toggleFavorite,
        onPress: video ? launch : openInfo,
      };
    });
  }, [games, hearts, freespins, theme, collectionName, trayId, row, lobbyType]);
}
