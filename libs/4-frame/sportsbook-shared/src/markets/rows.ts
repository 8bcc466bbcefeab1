/*
 * Turns one display group into the row records of the market template. `buildMarkets` picks a
 * builder by the group's type id, and types without a builder of their own get the standard rows.
 * Rows and cells hold only selection ids, so each builder passes on the shared `GroupContext`,
 * whose maps yield the selection and its market. Most layouts spread a standard row and add or
 * override fields, while three-packs, squares and the selection grid put their records together
 * here.
 */
import type { MarketRecord, SelectionRecord } from '@varantis/ui/sbk/MarketData';

import {
  ALT_PLAYER_PROP,
  ALTERNATIVE_THREE_PACK,
  FULL_WIDTH_SELECTIONS,
  MICROBETTING,
  SELECTION_GRID,
  SINGLE_ROW_SCROLL,
  SQUARES,
  STANDARD_THREE_PACK,
} from '../api/marketTypes';
import { removePipes, type MarketDisplayGroup, type MarketDisplayRow } from '../api/records';
import {
  buildSelection,
  buildSelections,
  buildSelectionWithNameDisplayed,
  findSelection,
  isInactiveIn,
  scopePlaceholderId,
  type GroupContext,
  type SelectionOptions,
} from './selections';
import { buildCompetitor, buildStandardMarket, buildStandardMarketRow, getCompetitionType } from './standardRows';

type Rows = readonly MarketDisplayRow[];

const withNames = { selectionBuilder: buildSelectionWithNameDisplayed };

/**
 * Text that is empty once `removePipes` has run comes out as undefined, so a field is left unset
 * and not drawn blank.
 */
export const shownText = (text: string | undefined): string | undefined => removePipes(text) || undefined;

/**
 * Keeps row order and then cell order; a row without ids adds nothing.
 */
const allSelectionIds = (group: MarketDisplayGroup) =>
  (group.marketDisplayRows ?? []).flatMap((row) => row.selectionIds ?? []);

/** All buttons of a group in one row, between its two teams. */
function headToHeadRow(id: string, group: MarketDisplayGroup, context: GroupContext): MarketRecord {
  // Buttons are numbered across the whole group: rows of two ids and one id give indexes 0, 1 and
  // 2. An empty cell's id ends in that index, so with a single row it needs no further scope.
  const { teams } = group;
  const competition = getCompetitionType(context.event);
  return {
    id,
    competitors: teams ? [teams[0], teams[1]].map((team) => buildCompetitor({ team, ...competition })) : undefined,
    selections: buildSelections(allSelectionIds(group), context),
    ...competition,
  };
}

/**
 * The row id is made of its selections, so ids 11, 12 and 13 give `11-12-13`, and another set of
 * selections gives another row.
 */
const buildThreePackMarket = (group: MarketDisplayGroup, context: GroupContext): MarketRecord[] => [
  headToHeadRow(allSelectionIds(group).join('-'), group, context),
];

/**
 * Unlike a three-pack's, this id leaves the selections out and stays the same when they change.
 */
const buildSquaresMarket = (group: MarketDisplayGroup, context: GroupContext): MarketRecord[] => [
  headToHeadRow(
    [context.event.id, group.marketDisplayTypeId, group.marketDisplayGroupDisplayName].join('-'),
    group,
    context,
  ),
];

/**
 * One eligible market is enough to mark the row; an id that isn't in the maps counts as not
 * eligible.
 */
const isRowSgp = (row: MarketDisplayRow, context: GroupContext) =>
  (row.selectionIds ?? []).some((id) => findSelection(id, context).market?.byoEligible);

const buildFullWidthSelections = (rows: Rows, context: GroupContext): MarketRecord[] =>
  rows.map((row, index) => {
    const hasSGP = isRowSgp(row, context);
    return {
      ...buildStandardMarketRow(row, index, context, { ...withNames, withoutCompetitor: true }),
      marketHeader: { title: shownText(row.displayName), hasSGP, useSideSGPLabel: hasSGP && !context.hasHeader },
    };
  });

/**
 * The explicit `false` values override the row builder's defaults. Buttons keep their own topics
 * even in a streaming group, unless they are inactive, and a cell without a price is a placeholder
 * even in a skeleton row.
 */
const buildSingleRowScrollMarket = (rows: Rows, context: GroupContext): MarketRecord[] =>
  rows.map((row, index) =>
    buildStandardMarketRow(row, index, context, { ...withNames, disableSync: false, isLoading: false }),
  );

const buildMicrobettingMarket = (rows: Rows, context: GroupContext): MarketRecord[] =>
  rows.map((row, index) => ({
    ...buildStandardMarketRow(row, index, context, withNames),
    marketTemplateType: 'micromarket',
    marketDescription: shownText(row.secondaryDisplayName),
    marketContext: shownText(row.footer),
    marketHeader: { title: shownText(row.displayName), hasSGP: isRowSgp(row, context) },
    team: shownText(row.team),
    athleteImageUrl: row.imageUrl,
  }));

/**
 * The cell's name is shown only where no line label is. An empty cell has no label either, so it
 * shows its name too.
 */
function buildSelectionForSelectionGrid(
  cell: { id: string; displayName?: string },
  index: number,
  context: GroupContext,
  options?: SelectionOptions,
): SelectionRecord {
  const button = buildSelection(cell.id, index, context, options);
  return button.lineLabel ? button : { ...button, description: shownText(cell.displayName) };
}

function buildSelectionGridMarket(group: MarketDisplayGroup, context: GroupContext): MarketRecord[] {
  const { event, isStreaming } = context;
  const name = (group.marketDisplayGroupDisplayName ?? '').replace(/\s+/g, '_');
  return (group.marketDisplayRows ?? []).map((row, rowIndex) => {
    // Row 0 of "Player Points" for event 7 becomes `selection-grid-row-7-Player_Points-0`. The
    // same id scopes the row's empty cells.
    const id = `selection-grid-row-${event.id}-${name}-${rowIndex}`;
    const selections = (row.selections ?? []).map((cell, index) => {
      const isInactive = isInactiveIn(context, cell.id);
      const options = { disableSync: isStreaming || isInactive, isLoading: row.isSkeleton, isInactive };
      return scopePlaceholderId(buildSelectionForSelectionGrid(cell, index, context, options), id);
    });
    return { id, selections, competitor: {}, ...getCompetitionType(event) };
  });
}

export function buildMarkets(group: MarketDisplayGroup, context: GroupContext): MarketRecord[] {
  const rows = group.marketDisplayRows ?? [];
  // A group without a type id matches no case and gets standard rows.
  switch (group.marketDisplayTypeId?.toLowerCase()) {
    case STANDARD_THREE_PACK:
    case ALTERNATIVE_THREE_PACK:
      return buildThreePackMarket(group, context);
    case SQUARES:
      return buildSquaresMarket(group, context);
    case FULL_WIDTH_SELECTIONS:
      return buildFullWidthSelections(rows, context);
    case SINGLE_ROW_SCROLL:
      return buildSingleRowScrollMarket(rows, context);
    case MICROBETTING:
      return buildMicrobettingMarket(rows, context);
    case SELECTION_GRID:
      return buildSelectionGridMarket(group, context);
    case ALT_PLAYER_PROP:
      // Where each player has steps of their own, no column header says what a price is for.
      return buildStandardMarket(rows, context, group.columnHeaders?.length ? undefined : withNames);
    default:
      return buildStandardMarket(rows, context);
  }
}
