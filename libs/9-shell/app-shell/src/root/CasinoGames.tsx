import { isCoolingOff$ } from '@varantis/cashier/open';
import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { useTimeLimitDeferralWiring } from '@varantis/core-auth';
import { useGameProviderKeepalive } from '@varantis/core-auth/keepalive';
import {
  gameClosedTopic,
  gameCloseRequestedTopic,
  iframeLoadErrorTopic,
  launchCompletedTopic,
  launchFailedTopic,
  launchRequestedTopic,
  messageBus,
  providerMessageTopic,
} from '@varantis/core-data-stream';
import { gameLauncherConfig } from '@varantis/game-launcher/config';
import { GameLauncherOverlay } from '@varantis/game-launcher/overlay';
import { useValue } from '@varantis/state';
import { router } from 'expo-router';
import { useEffect } from 'react';

const GAME_TOPICS = { launchCompletedTopic, gameClosedTopic, launchFailedTopic, iframeLoadErrorTopic };

const openGamePage = () => router.push('/casino/play');

/** Pick-and-win games are asked for by this name. They open on the same page as all others. */
function usePickAndWinLauncher(): void {
  useEffect(
    () =>
      messageBus.on(launchRequestedTopic, (request) => {
        if (request.target === 'vozizuz') messageBus.emit(launchRequestedTopic, { ...request, target: 'global' });
      }),
    [],
  );
}

/** The launcher of full-screen games, and what the session must know of them. */
export function CasinoGames() {
  const jurisdiction = useCasinoValidJurisdiction('GameLauncher');
  // A time limit waits for the end of the round, and play counts as activity.
  const isGameOpen = useTimeLimitDeferralWiring(messageBus, GAME_TOPICS);
  useGameProviderKeepalive(messageBus, providerMessageTopic, isGameOpen);
  usePickAndWinLauncher();
  // A break from play may begin on another device.
  const isCoolingOff = useValue(isCoolingOff$);
  useEffect(() => {
    if (isGameOpen && isCoolingOff) messageBus.emit(gameCloseRequestedTopic, {});
  }, [isGameOpen, isCoolingOff]);
  if (jurisdiction.status !== 'valid') return null;
  const { region } = jurisdiction;
  return (
    <GameLauncherOverlay
      key={region.jurisdictionCode}
      target="global"
      layout="page"
      configuration={gameLauncherConfig(region)}
      onPreparing={openGamePage}
    />
  );
}
