import { isOverTheTabs } from '@varantis/core-deeplinking/isOverTheTabs';
import { ignoreSecondTap } from '@varantis/modal-shell';
import { ROUTES } from '@varantis/sportsbook-shared';
import type { useRouter } from 'expo-router';

/** A sheet's way out: it closes, and no way back leads into it. */
export const sheetRouter = (router: ReturnType<typeof useRouter>) => ({
  navigate(path: string): void {
    ignoreSecondTap();
    if (path.startsWith('/login')) router.navigate(path);
    else if (isOverTheTabs(path)) router.replace(path);
    // A page without a tab of its own is one of the home tab's.
    else router.dismissTo(path.startsWith('/') ? path : `${ROUTES.HOME.path()}/${path}`);
  },
  replace: (path: string): void => router.replace(path),
});
