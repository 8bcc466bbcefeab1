/*
 * Asks the service for the device's capability on mount and whenever the app becomes active again,
 * as long as the feature flag is on. A failed check is reported and leaves the last known answer
 * in place.
 */
import { useAutoLoginBiometricsFlag } from '@varantis/feature-flags';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import type { BiometricCapability } from './biometricTypes';
import { fireBiometricAnalyticsEvent } from './fireBiometricAnalyticsEvent';
import { biometricService } from './service';

const UNAVAILABLE: BiometricCapability = { isAvailable: false, type: null, isEnrolled: false };

/** What the device can do. The player may have changed it in the system's settings meanwhile. */
export function useBiometricCapability(): BiometricCapability {
  const isOn = useAutoLoginBiometricsFlag();
  const [capability, setCapability] = useState(UNAVAILABLE);

  useEffect(() => {
    if (!isOn) return undefined;
    let isWanted = true;
    // Numbers the requests so that only the newest may set the state: if request 1 answers after
    // request 2 has started, its answer is dropped.
    let latest = 0;
    const ask = async () => {
      latest += 1;
      const turn = latest;
      try {
        const answer = await biometricService.getCapability();
        if (isWanted && turn === latest) setCapability(answer);
      } catch (error) {
        const text = error instanceof Error ? error.message : String(error);
        fireBiometricAnalyticsEvent({ name: 'biometric_capability_check_failed', error: text });
      }
    };
    void ask();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void ask();
    });
    return () => {
      isWanted = false;
      subscription.remove();
    };
  }, [isOn]);

  // Checked again here, so switching the flag off hides an answer still held in state.
  return isOn ? capability : UNAVAILABLE;
}
