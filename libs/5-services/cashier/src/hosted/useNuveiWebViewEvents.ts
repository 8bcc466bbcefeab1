import { deeplinkingConfig, getSettings } from '@varantis/core-buildtime-config';
import { openAuthSession, openUrl, scriptLiteral, type PageViewHandle } from '@varantis/platform';
import { useEffect, useRef, useState, type RefObject } from 'react';
import { AppState } from 'react-native';
import { openModal } from '../store/navigation';
import { logNuvei, warnNuvei } from './nuveiLog';
import { createNuveiDeepLink } from './nuveiUrls';
import { POSTMESSAGE_ACTION } from './pageMessages';

/** Set while the player is in the system's browser; it outlives the screen that led there. */
const systemBrowserOpenRef = { current: false };

/** So that the page looks how the payment went. */
const PLAYER_IS_BACK = JSON.stringify({ action: POSTMESSAGE_ACTION.APP_RETURN_LINK_USED });

/** Some providers refuse to run in a browser inside an app. */
const isSystemBrowserUrl = (link: string): boolean =>
  ['safecharge', getSettings().hostedCashierSystemBrowserHost].some(
    (word) => word !== '' && link.toLowerCase().includes(word),
  );

function decode(link: string): string {
  try {
    return decodeURIComponent(link);
  } catch {
    return link;
  }
}

async function openOutside(link: string, tellReturn: () => void): Promise<void> {
  if (isSystemBrowserUrl(link)) {
    logNuvei('Opening in system browser:', `${link.slice(0, 80)}...`);
    systemBrowserOpenRef.current = true;
    if (await openUrl(link, { browser: 'system' })) return;
    systemBrowserOpenRef.current = false;
    logNuvei('Failed to open system browser:');
    return;
  }
  logNuvei('Opening auth session:', `${link.slice(0, 80)}...`);
  const [scheme] = deeplinkingConfig.customSchemes;
  const { type } = await openAuthSession(link, scheme ? createNuveiDeepLink(scheme) : '');
  if (type === 'blocked') openModal({ type: 'CASHIER_ERROR', data: { origin: 'popup_blocked' } });
  else tellReturn();
}

const isWebPage = (link: string) => /^https?:\/\//i.test(link);

/** What leaves the page, and what may not. */
export function useNuveiWebViewEvents({ url }: { url: string }) {
  const webViewRef = useRef<PageViewHandle>(null);
  const isOpening = useRef(false);
  const [handleOpenInBrowser] = useState(() => async (given: string): Promise<void> => {
    // Decoded, an address that is one already would lose what its own parameters hold.
    const link = isWebPage(given) ? given : decode(given);
    // In a browser, "javascript:" would run as the app itself.
    if (!isWebPage(link)) {
      warnNuvei('Refused to open a link that is no web page');
      return;
    }
    if (isOpening.current) {
      logNuvei('Skipping duplicate open_in_browser call');
      return;
    }
    isOpening.current = true;
    try {
      await openOutside(link, () => webViewRef.current?.post(PLAYER_IS_BACK));
    } catch (error) {
      logNuvei('Failed to open auth session:', error);
    } finally {
      isOpening.current = false;
    }
  });

  async function leavePage(target: string): Promise<void> {
    const isOwn = deeplinkingConfig.customSchemes.some((scheme) => target.startsWith(`${scheme}:`));
    // A bank's app, in which the player approves: the page waits for that.
    if (!isOwn && (await openUrl(target, { browser: 'system' }))) return;
    logNuvei('Custom scheme blocked, returning to cashier:', target);
    webViewRef.current?.run(`window.location.href = ${scriptLiteral(url)};`);
  }

  const handleShouldStartLoad = (target: string): boolean => {
    if (isWebPage(target) || /^(about|blob):/i.test(target)) return true;
    void leavePage(target);
    return false;
  };
  return { handleOpenInBrowser, handleShouldStartLoad, webViewRef };
}

/** Tells the page that the player is back from the system's browser, so that it looks how the payment went. */
export function useNuveiOAuthReturn({ webViewRef }: { webViewRef: RefObject<PageViewHandle | null> }): void {
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active' || !systemBrowserOpenRef.current) return;
      systemBrowserOpenRef.current = false;
      webViewRef.current?.post(PLAYER_IS_BACK);
    });
    return () => subscription.remove();
  }, [webViewRef]);
}
