/*
 * Ties the path of a registration step to the rules that its fields must pass, in the order in
 * which they run. The lists for single fields are put together once, when the module loads, and
 * then joined into those of the steps. `validatorsOf` gives out the list of one step, in the form
 * that `runValidators` takes. Since the runner skips a field that already has a message, the order
 * within a list decides what the player reads.
 */
import { passwordRules } from '@varantis/account-flow/password';
import {
  type FieldId,
  ID,
  PATHS,
  registrationFlowState,
  requiresCanadaScreens,
  type StepPath,
} from '@varantis/sign-up-journey/flow';
import {
  checkEmailFormat,
  checkEmployerPhone,
  checkLastFour,
  checkMinMaxLength,
  checkName,
  checkNotPOBox,
  checkPasswordText,
  checkPasswordWithCapital,
  checkPasswordWithNumbers,
  checkPostalCode,
  checkRequired,
  checkValidBirthday,
  checkValidCharsIncludingOthers,
  checkValidPhoneNumber,
} from './checks';
import { checkLoqateEmail } from './checkLoqateEmail';
import { checkUniqueness } from './checkUniqueness';
import type { ValidationRule } from './runValidators';

/**
 * Stays a function because the lists below are built at load: a constant would freeze the region
 * known at that moment.
 */
const isCanadian = () => requiresCanadaScreens(registrationFlowState.context.region.peek());
/**
 * Gives back a copy, so the rule passed in stays mandatory. A value that isn't empty is still
 * checked.
 */
const optional = (rule: ValidationRule): ValidationRule => ({ ...rule, optional: true });

/**
 * The order matters: once a rule has left a message, the later ones are skipped, so uniqueness is
 * looked up last.
 */
const email = [
  checkRequired('Enter your email address')(ID.EMAIL),
  checkEmailFormat(ID.EMAIL),
  checkLoqateEmail(),
  checkUniqueness(ID.EMAIL),
];
/**
 * The bounds come from the account flow, so the two can't drift apart. There is no rule of its own
 * for an empty password: these four run on it, as none is optional.
 */
const password = [
  checkPasswordText(ID.PASSWORD),
  checkMinMaxLength({ min: passwordRules.minimumCharacters, max: passwordRules.maximumCharacters })(ID.PASSWORD),
  checkPasswordWithNumbers({ min: passwordRules.minimumNumbers })(ID.PASSWORD),
  checkPasswordWithCapital({ min: passwordRules.minimumUpperCaseLetters })(ID.PASSWORD),
];
const mobile = [
  checkRequired('Enter a valid 10-digit mobile number')(ID.MOBILE),
  checkValidPhoneNumber(ID.MOBILE),
  checkUniqueness(ID.MOBILE),
];

const nameRules = (field: FieldId, label: string) => [
  checkRequired(`Enter your ${label}`)(field),
  checkMinMaxLength({ min: 1, max: 50 })(field),
  checkName(field),
];
const name = [...nameRules(ID.FIRST_NAME, 'first name'), ...nameRules(ID.LAST_NAME, 'last name')];

/** What stands in the lines of an address besides letters and digits. */
const inAddress = checkValidCharsIncludingOthers({ otherChars: ` .,'’#/&()-` });
/**
 * The texts for state and zip are functions, so that their wording needn't be settled while the
 * list is built.
 */
const address = (fields: Record<'line1' | 'line2' | 'city' | 'state' | 'zip', FieldId>) => [
  checkRequired('Enter your street address')(fields.line1),
  inAddress(fields.line1),
  checkNotPOBox(fields.line1),
  optional(inAddress(fields.line2)),
  optional(checkNotPOBox(fields.line2)),
  checkRequired('Enter your city')(fields.city),
  inAddress(fields.city),
  checkRequired(() => `Please enter a valid ${isCanadian() ? 'province' : 'state'}`)(fields.state),
  checkRequired(() => `Enter your ${isCanadian() ? 'postal' : 'zip'} code`)(fields.zip),
  checkPostalCode(isCanadian)(fields.zip),
];
const home = address({
  line1: ID.ADDRESS_LINE_ONE,
  line2: ID.ADDRESS_LINE_TWO,
  city: ID.CITY,
  state: ID.STATE,
  zip: ID.ZIP,
});
/**
 * `firstErrorField` is the first field in this order that fails with a message, so moving a group
 * changes which field that is.
 */
const identity = [
  ...name,
  checkValidBirthday(ID.DOB),
  ...[checkRequired('Enter the last 4 digits')(ID.SSN), checkLastFour(ID.SSN)].map((rule) => ({
    ...rule,
    // Canada has no such number.
    conditional: () => !isCanadian(),
  })),
  ...home,
];
const choice = (field: FieldId, message: string) => checkRequired(message)(field);
const gender = choice(ID.GENDER, 'Please select a valid gender');
const ethnicity = choice(ID.ETHNICITY, 'Please select an answer');

/**
 * A path without an entry gets an empty list from `validatorsOf`, and `runValidators` then reports
 * it as valid. The three identity steps share one array, so a change to it reaches them all. The
 * condition on the password is put on copies, which leaves it unconditional in the other steps.
 */
const rules: Partial<Record<StepPath, readonly ValidationRule[]>> = {
  [PATHS.CREDENTIALS]: [
    ...email,
    // Without the look-up of a number, the password is asked for together with the number.
    ...password.map((rule) => ({ ...rule, conditional: () => registrationFlowState.context.proveEnabled.peek() })),
  ],
  [PATHS.AUTHENTICATE]: [checkValidBirthday(ID.DOB), ...mobile],
  [PATHS.FIND_INFO]: [checkValidBirthday(ID.DOB), ...mobile],
  [PATHS.ALTERNATE_VERIFY]: [...password, ...mobile],
  [PATHS.DETAILS]: identity,
  [PATHS.CONFIRM_IDENTITY]: identity,
  [PATHS.REWARDS_MANUAL_CONFIRM_IDENTITY]: identity,
  [PATHS.REWARDS_PASSWORD]: [...email, ...password],
  [PATHS.GENDER]: [gender],
  [PATHS.ETHNICITY]: [ethnicity],
  [PATHS.GENDER_ETHNICITY]: [gender, ethnicity],
  [PATHS.PR_MORE_ABOUT_YOU]: [choice(ID.PR_RESIDENT, 'Please select an answer')],
  [PATHS.PR_MARITAL_STATUS]: [choice(ID.PR_MARITAL, 'Please select an answer')],
  [PATHS.CANADA_MORE_ABOUT_YOU]: [choice(ID.CANADA_PEP_HIO, 'Please select an answer')],
  [PATHS.CANADA_EMPLOYMENT]: [
    choice(ID.PLAYER_CITIZENSHIP, 'Please select an answer'),
    choice(ID.OCCUPATION_TYPE, 'Please select an answer'),
    optional(checkEmployerPhone(ID.EMPLOYER_PHONE)),
    optional(checkPostalCode(() => true)(ID.EMPLOYER_POSTAL_CODE)),
  ],
};

/** Run in this order when the player goes on from a step. */
export const validatorsOf = (path: StepPath | undefined): readonly ValidationRule[] => (path && rules[path]) ?? [];
