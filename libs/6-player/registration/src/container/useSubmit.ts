import {
  ctaId,
  getFlowPosition,
  trackFormNext,
  trackFormStepField,
  trackRegistrationFormContinued,
} from '@varantis/sign-up-journey/analytics';
import {
  type FieldId,
  type FieldValues,
  flowActions,
  getScreenNames,
  getStepRoute,
  registrationFormState,
  type StepConfig,
} from '@varantis/sign-up-journey/flow';
import { type StepAction, type StepSubmission, useStepAction } from '@varantis/sign-up-journey/views';
import { Platform } from 'react-native';
import { focusField } from '../fields/focusRegistry';
import { fieldName } from '../fields/profileFields';
import { useStepConfig } from '../fields/stepConfig';
import { runValidators, type ValidationResult } from '../validation/runValidators';
import { validatorsOf } from '../validation/stepValidators';
import { stepName } from './stepName';

const checkedFields = ({ id, fields }: StepConfig): Set<FieldId> =>
  new Set([...fields, ...validatorsOf(id).map(({ field }) => field)]);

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

function writeErrors(config: StepConfig, errors: FieldValues): void {
  for (const field of checkedFields(config)) {
    const message = errors[field];
    if (message === undefined) registrationFormState.errors[field].delete();
    else registrationFormState.errors[field].set(message);
  }
}

function showProblems(config: StepConfig, { errors, overlay, firstErrorField }: ValidationResult): void {
  writeErrors(config, errors);
  // In a browser the focus goes back there when the overlay closes. On a phone it would bring up the keyboard.
  if (firstErrorField && (!overlay || Platform.OS === 'web')) focusField(firstErrorField, true);
  if (overlay) flowActions.showOverlay(overlay);
}

function report(config: StepConfig, { isValid, errors }: ValidationResult, ctaText: string | undefined): void {
  const currentStep = config.screen ? stepName(config.screen) : config.id;
  const formStatus = isValid ? 'passed' : 'failed';
  for (const [id, fieldMessage] of Object.entries(errors)) {
    trackFormStepField({ fieldName: fieldName(id as FieldId), fieldStatus: formStatus, fieldMessage, currentStep });
  }
  trackFormNext({ currentStep, formStatus, ctaText });
  if (!isValid) return;
  const { screenName } = getScreenNames();
  trackRegistrationFormContinued({
    currentStep,
    screenName,
    ...getFlowPosition(),
    ctaText,
    ctaId: ctaId(ctaText),
    formStatus,
  });
}

/**
 * What "Continue" does: the step's checks, then `onValid`, which for most steps leads to the next one.
 * A step whose list goes on with one tap calls `submit` itself.
 */
export function useSubmit(onValid: StepAction = flowActions.nextScreen, ctaText?: string): StepSubmission {
  const config = useStepConfig();
  return useStepAction(async (isCurrent) => {
    if (config) {
      const result = await check(config, isCurrent);
      if (!isCurrent()) return null;
      showProblems(config, result);
      report(config, result, ctaText);
      if (!result.isValid) return null;
    }
    const route = await onValid();
    // After the last step comes none: the journey gives the step itself.
    return route === getStepRoute(config?.path) ? null : route;
  });
}
