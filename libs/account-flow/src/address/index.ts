export { AddressSearchField, type AddressSearchFieldProps } from './AddressSearchField';
export {
  findAddresses,
  FindResponseSchema,
  retrieveAddress,
  RetrieveResponseSchema,
  type AddressCountry,
  type AddressSuggestion,
  type RetrievedAddress,
} from './addressLookup';
export { cleanDescription, cleanPostalCode, filterPOBoxSuggestions, isPOBoxAddress } from './addressRules';
export { useAddressSearch } from './useAddressSearch';
