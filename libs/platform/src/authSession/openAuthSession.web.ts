import type { AuthSessionResult } from './types';

const WINDOW = 'popup,width=480,height=720';
/** No event tells that a window of another origin was closed. */
const LOOK_EVERY_MS = 500;
/** Where the window finds the name of the channel to this page. public/index.html reads it. */
const CHANNEL_KEY = 'varantis\\auth-session';

/** An empty window that can't reach this page: the provider's could lead the app's own tab to a false login. */
function openDetached(channelName: string): Window | null {
  const popup = window.open('', '_blank', WINDOW);
  if (!popup) return null;
  popup.sessionStorage.setItem(CHANNEL_KEY, channelName);
  popup.opener = null;
  return popup;
}

/**
 * In a browser the page has a window of its own. Where it returns to, the web site posts the address to this
 * page (public/index.html) in place of starting the app again, which would know nothing of the payment.
 */
export function openAuthSession(url: string, returnUrl: string, signal?: AbortSignal): Promise<AuthSessionResult> {
  const channelName = `auth-session-${crypto.getRandomValues(new Uint32Array(2)).join('-')}`;
  const popup = openDetached(channelName);
  if (!popup) return Promise.resolve({ type: 'blocked' });
  // Only pages of this origin can speak in it.
  const channel = new BroadcastChannel(channelName);
  popup.location.replace(url);
  return new Promise((resolve) => {
    const end = (result: AuthSessionResult) => {
      clearInterval(timer);
      channel.close();
      popup.close();
      resolve(result);
    };
    channel.onmessage = ({ data }: MessageEvent<unknown>) => {
      if (returnUrl && typeof data === 'string' && data.startsWith(returnUrl)) end({ type: 'success', url: data });
    };
    const timer = setInterval(() => {
      if (popup.closed) end({ type: 'dismiss' });
    }, LOOK_EVERY_MS);
    signal?.addEventListener('abort', () => end({ type: 'dismiss' }), { once: true });
  });
}
