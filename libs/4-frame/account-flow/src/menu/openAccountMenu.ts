import { linkOpenedTopic, messageBus } from '@varantis/core-data-stream';
import { observable } from '@varantis/state';
import { router } from 'expo-router';

/**
 * The section of the account menu that is open: "" for the list of sections, null before the menu was ever shown.
 * It keeps its value when the menu closes, so check the page's address, too.
 */
export const shownAccountSection$ = observable<string | null>(null);

/** Opens the account menu at one of `ACCOUNT_PATHS`. */
export function openAccountMenu(path: string): void {
  // The notice that leads there may stand over the cashier, which would cover the menu.
  messageBus.emit(linkOpenedTopic, { pathname: '/account' });
  router.push({ pathname: '/(modal)/account', params: { path } });
}
