/** A step's path is the last segment of its address and its name in the journey's list of steps. */
export const PATHS = {
  INDEX: 'index',
  CREDENTIALS: 'credentials',
  WELCOME_OFFER_CHOICE: 'welcome-offer-choice',
  AUTHENTICATE: 'authenticate',
  DETAILS: 'details',
  TERMS: 'terms',
  PR_MORE_ABOUT_YOU: 'pr-more-about-you',
  PR_MARITAL_STATUS: 'pr-marital-status',
  GENDER: 'gender',
  ETHNICITY: 'ethnicity',
  GENDER_ETHNICITY: 'gender-ethnicity',
  VARANTIS_REWARDS_OPT_IN: 'varantis-rewards-opt-in',
  FIND_INFO: 'find-info',
  IDENTITY_REVIEW: 'identity-review',
  ALTERNATE_VERIFY: 'alternate-verify',
  CONFIRM_IDENTITY: 'confirm-identity',
  DOC_UPLOAD_INTRO: 'doc-upload-intro',
  DOC_UPLOAD_CAPTURE: 'doc-upload-capture',
  CANADA_MORE_ABOUT_YOU: 'canada-more-about-you',
  CANADA_EMPLOYMENT: 'canada-employment',
  EXISTING_NATIONAL_ID: 'existing-national-id',
  REWARDS_SIGN_UP: 'rewards-sign-up',
  REWARDS_CONFIRM_IDENTITY: 'rewards-confirm-identity',
  REWARDS_MANUAL_CONFIRM_IDENTITY: 'rewards-manual-confirm-identity',
  REWARDS_PASSWORD: 'rewards-password',
  REWARDS_TERMS: 'rewards-terms',
  REWARDS_ACCOUNT_LOADER: 'rewards-account-loader',
  REWARDS_SUCCESS: 'rewards-success',
} as const;

/**
 * The values of PATHS, not its keys: "doc-upload-intro" belongs to it, "DOC_UPLOAD_INTRO" does
 * not. A new path widens this type, and `fieldsOf` in `stepConfigs` then does not compile until
 * the path has its list of fields.
 */
export type StepPath = (typeof PATHS)[keyof typeof PATHS];

/**
 * `stepConfigs` takes a key of PATHS as a screen id, so the spelling has to agree. The exceptions
 * are SIGN_UP and TERMS_OF_SERVICE, which it assigns to the paths "credentials" and "terms", and
 * VERIFY, which it gives to no path.
 */
const SCREEN_IDS = [
  'WELCOME_OFFER_CHOICE',
  'SIGN_UP',
  'VERIFY',
  'AUTHENTICATE',
  'DETAILS',
  'TERMS_OF_SERVICE',
  'PR_MORE_ABOUT_YOU',
  'PR_MARITAL_STATUS',
  'GENDER',
  'ETHNICITY',
  'GENDER_ETHNICITY',
  'VARANTIS_REWARDS_OPT_IN',
  'FIND_INFO',
  'IDENTITY_REVIEW',
  'ALTERNATE_VERIFY',
  'CONFIRM_IDENTITY',
  'DOC_UPLOAD_INTRO',
  'DOC_UPLOAD_CAPTURE',
  'CANADA_MORE_ABOUT_YOU',
  'CANADA_EMPLOYMENT',
  'EXISTING_NATIONAL_ID',
  'REWARDS_SIGN_UP',
  'REWARDS_CONFIRM_IDENTITY',
  'REWARDS_MANUAL_CONFIRM_IDENTITY',
  'REWARDS_PASSWORD',
  'REWARDS_TERMS',
  'REWARDS_ACCOUNT_LOADER',
  'REWARDS_SUCCESS',
] as const;

/** What reports know a step by. */
export type ScreenId = (typeof SCREEN_IDS)[number];

/**
 * Maps each id to itself, so SCREEN.DETAILS is "DETAILS". The cast restores the exact keys, which
 * `Object.fromEntries` widens to plain strings.
 */
export const SCREEN = Object.fromEntries(SCREEN_IDS.map((id) => [id, id])) as { readonly [Id in ScreenId]: Id };

/** "SIGN_UP" gives "sign-up". */
export const getScreenTestId = (screen: ScreenId | '' | undefined): string =>
  (screen ?? '').toLowerCase().replaceAll('_', '-');

/**
 * Positions count from zero, so the -1 of a failed search is not the first.
 */
export const isFirstScreen = (index: number): boolean => index === 0;
