import { playerScope } from '@varantis/platform';
import type { BetTrackingRequest } from './betTracking';

type PendingUpsellTracking = Pick<BetTrackingRequest, 'domainCode' | 'betTrackingMetadata'>;

let pending: PendingUpsellTracking | null = null;

/** Keeps a press on an upsell until the bet that may follow it. A newer press replaces it. */
export function setPendingUpsellTracking(record: PendingUpsellTracking): void {
  pending = record;
}

export function consumePendingUpsellTracking(): PendingUpsellTracking | null {
  const record = pending;
  pending = null;
  return record;
}

export const hasPendingUpsellTracking = (): boolean => pending !== null;

export function clearPendingUpsellTracking(): void {
  pending = null;
}

// The next player's bet must not count for this player's press.
playerScope.register({ name: 'pending upsell tracking', reset: clearPendingUpsellTracking });
