/*
 * Drives the push service from two observers that share the closure's `current`: the auth state
 * starts or tears down a session, and a lost connection schedules a new start for the player and
 * token held there. A chance to reconnect goes straight to the service's resume.
 */
import { onChanceToReconnect } from '@varantis/core-data-stream';
import { observe } from '@varantis/state';
import { authState } from '../state/authState';
import { AuthStatus } from '../state/types';
import { createPamDiffusionLogger } from './pamDiffusionLogger';
import { pamDiffusionState } from './pamDiffusionState';
import type { PamDiffusionService } from './PamDiffusionService';

const log = createPamDiffusionLogger('service');

/** Follows the auth state: one push session for the latest player and token, none after a logout. */
export function wirePushToAuth(service: PamDiffusionService, baseUrl: string): void {
  let current: { playerId: string; sessionToken: string } | undefined;
  let walletSyncedFor = '';

  function followAuth(status: AuthStatus, sessionToken: string | null, playerId: string | null) {
    if (!sessionToken || !playerId) {
      // With no session to tear down, a logged-out state at startup leaves the service alone.
      if (!current) return;
      current = undefined;
      walletSyncedFor = '';
      service.teardown();
      return;
    }
    if (status !== AuthStatus.AUTHENTICATED) return;
    // Tracked apart from `current`, so that a new token for the same player opens a new push
    // session without a second wallet sync.
    if (playerId !== walletSyncedFor) {
      walletSyncedFor = playerId;
      void service.syncDiffusionWalletWithHttpWallet(playerId);
    }
    if (current?.playerId === playerId && current.sessionToken === sessionToken) return;
    // Set before initialize, since the connection observer takes the player and token for a reinit
    // from here.
    current = { playerId, sessionToken };
    service.reinitAttempts = 0;
    pamDiffusionState.logoutReason.set(null);
    void service.initialize(playerId, sessionToken, baseUrl);
  }

  observe(
    () => ({
      status: authState.status.get(),
      sessionToken: authState.sessionToken.get(),
      playerId: authState.playerId.get(),
    }),
    ({ value }) => {
      try {
        if (value) followAuth(value.status, value.sessionToken, value.playerId);
      } catch (error) {
        log('the auth state could not be followed', error);
      }
    },
  );

  observe(
    () => ({ status: pamDiffusionState.connectionStatus.get() }),
    ({ value }) => {
      const isLost = value?.status === 'error' || value?.status === 'disconnected';
      if (!isLost || !current || !service.initialized) return;
      void service.scheduleReinit(current.playerId, current.sessionToken, baseUrl);
    },
  );

  onChanceToReconnect(() => service.resume());
}
