/*
 * Answers the request for a player's bonuses by turning the world's free bets, boosts and
 * multipliers into the records that the app parses. Each of the three has its own record function,
 * and a boost also asks the catalogue which matches it is for. The world is read anew on each
 * request and nothing is kept here. The schema is imported as a type, so the shape is checked when
 * compiling and not at run time.
 */
import type { SportsbookBonus, SportsbookBonusesResponseSchema } from '@varantis/reward-center-data/bonuses';
import type { z } from 'zod';
import type { Area } from '../../operator';
import { matchesOf } from '../../world/betting/boosts';
import type { Boost, FreeBet, Multiplier } from '../../world/bonuses/Bonuses';
import { isoTime } from '../../world/clock';
import type { Catalogue } from '../../world/sports/Catalogue';
import { SPORT_NAMES } from '../../world/sports/programme';
import type { SportEvent } from '../../world/sports/SportEvent';

const GROWTH = '/regions/:country/locations/:state/brands/:brand/gw/growth';

type WireBonus = z.input<typeof SportsbookBonusesResponseSchema>[number];
type PromoTrading = NonNullable<NonNullable<SportsbookBonus['qualifier']>['promoTrading']>;

/**
 * Straight has to stay first: tiered boosts drop the first entry, because their ladder goes by the
 * number of legs.
 */
const BOOSTED_BETS = ['Straight', 'Parlay', 'Same Game Parlay', 'Super Parlay'];
const ANY_SPORT: PromoTrading = { type: 'all-sports', sports: [] };

/**
 * Each name stands between pipes, in the order of `sides`. With the away side first the middle
 * word is "at", otherwise "vs".
 */
const eventName = ({ sides, ...event }: SportEvent): string => {
  const [first, second] = sides.map((side) => `|${event[side].name}|`);
  return `${first} |${sides[0] === 'away' ? 'at' : 'vs'}| ${second}`;
};

/** The matches of one league. */
function onlyFor(events: readonly SportEvent[] | undefined): PromoTrading {
  // League and sport come from the first event alone, so the events must all belong to one league.
  // An undefined or empty list gives a bonus for any sport, not one for nothing.
  const league = events?.[0]?.league;
  if (!events || !league) return ANY_SPORT;
  const competition = { id: league.id, name: league.name };
  const matches = events.map((event) => ({ event: { id: event.id, name: eventName(event) } }));
  const sport = { id: league.sportId, name: SPORT_NAMES[league.sportId] };
  return {
    type: 'selections',
    sports: [{ type: 'selections', sport, competitions: [{ type: 'selections', competition, events: matches }] }],
  };
}

/**
 * The amount stays in cents, and a free bet isn't tied to a sport or match.
 */
const freeBetRecord = ({ id, amountCents, campaignId, expiresAt }: FreeBet): WireBonus => ({
  id,
  type: 'VrnFreeBetToken',
  campaignName: campaignId,
  expiresAt: isoTime(expiresAt),
  betTypeNames: [...BOOSTED_BETS, 'Teaser', 'Flex Parlay'],
  token: { amount: amountCents, qualifier: { promoTrading: ANY_SPORT } },
});

/**
 * Being a full record, this stops compiling when a new token type has no wire name.
 */
const TYPES: Record<Boost['tokenType'], string> = {
  'profit-boost': 'ProfitBoostToken',
  'tiered-profit-boost': 'TieredProfitBoostToken',
  BetReset: 'BetReset',
};

/**
 * A plain profit boost gets one percentage, that of its first step. A tiered one gets a ladder
 * instead, where each rung applies to exactly its number of legs and the last also to more: rungs
 * for 3, 4 and 5 legs get "=", "=" and ">=". A reset gets neither.
 */
function boostRecord(boost: Boost, catalogue: Catalogue): WireBonus {
  const { id, campaignId, name, tokenType, steps, maxStakeCents, endsAt, usesLeft } = boost;
  const isTiered = tokenType === 'tiered-profit-boost';
  // Steps hold fractions, so 0.07 has to become 7. The product is 7.000000000000001 in floating
  // point, which rounding puts right.
  const percents = steps.map(([legs, percentage]) => ({ legs, percent: Math.round(percentage * 100) }));
  return {
    id,
    type: TYPES[tokenType],
    bonusName: name,
    campaignName: campaignId,
    expiresAt: isoTime(endsAt),
    allowedUsagesForCurrentPeriod: usesLeft,
    betTypeNames: isTiered ? BOOSTED_BETS.slice(1) : BOOSTED_BETS,
    token: {
      maxStake: maxStakeCents,
      ...(tokenType === 'profit-boost' && { bonusPercent: percents[0]?.percent }),
      ...(isTiered && {
        boostLadder: percents.map((rung, index) => ({ ...rung, operator: percents[index + 1] ? '=' : '>=' })),
      }),
      qualifier: { promoTrading: onlyFor(matchesOf(boost, catalogue)) },
    },
  };
}

const multiplierRecord = ({ id, campaignId, kind, factor, endsAt }: Multiplier): WireBonus => ({
  id,
  type: kind === 'tier' ? 'TierCreditsMultiplierToken' : 'RewardCreditsMultiplierToken',
  campaignName: campaignId,
  expiresAt: isoTime(endsAt),
  token: { value: factor, qualifier: { promoTrading: ANY_SPORT } },
});

/** A player's bonuses as the rewards pages list them: the same that the betslip offers. */
export const area: Area = {
  name: 'bonuses',
  routes(app, { world }) {
    app.get(`${GROWTH}/v3/bonuses`, (c) => {
      const account = world.sessionOf(c.req.header('SessionId'))?.account;
      // A missing session and a PlayerId that isn't the session's own get the same 401.
      if (!account || c.req.header('PlayerId') !== account.externalId) return c.json({ message: 'no session' }, 401);
      const { bonuses, catalogue } = world;
      return c.json([
        ...bonuses.freeBetsOf(account).map(freeBetRecord),
        ...bonuses.boostsOf(account).map((boost) => boostRecord(boost, catalogue)),
        ...bonuses.multipliersOf(account).map(multiplierRecord),
      ] satisfies z.input<typeof SportsbookBonusesResponseSchema>);
    });
  },
};
