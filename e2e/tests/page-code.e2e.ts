import { expect, test, testWith } from '../support/test';
import { seen } from '../support/player';

/** Words that stand in the code of one page only. */
const marks = { login: 'Remember device for', recovery: 'New Password', settings: 'Odds Format' };

test('a page fetches its own code and no other page’s', async ({ page, open }) => {
  const scripts: Promise<string>[] = [];
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts.push(response.text());
  });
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
  expect(await fetched()).toEqual(['login', 'settings']);
  await open('/support/forgot-password/new-password');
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
    await expect.poll(() => lost.length, 'a request for the idle root components').toBeGreaterThan(0);
    await expect(seen(page, 'heading', 'Home')).toBeVisible();

    await page.route('**/*.js', (route) => route.abort());
    await seen(page, 'button', 'Log In').click();
    await expect(seen(page, 'heading', 'This page didn’t load')).toBeVisible();
    await page.unrouteAll();
    await seen(page, 'button', 'Try again').click();
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
  },
);
