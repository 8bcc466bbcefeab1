import { extractPathFromUrl, getRouteMappings, mapRoute, resolveRoute } from '@varantis/core-deeplinking';
import type { PromotionToken, SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import { promoDetailPath, type RewardPath, type RewardRoutes } from '@varantis/reward-center-data/routes';
import { ROUTES } from '@varantis/sportsbook-shared';

const SELECTIONS = 'selections';

/** The page where a bonus can be bet: as near to its event as it says. */
export function resolveTokenRoute(token: PromotionToken | null | undefined): string {
  try {
    const trading = token?.qualifier?.promoTrading;
    const [sport, ...otherSports] = trading?.sports ?? [];
    const sportId = sport?.sport?.id?.toLowerCase();
    if (trading?.type !== SELECTIONS || !sportId || otherSports.length > 0) return ROUTES.HOME.path();
    const [competition, ...others] = sport?.competitions ?? [];
    if (sport?.type !== SELECTIONS || !competition || others.length > 0) return ROUTES.SPORT.path(sportId);
    const [event, ...otherEvents] = competition.events ?? [];
    if (event?.event?.id && otherEvents.length === 0) return ROUTES.EVENT.path(sportId, event.event.id);
    return ROUTES.SPORT.path(sportId, undefined, competition.competition?.id);
  } catch {
    // Tokens are used as they came, so any of these may be something else.
    return ROUTES.HOME.path();
  }
}

/** "us/nj/bet" and the like: the start page of an older site. */
const OLD_HOME = /^[a-z]{2}\/[a-z]{2}(-[a-z]{2})?\/(bet|casino)$/;

/** Opens what an editor's link means in this app. */
export function resolveCtaLink(link: string, router: { navigate(path: string): void }): void {
  const path = extractPathFromUrl(link)
    .replace(/^\/+|\/+$/g, '')
    .toLowerCase();
  router.navigate(OLD_HOME.test(path) ? '/' : resolveRoute(mapRoute(link, getRouteMappings())));
}

/** Where a press on a promotion's card leads. */
export function resolveMoreInfoRoute(
  promo: SportsbookPromotion,
  routes: Pick<RewardRoutes, 'casinoStaticPromo'>,
  isMDMPromoMigrationEnabled = false,
): RewardPath {
  const slug = promo.slug_url || promo.uid;
  if (promo.faqType === 'casino') return { pathname: routes.casinoStaticPromo(slug) };
  return promoDetailPath({
    isMDMPromoMigrationEnabled,
    slug,
    campaignId: promo.campaign_id || undefined,
    collectionId: promo.uid,
  });
}
