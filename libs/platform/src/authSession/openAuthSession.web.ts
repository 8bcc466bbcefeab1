import type { AuthSessionResult } from './types';

const WINDOW = 'popup,width=480,height=720';
/** No event tells that a window of another origin was closed. */
const LOOK_EVERY_MS = 500;

/**
 * In a browser the page has a window of its own. Where it returns to, the web site posts the address to this
 * page (public/index.html) in place of starting the app again, which would know nothing of the payment.
 */
export function openAuthSession(url: string, returnUrl: string, signal?: AbortSignal): Promise<AuthSessionResult> {
  const popup = window.open(url, '_blank', WINDOW);
  if (!popup) return Promise.resolve({ type: 'blocked' });
  return new Promise((resolve) => {
    const end = (result: AuthSessionResult) => {
      clearInterval(timer);
      window.removeEventListener('message', receive);
      popup.close();
      resolve(result);
    };
    const receive = ({ source, origin, data }: MessageEvent<unknown>) => {
      if (source !== popup || typeof data !== 'string' || !data.startsWith(returnUrl)) return;
      if (origin === new URL(returnUrl).origin) end({ type: 'success', url: data });
    };
    const timer = setInterval(() => {
      if (popup.closed) end({ type: 'dismiss' });
    }, LOOK_EVERY_MS);
    window.addEventListener('message', receive);
    signal?.addEventListener('abort', () => end({ type: 'dismiss' }), { once: true });
  });
}
