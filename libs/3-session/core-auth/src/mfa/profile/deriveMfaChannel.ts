import type { MfaChannel } from '../../identity/mfaSchemas';

/**
 * Where the next code went: a change is confirmed on the other contact than the one that changes,
 * the ownership of a new contact on that contact itself.
 */
export function deriveMfaChannel(scope: string | null | undefined, patch: object): MfaChannel {
  const field = Object.keys(patch)[0];
  if (scope === 'profile-update') return field === 'phone' ? 'email' : 'sms';
  if (scope === 'ownership-verification') return field === 'email' ? 'email' : 'sms';
  return 'sms';
}
