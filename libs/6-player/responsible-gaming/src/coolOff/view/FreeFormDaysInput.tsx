import { toAsciiDigits } from '@varantis/platform';
import { TextField } from '@varantis/ui/TextField';
import { useState } from 'react';

interface FreeFormDaysInputProps {
  /** The lengths on offer, in days. Not empty. */
  durations: readonly number[];
  /** Null while what is typed is no length on offer. */
  onValueChange: (days: number | null) => void;
}

export function FreeFormDaysInput({ durations, onValueChange }: FreeFormDaysInputProps) {
  const [text, setText] = useState('');
  const least = Math.min(...durations);
  const most = Math.max(...durations);
  const days = text === '' ? null : Number(text);
  const isShort = days !== null && days < least;
  const isLong = days !== null && days > most;
  const bound = isShort ? `${least} days or more` : `${most} days or less`;

  return (
    <TextField
      label="Days"
      value={text}
      placeholder={`Type number of days (${least}-${most})`}
      inputMode="numeric"
      status={isShort || isLong ? 'negative' : undefined}
      statusMessage={isShort || isLong ? `Please type a Cool Off period of ${bound}` : undefined}
      onChange={(typed) => {
        const digits = toAsciiDigits(String(typed)).replace(/\D/g, '');
        const next = Number(digits);
        setText(digits);
        onValueChange(digits !== '' && next >= least && next <= most ? next : null);
      }}
    />
  );
}
