import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { SovrelBackground } from '@varantis/casino-ui/loaders';
import { CasinoRectangularGrid } from '@varantis/casino-ui/rows';
import { type CasinoGameTileProps, ModeType } from '@varantis/casino-ui/tile';
import { gameCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { gameLauncherConfig } from '@varantis/game-launcher/config';
import { GameLauncherOverlay } from '@varantis/game-launcher/overlay';
import { Button } from '@varantis/ui/Button';
import { Drawer } from '@varantis/ui/Drawer';
import { Loading } from '@varantis/ui/Loading';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { QUICK_PLAY_TARGET } from './managerActor';
import type { QuickPlayStore } from './quickPlayStore';
import { type QuickPlayGame, quickPlayGameSelectedTopic } from './topics';

interface DrawerProps {
  store: QuickPlayStore;
  region: CasinoRegion;
  onClose: () => void;
}

function Menu({ store }: Pick<DrawerProps, 'store'>) {
  const games = store.useGames();
  const last = store.useLastPlayedGame();
  const tiles = useMemo(() => {
    const byId = new Map(games.map((game) => [game.gameId, game]));
    const select = (gameId: string) => messageBus.emit(quickPlayGameSelectedTopic, byId.get(gameId)!);
    const tileOf = (game: QuickPlayGame): CasinoGameTileProps => ({
      id: game.gameId,
      testId: `quick-play-game-${game.gameId}`,
      title: game.name,
      background: { type: 'image', url: game.allAssets.SMALL_RECTANGULAR_SLIDER ?? game.tile },
      mode:
        game.gameId === last?.gameId ? { type: ModeType.RIBBON, text: 'Your Last Pick', colour: '#00E285' } : undefined,
      size: 'compact',
      onPress: select,
    });
    const isLast = (game: QuickPlayGame) => game.gameId === last?.gameId;
    return [...games.filter(isLast), ...games.filter((game) => !isLast(game))].map(tileOf);
  }, [games, last]);
  return (
    <ScrollView contentContainerClassName="px-md pb-lg pt-xs">
      <CasinoRectangularGrid tiles={tiles} />
    </ScrollView>
  );
}

const showAllGames = () => messageBus.emit(gameCloseRequestedTopic, { target: QUICK_PLAY_TARGET });

/**
 * The games to choose from, and the one that is played. The launcher stands there from the start: a
 * launch is said once, and one that appears with its game would not hear of it.
 */
export function GameLaunchDrawer({ store, region, onClose }: DrawerProps) {
  const game = store.useActiveGame();
  const isChecking = store.useViewState() === 'checkingGeo';
  // The second tap of a double one falls beside the drawer that the first has opened.
  const [hasOpened, setOpened] = useState(false);
  const [configuration] = useState(() => {
    const { guard, launcher } = gameLauncherConfig(region);
    // The drawer has a header of its own.
    return { guard, launcher: { ...launcher, ige: false as const, hideHeader: true } };
  });
  return (
    <Drawer
      open
      title={game?.name ?? 'Quick Play'}
      showClose
      openValue="10%"
      scrollable={false}
      preventFlick={Boolean(game)}
      rounded="lg"
      testID="quick-play-drawer"
      // A stray tap must not end a game for money.
      closeOnBackdropPress={hasOpened && !game}
      disableTap={Boolean(game)}
      // A phone's back reaches only the drawer's own window. It leaves the game, and not the menu.
      onSystemBack={game ? showAllGames : undefined}
      onStateChange={() => setOpened(true)}
      onOpenChange={(open) => !open && onClose()}
      header={
        game && (
          <Button type="minimal" size="sm" leftIcon="icon_ui_chevron_left" text="All Games" onPress={showAllGames} />
        )
      }
    >
      <View className="flex-1">
        {!game && <Menu store={store} />}
        {game && (
          <View style={StyleSheet.absoluteFill}>
            <SovrelBackground header={game.name} isQuickPlay withLoadingText isGeolocationVerified={!isChecking}>
              <Loading />
            </SovrelBackground>
          </View>
        )}
        <View style={StyleSheet.absoluteFill} pointerEvents={game ? 'auto' : 'none'}>
          <GameLauncherOverlay target={QUICK_PLAY_TARGET} layout="inline" configuration={configuration} />
        </View>
      </View>
    </Drawer>
  );
}
