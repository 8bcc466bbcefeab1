/*
 * Renders leaderboards either as the full list or as a carousel of the first few boards. The
 * carousel reads boards, loading, error and login from the list store, and sends its retry and
 * view-all presses out over the message bus. Its cards and button come from the component map, so
 * the module factory has to have run first.
 */
import { CARD_MAX_WIDTH } from '@varantis/casino-ui/leaderboards';
import { PromoCardCarousel } from '@varantis/casino-ui/promoCarousel';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { PageSection } from '@varantis/sportsbook-shared/pageSections';

import { listViewAllClicked } from '../topics';
import { ListComponentMap } from './componentMap';
import { TierModalHere } from './LeaderboardList';
import { getListStore } from './store';

/** So many boards are shown before the way to all of them. */
const CAROUSEL_ITEMS_LIMIT = 5;

/**
 * The wrapper puts off reading Root until it renders, when the map has been filled.
 */
export const ListRenderer = () => <ListComponentMap.Root />;

interface CarouselRendererProps {
  useTransparentSeeMore?: boolean;
  casinoHeader?: boolean;
}

/**
 * Loading without an error, or having at least one board, shows the carousel; an empty result
 * without an error shows none. With 7 boards the first 5 appear and showSeeMore is true, while
 * with exactly 5 it is false.
 */
export function CarouselRenderer({ useTransparentSeeMore = false, casinoHeader = false }: CarouselRendererProps) {
  const store = getListStore();
  const boards = store.useBoards();
  const isAuthenticated = store.useIsAuthenticated();
  const isLoading = store.useIsLoading();
  // An error counts only when there is nothing to show: if a refresh fails with 3 boards loaded,
  // those 3 stay on screen. During a retry from empty, the failure stays too, marked as retrying.
  const hasFailed = store.useError() !== null && boards.length === 0;
  const { Card, ViewAllButton } = ListComponentMap;
  return (
    <>
      <PageSection
        title="We couldn’t load the leaderboards"
        hasFailed={hasFailed}
        isRetrying={isLoading}
        onRetry={() => messageBus.emit(forYouRefreshRequestedTopic, {})}
      >
        {!hasFailed && (isLoading || boards.length > 0) && (
          <PromoCardCarousel
            title="Leaderboards"
            onViewAll={() => messageBus.emit(listViewAllClicked, {})}
            ViewAllButton={ViewAllButton}
            isLoading={isLoading}
            showSeeMore={boards.length > CAROUSEL_ITEMS_LIMIT}
            useTransparentSeeMore={useTransparentSeeMore}
            casinoHeader={casinoHeader}
            // Those cards grow no wider, and the next one is to be seen beside the first.
            slideWidth={isCasinoOnly ? CARD_MAX_WIDTH : undefined}
          >
            {boards.slice(0, CAROUSEL_ITEMS_LIMIT).map((board) => (
              <Card key={board.id} board={board} isAuthenticated={isAuthenticated} />
            ))}
          </PromoCardCarousel>
        )}
      </PageSection>
      <TierModalHere />
    </>
  );
}
