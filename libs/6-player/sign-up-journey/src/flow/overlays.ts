import type { FieldId } from './form';

interface Payloads {
  /** With `isNew` it is the one that this journey has just opened. */
  'existing-account': { field: 'email' | 'phone'; isNew?: boolean };
  'registration-inline-error': { fields: FieldId[] };
  'welcome-offer-details': { origin: 'registration' | 'success'; previewPromoCode?: string };
  'welcome-offer-invalid': { promoCode: string };
  'welcome-offer-error': { promoCode: string };
  /** The friend's code, as the link had it. */
  'raf-error': { referral: string };
}

type PlainKind =
  | 'exit-registration'
  | 'exit-verification'
  | 'internal-error'
  | 'unknown-sign-up'
  | 'existing-national-id-help'
  | 'service-down'
  | 'gaming-limits'
  | 'self-exclusion'
  | 'player-rights-details'
  | 'canada-pep-hio'
  | 'canada-employment-details'
  | 'prohibited'
  | 'account-suspended'
  | 'account-self-excluded'
  | 'account-blocked'
  | 'login-error-unverified'
  | 'device-verification-error'
  | 'prove-info'
  | 'prove-2fa'
  | 'responsible-gaming'
  | 'approval-process'
  | 'invalid-raf'
  | 'promo-code'
  | 'welcome-offer-choice-error'
  | 'claim-error'
  | 'pam-registration-mfa'
  | 'rewards-otp'
  | 'rewards-no-match'
  | 'rewards-decode-error'
  | 'rewards-signup-error'
  | 'rewards-desktop-download';

export type OverlayKind = PlainKind | keyof Payloads;

/** A request for a sheet or dialog of registration or verification. One shows at a time, the others wait. */
export type RegistrationOverlay =
  | { kind: PlainKind }
  | { [Kind in keyof Payloads]: { kind: Kind } & Payloads[Kind] }[keyof Payloads];

/** The player's session has ended, and one of these says why. */
export const FORCED_LOGOUT_OVERLAY_KINDS: ReadonlySet<OverlayKind> = new Set([
  'prohibited',
  'account-suspended',
  'account-self-excluded',
  'account-blocked',
  'login-error-unverified',
]);

const RESTRICTED = {
  prohibited: 'prohibited',
  suspended: 'account-suspended',
  'self-excluded': 'account-self-excluded',
  unknown: 'account-blocked',
} as const;

type RestrictedAccountReason = keyof typeof RESTRICTED;

export function restrictedAccountOverlay(reason: RestrictedAccountReason): RegistrationOverlay {
  if (!Object.hasOwn(RESTRICTED, reason)) throw new Error(`Unhandled restricted-account reason: ${String(reason)}`);
  return { kind: RESTRICTED[reason] };
}
