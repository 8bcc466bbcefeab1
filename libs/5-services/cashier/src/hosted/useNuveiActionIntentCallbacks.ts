import { liveChatService } from '@varantis/live-chat';
import { openUrl } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { getPaymentSupportUrl } from '../parts/getPaymentSupportUrl';
import { close } from '../store/navigation';
import type { ActionIntentCallbacks } from './handleNuveiAction';
import { logNuvei } from './nuveiLog';

/** Where the page's links lead inside the app. */
export function useNuveiActionIntentCallbacks(overrides: ActionIntentCallbacks = {}): ActionIntentCallbacks {
  const router = useRouter();
  return {
    onShowLimits: () => logNuvei('The page asked for the limits'),
    onBackToAccount: close,
    onShowTransactionHistory() {
      close();
      router.push({ pathname: '/(modal)/account', params: { path: 'my-account.transactions-history' } });
    },
    onShowChat() {
      close();
      void liveChatService.open('nuvei-cashier');
    },
    onViewPaymentSupport: () => void openUrl(getPaymentSupportUrl(), { browser: 'system' }),
    ...overrides,
  };
}
