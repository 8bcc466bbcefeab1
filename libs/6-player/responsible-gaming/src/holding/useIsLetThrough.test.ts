import { act, renderHook } from '@testing-library/react-native';
import { useCashierStore } from '@varantis/cashier/store';
import { useIsLetThrough } from './useIsLetThrough';

jest.mock('expo-router', () => ({ usePathname: () => '/' }));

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
  tell(null);
  expect(result.current).toBe(false);
});
