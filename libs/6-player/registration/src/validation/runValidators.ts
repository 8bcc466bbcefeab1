import type { FieldId, FieldValues, RegistrationOverlay } from '@varantis/sign-up-journey/flow';

export interface CheckResult {
  isValid: boolean;
  message?: string;
  overlay?: RegistrationOverlay;
  /** The value belongs to an account already. */
  isDuplicate?: boolean;
}

export interface ValidationRule {
  field: FieldId;
  check: (value: string | undefined) => CheckResult | Promise<CheckResult>;
  /** An empty value is fine. */
  optional?: boolean;
  /** The rule counts only while this is true. */
  conditional?: () => boolean;
}

export interface ValidationResult {
  isValid: boolean;
  errors: FieldValues;
  firstErrorField?: FieldId;
  overlay?: RegistrationOverlay;
  duplicateFields?: FieldId[];
}

/** One after another, and one message for each field: the first that fails. */
export async function runValidators(rules: readonly ValidationRule[], values: FieldValues): Promise<ValidationResult> {
  const result: ValidationResult = { isValid: true, errors: {} };
  for (const { field, check, optional, conditional } of rules) {
    const value = values[field];
    if (result.errors[field] !== undefined || (optional && !value) || conditional?.() === false) continue;
    const { isValid, message, overlay, isDuplicate } = await check(value);
    if (isValid) continue;
    result.isValid = false;
    if (message !== undefined) {
      result.firstErrorField ??= field;
      result.errors[field] = message;
    }
    result.overlay ??= overlay;
    if (isDuplicate) result.duplicateFields = [...(result.duplicateFields ?? []), field];
  }
  return result;
}
