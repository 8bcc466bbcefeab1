import type { Href, useRouter } from 'expo-router';

/** Screens that lie over the tabs. Everything else is a page inside them. */
const OVER_THE_TABS =
  /^\/(\((modal|dialog|modals_reward_center)\)|account|betslip|deposit|free_to_play|login|racebook|registration|support|verification|web-view|withdraw)(\/|\?|$)/;

/**
 * A sheet's way out. The tabs lie below it: a plain navigation would put a second set of them on top, with
 * two tab bars and everything that starts with them.
 */
export const sheetRouter = (router: ReturnType<typeof useRouter>) => ({
  navigate(path: string): void {
    if (path.startsWith('/login')) router.navigate(path as Href);
    else if (OVER_THE_TABS.test(path)) router.replace(path as Href);
    // A page without a tab of its own is one of the home tab's.
    else router.dismissTo((path.startsWith('/') ? path : `/(home)/${path}`) as Href);
  },
  replace: (path: string): void => router.replace(path as Href),
});
