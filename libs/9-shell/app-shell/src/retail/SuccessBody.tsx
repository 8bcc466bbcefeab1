/*
 * Shows the code that the service returned, for the player to compare with the one on the kiosk.
 */
import { Button } from '@varantis/ui/Button';
import { Typography } from '@varantis/ui/Typography';
import { View } from 'react-native';

export function SuccessBody({ code, onDismiss }: { code: string; onDismiss: () => void }) {
  // The code is spaced out for the eye, so 7K2P reads 7 K 2 P, while the accessibility label keeps
  // it whole. Tests find it by that label, so the two forms must both stay.
  return (
    <View className="flex-1 justify-center gap-lg pb-xl">
      <Typography variant="heading" size="md" className="text-center" accessibilityRole="header" aria-level={1}>
        Confirm this code on the Kiosk screen.
      </Typography>
      <Typography
        variant="display"
        size="3xl-bold"
        className="text-center"
        accessibilityLabel={code}
        testID="retail-auth-challenge-code"
      >
        {[...code].join(' ')}
      </Typography>
      <Typography className="text-center">
        If this code does not match what is shown on the kiosk screen{' '}
        <Typography color="status-alert-strong">DO NOT tap Confirm.</Typography>
      </Typography>
      <Button fluid text="I'm done" accessibilityLabel="I'm done" onPress={onDismiss} />
    </View>
  );
}
