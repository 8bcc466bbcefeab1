/*
 * Serves promotions, campaigns, opt-ins and casino articles, along with the pictures they refer
 * to. Most promotion routes build a reader from the request, pick copies for the state in the
 * path, and leave the shaping to entryOf for the v4 and campaign answers or to recordOf for v5.
 * Player progress is held in world and not here, so an opt-in shows up in later answers through
 * the shared world.
 */
import type { CampaignDTOSchema, SportsbookPromotionsResponseSchema } from '@varantis/reward-center-data/promotions';
import type { Context } from 'hono';
import type { z } from 'zod';
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { findCampaign } from '../../world/promotions/campaigns';
import { findArticle, informationRecords } from './casinoArticles';
import { drawHowTo } from './drawHowTo';
import { drawPromotion } from './drawPromotion';
import { copiesIn, entryOf, recordOf, rewardTypeOf, trackingOf } from './records';

const CONTENT = '/regions/:country/locations/:state/brands/:brand/igaming/casino-content/api';
const GROWTH = '/regions/:country/locations/:state/brands/:brand/gw/growth';

/** The promotions that editors have written, with what each player has done for them. */
export const area: Area = {
  name: 'promotions',
  routes(app, { world }) {
    /** Without the header "PlayerId" the promotions are those that anybody sees. */
    const accountOf = (c: Context) => {
      // Session and header have to agree. A valid session whose PlayerId is absent or belongs to
      // someone else is treated as a visitor without an account.
      const account = world.sessionOf(c.req.header('SessionId'))?.account;
      return account && c.req.header('PlayerId') === account.externalId ? account : undefined;
    };
    // Made anew for each request, as the account and the pictures' address depend on it. The empty
    // state only satisfies the type: the routes that call this all have :state in their path.
    const readerOf = (c: Context) => ({
      world,
      pictures: `${siteUrl(c.req.url, 'content')}/promotions`,
      state: c.req.param('state') ?? '',
      account: accountOf(c),
    });
    // Used by the v5 list alone. The other routes don't filter, so a hidden or ended promotion can
    // still be opened by its uid.
    const visible = (state: string) =>
      copiesIn(state, world.home()).filter(({ isHidden, hasEnded }) => !isHidden && !hasEnded);

    app.get(`${GROWTH}/v4/contentstack/allpromos`, (c) => {
      const reader = readerOf(c);
      const entries = copiesIn(reader.state, world.home()).map((copy) => entryOf(copy, reader));
      return c.json({ entries } satisfies z.input<typeof SportsbookPromotionsResponseSchema>);
    });

    app.get(`${GROWTH}/v5/allpromos`, (c) => {
      const reader = readerOf(c);
      return c.json(visible(reader.state).map((copy) => recordOf(copy, reader)));
    });

    app.get(`${GROWTH}/v4/contentstack/promo`, (c) => {
      const reader = readerOf(c);
      // A uid takes precedence and the slug is then ignored. With neither, no copy matches and
      // entries is empty.
      const { uid, slug_url: slug } = c.req.query();
      const found = copiesIn(reader.state, world.home()).filter((copy) =>
        uid ? copy.uid === uid : copy.slug === slug,
      );
      return c.json({
        entries: found.map((copy) => entryOf(copy, reader, true)),
      } satisfies z.input<typeof SportsbookPromotionsResponseSchema>);
    });

    app.get(`${GROWTH}/v5/promo`, (c) => {
      const reader = readerOf(c);
      const copy = copiesIn(reader.state, world.home()).find(({ uid }) => uid === c.req.query('collectionId'));
      // An unknown id is answered with null and status 200, not with a 404.
      return c.json(copy ? recordOf(copy, reader, true) : null);
    });

    app.get(`${GROWTH}/v3/bonuses/campaigns/:id`, (c) => {
      const reader = readerOf(c);
      const campaign = findCampaign(c.req.param('id'));
      if (!campaign) return c.json({ message: 'no such campaign' }, 404);
      // Several copies may belong to one campaign. If none does, the campaign is still returned,
      // with empty entries.
      const entries = copiesIn(reader.state, world.home()).filter(({ campaignId }) => campaignId === campaign.id);
      return c.json({
        id: campaign.id,
        name: campaign.name,
        campaignType: campaign.type,
        campaignRewardType: rewardTypeOf(campaign),
        playerPromotionTracking: trackingOf(world, campaign, reader.account),
        entries: entries.map((copy) => entryOf(copy, reader, true)),
      } satisfies z.input<typeof CampaignDTOSchema>);
    });

    // The session is checked before the campaign, so a visitor gets a 401 even for an unknown id.
    // A campaign that needs no opt-in is answered like one that doesn't exist, and join is reached
    // only with both an account and a campaign to opt in to.
    app.post(`${GROWTH}/v3/promos/opt-in/:id`, (c) => {
      const account = accountOf(c);
      const campaign = findCampaign(c.req.param('id'));
      if (!account) return c.json({ message: 'no session' }, 401);
      if (!campaign?.needsOptIn) return c.json({ message: 'no such campaign' }, 404);
      world.promotions.join(account, campaign);
      return c.body(null, 204);
    });

    // The records append the article's uid to this, which the picture route below takes as its
    // parameter.
    const articlePictures = (c: Context) => `${siteUrl(c.req.url, 'content')}/articles`;
    app.get(`${CONTENT}/v1/:place/rewards-center/info`, (c) => c.json(informationRecords(articlePictures(c))));
    app.get('/sites/content/articles/:uid', (c) => {
      const article = findArticle('id', c.req.param('uid'));
      return article ? c.body(drawPromotion(article.art), 200, { 'content-type': 'image/svg+xml' }) : c.notFound();
    });

    // There is no 404 here, because drawHowTo has a default for names it doesn't recognize.
    app.get('/sites/sportsbook/assets/common/my-promos/:file', (c) =>
      c.body(drawHowTo(c.req.param('file')), 200, { 'content-type': 'image/svg+xml' }),
    );

    // The state is part of the address because the copy is looked up among those of that state; a
    // uid not found there gives a 404.
    app.get('/sites/content/promotions/:state/:uid', (c) => {
      const copy = copiesIn(c.req.param('state'), world.home()).find(({ uid }) => uid === c.req.param('uid'));
      return copy ? c.body(drawPromotion(copy.art), 200, { 'content-type': 'image/svg+xml' }) : c.notFound();
    });
  },
};
