import { isSecureAddress, openAuthSession } from '@varantis/platform';
import { useEffect, useReducer, useRef } from 'react';
import type { RedirectUrls } from '../api/schemas';
import { markVisit } from '../store/cashierState';
import {
  showExternalPaymentPopupBlocked,
  showExternalPaymentPopupClosedBeforeCompletedError,
  showExternalPaymentPopupFailed,
  showExternalPaymentPopupSuccess,
} from '../store/providerPage';
import { useCashierStore } from '../store/useCashierStore';
import { matchRedirectStatus } from './redirectUrls';

/** Shows a provider's page, and tells the store how it ended. */
async function openPaymentBrowser(url: string, redirectUrls: RedirectUrls, signal: AbortSignal): Promise<void> {
  // What the three addresses have in common.
  const returnUrl = redirectUrls.success.split('&status=')[0] ?? redirectUrls.success;
  const isSameVisit = markVisit();
  try {
    const result = await openAuthSession(url, returnUrl, signal);
    if (!isSameVisit()) return;
    if (result.type === 'blocked') {
      showExternalPaymentPopupBlocked();
      return;
    }
    const status = result.type === 'success' ? matchRedirectStatus(result.url, redirectUrls) : null;
    if (status === 'failure') showExternalPaymentPopupFailed();
    else if (status) showExternalPaymentPopupSuccess();
    else showExternalPaymentPopupClosedBeforeCompletedError();
  } catch {
    if (isSameVisit()) showExternalPaymentPopupClosedBeforeCompletedError();
  }
}

/** Opens the page that a payment asks for. One window for the whole app, so it is mounted once, at the root. */
export function PaymentWebView(): null {
  const redirectUrl = useCashierStore(({ transaction }) => transaction.redirectUrl);
  const redirectUrls = useCashierStore(({ transaction }) => transaction.redirectUrls);
  const openWindow = useRef<AbortController | undefined>(undefined);
  const [endedWindows, countEnd] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    // Nobody waits for it any more. Left open, it would hold the next payment's page back.
    if (!redirectUrl) openWindow.current?.abort();
    if (!redirectUrl || !redirectUrls || openWindow.current) return;
    if (!isSecureAddress(redirectUrl)) {
      showExternalPaymentPopupFailed();
      return;
    }
    openWindow.current = new AbortController();
    void openPaymentBrowser(redirectUrl, redirectUrls, openWindow.current.signal).then(() => {
      openWindow.current = undefined;
      countEnd();
    });
  }, [redirectUrl, redirectUrls, endedWindows]);
  return null;
}
