/*
 * Builds the body of a code push to a phone, refusing a missing or empty number and leaving
 * `channel` out altogether when none is chosen.
 */
import type { MfaChannel } from '../../identity/mfaSchemas';

interface PhonePush {
  phoneNumber: string | null | undefined;
  universe: string;
  getChannel?: () => MfaChannel | null | undefined;
}

export function phonePushBody({ phoneNumber, universe, getChannel }: PhonePush) {
  if (!phoneNumber) throw new Error('No phone number available for MFA push');
  const channel = getChannel?.();
  return { userIdentifier: { phone: phoneNumber }, universe, ...(channel ? { channel } : {}) };
}
