export { AddressSearchField } from './AddressSearchField';
export {
  FindResponseSchema,
  RetrieveResponseSchema,
  type AddressCountry,
  type AddressSuggestion,
  type RetrievedAddress,
} from './addressLookup';
export { cleanPostalCode, isPOBoxAddress } from './addressRules';
