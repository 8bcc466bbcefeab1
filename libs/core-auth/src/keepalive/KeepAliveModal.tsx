/*
 * Shows a blocking dialog that asks an idle player to confirm they are still there. The hook owns
 * both the visibility and the confirm action, so this component holds no state of its own and
 * renders nothing while the hook says hidden.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Modal, View } from 'react-native';
import { useKeepAliveModal } from './useKeepAliveModal';

const TITLE = 'Are you still there?';

/** Mounted once for the whole app. Only "Continue" or another sign of life takes it away. */
export function KeepAliveModal() {
  const { visible, confirm } = useKeepAliveModal();
  if (!visible) return null;
  // The platform's own close request, such as the Android back button, runs the same confirm as
  // the button, so dismissing the dialog also counts as a sign of life.
  return (
    <Modal
      transparent
      visible
      animationType="fade"
      accessibilityViewIsModal
      aria-label={TITLE}
      onRequestClose={confirm}
    >
      <View className="flex-1 items-center justify-center bg-black/60 p-6">
        <View accessibilityRole="alert" className="w-full max-w-[400px] gap-4 rounded-2xl bg-bg-layer-one p-6">
          <Heading size="xl-bold" accessibilityRole="header" className="text-center">
            {TITLE}
          </Heading>
          <Body size="md" className="text-center">
            Your session is about to expire due to inactivity. Tap continue to stay logged in.
          </Body>
          <Button fluid size="lg" accessibilityLabel="Continue session" onPress={confirm}>
            Continue
          </Button>
        </View>
      </View>
    </Modal>
  );
}
