/*
 * Watches the auth status and replaces the current screen with the login as soon as it is known
 * that nobody is logged in. The caller gets both flags back, so it can hold its content while the
 * answer is open.
 */
import { useValue } from '@varantis/state';
import { useLocalSearchParams, usePathname, useRouter, useSegments } from 'expo-router';
import { useEffect } from 'react';
import { authState } from '../state/authState';
import { AuthStatus } from '../state/types';
import { guardTarget } from './guardTarget';

/** Sends a logged-out player to the login, which brings the player back here. */
export function useAuthGuard() {
  const status = useValue(authState.status);
  const isAuthenticated = status === AuthStatus.AUTHENTICATED;
  const isLoading = status === AuthStatus.LOADING;
  const router = useRouter();
  // A string, so the effect compares it by value and a new params object with the same content
  // doesn't trigger another redirect.
  const target = guardTarget(usePathname(), useLocalSearchParams(), useSegments());

  useEffect(() => {
    // The error status passes this check too and leads to the login.
    if (isLoading || isAuthenticated) return;
    router.replace(`/login?redirectTo=${encodeURIComponent(target)}`);
  }, [isAuthenticated, isLoading, router, target]);

  return { isAuthenticated, isLoading };
}
