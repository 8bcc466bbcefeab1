/*
 * Runs a web cashier that the app opens in place of its own. The app first asks for an address and
 * gets it with its parameters packed in Base64, after a code check if a withdrawal calls for one.
 * The page then finds the account by the player parameter and posts the amount back to its own
 * address, so the same parameter reaches the POST handler. There the money moves through payments,
 * and the page's script reports the attempt and its result to the app as messages.
 */
import type { Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { Operator } from '../../operator';
import { siteUrl } from '../../pages/siteAddresses';
import { sitePage } from '../../pages/sitePage';
import type { Account } from '../../world/player';
import { REGION } from '../identity/paths';
import { deskOf } from '../identity/IdentityDesk';
import { isVerified, ownAccount, refusal } from './ownAccount';

/** What the page tells the app when a control is pressed. */
const click = (intent: string) => ({ action: 'analytics', payload: { action: 'user_click', intent } });

/**
 * The intents are sent to the app word for word, so their uneven spelling is part of the message
 * and shouldn't be tidied on this side alone.
 */
const LINKS = [
  ['Transaction History', click('show_trx history')],
  ['Spending limits', click('show limits')],
  ['Payment support', click('view payment support')],
  ['Chat with us', click('start chat')],
  ['Call us', click('call support')],
  ['Back to My Account', click('back to my account')],
] as const;

// Posted to the page's own window, where a phone's bridge listens, and to the page around the frame.
const SCRIPT = `
const tell = (message) => {
  const text = JSON.stringify(message);
  window.postMessage(text, '*');
  if (parent !== window) parent.postMessage(text, '*');
};
const report = (action, more) => tell({ action: 'analytics', payload: { action, currency: 'USD', ...more } });
for (const control of document.querySelectorAll('[data-tell]'))
  control.addEventListener('click', () => tell(JSON.parse(control.dataset.tell)));
document.querySelector('form').addEventListener('submit', async (event) => {
  event.preventDefault();
  const form = event.target;
  const { attempt, success, failure } = form.dataset;
  const amount = form.amount.value;
  report(attempt, { amount, ppp_payment_method: 'dc_card' });
  const response = await fetch(location.href, { method: 'POST', body: new URLSearchParams({ amount }) });
  const { reference, message } = await response.json();
  report(response.ok ? success : failure, { amount, reference, message, ppp_payment_method: 'dc_card' });
  document.querySelector('output').textContent = response.ok ? 'Done. Your balance is up to date.' : message;
});
`;

const STYLE = `
label { display: block; margin-bottom: 12px; font-weight: 600 }
input { display: block; width: 100%; margin-top: 4px; padding: 12px; border: 1px solid var(--line); border-radius: 8px;
  background: var(--page); color: var(--text); font: inherit }
output { display: block; margin-top: 12px }
.rows button { display: block; width: 100%; padding: 12px 0; border: 0; background: none; color: inherit; font: inherit;
  text-align: start; cursor: pointer }
.rows button + button { border-top: 1px solid var(--line) }
`;

/** Brockfield's players are sent here by default, and see its colours. */
const BROCKFIELD = `
:root { --page: #f2f4f8; --line: #dee4ef; --text: #0d1526; --subtle: #535e75; --accent: #1648a8 }
@media (prefers-color-scheme: dark) { :root { --page: #0a0f1a; --card: #162031; --line: #293750; --text: #f3f6fc;
  --subtle: #a2aec4; --accent: #7fb0ff; --on-accent: #071022 } }
`;

/** "12.5", or "12,50" from a keypad with a comma. What could mean two amounts is none. */
const readAmount = (typed: string): number =>
  /^\d+([.,]\d{1,2})?$/.test(typed.trim()) ? Math.round(Number(typed.replace(',', '.')) * 100) : 0;

/** The cashier that the provider runs, in place of the app's own. */
export function hostedCashier(app: Hono, { world }: Operator): void {
  const { payments } = world;
  const desk = deskOf(world);
  // Takes the first saved card that has no reason to be hidden; with none, the page and the
  // deposit fall back to "Debit card".
  const cardOf = (account: Account) =>
    payments.of(account).options.find(({ method, hiddenReasons }) => method === 'Cards' && hiddenReasons.length === 0);

  app.get(`${REGION}/payments/v1/:universe/:playerId/cashier-urls/:flow{deposit|withdrawal}`, (c) => {
    const account = ownAccount(world, c);
    const flow = c.req.param('flow');
    const { next } = payments.of(account);
    // The check takes two requests. The first has no verified mfa-id header and gets an id back
    // with a normal 200 answer; the app then asks again with that id in the header.
    if (flow === 'withdrawal' && next.withdrawal === 'requiresMfa') {
      if (!isVerified(world, account, c.req.header('mfa-id'))) {
        const mfaId = desk.challenge(account.player.username)?.id;
        // No id means that no challenge was made, and the withdrawal still waits for its check.
        if (!mfaId) return refusal(429, 'too-many-codes', 'You asked for too many codes. Please try again later.');
        return c.json({ requiresMfa: { mfaId } });
      }
      // The mark is removed once the code is verified, so the check is asked for once and not for
      // every later withdrawal.
      delete next.withdrawal;
    }
    const params = new URLSearchParams({ player: account.playerId, theme: c.req.query('uiTheme') ?? 'light' });
    // The parameters go separately from the address, as the Base64 form of a query string like
    // "player=…&theme=light".
    return c.json({
      url: `${siteUrl(c.req.url, 'hosted-cashier')}/${flow}`,
      paramsBase64: Buffer.from(String(params)).toString('base64'),
    });
  });

  app.get('/sites/hosted-cashier/:flow{deposit|withdrawal}', (c) => {
    const isDeposit = c.req.param('flow') === 'deposit';
    const account = world.accountByPlayerId(c.req.query('player'));
    const title = isDeposit ? 'Deposit' : 'Withdraw';
    // These names reach the script through the form's data attributes, which lets one script serve
    // both flows.
    const events = isDeposit
      ? { attempt: 'attempted_deposit', success: 'made_deposit', failure: 'failed_deposit' }
      : { attempt: 'attempted_withdraw', success: 'withdrawal_request_created', failure: 'failed_withdraw' };
    // An unknown player still gets a page, with the general label and colours; only posting an
    // amount is refused.
    const card = account && cardOf(account);
    const body = html`<h1>${title}</h1>
      <p class="lead">${card ? card.label : 'Debit card'}</p>
      <form
        class="card"
        data-attempt="${events.attempt}"
        data-success="${events.success}"
        data-failure="${events.failure}"
      >
        <label>Amount in dollars <input name="amount" inputmode="decimal" value="25" /></label>
        <button class="button">${title}</button>
        <output></output>
      </form>
      <nav class="card rows">
        ${LINKS.map(([label, message]) => html`<button data-tell="${JSON.stringify(message)}">${label}</button>`)}
        <button data-tell="${JSON.stringify({ action: 'close' })}">Close cashier</button>
      </nav>
      ${raw(`<script>${SCRIPT}</script>`)}`;
    return sitePage(c, {
      site: 'Secure Cashier',
      title,
      body,
      style: account?.universe === 'bq-nv' ? STYLE + BROCKFIELD : STYLE,
    });
  });

  app.post('/sites/hosted-cashier/:flow{deposit|withdrawal}', async (c) => {
    const account = world.accountByPlayerId(c.req.query('player'));
    // The text becomes cents: "12,50" gives 1250, while "1,234" gives 0, as three digits after the
    // comma don't fit. Rounding matters because 19.99 × 100 comes out just under 1999. A missing
    // field turns into the word "undefined" and so also gives 0.
    const cents = readAmount(String((await c.req.parseBody()).amount));
    // Unreadable amounts were turned into 0, so this one test covers them along with anything
    // under a dollar.
    if (!account || !(cents >= 100)) return refusal(422, 'amount', 'Enter an amount of at least $1.00.');
    const isDeposit = c.req.param('flow') === 'deposit';
    const card = cardOf(account);
    const reference = payments.openOrder(account, isDeposit ? 'deposit' : 'withdrawal');
    if (isDeposit) {
      const order = { reference, cents, method: 'Cards', description: card?.label ?? 'Debit card', hasPage: false };
      // The limit is asked about before the deposit, so the player gets its text as a 403. The
      // route in depositRoutes.ts instead catches OverLimit from payments.deposit.
      const problem = payments.limitProblem(account, cents);
      if (problem) return refusal(403, 'deposit-limit', problem);
      const { status } = payments.deposit(account, order);
      // The script picks the success or failure event by response.ok, so a declined payment has to
      // leave with an error status.
      if (status === 'declined') return refusal(402, 'declined', 'Your bank declined this payment.');
    } else if (payments.withdraw(account, reference, cents, card?.id ?? '') === 'rejected') {
      return refusal(402, 'rejected', 'This withdrawal was not accepted.');
    }
    // The script puts this reference into the success event that it sends to the app.
    return c.json({ reference });
  });
}
