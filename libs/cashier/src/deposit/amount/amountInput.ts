export const DEPOSIT_AMOUNT_SELECTOR_CONFIG = {
  maxDollarAmountLength: 7,
  maxCentAmountLength: 2,
  maxDecimalPointsInCurrencyAmount: 1,
  /** Of the whole field: dollars, point and cents. */
  maxInputLength: 10,
} as const;

export const sanitizeNumberStr = ({ inputValue, maxLength }: { inputValue: string; maxLength: number }): string =>
  inputValue.replace(/[^0-9]/g, '').slice(0, maxLength);

/** Cuts off what begins with a decimal point too many. */
export const sanitizeDecimals = ({ inputValue, maxOccurrences }: { inputValue: string; maxOccurrences: number }) =>
  inputValue
    .split('.')
    .slice(0, maxOccurrences + 1)
    .join('.');

/** What the amount field shows of what was typed or pasted into it. */
export function sanitizeDepositAmountInputValue({ inputValue }: { inputValue: string }): string {
  const limits = DEPOSIT_AMOUNT_SELECTOR_CONFIG;
  const [dollars = '', cents] = sanitizeDecimals({
    inputValue,
    maxOccurrences: limits.maxDecimalPointsInCurrencyAmount,
  }).split('.');
  const whole = sanitizeNumberStr({ inputValue: dollars, maxLength: limits.maxDollarAmountLength });
  if (cents === undefined) return whole;
  return `${whole}.${sanitizeNumberStr({ inputValue: cents, maxLength: limits.maxCentAmountLength })}`;
}

/** An amount in cents as the player would have typed it. */
export const asTyped = (cents: number): string => (cents / 100).toFixed(cents % 100 === 0 ? 0 : 2);
