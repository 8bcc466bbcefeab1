/*
 * Maps form fields to the names that reports and the notice of missing details use, and judges how
 * complete a profile is. `classifyProfile` returns the missing ids in the order of
 * `REQUIRED_FIELDS`, and `buildMissingFieldsList` turns such ids into labels. One table feeds all
 * the lookups, and each has its own way with a field that lacks an entry.
 */
import { type FieldId, type FieldValues, ID } from '@varantis/sign-up-journey/flow';

interface FieldNames {
  /** In plain words. */
  plain: string;
  /** As newer reports know the field. */
  schema?: string;
  /** As the player reads it when it is missing. */
  label?: string;
}

/**
 * A required field needs a `label` here: without one it would count as missing but be left out of
 * the notice's list.
 */
const names: Partial<Record<FieldId, FieldNames>> = {
  [ID.EMAIL]: { plain: 'email', schema: 'email' },
  [ID.PROMO]: { plain: 'promo code' },
  [ID.PASSWORD]: { plain: 'password' },
  [ID.MOBILE]: { plain: 'phone number', schema: 'phone' },
  [ID.FIRST_NAME]: { plain: 'first name', schema: 'first_name', label: 'First name' },
  [ID.LAST_NAME]: { plain: 'last name', schema: 'last_name', label: 'Last name' },
  [ID.MIDDLE_NAME]: { plain: 'middle name', schema: 'middle_name' },
  [ID.SSN]: { plain: 'last 4 ssn', schema: 'ssn_last4', label: 'Last 4 of social security number' },
  [ID.DOB]: { plain: 'birthday', schema: 'dob', label: 'Date of birth' },
  [ID.GENDER]: { plain: 'gender', label: 'Gender' },
  [ID.ETHNICITY]: { plain: 'ethnicity' },
  [ID.ADDRESS_SEARCH]: { plain: 'auto address filled' },
  [ID.ADDRESS_LINE_ONE]: { plain: 'street 1', schema: 'address_line1', label: 'Street address' },
  [ID.ADDRESS_LINE_TWO]: { plain: 'street 2', schema: 'address_line2' },
  [ID.CITY]: { plain: 'city', schema: 'city', label: 'City' },
  [ID.STATE]: { plain: 'state', schema: 'state', label: 'State' },
  [ID.ZIP]: { plain: 'zip', schema: 'zip', label: 'ZIP code' },
};

export const fieldName = (id: FieldId): string => names[id]?.plain ?? id;

/**
 * Without a `schema` the name is made from the id. A run of spaces and hyphens becomes one
 * underscore, so "Promo - Code" would give "promo_code".
 */
export const schemaFieldName = (id: FieldId): string =>
  names[id]?.schema ?? id.replaceAll(/[\s-]+/g, '_').toLowerCase();

/** Without these nobody can open an account. */
export const REQUIRED_FIELDS: readonly FieldId[] = [
  ID.FIRST_NAME,
  ID.LAST_NAME,
  ID.DOB,
  ID.SSN,
  ID.ADDRESS_LINE_ONE,
  ID.CITY,
  ID.STATE,
  ID.ZIP,
];

export type Completeness = 'complete' | 'partial' | 'empty';

export function classifyProfile(values: FieldValues): { completeness: Completeness; missingFields: FieldId[] } {
  // An absent value, an empty one and one of spaces alone all count as missing.
  const missingFields = REQUIRED_FIELDS.filter((id) => !values[id]?.trim());
  if (missingFields.length === 0) return { completeness: 'complete', missingFields };
  // Of the eight required fields, one to seven missing is "partial" and all eight is "empty", even
  // if optional fields are filled.
  return { completeness: missingFields.length === REQUIRED_FIELDS.length ? 'empty' : 'partial', missingFields };
}

/** For the notice above the fields. */
export const buildMissingFieldsList = (ids: readonly FieldId[]): Partial<Record<FieldId, string>>[] =>
  ids.flatMap((id) => (names[id]?.label ? [{ [id]: names[id].label }] : []));
