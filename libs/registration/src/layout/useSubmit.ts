import { flowActions, getStepRoute } from '../flow/flowActions';
import { registrationFormState, type FieldId, type FieldValues } from '../flow/form';
import type { StepConfig } from '../flow/stepConfigs';
import { runValidators, type ValidationResult } from '../flow/validation';
import { validatorsOf } from '../validation/stepValidators';
import { focusField } from '../fields/focusRegistry';
import { useStepConfig } from './stepConfig';
import { useStepAction, type StepAction, type StepSubmission } from './useStepAction';

const checkedFields = ({ id, fields }: StepConfig): Set<FieldId> =>
  new Set([...fields, ...validatorsOf(id).map(({ field }) => field)]);

function showErrors(config: StepConfig, errors: FieldValues): void {
  for (const field of checkedFields(config)) {
    const message = errors[field];
    if (message === undefined) registrationFormState.errors[field].delete();
    else registrationFormState.errors[field].set(message);
  }
}

/** What was typed while a service answered counts too: the checks then run again. */
async function check(config: StepConfig, isCurrent: () => boolean): Promise<ValidationResult> {
  for (;;) {
    const values = { ...registrationFormState.values.peek() };
    const result = await runValidators(validatorsOf(config.id), values);
    const now = registrationFormState.values.peek();
    const isSame = [...checkedFields(config)].every((field) => values[field] === now[field]);
    if (isSame || !isCurrent()) return result;
  }
}

/**
 * What "Continue" does: the step's checks, then `onValid`, which for most steps leads to the next one.
 * A step whose list goes on with one tap calls `submit` itself.
 */
export function useSubmit(onValid: StepAction = flowActions.nextScreen): StepSubmission {
  const config = useStepConfig();
  return useStepAction(async (isCurrent) => {
    if (config) {
      const { isValid, errors, overlay, firstErrorField } = await check(config, isCurrent);
      if (!isCurrent()) return null;
      showErrors(config, errors);
      if (overlay) flowActions.showOverlay(overlay);
      else if (firstErrorField) focusField(firstErrorField, true);
      if (!isValid) return null;
    }
    const route = await onValid();
    // After the last step comes none: the journey gives the step itself.
    return route === getStepRoute(config?.path) ? null : route;
  });
}
