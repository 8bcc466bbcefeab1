/*
 * Checks which header item is marked for a path, on the real item lists.
 */
import { CASINO_NAV_ITEMS, SBK_NAV_ITEMS } from './surfaceItems';
import { isSurfaceSelected } from './useGlobalHeaderNav';

// '/casinos' stays with sports, as it isn't below '/casino'. '/rewards' marks nothing in the
// sportsbook list, which has no item for it.
it.each([
  [SBK_NAV_ITEMS, '/', 'sports'],
  [SBK_NAV_ITEMS, '/sport/12', 'sports'],
  [SBK_NAV_ITEMS, '/casinos', 'sports'],
  [SBK_NAV_ITEMS, '/casino/game', 'casino'],
  [SBK_NAV_ITEMS, '/promos/refer', 'promos'],
  [SBK_NAV_ITEMS, '/rewards', undefined],
  [CASINO_NAV_ITEMS, '/', 'casino'],
  [CASINO_NAV_ITEMS, '/rewards/tier', 'rewards'],
])('%j at %s marks %s', (items, path, expected) => {
  // Comparing the whole list of ids also catches two items marked at once.
  expect(items.filter(({ route }) => isSurfaceSelected(route, path)).map(({ id }) => id)).toEqual(
    expected ? [expected] : [],
  );
});
