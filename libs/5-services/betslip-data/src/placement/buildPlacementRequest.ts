/*
 * Turns the bets on the slip into the request that places them, and keeps track of which model
 * each bet came from. `buildTypedPlacementRequest` picks the models that have a stake and can be
 * taken, and hands each to the builder of its kind; the builders share the helpers for legs,
 * stake, taxes and offer. The link to the model is kept outside the bet, in a map keyed by the bet
 * object, so a bet that is copied must be registered again, as `repriceRequest` does. A finished
 * request can still be cut down to one segment, judged by the shape of its bets.
 */
import { dollarsToCents } from '@varantis/platform';
import { normalizePrice as normalizeOdds, type Odds } from '@varantis/ui/sbk/Odds';

import type { FreebetToken, PlacementBet, PlacementError, PlacementLeg, PlacementRequest } from '../api';
import { getActiveExternalBetType } from '../quotes/buildBetslipRequest';
import { buildFreebetTokens } from '../quotes/legRequests';
import type { Bets } from '../store/betslipStore';
import type {
  Bet,
  BetModelLeg,
  BetslipSegment,
  ParlayModel,
  RoundRobinModel,
  StraightModel,
  TeaserModel,
} from '../store/models';
import { isSGP, isSuperParlay } from '../store/parlays';
import { withNewPrices } from './priceChanges';

/** A teaser moves the market's own line, whatever line the player chose for the selection's other bets. */
const atMainLine = (straight: StraightModel): StraightModel =>
  straight.requestedLine == null
    ? straight
    : { ...straight, requestedLine: undefined, odds: straight.originalPrice ?? straight.odds };

/** The back-end gets a price in all its forms. */
export const normalizePrice = (price: Odds | null | undefined): PlacementBet['price'] =>
  price ? normalizeOdds(price) : undefined;

const getChannelInfo = () => ({ channel: 'mobile', channelDetail: 'native-android' });

const COMMON = { eachWay: false, priceType: 'fp' };

/**
 * `requestedLine` is added only for a selection with moving lines, and the check against null lets
 * a line of 0 through. Otherwise the key is absent. A teaser's legs pass through `atMainLine`
 * first, which clears it.
 */
function buildLeg(straight: StraightModel): PlacementLeg {
  const { selectionId, marketId, eventId, line, odds, hasMovingLines, requestedLine } = straight;
  return {
    type: 'standard',
    selectionId,
    marketId,
    eventId,
    line: line ?? null,
    priceType: 'fp',
    price: normalizePrice(odds) ?? null,
    ...(hasMovingLines && requestedLine != null && { requestedLine }),
  };
}

type Token = FreebetToken | null | undefined;

/** What pays: a free-bet token, else reward credits (one is worth a cent), else cash. */
function buildStake({ wager }: Bet, token: Token, credits: number | null): number | null {
  if (token) return token.amount;
  // Credits must be null, not 0, to fall through to cash. A wager of 2.5 dollars without credits
  // gives 250; with no wager either, the stake is null.
  return credits ?? (wager > 0 ? dollarsToCents(wager) : null);
}

/**
 * Turns 0 into null, since `buildStake` would take 0 as a stake paid with credits.
 */
const creditsOf = ({ rewardCreditsStakePerLine }: Bet): number | null =>
  rewardCreditsStakePerLine > 0 ? rewardCreditsStakePerLine : null;

/** A bare amount, which has no tax's code, is for display only. */
function buildTaxes({ appliedTaxes }: Bet): PlacementBet['taxPassthroughs'] {
  const taxes = (appliedTaxes ?? []).filter(({ taxCode }) => taxCode !== 'UNKNOWN');
  if (taxes.length === 0) return null;
  return taxes.map(({ amount, taxApplied, ...tax }) => ({
    taxCode: tax.taxCode,
    taxAmount: amount,
    taxApplied: taxApplied ?? false,
    taxName: tax.taxName,
    taxDescription: tax.taxDescription,
    waiverReason: tax.waiverReason,
    refunded: tax.refunded,
  }));
}

/**
 * The bonus goes before the token, but field by field: a bonus without a `tokenType` is sent with
 * that of the token, if there is one.
 */
function buildOffer(token: Token, bonus?: Bet['selectedBonus']) {
  return {
    campaignId: bonus?.campaignId ?? token?.campaignId ?? null,
    tokenType: bonus?.tokenType ?? token?.tokenType ?? null,
  };
}

/**
 * Credits are passed in and not read from the bet, so a caller that leaves them out pays with a
 * token or cash even if the model carries credits.
 */
const buildPayment = (bet: Bet, token: Token, credits: number | null = null) => ({
  stakePerLine: buildStake(bet, token, credits),
  freebetTokens: buildFreebetTokens(token),
  taxPassthroughs: buildTaxes(bet),
  rewardCreditsPerLine: credits,
  rewardCreditsStakePerLine: credits,
});

export function buildStraightBet(straight: StraightModel): PlacementBet {
  return {
    ...COMMON,
    ...getChannelInfo(),
    type: 'SGL',
    legs: [buildLeg(straight)],
    ...buildPayment(straight, straight.selectedToken, creditsOf(straight)),
    ...buildOffer(straight.selectedToken, straight.selectedBonus),
  };
}

/**
 * Each band keeps its own price and returns, as the flex bet has no price of its own.
 */
function buildFlexBetLegs({ betLegs }: NonNullable<ParlayModel['flex']>): PlacementBet['betLegs'] {
  return betLegs.map(({ legRefs, type, minWinLegs, totalLegs, prices, selectedSliderPosition }) => ({
    legRefs,
    type,
    minWinLegs,
    totalLegs,
    prices: prices.map(({ winLegs, bandDescription, potentialReturns, price }) => ({
      winLegs,
      bandDescription,
      potentialReturns,
      price: normalizePrice(price),
    })),
    selectedSliderPosition,
  }));
}

/**
 * Three gives 'TBL', and from four on the number itself is used: twelve gives '12F'.
 */
const codeForLegs = (count: number): string => {
  if (count <= 2) return 'DBL';
  return count === 3 ? 'TBL' : `${count}F`;
};

/** Nothing for a parlay that has lost the legs it needs. */
export function buildParlayBet(parlay: ParlayModel, straights: readonly StraightModel[]): PlacementBet | undefined {
  // Looked up by selection id below. A suspended straight is not in the map, so its leg disappears
  // even if the parlay still includes it.
  const usable = new Map(
    straights.filter(({ isSuspended }) => !isSuspended).map((straight) => [straight.selectionId, straight]),
  );
  const legs = (parlay.legs ?? []).flatMap(({ selectionId, included }) => {
    const straight = included ? usable.get(selectionId) : undefined;
    return straight ? [buildLeg(straight)] : [];
  });
  if (legs.length === 0) return undefined;

  const token = parlay.freebetTokens?.selectedToken;
  const common = {
    ...COMMON,
    ...getChannelInfo(),
    externalBetType: getActiveExternalBetType(parlay) ?? null,
    legs,
    ...buildPayment(parlay, token, creditsOf(parlay)),
    ...buildOffer(token, parlay.selectedBonus),
  };
  // Must come before the grouping and the price below: a flex parlay is sent as 'SGL' whatever its
  // number of legs, with its prices in the bands.
  if (parlay.flex?.enabled) return { ...common, type: 'SGL', betLegs: buildFlexBetLegs(parlay.flex) };

  const betLegs = (parlay.betLegs ?? []).filter(
    ({ type, legRefs }) => type === 'leg-group' || legRefs.some((selectionId) => usable.has(selectionId)),
  );
  const isGrouped = isSuperParlay(parlay);
  // A grouped parlay combines groups, so it needs two of them, however many legs are left. Its
  // code counts groups as well: a group of two plus a single leg is a 'DBL' with three legs.
  if (isGrouped && betLegs.length < 2) return undefined;
  // Without odds the key is left out of the bet altogether.
  const price = normalizePrice(parlay.odds);
  return {
    ...common,
    type: isSGP(parlay) ? (parlay.parlayType ?? 'TBL') : codeForLegs(isGrouped ? betLegs.length : legs.length),
    ...(isGrouped && {
      betLegs: betLegs.map((betLeg) => ({
        legRefs: betLeg.legRefs,
        type: betLeg.type,
        price: normalizePrice(betLeg.price),
      })),
    }),
    ...(price && { price }),
  };
}

/**
 * A list of legs decides alone which straights take part. With no list, or an empty one, it is
 * each straight that is neither suspended nor marked as not bettable. The legs come in the order
 * of the straights, not of the list.
 */
function buildLegsOfAll(legs: readonly BetModelLeg[] | null | undefined, straights: readonly StraightModel[]) {
  const included = new Set((legs ?? []).filter((leg) => leg.included).map(({ selectionId }) => selectionId));
  return straights
    .filter(({ selectionId, isSuspended, bettable }) =>
      legs?.length ? included.has(selectionId) : !isSuspended && bettable !== false,
    )
    .map(buildLeg);
}

/** What a round robin and a teaser have in common. Neither takes a bonus or reward credits. */
function buildCombination(bet: RoundRobinModel | TeaserModel, straights: readonly StraightModel[]) {
  const token = bet.freebetTokens?.selectedToken;
  const price = normalizePrice(bet.odds);
  return {
    ...COMMON,
    ...getChannelInfo(),
    legs: buildLegsOfAll(bet.legs, straights),
    ...buildPayment(bet, token),
    ...buildOffer(token),
    ...(price && { price }),
  };
}

/**
 * The empty `betLegs` is more than a filler: `isRoundRobin` recognises the bet by it when the type
 * is not a number, as with 'RR'.
 */
export const buildRoundRobinBet = (roundRobin: RoundRobinModel, straights: readonly StraightModel[]): PlacementBet => ({
  ...buildCombination(roundRobin, straights),
  type: roundRobin.type || 'RR',
  betLegs: [],
});

/**
 * The level is set even when the model has none, and the segment filter relies on that to tell a
 * teaser from a parlay.
 */
const buildTeaserBet = (teaser: TeaserModel, straights: readonly StraightModel[]): PlacementBet => ({
  ...buildCombination(teaser, straights.map(atMainLine)),
  type: teaser.id || 'TSR',
  // The level that is quoted until the player chooses one.
  teaserLevel: teaser.teaserLevel ?? 1,
});

/**
 * Keyed by object identity, which keeps the model out of the data that is sent. Being weak, the
 * map does not hold on to bets of requests that are gone.
 */
const models = new WeakMap<PlacementBet, Bet>();

/** The bet on the slip from which a bet of a request was made, as it was then. */
export const getModelOf = (bet: PlacementBet): Bet | undefined => models.get(bet);

export function repriceRequest(request: PlacementRequest, errors: readonly PlacementError[]): PlacementRequest {
  const bets = withNewPrices(request.bets, errors);
  // Pairs old and new bets by position, so `withNewPrices` has to keep their number and order. The
  // model stays the one from before the new prices.
  bets.forEach((bet, index) => {
    const model = models.get(request.bets[index]!);
    if (model) models.set(bet, model);
  });
  return { ...request, bets };
}

/** Every staked bet of the segment or, without one, of the betslip. */
export function buildTypedPlacementRequest(snapshot: Bets, segment?: BetslipSegment): PlacementRequest {
  const { straights, parlays, roundRobins, teaser } = snapshot;
  const bets: PlacementBet[] = [];
  function add<Model extends Bet>(
    own: BetslipSegment,
    candidates: readonly Model[],
    isTaken: (model: Model) => boolean,
    build: (model: Model) => PlacementBet | undefined,
  ): void {
    if (segment && segment !== own) return;
    for (const model of candidates) {
      // The wager must be above 0 whatever pays, so a token or credits alone do not bring a bet
      // into the request. A builder may still return nothing, as for a parlay without usable legs.
      const bet = model.wager > 0 && isTaken(model) ? build(model) : undefined;
      if (!bet) continue;
      models.set(bet, model);
      bets.push(bet);
    }
  }
  // Undefined counts as offered here; only false rules a bet out.
  const isOffered = ({ bettable }: Bet) => bettable !== false;

  // The order of these calls is the order of the bets in the request.
  add('straight', straights, (straight) => !straight.isSuspended && isOffered(straight), buildStraightBet);
  add('parlay', parlays, isOffered, (parlay) => buildParlayBet(parlay, straights));
  // Stricter than `isOffered`: a round robin is sent only once `bettable` is true, not while it is
  // undefined.
  add(
    'roundRobins',
    roundRobins,
    ({ bettable }) => bettable === true,
    (roundRobin) => buildRoundRobinBet(roundRobin, straights),
  );
  add(
    'teasers',
    teaser ? [teaser] : [],
    (model) => isOffered(model) && !model.isSuspended,
    (model) => buildTeaserBet(model, straights),
  );
  return { bets };
}

/** The bets on the slip that a placement would send now. */
export const selectSentBets = (snapshot: Bets, segment?: BetslipSegment): Bet[] =>
  buildTypedPlacementRequest(snapshot, segment).bets.flatMap((bet) => getModelOf(bet) ?? []);

/**
 * A type of digits only, such as '2', or a list of groups that is present but empty. A bet without
 * `betLegs` does not match the second test.
 */
const isRoundRobin = ({ type, betLegs }: PlacementBet): boolean => /^\d+$/.test(type) || betLegs?.length === 0;

/**
 * Judges a bet by its own fields, not by its model. The type code would not do: a flex parlay is
 * an 'SGL' too, and its several legs are what put it under `parlay`.
 */
const BELONGS: Record<BetslipSegment, (bet: PlacementBet) => boolean> = {
  straight: (bet) => bet.teaserLevel == null && !bet.betLegs?.length && bet.legs.length === 1,
  // Teasers and round robins can have several legs as well, so both are ruled out here.
  parlay: (bet) => bet.teaserLevel == null && bet.legs.length > 1 && !isRoundRobin(bet),
  roundRobins: isRoundRobin,
  teasers: ({ teaserLevel }) => teaserLevel != null,
};

/**
 * The bets that remain are the same objects, so `getModelOf` still finds their models. Without a
 * segment the request itself is returned, not a copy.
 */
export const filterPlacementRequestBySegment = (
  request: PlacementRequest,
  segment?: BetslipSegment,
): PlacementRequest =>
  segment && segment in BELONGS ? { ...request, bets: request.bets.filter(BELONGS[segment]) } : request;
