/*
 * Takes players through the login in a browser and checks the ways it can go: with a code by
 * e-mail, by finger, by keyboard alone, refused, interrupted by Back, or with storage full. The
 * tests type into the real form and then look in two places, at the page and at what the sandbox
 * recorded: requests, sessions and analytics events. Some also change the sandbox's world
 * directly, for example a player's password, to create a state that the app has not been told
 * about.
 */
import type { Page } from '@playwright/test';
import { expect, test, testWith } from '../support/test';
import { PASSWORD, seen, submitLogin, VERA } from '../support/player';
import { rememberState } from '../support/device';
import { endSession, steer } from '../support/steer';

const CODY = 'cody@sandbox.test';
const TINA = 'tina@sandbox.test';
const LOGIN = '/identity/v2/login';
const MATCH = '/global-accounts/account/match';
/**
 * The refusals that the tests below bring about on purpose, handed over as expected so that they
 * do not count as errors.
 */
const REFUSED = [/status of (401|403|404)/];

/** Lends the browser a fingerprint sensor with an enrolled finger. */
const lendSensor = (page: Page) => page.addInitScript('globalThis.__VARANTIS_SENSORS__ = ["fingerprint"]');

testWith({ address: '/login', expectedErrors: REFUSED })(
  'a login with a code by e-mail: the newest code counts and the device is remembered',
  async ({ page, sandbox }) => {
    const { requests, world } = sandbox.operator;
    await steer(sandbox, 'PUT', 'identity/codes', { loginChannel: 'email' });
    // The spaces in front are part of the password, so a form that trimmed both ends would be
    // refused.
    world.playerByUsername(CODY)!.password = '  Secret1';

    await submitLogin(page, ` ${CODY} `, '  Secret1 ');
    await expect(page.getByText('A security code was sent to the email on file.')).toBeVisible();
    const [first] = requests.list(LOGIN).map(({ body }) => JSON.parse(body));
    // The username loses the spaces on both sides. The password was typed as two spaces, `Secret1`
    // and one space, and loses just the one at its end.
    expect([first.username, first.password]).toEqual([CODY, '  Secret1']);
    await expect(page.getByRole('switch', { name: 'Remember device for 14 days' })).toBeChecked();

    const code = page.getByTestId('mfa-code-input');
    // A half-typed code, so that the field visibly has something to lose when a new code is asked
    // for.
    await code.fill('12');
    await seen(page, 'button', 'Resend Code').click();
    await expect(page.getByText('A new code was sent.')).toBeVisible();
    await expect(code).toHaveValue('');
    await expect(code).toBeFocused();
    // Typed without a click, so the field must have the focus already. No button follows either:
    // the sixth digit sends the code.
    await page.keyboard.type('123456');
    await page.waitForURL(({ pathname }) => pathname === '/');

    const checked = requests.list('/authenticate').at(-1)!;
    // The id is the last part but one of the path, right before `authenticate`.
    const mfaId = checked.path.split('/').at(-2);
    expect([checked.method, checked.query]).toEqual(['PATCH', '?code=123456']);
    const pushed = JSON.parse(requests.list('/mfa/push').at(-1)!.body);
    // The resend request still named the id known at that moment. The code was checked against a
    // different one, so the app has moved on to the id of the newest code.
    expect(pushed.userIdentifier.mfaId).not.toBe(mfaId);
    const second = requests.list(LOGIN).at(-1)!;
    // After the code is accepted the app logs in a second time, with the proven id in a header.
    // `disableMFA` goes with the switch for remembering the device, which was left on.
    expect(second.headers['mfa-id']).toBe(mfaId);
    expect(JSON.parse(second.body).disableMFA).toBe(true);
  },
);

testWith({ address: '/login', expectedErrors: REFUSED })(
  'an address that no account has is taken along to the sign-up, where another one can be typed',
  async ({ page }) => {
    await submitLogin(page, 'nobody@sandbox.test');
    await expect(page.getByText('Invalid username or password')).toBeVisible();
    await seen(page, 'link', 'Create an account').click();
    await page.waitForURL('**/registration/credentials**');
    const email = page.getByTestId('email');
    await expect(email).toHaveValue('nobody@sandbox.test');
    // The address came along from the login and is locked; the link below is the way to unlock it.
    await expect(email).not.toBeEditable();
    await seen(page, 'link', 'Use another email address').click();
    await expect(email).toBeEditable();
  },
);

test('the offer to use a finger holds the login screen until it is answered', async ({ page, open, sandbox }) => {
  const { requests, world } = sandbox.operator;
  // An init script runs before the page's own scripts, and only on loads that come after it. That
  // is why this test opens the page itself, and does so afterwards.
  await lendSensor(page);
  await open('/login');
  await page.getByRole('switch', { name: 'Log in with Fingerprint' }).click();
  await submitLogin(page, TINA);
  await expect(seen(page, 'heading', 'Log in with Fingerprint next time?')).toBeVisible();
  // The login has already succeeded on the server while the screen stays, so the player is logged
  // in with the question still open.
  expect(world.sessions.size).toBe(1);
  // The player's record is there, so whatever waits for a player would have begun.
  await expect
    .poll(() => requests.list('/players/v1/bq-ms/').some(({ status }) => status === 200), "the player's record")
    .toBe(true);
  // The keys are its own as soon as it has the focus.
  await expect(page.getByRole('dialog', { name: 'Log in with Fingerprint next time?' })).toBeFocused();
  // Escape neither answers the question nor leaves the screen. The account match, which belongs to
  // what comes next, has not been asked for either.
  await page.keyboard.press('Escape');
  expect(new URL(page.url()).pathname).toBe('/login');
  expect(requests.list(MATCH)).toHaveLength(0);

  // The answer lets the held steps go on: the match is requested once, and its outcome leads to
  // the merge page.
  await seen(page, 'button', 'Not Now').click();
  await page.waitForURL('**/account-flows/merge-accounts**');
  expect(requests.list(MATCH)).toHaveLength(1);
});

testWith({ expectedErrors: REFUSED })(
  'a finger whose password was changed elsewhere opens nothing more, and says so',
  async ({ page, open, sandbox }) => {
    const { recorder, world } = sandbox.operator;
    await lendSensor(page);
    await open('/');
    await seen(page, 'button', 'Log In').click();
    await page.getByRole('switch', { name: 'Log in with Fingerprint' }).click();
    await submitLogin(page);
    // Accepting the offer stores the credentials behind the finger, which the rest of the test
    // makes out of date.
    await seen(page, 'button', 'Use Fingerprint').click();
    await expect(seen(page, 'button', 'Account')).toBeVisible();

    // Changed in the sandbox alone, so the device still keeps the old password and will offer it
    // at the next login.
    world.playerByUsername(VERA)!.password = 'Changed1!';
    await endSession(sandbox);
    await seen(page, 'button', 'Log back in').click();
    await expect(page.getByText('Biometric login was reset')).toBeVisible();

    await submitLogin(page, VERA, 'Changed1!');
    // No new offer in this run of the app: the screen leaves at once.
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    const names = () => recorder.list('firebase').filter(({ name }) => name.startsWith('biometric_'));
    // The poll waits until the events have arrived, and the full comparison after it would also
    // catch a fourth one or a wrong order.
    await expect.poll(() => names().length, 'the events about the finger').toBeGreaterThanOrEqual(3);
    expect(names().map(({ name, data }) => [name, (data as { reason?: string }).reason])).toEqual([
      ['biometric_enabled', undefined],
      ['biometric_login_credentials_invalid', undefined],
      ['biometric_disabled', 'stale_credentials_detected'],
    ]);
  },
);

testWith({ address: '/', window: { width: 320, height: 568 }, expectedErrors: REFUSED })(
  'on the smallest phone a refused login is mended with the keyboard alone',
  async ({ page }) => {
    const { keyboard } = page;
    const header = seen(page, 'button', 'Log In');
    // Focus is set directly to begin at the button; from here on no pointer is used.
    await header.focus();
    await keyboard.press('Enter');
    const login = page.getByRole('dialog', { name: 'Log In' });
    await expect(login.getByLabel('Email Address')).toBeVisible();
    await expect(login).toBeFocused();
    // The dialog itself has the focus, and two tabs from there lead to the e-mail field.
    await keyboard.press('Tab');
    await keyboard.press('Tab');
    await keyboard.type(VERA);
    // Enter in the e-mail field moves on to the password instead of sending the form, so the next
    // word typed lands there.
    await keyboard.press('Enter');
    await keyboard.type('wrong');
    await keyboard.press('Enter');
    await expect(page.getByText('Invalid username or password')).toBeVisible();
    // The focus is still in the password.
    await keyboard.press('ControlOrMeta+A');
    // Typing replaces the selected `wrong`. Without the selection the two would be joined and
    // refused again.
    await keyboard.type(PASSWORD);
    await keyboard.press('Enter');
    await expect(seen(page, 'button', 'Account')).toBeVisible();
  },
);

// One test per kind of blocked account, since each has its own title.
for (const [player, title] of [
  ['susan@sandbox.test', 'Your Account is Suspended'],
  ['xavier@sandbox.test', 'Your Account is Restricted'],
] as const) {
  testWith({ address: '/login', expectedErrors: REFUSED })(
    `"${title}" is told once, and the form keeps what was typed`,
    async ({ page }) => {
      await submitLogin(page, player);
      await expect(seen(page, 'heading', title)).toBeVisible();
      await seen(page, 'button', 'Got it').click();
      await expect(seen(page, 'heading', title)).toBeHidden();
      await expect(page.getByLabel('Email Address')).toHaveValue(player);
      // The dialog has told the reason, so the form must not repeat it as an error line.
      await expect(page.getByTestId('login-error')).toHaveCount(0);
    },
  );
}

// A row with `state` is a player who gets in and is then asked a question; the rows without it end
// in a message over the login form. That difference decides how many steps Back takes.
for (const { what, title, username, state } of [
  { what: 'the question of fitness together with', title: 'Are you fit to play?', username: VERA, state: 'on' },
  { what: 'the refusal and then', title: 'Your Account is Suspended', username: 'susan@sandbox.test' },
  { what: 'the alert and then', title: 'Validation Error', username: '' },
]) {
  testWith({ page: state ? { edition: 'varantis-sportsbook' } : undefined, expectedErrors: REFUSED })(
    `Back closes ${what} the login`,
    async ({ page, open, sandbox }) => {
      // Has to be in place before the page opens, because the app starts from what the device
      // remembers.
      if (state) await rememberState(page, state);
      await open('/');
      await seen(page, 'button', 'Log In').click();
      await submitLogin(page, username);
      await expect(seen(page, 'heading', title)).toBeVisible();
      // Remembered here, so that the last line can tell that neither Back nor opening the login
      // again sent the form once more.
      const sent = sandbox.operator.requests.list(LOGIN).length;

      await page.goBack();
      // Without a state the message is a level of its own: the first Back closes it and uncovers
      // the form, and the second closes the form. With one, a single Back closes both.
      if (!state) {
        await expect(seen(page, 'heading', title)).toBeHidden();
        await expect(page.getByLabel('Email Address')).toBeVisible();
        await page.goBack();
      }
      await expect(page.getByLabel('Email Address')).toHaveCount(0);
      await expect(page.getByText(title)).toHaveCount(0);
      await seen(page, 'button', 'Log In').click();
      // A click gets through only if nothing covers the field, so a leftover dialog would be
      // noticed here.
      await page.getByLabel('Email Address').click();
      await expect(page.getByText(title)).toHaveCount(0);
      expect(sandbox.operator.requests.list(LOGIN)).toHaveLength(sent);
    },
  );
}

test('each screen counts as one view, opened directly or by a press', async ({ page, open, sandbox }) => {
  // Reads the names from the recorder in the order they arrived. The list covers the whole test,
  // so the checks further down cut off the views already seen.
  const views = () =>
    sandbox.operator.recorder
      .list('firebase')
      .filter(({ name }) => name === 'screen_view')
      .map(({ data }) => (data as { screen_name: string }).screen_name);
  await open('/login');
  await page.getByText('Need help').click();
  await expect.poll(views).toEqual(['/login', '/support/need-help']);

  // The home page adds a view of its own, with its region, to the route's.
  await open('/');
  // The first two views are skipped. The other two may arrive in either order, so they are sorted,
  // which puts `/` before `home`.
  await expect.poll(() => views().slice(2).sort()).toEqual(['/', 'home']);
  await seen(page, 'button', 'Log In').click();
  await expect.poll(() => views().slice(4)).toEqual(['/login']);
});

testWith({ address: '/login' })(
  'with storage full the login says so and leaves no session',
  async ({ page, sandbox }) => {
    await expect(page.getByLabel('Email Address')).toBeVisible();
    await page.evaluate(() => {
      // Fills the storage to the last character by trying ever smaller pieces and keeping what
      // fits. With room for 5, the piece of 8 fails, 4 fits, 2 would make 6 and fails, and 1 fits,
      // which makes 5. A failed `setItem` leaves the stored value as it was.
      for (let size = 2 ** 23, filler = ''; size >= 1; size /= 2) {
        try {
          localStorage.setItem('filler', filler + 'x'.repeat(size));
          filler += 'x'.repeat(size);
        } catch {
          // Half as much may still fit.
        }
      }
    });
    await submitLogin(page);
    await expect(page.getByText('We could not save your login on this device')).toBeVisible();
    // The server did open a session before the app found that it could not save it, so the app has
    // to end it again.
    await expect.poll(() => sandbox.operator.world.sessions.size).toBe(0);

    // With room again the same form works without a reload, so the failed attempt has left nothing
    // behind that blocks it.
    await page.evaluate(() => localStorage.removeItem('filler'));
    await submitLogin(page);
    await expect(seen(page, 'button', 'Account')).toBeVisible();
  },
);
