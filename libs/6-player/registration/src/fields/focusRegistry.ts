import type { FieldId } from '@varantis/sign-up-journey/flow';
import { observable } from '@varantis/state';
import type { InputHandle } from '@varantis/ui/Input';
import type { RefObject } from 'react';
import type { View } from 'react-native';

interface FieldRegistration {
  inputRef: RefObject<InputHandle | null>;
  fieldRef: RefObject<View | null>;
  /** False while another step covers the field's own. */
  isShown: () => boolean;
}

interface FocusRequest {
  id: FieldId;
  scroll: boolean;
}

/** Time for the step of a field to open. */
const WAIT_FOR_STEP_MS = 2000;

/** Covered steps stay mounted, and two steps may ask for the same thing: the latest comes last. */
const registrations = new Map<FieldId, FieldRegistration[]>();

let awaited: (FocusRequest & { until: number }) | null = null;

/** The field that takes a request sets it back to null. */
export const focusField$ = observable<FocusRequest | null>(null);

export function registerField(id: FieldId, registration: FieldRegistration): void {
  registrations.set(id, [...(registrations.get(id) ?? []), registration]);
}

/** Takes back one's own registration alone. */
export function unregisterField(id: FieldId, registration: FieldRegistration): void {
  const rest = (registrations.get(id) ?? []).filter((other) => other !== registration);
  if (rest.length > 0) registrations.set(id, rest);
  else registrations.delete(id);
}

export const isFieldShown = (id: FieldId): boolean => (registrations.get(id) ?? []).some(({ isShown }) => isShown());

/**
 * True when the field is there to take the focus. One whose step is about to open gets it then, in
 * place of the step's first field.
 */
export function focusField(id: FieldId, scroll: boolean): boolean {
  if (isFieldShown(id)) {
    awaited = null;
    focusField$.set({ id, scroll });
    return true;
  }
  awaited = { id, scroll, until: performance.now() + WAIT_FOR_STEP_MS };
  return false;
}

/** For a step that opens: the field that it was opened for, if any. */
export function takeAwaitedField(fields: readonly FieldId[]): FieldId | null {
  const wanted = awaited;
  awaited = null;
  return wanted && wanted.until >= performance.now() && fields.includes(wanted.id) ? wanted.id : null;
}
