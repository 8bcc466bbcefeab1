/*
 * Chooses between loading, cancelling, navigating in the app and opening outside. Allowed help
 * pages load before deep links are considered, app addresses are then translated by
 * redirectSystemPath, and what is left loads only if it has the help site's origin.
 */
import { supportConfig } from '@varantis/core-buildtime-config';
import { redirectSystemPath } from '../intent/redirectSystemPath';
import { isAllowedWebViewUrl } from './isAllowedWebViewUrl';
import { isAppDeeplinkCandidate } from './isAppDeeplinkCandidate';
import { parseUrl } from './parseUrl';

type WebViewDecision =
  | { action: 'load' }
  | { action: 'cancel' }
  | { action: 'navigate'; to: string }
  | { action: 'external' };

/** What happens when a help page inside the app wants to go to another address. */
export function resolveWebViewNavigation(url: string): WebViewDecision {
  if (isAllowedWebViewUrl(url)) return { action: 'load' };
  if (isAppDeeplinkCandidate(url)) {
    const to = redirectSystemPath({ path: url, initial: false });
    if (to === null) return { action: 'cancel' };
    // A result without a leading slash is no route of the app, so it falls through to the origin
    // check.
    if (to.startsWith('/')) return { action: 'navigate', to };
  }
  const help = parseUrl(supportConfig.helpBaseUrl);
  // An unparsable address gives undefined here, which equals no origin, so it ends as 'external'.
  const isHelpSite = help !== null && parseUrl(url)?.origin === help.origin;
  return { action: isHelpSite ? 'load' : 'external' };
}
