import { useValue, type Observable } from '@varantis/state';
import { createContext, useContext } from 'react';

/** True while the page around is out of focus; outside a page there is nothing, which means not paused. */
export const SyncPauseContext = createContext<Observable<boolean> | undefined>(undefined);

/** False outside any screen. */
export function useIsSyncPaused(): boolean {
  const isPaused$ = useContext(SyncPauseContext);
  return useValue(() => isPaused$?.get() ?? false);
}
