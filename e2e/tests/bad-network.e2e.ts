/*
 * Holds back, refuses or cuts off the app's traffic and checks that the player can still go on, or
 * is told and can try again. Most tests share an order that matters: the page's clock is replaced
 * before the page opens, the rule is added before the request it is meant for, and the clock jumps
 * once the sandbox has listed that request. A rule with times: 1 spoils a single request and lets
 * the next through, while one without it stands until it is removed.
 */
import { placeBet, pressKeys, pressPrice } from '../support/betslip';
import { cashier } from '../support/cashier';
import { rememberState } from '../support/device';
import { balance, logIn, seen, setCash, submitLogin, VERA } from '../support/player';
import { pushOf } from '../support/push';
import { EVENTS, linesOf } from '../support/sportsbook';
import { expect, test, testWith } from '../support/test';

test('a login whose player record never comes goes on without it', async ({ page, open, sandbox }) => {
  const { controls, requests, world } = sandbox.operator;
  // The path holds the player's own id, so the rule catches this record and leaves the login's
  // other requests alone.
  const record = `/players/v1/bq-ms/${world.accountByUsername(VERA)!.playerId}`;
  await page.clock.install();
  await open('/login');
  controls.add({ path: record, hold: true, times: 1 });
  await submitLogin(page);
  // The jump must wait for the request. If the clock moved first, the request's time limit would
  // start after the jump and never run out.
  await expect.poll(() => requests.list(record).length).toBeGreaterThan(0);
  await page.clock.fastForward(30_000);
  await expect(page.getByText('Signing in...')).toBeHidden();
  await expect(seen(page, 'button', 'Account')).toBeVisible();
});

test('an unanswered request for a reset code ends, and the next one works', async ({ page, open, sandbox }) => {
  const { controls, requests } = sandbox.operator;
  await page.clock.install();
  await open('/support/forgot-password');
  // Holds the first request alone, so the second press of Next below gets its answer.
  controls.add({ path: '/identity/mfa/push', hold: true, times: 1 });
  await page.getByTestId('request-code-field').fill(VERA);
  await seen(page, 'button', 'Next').click();
  await expect.poll(() => requests.list('/identity/mfa/push')).toHaveLength(1);
  await page.clock.fastForward(30_000);
  await expect(page.getByRole('alert').locator('visible=true')).toContainText('We could not send a security code.');
  await seen(page, 'button', 'Next').click();
  await expect(page.getByTestId('mfa-code-input')).toBeAttached();
});

// The constant types keep each edition a literal, which the comparison that picks the remembered
// state relies on.
for (const { edition, address, path, notice } of [
  { edition: 'varantis-sportsbook', address: '/casino', path: '/web/lobby', notice: 'The Casino Didn’t Load' },
  {
    edition: 'varantis-mississippi',
    address: '/promos/promotions',
    path: '/allpromos',
    notice: 'We couldn’t load the promotions',
  },
] as const) {
  testWith({ page: { edition }, expectedErrors: [/Network request timeout/] })(
    `${address} asks whether to try again after one wait`,
    async ({ page, sandbox }) => {
      const { controls, requests } = sandbox.operator;
      await rememberState(page, edition === 'varantis-sportsbook' ? 'nj' : 'ms');
      // Has no limit on its uses, so a silent second try by the app would be held as well and the
      // notice would not appear after a single jump.
      const silence = controls.add({ path, hold: true });
      await page.clock.install();
      await page.goto(sandbox.origin + address);
      await expect.poll(() => requests.list(path).length).toBe(1);
      await page.clock.fastForward(30_000);
      await expect(page.getByText(notice)).toBeVisible();
      // Has to go before the button is pressed, or the new request would be held like the first.
      controls.remove(silence);
      await seen(page, 'button', 'Try Again').click();
      await expect(page.getByText(notice)).toBeHidden();
    },
  );
}

testWith({ address: '/', expectedErrors: [/Network request timeout/] })(
  'a player’s bonuses that got no answer come by themselves',
  async ({ page, sandbox }) => {
    const { controls, requests } = sandbox.operator;
    const path = '/growth/v3/bonuses';
    controls.add({ path, hold: true, times: 1 });
    await page.clock.install();
    await logIn(page, 'wanda@sandbox.test');
    await expect.poll(() => requests.list(path).length).toBe(1);
    await page.clock.fastForward(30_000);
    // After the first 30 seconds the held request has run out, and the button offers promotions in
    // place of the bonus.
    await expect(seen(page, 'button', /^See today’s promotions/)).toBeVisible();
    // Nothing is pressed here: another 30 seconds alone must bring the bonuses, as the rule was
    // used up by the first request.
    await page.clock.fastForward(30_000);
    await expect(seen(page, 'button', 'You have a Bonus Bet! View bonuses.')).toBeVisible();
  },
);

// The flags are the first to need a token, and their SDK logs the failure.
testWith({ expectedErrors: [/Error during provider initialization/] })(
  'an unanswered bot-control token request does not block the login',
  async ({ page, open, sandbox }) => {
    const { controls, requests } = sandbox.operator;
    controls.add({ path: '/bot-control/token', hold: true, times: 1 });
    await page.clock.install();
    await open('/');
    await expect.poll(() => requests.list('/bot-control/token')).toHaveLength(1);
    // Only this request may run out of time, not the check for a network.
    await expect.poll(() => requests.list('/splash/').length).toBeGreaterThan(0);
    // Ten seconds are enough to end the held token request, and the login that follows must work
    // without its answer.
    await page.clock.fastForward(10_000);
    await logIn(page);
  },
);

testWith({ expectedErrors: [/ERR_INTERNET_DISCONNECTED/, /Network request failed/, /WebSocket connection/] })(
  'the balance catches up and follows pushes again after minutes offline',
  async ({ page, context, open, sandbox }) => {
    const push = pushOf(sandbox);
    await page.clock.install();
    await open('/');
    await logIn(page);
    // Kept to name the session that is cut below, and later to tell the new session from it.
    const before = await push.session('/pam', 4);
    // A location check that the gap cuts off would lay its modal over the balance.
    await expect.poll(() => sandbox.operator.requests.list('/geocomply/transaction')[0]?.status).toBe(200);

    let failedTries = 0;
    // Listens from here on, so the socket that is already open isn't counted when it is cut. What
    // counts are the closings of those the app opens afterwards while it is offline.
    page.on('websocket', (socket) => {
      if (socket.url().endsWith('/pam')) socket.on('close', () => (failedTries += 1));
    });
    // Goes offline before the cut. The other way round, the app could connect again in between.
    await context.setOffline(true);
    await push.cut(before);
    await expect
      .poll(
        async () => {
          // Each look moves the page's clock by five seconds, so the waits between tries pass
          // quickly. The 20 seconds of the limit are real time.
          await page.clock.fastForward(5_000);
          return failedTries;
        },
        { intervals: [100], timeout: 20_000 },
      )
      .toBe(5);
    // Changed while the page is offline, so no push can deliver it. The page has to catch up with
    // 200000 cents, or $2,000.00, when it returns.
    setCash(sandbox, 200_000);
    await context.setOffline(false);
    await balance(page, '$2,000.00');

    // Waits for a session after the one that was cut. Were the cash changed sooner, the catching
    // up could bring the $0.00 and the check would say nothing about pushes.
    await push.session('/pam', 4, before);
    setCash(sandbox, 0);
    await balance(page, '$0.00');
  },
);

testWith({ expectedErrors: [/WebSocket connection/] })(
  'where no push gets through, the balance follows what the player bets and deposits',
  async ({ page, open }) => {
    // Set before the page opens, so that the very first socket is closed too.
    await page.routeWebSocket(/\/pam$/, (socket) => void socket.close());
    await open('/');
    await logIn(page);
    await pressPrice(page, linesOf(EVENTS.liveBasketball).moneyline.home);
    await pressKeys(page, '10');
    await (await placeBet(page)).getByRole('button', { name: 'Done' }).click();
    // The stake of $10 is gone, from $1,234.50 to $1,224.50. The deposit of $20 below then makes
    // it $1,244.50.
    await balance(page, '$1,224.50');

    await seen(page, 'button', /^Deposit, balance/).click();
    await page.getByLabel('CVV', { exact: true }).fill('123');
    await page.getByLabel('Other Amount').fill('20');
    await page.getByTestId('cashier-submit').click();
    await cashier(page).getByRole('button', { name: 'Done' }).click();
    await balance(page, '$1,244.50');
  },
);

testWith({
  expectedErrors: [
    /Error during provider initialization/,
    /status of 500/,
    /ERR_INTERNET_DISCONNECTED/,
    /Network request failed/,
  ],
})(
  'flags that could not be read at the start are read when the network returns',
  async ({ page, context, open, sandbox }) => {
    const flags = '/evaluate/flags';
    sandbox.operator.controls.add({ path: flags, status: 500, body: {}, times: 1 });
    // Starts listening before the page opens and is awaited after, since an answer that came in
    // between would be missed.
    const failed = page.waitForResponse((response) => response.url().endsWith(flags));
    await open('/');
    await failed;
    await context.setOffline(true);
    // Created after the failed answer has arrived and while the page is offline, so it can't pick
    // up the 500. Coming back online is what must prompt the new request.
    const answered = page.waitForResponse((response) => response.url().endsWith(flags), { timeout: 15_000 });
    await context.setOffline(false);
    expect((await answered).status()).toBe(200);
  },
);

testWith({ expectedErrors: [/status of 405/] })(
  'a login waits for a player who takes their time over the challenge',
  async ({ page, open, sandbox }) => {
    await page.clock.install();
    await open('/login');
    // Refuses the first login alone, which brings up the challenge. The one after it goes through.
    sandbox.operator.controls.add({ path: '/identity/v2/login', status: 405, times: 1 });
    await submitLogin(page);
    await expect(seen(page, 'button', "I'm a person")).toBeVisible();
    // Longer than the 30 seconds that end an unanswered request in the tests above, so time spent
    // on the challenge must not count as such a wait.
    await page.clock.fastForward(40_000);
    await seen(page, 'button', "I'm a person").click();
    await expect(seen(page, 'button', 'Account')).toBeVisible();
  },
);

testWith({ address: '/', movesTime: true, expectedErrors: [/status of 503|HTTP 503|WebSocket/] })(
  'a page that is opened without a network says that it didn’t load, and fills once the network is back',
  async ({ page, sandbox, advance }) => {
    const { controls, requests } = sandbox.operator;
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
    // Its code still comes, as it does from the browser's cache.
    const lost = controls.add({ path: '/allpromos', status: 503 });
    // Tells the page that it is offline without cutting the connection. Its other requests still
    // get through, and the promotions alone fail by the rule.
    await page.evaluate(() => dispatchEvent(new Event('offline')));
    await page.getByTestId('tab-rewards').click();
    const notice = page.getByText('We couldn’t load the promotions').locator('visible=true');
    await expect
      .poll(async () => {
        await advance(5000);
        return notice.isVisible();
      })
      .toBe(true);
    // Makes sure that the notice follows a request that was really sent, not the offline event
    // alone.
    expect(requests.list('/allpromos').length).toBeGreaterThan(0);
    // Removed before the online event, so that the request it sets off finds a sound answer. No
    // button is pressed: the page must fill by itself.
    controls.remove(lost);
    await page.evaluate(() => dispatchEvent(new Event('online')));
    await expect(seen(page, 'heading', 'PROMOTIONS')).toBeVisible();
  },
);
