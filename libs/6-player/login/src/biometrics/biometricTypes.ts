/*
 * Holds the shapes passed between the device adapter, the service and the hooks. A login outcome
 * is told apart by ok and then by kind, and extra fields such as reason or error can be read only
 * after that narrowing.
 */
import type { AuthServiceLoginError, LoginCredentials, LoginMfaChallenge } from '@varantis/core-auth';
import { z } from 'zod';

export type BiometricType = 'face' | 'fingerprint' | 'iris';

export interface BiometricCapability {
  /** The device has the hardware. */
  isAvailable: boolean;
  /**
   * Null when no single type can be named, which doesn't mean that the hardware is absent.
   */
  type: BiometricType | null;
  /** The device knows its owner's finger or face. */
  isEnrolled: boolean;
}

/**
 * Applied to what is read back from the keystore; both fields must be strings, though empty ones
 * pass.
 */
export const StoredCredentialsSchema = z.object({ username: z.string(), password: z.string() });

export type BiometricDisableReason =
  | 'password_changed_in_app'
  | 'email_changed'
  | 'stale_credentials_detected'
  | 'user_disabled_in_settings';

export type BiometricNoticeKind = 'silent' | 'callout_with_session_suppress';

export interface BiometricDisableResult {
  hadStoredCredentials: boolean;
  noticeKind: BiometricNoticeKind;
  /**
   * Whether the flag was off before the call.
   */
  alreadyDisabled: boolean;
}

export type BiometricFailureReason = 'user_dismissed' | 'hardware_error' | 'lockout' | 'unknown';

export type BiometricLoginOutcome =
  | { ok: true }
  | { ok: false; kind: 'attempt-limit-exhausted' | 'stale-credentials' | 'credentials-invalid' }
  | { ok: false; kind: 'biometric-prompt-failed'; reason: BiometricFailureReason }
  | ({ ok: false; kind: 'mfa-required'; credentials: LoginCredentials } & LoginMfaChallenge)
  | { ok: false; kind: 'post-merge-reset'; error: AuthServiceLoginError }
  | { ok: false; kind: 'other'; error: Error };
