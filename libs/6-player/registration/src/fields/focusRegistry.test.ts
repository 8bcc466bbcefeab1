/*
 * Checks which registration answers a request for focus, and how long a request waits when no
 * field on display can take it.
 */
import { ID } from '@varantis/sign-up-journey/flow';
import { focusField, focusField$, registerField, takeAwaitedField, unregisterField } from './focusRegistry';

/**
 * The refs may stay null, because the registry only passes them along and asks `isShown` alone.
 */
const field = (isShown: boolean) => ({
  inputRef: { current: null },
  fieldRef: { current: null },
  isShown: () => isShown,
});

it('keeps the field of a covered step when the same field of the step above it goes', () => {
  const below = field(true);
  const above = field(true);
  registerField(ID.DOB, below);
  registerField(ID.DOB, above);
  unregisterField(ID.DOB, above);
  expect(focusField(ID.DOB, true)).toBe(true);
  // The request is still there to be read because no mounted field has taken it and set it back to
  // null.
  expect(focusField$.peek()).toEqual({ id: ID.DOB, scroll: true });
  unregisterField(ID.DOB, below);
  expect(focusField(ID.DOB, true)).toBe(false);
});

it('holds a request for a step that is about to open, and not for long', () => {
  registerField(ID.EMAIL, field(false));
  expect(focusField(ID.EMAIL, true)).toBe(false);
  expect(takeAwaitedField([ID.EMAIL, ID.PASSWORD])).toBe(ID.EMAIL);
  expect(takeAwaitedField([ID.EMAIL])).toBeNull();

  focusField(ID.EMAIL, true);
  // Well past the two seconds that a request is held. The registry compares `performance.now()`,
  // so the fake timers must move that clock too.
  jest.advanceTimersByTime(5000);
  expect(takeAwaitedField([ID.EMAIL])).toBeNull();
});
