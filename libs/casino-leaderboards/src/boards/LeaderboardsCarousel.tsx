/*
 * Shows the first few boards in a row, with a way to the full list. The flag and WhereOffered
 * stand around Boards, so its query and its subscription exist only while the feature is on and
 * has a service. A locked card puts its board into the state here, and one modal serves all the
 * cards.
 */
import { PromoCardCarousel, ViewAllPillButton } from '@varantis/casino-ui/promoCarousel';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { useCasinoFlag } from '@varantis/feature-flags';
import { type Href, router } from 'expo-router';
import { useEffect, useState } from 'react';

import type { BoardInfo } from '../api/records';
import { LeaderboardCard } from './LeaderboardCard';
import { LeaderboardTierModal } from './LeaderboardTierModal';
import { useBoards } from './service';
import { WhereOffered } from './WhereOffered';

const SOURCE = 'CasinoLeaderboardsCarouselFeature';
/**
 * With a sixth board, the carousel also shows its way to see more.
 */
const CAROUSEL_ITEMS_LIMIT = 5;

function Boards() {
  const { data = [], isPending, isError, refetch } = useBoards(SOURCE);
  // What the subscription returns is handed to React as the cleanup, so that a carousel that is
  // gone no longer refetches.
  useEffect(() => messageBus.on(forYouRefreshRequestedTopic, () => void refetch()), [refetch]);
  const [locked, setLocked] = useState<BoardInfo>();
  return (
    <>
      <PromoCardCarousel
        title="LEADERBOARDS"
        onViewAll={() => router.navigate('/promos/leaderboards' as Href)}
        ViewAllButton={ViewAllPillButton}
        isLoading={isPending && !isError}
        showSeeMore={data.length > CAROUSEL_ITEMS_LIMIT}
      >
        {data.slice(0, CAROUSEL_ITEMS_LIMIT).map((board) => (
          <LeaderboardCard key={board.id} board={board} onOpenTier={setLocked} />
        ))}
      </PromoCardCarousel>
      <LeaderboardTierModal board={locked} onClose={() => setLocked(undefined)} />
    </>
  );
}

/** The first competitions, for the rewards tab's first page. */
export const LeaderboardsCarousel = () =>
  useCasinoFlag() ? (
    <WhereOffered source={SOURCE}>
      <Boards />
    </WhereOffered>
  ) : null;
