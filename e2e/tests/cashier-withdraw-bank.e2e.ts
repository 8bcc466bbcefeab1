/*
 * Tests how a bank account gets into the cashier and is then used to pay. Depending on the flow,
 * linking happens on a separate browser page or in a frame within the cashier, and accounts linked
 * earlier open only after a code. Each test breaks off or fails once, by a closed page, an
 * unlisted bank or a wrong code, and then goes on in the same cashier to show that nothing was
 * lost.
 */
import type { Page } from '@playwright/test';
import { cashier } from '../support/cashier';
import { logIn } from '../support/player';
import { expect, testWith } from '../support/test';

const button = (page: Page, name: string | RegExp) => cashier(page).getByRole('button', { name, exact: true });
const LINKED = 'Capitol Trust **6789';

const test = testWith({ address: '/', expectedErrors: [/status of 422/] });

test("a bank is linked on its own page, whose closing is no withdrawal's end", async ({ page, open, context }) => {
  await logIn(page);
  await open('/withdraw');
  // Opens the bank's page and hands it over once it has loaded. The wait for the new page starts
  // together with the click; started after it, it could miss a page that opens quickly.
  const connect = async () => {
    const [bank] = await Promise.all([context.waitForEvent('page'), button(page, 'Online Banking').click()]);
    await bank.getByRole('heading', { name: 'Connect your account' }).waitFor();
    return bank;
  };
  // Closed without connecting. The notice must leave the cashier usable, since the next step
  // presses the same button again.
  await (await connect()).close();
  const notice = page.getByRole('dialog', { name: "Couldn't confirm account connection" });
  await notice.getByRole('button', { name: 'Ok' }).click();

  await (await connect()).getByRole('button', { name: 'Connect account' }).click();
  await button(page, LINKED).click();
  await cashier(page).getByLabel('Amount').fill('25');
  await button(page, 'Withdraw $25.00').click();
  await expect(cashier(page).getByRole('heading', { name: '$25.00 is on its way' })).toBeVisible();
});

test("the linking provider's page gives a bank account to deposit from", async ({ page, open }) => {
  await logIn(page);
  await open('/deposit');
  await button(page, 'View all deposit options').click();
  // A frame locator is looked up at each use, so this one also serves the frame that opens on the
  // second attempt.
  const banks = cashier(page).frameLocator('iframe');
  await button(page, 'Online Banking').click();
  await banks.getByRole('button', { name: "My bank isn't listed" }).click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await button(page, 'Online Banking').click();
  await banks.getByRole('button', { name: 'Capitol Trust Bank' }).click();
  await button(page, `Select ${LINKED}`).click();
  await expect(cashier(page).getByRole('heading', { name: 'Deposit Funds' })).toBeVisible();
  await expect(cashier(page).getByText(LINKED)).toBeVisible();

  // Whoever would rather pay by card after all finds the way back to it.
  await page.getByTestId('change-payment-method').click();
  await button(page, 'Back').click();
  await expect(cashier(page).getByRole('heading', { name: 'Payment Methods' })).toBeVisible();
});

test('a code opens the accounts that were linked before, and another one joins them', async ({ page, open }) => {
  await logIn(page, 'paula@sandbox.test');
  await open('/withdraw');
  await button(page, 'Online Banking').click();
  await cashier(page).getByRole('textbox').fill('111111');
  await expect(cashier(page).getByText('That code is not right. Please try again.')).toBeVisible();
  // Replaces the wrong code. Nothing is pressed afterwards: a complete code is sent by itself.
  await cashier(page).getByRole('textbox').fill('123456');
  await button(page, 'Add new bank account').click();
  await cashier(page).frameLocator('iframe').getByRole('button', { name: 'Magnolia Savings' }).click();
  await expect(button(page, 'Select Magnolia Savings **2407')).toBeVisible();
  // The older account is chosen although a new one was just added, which shows that both are on
  // offer.
  await button(page, `Select ${LINKED}`).click();
  await expect(cashier(page).getByRole('heading', { name: 'Withdraw Funds' })).toBeVisible();
});
