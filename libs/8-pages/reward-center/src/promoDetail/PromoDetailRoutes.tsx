import { useAuthState } from '@varantis/core-auth';
import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';
import { isNotFound } from '@varantis/core-networking';
import { useMdmPromoMigrationFlag } from '@varantis/feature-flags';
import {
  useCampaignDetails,
  useCampaignFromCollectionId,
  useCampaignFromPromoDetail,
} from '@varantis/reward-center-data/promotions';
import { promoDetailPath, REWARD_ROUTES } from '@varantis/reward-center-data/routes';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { PromoDetailSheet } from './PromoDetailSheet';

function CampaignSheet({ query }: { query: ReturnType<typeof useCampaignDetails> }) {
  const { data, isLoading, isError, error, refetch } = query;
  return (
    <PromoDetailSheet
      campaign={data}
      isLoading={isLoading}
      // A promotion that no longer exists has ended.
      isError={isError && !isNotFound(error)}
      onRetry={() => void refetch()}
    />
  );
}

/** By its slug; for a player, by the campaign, which knows what they have done. */
export function V4PromoDetailSheet() {
  const { isAuthenticated } = useAuthState();
  const { slug, campaignId } = useLocalSearchParams<{ slug?: string; campaignId?: string }>();
  const isById = isAuthenticated && Boolean(campaignId);
  const byId = useCampaignDetails(campaignId, isById);
  const bySlug = useCampaignFromPromoDetail(slug, !isById);
  return <CampaignSheet query={isById ? byId : bySlug} />;
}

function V5PromoDetailSheet() {
  const { campaignId, collectionid } = useLocalSearchParams<{ campaignId?: string; collectionid?: string }>();
  return <CampaignSheet query={useCampaignFromCollectionId({ campaignId, collectionId: collectionid })} />;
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
      router.navigate(promoDetailPath({ slug, isMDMPromoMigrationEnabled: false }).pathname);
    }, [router, slug]),
  );
  return null;
}
