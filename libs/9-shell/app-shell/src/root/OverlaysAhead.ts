import '@varantis/ui/Overlay/frame';

/** Brings the code of overlays before one opens. */
export const OverlaysAhead = () => null;
