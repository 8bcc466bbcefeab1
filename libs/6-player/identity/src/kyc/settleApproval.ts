import { Kyc } from '@varantis/core-kyc/store';
import { playerScope } from '@varantis/platform';
import { router } from 'expo-router';
import { exitAfterRegistrationInPlace } from '../exits/exits';
import { prepareVerifiedSuccess, verifiedSuccess$, verifiedSuccessActions } from '../success/verifiedSuccess';

/** A review has ended well: the player is congratulated, or at least not left under "we're reviewing". */
export async function settleApproval(): Promise<void> {
  const player = playerScope.mark();
  const decision = await prepareVerifiedSuccess();
  if (!playerScope.isCurrent(player) || !Kyc.isVerified()) return;
  if (decision === 'yes') verifiedSuccessActions.queue();
  if (verifiedSuccess$.phase.peek() === 'idle' && Kyc.isVerificationOpen()) exitAfterRegistrationInPlace(router);
}
