import type { OverlayKind } from '@varantis/sign-up-journey/flow';
import { verificationOverlays } from '@varantis/identity/verificationOverlays';
import type { ComponentType } from 'react';

/**
 * What draws each kind of sheet or dialog: one line each, fetched when it is first asked for. A
 * component takes no props, reads the rest of its request from `activeOverlay`, and ends with
 * `flowActions.closeOverlay()`.
 */
// oxfmt-ignore
export const catalogue: Partial<Record<OverlayKind, () => Promise<ComponentType>>> = {
  ...verificationOverlays,
  'exit-registration': async () => (await import('./exit/ExitRegistrationOverlay')).ExitRegistrationOverlay,
  'promo-code': async () => (await import('../offers/PromoCodeOverlay')).PromoCodeOverlay,
  'welcome-offer-details': async () => (await import('../offers/WelcomeOfferDetailsOverlay')).WelcomeOfferDetailsOverlay,
  'welcome-offer-invalid': async () => (await import('../offers/OfferNotices')).WelcomeOfferInvalidOverlay,
  'welcome-offer-error': async () => (await import('../offers/OfferNotices')).WelcomeOfferErrorOverlay,
  'welcome-offer-choice-error': async () => (await import('../offers/OfferNotices')).WelcomeOfferChoiceErrorOverlay,
  'claim-error': async () => (await import('../offers/OfferNotices')).ClaimErrorOverlay,
  'existing-account': async () => (await import('../existingAccount/ExistingAccountOverlay')).ExistingAccountOverlay,
  'service-down': async () => (await import('../sheets/ServiceDownOverlay')).ServiceDownOverlay,
  'gaming-limits': async () => (await import('../sheets/GamingLimitsOverlay')).GamingLimitsOverlay,
  'self-exclusion': async () => (await import('../sheets/SelfExclusionOverlay')).SelfExclusionOverlay,
  'player-rights-details': async () => (await import('../sheets/PlayerRightsDetailsSheet')).PlayerRightsDetailsSheet,
  'canada-pep-hio': async () => (await import('../sheets/CanadaPepHioErrorOverlay')).CanadaPepHioErrorOverlay,
  'canada-employment-details': async () => (await import('../sheets/CanadaEmploymentDetailsOverlay')).CanadaEmploymentDetailsOverlay,
  'responsible-gaming': async () => (await import('../terms/ResponsibleGamingOverlay')).ResponsibleGamingOverlay,
  'approval-process': async () => (await import('../sheets/ApprovalProcessSheet')).ApprovalProcessSheet,
  'invalid-raf': async () => (await import('../sheets/InvalidRafOverlay')).InvalidRafOverlay,
  'raf-error': async () => (await import('../offers/ReferralErrorOverlay')).ReferralErrorOverlay,
  'existing-national-id-help': async () => (await import('../sheets/ExistingNationalIdHelpOverlay')).ExistingNationalIdHelpOverlay,
  'registration-inline-error': async () => (await import('../signUp/RegistrationInlineErrorOverlay')).RegistrationInlineErrorOverlay,
  'internal-error': async () => (await import('../signUp/RegistrationInternalErrorOverlay')).RegistrationInternalErrorOverlay,
  'unknown-sign-up': async () => (await import('../signUp/RegistrationInternalErrorOverlay')).UnknownSignUpOverlay,
  'pam-registration-mfa': async () => (await import('../signUp/PamRegistrationMfaOverlay')).PamRegistrationMfaOverlay,
  'prove-2fa': async () => (await import('../prove/Prove2FAOverlay')).Prove2FAOverlay,
  'prove-info': async () => (await import('../prove/ProveInfoOverlay')).ProveInfoOverlay,
  'rewards-otp': async () => (await import('../rewards/RewardsOtpOverlay')).RewardsOtpOverlay,
  'rewards-no-match': async () => (await import('../rewards/RewardsNotices')).RewardsInfoNoMatchOverlay,
  'rewards-decode-error': async () => (await import('../rewards/RewardsNotices')).RewardsDecodeErrorOverlay,
  'rewards-signup-error': async () => (await import('../rewards/RewardsNotices')).RewardsSignUpErrorOverlay,
  'rewards-desktop-download': async () => (await import('../rewards/RewardsNotices')).RewardsDesktopDownloadOverlay,
};
