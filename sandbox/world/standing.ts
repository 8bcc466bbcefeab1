import type { KycStatus } from '@varantis/core-kyc/store';
import type { Clock } from './clock';
import type { Exclusion, Player } from './player';

// What a person may do in every state alike. Where they are is a matter of each session.

export function kycStatusOf({ identity, status }: Player): KycStatus {
  if (identity?.restriction) return 'rejected';
  return identity?.kycStatus ?? (status === 'new' ? 'awaiting-ssn' : 'approved');
}

/** The self-exclusion that is in force: in every state, until its period is over. */
export const selfExclusionOf = ({ exclusions = [] }: Player, clock: Clock): Exclusion | undefined =>
  exclusions.findLast(({ type, endsAt = Infinity }) => type !== 'cool-off' && endsAt > clock.now());

export const isSelfExcluded = (player: Player, clock: Clock): boolean =>
  player.status === 'self-excluded' || selfExclusionOf(player, clock) !== undefined;

export const isCoolingOff = ({ coolOffEndsAt }: Player, clock: Clock): boolean =>
  coolOffEndsAt !== undefined && coolOffEndsAt > clock.now();
