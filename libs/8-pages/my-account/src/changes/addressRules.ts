/*
 * Holds the rules that turn an address from one shape into another: from the look-up into the
 * form, and from the form into the patch for the platform. It also decides whether an entry
 * differs from the address on file.
 */
import { formatCaPostal, type enterVerifiedAddressSchema } from '@varantis/account-flow';
import { cleanPostalCode, type RetrievedAddress } from '@varantis/account-flow/address';
import type { UserAddress } from '@varantis/core-auth';
import type { z } from 'zod';

export type EnteredAddress = z.infer<typeof enterVerifiedAddressSchema>;

type Found = Pick<RetrievedAddress, 'Line1' | 'City' | 'ProvinceCode' | 'PostalCode'>;

/** What the look-up fills in. The rest of the street line and the country stay the player's. */
export const mapLoqateAddress = (
  found: Found,
): Pick<EnteredAddress, 'streetAddress' | 'city' | 'state' | 'zipCode'> => ({
  streetAddress: found.Line1,
  city: found.City,
  state: found.ProvinceCode,
  zipCode: cleanPostalCode(found.PostalCode),
});

/**
 * Skips whatever is not a non-empty string, so a missing house number adds no space.
 */
const line = (...parts: unknown[]) => parts.filter((part) => typeof part === 'string' && part).join(' ');
/**
 * Ignores case and outer spaces only; a double space inside still makes a difference.
 */
const isSame = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();

/** As it was entered: a postal code written differently counts as a change. */
export function isUnchanged(entered: EnteredAddress, onFile: UserAddress | null | undefined): boolean {
  // With no street on file there is nothing to compare, so any entry counts as a change.
  if (!onFile?.street) return false;
  return (
    isSame(line(entered.streetAddress, entered.houseNumber), line(onFile.street, onFile.houseNumber)) &&
    isSame(entered.city, onFile.city) &&
    isSame(entered.state, onFile.state) &&
    isSame(entered.zipCode, onFile.postCode)
  );
}

/**
 * A blank house number is left out of the patch rather than sent empty. Outside Canada the postal
 * code is only trimmed and put in capitals: " 10001 " goes out as "10001".
 */
export function toAddressPatch(entered: EnteredAddress): object {
  const houseNumber = entered.houseNumber.trim();
  return {
    street: entered.streetAddress.trim(),
    ...(houseNumber ? { houseNumber } : undefined),
    city: entered.city.trim(),
    state: entered.state,
    postCode: entered.country === 'CA' ? formatCaPostal(entered.zipCode) : entered.zipCode.trim().toUpperCase(),
    country: entered.country,
  };
}
