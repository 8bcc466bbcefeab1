/**
 * Holds the fixed choices and texts for questions about the player, each choice pairing the label
 * to show with the value that stands for it. Values that other code may need to compare have
 * constants of their own, and the lists are built from those, so the two can't drift apart.
 */
export interface Option {
  label: string;
  value: string;
}

/**
 * Shared by the gender and ethnicity lists, so declining has the same value in both.
 */
const PREFER_NOT: Option = { label: 'Prefer not to say', value: 'prefer-not-to-say' };

export const GENDER_OPTIONS: readonly Option[] = [
  { label: 'Male', value: 'male' },
  { label: 'Female', value: 'female' },
  { label: 'Non-binary', value: 'non-binary' },
  PREFER_NOT,
];

export const ETHNICITY_OPTIONS: readonly Option[] = [
  { label: 'American Indian or Alaska Native', value: 'american-indian-or-alaska-native' },
  { label: 'Asian', value: 'asian' },
  { label: 'Black or African American', value: 'black-or-african-american' },
  { label: 'Hispanic or Latino', value: 'hispanic-or-latino' },
  { label: 'Native Hawaiian or Other Pacific Islander', value: 'native-hawaiian-or-other-pacific-islander' },
  { label: 'White', value: 'white' },
  PREFER_NOT,
];

/** The answers decide whether income tax is withheld from winnings in Puerto Rico. */
export const PR_RESIDENT = 'resident';
/**
 * These values are strings, not booleans: "non-resident" is truthy too, so compare with
 * `PR_RESIDENT`.
 */
export const RESIDENCY_OPTIONS: readonly Option[] = [
  { label: 'Yes, I live in Puerto Rico', value: PR_RESIDENT },
  { label: 'No, I live elsewhere', value: 'non-resident' },
];
export const MARITAL_STATUS_OPTIONS: readonly Option[] = [
  { label: 'Single', value: 'single' },
  { label: 'Married', value: 'married' },
];

/**
 * The values are in capitals, unlike those of the other lists.
 */
export const CITIZENSHIP_OPTIONS: readonly Option[] = [
  { label: 'Canada', value: 'CA' },
  { label: 'United States', value: 'US' },
];

export const CANADA_PEP_HIO_OPTIONS = {
  PEP_HIO: 'pep_hio',
  PEP_FAMILY_ASSOCIATE: 'pep_family_associate',
  PEP_NONE: 'pep_none',
} as const;

export const PEP_HIO_EXPLANATION =
  'A politically exposed person (PEP) holds or has held a high public office. A head of an international organization (HIO) leads a body that governments have set up.';
export const PEP_HIO_QUESTION = 'Are you, or is anyone close to you, a PEP or HIO?';
/**
 * The order here is the order of the list, with "none" first, and differs from that of the
 * constants.
 */
export const PEP_HIO_ANSWERS: readonly Option[] = [
  { value: CANADA_PEP_HIO_OPTIONS.PEP_NONE, label: 'No, none of these' },
  { value: CANADA_PEP_HIO_OPTIONS.PEP_HIO, label: 'Yes, I am one' },
  {
    value: CANADA_PEP_HIO_OPTIONS.PEP_FAMILY_ASSOCIATE,
    label: 'Yes, a family member or close associate is one',
  },
];
