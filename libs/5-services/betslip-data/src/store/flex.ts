import { getDecimalOdds, normalizePrice, type Odds } from '@varantis/ui/sbk/Odds';

import type { FlexParlayResponse, FlexPriceBand } from '../api';
import { penniesToDollars, roundToCents } from '../math';
import { betslipStore$ } from './betslipStore';
import { mapTaxInfo } from './merge/taxes';
import type { BetLeg, BetslipPrice, FlexState, ParlayModel } from './models';
import { parlayPricedAt, patchParlay } from './parlays';

/** A parlay as it is without flex, to come back to. */
type PreFlexSnapshot = Pick<
  ParlayModel,
  'odds' | 'errors' | 'bettable' | 'betLegs' | 'appliedTaxes' | 'parlayStatus' | 'isSuspended'
> & { legIncludedStates: Map<string, boolean> };

/** By parlay id. */
const ordinaryParlays = new Map<string, PreFlexSnapshot>();

export const clearFlexCaches = (): void => ordinaryParlays.clear();

/** Also after each quote, which comes with a new ordinary parlay. */
function rememberOrdinary(parlay: ParlayModel): void {
  const { odds, errors, bettable, betLegs, appliedTaxes, parlayStatus, isSuspended } = parlay;
  const legIncludedStates = new Map(parlay.legs?.map(({ selectionId, included }) => [selectionId, included]));
  ordinaryParlays.set(parlay.id, {
    odds,
    errors,
    bettable,
    betLegs,
    appliedTaxes,
    parlayStatus,
    isSuspended,
    legIncludedStates,
  });
}

const sameRefs = (one: readonly string[], other: readonly string[]) =>
  one.length === other.length && one.every((ref, index) => ref === other[index]);

/** Flex may include other selections of an event than the ordinary parlay, which then form a group. */
function regroup(betLeg: BetLeg, flexLegs: FlexState['legs']): BetLeg {
  const candidates = betLeg.type === 'standard' ? flexLegs.filter(({ included }) => included) : flexLegs;
  const eventId = candidates.find(({ selectionId }) => betLeg.legRefs.includes(selectionId))?.eventId;
  if (eventId === undefined) return betLeg;
  const legRefs = candidates.filter((leg) => leg.eventId === eventId).map(({ selectionId }) => selectionId);
  if (sameRefs(legRefs, betLeg.legRefs)) return betLeg;
  return { ...betLeg, legRefs, type: legRefs.length > 1 ? 'leg-group' : betLeg.type };
}

function flexLegsOf(parlay: ParlayModel, flexLegs: FlexState['legs']): Pick<ParlayModel, 'legs' | 'betLegs'> {
  const included = new Map(flexLegs.map((leg) => [leg.selectionId, leg.included]));
  const betLegs = ordinaryParlays.get(parlay.id)?.betLegs ?? parlay.betLegs;
  return {
    legs: parlay.legs?.map((leg) => ({ ...leg, included: included.get(leg.selectionId) ?? leg.included })),
    betLegs: betLegs?.map((betLeg) => regroup(betLeg, flexLegs)),
  };
}

/** Why flex is not on offer for these selections. */
export function flexRefusal({ bettable, errors }: Pick<FlexState, 'bettable' | 'errors'>): string | null {
  const error = errors?.[0];
  return error?.message ?? error?.details?.message ?? (bettable ? null : 'Not enough selections for a Flex Parlay');
}

/** The parlay as the flex bet that its record describes. */
function asFlexBet(parlay: ParlayModel, flex: FlexState): Partial<ParlayModel> {
  const error = flex.errors?.[0];
  const isRefused = !flex.bettable || error?.errorStatus === 'ERROR';
  return {
    ...parlayPricedAt(parlay, flex.price ?? undefined),
    flex: { ...flex, enabled: true },
    bettable: flex.bettable,
    errors: flex.errors,
    appliedTaxes: flex.tax,
    parlayStatus: error?.parlayStatus ?? undefined,
    hasError: isRefused,
    errorMessage: flexRefusal(flex),
    errorStatus: isRefused ? 'ERROR' : undefined,
    ...flexLegsOf(parlay, flex.legs),
  };
}

/** The ordinary parlay again, with the stake as it is now. */
function asOrdinaryBet(parlay: ParlayModel): Partial<ParlayModel> {
  const ordinary = ordinaryParlays.get(parlay.id);
  if (!ordinary) return {};
  const { legIncludedStates, odds, ...state } = ordinary;
  return {
    ...parlayPricedAt(parlay, odds),
    ...state,
    hasError: false,
    errorMessage: null,
    errorStatus: undefined,
    legs: parlay.legs?.map((leg) => ({
      ...leg,
      included: legIncludedStates.get(leg.selectionId) ?? leg.included,
    })),
  };
}

export const toggleFlex = (parlayId: string): void =>
  void patchParlay(parlayId, (parlay) => {
    const { flex } = parlay;
    if (!flex) return undefined;
    if (flex.enabled) return { ...asOrdinaryBet(parlay), flex: { ...flex, enabled: false } };
    rememberOrdinary(parlay);
    return asFlexBet(parlay, flex);
  });

/** A parlay without an offer for flex is an ordinary one. */
export const removeFlex = (parlayId: string): void => {
  patchParlay(parlayId, (parlay) => ({ ...(parlay.flex?.enabled ? asOrdinaryBet(parlay) : {}), flex: null }));
  ordinaryParlays.delete(parlayId);
};

/** Returns the parlay as it was with flex. */
export function removeFlexIfActive(): ParlayModel | undefined {
  const parlay = betslipStore$.parlays.peek().find(({ flex }) => flex);
  if (parlay) removeFlex(parlay.id);
  return parlay;
}

const priceOf = (price: Odds | null | undefined) => (price ? normalizePrice(price) : null);

const paying = (bands: readonly FlexPriceBand[]) => bands.filter(({ potentialReturns }) => potentialReturns > 0);

const mostWinLegs = (bands: readonly FlexPriceBand[]) =>
  bands.reduce<FlexPriceBand | undefined>(
    (most, band) => (most && most.winLegs >= band.winLegs ? most : band),
    undefined,
  );

/** The record with its slider at an existing position. */
function atPosition(flex: FlexState, index: number): FlexState {
  const option = flex.payoutSliderOptions[index];
  if (!option) return flex;
  const bands = paying(option.prices);
  const [first, ...others] = flex.betLegs;
  return {
    ...flex,
    selectedSliderIndex: index,
    bands,
    price: priceOf(option.price ?? mostWinLegs(bands)?.price) ?? flex.price,
    betLegs: first
      ? [{ ...first, selectedSliderPosition: option.sliderPositionKey, prices: option.prices }, ...others]
      : [],
  };
}

export const setFlexSliderPosition = (parlayId: string, requested: number): void =>
  void patchParlay(parlayId, (parlay) => {
    const { flex } = parlay;
    if (!flex?.payoutSliderOptions.length || Number.isNaN(requested)) return undefined;
    const index = Math.min(Math.max(requested, 0), flex.payoutSliderOptions.length - 1);
    if (index === flex.selectedSliderIndex) return undefined;
    const moved = atPosition(flex, index);
    // A slider may be tried out before flex is switched on: the ordinary parlay keeps its price.
    return flex.enabled ? { ...parlayPricedAt(parlay, moved.price ?? undefined), flex: moved } : { flex: moved };
  });

const MIDDLE = /equal|balanced/i;

function getDefaultPosition(options: FlexState['payoutSliderOptions'], middleMark?: string | null): number {
  const marked = options.findIndex(({ sliderPositionKey }) => sliderPositionKey === middleMark);
  if (marked >= 0) return marked;
  const named = options.findIndex(({ sliderPositionKey }) => MIDDLE.test(sliderPositionKey));
  return named >= 0 ? named : Math.floor(options.length / 2);
}

export function resetFlexSliderToDefault(parlayId: string): void {
  const options = betslipStore$.parlays.peek().find(({ id }) => id === parlayId)?.flex?.payoutSliderOptions;
  if (options) setFlexSliderPosition(parlayId, getDefaultPosition(options));
}

export function validateFlexLegs(
  legs: readonly { selectionId: string }[],
  selectionIds: readonly string[],
): 'leg_count_mismatch' | 'selection_mismatch' | undefined {
  if (legs.length !== selectionIds.length) return 'leg_count_mismatch';
  return legs.every(({ selectionId }) => selectionIds.includes(selectionId)) ? undefined : 'selection_mismatch';
}

/** A flex quote names its parlay or, failing that, covers the same selections. */
const findFlexParlay = (quote: FlexParlayResponse): ParlayModel | undefined => {
  const parlays = betslipStore$.parlays.peek();
  return (
    parlays.find(({ id }) => id === quote.id) ??
    parlays.find(({ legs }) => !validateFlexLegs(quote.legs, legs?.map(({ selectionId }) => selectionId) ?? []))
  );
};

function toFlexState(quote: FlexParlayResponse, previous: FlexState | null | undefined): FlexState {
  const [first] = quote.betLegs;
  const payoutSliderOptions = first?.payoutSliderOptions ?? [];
  const positionOf = (key: string | null | undefined) =>
    payoutSliderOptions.findIndex(({ sliderPositionKey }) => sliderPositionKey === key);
  const chosen =
    previous?.payoutSliderOptions[previous.selectedSliderIndex]?.sliderPositionKey ?? previous?.lastPositionKey;
  const middle = positionOf(first?.sliderMiddleMark);
  const position = [chosen, first?.selectedSliderPosition].map(positionOf).find((index) => index >= 0);
  return atPosition(
    {
      enabled: previous?.enabled ?? false,
      price: priceOf(quote.price),
      bettable: quote.bettable,
      errors: quote.errors ?? null,
      tax: mapTaxInfo(undefined, quote.betTax, quote.taxPassthroughs),
      legs: quote.legs,
      betLegs: quote.betLegs.map((betLeg) => ({ ...betLeg, prices: betLeg.prices ?? [] })),
      payoutSliderOptions,
      selectedSliderIndex: 0,
      lastPositionKey: chosen,
      defaultSliderIndex: middle >= 0 ? middle : undefined,
      bands: paying(first?.prices ?? []),
      externalBetType: quote.externalBetType ?? undefined,
      availableBonuses: quote.availableBonuses,
      freebetTokens: quote.freebetTokens,
    },
    position ?? getDefaultPosition(payoutSliderOptions, first?.sliderMiddleMark),
  );
}

/**
 * Takes a flex quote into its parlay, which the same response has just renewed. The player's position of
 * the slider stays. Selections that came as a flex bet switch flex on with their first quote.
 */
export function onReceivedFlex(quote: FlexParlayResponse, correlationId: string | null): void {
  const parlay = findFlexParlay(quote);
  if (!parlay) return;
  patchParlay(parlay.id, (current) => {
    const flex = { ...toFlexState(quote, current.flex), correlationId: correlationId ?? undefined };
    if (!flex.enabled && !betslipStore$.pendingFlexAutoEnable.peek()) return { flex };
    rememberOrdinary(current);
    return asFlexBet(current, flex);
  });
  betslipStore$.pendingFlexAutoEnable.set(false);
}

/**
 * After a quote without flex. What the player has made a flex bet stays one, and can't be placed until the offer is
 * back or they switch it off: as an ordinary parlay it would lose with its first leg.
 */
export function refuseFlex({ id, flex: former }: ParlayModel): void {
  if (!former?.enabled) return;
  const errors = [{ errorStatus: 'ERROR' as const, message: 'Flex Parlay isn’t available for these selections.' }];
  patchParlay(id, (current) => {
    rememberOrdinary(current);
    // The next request asks for these groups again: with a leg that has gone, the offer might never come back.
    const isLeg = (ref: string) => current.legs?.some(({ selectionId }) => selectionId === ref) ?? true;
    const betLegs = former.betLegs.map((betLeg) => ({
      ...betLeg,
      legRefs: betLeg.legRefs.filter(isLeg),
      prices: [],
      payoutSliderOptions: [],
    }));
    return asFlexBet(current, toFlexState({ bettable: false, errors, legs: [], betLegs }, former));
  });
}

/** In dollars. A free bet's stake is not paid out. */
export function calculateBandPayout(
  { price }: { price?: BetslipPrice | null },
  stakeCents: number,
  isFreebet = false,
): number {
  const stake = penniesToDollars(stakeCents);
  const returns = getDecimalOdds(price) * stake;
  return roundToCents(isFreebet ? Math.max(0, returns - stake) : returns);
}

/** A 32-bit fingerprint of a quote: whether there is something new to show. */
export function computeFlexHash(
  price: Odds | null | undefined,
  stakeCents: number,
  bands: readonly Pick<FlexPriceBand, 'price' | 'potentialReturns' | 'winLegs'>[],
  legs: readonly FlexState['legs'][number][],
): number {
  const inTenThousandths = (value: Odds | null | undefined) => Math.round(getDecimalOdds(value) * 10000);
  const codesOf = (text: string) => text.split('').map((unit) => unit.charCodeAt(0));
  const values = [
    inTenThousandths(price),
    stakeCents,
    ...bands.flatMap((band) => [band.potentialReturns, band.winLegs, inTenThousandths(band.price)]),
    ...legs.flatMap((leg) => [...codesOf(leg.selectionId + leg.eventId + leg.marketId), Number(leg.included)]),
  ];
  return values
    .flatMap((value) => [value & 0xffff, value >>> 16])
    .reduce((hash, half) => Math.imul(hash ^ half, 16777619) >>> 0, 2166136261);
}

export const resolveFlexDisplayWager = (...amounts: number[]): number => amounts.find((amount) => amount > 0) ?? 0;

export const shouldFlexBeEnabled = (choice: boolean | undefined, value: number, previous: number): boolean =>
  choice ?? (value > 0 && value !== previous);
