/*
 * Asks the player to confirm leaving the app and offers to skip the question in future. The dialog
 * stores nothing itself: the parent controls its visibility and receives the toggle's value with
 * the confirmation. Cancel and the overlay's own closing both lead to `onDismiss`, which carries
 * no choice.
 */
import { Body } from '@varantis/ui/Body';
import { Overlay } from '@varantis/ui/Overlay';
import { Toggle } from '@varantis/ui/Toggle';
import { useState } from 'react';
import { View } from 'react-native';

const REMEMBER = 'Don’t ask me again';

interface RacebookLeaveModalProps {
  visible: boolean;
  onConfirm: (remember: boolean) => void;
  onDismiss: () => void;
}

export function RacebookLeaveModal({ visible, onConfirm, onDismiss }: RacebookLeaveModalProps) {
  // Held above the overlay, because the toggle is controlled and shows just what it is given;
  // Continue passes on the value of the latest render.
  const [remember, setRemember] = useState(false);
  return (
    <Overlay
      open={visible}
      type="modal"
      size="lg"
      textAlign="center"
      ctaInline={false}
      showClose={false}
      onOpenChange={onDismiss}
      content={{
        icon: { name: 'icon_ui_horse', size: '2xl', color: 'fg-primary' },
        title: 'You’re leaving the app',
        body: 'The racebook opens in your browser.',
        footer: (
          <View className="flex-row items-center justify-center gap-sm">
            <Toggle
              type="primary"
              size="lg"
              controlled
              accessibilityLabel={REMEMBER}
              selected={remember}
              onToggle={({ selected }) => setRemember(selected)}
            />
            <Body size="md">{REMEMBER}</Body>
          </View>
        ),
        primaryCta: 'Continue',
        primaryButton: { onPress: () => onConfirm(remember) },
        secondaryCta: 'Cancel',
        secondaryButton: { onPress: onDismiss },
      }}
    />
  );
}
