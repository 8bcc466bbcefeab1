/*
 * Builds one configuration for each path in PATHS and offers two ways to find it. The fields come
 * from a table by path, and the screen id from the key in PATHS unless an exception is named. A
 * lookup by index first turns the position into a path through the caller's list of screens, then
 * goes the same way as a lookup by path.
 */
import { ID, type FieldId } from './form';
import { PATHS, SCREEN, type ScreenId, type StepPath } from './steps';
import type { ValidationRule } from './validation';

export interface StepConfig {
  id: StepPath;
  path: StepPath;
  screen?: ScreenId;
  /** In the order in which they stand. */
  fields: readonly FieldId[];
  /** Run in this order when the player goes on. */
  validators: readonly ValidationRule[];
  /** With false the step opens without a keyboard. */
  autoFocusFirstField?: boolean;
}

const NAME = [ID.FIRST_NAME, ID.LAST_NAME] as const;
const ADDRESS = [ID.ADDRESS_LINE_ONE, ID.ADDRESS_LINE_TWO, ID.CITY, ID.STATE, ID.ZIP] as const;

/**
 * A path that isn't listed here gets an empty list of fields.
 */
const fieldsOf: Partial<Record<StepPath, readonly FieldId[]>> = {
  [PATHS.CREDENTIALS]: [ID.EMAIL, ID.PASSWORD],
  [PATHS.FIND_INFO]: [ID.DOB, ID.MOBILE],
  [PATHS.ALTERNATE_VERIFY]: [ID.PASSWORD, ID.MOBILE],
  [PATHS.DETAILS]: [...NAME, ...ADDRESS],
  [PATHS.CONFIRM_IDENTITY]: [...NAME, ID.DOB, ...ADDRESS, ID.SSN],
  [PATHS.GENDER]: [ID.GENDER],
  [PATHS.ETHNICITY]: [ID.ETHNICITY],
  [PATHS.GENDER_ETHNICITY]: [ID.GENDER, ID.ETHNICITY],
  [PATHS.PR_MORE_ABOUT_YOU]: [ID.PR_RESIDENT],
  [PATHS.PR_MARITAL_STATUS]: [ID.PR_MARITAL],
};

/** Every step of the journey with its fields and its checks. */
export const screenConfigs = Object.fromEntries(
  Object.entries(PATHS).map(([key, path]): [StepPath, StepConfig] => {
    // Paths whose key in PATHS isn't the screen id to use.
    const screens: Partial<Record<StepPath, ScreenId>> = {
      [PATHS.CREDENTIALS]: SCREEN.SIGN_UP,
      [PATHS.TERMS]: SCREEN.TERMS_OF_SERVICE,
    };
    // The cast hides a mismatch from the type checker: a new key in PATHS must equal a ScreenId or
    // be given an entry above. INDEX alone has no screen.
    const screen = path === PATHS.INDEX ? undefined : (screens[path] ?? (key as ScreenId));
    return [path, { id: path, path, screen, fields: fieldsOf[path] ?? [], validators: [] }];
  }),
) as Record<StepPath, StepConfig>;

/**
 * The own-property check keeps a path such as "constructor" from finding a member inherited from
 * Object. Null, undefined, an empty text and an unknown path all give undefined.
 */
export const pathToConfig = (path: string | null | undefined): StepConfig | undefined =>
  path && Object.hasOwn(screenConfigs, path) ? screenConfigs[path as StepPath] : undefined;

/**
 * An index outside the list, such as -1 or screens.length, gives undefined and doesn't throw.
 */
export const getConfigForIndex = (index: number, screens: readonly StepPath[]): StepConfig | undefined =>
  pathToConfig(screens[index]);
