/*
 * Makes up address suggestions from small tables of places and streets, and turns a chosen id back
 * into a full address. `find` writes the index of the place and the address line into each id, and
 * `resolve` reads them back, both for opening a container and for `retrieve`.
 */
import type { AddressSuggestion, RetrievedAddress } from '@varantis/account-flow/address';

interface Place {
  city: string;
  region: string;
  code: string;
  country: 'US' | 'CA';
}

/**
 * The order matters: ids hold an index into this table, and the first place of a country is the
 * one that gets the tower and the PO boxes.
 */
const PLACES: readonly Place[] = [
  { city: 'Jackson', region: 'MS', code: '39201-1104', country: 'US' },
  { city: 'Biloxi', region: 'MS', code: '39530-2210', country: 'US' },
  { city: 'Newark', region: 'NJ', code: '07102-3311', country: 'US' },
  { city: 'Philadelphia', region: 'PA', code: '19103-5417', country: 'US' },
  { city: 'Las Vegas', region: 'NV', code: '89109-1204', country: 'US' },
  { city: 'Spokane', region: 'WA', code: '99201-0310', country: 'US' },
  { city: 'San Juan', region: 'PR', code: '00901-1120', country: 'US' },
  { city: 'Toronto', region: 'ON', code: 'M5V 2T6', country: 'CA' },
  { city: 'Calgary', region: 'AB', code: 'T2P 1J9', country: 'CA' },
];

const STREETS = [
  'Magnolia Street',
  'Maple Avenue',
  'Main Street',
  'Capitol Street',
  'Pearl River Road',
  'Delta Drive',
  'Boxwood Lane',
  'Hillcrest Boulevard',
];
const TOWER = 'Riverside Tower';
const FLATS = ['Apt 1A', 'Apt 2B', 'Apt 3C'];

const describe = ({ city, region, code }: Place) => `${city} ${region} ${code}`;
/** An id holds all that it stands for, so nothing is kept. */
const idOf = (line: string, place: Place) => `${PLACES.indexOf(place)}|${line}`;

/** Addresses with the typed number in every street whose name begins like the typed one. */
export function find(text: string, country: string, container: string, limit: number): AddressSuggestion[] {
  // Opening a container ignores the text, the country and the limit. "0|Riverside Tower" leads to
  // "0|Riverside Tower, Apt 1A" and the other flats; an id that can't be resolved gives an empty
  // list.
  if (container) {
    const { line, place } = resolve(container) ?? {};
    if (!line || !place) return [];
    return FLATS.map((flat) => ({
      Id: idOf(`${line}, ${flat}`, place),
      Type: 'Address',
      Text: `${line}, ${flat}`,
      Description: describe(place),
    }));
  }
  const places = PLACES.filter((place) => place.country === country);
  // "12 ma" splits into "12" and "ma". Three streets match in seven US places, which makes 21
  // suggestions, and a limit of 10 keeps all of Magnolia Street and three of Maple Avenue.
  const [, number = '', typed = ''] = /^\s*(\d*)\s*(.*)$/.exec(text) ?? [];
  const wanted = typed.trim().toLowerCase();
  const found: AddressSuggestion[] = [];
  const add = (Type: string, line: string, place: Place) =>
    found.push({ Id: idOf(line, place), Type, Text: line, Description: describe(place) });

  const [first] = places;
  if (first && wanted && TOWER.toLowerCase().startsWith(wanted)) add('Container', TOWER, first);
  if (first && /^p\.?\s*o/.test(wanted)) add('Address', `PO Box ${number || 12}`, first);
  for (const street of STREETS) {
    // A number typed alone leaves no name to compare, so every street matches.
    if (!street.toLowerCase().startsWith(wanted)) continue;
    for (const place of places) add('Address', `${number || 1} ${street}`, place);
  }
  return found.slice(0, limit);
}

function resolve(id: string): { line: string; place: Place } | undefined {
  const [, index = '', line = ''] = /^(\d+)\|(.+)$/.exec(id) ?? [];
  // An index past the end of the table finds no place and gives undefined. "7|12 Main Street"
  // gives that line in Toronto.
  const place = PLACES[Number(index)];
  return place && line ? { line, place } : undefined;
}

export function retrieve(id: string): RetrievedAddress | undefined {
  const found = resolve(id);
  if (!found) return undefined;
  const { line, place } = found;
  const box = /^PO Box (\d+)$/.exec(line)?.[1] ?? '';
  return {
    Line1: line,
    City: place.city,
    Province: place.region,
    ProvinceCode: place.region,
    PostalCode: place.code,
    POBoxNumber: box,
  };
}
