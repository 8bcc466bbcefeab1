import type { Observable } from '@varantis/state';
import { createContext } from 'react';

/** True while the page around is out of focus; outside a page there is nothing, which means not paused. */
export const SyncPauseContext = createContext<Observable<boolean> | undefined>(undefined);
