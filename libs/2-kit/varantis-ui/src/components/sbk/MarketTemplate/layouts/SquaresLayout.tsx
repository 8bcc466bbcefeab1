/*
 * Draws a board of ten by ten prices, with one competitor along the side, the other on top, and
 * the digits 0 to 9 numbering rows and columns. The layout accepts a market only with a full set
 * of selections, then cuts the list into rows in the order it came, so the position of a selection
 * alone decides its two digits. Only the part inside Columns scrolls; it watches its own width and
 * offset to show a hint that more lies to the right. Digits, side banner and cells share one row
 * height and gap, which keeps them level.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { themeInMode } from '../../../../theme/themeKeys';
import { useVUITheme } from '../../../../theme/useVUITheme';
import { Body, Heading } from '../../../core/Typography';
import { PressShield } from '../../MarketControls';
import type { CompetitorRecord, SelectionMetadata, SelectionRecord } from '../../MarketData';
import { chunk, MarketCompetitor, SelectionButton, sharedButtonProps } from '../../MarketRow';
import { DESKTOP_WIDTH, MoreHint } from '../../MarketRowScrollable';
import { TeamColor } from '../../TeamColor';
import { useMarketTemplateContext } from '../context';
import { wiredRowProps } from '../MarketMapper';

/**
 * The two sizes below come to 476 and 636. Their 48 and 64 repeat the cell classes (h-11 and
 * min-w-15, each plus the gap), so a change to either must be made in both places.
 */
const SIDE = 10;
const DIGITS = Array.from({ length: SIDE }, (_, digit) => digit);
/** The ten rows of 44 with the gaps of 4 between them. */
const GRID_HEIGHT = SIDE * 48 - 4;

/** Ten columns of 60, likewise. */
const GRID_MIN_WIDTH = SIDE * 64 - 4;

/**
 * Anything but exactly 100 is refused, because no selection is matched to its digits by content:
 * one missing from the middle would move each later price to another square.
 */
const validateSquaresSelections = (selections?: readonly SelectionRecord[]) => selections?.length === SIDE * SIDE;

/**
 * The || also passes over empty strings, so a blank displayName falls back to the team and then to
 * the given word.
 */
const nameOf = (competitor: CompetitorRecord | undefined, otherwise: string) =>
  competitor?.displayName || competitor?.team || otherwise;

/** The first competitor stands along the side and numbers the rows; the second, on top, numbers the columns. */
const buildSquaresCellMetadata = (
  row: number,
  column: number,
  competitors: CompetitorRecord[] = [],
): SelectionMetadata => ({
  displayName: `${nameOf(competitors[0], 'Row')} ${row}, ${nameOf(competitors[1], 'Column')} ${column}`,
});

const Digit = ({ digit }: { digit: number }) => (
  <Heading size="md-bold" color="fg-default" className="text-center">
    {digit}
  </Heading>
);

function Columns({ children }: { children: ReactNode }) {
  // Starting as true keeps the hint away until the first layout; after that a width of 635 or less
  // counts as not fitting.
  const [fits, setFits] = useState(true);
  // The end counts as reached one pixel early, at 635 of 636, so that a fractional offset cannot
  // leave the hint showing beside the last column.
  const [isEnd, setIsEnd] = useState(false);
  // A mouse cannot swipe: without the bar it would never reach the last columns.
  const hasScrollBar = useWindowDimensions().width >= DESKTOP_WIDTH;
  return (
    <PressShield className="min-w-0 flex-1">
      <ScrollView
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={hasScrollBar}
        contentContainerStyle={{ flexGrow: 1, minWidth: GRID_MIN_WIDTH }}
        scrollEventThrottle={100}
        onLayout={({ nativeEvent }) => setFits(nativeEvent.layout.width >= GRID_MIN_WIDTH)}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          setIsEnd(contentOffset.x + layoutMeasurement.width >= GRID_MIN_WIDTH - 1)
        }
      >
        {children}
      </ScrollView>
      {!fits && !isEnd && <MoreHint />}
    </PressShield>
  );
}

/** A hundred prices, one for each pair of last digits of the two scores. The row numbers stay while the rest scrolls. */
export function SquaresLayout() {
  const context = useMarketTemplateContext();
  // The competitor banners use dark team colours in either mode of the page, and the names on them
  // are set to dark mode to match.
  const darkTheme = themeInMode(useVUITheme().theme, 'dark');
  const market = context.markets[0];
  // The hooks above must stay before this early return, so that they run in the same order whether
  // or not there is a board to draw.
  if (!market || !validateSquaresSelections(market.selections)) {
    return (
      <View className="items-center p-md">
        <Body size="sm" color="fg-moderate">
          Squares are not available right now.
        </Body>
      </View>
    );
  }
  // Only the first market is drawn, so it is wired as row 0.
  const { selections, marketButtonData: data, marketCompetitorProps: about } = wiredRowProps(context, market, 0);
  const shared = sharedButtonProps(data);
  // Index 0 is the side banner and 1 the top one, the same order that buildSquaresCellMetadata
  // uses. A missing competitor leaves its banner blank but keeps the space. The competitor prop
  // comes after the spread, so it replaces any that the row props carry.
  const side = (index: number) =>
    about.competitors?.[index] && (
      <TeamColor
        team={about.competitors[index].team ?? undefined}
        competitionType={about.competitionType}
        theme={darkTheme}
        colorType="dark"
        gradient="none"
        wrapperClasses="h-11 w-full flex-row items-center rounded-md px-xs"
      >
        <MarketCompetitor
          {...about}
          hasMultipleCompetitors={false}
          type="col"
          mode="dark"
          competitor={about.competitors[index]}
        />
      </TeamColor>
    );

  // The side banner is laid out 476 wide and 44 high, then turned about its centre to fill a
  // column 44 wide and 476 high. Its mt-7 and the digits' pt-7 are both 28, the 24 of the column
  // digits plus the gap of 4, so they start level with the first row of prices. Selection 37 lands
  // in row 3, column 7. The digits are hidden from screen readers because the metadata of each
  // button already names both.
  return (
    <View className="gap-2xs pt-2xs">
      <View className="flex-row gap-2xs">
        <View className="w-[72px] items-center justify-center">
          <Heading size="xs-bold" color="fg-moderate" numberOfLines={2} className="text-center">
            {context.corner}
          </Heading>
        </View>
        <View className="h-11 min-w-0 flex-1">{side(1)}</View>
      </View>
      <View className="flex-row gap-2xs">
        <View className="mt-7 w-11 items-center justify-center overflow-hidden" style={{ height: GRID_HEIGHT }}>
          <View className="h-11" style={{ width: GRID_HEIGHT, transform: [{ rotate: '-90deg' }] }}>
            {side(0)}
          </View>
        </View>
        <View className="w-6 gap-2xs pt-7" aria-hidden>
          {DIGITS.map((digit) => (
            <View key={digit} testID={`row-label-${digit}`} className="h-11 justify-center">
              <Digit digit={digit} />
            </View>
          ))}
        </View>
        <Columns>
          <View className="flex-1 gap-2xs pb-sm">
            <View className="h-6 flex-row items-center gap-2xs" aria-hidden>
              {DIGITS.map((digit) => (
                <View key={digit} testID={`col-label-${digit}`} className="flex-1">
                  <Digit digit={digit} />
                </View>
              ))}
            </View>
            {chunk(selections, SIDE).map((cells, row) => (
              <View key={row} className="h-11 flex-row gap-2xs">
                {cells.map((selection, column) => (
                  <View key={column} className="min-w-15 flex-1">
                    <SelectionButton
                      {...shared}
                      selection={selection}
                      metadata={{
                        ...buildSquaresCellMetadata(row, column, about.competitors),
                        marketTemplateTitle: data.marketTemplateTitle,
                      }}
                      fullHeight
                    />
                  </View>
                ))}
              </View>
            ))}
          </View>
        </Columns>
      </View>
    </View>
  );
}
