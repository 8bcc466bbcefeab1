import { gameCloseRequestedTopic, messageBus, routeStateTopic } from '@varantis/core-data-stream';
import { onSystemBack } from '@varantis/platform';
import { useEffect, useEffectEvent } from 'react';

/** While a game is open, the system's back leaves it and not the page below. */
export function useCloseOnBackButton(active: boolean, target = 'global'): void {
  useEffect(
    () => (active ? onSystemBack(() => messageBus.emit(gameCloseRequestedTopic, { target })) : undefined),
    [active, target],
  );
}

/** A game ends with the page that it was opened on, but for a login, which returns to it. */
export function useCloseOnRouteChange(active: boolean, target = 'global'): void {
  const closeGame = useEffectEvent(() => {
    if (active) messageBus.emit(gameCloseRequestedTopic, { target });
  });
  useEffect(() => {
    let previous: string | undefined;
    // The topic first tells the page that is open.
    return messageBus.on(routeStateTopic, ({ pathname }) => {
      if (previous !== undefined && previous !== pathname && !previous.startsWith('/login')) closeGame();
      previous = pathname;
    });
  }, []);
}
