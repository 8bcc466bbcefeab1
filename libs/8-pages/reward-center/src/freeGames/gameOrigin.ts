import { getSettings } from '@varantis/core-buildtime-config';
import { isSecureAddress, scriptLiteral } from '@varantis/platform';

/** Without the port: the games of one vendor share a domain. */
const domainOf = (origin: string): string => /^https?:\/\/([^/:]+)/.exec(origin)?.[1] ?? '';

/** Only pages of the games' vendor may speak to the app: others could fill the betslip. */
export function isGameOrigin(origin: string): boolean {
  const domain = domainOf(getSettings().freeGamesOrigin);
  const host = domainOf(origin);
  return isSecureAddress(origin) && domain !== '' && (host === domain || host.endsWith(`.${domain}`));
}

/**
 * Hands the page's messages on to the app. A game posts to the window around it, and on a phone there
 * is none. It checks each sender, as the page may hold frames of others.
 */
export function postMessageShim(): string {
  const { freeGamesOrigin } = getSettings();
  const scheme = isSecureAddress(freeGamesOrigin) ? freeGamesOrigin.split('//')[0] : 'https:';
  return `(function (domain, scheme) {
  var bridge = window.ReactNativeWebView;
  if (!bridge || !domain) return;
  window.addEventListener('message', function (event) {
    var sender = /^(https?:)\\/\\/([^/:]+)/.exec(event.origin || '');
    if (!sender || sender[1] !== scheme) return;
    var host = sender[2];
    if (host !== domain && host.slice(-domain.length - 1) !== '.' + domain) return;
    bridge.postMessage(typeof event.data === 'string' ? event.data : JSON.stringify(event.data));
  });
})(${scriptLiteral(domainOf(freeGamesOrigin))}, ${scriptLiteral(scheme)});
true;`;
}
