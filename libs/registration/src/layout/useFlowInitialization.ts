import { useEffect, useRef } from 'react';
import { flowActions } from '../flow/flowActions';
import { initializedJurisdiction$, initState$ } from '../flow/flowStore';
import { ID, registrationFormState } from '../flow/form';
import { registrationPrefillEmail$ } from './prefillEmail';

export interface FlowInitialization {
  jurisdiction: string | null;
  /** The flags are known, and so is what the link brought: a late answer must start nothing anew. */
  isReady: boolean;
  showWelcomeOfferChoice: boolean;
  isUnavailable: boolean;
}

/** Starts a journey for the state that the player is in, unless one is under way. */
export function useFlowInitialization(inputs: FlowInitialization): void {
  const { jurisdiction, isReady, showWelcomeOfferChoice } = inputs;
  const isStarted = useRef(false);

  useEffect(() => {
    if (!jurisdiction || !isReady) return;
    const current = initializedJurisdiction$.peek();
    const email = registrationPrefillEmail$.peek();
    if (current === jurisdiction && !email) return;

    if (current && current !== jurisdiction) initState$.set('hydrating');
    if (!isStarted.current) {
      isStarted.current = true;
      flowActions.markRegistrationStarted();
    }
    flowActions.initialize({ jurisdiction, showWelcomeOfferChoice });
    if (email) {
      registrationFormState.values[ID.EMAIL].set(email);
      flowActions.setPrefilledEmail(email);
      registrationPrefillEmail$.set(null);
    }
    flowActions.setInitState('ready');
  }, [jurisdiction, isReady, showWelcomeOfferChoice]);
}
