/*
 * Checks how the articles and banners of the rewards center are cached: which records an
 * invalidation marks as outdated, and how two hooks turn one answer into different shapes. Hooks
 * render inside a provider that holds the shared queryClient, the same cache the tests seed and
 * inspect directly. That cache outlives a test, so it is cleared after each one.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { ApiGatewayClient } from '@varantis/core-networking';
import { queryClient } from '@varantis/sportsbook-shared';
import { QueryClientProvider } from '@tanstack/react-query';
import { createElement, type ReactNode } from 'react';

import {
  invalidateRewardsCenterInfo,
  invalidateStaticBanners,
  useRewardsCenterInfo,
  useRewardsCenterInfoItems,
} from '.';
import { rewardCenterQueryKeys as keys } from '../growth/queryKeys';

jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual('@varantis/feature-flags'),
  // Fixed, while the other flags keep their real code, so that the outcome doesn't hang on this
  // flag's value.
  useCasinoFlag: () => true,
}));

const wrapper = ({ children }: { children: ReactNode }) =>
  createElement(QueryClientProvider, { client: queryClient }, children);

afterEach(() => queryClient.clear());

it('asks anew for the articles or the banners alone, of every place and player', () => {
  const articles = keys.rewardsCenterInfo.list('nj');
  const banners = keys.staticBanners.list('nj', '7');
  for (const key of [articles, banners]) queryClient.setQueryData(key, []);
  // Reads the flag from the cache without rendering a hook. The pair is in the order articles,
  // banners, so [false, true] means that only the banners are outdated.
  const outdated = () => [articles, banners].map((key) => queryClient.getQueryState(key)?.isInvalidated);
  // The call names neither the place 'nj' nor the player '7', yet the record stored under both
  // must be marked.
  invalidateStaticBanners();
  expect(outdated()).toEqual([false, true]);
  invalidateRewardsCenterInfo();
  expect(outdated()).toEqual([true, true]);
});

it('one request brings the articles, as they came and as promotions, to the pages that ask for them', async () => {
  const article = { uid: 'a1', title: 'Slots', shortTitle: '', description: 'How they pay', bannerImage: 'a.png' };
  const body = [{ ...article, slug: 'slots', priority: 2, type: 'GUIDE', cta: null }];
  // A Response body can be read only once, so each call gets a new one.
  const get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => new Response(JSON.stringify(body)));
  const { result } = renderHook(() => [useRewardsCenterInfoItems(true), useRewardsCenterInfo(true)] as const, {
    wrapper,
  });
  expect(result.current).toEqual([{ data: [], isLoading: true }, []]);
  await waitFor(() => expect(result.current[0].isLoading).toBe(false));
  expect(result.current[0].data).toMatchObject([{ uid: 'a1', bonusType: 'GUIDE', cta: null }]);
  // The same article in its other shape: the description becomes product_description, and a cta of
  // null becomes an empty cta_link.
  expect(result.current[1]).toMatchObject([{ vertical: 'faq', product_description: 'How they pay', cta_link: '' }]);
  expect(get).toHaveBeenCalledTimes(1);

  // Without the argument the hook gives an empty list, although the articles have just been
  // loaded.
  const other = renderHook(() => useRewardsCenterInfo(), { wrapper });
  expect(other.result.current).toEqual([]);
});
