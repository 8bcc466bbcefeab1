/** Keys that a browser takes in a number but that no amount of money holds. */
export const preventCurrencyInputKeys = ['+', '-', '=', 'e', 'E'];

export interface CurrencyValue {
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

/** What is typed or pasted into an amount field: letters and signs never reach the value. */
export const cleanCurrencyEntry = (text: string): string => parseCurrencyValue(text.replace(/[^\d.,$]/g, '')).value;

/** Where the caret belongs once an entry is cleaned: behind the same digit, wherever the commas went. */
export function caretAfterCleaning(text: string, caret: number): number {
  const cleaned = cleanCurrencyEntry(text);
  let kept = cleanCurrencyEntry(text.slice(0, caret)).replaceAll(',', '').length;
  let position = 0;
  for (; kept > 0 && position < cleaned.length; position += 1) {
    if (cleaned[position] !== ',') kept -= 1;
  }
  return position;
}
