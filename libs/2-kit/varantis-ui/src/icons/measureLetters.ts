// Widths of the marks' letters at size 1, near enough to lay out a logo without its font.
const widths: [letters: string, width: number][] = [
  ['I', 0.27],
  [' ', 0.23],
  ['EFJL', 0.49],
  ['0123456789+', 0.51],
  ['HN', 0.61],
  ['MW', 0.76],
];
const USUAL = 0.57;

export const measureLetters = (text: string): number =>
  [...text].reduce((sum, letter) => sum + (widths.find(([letters]) => letters.includes(letter))?.[1] ?? USUAL), 0);
