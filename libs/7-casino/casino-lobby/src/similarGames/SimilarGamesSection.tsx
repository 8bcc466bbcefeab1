/*
 * Shows the row of similar games on a game's page. The section reads the list, the loading flag,
 * the error and the current game from the store, and asks for a load over the message bus when the
 * store holds another game. The list that arrives in the store is turned into tiles, each of which
 * launches its game. The wrapper at the end binds a store and adds the player's id.
 */
import { resolveGlowConfig } from '@varantis/casino-ui/brand';
import { CasinoSmallRectangularSlider } from '@varantis/casino-ui/rows';
import type { CasinoGameTileProps } from '@varantis/casino-ui/tile';
import { authState } from '@varantis/core-auth';
import { GameLaunchedFrom, launchRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Skeleton } from '@varantis/ui/Skeleton';
import { type ThemeKey, useVUITheme } from '@varantis/ui/theme';
import { Display } from '@varantis/ui/Typography';
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';

import type { SimilarGame } from './schema';
import type { SimilarGamesStore } from './similarGamesStore';
import { loadSimilarGamesRequestedTopic } from './topics';

/**
 * One function for all tiles, as nothing here depends on the row. The tile passes its game id on
 * press.
 */
const launch = (gameId: string) =>
  messageBus.emit(launchRequestedTopic, {
    gameId,
    mode: 'real',
    source: 'similar-games',
    correlationId: `gl-${platformNow()}`,
    game_launched_from: GameLaunchedFrom.GAME_INFO,
  });

function tileOf(theme: ThemeKey, { gameId, name, gameType, ...game }: SimilarGame): CasinoGameTileProps {
  // Lower case, so that "EXCLUSIVE" and "Exclusive" both match below.
  const ribbon = game.ribbon?.type.toLowerCase();
  // The jackpot glow needs both the ribbon type and a jackpot id; either one alone isn't enough.
  const glowConfig = resolveGlowConfig(theme, {
    trayType: 'smallRectangularSlider',
    gameType: gameType ?? undefined,
    backgroundType: 'image',
    hasJackpot: ribbon === 'jackpot' && Boolean(game.jackpotId),
    isExclusive: ribbon === 'exclusive',
  });
  // The picture made for this shape of row comes first, then the general tile. The `glowConfig`
  // key is left out altogether when there is no glow.
  return {
    id: gameId,
    testId: `similar-game-tile-${gameId}`,
    title: name,
    background: { type: 'image', url: game.allAssets?.SMALL_RECTANGULAR_SLIDER ?? game.tile ?? '' },
    ...(glowConfig && { glowConfig }),
    onPress: launch,
  };
}

const TITLE = 'Similar Games';

/**
 * Each box is 130.5 by 87, a ratio of 1.5.
 */
const SimilarGamesSkeleton = () => (
  <View accessibilityLabel="Loading similar games" className="gap-sm overflow-hidden">
    <Display size="sm-bold">{TITLE}</Display>
    <View className="flex-row gap-[12px]">
      {[0, 1, 2, 3].map((index) => (
        <Skeleton key={index} className="h-[87px] w-[130.5px] rounded-lg" />
      ))}
    </View>
  </View>
);

interface SimilarGamesSectionProps {
  gameId: string;
  store: SimilarGamesStore;
  accountId?: string;
}

export function SimilarGamesSection({ gameId, store, accountId }: SimilarGamesSectionProps) {
  const games = store.useSimilarGames();
  const isLoading = store.useSimilarGamesLoading();
  const error = store.useSimilarGamesError();
  // Until its own list is asked for, the store still has the last game's.
  const isOwn = store.useCurrentGameId() === gameId;
  const { theme } = useVUITheme();
  // `peek` reads the id without subscribing. A page that opens again for the game already in the
  // store sends no request and shows what is there.
  useEffect(() => {
    if (store.currentGameId$.peek() !== gameId) messageBus.emit(loadSimilarGamesRequestedTopic, { gameId, accountId });
  }, [store, gameId, accountId]);
  // Stays above the early returns, because React needs the same hooks in the same order on each
  // render.
  const tiles = useMemo(() => games.map((game) => tileOf(theme as ThemeKey, game)), [games, theme]);

  // Comes before the check for an empty list: a store that hasn't loaded this game yet must not
  // hide the section.
  if (isLoading || !isOwn) return <SimilarGamesSkeleton />;
  // A failure and an empty list look the same to the player: the section is gone, title included.
  if (error || games.length === 0) return null;
  return (
    <View testID="similar-games-section" className="gap-sm">
      <Display size="sm-bold" role="heading" aria-level={2}>
        {TITLE}
      </Display>
      {/* The row has the page's margins inside it. */}
      <View className="-mx-md">
        <CasinoSmallRectangularSlider tiles={tiles} />
      </View>
    </View>
  );
}

/**
 * The page passes only `gameId`, so the store is bound here, once per call. Call it outside of
 * rendering, since each call makes a new component type, which React would mount anew.
 */
export function createSimilarGamesSectionWithAuth(store: SimilarGamesStore) {
  return function SimilarGamesSectionWithAuth({ gameId }: { gameId: string }) {
    // A missing player becomes undefined, since the load topic's schema accepts a missing
    // `accountId` but not null.
    const accountId = useValue(() => authState.playerId.get() ?? undefined);
    return <SimilarGamesSection gameId={gameId} store={store} accountId={accountId} />;
  };
}
