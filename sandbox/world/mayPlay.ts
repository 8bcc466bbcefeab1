import type { Product } from './locations';
import type { PlayerSession, World } from './world';

export type Refusal = 'location-missing' | 'location-rejected' | 'location-expired';

/** The one verdict before a bet, a cash-out, a payment or a game. Every rule that can forbid them belongs here. */
export function mayPlay(
  world: World,
  session: PlayerSession,
  product: Product = 'sportsbook',
): { isAllowed: true } | { isAllowed: false; reason: Refusal } {
  const location = world.locations.verdictOn(session.id, product);
  if (!location) return { isAllowed: false, reason: 'location-missing' };
  // The caller names the state in which it wants to be judged, which need not be its account's.
  const isInOwnState = session.account.universe.endsWith(`-${location.detectedState}`);
  if (!location.isAccepted || !isInOwnState) return { isAllowed: false, reason: 'location-rejected' };
  if (location.expiresAt <= world.clock.now()) return { isAllowed: false, reason: 'location-expired' };
  return { isAllowed: true };
}
