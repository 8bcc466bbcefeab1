import { ACCOUNT_PATHS, shownAccountSection$ } from '@varantis/account-flow/menu';
import { useCashierStore } from '@varantis/cashier/store';
import { useValue } from '@varantis/state';
import { usePathname } from 'expo-router';

/** Until the menu is there, its place is unknown, and there is nothing to press. */
const LED_TO: readonly (string | null)[] = [null, ACCOUNT_PATHS.responsibleGaming._self];

/**
 * Whether what holds a stuck player steps aside: for what `WaysOut` leads to, and until they leave it. The rest of the
 * account offers a deposit, among other things.
 */
export function useIsLetThrough(isStuck: boolean): boolean {
  const isInAccount = usePathname() === '/account';
  const section = useValue(shownAccountSection$);
  const isDepositing = useCashierStore(({ ui }) => ui.isOpen && ui.entryPoint !== 'WITHDRAWAL');
  // It would cover the word that the cashier can't open, too.
  const isWithdrawing = useCashierStore(({ ui }) => ui.isOpen || ui.modal !== null);
  return isStuck && !isDepositing && (isWithdrawing || (isInAccount && LED_TO.includes(section)));
}
