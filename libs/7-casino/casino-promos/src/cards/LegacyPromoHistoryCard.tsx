/*
 * Draws one past promotion in the classic design, through PromoCardRenderer and without any
 * buttons. getHistoryStatus yields the status, BADGES turns it into a badge, and the outcome of
 * the lossback goes below the title when the item has one.
 */
import type { BadgeProps } from '@varantis/ui/Badge';
import { Body } from '@varantis/ui/Typography';

import { getHistoryStatus, type PromoHistoryItem } from '../records';
import { LOSSBACK_STRINGS } from '../rules';
import { PromoCardRenderer } from './PromoCardRenderer';

/** What came back of the player's losses. */
function LossbackRewardMessage({ lossbackRewardAmount }: { lossbackRewardAmount?: number | null }) {
  // Null, undefined and zero all count as not awarded, so the `!` below is reached only with an
  // amount above zero.
  const isAwarded = (lossbackRewardAmount ?? 0) > 0;
  return (
    <Body size="sm-bold" color={isAwarded ? 'status-positive' : 'status-negative'} className="mt-2xs uppercase">
      {isAwarded ? LOSSBACK_STRINGS.historyAwarded(lossbackRewardAmount!) : LOSSBACK_STRINGS.historyNotAwarded}
    </Body>
  );
}

/**
 * A status without an entry here gets no badge.
 */
const BADGES: Record<string, BadgeProps['status']> = {
  COMPLETED: 'positive',
  CANCELLED: 'negative',
  EXPIRED: 'default',
};

export function LegacyPromoHistoryCard({ item }: { item: PromoHistoryItem }) {
  const status = getHistoryStatus(item);
  return (
    <PromoCardRenderer
      imageSource={item.bannerImage || (item.bannerBackground ?? '')}
      title={item.displayTitle ?? item.bannerTitle ?? ''}
      badge={status in BADGES ? { text: status, status: BADGES[status], size: 'sm', shape: 'square' } : null}
    >
      {item.lossbackRewardAmount !== null && <LossbackRewardMessage lossbackRewardAmount={item.lossbackRewardAmount} />}
    </PromoCardRenderer>
  );
}
