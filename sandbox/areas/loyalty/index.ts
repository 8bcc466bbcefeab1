/*
 * Answers the loyalty requests from the shared world, where the ledger gives the balances and
 * loyalty the membership. Each route for an account first goes through asked, which yields the
 * session's own account or nothing, and nothing ends in one and the same 401. The handler then
 * reads or changes the world and shapes the result for the package that reads it. The pictures and
 * tier benefits at the end ask for no session.
 */
import type { RewardCreditsBalance } from '@varantis/betslip-data/bets';
import type { PendingCredits } from '@varantis/reward-center/loyalty';
import type { CasinoBonusBalance } from '@varantis/reward-center-data/bonusBalance';
import type { VarantisRewardsAccount } from '@varantis/reward-center-data/loyalty';
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { InsufficientFunds } from '../../world/ledger';
import { CreditsRefused } from '../../world/loyalty/Loyalty';
import type { Account } from '../../world/player';
import { tierBenefits } from './benefits';
import { drawVenue } from './drawVenue';

const BRAND = '/regions/:country/locations/:state/brands/:brand';
const ACCOUNT = `${BRAND}/sb/v3/varantis/accounts/:player`;

/**
 * A fraction such as 10.5 fails here. Refusals that depend on the account come later, as errors
 * thrown by loyalty.convert.
 */
const Conversion = z.object({ rewardCreditAmount: z.int() });

/** The loyalty programme: the member's account, what is on its way, and credits turned into casino bonus cash. */
export const area: Area = {
  name: 'loyalty',
  routes(app, { world }) {
    const { ledger, loyalty } = world;

    /** The account of the session, if it is the one that is asked for. */
    const asked = (c: Context, isAsked: (account: Account) => boolean): Account | undefined => {
      // SessionId is read only when there is no authorization header at all, since ?? passes over
      // a missing value but not an empty one.
      const session = world.sessionOf(c.req.header('authorization') ?? c.req.header('SessionId'));
      // The id in the path is only compared, not used to look an account up, so a handler can't
      // reach another player's account through it. No session and a foreign id both give
      // undefined.
      return session && isAsked(session.account) ? session.account : undefined;
    };
    const refused = (c: Context) => c.json({ errors: [{ code: 'UNAUTHORIZED', message: 'Log in again' }] }, 401);

    app.get(`${ACCOUNT}/rewards`, (c) => {
      const account = asked(c, ({ externalId }) => externalId === c.req.param('player'));
      if (!account) return refused(c);
      const { credits, casinoBonus } = ledger.balanceCents(account);
      const standing = loyalty.standing(account);
      // This has to come before the check of the standing: the betslip gets its balance even for a
      // player without one, who would otherwise be answered with an empty 204.
      if (c.req.query('betslip') === 'true') {
        return c.json({
          rewardCreditBalance: credits,
          betWithRewardCreditsAllowed: true,
          isUserBannedFromCR: false,
        } satisfies RewardCreditsBalance);
      }
      if (!standing) return c.body(null, 204);
      return c.json({
        accountNumber: loyalty.cardNumber(account),
        rewardCreditBalance: credits,
        tier: standing.tier.name,
        tierCode: standing.tier.code,
        tierScore: standing.tierCredits,
        casinoBonusBalanceCents: casinoBonus,
      } satisfies VarantisRewardsAccount);
    });

    app.post(`${ACCOUNT}/rewardsOptIn`, (c) => {
      const player = c.req.param('player');
      // A sign-up knows its player by the other id.
      const account = asked(c, ({ externalId, playerId }) => player === externalId || player === playerId);
      if (!account) return refused(c);
      loyalty.join(account);
      return c.body(null, 204);
    });

    app.get(`${BRAND}/loyalty/transactions/api/v2/credits/pending/:card`, (c) => {
      // The card in the path is checked against the number worked out for the session's own
      // account.
      const account = asked(c, (own) => loyalty.cardNumber(own) === c.req.param('card'));
      if (!account) return refused(c);
      const pending = loyalty.pendingCredits(account);
      return c.json({ rcAdjustedD: pending, tcAdjustedD: pending } satisfies PendingCredits);
    });

    app.post(`${BRAND}/loyalty/accounts/api/v1/casino/players/:player/transfer`, async (c) => {
      const account = asked(c, ({ externalId }) => externalId === c.req.param('player'));
      if (!account) return refused(c);
      // Read outside the try, so an error from a bad body is not taken for a refused conversion.
      const { rewardCreditAmount } = await checkedBody(c, Conversion);
      try {
        // There is no await here, so a refusal reaches the catch only if convert throws it before
        // returning. The balance below is read afterwards and so shows what remains.
        loyalty.convert(account, rewardCreditAmount);
      } catch (error) {
        if (error instanceof CreditsRefused || error instanceof InsufficientFunds) {
          return c.json({ errors: [{ code: 'REFUSED', message: error.message }] }, 409);
        }
        throw error;
      }
      return c.json({ remainingRewardCreditBalance: ledger.balanceCents(account).credits });
    });

    app.get(`${BRAND}/igaming/bonus-engine/api/v3/promotions/account/:player/totalBonusBalance`, (c) => {
      const account = asked(c, ({ playerId }) => playerId === c.req.param('player'));
      if (!account) return refused(c);
      const { casinoBonus, casinoCommitted } = ledger.balanceCents(account);
      // The ledger counts in cents and this reader wants dollars: 1250 of bonus and 250 committed
      // give 15.
      return c.json({ totalBonusBalance: (casinoBonus + casinoCommitted) / 100 } satisfies CasinoBonusBalance);
    });

    // The address ends in .webp but the body is SVG, so the content type has to say so. For
    // redeem-stay.webp the picture is looked up as redeem-stay.
    app.get('/sites/sportsbook/assets/common/varantis-rewards/:name{[\\w-]+\\.webp}', (c) => {
      const picture = drawVenue(c.req.param('name').replace('.webp', ''));
      return picture ? c.body(picture, 200, { 'content-type': 'image/svg+xml' }) : c.notFound();
    });

    app.get('/sites/content/v3/content_types/vrn_loyalty_tier_benefits/entries', (c) =>
      c.json({ entries: [tierBenefits()] }),
    );
  },
};
