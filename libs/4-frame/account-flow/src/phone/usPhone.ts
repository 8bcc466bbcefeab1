import { readCode } from '@varantis/ui/CodeField';

/** The digits in a text, whatever script they are written in. */
const digitsOf = (text: string): string => readCode(text, Infinity) ?? '';

/** "+917-123-4567": a plus in front of what the field holds already. */
const PLUS_BEFORE_AREA_CODE = /^\s*\+(\d{3}-|\(\d{3}\) ?)\d{3}-\d{4}\s*$/;

/** No area code begins with 1: in front of a whole number it is the country's. */
function withoutCountryCode(text: string, digits: string): string {
  if (PLUS_BEFORE_AREA_CODE.test(text)) return digits;
  const [, prefix] = /^\s*(\(?\+|00|011)/.exec(text) ?? [];
  if (prefix && /^(00|011)?1/.test(digits)) return digits.replace(/^(00|011)?1/, '');
  // Its first ten digits would be the number of somebody else. Some countries' have no more, with their code.
  if (prefix && digits.length > (prefix.endsWith('+') ? 9 : 10)) return '';
  return digits.length === 11 && digits.startsWith('1') ? digits.slice(1) : digits;
}

/** The ten digits of a US number, or as many as there are. */
export const toUsPhoneDigits = (text: string): string => withoutCountryCode(text, digitsOf(text)).slice(0, 10);

/** What the field shows while a number is typed: 917-123-4567. */
export function formatUsPhoneInput(text: string): string {
  const digits = toUsPhoneDigits(text);
  return [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)].filter(Boolean).join('-');
}

/** The form that the identity service takes. */
export function formatE164Phone(text: string): string {
  const digits = digitsOf(text);
  return digits.length <= 10 ? `+1${digits}` : `+${digits}`;
}
