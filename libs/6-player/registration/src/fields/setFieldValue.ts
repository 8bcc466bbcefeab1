import { type FieldId, registrationFormState } from '@varantis/sign-up-journey/flow';

/** Writes a value that the player has changed: what was wrong with the old one no longer counts. */
export function setFieldValue(id: FieldId, value: string): void {
  registrationFormState.values[id].set(value);
  registrationFormState.errors[id].delete();
}
