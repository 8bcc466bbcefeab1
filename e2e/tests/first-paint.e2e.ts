/*
 * Proves that the page's background already has the theme's colour before any of the app's code
 * runs. A visit that may have chosen a theme is opened again with every script emptied, so the
 * colour can come only from the document and its styles. The loop crosses the system's scheme with
 * the player's choice.
 */
import { seen } from '../support/player';
import { expect, testWith, type Visit } from '../support/test';

const LIGHT = 'rgb(242, 245, 243)';
const DARK = 'rgb(11, 18, 16)';

/** Opens the app without its code: all that shows is the first paint. */
async function firstPaint({ page, open }: Visit) {
  // An empty answer still counts as a loaded script, so no load error arises, as it would if the
  // request were aborted. The route has to be set before the page opens.
  await page.route('**/*.js', (route) => route.fulfill({ contentType: 'text/javascript', body: '' }));
  await open('/');
  return page.locator('html');
}

for (const { dark, choice, background } of [
  { dark: true, choice: undefined, background: DARK },
  { dark: true, choice: 'Light Theme', background: LIGHT },
  { dark: false, choice: 'Dark Theme', background: DARK },
]) {
  testWith({ dark, address: '/' })(
    `the first paint has the theme's background on a ${dark ? 'dark' : 'light'} system with ${choice ?? 'no choice'}`,
    async ({ page, visit }) => {
      await seen(page, 'button', /settings/i).click();
      if (choice) {
        await page.getByRole('button', { name: /Appearance/ }).click();
        await page.getByRole('radio', { name: choice }).click();
      }
      await expect(page.locator('html')).toHaveCSS('background-color', background);
      await expect(await firstPaint(visit)).toHaveCSS('background-color', background);
    },
  );
}

testWith({ page: { edition: 'quenmark-online-casino' } })(
  'an edition without a light theme is dark from its very first visit on',
  async ({ visit }) => expect(await firstPaint(visit)).toHaveCSS('background-color', DARK),
);

testWith({ page: { edition: 'varantis-sportsbook' }, address: '/' })(
  'the browser tab names the running edition',
  ({ page }) => expect(page).toHaveTitle('Varantis Sportsbook'),
);
