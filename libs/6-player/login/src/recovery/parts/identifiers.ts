import { formatE164Phone } from '@varantis/account-flow';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';

export const currentUniverse = () => getCurrentApiUniverse() ?? '';

/** A request for a code by text message. Without a channel the service takes its own. */
export const phonePush = (phoneDigits: string) => ({
  userIdentifier: { phone: formatE164Phone(phoneDigits) },
  universe: currentUniverse(),
});

export const emailPush = (email: string) => ({
  userIdentifier: { email },
  universe: currentUniverse(),
  channel: 'email' as const,
});
