/*
 * Starts the app at an address, or hands it a link or an opened notification while it runs, then
 * checks which page it ends on and what outlives the move: the session, the state, a typed amount,
 * the selections. `open` starts the app again within a test, while `handOver` reaches the app that
 * is already running. Answers steered through the sandbox have to be in place before the step that
 * depends on them. Later tests turn to frames, to a window opened by another site, and to text
 * that a link carries.
 */
import type { Page } from '@playwright/test';
import { expect, test, testWith } from '../support/test';
import { logIn, seen, submitLogin, VERA } from '../support/player';
import { betslipBar, pressPrice, stakeField } from '../support/betslip';
import { cashier } from '../support/cashier';
import { JERSEY } from '../support/casino';
import { handOver, rememberState } from '../support/device';
import { navigate } from '../support/routes';
import { EVENTS, linesOf } from '../support/sportsbook';
import { endSession, told } from '../support/steer';

const ONE_LINK = 'https://go.varantis.example/Ab1C';
/**
 * The path follows the slashes directly, so in `${APP}all-sports` the page's name sits where a URL
 * parser expects a host.
 */
const APP = 'derovivizarezaduzuv://';

/** Waits until the app stands on an address; parameters may come in any order. */
const standsOn = (page: Page, path: string, query: Record<string, string> = {}) =>
  page.waitForURL(
    (url) =>
      url.pathname === path && Object.entries(query).every(([key, value]) => url.searchParams.get(key) === value),
  );

testWith({ address: '/us/ms/bet/?deep_link_value=betslip&shortCode=AB12' })(
  'the web address of a shared bet opens the betslip with its code',
  async ({ page }) => {
    // Only the parameters named here are compared, so others left in the query don't fail the
    // wait.
    await standsOn(page, '/betslip', { shortCode: 'AB12' });
  },
);

// `%zz` is no valid escape and can't be decoded. The others hold a double slash, which a browser
// reads as the start of another host: at the front, behind the state's prefix, and inside a
// parameter.
for (const address of ['/%zz', '//evil.example/x', '/us/ms/bet//evil.example', '/?deep_link_value=//evil.example']) {
  testWith({ address })(`"${address}" ends in "Page Not Found", with a way home`, async ({ page }) => {
    await expect(seen(page, 'heading', 'Page Not Found')).toBeVisible();
    // The press shows that the app can still navigate after an address it couldn't use.
    await seen(page, 'button', 'Go to home screen').click();
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
  });
}

// Each pair is a start address and the path it must end on. The first loses its prefix, capitals
// and trailing slash, and `nfl` becomes `americanfootball`. Of two `dl` parameters the first one
// counts. The broken escape in the last pair stays as it was written, since `pathname` isn't
// decoded.
for (const [address, path] of [
  ['/US/MS/Bet/odds/nfl/', '/sport/americanfootball'],
  ['/promos/leaderboard', '/promos/leaderboards'],
  ['/promo/bet-10-get-5', '/promos/promo/bet-10-get-5'],
  ['/all-sports?tab=1&tab=2&tab[]=%zz', '/all-sports'],
  ['/?dl=all-sports&dl=deposit', '/all-sports'],
  ['/sport/%E0%A4%A', '/sport/%E0%A4%A'],
] as const) {
  testWith({ address, expectedErrors: [/404.*v4\/sports|HTTP 404/] })(
    `"${address}" ends on ${path}`,
    async ({ page }) => {
      await standsOn(page, path);
      // The right path could still stand over an empty page. Hidden headings are filtered out, and
      // `first()` keeps several visible ones from failing the strict locator.
      await expect(page.getByRole('heading').locator('visible=true').first()).toBeVisible();
    },
  );
}

testWith({ page: { edition: 'varantis-sportsbook' }, expectedErrors: [/status of 401/] })(
  'the casino as home screen is where the app starts, and neither a login nor a link ends there',
  async ({ page, sandbox, open }) => {
    const body = { userPreferences: { homeDefault: 'casino' } };
    // Registered before the app opens, so that no request for the preferences gets another answer
    // first.
    sandbox.operator.controls.add({ path: '/user-preferences/', status: 200, body });
    await rememberState(page, 'nj');
    await open('/');
    await logIn(page, JERSEY);
    // The next start depends on the stored preference, so the test waits until a stored value is
    // exactly `casino`. Without the wait, the app could be opened again too early.
    await page.waitForFunction(() => Object.values(localStorage).includes('casino'));
    // The preference is known by now, yet the login itself hasn't led away from the home page.
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
    await open('/');
    await standsOn(page, '/casino');
    await open('/all-sports');
    await page.getByTestId('tab-casino').waitFor();
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    // Checked after the tabs and the account button are there. Right after the start it would hold
    // even if the app moved on to the casino a moment later.
    await expect(page).toHaveURL(/\/all-sports$/);

    // The second login happens in a running app that already knows the preference, unlike the
    // first one, and must end on the home page as well.
    await endSession(sandbox, { name: 'terminated-concurrent-session' }, JERSEY);
    await page.getByRole('button', { name: 'Log back in' }).click();
    await submitLogin(page, JERSEY);
    await page.getByTestId('tab-casino').waitFor();
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
  },
);

test('the address names no other page while a link to the racebook loads', async ({ page, open }) => {
  const addresses: string[] = [];
  // Attached before the app opens, so that the first navigation counts too. Frames inside the page
  // raise the same event and are left out.
  page.on('framenavigated', (frame) => frame === page.mainFrame() && addresses.push(new URL(frame.url()).pathname));
  await open('/racebook');
  await expect(seen(page, 'heading', 'Racebook')).toBeVisible();
  expect(addresses).not.toContain('/betslip');
});

testWith({ address: '/sport/basketball/event/1001' })(
  'the way back from an event that was opened by its address is the plain home page',
  async ({ page }) => {
    await seen(page, 'button', 'Back').click();
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
    // The address may change a little after the heading appears, so it is polled and not read
    // once.
    await expect.poll(() => new URL(page.url()).search).toBe('');
  },
);

testWith({ address: '/' })('an open cashier makes way for the page of a link', async ({ page }) => {
  await logIn(page);
  await seen(page, 'button', /^Deposit, balance/).click();
  await expect(cashier(page)).toBeVisible();
  await handOver(page, 'OPEN_LINK', `${APP}all-sports`);
  await expect(cashier(page)).toBeHidden();
  await expect(seen(page, 'heading', 'ALL SPORTS')).toBeVisible();

  // The cashier's own link leaves it open, with what was typed.
  await seen(page, 'button', /^Deposit, balance/).click();
  // The amount serves as a mark: a cashier that was closed and built anew could be told from one
  // that stayed open.
  await page.getByLabel('Other Amount').fill('33');
  await handOver(page, 'OPEN_NOTIFICATION', { af_push_link: 'deposit' });
  // The page below the open cashier does change, from all sports to home.
  await expect(seen(page, 'heading', 'Home')).toBeVisible();
  await expect(page.getByLabel('Other Amount')).toHaveValue('33');

  // Whoever wants to withdraw isn't left at a deposit.
  await handOver(page, 'OPEN_LINK', `${APP}withdraw`);
  await expect(page.getByLabel('Other Amount')).toBeHidden();
  await expect(
    cashier(page)
      .getByRole('heading', { name: /withdraw/i })
      .first(),
  ).toBeVisible();
});

testWith({ address: '/' })('so does an open betslip, which keeps its selections', async ({ page }) => {
  await pressPrice(page, linesOf(EVENTS.liveBasketball).moneyline.home);
  await seen(page, 'button', 'Full Betslip').click();
  await expect(page.getByTestId('betslip-tabs').locator('visible=true')).toBeVisible();
  await handOver(page, 'OPEN_LINK', `${APP}all-sports`);
  // A locator that matches nothing also counts as hidden, so this holds whether the betslip is
  // removed or merely out of sight.
  await expect(page.getByTestId('betslip-tabs').locator('visible=true')).toBeHidden();
  // Neither does the quick bet cover it.
  await expect(seen(page, 'button', 'Full Betslip')).toBeHidden();
  await betslipBar(page).click();
  // The selection pressed at the beginning has its stake field again, so closing the betslip
  // didn't empty it.
  await expect(stakeField(page, /Evergreens/)).toBeVisible();
});

testWith({ address: '/web-view?url=javascript:alert(1)' })(
  'an address that runs a script ends at the account, and so at the login',
  async ({ page }) => {
    // Nobody is logged in, so the login form is what shows that the app turned to the account
    // instead of the given address.
    await expect(page.getByTestId('login-submit')).toBeVisible();
  },
);

testWith({ address: '/us/ms/registration?bc=WELCOME&ar=AR1' })(
  'who sent the player is remembered until they register, also after a restart',
  async ({ page, open }) => {
    await standsOn(page, '/registration');
    // This start carries no parameters, so what is found afterwards can only come from storage.
    await open('/');
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
    const kept = await page.evaluate(() => Object.values(localStorage).join());
    // The values are searched as joined text, whatever their keys are. The pattern needs
    // `promoCode` and `ar` next to each other in this order: `bc=WELCOME` is kept as the first,
    // `ar=AR1` as the second.
    expect(kept).toMatch(/"promoCode":"WELCOME","ar":"AR1"/);
  },
);

testWith({ address: '/' })('links from the system open their pages while the app runs', async ({ page, context }) => {
  await expect(seen(page, 'heading', 'Home')).toBeVisible();
  const standing = page.url();
  // The wait begins before the links are handed over, or the new page could open unnoticed.
  const outside = context.waitForEvent('page');
  await handOver(page, 'OPEN_LINK', 'https://sportsbook.varantis.example/payments/pam-deposits/done');
  await handOver(page, 'OPEN_LINK', 'https://sportsbook.varantis.example/us/ms/bet/?mode=RETAIL_MODE&af_dp=x');
  expect((await outside).url()).not.toContain('af_dp');
  // Covers both links: neither the return from a payment nor the bet page opened outside moves the
  // app from where it stood.
  expect(page.url()).toBe(standing);

  // `event_id=1001` moves into the path as `/event/1001`, while `tab_id=live` stays in the query
  // as `tabId`.
  await handOver(page, 'OPEN_LINK', `${APP}sport/basketball?event_id=1001&tab_id=live`);
  await standsOn(page, '/sport/basketball/event/1001', { tabId: 'live' });
  // Here the page comes from `deep_link_value` and the code from `deep_link_sub5`, which the app's
  // own address calls `shortCode`.
  await handOver(page, 'OPEN_LINK', `${ONE_LINK}?deep_link_value=betslip&deep_link_sub5=AB12&af_channel=share_bet`);
  await standsOn(page, '/betslip', { shortCode: 'AB12' });
});

testWith({ address: '/us/nj/bet/odds/nfl', page: { edition: 'varantis-sportsbook' } })(
  'a link that names a state takes the player there, and its page stays',
  async ({ page }) => {
    // The function runs in the browser and can't see the test's variables, so the code is passed
    // as an argument. A stored value has to equal it entirely.
    const keptState = (code: string) =>
      page.waitForFunction((each) => Object.values(localStorage).includes(each), code);
    await standsOn(page, '/sport/americanfootball');
    await keptState('nj');
    await handOver(page, 'OPEN_LINK', 'https://sportsbook.varantis.example/us/mi/bet/odds/nba');
    await keptState('mi');
    await standsOn(page, '/sport/basketball');
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
    // Read again once the login button is visible, to show that the change of state didn't replace
    // the link's page afterwards.
    expect(new URL(page.url()).pathname).toBe('/sport/basketball');
  },
);

testWith({ address: '/us/nj/bet/odds/nfl', page: { edition: 'varantis-sportsbook' } })(
  'a start by a link to another state keeps the player logged in, in their own',
  async ({ page, open, sandbox }) => {
    await logIn(page, 'jersey@sandbox.test');
    // The page opens before the session has been confirmed.
    sandbox.operator.controls.add({ path: '/session-limits/keepalive', method: 'POST', delayMs: 3000, times: 1 });
    await open('/us/mi/bet/odds/nba');
    await standsOn(page, '/sport/basketball');
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    // The link named `mi`, but the state of the logged-in player is still stored. On an array
    // `toContain` looks for an equal element, not for a part of one.
    expect(await page.evaluate(() => Object.values(localStorage))).toContain('nj');
  },
);

testWith({ address: '/' })('an opened notification leads to its page', async ({ page }) => {
  // The link is found inside `custom`, and it works without a scheme or a leading slash.
  await handOver(page, 'OPEN_NOTIFICATION', { af_push_link: '', custom: { af_push_link: 'us/ms/bet/odds/nba' } });
  await standsOn(page, '/sport/basketball');
  await handOver(page, 'OPEN_NOTIFICATION', { af_push_link: `${APP}betslip?selections=a,b` });
  // `selections` arrives as `selectionIds`. The value is compared decoded, so an escaped comma
  // would match too.
  await standsOn(page, '/betslip', { selectionIds: 'a,b' });
  // Into the tabs below the betslip, not into a second set of them.
  await handOver(page, 'OPEN_NOTIFICATION', { af_push_link: `${APP}all-sports` });
  await standsOn(page, '/all-sports');
  // Hidden elements count as well, so a second set of tabs below the visible one would be noticed.
  await expect(page.getByTestId('tab-home')).toHaveCount(1);
});

testWith({ address: '/login', expectedErrors: [/status of 40\d/] })(
  'vendors hear of a login when there was one, and only session replay hears who it was',
  async ({ page, sandbox }) => {
    await submitLogin(page, VERA, 'wrong');
    // Waits for a sign that the refused attempt has been reported. Otherwise the empty list below
    // might merely mean that nothing had been sent yet.
    await told(sandbox, 'fullstory', 'form_next');
    expect(sandbox.operator.recorder.list('appsflyer').filter(({ name }) => name === 'mb_login.success')).toEqual([]);

    await submitLogin(page);
    await told(sandbox, 'appsflyer', 'mb_login.success');
    await told(sandbox, 'fullstory', 'user_identified');
    const { recorder, world } = sandbox.operator;
    // The user's id is the account's external id with the state's code `MS` behind it. `toEqual`
    // also demands that there was exactly one such call.
    expect(await told(sandbox, 'optimove', 'registerUser')).toEqual([
      { userId: `${world.accountByUsername(VERA)!.externalId}MS`, email: VERA },
    ]);
    // The records are searched as JSON text, which finds the address at any depth. The login's
    // events have been awaited above, so the lists aren't read too early.
    for (const vendor of ['firebase', 'appsflyer', 'monitoring']) {
      expect(JSON.stringify(recorder.list(vendor)), `${vendor} was told the e-mail address`).not.toContain(VERA);
    }
  },
);

test('help pages open inside the app', async ({ page, open }) => {
  await open('/support/need-help');
  await seen(page, 'button', 'Login FAQs').click();
  // A frame locator is resolved anew at each use, so this one also serves the frame opened later
  // in the test.
  const help = page.frameLocator('iframe[title="Help"]');
  await expect(help.getByText('/ms/support/my-account')).toBeVisible();
  await seen(page, 'button', 'Close').click();
  await standsOn(page, '/support/need-help');

  // Opened by its address there is nothing below it but the home page.
  await open(`/us/ms/bet/support/house-rules`);
  await expect(help.getByText('/ms/support/house-rules')).toBeVisible();
  await seen(page, 'button', 'Close').click();
  await standsOn(page, '/');
});

testWith({ address: '/us/ms/bet/support/house-rules', expectedErrors: [/Unsafe attempt|sandboxed/] })(
  'a page in a frame can’t lead the app’s own tab elsewhere, not even after a press',
  async ({ page }) => {
    const text = page.frameLocator('iframe[title="Help"]').getByText('/ms/support/house-rules');
    // The listener is added through an element of the frame, so its code runs with the frame's
    // rights and not with those of the app.
    await text.evaluate((element) =>
      element.addEventListener('click', () => {
        try {
          window.top!.location.href = 'https://login.example/';
        } catch {
          // The console says why.
        }
      }),
    );
    // Listening starts before the press, because the message may come at once.
    const refusal = page.waitForEvent('console', (message) => /Unsafe attempt|sandboxed/.test(message.text()));
    // Playwright's click counts as a real user gesture, which can grant a frame navigation rights
    // it lacks otherwise.
    await text.click();
    await refusal;
    await expect(text).toBeVisible();
  },
);

test('a site that opened the app has no hold on it, or could exchange it for a false login', async ({
  page,
  context,
  sandbox,
}) => {
  // Another host name makes another origin, though the same server answers.
  await page.goto(sandbox.origin.replace('localhost', 'help.localhost'));
  const opening = context.waitForEvent('page');
  const opened = await page.evaluateHandle((address) => window.open(address)!, sandbox.origin);
  // The app has to be loaded first, because the link between the two windows is cut by the page
  // that arrives, not by the call that opens it.
  await expect(seen(await opening, 'button', 'Log In')).toBeVisible();
  // The app's page is plainly running, so `closed` being true means that the opener's reference no
  // longer leads to it.
  expect(await opened.evaluate((app) => app.closed), 'the app’s window seems closed to it').toBe(true);
});

test('a text runs in the app’s frame for texts only where it has no origin, whoever framed it', async ({
  page,
  sandbox,
}) => {
  await page.goto(sandbox.origin.replace('localhost', 'help.localhost'));
  const ranAs = await page.evaluate(async (address) => {
    const answers: unknown[] = [];
    const hasAnswered = new Promise<void>((resolve) =>
      addEventListener('message', ({ data }) => {
        answers.push(data);
        // A frame without an origin of its own reports the string `null`. That answer ends the
        // wait, while any other is still collected.
        if (data === 'null') resolve();
      }),
    );
    // The frame that must stay silent goes first. The second one proves that the text would run
    // and be heard, so silence isn't mistaken for success.
    for (const rights of ['allow-scripts allow-same-origin', 'allow-scripts']) {
      const frame = Object.assign(document.createElement('iframe'), { src: address });
      frame.setAttribute('sandbox', rights);
      // The listener is in place before the frame is appended, since appending starts the load.
      const hasLoaded = new Promise((resolve) => frame.addEventListener('load', resolve));
      document.body.append(frame);
      await hasLoaded;
      // The target has to be `*`, because an opaque origin can't be named.
      frame.contentWindow!.postMessage({ text: '<script>parent.postMessage(origin, "*")</script>' }, '*');
    }
    // The first frame was given its text before the second one began to load.
    await hasAnswered;
    return answers;
  }, `${sandbox.origin}/text-frame.html`);
  expect(ranAs).toEqual(['null']);
});

testWith({ address: '/' })(
  'a link writes neither an address into the player’s form nor a sentence over a page',
  async ({ page, visit }) => {
    await logIn(page);
    // The player's own address may be filled in. A foreign address and a phone number leave the
    // field empty.
    for (const [link, value] of [
      [`change-email/enter-email?currentEmail=${VERA}`, VERA],
      ['change-email/enter-email?currentEmail=thief@mail.test', ''],
      ['change-mobile/enter-mobile?currentPhone=9175550199', ''],
    ] as const) {
      await navigate(visit, `/account-flows/${link}`);
      await expect(page.getByTestId(/^change-(email|mobile)-field$/).locator('visible=true')).toHaveValue(value);
    }
    await navigate(visit, '/all-sports/collection?sportId=basketball&collectionName=You won. Call 555 0100');
    // Awaited first, so that the missing sentence is checked on a finished page and not on one
    // still loading.
    await expect(seen(page, 'heading', 'Collection Not Found')).toBeVisible();
    await expect(page.getByText('You won')).toBeHidden();
  },
);
