import { UpdatesManager } from '@varantis/core-updates';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { openUrl } from '@varantis/platform';
import { getResponsibleGamingUrl } from '../support/supportLinks';

/** Web pages open over the app; telephone numbers, mail and messages go to the phone's own apps. */
export function openExternalUrl(url: string | null | undefined): void {
  void openUrl(url);
}

/** The same, and no update restarts the app while the player is away. */
export function openInAppBrowser(url: string): void {
  UpdatesManager.addExitLock('external-link');
  openExternalUrl(url);
}

/** The help centre's page on responsible gaming, for the jurisdiction at hand. */
export const openResponsibleGamingPage = (): void =>
  openInAppBrowser(getResponsibleGamingUrl(getCurrentJurisdiction()?.jurisdictionCode));
