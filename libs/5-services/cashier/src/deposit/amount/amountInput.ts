import { dollarsToCents, readTypedAmount } from '@varantis/platform';

/** Cents have two digits wherever an amount is typed. */
const DEPOSIT_AMOUNT_SELECTOR_CONFIG = { maxDollarAmountLength: 7 } as const;

const sanitizeNumberStr = ({ inputValue, maxLength }: { inputValue: string; maxLength: number }): string =>
  inputValue.replace(/[^0-9]/g, '').slice(0, maxLength);

/** What the amount field shows of what was typed or pasted into it. */
export const sanitizeDepositAmountInputValue = ({ inputValue }: { inputValue: string }): string =>
  readTypedAmount(inputValue).text.replace(/^\d+/, (dollars) =>
    sanitizeNumberStr({ inputValue: dollars, maxLength: DEPOSIT_AMOUNT_SELECTOR_CONFIG.maxDollarAmountLength }),
  );

/** What is meant by what the field shows. */
export const toTypedCents = (shown: string): number => dollarsToCents(Number(readTypedAmount(shown).amount));

/** An amount in cents as the player would have typed it. */
export const asTyped = (cents: number): string => (cents / 100).toFixed(cents % 100 === 0 ? 0 : 2);
