import { runWhenRouterReady } from '@varantis/platform';
import { router, useNavigationContainerRef, useSegments } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { isOverTheTabs } from '../links/isOverTheTabs';
import { withoutSecrets } from '../links/withoutSecrets';
import { consumePendingDeeplink, subscribeToPendingDeeplink } from './pendingDeeplink';
import { reportFailure } from './reportFailure';

/** Mounted once by the root layout, which enables it when the player may be taken elsewhere. */
export function usePushDeeplinkNavigation(enabled: boolean): void {
  const container = useNavigationContainerRef();
  const [group = '(tabs)'] = useSegments() as string[];
  const follow = useEffectEvent((path: string) => {
    // From an account page or a game a page of the tabs is gone back to where it is open already.
    if (group === '(tabs)' || isOverTheTabs(path)) router.navigate(path);
    else router.dismissTo(path);
  });

  useEffect(() => {
    if (!enabled) return;
    let isActive = true;

    function attempt() {
      if (!isActive || !container.isReady()) return;
      const path = consumePendingDeeplink();
      if (path === null) return;
      try {
        follow(path);
      } catch (error) {
        const message = `Failed to navigate push deeplink: ${withoutSecrets(path)}`;
        reportFailure('route_deeplink_navigation_failure', error, message);
      }
    }

    const stopState = container.addListener('state', attempt);
    const stopQueue = subscribeToPendingDeeplink(attempt);
    attempt();
    // Becoming ready is no change of state: without this the path would wait for the player to move.
    runWhenRouterReady(attempt);
    return () => {
      isActive = false;
      stopState();
      stopQueue();
    };
  }, [enabled, container]);
}
