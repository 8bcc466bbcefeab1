/*
 * Gives a screen its ways out and guards the one to login. goToLogin sets a timed latch, then
 * either moves the browser to the web login or watches the login status and navigates within the
 * app. Latch and watcher are module variables, so a reset or cancel applies to every caller.
 */
import { authState, AuthStatus } from '@varantis/core-auth';
import { useRouter } from 'expo-router';
import { useMemo } from 'react';
import { flowActions, isStandAlone } from '@varantis/sign-up-journey/flow';
import { exitAfterRegistration, exitAfterRegistrationInPlace, exitToHome, nativeHomeRoute } from './exits';
import { goToPage, webLoginUrl } from './webExits';

export const DUPLICATE_ACCOUNT_ROUTES = { LOGIN: '/login', NEED_HELP: '/support/need-help' } as const;

const LATCH_MS = 1000;

let latch: ReturnType<typeof setTimeout> | undefined;
let stopWatching: (() => void) | undefined;

export function resetLoginNavigationLatch(): void {
  clearTimeout(latch);
  // goToLogin tests this variable, so stopping the timer alone would keep login blocked.
  latch = undefined;
}

export function cancelLoginExit(): void {
  stopWatching?.();
  stopWatching = undefined;
}

/** Whoever logs in instead has given up their registration; whoever comes back finds it as it was. */
function watchForLoginExit(): void {
  // Drops the former watcher first, so that repeated visits to login don't pile up listeners.
  cancelLoginExit();
  stopWatching = authState.status.onChange(({ value }) => {
    if (value !== AuthStatus.AUTHENTICATED) return;
    cancelLoginExit();
    flowActions.resetSession();
  });
}

export const loginHref = (): string => (isStandAlone() ? webLoginUrl() : DUPLICATE_ACCOUNT_ROUTES.LOGIN);

type LoginRouter = Pick<ReturnType<typeof useRouter>, 'navigate'>;

/** A second press does not open a second login. */
export function goToLogin(router: LoginRouter): void {
  if (latch) return;
  // Frees itself: a press after 400 ms is ignored, one after 1200 ms goes through.
  latch = setTimeout(resetLoginNavigationLatch, LATCH_MS);
  if (isStandAlone()) return goToPage(webLoginUrl());
  watchForLoginExit();
  router.navigate({ pathname: '/login', params: { dismissTo: nativeHomeRoute } });
}

/** The ways out of registration, for the screen at hand. */
export function useExitNavigation() {
  const router = useRouter();
  // The same object comes back until the router changes.
  return useMemo(
    () => ({
      exit: () => exitToHome(router),
      exitAfterSuccess: () => exitAfterRegistration(router),
      exitAfterSuccessInPlace: () => exitAfterRegistrationInPlace(router),
      login: () => goToLogin(router),
    }),
    [router],
  );
}
