import { parseSessionIdFromToken } from '../state/sessionToken';
import type { PamLogoutReason } from '../state/types';

export interface RoutingContext {
  /** The session token that the auth state holds now. */
  liveToken: string | null;
  /** The session for which the push connection was opened. */
  subscriptionSid?: string | null;
}

export type SessionDecision = { action: 'skip' } | { action: 'force-logout'; reason?: PamLogoutReason };

const SKIP: SessionDecision = { action: 'skip' };
const CAUSES = ['self-excluded', 'suspended', 'prohibited'] as const;
const NAMES = ['terminated-concurrent-session', 'time-limit-reached'] as const;

/** Decides whether a Session message ends the session that the player has now. */
export function evaluateSessionMessage(message: unknown, context: RoutingContext): SessionDecision {
  const liveSid = parseSessionIdFromToken(context.liveToken);
  if (!liveSid) return SKIP;
  if (context.subscriptionSid && context.subscriptionSid !== liveSid) return SKIP;
  if (message === null || typeof message !== 'object') return SKIP;
  const { id, name, type, underlyingReason } = message as Record<string, unknown>;
  // The player's own logout ends the session by its own road.
  if (name === 'logged-out' || id !== liveSid || type !== 'terminated') return SKIP;
  const reason =
    CAUSES.find((cause) => cause === underlyingReason) ?? NAMES.find((known) => known === name) ?? 'inactivity';
  return { action: 'force-logout', reason };
}
