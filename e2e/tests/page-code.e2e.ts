import assert from 'node:assert/strict';
import { test, testWith } from '../support/test';
import { seen } from '../support/player';
import { until } from '../support/until';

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
  await seen(page, 'heading', 'Home').waitFor();
  assert.deepEqual(await fetched(), []);
  await seen(page, 'button', 'Log In').click();
  await page.getByLabel('Email Address').waitFor();
  assert.deepEqual(await fetched(), ['login']);
  await seen(page, 'button', 'Close').click();
  await seen(page, 'button', 'Settings').click();
  await seen(page, 'button', 'Odds Format').waitFor();
  assert.deepEqual(await fetched(), ['login', 'settings']);
  await open('/support/forgot-password/new-password');
  await until('the code of the recovery', async () => (await fetched()).includes('recovery'));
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
    await until('a request for the idle root components', () => lost.length > 0);
    await seen(page, 'heading', 'Home').waitFor();

    await page.route('**/*.js', (route) => route.abort());
    await seen(page, 'button', 'Log In').click();
    await seen(page, 'heading', 'This page didn’t load').waitFor();
    await page.unrouteAll();
    await seen(page, 'button', 'Try again').click();
    await seen(page, 'button', 'Log In').waitFor();
  },
);
