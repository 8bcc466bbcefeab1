import { useEffect } from 'react';
import { Platform } from 'react-native';
import { registrationFormState } from '../flow/form';

/** What was typed lives in memory alone: a browser asks before it reloads or closes the page. */
export function useReloadWarning(): void {
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    const ask = (event: BeforeUnloadEvent) => {
      if (registrationFormState.values.email.peek()) event.preventDefault();
    };
    window.addEventListener('beforeunload', ask);
    return () => window.removeEventListener('beforeunload', ask);
  }, []);
}
