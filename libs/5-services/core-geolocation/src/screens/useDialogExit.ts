import { authState, AuthStatus } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Closes a dialog route: on request, after a logout, or `closeAfterMs` after that is given. It goes
 * back only once and only while it is on top, since anything else would pop another screen.
 */
export function useDialogExit(closeAfterMs: number | undefined) {
  const router = useRouter();
  const isFocused = useIsFocused();
  const authStatus = useValue(authState.status);
  const hasLeft = useRef(false);

  function close() {
    if (hasLeft.current) return;
    hasLeft.current = true;
    if (router.canGoBack()) router.back();
    else router.replace('/');
  }

  function replaceWith(path: string) {
    if (hasLeft.current) return;
    hasLeft.current = true;
    router.replace(path);
  }

  const closeByItself = useEffectEvent(close);
  const delayMs = authStatus === AuthStatus.AUTHENTICATED ? closeAfterMs : 0;
  useEffect(() => {
    if (!isFocused || authStatus === AuthStatus.LOADING || delayMs === undefined) return undefined;
    const timer = setTimeout(() => closeByItself(), delayMs);
    return () => clearTimeout(timer);
  }, [isFocused, authStatus, delayMs]);

  return { isFocused, close, replaceWith };
}
