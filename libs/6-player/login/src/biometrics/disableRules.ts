/*
 * Decides, per reason, what disableBiometric does with the credentials and whether the player gets
 * a callout.
 */
import type { BiometricDisableReason, BiometricNoticeKind } from './biometricTypes';

interface DisableRule {
  noticeKind: BiometricNoticeKind;
  /** What is stored no longer opens the account. */
  forgetsCredentials: boolean;
}

const silent: DisableRule = { noticeKind: 'silent', forgetsCredentials: true };

/**
 * Record demands an entry for each reason, so a new reason without a rule doesn't compile.
 */
export const DISABLE_RULES: Record<BiometricDisableReason, DisableRule> = {
  password_changed_in_app: silent,
  email_changed: silent,
  stale_credentials_detected: { noticeKind: 'callout_with_session_suppress', forgetsCredentials: true },
  user_disabled_in_settings: { noticeKind: 'silent', forgetsCredentials: false },
};
