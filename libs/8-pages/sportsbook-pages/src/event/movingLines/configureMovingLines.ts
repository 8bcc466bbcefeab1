/*
 * Turns the display rows of a slider market into records to draw, each with one button per
 * displayed line. Rows are filtered first and numbered after. For each button the market is copied
 * as if that line were its main one, so that the shared helpers for option text and closed
 * selections work on it as on a plain market. When the moving lines are off or empty, the row's
 * own entries are returned instead, all disabled.
 */
import {
  removePipes,
  type EventSummary,
  type Market,
  type MarketDisplayRow,
  type MarketMovingLines,
  type OddsType,
  type SportsbookMaps,
} from '@varantis/sportsbook-shared/api';
import { getCompetitionType } from '@varantis/sportsbook-shared/markets';
import { isSelectionClosed, renderOptionText } from '@varantis/sportsbook-shared/odds';
import { SLIDER_SELECTION_ID_DELIMETER } from '@varantis/sportsbook-shared/selections';
import type { MarketRecord, SelectionRecord } from '@varantis/ui/sbk/MarketData';
import { INVALID_ODDS } from '@varantis/ui/sbk/Odds';

type LinePrice = NonNullable<MarketMovingLines['linePrices']>[number];

/** A button's position counts among these. */
export const displayedLines = (market: Market | undefined): LinePrice[] =>
  market?.movingLines?.linePrices?.filter(({ display }) => display === true) ?? [];

/** The market as it would be if this were its line. */
function marketAtLine(market: Market, { line, selections: prices }: LinePrice): Market {
  // The main line keeps the market's own selections, so a price listed for the same line is
  // ignored: with the market at -3.5 and -110, a listed 999 is not shown.
  if (market.line === line) return market;
  const selections = market.selections?.map((selection) => {
    const listed = prices?.find(({ selectionType }) => selectionType === selection.type);
    // A listed side without a price gets null, because keeping the old one would show the main
    // line's price at another line.
    return listed ? { ...selection, price: listed.price ?? null } : selection;
  });
  return { ...market, line: line ?? market.line, selections };
}

/** One button for each displayed line of the row's selection. Whether it is on the betslip is asked elsewhere. */
function configureMovingLineSelections(
  row: MarketDisplayRow,
  selectionMap: SportsbookMaps['selectionMap'],
  marketsById: SportsbookMaps['marketMap'],
  event: EventSummary,
  oddsFormat: OddsType,
): SelectionRecord[] {
  // The first id alone decides which side and market the buttons belong to.
  const baseId = row.selectionIds?.[0] ?? '';
  const market = marketsById[selectionMap[baseId]?.marketId ?? ''];
  const lines = displayedLines(market);

  // A missing `active` or `display` on the moving lines counts as off, while a single line is
  // closed only by an `active` of exactly false. The ids differ in form too: `away-0` here,
  // `away[slider_index]--0` for a real line.
  if (!market?.movingLines?.active || !market.movingLines.display || lines.length === 0) {
    return (row.selections ?? []).map(({ line }, position) => ({
      id: `${baseId}-${position}`,
      line,
      isSelected: false,
      isDisabled: true,
      isPlaceholder: false,
      animation: 'off',
    }));
  }

  return lines.map((linePrice, position) => {
    const lineMarket = marketAtLine(market, linePrice);
    // Looked up in the copy and not in `selectionMap`, since only the copy has the price for this
    // line.
    const selection = lineMarket.selections?.find(({ id }) => id === baseId);
    // Zero is a line like any other: it reads "PICK".
    if (!selection || !Number.isFinite(linePrice.line)) {
      // The placeholder fills its position, so that the buttons after it still match their index
      // in `displayedLines`.
      return { id: `${baseId}-${position}`, isSelected: false, isPlaceholder: true };
    }
    const { handicap, handicapPrefix, isPick, odds } = renderOptionText(selection, lineMarket, oddsFormat, true);
    // The id carries the position, while the data attributes keep the bare selection id. The
    // closed check gets the copied market, so it judges the price at this line.
    return {
      id: `${selection.id}${SLIDER_SELECTION_ID_DELIMETER}${position}`,
      line: handicap,
      odds,
      lineLabel: isPick ? 'PICK' : handicapPrefix,
      isSelected: false,
      isDisabled:
        linePrice.active === false || odds === INVALID_ODDS || isSelectionClosed(event, lineMarket, selection),
      animation: 'off',
      'data-event': event.id,
      'data-market': market.id,
      'data-outcome': selection.id,
      dataQa: { marketButton: `MarketButton_${event.id}_${market.id}_${selection.id}` },
    };
  });
}

interface MovingLineMarketInput {
  marketDisplayRows: readonly MarketDisplayRow[] | undefined;
  selectionMap: SportsbookMaps['selectionMap'];
  marketsById: SportsbookMaps['marketMap'];
  event: EventSummary;
  oddsFormat: OddsType;
  isOddsBoost?: boolean;
}

/** The rows of a slider. One that names an unknown selection or market is left out rather than drawn in part. */
export function configureMovingLineMarket(input: MovingLineMarketInput): MarketRecord[] {
  const { marketDisplayRows = [], selectionMap, marketsById, event, oddsFormat, isOddsBoost } = input;
  // A null id is an empty cell and counts as known. An empty list passes `every`, but a row with
  // no list at all yields undefined and is dropped.
  const isKnown = (id: string | null) => id === null || Boolean(marketsById[selectionMap[id]?.marketId ?? '']);
  const competitionType = getCompetitionType(event);
  // The index is taken after the filter, so the ids have no gaps, and a row's id moves down when
  // one before it is dropped.
  return marketDisplayRows
    .filter(({ selectionIds }) => selectionIds?.every(isKnown))
    .map((row, index) => {
      const label = row.displayName ?? row.team;
      return {
        id: `${event.id}-${index}`,
        selections: configureMovingLineSelections(row, selectionMap, marketsById, event, oddsFormat),
        ...competitionType,
        ...(isOddsBoost
          ? { name: label, competitor: {} }
          : { competitor: { team: removePipes(label) || undefined, ...competitionType } }),
      };
    });
}
