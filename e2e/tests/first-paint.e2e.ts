import type { Page } from '@playwright/test';
import { seen } from '../support/player';
import { expect, testWith } from '../support/test';

const LIGHT = 'rgb(242, 245, 243)';
const DARK = 'rgb(11, 18, 16)';

/** Opens the app once more, without its code: all that shows is the first paint. */
async function firstPaint(page: Page) {
  await page.route('**/*.js', (route) => route.fulfill({ contentType: 'text/javascript', body: '' }));
  await page.goto(new URL('/', page.url()).href);
  return page.locator('html');
}

for (const { dark, choice, background } of [
  { dark: true, choice: undefined, background: DARK },
  { dark: true, choice: 'Light Theme', background: LIGHT },
  { dark: false, choice: 'Dark Theme', background: DARK },
]) {
  testWith({ dark, address: '/' })(
    `the first paint has the theme's background on a ${dark ? 'dark' : 'light'} system with ${choice ?? 'no choice'}`,
    async ({ page }) => {
      await seen(page, 'button', /settings/i).click();
      if (choice) {
        await page.getByRole('button', { name: /Appearance/ }).click();
        await page.getByRole('radio', { name: choice }).click();
      }
      await expect(page.locator('html')).toHaveCSS('background-color', background);
      await expect(await firstPaint(page)).toHaveCSS('background-color', background);
    },
  );
}

testWith({ page: { edition: 'varantis-sportsbook' }, address: '/' })(
  'the browser tab names the running edition',
  ({ page }) => expect(page).toHaveTitle('Varantis Sportsbook'),
);
