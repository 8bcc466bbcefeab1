import { flowActions, registrationFormState } from '@varantis/sign-up-journey/flow';
import { takeLeaving } from '@varantis/identity/webExits';
import { useEffect } from 'react';
import { Platform } from 'react-native';

/** What was typed lives in memory alone: a browser asks before it reloads or closes the page. */
export function useReloadWarning(): void {
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    const ask = (event: BeforeUnloadEvent) => {
      if (!takeLeaving() && registrationFormState.values.email.peek()) event.preventDefault();
    };
    window.addEventListener('beforeunload', ask);
    // The browser may keep the page in memory, and bring it back for whoever presses "Back" next.
    window.addEventListener('pagehide', flowActions.forgetSecrets);
    return () => {
      window.removeEventListener('beforeunload', ask);
      window.removeEventListener('pagehide', flowActions.forgetSecrets);
    };
  }, []);
}
