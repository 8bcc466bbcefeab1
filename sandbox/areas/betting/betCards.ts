/*
 * Draws a placed bet as the card that histories and receipts show. `betCard` works out what holds
 * for the whole bet, such as taxes, boost and credits, and builds the legs through `legOf`, either
 * as one flat list or, when the bet has groups, as one entry per group. Titles come from the
 * ticket's kind, and the legs' results decide the state of groups and flex bands. Nothing is
 * stored: a card reflects the bet at the moment of the call.
 */
import type { BetHistoryCard } from '@varantis/betslip-data/bets';
import { hasInjuryProtection, type Bet, type BetLeg, type Ticket } from '../../world/betting/Bet';
import { centsFor, flexBands } from '../../world/betting/pricing';
import { teaserPoints } from '../../world/betting/teasers';
import { isoTime } from '../../world/clock';
import { portraitUrl } from '../../world/leagues';
import { returnOf, type Price } from '../../world/sports/prices';
import type { World } from '../../world/world';
import { taxesOf, wirePrice } from './quote';

type Leg = NonNullable<BetHistoryCard['parlayLegs']>[number];

const BET_TYPES: Record<Ticket['kind'], string> = {
  straight: 'straight',
  parlay: 'parlay',
  sameGame: 'sgp',
  superParlay: 'superparlay',
  flex: 'flex',
  roundRobin: 'roundrobin',
  teaser: 'teaser',
};

const ICONS = {
  straight: 'team',
  parlay: 'parlay',
  sameGame: 'sgp',
  superParlay: 'superparlay',
  flex: 'flex',
  roundRobin: 'parlay',
  teaser: 'parlay',
} as const;

const WAGER_TYPES = { cash: undefined, freeBet: 'Bonus Bet', credits: 'Reward Credits' };

/** What the bet is called in lists. */
export function titleOf({ kind, legs, legsPerLine, lines, teaserLevel }: Ticket): string {
  const count = `${legs.length}-Leg`;
  switch (kind) {
    case 'straight':
      return selectionTitle(legs[0]!);
    case 'sameGame':
      return `${count} Same Game Parlay`;
    case 'superParlay':
      return `${count} Super Parlay`;
    case 'flex':
      return `${count} Flex Parlay`;
    case 'teaser': {
      // Levels count from 1, so level 2 reads index 1, and a ticket without a level counts as
      // level 1.
      const points = teaserPoints(legs[0]!.event.league.sportId)?.[(teaserLevel ?? 1) - 1];
      // As on the slip. Some old bets are on sports that have no teasers any more.
      return points ? `${points}-Point Teaser` : `${count} Teaser`;
    }
    case 'roundRobin':
      return `Round Robin by ${legsPerLine}'s (${lines} bets)`;
    case 'parlay':
      return `${count} Parlay`;
  }
}

/** With the line as the price's button writes it. */
function selectionTitle({ selection, market, line }: BetLeg): string {
  if (line === undefined) return selection.name;
  // Only a handicap above zero gets a plus: 3 reads +3.0, -3.5 reads -3.5, and a total of 47.5
  // stays 47.5.
  const sign = market.kind === 'handicap' && line > 0 ? '+' : '';
  return `${selection.name} ${sign}${line.toFixed(1)}`;
}

/**
 * An event listed under a title of its own has no home and away names on the card: spreading
 * `false` adds no fields.
 */
const eventMetadata = ({ event }: BetLeg) => ({
  eventId: event.id,
  competitionId: event.league.id,
  competitionName: event.league.name,
  competitionType: event.league.competitionType,
  sportId: event.league.sportId,
  startTime: isoTime(event.startsAtMs),
  eventName: event.name,
  ...(!event.listing.title && { homeTeamName: event.home.name, awayTeamName: event.away.name }),
});

const selectionMetadata = ({ market, selection, line, mainLine }: BetLeg) => ({
  marketId: market.id,
  marketName: market.name,
  selectionId: selection.id,
  selectionName: selection.name,
  selectionType: selection.type,
  selectedLine: line,
  mainLine,
});

function legOf(leg: BetLeg, origin: string): Leg {
  const { event, market, selection, price, result } = leg;
  const team = selection.side && event[selection.side];
  // The selection's own athlete comes first, then the market's, then the team's. An athlete turns
  // the icon from team to unknown, and the name of the athlete's team is preferred to that of the
  // side.
  const athlete = selection.athlete ?? market.athlete ?? team?.athlete;
  return {
    title: selectionTitle(leg),
    subtitle: `${market.name} | ${event.name}`,
    selectionMetadata: selectionMetadata(leg),
    eventMetadata: eventMetadata(leg),
    result: result ?? 'open',
    price: wirePrice(price),
    titleIcon: { type: team && !athlete ? 'team' : 'unknown', teamName: team?.name, competitionId: event.league.id },
    teamName: athlete?.team?.name ?? team?.name,
    playerImageUrl: athlete && portraitUrl(origin, athlete),
    jerseyNumber: athlete?.jerseyNumber,
  };
}

/**
 * One lost leg decides the group even while others are open. Otherwise a leg without a result
 * keeps it open, and anything else is won, a void leg included: lost and open give lost, won and
 * void give won.
 */
function groupResult(legs: readonly BetLeg[]): Leg['result'] {
  if (legs.some(({ result }) => result === 'lost')) return 'lost';
  return legs.some(({ result }) => !result) ? 'open' : 'won';
}

/** A band that the lost legs have put out of reach is struck through. */
const bandsOf = ({ legs, flexPosition, stakePerLineCents }: Ticket) => {
  // With 5 legs and 1 lost, 4 can still win: the band 5 of 5 is struck through because 5 > 4, and
  // 4 of 5 stays.
  const lost = legs.filter(({ result }) => result === 'lost').length;
  return flexBands(legs, flexPosition).map(({ winLegs, price }: { winLegs: number; price: Price }) => ({
    bandDescription: `${winLegs} of ${legs.length}`,
    potentialReturns: centsFor(stakePerLineCents, returnOf(price)),
    style: winLegs > legs.length - lost ? 'strikethrough' : 'default',
  }));
};

/** About a bet on one selection alone. */
function remarksOn(leg: BetLeg): Partial<BetHistoryCard> {
  return {
    supplementaryInfo: leg.event.format === 'baseball' ? 'Action regardless of the starting pitchers' : undefined,
    injuryProtectionMessage: hasInjuryProtection(leg)
      ? 'Your stake comes back if the player is injured in the first half and does not return.'
      : undefined,
  };
}

/** A placed bet, as receipts and My Bets show it. `origin` is where the app found the sandbox. */
export function betCard(bet: Bet, { loyalty }: World, origin: string): BetHistoryCard {
  const { account, kind, legs, groups, boost, settlement, status, stakeCents, potentialReturnsCents, paidBy } = bet;
  // Relies on a bet having at least one leg; the cast only tells the compiler so.
  const [first] = legs as [BetLeg];
  const isOneEvent = legs.every(({ event }) => event === first.event);
  // Returns of 3000 with 500 extra were 2500 before the boost. Without a boost there is no earlier
  // figure to show.
  const preBoostCents = boost && potentialReturnsCents - boost.extraCents;
  const taxes = taxesOf(bet).map((tax) => ({ ...tax, refunded: status === 'void' || status === 'push' }));
  // Only an open cash bet of a loyalty member, placed outside a retail venue, still earns. A stake
  // of 1000 cents then shows 20 pending reward credits and 10 tier credits; once the bet is
  // settled, both fields are undefined.
  const earnsCredits = status === 'open' && paidBy === 'cash' && !bet.retailVenue && loyalty.isMember(account);
  const groupOf = (ids: readonly string[]) => {
    // The ids of a group must match at least one leg, since `own[0]` is read unchecked. A group of
    // one is shown as that leg, with an empty `parlayLegs`, not as a same game parlay of one.
    const own = legs.filter(({ selection }) => ids.includes(selection.id));
    const single = legOf(own[0]!, origin);
    if (own.length === 1) return { ...single, icon: single.titleIcon, parlayLegs: [] };
    return {
      title: `${own.length}-Leg Same Game Parlay`,
      subtitle: first.event.name,
      eventMetadata: eventMetadata(own[0]!),
      icon: { type: 'sgp' as const },
      result: groupResult(own),
      parlayLegs: own.map((leg) => legOf(leg, origin)),
    };
  };
  // Money is in cents. `toWin` takes off the stake except for a bonus bet, whose returns do not
  // include it: returns of 1909 on a stake of 1000 give 909 for cash and 1909 for a bonus bet.
  // `parlayLegs` and `superParlayLegs` exclude each other, and a straight bet without groups has
  // neither.
  return {
    id: bet.id,
    betType: BET_TYPES[kind],
    betTitle: titleOf(bet),
    betSubtitle:
      kind === 'straight' ? `${first.market.name} | ${first.event.name}` : isOneEvent ? first.event.name : undefined,
    wagerType: WAGER_TYPES[paidBy],
    rewardCreditsTotal: paidBy === 'credits' ? stakeCents : undefined,
    totalStake: stakeCents,
    potentialReturns: potentialReturnsCents,
    originalPotentialReturns: preBoostCents,
    toWin: paidBy === 'freeBet' ? potentialReturnsCents : potentialReturnsCents - stakeCents,
    price: wirePrice(bet.price),
    placedAt: isoTime(bet.placedAt),
    selectionIds: legs.map(({ selection }) => selection.id),
    selectionMetadata: kind === 'straight' ? selectionMetadata(first) : undefined,
    eventMetadata: isOneEvent ? eventMetadata(first) : undefined,
    parlayLegs: kind === 'straight' || groups.length > 0 ? undefined : legs.map((leg) => legOf(leg, origin)),
    superParlayLegs: groups.length > 0 ? groups.map(groupOf) : undefined,
    titleIcon: boost
      ? { type: 'boost' }
      : { type: ICONS[kind], teamName: first.selection.side && first.event[first.selection.side].name },
    profitBoost: boost && {
      boostPercentage: boost.percentage,
      boostType: boost.tokenType,
      preBoostPotentialReturns: preBoostCents,
      potentialReturns: potentialReturnsCents,
    },
    payoutBands: kind === 'flex' ? bandsOf(bet) : undefined,
    settledBetData: settlement && {
      settledAt: isoTime(settlement.at),
      paidOut: settlement.payoutCents > 0,
      payout: settlement.payoutCents,
      showVoidedAdjustmentMessage: status === 'won' && legs.some(({ result }) => result === 'void'),
      result: status,
    },
    deepLink: {
      url: `${origin}/bet/?deep_link_value=betslip&shortCode=${bet.shortCode}`,
      message: `Check out my bet: ${titleOf(bet)}`,
    },
    ...(kind === 'straight' && remarksOn(first)),
    accountId: account.playerId,
    universe: account.universe,
    retailVenueName: bet.retailVenue,
    pendingRewardCredits: earnsCredits ? Math.round(stakeCents / 50) : undefined,
    pendingTierCredits: earnsCredits ? Math.round(stakeCents / 100) : undefined,
    taxPassthroughs: taxes.length > 0 ? taxes : undefined,
  };
}
