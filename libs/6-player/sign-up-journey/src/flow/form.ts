import { observable } from '@varantis/state';

/** The fields of the form, by the names that they have in it and in requests. */
export const ID = {
  FIRST_NAME: 'firstName',
  MIDDLE_NAME: 'middleName',
  LAST_NAME: 'lastName',
  /** "MM/dd/yyyy". */
  DOB: 'dateOfBirth',
  SSN: 'nationalId',
  AR: 'alternateReference',
  PAR: 'playerAlternateReference',
  PROMO: 'promoCode',
  /** With "+" and the country's code. */
  MOBILE: 'mobileNumber',
  EMAIL: 'email',
  PASSWORD: 'password',
  ADDRESS_LINE_ONE: 'streetLine1',
  ADDRESS_LINE_TWO: 'streetLine2',
  ADDRESS_SEARCH: 'address-search',
  CITY: 'city',
  ZIP: 'postCode',
  STATE: 'state',
  GENDER: 'gender',
  ETHNICITY: 'ethnicity',
  PR_RESIDENT: 'residency',
  PR_MARITAL: 'maritalStatus',
  VARANTIS_REWARDS_OPT_IN: 'varantisRewardsOptIn',
  EMAIL_MARKETING_ACTIVATED: 'emailMarketingActivated',
  /** A list of booleans as JSON, one for each term. */
  TERMS_CHECKBOXES: 'termsCheckboxes',
  CANADA_PEP_HIO: 'canada_pep_hio',
  PLAYER_CITIZENSHIP: 'playerCitizenship',
  OCCUPATION_TYPE: 'occupation',
  OCCUPATION_TYPE_ID: 'occupationID',
  JOB_TITLE: 'jobTitle',
  EMPLOYER: 'employerName',
  EMPLOYER_ALIAS: 'employerAlias',
  EMPLOYER_PHONE: 'employerPhone',
  EMPLOYER_ADDRESS: 'employerAddress',
  EMPLOYER_ADDRESS_LINE_TWO: 'employerAddressLine2',
  EMPLOYER_CITY: 'employerCity',
  EMPLOYER_PROVINCE: 'employerProvince',
  EMPLOYER_POSTAL_CODE: 'employerPostalCode',
} as const;

export type FieldId = (typeof ID)[keyof typeof ID];
export type FieldValues = Partial<Record<FieldId, string>>;

/**
 * What the player has entered, and what is wrong with it. It holds a password and a national id, so
 * it lives in memory alone: nothing may persist, log or report it as a whole.
 */
export const registrationFormState = observable<{ values: FieldValues; errors: FieldValues }>({
  values: {},
  errors: {},
});

/** What the referral service said of the link's code; nothing before it was asked. */
export const rafStatus$ = observable<'valid' | 'invalid' | null>(null);

export const resetForm = (): void => registrationFormState.set({ values: {}, errors: {} });

const taken = new Set<string>();
const free = new Set<string>();

/** Addresses and numbers whose answer is known, by `makeTakenKey`. */
export { free as uniqueCache, taken as takenCache };

export const makeTakenKey = (universe: string, field: string, value: string): string =>
  [universe, field, value].join('|');

export function clearTakenCache(): void {
  taken.clear();
  free.clear();
}
