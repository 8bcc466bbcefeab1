import { Toggle } from '@varantis/ui/Toggle';
import type { ToggleProps } from '@varantis/ui/Toggle';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface SwitchRowProps extends Pick<ToggleProps, 'selected' | 'size' | 'disabled'> {
  label: string;
  description: string;
  /** While a change is being saved. */
  isDimmed?: boolean;
  onToggle: () => void;
}

/** The knob shows what `selected` says, and a tap only asks for a change. */
export const SwitchRow = ({ label, description, isDimmed, onToggle, ...toggle }: SwitchRowProps) => (
  <View className="min-h-[44px] flex-row items-center gap-md border-b border-fg-minimal py-sm">
    <View className="flex-1 gap-2xs">
      <Body size="md-bold">{label}</Body>
      <Body size="sm" color="fg-subtle">
        {description}
      </Body>
    </View>
    <View className={isDimmed ? 'opacity-60' : undefined}>
      <Toggle controlled accessibilityLabel={label} {...toggle} onToggle={onToggle} />
    </View>
  </View>
);
