import type { KycStatus } from '@varantis/core-kyc/store';
import type { Clock } from './clock';
import type { Player } from './player';

// What a person may do in every state alike. Where they are is a matter of each session.

export function kycStatusOf({ identity, status }: Player): KycStatus {
  if (identity?.restriction) return 'rejected';
  return identity?.kycStatus ?? (status === 'new' ? 'awaiting-ssn' : 'approved');
}

export const isCoolingOff = ({ coolOffEndsAt }: Player, clock: Clock): boolean =>
  coolOffEndsAt !== undefined && coolOffEndsAt > clock.now();
