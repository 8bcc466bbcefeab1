import {
  authService,
  authState,
  AuthStatus,
  getLoginErrorDisplay,
  getLoginErrorFlags,
  getLoginErrorPlace,
  isLoginMfaRequired,
  parseLoginMfaChallengeFromError,
  useLogin,
  type LoginCredentials,
  type LoginErrorDisplay,
  type LoginMfaChallenge,
} from '@varantis/core-auth';
import { useFitToPlayGate } from '@varantis/core-auth/modals';
import {
  availableJurisdictions,
  isCrossStateActivationEnabled,
  useCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  LoginScreens,
  trackCtaClick,
  trackFormNext,
  trackLoginAttempted,
  trackLoginBlockedNoJurisdiction,
  trackOneTimePasscode,
  type LoginScreenName,
} from '../analytics/loginAnalytics';
import { showAlert } from './alert/alert';
import { releaseLoginLock, underLoginLock } from './loginLock';
import { unfinishedLoginUsername$ } from './loginObservables';
import { buildCredentials, isLoginJurisdictionRequired } from './loginRules';
import { LOGIN_CTA, MFA_CTA } from './loginTexts';
import { createLoginError, hasPendingOfflineCsaLogin, resolvePendingOfflineCsaAfterLogin } from './offlineCsa';
import { trackLoggedIn, trackLoginRefused } from './trackLoginOutcome';
import { useCredentialFields } from './useCredentialFields';
import { useLoginBiometrics } from './useLoginBiometrics';
import { useLoginExit } from './useLoginExit';
import { useLateFailure } from './useLateFailure';
import { useLoginMfa } from './useLoginMfa';

/** The dialog about a refused login is app-wide, but belongs to this screen. */
const closeRefusalDialog = () => void authState.assign({ error: null });

/** By now the dialog may be about a later login, on a new screen. */
function dropLateRefusal(error: Error): void {
  if (authState.error.peek() === error) closeRefusalDialog();
}

export interface LoginFlowOptions {
  onLoginSuccess?: () => void;
  /** Without it the form's banner tells that the password has expired. */
  onPasswordExpired?: () => void;
}

const CTA = { [LoginScreens.CREDENTIALS]: LOGIN_CTA, [LoginScreens.MFA]: MFA_CTA };
const postMergeDisplay = (error: Error | null) =>
  error && getLoginErrorDisplay(error).code === 'ACCOUNT_LOCKED_POST_MERGE' ? getLoginErrorDisplay(error) : null;

/** From a press of "Log In" to the moment the screen may leave. */
export function useLoginFlow({ onLoginSuccess, onPasswordExpired }: LoginFlowOptions) {
  const login = useLogin();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const exit = useLoginExit(onLoginSuccess);
  const passGate = useFitToPlayGate();
  const [step, setStep] = useState<LoginScreenName>(LoginScreens.CREDENTIALS);
  const [postMerge, setPostMerge] = useState<LoginErrorDisplay | null>(null);
  const isRunning = useRef(false);
  const isMounted = useRef(false);
  const { username, setUsername, password, setPassword } = useCredentialFields(startAnew);
  // After the fields: a user name that is filled in takes back the last error.
  useLateFailure(login.failWithError);
  const isJurisdictionRequired = isLoginJurisdictionRequired(availableJurisdictions.length, jurisdictionCode);
  const credentials = buildCredentials(username, password);

  const biometrics = useLoginBiometrics({
    isLoginLoading: login.isLoading,
    isFormIdle: step === LoginScreens.CREDENTIALS && password === '' && !isJurisdictionRequired,
    onWithoutSession: () => finishWithoutSession(LoginScreens.CREDENTIALS),
    onMfaRequired: ({ credentials: stored, ...challenge }) => enterMfa(challenge, stored),
    onPostMergeReset: (error) => setPostMerge(postMergeDisplay(error)),
  });

  const mfa = useLoginMfa({
    login,
    username,
    getCredentials: () => credentials,
    onCodeAccepted: () => finish(LoginScreens.MFA, credentials),
    onCodeRefused(error) {
      if (!isMounted.current) dropLateRefusal(error);
    },
    onChallengeGone() {
      startAnew();
      login.failWithError(
        createLoginError('This code can no longer be used', 'Log in again to get a new one.', 'MFA_PUSH_NOT_FOUND'),
      );
    },
  });

  const isLoading = login.isLoading || biometrics.isLoading;
  /**
   * For whoever leaves while a login has no answer, by whichever way: it would hold back a sign-up, and log in somebody
   * who has changed their mind.
   */
  const giveUp = useEffectEvent(() => {
    if (isLoading && authState.status.peek() === AuthStatus.LOADING) void authService.logout().catch(() => undefined);
  });

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      giveUp();
      closeRefusalDialog();
    };
  }, []);

  function enterMfa(challenge: LoginMfaChallenge, challenged: LoginCredentials) {
    login.clearError();
    // The code completes the login that was answered, whatever was typed since.
    setUsername(challenged.username);
    setPassword(challenged.password);
    mfa.start(challenge, challenged.username);
    setStep(LoginScreens.MFA);
  }

  /** After a recovery neither the last error nor an open code step belongs to what the form holds. */
  function startAnew() {
    login.clearError();
    setStep(LoginScreens.CREDENTIALS);
    mfa.end();
  }

  function passed(screenName: LoginScreenName) {
    trackFormNext({ screenName, ctaText: CTA[screenName], formStatus: 'passed' });
    if (screenName === LoginScreens.MFA) trackOneTimePasscode({ otpStatus: 'validated', screenName });
  }

  /** The credentials are right, but there is no session in this state. */
  function finishWithoutSession(screenName: LoginScreenName, used?: LoginCredentials) {
    const resolution = resolvePendingOfflineCsaAfterLogin(isCrossStateActivationEnabled(jurisdictionCode ?? undefined));
    if (resolution.action === 'dismissForCsa') {
      passed(screenName);
      unfinishedLoginUsername$.set(used?.username ?? null);
      releaseLoginLock();
      exit.dismissForCsa();
      return;
    }
    authService.clearPendingCsaLogin();
    if (screenName === LoginScreens.MFA) {
      setStep(LoginScreens.CREDENTIALS);
      mfa.end();
    }
    login.failWithError(resolution.error);
    trackFormNext({ screenName, ctaText: CTA[screenName], formStatus: 'failed' });
  }

  async function finish(screenName: LoginScreenName, used: LoginCredentials): Promise<'handed-over' | void> {
    if (hasPendingOfflineCsaLogin()) return finishWithoutSession(screenName, used);
    passed(screenName);
    trackLoggedIn('manual');
    // The lock belongs to the next step from here on; without it the screen leaves by itself.
    await biometrics.handlePostLoginBiometric(used.username, used.password).catch(releaseLoginLock);
    return 'handed-over';
  }

  function refuse(error: Error) {
    if (!isLoginMfaRequired(error)) {
      trackFormNext({ screenName: LoginScreens.CREDENTIALS, ctaText: LOGIN_CTA, formStatus: 'failed' });
    }
    trackLoginRefused(error);
    // A player who has left gets neither a dialog nor the page for an expired password.
    if (!isMounted.current) return dropLateRefusal(error);
    if (onPasswordExpired && getLoginErrorFlags(error).isPasswordExpired) {
      login.clearError();
      onPasswordExpired();
      return;
    }
    const challenge = parseLoginMfaChallengeFromError(error);
    if (challenge) enterMfa(challenge, { username, password });
    else setPostMerge(postMergeDisplay(error));
  }

  async function performLogin(): Promise<void> {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await underLoginLock(async () => {
        const result = await login.login(credentials);
        return result.ok ? finish(LoginScreens.CREDENTIALS, credentials) : refuse(result.error);
      });
    } finally {
      isRunning.current = false;
    }
  }

  function handleLogin(): void {
    // The keyboard's "go" doesn't ask the button whether it is enabled.
    if (biometrics.isOverlayBlocking || biometrics.isLoading || isRunning.current) return;
    if (isJurisdictionRequired) {
      trackLoginBlockedNoJurisdiction();
      return;
    }
    if (!credentials.username || !credentials.password.trim()) {
      showAlert('Validation Error', 'Please enter both email and password');
      return;
    }
    trackCtaClick(LOGIN_CTA, LoginScreens.CREDENTIALS);
    trackLoginAttempted('manual');
    passGate(() => void performLogin());
  }

  const { error } = login;
  return {
    step,
    username,
    setUsername,
    password,
    setPassword,
    isLoading,
    isJurisdictionRequired,
    /** Errors with a step or a window of their own are not told here as well. */
    errorDisplay: error && getLoginErrorPlace(error) === 'banner' ? getLoginErrorDisplay(error) : null,
    postMerge,
    closePostMerge: () => setPostMerge(null),
    biometrics,
    mfa,
    handleLogin,
    cancel: exit.cancel,
  };
}
