/*
 * Recognises addresses that belong to the app: one of its custom schemes, a OneLink host, a web
 * address whose query carries a route override, or the app link host with a fitting path. The
 * checks run in that order, and an address that can't be parsed is refused.
 */
import { deeplinkingConfig } from '@varantis/core-buildtime-config';
import { getRouteOverride } from '../links/routeOverride';
import { parseUrl } from './parseUrl';

const isSame = (left: string, right: string) => left.toLowerCase() === right.toLowerCase();

/** Whether the app itself should handle an address that a web page leads to. */
export function isAppDeeplinkCandidate(url: string): boolean {
  const address = parseUrl(url);
  if (!address) return false;
  // The protocol ends in a colon: 'https:' becomes 'https'.
  const scheme = address.protocol.slice(0, -1);
  if (scheme !== 'http' && scheme !== 'https') {
    return deeplinkingConfig.customSchemes.some((own) => isSame(own, scheme));
  }
  if (deeplinkingConfig.oneLinkHosts.some(({ host }) => isSame(host, address.host))) return true;
  if (getRouteOverride(address.searchParams)) return true;

  const { appLinkHost, appLinkPatterns } = deeplinkingConfig;
  if (!appLinkHost || !isSame(appLinkHost, address.host)) return false;
  // Without patterns, any path on the app link host counts.
  if (appLinkPatterns.length === 0) return true;
  // The added ^ and $ make a pattern cover the whole path, not just a part of it.
  return appLinkPatterns.some(
    ({ host, patterns }) =>
      isSame(host, address.host) && patterns.some((pattern) => new RegExp(`^(?:${pattern})$`).test(address.pathname)),
  );
}
