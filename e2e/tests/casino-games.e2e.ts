/*
 * Plays games in the sandbox casino and checks how a round, a menu, a refusal or an interruption
 * shows on the page around the game. A test usually opens a game's address, presses Play and then
 * works inside the page that gamePage returns. The list from launches is the common proof: it
 * tells whether a game was started, how often and in which mode. Balances, wins and faults are set
 * in the sandbox before the step that is to meet them.
 */
import type { Page } from '@playwright/test';
import { expectGame, gamePage, gameTile, JERSEY, launches, openCasino, withCasino } from '../support/casino';
import { handOver } from '../support/device';
import { balance, heading, seen, setCash, submitLogin } from '../support/player';
import { endSession, steer, told } from '../support/steer';
import { desktop, expect, testWith } from '../support/test';

const test = testWith({ ...withCasino, expectedErrors: [/status of (401|404|409|500)/] });

const play = (page: Page) => page.getByTestId('play-button').click();

test('a game is played with the player’s money, and a deposit needs no way out of it', async ({
  page,
  open,
  sandbox,
}) => {
  // 10,000 cents are $100.00. A stake of $1.00 and the win of $25.00 below turn them into $124.00.
  setCash(sandbox, 10_000, JERSEY);
  await openCasino({ page, open }, '/casino/game/105', JERSEY);
  await play(page);
  const game = gamePage(page, 'Gem Cartel');
  // Has to be queued before the spin that is to win it.
  await steer(sandbox, 'POST', 'casino/next-wins', [2500]);
  await game.getByRole('button', { name: 'Spin' }).click();
  await expect(game.getByText('You win $25.00!')).toBeVisible();
  await expect(game.getByText('$124.00')).toBeVisible();
  await expect(page.getByTestId('game-time-bar')).toContainText(/Session \d\d:\d\d.*Last Login: /);

  // One button belongs to the game itself, the other to the page around it. Both have to open the
  // same cashier and leave the game running.
  for (const button of [game.getByRole('button', { name: 'Deposit' }), seen(page, 'button', 'Deposit funds')]) {
    await button.click();
    await expect(heading(page, 'Deposit Funds')).toBeVisible();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).locator('visible=true').first().click();
    await expect(heading(page, 'Deposit Funds')).toBeHidden();
  }
  // The round went on under the cashier.
  await expect(game.getByText('You win $25.00!')).toBeVisible();

  // The game's own way out leads to its information, which has to be closed too before the balance
  // is read.
  await game.getByRole('button', { name: 'Lobby' }).click();
  await expect(heading(page, 'Gem Cartel')).toBeVisible();
  await seen(page, 'button', 'Close').click();
  await balance(page, '$124.00');
  // The session began with $100.00 and ended with $124.00. The list has to match in length as
  // well, so a second end_game event would fail.
  expect(await told(sandbox, 'firebase', 'end_game')).toMatchObject([{ real_balance_difference: '24.00' }]);
});

const withMenu = testWith({
  page: { ...withCasino.page, inGameExperience: 'menu' },
  expectedErrors: [/status of 500/],
});
withMenu(
  'a running game has a menu with its player’s bonuses and boards, and a way to a deposit',
  async ({ page, open, sandbox }) => {
    await steer(sandbox, 'POST', 'casino-promotions/held', { username: JERSEY, offer: 'bc-4101' });
    await openCasino({ page, open }, '/casino/game/105', JERSEY);
    await play(page);
    const game = gamePage(page, 'Gem Cartel');
    await expect(game.getByRole('button', { name: 'Spin' })).toBeVisible();
    // A pattern, since the account's number stands in the middle of the path.
    const active = '/account/[^/]+/active$/';
    // Added after the game has started but before the menu opens, so that the menu's own loading
    // is what fails.
    const failing = sandbox.operator.controls.add({ path: active, status: 500 });
    await seen(page, 'button', 'Game menu').click();
    await expect(page.getByText('Unable to load promotions')).toBeVisible();
    // Lifted before the retry, which would otherwise meet the same error again.
    sandbox.operator.controls.remove(failing);
    await page.getByRole('button', { name: 'Retry loading promotions' }).click();
    await expect(page.getByRole('img', { name: /^Active bonus: / })).toBeVisible();
    await expect(page.getByText('Weekend Warm-Up').locator('visible=true').last()).toBeVisible();
    await seen(page, 'button', 'Deposit Now').click();
    await expect(heading(page, 'Deposit Funds')).toBeVisible();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).locator('visible=true').first().click();
    await seen(page, 'button', 'Back to the game').click();
    // This button is the sign that the menu is open, so its absence shows that the menu has closed
    // over a game that still runs.
    await expect(page.getByRole('button', { name: 'Deposit Now' })).toHaveCount(0);
    await expect(game.getByRole('button', { name: 'Spin' })).toBeVisible();
  },
);

withMenu('the menu covers its game, and a step back leaves the menu alone', async ({ page, open }) => {
  await openCasino({ page, open }, '/casino/game/105', JERSEY);
  await play(page);
  await expectGame(page, 'Gem Cartel');
  const deposit = page.getByRole('button', { name: 'Deposit Now' });
  // Escape and the browser's back each have to close the menu and nothing more, so the game is
  // expected again after both.
  for (const leave of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await seen(page, 'button', 'Game menu').click();
    await expect(deposit).toBeVisible();
    const stops: (string | undefined)[] = [];
    for (let press = 0; press < 10; press += 1) {
      await page.keyboard.press('Tab');
      // When focus moves into a frame, the outer document reports the frame element itself as
      // active. An IFRAME among the ten stops would therefore mean that Tab had reached the game
      // under the menu.
      stops.push(await page.evaluate(() => document.activeElement?.tagName));
    }
    expect(stops).not.toContain('IFRAME');
    await leave();
    await expect(deposit).toHaveCount(0);
    await expectGame(page, 'Gem Cartel');
  }
});

/**
 * Each key begins a test's title, and its function is the way that test leaves the running game.
 * Taking the sandbox's type from endSession keeps the two in step.
 */
const roads: Record<string, (page: Page, sandbox: Parameters<typeof endSession>[0]) => Promise<unknown>> = {
  'the browser’s back': async (page) => {
    await page.goBack();
    await expect(heading(page, 'Gem Cartel')).toBeVisible();
    // Going forward returns to the history entry of the game, which must not start it a second
    // time.
    await page.goForward();
  },
  'the end of the session': (_page, sandbox) => endSession(sandbox, {}, JERSEY),
  'a link to another page': (page) => handOver(page, 'OPEN_LINK', 'varantissportsbook://promos'),
};
for (const [name, leave] of Object.entries(roads)) {
  test(`${name} closes a game for good`, async ({ page, open, sandbox }) => {
    await openCasino({ page, open }, '/casino/game/105', JERSEY);
    await play(page);
    await expectGame(page, 'Gem Cartel');
    await leave(page, sandbox);
    await expect(page.locator('iframe[title="Gem Cartel"]')).toHaveCount(0);
    await expect(page).not.toHaveURL(/casino\/play/);
    // The one launch is that of the first Play, so nothing has started the game again.
    expect(launches(sandbox)).toHaveLength(1);
  });
}

testWith({ ...withCasino, window: desktop })(
  'a guest plays a demo at once, and for money after a login',
  async ({ page, open, sandbox }) => {
    await openCasino({ page, open }, '/casino/game/105');
    await page.getByTestId('demo-button').click();
    const game = gamePage(page, 'Gem Cartel');
    await expect(game.getByText('Demo balance')).toBeVisible();
    await seen(page, 'button', 'Back').click();

    await play(page);
    await expect(page.getByLabel('Email Address').locator('visible=true')).toBeVisible();
    await seen(page, 'button', 'Close').click();
    await expect(heading(page, 'Gem Cartel')).toBeVisible();
    // Still only the demo: a login that is closed must not start the game for money.
    expect(launches(sandbox)).toHaveLength(1);

    await play(page);
    await submitLogin(page, JERSEY);
    await expect(game.getByText('Demo balance')).toBeHidden();
    await expectGame(page, 'Gem Cartel');
    // Compares the launches in order, by a part of their query. The slice drops the question mark,
    // so "mode=real" is found wherever it stands among the parameters.
    expect(launches(sandbox).map(({ query }) => query)).toEqual(
      ['?mode=demo', '?mode=real'].map((q) => expect.stringContaining(q.slice(1))),
    );
    // What is paid in meanwhile shows without a round.
    setCash(sandbox, 5000, JERSEY);
    await expect(game.getByText('$50.00')).toBeVisible();
  },
);

test('what can’t be played is explained, and its own games start', async ({ page, open, sandbox }) => {
  await openCasino({ page, open }, '/casino', JERSEY);
  for (const [switched, words] of [
    [{ errorCode: 'GONE' }, /isn’t available at the moment/],
    [{ inMaintenance: true }, /getting a tune-up/],
  ] as const) {
    await gameTile(page, 'Classic Blackjack').click();
    await expect(heading(page, 'Classic Blackjack')).toBeVisible();
    // Switched while the information is already open, so the tile can still be clicked and the
    // refusal comes on pressing Play.
    await steer(sandbox, 'PUT', 'casino/games/201', switched);
    await play(page);
    await expect(page.getByText(words)).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.getByText(words)).toBeHidden();
    // Escape takes away the explanation alone. The information stays open over the lobby and needs
    // its own Close before the tile can be clicked again.
    await expect(page).toHaveURL(/\/casino$/);
    await seen(page, 'button', 'Close').click();
    await steer(sandbox, 'PUT', 'casino/games/201', {});
  }
  // A sister app's game isn't in the lobby, but a link to it may be anywhere.
  await handOver(page, 'OPEN_LINK', 'varantissportsbook://casino/game/123');
  await play(page);
  await expect(page.getByText(/only available to play on the Quenmark Online Casino App/)).toBeVisible();
  // Covers the three refusals so far: none of them may have reached a launch.
  expect(launches(sandbox)).toEqual([]);
  await page.keyboard.press('Escape');

  await handOver(page, 'OPEN_LINK', 'varantissportsbook://casino/game/127');
  await expect(heading(page, 'Leaf & Ladder')).toBeVisible();
  await play(page);
  await expectGame(page, 'Leaf & Ladder');
});

test('a player outside the state is told so, and nothing is launched', async ({ page, open, sandbox }) => {
  await steer(sandbox, 'PUT', 'location/whereabouts', { isOutsideFence: true });
  const notice = page.getByRole('dialog', { name: /^You are located out of/ });
  // The check after the login tells it first, and the game that comes later leaves the notice open.
  const isTold = notice.waitFor({ timeout: 0 });
  // Holds back the code of the game's information until the notice is showing, which fixes an
  // order that would otherwise depend on loading speed.
  await page.route('**/gameId-*.js', (route) => isTold.then(() => route.continue()));
  await openCasino({ page, open }, '/casino/game/105', JERSEY);
  await isTold;
  // Gives the released code a second to arrive. Had it closed the notice, the click on Close below
  // would find nothing to press.
  await page.waitForTimeout(1000);
  await notice.getByRole('button', { name: 'Close' }).click();
  // The notice has been closed by hand, so seeing it again shows that Play makes a check of its
  // own.
  await play(page);
  await expect(notice).toBeVisible();
  expect(launches(sandbox)).toEqual([]);
});

testWith({ ...withCasino, movesTime: true })(
  'a break that begins on another device ends a running game',
  async ({ page, open, sandbox, advance }) => {
    setCash(sandbox, 10_000, JERSEY);
    await openCasino({ page, open }, '/casino/game/105', JERSEY);
    await play(page);
    await expectGame(page, 'Gem Cartel');
    const { world } = sandbox.operator;
    // Written straight into the sandbox's world, as if from elsewhere, so the page has to find out
    // by itself within the next minute. The end is reckoned from the world's clock because this
    // test moves time: 7 times 86,400,000 ms are seven days.
    world.playerByUsername(JERSEY)!.coolOffEndsAt = world.clock.now() + 7 * 86_400_000;
    await advance(60_000);
    await expect(page.locator('iframe[title="Gem Cartel"]')).toHaveCount(0);
    await expect(seen(page, 'button', 'Play')).toHaveCount(0);
  },
);
