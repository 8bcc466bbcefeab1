import type { AddressSuggestion, RetrievedAddress } from './addressLookup';

/** Nobody can live there. A box written in another way is refused when the address is saved. */
export const filterPOBoxSuggestions = <Item extends Pick<AddressSuggestion, 'Text'>>(items: readonly Item[]): Item[] =>
  items.filter(({ Text }) => !/po box|p o box/.test(Text.toLowerCase()));

/** Without the four digits that extend a ZIP code. */
export const cleanDescription = (text: string): string => text.replace(/-\d{4}/, '').trim();

export const isPOBoxAddress = ({ POBoxNumber }: Pick<RetrievedAddress, 'POBoxNumber'>): boolean => Boolean(POBoxNumber);

/** A Canadian code whole, of an American one the first five digits. */
export const cleanPostalCode = (code: string): string =>
  code.length > 5 && /[a-z]/i.test(code) ? code : code.slice(0, 5);
