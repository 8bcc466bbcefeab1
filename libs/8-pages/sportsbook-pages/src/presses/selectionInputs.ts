/*
 * Turns a pressed button or a quick pick's leg into the input that the betslip takes. Buttons are
 * resolved through the maps of their market group and legs through the events of their quick pick;
 * both then share one description of selection, market and event. The standard path adds the price
 * and line on show, while the slider path keeps the main line and puts a moved one beside it as
 * the requested line. When a record is missing, the result is undefined after a console error, and
 * callers must then leave that selection out.
 */
import { isObservable } from '@varantis/state';
import type {
  AnyPrice,
  EventSummary,
  Market,
  MarketMovingLines,
  Price,
  QuickPickEvent,
  Selection,
  SportsbookMaps,
} from '@varantis/sportsbook-shared/api';
import type { LiveSelectionValue } from '@varantis/sportsbook-shared/markets';
import { formatHandicap, lineForSide } from '@varantis/sportsbook-shared/odds';
import { splitButtonId, type SelectionInput } from '@varantis/sportsbook-shared/selections';
import type { SelectionRecord } from '@varantis/ui/sbk/MarketData';

/** What a press delivers of its button. */
export type PressedButton = Pick<SelectionRecord, 'id' | 'line' | 'sync'>;

export type SelectionInputBuilder = (button: PressedButton, maps: SportsbookMaps) => SelectionInput | undefined;

export interface PressedLeg {
  eventId?: string | null;
  marketId?: string | null;
  selectionId?: string | null;
}

/**
 * Returns undefined so that a caller can report and give up in one statement.
 */
function reportMissing(what: string, selectionId: string | null | undefined): undefined {
  console.error(`Unable to add to slip. Missing ${what} for selection id: ${selectionId}`);
}

/**
 * No price gives undefined rather than an empty object, so that `??` can fall back to another
 * price. `decimal` repeats `d`, or is 0 without it.
 */
const shortPrice = (price: Price | null | undefined): AnyPrice | undefined =>
  price ? { a: price.a, d: price.d, f: price.f, decimal: price.d ?? 0 } : undefined;

/** "PICK" and the empty text are no lines. */
function lineNumber(line: string | number | null | undefined): number | undefined {
  const number = formatHandicap(line);
  return Number.isFinite(number) ? number : undefined;
}

/**
 * Codes may be numbers or text; the betslip gets text, and a value of any other type is dropped.
 */
const idOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined);

/**
 * Leaves out odds and line, which buttons and legs obtain in different ways. The price is omitted
 * from the parameter type because a leg's price has other field names.
 */
function describe(
  selection: Omit<Selection, 'price'>,
  market: Omit<Market, 'selections'>,
  event: Omit<EventSummary, 'markets'>,
): SelectionInput {
  return {
    selectionId: selection.id,
    marketId: market.id,
    eventId: event.id,
    selectionType: selection.type ?? '',
    hasMovingLines: market.hasMovingLines ?? false,
    marketTopicCode: idOf(market.metadata?.marketCode),
    marketName: market.name,
    selectionName: selection.name,
    eventName: event.name,
    sportId: event.sportId,
    competitionId: event.competitionId,
    competitionName: event.competitionName,
    cashoutEligible: market.cashoutAvailable ?? false,
  };
}

/** The records behind a button, and the input as far as it doesn't depend on the button's line. */
function lookUp(button: PressedButton, { selectionMap, marketMap, eventMap }: SportsbookMaps) {
  // A slider button's id also holds a position, so the maps must be asked with the selection's
  // part alone.
  const { selectionId } = splitButtonId(button.id);
  const selection = selectionMap[selectionId];
  const market = marketMap[selection?.marketId ?? ''];
  const event = eventMap[selection?.eventId ?? ''];
  if (!selection || !market || !event) return { selectionId, selection, found: undefined };
  const input: SelectionInput = {
    ...describe(selection, market, event),
    odds: shortPrice(selection.price),
    eventStartTime: event.startTime ?? undefined,
    isInPlay: event.started ?? undefined,
    playerId: idOf(market.metadata?.playerId),
  };
  // The selection is returned in both cases, so that a caller can tell a missing selection from a
  // missing market or event.
  return { selectionId, selection, found: { selection, market, input } };
}

/** Takes the price and line that the button shows: the pushed ones before the page's. */
export const transformStandardToSelectionInput: SelectionInputBuilder = (button, maps) => {
  const { selectionId, found } = lookUp(button, maps);
  if (!found) return reportMissing('selection/market/event', selectionId);
  // `peek` reads the pushed values once, without subscribing. Price and line fall back separately:
  // a push with a price alone keeps the button's line.
  const live = isObservable(button.sync) ? (button.sync.peek() as Partial<LiveSelectionValue> | undefined) : undefined;
  return {
    ...found.input,
    odds: shortPrice(live?.price) ?? found.input.odds,
    line: lineNumber(live?.line ?? button.line),
  };
};

interface MovingLineData {
  /** The pressed line is not the main one. */
  isMovingLineSliderSelection: boolean;
  movingLines?: MarketMovingLines;
  /** Both only for a moved line that has a price. */
  requestedLine?: number;
  price?: Price;
}

function addMovingLineData({
  fullSelection,
  fullMarket: { movingLines },
  line,
  selectedLine,
}: {
  fullSelection: Pick<Selection, 'type'>;
  fullMarket: Pick<Market, 'movingLines'>;
  /** The market's main line, which is the home side's. */
  line: number | null | undefined;
  /** As on the button, in the selection's own terms. */
  selectedLine: PressedButton['line'];
}): MovingLineData {
  const type = fullSelection.type ?? '';
  const requestedLine = lineNumber(selectedLine);
  // Moving lines are listed in the home side's terms, so the button's line is converted first.
  // With a main line of -3.5, the away button "+2.5" becomes -2.5, which differs and is therefore
  // moved; "+3.5" becomes -3.5 and is not.
  const marketLine = requestedLine === undefined ? undefined : lineForSide(type, requestedLine);
  const isMoved = marketLine === undefined || marketLine !== lineNumber(line);
  // The entry's line may be text, hence `Number`. Each entry prices both sides, so the selection's
  // type picks the right one.
  const price = movingLines?.linePrices
    ?.find((entry) => Number(entry.line) === marketLine)
    ?.selections?.find(({ selectionType }) => selectionType === type)?.price;
  return {
    isMovingLineSliderSelection: isMoved,
    ...(movingLines && { movingLines }),
    ...(isMoved && price && { requestedLine, price }),
  };
}

export const transformMovingLineToSelectionInput: SelectionInputBuilder = (button, maps) => {
  const { selectionId, selection: known, found } = lookUp(button, maps);
  if (!found) return reportMissing(known ? 'selection/market/event' : 'selection', selectionId);
  const { selection, market } = found;
  const mainLine = lineNumber(market.line);
  // The betslip holds every line in the selection's own terms, the main one too.
  const line = mainLine === undefined ? undefined : lineForSide(selection.type, mainLine);
  // Set to true whatever the market says, since the press came from a slider.
  const input = { ...found.input, hasMovingLines: true, line };

  const moved = addMovingLineData({
    fullSelection: selection,
    fullMarket: market,
    line: mainLine,
    selectedLine: button.line,
  });
  // On the main line the input carries no requested line. A later press of it therefore removes
  // the selection instead of replacing it.
  if (!moved.isMovingLineSliderSelection) return input;
  return {
    ...input,
    requestedLine: lineNumber(button.line),
    requestedLinePrice: shortPrice(moved.price ?? selection.price),
  };
};

/** A leg comes without its line, which the betslip learns when it is priced. */
export function transformSingleEventLegToSelectionInput(
  leg: PressedLeg,
  events: readonly QuickPickEvent[] | undefined,
): SelectionInput | undefined {
  const event = events?.find(({ id }) => id === leg.eventId);
  const market = event?.markets?.find(({ id }) => id === leg.marketId);
  const selection = market?.selections?.find(({ id }) => id === leg.selectionId);
  // Covers a selection that wasn't found as well as one without a decimal price; a price of 0
  // would pass. The quick pick compares the number of inputs with its legs to notice the gap.
  if (!event || !market || selection?.price?.decimal == null)
    return reportMissing('selection/market/event', leg.selectionId);
  const { decimal, fractional, american } = selection.price;
  return { ...describe(selection, market, event), odds: { decimal, fractional, american } };
}
