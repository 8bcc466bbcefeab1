/*
 * Plays the outside pages on which a player approves a payment or links a bank, and brings them
 * back to the app. providerPageUrl builds the address of a payment page, with the player, the
 * reference and the success return in its query. The form posts to that same address, the handler
 * settles the deposit in world.payments, and the browser is redirected to the return with the
 * matching status. The last routes receive such returns and broadcast the address to the window
 * that waits for it.
 */
import type { Context, Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { Operator } from '../../operator';
import { siteOfHost, siteUrl } from '../../pages/siteAddresses';
import { sitePage } from '../../pages/sitePage';
import type { Deposit, DepositStatus } from '../../world/payments/Payments';
import type { Account } from '../../world/player';

/** Each provider has an origin of its own. */
const PROVIDERS: Record<string, { site: string; name: string; lead: string }> = {
  PayPal: { site: 'paypal', name: 'PayPal', lead: 'Pay with your PayPal balance or a linked bank.' },
  'Online Banking': { site: 'online-banking', name: 'Capitol Trust Bank', lead: 'Pay from your checking account.' },
  PayNearMe: { site: 'paynearme', name: 'PayNearMe', lead: 'Show this code at the register and pay in cash.' },
};

/**
 * Maps the button to two things: the status handed to settle, and the word written into the return
 * address. They differ, as in "declined" and "failure".
 */
const STATUS_BY_CHOICE: Record<string, { status: DepositStatus; returned: string }> = {
  approve: { status: 'approved', returned: 'success' },
  later: { status: 'pending', returned: 'pending' },
  decline: { status: 'declined', returned: 'failure' },
};

const dollars = (cents: number) => `$${(cents / 100).toFixed(2)}`;

/** The address of the success return, with another status. */
const returnTo = (success: string, status: string) => success.replace(/status=success$/, `status=${status}`);

/**
 * Only the success address travels along, and the other outcomes are derived from it by returnTo.
 * URLSearchParams escapes it, so its own query survives inside this one. A method without an entry
 * in PROVIDERS gets the PayPal site.
 */
export function providerPageUrl(from: string, account: Account, deposit: Deposit, success: string): string {
  const page = new URL('/pay', siteUrl(from, PROVIDERS[deposit.method]?.site ?? 'paypal'));
  page.search = String(
    new URLSearchParams({ player: account.playerId, reference: deposit.reference, return: success }),
  );
  return String(page);
}

export function providerPages(app: Hono, { world }: Operator): void {
  // Registers one pair of routes for each provider, so a new entry in PROVIDERS is enough to get a
  // page.
  for (const { site, name, lead } of Object.values(PROVIDERS)) {
    app.get(`/sites/${site}/pay`, (c) => {
      const { player = '', reference = '' } = c.req.query();
      const account = world.accountByPlayerId(player);
      // Matches on the reference and on still awaiting the provider, so reopening the page of a
      // settled or cancelled deposit shows that it has ended.
      const deposit =
        account &&
        world.payments.of(account).deposits.find((each) => each.reference === reference && each.isAwaitingProvider);
      if (!account || !deposit) {
        const body = html`<h1>This payment has ended</h1>
          <p class="lead">You can close this window and return to Varantis.</p>`;
        return sitePage(c, { site: name, title: 'Payment', body });
      }
      // The form names no action, so the browser posts to the current address and the query with
      // player, reference and return reaches the POST handler.
      const body = html`<h1>Pay ${dollars(deposit.cents)} to Varantis</h1>
        <p class="lead">${lead}</p>
        <form method="post" class="card">
          <p>Signed in as ${account.player.profile.email}</p>
          <p class="choices">
            <button class="button" name="choice" value="approve">Approve payment</button>
            <button class="button plain" name="choice" value="later">Pay later</button>
            <button class="button plain" name="choice" value="decline">Decline</button>
          </p>
        </form>`;
      return sitePage(c, { site: name, title: 'Approve payment', body, style: CHOICES });
    });

    app.post(`/sites/${site}/pay`, async (c) => {
      const { player = '', reference = '', return: success = '' } = c.req.query();
      // A missing choice turns into the string "undefined", which has no entry, and is answered
      // with 400 before anything is settled.
      const choice = STATUS_BY_CHOICE[String((await c.req.parseBody()).choice)];
      const account = world.accountByPlayerId(player);
      if (!choice || !account) return c.json({ error: 'no such payment' }, 400);
      const deposit = world.payments.settle(account, reference, choice.status);
      // Settling may end in a decline although the player approved, so the deposit's status goes
      // before the choice. For a decline, an address ending in status=success comes back ending in
      // status=failure. One that ends otherwise is returned unchanged. The 303 makes the browser
      // fetch it with GET after the POST.
      return c.redirect(returnTo(success, deposit?.status === 'declined' ? 'failure' : choice.returned), 303);
    });
  }

  app.get('/sites/online-banking/link', (c) => {
    const body = html`<h1>Connect your account</h1>
      <p class="lead">Varantis will see the account's name and its last four digits.</p>
      <form method="post" class="card">
        <p>Checking **6789</p>
        <p class="choices">
          <button class="button" name="choice" value="approve">Connect account</button>
          <button class="button plain" name="choice" value="decline">Not now</button>
        </p>
      </form>`;
    return sitePage(c, { site: 'Capitol Trust Bank', title: 'Connect account', body, style: CHOICES });
  });

  app.post('/sites/online-banking/link', async (c) => {
    const { player = '', return: success = '' } = c.req.query();
    const isApproved = (await c.req.parseBody()).choice === 'approve';
    const account = world.accountByPlayerId(player);
    // The link is made before the redirect, so the app finds the bank linked when it reloads the
    // methods on return.
    if (account && isApproved) world.payments.linkBank(account);
    return c.redirect(returnTo(success, isApproved ? 'success' : 'failure'), 303);
  });

  // A phone takes these addresses from the browser. A browser's app waits for them on its own origin, where a real
  // operator serves this site as well.
  app.get(
    '/sites/:site{sportsbook|casino|quenmark}/:country/:state/:product/payments/:page{pam-deposits|pam-withdrawal}',
    (c) => {
      // The port is empty when the address uses the default one, and the template below then
      // leaves out the colon too.
      const { port } = new URL(c.req.url);
      const query = new URLSearchParams({ url: c.req.url });
      return siteOfHost(new URL(c.req.url).hostname)
        ? c.redirect(`http://localhost${port && `:${port}`}/payment-return?${query}`)
        : returnPage(c, c.req.url);
    },
  );
  // BroadcastChannel reaches only windows of the same origin, which is why the redirect above
  // leads to localhost before the page is shown.
  app.get('/payment-return', (c) => returnPage(c, c.req.query('url') ?? ''));
}

/** Hands an address to the window that waits for it, as the web app's page does (public/index.html). */
function returnPage(c: Context, url: string) {
  // JSON.stringify yields a valid script literal. The "<" is escaped as well, since a "</script>"
  // within the address would otherwise end the element early. The script still reads the same
  // character. It goes in through raw because html would turn the quotes into entities.
  const address = JSON.stringify(url).replaceAll('<', '\\u003c');
  const body = html`<h1>Back to Varantis</h1>
    <p class="lead">You can close this window.</p>
    ${raw(`<script>new BroadcastChannel(sessionStorage['varantis\\\\auth-session']).postMessage(${address})</script>`)}`;
  return sitePage(c, { site: 'Varantis Sportsbook', title: 'Payment', body });
}

/** Buttons side by side, the first of them the one that most players want. */
export const CHOICES = `
.choices { display: flex; flex-wrap: wrap; gap: 8px; margin-top: 16px }
.plain { background: transparent; color: var(--accent); box-shadow: inset 0 0 0 1px var(--line) }
`;
