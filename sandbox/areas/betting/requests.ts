/*
 * Checks the requests for quotes and placements and translates their legs, payments and bets into
 * what the world's betting takes. A quote uses wantedLeg(), paymentOf() and shapeOf() and works
 * out the kinds of bet itself, whereas wantedBet() has to tell the kind of a placed bet from its
 * type, its groups and its legs. The flex, round robin and teaser tests serve both sides, so a
 * code that the quote hands out must still be recognised when the bet comes back.
 */
import { z } from 'zod';
import type { BetLeg, WantedBet, WantedLeg } from '../../world/betting/Bet';
import { FLEX_POSITIONS, type FlexPosition } from '../../world/betting/pricing';

// What the book reads of a quote's and of a placement's request. The app sends more.

const Price = z.object({ american: z.string().nullish(), a: z.number().nullish() });

/**
 * Spread into legs, combinations and placed bets alike, so paymentOf() can read any of them.
 */
const payment = {
  freebetTokens: z.object({ selectedToken: z.object({ id: z.string() }).nullish() }).nullish(),
  rewardCreditsStakePerLine: z.int().nonnegative().nullish(),
  campaignId: z.string().nullish(),
};

const Leg = z.object({
  eventId: z.string(),
  marketId: z.string(),
  selectionId: z.string(),
  line: z.number().nullish(),
  requestedLine: z.number().nullish(),
  price: Price.nullish(),
  stakePerLine: z.number().nonnegative().nullish(),
  ...payment,
});

const BetLegs = z
  .array(
    z.object({
      type: z.string(),
      legRefs: z.array(z.string()),
      prices: z.array(z.object({ winLegs: z.int(), price: Price.nullish() })).nullish(),
      selectedSliderPosition: z.string().nullish(),
    }),
  )
  .nullish();

const Combination = z.object({
  combinationType: z.string().nullish(),
  stake: z.int().nonnegative().nullish(),
  betLegs: BetLegs,
  teaserLevel: z.int().nullish(),
  ...payment,
});

/**
 * The default means that the quote can search the combinations without a check for a missing list.
 */
export const QuoteRequest = z.object({
  legs: z.array(Leg),
  combinationSelections: z.array(Combination).default([]),
  includeMultiLine: z.boolean().nullish(),
  teaserLevel: z.int().nullish(),
});

/**
 * At least one leg is required, which wantedBet() relies on when it reads legs[0].
 */
const PlacedBet = z.object({
  type: z.string(),
  stakePerLine: z.int().nonnegative().nullish(),
  legs: z.array(Leg).min(1),
  betLegs: BetLegs,
  price: Price.nullish(),
  teaserLevel: z.int().nullish(),
  ...payment,
});

export const PlacementRequest = z.object({ bets: z.array(PlacedBet).min(1) });

export type RequestedLeg = z.output<typeof Leg>;
export type RequestedCombination = z.output<typeof Combination>;

/**
 * The number goes before the text. "+150" parses to 150 and "-110" to -110; text without a leading
 * number, or no price at all, gives undefined, which means no price to hold the book to.
 */
const americanOf = (price: z.output<typeof Price> | null | undefined): number | undefined => {
  const odds = price?.a ?? Number.parseInt(price?.american ?? '', 10);
  return Number.isNaN(odds) ? undefined : odds;
};

/** A price that the player did not see, as in a quote, is left out. */
export function wantedLeg(leg: RequestedLeg, isPriceBinding = false): WantedLeg {
  const { eventId, marketId, selectionId, line, requestedLine, price } = leg;
  return {
    eventId,
    marketId,
    selectionId,
    line: requestedLine ?? line ?? undefined,
    isAlternativeLine: requestedLine != null && requestedLine !== line,
    american: isPriceBinding ? americanOf(price) : undefined,
  };
}

/**
 * A free bet goes before credits and credits before cash. The campaign is passed on only with
 * cash, so a boost chosen beside a free bet or credits is dropped.
 */
export function paymentOf({
  freebetTokens,
  rewardCreditsStakePerLine,
  campaignId,
}: z.output<z.ZodObject<typeof payment>>): Pick<WantedBet, 'paidBy' | 'freeBetId' | 'campaignId'> {
  const freeBetId = freebetTokens?.selectedToken?.id;
  if (freeBetId) return { paidBy: 'freeBet', freeBetId };
  return rewardCreditsStakePerLine ? { paidBy: 'credits' } : { paidBy: 'cash', campaignId: campaignId ?? undefined };
}

const flexGroup = (betLegs: z.output<typeof BetLegs>) => betLegs?.find(({ type }) => type === 'flex-group');

/** Where the slider stands; the middle unless the request names another position. */
export const flexPositionOf = (betLegs: z.output<typeof BetLegs>): FlexPosition =>
  FLEX_POSITIONS.find((position) => flexGroup(betLegs)?.selectedSliderPosition?.includes(position)) ?? 'balanced';

/**
 * A flex bet is known by its group, because the quote gives it the type SGL, the same as a single.
 */
export const isFlex = ({ betLegs }: Pick<RequestedCombination, 'betLegs'>): boolean => flexGroup(betLegs) !== undefined;
/**
 * The whole text must be digits: 3 is a round robin by threes, but 4F is a parlay over four
 * matches.
 */
export const isRoundRobin = (type: string | null | undefined): boolean => /^\d+$/.test(type ?? '');
export const isTeaser = (type: string | null | undefined): boolean => type?.startsWith('TSR') === true;

/** How legs combine: all of one match, some of one match, or each of another. */
export function shapeOf(legs: readonly Pick<BetLeg, 'event' | 'selection'>[]) {
  // Matches are told apart by object identity and keep the order in which the slip first names
  // them.
  const events = [...new Set(legs.map(({ event }) => event))];
  const groups = events.map((event) => legs.flatMap((leg) => (leg.event === event ? leg.selection.id : [])));
  // The app finds the legs of a same-game parlay by its id.
  if (events.length === 1) return { kind: 'sameGame', id: events[0]!.id, code: 'BYO', groups: [] } as const;
  // Counts matches, not legs: four legs over three matches are a TBL, and over four matches a 4F.
  const code = { 2: 'DBL', 3: 'TBL' }[groups.length] ?? `${groups.length}F`;
  // One id for both, or the stake would be lost with the second selection of a match.
  return groups.length < legs.length
    ? ({ kind: 'superParlay', id: 'parlay', code, groups } as const)
    : ({ kind: 'parlay', id: 'parlay', code, groups: [] } as const);
}

/**
 * Unlike in a quote, the prices are binding here: each leg and the bet carry the odds the player
 * saw.
 */
export function wantedBet(bet: z.output<typeof PlacedBet>): WantedBet {
  const { type, legs, betLegs, teaserLevel } = bet;
  const common = {
    code: type,
    legs: legs.map((leg) => wantedLeg(leg, true)),
    stakePerLineCents: bet.stakePerLine ?? 0,
    american: americanOf(bet.price),
    ...paymentOf(bet),
  };
  // Comes first, since a flex bet's type would otherwise let it pass for a parlay. Its price is
  // that of the band where every leg wins and replaces the one from common, so it must follow the
  // spread.
  if (isFlex(bet)) {
    const bands = flexGroup(betLegs)?.prices ?? [];
    const american = americanOf(bands.find(({ winLegs }) => winLegs === legs.length)?.price);
    return { ...common, kind: 'flex', flexPosition: flexPositionOf(betLegs), american };
  }
  if (isRoundRobin(type)) return { ...common, kind: 'roundRobin', legsPerLine: Number(type) };
  if (isTeaser(type)) return { ...common, kind: 'teaser', teaserLevel: teaserLevel ?? 1 };
  if (legs.length === 1) return { ...common, kind: 'straight' };
  const isOneEvent = legs.every(({ eventId }) => eventId === legs[0]!.eventId);
  if (isOneEvent) return { ...common, kind: 'sameGame' };
  // Legs of several matches are a super parlay only if the request sends groups; without them the
  // bet is a plain parlay.
  const groups = (betLegs ?? []).map(({ legRefs }) => legRefs);
  return groups.length > 0 ? { ...common, kind: 'superParlay', groups } : { ...common, kind: 'parlay' };
}
