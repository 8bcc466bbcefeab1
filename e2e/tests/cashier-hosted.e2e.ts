/*
 * Tests deposits and withdrawals on the provider's hosted page, which the app shows in a frame
 * inside its own cashier sheet. The first two tests switch a native flow off by a flag, the last
 * one gets the hosted page from its edition. The frame takes the amount, and the app around it has
 * to keep up: it follows the balance, closes the sheet, asks for a code, shows notices and goes
 * where the frame's links lead.
 */
import type { Page } from '@playwright/test';
import { openMyAccount } from '../support/account';
import { cashier, hosted } from '../support/cashier';
import { balance, heading, logIn, seen, VERA } from '../support/player';
import { setFlag, steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const pressDeposit = (page: Page) => seen(page, 'button', /^Deposit, balance/).click();

const test = testWith({ address: '/', expectedErrors: [/status of (500|409)/] });

test('with the native cashier off, a player deposits on the hosted page, which then closes itself', async ({
  page,
  sandbox,
}) => {
  // The flag is changed before the reload, so that the app starts again with it off.
  await setFlag(sandbox, 'ff_vrnPamQuickDeposit', false);
  await page.reload();
  await logIn(page);
  await pressDeposit(page);
  // By key: a click could miss the page's button while the sheet is still rising.
  await hosted(page).getByRole('button', { name: 'Deposit', exact: true }).press('Enter');
  await balance(page, '$1,259.50');

  // Another frame of the page may not speak for the cashier.
  await page.evaluate(() => window.postMessage('{"action":"close"}', '*'));
  // This text can only be seen while the sheet is open, so it shows that the posted close had no
  // effect.
  await expect(hosted(page).getByText('Done. Your balance is up to date.')).toBeVisible();
  await hosted(page).getByRole('button', { name: 'Close cashier' }).click();
  await expect(cashier(page)).toBeHidden();

  await pressDeposit(page);
  // Together with the $25.00 from before this makes $2,525.00, which is over the $2500 of the
  // notice; the second deposit alone would only equal it.
  await hosted(page).getByLabel('Amount in dollars').fill('2500');
  await hosted(page).getByRole('button', { name: 'Deposit', exact: true }).press('Enter');
  const notice = page.getByText("You've deposited over $2500");
  await expect(notice, 'the notice comes after any deposit').toBeVisible();

  // Whoever it holds can't close the page below it, and gets past it all the same.
  sandbox.operator.controls.add({ path: '/ack-ny-deposit', method: 'POST', status: 500 });
  await seen(page, 'button', 'Confirm').click();
  await seen(page, 'link', 'set limits').click();
  await expect(page.getByLabel('Daily deposit limit')).toBeVisible();
  await expect(notice).toBeHidden();
  await expect(cashier(page)).toBeHidden();
});

test('a hosted withdrawal asks for its code first, and a page that fails leaves a way out', async ({
  page,
  sandbox,
  open,
}) => {
  await setFlag(sandbox, 'ff_vrnPamCashierWithdrawalFlow', false);
  await steer(sandbox, 'PUT', 'payments/next', { username: VERA, withdrawal: 'requiresMfa' });
  await page.reload();
  await logIn(page);
  // Each request for the address fails until this control is removed, so it has to go before Try
  // again is pressed; otherwise the retry would end in the same error.
  const down = sandbox.operator.controls.add({ path: '/cashier-urls', status: 500 });
  await open('/withdraw');
  const notice = page.getByRole('dialog', { name: 'There was an error loading the cashier' });
  await notice.getByRole('button', { name: 'Close' }).click();
  sandbox.operator.controls.remove(down);
  await cashier(page).getByRole('button', { name: 'Try again' }).click();
  // The code is typed into the app's own sheet, not into the hosted frame, which is used only
  // afterwards.
  await cashier(page).getByRole('textbox').fill('123456');
  await hosted(page).getByRole('button', { name: 'Withdraw', exact: true }).click();
  // No amount was typed: the balance is $1,234.50 less $25.00.
  await balance(page, '$1,209.50');
});

testWith({ page: { edition: 'brockfield-nevada' }, address: '/' })(
  'what the hosted page has paid out is listed at once, and its links lead on in the app',
  async ({ page }) => {
    await logIn(page);
    await openMyAccount(page, 'Withdraw');
    // The comma is a decimal separator here: 12,50 has to become $12.50, where dropping the comma
    // would make it $1,250.
    await hosted(page).getByLabel('Amount in dollars').fill('12,50');
    await hosted(page).getByRole('button', { name: 'Withdraw', exact: true }).press('Enter');
    await expect(hosted(page).getByText('Done. Your balance is up to date.')).toBeVisible();
    await hosted(page).getByRole('button', { name: 'Back to My Account' }).click();
    await expect(page.getByText('You have a pending withdrawal for $12.50')).toBeVisible();

    await seen(page, 'button', 'Withdraw').click();
    await hosted(page).getByRole('button', { name: 'Spending limits' }).click();
    await expect(heading(page, 'GAMING LIMITS')).toBeVisible();
    await seen(page, 'button', 'Close').click();
    await openMyAccount(page, 'Withdraw');
    await hosted(page).getByRole('button', { name: 'Transaction History' }).click();
    await expect(heading(page, 'TRANSACTION HISTORY')).toBeVisible();
  },
);
