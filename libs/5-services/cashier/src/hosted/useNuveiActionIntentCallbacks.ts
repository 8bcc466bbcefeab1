/*
 * Supplies the default navigation for links on the provider's page. Limits and history close the
 * cashier and open an account path, chat closes it and opens the chat, and payment support goes to
 * the system's browser.
 */
import { ACCOUNT_PATHS } from '@varantis/account-flow/menu';
import liveChatService from '@varantis/live-chat';
import { openUrl } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { leaveCashier } from '../deposit/leaveCashier';
import { getPaymentSupportUrl } from '../parts/getPaymentSupportUrl';
import { close } from '../store/navigation';
import type { ActionIntentCallbacks } from './handleNuveiAction';

/** Where the page's links lead inside the app. */
export function useNuveiActionIntentCallbacks(overrides: ActionIntentCallbacks = {}): ActionIntentCallbacks {
  const router = useRouter();
  // Returns a handler, so nothing closes until the link is used. The cashier closes before the
  // account modal is pushed.
  const leaveFor = (path: string) => () => {
    close();
    router.push({ pathname: '/(modal)/account', params: { path } });
  };
  // Overrides are spread last, so a caller's entry replaces the default of the same name.
  return {
    onShowLimits: leaveFor(ACCOUNT_PATHS.responsibleGaming.gamingLimits),
    onBackToAccount: leaveCashier,
    onShowTransactionHistory: leaveFor(ACCOUNT_PATHS.myAccount.transactionsHistory),
    onShowChat() {
      close();
      void liveChatService.open('nuvei-cashier');
    },
    onViewPaymentSupport: () => void openUrl(getPaymentSupportUrl(), { browser: 'system' }),
    ...overrides,
  };
}
