const KEYS = ['ABC', 'DEF', 'GHI', 'JKL', 'MNO', 'PQRS', 'TUV', 'WXYZ'];
const keyOf = (letter: string) => String(KEYS.findIndex((letters) => letters.includes(letter)) + 2);

/**
 * The number to dial, country code included, of one as it is written: letters stand for a telephone's keys. A word may
 * have more letters than a number has digits: pressed all the same, they do nothing on some phones and reach somebody
 * else on others.
 */
export function convertPhoneString(written: string): string {
  const digits = written.toUpperCase().replace(/[A-Z]/g, keyOf).replace(/\D/g, '');
  return digits.startsWith('1') ? digits.slice(0, 11) : `1${digits.slice(0, 10)}`;
}

export interface Helpline {
  display: string;
  phone: string;
}

export const helpline = (display: string): Helpline => ({ display, phone: `tel:${convertPhoneString(display)}` });

export const GAMBLER = helpline('1-800-GAMBLER');
const NATIONAL = helpline('1-800-522-4700');

/**
 * Who helps with a gambling problem in each state and province. A place whose wording was approved with another number
 * names that one itself.
 */
export const FOOTER_HELPLINES = {
  default: GAMBLER,
  ab: helpline('1-877-303-2642'),
  az: helpline('1-800-NEXT-STEP'),
  dc: NATIONAL,
  ia: helpline('1-800-BETSOFF'),
  in: helpline('1-800-9-WITH-IT'),
  la: helpline('1-877-770-STOP'),
  ma: helpline('1-800-327-5050'),
  ms: NATIONAL,
  nc: helpline('1-877-718-5543'),
  nv: NATIONAL,
  ny: helpline('877-8-HOPENY'),
  on: helpline('1-866-531-2600'),
  pr: helpline('1-800-981-0023'),
  tn: helpline('1-800-889-9789'),
  'wa-ov': helpline('1-800-547-6133'),
} as const;

type Helplines = Readonly<Record<string, Helpline | undefined>> & { readonly default: Helpline };

/** The jurisdiction's own line, or everybody's. */
export const getHelpline = (code?: string | null, lines: Helplines = FOOTER_HELPLINES): Helpline =>
  (code && Object.hasOwn(lines, code) && lines[code]) || lines.default;
