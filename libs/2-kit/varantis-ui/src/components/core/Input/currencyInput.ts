import { readTypedAmount, toAsciiDigits } from '@varantis/platform';
import { useRef } from 'react';
import { pushesOut } from './caret';

/** Keys that a browser takes in a number but that no amount of money holds. */
export const preventCurrencyInputKeys = ['+', '-', '=', 'e', 'E'];

interface CurrencyValue {
  value: string;
  length: number;
  hasCents: boolean;
}

/** Groups the entered amount in thousands and keeps at most two digits of cents. */
export const parseCurrencyValue = (text?: string | null): CurrencyValue => {
  if (!text) return { value: '', length: 0, hasCents: false };
  const [whole = '', cents = ''] = text.split('.');
  const grouped = whole
    .replace(/,/g, '')
    .replace(/^\${1,2}/, '$')
    .replace(/\d(?=(\d{3})+(?!\d))/g, '$&,');
  const shownCents = cents.slice(0, 2);
  const value = `${grouped}${text.includes('.') ? `.${shownCents}` : ''}`.trim();
  return { value, length: value.length, hasCents: shownCents !== '' };
};

/** What an amount field shows of an entry. `shown` is what it showed before, with the commas of its own. */
export function cleanCurrencyEntry(entry: string, shown = ''): string {
  const { text } = readTypedAmount(entry, shown);
  // Only a player who takes everything away leaves nothing: words are refused like a letter.
  if (text === '' && entry.trim() !== '') return shown;
  // Whoever deletes the 1 of "100" types another digit there. Zeros that come in front otherwise mean nothing.
  const kept = entry.length < shown.length ? text : text.replace(/^0+(?=\d)/, '');
  // "0,500" would be half a dollar.
  return kept.includes(',') || /^0\d/.test(kept) ? kept : parseCurrencyValue(kept).value;
}

/** Letters, and the other keys that no amount holds. */
const withoutRefused = (text: string) => toAsciiDigits(text).replace(/[^\d.,;:٫]/g, '');

/** Marks side by side are one key pressed twice, or a wrong one and then the right one. */
const withSingleMarks = (typed: string) =>
  typed.replace(/[.,;:٫]{2,}/g, (marks) => (marks.replaceAll(',', '') === '' ? ',' : '.'));

/**
 * Reads what is typed into an amount field. What is typed behind an amount is read together with what led to it: only
 * the comma of "1.234,50" tells that its point was none, and by then the field shows "1.23".
 */
export function useAmountReader(shown: string): (entry: string) => string {
  const last = useRef({ typed: '', shown: '' });
  return (entry) => {
    if (entry !== '' && withoutRefused(entry) === withoutRefused(shown)) return shown;
    if (entry.startsWith(shown)) {
      const before = last.current.shown === shown ? last.current.typed : readTypedAmount(shown, shown).text;
      const typed = withSingleMarks(before + entry.slice(shown.length));
      last.current = { typed, shown: cleanCurrencyEntry(typed) };
      return last.current.shown;
    }
    const cleaned = cleanCurrencyEntry(entry, shown);
    const hasAllCents = /[.,]\d\d$/.test(shown);
    // The zero of "0.50" makes way for a digit behind it.
    const counted = entry.replace(/^0+(?=\d)/, '');
    return hasAllCents && pushesOut(counted, shown, cleaned.replace(/\D/g, '').length) ? shown : cleaned;
  };
}
