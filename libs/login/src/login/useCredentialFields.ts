import { useValue } from '@varantis/state';
import { useEffect, useEffectEvent, useState } from 'react';
import { loginPrefillUsername$ } from './loginObservables';

/** What is typed. An address that the recovery found takes the field over, also while the screen is open. */
export function useCredentialFields(onPrefill: () => void) {
  const [username, setUsername] = useState(() => loginPrefillUsername$.peek() ?? '');
  const [password, setPassword] = useState('');
  const prefill = useValue(loginPrefillUsername$);

  const takeOver = useEffectEvent((found: string) => {
    setUsername(found);
    // It was typed before the password was reset.
    setPassword('');
    onPrefill();
    loginPrefillUsername$.set(null);
  });
  useEffect(() => {
    if (prefill !== null) takeOver(prefill);
  }, [prefill]);

  return { username, setUsername, password, setPassword };
}
