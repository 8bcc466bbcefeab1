/*
 * Turns a press on a bonus into either a change of route or a launch request on the message bus. A
 * bonus with a game asks for that game in real mode and leaves the route alone, while one without
 * goes to its detail page. Pick-and-win games skip that choice and emit on the same topic with a
 * target and a collection name added.
 */
import { generateUUID } from '@varantis/core-analytics';
import { GameLaunchedFrom, launchRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import type { TransformedBonus } from '@varantis/reward-center-data/bonuses';
import { bonusDetailPath } from '@varantis/reward-center-data/routes';
import { useRouter } from 'expo-router';

const game_launched_from = GameLaunchedFrom.LOBBY_REWARDS_CENTER;

/** Opens the game that a bonus is for, else the bonus itself. */
export function useBonusPress(source: string) {
  const router = useRouter();
  return ({ id = '', gameId }: TransformedBonus): void => {
    // An empty gameId counts as none, so nothing is emitted without a game to open.
    if (!gameId) return router.navigate(bonusDetailPath(id));
    messageBus.emit(launchRequestedTopic, {
      gameId,
      mode: 'real',
      source,
      correlationId: generateUUID(),
      game_launched_from,
    });
  };
}

/**
 * Needs nothing from a component, so it stands outside the hook, which hands out the same function
 * at each render.
 */
function launchVozizuz({ id, slug }: { id: string; slug: string }): void {
  messageBus.emit(launchRequestedTopic, {
    gameId: id,
    mode: 'real',
    source: 'pick-and-win',
    correlationId: `paw-${platformNow()}`,
    game_launched_from,
    target: 'vozizuz',
    collection_name: slug,
  });
}

/** Opens a pick-and-win game. */
export const useLaunchVozizuz = () => launchVozizuz;
