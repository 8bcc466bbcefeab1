import { Loading } from '@varantis/ui/Loading';
import { Toggle } from '@varantis/ui/Toggle';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface ToggleRowProps {
  label: string;
  selected: boolean;
  onToggle: (next: boolean) => void;
  testID: string;
  /** The answer to a tap is still open. */
  pending?: boolean;
  /** Another change is being saved. */
  blocked?: boolean;
  className?: string;
}

/** The switch always shows what holds; a tap asks for a change. */
export const ToggleRow = ({ label, selected, onToggle, testID, pending, blocked, className }: ToggleRowProps) => (
  <View className={`min-h-[44px] flex-row items-center gap-md py-xs ${className ?? ''}`}>
    <Body size="md-bold" className="flex-1">
      {label}
    </Body>
    {pending ? (
      <View testID={`${testID}-pending-spinner`}>
        <Loading size="xs" />
      </View>
    ) : null}
    <Toggle
      controlled
      size="lg"
      type={pending ? 'pending' : 'primary'}
      testID={testID}
      accessibilityLabel={label}
      selected={selected}
      onToggle={() => {
        if (!pending && !blocked) onToggle(!selected);
      }}
    />
  </View>
);
