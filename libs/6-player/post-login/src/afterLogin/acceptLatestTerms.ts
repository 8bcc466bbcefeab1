import { authService, authState } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow, playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { hasGoneOn$, tellOnReturn } from './useHasGoneOn';

/** The record may lag behind, and nobody is asked twice. */
const hasAccepted$ = observable(false);
playerScope.register({ name: 'accepted terms', reset: () => hasAccepted$.set(false) });

/** A view can follow it. */
export const areTermsPending = (): boolean =>
  authState.user.get()?.acceptedLatestTerms === false && !hasAccepted$.get();

/** Rejects when the platform has not taken note of it. */
export async function acceptLatestTerms(): Promise<void> {
  const { playerId, user } = authState.peek();
  const id = playerId || user?.id;
  if (!id) throw new Error('acceptLatestTerms: no authenticated player');
  const player = playerScope.mark();
  await authService.getPlayerApi().updateDetails({
    playerId: id,
    regionCode: getCurrentJurisdiction()?.jurisdictionCode ?? '',
    updatedData: { termsAndConditionsConfirmationDatetime: new Date(platformNow()).toISOString() },
  });
  if (!playerScope.isCurrent(player)) return;
  hasAccepted$.set(true);
  if (hasGoneOn$.peek()) void tellOnReturn('You have accepted the new terms');
  await authService.refreshUser();
}
