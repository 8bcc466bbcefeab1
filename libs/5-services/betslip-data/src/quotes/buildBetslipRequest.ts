/*
 * Turns a snapshot of the betslip into the request that has it priced. Each selection becomes a
 * leg, the legs are then marked as in or out of the parlays, and the combinations are built from
 * the same selections. Parlays go out in whatever segment the player is, round robins and the
 * teaser only in their own. Optional fields are spread in by condition, so one without a value is
 * absent rather than empty.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

import { BetslipAPIRequestSchema, type BetslipAPICombinationSelection, type BetslipAPIRequest } from '../api';
import { computeWalletType, sumRcAppliedToSelections } from '../bonuses/rewardCreditRules';
import { shouldBonusPersist } from '../bonuses/rules';
import type { ParlayModel, RoundRobinModel, StraightModel, TeaserModel } from '../store/models';
import { isSGP } from '../store/parlays';
import { buildFreebetTokens, buildLeg, priceOf, setIncludedFieldOnLegRequests, stakeForModel } from './legRequests';
import type { BetslipSnapshot } from './types';

/** The back-end's code for a bet of so many legs. */
function calculateCombinationType(count: number, isTeaser: boolean, isSameGame: boolean, isFlex = false) {
  // The order of the checks matters, since the first match wins: a flex parlay of five legs is
  // "SGL" and a same-game one of three "BYO", whatever their count. Otherwise three legs give
  // "TBL" and five "5F".
  if (isFlex) return 'SGL';
  if (isSameGame) return 'BYO';
  if (isTeaser) return `TSR${count}`;
  if (count <= 2) return 'DBL';
  return count === 3 ? 'TBL' : `${count}F`;
}

/**
 * An enabled flex offer without a type of its own falls back on the parlay's.
 */
export const getActiveExternalBetType = ({ flex, externalBetType }: ParlayModel): string | undefined =>
  (flex?.enabled ? flex.externalBetType : undefined) ?? externalBetType;

/** A parlay costs the back-end a calculation, so it is priced only once there is something to price. */
const shouldBuildCombinationSelections = (wager: number, force: boolean, bonus?: { shouldPersist: boolean }): boolean =>
  wager > 0 || force || Boolean(bonus?.shouldPersist);

/**
 * With three bet legs of which one has selections, the parlay is held back until a second is
 * filled. Same-game parlays and those without bet legs are never held back here.
 */
const isUnderfilledSuperParlay = (parlay: ParlayModel): boolean =>
  !isSGP(parlay) &&
  Boolean(parlay.betLegs?.length) &&
  (parlay.betLegs ?? []).filter(({ legRefs }) => legRefs.length > 0).length < 2;

function betLegsOf({ flex, betLegs }: ParlayModel): BetslipAPICombinationSelection['betLegs'] {
  // An empty list becomes undefined here, so that the field is left out of the request.
  if (!flex?.enabled)
    return betLegs?.length ? betLegs.map(({ legRefs, type, price }) => ({ legRefs, type, price })) : undefined;
  return flex.betLegs.map(({ legRefs, type, minWinLegs, totalLegs, prices, selectedSliderPosition }) => ({
    legRefs,
    type,
    minWinLegs,
    totalLegs,
    prices,
    ...(selectedSliderPosition && { selectedSliderPosition }),
  }));
}

/**
 * Any positive amount is reported, even one too small for `stakeForModel` to use as the stake.
 * Zero gives false, which adds nothing when spread.
 */
const creditFields = (credits: number) =>
  credits > 0 && { rewardCreditsPerLine: credits, rewardCreditsStakePerLine: credits };

function buildParlayCombinationSelection(
  parlay: ParlayModel,
  straights: readonly StraightModel[],
): BetslipAPICombinationSelection {
  const isSameGame = isSGP(parlay);
  // The legs come from the selections on the betslip, not from the parlay's own list. A same-game
  // parlay has its event's id as its own, which is how its selections are found.
  const legs = straights.filter(({ isSuspended, eventId }) => !isSuspended && (!isSameGame || eventId === parlay.id));
  // Bet legs may group selections, so they are what counts: five selections in three bet legs make
  // a "TBL". A missing or empty list falls back on the number of selections.
  const count = (!isSameGame && parlay.betLegs?.length) || legs.length;
  const { selectedBonus: bonus, rewardCreditsStakePerLine: credits } = parlay;
  const token = parlay.freebetTokens?.selectedToken;
  // With both a token and a bonus, the token gives the campaign and token type, while the bonus
  // still goes out under `selectedBonus`.
  const offer = token ?? bonus;
  const betLegs = betLegsOf(parlay);
  const externalBetType = getActiveExternalBetType(parlay);
  return {
    combinationType: calculateCombinationType(count, false, isSameGame, parlay.flex?.enabled),
    stake: stakeForModel(parlay.wager, token, credits),
    price: priceOf(parlay.odds),
    legs: legs.map((straight) => buildLeg(straight, 'parlay')),
    ...(bonus && { selectedBonus: { campaignId: bonus.campaignId } }),
    ...(token && { freebetTokens: buildFreebetTokens(token) }),
    ...(offer && { campaignId: offer.campaignId, tokenType: offer.tokenType }),
    ...(isSameGame && { sgpCorrelationId: parlay.sgpCorrelationId }),
    ...(betLegs && { betLegs }),
    ...creditFields(credits),
    ...(externalBetType && { externalBetType }),
  };
}

const buildRoundRobinCombinationSelections = (
  roundRobins: readonly RoundRobinModel[],
): BetslipAPICombinationSelection[] =>
  roundRobins
    .filter(({ wager }) => wager > 0)
    .map(({ type, wager, odds, rewardCreditsStakePerLine: credits }) => ({
      combinationType: type,
      stake: stakeForModel(wager, null, credits),
      price: priceOf(odds),
      ...creditFields(credits),
    }));

function buildTeaserCombinationSelection(
  teaser: TeaserModel,
  straights: readonly StraightModel[],
): BetslipAPICombinationSelection {
  // The token sets the stake only once there is a wager; without one the teaser is still sent,
  // with a stake of 0. Suspended selections count towards its legs too.
  const token = teaser.freebetTokens?.selectedToken;
  return {
    combinationType: calculateCombinationType(straights.length, true, false),
    legs: straights.map(({ selectionId }) => ({ selectionId })),
    // The points that it buys make the price, which only the back-end knows.
    price: { decimal: 0, american: '0', fractional: '' },
    stake: teaser.wager > 0 ? stakeForModel(teaser.wager, token, teaser.rewardCreditsStakePerLine) : 0,
    teaserLevel: teaser.teaserLevel ?? 1,
    freebetTokens: buildFreebetTokens(token) ?? {},
  };
}

function withCombinations({ straights, parlays, roundRobins, teaser, fullBetslipSegment }: BetslipSnapshot) {
  // A bonus that persists gets a parlay priced even without a wager, but not an underfilled one.
  const priced = parlays.filter((parlay) => {
    const bonus = parlay.selectedBonus && { shouldPersist: shouldBonusPersist(parlay.selectedBonus) };
    return (
      shouldBuildCombinationSelections(parlay.wager, false, bonus ?? undefined) && !isUnderfilledSuperParlay(parlay)
    );
  });
  return [
    ...priced.map((parlay) => buildParlayCombinationSelection(parlay, straights)),
    ...(fullBetslipSegment === 'roundRobins' ? buildRoundRobinCombinationSelections(roundRobins) : []),
    ...(fullBetslipSegment === 'teasers' && teaser ? [buildTeaserCombinationSelection(teaser, straights)] : []),
  ];
}

const deriveWalletType = (straights: readonly StraightModel[]): 'account' | undefined =>
  computeWalletType(sumRcAppliedToSelections(straights));

/** The whole betslip, as the back-end prices it. */
export function buildBetslipRequest(snapshot: BetslipSnapshot): BetslipAPIRequest {
  const { straights, parlays, teaser, fullBetslipSegment } = snapshot;
  const legs = straights.map((straight) => buildLeg(straight, fullBetslipSegment));
  // Changes the legs in place, so it must come after they are built. Without parlays it does
  // nothing, and they stay included as `buildLeg` made them.
  setIncludedFieldOnLegRequests(legs, parlays, straights, true);
  const walletType = deriveWalletType(straights);
  // Compared with null so that a level of 0 would count. The level goes out in every segment, even
  // where the teaser itself isn't priced.
  const hasTeaserLevel = teaser?.teaserLevel != null;
  const request: BetslipAPIRequest = {
    legs,
    combinationSelections: withCombinations(snapshot),
    channel: 'mobile',
    channelDetail: 'sportsbook',
    includeMultiLine: fullBetslipSegment === 'roundRobins' || hasTeaserLevel,
    ...(walletType && { walletType }),
    ...(hasTeaserLevel && { teaserLevel: teaser.teaserLevel, teaserType: teaser.typeName }),
  };
  // Only the error is used: the request goes out as it was built, not as the schema parsed it, and
  // a mismatch doesn't stop it.
  const { error } = BetslipAPIRequestSchema.safeParse(request);
  if (error) {
    monitoring.captureUserEvent({
      domain: DOMAIN.BETTING,
      metric: 'bet_building.request_validation_failed',
      context: createEventContext({ error: error.message }),
    });
  }
  return request;
}
