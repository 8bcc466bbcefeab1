/*
 * Turns a requested slip into a response with its singles, parlay, round robins, teaser and flex
 * bet. The constructor draws a straight for each leg and sorts the open ones into legs that go
 * together and legs that clash with them. response() builds the kinds of bet from that result:
 * combined() draws the included legs as one bet with the stake the request holds for it, and
 * terms() adds price, returns, tax and bonuses. Nothing is placed here; the request supplies
 * stakes and choices, while prices come from the drawn tickets.
 */
import type {
  BetslipAPIResponseSchema,
  BetslipBonusSchema,
  BetslipErrorSchema,
  BetslipFreeBetTokensSchema,
  BetslipPriceSchema,
  FlexParlayResponseSchema,
  TaxPassthroughSchema,
} from '@varantis/betslip-data/api';
import type { z } from 'zod';
import { hasInjuryProtection, type BetLeg, type Problem, type Ticket, type WantedBet } from '../../world/betting/Bet';
import type { Drawn } from '../../world/betting/ticket';
import { applyBoost, canBeBoosted, isForBet, percentageOf } from '../../world/betting/boosts';
import { centsFor, FEWEST_FLEX_LEGS, FLEX_POSITIONS, flexBands, TEASER_LEVELS } from '../../world/betting/pricing';
import { canBeTeased, teaserPoints } from '../../world/betting/teasers';
import type { FreeBet } from '../../world/bonuses/Bonuses';
import { isoTime } from '../../world/clock';
import type { Account } from '../../world/player';
import { range } from '../../world/sports/dice';
import { clash } from '../../world/sports/parlays';
import { returnOf, signed, type Price } from '../../world/sports/prices';
import type { World } from '../../world/world';
import {
  flexPositionOf,
  isFlex,
  isRoundRobin,
  isTeaser,
  paymentOf,
  shapeOf,
  wantedLeg,
  type QuoteRequest,
  type RequestedCombination,
  type RequestedLeg,
} from './requests';

type Response = z.input<typeof BetslipAPIResponseSchema>;
type WirePrice = z.input<typeof BetslipPriceSchema>;

/** More selections would make hundreds of lines. */
const MOST_ROUND_ROBIN_LEGS = 8;
/** A flex quote has amounts even before there is a stake. */
const SIMULATED_STAKE_CENTS = 1000;

/**
 * Sends one price under long and short keys. The request side reads the short key a first and
 * parses the text only when a is absent, so both have to describe the same price.
 */
export const wirePrice = (price: Price) =>
  ({
    american: signed(price),
    decimal: price.decimal,
    fractional: price.fraction,
    a: price.american,
    d: price.decimal,
    f: price.fraction,
  }) satisfies WirePrice;

export const wireFreeBet = ({ id, amountCents, couponCode, campaignId, expiresAt }: FreeBet) => ({
  id,
  amount: amountCents,
  expiresAt: isoTime(expiresAt),
  couponCode,
  status: 'ACTIVE',
  campaignId,
  tokenType: 'freebet',
});

/**
 * Without a tax the list is empty, which terms() turns into an absent field. Otherwise the whole
 * amount is one entry, in cents.
 */
export const taxesOf = ({ taxCents }: Pick<Ticket, 'taxCents'>): z.input<typeof TaxPassthroughSchema>[] =>
  taxCents === 0
    ? []
    : [
        {
          taxCode: 'STATE_WAGER_TAX',
          taxAmount: taxCents,
          taxApplied: true,
          taxName: 'State Wager Tax',
          taxDescription: 'The state charges this amount on every bet. It is not part of your stake.',
        },
      ];

/**
 * Reasons without an entry, such as funds or limit, go out with an undefined code; the message
 * still tells the player what is wrong.
 */
const ERROR_CODES: Partial<Record<Problem['reason'], string>> = {
  suspended: 'suspended',
  inactive: 'inactive',
  line: 'invalid',
};

/**
 * The line goes out only when the line is the problem, taken from the offer that the problem
 * carries.
 */
function wireError({ reason, message, offer }: Problem): z.input<typeof BetslipErrorSchema> {
  const line = reason === 'line' ? String(offer?.line) : undefined;
  return { errorStatus: 'ERROR', message, details: { message, code: ERROR_CODES[reason], line } };
}

/**
 * The ids come from the request, so the app can match the entry even when the draw found no leg.
 * Names, line and price are then undefined.
 */
const wireLeg = (asked: RequestedLeg, leg: BetLeg | undefined, included: boolean) => ({
  selectionId: asked.selectionId,
  marketId: asked.marketId,
  eventId: asked.eventId,
  included,
  eventName: leg?.event.name,
  marketName: leg?.market.name,
  selectionName: leg?.selection.name,
  line: leg?.line,
  price: leg && wirePrice(leg.price),
  injuryProtectionEligible: leg && hasInjuryProtection(leg),
});

/** Prices a whole slip, as it stands now and for whoever asks. */
export class Quote {
  /**
   * One entry per requested leg, in the order of the slip. The leg is undefined when the drawn
   * ticket holds none.
   */
  private readonly straights: { asked: RequestedLeg; drawn: Drawn; leg?: BetLeg }[];
  /** The legs that go together, in the order of the slip. */
  private readonly included: BetLeg[] = [];
  /**
   * Open legs left out because they clash with one already included. They appear in the parlay's
   * error, not in its ticket.
   */
  private readonly clashing: BetLeg[] = [];

  constructor(
    private readonly world: World,
    private readonly account: Account | undefined,
    private readonly request: z.output<typeof QuoteRequest>,
  ) {
    // This has to run before the loop below, which sorts the legs by the problems their straights
    // came back with.
    this.straights = request.legs.map((asked) => {
      // Credits of zero or none fall through to the cash stake, in step with paymentOf(), which
      // also takes zero credits for cash.
      const drawn = this.draw({
        kind: 'straight',
        code: 'SGL',
        legs: [wantedLeg(asked)],
        stakePerLineCents: asked.rewardCreditsStakePerLine || (asked.stakePerLine ?? 0),
        ...paymentOf(asked),
      });
      return { asked, drawn, leg: drawn.ticket.legs[0] };
    });
    // Earlier legs win. If B clashes with A, and C only with B, then A and C are included and B is
    // clashing, because a leg is compared with the included ones alone.
    for (const { drawn, leg } of this.straights) {
      // Whether the slip marks a leg as included says nothing yet about one that was just added.
      const isOpen = drawn.problems.every(({ reason }) => reason === 'line' || reason === 'bonus');
      // A moved line or an unusable bonus does not keep a leg out of combinations: combined()
      // prices a moved main line as it stands now, and a bonus belongs to the single it was chosen
      // for.
      if (!leg || !isOpen) continue;
      (this.included.some((other) => clash(leg, other)) ? this.clashing : this.included).push(leg);
    }
  }

  /**
   * Parlay and flex depend on how many legs the slip has, not on how many are included, so a slip
   * of two with one suspended still gets a parlay entry that says it can't be bet.
   */
  response(correlationId: string): Response {
    // Round robins need three included legs, each from another match. multiLineAvailable reports
    // this even when the request did not ask for the lines themselves.
    const canRobin = this.included.length >= 3 && this.shape.kind === 'parlay';
    // Drawn once and kept, since both the teasers field and multiLineAvailable depend on it.
    const teasers = this.teaser();
    return {
      singles: this.straights.map((straight) => this.straight(straight)),
      parlays: this.straights.length > 1 ? [this.parlay()] : [],
      roundRobins: canRobin && this.request.includeMultiLine ? this.roundRobins() : [],
      teasers,
      flex: this.straights.length > 1 ? this.flex() : undefined,
      errors: [],
      bettable: this.straights.some(({ drawn }) => drawn.problems.length === 0),
      multiLineAvailable: canRobin || teasers !== undefined,
      correlationId,
    };
  }

  /**
   * Worked out anew on every access from the included legs, so it is meaningful only after the
   * constructor has sorted them.
   */
  private get shape() {
    return shapeOf(this.included);
  }

  private draw(wanted: WantedBet): Drawn {
    return this.world.bets.draw(wanted, this.account);
  }

  /**
   * The first entry that fits wins. Without one, combined() draws with a stake of zero and no
   * payment, which still yields a price.
   */
  private combination(isMeant: (one: RequestedCombination) => boolean): RequestedCombination | undefined {
    return this.request.combinationSelections.find(isMeant);
  }

  /** The included legs as one bet, with what the player staked on it. */
  private combined(
    shape: Pick<WantedBet, 'kind' | 'code' | 'groups' | 'legsPerLine' | 'teaserLevel' | 'flexPosition'>,
    asked: RequestedCombination | undefined,
    stakePerLineCents = asked?.stake ?? 0,
  ): Drawn {
    // Kept in a local because the getter builds a new set each time and the filter below asks it
    // for every leg.
    const { selectionIds } = this;
    const legs = this.request.legs.filter(({ selectionId }) => selectionIds.has(selectionId));
    // A main line that moved counts as it stands now: the straight's error tells the slip.
    const moved = this.straights.filter(({ drawn }) => drawn.problems.some(({ reason }) => reason === 'line'));
    // Only problems found on the straights count here, so a line has to be drawn as a single
    // before a combination can know that it moved.
    const movedIds = new Set(moved.map(({ asked: { selectionId } }) => selectionId));
    // A teaser has nothing to do with a line that the player bought for other bets.
    const isAtMainLine = shape.kind === 'teaser';
    return this.draw({
      ...shape,
      legs: legs.map((leg) => ({
        ...wantedLeg(isAtMainLine ? { ...leg, requestedLine: undefined } : leg),
        ...(movedIds.has(leg.selectionId) && { line: undefined }),
      })),
      stakePerLineCents,
      ...(asked && paymentOf(asked)),
    });
  }

  private get selectionIds() {
    return new Set(this.included.map(({ selection }) => selection.id));
  }

  /**
   * The outer line is the market's main line, while the leg inside carries the line the player
   * asked for; they differ for an alternative line. Without a leg there is nothing to price, so
   * the terms are left out and only the errors remain.
   */
  private straight({ asked, drawn, leg }: Quote['straights'][number]): Response['singles'][number] {
    const { ticket, problems } = drawn;
    return {
      selectionId: asked.selectionId,
      marketId: asked.marketId,
      type: 'SGL',
      bettable: problems.length === 0,
      line: leg?.mainLine,
      legs: [wireLeg(asked, leg, problems.length === 0)],
      errors: problems.map(wireError),
      ...(leg && this.terms(ticket)),
    };
  }

  /** What all kinds of bets have in common. */
  private terms(ticket: Ticket) {
    const taxes = taxesOf(ticket);
    // Without a stake the amounts are undefined rather than zero, while the price is sent either
    // way.
    const isStaked = ticket.stakeCents > 0;
    return {
      price: wirePrice(ticket.price),
      stakePerLine: isStaked ? ticket.stakePerLineCents : undefined,
      potentialReturns: isStaked ? ticket.potentialReturnsCents : undefined,
      betTax: isStaked ? ticket.taxCents : undefined,
      taxPassthroughs: taxes.length > 0 ? taxes : undefined,
      betWithRewardCreditsAllowed: this.account !== undefined,
      availableBonuses: this.boosts(ticket),
      freebetTokens: this.freeBets(ticket),
    };
  }

  /**
   * Boosts are listed for a signed-in player only, and only those that fit these legs. Each is
   * worked out for this ticket's number of legs, so the same boost can show another percentage on
   * the single than on the parlay.
   */
  private boosts({ kind, legs, stakeCents, price }: Ticket): z.input<typeof BetslipBonusSchema>[] {
    if (!this.account || !canBeBoosted(kind)) return [];
    const { bonuses, catalogue } = this.world;
    const usable = bonuses.boostsOf(this.account).filter((boost) => isForBet(boost, legs, catalogue));
    return usable.map((boost) => {
      const percentage = percentageOf(boost, legs.length);
      // Steps are pairs of a number of legs and a percentage. The first step above the current
      // percentage is the next one to reach, which relies on the steps rising; next is undefined
      // at the top.
      const [next] = boost.steps.filter(([, higher]) => higher > percentage);
      const isTiered = boost.tokenType === 'tiered-profit-boost';
      // The delta is rounded to four places because subtraction leaves noise: 0.3 - 0.1 gives
      // 0.19999999999999998 and is sent as 0.2. minLegs reads the first step, so a boost needs at
      // least one.
      return {
        campaignId: boost.campaignId,
        bonusType: boost.tokenType === 'BetReset' ? 'BET_RESET' : 'PROFIT_BOOST',
        campaignName: boost.name,
        campaignFrequency: 'ONCE',
        campaignEndDate: isoTime(boost.endsAt),
        allowedUsagesForCurrentPeriod: boost.usesLeft,
        tokenType: boost.tokenType,
        maxStake: boost.maxStakeCents,
        maxReward: boost.maxExtraCents,
        boostPercentage: percentage,
        nextBoostPercentage: isTiered ? next?.[1] : undefined,
        percentageDelta: isTiered && next ? Number((next[1] - percentage).toFixed(4)) : undefined,
        payoutDelta: applyBoost(boost, legs.length, stakeCents, price).extraCents,
        bonusCardName: boost.name,
        minLegs: boost.steps[0]![0],
        moreInfoText: boost.about,
      };
    });
  }

  /**
   * Undefined means that free bets don't apply to this bet; an empty token list means that the
   * player has none.
   */
  private freeBets({ kind }: Ticket): z.input<typeof BetslipFreeBetTokensSchema> | undefined {
    if (!this.account || kind === 'roundRobin') return undefined;
    return { activeTokens: this.world.bonuses.freeBetsOf(this.account).map(wireFreeBet) };
  }

  /**
   * Lists every leg of the slip, those left out with included false, but draws the ticket from the
   * included legs alone.
   */
  private parlay(): Response['parlays'][number] {
    const shape = this.shape;
    const { selectionIds } = this;
    const legs = this.straights.map(({ asked, leg }) => wireLeg(asked, leg, selectionIds.has(asked.selectionId)));
    const errors = this.clashing.length > 0 ? [this.combinationError()] : [];
    // One leg or none makes no parlay, so nothing is drawn and no terms are sent. The id follows
    // shapeOf(): the event's id when all legs are of one match, otherwise 'parlay'. Reading first
    // relies on response() calling this only for slips of two legs or more.
    if (this.included.length < 2) {
      const [first] = this.straights;
      const isOneEvent = this.straights.every(({ asked }) => asked.eventId === first!.asked.eventId);
      return {
        id: isOneEvent ? first!.asked.eventId : 'parlay',
        type: isOneEvent ? 'BYO' : 'DBL',
        bettable: false,
        legs,
        errors,
      };
    }
    // Found by exclusion and not by code, so that a stake entered for a DBL still counts once a
    // third match makes it a TBL.
    const asked = this.combination((one) => !isRoundRobin(one.combinationType) && !isTeaser(one.combinationType));
    // Clashes don't reach the ticket's problems, since the clashing legs are not drawn. A parlay
    // can therefore be bettable and still carry the warning about them.
    const { ticket, problems } = this.combined(shape, asked);
    const names = { sameGame: 'Same Game Parlay', superParlay: 'Super Parlay', parlay: 'Parlay' };
    return {
      id: shape.id,
      type: shape.code,
      typeName: `${this.included.length}-Leg ${names[shape.kind]}`,
      bettable: problems.length === 0,
      legs,
      betLegs: shape.groups.length > 0 ? shape.groups.map((group) => this.group(ticket, group)) : undefined,
      errors: [...errors, ...problems.map(wireError)],
      numOfLines: 1,
      ...this.terms(ticket),
    };
  }

  /** The selections of one match inside a super parlay, with a price of their own. */
  private group({ legs }: Ticket, legRefs: string[]) {
    // Legs are taken from the drawn ticket, so the group is priced at the lines that ticket
    // settled on.
    const own = legs.filter(({ selection }) => legRefs.includes(selection.id));
    // Drawn with no stake because only the price is used. The ticket's legs have to be turned back
    // into wanted ones, with the alternative flag worked out from line and mainLine.
    const { price } = this.draw({
      kind: 'sameGame',
      code: 'BYO',
      legs: own.map(({ event, market, selection, line, mainLine }) => ({
        eventId: event.id,
        marketId: market.id,
        selectionId: selection.id,
        line,
        isAlternativeLine: line !== mainLine,
      })),
      stakePerLineCents: 0,
    }).ticket;
    // With a and b from one match and c from another, [a, b] becomes a leg-group and [c] a
    // standard leg.
    return { legRefs, type: legRefs.length > 1 ? 'leg-group' : 'standard', price: wirePrice(price) };
  }

  private combinationError(): z.input<typeof BetslipErrorSchema> {
    // A warning while two or more legs still make a parlay without the clashing ones, an error
    // when too few are left.
    const errorStatus = this.included.length < 2 ? 'ERROR' : 'WARNING';
    const message = 'Some selections can’t be combined in one parlay';
    const legs = this.clashing.map(({ market, selection }) => ({
      selectionId: selection.id,
      marketName: market.name,
      selectionName: selection.name,
    }));
    const reasons = [{ description: 'Can’t be combined with another selection of the same match', legs }];
    return {
      errorStatus,
      message,
      details: { message, combinationErrorDetails: { description: message, errorStatus, reasons } },
    };
  }

  /**
   * One entry for each size from 2 up to one less than the number of included legs: four legs give
   * By 2's and By 3's. All four together are the parlay, so that size is not repeated here.
   */
  private roundRobins(): Response['roundRobins'] {
    const count = this.included.length;
    // Eight legs by fours alone already make 70 lines, and each further leg multiplies that.
    if (count > MOST_ROUND_ROBIN_LEGS) return [];
    return range(count - 2).map((index) => {
      // The size as text is both the bet's type and the key to its stake in the request.
      // isRoundRobin() recognises it by its digits when the bet is placed.
      const type = String(index + 2);
      const asked = this.combination(({ combinationType }) => combinationType === type);
      const { ticket, problems } = this.combined({ kind: 'roundRobin', code: type, legsPerLine: index + 2 }, asked);
      // Takes the free bet key out of the spread, so a round robin's entry does not carry the
      // field at all.
      const { freebetTokens: _, ...terms } = this.terms(ticket);
      return {
        ...terms,
        // An average has no exact fraction.
        price: { ...terms.price, fractional: undefined, f: undefined },
        type,
        typeName: `By ${type}'s`,
        numOfLines: ticket.lines,
        bettable: problems.length === 0,
        legs: ticket.legs.map((leg) => ({
          selectionId: leg.selection.id,
          marketId: leg.market.id,
          eventId: leg.event.id,
          included: true,
        })),
      };
    });
  }

  /**
   * Offered only when no leg of the slip was left out, there are at least two, and all can be
   * teased and belong to one sport, because the points are those of the first leg's sport.
   */
  private teaser(): Response['teasers'] {
    const [first] = this.included;
    const points = first && teaserPoints(first.event.league.sportId);
    const isOffered =
      this.included.length > 1 &&
      this.included.length === this.straights.length &&
      this.included.every((leg) => canBeTeased(leg) && leg.event.league.sportId === first?.event.league.sportId);
    if (!points || !isOffered) return undefined;

    const asked = this.combination(({ combinationType }) => isTeaser(combinationType));
    // The level of the whole slip goes before the one in the teaser's own entry. A level that
    // TEASER_LEVELS doesn't have falls back to 1.
    const wantedLevel = this.request.teaserLevel ?? asked?.teaserLevel ?? 1;
    const teaserLevel = TEASER_LEVELS.includes(wantedLevel) ? wantedLevel : 1;
    // Three legs give TSR3. isTeaser() looks for the TSR prefix, both in the next quote and in the
    // placement.
    const code = `TSR${this.included.length}`;
    const { ticket, problems } = this.combined({ kind: 'teaser', code, teaserLevel }, asked);
    // Levels count from 1 and the points from index 0, so level 2 reads points[1].
    return {
      ...this.terms(ticket),
      id: code,
      typeName: `${points[teaserLevel - 1]}-Point Teaser`,
      teaserType: code,
      teaserLevel,
      levels: points.map((value, index) => ({ level: index + 1, points: value })),
      numOfLines: 1,
      bettable: problems.length === 0,
      errors: problems.map(wireError),
      legs: this.straights.map((one) => wireLeg(one.asked, one.leg, true)),
      teaserSelections: [...this.selectionIds],
    };
  }

  /**
   * Describes the flex bet at every slider position at once, with the chosen one repeated as the
   * current prices.
   */
  private flex(): z.input<typeof FlexParlayResponseSchema> {
    const { selectionIds, shape } = this;
    const legs = this.request.legs.map(({ selectionId, eventId, marketId }) => ({
      selectionId,
      eventId,
      marketId,
      included: selectionIds.has(selectionId),
    }));
    const group = { type: 'flex-group', legRefs: [...selectionIds], totalLegs: selectionIds.size };
    // Too few legs still answer with the flex group, but with no prices and not bettable, and
    // nothing is drawn.
    if (selectionIds.size < FEWEST_FLEX_LEGS) {
      return { id: shape.id, type: 'SGL', bettable: false, legs, betLegs: [{ ...group, prices: [] }] };
    }

    const asked = this.combination(isFlex);
    const flexPosition = flexPositionOf(asked?.betLegs);
    // A stake of zero also falls back to the simulated one. It feeds only the returns of the
    // bands; the ticket is drawn with the real stake, so an unstaked flex bet shows band returns
    // but none in its terms.
    const stakeCents = asked?.stake || SIMULATED_STAKE_CENTS;
    const { ticket, problems } = this.combined({ kind: 'flex', code: 'SGL', flexPosition }, asked);
    // A reader that takes the key for a number finds the band of every leg winning.
    const keyOf = (position: string) => `${selectionIds.size}-${position}`;
    // All positions are priced from the legs of the one ticket. Only the bands differ between
    // them, so moving the slider needs no draw of its own here.
    const options = FLEX_POSITIONS.map((position) => {
      const prices = flexBands(ticket.legs, position).map(({ winLegs, price }) => ({
        winLegs,
        bandDescription: `${winLegs} of ${selectionIds.size}`,
        price: wirePrice(price),
        potentialReturns: centsFor(stakeCents, returnOf(price)),
      }));
      // The first band supplies the option's headline price and return. The cast asserts that
      // flexBands() gives at least one, and minWinLegs below reads the last, so the bands must run
      // from most winning legs to fewest.
      const [{ price, potentialReturns }] = prices as [(typeof prices)[number]];
      return { sliderPositionKey: keyOf(position), prices, price, potentialReturns };
    });
    // Always finds an option, as the position is either an entry of FLEX_POSITIONS or 'balanced',
    // which the slider's middle mark uses too. The key, such as 4-balanced, is read back by
    // flexPositionOf().
    const { prices } = options.find(({ sliderPositionKey }) => sliderPositionKey === keyOf(flexPosition))!;
    return {
      ...this.terms(ticket),
      id: shape.id,
      type: 'SGL',
      externalBetType: 'FLEX',
      bettable: problems.length === 0,
      simulatedStake: stakeCents,
      legs,
      betLegs: [
        {
          ...group,
          minWinLegs: prices.at(-1)!.winLegs,
          prices,
          payoutSliderOptions: options,
          selectedSliderPosition: keyOf(flexPosition),
          sliderMiddleMark: keyOf('balanced'),
        },
      ],
      errors: problems.map(wireError),
    };
  }
}
