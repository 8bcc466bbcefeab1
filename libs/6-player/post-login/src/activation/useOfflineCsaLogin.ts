/*
 * Picks up a login that left a temporary token but no session, once the login screen has closed.
 * Depending on the registrations, it either opens the activation sheet after a pause or tries at
 * once to exchange for a session. A failed exchange leads back to the login screen with the
 * username and a message filled in.
 */
import { authState, useAuthState } from '@varantis/core-auth';
import {
  isCrossStateActivationEnabled,
  toJurisdictionDisplayName,
  useCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { loginFailure$, loginPrefillUsername$, loginRouteMounted$, unfinishedLoginUsername$ } from '@varantis/login';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { exchangeOfflineCsaIdTokenForSession } from './csaService';
import { csaActions, isRegisteredInJurisdiction, readRegistrations, requiresOfflineCsaActivation } from './csaStore';

/** The login screen is gone by then. */
const PAUSE_MS = 600;

const failureFor = (isRegistered: boolean, jurisdiction: string) =>
  isRegistered
    ? { title: 'We were unable to log you in', subtext: 'Please try again.' }
    : {
        title: `You can't open an account in ${toJurisdictionDisplayName(jurisdiction)}`,
        subtext: 'Our support team can tell you why.',
      };

/**
 * Follows up a login whose password was right but that opened no session here: the player is logged in
 * by other means, offered an account, or told at the login screen why neither works.
 */
export function useOfflineCsaLogin(): void {
  const router = useRouter();
  const { csaInfo, tempAuthToken, isLoading, isAuthenticated } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const isLoginOpen = useValue(loginRouteMounted$);
  // Compared by identity, so a new csaInfo object counts as a new login even if its contents are
  // equal.
  const offeredFor = useRef<typeof csaInfo>(null);
  const isDue = tempAuthToken !== null && !isLoading && !isAuthenticated && !isLoginOpen;

  // As an effect event it can use the router without making the effect below depend on it.
  const logInWithToken = useEffectEvent(async (jurisdiction: string, isRegistered: boolean) => {
    if (!csaActions.tryBeginCompletion()) return;
    const isWanted = csaActions.markMove();
    try {
      await exchangeOfflineCsaIdTokenForSession();
    } catch {
      // Somebody may have logged in by themselves meanwhile.
      if (!isWanted() || authState.sessionToken.peek()) return;
      csaActions.forgetPendingLogin();
      loginPrefillUsername$.set(unfinishedLoginUsername$.peek());
      loginFailure$.set(failureFor(isRegistered, jurisdiction));
      // If the login screen has been opened meanwhile, it is not pushed a second time.
      if (!loginRouteMounted$.peek()) router.push('/login');
    } finally {
      if (isWanted()) csaActions.endCompletion();
    }
  });

  useEffect(() => {
    if (!isDue || !csaInfo || !jurisdictionCode || offeredFor.current === csaInfo) return undefined;
    if (!isCrossStateActivationEnabled(jurisdictionCode)) {
      // Where activation is switched off, the pending login is dropped.
      csaActions.forgetPendingLogin();
      return undefined;
    }
    csaActions.updateCsaInfo(csaInfo);
    if (!requiresOfflineCsaActivation(csaInfo, jurisdictionCode)) {
      // Marked before the exchange starts, so a rerun of the effect can't start another for the
      // same login.
      offeredFor.current = csaInfo;
      void logInWithToken(jurisdictionCode, isRegisteredInJurisdiction(readRegistrations(csaInfo), jurisdictionCode));
      return undefined;
    }
    const timer = setTimeout(() => {
      // Marked only when the timer fires: a rerun that cancels the timer leaves the offer due.
      offeredFor.current = csaInfo;
      csaActions.open(jurisdictionCode, { entryPoint: 'login' });
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [csaInfo, isDue, jurisdictionCode]);
}
