/** A phone has no other phone to hand the link to. */
export const QrOverlay = (_props: QrOverlayProps) => null;

export interface QrOverlayProps {
  open: boolean;
  onClose: () => void;
  value: string;
  title?: string;
  text?: string;
}
