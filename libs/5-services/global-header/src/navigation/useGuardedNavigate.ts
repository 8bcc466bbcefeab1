import { ROUTES } from '@varantis/sportsbook-shared';
import { useFocusEffect, usePathname, useRouter } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { originOfPage } from './wayBack';

const LOCK_MS = 500;

/**
 * Keeps a double tap from opening a screen twice: while a navigation is under way, further ones are
 * dropped. Each caller has a lock of its own.
 */
export function useGuardedNavigate() {
  const router = useRouter();
  const pathname = usePathname();
  const inFlight = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  const release = useCallback(() => {
    inFlight.current = false;
    clearTimeout(timer.current);
    timer.current = undefined;
  }, []);

  useEffect(release, [release, pathname]);
  useFocusEffect(release);
  useEffect(() => release, [release]);

  const guardedNavigate = useCallback(
    (action: () => void) => {
      if (inFlight.current) return;
      inFlight.current = true;
      timer.current = setTimeout(release, LOCK_MS);
      action();
    },
    [release],
  );

  const guardedPush = useCallback(
    (href: string) => {
      const go = () => router.navigate(href);
      // Another query or fragment of the page that shows opens no screen.
      if (href.split(/[?#]/, 1)[0] === pathname) go();
      else guardedNavigate(go);
    },
    [guardedNavigate, pathname, router],
  );

  return { guardedNavigate, guardedPush, router };
}

/** A page opened by its address has nothing below it to go back to: from there the way leads home. */
export function useGoBack(): () => void {
  const { guardedNavigate, router } = useGuardedNavigate();
  return () =>
    guardedNavigate(() => {
      const origin = originOfPage();
      if (origin) router.dismissTo(origin);
      else if (router.canGoBack()) router.back();
      else router.replace(ROUTES.HOME.path());
    });
}
