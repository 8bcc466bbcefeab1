/*
 * Asks the player to confirm the kiosk login and warns against links from others; nothing is sent
 * until onConfirm is called.
 */
import { Button } from '@varantis/ui/Button';
import { Typography } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface QuestionBodyProps {
  /**
   * Puts the confirm button into its loading state while the request is under way. Cancel stays
   * available then, and the parent's onDismiss adds the warning that the kiosk may be logged in
   * anyway.
   */
  isSending: boolean;
  onConfirm: () => void;
  onDismiss: () => void;
}

export function QuestionBody({ isSending, onConfirm, onDismiss }: QuestionBodyProps) {
  return (
    <View className="flex-1 justify-center gap-lg pb-xl">
      <Typography variant="heading" size="md" className="text-center" accessibilityRole="header" aria-level={1}>
        Log in at the kiosk in front of you?
      </Typography>
      <Typography className="text-center">
        Whoever stands there can then bet with your money.{' '}
        <Typography color="status-alert-strong">Never log in from a link that somebody sent you.</Typography>
      </Typography>
      <Button fluid text="Log in at the kiosk" loading={isSending} onPress={onConfirm} />
      <Button fluid type="secondary" text="Cancel" onPress={onDismiss} />
    </View>
  );
}
