/*
 * Shows a modal that reports a failed closure and offers another try; it keeps no state, so it
 * stays open as long as the parent draws it.
 */
import { Overlay } from '@varantis/ui/Overlay';
import { useWindowDimensions } from 'react-native';

const SIDE_MARGIN = 16;

interface AccountClosureErrorScreenProps {
  onRetry: () => void;
  onDismiss: () => void;
  isRetrying?: boolean;
}

export function AccountClosureErrorScreen({ onRetry, onDismiss, isRetrying }: AccountClosureErrorScreenProps) {
  // Read through the hook so that the modal follows a resized window: a width of 360 gives 360 - 2
  // * 16 = 328, a width of 800 stops at 500.
  const { width } = useWindowDimensions();
  return (
    <Overlay
      open
      type="modal"
      size="lg"
      textAlign="left"
      maxWidth={Math.min(500, width - 2 * SIDE_MARGIN)}
      zIndex="top"
      onOpenChange={(isOpen) => {
        if (!isOpen) onDismiss();
      }}
      content={{
        icon: { name: 'icon_ui_warning', size: '2xl', color: 'status-negative', accessibilityLabel: 'Error' },
        title: 'Sorry, an error occurred.',
        body: 'Please try again.',
        primaryCta: isRetrying ? 'Trying again...' : 'Try Again',
        primaryButton: { accessibilityLabel: 'Try again', disabled: isRetrying, onPress: onRetry },
        ids: { ctas: { primary: { testID: 'account-closure-error-retry-button' } } },
      }}
    />
  );
}
