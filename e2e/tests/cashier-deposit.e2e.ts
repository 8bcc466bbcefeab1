/*
 * Pays money in by saved card, new card, wallet, Venmo and bank, and compares what the cashier
 * says with what the ledger has booked. The usual path is to log in, open the cashier, choose a
 * method and an amount, and submit, after which some methods go on in a window of their own.
 * Between these steps the tests decline, delay or settle the payment on the provider's side. Most
 * then count the booked deposits, since a message of success alone would not show that a payment
 * was booked once.
 */
import { createHash } from 'node:crypto';
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { betslipBar, pressKeys } from '../support/betslip';
import { cashier, fillInCard } from '../support/cashier';
import { rememberState } from '../support/device';
import { balance, logIn, openAccount, seen, setCash, submitLogin, VERA } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { steer } from '../support/steer';
import { desktop, expect, testWith } from '../support/test';

const submit = (page: Page) => page.getByTestId('cashier-submit');
const success = (page: Page, title: string) => cashier(page).getByRole('heading', { name: title });

/** What has arrived through the payment service, in cents. */
const deposits = ({ operator: { world } }: Sandbox) =>
  world.ledger
    .entries(world.accountByUsername(VERA)!)
    .filter(({ kind }) => kind === 'deposit')
    .map(({ cents }) => cents.cash);

async function openCashier(page: Page): Promise<void> {
  // The button is named "Deposit" alone or with the balance after it, as in "Deposit, balance
  // C$1,234.50", and the pattern takes both.
  await seen(page, 'button', /^Deposit(, balance.*)?$/).click();
  await expect(cashier(page)).toBeVisible();
}

/**
 * Needs a page that is already open. A tab that shares an earlier login goes straight to
 * openCashier instead.
 */
async function startDeposit(page: Page): Promise<void> {
  await logIn(page);
  await openCashier(page);
}

/**
 * Goes by way of the full list, so it also reaches methods that are not among those offered first.
 * The name is exact, as it could otherwise match another button that contains it.
 */
async function chooseMethod(page: Page, name: string): Promise<void> {
  await page.getByTestId('change-payment-method').click();
  await cashier(page).getByRole('button', { name: 'View all deposit options' }).click();
  await cashier(page).getByTestId('full-cashier-available-methods').getByRole('button', { name, exact: true }).click();
}

const test = testWith({ address: '/' });

test('a saved card pays what the button says, once for two presses', async ({ page, sandbox }) => {
  await startDeposit(page);
  await expect(submit(page)).toBeDisabled();
  // These are the digits 1, 2 and 3 as written in Arabic. They are not replaced later, so the
  // button can be enabled below only if they count as a CVV.
  await page.getByLabel('CVV', { exact: true }).fill('١٢٣');
  // No amount yet.
  await expect(submit(page)).toBeDisabled();
  const amount = page.getByLabel('Other Amount');
  // Each row replaces the one before. 4.99 and 5000.01 lie just outside the limits and 5000 is
  // still within them, while a comma may stand for the decimal point. The last row stays in the
  // field and is what gets paid.
  for (const [typed, isAccepted] of [
    ['4.99', false],
    ['5000.01', false],
    ['5000', true],
    ['12,50', true],
    ['19.99', true],
  ] as const) {
    await amount.fill(typed);
    await expect(submit(page)).toBeEnabled({ enabled: isAccepted });
  }
  await expect(submit(page)).toHaveText('Deposit $19.99');
  // Both presses come before any answer, and the ledger below must still hold a single entry of
  // 1999 cents. The balance agrees: $1,234.50 and $19.99 make $1,254.49.
  await submit(page).dblclick();
  await expect(success(page, '$19.99 is in your account')).toBeVisible();
  await expect(cashier(page).getByText('$1,254.49')).toBeVisible();
  await cashier(page).getByRole('button', { name: 'Done' }).click();
  await expect(cashier(page)).toBeHidden();
  await balance(page, '$1,254.49');
  expect(deposits(sandbox)).toEqual([1999]);
});

test('a new card is declined, then another one is approved, and its number stays with its provider', async ({
  page,
  sandbox,
}) => {
  await startDeposit(page);
  await chooseMethod(page, 'Cards');
  await page.getByTestId('deposit-amount-0').click();
  await fillInCard(page, '4000000000000002');
  await submit(page).click();
  const refusal = page.getByRole('dialog', { name: "We couldn't process your payment" });
  await expect(refusal).toContainText('Your bank declined this payment.');
  // Checked before the second card is tried, so that a deposit booked in spite of the refusal is
  // not mistaken for the later one.
  expect(deposits(sandbox)).toEqual([]);
  await refusal.getByRole('button', { name: 'Try again' }).click();

  await fillInCard(page, '4242424242424242');
  await submit(page).click();
  await expect(success(page, '$25.00 is in your account')).toBeVisible();
  expect(deposits(sandbox)).toEqual([2500]);
  // Gathers all requests that the operator received and all that the recorder holds, to search
  // them for card numbers in one go.
  const sent = JSON.stringify([sandbox.operator.requests.list(''), sandbox.operator.recorder.list()]);
  // The token has to be there, which shows that the search covers the card's payment. Without it,
  // finding no number would prove little.
  expect(sent).toContain('tmp-visa-4242');
  // Not the digits inside a measured time, such as 12.400000000000002.
  expect(sent).not.toMatch(/(?<![\d.])(4242 ?4242|4000 ?0000)/);
});

// The browser reports the wallet's attempt to move the app's tab as an error, so that message is
// expected here.
testWith({ address: '/', window: desktop, expectedErrors: [/Unsafe attempt to initiate navigation.*localhost/] })(
  "a wallet's page decides: declined, closed, left behind, approved",
  async ({ page, context, sandbox }) => {
    const chooseWallet = async () => {
      await page.getByTestId('change-payment-method').click();
      await cashier(page).getByRole('button', { name: VERA, exact: true }).click();
      await page.getByTestId('deposit-amount-0').click();
    };
    await startDeposit(page);
    await chooseWallet();
    const openWallet = async () => {
      // The wait for the new window starts together with the press. Begun after it, the wait could
      // miss a window that opens at once.
      const [wallet] = await Promise.all([context.waitForEvent('page'), submit(page).click()]);
      await expect(wallet.getByRole('heading', { name: 'Pay $25.00 to Varantis' })).toBeVisible();
      // Each wallet page tries to send the app's tab to another address. The error is swallowed
      // here, and it is the steps that follow in the app's tab that show it stayed where it was.
      await wallet.evaluate(() => {
        try {
          (window.opener as Window).top!.location.href = 'https://login.example/';
        } catch {
          // It may not lead the app's own tab elsewhere.
        }
      });
      return wallet;
    };

    await (await openWallet()).getByRole('button', { name: 'Decline' }).click();
    const refusal = page.getByRole('dialog', { name: "We couldn't process your payment" });
    await refusal.getByRole('button', { name: 'Try again' }).click();

    // Closed without a decision, which is told in other words than a refusal by the wallet.
    await (await openWallet()).close();
    const closed = page.getByRole('dialog', { name: 'Payment window closed' });
    await closed.getByRole('button', { name: 'OK' }).click();
    expect(deposits(sandbox)).toEqual([]);

    // No amount is chosen this time, yet openWallet expects $25.00 again: the form has to keep it
    // after a window was closed.
    await cashier(page).getByRole('button', { name: VERA, exact: true }).click();
    // Left open, it would hold the next payment's page back.
    const abandoned = await openWallet();
    // Nobody closes the wallet's window here, so it has to go together with the cashier.
    await cashier(page).getByRole('button', { name: 'Close', exact: true }).click();
    await expect.poll(() => abandoned.isClosed()).toBe(true);
    await openCashier(page);
    // Nothing can come of the page that was left, or the next payment would have to wait.
    await expect(page.getByTestId('open-request')).toContainText('your deposit of $25.00');
    await expect(page.getByTestId('open-request')).toBeHidden();
    await chooseWallet();
    const wallet = await openWallet();
    // The wallet asks for $25 by now, so the form must not name another amount.
    await page.getByTestId('deposit-amount-1').click();
    await expect(submit(page)).toBeDisabled();
    await wallet.getByRole('button', { name: 'Approve payment' }).click();
    await expect(success(page, '$25.00 is in your account')).toBeVisible();
    await expect(cashier(page).getByText('$1,259.50')).toBeVisible();
    // Of the four windows only the last was approved, so there is one entry of 2500 cents.
    expect(deposits(sandbox)).toEqual([2500]);
  },
);

testWith({ address: '/', window: desktop, movesTime: true })(
  'a wallet that was paid is told as paid though its window closed without a word, and no address pays',
  async ({ page, context, sandbox, advance }) => {
    const { world } = sandbox.operator;
    const account = world.accountByUsername(VERA)!;
    await startDeposit(page);
    const pay = async () => {
      await page.getByTestId('change-payment-method').click();
      await cashier(page).getByRole('button', { name: VERA, exact: true }).click();
      await page.getByTestId('deposit-amount-0').click();
      const [wallet] = await Promise.all([context.waitForEvent('page'), submit(page).click()]);
      await wallet.getByRole('heading', { name: 'Pay $25.00 to Varantis' }).waitFor();
      return wallet;
    };
    const forged = await pay();
    // The wallet's address carries the one to which it returns after the payment, so it can be
    // visited without pressing anything in the wallet.
    const returnTo = new URL(forged.url()).searchParams.get('return')!;
    // The window returns as if all were done, but nothing was approved. The app must go on waiting
    // for the provider, because reaching this address is no proof of a payment.
    await forged.evaluate((address) => location.assign(address), returnTo);
    await expect(page.getByTestId('open-request')).toContainText('your deposit of $25.00');
    // The provider has its full time to confirm what it may have taken.
    await advance(95_000);
    const notPaid = page.getByRole('dialog', { name: "We couldn't process your payment" });
    await expect(notPaid).toContainText("wasn't confirmed, and nothing was charged");
    // The second Enter finds the focus back on the form's button, which nobody can have read again by then.
    await notPaid.getByRole('button', { name: 'Try again' }).focus();
    // The clock can only be paused at a moment still to come, hence the second added to the
    // present. From then on the app's timers stand still, and the second Enter falls 300
    // milliseconds after the first.
    await context.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
    await page.keyboard.press('Enter');
    await context.clock.runFor(300);
    await expect(submit(page)).toBeFocused();
    await page.keyboard.press('Enter');
    await context.clock.resume();
    // The second Enter did reach the focused button, so this shows that a press made so soon after
    // the dialog pays nothing.
    expect(deposits(sandbox)).toEqual([]);

    const [wallet] = await Promise.all([context.waitForEvent('page'), submit(page).click()]);
    await wallet.getByRole('heading', { name: 'Pay $25.00 to Varantis' }).waitFor();
    // The earlier payment is still on record, so the last one in the list is the one that this
    // window opened.
    const { reference } = world.payments.of(account).deposits.at(-1)!;
    // Settled on the provider's side, without a press in the wallet. The window then closes with
    // nothing to report, so the app has to ask how the payment ended before it calls it off.
    world.payments.settle(account, reference, 'approved');
    await wallet.close();
    await expect(success(page, '$25.00 is in your account')).toBeVisible();
    expect(deposits(sandbox)).toEqual([2500]);
  },
);

testWith({ window: desktop })(
  "a wallet that returns to the app's own site hands its result over and closes",
  async ({ page, context, sandbox, open }) => {
    // Set before the app is opened, so that it starts with the sandbox's own address as the site
    // to which wallets return.
    await steer(sandbox, 'PUT', 'page', { sportsbookWebOrigin: sandbox.origin });
    await open('/');
    await startDeposit(page);
    await page.getByTestId('change-payment-method').click();
    await cashier(page).getByRole('button', { name: VERA, exact: true }).click();
    await page.getByTestId('deposit-amount-0').click();
    const [wallet] = await Promise.all([context.waitForEvent('page'), submit(page).click()]);
    await wallet.getByRole('button', { name: 'Approve payment' }).click();
    await expect(success(page, '$25.00 is in your account')).toBeVisible();
    // The test never closes this window, so the page at the return address has to do it.
    await expect.poll(() => wallet.isClosed()).toBe(true);
  },
);

testWith({ address: '/', window: desktop, movesTime: true })(
  'a payment is left alone until its provider confirms it, though its window seems closed and a second tab opens the cashier',
  async ({ page, context, sandbox, advance }) => {
    // This header cuts the tie between the wallet's window and the tab that opened it. To the app
    // the window then looks closed although the player still has it open, so that sign must not
    // end the payment.
    sandbox.operator.controls.add({ path: '/sites/paypal', headers: { 'cross-origin-opener-policy': 'same-origin' } });
    await startDeposit(page);
    // Playwright's pages all have the focus.
    const setFocus = (hasFocus: boolean) => page.evaluate((has) => void (document.hasFocus = () => has), hasFocus);
    // While a player is busy in the wallet, the app's tab is without focus, so it has to say so
    // here too.
    await setFocus(false);
    await page.getByTestId('change-payment-method').click();
    await cashier(page).getByRole('button', { name: VERA, exact: true }).click();
    await page.getByTestId('deposit-amount-0').click();
    const [wallet] = await Promise.all([context.waitForEvent('page'), submit(page).click()]);
    const approve = wallet.getByRole('button', { name: 'Approve payment' });
    await approve.waitFor();

    // A tab of the same context shares the stored login, which is why it can open the cashier
    // without logging in.
    const other = await context.newPage();
    await other.goto(sandbox.origin);
    await openCashier(other);
    await expect(other.getByTestId('open-request')).toContainText('your deposit of $25.00');
    const { world } = sandbox.operator;
    const account = world.accountByUsername(VERA)!;
    const { reference } = world.payments.of(account).deposits.at(-1)!;
    // Counts the requests about this one deposit from both tabs together.
    const looks = () => sandbox.operator.requests.list(`/deposits/${reference}`).length;
    // Moves time on in four steps of five seconds and after each waits for at least one new
    // request. A single leap of twenty seconds would not show that the asking goes on.
    const letBothLook = async () => {
      for (let look = 0; look < 4; look += 1) {
        const before = looks();
        await advance(5000);
        await expect.poll(looks).toBeGreaterThan(before);
      }
    };
    await letBothLook();
    // Approved there, but the provider's word is late.
    const returnTo = new URL(wallet.url()).searchParams.get('return')!;
    await wallet.evaluate((address) => location.assign(address), returnTo);
    await setFocus(true);
    await expect(page.getByTestId('open-request')).toContainText('your deposit of $25.00');
    await letBothLook();
    world.payments.settle(account, reference, 'approved');
    // The other tab's message goes by itself after a moment.
    await Promise.all([
      expect(success(page, '$25.00 is in your account')).toBeVisible(),
      expect(other.getByText('$25.00 is in your account')).toBeVisible(),
    ]);
    // Both tabs followed the payment to its end and both told of it, but it was booked once.
    expect(deposits(sandbox)).toEqual([2500]);
  },
);

testWith({ address: '/', expectedErrors: [/Failed to load/] })(
  'a Venmo page that fails says so and is loaded again; cancelled in Venmo it ends quietly',
  async ({ page, context, sandbox }) => {
    // The rule makes the wallet's scripts fail from the start, and it has to be removed before
    // "Try again", or the second loading would fail too.
    const broken = sandbox.operator.controls.add({ path: '/sites/venmo-scripts', status: 500 });
    await startDeposit(page);
    await chooseMethod(page, 'Venmo');
    const failure = page.getByRole('dialog', { name: "We couldn't process your payment" });
    await expect(failure).toContainText('Your Venmo deposit could not be processed.');
    sandbox.operator.controls.remove(broken);
    await failure.getByRole('button', { name: 'Try again' }).click();
    await page.getByTestId('deposit-amount-0').click();

    // Cancelling comes first, so the second round begins with a form that has to be ready again
    // without any dialog to dismiss.
    for (const choice of ['Cancel', 'Authorize']) {
      await expect(submit(page)).toBeEnabled();
      const [venmo] = await Promise.all([context.waitForEvent('page'), submit(page).click()]);
      // The amount can't change any more while the player approves it.
      await page.getByTestId('deposit-amount-3').click();
      await venmo.getByRole('button', { name: choice }).click();
    }
    await expect(success(page, '$25.00 is in your account')).toBeVisible();
    // A player who cancelled knows it already, so no message may be left over from the first
    // round.
    await expect(page.getByRole('alert')).toHaveCount(0);
    expect(deposits(sandbox)).toEqual([2500]);
  },
);

test("a payment that is put off on the bank's page is called pending, and the cashier sees it arrive", async ({
  page,
  context,
  sandbox,
}) => {
  const { world } = sandbox.operator;
  // Linked before the login, so that the account is among the player's methods when the cashier
  // first opens.
  world.payments.linkBank(world.accountByUsername(VERA)!);
  await startDeposit(page);
  // Won in another tab.
  setCash(sandbox, 150_000);
  await expect(cashier(page).getByText('$1,500.00')).toBeVisible();
  await page.getByTestId('change-payment-method').click();
  await cashier(page)
    .getByRole('button', { name: /^Capitol Trust \*\*6789/ })
    .click();
  await page.getByTestId('deposit-amount-0').click();
  const [bank] = await Promise.all([context.waitForEvent('page'), submit(page).click()]);
  await bank.getByRole('button', { name: 'Pay later' }).click();
  await expect(success(page, 'Your deposit is on its way')).toBeVisible();
  // Pending is not paid: nothing may be booked until the operator's clock has moved on by two
  // minutes. Then $1,500.00 and $25.00 make the $1,525.00 that the open cashier has to show by
  // itself.
  expect(deposits(sandbox)).toEqual([]);
  world.clock.advance(120_000);
  await expect(cashier(page).getByText('$1,525.00')).toBeVisible();
  expect(deposits(sandbox)).toEqual([2500]);
});

test('a bet that lacks money asks for just that much', async ({ page, sandbox, open }) => {
  await logIn(page);
  // 1000 cents leave $10.00 for a stake of $22.50, so the field for the amount has to open with
  // the missing $12.50.
  setCash(sandbox, 1000);
  await open(`/betslip?selectionIds=${linesOf(EVENTS.showcase).spread.home}`);
  await betslipBar(page).click();
  await pressKeys(page, '22.5');
  await seen(page, 'button', /^Deposit Now/).click();
  await expect(cashier(page).getByRole('heading', { name: 'You need more cash to place this bet.' })).toBeVisible();
  await expect(page.getByLabel('Other Amount')).toHaveValue('12.50');
  await page.getByLabel('CVV', { exact: true }).fill('123');
  await submit(page).click();
  await success(page, '$12.50 is in your account').waitFor();
  await cashier(page).getByRole('button', { name: 'Done' }).click();
  // The bet has to be waiting as it was left, with its stake now covered.
  await expect(seen(page, 'button', /^Place Bet/)).toBeEnabled();
});

testWith({ page: { edition: 'varantis-sportsbook' } })(
  'in Ontario a deposit is typed, told and booked in the money of the place',
  async ({ page, sandbox, open }) => {
    openAccount(sandbox, 'bq-ca-on');
    // As at any start, the place must be remembered before the app opens. The account is made for
    // the same place.
    await rememberState(page, 'on');
    await open('/login');
    await submitLogin(page);
    await seen(page, 'button', 'I am Fit to Play').click();
    await balance(page, 'C$1,234.50');
    await openCashier(page);
    // Typed key by key, as filling the field at once would skip what it does with the text after
    // each key. The comma is a decimal one: "12,50" is sent as 1250 cents.
    await page.getByLabel('Other Amount').pressSequentially('12,50');
    await expect(page.getByTestId('deposit-amount')).toContainText(/Other Amount\s*C\$/);
    await page.getByLabel('CVV', { exact: true }).fill('123');
    await submit(page).click();
    await expect(success(page, 'C$12.50 is in your account')).toBeVisible();
    // The request itself is read, since the page could show Canadian dollars and still send
    // another currency.
    const [sent] = sandbox.operator.requests.list('/deposits').filter(({ method }) => method === 'POST');
    expect(JSON.parse(sent!.body).amount).toEqual({ value: 1250, currency: 'CAD' });
  },
);

testWith({ expectedErrors: [/inline script/] })(
  'a card pays where the web host forbids inline scripts in the app’s page',
  async ({ page, sandbox, open }) => {
    // The page is fetched once before the rule exists, because the policy has to list the inline
    // scripts that it really contains.
    const html = await (await fetch(sandbox.origin, { headers: { accept: 'text/html' } })).text();
    // A policy names an inline script by the SHA-256 of its exact text in base64, so not even
    // white space may be trimmed. The pattern runs across line breaks and stops at the first
    // closing tag.
    const hashes = [...html.matchAll(/<script>([^]*?)<\/script>/g)].map(
      ([, script]) => `'sha256-${createHash('sha256').update(script!).digest('base64')}'`,
    );
    const policy = `script-src http://localhost:* http://*.localhost:* 'unsafe-eval' ${hashes.join(' ')}`;
    // The path is a pattern that fits "/" alone, so only the app's page gets the policy and the
    // provider's pages keep their own headers.
    sandbox.operator.controls.add({ path: '/^\\/$/', headers: { 'content-security-policy': policy } });
    await open('/');
    await startDeposit(page);
    await chooseMethod(page, 'Cards');
    await page.getByTestId('deposit-amount-0').click();
    await fillInCard(page, '4242424242424242');
    await submit(page).click();
    await expect(success(page, '$25.00 is in your account')).toBeVisible();
    // Shows that the policy was in force all along: an inline script whose hash is not listed is
    // refused.
    await expect(page.addScriptTag({ content: 'document.title' })).rejects.toThrow();
  },
);

testWith({ address: '/', expectedErrors: [/status of 405/] })(
  'a deposit that the gateway held back for a player who is not there is plainly not made, and said once',
  async ({ page, sandbox }) => {
    await startDeposit(page);
    await page.getByTestId('deposit-amount-0').click();
    await page.getByLabel('CVV', { exact: true }).fill('123');
    // Added once the form is filled in, so that of all requests only the one that makes the
    // deposit is held back.
    const challenged = sandbox.operator.controls.add({ path: '/deposits$/', status: 405 });
    await submit(page).click();
    const question = page.getByRole('dialog', { name: 'Are you there?' });
    await question.getByRole('button', { name: 'Not now' }).click();
    const notMade = page.getByRole('dialog', { name: "We couldn't process your payment" });
    await expect(notMade).toContainText('nothing was charged');
    await expect(question).toBeHidden();
    // Even a declined question must not lead to a second attempt behind the player's back, so a
    // single request has been sent.
    expect(sandbox.operator.requests.list('/deposits').filter(({ method }) => method === 'POST')).toHaveLength(1);

    sandbox.operator.controls.remove(challenged);
    await notMade.getByRole('button', { name: 'Try again' }).click();
    // Neither the amount nor the CVV is entered again, so the form has to keep both for the second
    // attempt.
    await submit(page).click();
    await expect(success(page, '$25.00 is in your account')).toBeVisible();
    expect(deposits(sandbox)).toEqual([2500]);
  },
);
