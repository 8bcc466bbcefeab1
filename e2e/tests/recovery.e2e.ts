/*
 * Walks through the ways back into an account: an expired or forgotten password, a forgotten
 * e-mail address, and resets whose answer fails, is lost or comes late. Most paths request a code,
 * enter it, choose a password and return to the login form, whose prefilled fields are part of
 * what is checked. The tests compare what the page says with the requests that the sandbox
 * recorded and the accounts it holds. Rules added to `controls` bend single answers and must be in
 * place before the press that sends the request.
 */
import type { Page } from '@playwright/test';
import { expect, testWith } from '../support/test';
import { logIn, PASSWORD, seen, submitLogin, VERA } from '../support/player';
import { enterCredentials } from '../support/signUp';
import { steer } from '../support/steer';

const PUSH = '/identity/mfa/push';
const RESET = '/identity/forgot-password';
/**
 * Browser messages about these four statuses are expected in tests that provoke refusals. Another
 * status, such as 500, doesn't match the pattern.
 */
const REFUSED = [/status of (401|403|404|422)/];
const universe = 'bq-ms';

const enterCode = (page: Page) => page.getByTestId('mfa-code-input').fill('123456');

/** A browser that needs longer than the router expects to go back from a page that the app closes. */
async function goBackSlowly(page: Page) {
  // The replacement lives in the current document, so it is lost on a full page load and must be
  // installed after the page has opened.
  await page.evaluate(() => {
    // `bind` keeps the native function usable once it is detached from `history`, since calling it
    // without its object throws.
    const go = history.go.bind(history);
    history.go = (steps) => void setTimeout(go, 300, steps);
  });
}

/**
 * `repeated` differs from `password` only where a mismatch is wanted. `fill` replaces the old
 * content, so the helper can be called again on the same form after a refusal.
 */
async function choosePassword(page: Page, password: string, repeated = password) {
  await page.getByLabel('New Password').fill(password);
  await page.getByLabel('Confirm Password').fill(repeated);
  await seen(page, 'button', 'Change Password').click();
}

testWith({ address: '/login', expectedErrors: REFUSED })(
  'an expired password is replaced, and the player logs in with the new one',
  async ({ page, sandbox }) => {
    const { requests } = sandbox.operator;
    // Set before the login, so that the attempt is answered as expired whatever password is sent.
    await steer(sandbox, 'PUT', 'identity/outcomes', { username: VERA, outcome: 'PasswordExpired' });
    await submitLogin(page);
    await expect(seen(page, 'heading', 'Your Password Has Expired')).toBeVisible();
    await seen(page, 'button', 'Reset Password').click();

    // The spaces around the address are deliberate: the request checked below must carry it
    // without them.
    await page.getByTestId('request-code-field').fill(` ${VERA} `);
    await seen(page, 'button', 'Next').click();
    await enterCode(page);
    expect(JSON.parse(requests.list(PUSH)[0]!.body)).toEqual({
      userIdentifier: { email: VERA },
      universe,
      channel: 'email',
    });

    await choosePassword(page, 'Brandnew1', 'Brandnew2');
    await expect(page.getByText('Passwords must match')).toBeVisible();
    // This check doesn't wait, so it stands after the message, when the form has already dealt
    // with the press. The mismatch must have been caught without a request.
    expect(requests.list(RESET)).toHaveLength(0);
    await choosePassword(page, 'Brandnew1');
    await expect(seen(page, 'heading', 'Success')).toBeVisible();
    const reset = requests.list(RESET)[0]!;
    expect(JSON.parse(reset.body)).toEqual({ userIdentifier: { email: VERA }, password: 'Brandnew1', universe });
    // Ties the reset to the code that was entered: the header must equal the part of the path just
    // before the last. A path ending in `/abc/authenticate` gives `abc`.
    expect(reset.headers['mfa-id']).toBe(requests.list('/authenticate')[0]!.path.split('/').at(-2));

    await seen(page, 'link', 'Continue to login page').click();
    const email = page.getByTestId('login-email');
    await expect(email).toBeVisible();
    // The address used for the reset is carried over to the login, while the password has to be
    // typed again.
    await expect(email).toHaveValue(VERA);
    await expect(page.getByTestId('login-password')).toHaveValue('');
    await submitLogin(page, VERA, 'Brandnew1');
    await expect(seen(page, 'button', 'Account')).toBeVisible();
  },
);

testWith({ address: '/login', expectedErrors: REFUSED })(
  'a password reset by phone fills in no name, and takes the old error with it, in a browser that is slow to go back',
  async ({ page, sandbox }) => {
    // Comes first, because the later steps have to run in the document whose `history.go` was
    // replaced.
    await goBackSlowly(page);
    const { mobileNumber } = sandbox.operator.world.playerByUsername(VERA)!.profile;
    // A failed attempt leaves both a name and an error on the login page. The end of the test
    // tells them apart: the name stays, the error goes.
    await submitLogin(page, 'vera', 'wrong');
    await expect(page.getByText('Invalid username or password')).toBeVisible();
    await seen(page, 'link', 'Need help logging in?').click();
    await seen(page, 'button', 'I forgot my password').click();
    await seen(page, 'button', 'Use phone number instead').click();
    // Typed the way people write it, with country code and brackets: 9171234567 becomes `+1 (917)
    // 1234567`.
    await page.getByLabel('Phone Number').fill(`+1 (${mobileNumber.slice(0, 3)}) ${mobileNumber.slice(3)}`);
    await seen(page, 'button', 'Next').click();
    await enterCode(page);
    await choosePassword(page, 'Brandnew1');
    await seen(page, 'link', 'Continue to login page').click();
    await expect(page.getByText('Invalid username or password')).toBeHidden();
    // A reset by phone has no e-mail address to hand over, so the field keeps what was typed
    // before and isn't replaced by the account's address.
    await expect(page.getByTestId('login-email')).toHaveValue('vera');
    await expect(page.getByTestId('login-password')).toHaveValue('');
    await expect(page).toHaveURL(/\/login$/);
    await submitLogin(page, VERA, 'Brandnew1');
    await expect(page).toHaveURL(`${sandbox.origin}/`);
    await expect(seen(page, 'button', 'Account')).toBeVisible();
  },
);

// Both variants share the steps up to the heading. They differ in whether the answer contains the
// address, and so in what the page and the login form may show.
for (const isTold of [true, false]) {
  testWith({ address: '/support/forgot-email-address' })(
    `a forgotten e-mail address is ${isTold ? 'shown and filled in' : 'sent to its owner, not shown'}`,
    async ({ page, sandbox }) => {
      const { controls, requests, world } = sandbox.operator;
      // Gives the player the number that is typed below, so that the lookup finds this account.
      world.playerByUsername(VERA)!.profile.mobileNumber = '9171234567';
      // An empty body with status 200 is a success that doesn't name the address. The page must
      // then say that it was sent, and can't fill it in.
      if (!isTold) controls.add({ path: '/forgot-username', status: 200, body: {} });

      const phone = page.getByLabel('Phone Number');
      // Typed key by key, as `fill` would set the value in one go. The input has eleven digits,
      // 91712345678. The last one, 8, is dropped and the rest is grouped as 917-123-4567.
      await phone.pressSequentially('(917) 123-45678');
      await expect(phone).toHaveValue('917-123-4567');
      await seen(page, 'button', 'Next').click();
      await enterCode(page);
      await expect(seen(page, 'heading', 'We Found Your Email')).toBeVisible();
      // The number goes out with +1 and without dashes. Unlike the request by e-mail, this one
      // names no `channel`.
      expect(JSON.parse(requests.list(PUSH)[0]!.body)).toEqual({
        userIdentifier: { phone: '+19171234567' },
        universe,
      });

      if (isTold) {
        // Each weight is a font of its own.
        const font = await page.getByText(VERA, { exact: true }).evaluate((text) => getComputedStyle(text).fontFamily);
        // The weight is looked for in the name of the font family, so a bold `font-weight` alone
        // would not pass.
        expect(font).toMatch(/bold/i);
      } else {
        await expect(page.getByText('We sent the username associated to this\naccount to your email.')).toBeVisible();
      }
      await seen(page, 'link', 'Login').click();
      const email = page.getByTestId('login-email');
      await expect(email).toBeVisible();
      await expect(email).toHaveValue(isTold ? VERA : '');
    },
  );
}

testWith({ address: '/support/forgot-password/new-password', expectedErrors: REFUSED })(
  'an unknown or shared number is told, and a step without its past leads to the first page',
  async ({ page, open, sandbox }) => {
    // The address opened for this test is the step where a password is chosen. Without a code
    // entered before, the app must send the player back to the start.
    await page.waitForURL('**/support/forgot-password');
    await open('/support/forgot-email-address/success');
    await page.waitForURL('**/support/forgot-email-address');

    const phone = page.getByLabel('Phone Number');
    const { mobileNumber } = sandbox.operator.world.playerByUsername('tina@sandbox.test')!.profile;
    // The order matters for the check after the loop: the last number, shared by several accounts,
    // must still be in the field once it has been refused.
    for (const [number, message] of [
      ['917123', 'Please enter a valid 10-digit phone number'],
      ['9171234567', 'The phone number you entered is not associated with an account. Please try again.'],
      [mobileNumber, 'Multiple accounts are associated with this phone number. Please contact support.'],
    ] as const) {
      await phone.fill(number);
      await seen(page, 'button', 'Next').click();
      await expect(page.getByText(message)).toBeVisible();
    }
    expect((await phone.inputValue()).replaceAll('-', '')).toBe(mobileNumber);
    // Read anew at each call, so that polling sees events that are recorded later.
    const statuses = () =>
      sandbox.operator.recorder
        .list('firebase')
        .filter(({ name }) => name === 'login')
        .map(({ data }) => (data as { login_status: string }).login_status);
    // Three numbers are sent off but two errors are expected: the six digits of 917123 fail the
    // check of their form and are not recorded as a refusal. The same holds for the attempts
    // counted below.
    await expect
      .poll(() => statuses().filter((status) => status === 'forgotten email error').length, 'the two refusals')
      .toBe(2);
    expect(statuses().filter((status) => status === 'forgotten email')).toHaveLength(2);
  },
);

// In both cases the password does change on the server while the page lacks a timely answer, so
// telling the player that it failed would be wrong.
for (const [what, rule] of [
  ['is carried out and never answered', { dropResponse: true }],
  ['is carried out seconds later', { late: true, delayMs: 4000 }],
] as const) {
  testWith({ address: '/support/forgot-password', expectedErrors: [/Failed to load resource|status of 403/] })(
    `a reset that ${what} is not told as a failure, and the new password opens the account`,
    async ({ page, sandbox }) => {
      await page.getByTestId('request-code-field').fill(VERA);
      await seen(page, 'button', 'Next').click();
      await enterCode(page);
      // Added just before the reset is sent and limited to one request, so that a further attempt
      // gets the ordinary answer.
      sandbox.operator.controls.add({ path: RESET, times: 1, ...rule });
      await choosePassword(page, 'Brandnew1');
      // Either heading will do, because the page may or may not have learned the outcome by then.
      // The login at the end is the proof that the new password counts.
      await expect(page.getByRole('heading', { name: /^(Success|Try your new password)$/ })).toBeVisible();
      await expect(page.getByText('We could not reset your password')).toHaveCount(0);
      await seen(page, 'link', 'Continue to login page').click();
      await submitLogin(page, VERA, 'Brandnew1');
      await expect(seen(page, 'button', 'Account')).toBeVisible();
    },
  );
}

testWith({ address: '/support/forgot-password', movesTime: true, expectedErrors: [/status of 503/] })(
  'a new password that was given up is not set after a login with the old one',
  async ({ page, sandbox, advance }) => {
    const { controls, requests, world } = sandbox.operator;
    await page.getByTestId('request-code-field').fill(VERA);
    await seen(page, 'button', 'Next').click();
    await enterCode(page);
    // Has no `times`, so resets go on failing until the rule is removed by the handle kept here.
    const failure = controls.add({ path: RESET, status: 503 });
    await choosePassword(page, 'Brandnew1');
    await expect(page.getByText(/We are finding out whether your new password was saved/)).toBeVisible();
    await seen(page, 'button', 'Close').click();
    await expect(page.getByText(/Your new password may have been saved/)).toBeVisible();
    // Removed before the login, so that a repeated reset would now succeed and change the
    // password. With the rule in place, the check at the end would prove little.
    controls.remove(failure);
    const sent = requests.list(RESET).length;
    await logIn(page);
    // Moves the clock on so that a repeat still waiting on a timer would be sent. The count must
    // stay at `sent`, and the account must keep its old password.
    await advance(5000);
    expect(requests.list(RESET)).toHaveLength(sent);
    expect(world.playerByUsername(VERA)!.password).toBe(PASSWORD);
  },
);

testWith({ address: '/', expectedErrors: REFUSED })(
  'who finds out at the sign-up that they have an account, and resets its password, ends up at home and logged in',
  async ({ page, sandbox }) => {
    await enterCredentials(page, VERA);
    await seen(page, 'button', 'Log In').last().click();
    await seen(page, 'link', 'Need help logging in?').click();
    await seen(page, 'button', 'I forgot my password').click();
    await page.getByTestId('request-code-field').fill(VERA);
    await seen(page, 'button', 'Next').click();
    await enterCode(page);
    await choosePassword(page, 'Brandnew1');
    await seen(page, 'link', 'Continue to login page').click();
    // Only the password is typed. The login can succeed only if the app has filled in the address
    // that was used for the reset.
    await page.getByTestId('login-password').fill('Brandnew1');
    await page.getByTestId('login-password').press('Enter');
    // The trip began inside the sign-up, so this also rules out that going back after the login
    // ends there.
    await expect(page).toHaveURL(`${sandbox.origin}/`);
    await expect(seen(page, 'button', 'Account')).toBeVisible();
  },
);
