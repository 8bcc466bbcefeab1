import { Kyc } from '@varantis/core-kyc/store';
import { playerScope } from '@varantis/platform';
import { router } from 'expo-router';
import { rehydrateWelcomeOffer } from '../offers/campaigns';
import { exitAfterRegistrationInPlace } from './exits';
import { decideVerifiedSuccess, verifiedSuccess$, verifiedSuccessActions } from './verifiedSuccess';

/** A review has ended well: the player is congratulated, or at least not left under "we're reviewing". */
export async function settleApproval(): Promise<void> {
  const player = playerScope.mark();
  const decision = await decideVerifiedSuccess();
  // The screen opens with the offer that the player still has to claim.
  if (decision.show === 'yes' && decision.offer) await rehydrateWelcomeOffer(decision.offer);
  if (!playerScope.isCurrent(player) || !Kyc.isVerified()) return;
  if (decision.show === 'yes') verifiedSuccessActions.queue();
  if (verifiedSuccess$.phase.peek() === 'idle' && Kyc.isVerificationOpen()) exitAfterRegistrationInPlace(router);
}
