/*
 * Checks how the header learns which part of the app is in view, from paths and from nested
 * navigation states. The helpers `only` and `wrap` build such states by hand. The last test covers
 * the latch, which remembers a route between calls and so must be reset first.
 */
import { contentSearchParams, readContentRoute, resetContentRouteLatchForTests } from './contentRouteLatch';
import { isRootOverlayFocused, surfacePathFromRootTabs } from './rootState';
import { isCasinoOrPromosPath, pickChromeSurface, surfacePathFromTabsState } from './surfacePaths';

type Route = { name: string; path?: string; params?: object; state?: State };
type State = { index?: number; routes: Route[] };
const only = (route: Route): State => ({ routes: [route] });
/**
 * Puts the state under `times` more routes named "root"; 0 returns it as it is.
 */
const wrap = (state: State, times: number): State =>
  times === 0 ? state : wrap(only({ name: 'root', state }), times - 1);

// "/casinos" shows that a whole path segment must match, not just its first letters.
it.each([
  ['/promos', true],
  ['/casino/game', true],
  ['/casinos', false],
  ['/rewards', false],
])('%s is a casino or promotions path: %s', (path, expected) => expect(isCasinoOrPromosPath(path)).toBe(expected));

// The focused route decides: with `index` 1 it is the second one. A navigator without a state of
// its own is read from `params.screen`.
it.each<[string, State | undefined, string]>([
  ['by name', only({ name: 'promos/games' }), '/promos'],
  ['by a path without a slash', only({ name: 'x', path: 'casino' }), '/casino'],
  [
    'through what is nested',
    only({ name: '(tabs)', state: { index: 1, routes: [{ name: 'a' }, { name: 'casino' }] } }),
    '/casino',
  ],
  [
    'through a screen that was opened and never changed',
    only({ name: '(tabs)', params: { screen: 'rewards' } }),
    '/rewards',
  ],
  ['not by the first letters', only({ name: 'casinos', path: '/promotions' }), '/'],
  ['without a route', { routes: [] }, '/'],
  ['without a state', undefined, '/'],
])('finds the surface %s', (_, state, expected) => expect(surfacePathFromTabsState(state)).toBe(expected));

// The first candidate that names a surface other than "/" wins, so "/casino" beats an earlier "/".
it.each([
  [['/', '/casino'], '/casino'],
  [[undefined, '/'], '/'],
  [[undefined, undefined], '/'],
  [['/promos', '/casino'], '/promos'],
])('picks from %j', (candidates, expected) => expect(pickChromeSurface(...candidates)).toBe(expected));

it('steps through three wrappers at the root and no more', () => {
  const modal = only({ name: '(modal)' });
  expect(isRootOverlayFocused(wrap(modal, 3))).toBe(true);
  expect(isRootOverlayFocused(wrap(modal, 4))).toBe(false);
  expect(isRootOverlayFocused({ routes: [] })).toBe(false);
});

// The overlay is focused at index 1, yet the tabs at index 0 are found. Without a state the answer
// is undefined, not "/", which leaves the choice to another candidate.
it('finds the tabs behind an overlay, and nothing where they have no state', () => {
  const tabs = { name: '(tabs)', state: only({ name: 'casino' }) };
  expect(surfacePathFromRootTabs({ index: 1, routes: [tabs, { name: '(modal)' }] })).toBe('/casino');
  expect(surfacePathFromRootTabs(only({ name: '(tabs)' }))).toBeUndefined();
});

it('keeps the parameters that say something', () => {
  const list = ['1', '2'];
  const kept = contentSearchParams({ a: '', b: 'x', c: [], d: list, e: undefined });
  expect(kept).toEqual({ b: 'x', d: ['1', '2'] });
  // The list is a copy, so a change to the result doesn't reach the parameters passed in.
  expect(kept.d).not.toBe(list);
});

it('holds the last route while an overlay is in front', () => {
  resetContentRouteLatchForTests();
  const read = (pathname: string, root: string) =>
    readContentRoute({ pathname, searchParams: {}, rootState: only({ name: root }), nearestSurface: '/' });
  // Nothing is held yet, so the overlay's own path "/account" must not come back as content.
  expect(read('/account', '(modal)')).toEqual({ path: '/', searchParams: {} });
  const casino = read('/casino/lobby', '(tabs)');
  expect(casino.path).toBe('/casino/lobby');
  // `toBe` asks for the same object and not an equal one, so a reader that compares by identity
  // sees no change.
  expect(read('/account', '(modal)')).toBe(casino);
  // An empty pathname counts as "/" and replaces the held casino route.
  expect(read('', '(tabs)').path).toBe('/');
});
