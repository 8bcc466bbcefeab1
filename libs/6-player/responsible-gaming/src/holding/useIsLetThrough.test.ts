/*
 * Checks when the hook lets a stuck player through, using the real cashier store and account
 * section and a mocked path. The first test follows one mounted hook as the cashier's modal comes
 * and goes; the table mounts a new one for each place.
 */
import { act, renderHook } from '@testing-library/react-native';
import { shownAccountSection$ } from '@varantis/account-flow/menu';
import { useCashierStore } from '@varantis/cashier/store';
import { useIsLetThrough } from './useIsLetThrough';

/**
 * Jest lifts `jest.mock` above the imports and accepts only outside variables whose name begins
 * with "mock". The path is read at each call, so a test can change it.
 */
let mockPath = '/';
jest.mock('expo-router', () => ({ usePathname: () => mockPath }));

it('uncovers the word that no withdrawal can begin, for whoever is stuck, and comes back after it', () => {
  const { result, rerender } = renderHook(({ isStuck }: { isStuck: boolean }) => useIsLetThrough(isStuck), {
    initialProps: { isStuck: true },
  });
  const tell = (modal: ReturnType<typeof useCashierStore.getState>['ui']['modal']) =>
    act(() => useCashierStore.setState(({ ui }) => ({ ui: { ...ui, modal } })));
  expect(result.current).toBe(false);
  tell({ type: 'CASHIER_ERROR', data: { origin: 'opening' } });
  expect(result.current).toBe(true);
  rerender({ isStuck: false });
  expect(result.current).toBe(false);
  rerender({ isStuck: true });
  // The table below spreads the store's `ui` and keeps its modal, so one left here would count as
  // withdrawing there.
  tell(null);
  expect(result.current).toBe(false);
});

it.each([
  ['/account', 'responsible-gaming', null, true],
  ['/account', '', null, false],
  ['/account', 'preferences', null, false],
  ['/account-flows/change-email', 'responsible-gaming', null, false],
  ['/', '', 'WITHDRAWAL', true],
  ['/account', 'responsible-gaming', 'ACCOUNT', false],
] as const)(
  'at %s, in "%s", with the cashier open for %s, it steps aside: %s',
  (path, section, entryPoint, expected) => {
    mockPath = path;
    shownAccountSection$.set(section);
    useCashierStore.setState(({ ui }) => ({ ui: { ...ui, entryPoint, isOpen: entryPoint !== null } }));
    expect(renderHook(() => useIsLetThrough(true)).result.current).toBe(expected);
  },
);
