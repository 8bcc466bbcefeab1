import type { User } from './types';

export const DEFAULT_USER: User = {
  id: '',
  globalId: '',
  firstName: '',
  middleName: null,
  lastName: '',
  dateOfBirth: '',
  email: '',
  mobileNumber: '',
  countryCallCode: '+1',
  address: { street: '', houseNumber: null, city: '', postCode: '', state: '', country: '' },
  currency: 'USD',
  oddsFormat: 'american',
  selectedLanguage: 'en-US',
  timezone: 'America/New_York',
  emailCommunication: false,
  accountStatus: 'active',
  isVerified: false,
  permissions: [],
  lastLoginDatetime: null,
  isTestAccount: false,
  acceptedLatestTerms: false,
  rgAcknowledgementDatetime: null,
  multiverse: [],
  mergeNotify: false,
  alternateReference: null,
  regionFields: null,
};

interface FallbackSeed {
  id: string;
  globalId?: string;
  accountStatus?: string;
}

const standIns = new WeakSet<User>();

export const isFallbackUser = (user: User): boolean => standIns.has(user);

/**
 * Stands in for the profile when the session is valid but the details could not be read. The terms
 * count as accepted, or the stand-in would bring up the terms prompt.
 */
export function fallbackUser({ id, globalId, accountStatus }: FallbackSeed): User {
  const user: User = {
    ...DEFAULT_USER,
    address: { ...DEFAULT_USER.address },
    permissions: [],
    multiverse: [],
    id,
    globalId: globalId ?? '',
    accountStatus: accountStatus ?? 'active',
    acceptedLatestTerms: true,
  };
  standIns.add(user);
  return user;
}
