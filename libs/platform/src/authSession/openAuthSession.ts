import * as WebBrowser from 'expo-web-browser';
import type { AuthSessionResult } from './types';

/** Shows a page over the app until it leads to an address that begins with `returnUrl`, or the player closes it. */
export async function openAuthSession(url: string, returnUrl: string): Promise<AuthSessionResult> {
  const result = await WebBrowser.openAuthSessionAsync(url, returnUrl, { createTask: false });
  return result.type === 'success' && result.url ? { type: 'success', url: result.url } : { type: 'dismiss' };
}
