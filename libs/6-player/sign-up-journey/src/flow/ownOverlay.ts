import { flowActions } from './flowActions';
import { registrationFlowState } from './flowStore';
import type { OverlayKind } from './overlays';

export const isOverlayShown = (kind: OverlayKind): boolean => registrationFlowState.activeOverlay.peek()?.kind === kind;

/** For late answers: the player may have closed the sheet, and what is in front now is another one. */
export function closeOwnOverlay(kind: OverlayKind): boolean {
  const isShown = isOverlayShown(kind);
  if (isShown) flowActions.closeOverlay();
  return isShown;
}
