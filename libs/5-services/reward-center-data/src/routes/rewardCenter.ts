import { messageBus, rewardsTierStateTopic } from '@varantis/core-data-stream';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { useEffect } from 'react';

/** What the rewards pages remember while the app runs. */
export const rewardCenter$ = observable({
  /** "casino", or a kind of sports promotion. */
  activePromotionFilter: 'sports',
  activeBonusFilter: 'all',
  activeTabId: '',
  /** Colour token of the player's tier. */
  tierColor: undefined as string | undefined,
});

export const setActivePromotionFilter = (value: string): void => rewardCenter$.activePromotionFilter.set(value);
export const setActiveTabId = (value: string): void => rewardCenter$.activeTabId.set(value);
export const setTierColor = (value: string | undefined): void => rewardCenter$.tierColor.set(value);

playerScope.register({ name: "the tier's colour on the rewards pages", reset: () => setTierColor(undefined) });

/** Tells the casino's libraries the player's tier. They only see what was last published. */
export function usePublishRewardsTierState({ data, isLoading }: { data?: { tier: string }; isLoading: boolean }): void {
  const tierName = data?.tier;
  useEffect(() => {
    if (isLoading) messageBus.emit(rewardsTierStateTopic, { status: 'unknown' });
    else if (tierName) messageBus.emit(rewardsTierStateTopic, { status: 'ready', tierName });
    else messageBus.emit(rewardsTierStateTopic, { status: 'unavailable', reason: 'no-tier' });
  }, [isLoading, tierName]);
}
