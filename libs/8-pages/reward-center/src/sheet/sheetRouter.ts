import { isOverTheTabs } from '@varantis/core-deeplinking/isOverTheTabs';
import { ignoreSecondTap } from '@varantis/modal-shell';
import { ROUTES } from '@varantis/sportsbook-shared';
import type { Href, useRouter } from 'expo-router';

/** A sheet's way out: it closes, and no way back leads into it. */
export const sheetRouter = (router: ReturnType<typeof useRouter>) => ({
  navigate(path: string): void {
    ignoreSecondTap();
    if (path.startsWith('/login')) router.navigate(path as Href);
    else if (isOverTheTabs(path)) router.replace(path as Href);
    // A page without a tab of its own is one of the home tab's.
    else router.dismissTo((path.startsWith('/') ? path : `${ROUTES.HOME.path()}/${path}`) as Href);
  },
  replace: (path: string): void => router.replace(path as Href),
});
