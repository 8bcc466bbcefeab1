/*
 * Shows one past promotion on the front of a flipping tile, with its status and what the lossback
 * brought. No back and no presses are passed.
 */
import {
  CasinoPromoTileFlipper,
  type PromoTileCompletedState,
  type PromoTileStatus,
} from '@varantis/casino-ui/promoTile';

import { formatCurrency } from '@varantis/core-jurisdiction';

import { getHistoryStatus, type PromoHistoryItem } from '../records';

/**
 * A status not listed here is shown as 'initial'.
 */
const TILE_STATUSES: Record<string, PromoTileStatus> = {
  COMPLETED: 'completed',
  CANCELLED: 'cancelled',
  EXPIRED: 'expired',
};

/**
 * Null means there was no lossback to report, so no outcome is shown; 0 means there was one and it
 * paid nothing.
 */
function outcomeOf({ lossbackRewardAmount: amount }: PromoHistoryItem): PromoTileCompletedState | undefined {
  if (amount === null) return undefined;
  return amount > 0 ? { status: 'with-reward', rewardAmount: formatCurrency(amount) } : { status: 'no-reward' };
}

export const RevampedPromoHistoryCard = ({ item }: { item: PromoHistoryItem }) => (
  <CasinoPromoTileFlipper
    testId={`promo-history-card-${item.bonusInstanceId}`}
    frontProps={{
      bannerHeader: item.bannerHeader ?? '',
      bannerTitle: item.bannerTitle ?? item.displayTitle ?? '',
      bannerBackground: item.bannerBackground || item.bannerImage || undefined,
      bannerTopImage: item.bannerTopImage ?? undefined,
      status: TILE_STATUSES[getHistoryStatus(item)] ?? 'initial',
      completedState: outcomeOf(item),
    }}
  />
);
