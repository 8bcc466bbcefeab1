import type { Page } from '@playwright/test';
import { seen } from './player';

/** Opens an account like everybody else. The number's ending decides what is known about its owner. */
export const NEWCOMER = { email: 'ann@new.test', password: 'Betting1234', phone: '6015550134', code: '123456' };

export const goOn = (page: Page) => seen(page, 'button', 'Continue').click();
export const codeField = (page: Page) => page.getByLabel('Enter 6-digit verification code').locator('visible=true');
const field = (page: Page, id: string) => page.getByTestId(id).locator('visible=true');

/** The first step, from the header of any page. */
export async function enterCredentials(page: Page, email = NEWCOMER.email): Promise<void> {
  await seen(page, 'button', 'Join').click();
  await fillCredentials(page, email);
}

/** The same where the first step is open already. */
export async function fillCredentials(page: Page, email = NEWCOMER.email): Promise<void> {
  await page.getByLabel('Email address').fill(email);
  await page.getByLabel('Password', { exact: true }).fill(NEWCOMER.password);
  await goOn(page);
}

export async function enterBirthday(page: Page, birthday = '04/12/1990'): Promise<void> {
  const [month = '', day = '', year = ''] = birthday.split('/');
  await field(page, 'dateOfBirth-month').selectOption(month);
  await field(page, 'dateOfBirth-day').selectOption(day);
  await field(page, 'dateOfBirth-year').selectOption(year);
}

/** The second step, by which the player's details are found. */
export async function enterBirthdayAndPhone(page: Page, phone = NEWCOMER.phone): Promise<void> {
  await enterBirthday(page);
  await field(page, 'mobileNumber').fill(phone);
  await goOn(page);
}

/** From any page to the last step, with details that were found and confirmed. */
export async function goToTerms(page: Page): Promise<void> {
  await enterCredentials(page);
  await enterBirthdayAndPhone(page);
  await codeField(page).fill(NEWCOMER.code);
  await seen(page, 'button', "Yes, that's me").click();
}
