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

/** Writes the digits of every script as 0 to 9. The text keeps its length. */
export const toAsciiDigits = (text: string): string => text.replace(/[^\s -~]/g, toAsciiDigit);
