/*
 * Checks an address form in two stages. Each text field is first trimmed and the zip code brought
 * to plain digits; then one pass over the whole record files the issues by field, since the rule
 * for the zip code depends on the country.
 */
import { toAsciiDigits } from '@varantis/platform';
import { z } from 'zod';
import { isPOBox } from './isPOBox';
import {
  INVALID_CA_POSTAL_MESSAGE,
  INVALID_CITY_MESSAGE,
  INVALID_STATE_MESSAGE,
  INVALID_STREET_ADDRESS_MESSAGE,
  INVALID_ZIP_CODE_MESSAGE,
  INVALID_ZIP_MESSAGE,
  PO_BOX_MESSAGE,
} from './messages';

const CA_POSTAL = /^[a-z]\d[a-z][ -]?\d[a-z]\d$/i;
const US_ZIP = /^\d{5}$/;
const text = z.string().trim();

export const enterVerifiedAddressSchema = z
  .object({
    streetAddress: text,
    houseNumber: text,
    city: text,
    state: text,
    // Phones fill in "39201-1234" as well.
    zipCode: text.transform((code) => toAsciiDigits(code).replace(/^(\d{5})[ -]?\d{4}$/, '$1')),
    country: z.string(),
  })
  // One check of the whole record: the zip code is judged by the country even while other fields are empty.
  .superRefine((address, check) => {
    // These are the transformed values: "39201-1234" and "392011234" both arrive as "39201" and
    // pass as US zips.
    const { streetAddress, houseNumber, city, state, zipCode, country } = address;
    const refuse = (field: keyof typeof address, message: string) =>
      check.addIssue({ code: 'custom', path: [field], message });
    if (!streetAddress) refuse('streetAddress', INVALID_STREET_ADDRESS_MESSAGE);
    if (isPOBox(streetAddress)) refuse('streetAddress', PO_BOX_MESSAGE);
    if (isPOBox(houseNumber)) refuse('houseNumber', PO_BOX_MESSAGE);
    if (!city) refuse('city', INVALID_CITY_MESSAGE);
    if (!state) refuse('state', INVALID_STATE_MESSAGE);
    // An empty zip code gets this issue and the country's below. The order matters to
    // firstMessage, which shows the earlier one.
    if (!zipCode) refuse('zipCode', INVALID_ZIP_CODE_MESSAGE);
    if (country === 'CA') {
      if (!CA_POSTAL.test(zipCode)) refuse('zipCode', INVALID_CA_POSTAL_MESSAGE);
    } else if (!US_ZIP.test(zipCode)) refuse('zipCode', INVALID_ZIP_MESSAGE);
  });
