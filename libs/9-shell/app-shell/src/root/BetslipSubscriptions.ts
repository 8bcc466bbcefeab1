import { initBetslipSubscriptions, usePlayerBonusesFeed, useRewardCreditsFeed } from '@varantis/betslip-data/live';
import { useEffect } from 'react';

/** Live prices, the player's bonuses and new tries after a lost connection, for whatever is on the betslip. */
export function BetslipSubscriptions(): null {
  useEffect(() => initBetslipSubscriptions(), []);
  useRewardCreditsFeed();
  usePlayerBonusesFeed();
  return null;
}
