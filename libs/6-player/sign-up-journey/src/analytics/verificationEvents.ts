/*
 * Sends the reports on how a player's identity is verified. The flow, status and location reports
 * go straight to `report` and carry just the parts that apply. The others pass through
 * `schemaEvent`, which adds the screens and the component and turns what is missing into null, so
 * their keys stay the same whatever the caller knows. Small builders such as `documentContext` and
 * `verdict` supply the groups of parameters that several reports have in common.
 */
import { getScreenNames, ScreenNames } from '../flow/screenNames';
import { getKycMethodSequence } from './kycJourney';
import { defaultComponent, orNull, ifSet, report, type Parameters } from './reportContext';
import {
  COMPONENT,
  DEFAULT_VERIFY_PAM,
  Events,
  Params as P,
  TETHERED_COMPONENT,
  verifyVersion,
  type VerifyType,
} from './vocabulary';

type Text = string | null;

/** Every value is sent, null for what is not known. `screens` replaces where the player is and was. */
function schemaEvent(
  name: string,
  parameters: Parameters = {},
  screens: { screenName?: Text; previousScreenName?: Text } = {},
): void {
  // A key in `screens` wins even when its value is undefined, which is then sent as null. Leave a
  // key out to keep the name that `getScreenNames` gives.
  const { screenName, previousScreenName } = { ...getScreenNames(), ...screens };
  // The caller's parameters come last, so one with the same key replaces the screen or the
  // component set here.
  const sent: Parameters = {
    [P.SCREEN_NAME]: screenName,
    [P.PREVIOUS_SCREEN_NAME]: previousScreenName,
    [P.COMPONENT]: defaultComponent(),
    ...parameters,
  };
  // Nulls are filled in after the merge, so an optional field that a caller left out still reaches
  // the report. Zero, false and empty lists pass unchanged: a `resendCount` of 0 is sent as 0.
  report(name, Object.fromEntries(Object.entries(sent).map(([key, value]) => [key, orNull(value)])));
}

const sequence = (): Parameters => ({ [P.KYC_METHOD_SEQUENCE]: getKycMethodSequence() });

/** Nobody's whole number leaves the app. */
const maskPhoneNumber = (phoneNumber: string | null | undefined): string | null =>
  phoneNumber?.replaceAll(/\D/g, '').slice(-4) || null;

// The road through the screens

export function trackVerificationFlow(flow: {
  verifyStep: string;
  verifyType?: VerifyType;
  component?: string;
  verifyRejectMsg?: string;
  verifyPam?: string;
}): void {
  // The defaults stand in for undefined alone. `verifyPam` may be given for any type, but is
  // reported just for a manual check.
  const { verifyType = 'tethered', verifyPam = DEFAULT_VERIFY_PAM } = flow;
  // Later parts win, so whatever `verifyVersion` returns has the last word on a key it shares with
  // the others.
  report(
    Events.VERIFICATION_FLOW,
    {
      [P.VERIFY_STEP]: flow.verifyStep,
      [P.COMPONENT]: flow.component ?? (verifyType === 'tethered' ? TETHERED_COMPONENT : COMPONENT),
    },
    ifSet({ [P.VERIFY_REJECT_MSG]: flow.verifyRejectMsg }),
    verifyType === 'manual' ? { [P.VERIFY_PAM]: verifyPam } : {},
    verifyVersion(verifyType),
  );
}

export function trackPlayerVerification(verification: {
  verifyStatus: string;
  verifyType?: VerifyType;
  verifyPam?: string;
}): void {
  // The type picks the name of the event as well as the parameters: a tethered check, which is
  // also the default, reports a status event, and the other types report `PLAYER_VERIFICATION`.
  const { verifyStatus, verifyType = 'tethered', verifyPam = DEFAULT_VERIFY_PAM } = verification;
  report(
    verifyType === 'tethered' ? Events.PLAYER_VERIFICATION_STATUS : Events.PLAYER_VERIFICATION,
    { [P.VERIFY_STATUS]: verifyStatus },
    verifyType === 'manual' ? { [P.VERIFY_PAM]: verifyPam } : {},
    verifyVersion(verifyType),
  );
}

/**
 * Gives no type, so the default applies: the tethered event, without a PAM.
 */
export const trackPlayerVerificationStatus = ({ verifyStatus }: { verifyStatus: string }): void =>
  trackPlayerVerification({ verifyStatus });

/**
 * Bypasses `schemaEvent`, so no screen names are added.
 */
export const trackLocationBeacon = ({ tetheredLocation }: { tetheredLocation: string }): void =>
  report(Events.VERIFICATION_LOCATION_BEACON, {
    [P.TETHERED_LOCATION]: tetheredLocation,
    [P.COMPONENT]: TETHERED_COMPONENT,
  });

// Phone and details

export const trackVerificationPhoneCodeSent = (sent: { phoneNumberMasked: Text; resendCount: number }): void =>
  schemaEvent(Events.VERIFICATION_PHONE_CODE_SENT, {
    [P.PHONE_NUMBER_MASKED]: maskPhoneNumber(sent.phoneNumberMasked),
    [P.RESEND_COUNT]: sent.resendCount,
  });

/**
 * A full match can pass an empty `fieldsMissing`; it is sent as an empty list, not as null.
 */
export const trackVerificationPrefillReturned = (prefill: {
  prefillStatus: 'full_match' | 'partial_match' | 'no_match';
  fieldsPopulated: string[];
  fieldsMissing: string[];
}): void =>
  schemaEvent(Events.VERIFICATION_PREFILL_RETURNED, {
    [P.PREFILL_STATUS]: prefill.prefillStatus,
    [P.FIELDS_POPULATED]: prefill.fieldsPopulated,
    [P.FIELDS_MISSING]: prefill.fieldsMissing,
  });

export const trackVerificationIdentityPartialEntry = (entry: {
  fieldsPopulated: string[];
  fieldsRequired: string[];
}): void =>
  schemaEvent(Events.VERIFICATION_IDENTITY_PARTIAL_ENTRY, {
    [P.FIELDS_POPULATED]: entry.fieldsPopulated,
    [P.FIELDS_REQUIRED]: entry.fieldsRequired,
  });

export const trackVerificationIdentityManualEntry = ({ fieldsRequired }: { fieldsRequired: string[] }): void =>
  schemaEvent(Events.VERIFICATION_IDENTITY_MANUAL_ENTRY, { [P.FIELDS_REQUIRED]: fieldsRequired });

// Documents

interface DocumentContext {
  /** Why documents are asked for; without one, because of a registration. */
  entryPoint?: string;
  /**
   * Sent in the letter case in which the caller gives it, unlike the state in
   * `registrationAttribution`, which is lowered first.
   */
  registeredState?: Text;
}

/**
 * A state that isn't given stays undefined here and becomes null in `schemaEvent`, so the result
 * is meant for that function and not for `report` directly.
 */
const documentContext = ({ entryPoint = 'registration_flow', registeredState }: DocumentContext): Parameters => ({
  [P.ENTRY_POINT]: entryPoint,
  [P.REGISTERED_STATE]: registeredState,
});

/**
 * Called without an argument, it reports the entry point "registration_flow" and a null state.
 */
export const trackVerificationDocumentStarted = (started: DocumentContext = {}): void =>
  schemaEvent(Events.VERIFICATION_DOCUMENT_STARTED, { [P.KYC_TYPE]: 'document', ...documentContext(started) });

export const trackVerificationDocumentCanceled = (canceled: DocumentContext = {}): void =>
  schemaEvent(Events.VERIFICATION_DOCUMENT_CANCELED, { [P.KYC_TYPE]: 'document', ...documentContext(canceled) });

/**
 * Carries no KYC type, unlike the other document reports. Fields that the caller leaves out, such
 * as `attemptNumber`, arrive as null.
 */
export const trackVerificationDocumentPhotoTaken = (
  photo: DocumentContext & {
    photoType?: string | null;
    attemptNumber?: number;
    result?: string;
    idTypeSelected?: Text;
  },
): void =>
  schemaEvent(Events.VERIFICATION_DOCUMENT_PHOTO_TAKEN, {
    [P.PHOTO_TYPE]: photo.photoType,
    [P.ATTEMPT_NUMBER]: photo.attemptNumber,
    [P.RESULT]: photo.result,
    [P.ID_TYPE_SELECTED]: photo.idTypeSelected,
    ...documentContext(photo),
  });

interface Verdict {
  verificationSuccess: boolean;
  kycResolutionType?: Text;
}

/**
 * A failed check must arrive as false. `orNull` lets false through, whereas `ifSet` would drop the
 * key and the failure with it.
 */
const verdict = ({ verificationSuccess, kycResolutionType }: Verdict): Parameters => ({
  [P.VERIFICATION_SUCCESS]: verificationSuccess,
  [P.KYC_RESOLUTION_TYPE]: kycResolutionType,
});

export const trackVerificationDocumentCompleted = (completed: DocumentContext & Verdict): void =>
  schemaEvent(Events.VERIFICATION_DOCUMENT_COMPLETED, {
    [P.KYC_TYPE]: 'document',
    ...verdict(completed),
    ...documentContext(completed),
  });

// Checks that the player only waits for

export const trackVerificationEkycStarted = (): void =>
  schemaEvent(Events.VERIFICATION_EKYC_STARTED, {
    ...sequence(),
    [P.KYC_TYPE]: 'ekyc',
    [P.ENTRY_POINT]: 'post_account_creation',
  });

/**
 * The sequence comes from the caller instead of `sequence()`. One who doesn't pass it gets null in
 * the report, even if `getKycMethodSequence` could name it.
 */
export const trackVerificationEkycCompleted = (completed: Verdict & { kycMethodSequence?: Text }): void =>
  schemaEvent(Events.VERIFICATION_EKYC_COMPLETED, {
    [P.KYC_METHOD_SEQUENCE]: completed.kycMethodSequence,
    [P.KYC_TYPE]: 'ekyc',
    ...verdict(completed),
  });

/** The check of the device has no screen, but counts as one. */
export const trackVerificationDeviceStarted = (): void =>
  schemaEvent(
    Events.VERIFICATION_DEVICE_STARTED,
    { ...sequence(), [P.KYC_TYPE]: 'device', [P.ENTRY_POINT]: 'registration_flow' },
    { screenName: ScreenNames.VERIFY_IDENTITY_DEVICE, previousScreenName: getScreenNames().screenName },
  );

/**
 * Mirrors the start of the check: there the device counts as the current screen, here as the
 * previous one. The current screen is left to `getScreenNames`.
 */
export const trackVerificationDeviceCompleted = (completed: Verdict): void =>
  schemaEvent(
    Events.VERIFICATION_DEVICE_COMPLETED,
    { ...sequence(), [P.KYC_TYPE]: 'device', ...verdict(completed) },
    { previousScreenName: ScreenNames.VERIFY_IDENTITY_DEVICE },
  );

export const trackVerificationManualReviewStarted = (): void =>
  schemaEvent(Events.VERIFICATION_MANUAL_REVIEW_STARTED, sequence());

export const trackVerificationManualReviewCompleted = (review: {
  verificationSuccess: boolean;
  resolutionType: 'approved' | 'rejected' | 'escalated';
  /**
   * Null and 0 stay apart in the report: null for a duration that isn't known, 0 for one of no
   * seconds.
   */
  reviewDurationS: number | null;
}): void =>
  schemaEvent(Events.VERIFICATION_MANUAL_REVIEW_COMPLETED, {
    ...sequence(),
    [P.VERIFICATION_SUCCESS]: review.verificationSuccess,
    [P.RESOLUTION_TYPE]: review.resolutionType,
    [P.REVIEW_DURATION_S]: review.reviewDurationS,
  });
