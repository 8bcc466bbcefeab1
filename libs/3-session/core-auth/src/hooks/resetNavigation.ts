import { runWhenRouterReady } from '@varantis/platform';
import { router } from 'expo-router';

function dismissModals() {
  if (router.canDismiss()) router.dismissAll();
}

// The router takes a new address only once the dismissal has gone through.
const replaceNext = (path: string) => setTimeout(() => router.replace(path), 0);

export function resetNavigationStack(path = '/'): void {
  runWhenRouterReady(() => {
    dismissModals();
    replaceNext(path);
  });
}

/** By way of the login, which makes the router drop the screens that were open. */
export function resetToFreshLobby(): void {
  dismissModals();
  router.replace('/login');
  replaceNext('/');
}
