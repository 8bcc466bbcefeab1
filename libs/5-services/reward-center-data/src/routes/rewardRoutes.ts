import { getSettings } from '@varantis/core-buildtime-config';
import { ROUTES } from '@varantis/sportsbook-shared';
import { createContext, useContext } from 'react';

/** The addresses of the rewards pages under a base, which has no slash at its end. */
export const createRewardRoutes = (base: string) => ({
  base,
  bonus: (id: string) => `${base}/bonus/${encodeURIComponent(id)}`,
  bonuses: `${base}/bonuses`,
  casinoStaticPromo: (id: string) => `${base}/casino/promo/static/id/${encodeURIComponent(id)}`,
  /** Stands apart from the base: the games open above every page. */
  freeToPlay: (params?: Record<string, string>) =>
    params ? `/free_to_play?${new URLSearchParams(params)}` : '/free_to_play',
  games: `${base}/games`,
  leaderboards: `${base}/leaderboards`,
  learn: `${base}/learn`,
  moreInfo: (id: string) => `${base}/promo/static/id/${encodeURIComponent(id)}`,
  promo: (slug: string) => `${base}/promo/${encodeURIComponent(slug)}`,
  promotions: `${base}/promotions`,
  refer: `${base}/refer`,
  rewards: `${base}/varantis-rewards`,
  welcomeOffer: `${base}/welcome-offer`,
});

export type RewardRoutes = ReturnType<typeof createRewardRoutes>;

export const REWARD_ROUTES = createRewardRoutes(ROUTES.PROMOS.path());

const Routes = createContext<RewardRoutes>(REWARD_ROUTES);

/** For a host that shows the rewards pages under another base. */
export const RoutesProvider = Routes.Provider;
export const useRewardRoutes = (): RewardRoutes => useContext(Routes);

/** A page of the operator's web site, which tells more about the programme. */
export const operatorPage = (path: string): string => `${getSettings().mainWebOrigin}${path}`;

/** The sheets with the details of a promotion or bonus lie above the tabs. */
const REWARD_ROUTE_BASE = '/(modals_reward_center)/promos';

interface PromoDetail {
  campaignId?: string | null;
  collectionId?: string | null;
  isMDMPromoMigrationEnabled: boolean;
  slug?: string | null;
}

export interface RewardPath {
  pathname: string;
  params?: { campaignId: string };
}

export function promoDetailPath({
  campaignId,
  collectionId,
  isMDMPromoMigrationEnabled,
  slug,
}: PromoDetail): RewardPath {
  if (isMDMPromoMigrationEnabled) {
    if (!collectionId) return { pathname: REWARD_ROUTES.base };
    return { pathname: `${REWARD_ROUTE_BASE}/promo/collectionid/${encodeURIComponent(collectionId)}` };
  }
  // Without an id there is no sheet to open, but the page with all promotions.
  if (!slug) return { pathname: REWARD_ROUTES.base };
  const pathname = `${REWARD_ROUTE_BASE}/promo/${encodeURIComponent(slug)}`;
  return campaignId ? { pathname, params: { campaignId } } : { pathname };
}

export const bonusDetailPath = (bonusId: string): string => `${REWARD_ROUTE_BASE}/bonus/${encodeURIComponent(bonusId)}`;

interface RewardPathSegments {
  onBase: boolean;
  tabSegment?: string;
  nestedSegment?: string;
}

/** Which tab a path shows, and what lies open in it. */
export function rewardPathSegments(pathname: string, base: string): RewardPathSegments {
  const root = base.replace(/\/$/, '');
  if (pathname !== root && !pathname.startsWith(`${root}/`)) return { onBase: false };
  const [tabSegment, nestedSegment] = pathname.slice(root.length).replace(/^\//, '').split('/');
  return { onBase: true, tabSegment: tabSegment || undefined, nestedSegment: nestedSegment || undefined };
}
