/*
 * Stands in for Venmo on both sides: the braintree scripts that a page loads, and the pages on
 * which the player authorizes the link. The script makes up a random request id, opens the
 * approval page under it and polls for the decision. The approval form stores its answer in a map
 * that the polling route reads. The id in the path is all that ties the two windows together.
 */
import type { Hono } from 'hono';
import { html } from 'hono/html';
import type { Operator } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { sitePage } from '../../pages/sitePage';
import { CHOICES } from './providerPages';

/**
 * Load this one first: it creates window.braintree, to which the other two scripts add their parts
 * without checking that it exists. An existing object is kept.
 */
const CLIENT = `
window.braintree = window.braintree || {};
braintree.client = {
  create: function (options) {
    if (!/^(sandbox|production)_[a-z0-9]{8}_[a-z0-9]{16}$/.test(options.authorization)) {
      return Promise.reject({ code: 'CLIENT_INVALID_AUTHORIZATION', message: 'Authorization is invalid.' });
    }
    return Promise.resolve({ authorization: options.authorization });
  },
};
`;

const COLLECTOR = `
braintree.dataCollector = { create: function () { return Promise.resolve({ deviceData: 'sandbox-device' }); } };
`;

/** Asks the site whether the player has decided, since their app is another window. */
const venmoScript = (site: string) => `
braintree.venmo = {
  create: function () {
    return Promise.resolve({
      appSwitch: function (url) { location.assign(url); },
      tokenize: function () {
        var venmo = this;
        var request = ${JSON.stringify(site)} + '/requests/' + crypto.getRandomValues(new Uint32Array(3)).join('-');
        function ask(resolve, reject) {
          fetch(request).then(function (response) { return response.json(); }).then(function (decision) {
            if (decision.status === 'approved') resolve({ nonce: decision.nonce, details: {} });
            else if (decision.status === 'cancelled') reject({ code: 'VENMO_CANCELED', message: 'The player cancelled.' });
            else setTimeout(ask, 400, resolve, reject);
          }, reject);
        }
        return new Promise(function (resolve, reject) {
          venmo.appSwitch(request.replace('/requests/', '/approve/'));
          ask(resolve, reject);
        });
      },
    });
  },
};
`;

/** The scripts of the Venmo page, and Venmo itself, where the player links their account. */
export function venmo(app: Hono, operator: Operator): void {
  // Keyed by request id and held in memory by this call of venmo. It is emptied on a world reset,
  // after which an old id reads as waiting again.
  const decisions = new Map<string, 'approved' | 'cancelled'>();
  operator.on('world.reset', () => decisions.clear());

  app.get('/sites/venmo-scripts/web/:version/js/:name', (c) => {
    const site = siteUrl(c.req.url, 'venmo');
    // Built for each request, because venmoScript embeds the Venmo address derived from the
    // address that was asked for.
    const scripts = new Map([
      ['client.min.js', CLIENT],
      ['venmo.min.js', venmoScript(site)],
      ['data-collector.min.js', COLLECTOR],
    ]);
    const script = scripts.get(c.req.param('name'));
    return script === undefined ? c.notFound() : c.body(script, 200, { 'content-type': 'text/javascript' });
  });

  app.get('/sites/venmo/requests/:id', (c) => {
    const id = c.req.param('id');
    // An id without a decision is waiting, not an error: the script starts asking before the
    // player has chosen, and repeats 400 ms after each such answer. The nonce is added only on
    // approval.
    const status = decisions.get(id) ?? 'waiting';
    // The page that asks has no origin of its own.
    return c.json({ status, ...(status === 'approved' && { nonce: `venmo-${id}` }) }, 200, {
      'access-control-allow-origin': '*',
    });
  });

  // The script gets here by swapping /requests/ for /approve/ in its own address, so the id is the
  // same on both paths.
  app.get('/sites/venmo/approve/:id', (c) => {
    const body = html`<h1>Link Venmo to Varantis</h1>
      <p class="lead">Varantis can then take the deposits that you confirm.</p>
      <form method="post" class="card">
        <p>Signed in as @sandbox-player</p>
        <p class="choices">
          <button class="button" name="choice" value="approved">Authorize</button>
          <button class="button plain" name="choice" value="cancelled">Cancel</button>
        </p>
      </form>`;
    return sitePage(c, { site: 'Venmo', title: 'Link account', body, style: CHOICES });
  });

  app.post('/sites/venmo/approve/:id', async (c) => {
    // Anything but an exact "approved" counts as cancelled, a missing choice too, so the polling
    // script gets a final answer either way.
    const isApproved = (await c.req.parseBody()).choice === 'approved';
    // A second submission under the same id overwrites the first.
    decisions.set(c.req.param('id'), isApproved ? 'approved' : 'cancelled');
    const body = html`<h1>${isApproved ? 'Venmo is linked' : 'Nothing was linked'}</h1>
      <p class="lead">You can close this window and return to Varantis.</p>`;
    return sitePage(c, { site: 'Venmo', title: 'Link account', body });
  });
}
