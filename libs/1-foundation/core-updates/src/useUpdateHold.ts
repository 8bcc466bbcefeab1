import { useEffect } from 'react';
import { UpdatesManager } from './UpdatesManager';

/** Holds updates back while `active` is true and the view is there. */
export function useUpdateHold(active: boolean, reason: string): void {
  useEffect(() => (active ? UpdatesManager.addHold(reason) : undefined), [active, reason]);
}
