import { readTypedAmount, toAsciiDigits } from '@varantis/platform';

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
  return text.includes(',') ? text : parseCurrencyValue(text).value;
}

/** Where the caret belongs once an entry is cleaned: behind the same digit, wherever the commas went. */
export function caretAfterCleaning(entry: string, caret: number, shown = ''): number {
  const { text, markAt } = readTypedAmount(entry, shown);
  const cleaned = cleanCurrencyEntry(entry, shown);
  const digits = toAsciiDigits(entry.slice(0, caret)).replace(/\D/g, '').length;
  let kept = digits + (markAt >= 0 && markAt < caret ? 1 : 0);
  // The only comma in it is the player's own.
  const isOwn = (letter: string | undefined) => letter === ',' && !text.includes(',');
  let position = 0;
  for (; kept > 0 && position < cleaned.length; position += 1) if (!isOwn(cleaned[position])) kept -= 1;
  return position;
}
