/*
 * Shows the inactivity warning while `useKeepAliveModal` says it is due, and reports the player's
 * answer back through the same hook. The component keeps no state of its own.
 */
import { Body } from '@varantis/ui/Body';
import { Heading } from '@varantis/ui/Heading';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { View } from 'react-native';
import { useKeepAliveModal } from './useKeepAliveModal';

/**
 * Serves as both the heading and the overlay's spoken label, so the two can't drift apart.
 */
const TITLE = 'Are you still there?';

/** Mounted once for the whole app. Only "Continue" or another sign of life takes it away. */
export function KeepAliveModal() {
  // `confirm` is also given to `onOpenChange`, so a change reported by the overlay itself counts
  // as continuing.
  const { visible, confirm } = useKeepAliveModal();
  if (!visible) return null;
  return (
    <Overlay
      open
      size="lg"
      showClose={false}
      zIndex={LAYER_Z_INDEX.notice}
      accessibilityLabel={TITLE}
      onOpenChange={confirm}
      content={{
        primaryCta: 'Continue',
        primaryButton: { size: 'lg', accessibilityLabel: 'Continue session', onPress: confirm },
      }}
    >
      <View accessibilityRole="alert" className="gap-md">
        <Heading size="xl-bold" accessibilityRole="header" className="text-center">
          {TITLE}
        </Heading>
        <Body size="md" className="text-center">
          Your session is about to expire due to inactivity. Tap continue to stay logged in.
        </Body>
      </View>
    </Overlay>
  );
}
