/*
 * Shows the wish to remember the device as a controlled toggle: it stands where value says, and
 * moves once the caller passes a new one.
 */
import { Body } from '@varantis/ui/Body';
import { Toggle } from '@varantis/ui/Toggle';
import { View } from 'react-native';

const TEXT = 'Remember device for 14 days';

interface RememberDeviceToggleProps {
  value: boolean;
  onToggle: (isOn: boolean) => void;
}

/** The platform counts the 14 days; the app only tells it the wish. */
export const RememberDeviceToggle = ({ value, onToggle }: RememberDeviceToggleProps) => (
  <View className="min-h-11 w-full flex-row items-center justify-between gap-3">
    <Body size="md" className="shrink">
      {TEXT}
    </Body>
    <View className="min-h-11 min-w-11 items-end justify-center">
      <Toggle
        type="primary"
        size="lg"
        accessibilityLabel={TEXT}
        controlled
        selected={value}
        onToggle={({ selected }) => {
          // An event without a value is dropped, not taken for "off". A plain truth test would
          // drop false too.
          if (selected !== undefined) onToggle(selected);
        }}
      />
    </View>
  </View>
);
