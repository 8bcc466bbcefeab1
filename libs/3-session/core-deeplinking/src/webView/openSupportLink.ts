import { UpdatesManager } from '@varantis/core-updates';
import { openUrl } from '@varantis/platform';
import { router } from 'expo-router';
import { buildSupportWebViewPath } from './buildSupportWebViewPath';
import { isAllowedWebViewUrl } from './isAllowedWebViewUrl';

/** Opens a help link: some pages inside the app, all others in the browser over it. */
export function openSupportLink(url: string | null | undefined): void {
  if (!url) return;
  if (isAllowedWebViewUrl(url)) {
    router.navigate(buildSupportWebViewPath(url));
    return;
  }
  UpdatesManager.addExitLock('footer-external-link');
  void openUrl(url, { browser: 'in-app' });
}
