import type { ComponentType } from 'react';
import type { OverlayKind } from '../flow/overlays';

/**
 * What draws each kind of sheet or dialog: one line each, fetched when it is first asked for. A
 * component takes no props, reads the rest of its request from `activeOverlay`, and ends with
 * `flowActions.closeOverlay()`.
 */
// oxfmt-ignore
export const catalogue: Partial<Record<OverlayKind, () => Promise<ComponentType>>> = {
};
