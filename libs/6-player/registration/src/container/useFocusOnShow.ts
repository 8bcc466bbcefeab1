import { registrationFormState, type StepConfig } from '@varantis/sign-up-journey/flow';
import { useFocusEffect } from 'expo-router';
import { useCallback, type RefObject } from 'react';
import { Keyboard, Platform, TextInput, type View } from 'react-native';
import { focusField, isFieldShown, takeAwaitedField } from '../fields/focusRegistry';
import { validatorsOf } from '../validation/stepValidators';

/** The step's own way in comes first: a keyboard would push it aside. */
const FOCUS_DELAY_MS = 100;

/** Whether the player has been quicker. Taking the focus away would send what they type to another field. */
function isInUse(step: View | null): boolean {
  if (Platform.OS !== 'web') return Boolean(TextInput.State.currentlyFocusedInput());
  return (step as unknown as HTMLElement | null)?.contains(document.activeElement) ?? false;
}

/** A step opens with the focus in the first field that still has to be filled in. */
export function useFocusOnShow(config: StepConfig | undefined, step: RefObject<View | null>): void {
  useFocusEffect(
    useCallback(() => {
      Keyboard.dismiss();
      const { id, fields = [], autoFocusFirstField = true } = config ?? {};
      const values = { ...registrationFormState.values.peek() };

      const timer = setTimeout(() => {
        const wanted = takeAwaitedField(fields);
        if (wanted && focusField(wanted, true)) return;
        if (!autoFocusFirstField || isInUse(step.current)) return;
        const required = new Set(
          validatorsOf(id)
            .filter(({ optional }) => !optional)
            .map(({ field }) => field),
        );
        const shown = fields.filter(isFieldShown);
        const first = shown.find((field) => !values[field] && required.has(field)) ?? shown[0];
        // The beginning of a step stays in view.
        if (first) focusField(first, first !== fields[0] && !values[first]);
      }, FOCUS_DELAY_MS);

      return () => clearTimeout(timer);
    }, [config, step]),
  );
}
