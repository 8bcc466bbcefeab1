/*
 * Turns one market and the template's context into a row of buttons. The static row props are
 * derived first, then the click handler, selection state, price format and skeleton flag are laid
 * over them, and the result goes to one of four kinds of row. An explicit layoutType decides the
 * row; without one, the template's own type does. Visibility is read from the state in the
 * context, so a row can draw nothing while its market is still in the list.
 */
import { memo } from 'react';
import { View } from 'react-native';
import {
  deriveStaticMarketRowProps,
  createMetaData,
  type MarketRecord,
  SELECTION_ROW_MAX_COLUMNS,
  useRowVisibility,
} from '../MarketData';
import {
  chunk,
  hasRowLabel,
  marketClasses,
  MarketCompetitor,
  MarketRow,
  type SelectionAllowance,
  SelectionButton,
  SelectionRow,
  sharedButtonProps,
} from '../MarketRow';
import { MarketRowScrollable } from '../MarketRowScrollable';
import { type MarketTemplateContextValue, useMarketTemplateContext } from './context';

interface MarketMapperProps extends SelectionAllowance {
  market: MarketRecord;
  /**
   * The position in the whole group, not in a batch: a batch that starts at 6 passes 7 for its
   * second market. Visibility is worked out from it.
   */
  marketIndex: number;
  /** The row of the template's type when absent. */
  layoutType?: 'rowgrouped' | 'slider' | 'col';
  /** In a slider, the position of the one selection to show. */
  sliderValue?: number;
  /** Draws the row whatever the filter and the show limit. */
  skipVisibility?: boolean;
}

/** A market's row props with the template's wiring laid over them. */
export function wiredRowProps(
  context: MarketTemplateContextValue,
  market: MarketRecord,
  marketIndex: number,
  allowance?: SelectionAllowance,
) {
  const { onSelectionClick, isSelectedBuilder, priceDisplayFormatter, skeleton } = context;
  // The context's own fields must come after this row in the spreads below, or the static values
  // would win over the live wiring.
  const row = deriveStaticMarketRowProps(market, marketIndex, context);
  // The allowance can only forbid: a market that is itself closed to selection stays closed, and
  // only an explicit false closes an open one. Its selected ids, when given, replace the market's
  // own.
  return {
    ...row,
    marketCompetitorProps: { ...row.marketCompetitorProps, skeleton },
    marketButtonData: {
      ...row.marketButtonData,
      canSelectMarkets: row.marketButtonData.canSelectMarkets && allowance?.canSelectMarkets !== false,
      selectedSelectionIds: allowance?.selectedSelectionIds ?? market.selectedSelectionIds,
      onSelectionClick,
      isSelectedBuilder,
      priceDisplayFormatter,
      isLoading: skeleton,
    },
  };
}

/** Where a strip of `count` selections opens. */
export const anchorIndex = (anchor: MarketTemplateContextValue['scrollingMarketsInitialAnchor'], count: number) =>
  anchor === 'end' ? count - 1 : anchor === 'center' ? Math.floor(count / 2) : 0;

type WiredRow = ReturnType<typeof wiredRowProps>;

function FullWidthRows({ row, market }: { row: WiredRow; market: MarketRecord }) {
  const data = row.marketButtonData;
  // The market's own header counts only if it has labels; otherwise the whole header of the row
  // data is used, not a mixture of both.
  const marketHeader = market.marketHeader?.labels ? market.marketHeader : data.marketHeader;
  // With || an empty title falls back as well, which ?? would let through.
  const marketTemplateTitle = market.marketHeader?.title || data.marketTemplateTitle;
  // The position i is taken before the selections are cut into lines, so it counts through the
  // whole market and does not restart on each line. A selection's own metadata is spread last and
  // wins over what is made here.
  const selections = row.selections.map((selection, i) => ({
    ...selection,
    description: selection.description || (data.buttonOnly ? data.name : undefined),
    metadata: { ...createMetaData({ ...data, marketHeader, marketTemplateTitle, i }), ...selection.metadata },
  }));
  // Each line gets the market's total as its column count, not its own length, so a shorter last
  // line is given the same number as the lines above it.
  return (
    <View className="gap-2xs">
      {chunk(selections, SELECTION_ROW_MAX_COLUMNS).map((line, index) => (
        <SelectionRow key={index} {...sharedButtonProps(data)} selections={line} columns={selections.length} />
      ))}
    </View>
  );
}

/**
 * Stacks a market's selections in one column, or shows just the one at `only`. A position past the
 * end yields a placeholder, so the column still has one button to set beside the other side's.
 */
function MarketColumn({ row, only }: { row: WiredRow; only?: number }) {
  const data = row.marketButtonData;
  // The two sides of a slider may have different numbers of lines.
  const selections =
    only === undefined ? row.selections : [row.selections[only] ?? { id: 'none', isPlaceholder: true }];
  // One metadata object serves all the buttons of the column, so it carries position 0 and no
  // header.
  const metadata = createMetaData({ ...data, marketHeader: null, i: 0 });
  return (
    <View className={marketClasses.colWrapper}>
      {hasRowLabel(row.marketCompetitorProps) && (
        <View className={marketClasses.colCompetitorCell}>
          <MarketCompetitor {...row.marketCompetitorProps} type={only === undefined ? 'list-view-col' : 'slider'} />
        </View>
      )}
      {selections.map((selection, index) => (
        <SelectionButton key={index} {...sharedButtonProps(data)} selection={selection} metadata={metadata} />
      ))}
    </View>
  );
}

/** One market of a template, in the row that its layout asks for. */
export const MarketMapper = memo(function MarketMapper(props: MarketMapperProps) {
  const { market, marketIndex, layoutType } = props;
  const context = useMarketTemplateContext();
  // The hook runs even when skipVisibility makes its answer irrelevant, because hooks must be
  // called in the same order at every draw.
  const isVisible = useRowVisibility(context.$state, context.computedCompetitors, marketIndex);
  if (!isVisible && !props.skipVisibility) return null;

  // The props are passed whole as the allowance, of which only the two selection fields are read.
  const row = wiredRowProps(context, market, marketIndex, props);
  if (layoutType === 'rowgrouped') return <FullWidthRows row={row} market={market} />;
  // A slider without a value shows position 0, while 'col' leaves `only` undefined and so shows
  // the full column.
  if (layoutType)
    return <MarketColumn row={row} only={layoutType === 'slider' ? (props.sliderValue ?? 0) : undefined} />;
  if (context.type !== 'scrollable') {
    return <MarketRow {...row} hasLabelsAbove={Boolean(context.computedMarketHeader?.labels?.length)} />;
  }
  // The market's own opening position wins, even when it is 0. Otherwise the anchor decides: with
  // five selections, 'center' opens at 2, 'end' at 4 and any other anchor at 0.
  return (
    <MarketRowScrollable
      {...row}
      initialScrolledSelectionIndex={
        market.initialScrolledSelectionIndex ??
        anchorIndex(context.scrollingMarketsInitialAnchor, row.selections.length)
      }
      forceScrollableNav={context.forceScrollableNav}
      scrollableAutoCenterSelected={context.scrollableAutoCenterSelected}
    />
  );
});
