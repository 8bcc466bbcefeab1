import { expect, type Page } from '@playwright/test';
import { heading, seen } from './player';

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
  // A link may have opened the step again above the first one.
  await page.getByLabel('Email address').locator('visible=true').fill(email);
  await page.getByLabel('Password', { exact: true }).locator('visible=true').fill(NEWCOMER.password);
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

/** Where somebody says to live whose number tells nothing about them. */
export const HOME = { city: 'Jackson', state: 'MS', zip: '39201' };

/** The step for those of whom nothing is known. */
export async function enterDetails(page: Page, { city, state, zip } = HOME): Promise<void> {
  await page.getByLabel('Legal first name').fill('Renée');
  await page.getByLabel('Legal last name').fill("O'Brien-Díaz");
  await page.getByLabel('Last 4 of social security number').fill('1234');
  await page.getByLabel('Street address').fill('12 Main Street');
  await page.getByLabel('City', { exact: true }).fill(city);
  await page.getByTestId('state').selectOption(state);
  await page.getByLabel('ZIP code').fill(zip);
  await goOn(page);
}

/** Faster than a person can read, a tap is taken for the second of two. */
export async function readQuestion(page: Page, number: number): Promise<void> {
  await expect(page.getByText(`Question ${number} of 3`)).toBeVisible();
  await page.waitForTimeout(400);
}

/** By the number and three questions about the past, which they answer from those details. */
export async function proveIdentity(page: Page, phone: string, { city, zip } = HOME): Promise<void> {
  await page.getByLabel('Social Security Number').fill('123-45-6789');
  await seen(page, 'button', 'Confirm Identity').click();
  await seen(page, 'button', 'Get Started').click();
  for (const number of [1, 2, 3]) {
    await readQuestion(page, number);
    await seen(page, 'button', new RegExp(`^(Main Street|${city}|${zip}|ends in ${phone.slice(-4)})$`)).click();
  }
  await expect(heading(page, "You're verified!")).toBeVisible();
}
