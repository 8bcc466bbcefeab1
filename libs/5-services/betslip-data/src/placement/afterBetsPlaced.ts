import { BetTrackingEventType, consumePendingUpsellTracking, safeSendBetTrackingEvent } from '@varantis/core-analytics';
import { rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import { queryClient } from '@varantis/sportsbook-shared';

import { refreshBets } from '../bets';
import { onBetPlacedWithWelcomeOffer } from '../welcomeOffer/afterChanges';

/** What follows every placed bet, whether at once or after a trader's review. */
export function afterBetsPlaced(betIds: readonly string[]): void {
  void refreshBets();
  // The bet may have used one up, or earned another.
  void queryClient.invalidateQueries({ queryKey: rewardCenterQueryKeys.bonuses.all });
  onBetPlacedWithWelcomeOffer();
  const upsell = consumePendingUpsellTracking();
  if (!upsell) return;
  safeSendBetTrackingEvent({ eventType: BetTrackingEventType.UPSELL_BET_PLACEMENT, ...upsell, betIds: [...betIds] });
}
