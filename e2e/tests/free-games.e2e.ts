/*
 * Opens free games, which run in a frame, and checks how each one leads back to the app: with a
 * pick on the betslip, to the matches it is about, or by a button when it takes too long to load.
 * The game is worked through its frame, while the betslip and the tab bar belong to the page
 * around it.
 */
import { logIn, seen } from '../support/player';
import { expect, test, testWith } from '../support/test';
import { bettingOf } from '../support/betting';

const GAME = '/free_to_play?game_provider=LOW6&slug_url=spin_to_win';
const ADDRESS = '/v1/freeToPlay/url';

test('a pick that was won in a free game is on the betslip', async ({ page, sandbox, open }) => {
  await open('/promos/games');
  await logIn(page);
  await seen(page, 'button', /^Play Now/).click();
  const game = page.frameLocator('iframe[title="Game"]');
  await game.getByRole('button', { name: 'Spin', exact: true }).click();
  const pick = game.getByRole('status');
  await expect(pick).toContainText('to win');

  // Any script of the page can post to the app's own window.
  await page.evaluate(() => window.postMessage({ type: 'CloseGame' }, '*'));
  // That message came from the page's own window and not from the game's frame, so it must not
  // close the game.
  await expect(pick).toBeVisible();

  await game.getByRole('button', { name: 'Add to Betslip' }).click();
  await expect(page.locator('iframe[title="Game"]')).toHaveCount(0);
  // The list must hold exactly one leg, whatever its content. Polling allows for a quote sent
  // after the frame has gone.
  await expect.poll(() => bettingOf(sandbox).quotesSent().at(-1)).toMatchObject({ legs: [{}] });
  await expect(page.getByTestId('tab-bar')).toHaveCount(1);
});

test('a game leads to the matches that it is about', async ({ page, open }) => {
  await open('/');
  await logIn(page);
  await open('/daily_swing');
  await page
    .frameLocator('iframe[title="Game"]')
    .getByRole('button', { name: /^See all/ })
    .click();
  await expect(page).toHaveURL(/\/sport\/baseball\?competitionId=pro-baseball/);
  await expect(page.getByTestId('tab-bar')).toHaveCount(1);
});

testWith({ movesTime: true })(
  'whoever waits too long for a game gets back to the sportsbook',
  async ({ page, sandbox, open, advance }) => {
    // The rule has to be there before the game opens, so that its address never arrives and the
    // loading view stays.
    sandbox.operator.controls.add({ path: ADDRESS, hold: true });
    await open('/');
    await logIn(page);
    await open(GAME);
    await expect(page.getByTestId('free-game-loading')).toBeVisible();
    await advance(5_000);
    await seen(page, 'button', 'Return to Sportsbook').click();
    await expect(page.getByTestId('free-game-loading')).toHaveCount(0);
    await expect(page.getByTestId('tab-bar')).toBeVisible();
  },
);
