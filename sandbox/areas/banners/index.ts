/*
 * Serves the banner lists of the sportsbook's pages and the backdrops that those banners point to.
 * For a list, the path gives state, sport and generation, and the session gives the player, if
 * there is one. `pageBanners` decides which promotions it wants and calls back with their slugs;
 * each is then joined with the player's progress. The result is reshaped at the end for the newer
 * generation.
 */
import type { PageBanner } from '@varantis/reward-center-data/banners';
import type { Context } from 'hono';
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { drawBackdrop } from '../promotions/drawPromotion';
import { copiesIn, entryOf } from '../promotions/records';
import { pageBanners, promotionBanner } from './banners';

/**
 * The pattern lets only v4 and v5 through; other generations don't match the route.
 */
const SPORTS = '/regions/:country/locations/:state/brands/:brand/gw/growth/:generation{v4|v5}/sports/:sport';

/** The newer service keeps what belongs to the campaign in a record of its own. */
function inGeneration(generation: string | undefined, banner: PageBanner): PageBanner {
  if (generation !== 'v5') return banner;
  // The campaign fields must leave the top level as they move into `enrichment`. A match banner
  // has none of them, and since JSON drops undefined values its `enrichment` goes out as an empty
  // object.
  const { campaignId, campaignName, campaignType, campaignRewardType, opt_in_status, ...own } = banner;
  return { ...own, enrichment: { campaignId, campaignName, campaignType, campaignRewardType, opt_in_status } };
}

/** The banners on the sportsbook's pages: the promotions that a player can join there, and matches with their prices. */
export const area: Area = {
  name: 'banners',
  routes(app, { world }) {
    const list = (c: Context) => {
      const { state = '', sport = '', competitionId, generation } = c.req.param() as Record<string, string | undefined>;
      const site = siteUrl(c.req.url, 'content');
      // A visitor without a session still gets banners, with `account` undefined.
      const account = world.sessionOf(c.req.header('SessionId'))?.account;
      const pictures = `${site}/banners`;
      const promotion = (slug: string) => {
        const copy = copiesIn(state, world.home()).find((each) => each.slug === slug);
        // A promotion that this state doesn't have gives undefined, which `pageBanners` leaves
        // out.
        if (!copy) return undefined;
        const entry = entryOf(copy, { world, pictures: `${site}/promotions`, state, account });
        const steps = entry.playerPromotionTracking?.steps ?? [];
        // The button stays "Bet Now" only while a bet is the pending step. With no tracking there
        // are no steps, so it becomes "More Info".
        const asksForBet = steps.some(({ type, progress }) => type === 'bet-placement' && progress === 'pending');
        return promotionBanner(copy, pictures, {
          // As on the promotion's own card, for those who have joined.
          ...(!asksForBet && { ctaDisplayName: 'More Info', ctaUrl: `/promos/promo/${copy.slug}` }),
          campaignId: entry.campaign_id || undefined,
          campaignName: entry.campaign_name,
          campaignType: entry.campaign_type,
          campaignRewardType: entry.campaign_reward_type,
          opt_in_status: entry.opt_in_status,
        });
      };
      const source = { catalogue: world.catalogue, nowMs: world.clock.now() };
      const banners = pageBanners(source, { sport, competitionId }, pictures, promotion);
      return c.json(banners.map((banner) => inGeneration(generation, banner)));
    };
    // Both routes share one handler; on this one `competitionId` is undefined, so the whole sport
    // counts.
    app.get(`${SPORTS}/banners`, list);
    app.get(`${SPORTS}/competitions/:competitionId/banners`, list);

    app.get('/sites/content/banners/:motif/:colors', (c) => {
      const picture = drawBackdrop(c.req.param('motif'), c.req.param('colors'));
      return picture ? c.body(picture, 200, { 'content-type': 'image/svg+xml' }) : c.notFound();
    });
  },
};
