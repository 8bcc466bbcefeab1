/*
 * Serves the HTTP routes of a shop where reward credits buy free spins and picks: the landing
 * page, listings, terms, purchases, the player's remaining picks and the SVG artwork. Offers come
 * from the constant lists in CreditShop, while purchases go through the world's `creditShop` and
 * balances are read from its `ledger`. Both redeem routes check the body first and then run their
 * work through `sell`, which finds the account and turns refusals into a 409. Successful JSON
 * answers are tied to the app's own types with `satisfies`, so a drift in shape shows up in type
 * checking.
 */
import type { CasinoBonusesResponseSchema } from '@varantis/reward-center-data/bonuses';
import type {
  ShopLandingPageSchema,
  ShopPicksListing,
  ShopPicksRedemption,
  ShopSpinsList,
  ShopSpinsListing,
  ShopSpinsRedemption,
  ShopTerms,
} from '@varantis/casino-shop/schemas';
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { findGame, TREASURE_VAULT, type Game } from '../../world/casino/games';
import { InsufficientFunds } from '../../world/ledger';
import { PICKS_LISTING, PICKS_OFFERS, SPINS_OFFERS, type SpinsOffer } from '../../world/loyalty/CreditShop';
import { CreditsRefused } from '../../world/loyalty/Loyalty';
import type { Account } from '../../world/player';
import { IGAMING } from '../casino';
import { drawBackground, drawLogo, drawVault } from './artwork';

const SHOP = `${IGAMING}/credit-shop/api/v1/shop`;
/**
 * Shared by the links that `picture` builds and the route that draws them, so both move together.
 */
const PICTURES = '/credit-shop/pictures';

/**
 * Takes whole cents: 20 gives "$0.20" and 1050 gives "$10.50". Thousands aren't grouped, so 100000
 * reads "$1000.00".
 */
const dollars = (cents: number) => `$${(cents / 100).toFixed(2)}`;

/**
 * The amounts have to be JSON integers; the string "10" is refused. Of `timestamp` only
 * non-emptiness is checked here, and it is handed to the shop as it came.
 */
const SpinsPurchase = z.object({ spinsValue: z.int(), denominationValue: z.int(), timestamp: z.string().min(1) });
const PicksPurchase = z.object({ picksValue: z.int(), timestamp: z.string().min(1) });

/**
 * The pair of spin count and value per spin identifies an offer, so both have to match exactly.
 * NaN equals nothing, which is why a missing query parameter finds no offer.
 */
const findOffer = (spins: number, valueCents: number): SpinsOffer | undefined =>
  SPINS_OFFERS.find((offer) => offer.spins === spins && offer.valueCents === valueCents);

/**
 * The arguments go into the markup without escaping, so pass only text from the offer and game
 * lists, as the callers here do, and not text from a request. Credits are grouped: 2500 reads
 * "2,500".
 */
const terms = (what: string, credits: number, where: string) =>
  `<p><strong>${what}</strong> for ${credits.toLocaleString('en-US')} Reward Credits.</p>
  <ul><li>Reward Credits are taken from your account when you confirm, and can’t be given back.</li>
  <li>Your bonus is valid for 7 days and only in ${where}.</li>
  <li>Winnings are paid in cash, without wagering requirements.</li>
  <li>For members of Varantis Rewards aged 21 or over who are in a state with online casino.</li></ul>
  <p>Must be 21 or older to gamble. Know when to stop before you start.®</p>`;

const PICKS_SLUG = 'pick-and-win';
/**
 * Lies outside the shop's own path. Of its parameters the handler reads just `:player`.
 */
const PICKS =
  '/regions/:country/locations/:state/brands/:brand/igaming/casino-content/api/v3/:place/vozizuz/device-type/:device/rewards/account/:player';

/** The shop in which reward credits buy free spins and picks. */
export const area: Area = {
  name: 'credit-shop',
  routes(app, { world }) {
    const { creditShop, ledger } = world;
    // Gives the account only if the session and the X-PlayerId header name the same player. With
    // neither present, both sides of the comparison are undefined and equal, and the result is
    // still undefined because `account` is.
    const accountOf = (c: Context): Account | undefined => {
      const account = world.sessionOf(c.req.header('authorization'))?.account;
      return account?.playerId === c.req.header('X-PlayerId') ? account : undefined;
    };
    // Absolute addresses on the origin of the request, so the pictures load from whichever host
    // and port the client used.
    const picture = (c: Context, name: string) => `${new URL(c.req.url).origin}${PICTURES}/${name}.svg`;
    const gamePicture = (c: Context, { id }: Game, width: number, height: number) =>
      `${new URL(c.req.url).origin}/casino/pictures/games/${id}.webp?width=${width}&height=${height}`;

    /** Carries out a purchase, or says why not. */
    const sell = (c: Context, work: (account: Account) => Response): Response => {
      const account = accountOf(c);
      // No session and a session of another player get the same answer.
      if (!account) return c.json({ message: 'Log in to spend reward credits' }, 401);
      try {
        // `work` has to be synchronous. A promise returned from here would leave the `try` before
        // it rejects, and its refusal would miss the 409 below.
        return work(account);
      } catch (error) {
        // These two are expected outcomes of a purchase, so their message goes to the client.
        // Other errors are rethrown, so that a bug doesn't pass for a refusal.
        if (error instanceof CreditsRefused || error instanceof InsufficientFunds) {
          return c.json({ message: error.message }, 409);
        }
        throw error;
      }
    };

    app.get(SHOP, (c) => {
      // Guests may see the landing page too: without a matching account `firstVisit` is simply
      // false.
      const account = accountOf(c);
      // The first three in the shop's order, or fewer if it sells fewer.
      const featured = creditShop.games.slice(0, 3);
      // Each tile shows the price of the first entry in its offer list. The `!` relies on both
      // lists having at least one entry, and reordering them changes the advertised price.
      return c.json({
        id: 'credit-shop',
        backgroundImageUrl: picture(c, 'background'),
        logoImageUrl: picture(c, 'logo'),
        introductoryImageUrl: picture(c, 'vault'),
        firstVisit: account ? creditShop.isFirstVisit(account) : false,
        spinsAvailable: true,
        picksAvailable: true,
        picksListingId: PICKS_LISTING,
        featuredBonuses: [
          ...featured.map((game) => ({
            id: game.id,
            type: 'BONUS_SPINS',
            imageUrl: gamePicture(c, game, 640, 400),
            creditAmount: SPINS_OFFERS[0]!.credits,
          })),
          {
            id: PICKS_LISTING,
            type: 'PICK_AND_WIN',
            imageUrl: picture(c, 'vault'),
            creditAmount: PICKS_OFFERS[0]!.credits,
          },
        ],
      } satisfies z.input<typeof ShopLandingPageSchema>);
    });

    // Offers aren't tied to a game, so each entry carries the same price, that of the first spins
    // offer.
    app.get(`${SHOP}/spins`, (c) =>
      c.json(
        creditShop.games.map((game) => ({
          id: game.id,
          type: 'BONUS_SPINS',
          gameName: game.name,
          iconImageUrl: gamePicture(c, game, 360, 240),
          creditAmount: SPINS_OFFERS[0]!.credits,
        })) satisfies ShopSpinsList,
      ),
    );

    app.get(`${SHOP}/spins/:id`, (c) => {
      const game = findGame(c.req.param('id'));
      // A game can exist in the casino without being sold here, hence the second check. `includes`
      // compares by reference, so `creditShop.games` has to hold the same objects that `findGame`
      // returns.
      if (!game || !creditShop.games.includes(game)) return c.json({ message: 'not on sale' }, 404);
      // `returnToPlayer` is a fraction: 0.965 is shown as "96.5%". The three screenshots are one
      // picture asked for in three sizes.
      return c.json({
        id: game.id,
        aboutThisGame: `<p>${game.about}</p><p>A ${game.volatility}-volatility slot by ${game.supplier}. Over time it returns ${(game.returnToPlayer * 100).toFixed(1)}% of what is played.</p>`,
        featuredImageUrl: gamePicture(c, game, 900, 600),
        screenshotImageUrls: [
          [640, 400],
          [800, 400],
          [500, 400],
        ].map(([width, height]) => gamePicture(c, game, width!, height!)),
        offers: SPINS_OFFERS.map(({ spins, valueCents, credits }) => ({
          spinsText: `${spins} Spins`,
          spinsValue: spins,
          denominationText: dollars(valueCents),
          denominationValue: valueCents,
          creditAmount: credits,
        })),
        gameName: game.name,
        supplierName: game.supplier,
        gameId: game.id,
      } satisfies ShopSpinsListing);
    });

    app.get(`${SHOP}/spins/:id/terms`, (c) => {
      // Query values are text, so they are converted before the strict comparison in `findOffer`.
      const offer = findOffer(Number(c.req.query('spinsValue')), Number(c.req.query('denominationValue')));
      const game = findGame(c.req.param('id'));
      if (!offer || !game) return c.json({ message: 'not on sale' }, 404);
      // An offer of 50 spins at 20 cents reads "50 spins at $0.20".
      const what = `${offer.spins} spins at ${dollars(offer.valueCents)}`;
      return c.json({ termsAndConditions: terms(what, offer.credits, game.name) } satisfies ShopTerms);
    });

    app.post(`${SHOP}/spins/:id/redeem`, async (c) => {
      // Reading the body is asynchronous and `sell` takes only synchronous work, so this has to be
      // finished before `sell` is called.
      const { spinsValue, denominationValue, timestamp } = await checkedBody(c, SpinsPurchase);
      return sell(c, (account) => {
        // The client names an offer but not its price; the credits to pay come from the offer
        // found here.
        const offer = findOffer(spinsValue, denominationValue);
        const game = findGame(c.req.param('id'));
        // Thrown rather than returned, so that it ends as a 409 in `sell`, in the same form as a
        // refusal by the shop itself.
        if (!offer || !game) throw new CreditsRefused('This offer has ended');
        creditShop.buySpins(account, game.id, timestamp, offer);
        // The balance is read after `buySpins`, so that the app gets the amount left once the
        // credits are spent.
        return c.json({
          newRewardsBalance: ledger.balanceCents(account).credits,
          playNow: { gameId: game.id, gameName: game.name, supplierGameId: `${game.supplier}-${game.id}` },
        } satisfies ShopSpinsRedemption);
      });
    });

    app.get(`${SHOP}/picks/:id`, (c) => {
      if (c.req.param('id') !== PICKS_LISTING) return c.json({ message: 'not on sale' }, 404);
      // For a guest `accountOf` gives undefined, so `picksOf` has to accept that and return a
      // list.
      return c.json({
        id: PICKS_LISTING,
        aboutThisGame:
          '<p>Every pick opens three chests in the Treasure Vault. Three alike hold a cash prize.</p><p>Picks stay yours for 7 days.</p>',
        featuredImageUrl: picture(c, 'vault'),
        screenshotImageUrls: [],
        remainingPicks: creditShop.picksOf(accountOf(c)).length,
        offers: PICKS_OFFERS.map(({ picks, name, credits }) => ({
          picksText: name,
          picksValue: picks,
          creditAmount: credits,
        })),
      } satisfies ShopPicksListing);
    });

    app.get(`${SHOP}/picks/:id/terms`, (c) => {
      const offer = PICKS_OFFERS.find(({ picks }) => picks === Number(c.req.query('picksValue')));
      if (!offer) return c.json({ message: 'not on sale' }, 404);
      return c.json({
        termsAndConditions: terms(offer.name, offer.credits, 'the Treasure Vault'),
      } satisfies ShopTerms);
    });

    app.post(`${SHOP}/picks/:id/redeem`, async (c) => {
      const { picksValue, timestamp } = await checkedBody(c, PicksPurchase);
      return sell(c, (account) => {
        const offer = PICKS_OFFERS.find(({ picks }) => picks === picksValue);
        // Offer and listing are both checked before `buyPicks`, so a request that names either
        // wrongly costs no credits.
        if (!offer || c.req.param('id') !== PICKS_LISTING) throw new CreditsRefused('This offer has ended');
        creditShop.buyPicks(account, timestamp, offer);
        // Balance and picks are both read after the purchase and so include it.
        return c.json({
          newRewardsBalance: ledger.balanceCents(account).credits,
          remainingPicks: creditShop.picksOf(account).length,
          playNow: { bannerId: TREASURE_VAULT.id, slug: PICKS_SLUG, title: TREASURE_VAULT.name },
        } satisfies ShopPicksRedemption);
      });
    });

    app.get(PICKS, (c) => {
      // This path names the player itself, so the session is compared with `:player` and not with
      // the X-PlayerId header that `accountOf` needs.
      const account = world.sessionOf(c.req.header('authorization'))?.account;
      // Without a matching session the list is empty and the answer is still a 200, unlike the 401
      // of a purchase.
      const picks = account?.playerId === c.req.param('player') ? creditShop.picksOf(account) : [];
      // One entry stands for all picks: three picks give a single reward with a `pickAmount` of 3
      // and the expiry of the first. Milliseconds are rounded up, so 1500 left become 2 seconds,
      // and a pick with time left doesn't show 0.
      const rewards = picks.slice(0, 1).map(({ endsAt }) => ({
        bannerId: TREASURE_VAULT.id,
        slug: PICKS_SLUG,
        title: TREASURE_VAULT.name,
        imageUrl: picture(c, 'vault'),
        expiresInSeconds: Math.ceil((endsAt - world.clock.now()) / 1000),
        pickAmount: picks.length,
      }));
      return c.json({ rewards } satisfies z.input<typeof CasinoBonusesResponseSchema>);
    });

    // The keys have to match the names given to `picture`: `vault.svg` loses its suffix below and
    // looks up `vault`.
    const drawings = { background: drawBackground, logo: drawLogo, vault: drawVault };
    app.get(`${PICTURES}/:name{\\w+\\.svg}`, (c) => {
      const draw = drawings[c.req.param('name').replace('.svg', '') as keyof typeof drawings];
      return draw ? c.body(draw(), 200, { 'content-type': 'image/svg+xml' }) : c.notFound();
    });
  },
};
