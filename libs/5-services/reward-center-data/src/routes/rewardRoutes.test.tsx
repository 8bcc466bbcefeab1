/*
 * Tests the addresses of the rewards pages: those built under the default base or a host's own,
 * the tab read back from a path, and the sheet that opens for a promotion with the migration flag
 * on or off.
 */
import { renderHook } from '@testing-library/react-native';

import {
  createRewardRoutes,
  promoDetailPath,
  rewardPathSegments,
  RoutesProvider,
  useRewardRoutes,
} from './rewardRoutes';

it('leads below /promos, or below the base of the host around it', () => {
  expect(renderHook(useRewardRoutes).result.current.bonus('7')).toBe('/promos/bonus/7');
  const wrapper = ({ children }: React.PropsWithChildren) => (
    <RoutesProvider value={createRewardRoutes('/club')}>{children}</RoutesProvider>
  );
  // The games keep their address under any base, and `URLSearchParams` writes the space as a plus
  // sign.
  const { bonuses, freeToPlay } = renderHook(useRewardRoutes, { wrapper }).result.current;
  expect([bonuses, freeToPlay(), freeToPlay({ game: 'Lucky Reef' })]).toEqual([
    '/club/bonuses',
    '/free_to_play',
    '/free_to_play?game=Lucky+Reef',
  ]);
});

// A slash at the end of the base makes no difference, and segments past the second are dropped.
// The last row shares the letters of the base but isn't below it.
it.each([
  ['/promos', '/promos', { onBase: true }],
  ['/promos/bonuses', '/promos/', { onBase: true, tabSegment: 'bonuses' }],
  ['/promos/promo/big-week/terms', '/promos', { onBase: true, tabSegment: 'promo', nestedSegment: 'big-week' }],
  ['/promosx', '/promos', { onBase: false }],
])('finds the tab of %s below %s', (path, base, expected) => expect(rewardPathSegments(path, base)).toEqual(expected));

/**
 * Once migrated, the slug no longer counts: without a collection id the path falls back to the
 * base page.
 */
const old = { isMDMPromoMigrationEnabled: false, slug: 's' };
const migrated = { isMDMPromoMigrationEnabled: true, slug: 's' };
it.each([
  ['/(modals_reward_center)/promos/promo/collectionid/4', { ...migrated, collectionId: '4' }],
  ['/promos', migrated],
  ['/(modals_reward_center)/promos/promo/s', old],
])('opens %s for %j', (pathname, promo) => expect(promoDetailPath(promo)).toEqual({ pathname }));

it('hands the campaign on beside the slug', () =>
  expect(promoDetailPath({ ...old, campaignId: 'c' }).params).toEqual({ campaignId: 'c' }));
