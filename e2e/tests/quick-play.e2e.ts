/*
 * Drives the casino quick-play menu in a browser against the sandbox: games open, give way to one
 * another and are played for money, the menu is switched off, and pushed wins and notices reach
 * the player. The tests go in through `openHome` and then reach the drawer and the game frame
 * through shared locators. `steer` fixes what the sandbox does next, so it has to run before the
 * press or message whose effect is checked.
 */
import type { Page } from '@playwright/test';
import { logIn, seen } from '../support/player';
import { rememberState } from '../support/device';
import { steer } from '../support/steer';
import { expect, testWith, type Visit } from '../support/test';

const JERSEY = 'jersey@sandbox.test';
const casinoTest = testWith({
  page: { edition: 'varantis-sportsbook' },
});
// Without it the drawer lies under the second press of a double one.
casinoTest.use({ hasMotion: true });

/**
 * The state is remembered before the first load, so that the page starts with it, and the login
 * comes last because it needs an open page.
 */
async function openHome({ page, open }: Pick<Visit, 'page' | 'open'>): Promise<void> {
  await rememberState(page, 'nj');
  await open('/');
  await logIn(page, JERSEY);
}

const button = (page: Page) => page.getByTestId('quick-play-button');
/**
 * The game runs in an iframe, so its buttons can't be found from the page itself. The locator is
 * looked up again at each use, which lets the same helper serve the second game after the first
 * has closed.
 */
const game = (page: Page) => page.getByTestId('game-page').locator('iframe').contentFrame();
/**
 * `exact` keeps a name from also matching a longer one that contains it, as Playwright does by
 * default.
 */
const choose = (page: Page, name: string) =>
  page.getByTestId('quick-play-drawer').getByRole('button', { name, exact: true }).click();

casinoTest(
  'the first quick-play game opens over the home page, is played for money, and makes room for the next',
  async ({ page, open, sandbox }) => {
    await openHome({ page, open });
    await button(page).dblclick();
    await choose(page, 'Crash Orbit');
    // A spin that wins nothing makes the balance below predictable, so this must come before the
    // press on Spin.
    await steer(sandbox, 'POST', 'casino/next-wins', [0]);
    await game(page).getByRole('button', { name: 'Spin' }).click();
    await expect(seen(page, 'button', 'Deposit, balance $1,233.50')).toBeAttached();
    const launches = sandbox.operator.requests.list('/launcher');
    // The list has to hold exactly one launch, so a double press that started something twice
    // would fail here. `at(-1)` drops whatever stands before the last part of the path.
    expect(launches.map(({ path }) => path.split('/').at(-1))).toEqual(['launcher']);
    // Beside the drawer.
    await page.mouse.click(195, 30);
    // The result of the spin is still there, so the click beside the drawer has not closed or
    // reloaded the game.
    await expect(game(page).getByText('No win this time')).toBeVisible();

    // Back leaves the game, and neither the menu nor the page below it.
    await page.goBack();
    await choose(page, 'Lucky Reef');
    await expect(game(page).getByText('Lucky Reef').first()).toBeVisible();
    await page.getByTestId('quick-play-drawer').getByRole('button', { name: 'Close' }).click();
    await expect(page.getByTestId('game-page')).toHaveCount(0);
    // What was chosen last comes first.
    await button(page).click();
    await expect(page.getByTestId(/^quick-play-game-/).first()).toContainText('Your Last Pick');
  },
);

casinoTest('the player can switch the menu off in the settings', async ({ page, open }) => {
  await openHome({ page, open });
  // Shows that the menu was there at first. Without this, the count of zero at the end would also
  // pass on a page that had not drawn it yet.
  await expect(button(page)).toBeVisible();
  await seen(page, 'button', 'Account').click();
  await page.getByText('Preferences', { exact: true }).click();
  await page.getByText('Casino Settings', { exact: true }).click();
  await page.getByRole('switch', { name: 'Casino Quick Play Menu' }).click();
  await expect(button(page)).toHaveCount(0);
});

casinoTest(
  'a slot that pays thousands tells of the tax form, and a notice leads out of a game to its promotion',
  async ({ page, open, sandbox }) => {
    await openHome({ page, open });
    await expect(button(page)).toBeVisible();
    await expect.poll(() => sandbox.operator.requests.list('/quickplay').length).toBe(1);
    // Counts the push sessions on the notices path that have subscribed to something. An open
    // socket without selections doesn't count, and the win is steered only after one with
    // selections exists.
    const sockets = async () =>
      (
        (await (await fetch(`${sandbox.origin}/sandbox/push/sessions`)).json()) as { path: string; selections: [] }[]
      ).filter(({ path, selections }) => path.endsWith('/casino-notices') && selections.length > 0).length;
    await expect.poll(sockets).toBe(1);

    // Amounts are in cents: a stake of 100 is $1.00, and a win of 240_000 is the $2,400.00 that
    // the dialog must show.
    const win = { username: JERSEY, gameId: '101', stakeCents: 100, winCents: 240_000 };
    await steer(sandbox, 'POST', 'casino/rounds', win);
    await expect(page.getByRole('dialog').getByText('You Won $2,400.00!')).toBeVisible();
    await seen(page, 'button', 'Ok').click();
    await expect(page.getByText('You Won $2,400.00!')).toHaveCount(0);

    await button(page).click();
    await choose(page, 'Crash Orbit');
    await expect(game(page).getByRole('button', { name: 'Spin' })).toBeVisible();
    // `bonusConfigurationId` comes back as the last part of the promotion's address at the end of
    // the test.
    const notice = {
      type: 'tracking',
      username: JERSEY,
      title: 'Your Bonus Is Ready',
      bonusConfigurationId: 'double-your-deposit',
    };
    await steer(sandbox, 'POST', 'casino-notices', notice);
    await seen(page, 'button', 'View Details').click();
    // With a game open, the notice takes a second press to confirm leaving. After it both the game
    // and the drawer must be gone, not merely covered by the promotion.
    await seen(page, 'button', 'Leave Game').click();
    await expect(page).toHaveURL(/\/promos\/casino\/promo\/double-your-deposit$/);
    await expect(page.getByTestId('quick-play-drawer')).toHaveCount(0);
    await expect(page.getByTestId('game-page')).toHaveCount(0);
  },
);
