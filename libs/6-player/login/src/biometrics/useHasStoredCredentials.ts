import { useEffect, useState, type Dispatch, type SetStateAction } from 'react';
import { fireBiometricAnalyticsEvent } from './fireBiometricAnalyticsEvent';
import { biometricService } from './service';

let isFailureReported = false;

function reportOnce(error: unknown): void {
  if (isFailureReported) return;
  isFailureReported = true;
  const text = error instanceof Error ? error.message : String(error);
  fireBiometricAnalyticsEvent({ name: 'biometric_stored_creds_check_failed', error: text });
}

/** Whether credentials are stored; asked again when the key changes. */
export function useHasStoredCredentials(
  refreshKey?: string | number | boolean | null,
): [boolean, Dispatch<SetStateAction<boolean>>] {
  const [isStored, setIsStored] = useState(false);
  useEffect(() => {
    let isWanted = true;
    biometricService.hasStoredCredentials().then((answer) => isWanted && setIsStored(answer), reportOnce);
    return () => {
      isWanted = false;
    };
  }, [refreshKey]);
  return [isStored, setIsStored];
}
