/*
 * Shows the game named in the route, under a header with the game's name. The content is
 * self-contained here: it requests the record itself, and leaving goes back to baseRoute.
 */
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useMemo } from 'react';
import { View } from 'react-native';

import { GameInfoContent } from './GameInfoContent';
import type { GameInfoStore } from './gameInfoStore';

interface GameInfoPageProps {
  store: GameInfoStore;
  region: CasinoRegion;
  /** Where to go from a game that can't be played. */
  baseRoute: string;
}

/** A game's information as a page of its own, with an address. */
export function GameInfoPage({ store, region, baseRoute }: GameInfoPageProps) {
  const { gameId } = useLocalSearchParams<{ gameId?: string }>();
  const router = useRouter();
  const isReady = store.useIsReady();
  const game = store.useGameInfo();
  // The store may still hold another game, whose name mustn't head this page. Until the ids match
  // the title is 'Game'. The header's configuration is memoised on the title, so other renders
  // pass the same object.
  const title = game?.gameId === gameId ? game?.name : undefined;
  usePageHeaderConfig(
    useMemo(() => subpageHeader({ title: title ?? 'Game', background: UNBRANDED_PAGE_BACKGROUND }), [title]),
  );
  if (!isReady || !gameId) return null;
  return (
    <View className="flex-1 bg-bg-default pt-md">
      <GameInfoContent
        gameId={gameId}
        displayMode="page"
        store={store}
        region={region}
        selfContained
        onLeave={() => router.dismissTo(baseRoute)}
      />
    </View>
  );
}
