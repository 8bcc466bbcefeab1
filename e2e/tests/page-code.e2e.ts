/*
 * Checks how the app fetches its code in pieces: which page brings which script, and what the
 * player sees when one is slow, fails or can't be reached offline. Scripts are watched through
 * their responses, and held or aborted through routes. Code that has been loaded is not fetched
 * again until the document is, so the tests first wait for the home page and then press something
 * whose code has yet to come.
 */
import { desktop, expect, phone, test, testWith } from '../support/test';
import { logIn, seen } from '../support/player';

/** Words that stand in the code of one page only. */
const marks = { login: 'Remember device for', recovery: 'New Password', settings: 'Odds Format' };

test('a page fetches its own code and no other page’s', async ({ page, open }) => {
  // Promises are kept, not texts, since a body may still be on its way when its response is
  // announced.
  const scripts: Promise<string>[] = [];
  page.on('response', (response) => {
    // One that is on its way when the page is left, or the test ends, can't be read.
    if (response.url().endsWith('.js')) scripts.push(response.text().catch(() => ''));
  });
  // Joins all scripts that have come since the start and returns the names whose words occur in
  // them, in the order of `marks`. The list therefore grows with each page and never shrinks.
  const fetched = async () => {
    await page.waitForLoadState('networkidle');
    const code = (await Promise.all(scripts)).join('');
    return Object.entries(marks).flatMap(([name, mark]) => (code.includes(mark) ? [name] : []));
  };

  await open('/');
  await expect(seen(page, 'heading', 'Home')).toBeVisible();
  expect(await fetched()).toEqual([]);
  await seen(page, 'button', 'Log In').click();
  await expect(page.getByLabel('Email Address')).toBeVisible();
  expect(await fetched()).toEqual(['login']);
  await seen(page, 'button', 'Close').click();
  await seen(page, 'button', 'Settings').click();
  await expect(seen(page, 'button', 'Odds Format')).toBeVisible();
  // "login" is still there from the step before. A missing "recovery" shows that its code was not
  // fetched along with the others.
  expect(await fetched()).toEqual(['login', 'settings']);
  await open('/support/forgot-password/new-password');
  // The earlier pages are still in the list, so only the new name is looked for.
  await expect.poll(fetched).toContain('recovery');
});

testWith({ expectedErrors: [/Failed to load|Loading module/] })(
  'code that does not come leaves no blank screen',
  async ({ page, open }) => {
    // What the app fetches when it is idle never comes: the home page doesn't need it.
    const lost: string[] = [];
    await page.route('**/useSiteJsonLd-*.js', (route) => {
      lost.push(route.request().url());
      return route.abort();
    });
    await open('/');
    // Without this the test could pass although the script was never asked for and nothing was
    // lost.
    await expect.poll(() => lost.length, 'a request for the idle root components').toBeGreaterThan(0);
    await expect(seen(page, 'heading', 'Home')).toBeVisible();

    // The newest route is asked first, so from here on every script fails, not just the idle one.
    await page.route('**/*.js', (route) => route.abort());
    await seen(page, 'button', 'Log In').click();
    await expect(seen(page, 'heading', 'This page didn’t load')).toBeVisible();
    // Lifts both routes, so the new try can get the code.
    await page.unrouteAll();
    await seen(page, 'button', 'Try Again').click();
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
  },
);

/**
 * Shared by the tests that cut the network, as the failures they cause are reported in the same
 * words.
 */
const offline = {
  expectedErrors: [/ERR_INTERNET_DISCONNECTED/, /Network request failed/, /Failed to load|Loading module/, /WebSocket/],
};

testWith(offline)(
  'offline, a page above the tabs says that it didn’t load, and the app is back as soon as the network is',
  async ({ page, context, open }) => {
    await open('/');
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
    // Cut only once the home page stands: its code is there, while that of the login page has yet
    // to be fetched.
    await context.setOffline(true);
    await seen(page, 'button', 'Log In').click();
    await seen(page, 'button', 'Try Again').click();
    await expect(page.getByText('You are offline. It loads')).toBeVisible();
    // Nothing is pressed after this. The page must load by itself when the network returns.
    await context.setOffline(false);
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
  },
);

testWith(offline)(
  'offline, a tab that was not opened before leaves header and tab bar standing',
  async ({ page, context, open }) => {
    await open('/');
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
    await context.setOffline(true);
    await page.getByTestId('tab-all-sports').click();
    await expect(seen(page, 'heading', 'This page didn’t load')).toBeVisible();
    await seen(page, 'button', 'Try Again').click();
    await expect(page.getByText('You are offline. It loads')).toBeVisible();
    // Still offline: the home tab works because it was loaded before the network went.
    await page.getByTestId('tab-home').click();
    await expect(seen(page, 'heading', 'Home')).toBeVisible();
  },
);

for (const [size, window] of Object.entries({ phone, desktop })) {
  testWith({ ...offline, window })(
    `on a ${size} a match that is pressed offline says that it didn’t load, and opens when the network is back`,
    async ({ page, context, open }) => {
      await open('/');
      const match = page
        .getByRole('group', { name: /^Las Vegas Royals/ })
        .locator('visible=true')
        .first();
      await expect(match).toBeVisible();
      await context.setOffline(true);
      await match.click();
      await expect(seen(page, 'heading', 'This page didn’t load')).toBeVisible();
      // Here the network returns before "Try Again" is pressed, so the press is what loads the
      // match.
      await context.setOffline(false);
      await seen(page, 'button', 'Try Again').click();
      await expect(page.getByTestId('event-markets')).toBeVisible();
    },
  );
}

test('a page whose code is on its way shows that it loads', async ({ page, open }) => {
  await open('/');
  await expect(seen(page, 'heading', 'Home')).toBeVisible();
  // The empty function is only a start value. A promise runs its executor at once, so `arrive` is
  // already the real `resolve` when the next statement begins.
  let arrive = () => {};
  const isDue = new Promise<void>((resolve) => (arrive = resolve));
  // Every script waits for the same promise. Once it is resolved, later ones pass without delay.
  await page.route('**/*.js', (route) => isDue.then(() => route.continue()));
  await page.getByTestId('tab-rewards').click();
  const loading = page.getByRole('progressbar', { name: 'Loading content' }).locator('visible=true');
  await expect(loading).toBeVisible();
  arrive();
  await expect(seen(page, 'heading', 'PROMOTIONS')).toBeVisible();
  // The indicator was seen above, so its absence now means that it went away and not that it never
  // came.
  await expect(loading).toBeHidden();
});

test('root components of a player are fetched at the first login', async ({ page, open }) => {
  const scripts: Promise<string>[] = [];
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts.push(response.text().catch(() => ''));
  });
  const hasMergeToast = async () => (await Promise.all(scripts)).join('').includes('merge-result-toast');

  await open('/');
  await expect(seen(page, 'heading', 'Home')).toBeVisible();
  await page.waitForLoadState('networkidle');
  // That something is missing can be told only after the network has gone quiet, or a script on
  // its way would be overlooked.
  expect(await hasMergeToast()).toBe(false);
  await logIn(page);
  // Polled, because the login does not wait for this script.
  await expect.poll(hasMergeToast).toBe(true);
});

testWith({ expectedErrors: [/Failed to load|Loading module/] })(
  'a root component whose download failed is fetched again',
  async ({ page, open }) => {
    const code = '**/ForegroundUpdatesBootstrap-*.js';
    // Only the first request fails. The second one goes through to the server.
    await page.route(code, (route) => route.abort(), { times: 1 });
    // An aborted request has no response, so what arrives here is the second try. The wait starts
    // before the app opens, or the response could be missed.
    const arrived = page.waitForResponse(code);
    await open('/');
    expect((await arrived).ok()).toBe(true);
  },
);

testWith({ address: '/dev/gallery?component=Portal' })('the root draws the content of a portal', async ({ page }) => {
  await seen(page, 'button', 'Show above the page').click();
  // A click waits until its button is visible and can be reached, so this also proves that the
  // content was drawn.
  await seen(page, 'button', 'Hide').click();
  await expect(seen(page, 'button', 'Hide')).toBeHidden();
});
