import { authState, AuthStatus, biometricState } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { trackLoginCancel } from '../analytics/loginAnalytics';
import { holdLoginNavigateAway$, suppressLoginExitAnimation$ } from './loginObservables';
import { shouldNavigateAwayAfterLogin } from './loginRules';
import { readReturnPath } from './returnPath';

type Parameters = { redirectTo?: string | string[]; dismissTo?: string | string[] };

/** Every way out of the login screen. A logged-in player leaves as soon as nothing holds the screen. */
export function useLoginExit(onLoginSuccess?: () => void) {
  const router = useRouter();
  const given = useLocalSearchParams<Parameters>();
  const [first] = useState(given);
  // A recovery of the password returns to this screen by its address alone.
  const parameters = given.redirectTo || given.dismissTo ? given : first;
  // Going back from under another page, such as the help, would close that page.
  const isOnTop = useIsFocused();
  const [isActivationDue, setIsActivationDue] = useState(false);
  const hasLeft = useRef(false);
  const mayLeave = useValue(() =>
    shouldNavigateAwayAfterLogin({
      isAuthenticated: authState.status.get() === AuthStatus.AUTHENTICATED,
      savePromptDecisionPending: biometricState.savePromptDecisionPending.get(),
      holdLoginNavigateAway: holdLoginNavigateAway$.get(),
    }),
  );

  function close() {
    // A second press while the screen goes would close the one below.
    if (hasLeft.current) return;
    hasLeft.current = true;
    const dismissTo = readReturnPath(parameters.dismissTo);
    if (dismissTo && router.canDismiss()) router.dismissTo(dismissTo);
    else if (dismissTo) router.replace(dismissTo);
    else if (router.canGoBack()) router.back();
    else router.replace('/');
  }

  const leaveLoggedIn = useEffectEvent(() => {
    if (hasLeft.current) return;
    onLoginSuccess?.();
    const redirectTo = readReturnPath(parameters.redirectTo);
    if (!redirectTo) return close();
    hasLeft.current = true;
    router.replace(redirectTo);
  });
  useEffect(() => {
    // Logged out again before the screen was gone: it is a login screen once more.
    if (!mayLeave) hasLeft.current = false;
    else if (isOnTop) leaveLoggedIn();
  }, [mayLeave, isOnTop]);
  const leaveForActivation = useEffectEvent(close);
  useEffect(() => {
    if (isActivationDue && isOnTop) leaveForActivation();
  }, [isActivationDue, isOnTop]);

  return {
    cancel() {
      if (!hasLeft.current) trackLoginCancel();
      close();
    },
    /** The activation in another state opens once this screen is gone, so nothing may delay that. */
    dismissForCsa() {
      suppressLoginExitAnimation$.set(true);
      setIsActivationDue(true);
    },
  };
}
