import type { FieldId, StepConfig, StepPath } from '@varantis/sign-up-journey/flow';

/** The first refused field that some step of the journey shows, with that step. */
export function resolveFirstErroredField(
  fields: readonly FieldId[],
  screens: readonly StepPath[],
  configs: Readonly<Record<StepPath, Pick<StepConfig, 'fields'>>>,
): { field: FieldId; screenId: StepPath } | null {
  for (const field of fields) {
    const screenId = screens.find((screen) => configs[screen].fields.includes(field));
    if (screenId) return { field, screenId };
  }
  return null;
}
