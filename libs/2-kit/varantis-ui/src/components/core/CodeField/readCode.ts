import { toAsciiDigits } from '@varantis/platform';

const digitsOf = (text: string) => text.replace(/[^0-9]/g, '');

/**
 * The code that is meant after a change of the text, or nothing when the change can't be one.
 * People paste whole messages, codes with a blank in the middle, and codes behind what they typed.
 */
export function readCode(text: string, length: number, previous = ''): string | undefined {
  const plain = toAsciiDigits(text);
  const digits = digitsOf(plain);
  if (digits.length <= length) return digits;
  if (digits.startsWith(previous) && digits.length === previous.length + length) {
    return digits.slice(previous.length);
  }
  const groups = plain.match(/[0-9](?:[\s\u2010-\u2015-]?[0-9])*/g) ?? [];
  const codes = groups.map(digitsOf).filter((group) => group.length === length);
  return codes.length === 1 ? codes[0] : undefined;
}
