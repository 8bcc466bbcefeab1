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

/** Whether credentials are stored, of that user if one is named; asked again when the key changes. */
export function useHasStoredCredentials(
  refreshKey?: string | number | boolean | null,
  username?: string,
): [boolean | undefined, Dispatch<SetStateAction<boolean | undefined>>] {
  // Undefined until it is known.
  const [isStored, setIsStored] = useState<boolean>();
  useEffect(() => {
    // Their profile couldn't be read.
    if (username === '') return undefined;
    let isWanted = true;
    const asked =
      username === undefined
        ? biometricService.hasStoredCredentials()
        : biometricService.hasStoredCredentialsOf(username);
    asked.then((answer) => isWanted && setIsStored(answer), reportOnce);
    return () => {
      isWanted = false;
    };
  }, [refreshKey, username]);
  return [isStored, setIsStored];
}
