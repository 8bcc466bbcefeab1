/*
 * Turns typed text into a number of days for the parent, or into null while it is not a whole
 * number within the bounds. The text itself stays here, so a refused entry remains visible with
 * the reason beneath it.
 */
import { toAsciiDigits } from '@varantis/platform';
import { TextField } from '@varantis/ui/TextField';
import { useState } from 'react';

interface FreeFormDaysInputProps {
  /** The lengths on offer, in days. Not empty. */
  durations: readonly number[];
  /** Null while what is typed is no length on offer. */
  onValueChange: (days: number | null) => void;
}

/** Not a number for "3.5" and "3-5", which must not become 35. */
const readDays = (text: string): number => (/^\s*\d+\s*$/.test(text) ? Number(text) : NaN);

export function FreeFormDaysInput({ durations, onValueChange }: FreeFormDaysInputProps) {
  const [text, setText] = useState('');
  const least = Math.min(...durations);
  const most = Math.max(...durations);
  const days = readDays(text);
  const isOffered = (length: number) => length >= least && length <= most;
  // NaN is tested first, as it compares false with both bounds. With 3 to 90 on offer, "3.5" asks
  // for whole days, "2" for 3 days or more and "91" for 90 days or less.
  const bound = Number.isNaN(days) ? 'whole days' : days < least ? `${least} days or more` : `${most} days or less`;
  const isRefused = text !== '' && !isOffered(days);

  return (
    <TextField
      label="Days"
      value={text}
      placeholder={`Type number of days (${least}-${most})`}
      inputMode="numeric"
      status={isRefused ? 'negative' : undefined}
      statusMessage={isRefused ? `Please type a Cool Off period of ${bound}` : undefined}
      onChange={(typed) => {
        // Letters are dropped, but dots and dashes stay, so that "3.5" is refused and not read as
        // 35. The parent is told from next, because text still holds the previous entry here.
        const next = toAsciiDigits(typed).replace(/[a-z]/gi, '');
        setText(next);
        onValueChange(isOffered(readDays(next)) ? readDays(next) : null);
      }}
    />
  );
}
