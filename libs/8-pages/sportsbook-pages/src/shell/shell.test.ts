/*
 * Tests two hooks of the shell: the space that `useBetslipDrawerInset` keeps for the drawer, and
 * the redirect to the casino that `useSportsbookBootstrap` makes at launch. Both follow shared
 * stores, so the tests write to a store and then look at the hook's result or the router's calls.
 * Those stores and `launch` outlive a test and have to be put back.
 */
import { act, renderHook } from '@testing-library/react-native';
import { addSelection, clearAll } from '@varantis/betslip-data';
import { defaultPreferences, userPreferences$ } from '@varantis/sportsbook-shared';
import { useBetslipDrawerInset } from './useBetslipDrawerInset';
import { launch, useSportsbookBootstrap } from './useSportsbookBootstrap';

// Stubs for the three connections keep the bootstrap from opening streams; the rest of the module
// stays real.
jest.mock('@varantis/core-data-stream/sportsbook', () => ({
  ...jest.requireActual('@varantis/core-data-stream/sportsbook'),
  connectPricingDiffusion: jest.fn(),
  connectLivescoresDiffusion: jest.fn(),
  connectMicrobettingDiffusion: jest.fn(),
}));

beforeEach(() => {
  launch.isOver = false;
});

it('leaves space for the drawer only while it rests, with selections, on the tab bar', () => {
  const { result, rerender } = renderHook(useBetslipDrawerInset, { initialProps: 60 });
  // Applies one change and returns the height that follows. `void` drops what the change returns,
  // since `act` would treat a promise as asynchronous work.
  const insetAfter = (change: () => unknown) => {
    act(() => void change());
    return result.current.betslipTabBarHeight;
  };
  const selection = { selectionId: 's', marketId: 'm', eventId: 'e', selectionType: 'H' };
  expect(insetAfter(() => addSelection(selection))).toBe(60);
  expect(insetAfter(() => result.current.handleDrawerModeChange('quickbet'))).toBe(60);
  // At rest the drawer adds 56 to the 60 of the tab bar.
  expect(insetAfter(() => result.current.handleDrawerModeChange('closed'))).toBe(116);
  // A height that isn't a number counts as 0, which leaves the drawer's 56.
  expect(insetAfter(() => rerender(Number.NaN))).toBe(56);
  expect(insetAfter(clearAll)).toBe(0);
});

it('opens the casino once for a player who prefers it, and only where it is offered', () => {
  const router = { replace: jest.fn() };
  const start = { router, showCasino: false, isAtHome: true };
  const { rerender } = renderHook(useSportsbookBootstrap, { initialProps: start });
  act(() => userPreferences$.homeDefault.set('casino'));
  expect(router.replace).not.toHaveBeenCalled();
  // Offered, withdrawn and offered again: the first offer redirects, the second must not.
  for (const showCasino of [true, false, true]) rerender({ ...start, showCasino });
  expect(router.replace.mock.calls).toEqual([['/casino']]);
  act(() => userPreferences$.set({ ...defaultPreferences }));
});

// Each list holds the values of `isAtHome` in order, the first for the mount and the others for
// rerenders. The preference comes after all of them, and by then a start elsewhere or a move away
// from home has ruled out the redirect, even if the player is at home again.
it.each([
  ['a link opened the app', [false]],
  ['a link opened the app and the player has gone home since', [false, true]],
  ['the player logs in before the preference comes', [true, false, true]],
])('leaves the player where they are when %s', (_, places) => {
  const router = { replace: jest.fn() };
  const [isAtHome, ...later] = places;
  const start = { router, showCasino: true, isAtHome: isAtHome! };
  const { rerender } = renderHook(useSportsbookBootstrap, { initialProps: start });
  for (const place of later) rerender({ ...start, isAtHome: place });
  act(() => userPreferences$.homeDefault.set('casino'));
  expect(router.replace).not.toHaveBeenCalled();
  act(() => userPreferences$.set({ ...defaultPreferences }));
});

// The preference is set before the mount, so the launch itself opens the casino once. The
// rerenders then move the player away from home and on to the place in `last`, where an empty
// object changes nothing. Unmounting and rendering anew stands for the login, and `openings`
// counts both mounts: 2 means that the login opened the casino again.
it.each([
  ['the casino, where the launch led', 'opens it again', {}, 2],
  ['another page', 'stays at home', { isElsewhere: true }, 1],
  ['the home page, gone back to from the casino', 'stays there', { isAtHome: true }, 1],
])('a login after a session that lapsed on %s, %s', (_, _then, last, openings) => {
  const router = { replace: jest.fn() };
  const start = { router, showCasino: true, isAtHome: true };
  userPreferences$.homeDefault.set('casino');
  const { rerender, unmount } = renderHook(useSportsbookBootstrap, { initialProps: start });
  rerender({ ...start, isAtHome: false });
  rerender({ ...start, isAtHome: false, ...last });
  unmount();
  renderHook(useSportsbookBootstrap, { initialProps: start });
  expect(router.replace).toHaveBeenCalledTimes(openings);
  act(() => userPreferences$.set({ ...defaultPreferences }));
});
