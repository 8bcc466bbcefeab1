/*
 * Tests how the cashier opens from the header and by address, and what happens when something it
 * needs is slow, fails or belongs to another player. Controls on the sandbox hold or fail single
 * requests, and counts of the requests received show what the app really asked for. Depending on
 * flags and answers a press ends in the native form, the hosted cashier or an error message, and
 * the next press has to work again.
 */
import type { Page } from '@playwright/test';
import { cashier } from '../support/cashier';
import { logIn, seen, submitLogin } from '../support/player';
import { endSession, setFlag } from '../support/steer';
import { expect, testWith } from '../support/test';

const PAULA = 'paula@sandbox.test';
const METHODS = '/deposit-methods';
const PERMISSIONS = '/permissions';

const pressDeposit = (page: Page) => seen(page, 'button', /^Deposit, balance/).click();
/**
 * Waits until the sheet is gone, so that the next press of the deposit button can't land on it.
 */
const closeCashier = async (page: Page) => {
  await cashier(page).getByRole('button', { name: 'Close', exact: true }).click();
  await expect(cashier(page)).toBeHidden();
};

const test = testWith({ address: '/', expectedErrors: [/status of (401|500)/] });

test('the header leads to the form for the first saved method that works, and the address to the list', async ({
  page,
  sandbox,
  open,
}) => {
  await logIn(page, PAULA);
  // Holding the permissions keeps the loader on screen long enough to be seen and pressed through.
  const held = sandbox.operator.controls.add({ path: PERMISSIONS, hold: true });
  await pressDeposit(page);
  const loader = page.getByLabel('Loading cashier');
  await expect(loader).toBeVisible();
  // The button lies under the loader, but a second press may have been on its way.
  await seen(page, 'button', /^Deposit, balance/).dispatchEvent('click');
  sandbox.operator.controls.remove(held);
  await expect(cashier(page).getByRole('heading', { name: 'Deposit Funds' })).toBeVisible();
  await expect(loader).toBeHidden();
  // Two presses, one request: the second must not start another cashier while the first is
  // loading.
  expect(sandbox.operator.requests.list(PERMISSIONS)).toHaveLength(1);
  // A press beside the sheet must not lose what the player has entered.
  await page.mouse.click(195, 60);
  // Also proves that the press beside the sheet left it open, as its Close button has to be there.
  await closeCashier(page);

  await open('/deposit');
  const saved = cashier(page).getByTestId('quick-cashier-method-list');
  // The expired card comes first in the list and can't be chosen, which is why the header went to
  // the form for the second one.
  await expect(saved.getByRole('button')).toHaveText([/Mastercard \*\*5100.*Expired/, /Visa \*\*4242/]);
  await expect(saved.getByRole('button').first()).toBeDisabled();
  await cashier(page).getByRole('button', { name: 'View all deposit options' }).click();
  await cashier(page).getByRole('button', { name: 'Remove Visa ending in 4242' }).click();
  await page.getByRole('button', { name: 'Yes, remove payment method' }).click();
  await expect(cashier(page).getByText('Visa **4242')).toBeHidden();
});

test('methods that fail lead to the hosted cashier, and the next press to the native one', async ({
  page,
  sandbox,
}) => {
  await logIn(page, PAULA);
  const failure = sandbox.operator.controls.add({ path: METHODS, status: 500 });
  await pressDeposit(page);
  await expect(cashier(page)).toBeVisible();
  // Hidden is also true of something that isn't there yet, so the wait for the cashier comes
  // first.
  await expect(cashier(page).getByRole('heading', { name: 'Deposit Funds' })).toBeHidden();
  await expect(page.getByRole('alert')).toHaveCount(0);
  await closeCashier(page);

  sandbox.operator.controls.remove(failure);
  await pressDeposit(page);
  await expect(cashier(page).getByRole('heading', { name: 'Deposit Funds' })).toBeVisible();
  await closeCashier(page);

  // Switched off, the native cashier stays shut, whatever methods were loaded before.
  await setFlag(sandbox, 'ff_vrnPamQuickDeposit', false);
  // The session survives the reload, so no login follows. This press must ask for no methods: the
  // count of three below is two for the failure and one for the native form.
  await page.reload();
  await pressDeposit(page);
  await expect(cashier(page)).toBeVisible();
  await expect(cashier(page).getByRole('heading', { name: 'Deposit Funds' })).toBeHidden();
  // The failed one was asked for twice.
  expect(sandbox.operator.requests.list(METHODS)).toHaveLength(3);
});

test('the next player sees no payment method of the last one, also when the answer comes late', async ({
  page,
  sandbox,
}) => {
  await logIn(page, PAULA);
  const held = sandbox.operator.controls.add({ path: METHODS, hold: true });
  await pressDeposit(page);
  // Waits until the first player's request has arrived. If the session ended sooner, there might
  // be no late answer to test.
  await expect.poll(() => sandbox.operator.requests.list(METHODS).length).toBe(1);
  await endSession(sandbox, {}, PAULA);
  await seen(page, 'button', 'Log back in').click();
  const next = sandbox.operator.world.playerByUsername('nick@sandbox.test')!;
  next.identity = { kycStatus: 'approved' };
  await submitLogin(page, next.username);
  await expect(seen(page, 'button', 'Account')).toBeVisible();
  // Let go only once the next player is in, so the first player's methods arrive in the wrong
  // session.
  sandbox.operator.controls.remove(held);

  await pressDeposit(page);
  await expect(cashier(page).getByRole('heading', { name: 'Available Options' })).toBeVisible();
  await expect(cashier(page).getByRole('button', { name: 'Cards', exact: true })).toBeVisible();
  // Covers both cards of the first player. It follows the wait for the list, since an empty page
  // would pass as well.
  await expect(cashier(page).getByText(/4242|5100/)).toHaveCount(0);
});

testWith({ address: '/', expectedErrors: [/Failed to load|Loading module|ERR_FAILED/] })(
  "a press that the cashier's code does not follow ends in a message, and the next one works",
  async ({ page }) => {
    // Fails the script that is loaded on demand when the cashier is first needed; the rest of the
    // app loads as usual.
    await page.route('**/startCashier-*.js', (route) => route.abort());
    await logIn(page);
    await pressDeposit(page);
    await expect(page.getByRole('dialog', { name: 'There was an error loading the cashier' })).toBeVisible();
    await page.unrouteAll();
    await page.getByRole('button', { name: 'Close', exact: true }).last().click();
    // There is no reload in between, so the app has to try loading the script again and not hold
    // on to the first failure.
    await pressDeposit(page);
    await expect(cashier(page)).toBeVisible();
  },
);
