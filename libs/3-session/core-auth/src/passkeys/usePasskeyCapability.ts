/*
 * Tells whether passkeys can be offered, from the feature flag and the device's answer together.
 * While the flag is on, the device is asked on mount and each time the app becomes active.
 */
import { usePasskeysEnabledFlag } from '@varantis/feature-flags';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { firePasskeyAnalyticsEvent } from './firePasskeyAnalyticsEvent';
import { passkeyAdapter } from './passkeyAdapter';
import { errorText } from './passkeyErrors';

/** Whether passkeys may be offered here. Asked again on return: the player may have set up a screen lock. */
export function usePasskeyCapability(): { isSupported: boolean } {
  const isEnabled = usePasskeysEnabledFlag();
  const [isAble, setIsAble] = useState(false);

  useEffect(() => {
    if (!isEnabled) return undefined;
    let isGone = false;
    const ask = async () => {
      try {
        const answer = await passkeyAdapter.isSupported();
        // An answer that arrives after cleanup is dropped.
        if (!isGone) setIsAble(answer);
      } catch (error) {
        // A failed check leaves the last answer standing, which is false at first.
        firePasskeyAnalyticsEvent({ name: 'passkey_capability_check_failed', error: errorText(error) });
      }
    };
    void ask();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void ask();
    });
    return () => {
      isGone = true;
      subscription.remove();
    };
  }, [isEnabled]);

  // isAble outlives a flag that is switched off, so the flag is tested here as well.
  return { isSupported: isEnabled && isAble };
}
