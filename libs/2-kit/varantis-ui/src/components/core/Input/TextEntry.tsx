import { useLayoutEffect, useState, type RefObject } from 'react';
import { Platform, TextInput } from 'react-native';
import type { TextInputChangeEvent, TextInputProps } from 'react-native';
import { caretAfterCleaning, cleanCurrencyEntry, preventCurrencyInputKeys } from './currencyInput';
import { entryHints } from './entryHints';
import type { InputProps } from './types';
import { useInputHandle } from './useInputHandle';

interface TextEntryProps extends InputProps {
  placeholderTextColor?: string;
}

const isWeb = Platform.OS === 'web';

/** React Native tells Android that the lines of an address are its state and its town, and Android fills them in so. */
const ADDRESS_LINES: Partial<Record<string, TextInputProps['autoComplete']>> =
  Platform.OS === 'android' ? { 'address-line1': 'street-address', 'address-line2': 'postal-address-extended' } : {};

function caretOf(event: TextInputChangeEvent): number | undefined {
  if (isWeb) return (event.target as unknown as HTMLInputElement).selectionEnd ?? undefined;
  return (event.nativeEvent as { selection?: { end: number } }).selection?.end;
}

/** A text box whose value is not what was typed moves its caret to the end: this puts it back. */
function useCurrencyCaret(entry: RefObject<TextInput | null>, value: string | undefined) {
  const [caret, setCaret] = useState<{ value: string; position: number }>();
  useLayoutEffect(() => {
    // The owner may hand the new value back later, or never.
    if (!caret || !value?.endsWith(caret.value)) return;
    // It may put a currency's symbol before it.
    const position = value.length - caret.value.length + caret.position;
    if (isWeb) (entry.current as unknown as HTMLInputElement | null)?.setSelectionRange(position, position);
    else entry.current?.setSelection(position, position);
  }, [entry, caret, value]);

  return (event: TextInputChangeEvent) => {
    const { text } = event.nativeEvent;
    const cleaned = cleanCurrencyEntry(text, value);
    const typedAt = caretOf(event) ?? text.length;
    // React would undo a refused letter only after the effect above, and move the caret again.
    if (isWeb && value !== undefined && cleaned !== text) (event.target as unknown as HTMLInputElement).value = cleaned;
    const staysPut = cleaned === text || typedAt === text.length;
    // The comma that Delete took comes back; with the caret before it again, the key would never get past it.
    const { inputType } = event.nativeEvent as { inputType?: string };
    const passesComma = inputType === 'deleteContentForward' && Boolean(value?.endsWith(cleaned));
    const position = caretAfterCleaning(text, typedAt, value) + (passesComma ? 1 : 0);
    setCaret(staysPut ? undefined : { value: cleaned, position });
  };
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
  const entry = useInputHandle<TextInput>(ref);
  const keepCaret = useCurrencyCaret(entry, rest.value);
  const isCurrency = type === 'currency-input';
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
      onChange={isCurrency ? keepCaret : undefined}
      onChangeText={(text) => onChange?.(isCurrency ? cleanCurrencyEntry(text, rest.value) : text)}
      allowFontScaling={false}
    />
  );
};
