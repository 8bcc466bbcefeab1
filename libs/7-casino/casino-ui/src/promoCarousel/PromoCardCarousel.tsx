/*
 * Lays promotion cards side by side in a carousel, with a header, placeholders while loading and a
 * closing tile that leads to the full list. The carousel settles one slide width and uses it for
 * cards and placeholders alike, so nothing changes width when the cards arrive. The first card's
 * measured height is kept in state and passed to the closing tile, which therefore appears only
 * after that card has been laid out. The two "View All" buttons share one props type, and the
 * caller picks which of them the header draws.
 */
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Carousel } from '@varantis/ui/Carousel';
import { Display } from '@varantis/ui/Display';
import { Link } from '@varantis/ui/Link';
import { PromoCard } from '@varantis/ui/PromoCard';
import { Heading } from '@varantis/ui/Typography';
import { Children, type ComponentType, isValidElement, type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions, View } from 'react-native';

import { CasinoSectionHeader, CasinoSectionTitle, SeeMoreTile, TransparentSeeMoreTile } from '../rows/Section';

/** Wide enough for the tiles that turn over. */
export const PROMO_CAROUSEL_FLIPPER_SLIDE_WIDTH = 318;
/**
 * Used on desktop web when the caller sets no slideWidth; elsewhere the width follows the window.
 */
const PROMO_CAROUSEL_WEB_CARD_WIDTH = 336;
/** How much of the next card can be seen, so that there is something to swipe to. */
const PEEK_WIDTH = 30;
const GAP = 8;

/**
 * A given width wins over the fallback. Only null and undefined fall through, so a width of 0
 * would be taken as it is.
 */
const usePromoCarouselCardWidth = (width: number | undefined, fallback: number): number => width ?? fallback;

/** The first height counts: cards that grow later don't move what stands beside them. */
export function useCardHeight() {
  // Undefined until a card has reported a height above zero, which callers can use to hold back
  // whatever depends on it.
  const [cardHeight, setCardHeight] = useState<number>();
  // A height of 0 is passed over, so a layout pass before the content is there doesn't fix the
  // value. Reports of 0, 210 and 260 leave 210. The updater form reads the latest state, so two
  // reports in quick succession can't overwrite each other.
  const onCardLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setCardHeight((known) => known ?? (layout.height > 0 ? layout.height : undefined));
  return { cardHeight, onCardLayout };
}

/**
 * The contract for whatever is passed as ViewAllButton: the carousel supplies both the handler and
 * the label.
 */
export interface ViewAllButtonProps {
  onPress: () => void;
  /**
   * The visible text is the same for each carousel, so the label adds the title to tell them apart
   * for a screen reader.
   */
  accessibilityLabel?: string;
}

export const ViewAllPillButton = ({ onPress, accessibilityLabel }: ViewAllButtonProps) => (
  <Button
    text="View All"
    type="tertiary"
    variant="pill"
    size="xs"
    className="self-center"
    onPress={onPress}
    accessibilityLabel={accessibilityLabel}
  />
);

/**
 * The text is small, so hitSlop widens the area that answers to a press by 10 on each side.
 */
export const ViewAllTextButton = ({ onPress, accessibilityLabel }: ViewAllButtonProps) => (
  <Link onPress={onPress} accessibilityLabel={accessibilityLabel} hitSlop={10} className="h-6 min-h-0 justify-center">
    <Heading size="sm" color="fg-moderate">
      View All
    </Heading>
  </Link>
);

interface CarouselSkeletonProps {
  itemCount?: number;
  /**
   * What is left of the window beside one placeholder, not the placeholder's own width.
   */
  peekWidth?: number;
  imageAspectRatio?: number;
}

function CarouselSkeleton({ itemCount = 5, peekWidth = PEEK_WIDTH, imageAspectRatio = 16 / 9 }: CarouselSkeletonProps) {
  // Placeholders are sized from the window: 390 wide with a peek of 30 gives 360 each. Those that
  // don't fit are cut off by overflow-hidden, as this row doesn't scroll.
  const { width } = useWindowDimensions();
  return (
    <View className="flex-row gap-xs overflow-hidden px-md" aria-busy>
      {Array.from({ length: itemCount }, (_, index) => (
        <View key={index} style={{ width: width - peekWidth }}>
          <PromoCard skeleton showBorder={false} className="w-full" imageAspectRatio={imageAspectRatio} />
        </View>
      ))}
    </View>
  );
}

interface PromoCardCarouselProps {
  title: string;
  onViewAll: () => void;
  /**
   * A component rather than an element, so that the carousel can fill in the handler and the label
   * itself.
   */
  ViewAllButton: ComponentType<ViewAllButtonProps>;
  isLoading: boolean;
  /** There is more than the carousel shows. */
  showSeeMore: boolean;
  /**
   * Picks the look of the closing tile only; whether there is one depends on showSeeMore and the
   * measured height.
   */
  useTransparentSeeMore?: boolean;
  hideHeader?: boolean;
  /** Room for what rises above a card. */
  slideTopOverflow?: number;
  /**
   * Overrides the usual width on desktop and mobile alike, for cards whose size is fixed.
   */
  slideWidth?: number;
  /** The heading as the rows of the casino's lobby have it. */
  casinoHeader?: boolean;
  /** Width by height of the placeholders' pictures. */
  imageAspectRatio?: number;
  /**
   * One slide for each element. A fragment counts as a single card, since its contents aren't
   * unpacked.
   */
  children?: ReactNode;
}

/** Promotions side by side under a heading, with the way to all of them. Nothing when there are none. */
export function PromoCardCarousel(props: PromoCardCarouselProps) {
  const { title, onViewAll, ViewAllButton, isLoading, showSeeMore, useTransparentSeeMore, casinoHeader } = props;
  const { width: windowWidth } = useWindowDimensions();
  const isDesktop = useIsDesktopWeb();
  // On a phone 390 wide the card takes 360, leaving 30 for the next one.
  const usual = isDesktop ? PROMO_CAROUSEL_WEB_CARD_WIDTH : windowWidth - PEEK_WIDTH;
  const width = usePromoCarouselCardWidth(props.slideWidth, usual);
  const { cardHeight, onCardLayout } = useCardHeight();
  // toArray drops null, undefined and booleans and gives each element a key; the filter then
  // removes bare text and numbers. Conditional children that come to nothing therefore don't count
  // as cards.
  const cards = Children.toArray(props.children).filter(isValidElement);
  // Loading without cards goes on to the placeholders, while cards that are already there stay
  // visible during a reload. The hooks stand above this return because they must run on each
  // render.
  if (!isLoading && cards.length === 0) return null;

  // Built once and placed in whichever header is drawn. For the placeholders further down,
  // windowWidth - width is passed as the peek, so they come out exactly as wide as a slide: 1280 -
  // 336 = 944, and 1280 - 944 = 336 again.
  const viewAll = <ViewAllButton onPress={onViewAll} accessibilityLabel={`View All: ${title}`} />;
  const SeeMore = useTransparentSeeMore ? TransparentSeeMoreTile : SeeMoreTile;
  return (
    <View className="pt-lg">
      {!props.hideHeader &&
        (casinoHeader ? (
          <CasinoSectionHeader>
            <CasinoSectionTitle title={title} />
            {viewAll}
          </CasinoSectionHeader>
        ) : (
          <View className="flex-row items-center justify-between px-md pb-xs">
            <Display size="md-bold" role="heading" aria-level={2} className="shrink uppercase">
              {title}
            </Display>
            {viewAll}
          </View>
        ))}
      {isLoading && cards.length === 0 ? (
        <CarouselSkeleton peekWidth={windowWidth - width} imageAspectRatio={props.imageAspectRatio} />
      ) : (
        <Carousel
          draggable
          showControls={isDesktop ? 'hover' : 'none'}
          showFade={false}
          showPagination={false}
          leftPadding={16}
          rightPadding={16}
          topPadding={props.slideTopOverflow}
          itemSpacing={GAP}
          itemsDescription={title}
        >
          {cards.map((card, index) => (
            <View key={card.key ?? index} style={{ width }} onLayout={index === 0 ? onCardLayout : undefined}>
              {card}
            </View>
          ))}
          {showSeeMore && cardHeight !== undefined && (
            <SeeMore key="see-more" height={cardHeight} onPress={onViewAll} />
          )}
        </Carousel>
      )}
    </View>
  );
}
