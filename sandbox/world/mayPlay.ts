import type { Product } from './locations';
import { isCoolingOff, isSelfExcluded, kycStatusOf } from './standing';
import type { PlayerSession, World } from './world';

export type Refusal =
  | 'identity-not-verified'
  | 'account-closed'
  | 'self-excluded'
  | 'cooling-off'
  | 'time-limit-reached'
  | 'location-missing'
  | 'location-rejected'
  | 'location-expired';

/** The one verdict before a bet, a cash-out, a payment or a game. Every rule that can forbid them belongs here. */
export function mayPlay(
  world: World,
  session: PlayerSession,
  product: Product = 'sportsbook',
): { isAllowed: true } | { isAllowed: false; reason: Refusal } {
  if (kycStatusOf(session.player) !== 'approved') return { isAllowed: false, reason: 'identity-not-verified' };
  if (session.player.status === 'closed') return { isAllowed: false, reason: 'account-closed' };
  if (isSelfExcluded(session.player, world.clock)) return { isAllowed: false, reason: 'self-excluded' };
  if (isCoolingOff(session.player, world.clock)) return { isAllowed: false, reason: 'cooling-off' };
  if (world.limits.timeLeftMs(session.account) <= 0) return { isAllowed: false, reason: 'time-limit-reached' };
  const location = world.locations.verdictOn(session.id, product);
  if (!location) return { isAllowed: false, reason: 'location-missing' };
  // The caller names the state in which it wants to be judged, which need not be its account's.
  const isInOwnState = session.account.universe.endsWith(`-${location.detectedState}`);
  if (!location.isAccepted || !isInOwnState) return { isAllowed: false, reason: 'location-rejected' };
  if (location.expiresAt <= world.clock.now()) return { isAllowed: false, reason: 'location-expired' };
  return { isAllowed: true };
}
