/*
 * Tells the player that the promotions didn't load and offers a retry, whose button shows as
 * loading while the query fetches again.
 */
import type { useSportsbookPromotions } from '@varantis/reward-center-data/promotions';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';

type PromotionsFailedProps = Pick<ReturnType<typeof useSportsbookPromotions>, 'isRefetching' | 'refetch'>;

export const PromotionsFailed = ({ isRefetching, refetch }: PromotionsFailedProps) => (
  <PageNotice
    isError
    title="We couldn’t load the promotions"
    description="Please check your connection and try again."
    action={{ text: 'Try Again', loading: isRefetching, onPress: () => void refetch() }}
  />
);
