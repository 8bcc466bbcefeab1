/*
 * Checks the sign-up steps inside the app: what a step keeps, when it may be left, and which
 * requests it sends. Most tests act on the page and then read the sandbox's record of requests or
 * tracked events, which shows repeats that the page itself would hide. Later steps are reached
 * through the browser's history within a running app, because a fresh load of such a step leads
 * back to the credentials.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { startAudit } from '../support/audit';
import { logIn, seen } from '../support/player';
import { gallery } from '../support/routes';
import { setFlag, told } from '../support/steer';
import { desktop, expect, test, testWith } from '../support/test';

const UNIQUENESS = '/identifier-uniqueness';
const emailField = (page: Page) => page.getByLabel('Email address').locator('visible=true');
/**
 * Without the exact match, any other label containing "Password" would be found as well.
 */
const passwordField = (page: Page) => page.getByLabel('Password', { exact: true }).locator('visible=true');
const next = (page: Page) => seen(page, 'button', 'Continue');

async function join(page: Page) {
  await seen(page, 'button', 'Join').click();
  await expect(emailField(page)).toBeVisible();
}

/**
 * Counts the checks recorded so far and waits for nothing, so a caller whose request may still be
 * on its way has to poll it.
 */
const questions = ({ operator }: Sandbox) => operator.requests.list(UNIQUENESS).length;

/** Opens a step within the running app, as the browser's history does. */
const goTo = (page: Page, path: string) =>
  page.evaluate((address) => {
    history.pushState(null, '', address);
    // pushState fires no popstate of its own. Without this event nothing that listens for history
    // changes would learn of the new address.
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);

testWith({ address: '/' })('"Join" leads to the first step and back again', async ({ page, sandbox, open }) => {
  await join(page);
  await expect(page).toHaveURL(/\/registration\/credentials\?entry=header$/);
  await emailField(page).fill('ann@sandbox.test');
  await passwordField(page).fill('Betting1234');

  // The browser's own back keeps what was typed, but for the password, and the journey that was begun.
  await page.goBack();
  await join(page);
  await expect(emailField(page)).toHaveValue('ann@sandbox.test');
  await expect(passwordField(page)).toHaveValue('');
  // Joined twice, but begun once: coming back by the browser's history continues the same journey.
  expect(await told(sandbox, 'firebase', 'reg_start')).toHaveLength(1);

  await page.getByRole('button', { name: 'Exit registration' }).click();
  await page.getByRole('button', { name: 'Finish later' }).click();
  await join(page);
  // "Finish later" ends the journey, so this time the email is gone too, and joining again is
  // tracked as a second start.
  await expect(emailField(page)).toHaveValue('');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect.poll(async () => (await told(sandbox, 'firebase', 'reg_start')).length).toBe(2);

  await open('/registration/details');
  await expect(page).toHaveURL(/\/registration\/credentials$/);
});

testWith({ address: '/registration' })(
  'the keyboard alone fills in and sends a step, once',
  async ({ page, sandbox }) => {
    await expect(emailField(page)).toBeFocused();
    // Enter in the empty email field moves on to the password, while Enter in the password sends
    // the form. That brings up the missing email, and the focus returns to it.
    await page.keyboard.press('Enter');
    await expect(passwordField(page)).toBeFocused();
    await page.keyboard.type('short');
    await page.keyboard.press('Enter');
    await expect(page.getByText('Enter your email address')).toBeVisible();
    await expect(emailField(page)).toBeFocused();

    // The text goes into whichever field has the focus, here the email. Its outer spaces are
    // dropped, as the value found after going back shows.
    await page.keyboard.insertText(' ann@sandbox.test ');
    await passwordField(page).fill('Sandbox1!');
    // The second click of the pair must not send the step again. The count is read after the next
    // step has opened, when the check has had its answer.
    await next(page).dblclick();
    await expect(page).toHaveURL(/\/registration\/find-info$/);
    expect(questions(sandbox)).toBe(1);
    await page.goBack();
    await expect(emailField(page)).toHaveValue('ann@sandbox.test');
  },
);

testWith({ address: '/registration', expectedErrors: [/503/] })(
  'an address with an account is refused, and a failed check is made again',
  async ({ page, sandbox }) => {
    await emailField(page).fill('vera@sandbox.test');
    await passwordField(page).fill('Sandbox1!');
    await next(page).click();
    await expect(page.getByText('This email is already registered').first()).toBeVisible();
    const sheet = page.getByRole('dialog');
    await expect(sheet).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(sheet).toBeHidden();
    await next(page).click();
    await expect(sheet).toBeFocused();
    // The same address was sent twice, yet asked about once: the second refusal comes from the
    // answer already known.
    expect(questions(sandbox)).toBe(1);
    await page.keyboard.press('Escape');

    // Fails one check and then stops applying. Vera's address accounted for the first request, so
    // the one for Ann's makes two.
    sandbox.operator.controls.add({ path: UNIQUENESS, status: 503, times: 1 });
    await emailField(page).fill('ann@sandbox.test');
    await next(page).click();
    await expect.poll(() => questions(sandbox)).toBe(2);
    await expect(page).toHaveURL(/credentials/);
  },
);

testWith({ address: '/registration' })('an address is looked up, and can be mended', async ({ page }) => {
  // The app has to be running before its history is changed, or there would be nothing to take up
  // the new address.
  await expect(emailField(page)).toBeVisible();
  await goTo(page, '/registration/details');
  await page.getByLabel('Home address').fill('12 boxw');
  await page.getByRole('button', { name: /^12 Boxwood Lane, Biloxi MS 39530$/ }).click();
  await expect(page.getByLabel('Street address')).toHaveValue('12 Boxwood Lane');
  await expect(page.getByLabel('City')).toHaveValue('Biloxi');
  await expect(page.getByLabel('State')).toHaveValue('MS');
  await expect(page.getByLabel('ZIP code')).toHaveValue('39530');

  await page.getByLabel('Street address').fill('P.O. Box 12');
  // The order matters: day 31 is chosen first and has to give way once the month is February. As
  // 2000 is a leap year, it falls back to 29 and not to 28.
  await page.getByLabel('Day').selectOption('31');
  await page.getByLabel('Year').selectOption('2000');
  await page.getByLabel('Month').selectOption('February');
  await expect(page.getByLabel('Day')).toHaveValue('29');
  // The arrow keys pass by years without that day.
  await page.getByLabel('Year').focus();
  // Four presses lead from 2000 through 1999, 1998 and 1997 to 1996. The three years between have
  // no 29 February, and the day must still be 29 at the end.
  for (let year = 2000; year > 1996; year -= 1) await page.keyboard.press('ArrowDown');
  await expect(page.getByLabel('Year')).toHaveValue('1996');
  await expect(page.getByLabel('Day')).toHaveValue('29');
  await next(page).click();
  await expect(page.getByText('P.O. box address is not allowed')).toBeVisible();
  await expect(page.getByText('Enter your first name')).toBeVisible();
  // Both faults are reported at once, but the focus goes to the name, not to the street that was
  // just filled in.
  await expect(page.getByLabel('Legal first name')).toBeFocused();
});

for (const setup of [{}, { window: desktop, dark: true }]) {
  testWith(setup)(`the steps read well ${'dark' in setup ? 'on a dark desktop' : 'on a phone'}`, async ({ visit }) => {
    const { page, open } = visit;
    // Started before the first page opens, so that the audit is there from the first load on.
    const audit = await startAudit(visit);
    await open('/registration');
    await expect(emailField(page)).toBeVisible();
    // Sending the empty form brings up its error messages, so the audit sees those as well as the
    // fields.
    await next(page).click();
    expect(await audit()).toEqual([]);
    for (const step of ['details', 'authenticate']) {
      await goTo(page, `/registration/${step}`);
      await next(page).click();
      expect(await audit(), step).toEqual([]);
    }
  });
}

test('whoever has an account is led home', async ({ page, open }) => {
  await open('/');
  await logIn(page);
  await open('/registration');
  // Waiting for this button makes sure the app has started and knows the player before the address
  // is judged.
  await expect(seen(page, 'button', 'Account')).toBeVisible();
  await expect(page).not.toHaveURL(/registration/);
});

testWith({ window: desktop })('a computer hands the sign-up over to a phone', async ({ page, open }) => {
  await open('/registration?bc=BOOST25');
  await seen(page, 'link', 'Sign up on your phone instead').click();
  const dialog = page.getByRole('dialog');
  await expect(dialog.getByRole('img', { name: 'QR code' })).toBeVisible();
  await dialog.getByRole('button', { name: 'Close' }).click();
  await expect(dialog).toBeHidden();
});

testWith({ window: desktop })('a sign-up that takes a break keeps its side panel', async ({ page, sandbox, open }) => {
  // Set before the app opens, so that its first load already finds the flag.
  await setFlag(sandbox, 'ff_registrationUnavailable', true);
  await open('/registration');
  await expect(page.getByRole('heading', { name: 'Sign-up is taking a break' })).toBeVisible();
  // A ratio of 1 asks for the whole panel to be in view; a panel cut off at an edge fails.
  await expect(page.getByTestId('registration-blocked-panel')).toBeInViewport({ ratio: 1 });
});

testWith({ window: desktop, address: gallery('RewardsInvitation', 'rewards-desktop-download') })(
  'an invited member gets a code for their phone, and a greeting in the colours of their level',
  async ({ page, open }) => {
    await page.getByRole('button', { name: 'Open' }).click();
    await expect(page.getByRole('dialog').getByRole('img', { name: 'QR code' })).toBeVisible();
    await open(gallery('RewardsInvitation', 'as it comes'));
    await expect(page.getByText('Welcome, Diamond member')).toBeVisible();
  },
);
