import { dollarsToCents } from '@varantis/platform';

import type { BetslipAPILegRequest, FreebetToken, FreebetTokens } from '../api';
import type { BetslipPrice, BetslipSegment, ParlayModel, StraightModel } from '../store/models';

/** Fewer reward credits are no stake. */
export const MIN_REWARDS_BALANCE = 100;

/** Per line: cents, or reward credits when these pay. */
export function stakeForModel(
  wagerDollars: number,
  token?: FreebetToken | null,
  rewardCredits?: number | null,
): number {
  if (token) return token.amount;
  return rewardCredits && rewardCredits >= MIN_REWARDS_BALANCE ? rewardCredits : dollarsToCents(wagerDollars);
}

const formatAmericanOdds = (american: number): string => (american > 0 ? `+${american}` : String(american));

/** Pages and pushes hand over short keys, earlier quotes long ones. The back-end gets both. */
export function normalizePrice(price: BetslipPrice | null | undefined): BetslipAPILegRequest['price'] {
  if (!price) return undefined;
  const american = Number.parseInt(String(price.a ?? price.american), 10);
  const a = Number.isNaN(american) ? undefined : american;
  const decimal = price.decimal ?? price.d ?? 0;
  const fractional = price.fractional ?? price.f;
  return {
    ...price,
    decimal,
    american: price.american ?? (a === undefined ? undefined : formatAmericanOdds(a)),
    fractional,
    d: price.d ?? decimal,
    a,
    f: price.f ?? fractional,
  };
}

/** The token that was chosen, as the only one on offer. */
export const buildFreebetTokens = (token: FreebetToken | null | undefined): FreebetTokens | null =>
  token ? { activeTokens: [token], selectedToken: token } : null;

/** What the player put on the selection as a bet of its own, which means nothing to another segment. */
function straightOffer({ selectedToken, selectedBonus, rewardCreditsStakePerLine: credits }: StraightModel) {
  const offer = selectedToken ?? selectedBonus;
  return {
    ...(credits >= MIN_REWARDS_BALANCE && { rewardCreditsStakePerLine: credits, rewardCreditsPerLine: credits }),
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
    price: normalizePrice(odds),
    origPrice: normalizePrice(originalPrice ?? odds),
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

/** Once there are parlays, marks the legs that count in one of them. */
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
