/*
 * Turns quote results into analytics events about selections that were added to the betslip. An
 * answered quote, priced or refused, is reported once per addition: a non-zero
 * `addition.startedAt` marks an addition as open, and the report sets it back to 0, so that later
 * quotes send nothing until something is added again. A quote that failed leaves the mark as it
 * is. Flex quotes are reported whether or not an addition is open.
 */
import { authState, parseSessionToken } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { millisecondsSince } from '@varantis/platform';

import { fireAddToCart, trackAddToBetslip, trackFlexBetBuilding, trackResponseDiscrepancy } from '../analytics';
import type { FlexParlayResponse } from '../api';
import type { BetBuildingResult } from '../quotes';
import { betslipStore$ } from './betslipStore';
import { validateFlexLegs } from './flex';
import { addition } from './requestQuote';

/**
 * Undefined and empty values drop out, and the first occurrence sets the order: 'x', undefined,
 * 'x' gives just 'x'.
 */
const distinct = (values: readonly (string | undefined)[]) => [...new Set(values.flatMap((value) => value || []))];
const typesOf = (bets: readonly { type?: string | null }[]) => bets.flatMap(({ type }) => type || []);
const getPlayerId = () => parseSessionToken(authState.sessionToken.peek()).externalId ?? '';

/**
 * `selectionIds` and `liveStates` have one entry per straight in the same order, so their indexes
 * match; `eventIds` and `sports` are without duplicates and do not line up with them. `duration`
 * is 0 when no addition is open.
 */
function describeBetslip() {
  const straights = betslipStore$.straights.peek();
  return {
    selectionIds: straights.map(({ selectionId }) => selectionId),
    eventIds: distinct(straights.map(({ eventId }) => eventId)),
    sports: distinct(straights.map(({ sportId }) => sportId)),
    duration: addition.startedAt && millisecondsSince(addition.startedAt),
    playerId: getPlayerId(),
    liveStates: straights.map(({ eventStarted }) => (eventStarted ? 'live' : 'prematch')),
    jurisdiction: getCurrentJurisdiction()?.jurisdictionCode,
    isFromShareABet: straights.some(({ addSource }) => addSource === 'share_a_bet'),
  };
}

export function reportQuote({ response, hasError }: BetBuildingResult): void {
  if (addition.startedAt === 0 || betslipStore$.straights.peek().length === 0) return;
  const { straights, parlays, roundRobins, errors, correlationId } = response;
  const reasons = [
    ...parlays.flatMap((parlay) => parlay.errors ?? []).map(({ details }) => details?.message),
    ...(errors ?? []).map(({ message }) => message),
  ];
  // Only an explicit false refuses: a parlay whose `bettable` is undefined does not turn the
  // result into a failure.
  const isRefused = hasError || parlays.some(({ bettable }) => bettable === false);
  if (!hasError) fireAddToCart();
  trackAddToBetslip({
    ...describeBetslip(),
    result: isRefused ? 'Failed-BusinessRules' : 'Success',
    correlationId: correlationId ?? undefined,
    updateReason: 'addBet',
    failureReason: reasons.filter(Boolean).join(', ') || undefined,
    straightTypes: typesOf(straights),
    parlayTypes: typesOf(parlays),
    roundRobinTypes: typesOf(roundRobins),
  });
  // Comes last because `describeBetslip` reads the start for `duration`.
  addition.startedAt = 0;
}

/** The addition stays to be reported: the next quote may succeed. */
export function reportFailedQuote(failureReason: string): void {
  if (betslipStore$.straights.peek().length === 0) return;
  trackAddToBetslip({ ...describeBetslip(), result: 'Failed-UnexpectedError', failureReason });
}

export function reportFlexQuote({ bettable, legs, betLegs }: FlexParlayResponse, correlationId?: string | null): void {
  const { selectionIds } = describeBetslip();
  // A discrepancy is an extra event; the quote itself is tracked either way.
  const errorType = validateFlexLegs(legs, selectionIds);
  if (errorType) trackResponseDiscrepancy({ errorType, selectionCount: selectionIds.length });
  trackFlexBetBuilding({
    isBettable: bettable,
    legCount: betLegs.length,
    playerId: getPlayerId(),
    correlationId: correlationId ?? undefined,
    isLive: betslipStore$.straights.peek().some(({ eventStarted }) => eventStarted),
  });
}
