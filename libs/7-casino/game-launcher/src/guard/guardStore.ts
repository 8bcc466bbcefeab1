import { observable } from '@varantis/state';

import type { BrandEntry } from './brands';

interface GuardState {
  /** "preparing" while a launch is checked, "dispatched" for as long as its game is open. */
  phase: 'idle' | 'preparing' | 'dispatched';
  approved: boolean;
  maintenance: boolean;
  /** What stopped the launch, with the game's name if it is known. */
  error: { gameName?: string; message: string } | null;
  geoCheckPending: boolean;
  brandExclusive: null | { otherBrands: BrandEntry[]; gameId: string; bodyText: string };
}

export const guardAtRest = (): GuardState => ({
  phase: 'idle',
  approved: false,
  maintenance: false,
  error: null,
  geoCheckPending: false,
  brandExclusive: null,
});

export const createGameLauncherGuardStore = () => observable<GuardState>(guardAtRest());
export type GuardStore = ReturnType<typeof createGameLauncherGuardStore>;
