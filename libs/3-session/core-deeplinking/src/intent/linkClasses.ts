/*
 * Sorts incoming links by plain text tests on scheme, path, query or host, so that even an address
 * that cannot be parsed gets an answer. The tests are independent and may overlap, which leaves
 * the order of asking to the caller.
 */
import { deeplinkingConfig } from '@varantis/core-buildtime-config';
import { extractQueryParams } from '../mapper/normalizePath';

function schemeOf(path: string): string | null {
  const end = path.indexOf('://');
  return end < 0 ? null : path.slice(0, end).toLowerCase();
}

export const isWebLink = (path: string): boolean => ['http', 'https'].includes(schemeOf(path) ?? '');

const DEV_CLIENT_SCHEME = 'exp';
const DEV_CLIENT_MARKER = 'expo-development-client';

/** The development client starts the app with an address of its own. */
export function isDevClientIntent(path: string): boolean {
  const scheme = schemeOf(path);
  if (scheme === null) return false;
  return (
    scheme === DEV_CLIENT_SCHEME ||
    scheme.startsWith(`${DEV_CLIENT_SCHEME}+`) ||
    path.toLowerCase().includes(DEV_CLIENT_MARKER)
  );
}

/** Where payment providers send the player back to; the cashier's own browser session waits for it. */
export const isPaymentCallback = (path: string): boolean =>
  path.includes('/payments/pam-deposits') || path.includes('/payments/pam-withdrawal');

const RETAIL_KEYS = ['dl', 'mode', 'deep_link_value'];

export function isRetailModeLink(path: string): boolean {
  // A mention of the casino anywhere in the link, even in its query, overrules the retail mode.
  if (path.toLowerCase().includes('casino')) return false;
  const params = new URLSearchParams(extractQueryParams(path) ?? '');
  // A repeated key counts with each of its values, in whatever letter case.
  return RETAIL_KEYS.some((key) => params.getAll(key).some((value) => value.toLowerCase() === 'retail_mode'));
}

export function isOneLink(path: string): boolean {
  const link = path.toLowerCase();
  // An empty host must be skipped, since every string includes the empty one.
  return deeplinkingConfig.oneLinkHosts.some(({ host }) => host !== '' && link.includes(host.toLowerCase()));
}
