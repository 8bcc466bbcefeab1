/*
 * Serves the casino's promotions: lists, details, history, claims, cancellations, banners and
 * their pictures, along with sandbox routes that steer them. What players hold lives in the
 * world's `casinoBonuses`; the only state kept here is the switch for the odd banner. A request
 * about a player first passes `asked`, which compares the session's account with the id in the
 * path or body. The record functions then join offer, copy and held bonus into an answer. Claims
 * and cancellations turn the world's refusals into 409 answers.
 */
import type { ClaimErrorBodySchema } from '@varantis/casino-promos/records';
import type { ActiveBonusesResponseSchema } from '@varantis/game-launcher/schemas';
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { BonusConflict, RoundIsOpen } from '../../world/casino/CasinoBonuses';
import { type CasinoOffer, findCasinoOffer } from '../../world/casino/casinoOffers';
import type { Account } from '../../world/player';
import { articlePageOf, findArticle } from '../promotions/casinoArticles';
import { BANNERS, OFFER_COPY } from './copy';
import { SHAPES } from './drawBanner';
import { bannerDetailOf, bannerOf, detailOf, historyOf, promoOf, promosFor, wordsOf, type Writer } from './records';

const IGAMING = '/regions/:country/locations/:state/brands/:brand/igaming';
/**
 * The pattern admits v3 and v4 alone, so handlers that test for v3 can take anything else as v4.
 */
const ENGINE = `${IGAMING}/bonus-engine/api/:version{v3|v4}/promotions`;
const BANNER_LIST = `${IGAMING}/casino-content/api/v3/:place/static-banners`;

const Claim = z.object({ accountId: z.string(), bonusConfigurationId: z.string() });
const Cancel = z.object({ accountId: z.string(), bonusInstanceId: z.string() });

/**
 * Strict, unlike the app's own bodies above: a misspelt key in a sandbox call is refused, not
 * dropped.
 */
const Holding = z.strictObject({
  username: z.string(),
  offer: z.string(),
  /** Once more, though the player holds it already. */
  again: z.boolean().optional(),
});
const Ending = Holding.pick({ username: true, offer: true }).extend({
  as: z.enum(['COMPLETED', 'EXPIRED', 'CANCELLED']),
});
/**
 * The game must be given even when there is none, as null: leaving the key out is an error.
 */
const OpenRound = z.strictObject({ username: z.string(), game: z.string().nullable() });

/** The casino's bonuses and banners: what there is, what a player holds, claims and cancellations. */
export const area: Area = {
  name: 'casino-promotions',
  routes(app, operator) {
    const { world } = operator;
    const bonuses = world.casinoBonuses;
    // While true, the banner list ends with an entry that has a uid and nothing else, so a client
    // can be shown an incomplete record.
    let hasOddBanner = false;

    // Gives one test player a past, and switches the odd banner off even if that player doesn't
    // exist. The ids must be those of known offers, as the lookup's result isn't checked.
    const remember = () => {
      hasOddBanner = false;
      const account = world.accountByUsername('jersey@sandbox.test');
      if (!account) return;
      const past = (id: string, daysAgo: number, as: 'COMPLETED' | 'CANCELLED' | 'EXPIRED', lossbackCents?: number) =>
        bonuses.remember(account, findCasinoOffer(id)!, daysAgo, { as, lossbackCents });
      past('bc-4108', 12, 'COMPLETED');
      // The last argument is in cents, so this Bonus Back paid $12.50.
      past('bc-4105', 19, 'COMPLETED', 1_250);
      past('bc-4102', 26, 'CANCELLED');
      past('bc-4109', 41, 'EXPIRED');
    };
    operator.on('world.reset', remember);
    // The listener serves later resets; the first world needs its history now.
    remember();

    // Picture addresses follow the host of the request, so they work wherever the sandbox is
    // reached. Routes that use this need a `:state` in their path, or the address would contain
    // "undefined".
    const writerAt = (c: Context): Writer => ({
      world,
      pictures: `${new URL(c.req.url).origin}/casino/pictures/promotions/${c.req.param('state')}`,
    });
    /** The player who asks, if it is the one that they ask about. */
    const asked = (c: Context, isMeant: (account: Account) => boolean): Account | undefined => {
      // No session and somebody else's session both give undefined, and callers answer 403 to
      // either.
      const account = world.sessionOf(c.req.header('authorization'))?.account;
      return account && isMeant(account) ? account : undefined;
    };
    const inPath = (c: Context) => asked(c, ({ playerId }) => playerId === c.req.param('player'));
    const refused = (c: Context) => c.json({ errorCode: 'NOT_YOURS', errorMessage: 'Not your account' }, 403);
    const missing = (c: Context) => c.json({ errorCode: 'NOT_FOUND', errorMessage: 'No such promotion' }, 404);

    // Without an account the list is that of a visitor, with nothing held and no history. v3
    // answers with a bare array, v4 with an object around it.
    const list = (c: Context, account?: Account) => {
      const held = account ? bonuses.heldBy(account) : [];
      const promotions = promosFor(writerAt(c), held, account ? bonuses.historyOf(account) : []);
      if (c.req.param('version') === 'v3') return c.json(promotions);
      // These factors say the same as the table in the offers' terms: 1 for 100%, 0.2 for 20% and
      // 0.1 for 10%. Change both together.
      return c.json({ promotions, wageringCoefficients: { slots: 1, table: 0.2, live: 0.1 } });
    };
    app.get(ENGINE, (c) => list(c));
    app.get(`${ENGINE}/account/:player`, (c) => {
      const account = inPath(c);
      return account ? list(c, account) : refused(c);
    });
    app.get(`${ENGINE}/account/:player/history`, (c) => {
      const account = inPath(c);
      return account ? c.json(historyOf(writerAt(c), bonuses.historyOf(account))) : refused(c);
    });

    // An id wins over a slug, and of two offers with one slug the first in OFFER_COPY wins.
    const offerBy = (idOrSlug: string): CasinoOffer | undefined =>
      findCasinoOffer(idOrSlug) ??
      findCasinoOffer(Object.keys(OFFER_COPY).find((id) => OFFER_COPY[id]!.slug === idOrSlug) ?? '');
    /** What a player may use up in a game: its menu shows it as pictures. */
    app.get(`${ENGINE}/:game/account/:player/active`, (c) => {
      const account = inPath(c);
      if (!account) return refused(c);
      const held = bonuses.heldBy(account).map(({ id, offer }) => ({
        bonusInstanceId: id,
        image: wordsOf(offer, writerAt(c)).bannerImage,
      }));
      return c.json(held satisfies z.input<typeof ActiveBonusesResponseSchema>);
    });

    app.get(`${ENGINE}/bonusConfiguration/:id`, (c) => {
      const offer = offerBy(c.req.param('id'));
      return offer ? c.json(detailOf(offer, writerAt(c))) : missing(c);
    });
    app.get(`${ENGINE}/bonusConfiguration/:id/account/:player`, (c) => {
      const account = inPath(c);
      const offer = offerBy(c.req.param('id'));
      if (!account) return refused(c);
      // Compared by identity, so a held bonus has to refer to the very object that the offer
      // lookup returns; an equal copy wouldn't be found.
      const held = bonuses.heldBy(account).find((each) => each.offer === offer);
      return offer ? c.json(detailOf(offer, writerAt(c), held)) : missing(c);
    });
    app.get(`${ENGINE}/bonusInstance/:instance/account/:player`, (c) => {
      const account = inPath(c);
      const held = account && bonuses.find(account, c.req.param('instance'));
      if (!account) return refused(c);
      // `find` can also return a bonus that has ended. For this page such a bonus counts as
      // missing.
      return held && !held.ending ? c.json(detailOf(held.offer, writerAt(c), held)) : missing(c);
    });

    const refuse = (c: Context, body: z.input<typeof ClaimErrorBodySchema>) => c.json(body, 409);
    const notCancellable = (c: Context, { message }: RoundIsOpen) =>
      refuse(c, { errorCode: 'PROMOTION_NOT_CANCELLABLE', errorMessage: message });

    app.post(`${ENGINE}/claim`, async (c) => {
      const { accountId, bonusConfigurationId } = await checkedBody(c, Claim);
      const account = asked(c, ({ playerId }) => playerId === accountId);
      // Claims go by the offer's id; the search by slug that the detail pages have isn't used
      // here.
      const offer = findCasinoOffer(bonusConfigurationId);
      // Checked before the offer, so a request for another player gets 403 whether or not the
      // offer exists.
      if (!account) return refused(c);
      if (!offer) return missing(c);
      const writer = writerAt(c);
      try {
        const held = bonuses.claim(account, offer);
        // v3 expects the short record of the list, v4 the full detail.
        return c.json(c.req.param('version') === 'v3' ? promoOf(offer, writer, held) : detailOf(offer, writer, held));
      } catch (error) {
        if (error instanceof RoundIsOpen) return notCancellable(c, error);
        // Only the two known refusals become answers. Anything else is thrown on, so that a fault
        // isn't reported as a conflict.
        if (!(error instanceof BonusConflict)) throw error;
        const { held } = error;
        // Describes both bonuses, so that the player can choose between them. The world counts in
        // cents and this body in dollars: 1250 becomes 12.5. Any code other than the deposit limit
        // gets the Bonus Back sentence, so a new code needs a message of its own.
        return refuse(c, {
          errorCode: error.code,
          errorMessage:
            error.code === 'DEPOSIT_BONUS_LIMIT_REACHED'
              ? 'You already have a deposit bonus'
              : 'You already have a Bonus Back on these games',
          oldBonus: {
            ...wordsOf(held.offer, writer),
            bonusInstanceId: held.id,
            committedFundsBalance: bonuses.committedCents(held) / 100,
            bonusFundsBalance: held.bonusCents / 100,
          },
          newBonus: { ...wordsOf(offer, writer), bonusConfigurationId: offer.id },
        });
      }
    });

    app.put(`${ENGINE}/cancel-with-balance`, async (c) => {
      const { accountId, bonusInstanceId } = await checkedBody(c, Cancel);
      const account = asked(c, ({ playerId }) => playerId === accountId);
      if (!account) return refused(c);
      const held = bonuses.find(account, bonusInstanceId);
      if (!held) return missing(c);
      try {
        bonuses.cancel(held);
        // Success carries no data, just an empty object.
        return c.json({});
      } catch (error) {
        if (error instanceof RoundIsOpen) return notCancellable(c, error);
        throw error;
      }
    });

    // Built anew for each request, because the help link is derived from the request's address.
    const bannersAt = (c: Context) =>
      BANNERS({
        campaign: 'https://go.varantis.example/Ab1C?deep_link_value=promos/learn',
        help: siteUrl(c.req.url, 'help'),
      });
    const banners = (c: Context) => {
      const { pictures } = writerAt(c);
      const entries = bannersAt(c).map((copy) => bannerOf(copy, pictures));
      return c.json(hasOddBanner ? [...entries, { uid: 'cb-999' }] : entries);
    };
    app.get(BANNER_LIST, banners);
    // One page names the player by the player id, another by the token's own.
    app.get(`${BANNER_LIST}/account/:player`, (c) => {
      const id = c.req.param('player');
      const account = asked(c, ({ playerId, externalId }) => id === playerId || id === externalId);
      return account ? banners(c) : refused(c);
    });
    // The articles of the rewards' Learn tab have the same pages.
    app.get(`${BANNER_LIST}/:by{slug|id}/:value`, (c) => {
      const { by, value } = c.req.param();
      // The path pattern lets only "slug" or "id" through, so whatever isn't "id" is a slug.
      const copy = bannersAt(c).find(({ uid, slug }) => (by === 'id' ? uid : slug) === value);
      if (copy) return c.json(bannerDetailOf(copy, writerAt(c).pictures));
      const article = findArticle(by === 'id' ? 'id' : 'slug', value);
      return article ? c.json(articlePageOf(article, `${siteUrl(c.req.url, 'content')}/articles`)) : missing(c);
    });

    app.get('/casino/pictures/promotions/:state/:id/:shape', (c) => {
      const { id, shape } = c.req.param();
      // Offers come first and banners second, both by id; slugs don't lead to a picture.
      const art = OFFER_COPY[id]?.art ?? bannersAt(c).find(({ uid }) => uid === id)?.art;
      // A plain lookup would also find what objects inherit: "constructor" would give a function
      // that draws nothing. Only the record's own keys count.
      const draw = Object.hasOwn(SHAPES, shape) ? SHAPES[shape] : undefined;
      if (!art || !draw) return c.notFound();
      // Clients may keep a picture for an hour, so changed art can take that long to show.
      return c.body(draw(art), 200, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=3600' });
    });

    // Shared by the sandbox routes that name a player. The type parameter keeps the fields of each
    // schema on the body, and the account may be undefined, which callers have to check.
    const steered = async <Schema extends z.ZodType<{ username: string }>>(c: Context, schema: Schema) => {
      const body = await checkedBody(c, schema);
      return { body, account: world.accountByUsername(body.username) };
    };
    const nobody = (c: Context) => c.json({ error: 'no such player or offer' }, 404);
    app.post('/sandbox/casino-promotions/held', async (c) => {
      const { body, account } = await steered(c, Holding);
      const offer = findCasinoOffer(body.offer);
      // The same `claim` as the player's own route uses, but with `again`, which that route
      // doesn't pass.
      return account && offer ? c.json({ id: bonuses.claim(account, offer, body.again).id }) : nobody(c);
    });
    app.post('/sandbox/casino-promotions/end', async (c) => {
      const { body, account } = await steered(c, Ending);
      // Finds the first held bonus of this offer. If the player holds it more than once, each call
      // ends one.
      const held = account && bonuses.heldBy(account).find(({ offer }) => offer.id === body.offer);
      if (!held) return nobody(c);
      bonuses.settle(held, body.as);
      return c.json({ ok: true });
    });
    app.put('/sandbox/casino-promotions/open-round', async (c) => {
      const { body, account } = await steered(c, OpenRound);
      if (!account) return nobody(c);
      bonuses.leaveRoundOpen(account, body.game);
      return c.json({ ok: true });
    });
    app.put('/sandbox/casino-promotions/odd-banner', async (c) => {
      // The body is a bare true or false, not an object.
      hasOddBanner = await checkedBody(c, z.boolean());
      return c.json({ ok: true });
    });
  },
};
