import {
  AuthStatus,
  authState,
  biometricState,
  sessionState,
  useAuthState,
  type LoginCredentials,
  type LoginMfaChallenge,
} from '@varantis/core-auth';
import { useFitToPlayGate } from '@varantis/core-auth/modals';
import { useValue } from '@varantis/state';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { BiometricLoginOutcome } from '../biometrics/biometricTypes';
import { biometricService } from '../biometrics/service';
import { useBiometricCapability } from '../biometrics/useBiometricCapability';
import { useBiometricLogin } from '../biometrics/useBiometricLogin';
import { useBiometricSettings } from '../biometrics/useBiometricSettings';

import { holdLoginLock, releaseLoginLock } from './loginLock';
import { hasPendingOfflineCsaLogin } from './offlineCsa';
import { trackLoggedIn } from './trackLoginOutcome';
import { useSaveOffer } from './useSaveOffer';

const MOST_TRIES = 2;

interface LoginBiometricsOptions {
  /** A typed login runs. */
  isLoginLoading: boolean;
  /** The screen shows an untouched form that could be sent. */
  isFormIdle: boolean;
  /** The login was right, but the player has no account in this state. */
  onWithoutSession?: () => void;
  onMfaRequired?: (challenge: LoginMfaChallenge & { credentials: LoginCredentials }) => void;
  onPostMergeReset?: (error: Error) => void;
}

const isWorthAnotherTry = (outcome: BiometricLoginOutcome) =>
  !outcome.ok && outcome.kind === 'biometric-prompt-failed' && outcome.reason === 'unknown';

function dismissAutoLogin(): void {
  biometricState.biometricAutoLoginInProgress.set(false);
  sessionState.biometricDismissedThisSession = true;
}

/** The login screen's two uses of biometrics: logging in by itself, and the offer after a typed login. */
export function useLoginBiometrics(options: LoginBiometricsOptions) {
  const { isLoginLoading, isFormIdle, onWithoutSession, onMfaRequired, onPostMergeReset } = options;
  const { isAuthenticated, status } = useAuthState();
  const isDecisionPending = useValue(biometricState.savePromptDecisionPending);
  const capability = useBiometricCapability();
  const settings = useBiometricSettings();
  const { login, isLoading } = useBiometricLogin();
  const passGate = useFitToPlayGate();
  // The player's own choice on this screen; until there is one, the switch shows the stored setting.
  const [choice, setChoice] = useState<boolean | null>(null);
  const isWanted = choice ?? settings.isEnabled;
  const saveOffer = useSaveOffer({ capability, isWanted });
  const wasAttempted = useRef(false);
  const isMounted = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      biometricState.biometricAutoLoginInProgress.set(false);
    };
  }, []);

  async function loginByItself() {
    biometricState.biometricAutoLoginInProgress.set(true);
    let outcome = await login();
    for (let tries = 1; tries < MOST_TRIES && isMounted.current && isWorthAnotherTry(outcome); tries += 1)
      outcome = await login();
    biometricState.biometricAutoLoginInProgress.set(false);

    if (outcome.ok && hasPendingOfflineCsaLogin()) {
      onWithoutSession?.();
    } else if (outcome.ok) {
      trackLoggedIn('biometric');
    } else if (!isMounted.current) {
      // Nobody is there any more to type a code or a password, or to read the app-wide dialog.
      authState.assign({ error: null });
    } else if (outcome.kind === 'mfa-required' && onMfaRequired) {
      const { mfaId, channel, reason, credentials } = outcome;
      onMfaRequired({ mfaId, channel, reason, credentials });
    } else if (outcome.kind === 'post-merge-reset' && onPostMergeReset) {
      onPostMergeReset(outcome.error);
    } else {
      dismissAutoLogin();
    }
  }

  const isDeviceReady = capability.isAvailable && capability.isEnrolled;
  const isEligible = isFormIdle && isDeviceReady && settings.isEnabled && saveOffer.hasStored;
  // The session of the last visit may still be coming back, which needs no login at all.
  const isBusy = isAuthenticated || isDecisionPending || status === AuthStatus.LOADING || isLoginLoading || isLoading;

  const start = useEffectEvent(() => {
    if (wasAttempted.current || sessionState.biometricDismissedThisSession) return;
    wasAttempted.current = true;
    passGate(() => void loginByItself(), { onDecline: dismissAutoLogin });
  });
  useEffect(() => {
    if (isEligible && !isBusy) start();
  }, [isEligible, isBusy]);

  async function handlePostLoginBiometric(username: string, password: string): Promise<void> {
    biometricState.resetCalloutPending.set(false);
    sessionState.biometricDismissedThisSession = false;
    wasAttempted.current = false;
    holdLoginLock();
    let isOffered = false;
    try {
      isOffered = await saveOffer.offer({ username, password });
    } finally {
      if (!isOffered) releaseLoginLock();
    }
  }

  function changeWanted(isOn: boolean) {
    setChoice(isOn);
    // Who switches it on wants to be asked again, whatever was answered before.
    if (isOn) void biometricService.writePromptPreference('stop_asking', 'false').catch(() => undefined);
    else if (settings.isEnabled) void biometricService.disableBiometric('user_disabled_in_settings');
  }

  return {
    capability,
    isDeviceReady,
    isWanted,
    changeWanted,
    isLoading,
    isResetNoticeDue: settings.resetCalloutPending,
    isOverlayBlocking: saveOffer.isOpen,
    saveOffer,
    handlePostLoginBiometric,
  };
}
