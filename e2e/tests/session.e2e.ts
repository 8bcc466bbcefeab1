/*
 * Covers the ordinary course of a session: logging in with a password or a code, keeping the
 * session alive, being asked after a long silence, and being refused. The tests act as the player
 * on the page and then read the sandbox's list of requests to see what the app really sent. Counts
 * of requests are taken once the app has settled, so that later ones can be compared with them.
 */
import { followRequests } from '../support/audit';
import { expect, testWith } from '../support/test';
import { balance, logIn, openAccount, seen, setCash, submitLogin } from '../support/player';
import { rememberState } from '../support/device';
import { setFlag } from '../support/steer';

const LOGIN = '/identity/v2/login';
const KEEPALIVE = '/session-limits/keepalive';
const PROFILE = '/players/v1/bq-ms/';
const REFUSED = [/status of (401|403|404|409|500|503)/];

testWith({ address: '/' })(
  'a player logs in, sees the balance move, and is still there after a reload',
  async ({ page, sandbox }) => {
    const { world } = sandbox.operator;
    await expect(seen(page, 'button', 'Join')).toBeVisible();
    await logIn(page);
    await balance(page, '$1,234.50');
    await expect(page.getByRole('button', { name: 'Join' }).locator('visible=true')).toHaveCount(0);

    setCash(sandbox, 2000);
    await balance(page, '$20.00');

    await page.reload();
    await balance(page, '$20.00');
    const [session] = [...world.sessions.values()];
    // The latest request to each path was made after the reload, so the stored token must have
    // been picked up again for both.
    for (const path of [KEEPALIVE, PROFILE]) {
      expect(sandbox.operator.requests.list(path).at(-1)?.headers.authorization).toBe(`Bearer ${session?.token}`);
    }
  },
);

testWith({ address: '/login', expectedErrors: REFUSED })(
  'a login with a one-time code: wrong, sent again, right',
  async ({ page, sandbox }) => {
    const { requests } = sandbox.operator;
    await submitLogin(page, 'cody@sandbox.test');
    const code = page.getByTestId('mfa-code-input').locator('visible=true');
    await code.fill('111111');
    await expect(page.getByText('Incorrect authentication code. Please try again.')).toBeVisible();
    // One login request so far, and without a token: the wrong code has not led to a second one.
    expect(requests.list(LOGIN).map(({ headers }) => headers.authorization ?? '')).toEqual(['']);

    await seen(page, 'button', 'Resend Code').click();
    await expect(page.getByText('A new code was sent.')).toBeVisible();
    await code.fill('');
    await code.fill('123456');
    await balance(page, '$1,234.50');

    // The id stands before the last part of the path, so "/x/abc/authenticate" gives "abc".
    // Sending the code again starts a new id, and the second login must name that one and not the
    // first.
    const checked = requests.list('/authenticate').map(({ path }) => path.split('/').at(-2));
    expect(checked).toHaveLength(2);
    expect(checked[0]).not.toBe(checked[1]);
    const second = requests.list(LOGIN)[1]!;
    expect(second.headers['mfa-id']).toBe(checked[1]);
    expect(typeof JSON.parse(second.body).disableMFA).toBe('boolean');
  },
);

testWith({ address: '/login?redirectTo=%2Faccount%3Fpath%3Dpreferences.security', expectedErrors: REFUSED })(
  'a refused call has the session checked once',
  async ({ page, sandbox }) => {
    const { controls, requests } = sandbox.operator;
    await setFlag(sandbox, 'ff_passkeysEnabled', true);
    // The flag was set after the page had opened, so the app is loaded again to take it up.
    await page.reload();
    await submitLogin(page);
    await expect(seen(page, 'button', 'Create a Passkey')).toBeVisible();
    await expect
      .poll(() => requests.list(KEEPALIVE).some(({ status }) => status === 204), 'the first keepalive')
      .toBe(true);
    const before = requests.list(KEEPALIVE).length;
    controls.add({ path: '/passkey/register/options', status: 401, body: {} });
    // While the keepalive is held, the first check stays unanswered through all three refusals. If
    // each refusal started a check of its own, the count at the end would be `before + 3` instead
    // of `before + 1`.
    const hold = controls.add({ path: KEEPALIVE, hold: true });
    for (let press = 0; press < 3; press += 1) {
      const refused = page.waitForResponse((response) => response.url().includes('/passkey/register/options'));
      await seen(page, 'button', 'Create a Passkey').click();
      await refused;
    }
    controls.remove(hold);
    await expect.poll(() => requests.list(KEEPALIVE).every(({ status }) => status === 204), 'the answer').toBe(true);
    expect(requests.list(KEEPALIVE)).toHaveLength(before + 1);
    await expect(seen(page, 'button', 'Create a Passkey')).toBeVisible();
  },
);

testWith({ address: '/login' })(
  'an idle player is asked before the session lapses, and stays by answering',
  async ({ page, sandbox }) => {
    // Only answered keepalives count; one that is still under way has no status of 204 yet.
    const keepalives = () => sandbox.operator.requests.list(KEEPALIVE).filter(({ status }) => status === 204).length;
    await page.clock.install();
    // Each leap in time would leave a request that is on its way without an answer.
    const settled = followRequests(page, sandbox);
    await submitLogin(page);
    await balance(page, '$1,234.50');
    await expect.poll(keepalives, 'the first keepalive').toBeGreaterThan(0);
    const atLogin = keepalives();
    await settled();
    // The last sign of life is told within a minute; from then on there is silence.
    await page.keyboard.press('Shift');
    // `runFor` fires the timers along the way, as 61 seconds of real time would, while
    // `fastForward` fires those that are due once at most.
    await page.clock.runFor(61_000);
    await expect.poll(() => keepalives(), 'the last keepalive').toBeGreaterThan(atLogin);
    const active = keepalives();
    const question = page.getByText('Are you still there?');
    await settled();
    // With the 61 seconds before it, this makes a little over 29 minutes of silence, which is
    // still too early for the question.
    await page.clock.fastForward(28 * 60_000);
    await expect(question).toHaveCount(0);
    await settled();
    await expect
      .poll(async () => {
        // Each try moves the clock on by another 61 seconds, so the poll itself brings the
        // question about, and the small steps keep it from leaping past the question to the end of
        // the session.
        await page.clock.fastForward(61_000);
        return question.isVisible();
      }, 'the question')
      .toBe(true);
    await expect(page.getByRole('dialog', { name: 'Are you still there?' })).toBeFocused();
    await seen(page, 'button', 'Continue session').click();
    await expect(question).toHaveCount(0);
    await expect.poll(() => keepalives(), 'the answer of the player').toBeGreaterThan(active);
  },
);

testWith({ address: '/login', expectedErrors: REFUSED })(
  'every refusal of a login is one clear sentence, and the next try goes on',
  async ({ page, sandbox }) => {
    // The rows mix empty, incomplete and malformed bodies with different statuses. A 200 is not
    // enough for a login: without a whole session in the body it counts as failed.
    for (const [answer, sentence] of [
      [{ status: 200, body: '' }, 'Login failed'],
      [{ status: 200, body: { player: { session: { id: 'half' } } } }, 'Login failed'],
      [{ status: 200, body: '<html>' }, 'Login failed'],
      [{ status: 503, body: '<html>' }, 'Login is temporarily unavailable'],
      [{ status: 409, body: [] }, 'Login failed'],
      [{ status: 401, body: null }, 'Invalid username or password'],
    ] as const) {
      const rule = sandbox.operator.controls.add({ path: LOGIN, ...answer });
      await submitLogin(page);
      await expect(page.getByText(sentence).locator('visible=true').first()).toBeVisible();
      // The rule has no limit of its own, so it must go before the next row, and before the final
      // login that has to succeed.
      sandbox.operator.controls.remove(rule);
    }
    await submitLogin(page);
    await balance(page, '$1,234.50');
    expect(new URL(page.url()).pathname).toBe('/');
  },
);

testWith({ page: { edition: 'varantis-sportsbook' } })(
  'in Ontario a player confirms to be fit to play before each login',
  async ({ page, open, sandbox }) => {
    openAccount(sandbox, 'bq-ca-on');
    await rememberState(page, 'on');
    await open('/login');
    await submitLogin(page);
    await expect(page.getByText('Are you fit to play?')).toBeVisible();
    await seen(page, 'button', 'I decline, log me out').click();
    await expect(page.getByText('Are you fit to play?')).toHaveCount(0);
    // Declining keeps the login from being sent at all, so the question comes before the operator
    // sees the password. The second try is asked again, as the earlier answer is not remembered.
    expect(sandbox.operator.requests.list(LOGIN)).toHaveLength(0);

    await submitLogin(page);
    await seen(page, 'button', 'I am Fit to Play').click();
    await expect(seen(page, 'button', 'Account')).toBeVisible();
  },
);
