import { useCashierStore } from '@varantis/cashier/store';
import { usePathname } from 'expo-router';

/** Whether what holds a stuck player steps aside: for what `WaysOut` leads to, and until they come back from there. */
export function useIsLetThrough(isStuck: boolean): boolean {
  const isInAccount = usePathname().startsWith('/account');
  // It would cover the word that the cashier can't open, too.
  const isWithdrawing = useCashierStore(({ ui }) => ui.modal !== null || (ui.isOpen && ui.entryPoint === 'WITHDRAWAL'));
  return isStuck && (isInAccount || isWithdrawing);
}
