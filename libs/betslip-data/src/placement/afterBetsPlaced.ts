import { BetTrackingEventType, consumePendingUpsellTracking, safeSendBetTrackingEvent } from '@varantis/core-analytics';

import { refreshBets } from '../bets';
import { onBetPlacedWithWelcomeOffer } from '../welcomeOffer/afterChanges';

/** What follows every placed bet, whether at once or after a trader's review. */
export function afterBetsPlaced(betIds: readonly string[]): void {
  void refreshBets();
  onBetPlacedWithWelcomeOffer();
  const upsell = consumePendingUpsellTracking();
  if (!upsell) return;
  safeSendBetTrackingEvent({ eventType: BetTrackingEventType.UPSELL_BET_PLACEMENT, ...upsell, betIds: [...betIds] });
}
