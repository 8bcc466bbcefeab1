/*
 * Draws a checkbox or a radio from a string value and reports a press as the string 'true' or
 * 'false'. It keeps no state, so the mark changes only when the owner passes the new value back.
 * The ref, label and ids travel in rest to the Pressable.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import type { PressableProps } from 'react-native';
import { Pressable } from '../Pressable/Pressable';
import { Body } from '../Typography/Typography';

interface CheckboxRadioInputProps extends Pick<PressableProps, 'accessibilityLabel' | 'testID' | 'id'> {
  ref?: Ref<View>;
  type: 'checkbox' | 'radio';
  value?: string;
  disabled?: boolean;
  onChange?: (value: string) => void;
}

/**
 * Exact and case-sensitive: 'on' counts as checked, while 'yes', 'TRUE', an empty string and
 * undefined do not. Pressing a box with the value 'yes' therefore reports 'true'.
 */
const isChecked = (value?: string) => ['true', '1', 'on', 'checked'].includes(value ?? '');

export const CheckboxRadioInput = ({ type, value, disabled = false, onChange, ...rest }: CheckboxRadioInputProps) => {
  const checked = isChecked(value);
  const look = [
    'size-5 items-center justify-center border-2',
    type === 'radio' ? 'rounded-full' : 'rounded-sm',
    checked ? 'border-fg-focus bg-fg-focus' : 'border-fg-subtle bg-transparent',
  ];
  return (
    <View className="flex-1 justify-center">
      <Pressable
        {...rest}
        role={type}
        aria-checked={checked}
        aria-disabled={disabled}
        disabled={disabled}
        hitSlop={12}
        onPress={() => !disabled && onChange?.(checked ? 'false' : 'true')}
        className="self-start"
      >
        <View className={look.join(' ')}>
          {checked && type === 'checkbox' && (
            <Body size="sm-bold" color="fg-inverse">
              ✓
            </Body>
          )}
          {checked && type === 'radio' && <View className="size-2 rounded-full bg-fg-inverse" />}
        </View>
      </Pressable>
    </View>
  );
};
