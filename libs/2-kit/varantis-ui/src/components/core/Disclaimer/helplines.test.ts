/*
 * Pins the digits dialled for written numbers: surplus letters are cut off and a missing country
 * code is added.
 */
import { convertPhoneString } from './helplines';

it.each([
  ['1-800-GAMBLER', '18004262537'],
  ['1-800-NEXT-STEP', '18006398783'],
  ['1-800-9-WITH-IT', '18009948448'],
  ['1-800-BETSOFF', '18002387633'],
  ['1-877-770-STOP', '18777707867'],
  ['877-8-HOPENY', '18778467369'],
  ['1-800-522-4700', '18005224700'],
])('dials %s as %s', (written, number) => expect(convertPhoneString(written)).toBe(number));
