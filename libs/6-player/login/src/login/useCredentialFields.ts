import { useValue } from '@varantis/state';
import { useEffect, useEffectEvent, useState } from 'react';
import { loginPasswordOutdated$, loginPrefillUsername$ } from './loginObservables';

/** What is typed. What the recovery found or changed takes it over, also while the screen is open. */
export function useCredentialFields(startAnew: () => void) {
  const [username, setUsername] = useState(() => loginPrefillUsername$.peek() ?? '');
  const [password, setPassword] = useState('');
  const prefill = useValue(loginPrefillUsername$);
  const isPasswordOutdated = useValue(loginPasswordOutdated$);

  const takeOver = useEffectEvent(() => {
    if (prefill !== null) setUsername(prefill);
    setPassword('');
    startAnew();
    loginPrefillUsername$.set(null);
    loginPasswordOutdated$.set(false);
  });
  useEffect(() => {
    if (prefill !== null || isPasswordOutdated) takeOver();
  }, [prefill, isPasswordOutdated]);

  return { username, setUsername, password, setPassword };
}
