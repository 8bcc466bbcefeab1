/*
 * Builds the promotion carousels of the For You page, one per vertical, from a single factory.
 * Each fetches its own vertical, renders cards and reports an entry when it comes into view. Only
 * the sports carousel is wrapped in a section that can show a failure and retry.
 */
import { useSportsbookPromotions, type SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import { useRewardRoutes, type RewardRoutes } from '@varantis/reward-center-data/routes';
import { PageSection } from '@varantis/sportsbook-shared/pageSections';
import { ForYouCarousel } from '../carousel';
import { buildBonusPromoGA4Payload, trackPromoIsInView } from '../promoAnalytics';
import { PromotionCard } from './PromotionCard';

interface Member {
  vertical: string;
  title: string;
  route: (routes: RewardRoutes) => string;
  /** In reports. */
  creativeSlot: string;
}

const keyOf = ({ uid }: SportsbookPromotion) => uid;
const renderCard = (promotion: SportsbookPromotion, position: number) => (
  <PromotionCard promotion={promotion} position={position} inCarousel />
);

/**
 * Returns a component, so it must be called at module level: a call during render would give React
 * a new type each time and remount the carousel.
 */
const promotionCarousel = ({ vertical, title, route, creativeSlot }: Member) =>
  function PromotionCarousel() {
    const { data, isLoading } = useSportsbookPromotions(vertical);
    return (
      <ForYouCarousel
        title={title}
        href={route(useRewardRoutes())}
        entries={data}
        isLoading={isLoading}
        keyOf={keyOf}
        renderEntry={renderCard}
        onEntryInView={(promo) => {
          // "for-you games promo carousel" becomes "for-you-games-promo-carousel".
          const source = creativeSlot.replaceAll(' ', '-');
          trackPromoIsInView(buildBonusPromoGA4Payload({ creativeSlot, promo, source }));
        }}
      />
    );
  };

const SportsCarousel = promotionCarousel({
  vertical: 'sports',
  title: 'PROMOTIONS',
  route: ({ promotions }) => promotions,
  creativeSlot: 'for-you sports promo carousel',
});

/** All carousels of the page show parts of one list. The first says that it is missing. */
export function SportsbookForYouCarousel() {
  // Asks for the same vertical as the carousel inside, to decide what surrounds it. Old data keeps
  // the cards in place after a failed refetch, and a loaded but empty list leaves the section
  // without a carousel.
  const { data, isError, isLoading, refetch } = useSportsbookPromotions('sports');
  return (
    <PageSection title="We couldn’t load the promotions" hasFailed={isError && !data} onRetry={() => void refetch()}>
      {(isLoading || Boolean(data?.length)) && <SportsCarousel />}
    </PageSection>
  );
}

export const GamesForYouCarousel = promotionCarousel({
  vertical: 'games',
  title: 'GAMES',
  route: ({ games }) => games,
  creativeSlot: 'for-you games promo carousel',
});

export const FaqForYouCarousel = promotionCarousel({
  vertical: 'faq',
  title: 'More Information',
  route: ({ learn }) => learn,
  creativeSlot: 'for-you faq promo carousel',
});
