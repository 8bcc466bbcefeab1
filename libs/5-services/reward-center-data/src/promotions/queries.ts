import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { completedDeposits$ } from '@varantis/cashier/store';
import { parseSessionToken, useAuthState } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { DOMAIN } from '@varantis/core-monitoring';
import { useMdmPromoMigrationFlag, usePromosOptIn } from '@varantis/feature-flags';
import { queryClient } from '@varantis/sportsbook-shared';
import { REQUEST_RULES } from '@varantis/sportsbook-shared/queries';
import { useValue } from '@varantis/state';
import { useCallback } from 'react';
import { GROWTH_METRICS, GROWTH_SCREENS } from '../growth/constants';
import { rewardCenterQueryKeys } from '../growth/queryKeys';
import { optedInCampaigns$ } from './optIn';
import type { PromotionCampaign, SportsbookPromotion } from './promotion';
import {
  getAllSportsbookPromotions,
  getCampaignDetails,
  getCampaignDetailsByCollectionId,
  getSportsbookPromotionDetails,
} from './requests';
import { applyOptedInState, enrichCampaignWithPromoDetails, promoDetailToCampaign } from './transform';

const FIVE_MINUTES = 300_000;
const keys = rewardCenterQueryKeys.promos;

const monitored = (metric: string) => ({
  monitoring: { domain: DOMAIN.GROWTH, metric, screen: GROWTH_SCREENS.PROMOTIONS },
});

const useExternalId = (): string | null => parseSessionToken(useAuthState().sessionToken).externalId;

/** Questions and answers carry a vertical of their own, or are known by their title. */
const isOf = (verticals: readonly string[], { vertical, title }: SportsbookPromotion): boolean =>
  verticals.includes(vertical ?? '') || (verticals.includes('faq') && (title ?? '').toLowerCase().includes('faq'));

/** All promotions, or the ones to show of some verticals; none in an app that is a casino alone. All readers share one list in the cache. */
export function useSportsbookPromotions(verticals?: string | readonly string[]) {
  const { isAuthenticated } = useAuthState();
  const externalId = useExternalId();
  const sendsPlayerId = usePromosOptIn();
  const isV5 = useMdmPromoMigrationFlag();
  const optedIn = useValue(optedInCampaigns$);
  const wanted = verticals === undefined ? undefined : [verticals].flat().join();
  return useQuery({
    ...REQUEST_RULES,
    // The two services know a promotion by different ids: a list of the other one would open nothing.
    queryKey: [...keys.list(isAuthenticated, externalId), { isV5, sendsPlayerId }],
    queryFn: async () => (isCasinoOnly ? [] : getAllSportsbookPromotions(sendsPlayerId, isV5)),
    staleTime: FIVE_MINUTES,
    gcTime: FIVE_MINUTES,
    meta: monitored(GROWTH_METRICS.PROMO_PAGE_LOAD),
    select: useCallback(
      (promotions: SportsbookPromotion[]) => {
        const all = promotions.map((promo) => applyOptedInState(promo, optedIn));
        if (wanted === undefined) return all;
        return all.filter((promo) => !promo.is_hidden && !promo.expired && isOf(wanted.split(','), promo));
      },
      [optedIn, wanted],
    ),
  });
}

function useCampaignSelection() {
  const optedIn = useValue(optedInCampaigns$);
  return useCallback(
    (campaign: PromotionCampaign | null) =>
      campaign?.entries?.[0]
        ? { ...campaign, entries: campaign.entries.map((promo) => applyOptedInState(promo, optedIn)) }
        : campaign,
    [optedIn],
  );
}

/** An opt-in moves a campaign to another key: the progress is fetched anew while the old one still shows. */
const useIsMarkedOptedIn = (campaignId: string | undefined): boolean =>
  useValue(() => Boolean(campaignId) && optedInCampaigns$.get().includes(campaignId!));

const campaignOptions = {
  ...REQUEST_RULES,
  gcTime: FIVE_MINUTES,
  placeholderData: keepPreviousData,
  refetchOnWindowFocus: true,
  meta: monitored(GROWTH_METRICS.PROMO_DETAILS_LOAD),
};

export const useCampaignFromPromoDetail = (uidOrSlug: string | undefined, isEnabled = true) =>
  useQuery({
    ...campaignOptions,
    queryKey: keys.campaignFromDetail(uidOrSlug ?? null, useExternalId()),
    queryFn: async () => {
      const promo = await getSportsbookPromotionDetails(uidOrSlug ?? '');
      return promo && promoDetailToCampaign(promo);
    },
    enabled: isEnabled,
    staleTime: FIVE_MINUTES,
    select: useCampaignSelection(),
  });

/** With the player's progress, so only for those who are logged in. */
export function useCampaignDetails(campaignId: string | undefined, isEnabled = true) {
  const externalId = useExternalId();
  return useQuery({
    ...campaignOptions,
    queryKey: keys.campaign(campaignId ?? null, externalId, useIsMarkedOptedIn(campaignId)),
    queryFn: async (): Promise<PromotionCampaign | null> =>
      enrichCampaignWithPromoDetails(await getCampaignDetails(campaignId ?? '')),
    enabled: isEnabled && Boolean(campaignId) && Boolean(externalId),
    staleTime: 0,
    select: useCampaignSelection(),
  });
}

export const useCampaignFromCollectionId = ({
  campaignId,
  collectionId,
}: {
  campaignId?: string;
  collectionId?: string;
}) =>
  useQuery({
    ...campaignOptions,
    queryKey: keys.campaignFromCollectionId(
      campaignId ?? null,
      collectionId ?? null,
      useExternalId(),
      useIsMarkedOptedIn(campaignId),
    ),
    queryFn: async () => {
      const promo = await getCampaignDetailsByCollectionId(collectionId ?? '');
      return promo && promoDetailToCampaign(promo);
    },
    enabled: Boolean(collectionId),
    staleTime: 0,
    select: useCampaignSelection(),
  });

/** A deposit may be what a promotion asked for, or be too small for it: only its service knows. */
completedDeposits$.onChange(() => void queryClient.invalidateQueries({ queryKey: keys.all }));

export function invalidateSportsbookPromotions(): void {
  void queryClient.invalidateQueries({ queryKey: keys.allLists });
}
