import { evaluateSessionMessage, type RoutingContext, type SessionDecision } from './evaluateSessionMessage';
import { pamDiffusionState } from './pamDiffusionState';
import { extractTopicName } from './pamTopics';

const SLOTS = { Session: 'session', Wallet: 'wallet', KYC: 'kyc', Payment: 'payment' } as const;

/** Stores a push message in its slot. Only a Session message has a say in the session. */
export function routeMessage(topic: string, message: unknown, context: RoutingContext): SessionDecision | null {
  const name = extractTopicName(topic);
  if (!Object.hasOwn(SLOTS, name)) return null;
  const slot = SLOTS[name as keyof typeof SLOTS];
  pamDiffusionState[slot].set({ topic, message });
  return slot === 'session' ? evaluateSessionMessage(message, context) : null;
}
