/*
 * Lays out a group of markets as a fixed column of competitors beside columns of selections that
 * scroll sideways as one. The group comes from the template context. The rows that pass the
 * current filter and limit are worked out once and drawn twice, first as names and then inside
 * each carousel column, so both halves keep the same order and height. The carousel reports its
 * edges into an observable that the arrows receive, and the arrows move the carousel through a
 * ref.
 */
import { useObservable, useValue } from '@varantis/state';
import { useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { CarouselNextButton, CarouselPrevButton, OVER_SLIDES } from '../../../core/Carousel/CarouselControls';
import { isRowVisible } from '../../MarketData';
import { ColumnLabel } from '../../MarketHeader';
import { PressShield } from '../../MarketControls';
import { hasRowLabel, MarketCompetitor, SelectionButton, sharedButtonProps, spokenProps } from '../../MarketRow';
import { type CarouselHandle, DESKTOP_WIDTH, MarketSimpleCarousel } from '../../MarketRowScrollable';
import { useMarketTemplateContext } from '../context';
import { anchorIndex, wiredRowProps } from '../MarketMapper';

/**
 * The snap step is the column plus the gap of 4 after it: a column of 60 snaps every 64.
 */
const tier = (itemWidth: number) => ({ itemWidth, snapInterval: itemWidth + 4, buttonHeight: 50 });
const [NARROW, MEDIUM, WIDE] = [tier(60), tier(88), tier(120)];

/**
 * The desktop test comes first, so a width of 480 or more is MEDIUM only while it stays below
 * DESKTOP_WIDTH.
 */
const getScrollableColumnTier = (width: number) => (width >= DESKTOP_WIDTH ? WIDE : width >= 480 ? MEDIUM : NARROW);

const controls = {
  hideAtEdge: true,
  controlSize: 'sm',
  controlButtonType: 'secondary',
  className: OVER_SLIDES,
} as const;

/**
 * Competitors in a fixed column, their selections in columns that scroll together.
 * Every cell of a row has the same exact height, and a missing selection leaves its cell empty:
 * otherwise the prices below would stand beside another player.
 */
export function ScrollableColumnLayout() {
  const context = useMarketTemplateContext();
  const { $state, markets, computedCompetitors, startIndex } = context;
  const { width } = useWindowDimensions();
  const { itemWidth, snapInterval, buttonHeight: height } = getScrollableColumnTier(width);
  // isRowVisible takes plain values, so both are read here; a change of either draws the layout
  // again with another set of rows.
  const state = { activeFilter: useValue($state.activeFilter), showLimit: useValue($state.showLimit) };
  const carousel = useRef<CarouselHandle>(null);
  // This component hands the two edges on to the arrows as observables and does not read them
  // itself.
  const edges$ = useObservable({ isBeginning: true, isEnd: false });
  // Until the first onLayout the width counts as infinite. No number of columns exceeds that, so
  // the arrows stay hidden until a real width is known.
  const [viewportWidth, setViewportWidth] = useState(Infinity);

  // The sum startIndex + index is the position in the whole group, by which visibility and wiring
  // are looked up; the bare index stays with the row as its key. After filtering the indexes may
  // have gaps, such as 0 and 2, so don't replace them with the position in rows.
  const rows = markets.flatMap((market, index) =>
    isRowVisible(state, computedCompetitors, startIndex + index)
      ? [{ ...wiredRowProps(context, market, startIndex + index), index }]
      : [],
  );
  // Hidden markets count too, so a filter does not change the number of columns. Rows of 3, 5 and
  // 4 selections make 5 columns. The leading 0 covers an empty group, where Math.max would
  // otherwise give -Infinity.
  const count = Math.max(0, ...markets.map(({ selections }) => selections?.length ?? 0));
  const labels = context.computedMarketHeader?.labels ?? [];
  // The same class heads the competitor column and each carousel column. If only one of them had
  // it, the names would stand 20 higher or lower than their prices.
  const labelLine = labels.length > 0 ? 'h-5' : 'h-0';
  // The last column has no gap after it, hence the 4 taken off: five columns of 88 need 5 * 92 - 4
  // = 456, so a viewport of 456 shows no arrows and one of 455 does.
  const showNav = (width >= DESKTOP_WIDTH || context.forceScrollableNav) && count * snapInterval - 4 > viewportWidth;

  return (
    <View className="w-full flex-row">
      {rows.some((row) => hasRowLabel(row.marketCompetitorProps)) && (
        <View className="w-[200px] max-w-1/2 pr-xs">
          <View className={labelLine} />
          {rows.map((row) => (
            <View
              key={row.index}
              testID="competitor-row"
              className="mt-2xs flex-row items-center overflow-hidden"
              style={{ height }}
            >
              {hasRowLabel(row.marketCompetitorProps) && <MarketCompetitor {...row.marketCompetitorProps} />}
            </View>
          ))}
        </View>
      )}
      <PressShield className="relative min-w-0 flex-1 overflow-hidden">
        <View onLayout={({ nativeEvent }) => setViewportWidth(nativeEvent.layout.width)}>
          <MarketSimpleCarousel
            ref={carousel}
            itemWidth={itemWidth}
            snapInterval={snapInterval}
            initialIndex={
              markets[0]?.initialScrolledSelectionIndex ?? anchorIndex(context.scrollingMarketsInitialAnchor, count)
            }
            hasScrolling
            onActiveItem={({ isBeginning, isEnd }) => edges$.set({ isBeginning, isEnd })}
          >
            {Array.from({ length: count }, (_, column) => (
              <View key={column} className="w-full">
                <View className={labelLine}>{labels[column] ? <ColumnLabel label={labels[column]} /> : null}</View>
                {rows.map(({ index, selections, marketButtonData: data, dataFilterGroup }) => (
                  <View
                    key={index}
                    className="mt-2xs w-full"
                    style={{ height }}
                    data-filter-group={dataFilterGroup}
                    data-filter-group-row={startIndex + index}
                  >
                    {selections[column] && (
                      <SelectionButton
                        {...sharedButtonProps(data)}
                        {...spokenProps(data, column, selections.length)}
                        selection={selections[column]}
                        fullHeight
                      />
                    )}
                  </View>
                ))}
              </View>
            ))}
          </MarketSimpleCarousel>
        </View>
        {showNav && (
          <View pointerEvents="box-none" className="absolute inset-0 z-10 flex-row items-center justify-between px-2xs">
            <View>
              <CarouselPrevButton
                {...controls}
                $isBeginning={edges$.isBeginning}
                onPrev={() => carousel.current?.goToPrev()}
              />
            </View>
            <View>
              <CarouselNextButton {...controls} $isEnd={edges$.isEnd} onNext={() => carousel.current?.goToNext()} />
            </View>
          </View>
        )}
      </PressShield>
    </View>
  );
}
