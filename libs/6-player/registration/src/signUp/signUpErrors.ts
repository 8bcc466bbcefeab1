/*
 * Translates the body of a refused sign-up into errors for the form's fields, and into a short
 * summary for reports. Names used by the platform are first mapped to field ids, which then select
 * the player's message and the name used in reports. Bodies are taken as unknown and checked step
 * by step, so an unexpected shape gives an empty list or undefined instead of throwing.
 */
import { type FieldId, ID, registrationFlowState } from '@varantis/sign-up-journey/flow';

export interface InlineError {
  field: FieldId;
  message: string;
}

/** The form's field by the name under which the platform refuses it. */
const PAM_FIELD_TO_ID: Readonly<Record<string, FieldId>> = {
  firstName: ID.FIRST_NAME,
  lastName: ID.LAST_NAME,
  middleName: ID.MIDDLE_NAME,
  dateOfBirth: ID.DOB,
  personNationalID: ID.SSN,
  mobileNumber: ID.MOBILE,
  email: ID.EMAIL,
  gender: ID.GENDER,
  streetLine1: ID.ADDRESS_LINE_ONE,
  city: ID.CITY,
  state: ID.STATE,
  zipCode: ID.ZIP,
};

const IN_ADDRESS = 'Only use letters, numbers, and common punctuation characters';

const InlineErrors: Readonly<Partial<Record<FieldId, string>>> = {
  [ID.FIRST_NAME]: 'Only use letters',
  [ID.LAST_NAME]: 'Only use letters',
  [ID.MIDDLE_NAME]: 'Only use letters',
  [ID.DOB]: 'You must enter a valid date of birth',
  [ID.SSN]: 'Only use numbers',
  [ID.MOBILE]: 'Enter a valid 10-digit mobile number',
  [ID.EMAIL]: 'Email format must be name@example.com',
  [ID.GENDER]: 'Please select a valid gender',
  [ID.ADDRESS_LINE_ONE]: IN_ADDRESS,
  [ID.CITY]: IN_ADDRESS,
  [ID.STATE]: 'Please enter a valid state',
  [ID.ZIP]: 'Enter a valid 5-digit zip code',
};

/** The fields by the names that reports of errors know them by. */
export const FIELD_TO_ERROR_FIELD: Readonly<Partial<Record<FieldId, string>>> = {
  [ID.FIRST_NAME]: 'first_name',
  [ID.LAST_NAME]: 'last_name',
  [ID.MIDDLE_NAME]: 'middle_name',
  [ID.DOB]: 'dob',
  [ID.SSN]: 'ssn',
  [ID.MOBILE]: 'phone',
  [ID.EMAIL]: 'email',
  [ID.ADDRESS_LINE_ONE]: 'address_line_1',
  [ID.ADDRESS_LINE_TWO]: 'address_line_2',
  [ID.CITY]: 'city',
  [ID.STATE]: 'state',
  [ID.ZIP]: 'zip_code',
  [ID.PROMO]: 'promo_code',
  [ID.GENDER]: 'gender',
};

/**
 * Looked up at the time of the refusal, because the text for a zip code depends on the journey's
 * current context. A field without a text gives undefined and is then left out of the errors.
 */
const messageFor = (field: FieldId): string | undefined =>
  field === ID.ZIP && registrationFlowState.context.requiresCanadaScreens.peek()
    ? 'Enter a valid postal code'
    : InlineErrors[field];

/**
 * Arrays pass, too.
 */
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** Each field that the platform refused, once, in its order. Names that the form doesn't know are left out. */
export function extractInlineErrors(body: unknown): InlineError[] {
  const errors = isRecord(body) && isRecord(body.details) ? body.details.errors : undefined;
  if (!Array.isArray(errors)) return [];
  const found = new Map<FieldId, string>();
  for (const entry of errors as unknown[]) {
    // The platform's entry may be the bare name or an object that has it under `field`.
    const name = isRecord(entry) ? entry.field : entry;
    // hasOwn keeps inherited names such as 'toString' from being taken for a field.
    if (typeof name !== 'string' || !Object.hasOwn(PAM_FIELD_TO_ID, name)) continue;
    const field = PAM_FIELD_TO_ID[name]!;
    const message = messageFor(field);
    // A Map keeps the order of insertion, so email, firstName, email gives email and then
    // firstName.
    if (message && !found.has(field)) found.set(field, message);
  }
  return [...found].map(([field, message]) => ({ field, message }));
}

const LONGEST_TEXT = 500;
const LONGEST_VALUE = 300;
/** Nothing that could repeat what the player typed. */
const DIAGNOSTIC_KEYS = ['__type', 'type', 'code', 'errorCode', 'status', 'statusCode'];

/** What a report may tell of a refusal. */
export function sanitizeSignupFailureBody(body: unknown): string | Record<string, unknown> | undefined {
  if (typeof body === 'string') return body.slice(0, LONGEST_TEXT);
  if (!isRecord(body)) return undefined;
  // Of the body as a whole only the names of its keys are kept. Values follow just for the
  // diagnostic keys.
  const summary: Record<string, unknown> = { bodyKeys: Object.keys(body) };
  for (const key of DIAGNOSTIC_KEYS) {
    const value = body[key];
    // Longer texts are cut to 300 characters; objects, arrays and null under these keys are
    // dropped.
    if (typeof value === 'string') summary[key] = value.slice(0, LONGEST_VALUE);
    else if (typeof value === 'number' || typeof value === 'boolean') summary[key] = value;
  }
  return summary;
}
