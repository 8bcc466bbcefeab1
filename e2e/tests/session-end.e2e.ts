/*
 * Ends sessions in different ways and checks what the player is told, what analytics records and
 * what remains on the device. Rules added to `controls` make the sandbox refuse or hold requests,
 * while `endSession` and `emit` play the operator's side of an ending. Most tests log in first and
 * only then set up the failure, so that the login itself goes through. Where a retry matters, the
 * page's clock is installed before the app opens and is then moved by the retry time. The last
 * test lets one player leave while answers are still on their way, and searches everything the
 * next player could see or send.
 */
import type { Sandbox } from '../../sandbox/server';
import { expectGame, gamePage, JERSEY, openCasino, withCasino } from '../support/casino';
import { expect, testWith } from '../support/test';
import { balance, heading, LISA, logIn, seen, setCash, VERA } from '../support/player';
import { endSession, told } from '../support/steer';

const KEEPALIVE = '/session-limits/keepalive';
const PROFILE = '/players/v1/bq-ms/';
/**
 * The tests move the page's clock by this much to bring on the next request for a profile. It has
 * to be no shorter than the app's own wait, or the retry they wait for would not come.
 */
const PROFILE_RETRY_MS = 15_000;
const REFUSED = [/status of (401|403|404|409|500|503)/, /HTTP (401|503)/];

/** By which roads the sessions of this test ended, as analytics knows them. */
const logoutMethods = async (sandbox: Sandbox) =>
  (await told(sandbox, 'firebase', 'logout')).map((data) => (data as Record<string, unknown>).logout_method);

// Each row pairs paths with the status they answer after the restart. Without `stays` the player
// ends up logged out, and `notice` is the text of the dialog that says so first. The cast makes
// the rules pairs instead of mixed arrays, and lets rows leave out the optional fields.
for (const { found, rules, notice, stays } of [
  { found: 'a session that lapsed', rules: [[KEEPALIVE, 409]], notice: 'Session expired' },
  {
    found: 'an outage',
    rules: [
      [KEEPALIVE, 500],
      [PROFILE, 503],
    ],
    stays: true,
  },
  { found: 'a profile that is refused', rules: [[PROFILE, 401]] },
  { found: 'an app that was closed by hand', rules: [] },
] as { found: string; rules: [string, number][]; notice?: string; stays?: boolean }[]) {
  testWith({ address: '/', expectedErrors: REFUSED })(`a restart finds ${found}`, async ({ page, sandbox }) => {
    await logIn(page);
    // The key is found by its ending, whatever prefix it is stored under. The value read before
    // the restart must still be there after a logout, since it belongs to the device and not to
    // the session.
    const device = () =>
      page.evaluate(() => Object.entries(localStorage).find(([key]) => key.endsWith('/device_id'))?.[1]);
    const before = await device();
    // The rules come after the login and before the reload, so it is the restart that meets them.
    // They have no `times`, so asking again gets the same answer.
    for (const [path, status] of rules) sandbox.operator.controls.add({ path, status, body: {} });
    if (rules.length === 0) await page.evaluate(() => localStorage.setItem('startup.userFinished', 'true'));
    await page.reload();

    if (stays) {
      await expect(seen(page, 'button', 'Account')).toBeVisible();
      const { recorder } = sandbox.operator;
      // The pattern runs over the whole entry as JSON, so the event's name and the status may
      // stand in different fields as long as the name comes first.
      const softFail = /session\.profile_soft_fail.*503/;
      await expect
        .poll(
          () => recorder.list('monitoring').some((entry) => softFail.test(JSON.stringify(entry))),
          'the soft failure',
        )
        .toBe(true);
      return;
    }
    if (notice) {
      const dialog = page.getByRole('dialog').filter({ hasText: notice });
      await expect(dialog.getByRole('link', { name: 'Call 1-800-GAMBLER' })).toBeVisible();
      await expect(dialog.getByRole('button', { name: 'Log back in' })).toBeVisible();
      await dialog.getByRole('button', { name: 'Close' }).last().click();
    }
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
    // With a notice this shows that closing it was enough; without one, that the player was not
    // told of an expiry at all.
    await expect(page.getByText('Session expired')).toHaveCount(0);
    expect(await device()).toBe(before);
  });
}

// Both endings carry the same name. The underlying reason alone turns the second into a
// suspension, with its own title, button and logout method.
for (const { by, ending, title, method, button } of [
  {
    by: 'a login on another device',
    ending: { name: 'terminated-concurrent-session' },
    title: 'You were logged out',
    method: 'concurrent_session',
    button: 'Log back in',
  },
  {
    by: 'a suspension',
    ending: { name: 'terminated-concurrent-session', underlyingReason: 'suspended' },
    title: 'Account Suspended',
    method: 'suspended',
    button: 'Ok',
  },
]) {
  testWith({ address: '/all-sports', expectedErrors: REFUSED })(
    `a session is ended by ${by}`,
    async ({ page, sandbox }) => {
      const { world, emit } = sandbox.operator;
      await logIn(page);
      await balance(page, '$1,234.50');

      // Messages about another session, or about the player's own logout, end nothing.
      const { id, account } = [...world.sessions.values()][0]!;
      const topic = `PAM/v3/bq-ms/${account.playerId}/Session`;
      emit('push', { topic, value: { id: 'another', type: 'terminated', name: 'terminated-concurrent-session' } });
      emit('push', { topic, value: { id, type: 'terminated', name: 'logged-out' } });
      // 100 cents. The new balance appearing on screen shows that the player is still logged in
      // and still receives updates after the two messages.
      setCash(sandbox, 100);
      await balance(page, '$1.00');

      await endSession(sandbox, ending);
      const dialog = page.getByRole('dialog').filter({ hasText: title });
      await dialog.getByRole('button', { name: button }).click();
      // "Ok" leaves the player logged out where they are, while "Log back in" leads to the login
      // page.
      if (button === 'Ok') await expect(seen(page, 'button', 'Log In')).toBeVisible();
      else await page.waitForURL('**/login');
      // Comparing the whole list also catches a logout that is reported twice.
      expect(await logoutMethods(sandbox)).toEqual([method]);
    },
  );
}

testWith({ address: '/', expectedErrors: REFUSED })(
  'a time limit is told as such without a push session too',
  async ({ page, sandbox }) => {
    await logIn(page);
    await balance(page, '$1,234.50');
    // Nobody hears the message about the end of the session.
    await page.goto('about:blank');
    await endSession(sandbox, { name: 'time-limit-reached' });
    // The page was blank when the session ended, so the app can learn of the time limit only after
    // this start.
    await page.goto(sandbox.origin);
    await expect(heading(page, 'Exceeded your daily time limit')).toBeVisible();
    await expect(page.getByText('Session expired')).toHaveCount(0);
  },
);

testWith({ address: '/', expectedErrors: REFUSED })(
  'a suspended player reaches support from the notice, and comes back to it',
  async ({ page, sandbox }) => {
    await logIn(page);
    await balance(page, '$1,234.50');
    await endSession(sandbox, { name: 'terminated-concurrent-session', underlyingReason: 'suspended' });
    const support = page.getByRole('link', { name: 'Open live chat' });
    await support.click();
    // A click waits for ever on a control that lies under the cover.
    await page.getByTestId('live-chat').getByRole('button', { name: 'Close' }).click();
    // Closing the chat must give the focus back to the link that opened it, so that someone using
    // the keyboard is still in the notice.
    await expect(support).toBeFocused();
  },
);

testWith({ ...withCasino, expectedErrors: REFUSED })(
  'a time limit lets the running game end',
  async ({ page, open, sandbox }) => {
    const { controls } = sandbox.operator;
    const profile = controls.add({ path: '/players/v1/bq-nj/', status: 503, body: {} });
    // The clock is installed before the app opens, so the timer for the next profile request runs
    // on it and can be moved below.
    await page.clock.install();
    await openCasino({ page, open }, '/casino/game/105', JERSEY);
    await page.getByTestId('play-button').click();
    await expectGame(page, 'Gem Cartel');
    await endSession(sandbox, { name: 'time-limit-reached' }, JERSEY);
    // This mark in storage shows that the app has heard of the time limit and put the logout off.
    // Going on earlier could test a game whose session had not yet ended for the app.
    await page.waitForFunction(() => Object.keys(localStorage).some((key) => key.endsWith('pendingTimeLimitLogout')));

    // The missing profile is asked for again. The platform refuses the token by now, and the player still plays.
    controls.remove(profile);
    // The wait starts before the clock moves, since the response could otherwise arrive unnoticed.
    const refused = page.waitForResponse(
      (response) => response.url().includes('/players/v1/bq-nj/') && response.status() === 401,
    );
    await page.clock.fastForward(PROFILE_RETRY_MS);
    await refused;
    // The trial click shows that nothing covers the game, without starting a spin.
    await gamePage(page, 'Gem Cartel').getByRole('button', { name: 'Spin' }).click({ trial: true });
    expect(sandbox.operator.recorder.list('firebase').filter(({ name }) => name === 'logout')).toEqual([]);

    // Leaving the game is what lets the postponed logout happen: up to here no logout was
    // recorded, and now there is exactly one.
    await gamePage(page, 'Gem Cartel').getByRole('button', { name: 'Lobby' }).click();
    await expect(heading(page, 'Exceeded your daily time limit')).toBeVisible();
    expect(await logoutMethods(sandbox)).toEqual(['session_limit']);
    await expect(page.getByText(/Session (ended|expired)/)).toHaveCount(0);
    // The shorter ending also matches the pending mark from above. If it stayed behind, a later
    // session could start with a logout still due.
    expect(
      await page.evaluate(() => Object.keys(localStorage).filter((key) => key.endsWith('TimeLimitLogout')).length),
    ).toBe(0);
  },
);

testWith({ expectedErrors: REFUSED })(
  'nothing of a player who left reaches the next one, however late it comes',
  async ({ page, open, sandbox }) => {
    const { controls, world, recorder, requests } = sandbox.operator;
    const vera = world.accountByUsername(VERA)!;
    // 99,900 cents show as $999.00, an amount that can be told apart from the next player's
    // $1,234.50 in the search at the end.
    setCash(sandbox, 99_900);
    // A held request gets no answer until its rule is removed. This one keeps the first player's
    // wallet open beyond the logout.
    const wallet = controls.add({ path: `/wallets/v2/bq-ms/${vera.playerId}`, hold: true });
    // A missing profile is asked for again.
    controls.add({ path: PROFILE + vera.playerId, status: 503, body: {}, times: 1 });
    await page.clock.install();
    await open('/');
    await logIn(page);
    const token = [...world.sessions.values()][0]!.token;
    // The single 503 has been used up by the login, so the retry after fifteen seconds meets this
    // rule and hangs. Both the wallet and the profile are then under way when the player leaves.
    const profile = controls.add({ path: PROFILE + vera.playerId, hold: true });
    const asksAgain = page.waitForRequest((request) => request.url().includes(PROFILE + vera.playerId));
    await page.clock.fastForward(PROFILE_RETRY_MS);
    await asksAgain;
    await seen(page, 'button', 'Account').click();
    await seen(page, 'button', 'Log Out').click();
    const dialog = page.getByRole('dialog').filter({ hasText: 'You successfully logged out' });
    await expect(dialog.getByRole('link', { name: 'Call 1-888-777-9696' })).toBeVisible();
    await dialog.getByRole('button', { name: 'Close logout confirmation' }).click();

    expect(await logoutMethods(sandbox)).toEqual(['voluntary']);
    // The counts mark the moment of leaving. Slicing the lists at them later yields just what was
    // sent afterwards.
    const left = { requests: requests.list().length, recorder: recorder.list().length };
    const asked: string[] = [];
    page.on('request', (request) => asked.push(request.url()));
    await logIn(page, LISA);
    // The answers are released only once the next player is logged in, which is when a late one
    // could do harm: the balance would turn to $999.00.
    controls.remove(wallet);
    controls.remove(profile);
    await balance(page, '$1,234.50');
    // One more round to the platform, behind everything that was released.
    await seen(page, 'button', 'Account').click();
    await seen(page, 'button', 'Account Details').click();
    await seen(page, 'button', 'My Information').click();
    await expect(page.getByText(/^Lisa /)).toBeVisible();

    // Spreading the two storages turns them into plain objects, so that keys and values are both
    // searched, along with the text on the page.
    const kept = await page.evaluate(() =>
      JSON.stringify([{ ...localStorage }, { ...sessionStorage }, document.body.innerText]),
    );
    // Behind those that are held, a browser keeps others back: they were asked for before the player left.
    expect(asked.filter((url) => url.includes(vera.playerId))).toEqual([]);
    // Requests whose path names the first player are left out here, because the list of what the
    // browser asked for since the logout has already covered them.
    const late = requests.list().slice(left.requests);
    const sent = JSON.stringify([
      late.filter(({ path }) => !path.includes(vera.playerId)),
      recorder.list().slice(left.recorder),
    ]);
    // The traces cover the token, the player's several ids, the names and the balance, so a leak
    // shows whichever of them it carries.
    for (const trace of [token, vera.playerId, vera.player.globalId, vera.externalId, VERA, 'Vera', '$999.00']) {
      expect(kept, `the app still holds "${trace}"`).not.toContain(trace);
      expect(sent, `the app still sends "${trace}"`).not.toContain(trace);
    }
  },
);
