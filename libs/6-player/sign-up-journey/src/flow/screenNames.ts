/*
 * Finds the name that reports use for what the player has in front, and remembers the last two
 * names. The lookup asks the overlay first, then the document capture, then the screen, and gives
 * null where its table has no name. The current and previous name live in module variables that
 * all callers share. Lookup and memory are not linked here: a caller has to pass the resolved name
 * to `setCurrentScreenName` before `getScreenNames` can return it.
 */
import type { OverlayKind } from './overlays';
import { SCREEN, type ScreenId } from './stepNames';

/** What reports call the screens of registration and verification. */
export const ScreenNames = {
  OFFER_CHOICE: 'offer_choice',
  OFFER_DETAILS: 'offer_details',
  EMAIL_PASSWORD: 'email_password',
  EMAIL: 'email',
  DOB_PHONE: 'dob_phone',
  PASSWORD_PHONE: 'password_phone',
  MFA_OTP: 'mfa_otp',
  CONSENT: 'consent',
  PREFILL_CONFIRMATION: 'prefill_confirmation',
  PERSONAL_DETAILS: 'personal_details',
  EMPLOYMENT_DETAILS: 'employment_details',
  POLITICAL_EXPOSURE: 'political_exposure',
  GENDER_ATTESTATION: 'gender_attestation',
  GENDER_ETHNICITY_OPTIN: 'gender_ethnicity_optin',
  RESIDENCY_STATUS: 'residency_status',
  DOCUMENT_INSTRUCTIONS: 'document_instructions',
  DOCUMENT_TYPE_SELECTION: 'document_type_selection',
  DOCUMENT_CAPTURE_FRONT: 'document_capture_front',
  DOCUMENT_CAPTURE_BACK: 'document_capture_back',
  SELFIE_CAPTURE: 'selfie_capture',
  TERMS_OF_SERVICE: 'terms_of_service',
  VARANTIS_REWARDS_OPTIN: 'varantis_rewards_optin',
  ACCOUNT_ACTIVATION: 'account_activation',
  MARITAL_STATUS: 'marital_status',
  VERIFY_IDENTITY_DEVICE: 'verify_identity_device',
} as const;

type ScreenName = (typeof ScreenNames)[keyof typeof ScreenNames];

/**
 * An overlay that is not listed leaves the name to what lies beneath it.
 */
const byOverlay: Partial<Record<OverlayKind, ScreenName>> = {
  'prove-2fa': ScreenNames.MFA_OTP,
  'pam-registration-mfa': ScreenNames.MFA_OTP,
  'rewards-otp': ScreenNames.MFA_OTP,
  'welcome-offer-details': ScreenNames.OFFER_DETAILS,
};

/**
 * Screens may share a name: FIND_INFO and VERIFY both give "dob_phone". SIGN_UP is absent because
 * its name depends on `proveEnabled`.
 */
const byScreen: Partial<Record<ScreenId, ScreenName>> = {
  [SCREEN.WELCOME_OFFER_CHOICE]: ScreenNames.OFFER_CHOICE,
  [SCREEN.FIND_INFO]: ScreenNames.DOB_PHONE,
  [SCREEN.VERIFY]: ScreenNames.DOB_PHONE,
  [SCREEN.ALTERNATE_VERIFY]: ScreenNames.PASSWORD_PHONE,
  [SCREEN.IDENTITY_REVIEW]: ScreenNames.PREFILL_CONFIRMATION,
  [SCREEN.DETAILS]: ScreenNames.PERSONAL_DETAILS,
  [SCREEN.CONFIRM_IDENTITY]: ScreenNames.PERSONAL_DETAILS,
  [SCREEN.CANADA_EMPLOYMENT]: ScreenNames.EMPLOYMENT_DETAILS,
  [SCREEN.CANADA_MORE_ABOUT_YOU]: ScreenNames.POLITICAL_EXPOSURE,
  [SCREEN.GENDER]: ScreenNames.GENDER_ATTESTATION,
  [SCREEN.ETHNICITY]: ScreenNames.GENDER_ETHNICITY_OPTIN,
  [SCREEN.GENDER_ETHNICITY]: ScreenNames.GENDER_ETHNICITY_OPTIN,
  [SCREEN.PR_MORE_ABOUT_YOU]: ScreenNames.RESIDENCY_STATUS,
  [SCREEN.PR_MARITAL_STATUS]: ScreenNames.MARITAL_STATUS,
  [SCREEN.DOC_UPLOAD_INTRO]: ScreenNames.DOCUMENT_INSTRUCTIONS,
  [SCREEN.TERMS_OF_SERVICE]: ScreenNames.TERMS_OF_SERVICE,
  [SCREEN.VARANTIS_REWARDS_OPT_IN]: ScreenNames.VARANTIS_REWARDS_OPTIN,
};

type CaptureStep = 'instructions' | 'consent' | 'selection' | 'capture';

/**
 * "capture" has no entry, as its name depends on the phase.
 */
const byCaptureStep: Partial<Record<CaptureStep, ScreenName>> = {
  instructions: ScreenNames.DOCUMENT_INSTRUCTIONS,
  consent: ScreenNames.CONSENT,
  selection: ScreenNames.DOCUMENT_TYPE_SELECTION,
};

/**
 * A Map because the phase can be any string: a plain object would also answer to inherited keys
 * such as "constructor".
 */
const byPhase = new Map<string, ScreenName>([
  ['front', ScreenNames.DOCUMENT_CAPTURE_FRONT],
  ['back', ScreenNames.DOCUMENT_CAPTURE_BACK],
  ['selfie', ScreenNames.SELFIE_CAPTURE],
]);

interface ScreenNameQuestion {
  screen?: ScreenId;
  overlay?: OverlayKind | null;
  capturePhase?: string;
  captureStep?: CaptureStep;
  proveEnabled?: boolean;
}

/**
 * On the screen DETAILS, the overlay "prove-2fa" gives "mfa_otp", while "exit-registration" has no
 * name and leaves "personal_details".
 */
export function resolveScreenName(question: ScreenNameQuestion): ScreenName | null {
  const { screen, overlay, capturePhase, captureStep, proveEnabled = false } = question;
  const overlaid = overlay && byOverlay[overlay];
  if (overlaid) return overlaid;
  // Without a phase the front is meant. An unknown phase gives null and does not fall back to the
  // screen, and neither does a capture step without a name.
  if (captureStep === 'capture') return byPhase.get(capturePhase ?? 'front') ?? null;
  if (captureStep) return byCaptureStep[captureStep] ?? null;
  if (!screen) return null;
  if (screen === SCREEN.SIGN_UP) return proveEnabled ? ScreenNames.EMAIL_PASSWORD : ScreenNames.EMAIL;
  return byScreen[screen] ?? null;
}

let screenName: ScreenName | null = null;
/**
 * Null until a second, different name has been set.
 */
let previousScreenName: ScreenName | null = null;

/** A screen without a name leaves the last one in place. */
export function setCurrentScreenName(name: ScreenName | null): void {
  // A repeated name must stop here too, or the previous name would become equal to the current
  // one: "email", "consent", "consent" leaves "consent" with "email" before it.
  if (!name || name === screenName) return;
  // Has to come before the next line, which overwrites the name that is saved here.
  previousScreenName = screenName;
  screenName = name;
}

/**
 * Each call returns a new object with the names of that moment; later changes do not show in it.
 */
export const getScreenNames = (): { screenName: ScreenName | null; previousScreenName: ScreenName | null } => ({
  screenName,
  previousScreenName,
});

/**
 * Clears both, so that the first name set afterwards has no previous one.
 */
export function resetScreenNames(): void {
  screenName = null;
  previousScreenName = null;
}
