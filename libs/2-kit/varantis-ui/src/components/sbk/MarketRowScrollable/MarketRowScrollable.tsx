import { memo, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Icon } from '../../core/Icon';
import { Pressable } from '../../core/Pressable';
import { PressShield } from '../MarketControls';
import { labelText, type SelectionRecord } from '../MarketData';
import {
  hasRowLabel,
  type MarketButtonData,
  MarketCompetitor,
  type MarketRowProps,
  SelectionButton,
  sharedButtonProps,
  spokenProps,
} from '../MarketRow';
import { CAROUSEL_GAP } from './carouselMath';
import { type CarouselHandle, MarketSimpleCarousel } from './MarketSimpleCarousel';

export const DESKTOP_WIDTH = 768;
const ITEM_WIDTH = 56;
/** Two of these fill a phone's strip, where three of the others do. */
const WIDE_ITEM_WIDTH = 87;
const LONGEST_NARROW_TEXT = 6;
const CHEVRONS_WIDTH = 112;

const scrollableStyles = tv({
  slots: {
    scrollableWrapper: 'vui__market-row-scrollable flex-row items-center',
    competitorSection: 'min-w-0 flex-1 flex-row items-center pr-xs',
    selectionsSection: 'relative flex-row items-center justify-end overflow-hidden',
    chevron: 'vui__market-template-scrollable-chevron h-11 w-11 max-w-11 min-w-11 items-center justify-center',
    slideItem: 'h-11 shrink-0',
  },
  variants: {
    hide: { true: { chevron: 'pointer-events-none opacity-0' }, false: { chevron: 'cursor-pointer' } },
    dir: { left: { chevron: 'mr-sm' }, right: { chevron: 'ml-sm' } },
  },
});

const classes = scrollableStyles();

interface ChevronProps {
  dir?: 'left' | 'right';
  hide?: boolean;
  showNav?: boolean;
  onPress?: () => void;
}

/** For a pointer only: the keyboard reaches the strip's buttons themselves, which scrolls it. */
function Chevron({ dir = 'left', hide = false, showNav = false, onPress }: ChevronProps) {
  if (!showNav) return null;
  return (
    <Pressable
      testID={`market-chevron-${dir}`}
      className={classes.chevron({ dir, hide })}
      onPress={onPress}
      tabIndex={-1}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
    >
      <Icon name={dir === 'left' ? 'ui_chevron_left' : 'ui_chevron_right'} size={20} color="fg-moderate" decorative />
    </Pressable>
  );
}

/** In the card's padding. Whole buttons can fill a scroller exactly, and then nothing else shows that more follow. */
export const MoreHint = () => (
  <View testID="more-hint" className="pointer-events-none absolute top-0 -right-sm bottom-0 justify-center">
    <Icon name="ui_chevron_right" size={12} color="fg-moderate" decorative />
  </View>
);

interface StripOptions {
  initialScrolledSelectionIndex?: number;
  /** Shows the chevrons on a phone too. */
  forceScrollableNav?: boolean;
  /** Opens at the selection that is on the betslip. */
  scrollableAutoCenterSelected?: boolean;
}

interface StripProps extends StripOptions {
  selections: SelectionRecord[];
  marketButtonData: MarketButtonData;
  /** No competitor stands beside the strip. */
  fullWidth?: boolean;
}

function openingIndex({ selections, marketButtonData, ...options }: StripProps): number {
  const selected = options.scrollableAutoCenterSelected
    ? selections.findIndex(({ id, isSelected }) => isSelected || marketButtonData.isSelectedBuilder?.(id).peek())
    : -1;
  return selected >= 0 ? selected : (options.initialScrolledSelectionIndex ?? 0);
}

/** A button must show all of what it is a bet on: "27 or Fewer", or the "Under 47.5" of a large window. */
function itemWidthOf({ selections, marketButtonData: data }: StripProps, isDesktop: boolean): number {
  const needsRoom = ({ description, line, lineLabel }: SelectionRecord, index: number) => {
    if (line || lineLabel) return Boolean(description || (isDesktop && lineLabel));
    return (description || labelText(data.marketHeader?.labels?.[index]) || '').length > LONGEST_NARROW_TEXT;
  };
  return selections.some(needsRoom) ? WIDE_ITEM_WIDTH : ITEM_WIDTH;
}

function MarketRowScrollableSelections(props: StripProps) {
  const { selections, marketButtonData: data, fullWidth } = props;
  const carousel = useRef<CarouselHandle>(null);
  // Read once: the strip must not move under the finger that has just picked a price.
  const [initialIndex] = useState(() => openingIndex(props));
  const [edges, setEdges] = useState({ isBeginning: true, isEnd: false });
  const isDesktop = useWindowDimensions().width >= DESKTOP_WIDTH;
  const showNav = isDesktop || Boolean(props.forceScrollableNav);
  const width = isDesktop ? 410 : showNav ? 280 : 178;
  const itemWidth = itemWidthOf(props, isDesktop);
  const fits = selections.length * (itemWidth + CAROUSEL_GAP) - CAROUSEL_GAP <= width - (showNav ? CHEVRONS_WIDTH : 0);
  const shared = sharedButtonProps(data);

  return (
    <>
      <PressShield className={classes.selectionsSection()} style={fullWidth ? { flex: 1 } : { width }}>
        <Chevron
          dir="left"
          showNav={showNav}
          hide={fits || edges.isBeginning}
          onPress={() => carousel.current?.goToPrev()}
        />
        <View className="min-w-0 flex-1">
          <MarketSimpleCarousel
            ref={carousel}
            itemWidth={itemWidth}
            initialIndex={initialIndex}
            hasScrolling
            onActiveItem={setEdges}
          >
            {selections.map((selection, index) => (
              <View key={index} className={classes.slideItem()} style={{ width: itemWidth }}>
                <SelectionButton
                  {...shared}
                  {...spokenProps(data, index, selections.length)}
                  selection={selection}
                  fallbackDescription={labelText(data.marketHeader?.labels?.[index])}
                  fullHeight
                />
              </View>
            ))}
          </MarketSimpleCarousel>
        </View>
        <Chevron
          dir="right"
          showNav={showNav}
          hide={fits || edges.isEnd}
          onPress={() => carousel.current?.goToNext()}
        />
      </PressShield>
      {!showNav && !fits && !edges.isEnd && <MoreHint />}
    </>
  );
}

type MarketRowScrollableProps = MarketRowProps & StripOptions;

/** A competitor beside more buttons than fit, in a strip that scrolls sideways. */
export const MarketRowScrollable = memo(function MarketRowScrollable(props: MarketRowScrollableProps) {
  const hasLabel = !props.hideCompetitor && hasRowLabel(props.marketCompetitorProps);
  const selections = props.useSingleSelection ? props.selections.slice(0, 1) : props.selections;
  return (
    <View className={classes.scrollableWrapper()} data-filter-group={props.dataFilterGroup}>
      {hasLabel && (
        <View className={classes.competitorSection()}>
          <MarketCompetitor {...props.marketCompetitorProps} />
        </View>
      )}
      {/* A recycled row must not show another market at the last one's scroll position. Market ids repeat across groups. */}
      <MarketRowScrollableSelections
        key={`${props.marketId}-${selections[0]?.id}`}
        {...props}
        selections={selections}
        fullWidth={!hasLabel}
      />
    </View>
  );
});
