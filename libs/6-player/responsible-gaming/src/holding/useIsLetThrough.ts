import { useCashierStore } from '@varantis/cashier/store';
import { usePathname } from 'expo-router';

/** Whether what holds a stuck player steps aside: for what `WaysOut` leads to, and until they come back from there. */
export function useIsLetThrough(isStuck: boolean): boolean {
  const isInAccount = usePathname().startsWith('/account');
  const isWithdrawing = useCashierStore(({ ui }) => ui.isOpen && ui.entryPoint === 'WITHDRAWAL');
  return isStuck && (isInAccount || isWithdrawing);
}
