import { authState, AuthStatus } from '@varantis/core-auth';
import { ROUTES } from '@varantis/sportsbook-shared';
import type { useRouter } from 'expo-router';
import { clearRegistrationAttribution } from '@varantis/sign-up-journey/attribution';
import { flowActions, isStandAlone, kyc$ } from '@varantis/sign-up-journey/flow';
import { returnToActions } from '../success/verifiedSuccess';
import {
  appDownloadLoginLink,
  goToPage,
  isMobileBrowser,
  leaveSite,
  openPackage,
  openPage,
  redirectToWebHome,
  redirectToWebHomeInPlace,
  webLoginUrl,
} from './webExits';

export type ExitRouter = Pick<ReturnType<typeof useRouter>, 'dismissTo' | 'replace'>;

export const nativeHomeRoute = ROUTES.HOME.path();

/** Closes the journey's pages, so that no way back leads into them. */
const returnTo = (router: ExitRouter, path: string): void => router.dismissTo(path);

/** The journey stays as it is. */
export const dismissToHome = (router: ExitRouter): void =>
  isStandAlone() ? redirectToWebHomeInPlace() : returnTo(router, nativeHomeRoute);

function endJourney(): void {
  // Whoever leaves with an account has used up the link that brought them: the next one is not credited to it.
  if (authState.status.peek() === AuthStatus.AUTHENTICATED) void clearRegistrationAttribution();
  flowActions.resetSession();
}

export function exitToHome(router: ExitRouter): void {
  if (isStandAlone()) return redirectToWebHome();
  endJourney();
  dismissToHome(router);
}

/** Verification ends here too, for players who have long been at home in their browser. */
const isInvitedToApp = (): boolean => isMobileBrowser() && kyc$.entryContext.peek() === 'registration';

export function exitAfterRegistrationInPlace(router: ExitRouter): void {
  if (isStandAlone()) leaveSite(isMobileBrowser() ? appDownloadLoginLink() : webLoginUrl());
  else if (isInvitedToApp() && !openPackage()) goToPage(appDownloadLoginLink());
  else exitToHome(router);
}

/** Back to where the player was when the success screen came in between. */
export function exitAfterRegistration(router: ExitRouter): void {
  if (isStandAlone()) return exitAfterRegistrationInPlace(router);
  // It opens beside this page, which goes on below like everybody's.
  if (isInvitedToApp()) openPage(appDownloadLoginLink());
  const target = returnToActions.take();
  endJourney();
  returnTo(router, target?.path || nativeHomeRoute);
}
