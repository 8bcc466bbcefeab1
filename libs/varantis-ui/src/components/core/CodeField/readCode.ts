/** Where the digits 0 to 9 of the scripts that keyboards and messages use begin. */
const ZEROS = [
  0x0660, 0x06f0, 0x07c0, 0x0966, 0x09e6, 0x0a66, 0x0ae6, 0x0b66, 0x0be6, 0x0c66, 0x0ce6, 0x0d66, 0x0e50, 0x0ed0,
  0x0f20, 0x1040, 0x17e0, 0x1810, 0xff10,
];

function toAsciiDigit(letter: string): string {
  const point = letter.charCodeAt(0);
  const zero = ZEROS.find((start) => point >= start && point < start + 10);
  return zero === undefined ? letter : String(point - zero);
}

const digitsOf = (text: string) => text.replace(/[^0-9]/g, '');

/**
 * The code that is meant after a change of the text, or nothing when the change can't be one.
 * People paste whole messages, codes with a blank in the middle, and codes behind what they typed.
 */
export function readCode(text: string, length: number, previous = ''): string | undefined {
  const plain = text.replace(/[^\s -~]/g, toAsciiDigit);
  const digits = digitsOf(plain);
  if (digits.length <= length) return digits;
  if (digits.startsWith(previous) && digits.length === previous.length + length) {
    return digits.slice(previous.length);
  }
  const groups = plain.match(/[0-9](?:[\s\u2010-\u2015-]?[0-9])*/g) ?? [];
  const codes = groups.map(digitsOf).filter((group) => group.length === length);
  return codes.length === 1 ? codes[0] : undefined;
}
