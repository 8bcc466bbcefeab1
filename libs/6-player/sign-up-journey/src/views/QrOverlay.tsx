import type { QrOverlayProps } from './qrOverlayTypes';

/** A phone has no other phone to hand the link to. */
export const QrOverlay = (_props: QrOverlayProps) => null;
