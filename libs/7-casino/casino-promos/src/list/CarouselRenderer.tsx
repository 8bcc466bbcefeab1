/*
 * Draws promotions from the list store as a row of cards, either the general selection or a choice
 * by configuration ids. The store supplies cards, title, loading state and error, and
 * ListComponentMap supplies the look. Taps on the heading's button and on retry go out over the
 * message bus. Only the general selection is wrapped in a section that reports failures.
 */
import { PROMO_CAROUSEL_FLIPPER_SLIDE_WIDTH, PromoCardCarousel } from '@varantis/casino-ui/promoCarousel';
import { CARD_HEIGHT, CARD_WIDTH, PROMO_TILE_FLIPPER_TOP_OVERFLOW } from '@varantis/casino-ui/promoTile';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { PageSection } from '@varantis/sportsbook-shared/pageSections';

import { PROMO_CARD_IMAGE_ASPECT_RATIO } from '../cards/PromoCardRenderer';
import { listViewAllClicked } from '../topics';
import { ListComponentMap } from './componentMap';
import { getPromoKey } from './ordering';
import { getListStore } from './store';
import { useSteadyOrder } from './useSteadyOrder';

/** So many cards are shown before the way to all of them. */
const CAROUSEL_ITEMS_LIMIT = 5;

export interface CarouselRendererProps {
  useTransparentSeeMore?: boolean;
  /** Only these, in this order. */
  filterConfigIds?: readonly string[];
  /** All of them, without heading. */
  hideSeeMore?: boolean;
  casinoHeader?: boolean;
}

export function CarouselRenderer(props: CarouselRendererProps) {
  const { useTransparentSeeMore = false, filterConfigIds, hideSeeMore = false, casinoHeader = false } = props;
  const store = getListStore();
  const chosen = store.usePromosByConfigIds(filterConfigIds);
  const steady = useSteadyOrder(chosen);
  // A choice keeps the order the caller gave. The general selection takes the order from
  // useSteadyOrder(), which is called in both cases because hooks may not be skipped.
  const promos = filterConfigIds ? chosen : steady;
  const isLoading = store.useIsLoading();
  const error = store.useError();
  const title = store.useTitle();
  const { Card, ViewAllButton, hasTiles } = ListComponentMap;
  // With 7 promotions the first 5 are shown, and the way to all of them appears because 7 is more
  // than 5. With exactly 5 it doesn't. With hideSeeMore all 7 are shown.
  const shown = hideSeeMore ? promos : promos.slice(0, CAROUSEL_ITEMS_LIMIT);
  const carousel = (
    <PromoCardCarousel
      title={title}
      onViewAll={() => messageBus.emit(listViewAllClicked, {})}
      ViewAllButton={ViewAllButton}
      isLoading={isLoading}
      showSeeMore={!hideSeeMore && promos.length > CAROUSEL_ITEMS_LIMIT}
      useTransparentSeeMore={useTransparentSeeMore}
      hideHeader={hideSeeMore}
      casinoHeader={casinoHeader}
      slideTopOverflow={hasTiles ? PROMO_TILE_FLIPPER_TOP_OVERFLOW : 0}
      slideWidth={hasTiles ? PROMO_CAROUSEL_FLIPPER_SLIDE_WIDTH : undefined}
      imageAspectRatio={hasTiles ? CARD_WIDTH / CARD_HEIGHT : PROMO_CARD_IMAGE_ASPECT_RATIO}
    >
      {shown.map((promo, index) => (
        <Card key={getPromoKey(promo, index, shown)} promo={promo} />
      ))}
    </PromoCardCarousel>
  );
  // A choice of some promotions stands in a page that has more to show.
  if (filterConfigIds) return carousel;
  // The loader marks the list as loaded only when both of its requests succeed. A refresh that
  // fails after that leaves complete cards standing, so it isn't reported here.
  const isIncomplete = error !== null && !store.hasLoaded();
  // With no cards, the carousel is drawn only while a first load runs, for its placeholders.
  // During a retry the old error is still set, so the section shows its notice with isRetrying
  // instead.
  return (
    <PageSection
      title={promos.length > 0 ? 'Some casino promotions are missing' : 'We couldn’t load the casino promotions'}
      hasFailed={isIncomplete}
      isRetrying={isLoading}
      onRetry={() => messageBus.emit(forYouRefreshRequestedTopic, {})}
    >
      {(promos.length > 0 || (isLoading && !isIncomplete)) && carousel}
    </PageSection>
  );
}
