/*
 * Takes the sign-up through its journeys as a site with an origin of its own, apart from the
 * sandbox's. The site is built before the tests, and a test then opens it against the sandbox it
 * was given. From there the page's address tells which of the two origins a step ended on, and
 * logging in at the sandbox's origin shows what the sign-up left behind there.
 */
import { siteUrl } from '../../sandbox/pages/siteAddresses';
import { heading, seen, submitLogin } from '../support/player';
import { buildRegistrationSite, openRegistrationSite } from '../support/registrationSite';
import { codeField, enterBirthdayAndPhone, fillCredentials, NEWCOMER } from '../support/signUp';
import { steer } from '../support/steer';
import { desktop, expect, test, testWith } from '../support/test';

// In one worker, so that the site is built once.
test.describe.configure({ mode: 'default' });
test.beforeAll(async () => {
  // Called inside the hook, this sets the hook's own limit: the build may take five minutes, while
  // the tests keep theirs.
  test.setTimeout(300_000);
  await buildRegistrationSite();
});

testWith({ window: desktop })(
  'the sign-up’s own site takes a newcomer from a link to an account, a deposit and the sportsbook',
  async ({ page, context, sandbox }) => {
    await openRegistrationSite({ page, sandbox }, '/?bc=MAGNOLIA&entry=header');
    // The bonus code and the entry both have to survive the redirect from "/" to the first step.
    // The port may be any.
    await expect(page).toHaveURL(/\.localhost:\d+\/credentials\?bc=MAGNOLIA&entry=header$/);
    await fillCredentials(page);
    await enterBirthdayAndPhone(page);
    await codeField(page).fill(NEWCOMER.code);
    await seen(page, 'button', "Yes, that's me").click();
    // What they accept opens above the step, which keeps all that was entered.
    await seen(page, 'link', 'Terms & Conditions').click();
    await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Terms and Privacy' })).toBeVisible();
    await seen(page, 'button', 'Close').click();
    await seen(page, 'button', 'Confirm').click();
    await expect(heading(page, "You're verified!")).toBeVisible();
    await expect(page.getByText(/Session Duration/).locator('visible=true')).toBeVisible();

    await page.getByTestId('first-deposit').getByRole('button', { name: 'PayPal', exact: true }).click();
    await page.getByTestId('deposit-amount-0').click();
    // The wait for the new window begins before the click, since a window that opened first would
    // be missed.
    const [wallet] = await Promise.all([context.waitForEvent('page'), page.getByTestId('cashier-submit').click()]);
    await wallet.getByRole('button', { name: 'Approve payment' }).click();
    await expect.poll(() => wallet.isClosed()).toBe(true);
    await expect(page.getByRole('heading', { name: '$25.00 is in your account' })).toBeVisible();
    await page.getByRole('button', { name: 'Done' }).click();

    await page.waitForURL(`${sandbox.origin}/login`);
    // The next person at this computer finds no account there.
    await openRegistrationSite({ page, sandbox });
    // Logging in here proves that account and deposit are held by the sandbox, not just shown by
    // the site.
    await page.goto(`${sandbox.origin}/login`);
    await submitLogin(page, NEWCOMER.email, NEWCOMER.password);
    await expect(page.getByText('$25.00', { exact: true })).toBeVisible();
  },
);

testWith({})('whoever has an account leaves that site for the sportsbook, unasked', async ({ page, sandbox }) => {
  const questions: string[] = [];
  // With a listener in place Playwright no longer dismisses dialogs itself, so each one must be
  // answered or the page would hang.
  page.on('dialog', (dialog) => {
    questions.push(dialog.type());
    void dialog.accept();
  });
  await openRegistrationSite({ page, sandbox });
  await page.getByLabel('Email address').fill(NEWCOMER.email);
  await page.getByTestId('registration-log-in').click();
  await expect(page).toHaveURL(`${sandbox.origin}/login`);

  await page.goBack();
  await fillCredentials(page, 'vera@sandbox.test');
  await seen(page, 'button', 'I Need Help Logging In').click();
  await expect(page).toHaveURL(`${sandbox.origin}/support/need-help`);
  // Read last, so that it covers both departures, each made with a form partly filled in.
  expect(questions).toEqual([]);
});

testWith({})('while its region is down, that site invites nobody', async ({ page, sandbox }) => {
  await steer(sandbox, 'PUT', 'outage/regions/ms', { kind: 'OUTAGE' });
  await page.goto(siteUrl(sandbox.origin, 'join'));
  await expect(heading(page, 'Service outage')).toBeVisible();
  await steer(sandbox, 'DELETE', 'outage/regions/ms');
  await page.getByRole('button', { name: 'Check again' }).click();
  await expect(heading(page, 'Create your account')).toBeVisible();
});
