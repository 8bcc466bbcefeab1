/*
 * Serves promo codes, welcome offers, referrals and the content and pictures that go with them. A
 * code is looked up together with the state and the world's current home, and the offer found
 * leads by its id to its copy, from which content.ts builds the answer. That answer holds picture
 * addresses that come back to the last route here, which draws them on request. Claims, deposits
 * and bets are kept by the world, and a few fixed codes give failures on purpose.
 */
import type { WelcomeOfferCampaignResponseSchema as BetslipCampaignSchema } from '@varantis/betslip-data/welcomeOffer';
import type { WelcomeOfferStatusSchema } from '@varantis/identity/success';
import type { DefaultCodeSchema, PromoValidationSchema, ReferrerSchema } from '@varantis/registration/offers';
import type {
  WelcomeOfferCampaignResponseSchema,
  WelcomeOfferStatusResponseSchema,
} from '@varantis/reward-center-data/welcomeOffer';
import type { Context } from 'hono';
import type { z } from 'zod';
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { isoTime } from '../../world/clock';
import { defaultCodeIn, findWelcomeOffer } from '../../world/bonuses/welcomeOffers';
import { campaignEntries, campaignRecord, occupationEntries } from './content';
import { offerCopy } from './copy';
import { drawOffer, SHAPES, type Shape } from './drawOffer';

const BRAND = '/regions/:country/locations/:state/brands/:brand';
const GROWTH = `${BRAND}/gw/growth/v4/customer`;

/** Its check breaks down each time. */
const FAILING_CODE = 'OVERTIME';

/** Of a player who has left. */
const ENDED_REFERRAL = 'RAF-OLDPALS';
const FAILING_REFERRAL = 'RAF-OVERTIME';

const BROKEN = { message: 'the service is down' };

/** Promo codes, welcome offers with what editors wrote about them, and friends' referrals. */
export const area: Area = {
  name: 'offers',
  routes(app, { world }) {
    app.post(`${GROWTH}/promocode/:code/validate`, (c) => {
      const { code, state } = c.req.param();
      // Comes before the lookup and ignores case, so overtime fails as well. FAILING_REFERRAL
      // below has to match exactly.
      if (code.toUpperCase() === FAILING_CODE) return c.json(BROKEN, 503);
      const offer = findWelcomeOffer(code, state, world.home());
      // An unknown or ended code is an ordinary answer with valid set to false, not an error
      // status.
      return c.json({ valid: Boolean(offer && !offer.hasEnded) } satisfies z.input<typeof PromoValidationSchema>);
    });

    app.post(`${GROWTH}/promocode/:code/claim`, (c) => {
      const account = world.sessionOf(c.req.header('authorization'))?.account;
      // The playerId header must name the session's own player; otherwise the answer is the same
      // as without a session.
      if (!account || c.req.header('playerId') !== account.playerId) return c.json({ message: 'no session' }, 401);
      const result = world.bonuses.claimWelcomeOffer(account, c.req.param('code'));
      return result === 'claimed' ? c.json({ claimed: true }) : c.json({ message: 'this code is invalid' }, 400);
    });

    app.get(`${BRAND}/sb/v3/customer/default-code/product/:product`, (c) =>
      c.json({ code: defaultCodeIn(c.req.param('state'), world.home()) } satisfies z.input<typeof DefaultCodeSchema>),
    );

    // Its readers name the player by different ids, so the session alone says who asks.
    const accountOf = (c: Context) => world.sessionOf(c.req.header('SessionId'))?.account;

    app.get(`${GROWTH}/welcome-offer/status`, (c) => {
      const account = accountOf(c);
      if (!account) return c.json({ message: 'no session' }, 401);
      const claim = world.bonuses.welcomeClaimOf(account);
      // Without a claim, code and time are empty strings, and the player's own bets decide whether
      // there was a first one. With a claim its hasBet decides, even when it is false, because ??
      // only passes over a missing value. The offer is worth fetching while a claim waits for its
      // bet, up to and including the moment endsAt.
      return c.json({
        promoCode: claim?.code ?? '',
        claimedAt: claim ? isoTime(claim.claimedAt) : '',
        hasMadeFirstTimeDeposit: world.bonuses.hasDeposited(account),
        hasMadeFirstTimeBet: claim?.hasBet ?? world.bets.betsOf(account).length > 0,
        shouldFetchWelcomeOffer: Boolean(claim && !claim.hasBet && world.clock.now() <= claim.endsAt),
      } satisfies z.input<typeof WelcomeOfferStatusResponseSchema> & z.input<typeof WelcomeOfferStatusSchema>);
    });

    app.get(`${BRAND}/gw/growth/v4/contentstack/welcome-offer/promocode/:code`, (c) => {
      const { brand, code, state } = c.req.param();
      const offer = findWelcomeOffer(code, state, world.home());
      const copy = offer && offerCopy[offer.id];
      if (!copy) return c.json({ message: 'no such offer' }, 404);
      const account = accountOf(c);
      // With no session or no claim there is no deadline to show, so the current time takes its
      // place.
      const endsAt = (account && world.bonuses.welcomeClaimOf(account)?.endsAt) ?? world.clock.now();
      const pictures = `${siteUrl(c.req.url, 'content')}/offers/${offer.id}`;
      // Two packages read this answer, so the compiler checks it against the input of both
      // schemas. Nothing is checked at run time here.
      return c.json(
        campaignRecord({ brand, offer, copy, code, pictures, endsAt }) satisfies z.input<
          typeof WelcomeOfferCampaignResponseSchema
        > &
          z.input<typeof BetslipCampaignSchema>,
      );
    });

    app.get('/rfp/api/v1/referrer/code', (c) => {
      const code = c.req.query('referralCode') ?? '';
      if (code === FAILING_REFERRAL) return c.json(BROKEN, 503);
      // An owner in the world comes first; the fixed ended code is only looked at when there is
      // none.
      const usability = world.referrals.ownerOf(code)
        ? 'Usable'
        : code === ENDED_REFERRAL
          ? 'Unusable'
          : 'DoesNotExist';
      return c.json({ usability } satisfies z.input<typeof ReferrerSchema>);
    });

    const TYPES = '/sites/content/v3/content_types';
    app.get(`${TYPES}/promotion_v1/entries`, (c) => {
      // The filter arrives as JSON in one query parameter. Without it nothing is narrowed down and
      // the whole list of the home comes back.
      const query = JSON.parse(c.req.query('query') ?? '{}') as {
        brand?: string;
        states?: { $in?: string[] };
        promo_code_group_reference?: { $in_query?: { code?: string } };
      };
      const pictures = `${siteUrl(c.req.url, 'content')}/offers`;
      const code = query.promo_code_group_reference?.$in_query?.code;
      // Only the first of the states is used. A missing brand arrives as undefined, which lets the
      // default in campaignEntries apply.
      return c.json(
        campaignEntries(pictures, world.clock.now(), {
          home: world.home(),
          state: query.states?.$in?.[0],
          code,
          brand: query.brand,
        }),
      );
    });
    app.get(`${TYPES}/registration_config/entries`, (c) => c.json(occupationEntries()));

    app.get('/sites/content/offers/:id/:shape', (c) => {
      const { id, shape } = c.req.param();
      const copy = offerCopy[id];
      // Object.hasOwn keeps out names that objects inherit, such as toString, so the cast to Shape
      // below holds.
      if (!copy || !Object.hasOwn(SHAPES, shape)) return c.notFound();
      return c.body(drawOffer(copy, shape as Shape, c.req.query('brand')), 200, { 'content-type': 'image/svg+xml' });
    });
  },
};
