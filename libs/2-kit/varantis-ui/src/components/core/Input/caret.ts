import { toAsciiDigits } from '@varantis/platform';

/** The letters and digits, without what a field writes between them. */
const signsOf = (text: string): string =>
  toAsciiDigits(text)
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase();

/** Whether a key in the middle of a full text would push out what stands behind it. */
export function pushesOut(typed: string, shown: string, most: number): boolean {
  const [next, before] = [signsOf(typed), signsOf(shown)];
  if (next.length <= most) return false;
  let same = 0;
  while (same < before.length && next[same] === before[same]) same += 1;
  return same < before.length && next.endsWith(before.slice(same));
}

/**
 * Where the caret belongs in what a field shows of a typed text: between the same letters and digits.
 * `before` is what it showed until then.
 */
export function caretIn(shown: string, typed: string, caret: number, before: string): number {
  // The zero before a decimal point was deleted and came back: the next digit takes its place.
  if (shown === before && caret === 0 && /^0[.,]/.test(shown) && typed === shown.slice(1)) return 1;
  // A key was refused, or a comma deleted that came back.
  if (shown === before) return Math.min(caret, caret + shown.length - typed.length);
  if (caret === typed.length) return shown.length;
  const all = signsOf(shown);
  const [ahead, behind] = [signsOf(typed.slice(0, caret)), signsOf(typed.slice(caret))];
  const isMark = (letter?: string) => letter !== undefined && signsOf(letter) === '';
  // A point that was typed cuts off cents: in "100..00" the zeros behind it are others than those that stay.
  const isBehindMark = isMark(typed[caret - 1]) && ahead !== '' && all.startsWith(ahead);
  // What was refused or cut off stood on the other side of it.
  let count = !isBehindMark && all.endsWith(behind) ? all.length - behind.length : ahead.length;
  let position = 0;
  for (; count > 0 && position < shown.length; position += 1) if (signsOf(shown[position]!)) count -= 1;
  return isMark(typed[caret - 1]) && isMark(shown[position]) ? position + 1 : position;
}
