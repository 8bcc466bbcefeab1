/*
 * Takes a US or Canadian postal code for both the new and the saved card form. The parent holds
 * the bare code, and each edit is stripped and cut before it goes up with its completeness. For
 * Canada the display passes through `formatCaPostal`, and the next edit is stripped again, so
 * formatting never reaches the parent.
 */
import { formatCaPostal } from '@varantis/account-flow';
import { toAsciiDigits } from '@varantis/platform';
import { Body } from '@varantis/ui/Body';
import { Input } from '@varantis/ui/Input';
import { useState } from 'react';
import { View } from 'react-native';
import { FieldError } from '../forms/FieldError';
import { useSafeChargeColorPalette } from './safeCharge';

export interface CardDetailInputProps {
  value: string;
  /**
   * `isComplete` speaks of the length alone, not of whether such a code exists.
   */
  onChange: (value: string, isComplete: boolean) => void;
  onBlur?: () => void;
  error?: string;
  testID?: string;
}

/**
 * `length` counts the signs left after `other` is removed, so the blank in "A1A 1A1" isn't one of
 * the six.
 */
const CODES = {
  us: { label: 'Billing Zip Code', placeholder: 'e.g. 12345', length: 5, other: /[^0-9]/g, keyboard: 'number-pad' },
  ca: {
    label: 'Billing Postal Code',
    placeholder: 'e.g. A1A 1A1',
    length: 6,
    other: /[^A-Z0-9]/g,
    keyboard: 'default',
  },
} as const;

/** The postal code of the address that the card's bill goes to. */
export function ZipInput(props: CardDetailInputProps & { isCanadian?: boolean }) {
  const { value, onChange, onBlur, isCanadian = false, error, testID } = props;
  const { label, placeholder, length, other, keyboard } = CODES[isCanadian ? 'ca' : 'us'];
  const palette = useSafeChargeColorPalette();
  const [isFocused, setFocused] = useState(false);
  const change = (typed: string) => {
    // Upper case has to come before the filter, which would drop small letters. For Canada "k1a
    // 0b1" becomes "K1A0B1", six signs and complete; for the US "12345-6789" becomes "12345".
    const code = toAsciiDigits(typed).toUpperCase().replace(other, '').slice(0, length);
    onChange(code, code.length === length);
  };
  return (
    <View className="w-full gap-2xs">
      <Body size="sm-bold" aria-hidden>
        {label}
      </Body>
      <Input
        accessibilityLabel={label}
        value={isCanadian ? formatCaPostal(value) : value}
        placeholder={placeholder}
        placeholderColor={palette.placeholder}
        keyboardType={keyboard}
        mostSigns={length}
        autoComplete="postal-code"
        status={error ? 'negative' : undefined}
        borderColor={isFocused ? 'status-informational' : undefined}
        onChange={change}
        onFocus={() => setFocused(true)}
        onBlur={() => {
          // The border follows focus in here, so this runs even when the parent passes no
          // `onBlur`.
          setFocused(false);
          onBlur?.();
        }}
        testID={testID}
      />
      <FieldError message={error} testID={testID && `${testID}-error`} />
    </View>
  );
}
