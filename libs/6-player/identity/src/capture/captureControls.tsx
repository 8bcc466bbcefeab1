/*
 * Holds the small controls of the capture screens: the privacy note, the shutter and the two
 * buttons under a picture. They keep no state; the screens pass in handlers and say when a control
 * is disabled.
 */
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

export const PrivacyCallout = () => (
  <View className="flex-row items-center gap-xs">
    <Icon name="icon_ui_locked" size={18} color="status-positive" decorative />
    <Body size="sm" color="fg-moderate" className="flex-1">
      Your information stays private and is processed with encrypted verification.
    </Body>
  </View>
);

/**
 * A disc of 64 sits in a ring of 80 with a border of 2, which leaves 6 between them on each side.
 * When disabled, it fades as well as ignoring presses.
 */
export const ShutterButton = ({ onPress, disabled = false }: { onPress: () => void; disabled?: boolean }) => (
  <Pressable
    role="button"
    aria-label="Take photo"
    testID="kyc-shutter-button"
    disabled={disabled}
    onPress={onPress}
    className="size-[80px] items-center justify-center self-center rounded-full border-2 border-fg-default"
    style={{ opacity: disabled ? 0.4 : 1 }}
  >
    <View className="size-[64px] rounded-full bg-fg-default" />
  </Pressable>
);

interface ReviewActionsProps {
  onConfirm: () => void;
  onRetake: () => void;
  confirmLabel?: string;
  retakeLabel?: string;
  disabled?: boolean;
}

/**
 * One flag disables both buttons, so while a confirmation is running the player can't ask for a
 * retake of the same picture.
 */
export function ReviewActions(props: ReviewActionsProps) {
  const { onConfirm, onRetake, confirmLabel = 'Looks good', retakeLabel = 'Retake photo', disabled = false } = props;
  return (
    <>
      <Button fluid size="lg" text={confirmLabel} testID="kyc-review-confirm" disabled={disabled} onPress={onConfirm} />
      <Button
        fluid
        size="lg"
        type="minimal"
        text={retakeLabel}
        testID="kyc-review-retake"
        disabled={disabled}
        onPress={onRetake}
      />
    </>
  );
}
