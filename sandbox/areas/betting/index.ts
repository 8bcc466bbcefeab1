/*
 * Quotes bets, places them and serves the reference data a betslip loads. A placement passes
 * through login, idempotency key, body check, remembered refusals and the player's right to play
 * before it reaches the book, which decides whether to take it. Two stores make a repeated key
 * answer alike: refusals stay in a map here until the world is reset, and placed bets are in the
 * book. Quoting works without a session.
 */
import type { BetConfigResponse } from '@varantis/betslip-data/bets';
import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { BetRefused } from '../../world/betting/Bet';
import { LIMITS } from '../../world/betting/affordable';
import { mayPlay, type Refusal } from '../../world/mayPlay';
import { sum } from '../../world/sports/dice';
import type { PlayerSession } from '../../world/world';
import { movingLinesRecord } from '../sportsbook/records';
import { betCard } from './betCards';
import { placedBet, refusal } from './placement';
import { Quote } from './quote';
import { PlacementRequest, QuoteRequest, wantedBet } from './requests';
import { switches } from './switches';
import { upsellOffers } from './upsell';

const S = '/regions/:country/locations/:code/brands/:brand/sb';

/**
 * The limits come from numbers in cents: `betLimits` divides by 100, while `defaultBetLimits` and
 * `minTotalStake` stay in cents, so a maximum stake of 500000 is sent as 5000 in the one and as
 * 500000 in the other.
 */
const CONFIGURATION = {
  defaultBetLimits: { maxBet: LIMITS.maxStakeCents, maxWin: LIMITS.maxWinCents },
  betLimits: { minStake: LIMITS.minStakeCents / 100, maxStake: LIMITS.maxStakeCents / 100 },
  betReferralEnabled: true,
  minTotalStake: LIMITS.minStakeCents,
  betTax: null,
  cashoutMappings: {
    mappings: {
      SUSPENDED: 'Cash Out Suspended',
      NOT_OFFERED: 'Cash Out Unavailable',
      SETTLED: 'Bet Settled',
    },
    defaultMessage: 'Cash Out Unavailable',
  },
  jurisdictionTooltipDescription: 'Bets are listed for the state in which you placed them.',
  retailBetsTooltipDescription: 'Bets that you placed at a sportsbook counter or kiosk with your card.',
} satisfies BetConfigResponse;

const REFUSALS: Record<Refusal, [code: string, message: string]> = {
  'identity-not-verified': ['IDENTITY_NOT_VERIFIED', 'Confirm your identity before you bet'],
  'self-excluded': ['SELF_EXCLUDED', 'You have excluded yourself from betting'],
  'account-closed': ['ACCOUNT_CLOSED', 'Your account is closed'],
  'cooling-off': ['COOL_OFF', 'You are in a cool-off period'],
  'time-limit-reached': ['TIME_LIMIT_REACHED', 'You have reached your time limit for today'],
  'location-missing': ['LOCATION_MISSING', 'We have to know your location before you bet'],
  'location-rejected': ['LOCATION_REJECTED', 'You can’t bet where you are'],
  'location-expired': ['LOCATION_EXPIRED', 'We have to check your location again before you bet'],
};

const Placed = z.object({ bets: z.array(z.object({ id: z.string() })).nullish() });

/**
 * Thrown, not returned, so a helper such as `sessionRequired` can end the request; Hono answers
 * with the response it carries.
 */
const refused = (status: 400 | 401 | 404, code: string, message: string) =>
  new HTTPException(status, { res: Response.json({ errors: [{ code, message }] }, { status }) });

/** Quotes and places bets, and answers what the betslip asks besides. The rules are the book's (`world/betting`). */
export const area: Area = {
  name: 'betting',
  routes(app, operator) {
    const { world } = operator;

    /** The header "PlayerId" must be that of the token, or one player would bet with another's money. */
    const sessionOf = (c: Context): PlayerSession | undefined => {
      const session = world.sessionOf(c.req.header('authorization') ?? c.req.header('SessionId'));
      // Without a session and without the header both sides are undefined and equal, but the
      // result is still undefined, because the session itself is returned.
      return session?.account.externalId === c.req.header('PlayerId') ? session : undefined;
    };
    const sessionRequired = (c: Context): PlayerSession => {
      const session = sessionOf(c);
      if (!session) throw refused(401, 'UNAUTHORIZED', 'Log in to bet');
      return session;
    };
    const correlationOf = (c: Context): string => {
      // Must run before the response is built, since it also sets the header. For a chance of 0.5,
      // base 36 gives `0.i`, and `slice(2)` cuts the `0.` off.
      const id = c.req.header('correlation-id') ?? `sandbox-${world.clock.chance('correlation').toString(36).slice(2)}`;
      c.header('correlation-id', id);
      return id;
    };

    const switched = switches(app, operator);
    /** By player and key. What was placed is in the book. */
    const refusals = new Map<string, object>();
    operator.on('world.reset', () => refusals.clear());

    app.post(`${S}/v2/bets/details`, async (c) => {
      const request = await checkedBody(c, QuoteRequest);
      const quote = new Quote(world, sessionOf(c)?.account, request);
      return c.json(quote.response(correlationOf(c)));
    });

    app.post(`${S}/v2/bets`, async (c) => {
      const session = sessionRequired(c);
      const key = c.req.header('Idempotency-Key');
      if (!key) throw refused(400, 'NO_IDEMPOTENCY_KEY', 'A placement needs a key');
      const { bets: wanted } = await checkedBody(c, PlacementRequest);
      // Keys are chosen by clients, so the player's id keeps two players with the same key apart.
      const reference = `${session.account.playerId}/${key}`;
      const refuse = (body: object) => {
        refusals.set(reference, body);
        return c.json(body, 400);
      };
      // A key that was refused once gets that refusal again, even if the player could bet by now;
      // a new attempt needs a new key.
      const first = refusals.get(reference);
      if (first) return c.json(first, 400);
      // A repeat of a placed bet skips this check, so an expired location does not turn it into a
      // refusal. It goes on to `place` with the same key.
      if (!world.bets.hasPlaced(session.account, key)) {
        switched.beforePlacement();
        const verdict = mayPlay(world, session);
        if (!verdict.isAllowed) {
          const [code, message] = REFUSALS[verdict.reason];
          return refuse({ errors: [{ code, message }] });
        }
      }
      try {
        const placement = world.bets.place(session.account, key, wanted.map(wantedBet), correlationOf(c));
        // A referred placement may come without bets, so the tax is summed from the referral's
        // tickets when there is one.
        const { bets = [], referral, correlationId } = placement;
        return c.json({
          bets: bets.map(placedBet),
          hasBetReferral: referral !== undefined,
          message: referral ? 'A trader is looking at your bet' : '',
          totalBetTax: sum((referral?.tickets ?? bets).map(({ taxCents }) => taxCents)),
          correlationId,
        });
      } catch (error) {
        // Only a `BetRefused` is remembered under the key. Another error passes on unrecorded, so
        // the same key can be tried again.
        if (error instanceof BetRefused) return refuse(refusal(error.problems));
        throw error;
      }
    });

    app.post(`${S}/v2/bets/transform`, async (c) => {
      const { account } = sessionRequired(c);
      const { bets } = await checkedBody(c, Placed);
      // Unknown ids and bets of other accounts drop out silently, and so do not count in the
      // totals.
      const own = (bets ?? []).flatMap(({ id }) => world.bets.find(id) ?? []).filter((bet) => bet.account === account);
      return c.json({
        bets: own.map((bet) => betCard(bet, world, new URL(c.req.url).origin)),
        totalPayout: sum(own.map(({ potentialReturnsCents }) => potentialReturnsCents)),
        totalStake: sum(own.map(({ stakeCents }) => stakeCents)),
        totalTax: sum(own.map(({ taxCents }) => taxCents)),
        hasBetReferral: false,
        message: '',
        correlationId: correlationOf(c),
      });
    });

    app.get(`${S}/bets/configuration`, (c) => c.json(CONFIGURATION));

    app.get(`${S}/v4/events/:event/markets/:market/moving-lines`, (c) => {
      const event = world.catalogue.find(c.req.param('event'));
      const market = event?.market(c.req.param('market'));
      if (!event || !market || event.isRemoved) throw refused(404, 'UNKNOWN_MARKET', 'No such market');
      return c.json(movingLinesRecord(event, market));
    });

    app.get(`${S}/v4/sports/:sport/competitions/:competition/events/:event/quick-picks/upsell`, (c) => {
      const event = world.catalogue.find(c.req.param('event'));
      // An unknown event yields an empty list here, not a 404 as for moving lines.
      return c.json(event ? upsellOffers(world.catalogue, event, c.req.query('selectionId') ?? '') : []);
    });
  },
};
