import type { Page } from '@playwright/test';

/** A new card, in the fields of its provider. */
export async function fillInCard(page: Page, number: string): Promise<void> {
  const fields = page.frameLocator('iframe[title="Card details"]').frameLocator('iframe[title="Card details"]');
  await fields.getByLabel('Name on Card').fill('Nick Sample');
  await fields.getByLabel('Card Number').fill(number);
  await fields.getByLabel('Expires').fill('1239');
  await fields.getByLabel('CVV').fill('123');
  await page.getByLabel('Billing Zip Code').fill('39201');
}
