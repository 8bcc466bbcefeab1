import { act, renderHook } from '@testing-library/react-native';
import { addSelection, clearAll } from '@varantis/betslip-data';
import { defaultPreferences, userPreferences$ } from '@varantis/sportsbook-shared';
import { useBetslipDrawerInset } from './useBetslipDrawerInset';
import { useSportsbookBootstrap } from './useSportsbookBootstrap';

jest.mock('@varantis/core-data-stream/sportsbook', () => ({
  ...jest.requireActual('@varantis/core-data-stream/sportsbook'),
  connectPricingDiffusion: jest.fn(),
  connectLivescoresDiffusion: jest.fn(),
  connectMicrobettingDiffusion: jest.fn(),
}));

it('leaves space for the drawer only while it rests, with selections, on the tab bar', () => {
  const { result, rerender } = renderHook(useBetslipDrawerInset, { initialProps: 60 });
  const insetAfter = (change: () => unknown) => {
    act(() => void change());
    return result.current.betslipTabBarHeight;
  };
  const selection = { selectionId: 's', marketId: 'm', eventId: 'e', selectionType: 'H' };
  expect(insetAfter(() => addSelection(selection))).toBe(60);
  expect(insetAfter(() => result.current.handleDrawerModeChange('quickbet'))).toBe(60);
  expect(insetAfter(() => result.current.handleDrawerModeChange('closed'))).toBe(116);
  expect(insetAfter(() => rerender(Number.NaN))).toBe(56);
  expect(insetAfter(clearAll)).toBe(0);
});

it('opens the casino once for a player who prefers it, and only where it is offered', () => {
  const router = { replace: jest.fn() };
  const { rerender } = renderHook(useSportsbookBootstrap, { initialProps: { router, showCasino: false } });
  act(() => userPreferences$.homeDefault.set('casino'));
  expect(router.replace).not.toHaveBeenCalled();
  for (const showCasino of [true, false, true]) rerender({ router, showCasino });
  expect(router.replace.mock.calls).toEqual([['/casino']]);
  act(() => userPreferences$.set({ ...defaultPreferences }));
});
