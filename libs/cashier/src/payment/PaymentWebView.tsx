import { isSecureAddress, openAuthSession } from '@varantis/platform';
import { useEffect, useReducer, useRef } from 'react';
import type { RedirectUrls } from '../api/schemas';
import { markVisit } from '../store/cashierState';
import {
  showExternalPaymentPopupClosedBeforeCompletedError,
  showExternalPaymentPopupError,
  showExternalPaymentPopupFailed,
  showExternalPaymentPopupSuccess,
} from '../store/providerPage';
import { useCashierStore } from '../store/useCashierStore';
import { matchRedirectStatus } from './redirectUrls';

/** Shows a provider's page, and tells the store how it ended. */
export async function openPaymentBrowser(
  url: string,
  redirectUrls: RedirectUrls,
  inFlight: { current: boolean },
): Promise<void> {
  // What the three addresses have in common.
  const returnUrl = redirectUrls.success.split('&status=')[0] ?? redirectUrls.success;
  const isSameVisit = markVisit();
  inFlight.current = true;
  try {
    const result = await openAuthSession(url, returnUrl);
    if (!isSameVisit()) return;
    if (result.type === 'blocked') {
      showExternalPaymentPopupError('popup_blocked');
      return;
    }
    const status = result.type === 'success' ? matchRedirectStatus(result.url, redirectUrls) : null;
    if (status === 'failure') showExternalPaymentPopupFailed();
    else if (status) showExternalPaymentPopupSuccess(status);
    else showExternalPaymentPopupClosedBeforeCompletedError();
  } catch {
    if (isSameVisit()) showExternalPaymentPopupError('payment_window_closed');
  } finally {
    inFlight.current = false;
  }
}

/** Opens the page that a payment asks for. One window for the whole app, so it is mounted once, at the root. */
export function PaymentWebView(): null {
  const redirectUrl = useCashierStore(({ transaction }) => transaction.redirectUrl);
  const redirectUrls = useCashierStore(({ transaction }) => transaction.redirectUrls);
  const inFlight = useRef(false);
  // A window that outlived its visit holds the next one back until it closes.
  const [endedWindows, countEnd] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!redirectUrl || !redirectUrls || inFlight.current) return;
    if (isSecureAddress(redirectUrl)) void openPaymentBrowser(redirectUrl, redirectUrls, inFlight).then(countEnd);
    else showExternalPaymentPopupFailed();
  }, [redirectUrl, redirectUrls, endedWindows]);
  return null;
}
