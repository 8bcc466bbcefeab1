import { useQuery } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN } from '@varantis/core-monitoring';
import { ApiGatewayClient, buildGrowthUrl, pathSegment } from '@varantis/core-networking';
import { useFlagsKnown, useMdmPromoMigrationFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { useMemo } from 'react';
import { GROWTH_METRICS } from '../growth/constants';
import { growthApiQueryKeys } from '../growth/queryKeys';
import { getSessionHeaders } from '../growth/requests';
import { optedInCampaigns$, useLostOptIns } from '../promotions/optIn';
import type { PageBanner } from './banner';

playerScope.register({ name: 'page banners', keys: [[...growthApiQueryKeys.allBanners]] });

/** Ends when the pages in view have their new banners. */
export const refetchBanners = () => queryClient.invalidateQueries({ queryKey: growthApiQueryKeys.allBanners });

/** The newer service keeps the campaign apart; here its fields are the banner's own. */
export const transformV5Banners = (banners: PageBanner[], isV5 = false): PageBanner[] =>
  isV5 ? banners.map((banner) => ({ ...banner, ...banner.enrichment })) : banners;

interface BannersRequest {
  isAuthenticated: boolean;
  isMDMPromoMigrationEnabled: boolean;
  /** A sport's key, or "homepage". */
  sport: string;
  competitionId?: string | null;
}

async function getBanners(request: BannersRequest): Promise<PageBanner[]> {
  const { isAuthenticated, isMDMPromoMigrationEnabled: isV5, sport, competitionId } = request;
  const competition = competitionId ? `/competitions/${pathSegment(competitionId)}` : '';
  const url = buildGrowthUrl(`${isV5 ? 'v5' : 'v4'}/sports/${pathSegment(sport)}${competition}/banners`);
  const response = await ApiGatewayClient.get(url, isAuthenticated ? getSessionHeaders() : undefined);
  return transformV5Banners(await response.json(), isV5);
}

export function withOptIn(banners: PageBanner[], campaignId: string, isOptedIn: boolean): PageBanner[] {
  const mark = (banner: PageBanner) =>
    banner.campaignId === campaignId
      ? { ...banner, opt_in_status: { ...banner.opt_in_status, customer_opted_in: isOptedIn } }
      : banner;
  return banners.map(mark);
}

/** What one player has joined says nothing about the next. */
const ofNobody = (banners: PageBanner[] | undefined) =>
  Array.isArray(banners)
    ? banners.map((banner) =>
        banner.opt_in_status?.customer_opted_in
          ? { ...banner, opt_in_status: { ...banner.opt_in_status, customer_opted_in: false } }
          : banner,
      )
    : undefined;

export function useBannersKey(sport: string, competitionId?: string | null) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { isAuthenticated, playerId } = useAuthState();
  const isV5 = useMdmPromoMigrationFlag();
  // The two services know a promotion by different ids.
  const own = growthApiQueryKeys.banners(
    jurisdictionCode,
    sport,
    competitionId ?? null,
    isAuthenticated ? playerId : null,
  );
  return [...own, { isV5 }];
}

/** The banners that the service has chosen for a page. */
export function useBannersQuery(sport: string, competitionId: string | null | undefined, screen: string) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { isAuthenticated, isLoading: isSessionPending } = useAuthState();
  const isMDMPromoMigrationEnabled = useMdmPromoMigrationFlag();
  const areFlagsKnown = useFlagsKnown();
  const optedIn = useValue(optedInCampaigns$);
  const lost = useLostOptIns();
  const query = useQuery({
    queryKey: useBannersKey(sport, competitionId),
    queryFn: () => getBanners({ isAuthenticated, isMDMPromoMigrationEnabled, sport, competitionId }),
    // Asked too early, a player who comes back would be offered again what they have joined.
    enabled: areFlagsKnown && !isSessionPending && Boolean(jurisdictionCode && sport),
    placeholderData: ofNobody,
    meta: { monitoring: { domain: DOMAIN.GROWTH, metric: GROWTH_METRICS.PROMO_BANNERS_LOAD, screen } },
  });
  // A campaign may have been joined among the promotions, or while this list was on its way.
  const { data } = query;
  const banners = useMemo(() => {
    if (!Array.isArray(data)) return undefined;
    const marked = optedIn.reduce((list, id) => withOptIn(list, id, true), data);
    return lost.reduce((list, id) => withOptIn(list, id, false), marked);
  }, [data, optedIn, lost]);
  return { banners, isPending: query.isPending, isLoading: query.isLoading };
}
