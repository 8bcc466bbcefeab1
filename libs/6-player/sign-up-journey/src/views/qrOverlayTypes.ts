/**
 * Shared by both versions of QrOverlay, so callers needn't know the platform.
 */
export interface QrOverlayProps {
  open: boolean;
  onClose: () => void;
  value: string;
  title?: string;
  text?: string;
}
