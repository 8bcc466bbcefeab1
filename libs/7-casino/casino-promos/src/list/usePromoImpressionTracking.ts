/*
 * Reports promotions to analytics as they come fully into view, keeping the ids already reported
 * for as long as the list is mounted.
 */
import { analyticsEventTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { useState } from 'react';

import type { Promo } from '../records';

interface Change {
  changed: readonly { isViewable: boolean; item: Promo }[];
}

/**
 * Runs once per mounted list, so the settings and the handler remain the same objects on every
 * render.
 */
function createTracking() {
  const seen = new Set<string>();
  return {
    viewabilityConfig: { itemVisiblePercentThreshold: 100, minimumViewTime: 0 },
    onViewableItemsChanged({ changed }: Change): void {
      for (const { isViewable, item } of changed) {
        // Changes also include cards that leave the screen. Two cards of one offer share an id and
        // count once.
        if (!isViewable || seen.has(item.bonusConfigurationId)) continue;
        seen.add(item.bonusConfigurationId);
        messageBus.emit(analyticsEventTopic, {
          name: 'view_promotion',
          event: {
            event: 'view_promotion',
            promotion_id: item.uid,
            promotion_name: item.title,
            creative_slot: 'my promos',
            location_id: 'promotions list',
          },
        });
      }
    },
  };
}

/** For the list: reports each promotion once, when all of it has been on the screen. */
export const usePromoImpressionTracking = () => useState(createTracking)[0];
