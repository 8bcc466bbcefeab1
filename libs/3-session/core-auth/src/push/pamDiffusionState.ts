/*
 * Holds what the push session last received, one slot per topic, along with the connection status
 * and the subscribed topics. The session replaces the whole state through the reset function,
 * while a change of player scope clears only the message slots.
 */
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import type { PamLogoutReason } from '../state/types';

export type PamConnectionStatus = 'disconnected' | 'connecting' | 'connected' | 'reconnecting' | 'error';

/** The last message of a topic, as it was received. */
export interface PamSlot {
  topic: string;
  message: unknown;
}

interface PamDiffusionState {
  session: PamSlot | null;
  wallet: PamSlot | null;
  kyc: PamSlot | null;
  payment: PamSlot | null;
  connectionStatus: PamConnectionStatus;
  subscribedTopics: string[];
  /** Outlives the session that it explains; whoever shows it empties it. */
  logoutReason: PamLogoutReason | null;
}

const INITIAL_PAM_DIFFUSION_STATE: PamDiffusionState = {
  session: null,
  wallet: null,
  kyc: null,
  payment: null,
  connectionStatus: 'disconnected',
  subscribedTopics: [],
  logoutReason: null,
};

export const pamDiffusionState = observable<PamDiffusionState>({ ...INITIAL_PAM_DIFFUSION_STATE });

/**
 * Keeps `logoutReason`, because a forced logout sets it just before the teardown that calls this.
 */
export function resetPamDiffusionState(connectionStatus: PamConnectionStatus = 'disconnected'): void {
  pamDiffusionState.set({
    ...INITIAL_PAM_DIFFUSION_STATE,
    subscribedTopics: [],
    connectionStatus,
    logoutReason: pamDiffusionState.logoutReason.peek(),
  });
}

playerScope.register({
  name: 'player-push-messages',
  // Leaves status and topics alone, since they describe the connection and not the player's data.
  reset: () => pamDiffusionState.assign({ session: null, wallet: null, kyc: null, payment: null }),
});
