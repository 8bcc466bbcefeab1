/*
 * Checks known card error codes, and that `constructor`, a name plain objects inherit, gets the
 * default text.
 */
import { mapNuveiError } from './index';

it.each([
  ['creditCardInvalid', 'Please enter a valid card number'],
  ['holderNameEmpty', 'Cardholder name is required'],
  ['constructor', 'Invalid input'],
])('says what is wrong with a card for the code "%s"', (code, text) => {
  expect(mapNuveiError(code)).toBe(text);
});
