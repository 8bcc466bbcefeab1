/*
 * Draws a set of options as a radio group in which the parent owns the choice. A press only
 * reports the option's value through `onChange`; the tick moves once the parent passes that value
 * back as `selectedValue`.
 */
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { Pressable, View } from 'react-native';

export interface SelectionOption {
  /**
   * Must be unique within the list: it is the row's React key and is compared with
   * `selectedValue`.
   */
  value: string;
  label: string;
  /** The label without it. */
  accessibilityLabel?: string;
}

interface SelectionOptionListProps {
  options: readonly SelectionOption[];
  /**
   * When undefined, or equal to no option's value, no row is ticked.
   */
  selectedValue?: string;
  /** Called for the selected row too. */
  onChange: (value: string) => void;
}

export const SelectionOptionList = ({ options, selectedValue, onChange }: SelectionOptionListProps) => (
  <View accessibilityRole="radiogroup">
    {options.map(({ value, label, accessibilityLabel = label }) => (
      <Pressable
        key={value}
        accessibilityRole="radio"
        accessibilityLabel={accessibilityLabel}
        aria-checked={value === selectedValue}
        onPress={() => onChange(value)}
        className="h-[56px] flex-row items-center gap-sm border-b border-fg-minimal active:opacity-70"
      >
        <Body size="md-bold" className="flex-1" numberOfLines={1}>
          {label}
        </Body>
        {value === selectedValue && <Icon name="icon_ui_checkmark" size={20} color="fg-primary" />}
      </Pressable>
    ))}
  </View>
);
