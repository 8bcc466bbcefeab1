import { toAsciiDigits } from './asciiDigits';

interface TypedAmount {
  /** The amount that is meant, for `Number`: "1234.5". Empty when no digit was typed. */
  amount: string;
  /** What the field goes on showing. The player's comma stays until the next digits decide what it is. */
  text: string;
  /** Where in the entry the decimal point or comma stands, or -1. */
  markAt: number;
}

const MOST_DECIMALS = 2;
const GROUPED = /^\D*\d{1,3}(,\d{3})+(\.\d*)?$/;
/** Two points or more with three digits behind each: "1.234.567". */
const GROUPED_BY_POINTS = /^\D*\d{1,3}(\.\d{3}){2,}\D*$/;
const ARABIC_MARKS: Record<string, string> = { '٫': '.', '٬': ' ' };

/** Blanks out the commas that the field itself had written: those that stand before and behind the change. */
function withoutOwnCommas(entry: string, shownBefore: string): string {
  if (!GROUPED.test(shownBefore)) return entry;
  const shortest = Math.min(entry.length, shownBefore.length);
  let start = 0;
  while (start < shortest && entry[start] === shownBefore[start]) start += 1;
  let end = 0;
  while (end < shortest - start && entry.at(-1 - end) === shownBefore.at(-1 - end)) end += 1;
  const changedTo = entry.length - end;
  return [...entry].map((each, at) => (each === ',' && (at < start || at >= changedTo) ? ' ' : each)).join('');
}

function findMark(entry: string): number {
  const comma = entry.lastIndexOf(',');
  const point = entry.indexOf('.', comma + 1);
  if (comma >= 0 && point < 0) {
    // Points before a comma group thousands. One with fewer digits behind it was the decimal point already.
    const decided = entry.slice(0, comma).lastIndexOf('.');
    if (decided >= 0 && entry.slice(decided, comma).replace(/\D/g, '').length !== 3) return decided;
    const [before, behind] = [entry.slice(0, comma), entry.slice(comma + 1)].map((part) => part.replace(/\D/g, ''));
    if (behind!.length <= MOST_DECIMALS || Number(before) === 0) return comma;
  }
  return GROUPED_BY_POINTS.test(entry) ? -1 : entry.indexOf('.', point < 0 ? 0 : point);
}

/**
 * Reads an amount of money as it was typed or pasted. A third of all keypads offer a comma: with one or two digits
 * behind it, it is the decimal point, with three it groups thousands. A field that groups by itself hands over
 * what it showed before, so that its own commas don't count.
 */
export function readTypedAmount(typed: string, shownBefore = ''): TypedAmount {
  const plain = toAsciiDigits(typed.replace(/[٫٬]/g, (mark) => ARABIC_MARKS[mark]!))
    // The point of "Rs. 500" is no decimal one.
    .replace(/(?<!\d)[.,](?!\d)(?=.*\d)/g, ' ');
  const entry = withoutOwnCommas(plain, shownBefore);
  const markAt = findMark(entry);
  if (markAt < 0) {
    const digits = entry.replace(/\D/g, '');
    return { amount: digits, text: digits, markAt };
  }
  const whole = entry.slice(0, markAt).replace(/\D/g, '');
  // A second mark ends the amount.
  const [behind = ''] = entry.slice(markAt + 1).split(/[.,]/);
  const cents = behind.replace(/\D/g, '').slice(0, MOST_DECIMALS);
  const hasDigits = whole + cents !== '';
  return {
    amount: hasDigits ? `${whole || '0'}${cents && `.${cents}`}` : '',
    text: `${whole}${entry[markAt]}${cents}`,
    markAt,
  };
}
