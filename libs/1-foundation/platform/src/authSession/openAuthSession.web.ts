import type { AuthSessionResult } from './types';

const WINDOW = 'popup,width=480,height=720';
/** No event tells that a window of another origin was closed. */
const LOOK_EVERY_MS = 500;
/** Where the window finds the name of the channel to this page. public/index.html reads it. */
const CHANNEL_KEY = 'varantis\\auth-session';

let opener: HTMLIFrameElement | undefined;

/**
 * A page can lead the window that opened it elsewhere, for instance to a false login, and that is not to be the app:
 * opened once more by its name, the new window belongs to an empty frame. The first time it has to be the app, which
 * a press anywhere lets open windows, also one inside a provider's frame.
 */
function openWindow(name: string): Window | null {
  const popup = window.open('', name, WINDOW);
  if (!popup) return null;
  opener ??= document.body.appendChild(Object.assign(document.createElement('iframe'), { hidden: true }));
  opener.contentWindow?.open('', name);
  popup.sessionStorage.setItem(CHANNEL_KEY, name);
  return popup;
}

/**
 * In a browser the page has a window of its own. Where it returns to, the web site posts the address to this
 * page (public/index.html) in place of starting the app again, which would know nothing of the payment.
 */
export function openAuthSession(url: string, returnUrl: string, signal?: AbortSignal): Promise<AuthSessionResult> {
  const channelName = `auth-session-${crypto.getRandomValues(new Uint32Array(2)).join('-')}`;
  const popup = openWindow(channelName);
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
    let wasLeft = false;
    const timer = setInterval(() => {
      // A window that is back on this site counts as closed too (Cross-Origin-Opener-Policy), and its address may still
      // be on the way.
      if (wasLeft) end({ type: 'dismiss' });
      // So does one of a provider that lets no other site hold its window, while the player is at work in it. The focus
      // is asked for, since a window beside the app leaves it visible, and not every browser tells of each change.
      wasLeft = popup.closed && document.hasFocus();
    }, LOOK_EVERY_MS);
    signal?.addEventListener('abort', () => end({ type: 'dismiss' }), { once: true });
  });
}
