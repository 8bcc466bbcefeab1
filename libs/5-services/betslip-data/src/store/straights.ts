import { removePipes, type MarketMovingLines } from '@varantis/sportsbook-shared/api';
import { lineForSide } from '@varantis/sportsbook-shared/odds';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import { getPriceMove } from '@varantis/ui/sbk/Odds';

import { applyAmountKey, type NumpadInputEvent } from '../math';
import { amountsForKey, amountsForOdds, amountsForStake, amountsForWin, checkMaxWager } from './amounts';
import { betslipStore$ } from './betslipStore';
import { updateBetLegsPriceFromDiffusion } from './legs';
import type { ActiveField, BetslipPrice, StraightModel, Suspension } from './models';

// These operations change `straights` and nothing else. Outside this library use the actions of the
// same names, which also see to the bets that are built from the straights.

const displayName = (name: string | undefined) => removePipes(name).trim();

export function createSelectionModel(input: SelectionInput, addedIndex: number): StraightModel {
  return {
    selectionId: input.selectionId,
    marketId: input.marketId,
    eventId: input.eventId,
    selectionType: input.selectionType,
    odds: input.requestedLinePrice ?? input.odds,
    bettable: true,
    isSuspended: false,
    suspensions: [],
    wager: 0,
    payout: 0,
    userEnteredWagerString: '',
    userEnteredWinString: '',
    // Only with it does a chosen line go out with the bet.
    hasMovingLines: input.hasMovingLines || input.requestedLine != null,
    addedIndex,
    priceChangeDirection: 'none',
    rewardCreditsStakePerLine: 0,
    betWithRewardCreditsAllowed: false,
    eachWay: false,
    line: input.line,
    requestedLine: input.requestedLine,
    requestedLinePrice: input.requestedLinePrice,
    originalPrice: input.requestedLine == null ? undefined : input.odds,
    marketTopicCode: input.marketTopicCode,
    activeField: null,
    hasError: false,
    errorMessage: null,
    cashoutEligible: input.cashoutEligible ?? false,
    marketName: displayName(input.marketName),
    selectionName: displayName(input.selectionName),
    eventName: displayName(input.eventName),
    sportId: input.sportId,
    competitionId: input.competitionId,
    competitionName: input.competitionName,
    addSource: input.addSource,
    addSourceSecondaryTab: input.addSourceSecondaryTab,
    isInPlay: input.isInPlay,
    eventStarted: input.isInPlay ?? null,
    tradedInPlay: null,
    hidePrices: false,
    playerId: input.playerId ?? null,
    description: null,
    bonusButtonModel: null,
    liveScores: null,
    firstDetailCompetitor: null,
    secondDetailCompetitor: null,
    lastLineChanged: null,
    lastOddsChanged: null,
    modelChangeReason: null,
    numOfLines: 1,
    appliedTaxes: null,
    eventStartTime: input.eventStartTime ?? null,
  };
}

export const getStraight = (selectionId: string): StraightModel | undefined =>
  betslipStore$.straights.peek().find((straight) => straight.selectionId === selectionId);

export const hasSelection = (selectionId: string): boolean => getStraight(selectionId) !== undefined;

/** A selection is on the betslip once: an input whose id is there, or earlier in the list, is skipped. */
export function addSelections(inputs: readonly SelectionInput[]): void {
  const before = betslipStore$.straights.peek();
  const straights = [...before];
  for (const input of inputs) {
    if (straights.some(({ selectionId }) => selectionId === input.selectionId)) continue;
    straights.push(createSelectionModel(input, straights.length));
  }
  if (straights.length > before.length) betslipStore$.straights.set(straights);
}

export function remove(selectionIds: readonly string[]): void {
  const before = betslipStore$.straights.peek();
  const straights = before.filter(({ selectionId }) => !selectionIds.includes(selectionId));
  if (straights.length < before.length) betslipStore$.straights.set(straights);
}

export const resetStraights = (): void => betslipStore$.straights.set([]);

/** Replaces one straight by a copy with what `change` returns. An unknown id changes nothing. */
export function patchStraight(
  selectionId: string,
  change: (straight: StraightModel) => Partial<StraightModel> | undefined,
): StraightModel | undefined {
  const { straights } = betslipStore$;
  const current = getStraight(selectionId);
  const changes = current && change(current);
  if (!changes) return undefined;
  const changed = { ...current, ...changes };
  straights.set(straights.peek().map((straight) => (straight === current ? changed : straight)));
  return changed;
}

export const setWagerString = (selectionId: string, text: string): void =>
  void patchStraight(selectionId, (straight) => {
    const { userEnteredWinString, originalPayout, ...amounts } = amountsForStake(straight, text);
    const checked = checkMaxWager(amounts);
    return checked.hasError ? checked : { ...checked, userEnteredWinString, originalPayout };
  });

export const setWinString = (selectionId: string, text: string): void =>
  void patchStraight(selectionId, (straight) => checkMaxWager(amountsForWin(straight, text)));

/** A key on the field that is being edited. */
export const updateWager = (selectionId: string, input: NumpadInputEvent): void =>
  void patchStraight(selectionId, (straight) =>
    straight.activeField === 'toWin'
      ? checkMaxWager(amountsForWin(straight, applyAmountKey(straight.userEnteredWinString, input)))
      : amountsForKey(straight, input),
  );

export const setActiveField = (selectionId: string, activeField: ActiveField | null): void =>
  void patchStraight(selectionId, () => ({ activeField }));

export const setHasMovingLines = (selectionId: string, hasMovingLines: boolean): void =>
  void patchStraight(selectionId, (straight) =>
    straight.hasMovingLines === hasMovingLines ? undefined : { hasMovingLines },
  );

const isTypingWin = ({ activeField }: StraightModel) => activeField === 'toWin';

/** Takes over a price and what follows from it; the stake stays. */
export const pricedAt = (straight: StraightModel, odds: BetslipPrice | undefined): Partial<StraightModel> =>
  amountsForOdds(straight, odds, isTypingWin(straight));

/** The other bets on the selection learn of a new price. */
function handOver(straight: StraightModel | undefined): void {
  if (straight?.odds) updateBetLegsPriceFromDiffusion(straight.selectionId, straight.odds);
}

export const selectAltLine = (selectionId: string, requestedLine: number, price: BetslipPrice): void =>
  handOver(
    patchStraight(selectionId, (straight) => ({
      requestedLine,
      requestedLinePrice: price,
      agreed: undefined,
      originalPrice: straight.originalPrice ?? straight.odds,
      ...withoutSuspension(straight, 'movingLine'),
      ...pricedAt(straight, price),
    })),
  );

function withoutSuspension(straight: StraightModel, suspension: Suspension) {
  const suspensions = straight.suspensions.filter((other) => other !== suspension);
  return { suspensions, isSuspended: suspensions.length > 0 };
}

/** The way back from another line, also from one that the market no longer offers. */
export const resetAltLine = (selectionId: string): void =>
  handOver(
    patchStraight(selectionId, (straight) =>
      straight.requestedLine == null
        ? undefined
        : {
            requestedLine: undefined,
            requestedLinePrice: undefined,
            originalPrice: undefined,
            agreed: undefined,
            ...withoutSuspension(straight, 'movingLine'),
            ...pricedAt(straight, straight.originalPrice ?? straight.odds),
          },
    ),
  );

/** A market lists its lines as the home side's. */
export const formatRawLine = (selectionType: string, line: number): number => lineForSide(selectionType, line);

type LinePrice = NonNullable<MarketMovingLines['linePrices']>[number];

/** The chosen line among the market's, when the market still shows it with prices. */
export function findRequestedLine(
  { selectionType, requestedLine }: StraightModel,
  { linePrices }: MarketMovingLines,
): LinePrice | undefined {
  if (requestedLine == null) return undefined;
  const line = formatRawLine(selectionType, requestedLine);
  return linePrices?.find((price) => price.line === line && price.display !== false && price.selections.length > 0);
}

/**
 * Takes over a market's lines, and the price of the chosen one. When that has gone, the bet is suspended as
 * it is: only the player goes back to the main line, which is another bet.
 */
export function updateMovingLines(selectionId: string, movingLinesData: MarketMovingLines): void {
  handOver(
    patchStraight(selectionId, (straight) => {
      if (straight.requestedLine == null) return { movingLinesData };
      const sides = findRequestedLine(straight, movingLinesData)?.selections;
      const price = (sides?.find(({ selectionType }) => selectionType === straight.selectionType) ?? sides?.[0])?.price;
      if (price) return { movingLinesData, requestedLinePrice: price, ...movedTo(straight, price) };
      const { suspensions } = withoutSuspension(straight, 'movingLine');
      return { movingLinesData, suspensions: [...suspensions, 'movingLine'], isSuspended: true };
    }),
  );
}

/** Takes over a price and, when it differs, remembers the old one and where it went. */
export function movedTo(straight: StraightModel, odds: BetslipPrice): Partial<StraightModel> {
  const direction = getPriceMove(odds, straight.odds);
  const move = direction === 'none' ? undefined : { priceChangeDirection: direction, previousOdds: straight.odds };
  return { ...pricedAt(straight, odds), ...move };
}

export const setRewardCreditsForSelection = (selectionId: string, credits: number): void =>
  void patchStraight(selectionId, () => ({ rewardCreditsStakePerLine: credits }));

export const clearRewardCreditsForSelection = (selectionId: string): void =>
  setRewardCreditsForSelection(selectionId, 0);
