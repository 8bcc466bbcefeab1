/*
 * Gives a component the service's login together with a loading flag, which is cleared on success
 * and failure alike.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import type { BiometricLoginOutcome } from './biometricTypes';
import { biometricService } from './service';

export function useBiometricLogin() {
  const [isLoading, setIsLoading] = useState(false);
  const isMounted = useRef(false);
  useEffect(() => {
    // Set in the effect, not just initially, so that it is true again if React runs the effect
    // anew after a clean-up.
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const login = useCallback(async (): Promise<BiometricLoginOutcome> => {
    if (isMounted.current) setIsLoading(true);
    try {
      return await biometricService.loginWithBiometric();
    } finally {
      if (isMounted.current) setIsLoading(false);
    }
  }, []);
  return { login, isLoading };
}
