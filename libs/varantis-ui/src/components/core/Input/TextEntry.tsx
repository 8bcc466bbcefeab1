/*
 * Wraps React Native's text box for the types that are entered by typing. The hints for the type
 * come first, the caller's props go over them, and each change is reported as a plain string,
 * which for an amount is cleaned beforehand.
 */
import { useImperativeHandle, useRef } from 'react';
import { TextInput } from 'react-native';
import type { TextInputProps } from 'react-native';
import { cleanCurrencyEntry, preventCurrencyInputKeys } from './currencyInput';
import { entryHints } from './entryHints';
import type { InputProps } from './types';

interface TextEntryProps extends InputProps {
  placeholderTextColor?: string;
}

/** The types that a text box can show. */
export const TextEntry = ({
  ref,
  type = 'text',
  disabled,
  onChange,
  onKeyPress,
  keyboardType,
  ...rest
}: TextEntryProps) => {
  const entry = useRef<TextInput>(null);
  // The caller's ref gets these two methods only; the text box itself stays behind the inner ref.
  useImperativeHandle(ref, () => ({
    focus: () => entry.current?.focus(),
    blur: () => entry.current?.blur(),
  }));
  const isCurrency = type === 'currency-input';
  const handleKeyPress: TextInputProps['onKeyPress'] = (event) => {
    // Only a browser lets a key be refused; on the phone the cleaning of the text does it.
    if (isCurrency && preventCurrencyInputKeys.includes(event.nativeEvent.key)) event.preventDefault?.();
    // The caller also hears of the keys that were refused above.
    onKeyPress?.(event);
  };
  // Spread before the caller's props, so these win. The placeholder is set once more after them,
  // because an explicit undefined from the caller would wipe out the hint's.
  const hints = entryHints(type);
  // 'tel' and 'email' are names of an inputMode and not of a keyboardType, so they are passed on
  // under that prop.
  const keyboard = keyboardType === 'tel' || keyboardType === 'email' ? { inputMode: keyboardType } : { keyboardType };
  return (
    <TextInput
      {...hints}
      {...keyboard}
      {...rest}
      placeholder={rest.placeholder ?? hints.placeholder}
      ref={entry}
      editable={!disabled}
      aria-disabled={disabled}
      onKeyPress={handleKeyPress}
      onChangeText={(text) => onChange?.(isCurrency ? cleanCurrencyEntry(text) : text)}
      allowFontScaling={false}
    />
  );
};
