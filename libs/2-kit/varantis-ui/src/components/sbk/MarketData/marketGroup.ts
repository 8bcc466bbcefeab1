/*
 * Turns the raw props of a market group into the form that its template draws.
 * `prepareMarketGroup` settles the template type first, because the competitors, the header and
 * the filters all depend on it, and then gives all three the same sport and competition. The other
 * functions serve the two ways of viewing a group: one rewrites markets as cards for the grid, and
 * the others name the view that a click came from.
 */
import { prepareCompetitors, prepareFilters, SLIDER_LIST_VIEW } from './competitors';
import { prepareMarketHeader } from './marketHeader';
import {
  type CardMarket,
  type CompetitorEntry,
  type FilterItem,
  MARKET_TEMPLATE_TYPES,
  type MarketHeaderRecord,
  type MarketRecord,
  type MarketTemplateProps,
  type MarketTemplateType,
  type SelectionClickContext,
  type TemplateState,
  type TemplateViewName,
} from './types';

export const SELECTION_ROW_MAX_COLUMNS = 3;

/**
 * Membership decides two things: whether a wide group may become 'scrollable', and whether it has
 * a grid or list view to report. 'scrollable' is not a member, so a widened group reports no view.
 */
const COLUMN_TYPES: ReadonlySet<string> = new Set(['standard', 'markettabs', 'selectiontabs', 'combined', 'stacked']);

/** The template that draws a group. More columns than a phone has room for are scrolled. */
export function resolveType(type: string | undefined, markets: readonly MarketRecord[]): MarketTemplateType {
  // An unknown or absent type falls back to 'standard' before the width test, so it can still end
  // up scrollable.
  const known = MARKET_TEMPLATE_TYPES.find((key) => key === type) ?? 'standard';
  const isTooWide = markets.some(({ selections }) => (selections?.length ?? 0) > SELECTION_ROW_MAX_COLUMNS);
  return isTooWide && COLUMN_TYPES.has(known) ? 'scrollable' : known;
}

export interface PreparedMarketGroup extends MarketTemplateProps {
  type: MarketTemplateType;
  computedMarketHeader: MarketHeaderRecord | null | undefined;
  computedCompetitors: CompetitorEntry[];
  computedFilters: FilterItem[] | null;
}

/**
 * A group's props with everything that its rows share worked out once.
 * `startIndex` is the place of the first market in its group, when `markets` is a slice of one.
 */
export function prepareMarketGroup(props: MarketTemplateProps, startIndex = 0): PreparedMarketGroup {
  const { markets, eventDetails, filters } = props;
  const type = resolveType(props.type, markets);
  // The event's own values win, and the props fill in where it has none or there is no event.
  const scope = {
    sport: eventDetails?.sport ?? props.sport,
    league: eventDetails?.league ?? props.league,
    competitionType: eventDetails?.competitionType ?? props.competitionType,
  };
  const computedCompetitors = prepareCompetitors(markets, { ...eventDetails, ...scope }, type, true, filters);
  // Entries are numbered from 0 within the slice, so both the index and the id built from it must
  // move. Rows look their entries up by this index and have to be given the place in the whole
  // group too.
  for (const entry of computedCompetitors) {
    entry.marketIndex += startIndex;
    entry.id = `${entry.marketIndex}-${entry.competitorIndex}`;
  }
  // The spread comes first so that the resolved type, scope and scroll type replace the raw ones.
  return {
    ...props,
    ...scope,
    type,
    scrollType: type === 'scrollable' ? (props.type === type && props.scrollType) || 'col' : undefined,
    computedMarketHeader: prepareMarketHeader({ ...props, ...scope, type }),
    computedCompetitors,
    computedFilters: prepareFilters(filters, computedCompetitors, scope.sport, scope.competitionType, type),
  };
}

/** Cards have no header above them, so each button says which column it stood in. */
export function buildGridMarkets(
  markets: readonly MarketRecord[],
  marketHeader?: MarketHeaderRecord | null,
): CardMarket[] {
  // Here `label` is preferred to `text`, unlike in `labelText`, which reads `text` alone.
  const labels = (marketHeader?.labels ?? []).map((label) =>
    typeof label === 'string' ? label : (label.label ?? label.text),
  );
  return markets.map((market, index) => ({
    ...market,
    id: `${market.id ?? index}-grid`,
    type: 'card',
    competitor: market.competitor && { ...market.competitor, useAvatar: true, useTeamColor: true },
    selections: market.selections?.map((selection, column) => {
      // The pattern must match the whole text: "Over " is a total, but "Over 2.5" is not and takes
      // its column's label. `lineType` is tested in place of `lineLabel` when it is present.
      const isTotal = /^(over|under)\s*$/i.test(selection.lineType ?? selection.lineLabel ?? '');
      return selection.description || isTotal || !labels[column]
        ? selection
        : { ...selection, description: labels[column] };
    }),
  }));
}

type ViewState = Pick<TemplateState, 'activeFilter' | 'selectionMode'>;

export function resolveTemplateView(
  type: string,
  state: ViewState,
  supportsGridView?: boolean,
): TemplateViewName | undefined {
  if (type === 'slider') return state.activeFilter === SLIDER_LIST_VIEW ? 'list view' : 'slider view';
  if (!COLUMN_TYPES.has(type)) return undefined;
  // A stored 'grid' mode counts only where the grid is offered; otherwise the group reports its
  // list.
  return supportsGridView && state.selectionMode === 'grid' ? 'grid view' : 'list view';
}

export const buildSelectionClickContext = (
  templateType: MarketTemplateType,
  state: ViewState,
  supportsGridView?: boolean,
): SelectionClickContext => ({
  templateType,
  templateView: resolveTemplateView(templateType, state, supportsGridView),
});
