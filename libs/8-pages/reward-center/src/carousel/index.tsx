/** What the carousels of the For You page have in common. */
import { useCardHeight, ViewAllPillButton, ViewAllTextButton } from '@varantis/casino-ui/promoCarousel';
import { SeeMoreTile } from '@varantis/casino-ui/rows';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { MAX_CAROUSEL_TILES } from '@varantis/reward-center-data/bonuses';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Carousel } from '@varantis/ui/Carousel';
import { Display } from '@varantis/ui/Display';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

/**
 * Keeps slides with little in them from looking squat; taller cards still grow past it.
 */
const CAROUSEL_MIN_HEIGHT = 265;
/**
 * A fixed width, as a card as wide as a desktop window would leave no room for its neighbours.
 */
const DESKTOP_SLIDE_WIDTH = 380;

/**
 * Cuts the list to the limit and tells whether to offer the rest. Reaching the limit is enough: a
 * list of exactly MAX_CAROUSEL_TILES entries is shown whole and still gets the tile. Undefined
 * counts as an empty list.
 */
export const useCarouselEntries = <T,>(entries: readonly T[] | undefined) => ({
  visibleEntries: entries?.slice(0, MAX_CAROUSEL_TILES) ?? [],
  showSeeMore: (entries?.length ?? 0) >= MAX_CAROUSEL_TILES,
});

/** A card and the beginning of the next, so that there is something to swipe to. */
function useSlideWidth(): number {
  // Read before the choice below, so that both hooks run at each render.
  const { width } = useWindowDimensions();
  // In a window 390 wide a card is 360. With 16 of padding before it and a gap of 8 after it that
  // makes 384, so 6 of the next card show.
  return useIsDesktopWeb() ? DESKTOP_SLIDE_WIDTH : width - 30;
}

function CarouselSkeleton() {
  // Derived from the real slide, so the placeholder follows the window too: a slide of 360 gives
  // 344, and a picture 129 high.
  const width = useSlideWidth() - 16;
  return (
    <View className="gap-sm overflow-hidden rounded-md p-md" aria-busy>
      <Skeleton width={width} height={(width * 3) / 8} rounded="md" />
      <Skeleton width={width * 0.7} height={16} rounded="sm" />
      <Skeleton width={width * 0.45} height={12} rounded="sm" />
      <View className="flex-row gap-xs">
        <Skeleton width={90} height={36} rounded="md" />
        <Skeleton width={90} height={36} rounded="md" />
      </View>
    </View>
  );
}

interface CarouselHeadingProps {
  /**
   * Shown in capitals by a style alone; the text itself stays as given.
   */
  title: string;
  /** As the button names it to those who hear the page. */
  subject?: string;
  onViewAll: () => void;
}

/**
 * Without a subject the button is named after the title, so several "View All" buttons on a page
 * can be told apart by ear.
 */
export function CarouselHeading({ title, subject = title, onViewAll }: CarouselHeadingProps) {
  // Like those of the casino's own carousels beside this one.
  const ViewAllButton = isCasinoOnly ? ViewAllTextButton : ViewAllPillButton;
  return (
    <View className="flex-row items-center justify-between px-md pb-xs">
      <Display size="md-bold" role="heading" aria-level={2} className="shrink uppercase">
        {title}
      </Display>
      <ViewAllButton accessibilityLabel={`View All: ${subject}`} onPress={onViewAll} />
    </View>
  );
}

interface ForYouCarouselProps<T> {
  title: string;
  /** The page with everything. */
  href: string;
  /**
   * Undefined is treated like an empty list: once loading is over, the whole carousel goes away,
   * heading included.
   */
  entries: readonly T[] | undefined;
  /**
   * Goes before the entries: while it is true the skeleton shows, even if there are some already.
   */
  isLoading: boolean;
  /**
   * Has to differ between the visible entries, as it becomes the React key of the slide.
   */
  keyOf: (entry: T) => string;
  renderEntry: (entry: T, index: number) => ReactNode;
  onEntryInView?: (entry: T) => void;
}

/** A heading with the way to everything, over the first few entries. Nothing when there are none. */
export function ForYouCarousel<T>(props: ForYouCarouselProps<T>) {
  // All hooks run before the early return, which keeps their order the same when entries come or
  // go. The see-more tile waits for cardHeight, which is measured on the first card, so it joins
  // after that card's layout.
  const { title, href, entries, isLoading, keyOf, renderEntry, onEntryInView } = props;
  const router = useRouter();
  const { cardHeight, onCardLayout } = useCardHeight();
  const { visibleEntries, showSeeMore } = useCarouselEntries(entries);
  const width = useSlideWidth();
  if (!isLoading && visibleEntries.length === 0) return null;
  const openAll = () => router.navigate(href);
  return (
    <View className="pt-lg">
      <CarouselHeading title={title} onViewAll={openAll} />
      {isLoading ? (
        <CarouselSkeleton />
      ) : (
        <Carousel
          draggable
          centerSlides={false}
          showControls={false}
          showFade={false}
          showPagination={false}
          leftPadding={16}
          rightPadding={16}
          itemSpacing={8}
          itemsDescription={title}
          slideStyle={{ alignSelf: 'stretch', minHeight: CAROUSEL_MIN_HEIGHT }}
          handleItemImpression={(_slide, index) => {
            // The see-more tile stands after the last entry, so its index finds nothing here and
            // no impression is reported for it.
            const entry = visibleEntries[index];
            if (entry) onEntryInView?.(entry);
          }}
        >
          {visibleEntries.map((entry, index) => (
            <View
              key={keyOf(entry)}
              className="flex-1"
              style={{ width }}
              onLayout={index === 0 ? onCardLayout : undefined}
            >
              {renderEntry(entry, index)}
            </View>
          ))}
          {showSeeMore && cardHeight !== undefined && (
            <SeeMoreTile key="see-more-arrow" height={cardHeight} onPress={openAll} />
          )}
        </Carousel>
      )}
    </View>
  );
}
