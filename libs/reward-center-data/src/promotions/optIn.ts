import { useMutation } from '@tanstack/react-query';
import { isUnanswered } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { observable } from '@varantis/state';
import { GROWTH_METRICS, GROWTH_SCREENS } from '../growth/constants';
import { growthApiQueryKeys, rewardCenterQueryKeys } from '../growth/queryKeys';
import { trackGrowthTiming } from '../growth/timing';
import { optInToSportsbookPromotion } from './requests';

/** Campaigns that the player has joined since the login, so that every list shows it at once. */
export const optedInCampaigns$ = observable<string[]>([]);

export function markCampaignOptedIn(campaignId: string): void {
  const known = optedInCampaigns$.peek();
  if (!known.includes(campaignId)) optedInCampaigns$.set([...known, campaignId]);
}

playerScope.register({
  name: 'promotions and opt-ins',
  keys: [[...rewardCenterQueryKeys.promos.all]],
  reset: () => optedInCampaigns$.set([]),
});

/** Without an answer, the player may be opted in all the same. Opting in twice is opting in once. */
export const optInFailureText = (error: unknown): string =>
  isUnanswered(error) ? 'We didn’t get an answer. Please try again.' : 'We couldn’t opt you in. Please try again.';

/** Joins a campaign by its id. */
export const useOptInToSportsbookPromotion = () =>
  useMutation({
    mutationFn: async (campaignId: string) => {
      const mark = playerScope.mark();
      await trackGrowthTiming(GROWTH_METRICS.PROMO_OPT_IN, GROWTH_SCREENS.PROMOTIONS, () =>
        optInToSportsbookPromotion(campaignId),
      );
      // An answer after the logout would mark the campaign for the next player, who then couldn't join it.
      if (!playerScope.isCurrent(mark)) return;
      markCampaignOptedIn(campaignId);
      // The banners of the sports pages offer the same campaigns, from a list of their own.
      void queryClient.invalidateQueries({ queryKey: growthApiQueryKeys.allBanners });
    },
  });
