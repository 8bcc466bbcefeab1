import type { Ref } from 'react';
import { View } from 'react-native';
import { Slider } from './Slider';

interface RangeInputProps {
  ref?: Ref<View>;
  value?: string;
  min?: string;
  max?: string;
  step?: string;
  disabled?: boolean;
  onChange?: (value: string) => void;
  accessibilityLabel?: string;
}

// A text that reads as 0 counts as missing, like one that is no number.
const read = (text?: string) => Number(text) || undefined;

/** The slider for an input that speaks in texts. */
export const RangeInput = ({ ref, value, min, max, step, disabled, onChange, accessibilityLabel }: RangeInputProps) => (
  <View className="w-full px-3">
    <Slider
      ref={ref}
      value={read(value) ?? read(min) ?? 0}
      min={read(min) ?? 0}
      max={read(max) ?? 100}
      step={read(step) ?? 1}
      disabled={disabled}
      included
      accessibilityLabel={accessibilityLabel}
      onChange={(next) => onChange?.(String(next))}
    />
  </View>
);
