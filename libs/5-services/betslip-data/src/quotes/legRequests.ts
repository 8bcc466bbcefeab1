import { dollarsToCents } from '@varantis/platform';
import { normalizePrice } from '@varantis/ui/sbk/Odds';

import type { BetslipAPILegRequest, FreebetToken, FreebetTokens } from '../api';
import { MIN_REWARD_CREDITS_TO_BET } from '../bonuses/rewardCreditRules';
import type { BetslipPrice, BetslipSegment, ParlayModel, StraightModel } from '../store/models';

/** Per line: cents, or reward credits when these pay. */
export function stakeForModel(
  wagerDollars: number,
  token?: FreebetToken | null,
  rewardCredits?: number | null,
): number {
  if (token) return token.amount;
  return rewardCredits && rewardCredits >= MIN_REWARD_CREDITS_TO_BET ? rewardCredits : dollarsToCents(wagerDollars);
}

export const priceOf = (odds: BetslipPrice | null | undefined) => (odds ? normalizePrice(odds) : undefined);

/** The token that was chosen, as the only one on offer. */
export const buildFreebetTokens = (token: FreebetToken | null | undefined): FreebetTokens | null =>
  token ? { activeTokens: [token], selectedToken: token } : null;

/** What the player put on the selection as a bet of its own, which means nothing to another segment. */
function straightOffer({ selectedToken, selectedBonus, rewardCreditsStakePerLine: credits }: StraightModel) {
  const offer = selectedToken ?? selectedBonus;
  return {
    ...(credits >= MIN_REWARD_CREDITS_TO_BET && { rewardCreditsStakePerLine: credits, rewardCreditsPerLine: credits }),
    ...(selectedToken && { freebetTokenId: selectedToken.id, freebetTokens: buildFreebetTokens(selectedToken) }),
    ...(offer && { campaignId: offer.campaignId, tokenType: offer.tokenType }),
  };
}

export function buildLeg(straight: StraightModel, segment: BetslipSegment = 'straight'): BetslipAPILegRequest {
  const { selectionName, wager, odds, originalPrice, line, requestedLine } = straight;
  const hasRequestedLine = straight.hasMovingLines && requestedLine != null;
  return {
    selectionId: straight.selectionId,
    marketId: straight.marketId,
    eventId: straight.eventId,
    competitionId: straight.competitionId ?? '',
    selectionType: straight.selectionType,
    name: selectionName ? `|${selectionName}|` : '',
    priceType: 'fp',
    related: false,
    stakePerLine: wager > 0 ? dollarsToCents(wager) : 0,
    price: priceOf(odds),
    origPrice: priceOf(originalPrice ?? odds),
    source: 'default',
    section: 'home',
    isMovingLineSliderSelection: hasRequestedLine,
    eachWay: straight.eachWay,
    included: true,
    ...(segment === 'straight' && straightOffer(straight)),
    ...(line != null && { line }),
    ...(hasRequestedLine && { requestedLine, movingLine: true }),
  };
}

/**
 * Once there are parlays, marks the legs that are to count in one of them. Those that the last quote left out
 * are asked for again: their selection may have opened since.
 */
export function setIncludedFieldOnLegRequests(
  legs: BetslipAPILegRequest[],
  parlays: readonly ParlayModel[],
  straights: readonly StraightModel[],
  isSuspendedExcluded: boolean,
): void {
  if (parlays.length === 0) return;
  const inParlays = new Set(parlays.flatMap((parlay) => (parlay.legs ?? []).map(({ selectionId }) => selectionId)));
  const suspended = new Set(straights.filter(({ isSuspended }) => isSuspended).map(({ selectionId }) => selectionId));
  for (const leg of legs) {
    leg.included = inParlays.has(leg.selectionId) && !(isSuspendedExcluded && suspended.has(leg.selectionId));
  }
}
