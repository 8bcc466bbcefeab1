import assert from 'node:assert/strict';
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { test, testWith } from '../support/test';
import { seen, submitLogin, VERA } from '../support/player';
import { until } from '../support/until';

const CODY = 'cody@sandbox.test';
const TINA = 'tina@sandbox.test';
const LOGIN = '/identity/v2/login';
const MATCH = '/global-accounts/account/match';
const REFUSED = [/status of (401|403|404)/];

const put = ({ origin }: Sandbox, path: string, body: object) =>
  fetch(`${origin}/sandbox/identity/${path}`, { method: 'PUT', body: JSON.stringify(body) });

/** Lends the browser a fingerprint sensor with an enrolled finger. */
const lendSensor = (page: Page) => page.addInitScript('globalThis.__VARANTIS_SENSORS__ = ["fingerprint"]');

testWith({ address: '/login', expectedErrors: REFUSED })(
  'a login with a code by e-mail: the newest code counts and the device is remembered',
  async ({ page, sandbox }) => {
    const { requests, world } = sandbox.operator;
    await put(sandbox, 'codes', { loginChannel: 'email' });
    world.playerByUsername(CODY)!.password = '  Secret1';

    await submitLogin(page, ` ${CODY} `, '  Secret1 ');
    await page.getByText('A security code was sent to the email on file.').waitFor();
    const [first] = requests.list(LOGIN).map(({ body }) => JSON.parse(body));
    assert.deepEqual([first.username, first.password], [CODY, '  Secret1']);
    assert.equal(await page.getByRole('switch', { name: 'Remember device for 14 days' }).isChecked(), true);

    const code = page.getByTestId('mfa-code-input');
    await code.fill('12');
    await seen(page, 'button', 'Resend Code').click();
    await page.getByText('A new code was sent.').waitFor();
    assert.equal(await code.inputValue(), '');
    await page.keyboard.type('123456');
    await page.waitForURL(({ pathname }) => pathname === '/');

    const checked = requests.list('/authenticate').at(-1)!;
    const mfaId = checked.path.split('/').at(-2);
    assert.deepEqual([checked.method, checked.query], ['PATCH', '?code=123456']);
    const pushed = JSON.parse(requests.list('/mfa/push').at(-1)!.body);
    assert.notEqual(pushed.userIdentifier.mfaId, mfaId);
    const second = requests.list(LOGIN).at(-1)!;
    assert.equal(second.headers['mfa-id'], mfaId);
    assert.equal(JSON.parse(second.body).disableMFA, true);
  },
);

test('the offer to use a finger holds the login screen until it is answered', async ({ page, open, sandbox }) => {
  const { requests, world } = sandbox.operator;
  await lendSensor(page);
  await open('/login');
  await page.getByRole('switch', { name: 'Log in with Fingerprint' }).click();
  await submitLogin(page, TINA);
  await seen(page, 'heading', 'Log in with Fingerprint next time?').waitFor();
  assert.equal(world.sessions.size, 1);
  // The player's record is there, so whatever waits for a player would have begun.
  await until("the player's record", () => requests.list('/players/v1/bq-ms/').some(({ status }) => status === 200));
  await page.keyboard.press('Escape');
  assert.equal(new URL(page.url()).pathname, '/login');
  assert.equal(requests.list(MATCH).length, 0);

  await seen(page, 'button', 'Not Now').click();
  await page.waitForURL('**/account-flows/merge-accounts**');
  assert.equal(requests.list(MATCH).length, 1);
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
    await seen(page, 'button', 'Use Fingerprint').click();
    await seen(page, 'button', 'Account').waitFor();

    world.playerByUsername(VERA)!.password = 'Changed1!';
    await fetch(`${sandbox.origin}/sandbox/identity/end`, { method: 'POST', body: JSON.stringify({ username: VERA }) });
    await seen(page, 'button', 'Log back in').click();
    await page.getByText('Biometric login was reset').waitFor();

    await submitLogin(page, VERA, 'Changed1!');
    // No new offer in this run of the app: the screen leaves at once.
    await seen(page, 'button', 'Account').waitFor();
    const names = () => recorder.list('firebase').filter(({ name }) => name.startsWith('biometric_'));
    await until('the events about the finger', () => names().length >= 3);
    assert.deepEqual(
      names().map(({ name, data }) => [name, (data as { reason?: string }).reason]),
      [
        ['biometric_enabled', undefined],
        ['biometric_login_credentials_invalid', undefined],
        ['biometric_disabled', 'stale_credentials_detected'],
      ],
    );
  },
);

testWith({ address: '/', window: { width: 320, height: 568 }, expectedErrors: REFUSED })(
  'on the smallest phone a refused login is mended with the keyboard alone',
  async ({ page }) => {
    const { keyboard } = page;
    const header = seen(page, 'button', 'Log In');
    await header.focus();
    await keyboard.press('Enter');
    await page.getByRole('dialog', { name: 'Log In' }).getByLabel('Email Address').waitFor();
    await keyboard.press('Tab');
    await keyboard.press('Tab');
    await keyboard.type(VERA);
    await keyboard.press('Enter');
    await keyboard.type('wrong');
    await keyboard.press('Enter');
    await page.getByText('Invalid username or password').waitFor();
    // The focus is still in the password.
    await keyboard.press('ControlOrMeta+A');
    await keyboard.type('Sandbox1!');
    await keyboard.press('Enter');
    await seen(page, 'button', 'Account').waitFor();
  },
);

for (const [player, title] of [
  ['susan@sandbox.test', 'Your Account is Suspended'],
  ['xavier@sandbox.test', 'Your Account is Restricted'],
] as const) {
  testWith({ address: '/login', expectedErrors: REFUSED })(
    `"${title}" is told once, and the form keeps what was typed`,
    async ({ page }) => {
      await submitLogin(page, player);
      await seen(page, 'heading', title).waitFor();
      await seen(page, 'button', 'Got it').click();
      await seen(page, 'heading', title).waitFor({ state: 'hidden' });
      assert.equal(await page.getByLabel('Email Address').inputValue(), player);
      assert.equal(await page.getByTestId('login-error').count(), 0);
    },
  );
}
