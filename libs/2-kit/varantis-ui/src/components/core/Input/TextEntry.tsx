import { Platform, TextInput } from 'react-native';
import type { TextInputProps } from 'react-native';
import { pushesOut } from './caret';
import { preventCurrencyInputKeys, useAmountReader } from './currencyInput';
import { entryHints } from './entryHints';
import type { InputProps } from './types';
import { useCaret } from './useCaret';
import { useInputHandle } from './useInputHandle';

interface TextEntryProps extends InputProps {
  placeholderTextColor?: string;
}

/** React Native tells Android that the lines of an address are its state and its town, and Android fills them in so. */
const ADDRESS_LINES: Partial<Record<string, TextInputProps['autoComplete']>> =
  Platform.OS === 'android' ? { 'address-line1': 'street-address', 'address-line2': 'postal-address-extended' } : {};

/** The types that a text box can show. */
export const TextEntry = ({
  ref,
  type = 'text',
  disabled,
  onChange,
  onKeyPress,
  keyboardType,
  mostSigns = Infinity,
  ...rest
}: TextEntryProps) => {
  const { value = '' } = rest;
  const entry = useInputHandle<TextInput>(ref);
  const isCurrency = type === 'currency-input';
  const readAmount = useAmountReader(value);
  const change = (text: string) => {
    if (!pushesOut(text, value, mostSigns)) onChange?.(isCurrency ? readAmount(text) : text);
  };
  const keepCaret = useCaret(entry, rest.value, change);
  const handleKeyPress: TextInputProps['onKeyPress'] = (event) => {
    // Only a browser lets a key be refused; on the phone the cleaning of the text does it.
    if (isCurrency && preventCurrencyInputKeys.includes(event.nativeEvent.key)) event.preventDefault?.();
    onKeyPress?.(event);
  };
  const hints = entryHints(type);
  const autoComplete = rest.autoComplete ?? hints.autoComplete;
  const keyboard = keyboardType === 'tel' || keyboardType === 'email' ? { inputMode: keyboardType } : { keyboardType };
  return (
    <TextInput
      {...hints}
      {...keyboard}
      {...rest}
      autoComplete={ADDRESS_LINES[autoComplete ?? ''] ?? autoComplete}
      placeholder={rest.placeholder ?? hints.placeholder}
      ref={entry}
      editable={!disabled}
      aria-disabled={disabled}
      onKeyPress={handleKeyPress}
      onChange={keepCaret}
      onChangeText={change}
      allowFontScaling={false}
    />
  );
};
