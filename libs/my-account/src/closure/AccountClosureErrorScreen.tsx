/*
 * Shows a failed account closure as a modal that is open for as long as it is mounted, so the
 * parent ends it by no longer rendering it.
 */
import { Overlay } from '@varantis/ui/Overlay';

interface AccountClosureErrorScreenProps {
  onRetry: () => void;
  onDismiss: () => void;
  isRetrying?: boolean;
}

export const AccountClosureErrorScreen = ({ onRetry, onDismiss, isRetrying }: AccountClosureErrorScreenProps) => (
  <Overlay
    open
    type="modal"
    size="lg"
    textAlign="left"
    maxWidth={500}
    stayOpen={isRetrying}
    onOpenChange={(isOpen) => {
      // Opening is ignored and only closing is reported. While a retry runs, stayOpen is set and
      // the button is disabled, which keeps a second request from being started here.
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
