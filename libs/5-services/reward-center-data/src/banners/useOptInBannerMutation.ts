import { useMutation, useQueryClient, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { playerScope } from '@varantis/platform';
import { joinCampaign } from '../promotions/optIn';
import type { PageBanner } from './banner';
import { useBannersKey, withOptIn } from './useBannersQuery';

/** Shows the player as opted in at once. False when there is no list yet: an empty one would hide all banners. */
export async function onOptInMutation(
  campaignId: string,
  queryClient: QueryClient,
  queryKey: QueryKey,
): Promise<boolean> {
  if (!Array.isArray(queryClient.getQueryData(queryKey))) return false;
  // A response that is on its way doesn't know of the opt-in.
  await queryClient.cancelQueries({ queryKey });
  mark(queryClient, queryKey, campaignId, true);
  return true;
}

const mark = (queryClient: QueryClient, queryKey: QueryKey, campaignId: string, isOptedIn: boolean) =>
  queryClient.setQueryData<PageBanner[]>(queryKey, (banners) => banners && withOptIn(banners, campaignId, isOptedIn));

/** Joins a banner's campaign, by its id. */
export function useOptInBannerMutation(sport: string, competitionId: string | null | undefined, screen: string) {
  const queryClient = useQueryClient();
  const queryKey = useBannersKey(sport, competitionId);
  return useMutation({
    mutationFn: (campaignId: string) => joinCampaign(campaignId, screen),
    onMutate: async (campaignId) => ({
      queryKey,
      player: playerScope.mark(),
      isShown: await onOptInMutation(campaignId, queryClient, queryKey),
    }),
    // Only this campaign's mark: another opt-in may have changed the list since.
    onError: (_error, campaignId, context) =>
      context?.isShown && mark(queryClient, context.queryKey, campaignId, false),
    onSuccess: (_answer, _campaignId, { queryKey: key, player, isShown }) => {
      if (!isShown && playerScope.isCurrent(player)) void queryClient.invalidateQueries({ queryKey: key });
    },
  });
}
