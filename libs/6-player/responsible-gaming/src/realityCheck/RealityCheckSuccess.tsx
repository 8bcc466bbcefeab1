/*
 * Tells the player that the new reminder interval has been saved or the reminder removed, with an
 * OK button that hands control back to the caller.
 */
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface RealityCheckSuccessProps {
  /** Minutes, or 0 for none. */
  newDuration: number;
  /**
   * Left out, the sentence about where the setting applies is not shown.
   */
  stateDisplayName?: string;
  /**
   * The page keeps no state and does not close itself, so the caller has to navigate away here.
   */
  onOk: () => void;
}

export const RealityCheckSuccess = ({ newDuration, stateDisplayName, onOk }: RealityCheckSuccessProps) => (
  <View className="flex-1 items-center justify-center gap-md" role="status">
    <Icon name="icon_ui_checkmark_circle" size="3xl" color="fg-primary" decorative />
    <Heading size="md-bold" role="heading">
      Success
    </Heading>
    <Body className="text-center">
      {newDuration === 0
        ? 'Reality Check limit has been removed!'
        : `Reality Check limit set to ${newDuration} minutes!`}
    </Body>
    {stateDisplayName && <Body className="text-center">{`This setting will be applied in ${stateDisplayName}.`}</Body>}
    <Button fluid size="lg" text="OK" onPress={onOk} />
  </View>
);
