import { observable } from '@varantis/state';

interface ManualLogoutState {
  status: 'idle' | 'loading' | 'success';
}

export const manualLogout$ = observable<ManualLogoutState>({ status: 'idle' });

/** Whoever logs the player out says `start`, then `complete`, or `dismiss` when the logout failed. */
export const manualLogoutActions = {
  start: () => manualLogout$.status.set('loading'),
  complete: () => manualLogout$.status.set('success'),
  dismiss: () => manualLogout$.status.set('idle'),
};
