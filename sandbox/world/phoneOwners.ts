/** What the country's phone companies know about whoever a number belongs to. */
interface PhoneOwner {
  firstName: string;
  lastName: string;
  address: string;
  extendedAddress: string;
  city: string;
  region: string;
  postalCode: string;
  /** The last four digits of their social security number. */
  last4: string;
}

type PhoneLookUp =
  | { kind: 'complete' | 'partial' | 'duplicate'; owner: PhoneOwner }
  | { kind: 'empty' }
  /** No code can be sent to the number. */
  | { kind: 'refused'; code: number };

const FIRST_NAMES = ['Ann', 'Marcus', 'Renée', 'José', 'Priya', "D'Andre", 'Zoë', 'Walter'];
const LAST_NAMES = ["O'Brien", 'Washington', 'García-López', 'Nguyen', 'Thibodeaux', 'St. James', 'Kowalski'];
const STREETS = ['Magnolia Street', 'Maple Avenue', 'Capitol Street', 'Pearl River Road', 'Delta Drive'];

const CAPITALS: Partial<Record<string, readonly [city: string, postalCode: string]>> = {
  az: ['Phoenix', '85003'],
  co: ['Denver', '80203'],
  ia: ['Des Moines', '50309'],
  il: ['Springfield', '62701'],
  in: ['Indianapolis', '46204'],
  ks: ['Topeka', '66603'],
  ky: ['Frankfort', '40601'],
  la: ['Baton Rouge', '70802'],
  ma: ['Boston', '02108'],
  md: ['Annapolis', '21401'],
  mi: ['Lansing', '48933'],
  mo: ['Jefferson City', '65101'],
  ms: ['Jackson', '39201'],
  nc: ['Raleigh', '27601'],
  nj: ['Trenton', '08608'],
  nv: ['Carson City', '89701'],
  ny: ['Albany', '12207'],
  oh: ['Columbus', '43215'],
  pa: ['Harrisburg', '17101'],
  tn: ['Nashville', '37219'],
  va: ['Richmond', '23219'],
  'wa-ov': ['Olympia', '98501'],
  wv: ['Charleston', '25301'],
  wy: ['Cheyenne', '82001'],
};

const pick = <Item>(items: readonly Item[], number: number): Item => items[number % items.length]!;

/** Numbers that end so don't lead to a whole, new person. The table stands in `areas/growth/README.md` too. */
const SPECIAL: Partial<Record<string, Exclude<PhoneLookUp['kind'], 'complete'>>> = {
  '0100': 'partial',
  '0200': 'empty',
  '0300': 'duplicate',
  '0400': 'refused',
  '0500': 'refused',
  '0600': 'refused',
};
const CODES: Partial<Record<string, number>> = { '0400': 30, '0500': 50, '0600': 100 };

/** The same person for a number each time, living in the state that is asked about. */
export function lookUpPhone(phoneNumber: string, state: string): PhoneLookUp {
  const digits = phoneNumber.replace(/\D/g, '').slice(-10);
  const ending = digits.slice(-4);
  const kind = SPECIAL[ending] ?? 'complete';
  if (kind === 'empty') return { kind };
  if (kind === 'refused') return { kind, code: CODES[ending] ?? 100 };
  const number = Number(digits.slice(-7));
  const [city, postalCode] = CAPITALS[state] ?? ['Jackson', '39201'];
  return {
    kind,
    owner: {
      firstName: pick(FIRST_NAMES, number),
      lastName: pick(LAST_NAMES, number),
      address: `${100 + (number % 800)} ${pick(STREETS, number)}`,
      extendedAddress: number % 3 === 0 ? 'Apt 2B' : '',
      city,
      region: (CAPITALS[state] ? state.slice(0, 2) : 'ms').toUpperCase(),
      postalCode,
      last4: String(1000 + (number % 9000)),
    },
  };
}
