/*
 * Turns a jurisdiction code into the yes-or-no answers that shape a sign-up. Small predicates
 * answer one question each, mostly by asking `hasStateRule` for a named rule, and
 * `getJurisdictionFlags` gathers their answers in one plain object. The flow spreads that object
 * into its context, from which the steps are worked out. The object is a snapshot: another
 * jurisdiction needs a new call.
 */
import { getCurrentJurisdiction, isCanadianRegion } from '@varantis/core-jurisdiction';
import { hasStateRule } from '@varantis/core-jurisdiction/states';

const rewardsRegistrationStates: readonly string[] = [];

type Code = string | null | undefined;

export const requiresGender = (code: Code): boolean => hasStateRule(code, 'gender');
export const requiresEthnicity = (code: Code): boolean => hasStateRule(code, 'ethnicity');
export const requiresVarantisRewardsOptIn = (code: Code): boolean => hasStateRule(code, 'rewardsChoice');
export const hasTermsOfServiceCheckbox = (code: Code): boolean => hasStateRule(code, 'termsOneByOne');
export const getHasDirectMarketing = (code: Code): boolean => hasStateRule(code, 'marketingChoice');
export const isPlayerRightsEnabled = (code: Code): boolean => hasStateRule(code, 'playerRights');
/**
 * The rule names the exception, so a code without it has the lookup. A null, undefined or empty
 * code is turned down before the rule is asked, and `newJourney` then starts with `manualProve`
 * true.
 */
export const isProveEnabled = (code: Code): boolean => Boolean(code) && !hasStateRule(code, 'noIdentityLookup');
/** Whoever is looked up may always enter their details by hand instead. */
const isProveOptOutEnabled = isProveEnabled;
/**
 * The comparison is exact: "PR" in capitals gives false.
 */
export const requiresPRScreens = (code: Code): boolean => code === 'pr';
export const requiresCanadaScreens = isCanadianRegion;
export const isRewardsRegistrationEnabled = (code: Code): boolean => rewardsRegistrationStates.includes(code ?? '');
export const isRegistrationWithDocUploadEnabled = (code: Code): boolean => hasStateRule(code, 'documentsAtSignUp');

/**
 * `FlowContext` extends this, so a field added here also becomes part of the journey's context.
 */
export interface JurisdictionFlags {
  region: string | null;
  requiresGender: boolean;
  requiresEthnicity: boolean;
  /** The journey asks whether the player joins the loyalty programme. */
  requiresVarantisRewardsOptIn: boolean;
  /** One checkbox for each term, in place of one sentence. */
  hasTermsOfServiceCheckbox: boolean;
  hasDirectMarketing: boolean;
  showPlayerRights: boolean;
  /** The player's details are looked up by their phone number. */
  proveEnabled: boolean;
  proveOptOutEnabled: boolean;
  requiresPRScreens: boolean;
  requiresCanadaScreens: boolean;
  rewardsRegistrationEnabled: boolean;
  registrationWithDocUpload: boolean;
}

/**
 * Also runs with null while `getScreensForFlow` is being loaded, for its defaults, so it has to
 * work before a jurisdiction is known.
 */
export const getJurisdictionFlags = (code: string | null): JurisdictionFlags => ({
  region: code,
  requiresGender: requiresGender(code),
  requiresEthnicity: requiresEthnicity(code),
  requiresVarantisRewardsOptIn: requiresVarantisRewardsOptIn(code),
  hasTermsOfServiceCheckbox: hasTermsOfServiceCheckbox(code),
  hasDirectMarketing: getHasDirectMarketing(code),
  showPlayerRights: isPlayerRightsEnabled(code),
  proveEnabled: isProveEnabled(code),
  proveOptOutEnabled: isProveOptOutEnabled(code),
  requiresPRScreens: requiresPRScreens(code),
  requiresCanadaScreens: requiresCanadaScreens(code),
  rewardsRegistrationEnabled: isRewardsRegistrationEnabled(code),
  registrationWithDocUpload: isRegistrationWithDocUploadEnabled(code),
});

export const getRegionJurisdictionFlags = (): JurisdictionFlags =>
  getJurisdictionFlags(getCurrentJurisdiction()?.jurisdictionCode ?? null);
