/*
 * Carries a looked-up profile into the registration form and picks the route that follows.
 * `applyProfile` converts the profile, classifies how complete it is, reports that, and then fills
 * the form. A complete profile goes straight on, a partial one marks the gaps, and an empty one
 * leaves the player to type. What was filled in is also remembered in `registrationMfa$.found`, so
 * that `forgetFoundDetails` can take it out before a look-up for another entry.
 */
import { cleanPostalCode } from '@varantis/account-flow/address';
import {
  trackVerificationIdentityManualEntry,
  trackVerificationIdentityPartialEntry,
  trackVerificationPrefillReturned,
} from '@varantis/sign-up-journey/analytics';
import {
  type FieldId,
  type FieldValues,
  flowActions,
  ID,
  PATHS,
  registrationFormState,
  registrationMfa$,
} from '@varantis/sign-up-journey/flow';
import { batch } from '@varantis/state';
import {
  buildMissingFieldsList,
  classifyProfile,
  type Completeness,
  REQUIRED_FIELDS,
  schemaFieldName,
} from '../fields/profileFields';
import { runValidators } from '../validation/runValidators';
import { validatorsOf } from '../validation/stepValidators';
import type { ValidatedProfile } from './proveApi';

export const MISSING = "We couldn't find some required information";

export function toFormValues({ firstName, lastName, addresses, last4 }: ValidatedProfile): FieldValues {
  // The first address counts as home, and further ones are ignored.
  const home = addresses?.[0];
  const found: Partial<Record<FieldId, string | null>> = {
    [ID.FIRST_NAME]: firstName,
    [ID.LAST_NAME]: lastName,
    [ID.ADDRESS_LINE_ONE]: home?.address,
    [ID.ADDRESS_LINE_TWO]: home?.extendedAddress,
    [ID.CITY]: home?.city,
    [ID.STATE]: home?.region,
    [ID.ZIP]: home?.postalCode && cleanPostalCode(home.postalCode),
    [ID.SSN]: last4,
  };
  // Blank values are dropped, so assigning the result cannot overwrite a typed field with nothing.
  // A city of '  ' leaves no key at all.
  return Object.fromEntries(Object.entries(found).filter(([, value]) => value?.trim()));
}

const PREFILL_STATUS = { complete: 'full_match', partial: 'partial_match', empty: 'no_match' } as const;

function emitPrefillSchemaEvents(completeness: Completeness, missing: readonly FieldId[]): void {
  const fieldsMissing = missing.map(schemaFieldName);
  // The required fields split into two groups: whatever is not missing is reported as populated.
  const fieldsPopulated = REQUIRED_FIELDS.filter((id) => !missing.includes(id)).map(schemaFieldName);
  trackVerificationPrefillReturned({ prefillStatus: PREFILL_STATUS[completeness], fieldsPopulated, fieldsMissing });
  if (completeness === 'partial') {
    trackVerificationIdentityPartialEntry({ fieldsPopulated, fieldsRequired: fieldsMissing });
  } else if (completeness === 'empty') trackVerificationIdentityManualEntry({ fieldsRequired: fieldsMissing });
}

/** The details of one number's owner are not those of the next. What the player has typed stays. */
export function forgetFoundDetails(): void {
  // Read with `peek`, since this is a one-time clean-up and must not subscribe to the store.
  for (const [id, value] of Object.entries(registrationMfa$.found.peek())) {
    const field = registrationFormState.values[id as FieldId];
    // A field is cleared while it still holds the value that was filled in. If 'Ann' was found and
    // the player changed it to 'Anna', 'Anna' stays.
    if (field.peek() === value) field.delete();
  }
  // Emptied afterwards, so a second call has nothing left to remove.
  registrationMfa$.found.set({});
}

/** The step for the details takes the place of every other one that has them. */
function askForDetails(): void {
  // Both flags are set before the callers ask `nextScreen` for the route.
  flowActions.setManualProve(false);
  flowActions.setManualProveConfirmIdentity(true);
}

/** The player completes their details themselves. Returns the route of the step that follows. */
export function goOnByHand(): string {
  askForDetails();
  flowActions.showFieldErrorNotice({
    type: 'alert',
    message: MISSING,
    subMessage: 'Please fill out your information below',
    icon: 'icon_ui_warning',
  });
  return flowActions.nextScreen();
}

/** Marks what the player still has to enter, with a way to each field. */
async function goOnWithMissing(missing: readonly FieldId[]): Promise<string> {
  // Runs on the values already in the form, so `applyProfile` must have assigned the found details
  // before this.
  const { errors } = await runValidators(validatorsOf(PATHS.DETAILS), { ...registrationFormState.values.peek() });
  // A missing field that passes validation is not marked, for instance one the player had typed
  // earlier.
  const marked = missing.filter((id) => errors[id]);
  // Batched, so that observers see the errors arrive together.
  batch(() => marked.forEach((id) => registrationFormState.errors[id].set(errors[id]!)));
  askForDetails();
  flowActions.showFieldErrorNotice({
    type: 'error',
    message: MISSING,
    fields: buildMissingFieldsList(marked),
    icon: 'icon_ui_error',
  });
  return flowActions.nextScreen();
}

/** Fills in what is known about the player. Returns the route of the step that follows. */
export async function applyProfile(profile: ValidatedProfile | null | undefined): Promise<string> {
  const found = profile ? toFormValues(profile) : {};
  const hasFound = Object.keys(found).length > 0;
  // The profile has no birthday, so the one from the form is added before classifying. When
  // nothing was found the object stays empty, and the birthday alone does not pass for a partial
  // match.
  const identity = hasFound ? { ...found, [ID.DOB]: registrationFormState.values[ID.DOB].peek() } : {};
  const { completeness, missingFields } = classifyProfile(identity);
  emitPrefillSchemaEvents(completeness, missingFields);
  registrationFormState.values.assign(found);
  // Holds the found values without the birthday, which therefore survives `forgetFoundDetails`.
  registrationMfa$.found.set(found);
  if (completeness === 'empty') return goOnByHand();
  if (completeness === 'partial') return goOnWithMissing(missingFields);
  // A notice from an earlier, incomplete look-up would otherwise stay on screen.
  flowActions.clearFieldErrorNotice();
  return flowActions.nextScreen();
}
