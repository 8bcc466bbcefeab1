/*
 * Gives each screen the name under which the form's reports list it. Screens in the table get
 * their fixed name, and the rest get one made from their id. The submit code sends the result as
 * the current step, so changing a text here changes what is reported.
 */
import { SCREEN, type ScreenId } from '@varantis/sign-up-journey/flow';

/**
 * A screen may be missing: an id such as SOME_STEP then becomes "some step". Names are not unique,
 * since three screens share "personal info1", so a name does not lead back to one screen.
 */
const NAMES: Partial<Record<ScreenId, string>> = {
  [SCREEN.SIGN_UP]: 'email',
  [SCREEN.DETAILS]: 'personal info1',
  [SCREEN.CONFIRM_IDENTITY]: 'personal info1',
  [SCREEN.IDENTITY_REVIEW]: 'personal info1',
  [SCREEN.FIND_INFO]: 'find personal info',
  [SCREEN.ALTERNATE_VERIFY]: 'prove alternate flow phone',
  [SCREEN.TERMS_OF_SERVICE]: 'terms',
  [SCREEN.VARANTIS_REWARDS_OPT_IN]: 'varantis rewards opt-in',
  [SCREEN.GENDER_ETHNICITY]: 'gender and ethnicity',
  [SCREEN.PR_MORE_ABOUT_YOU]: 'residency',
  [SCREEN.PR_MARITAL_STATUS]: 'marital status',
  [SCREEN.CANADA_MORE_ABOUT_YOU]: 'political exposure',
  [SCREEN.CANADA_EMPLOYMENT]: 'employment details',
  [SCREEN.EXISTING_NATIONAL_ID]: 'duplicate national id',
  [SCREEN.REWARDS_SIGN_UP]: 'loyalty info',
  [SCREEN.REWARDS_CONFIRM_IDENTITY]: 'personal info',
  [SCREEN.REWARDS_MANUAL_CONFIRM_IDENTITY]: 'prove manual confirm identity',
  [SCREEN.REWARDS_PASSWORD]: 'account info',
  [SCREEN.REWARDS_TERMS]: 'terms',
  [SCREEN.REWARDS_ACCOUNT_LOADER]: 'account activation loader',
};

/** What the older reports call a step. */
export const stepName = (screen: ScreenId): string => NAMES[screen] ?? screen.toLowerCase().replaceAll('_', ' ');
