/*
 * Builds the common row: a competitor on one side and its price buttons on the other.
 * `buildStandardMarket` maps a group's rows through `buildStandardMarketRow`, which other layouts
 * also call with options of their own. The row builder takes its buttons from the selection
 * builder and its competitor from `rowCompetitor`, which decides by sport, display type and event
 * state what `buildCompetitor` is given.
 */
import type { CompetitorRecord, MarketRecord } from '@varantis/ui/sbk/MarketData';

import { ALTERNATIVE_SIX_PACK, SELECTION_TYPES, STANDARD_SIX_PACK } from '../api/marketTypes';
import { removePipes, type EventSummary, type MarketDisplayRow } from '../api/records';
import { majorSports, SPORT } from '../api/sports';
import { playerStatSyncGenerator } from '../liveScores/syncGenerators';
import {
  buildSelection,
  findSelection,
  isInactiveIn,
  scopePlaceholderId,
  type GroupContext,
  type SelectionId,
} from './selections';

/**
 * The picked fields let a whole display row be spread in; `marketIds` is read only if
 * `subscribeToPlayerStatTopic` is set.
 */
interface CompetitorInput extends Pick<
  MarketDisplayRow,
  'team' | 'displayName' | 'rank' | 'jerseyNumber' | 'isTeam' | 'imageUrl'
> {
  description?: string;
  marketIds?: readonly (string | undefined)[];
  subscribeToPlayerStatTopic?: boolean;
  competitionType?: string;
}

/**
 * Gives an empty object, not an undefined field, so spreading it adds no key.
 */
export const getCompetitionType = ({
  competitionType,
}: Pick<EventSummary, 'competitionType'>): { competitionType?: string } => (competitionType ? { competitionType } : {});

/**
 * A rank of 0 is kept as "0", because its type is tested and not its truth. The helmet needs a
 * jersey number and an `isTeam` that is null or undefined; `false` gives none.
 */
export function buildCompetitor(input: CompetitorInput): CompetitorRecord {
  const { imageUrl, rank, jerseyNumber } = input;
  return {
    team: removePipes(input.team) || undefined,
    displayName: removePipes(input.displayName) || undefined,
    description: input.description,
    useAvatar: !!imageUrl,
    avatar: { src: imageUrl, size: '2xl', border: 'none', ...getCompetitionType(input) },
    sync: input.subscribeToPlayerStatTopic ? playerStatSyncGenerator(input.marketIds?.[0]) : undefined,
    rank: typeof rank === 'number' ? String(rank) : undefined,
    jerseyNumber,
    logoType: input.isTeam == null && jerseyNumber != null ? 'helmet' : undefined,
    ...getCompetitionType(input),
  };
}

/**
 * Empty ids are dropped before the lookup, since `buildCompetitor` follows the first entry alone:
 * for `[null, '5']` that is the market of selection 5. An id that isn't found still leaves an
 * undefined entry.
 */
const determineMarketIdsFromMarketDisplayRow = (
  selectionMap: GroupContext['selectionMap'],
  marketMap: GroupContext['marketMap'],
  selectionIds: readonly SelectionId[] | undefined,
): (string | undefined)[] =>
  (selectionIds ?? []).filter(Boolean).map((id) => findSelection(id, { selectionMap, marketMap }).market?.id);

/**
 * Row 0 is taken as the away team and other rows as the home team, so row order matters. The name
 * is given only until the event starts.
 */
function startingPitcher({ event, displayTypeId }: GroupContext, rowIndex: number): string | undefined {
  if (event.sportId !== SPORT.BASEBALL || event.started || displayTypeId !== STANDARD_SIX_PACK) return undefined;
  const name = event.metadata?.[rowIndex === 0 ? 'currentAwayStartingPitcher' : 'currentHomeStartingPitcher'];
  return typeof name === 'string' ? name : undefined;
}

/**
 * Looks at the whole group, not at one row: a single selection of another type turns player stats
 * off for all its rows. An empty map counts as true.
 */
const isAllOverUnder = ({ selectionMap }: GroupContext) =>
  Object.values(selectionMap).every(({ type }) => type === SELECTION_TYPES.OVER || type === SELECTION_TYPES.UNDER);

function rowCompetitor(row: MarketDisplayRow, rowIndex: number, context: GroupContext): CompetitorRecord {
  const { event, displayTypeId, selectionMap, marketMap } = context;
  // There the kit writes the team's name in its own short form.
  const isTeamSixPack =
    majorSports.includes(event.sportId ?? '') &&
    (displayTypeId === STANDARD_SIX_PACK || displayTypeId === ALTERNATIVE_SIX_PACK);
  // The row is spread first, so that the fields below replace its own, above all `displayName`.
  return buildCompetitor({
    ...row,
    displayName: isTeamSixPack ? undefined : row.displayName,
    description: startingPitcher(context, rowIndex),
    marketIds: determineMarketIdsFromMarketDisplayRow(selectionMap, marketMap, row.selectionIds),
    subscribeToPlayerStatTopic: !isTeamSixPack && !!event.started && isAllOverUnder(context),
    competitionType: event.competitionType,
  });
}

/**
 * An option left undefined falls back to the context's `isStreaming` or the row's `isSkeleton`; an
 * explicit `false` overrides them.
 */
interface RowOptions {
  selectionBuilder?: typeof buildSelection;
  withoutCompetitor?: boolean;
  disableSync?: boolean;
  isLoading?: boolean;
}

/** A competitor and its buttons. A boost's row has a name in the competitor's place. */
export function buildStandardMarketRow(
  row: MarketDisplayRow,
  rowIndex: number,
  context: GroupContext,
  {
    selectionBuilder = buildSelection,
    withoutCompetitor = false,
    disableSync = context.isStreaming,
    isLoading = row.isSkeleton,
  }: RowOptions = {},
): MarketRecord {
  const { event, isOddsBoost } = context;
  // The id goes by position: the third row of event 7 is `7-2`, whatever it holds.
  const id = `${event.id}-${rowIndex}`;
  const selections = (row.selectionIds ?? []).map((selectionId, index) => {
    const isInactive = isInactiveIn(context, selectionId);
    // An inactive button gets no topic, even where the caller asks for live ones.
    const options = { disableSync: disableSync || isInactive, isLoading, isInactive };
    // Without the scope, a null id in the first column would be `null-0` in every row; with it,
    // rows 0 and 1 of event 7 give `7-0-null-0` and `7-1-null-0`.
    return scopePlaceholderId(selectionBuilder(selectionId, index, context, options), id);
  });
  return {
    selections,
    id,
    ...(isOddsBoost && { name: removePipes(row.displayName) || undefined }),
    competitor: isOddsBoost || withoutCompetitor ? {} : rowCompetitor(row, rowIndex, context),
    initialScrolledSelectionIndex: row.initialScrolledSelectionIndex,
    ...getCompetitionType(event),
  };
}

export function buildStandardMarket(
  rows: readonly MarketDisplayRow[],
  context: GroupContext,
  options?: RowOptions,
): MarketRecord[] {
  // Decided over all rows, so one player row keeps the team image type off the others too.
  const hasPlayers = rows.some(({ type }) => type === 'player');
  return rows.map((row, index) => ({
    ...buildStandardMarketRow(row, index, context, options),
    ...(!hasPlayers && { cardImageType: 'team' }),
  }));
}
