import { CANADIAN_REGISTRATION_REGIONS } from './regions';

const genderRequiredStates: readonly string[] = ['nj', 'ny', 'ma'];
const ethnicityRequiredStates: readonly string[] = ['ny'];
const rewardsRegistrationStates: readonly string[] = [];
const registrationDocUploadStates: readonly string[] = ['pa', 'mo'];

// Where each of these applies is the operator's decision for a state.
const rewardsOptInStates: readonly string[] = ['nv'];
const termsCheckboxStates: readonly string[] = ['ma', 'on', 'ab'];
const directMarketingStates: readonly string[] = ['ma', 'on', 'ab'];
const playerRightsStates: readonly string[] = ['ny', 'ma'];
/** A number is looked up only in the national directory of the United States. */
const noIdentityLookup: readonly string[] = ['pr', ...CANADIAN_REGISTRATION_REGIONS.map((code) => code.toLowerCase())];

type Code = string | null | undefined;
const oneOf =
  (codes: readonly string[]) =>
  (code: Code): boolean =>
    codes.includes(code ?? '');

export const requiresGender = oneOf(genderRequiredStates);
export const requiresEthnicity = oneOf(ethnicityRequiredStates);
export const requiresVarantisRewardsOptIn = oneOf(rewardsOptInStates);
export const hasTermsOfServiceCheckbox = oneOf(termsCheckboxStates);
const getHasDirectMarketing = oneOf(directMarketingStates);
export const isPlayerRightsEnabled = oneOf(playerRightsStates);
export const isProveEnabled = (code: Code): boolean => Boolean(code) && !noIdentityLookup.includes(code ?? '');
/** Whoever is looked up may always enter their details by hand instead. */
const isProveOptOutEnabled = isProveEnabled;
export const requiresPRScreens = oneOf(['pr']);
export const requiresCanadaScreens = (code: Code): boolean =>
  CANADIAN_REGISTRATION_REGIONS.includes((code ?? '').toUpperCase());
export const isRewardsRegistrationEnabled = oneOf(rewardsRegistrationStates);
const isRegistrationWithDocUploadEnabled = oneOf(registrationDocUploadStates);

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
