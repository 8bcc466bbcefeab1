import { PromoCardCarousel } from '@varantis/casino-ui/promoCarousel';
import { messageBus } from '@varantis/core-data-stream';

import { listViewAllClicked } from '../topics';
import { ListComponentMap } from './componentMap';
import { TierModalHere } from './LeaderboardList';
import { getListStore } from './store';

/** So many boards are shown before the way to all of them. */
const CAROUSEL_ITEMS_LIMIT = 5;

export const ListRenderer = () => <ListComponentMap.Root />;

interface CarouselRendererProps {
  useTransparentSeeMore?: boolean;
  casinoHeader?: boolean;
}

export function CarouselRenderer({ useTransparentSeeMore = false, casinoHeader = false }: CarouselRendererProps) {
  const store = getListStore();
  const boards = store.useBoards();
  const isAuthenticated = store.useIsAuthenticated();
  const isLoading = store.useIsLoading();
  const { Card, ViewAllButton } = ListComponentMap;
  return (
    <>
      <PromoCardCarousel
        title="Leaderboards"
        onViewAll={() => messageBus.emit(listViewAllClicked, {})}
        ViewAllButton={ViewAllButton}
        isLoading={isLoading}
        showSeeMore={boards.length > CAROUSEL_ITEMS_LIMIT}
        useTransparentSeeMore={useTransparentSeeMore}
        casinoHeader={casinoHeader}
      >
        {boards.slice(0, CAROUSEL_ITEMS_LIMIT).map((board) => (
          <Card key={board.id} board={board} isAuthenticated={isAuthenticated} />
        ))}
      </PromoCardCarousel>
      <TierModalHere />
    </>
  );
}
