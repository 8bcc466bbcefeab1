import type { User } from '@varantis/core-auth';

/** What a player confirms about themselves. The last four are asked for in Ontario alone. */
export interface AttestedDetails {
  firstName: string;
  lastName: string;
  street: string;
  city: string;
  state: string;
  postCode: string;
  mobileNumber: string;
  occupation?: string;
  jobTitle?: string;
  employerName?: string;
  /** They have just said that they, or somebody close to them, hold a high public office. */
  isPepHio?: boolean;
}

export type DetailChanges = Partial<AttestedDetails>;

/** Nothing while the record has not come: there would be nothing to confirm. */
export function getAttestedDetails(user: User | null): AttestedDetails | null {
  if (!user) return null;
  const { firstName, lastName, address, mobileNumber, regionFields } = user;
  const details = {
    firstName,
    lastName,
    street: [address.street, address.houseNumber].filter(Boolean).join(' '),
    city: address.city,
    state: address.state,
    postCode: address.postCode,
    mobileNumber,
    ...regionFields,
  };
  return Object.values(details).some(Boolean) ? details : null;
}

const isChanged =
  (...fields: (keyof AttestedDetails)[]) =>
  (current: AttestedDetails, changes: DetailChanges): boolean =>
    fields.some((field) => Boolean(changes[field]) && changes[field] !== current[field]);

const getIsNameChanged = isChanged('firstName', 'lastName');
const getIsAddressChanged = isChanged('street', 'city', 'state', 'postCode');
const getIsPhoneChanged = isChanged('mobileNumber');

const EMPLOYMENT = ['occupation', 'jobTitle', 'employerName'] as const;

/** Only what the player has changed. Empty: everything is right as it is. */
export function getConfirmAttestationBody(current: AttestedDetails, changes: DetailChanges): object {
  const { firstName: first, lastName: last, street, city, state, postCode, mobileNumber } = changes;
  const employment = EMPLOYMENT.filter((field) => isChanged(field)(current, changes));
  return {
    ...(getIsNameChanged(current, changes) && { name: { first, last } }),
    ...(getIsAddressChanged(current, changes) && { address: { street, city, state, postCode } }),
    ...(getIsPhoneChanged(current, changes) && { phoneNumber: { phoneNumber: mobileNumber } }),
    ...(employment.length > 0 && {
      ontarioFields: Object.fromEntries(employment.map((field) => [field, changes[field]])),
    }),
    ...(changes.isPepHio && { isPepHio: true }),
  };
}
