/*
 * Runs the casino's background work beside its pages: favourites, jackpots, live tables and the
 * game information with its overlay. Nothing but the favourites starts before the location is
 * valid. The game information is keyed by state, so moving to another state stops the old feature
 * and builds a new one with that region's configuration. Wishes to play pass through here on their
 * way to the launcher.
 */
import { reportError } from '@varantis/casino-bridge/runner';
import { type CasinoRegion, useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { GameLaunchedFrom, launchRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { opaqueObject } from '@varantis/state';
import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';

import { useFavoritesFeature } from '../favorites/feature';
import { gameInfoConfig } from '../gameInfo/config';
import { createGameInfoFeature, runningGameInfo$ } from '../gameInfo/feature';
import { GameInfoOverlay } from '../gameInfo/GameInfoOverlay';
import { launchRequestedEvent } from '../gameInfo/topics';
import { JackpotEngine } from '../jackpots';
import { LiveTables } from '../live-dealer';

/** The topic keeps its last payload, and a game for money must not start again when this host does. */
let lastLaunch: string | undefined;

const handOnLaunches = () =>
  messageBus.on(launchRequestedEvent, ({ correlationId, gameId, mode }) => {
    // The note lives outside the component, so it survives a new mount. After "first" was handed
    // on, "first" again is dropped and "second" passes.
    if (correlationId === lastLaunch) return;
    lastLaunch = correlationId;
    messageBus.emit(launchRequestedTopic, {
      gameId,
      mode,
      source: 'game-info',
      correlationId,
      game_launched_from: GameLaunchedFrom.GAME_INFO,
    });
  });

function GameInfo({ region }: { region: CasinoRegion }) {
  // Built once for each mount. A new region object with the same state code doesn't rebuild it,
  // since the key stays the same.
  const [feature] = useState(() => createGameInfoFeature(gameInfoConfig(region)));
  useEffect(() => {
    feature.start().catch((error: unknown) => reportError(error, 'game_info.init_error'));
    runningGameInfo$.set(opaqueObject(feature));
    // React runs the old mount's cleanup before the new mount's effects, so this null can't wipe
    // out the feature of the next state.
    return () => {
      runningGameInfo$.set(null);
      feature.stop();
    };
  }, [feature]);
  useEffect(handOnLaunches, []);
  // The login, the location's dialog and the game itself open as pages, and have to be seen.
  const path = usePathname();
  const lobby = isCasinoOnly ? '/' : '/casino';
  // The group at the end demands a slash or the end of the path: /casino/game/101 and /category
  // match, /casino/games does not.
  const isCasinoInFront = path === lobby || /^\/(casino\/(category|game|info)|category)(\/|$)/.test(path);
  return <GameInfoOverlay store={feature.store} region={region} suspended={!isCasinoInFront} />;
}

/** What runs as long as the casino's tab is mounted. */
export function CasinoHost() {
  useFavoritesFeature();
  const jurisdiction = useCasinoValidJurisdiction('CasinoHost');
  if (jurisdiction.status !== 'valid') return null;
  const { region } = jurisdiction;
  return (
    <>
      <JackpotEngine jurisdiction={region.stateCode} />
      <LiveTables />
      <GameInfo key={region.stateCode} region={region} />
    </>
  );
}
