/*
 * Tells that the password has expired and offers a reset or an explanation. The caller owns
 * whether it shows: the overlay only reports through onDismiss, and closes once visible turns
 * false.
 */
import { Button } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';
import { View } from 'react-native';

const BODY =
  'Please reset your password to access your account. You can continue to browse the app but cannot log in, deposit, wager, or make changes to your account at this time.';

interface PasswordExpiredOverlayProps {
  visible: boolean;
  onResetPassword: () => void;
  onLearnMore: () => void;
  /**
   * Called when the overlay is closed and also before either button's own handler, so it doesn't
   * mean that the user declined.
   */
  onDismiss: () => void;
}

export function PasswordExpiredOverlay({
  visible,
  onResetPassword,
  onLearnMore,
  onDismiss,
}: PasswordExpiredOverlayProps) {
  // The overlay goes first: it would lie over the screen that opens.
  const leaveFor = (goOn: () => void) => () => {
    // Runs on the press. Calling leaveFor while rendering only builds the handler and dismisses
    // nothing.
    onDismiss();
    goOn();
  };
  return (
    <Overlay
      open={visible}
      type="modal"
      size="lg"
      showClose
      textAlign="left"
      onOpenChange={(isOpen) => {
        // The overlay reports its new state, and only a change to closed is a dismissal.
        if (!isOpen) onDismiss();
      }}
      content={{
        icon: { name: 'icon_ui_warning', size: '2xl', color: 'fg-primary', accessibilityLabel: 'Password expired' },
        title: 'Your Password Has Expired',
        body: BODY,
        footer: (
          <View className="w-full gap-2">
            <Button
              type="primary"
              size="lg"
              fluid
              text="Reset Password"
              accessibilityLabel="Reset Password"
              onPress={leaveFor(onResetPassword)}
            />
            <Button
              type="minimal"
              size="lg"
              fluid
              text="Learn More"
              accessibilityLabel="Learn more about password expiration"
              onPress={leaveFor(onLearnMore)}
            />
          </View>
        ),
      }}
    />
  );
}
