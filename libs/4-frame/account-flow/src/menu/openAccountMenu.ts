import { linkOpenedTopic, messageBus } from '@varantis/core-data-stream';
import { router } from 'expo-router';

/** Opens the account menu at one of `ACCOUNT_PATHS`. */
export function openAccountMenu(path: string): void {
  // The notice that leads there may stand over the cashier, which would cover the menu.
  messageBus.emit(linkOpenedTopic, { pathname: '/account' });
  router.push({ pathname: '/(modal)/account', params: { path } });
}
