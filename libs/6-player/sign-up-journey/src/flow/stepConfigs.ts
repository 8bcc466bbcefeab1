/*
 * Builds the table that gives each step path its config: the path as id, the screen id for reports
 * and the form fields. The table is made once, when the module loads, by going through PATHS,
 * taking the fields from `fieldsOf` and deriving the screen from the key. Readers come in by path,
 * or by position in a list of steps, which is turned into a path first.
 */
import { ID, type FieldId } from './form';
import { PATHS, SCREEN, type ScreenId, type StepPath } from './stepNames';

export interface StepConfig {
  id: StepPath;
  path: StepPath;
  /**
   * Undefined for the index step, which has no screen id.
   */
  screen?: ScreenId;
  /** In the order in which they stand. */
  fields: readonly FieldId[];
  /** With false the step opens without a keyboard. */
  autoFocusFirstField?: boolean;
}

const NAME = [ID.FIRST_NAME, ID.LAST_NAME] as const;
const ADDRESS = [ID.ADDRESS_LINE_ONE, ID.ADDRESS_LINE_TWO, ID.CITY, ID.STATE, ID.ZIP] as const;
/**
 * The manual rewards step spells out the same fields without ADDRESS_SEARCH, so a field added here
 * does not reach it.
 */
const IDENTITY = [...NAME, ID.DOB, ID.SSN, ID.ADDRESS_SEARCH, ...ADDRESS] as const;

/** "Next" on the keyboard, and a refusal of the account, lead to these alone. */
const fieldsOf: Record<StepPath, readonly FieldId[]> = {
  [PATHS.INDEX]: [],
  [PATHS.CREDENTIALS]: [ID.EMAIL, ID.PASSWORD],
  [PATHS.WELCOME_OFFER_CHOICE]: [],
  [PATHS.AUTHENTICATE]: [ID.DOB, ID.MOBILE],
  [PATHS.DETAILS]: IDENTITY,
  [PATHS.TERMS]: [],
  [PATHS.PR_MORE_ABOUT_YOU]: [ID.PR_RESIDENT],
  [PATHS.PR_MARITAL_STATUS]: [ID.PR_MARITAL],
  [PATHS.GENDER]: [ID.GENDER],
  [PATHS.ETHNICITY]: [ID.ETHNICITY],
  [PATHS.GENDER_ETHNICITY]: [ID.GENDER, ID.ETHNICITY],
  [PATHS.VARANTIS_REWARDS_OPT_IN]: [],
  [PATHS.FIND_INFO]: [ID.DOB, ID.MOBILE],
  [PATHS.IDENTITY_REVIEW]: [],
  [PATHS.ALTERNATE_VERIFY]: [ID.PASSWORD, ID.MOBILE],
  [PATHS.CONFIRM_IDENTITY]: IDENTITY,
  [PATHS.DOC_UPLOAD_INTRO]: [],
  [PATHS.DOC_UPLOAD_CAPTURE]: [],
  [PATHS.CANADA_MORE_ABOUT_YOU]: [ID.CANADA_PEP_HIO],
  [PATHS.CANADA_EMPLOYMENT]: [
    ID.PLAYER_CITIZENSHIP,
    ID.OCCUPATION_TYPE,
    ID.JOB_TITLE,
    ID.EMPLOYER,
    ID.EMPLOYER_PHONE,
    ID.EMPLOYER_ADDRESS,
    ID.EMPLOYER_CITY,
    ID.EMPLOYER_PROVINCE,
    ID.EMPLOYER_POSTAL_CODE,
  ],
  [PATHS.EXISTING_NATIONAL_ID]: [],
  [PATHS.REWARDS_SIGN_UP]: [],
  [PATHS.REWARDS_CONFIRM_IDENTITY]: [],
  [PATHS.REWARDS_MANUAL_CONFIRM_IDENTITY]: [...NAME, ID.DOB, ID.SSN, ...ADDRESS],
  [PATHS.REWARDS_PASSWORD]: [ID.EMAIL, ID.PASSWORD],
  [PATHS.REWARDS_TERMS]: [],
  [PATHS.REWARDS_ACCOUNT_LOADER]: [],
  [PATHS.REWARDS_SUCCESS]: [],
};

/** Every step of the journey with its fields. Their checks are in `validation`, which may ask a service. */
export const screenConfigs = Object.fromEntries(
  Object.entries(PATHS).map(([key, path]): [StepPath, StepConfig] => {
    // The steps whose key in PATHS differs from their screen id.
    const screens: Partial<Record<StepPath, ScreenId>> = {
      [PATHS.CREDENTIALS]: SCREEN.SIGN_UP,
      [PATHS.TERMS]: SCREEN.TERMS_OF_SERVICE,
    };
    // Any other key is itself the id: DETAILS gives "DETAILS". The cast silences the compiler, so
    // a new key in PATHS must also stand in SCREEN_IDS or get an entry above.
    const screen = path === PATHS.INDEX ? undefined : (screens[path] ?? (key as ScreenId));
    return [path, { id: path, path, screen, fields: fieldsOf[path] }];
  }),
) as Record<StepPath, StepConfig>;

/**
 * Null, an empty path and an unknown one give undefined. `Object.hasOwn` keeps inherited names
 * such as "constructor" from passing as steps.
 */
export const pathToConfig = (path: string | null | undefined): StepConfig | undefined =>
  path && Object.hasOwn(screenConfigs, path) ? screenConfigs[path as StepPath] : undefined;

/**
 * An index outside the list gives undefined instead of throwing, since `screens[index]` is then
 * undefined.
 */
export const getConfigForIndex = (index: number, screens: readonly StepPath[]): StepConfig | undefined =>
  pathToConfig(screens[index]);
