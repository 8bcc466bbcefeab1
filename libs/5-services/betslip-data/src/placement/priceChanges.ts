import {
  americanToDecimalOdds,
  fractionToDecimal,
  getDecimalOdds,
  normalizePrice,
  type Odds,
} from '@varantis/ui/sbk/Odds';

import type { PlacementBet, PlacementError, PlacementRequest } from '../api';
import { betslipStore$, type OddsPreference } from '../store/betslipStore';
import type { BetslipPrice, ModelChangeReason, PriceChangeDirection, StraightModel } from '../store/models';
import { computeModelChangeReason } from '../store/merge/straights';
import { isSuperParlay, parlayPricedAt, patchParlay } from '../store/parlays';
import { patchStraight, pricedAt } from '../store/straights';

// A bet is refused when its price or line has moved. The refusal says where they stand now.

type NewValue = NonNullable<NonNullable<PlacementError['details']>['newValue']>;

export interface PriceChanges {
  hasOddsChange: boolean;
  hasLineChange: boolean;
}

/** One notation is enough. Without any it names no price, and 0 would show as even odds. */
function newValueToBetslipPrice({ americanOdds, f, d }: NewValue): BetslipPrice | undefined {
  const american = Number.parseInt(americanOdds ?? '', 10);
  const decimal = d || (Number.isFinite(american) ? americanToDecimalOdds(american) : fractionToDecimal(f ?? ''));
  if (!decimal) return undefined;
  return {
    american: americanOdds ?? undefined,
    decimal,
    fractional: f ?? undefined,
    f: f ?? undefined,
    d: decimal,
    a: Number.isFinite(american) ? american : undefined,
  };
}

/** "up" pays more. */
function getPriceDirection(price: Odds | null | undefined, before: Odds | null | undefined): PriceChangeDirection {
  const difference = getDecimalOdds(price) - getDecimalOdds(before);
  if (difference === 0) return 'none';
  return difference > 0 ? 'up' : 'down';
}

interface Change {
  price?: BetslipPrice;
  line?: number;
}

function readChange({ details }: PlacementError): Change {
  const line = details?.line == null ? Number.NaN : Number.parseFloat(String(details.line));
  const price = details?.newValue ? newValueToBetslipPrice(details.newValue) : undefined;
  return {
    ...(price && { price }),
    ...(Number.isFinite(line) && { line }),
  };
}

export const hasChange = (error: PlacementError): boolean => Object.keys(readChange(error)).length > 0;

/** "/bets/1" is a whole bet, "/bets/0/betLegs/2" a group of a super parlay. */
function readPointer({ pointer }: PlacementError): { bet: number; betLeg?: number } | undefined {
  const [, bet, betLeg] = /bets\/(\d+)(?:\/betLegs\/(\d+))?$/.exec(pointer ?? '') ?? [];
  return bet === undefined
    ? undefined
    : { bet: Number(bet), betLeg: betLeg === undefined ? undefined : Number(betLeg) };
}

function changeStraight(straight: StraightModel, { price, line }: Change): Partial<StraightModel> {
  const kinds = [...(price ? ['odds' as const] : []), ...(line === undefined ? [] : ['line' as const])];
  return {
    ...(price && {
      ...pricedAt(straight, price),
      previousOdds: straight.odds,
      priceChangeDirection: getPriceDirection(price, straight.odds),
      // It is the price of the line that was asked for.
      ...(straight.requestedLine != null && { requestedLinePrice: price }),
      hasError: false,
      errorMessage: null,
    }),
    ...(line !== undefined && { line }),
    modelChangeReason: kinds.reduce(computeModelChangeReason, straight.modelChangeReason),
  };
}

/**
 * Writes the new prices and lines into the betslip. `sentIds` are the ids of the parlays in the order of the bets
 * that were sent, which is what a refusal counts by; other bets leave a gap.
 */
export function handlePriceAndLineChanges(
  errors: readonly PlacementError[],
  sentIds: readonly (string | undefined)[],
): PriceChanges {
  const bySelection = new Map<string, Change>();
  const byParlay = new Map<number, BetslipPrice>();
  const byBetLeg = new Map<number, BetslipPrice>();
  const changes = { hasOddsChange: false, hasLineChange: false };

  for (const error of errors) {
    const change = readChange(error);
    if (change.price) changes.hasOddsChange = true;
    if (change.line !== undefined) changes.hasLineChange = true;
    if (error.selectionId) {
      bySelection.set(error.selectionId, { ...bySelection.get(error.selectionId), ...change });
    } else if (!error.marketId && !error.eventId && change.price) {
      const target = readPointer(error);
      if (target?.betLeg !== undefined) byBetLeg.set(target.betLeg, change.price);
      else if (target) byParlay.set(target.bet, change.price);
    }
  }

  for (const [selectionId, change] of bySelection) {
    patchStraight(selectionId, (straight) => changeStraight(straight, change));
  }
  for (const [bet, price] of byParlay) {
    patchParlay(sentIds[bet] ?? '', (parlay) => parlayPricedAt(parlay, price));
  }
  const superParlay = betslipStore$.parlays.peek().find(isSuperParlay);
  if (superParlay && byBetLeg.size > 0) {
    patchParlay(superParlay.id, ({ betLegs }) => ({
      betLegs: betLegs?.map((betLeg, index) => {
        const price = betLeg.type === 'leg-group' ? byBetLeg.get(index) : undefined;
        return price ? { ...betLeg, price: price as typeof betLeg.price } : betLeg;
      }),
    }));
  }
  return changes;
}

function isAbout(error: PlacementError, bet: number, betLeg?: number): boolean {
  const target = error.selectionId ? undefined : readPointer(error);
  return target?.bet === bet && target.betLeg === betLeg;
}

function getSentPrice(error: PlacementError, bets: readonly PlacementBet[]): Odds | null | undefined {
  if (error.selectionId)
    return bets.flatMap(({ legs }) => legs).find(({ selectionId }) => selectionId === error.selectionId)?.price;
  const { bet = -1, betLeg } = readPointer(error) ?? {};
  return betLeg === undefined ? bets[bet]?.price : bets[bet]?.betLegs?.[betLeg]?.price;
}

/** Where the prices went, seen from those that were sent. One that fell counts more than any that rose. */
export function getDirection(errors: readonly PlacementError[], { bets }: PlacementRequest): PriceChangeDirection {
  const moves = errors.flatMap((error) => {
    const { price } = readChange(error);
    if (!price) return [];
    const sent = getSentPrice(error, bets);
    // Nobody has agreed to a price that can't be compared.
    return sent ? getPriceDirection(price, sent) : 'down';
  });
  if (moves.includes('down')) return 'down';
  return moves.includes('up') ? 'up' : 'none';
}

/** The same bets at the new prices. Stakes and lines stay as the player saw them. */
export function withNewPrices(bets: readonly PlacementBet[], errors: readonly PlacementError[]): PlacementBet[] {
  const priceOf = (matches: (error: PlacementError) => boolean) => {
    const price = errors
      .filter(matches)
      .map(readChange)
      .findLast((change) => change.price)?.price;
    return price && { price: normalizePrice(price) };
  };
  return bets.map((bet, index) => ({
    ...bet,
    ...priceOf((error) => isAbout(error, index)),
    betLegs: bet.betLegs?.map((betLeg, position) => ({
      ...betLeg,
      ...priceOf((error) => isAbout(error, index, position)),
    })),
    legs: bet.legs.map((leg) => ({ ...leg, ...priceOf(({ selectionId }) => selectionId === leg.selectionId) })),
  }));
}

/** What the player is asked to accept. Nothing when their preference covers it. */
export function deriveAutoAcceptState(
  { hasOddsChange, hasLineChange }: PriceChanges,
  preference: OddsPreference,
  direction: PriceChangeDirection,
): ModelChangeReason | null {
  if (preference === 'acceptAll') return null;
  if (preference === 'acceptAllLongerOdds' && !hasLineChange && direction === 'up') return null;
  if (hasOddsChange) return hasLineChange ? 'lineAndOddsChanged' : 'oddsChanged';
  return hasLineChange ? 'lineChange' : null;
}

/** The receipt then asks the player to choose what to do about changed odds. */
export const shouldReceiptShowRoadblock = (state: ModelChangeReason | null, preference: OddsPreference): boolean =>
  state === 'oddsChanged' && preference === 'notYetSelected';
