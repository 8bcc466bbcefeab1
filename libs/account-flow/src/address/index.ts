export { AddressSearchField } from './AddressSearchField';
export {
  FindResponseSchema,
  RetrieveResponseSchema,
  type AddressCountry,
  type AddressSuggestion,
  type RetrievedAddress,
} from './addressLookup';
export { cleanDescription, cleanPostalCode, filterPOBoxSuggestions, isPOBoxAddress } from './addressRules';
