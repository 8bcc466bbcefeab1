/*
 * Takes the app through its start, from an empty device to the home page or to whatever stands in
 * the way: questions about the location, a missing network, a check that hangs, a forced update,
 * an ended session, unreadable storage or a challenge. Where a test changes the operator's
 * answers, it does so through the sandbox's controls before it opens the app, since a rule added
 * later would miss the first requests. What counts is then read from the screen and, in some
 * tests, from the list of requests that the operator received.
 */
import { expect, test, testWith, type Visit } from '../support/test';
import { heading, logIn, seen } from '../support/player';

/** Paths of what the app asked the operator before it opened, in order. */
const asked = ({ sandbox }: Visit, ...parts: string[]) =>
  sandbox.operator.requests
    .list()
    .filter(({ path }) => parts.some((part) => path.includes(part)))
    .map(({ method, path }) => `${method} ${path}`);

testWith({ permissions: [] })(
  'a first start asks for the location before the app opens, and the second start for nothing',
  async ({ visit }) => {
    // The whole visit is kept, not just its parts, because asked() reads the sandbox from it.
    const { page, context, sandbox } = visit;
    // The time is taken before the page opens, so the 1000 ms below cover the loading, the splash
    // and the wait for the first heading together.
    const opened = Date.now();
    await visit.open('/');
    // Location first; the splash before it stays long enough to be seen.
    await expect(heading(page, 'Where are you playing?')).toBeVisible();
    expect(Date.now() - opened, 'how long the splash stayed').toBeGreaterThanOrEqual(1000);
    // The whole list is compared, so a repeated request or another order fails as well as a
    // missing one.
    expect(asked(visit, '/connectivity', '/outage/status/', '/forced-update-details')).toEqual([
      'HEAD /sandbox/connectivity',
      'GET /splash/us/outage/status/ms.json',
      'GET /splash/configs/sportsbook/forced-update-details',
    ]);
    // Without such a request update is undefined, and the optional chaining lets the expectation
    // fail with its message instead of a TypeError.
    const [update] = sandbox.operator.requests.list('/forced-update-details');
    expect(update?.headers['x-aws-waf-token'], 'the update check goes through the gateway client').toBeTruthy();

    // Granted before the press, the permission lets the browser answer the app at once. A browser
    // prompt would be out of the reach of page locators.
    await context.grantPermissions(['geolocation']);
    await page.getByRole('button', { name: 'Share location' }).click();
    await expect(heading(page, 'Home')).toBeVisible();

    // A price format that was chosen is back after the restart.
    await page.getByRole('button', { name: 'Settings' }).click();
    await page.getByRole('button', { name: 'Odds Format' }).click();
    await page.getByRole('radio', { name: 'Decimal 3.75' }).click();
    // More than one Close button can be in the document, and a click on a locator with several
    // matches throws, so only the visible one is taken.
    await page.getByRole('button', { name: 'Close' }).locator('visible=true').click();
    // The context is the same, so storage and the granted permission carry over, and Home has to
    // come without the question.
    await visit.open('/');
    await expect(heading(page, 'Home')).toBeVisible();
    await page.getByRole('button', { name: 'Settings' }).click();
    await page.getByRole('button', { name: 'Odds Format' }).click();
    await expect(page.getByRole('radio', { name: 'Decimal 3.75', checked: true })).toBeVisible();
  },
);

// Geolocation is not among the permissions, so the first half has no position to go by. It is
// granted further down, for the second half.
testWith({ page: { edition: 'varantis-sportsbook' }, permissions: ['notifications'] })(
  'the edition of many states finds the player’s state by itself, or lets them choose',
  async ({ page, context, open }) => {
    await open('/');
    // Twice: the next question has its own way on where this one has it.
    await page.getByRole('button', { name: 'Not now' }).dblclick();
    // Without a position the player chooses.
    await expect(heading(page, 'Where do you play?')).toBeVisible();
    const search = page.getByRole('searchbox', { name: 'Search states and provinces' });
    // A state with an app of its own leads to that one.
    await search.fill('missi');
    await page.getByRole('radio', { name: 'Mississippi' }).click();
    // The wait for the new tab starts together with the click. Begun only after it, the wait could
    // miss a tab that opens at once.
    const [store] = await Promise.all([
      context.waitForEvent('page'),
      page.getByRole('button', { name: 'Continue' }).click(),
    ]);
    await expect(store).toHaveURL(/play-store.*\?id=vuz\.aduvoroderiziva\.zizivevezu\.zu$/);
    await store.close();
    // The first page still shows its question after the store has opened, so the same search box
    // takes the next state.
    await search.fill('jer');
    await page.getByRole('radio', { name: 'New Jersey' }).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(heading(page, 'Home')).toBeVisible();
    // What is asked for with the state known has its room above the prices.
    await expect(page.getByTestId('page-banners').locator('visible=true')).toBeVisible();
    // The casino belongs to the state.
    await expect(page.getByTestId('tab-casino')).toBeVisible();

    // With the storage empty the app has to find the state anew, this time from a position: 33.4
    // north and 112.1 west lies in Arizona.
    await page.evaluate(() => localStorage.clear());
    await context.setGeolocation({ latitude: 33.4, longitude: -112.1 });
    await context.grantPermissions(['geolocation', 'notifications']);
    await open('/');
    await expect(heading(page, 'Home')).toBeVisible();
    await page.getByRole('button', { name: 'Settings' }).click();
    await expect(page.getByText('Arizona')).toBeVisible();

    // Another state has other pages: the app begins anew in it, without the sheet.
    await open('/all-sports');
    await expect(seen(page, 'button', 'Settings')).toBeVisible();
    await page.getByRole('button', { name: 'Settings' }).click();
    await page.getByRole('button', { name: 'Location' }).click();
    await page.getByRole('button', { name: 'Pennsylvania' }).click();
    await expect(heading(page, 'Home')).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  },
);

testWith({ page: { edition: 'varantis-sportsbook' } })(
  'a link that names the state spares a new player the question',
  async ({ page, open }) => {
    // The code nj in the link has to turn up as New Jersey in the form, with no question in
    // between.
    await open('/registration?region=nj');
    await expect(heading(page, 'Create your account')).toBeVisible();
    await expect(page.getByRole('button', { name: 'New Jersey' })).toBeVisible();
  },
);

testWith({ expectedErrors: [/ERR_EMPTY_RESPONSE|ERR_CONNECTION|Failed to load/] })(
  'without a network the app says so, and goes on when it is back',
  async ({ page, sandbox, open }) => {
    // The rule is kept in a variable so that the network can come back later while the page stays
    // open.
    const rule = sandbox.operator.controls.add({ path: '/sandbox/connectivity', drop: true });
    await open('/');
    await expect(heading(page, 'You’re offline')).toBeVisible();
    // The start ends at the failed connection check, so the next check in the order must not have
    // been sent.
    expect(sandbox.operator.requests.list('/outage/status/')).toEqual([]);
    // This press still meets the dropped connection and must get a message of its own. Only the
    // press after the rule is removed can lead on.
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByText('Still no connection.')).toBeVisible();
    sandbox.operator.controls.remove(rule);
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(heading(page, 'Home')).toBeVisible();
  },
);

testWith({ expectedErrors: [/Failed to load/] })(
  'a check that never answers does not hold up the start',
  async ({ page, sandbox, open }) => {
    // A held request stays open without an answer, so the start can go on only if it stops waiting
    // by itself.
    sandbox.operator.controls.add({ path: '/splash/', hold: true });
    // The clock is replaced before the page opens, so that the timers which the app sets during
    // its start run on it.
    await page.clock.install();
    await open('/');
    // The check for a network comes first, and does get its answer.
    await expect.poll(() => sandbox.operator.requests.list('/splash/').length).toBeGreaterThan(0);
    await expect
      .poll(
        async () => {
          // Each round moves the page's clock by one second, while only about 50 ms of real time
          // lie between rounds. A wait of ten seconds in the app is thus over after ten rounds.
          // isVisible answers at once, so no round is held up by it.
          await page.clock.runFor(1000);
          return heading(page, 'Home').isVisible();
        },
        { message: 'the home page', intervals: [50] },
      )
      .toBe(true);
  },
);

test('a version that is too old leads to its update and nowhere else', async ({ page, sandbox, open }) => {
  // Without a version the spread adds nothing, so the key is absent from the answer rather than
  // present with no value.
  const answer = (enabled: string, version?: string) => ({
    propertySources: [
      {
        source: {
          'forced-update-details.android-vrn-ms.enabled': enabled,
          ...(version && { 'forced-update-details.android-vrn-ms.version': version }),
        },
      },
    ],
  });
  // The former answer is taken away before the next one is added, so that each round of the loop
  // below is decided by its own body.
  const say = (body: unknown, status = 200) => {
    sandbox.operator.controls.remove();
    sandbox.operator.controls.add({ path: '/forced-update-details', body, status });
  };
  say(answer('true', '99.0.0'));
  await open('/promos');
  const update = page.frameLocator('iframe[title="Update the app"]');
  await expect(update.getByText('/sportsbook-and-casino/ms/app-update')).toBeVisible();
  // A reload is a start of its own, and must not be a way round the update.
  await page.reload();
  await expect(update.getByText('/sportsbook-and-casino/ms/app-update')).toBeVisible();
  await expect(page.getByTestId('tab-home'), 'no way past the update').toBeHidden();

  // None of these may stop the start: a check that is switched off although it names a version,
  // one that is switched on without a version, and a body that has not the expected form. Each
  // round must reach the linked page itself.
  for (const harmless of [answer('false', '99.0.0'), answer('true'), 'no json']) {
    say(harmless);
    await open('/promos');
    await expect(heading(page, 'PROMOTIONS')).toBeVisible();
  }
});

// The session is gone, also for what the page under way still asks for.
const older = { address: '/', expectedErrors: [/status of 401/, /HTTP 401/] };

testWith(older)(
  'a session that has ended meanwhile does not cover the update page',
  async ({ page, open, sandbox }) => {
    await logIn(page);
    // The open page would find out by itself, and end the session before the next start.
    await page.goto('about:blank');
    sandbox.operator.world.reset();
    await fetch(`${sandbox.origin}/sandbox/outage/version`, { method: 'PUT', body: '{"version": "99.0.0"}' });
    // The listener is set before the page opens, since the refusal can arrive while it loads.
    // Waiting for it matters for the last line: before the keepalive is answered, a missing cover
    // would prove nothing.
    const refused = page.waitForResponse((response) => response.url().endsWith('/keepalive'));
    await open('/');
    await refused;
    await expect(page.frameLocator('iframe[title="Update the app"]').getByText('Time to update')).toBeVisible();
    await expect(page.getByTestId('player-cover')).toBeHidden();
  },
);

testWith(older)(
  'what an older version has left on the device never keeps the app from opening',
  async ({ page, open }) => {
    await logIn(page);
    const kept = await page.evaluate(() => {
      // Every key keeps its name but gets JSON that breaks off after a comma, so parsing it
      // throws. The number of keys goes back to the test because an empty storage would let it
      // pass without trying anything.
      const keys = Object.keys(localStorage);
      for (const key of keys) localStorage.setItem(key, '{"version":1,');
      return keys.length;
    });
    expect(kept, 'keys in storage').toBeGreaterThan(0);
    await open('/promos');
    await expect(heading(page, 'PROMOTIONS')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible();
  },
);

testWith({ expectedErrors: [/status of 405/] })(
  'a challenge during the start can be answered before the app opens',
  async ({ visit }) => {
    const { page, sandbox } = visit;
    // The 405 is given once only, so the check can succeed when it is made again after the answer.
    sandbox.operator.controls.add({ path: '/forced-update-details', status: 405, times: 1 });
    await visit.open('/');
    const answer = page.getByRole('button', { name: "I'm a person" });
    await expect(answer).toBeVisible();
    await expect(page.getByTestId('tab-home'), 'the challenge comes before the app').toBeHidden();
    await answer.click();
    await expect(heading(page, 'Home')).toBeVisible();
  },
);
