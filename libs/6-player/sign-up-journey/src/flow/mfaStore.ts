import { observable } from '@varantis/state';
import type { FieldValues } from './form';

/** A code that was sent to a phone. */
export interface MfaChallenge {
  id: string;
  mobileNumber: string;
}

interface RegistrationMfa {
  /** The code that the player is asked for. */
  challenge: MfaChallenge | null;
  /** The last request for a code was refused. */
  pushError: 'rate-limited' | 'service-error' | null;
  /** What follows an accepted code: the next step, or the sign-up that asked for it. */
  next: 'step' | 'sign-up';
  /** Proves the phone number to the sign-up. */
  accepted: MfaChallenge | null;
  /** The number and birthday whose owner has been looked up. */
  lookedUp: string | null;
  /** What was filled in for that owner. */
  found: FieldValues;
}

const newMfa = (): RegistrationMfa => ({
  challenge: null,
  pushError: null,
  next: 'step',
  accepted: null,
  lookedUp: null,
  found: {},
});

/** What has been proven of the player's phone. It ends with the journey. */
export const registrationMfa$ = observable<RegistrationMfa>(newMfa());

export const resetRegistrationMfa = (): void => registrationMfa$.set(newMfa());
