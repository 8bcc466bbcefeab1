import { pamDiffusionState } from '@varantis/core-auth';
import { registrationFlowState } from './flowStore';
import { FORCED_LOGOUT_OVERLAY_KINDS } from './overlays';

/** The player is being told why they may not go on, and is led nowhere meanwhile. A view can follow it. */
export function isForcedLogoutPending(): boolean {
  const overlay = registrationFlowState.activeOverlay.get();
  return pamDiffusionState.logoutReason.get() !== null || (!!overlay && FORCED_LOGOUT_OVERLAY_KINDS.has(overlay.kind));
}
