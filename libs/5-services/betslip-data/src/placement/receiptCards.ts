/*
 * Posts placed bets to the transform endpoint to get receipt cards, and afterwards fills the gaps
 * in those cards from the sent bets and the straights. The two steps are separate calls, and the
 * second pairs cards with bets by index, so the order must survive from the request to the cards.
 * The helpers for taxes, wager type, boost and events return just the fields to add, which are
 * then spread over a copy of the card. No state is kept here.
 */
import { ApiGatewayClient, fetchChecked } from '@varantis/core-networking';
import { dollarsToCents } from '@varantis/platform';
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';

import { BetslipReceiptV2Schema, type PlacementBet, type PlacementResult } from '../api';
import { splitEventName, type BetHistoryCard, type EventMetadata } from '../bets';
import { computeTotalWagerExcludingTax } from '../math/payouts';
import type { StraightModel } from '../store/models';
import { getModelOf } from './buildPlacementRequest';
import { buildPlacementHeaders } from './placementHeaders';

/** The bet is placed by now, so a receipt without cards is better than a long wait. */
const TRANSFORM_TIMEOUT_MS = 10_000;

/**
 * The list is required here but its items are unchecked, so whoever reads a bet has to test its
 * shape first.
 */
export type PlacedBets = PlacementResult & { bets: readonly unknown[] };

/** Turns placed bets into the cards that My Bets shows. When that fails there are none; it never rejects. */
export async function transformPlacementToReceipt(placed: PlacedBets): Promise<BetHistoryCard[]> {
  const { hasBetReferral, message, bets, totalBetTax, correlationId } = placed;
  // JSON.stringify drops an undefined correlationId altogether, while the null for totalBetTax is
  // sent.
  const body = {
    hasBetReferral: hasBetReferral ?? false,
    message: message ?? '',
    bets,
    totalBetTax: totalBetTax ?? null,
    correlationId,
  };
  const answer = await fetchChecked(
    async () =>
      ApiGatewayClient.post(
        resolveBetslipEndpoint('v2/bets/transform'),
        JSON.stringify(body),
        buildPlacementHeaders(),
        { timeoutMs: TRANSFORM_TIMEOUT_MS },
      ),
    BetslipReceiptV2Schema,
  );
  const cards = answer.kind === 'ok' ? (answer.data.bets ?? []) : [];
  // By their order they belong to the bets that were sent, so all are right or none.
  return cards.every((card) => typeof card === 'object' && card !== null) ? (cards as BetHistoryCard[]) : [];
}

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** The services name a bet's id differently. */
export const getBetIds = (bets: readonly unknown[]): string[] =>
  bets.flatMap((bet) => {
    // An item may be null, which can't be destructured. Ids that are not text are passed over, and
    // a bet without any adds nothing, so the result can be shorter than the list: { id: "1" },
    // null and { betId: "7" } give "1" and "7". Don't match these ids to bets by position.
    const { id, betId, betSlipId } = (bet ?? {}) as Record<string, unknown>;
    return [id, betId, betSlipId].find(isText) ?? [];
  });

/**
 * Spread over the card, so a key that is present but undefined would wipe out what the card says.
 * That is why the helpers leave keys out conditionally.
 */
type Completion = Partial<BetHistoryCard>;

function completeTaxes(card: BetHistoryCard, bet: PlacementBet): Completion {
  if (card.taxPassthroughs) return {};
  // The singular field is copied to the plural one. Only when the card has neither are the sent
  // taxes written, and then under both names.
  if (card.taxPassthrough) return { taxPassthroughs: card.taxPassthrough as BetHistoryCard['taxPassthroughs'] };
  const sent = bet.taxPassthroughs as BetHistoryCard['taxPassthroughs'];
  return sent?.length ? { taxPassthroughs: sent, taxPassthrough: sent } : {};
}

function completeWagerType(card: BetHistoryCard, bet: PlacementBet): Completion {
  // A 0 in the first field counts as an answer and stops the fallback to the second. A bonus bet
  // token decides the wager type even when there are credits, but the credits are still put on the
  // card.
  const credits = bet.rewardCreditsStakePerLine ?? bet.rewardCreditsPerLine ?? 0;
  const rewardCreditsTotal = card.rewardCreditsTotal ?? (credits > 0 ? credits : undefined);
  const paidBy = bet.freebetTokens?.selectedToken ? 'Bonus Bet' : credits > 0 ? 'Reward Credits' : undefined;
  const wagerType = card.wagerType ?? paidBy;
  return { ...(wagerType && { wagerType }), ...(rewardCreditsTotal !== undefined && { rewardCreditsTotal }) };
}

function completeBoost(card: BetHistoryCard, bet: PlacementBet): Completion {
  const model = getModelOf(bet);
  const bonus = model?.selectedBonus;
  // The bonus must be of the campaign that the bet was sent with; one that is merely selected on
  // the model adds nothing.
  if (card.profitBoost || !model || !bonus?.boostPercentage || bonus.campaignId !== bet.campaignId) return {};
  const potentialReturns = card.potentialReturns == null ? null : Math.round(card.potentialReturns);
  const stake = computeTotalWagerExcludingTax(model.wager, model.numOfLines ?? 1);
  // In cents, like the card's returns, whereas originalPayout is in dollars and excludes the
  // stake: a payout of 20 on a stake of 5 gives 2500. Without a payout or stake, payoutDelta is
  // taken off the boosted returns unconverted, so 3250 less 750 also gives 2500. If neither way
  // works it stays null, and the boost is shown without it.
  let preBoostPotentialReturns: number | null = null;
  if (model.originalPayout && stake > 0) preBoostPotentialReturns = dollarsToCents(model.originalPayout + stake);
  else if (potentialReturns !== null && bonus.payoutDelta != null) {
    preBoostPotentialReturns = potentialReturns - bonus.payoutDelta;
  }
  return {
    profitBoost: {
      boostPercentage: bonus.boostPercentage,
      boostType: bonus.tokenType === 'tiered-profit-boost' ? 'tiered-profit-boost' : 'profit-boost',
      preBoostPotentialReturns,
      potentialReturns,
    },
    ...(preBoostPotentialReturns !== null && { originalPotentialReturns: preBoostPotentialReturns }),
    titleIcon: { type: 'boost', teamName: null, competitionId: null },
  };
}

function completeEvent(
  event: EventMetadata | null | undefined,
  straights: readonly StraightModel[],
): EventMetadata | null | undefined {
  // A home team's name marks the event as complete. Otherwise the first straight with the same
  // event id supplies the names; if its event name can't be split, only a missing sportId is
  // filled in.
  if (!event || event.homeTeamName) return event;
  const straight = straights.find(({ eventId }) => eventId === event.eventId);
  if (!straight) return event;
  const sides = splitEventName(straight.eventName);
  return {
    ...event,
    ...(sides && { homeTeamName: sides.home, awayTeamName: sides.away, eventName: straight.eventName }),
    sportId: event.sportId ?? straight.sportId,
  };
}

function completeEvents(card: BetHistoryCard, straights: readonly StraightModel[]): Completion {
  const { parlayLegs, superParlayLegs } = card;
  // A card without an event of its own borrows that of its first leg. The length is tested because
  // an empty parlayLegs would otherwise hide the superParlayLegs.
  const own = card.eventMetadata ?? (parlayLegs?.length ? parlayLegs : superParlayLegs)?.[0]?.eventMetadata;
  return {
    eventMetadata: completeEvent(own, straights),
    ...(parlayLegs && {
      parlayLegs: parlayLegs.map((leg) => ({ ...leg, eventMetadata: completeEvent(leg.eventMetadata, straights) })),
    }),
  };
}

/** Adds what only the app knows of the bets that it sent. What a card says itself stays. */
export const completeReceiptCards = (
  cards: readonly BetHistoryCard[],
  bets: readonly PlacementBet[],
  straights: readonly StraightModel[],
): BetHistoryCard[] =>
  cards.map((card, index) => {
    // Undefined when there are more cards than bets, as when showReceipt gets no sent bets; such a
    // card has only its events completed.
    const bet = bets[index];
    return {
      ...card,
      ...(bet && { ...completeTaxes(card, bet), ...completeWagerType(card, bet), ...completeBoost(card, bet) }),
      ...completeEvents(card, straights),
    };
  });
