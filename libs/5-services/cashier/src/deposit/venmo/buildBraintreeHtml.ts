/*
 * Builds the page that runs Braintree's Venmo scripts in a web view and reports to the app in JSON
 * messages. On load it creates a client from the authorization, then the Venmo and data collector
 * parts together, and posts ready only once both exist. After that window.tokenize starts the
 * approval and posts success, cancelled or error; called earlier, it posts an error at once. The
 * address to approve at goes out as a navigate message, because the page must not leave itself.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { scriptLiteral } from '@varantis/platform';
import { getVenmoConfig } from './venmoConfig';

/**
 * Each script adds its part to the braintree object; the client made by the first is what the
 * other two are created with.
 */
const SCRIPTS = ['client', 'venmo', 'data-collector'];

/**
 * Without async or defer these run before the script in the body, so braintree exists when start
 * is called. If one fails to load, start rejects and its catch posts an error message.
 */
const scriptTags = () =>
  SCRIPTS.map(
    (name) => `<script src="${getSettings().venmoScriptOrigin}/web/3.141.0/js/${name}.min.js"></script>`,
  ).join('\n');

/** The page that has the player approve us in the Venmo app, and gives a token for their account. */
export const buildBraintreeHtml = (
  deepLinkReturnUrl: string,
  authorization: string,
): string => `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<script>
// The scripts would lead the page itself away; the app opens Venmo in its place.
window.open = function () { return null; };
</script>
${scriptTags()}
</head><body><script>
(function () {
  var venmo;
  var collector;
  function post(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
  function start() {
    return braintree.client.create({ authorization: ${scriptLiteral(authorization)} }).then(function (client) {
      return Promise.all([
        braintree.venmo.create({
          client: client,
          profileId: ${scriptLiteral(getVenmoConfig().profileId)},
          allowWebviews: true,
          allowAndroidRecreation: false,
          paymentMethodUsage: 'multi_use',
          deepLinkReturnUrl: ${scriptLiteral(deepLinkReturnUrl)}
        }),
        braintree.dataCollector.create({ client: client, paypal: true })
      ]);
    }).then(function (created) {
      created[0].appSwitch = function (url) { post({ type: 'navigate', url: String(url) }); };
      venmo = created[0];
      collector = created[1];
      post({ type: 'ready' });
    });
  }
  window.tokenize = function () {
    if (!venmo) return post({ type: 'error', error: 'Venmo SDK not ready' });
    venmo.tokenize().then(function (payload) {
      var deviceData = (payload.details && payload.details.paymentContextId) || (collector && collector.deviceData) || '';
      post({ type: 'success', nonce: payload.nonce, deviceData: deviceData });
    }).catch(function (error) {
      if (error && error.code === 'VENMO_CANCELED') post({ type: 'cancelled' });
      else post({ type: 'error', error: (error && error.message) || 'Tokenization failed' });
    });
  };
  Promise.resolve().then(start).catch(function (error) {
    var code = error && error.code ? error.code + ': ' : '';
    post({ type: 'error', error: code + ((error && error.message) || 'SDK init failed') });
  });
})();
</script></body></html>`;
