import { expect, type Page } from '@playwright/test';

export const cashier = (page: Page) => page.getByTestId('cashier-drawer');

/** The provider's own cashier, which some editions show in place of the app's. */
export const hosted = (page: Page) => cashier(page).frameLocator('iframe');

/** A new card, in the fields of its provider. */
export async function fillInCard(page: Page, number: string): Promise<void> {
  const fields = page.frameLocator('iframe[title="Card details"]').frameLocator('iframe[title="Card details"]');
  await fields.getByLabel('Name on Card').fill('Nick Sample');
  await fields.getByLabel('Card Number').fill(number);
  await fields.getByLabel('Expires').fill('1239');
  await fields.getByLabel('CVV').fill('123');
  await page.getByLabel('Billing Zip Code').fill('39201');
}

/** In the open cashier of a player who has no saved card, as on their first day. */
export async function payWithNewCard(page: Page, amount: number): Promise<void> {
  await page.getByRole('button', { name: 'Cards', exact: true }).click();
  await page.getByLabel('Other Amount').fill(String(amount));
  await fillInCard(page, '4242424242424242');
  await page.getByTestId('cashier-submit').click();
  await cashier(page).getByRole('button', { name: 'Done' }).click();
}

/** In the open cashier, back to the card that paid in. */
export async function withdrawToCard(page: Page, cents: number): Promise<void> {
  await cashier(page).getByRole('button', { name: 'Visa ending in 4242', exact: true }).click();
  await cashier(page)
    .getByLabel('Amount')
    .fill(String(cents / 100));
  await cashier(page)
    .getByRole('button', { name: /^Withdraw \$/ })
    .click();
  await expect(cashier(page).getByRole('heading', { name: /is on its way$/ })).toBeVisible();
  await cashier(page).getByRole('button', { name: 'Done' }).click();
}

/** On the provider's page, which then closes itself. */
export async function moveMoneyHosted(page: Page, action: 'Deposit' | 'Withdraw', amount: number): Promise<void> {
  await hosted(page).getByLabel('Amount in dollars').fill(String(amount));
  // By key: a click could miss the page's button while the sheet is still rising.
  await hosted(page).getByRole('button', { name: action, exact: true }).press('Enter');
  await expect(hosted(page).getByText('Done. Your balance is up to date.')).toBeVisible();
  await hosted(page).getByRole('button', { name: 'Close cashier' }).click();
  await expect(cashier(page)).toBeHidden();
}
