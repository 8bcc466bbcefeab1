/*
 * Takes the card's verification code and reports each edit with whether it is complete. The parent
 * holds the value and passes the length, which `getCvvLength` derives from the brand.
 */
import { toAsciiDigits } from '@varantis/platform';
import { Body } from '@varantis/ui/Body';
import { Input } from '@varantis/ui/Input';
import { View } from 'react-native';
import { FieldError } from '../forms/FieldError';
import type { CardDetailInputProps } from './ZipInput';

/**
 * In lower case, because the brand is lowered before it is looked up.
 */
const FOUR_DIGIT_BRANDS = ['amex', 'american express'];

/**
 * 'AMEX' gives 4; 'visa', null or a missing brand gives 3.
 */
export const getCvvLength = (brand?: string | null): number =>
  FOUR_DIGIT_BRANDS.includes((brand ?? '').toLowerCase()) ? 4 : 3;

/** The code by which the player proves that they hold the card. */
export function CvvInput(props: CardDetailInputProps & { maxLength?: number }) {
  const { value, onChange, onBlur, maxLength = 3, error, testID } = props;
  const change = (typed: string) => {
    // Digits of other scripts are converted first, since the filter would otherwise drop them.
    // With a length of 3, "1 234" becomes "123" and is complete; with 4, it becomes "1234".
    const code = toAsciiDigits(typed)
      .replace(/[^0-9]/g, '')
      .slice(0, maxLength);
    onChange(code, code.length === maxLength);
  };
  return (
    <View
      role="group"
      aria-label="Card verification code"
      accessibilityHint={maxLength === 4 ? '4 digit code on front of card' : '3 digit code on back of card'}
      className="w-full gap-2xs"
    >
      <Body size="sm-bold" aria-hidden>
        CVV
      </Body>
      <Input
        accessibilityLabel="CVV"
        value={value}
        keyboardType="number-pad"
        autoComplete="cc-csc"
        placeholder={'0'.repeat(maxLength)}
        // No `maxLength`, which would cut a pasted "1 23" before its blank is dropped.
        mostSigns={maxLength}
        status={error ? 'negative' : undefined}
        onChange={change}
        onBlur={onBlur}
        testID={testID}
      />
      <FieldError message={error} testID={testID && `${testID}-error`} />
    </View>
  );
}
