import { queryClient } from '@varantis/sportsbook-shared';

import { invalidateRewardsCenterInfo, invalidateStaticBanners } from '.';
import { rewardCenterQueryKeys as keys } from '../growth/queryKeys';

it('asks anew for the articles or the banners alone, of every place and player', () => {
  const articles = keys.rewardsCenterInfo.list('nj');
  const banners = keys.staticBanners.list('nj', '7');
  for (const key of [articles, banners]) queryClient.setQueryData(key, []);
  const outdated = () => [articles, banners].map((key) => queryClient.getQueryState(key)?.isInvalidated);
  invalidateStaticBanners();
  expect(outdated()).toEqual([false, true]);
  invalidateRewardsCenterInfo();
  expect(outdated()).toEqual([true, true]);
  queryClient.clear();
});
