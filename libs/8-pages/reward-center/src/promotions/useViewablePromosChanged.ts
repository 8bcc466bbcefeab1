/*
 * Turns a list's visibility changes into analytics reports, with a callback and a set of seen keys
 * that are made together on the first render and last as long as the component.
 */
import type { ViewToken } from '@shopify/flash-list';
import type { SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import { useState } from 'react';
import { buildBonusPromoGA4Payload, trackPromoIsInView } from '../promoAnalytics';

interface Notice {
  changed: readonly Pick<ViewToken<SportsbookPromotion>, 'item' | 'key' | 'isViewable'>[];
}

/** Reports each promotion of a list once, however often it is scrolled past. Always the same function: a list wants that. */
export function useViewablePromosChanged(): (notice: Notice) => void {
  const [report] = useState(() => {
    const seen = new Set<string>();
    return ({ changed }: Notice) => {
      for (const { item, key, isViewable } of changed) {
        if (!isViewable || seen.has(key)) continue;
        // Marked before the fields are checked, so a promotion that lacks one is passed over for
        // good, even if it comes back complete under the same key.
        seen.add(key);
        const { campaign_id: id, campaign_name: name, campaign_type: type, campaign_reward_type: reward } = item;
        if (!id || !name || !type || !reward) continue;
        const place = { creativeSlot: 'sportsbook promotions list', source: 'sportsbook-promotions-list' };
        trackPromoIsInView(buildBonusPromoGA4Payload({ promo: item, ...place }));
      }
    };
  });
  return report;
}
