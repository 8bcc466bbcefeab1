import { useAuthState } from '@varantis/core-auth';
import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';
import { useMdmPromoMigrationFlag } from '@varantis/feature-flags';
import {
  useCampaignDetails,
  useCampaignFromCollectionId,
  useCampaignFromPromoDetail,
} from '@varantis/reward-center-data/promotions';
import { promoDetailPath, REWARD_ROUTES } from '@varantis/reward-center-data/routes';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useFocusEffect, useLocalSearchParams, useRouter, type Href } from 'expo-router';
import { useCallback } from 'react';
import { PromoDetailSheet } from './PromoDetailSheet';

/** By its slug; for a player, by the campaign, which knows what they have done. */
export function V4PromoDetailSheet() {
  const { isAuthenticated } = useAuthState();
  const { slug, campaignId } = useLocalSearchParams<{ slug?: string; campaignId?: string }>();
  const isById = isAuthenticated && Boolean(campaignId);
  const byId = useCampaignDetails(campaignId, isById);
  const bySlug = useCampaignFromPromoDetail(slug, !isById);
  const { data, isLoading, isError, refetch } = isById ? byId : bySlug;
  return <PromoDetailSheet campaign={data} isLoading={isLoading} isError={isError} onRetry={() => void refetch()} />;
}

export function V5PromoDetailSheet() {
  const { campaignId, collectionid } = useLocalSearchParams<{ campaignId?: string; collectionid?: string }>();
  const { data, isLoading, isError, refetch } = useCampaignFromCollectionId({ campaignId, collectionId: collectionid });
  return <PromoDetailSheet campaign={data} isLoading={isLoading} isError={isError} onRetry={() => void refetch()} />;
}

/** The older service doesn't know promotions by these ids. */
export const CollectionPromoRoute = () =>
  useMdmPromoMigrationFlag() ? <V5PromoDetailSheet /> : <ReturnTo href={REWARD_ROUTES.base} />;

/**
 * Older links lead to a promotion inside the home tab. There the tab bar would cover the sheet's buttons, and a
 * desktop has no page below it: so the sheet opens over the home page, as from everywhere else.
 */
export function HomePromoRoute() {
  const router = useRouter();
  const { slug } = useLocalSearchParams<{ slug?: string }>();
  useFocusEffect(
    useCallback(() => {
      router.replace(ROUTES.HOME.path());
      router.navigate(promoDetailPath({ slug, isMDMPromoMigrationEnabled: false }).pathname as Href);
    }, [router, slug]),
  );
  return null;
}
