/*
 * Plays the bank-linking provider: it hands out tokens, serves the widget and saves the linked
 * bank with the player's account. A link request goes one of two ways, to a page address if the
 * app sent redirect addresses, otherwise to a token for the widget. The widget posts a message
 * that the app passes on to the accounts route, while a player with a linked bank goes through the
 * code route. Both of those end in payments.linkBank, and the API routes work on the account that
 * ownAccount finds for the request.
 */
import type * as Wire from '@varantis/cashier/api';
import type { Hono } from 'hono';
import { html, raw } from 'hono/html';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { sitePage } from '../../pages/sitePage';
import { toPaymentOption } from './methods';
import { ownAccount, PAYMENTS, refusal } from './ownAccount';

/**
 * Null and a missing redirectUrls mean the same, but an object must have a success address.
 */
const LinkSchema = z.object({ redirectUrls: z.object({ success: z.string() }).nullish() });

/** With the account that the player has there. */
const BANKS = new Map([
  ['Capitol Trust Bank', 'Capitol Trust **6789'],
  ['Magnolia Savings', 'Magnolia Savings **2407'],
  ['River City Credit Union', 'River City **5512'],
]);

/** What the widget tells of a link, which the app hands on as it stands. */
const LinkedSchema = z.object({ payload: z.object({ bank: z.string() }) });

// To the page around the frame or, on a phone, to the app itself.
const SCRIPT = `
const tell = (message) => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (parent !== window) parent.postMessage(text, '*');
};
for (const control of document.querySelectorAll('[data-tell]'))
  control.addEventListener('click', () => tell(JSON.parse(control.dataset.tell)));
tell({ type: 'ready' });
`;

const STYLE = `
.rows button { display: block; width: 100%; padding: 12px 0; border: 0; background: none; color: inherit; font: inherit;
  text-align: start; cursor: pointer }
.rows button + button { border-top: 1px solid var(--line) }
`;

/** The provider through whom players link their bank accounts. */
export function bankLink(app: Hono, { world }: Operator): void {
  const { payments } = world;

  app.get(`${PAYMENTS}/bank-link/credentials`, (c) =>
    c.json({ token: `bank-link-${ownAccount(world, c).playerId}` } satisfies Wire.BankCredentials),
  );

  app.post(`${PAYMENTS}/bank-link`, async (c) => {
    const account = ownAccount(world, c);
    const { redirectUrls } = await checkedBody(c, LinkSchema);
    if (!redirectUrls) {
      // Who has linked a bank there already is sent a code instead.
      const { hasLinkedBank } = payments.of(account);
      // A null createdAccount is the sign that no new token was made, and the code route is the
      // next step.
      const createdAccount = hasLinkedBank ? null : { token: `bank-link-${account.playerId}` };
      return c.json({ createdAccount } satisfies Wire.BankLinkResponse);
    }
    // The leading slash makes /link replace any path in the address from siteUrl.
    const page = new URL('/link', siteUrl(c.req.url, 'online-banking'));
    // URLSearchParams encodes the return address, so a "?" or "&" inside it doesn't break up this
    // query.
    page.search = String(new URLSearchParams({ player: account.playerId, return: redirectUrls.success }));
    return c.json({ redirectUrl: String(page) } satisfies Wire.BankLinkResponse);
  });

  app.post(`${PAYMENTS}/bank-link/code`, async (c) => {
    const account = ownAccount(world, c);
    const { code } = await checkedBody(c, z.object({ code: z.string() }));
    // A wrong code is refused before linkBank runs, so nothing is saved for it.
    if (code !== '123456') return refusal(422, 'wrong-code', 'That code is not right. Please try again.');
    payments.linkBank(account);
    // Answers with all saved online banking options, whereas the accounts route returns just the
    // one it linked.
    const linked = payments.of(account).options.filter(({ method }) => method === 'Online Banking');
    return c.json({ accounts: linked.map((option) => toPaymentOption(option)) } satisfies Wire.LinkedAccounts);
  });

  app.post(`${PAYMENTS}/bank-link/accounts`, async (c) => {
    const account = ownAccount(world, c);
    const { payload } = await checkedBody(c, LinkedSchema);
    // A name that isn't in BANKS gives undefined, and linkBank is then called just as the code
    // route calls it, without an account label.
    const linked = payments.linkBank(account, BANKS.get(payload.bank));
    return c.json({ accounts: [toPaymentOption(linked)] } satisfies Wire.LinkedAccounts);
  });

  app.get('/sites/bank-link/widget', (c) => {
    // Both routes that hand out tokens begin them with "bank-link-". Opened without such a token,
    // the widget shows the expired text and no banks, but the last two buttons remain.
    const isKnown = /^bank-link-/.test(c.req.query('token') ?? '');
    // The message travels as JSON in a data attribute, where html escapes its quotes and the
    // script parses it back. Pressing Magnolia Savings sends that name as payload.bank, which
    // BANKS turns into "Magnolia Savings **2407".
    const link = (bank: string) => JSON.stringify({ type: 'linked', payload: { bank } });
    const body = html`<h1>Find your bank</h1>
      <p class="lead">${isKnown ? 'Sign in to your bank to link an account.' : 'This link has expired.'}</p>
      <nav class="card rows">
        ${(isKnown ? [...BANKS.keys()] : []).map((bank) => html`<button data-tell="${link(bank)}">${bank}</button>`)}
        <button data-tell="${JSON.stringify({ type: 'failed', error: 'Your bank could not be reached.' })}">
          My bank isn't listed
        </button>
        <button data-tell="${JSON.stringify({ type: 'closed' })}">Cancel</button>
      </nav>
      ${raw(`<script>${SCRIPT}</script>`)}`;
    return sitePage(c, { site: 'AeroSync', title: 'Find your bank', body, style: STYLE });
  });
}
