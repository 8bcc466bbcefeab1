import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';

interface NoConnectionModalProps {
  open: boolean;
  onRetry: () => void;
  onDismiss: () => void;
}

/** For the middle of the app, where a whole screen about the connection would be too much. */
export const NoConnectionModal = ({ open, onRetry, onDismiss }: NoConnectionModalProps) => (
  <Overlay
    open={open}
    zIndex={LAYER_Z_INDEX.notice}
    onOpenChange={(isOpen) => !isOpen && onDismiss()}
    content={{
      icon: { name: 'icon_ui_wifi' },
      title: 'You’re offline',
      body: 'Check your Wi-Fi or mobile data.',
      primaryCta: 'Try Again',
      primaryButton: { onPress: onRetry },
    }}
  />
);
