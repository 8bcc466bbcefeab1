/*
 * Runs one biometric login: load the flag, check the attempt limit, prompt the owner, read the
 * credentials, then log in with them. Failures come back as outcomes with a kind rather than as
 * rejections, and most fire an event on the way. When the credentials are missing or refused, the
 * flow also switches biometric login off through the disable callback.
 */
import {
  authService,
  AuthServiceLoginError,
  parseLoginMfaChallengeFromError,
  sessionState,
  type LoginCredentials,
} from '@varantis/core-auth';
import { trackLoginAttempted } from '../analytics/loginAnalytics';
import type { BiometricLoginOutcome } from './biometricTypes';
import type { BiometricAdapter } from './deviceAdapter';
import { fireBiometricAnalyticsEvent as fire } from './fireBiometricAnalyticsEvent';
import type { StoredCredentials } from './storedCredentials';

const MAX_BIOMETRIC_LOGIN_ATTEMPTS = 3;

interface BiometricLogin {
  adapter: BiometricAdapter;
  credentials: StoredCredentials;
  ensureInitialized: () => Promise<void>;
  /** Switches biometric login off, because what is stored opens no account. */
  disable: () => Promise<unknown>;
}

/**
 * Anything thrown that isn't an Error is wrapped, so the outcome has a real one to hand on.
 */
function failed(error: unknown): BiometricLoginOutcome {
  const known = error instanceof Error ? error : new Error(String(error));
  fire({ name: 'biometric_login_error', error: known.message });
  return { ok: false, kind: 'other', error: known };
}

/**
 * Sorts a failed login by the code in its payload. Other kinds of error have no code and end in
 * the default branch, which keeps the credentials.
 */
async function outcomeOf(error: unknown, stored: LoginCredentials, disable: BiometricLogin['disable']) {
  const code = error instanceof AuthServiceLoginError ? error.payload?.code : undefined;
  switch (code) {
    case 'REQUIRES_MFA': {
      // An MFA demand means no failure of the credentials: they stay stored and go back to the
      // caller with the challenge. If it can't be parsed, its fields are null.
      const challenge = parseLoginMfaChallengeFromError(error) ?? { mfaId: null, channel: null, reason: null };
      return { ok: false, kind: 'mfa-required', ...challenge, credentials: stored } as const;
    }
    case 'CREDENTIALS_INVALID':
      fire({ name: 'biometric_login_credentials_invalid' });
      await disable();
      return { ok: false, kind: 'credentials-invalid' } as const;
    case 'ACCOUNT_LOCKED_POST_MERGE':
      fire({ name: 'biometric_login_post_merge_reset' });
      await disable();
      return { ok: false, kind: 'post-merge-reset', error: error as AuthServiceLoginError } as const;
    default:
      return failed(error);
  }
}

async function run({
  adapter,
  credentials,
  ensureInitialized,
  disable,
}: BiometricLogin): Promise<BiometricLoginOutcome> {
  await ensureInitialized();
  const attempts = sessionState.biometricLoginAttemptsThisSession;
  // With 0, 1 or 2 counted attempts the prompt appears; at 3 the call ends before it. A login that
  // needs MFA stays counted, since only a success below resets the number.
  if (attempts >= MAX_BIOMETRIC_LOGIN_ATTEMPTS) {
    fire({ name: 'biometric_login_exhausted', attempts });
    return { ok: false, kind: 'attempt-limit-exhausted' };
  }
  const answer = await adapter.authenticate('Sign in');
  if (!answer.success) {
    const reason = answer.error ?? 'unknown';
    fire({ name: 'biometric_login_failed', error: reason });
    return { ok: false, kind: 'biometric-prompt-failed', reason };
  }
  // Null means nothing usable is stored, so biometric login is switched off. A failing keystore
  // rejects instead and ends as 'other', with the credentials kept.
  const stored = await credentials.read();
  if (!stored) {
    fire({ name: 'biometric_login_stale_credentials' });
    await disable();
    return { ok: false, kind: 'stale-credentials' };
  }
  // Only what reaches the platform counts: a player may cancel the prompt as often as they like.
  sessionState.biometricLoginAttemptsThisSession += 1;
  trackLoginAttempted('biometric');
  try {
    await authService.login(stored);
  } catch (error) {
    return await outcomeOf(error, stored, disable);
  }
  sessionState.biometricLoginAttemptsThisSession = 0;
  sessionState.lastLoginViaBiometric = true;
  return { ok: true };
}

export async function loginWithStoredCredentials(login: BiometricLogin): Promise<BiometricLoginOutcome> {
  try {
    // The await matters: without it a rejection would bypass this catch and reach the caller.
    return await run(login);
  } catch (error) {
    console.warn('CoreAuth: Unexpected error during biometric login:', error);
    return failed(error);
  }
}
