/*
 * Lays out a group's grid markets as cards in rows of equal columns. The team filter is applied
 * first, then the cards are cut into rows, and last the rows are limited unless the grid has been
 * expanded. Filter and expansion are read from the template's shared state, so a change to either
 * redraws the grid.
 */
import { useValue } from '@varantis/state';
import { View } from 'react-native';
import { Market } from '../../Market';
import { filterGroupOf } from '../../MarketData';
import { chunk } from '../../MarketRow';
import { type MarketTemplateContextValue, useMarketTemplateContext } from '../context';

export function filterGridMarkets(context: MarketTemplateContextValue, activeFilter: number | null) {
  const { gridMarkets, computedFilters, computedCompetitors } = context;
  // A filter that is no longer offered counts as none; otherwise the grid could stay empty with no
  // tab left to clear it.
  if (activeFilter === null || !computedFilters?.some(({ id }) => id === activeFilter)) return gridMarkets;
  // The index is the position in the unfiltered list, so filtering has to come before the cut into
  // rows.
  return gridMarkets.filter((_, index) => filterGroupOf(computedCompetitors, index) === activeFilter);
}

/** The markets as cards, in rows of `gridColumns`. */
export function GridLayout() {
  const context = useMarketTemplateContext();
  const {
    $state,
    gridColumns,
    gridShowLimit,
    sport,
    league,
    onSelectionClick,
    isSelectedBuilder,
    priceDisplayFormatter,
  } = context;
  const activeFilter = useValue($state.activeFilter);
  const isExpanded = useValue($state.gridExpanded);
  // At least one column, whatever the props say, so that a row always has a usable length.
  const rows = chunk(filterGridMarkets(context, activeFilter), Math.max(1, gridColumns));
  // The limit counts rows, not cards: 3 rows of 2 columns show up to 6 cards. Empty cells fill a
  // short last row, so with 5 cards the fifth keeps half the width.
  return (
    <View className="gap-2xs">
      {(isExpanded || gridShowLimit === null ? rows : rows.slice(0, gridShowLimit)).map((cards, row) => (
        <View key={row} className="flex-row gap-2xs">
          {cards.map((card) => (
            <View key={card.id} className="min-w-0 flex-1">
              <Market
                {...card}
                {...{ sport, league, onSelectionClick, isSelectedBuilder, priceDisplayFormatter }}
                competitionType={context.competitionType ?? card.competitionType}
                marketTemplateTitle={context.header?.title}
                fluid
              />
            </View>
          ))}
          {Array.from({ length: gridColumns - cards.length }, (_, index) => (
            <View key={`empty-${index}`} className="flex-1" />
          ))}
        </View>
      ))}
    </View>
  );
}
