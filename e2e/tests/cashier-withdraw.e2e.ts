/*
 * Tests withdrawals in the native cashier from the amount to the ledger. openForm() brings a test
 * to the filled-in form, and withdrawn() reads what the sandbox has booked, so a payment counts by
 * its entries and not by the page's words. The tests cover limits, double presses, codes, a
 * balance that changes under the open form, and deposits that must be refunded first.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { cashier } from '../support/cashier';
import { logIn, setCash, VERA } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const button = (page: Page, name: string | RegExp) => cashier(page).getByRole('button', { name, exact: true });

/** What left the account for good or is on its way, in cents. */
const withdrawn = ({ operator: { world } }: Sandbox, username = VERA) =>
  world.ledger
    .entries(world.accountByUsername(username)!)
    .filter(({ kind }) => kind === 'withdrawal')
    .map(({ cents }) => cents.cash);

/**
 * Sends nothing. The amount is the text as a player would type it, so a test can also start with
 * one that isn't allowed.
 */
async function openForm(page: Page, open: (address: string) => Promise<void>, amount = '25') {
  await open('/withdraw');
  await button(page, 'Visa ending in 4242').click();
  await cashier(page).getByLabel('Amount').fill(amount);
}

const test = testWith({ address: '/', expectedErrors: [/status of (409|500)|Failed to load resource/] });

test('a player withdraws $25, sees it pending and cancels it', async ({ page, sandbox, open }) => {
  await logIn(page);
  await openForm(page, open, '0');
  // Without an acceptable amount the button is called just Withdraw; the figure joins its name
  // only when the amount can be sent. The exact match tells the two apart.
  await expect(button(page, 'Withdraw')).toBeDisabled();
  await cashier(page).getByLabel('Amount').fill('2000');
  await expect(cashier(page).getByText('You can withdraw up to $1,234.50.')).toBeVisible();
  await cashier(page).getByLabel('Amount').fill('25');
  // Two quick presses must file one withdrawal; the ledger check below would otherwise find
  // [-2500, -2500].
  await button(page, 'Withdraw $25.00').dblclick();
  await expect(cashier(page).getByRole('heading', { name: '$25.00 is on its way' })).toBeVisible();
  expect(withdrawn(sandbox)).toEqual([-2500]);

  await button(page, 'View Pending Withdrawals').click();
  await button(page, /^\$25\.00/).click();
  await button(page, 'Cancel withdrawal of $25.00').click();
  await button(page, 'Yes, cancel the withdrawal').click();
  await expect(cashier(page).getByRole('heading', { name: 'Your withdrawal has been cancelled' })).toBeVisible();
  await button(page, 'Done').click();
  // A cancellation is booked as kind withdrawal too, with the opposite sign, so both entries pass
  // the filter.
  expect(withdrawn(sandbox)).toEqual([-2500, 2500]);
});

test('a withdrawal that needs a code is filed once, however many codes are asked for', async ({
  page,
  sandbox,
  open,
}) => {
  await steer(sandbox, 'PUT', 'payments/next', { username: VERA, withdrawal: 'requiresMfa' });
  await logIn(page);
  await openForm(page, open);
  await button(page, 'Withdraw $25.00').click();
  const code = cashier(page).getByRole('textbox');
  await code.fill('111111');
  await expect(cashier(page).getByText(/incorrect/i)).toBeVisible();
  await button(page, /resend/i).click();
  // Polled because the request reaches the sandbox some time after the click returns.
  await expect.poll(() => sandbox.operator.requests.list('/identity/mfa/push').length).toBe(1);
  await code.fill('123456');
  await expect(cashier(page).getByRole('heading', { name: '$25.00 is on its way' })).toBeVisible();
  // Wrong code, resend and right code all belong to the one withdrawal, so there is one entry.
  expect(withdrawn(sandbox)).toEqual([-2500]);
});

test('the form follows money that moves elsewhere, and after a refusal it knows how much is left', async ({
  page,
  sandbox,
  open,
}) => {
  await logIn(page);
  await openForm(page, open, '2000');
  await expect(cashier(page).getByText('You can withdraw up to $1,234.50.')).toBeVisible();
  // A win that was cashed out in another tab.
  setCash(sandbox, 250_000);
  // The cash is now 250,000 cents, or $2,500.00, so the $2,000.00 typed earlier fits. The button
  // has to come alive without the amount being touched.
  await expect(button(page, 'Withdraw $2,000.00')).toBeEnabled();

  // Spent there the moment before the press.
  const late = sandbox.operator.controls.add({ path: '/withdrawal-methods', hold: true });
  // With the methods held back the form can't learn the new limit of $300.00 in time and still
  // offers $2,000.00, so the refusal has to come from the service.
  setCash(sandbox, 30_000);
  await button(page, 'Withdraw $2,000.00').click();
  const refusal = page.getByRole('dialog', { name: "We couldn't process your withdrawal" });
  await refusal.getByRole('button', { name: 'Try again' }).click();
  // Released only after Try again, so the corrected limit arrives while the form is already back
  // on screen.
  sandbox.operator.controls.remove(late);
  await expect(cashier(page).getByText('You can withdraw up to $300.00.')).toBeVisible();
  await expect(button(page, 'Withdraw')).toBeDisabled();
  expect(withdrawn(sandbox)).toEqual([]);
});

test('a deposit is sent back to its card before the rest is withdrawn', async ({ page, sandbox, open }) => {
  const rhea = 'rhea@sandbox.test';
  await logIn(page, rhea);
  await open('/withdraw');
  await button(page, /^Refund \$50\.00 to Visa \*\*1881/).click();
  await page.getByRole('button', { name: 'Yes, Refund' }).dblclick();
  await expect(cashier(page).getByRole('heading', { name: '$50.00 is on its way back' })).toBeVisible();
  const { world } = sandbox.operator;
  const account = world.accountByUsername(rhea)!;
  // Refunds have a kind of their own, which withdrawn() would not count. One entry shows that the
  // double press was taken once.
  expect(world.ledger.entries(account).filter(({ kind }) => kind === 'refund')).toHaveLength(1);
  await button(page, 'Refund Another Deposit').click();
  // One deposit is left to refund: the one just sent back is no longer offered.
  await expect(button(page, /^Refund/)).toHaveCount(1);
  await button(page, 'Continue to Withdraw').click();
  // The way back names the refunds, so the form was reached from their list and the remaining one
  // stays within reach.
  await expect(button(page, 'Back: Refunds')).toBeVisible();
});
