import { Body } from '@varantis/ui/Typography';
import { QrCode } from './QrCode';
import type { QrOverlayProps } from './qrOverlayTypes';
import { SheetOverlay } from './SheetOverlay';

/** Hands an address from a computer to a phone. */
export const QrOverlay = ({
  open,
  onClose,
  value,
  title = 'Get the App',
  text = 'Scan the code with your phone’s camera.',
}: QrOverlayProps) => (
  <SheetOverlay
    open={open}
    showClose
    onOpenChange={(isOpen) => !isOpen && onClose()}
    content={{ title, ids: { ctas: { close: { testID: 'registration-qr-close' } } } }}
  >
    <Body size="md" color="fg-moderate" className="text-center">
      {text}
    </Body>
    <QrCode value={value} />
  </SheetOverlay>
);
