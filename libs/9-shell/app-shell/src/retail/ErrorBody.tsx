/*
 * Tells the player that the kiosk login failed and offers a single way on, which is to dismiss.
 * There is no retry here: the text asks for a new scan, which brings a new link.
 */
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Typography } from '@varantis/ui/Typography';
import { View } from 'react-native';

export function ErrorBody({ onDismiss }: { onDismiss: () => void }) {
  return (
    <View className="flex-1 items-center justify-center gap-lg pb-xl">
      <Icon name="ui_warning" size="xl" color="status-alert-strong" decorative />
      <Typography variant="heading" size="md-bold" className="text-center" accessibilityRole="header" aria-level={1}>
        {'Sorry.\nThere’s been a problem.\nScan the QR code again.'}
      </Typography>
      <Button fluid text="OK" accessibilityLabel="OK" onPress={onDismiss} />
    </View>
  );
}
