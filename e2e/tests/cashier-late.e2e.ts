/*
 * Tests what a player is told when a payment request gets no usable answer, so that the app can't
 * know at first whether money moved. Typically a control on the sandbox holds the request back;
 * the app has to show it as open, send nothing twice, and tell the real outcome once the control
 * is removed. The FLOWS table describes four such payments for the loop below it, and later tests
 * take single ones from it by name. What the page says is checked against the ledger through
 * moved(), since the words alone could be wrong.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { cashier } from '../support/cashier';
import { balance, logIn, seen, VERA } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const RHEA = 'rhea@sandbox.test';
const button = (page: Page, name: string | RegExp) => cashier(page).getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => cashier(page).getByRole('heading', { name });

/** What has moved through the payment service, in cents. */
const moved = ({ operator: { world } }: Sandbox, username: string) =>
  world.ledger
    .entries(world.accountByUsername(username)!)
    .filter(({ reference }) => reference.startsWith('payment:'))
    .map(({ cents }) => cents.cash);

/**
 * Stops short of the submit button, so that a test can add its control between filling in and
 * sending. The first amount offered is $25.00, which the ledger shows as 2500.
 */
async function fillInDeposit(page: Page): Promise<void> {
  await seen(page, 'button', /^Deposit, balance/).click();
  await page.getByTestId('deposit-amount-0').click();
  await page.getByLabel('CVV', { exact: true }).fill('123');
}

/**
 * Leaves the form filled in with $25.00 and unsent, for the same reason as fillInDeposit. It opens
 * the address itself, so it can start from whatever page the player is on.
 */
async function fillInWithdrawal(page: Page, open: (address: string) => Promise<void>): Promise<void> {
  await open('/withdraw');
  await button(page, 'Visa ending in 4242').click();
  await cashier(page).getByLabel('Amount').fill('25');
}

/**
 * One payment, split at the moment before its request is sent: prepare leads up to it, control
 * sends it. Between the two a test can change how the sandbox will answer.
 */
interface Flow {
  player: string;
  /** The request that is cut off. */
  path: string;
  /**
   * Keeps the control off other requests to the same path, such as one that only reads the list.
   */
  method: string;
  /**
   * Needs a player who is logged in, and ends with the control on screen but not pressed.
   */
  prepare: (page: Page, open: (address: string) => Promise<void>) => Promise<void>;
  /**
   * A function, because the locator belongs to the page of the running test, which doesn't exist
   * yet when the table is built.
   */
  control: (page: Page) => ReturnType<Page['getByRole']>;
  told: string;
  /** In the ledger before it, and after it. */
  before: number[];
  /**
   * The whole list of entries, not just the new ones, so it begins with whatever is in before.
   */
  after: number[];
}

/**
 * The keys are part of the test titles, and later tests look flows up by them. The type accepts
 * any string as a key and those lookups end in "!", so a renamed key fails only when the tests are
 * loaded or run, not in the type check.
 */
const FLOWS: Record<string, Flow> = {
  'a deposit': {
    player: VERA,
    path: '/deposits$/',
    method: 'POST',
    prepare: fillInDeposit,
    control: (page) => page.getByTestId('cashier-submit'),
    told: '$25.00 is in your account',
    before: [],
    after: [2500],
  },
  'a withdrawal': {
    player: VERA,
    path: '/withdrawals$/',
    method: 'POST',
    prepare: fillInWithdrawal,
    control: (page) => page.getByTestId('submit-withdrawal'),
    told: '$25.00 is on its way',
    before: [],
    after: [-2500],
  },
  'a cancelled withdrawal': {
    player: VERA,
    path: '/pending-withdrawals/',
    method: 'DELETE',
    // Files a real withdrawal first, since there must be something to cancel. That is why before
    // is already [-2500], and why the cancellation adds 2500 as a second entry instead of removing
    // the first.
    async prepare(page, open) {
      await fillInWithdrawal(page, open);
      await button(page, 'Withdraw $25.00').click();
      await button(page, 'View Pending Withdrawals').click();
      await button(page, /^\$25\.00/).click();
      await button(page, 'Cancel withdrawal of $25.00').click();
    },
    // Answers the question that the last step of prepare has opened; only this press sends the
    // DELETE.
    control: (page) => button(page, 'Yes, cancel the withdrawal'),
    told: 'Your withdrawal has been cancelled',
    before: [-2500],
    after: [-2500, 2500],
  },
  'a refund': {
    player: RHEA,
    path: '/refunds$/',
    method: 'POST',
    async prepare(page, open) {
      await open('/withdraw');
      await button(page, /^Refund \$50\.00 to Visa \*\*1881/).click();
    },
    // Searched for on the whole page, not within the cashier like the buttons before it.
    control: (page) => page.getByRole('button', { name: 'Yes, Refund' }),
    told: '$50.00 is on its way back',
    before: [],
    after: [-5000],
  },
};

const test = testWith({ address: '/', expectedErrors: [/ERR_EMPTY_RESPONSE|ERR_CONNECTION|Failed to load/] });

// Registers one test for each entry of the table, four in all.
for (const [name, flow] of Object.entries(FLOWS)) {
  test(`${name} whose line is cut and that happens later is told as what it was, once`, async ({
    page,
    sandbox,
    open,
  }) => {
    const { controls } = sandbox.operator;
    await logIn(page, flow.player);
    await flow.prepare(page, open);
    // Added only now, so that the steps of prepare run undisturbed. From here on the page loses
    // its answer while the request itself waits in the sandbox.
    const cut = controls.add({ path: flow.path, method: flow.method, late: true, hold: true });
    await flow.control(page).click();
    // Several open requests may be shown at once, and an assertion on one text needs a single
    // element, hence last().
    await expect(page.getByTestId('open-request').last()).toContainText("We're still finding out");
    // Pressed again, it sends nothing.
    await flow.control(page).dispatchEvent('click');
    // Still the state from before the press: [] for a deposit, [-2500] for the cancellation, whose
    // withdrawal was filed in prepare.
    expect(moved(sandbox, flow.player)).toEqual(flow.before);

    controls.remove(cut);
    await expect(heading(page, flow.told)).toBeVisible();
    // The exact list also proves that the second press did nothing: two deposits would read [2500,
    // 2500].
    expect(moved(sandbox, flow.player)).toEqual(flow.after);
  });
}

test('a deposit of unknown fate holds the next one back after a restart, and is told wherever the player is', async ({
  page,
  sandbox,
}) => {
  await logIn(page);
  await fillInDeposit(page);
  const cut = sandbox.operator.controls.add({ path: '/deposits$/', method: 'POST', late: true, hold: true });
  await page.getByTestId('cashier-submit').click();
  await expect(page.getByTestId('open-request')).toBeVisible();
  // The control lives in the sandbox and outlasts the reload, so the deposit is still undecided
  // when the app starts again.
  await page.reload();
  await seen(page, 'button', /^Deposit, balance/).click();
  await expect(page.getByTestId('open-request')).toContainText('your deposit of $25.00 went through');
  // Another deposit now could charge the player twice if the first one turns out to have gone
  // through.
  await expect(page.getByTestId('cashier-submit')).toBeDisabled();

  // The sheet is closed before the deposit is let go, so the message has to appear outside the
  // cashier.
  await button(page, 'Close').click();
  sandbox.operator.controls.remove(cut);
  await expect(page.getByText('$25.00 is in your account')).toBeVisible();
  await balance(page, '$1,259.50');
  expect(moved(sandbox, VERA)).toEqual([2500]);
});

test("the provider's own cashier opens no second way to pay before the first payment has ended", async ({
  page,
  sandbox: { operator },
}) => {
  await logIn(page);
  await fillInDeposit(page);
  const cut = operator.controls.add({ path: '/deposits$/', method: 'POST', late: true, hold: true });
  await page.getByTestId('cashier-submit').click();
  await expect(page.getByTestId('open-request')).toBeVisible();
  await button(page, 'Close').click();
  // Without the list of methods, the provider's cashier takes over.
  operator.controls.add({ path: '/deposit-methods', status: 500 });
  await seen(page, 'button', /^Deposit, balance/).click();
  await expect(page.getByTestId('open-request')).toBeVisible();
  // A count of zero would also pass before anything was drawn, so the wait for the open request
  // has to come first.
  await expect(page.getByTestId('hosted-cashier')).toHaveCount(0);
  operator.controls.remove(cut);
  // Nothing is pressed in between: the end of the first payment alone has to bring up the hosted
  // page.
  await expect(page.getByTestId('hosted-cashier')).toBeVisible();
});

// The const assertion keeps the two outcomes as literal types, so a misspelt comparison with end
// in the body is a type error.
for (const [end, sentence] of [
  ['accepted', 'Your withdrawal of $25.00 is on its way'],
  ['rejected', "Your withdrawal of $25.00 didn't go through"],
] as const) {
  test(`a withdrawal that is ${end} after a restart is told without a visit to the cashier`, async ({
    page,
    sandbox,
    open,
  }) => {
    await logIn(page);
    await fillInWithdrawal(page, open);
    // Has to be set before the form is sent. The accepted case needs no steering.
    if (end === 'rejected') {
      await steer(sandbox, 'PUT', 'payments/next', { username: VERA, withdrawal: 'rejected' });
    }
    const cut = sandbox.operator.controls.add({ path: '/withdrawals$/', method: 'POST', late: true, hold: true });
    await page.getByTestId('submit-withdrawal').click();
    await expect(page.getByTestId('open-request')).toBeVisible();
    await open('/');
    // Waits until the restarted app knows its player; only then is the withdrawal let go, so the
    // outcome reaches an app that is already running.
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    sandbox.operator.controls.remove(cut);
    await expect(page.getByText(sentence)).toBeVisible();
    // A rejected withdrawal leaves no trace in the ledger, not even a pair of entries that cancel
    // out.
    expect(moved(sandbox, VERA)).toEqual(end === 'accepted' ? [-2500] : []);
  });
}

test('a withdrawal that was cancelled on another device is told as cancelled', async ({ page, sandbox, open }) => {
  const { prepare, control, told, after } = FLOWS['a cancelled withdrawal']!;
  await logIn(page);
  await prepare(page, open);
  const { world } = sandbox.operator;
  const account = world.accountByUsername(VERA)!;
  const { payments } = world;
  // Cancels in the sandbox itself while the page still shows its question, so the press below asks
  // for something that is already done. The ledger must then hold one return of 2500, not two.
  payments.cancelWithdrawal(account, payments.of(account).withdrawals[0]!.reference);
  await control(page).click();
  await expect(heading(page, told)).toBeVisible();
  expect(moved(sandbox, VERA)).toEqual(after);
});

test('a withdrawal is not called cancelled because something on the way answered in the place of the service', async ({
  page,
  sandbox,
  open,
}) => {
  const { path, method, prepare, control, before } = FLOWS['a cancelled withdrawal']!;
  await logIn(page);
  await prepare(page, open);
  // Status 200 with a plain sentence as its body: success by its status, but not an answer of the
  // payment service. The app has to treat the outcome as unknown.
  sandbox.operator.controls.add({ path, method, status: 200, body: 'We will be back soon.' });
  await control(page).click();
  await expect(page.getByTestId('open-request').last()).toContainText("We're still finding out");
  expect(moved(sandbox, VERA)).toEqual(before);
});

test('a refund that happens after a restart takes its deposit off the list, and the question about it', async ({
  page,
  sandbox,
  open,
}) => {
  const { player, path, prepare, control, after } = FLOWS['a refund']!;
  await logIn(page, player);
  await prepare(page, open);
  const cut = sandbox.operator.controls.add({ path, late: true, hold: true });
  await control(page).click();
  await expect(page.getByTestId('open-request')).toBeVisible();
  // Opening the address again is the restart. It also brings the question about the same refund
  // back on screen, so that the end of the refund has something to clear away.
  await prepare(page, open);
  await expect(page.getByTestId('open-request')).toBeVisible();
  // The message takes no press, and whether something covers it is only known of what does.
  await page.addStyleTag({ content: '[role=status] * { pointer-events: auto !important }' });
  sandbox.operator.controls.remove(cut);
  // A trial click makes the checks of a real one, including that nothing covers the spot, but
  // presses nothing.
  await page.getByText('Your refund of $50.00 is on its way').click({ trial: true });
  await expect(control(page)).toBeHidden();
  await expect(button(page, /^Refund \$50\.00 to Visa \*\*1881/)).toHaveCount(0);
  expect(moved(sandbox, player)).toEqual(after);
});

test('a saved card whose removal happens later goes from the list without a failure, and is told to who has left', async ({
  page,
  sandbox: { operator },
  open,
}) => {
  await logIn(page);
  await open('/deposit');
  await button(page, 'View all deposit options').click();
  const cut = operator.controls.add({ path: '/payment-options/', method: 'DELETE', late: true, hold: true });
  await button(page, 'Remove Visa ending in 4242').click();
  await page.getByRole('button', { name: 'Yes, remove payment method' }).click();
  await expect(page.getByTestId('open-request')).toContainText('whether Visa ending in 4242 was removed');
  await page.getByRole('button', { name: 'Close', exact: true }).last().click();
  // With the notice gone before the removal is let go, the result can only be told by a message of
  // its own.
  await expect(page.getByTestId('open-request')).toBeHidden();
  operator.controls.remove(cut);
  await expect(page.getByText('Visa ending in 4242 was removed')).toBeVisible();
  await expect(cashier(page).getByText('Visa **4242')).toHaveCount(0);
});

test('a bank account whose link happens later is offered without a failure', async ({
  page,
  sandbox: { operator },
  open,
}) => {
  await logIn(page);
  await open('/deposit');
  await button(page, 'View all deposit options').click();
  await button(page, 'Online Banking').click();
  // Added before the bank is chosen, as that choice is what sends the request to link it.
  const cut = operator.controls.add({ path: '/bank-link/accounts', late: true, hold: true });
  await page
    .frameLocator('iframe[title="Connect your bank"]')
    .getByRole('button', { name: 'Magnolia Savings' })
    .click();
  await expect(page.getByTestId('open-request')).toContainText('whether your bank account was linked');
  // A card that was saved elsewhere meanwhile is no linked bank account.
  const { options } = operator.world.payments.of(operator.world.accountByUsername(VERA)!);
  // Put straight into the sandbox's list, so the page hears of it only when it next loads the
  // options. An app that took just any new entry for the linked bank would offer this card.
  options.push({ ...options[0]!, id: 'upo-new', identifier: 'token-new', label: 'Visa **1111' });
  operator.controls.remove(cut);
  // An array of one allows a single Select button, so the card must not have got one.
  await expect(button(page, /^Select /)).toHaveText([/Magnolia Savings/]);
  await button(page, /^Select Magnolia Savings/).click();
  await expect(page.getByTestId('cashier-submit')).toBeVisible();
  // A repeated request could link the account twice; the app has to find out by reading instead.
  expect(operator.requests.list('/bank-link/accounts')).toHaveLength(1);
});

test('a refund that the bank declines behind a lost answer is told as declined, also the second time', async ({
  page,
  sandbox,
  open,
}) => {
  const { player, path, prepare, control } = FLOWS['a refund']!;
  await logIn(page, player);
  sandbox.operator.controls.add({ path, dropResponse: true });
  // The control stays in place for both rounds, so each decline loses its answer. The second round
  // shows that an earlier decline of the same refund doesn't confuse the next.
  for (const _try of [1, 2]) {
    // Set anew in each round, and left out for the third refund, which is meant to go through.
    await steer(sandbox, 'PUT', 'payments/next', { username: player, refund: 'declined' });
    await prepare(page, open);
    await control(page).click();
    await expect(page.getByRole('heading', { name: 'Refund Declined' })).toBeVisible();
  }
  // The third is on its way: the earlier refusals say nothing about it.
  sandbox.operator.controls.add({ path, late: true, hold: true });
  await prepare(page, open);
  await control(page).click();
  await expect(page.getByTestId('open-request')).toBeVisible();
  // Empty because declined refunds book nothing and the third is still held back.
  expect(moved(sandbox, player)).toEqual([]);
});
