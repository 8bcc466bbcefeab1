import { getSettings } from '@varantis/core-buildtime-config';
import { scriptLiteral } from '@varantis/platform';

/**
 * Runs in the page on a phone, before its own scripts: it leads what the page posts to its window to the
 * app, and pages that have to open outside to the browser. What the page posts itself is handed over
 * once, as it is posted, and frames of others inside the page are not heard.
 */
export const createBridgeScript = (): string => `(function () {
  if (window.__nuveiPostMessageBridgeInstalled) return;
  window.__nuveiPostMessageBridgeInstalled = true;
  var hosts = ${scriptLiteral(getSettings().hostedCashierBrowserHosts.split(' ').filter(Boolean))};
  function tell(data) {
    try {
      window.ReactNativeWebView.postMessage(typeof data === 'string' ? data : JSON.stringify(data));
    } catch (error) {}
  }
  window.addEventListener('message', function (event) {
    if (event.source !== window && event.origin === location.origin) tell(event.data);
  }, true);
  var open = window.open;
  window.open = function (link) {
    var host;
    try { host = new URL(link).hostname; } catch (error) {}
    var isOutside = host && window.ReactNativeWebView && hosts.some(function (each) {
      return host === each || host.slice(-each.length - 1) === '.' + each;
    });
    if (!isOutside) return open.apply(window, arguments);
    tell({ url: link, action: 'open_in_browser' });
  };
  var post = window.postMessage;
  window.postMessage = function (data) {
    tell(data);
    return post.apply(window, arguments);
  };
})(); true;`;
