import { CURRENCY_SYMBOLS } from '@varantis/core-jurisdiction';
import { Body } from '@varantis/ui/Body';
import { TextField } from '@varantis/ui/TextField';
import { useState } from 'react';
import { useCurrency } from '../../money/currency';
import { useCashierStore } from '../../store/useCashierStore';
import { sanitizeDepositAmountInputValue, toTypedCents } from './amountInput';

/** In cents, and what the player is told beyond it. */
interface Limit {
  cents: number;
  tell: (amount: string) => string;
}

interface AmountFieldProps {
  label: string;
  /** What was typed; empty while one of the amounts on offer is chosen. */
  text: string;
  onChange: (text: string, cents: number) => void;
  onBlur?: () => void;
  smallest: Limit;
  largest: Limit;
  disabled: boolean;
  testID: string;
}

/** Where a player types how much to pay in or to withdraw. It says what is wrong with the payment's amount. */
export function AmountField(props: AmountFieldProps) {
  const { label, text, onChange, onBlur, smallest, largest, disabled, testID } = props;
  const amount = useCashierStore(({ transaction }) => transaction.amount ?? 0);
  const { currency, format, toDollars } = useCurrency();
  const [isTyping, setTyping] = useState(false);
  // Whoever is typing "25" has "2" first.
  const isTooSmall = !isTyping && amount > 0 && amount < smallest.cents;
  const missed = amount > largest.cents ? largest : isTooSmall ? smallest : undefined;

  const type = (typed: string) => {
    const next = sanitizeDepositAmountInputValue({ inputValue: typed });
    // Cut off, it would be another amount.
    if (toTypedCents(next) === toTypedCents(typed)) onChange(next, toTypedCents(next));
  };
  return (
    <TextField
      label={label}
      labelTextSize="sm-bold"
      value={text}
      placeholder="0.00"
      type="currency-input"
      leadingIcon={
        <Body size="md-bold" color="fg-moderate" aria-hidden>
          {CURRENCY_SYMBOLS[currency]}
        </Body>
      }
      disabled={disabled}
      status={missed && 'negative'}
      statusMessage={missed?.tell(format(toDollars(missed.cents)))}
      onChange={type}
      onFocus={() => setTyping(true)}
      onBlur={() => {
        setTyping(false);
        onBlur?.();
      }}
      testID={testID}
    />
  );
}
