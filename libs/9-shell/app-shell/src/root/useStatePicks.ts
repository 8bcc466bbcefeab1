import { authState, AuthStatus } from '@varantis/core-auth';
import { registerCrossStateActivationHandler } from '@varantis/core-jurisdiction';
import { useValue } from '@varantis/state';
import { useEffect } from 'react';

async function follow(picked: string): Promise<void> {
  const { followPick } = await import('@varantis/post-login/activation');
  await followPick(picked);
}

/** Here from the first page on: a state that changed under a session would leave the player with neither. */
export function useStatePicks(): void {
  const isLoggedIn = useValue(() => authState.status.get() === AuthStatus.AUTHENTICATED);
  useEffect(() => {
    if (!isLoggedIn) return undefined;
    registerCrossStateActivationHandler(follow);
    return () => registerCrossStateActivationHandler(null);
  }, [isLoggedIn]);
}
