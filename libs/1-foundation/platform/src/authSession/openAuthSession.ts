import * as WebBrowser from 'expo-web-browser';
import type { AuthSessionResult } from './types';

/**
 * Shows a page over the app until it leads to an address that begins with `returnUrl`, or the player closes it.
 * In a browser the page stands beside the app, and the signal closes it.
 */
export async function openAuthSession(
  url: string,
  returnUrl: string,
  _signal?: AbortSignal,
): Promise<AuthSessionResult> {
  const result = await WebBrowser.openAuthSessionAsync(url, returnUrl, { createTask: false });
  return result.type === 'success' && result.url ? { type: 'success', url: result.url } : { type: 'dismiss' };
}
