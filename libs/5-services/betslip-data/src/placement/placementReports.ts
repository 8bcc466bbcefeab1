/*
 * Turns a placement into analytics events, from two sources. The press and the final outcome are
 * described from a snapshot of the slip, while placed, failed and referred bets are reported one
 * by one from the request, with getModelOf leading from a requested bet back to its slip model.
 * The quick-bet flag, the odds preference and the slip id are not part of the snapshot: they are
 * read from the stores at the moment of the call, so a report has to go out before these change.
 */
import { logEvent, type AnalyticsParameters } from '@varantis/core-analytics';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';

import {
  trackBetPlacement,
  trackPlaceBetError,
  trackPlaceBetReferral,
  trackPlaceBetSuccess,
  trackPlaceBetTapped,
  type BetPlacementReport,
  type ReportedSelection,
} from '../analytics';
import type { PlacementBet } from '../api';
import { betslipStore$, type Bets } from '../store/betslipStore';
import type { Bet, ParlayModel, StraightModel } from '../store/models';
import { isSGP, isSuperParlay } from '../store/parlays';
import { placeWagerStore$ } from '../store/placeWagerStore';
import { getModelOf } from './buildPlacementRequest';
import { getCurrentPlayerId } from './placementHeaders';

// What analytics and monitoring learn of a placement.

const isStaked = ({ wager }: Bet): boolean => wager > 0;

/**
 * The order counts: deriveBonusType reports the first bonus it meets, so that of a straight hides
 * that of a parlay.
 */
const betsOf = ({ straights, parlays, roundRobins, teaser }: Bets): Bet[] => [
  ...straights,
  ...parlays,
  ...roundRobins,
  ...(teaser ? [teaser] : []),
];

/**
 * The first match wins, and bets without a stake don't count. With a staked parlay and a staked
 * round robin the answer is the parlay's kind; with nothing staked it is 'straight'.
 */
function deriveBetType({ parlays, roundRobins, teaser }: Omit<Bets, 'straights'>): string {
  if (teaser && isStaked(teaser)) return 'teaser';
  const staked = parlays.filter(isStaked);
  if (staked.length === 0) return roundRobins.some(isStaked) ? 'round_robin' : 'straight';
  if (staked.some(({ flex }) => flex?.enabled)) return 'flex';
  if (staked.some(isSuperParlay)) return 'super_parlay';
  return staked.some(isSGP) ? 'sgp' : 'parlay';
}

function deriveParlayType(snapshot: Bets): string | undefined {
  const betType = deriveBetType(snapshot);
  return betType === 'teaser' || betType === 'round_robin' ? betType : undefined;
}

/**
 * Reward credits go before a bonus bet, and both before another bonus. Straights may hold their
 * token directly, hence the cast. A tokenType of 'PROFIT-BOOST' becomes 'profit_boost', and an
 * empty one becomes undefined.
 */
function bonusTypeOf(bet: Bet): string | undefined {
  if (bet.rewardCreditsStakePerLine > 0) return 'rewards_credits';
  if (bet.freebetTokens?.selectedToken || (bet as StraightModel).selectedToken) return 'bonus_bet';
  return bet.selectedBonus?.tokenType?.toLowerCase().replaceAll('-', '_') || undefined;
}

/** Of the first bet that isn't paid in cash alone. */
const deriveBonusType = (snapshot: Bets): string | undefined => betsOf(snapshot).map(bonusTypeOf).find(Boolean);

/**
 * Each sport appears once, in the order of the slip: 'a', 'b', 'a' gives 'a|b'. Missing ids are
 * dropped, and an empty slip gives an empty string.
 */
const getSportsString = (straights: readonly StraightModel[]): string =>
  [...new Set(straights.map(({ sportId }) => sportId).filter(Boolean))].join('|');

const getHasPlayerProp = (straights: readonly StraightModel[]): boolean =>
  straights.some(({ playerId }) => Boolean(playerId));

const isFromShareABet = (straights: readonly StraightModel[]): boolean =>
  straights.some(({ addSource }) => addSource === 'share_a_bet');

export const fireAnalyticsEvent = (name: string, parameters: AnalyticsParameters): void =>
  logEvent({ name, parameters });

/**
 * Selections are counted from the straights alone; a parlay adds its wager to the total but
 * nothing to the count.
 */
export function reportPress(snapshot: Bets): void {
  const { straights } = snapshot;
  trackPlaceBetTapped({
    selectionCount: straights.length,
    totalStake: betsOf(snapshot).reduce((sum, { wager }) => sum + wager, 0),
    playerId: getCurrentPlayerId(),
    isFromQuickBet: placeWagerStore$.wasPlacementFromQuickBet.peek(),
    selectionIds: straights.map(({ selectionId }) => selectionId),
  });
}

/** Once for each placement, whichever way it ends. */
export function reportOutcome(
  snapshot: Bets,
  outcome: Pick<BetPlacementReport, 'result' | 'duration' | 'correlationId' | 'failureReason'>,
): void {
  const { straights } = snapshot;
  trackBetPlacement({
    isLive: straights.some(({ eventStarted }) => eventStarted === true),
    betType: deriveBetType(snapshot),
    selectionCount: straights.length,
    playerId: getCurrentPlayerId(),
    oddsSettings: betslipStore$.oddsPreference.peek(),
    isFromQuickBet: placeWagerStore$.wasPlacementFromQuickBet.peek(),
    sports: getSportsString(straights),
    parlayType: deriveParlayType(snapshot),
    bonusType: deriveBonusType(snapshot),
    isFromShareABet: isFromShareABet(straights),
    hasPlayerProp: getHasPlayerProp(straights),
    jurisdiction: getCurrentJurisdiction()?.jurisdictionCode,
    ...outcome,
  });
}

function describeSelections({ legs }: PlacementBet, straights: readonly StraightModel[]): ReportedSelection[] {
  // A leg whose selection isn't among the straights is left out, so this list can be shorter than
  // the numberOfLegs in the same event.
  return legs.flatMap((leg): ReportedSelection[] => {
    const straight = straights.find(({ selectionId }) => selectionId === leg.selectionId);
    if (!straight) return [];
    // A missing or unreadable start time parses to NaN and is reported as undefined. Otherwise the
    // result is in milliseconds: 900000 for a start in 15 minutes, negative once it has passed.
    const startsAt = Date.parse(straight.eventStartTime ?? '');
    return [
      {
        eventId: straight.eventId,
        eventName: straight.eventName,
        timeToEventStart: Number.isNaN(startsAt) ? undefined : startsAt - platformNow(),
        isLive: straight.eventStarted === true,
        sportName: straight.sportId ?? '',
        competitionName: straight.competitionName,
        marketId: straight.marketId,
        marketName: straight.marketName,
        selectionId: straight.selectionId,
        selectionName: straight.selectionName,
        selectionType: straight.selectionType,
        line: leg.requestedLine ?? leg.line ?? undefined,
        price: leg.price?.american ?? undefined,
      },
    ];
  });
}

/**
 * The mere presence of freebetTokens rules cash out, even with no token selected, whereas reward
 * credits of 0 still count as cash.
 */
const isPaidInCash = (bet: PlacementBet): boolean => !bet.freebetTokens && !bet.rewardCreditsStakePerLine;

/** A flex parlay goes out under the code of a single bet. */
function describeType(bet: PlacementBet): string {
  // The type code can't tell a flex parlay from a single, so the legs are counted first and the
  // model is asked next. Without a model the code goes out as it is.
  if (bet.legs.length === 1) return 'single';
  return (getModelOf(bet) as ParlayModel | undefined)?.flex?.enabled ? 'flex' : bet.type;
}

/**
 * Stakes in the request are in cents per line: 250 on 3 lines is reported as 7.5. A bet without a
 * model counts as one line, and one not paid in cash reports 0.
 */
const describeBet = (bet: PlacementBet, straights: readonly StraightModel[]) => ({
  betslipType: placeWagerStore$.wasPlacementFromQuickBet.peek() ? ('quick' as const) : ('full' as const),
  betslipId: betslipStore$.betslipStateId.peek(),
  isFromShareABet: isFromShareABet(straights),
  betType: describeType(bet),
  numberOfLegs: bet.legs.length,
  cashWagerAmount: isPaidInCash(bet) ? ((bet.stakePerLine ?? 0) * (getModelOf(bet)?.numOfLines ?? 1)) / 100 : 0,
  betPrice: bet.price?.american ?? undefined,
});

/** Positions count from 1. */
function describeFlexSlider(model: Bet | undefined) {
  // Index 2 of 5 options gives position 3 and total 5. Without a default index the current
  // position stands in for it, so the slider looks unmoved; a default index of 0 is kept and gives
  // 1.
  const flex = (model as ParlayModel | undefined)?.flex;
  if (!flex?.enabled || flex.payoutSliderOptions.length === 0) return undefined;
  const position = flex.selectedSliderIndex + 1;
  const initial = flex.defaultSliderIndex === undefined ? position : flex.defaultSliderIndex + 1;
  return { default: initial, position, total: flex.payoutSliderOptions.length };
}

export function reportPlacedBets(
  bets: readonly PlacementBet[],
  straights: readonly StraightModel[],
  betIds: readonly string[],
  correlationId = '',
): void {
  // Ids are matched to bets by position, so betIds must be in the order of the request. A bet
  // without one is still reported, with an empty id.
  bets.forEach((bet, index) => {
    const model = getModelOf(bet);
    const facts = {
      ...describeBet(bet, straights),
      betId: betIds[index] ?? '',
      correlationId,
      bonusType: model && bonusTypeOf(model),
      bonusAmount: isPaidInCash(bet) ? undefined : (bet.stakePerLine ?? 0) / 100,
      flexSlider: describeFlexSlider(model),
    };
    trackPlaceBetSuccess(facts, describeSelections(bet, straights));
  });
}

export function reportFailedBets(
  bets: readonly PlacementBet[],
  straights: readonly StraightModel[],
  errorMessage: string,
): void {
  // Every bet of the request gets its own event, all with the same message.
  for (const bet of bets) {
    trackPlaceBetError({ ...describeBet(bet, straights), errorMessage }, describeSelections(bet, straights));
  }
}

export function reportReferredBets(
  bets: readonly PlacementBet[],
  straights: readonly StraightModel[],
  referralReason?: string,
): void {
  for (const bet of bets) {
    // The referral event carries the price as totalPrice, so betPrice is taken out of the shared
    // facts first.
    const { betPrice: totalPrice, ...facts } = describeBet(bet, straights);
    trackPlaceBetReferral({ ...facts, totalPrice, referralReason }, describeSelections(bet, straights));
  }
}
