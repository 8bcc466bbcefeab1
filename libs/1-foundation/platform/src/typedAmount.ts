import { toAsciiDigits } from './asciiDigits';

interface TypedAmount {
  /** The amount that is meant, for `Number`: "1234.5". Empty when no digit was typed. */
  amount: string;
  /** What the field goes on showing. The player's comma stays until the next digits decide what it is. */
  text: string;
}

const MOST_DECIMALS = 2;
const GROUPED = /^\d{1,3}(,\d{3})+(\.\d*)?$/;
/** Those of Arabic, and those that a German keyboard writes while Shift is held. */
const OTHER_MARKS: Record<string, string> = { '٫': '.', '٬': ' ', ';': '.', ':': '.' };

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Takes out the commas that the field itself had written: those that stand before and behind the change. */
function withoutOwnCommas(entry: string, shownBefore: string): string {
  if (!GROUPED.test(shownBefore)) return entry;
  const shortest = Math.min(entry.length, shownBefore.length);
  let start = 0;
  while (start < shortest && entry[start] === shownBefore[start]) start += 1;
  let end = 0;
  while (end < shortest - start && entry.at(-1 - end) === shownBefore.at(-1 - end)) end += 1;
  const changedTo = entry.length - end;
  return [...entry].filter((each, at) => each !== ',' || (at >= start && at < changedTo)).join('');
}

/** Where the decimal point or comma stands: the first mark that can't group thousands. */
function findDecimalMark(entry: string): number | undefined {
  const marks = [...entry.matchAll(/[.,]/g)].map(({ index }) => index);
  return marks.find((at, order) => {
    const next = marks[order + 1];
    const behind = (next ?? entry.length) - at - 1;
    if (Number(digitsOf(entry.slice(0, at))) === 0) return true;
    if (next !== undefined) {
      // Only what follows tells that a point groups: "70.277," may have come of two wrong keys behind "70.27".
      return behind !== 3 || (entry[at] === '.' && !/^(,\d|\.\d{3})/.test(entry.slice(next)));
    }
    const isOnlyPoint = entry[at] === '.' && entry.indexOf('.') === at;
    return isOnlyPoint || behind <= MOST_DECIMALS;
  });
}

/**
 * Reads an amount of money as it was typed or pasted. A third of all keypads offer a comma: with one or two digits
 * behind it, it is the decimal point, with three it groups thousands. Any other sign ends the amount. A field that
 * groups by itself hands over what it showed before, so that its own commas don't count.
 */
export function readTypedAmount(typed: string, shownBefore = ''): TypedAmount {
  const plain = toAsciiDigits(typed.replace(/[٫٬;:]/g, (mark) => OTHER_MARKS[mark]!));
  const text = withoutOwnCommas(plain, shownBefore)
    // The point of "Rs. 500" is no decimal one.
    .replace(/[a-z]\./gi, ' ')
    // "1 234" and "1'234"
    .replace(/[\s'’](?=\d{3}(?!\d))/g, '');
  const [entry] = /[.,]?\d[\d.,]*/.exec(text) ?? /[.,]/.exec(text) ?? [''];
  const markAt = findDecimalMark(entry);
  const whole = digitsOf(entry.slice(0, markAt));
  const dollars = whole.replace(/^0+(?=\d)/, '');
  if (markAt === undefined) return { amount: dollars, text: whole };
  // A second mark ends the amount.
  const [behind = ''] = entry.slice(markAt + 1).split(/[.,]/);
  const cents = behind.slice(0, MOST_DECIMALS);
  return {
    amount: whole + cents && `${dollars || '0'}${cents && `.${cents}`}`,
    text: `${whole}${entry[markAt]}${cents}`,
  };
}
