/*
 * Asks for the last four digits of a social security number and reduces typed or pasted text to
 * them.
 */
import { ID } from '@varantis/sign-up-journey/flow';
import { toAsciiDigits } from '@varantis/platform';
import { RegistrationTextField } from './RegistrationTextField';

/** Of a whole number that was pasted, the last four count. */
function lastFour(text: string): string {
  // "123-45-6789" has nine digits and gives "6789"; "12345" has five and keeps its first four,
  // "1234".
  const digits = toAsciiDigits(text).replace(/\D/g, '');
  return digits.length === 9 ? digits.slice(-4) : digits.slice(0, 4);
}

export const NationalIdField = () => (
  <RegistrationTextField
    id={ID.SSN}
    title="Last 4 of social security number"
    placeholder="1234"
    inputMode="numeric"
    mostSigns={4}
    autoComplete="off"
    parse={lastFour}
  />
);
