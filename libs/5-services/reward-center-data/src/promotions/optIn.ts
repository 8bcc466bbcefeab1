import { useMutation } from '@tanstack/react-query';
import { isCoolingOff$ } from '@varantis/cashier/open';
import { createOutcomes } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { observable, useValue } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { useMemo } from 'react';
import { z } from 'zod';
import { GROWTH_METRICS, GROWTH_SCREENS } from '../growth/constants';
import { growthApiQueryKeys, rewardCenterQueryKeys } from '../growth/queryKeys';
import { getExternalId } from '../growth/requests';
import { sayFindingOut } from '../growth/sayFindingOut';
import { trackGrowthTiming } from '../growth/timing';
import { Progress, StepType } from './promotion';
import { getCampaignDetails, optInToSportsbookPromotion } from './requests';

/** Campaigns that the player has joined since the login, so that every list shows it at once. */
export const optedInCampaigns$ = observable<string[]>([]);

function markCampaignOptedIn(campaignId: string): void {
  const known = optedInCampaigns$.peek();
  if (!known.includes(campaignId)) optedInCampaigns$.set([...known, campaignId]);
}

playerScope.register({
  name: 'promotions and opt-ins',
  keys: [[...rewardCenterQueryKeys.promos.all]],
  reset: () => optedInCampaigns$.set([]),
});

/** The campaign itself knows who has joined it. */
async function hasJoined(campaignId: string): Promise<boolean> {
  const { playerPromotionTracking, entries } = await getCampaignDetails(campaignId);
  return (
    playerPromotionTracking?.steps?.some(
      ({ type, progress }) => type === StepType.OptIn && progress === Progress.Completed,
    ) || Boolean(entries?.some((promo) => promo.opt_in_status?.customer_opted_in))
  );
}

function showOptedIn(campaignId: string): void {
  markCampaignOptedIn(campaignId);
  // The banners of the sports pages offer the same campaigns, from a list of their own.
  void queryClient.invalidateQueries({ queryKey: growthApiQueryKeys.allBanners });
}

/** Wherever the player is by then: the card or the sheet with the button may be gone. */
const sayNotOptedIn = () => showToast('We couldn’t opt you in. Please try again.');

const optIns = createOutcomes<{ campaignId: string }, void>({
  name: 'promotion-opt-in',
  request: z.object({ campaignId: z.string() }),
  owner: () => getExternalId() || undefined,
  mayTakeMs: 90_000,
  readRecord: async ({ campaignId }) => ((await hasJoined(campaignId)) ? { done: undefined } : undefined),
  onLateOutcome({ state, request }) {
    if (state === 'done') showOptedIn(request.campaignId);
    else if (state === 'failed') sayNotOptedIn();
  },
});

sayFindingOut(optIns, 'you’re opted in');

/** Goes on with opt-ins whose answer was lost before the app was closed. */
export const resumeOptIns = (): void => void optIns.resume();

/** There is no word yet of what became of the player's opt-in. */
export const useIsOptInOpen = (campaignId: string | undefined): boolean =>
  useValue(() => Boolean(campaignId && optIns.open$[campaignId]!.get()));

/** Campaigns whose opt-in got no answer: until there is one, nobody may count on them. */
export function useLostOptIns(): string[] {
  const ids = useValue(() =>
    Object.values(optIns.open$.get())
      .flatMap(({ state, request }) => (state === 'sending' ? [] : request.campaignId))
      .join(),
  );
  return useMemo(() => (ids ? ids.split(',') : []), [ids]);
}

/**
 * Joins a campaign by its id. Says so and rejects when the player has not joined it, however long it takes to know
 * that.
 */
export async function joinCampaign(campaignId: string, screen: string = GROWTH_SCREENS.PROMOTIONS): Promise<void> {
  if (isCoolingOff$.peek()) throw new Error('The player takes a break from betting');
  const outcome = await optIns.send(campaignId, { campaignId }, () =>
    trackGrowthTiming(GROWTH_METRICS.PROMO_OPT_IN, screen, () => optInToSportsbookPromotion(campaignId)),
  );
  if (outcome.state === 'failed') {
    sayNotOptedIn();
    throw outcome.error;
  }
  // An answer after the logout would mark the campaign for the next player, who then couldn't join it.
  if (outcome.state === 'done') showOptedIn(campaignId);
}

export const useOptInToSportsbookPromotion = () =>
  useMutation({ mutationFn: (campaignId: string) => joinCampaign(campaignId) });
