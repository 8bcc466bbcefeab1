import { biometricState, sessionState, type LoginCredentials } from '@varantis/core-auth';
import { playerScope } from '@varantis/platform';
import { useEffect, useRef, useState } from 'react';
import type { BiometricCapability } from '../biometrics/biometricTypes';
import { biometricService } from '../biometrics/service';
import { useHasStoredCredentials } from '../biometrics/useHasStoredCredentials';
import { hideKeyboard } from './hideKeyboard';
import { releaseLoginLock } from './loginLock';

export type SaveAnswer = 'save' | 'not-now' | 'never';

interface SaveOfferOptions {
  capability: BiometricCapability;
  /** The player wants to log in with a finger or a face. */
  isWanted: boolean;
}

/** The offer to keep the credentials of a typed login. While it is open, it holds the login's lock. */
export function useSaveOffer({ capability, isWanted }: SaveOfferOptions) {
  const [isOpen, setIsOpen] = useState(false);
  const [wasAskedBefore, setWasAskedBefore] = useState(false);
  const [hasStored, setHasStored] = useHasStoredCredentials();
  // No state of React's: it would lie in the tree of every developer tool.
  const pending = useRef<LoginCredentials | null>(null);
  const isMounted = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    const forgetPlayer = playerScope.register({
      name: 'login-save-offer',
      reset() {
        if (!pending.current) return;
        pending.current = null;
        setIsOpen(false);
        releaseLoginLock();
      },
    });
    return () => {
      isMounted.current = false;
      forgetPlayer();
      pending.current = null;
      // Nobody is left to answer. A login that still runs takes the lock again for its own last step.
      releaseLoginLock();
    };
  }, []);

  /** True when the offer is open. */
  async function offer(credentials: LoginCredentials): Promise<boolean> {
    const { username, password } = credentials;
    const mark = playerScope.mark();
    if (!capability.isAvailable || !capability.isEnrolled || !isWanted) return false;
    if (sessionState.promptSuppressedThisSession) return false;
    if (await biometricService.shouldSuppressSavePrompt()) return false;
    if (await biometricService.storedCredentialsMatch(username, password)) {
      // Nothing to save, but it may have been switched off since.
      if (!biometricState.isEnabled.peek()) await biometricService.reEnableBiometric();
      return false;
    }
    if (hasStored) {
      await biometricService.clearStoredCredentials();
      setHasStored(false);
    }
    const askedBefore = await biometricService.hasBeenAskedToSave(username);
    await biometricService.setAskedToSave(username);
    await hideKeyboard();
    // The player may have left the screen or been logged out while the device answered.
    if (!isMounted.current || !playerScope.isCurrent(mark)) return false;
    pending.current = credentials;
    setWasAskedBefore(askedBefore);
    setIsOpen(true);
    return true;
  }

  async function answer(given: SaveAnswer): Promise<void> {
    const credentials = pending.current;
    pending.current = null;
    if (!credentials) return;
    setIsOpen(false);
    try {
      if (given === 'save') await biometricService.enableBiometric(credentials);
      // Asked without a name, so it has to be remembered without one.
      if (given === 'never') await biometricService.setSuppressSavePrompt();
    } catch (error) {
      console.warn('CoreAuth: Failed to keep the answer to the save offer:', error);
    } finally {
      releaseLoginLock();
    }
  }

  return { isOpen, wasAskedBefore, hasStored, offer, answer };
}
