import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { ID, registrationFormState } from './form';

/** An address that another page hands to the next registration. */
export const registrationPrefillEmail$ = observable<string | null>(null);

const normalizeEmail = (value: string | null | undefined): string | null => value?.trim() || null;

export function setRegistrationPrefillEmail(email: string | null | undefined): void {
  const normalized = normalizeEmail(email);
  if (normalized) registrationPrefillEmail$.set(normalized);
}

/** An address that is handed over begins the registration anew: one that is under way would lose all that it holds. */
export const hasRegistrationEmail = (): boolean => Boolean(registrationFormState.values[ID.EMAIL].peek());

playerScope.register({ name: 'address for a registration', reset: () => registrationPrefillEmail$.set(null) });
