import { dollarSign, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { centsToDollars, dollarsToCents, readTypedAmount } from '@varantis/platform';
import { Input, parseCurrencyValue } from '@varantis/ui/Input';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';

import { NO_LIMIT } from './limitForm';

interface AmountInputProps {
  label: string;
  /** As the form holds it: decimal text, or empty. */
  value: string;
  onChange: (value: string) => void;
  isInvalid?: boolean;
  describedBy?: string;
}

/** Seven digits before the point, which is above every limit on offer. */
const LONGEST = 9_999_999;

/** Only an empty field asks for no limit. A point alone is no amount yet, and counts as zero, which is none on offer. */
const dollarsOf = (text: string): number | undefined =>
  text === '' ? undefined : Number(readTypedAmount(text).amount);

/** Holds what is typed, since "10." and "10.50" are no numbers as the form writes them. */
function DollarsInput({ label, value, onChange, isInvalid, describedBy }: AmountInputProps) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const symbol = dollarSign(jurisdictionCode);
  const shown = value && value !== NO_LIMIT ? Number(value) : undefined;
  const grouped = shown === undefined ? '' : parseCurrencyValue(String(shown)).value;
  const [typed, setTyped] = useState(grouped);
  const text = dollarsOf(typed) === shown ? typed : grouped;
  return (
    <Input
      type="currency-input"
      size="lg"
      accessibilityLabel={label}
      aria-describedby={describedBy}
      aria-invalid={isInvalid}
      status={isInvalid ? 'negative' : undefined}
      placeholder={NO_LIMIT}
      leadingIcon={shown === undefined ? undefined : <Body color="fg-moderate">{symbol}</Body>}
      value={text}
      onChange={(next) => {
        const dollars = dollarsOf(next);
        if (Number.isNaN(dollars) || (dollars ?? 0) > LONGEST) return;
        setTyped(next);
        onChange(dollars === undefined ? '' : String(dollars));
      }}
    />
  );
}

/** An amount that the form holds in dollars. */
export const SingleWagerInput = DollarsInput;

/** An amount that the form holds in cents. */
export const CurrencyInput = ({ value, onChange, ...rest }: AmountInputProps) => (
  <DollarsInput
    {...rest}
    value={value && value !== NO_LIMIT ? String(centsToDollars(Number(value))) : ''}
    onChange={(dollars) => onChange(dollars && String(dollarsToCents(Number(dollars))))}
  />
);
