/*
 * Drives the leaderboards in a real browser against a sandbox operator. A test first puts the
 * sandbox into the state it needs through `steer` or the operator's own controls, then opens an
 * address with `openCasino` and works the page as a player would. The outcome is checked on two
 * sides: what the page shows, and which requests reached the operator. Tests that pass no player
 * to `openCasino` run as a guest. State set before opening shapes the first load; state set
 * afterwards has to reach a page that is already running.
 */
import type { Page } from '@playwright/test';

import { gameTile, JERSEY, openCasino, withCasino } from '../support/casino';
import { expectBriefly, stopTime } from '../support/device';
import { seen } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const expectedErrors = [/status of (404|409|500)/, /CasinoLeaderboardsError/, /net::ERR_/];
const test = testWith({ ...withCasino, expectedErrors });
/**
 * Same error patterns, but another edition in place of the `withCasino` settings. Labels differ
 * there: a joined board offers "Play - …" where the other edition says "Play Now - …".
 */
const casinoTest = testWith({ page: { edition: 'varantis-orlenza-online' }, expectedErrors });

/**
 * Visibility is filtered before `first()`, so a hidden copy of the same test id earlier in the
 * document is passed over. The locator is resolved anew at each use, so it can be made before the
 * element exists.
 */
const shown = (page: Page, testId: string) => page.getByTestId(testId).locator('visible=true').first();

test('a player joins a leaderboard once, and their own rounds move their rank', async ({ page, open, sandbox }) => {
  await openCasino({ page, open }, '/promos/leaderboards', JERSEY);
  const join = seen(page, 'button', 'Opt In - Weekend Warm-Up');
  // The second click of the pair must not send a second opt-in. The request count below is read
  // once without retrying, so it has to come after the wait for "Play Now".
  await join.dblclick();
  await expect(seen(page, 'button', 'Play Now - Weekend Warm-Up')).toBeVisible();
  expect(sandbox.operator.requests.list('/opt-in')).toHaveLength(1);

  // Three rounds of 10,000 cents stake 30,000 cents, or $300. At a point per dollar played that
  // gives the 300 expected in the player's row. Winning the stake back takes nothing off the
  // points.
  await steer(sandbox, 'POST', 'casino/rounds', {
    username: JERSEY,
    gameId: '105',
    stakeCents: 10_000,
    winCents: 10_000,
    times: 3,
  });
  await seen(page, 'button', 'Weekend Warm-Up').click();
  await expect(shown(page, 'leaderboard-own-row')).toContainText('300');
  // The header has the board's name as it is written.
  await expect(page.getByText('Weekend Warm-Up', { exact: true }).locator('visible=true').first()).toBeVisible();

  await seen(page, 'tab', 'Overview tab for Weekend Warm-Up').click();
  await expect(shown(page, 'leaderboard-details')).toContainText('Each dollar you play is a point.');
  await expect(seen(page, 'button', 'Play Now - Weekend Warm-Up')).toBeVisible();
  // A single step back must reach the list, so switching to the Overview tab may not add a history
  // entry of its own. The `$` in the pattern keeps a board's address from passing as the list.
  await page.goBack();
  await expect(page).toHaveURL(/promos\/leaderboards$/);
});

for (const [edition, address] of [
  ['varantis-sportsbook', '/casino/leaderboard/12'],
  ['varantis-orlenza-online', '/casino/leaderboard'],
] as const) {
  // Edition and address are both in the title, which keeps the titles made by this loop distinct.
  testWith({ page: { edition } })(`in ${edition} the casino stays open after ${address}`, async ({ page, open }) => {
    await openCasino({ page, open }, address, JERSEY);
    await expect(page).toHaveURL(/\/(promos|rewards)\/leaderboard/);
    await page.getByTestId('tab-casino').click();
    await expect(gameTile(page, 'Lucky Reef')).toBeVisible();

    await page.goBack();
    await expect(page).toHaveURL(/\/(promos|rewards)\/leaderboard/);
    // Where the player was before the link.
    await page.goBack();
    await expect(page).toHaveURL(/favorites$/);
  });
}

test('an opt-in whose answer is lost is looked up, not told as failed', async ({ page, open, sandbox }) => {
  await openCasino({ page, open }, '/promos/leaderboard/12/details', JERSEY);
  const { controls, requests } = sandbox.operator;
  // The rule stays in force until it is removed below, so the second click falls while the first
  // opt-in is still unanswered.
  const rule = controls.add({ path: '/opt-in', late: true, hold: true });
  const join = shown(page, 'casino-leaderboards-details-opt-in');
  await join.click();
  await expect(page.getByText('No answer yet. We’re checking whether you’ve joined.')).toBeVisible();
  await join.click();
  controls.remove(rule);
  // The longer timeout leaves room for the lookup to find the player joined. The single opt-in
  // counted afterwards shows that this came from looking, not from sending the opt-in again.
  await expect(seen(page, 'button', 'Play Now - Reef Royale')).toBeVisible({ timeout: 20_000 });
  expect(requests.list('/opt-in')).toHaveLength(1);
});

test('a running board counts down also where the device’s clock is wrong', async ({ page, open }) => {
  // Three days of 86,400,000 ms put the device 259,200,000 ms ahead. Counted from that clock, a
  // board with one day left would already be over. The clock is installed before opening so that
  // the page never sees the real time.
  await page.clock.install({ time: Date.now() + 3 * 86_400_000 });
  await openCasino({ page, open }, '/promos/leaderboards');
  const card = page.getByTestId('leaderboard-card').filter({ hasText: 'Weekend Warm-Up' }).locator('visible=true');
  await expect(card).toContainText('1 day');
});

test('a long board opens on the player, and asks only for the ranks in view', async ({ page, open, sandbox }) => {
  await steer(sandbox, 'PUT', 'leaderboards/12', { rivals: 5000, username: JERSEY, points: 9 });
  await openCasino({ page, open }, '/promos/leaderboard/12', JERSEY);
  await expect(shown(page, 'leaderboard-own-row')).toContainText('9');
  // A function, so that each poll counts the requests afresh.
  const asked = () => sandbox.operator.requests.list('/scores').length;
  // The ranks around the player are asked for once the list rests. Until then it takes a jump back.
  await expect.poll(asked).toBeGreaterThan(1);
  // With the lower bound above, two to five requests pass. Fetching a board of 5000 rivals from
  // the top down to the player would show up here as a higher count.
  expect(asked()).toBeLessThan(6);
  await seen(page, 'button', 'Jump to Top').click();
  await expect(page.getByTestId('leaderboard-podium')).toBeInViewport();
  await seen(page, 'button', 'Jump to Me').click();
  await expect(page.getByTestId('leaderboard-podium')).not.toBeInViewport();
});

test('a player sees their rank go up, and the results as soon as the board ends', async ({ page, open, sandbox }) => {
  const { clock } = sandbox.operator.world;
  // The end is set by the operator's clock, 120 seconds ahead, which is separate from the page's
  // clock installed below.
  const board = { rivals: 45, endsAt: clock.now() + 120_000 };
  await steer(sandbox, 'PUT', 'leaderboards/12', { ...board, username: JERSEY, points: 9 });
  await page.clock.install();
  await openCasino({ page, open }, '/promos/leaderboard/12', JERSEY);
  const own = shown(page, 'leaderboard-own-row');
  await expect(own).toContainText('9');
  await steer(sandbox, 'PUT', 'leaderboards/12', { username: JERSEY, points: 1_000_000 });
  await stopTime(page, 31_000);
  await expectBriefly(page, page.getByRole('img', { name: 'Your rank went up' }).locator('visible=true').first());
  await expect(own).toContainText('1,000,000');
  await page.clock.resume();

  // Both clocks must pass the end, here by 10 seconds: the operator's so that the board is over,
  // the page's so that its timers come due and it notices.
  clock.advance(130_000);
  await page.clock.fastForward(130_000);
  await expect(seen(page, 'heading', 'Your Rank')).toBeVisible();
  await expect(page).toHaveURL(/leaderboard\/12\/completed$/);
  await expect(shown(page, 'leaderboard-my-rank')).toContainText('1,000,000');
});

test('a list that fails says so, and a guest logs in before joining', async ({ page, open, sandbox }) => {
  // Set before the page opens so that the first load fails, and deleted before "Try Again" so that
  // the second can succeed.
  await steer(sandbox, 'POST', 'rules', { path: '/casino/leaderboards/public/boards', status: 500 });
  await openCasino({ page, open }, '/promos/leaderboards');
  await expect(page.getByText('We couldn’t load the leaderboards')).toBeVisible();
  await steer(sandbox, 'DELETE', 'rules', undefined);
  await seen(page, 'button', 'Try Again').click();
  await seen(page, 'button', 'How to play').click();
  await expect(seen(page, 'heading', 'How Leaderboards Work')).toBeVisible();
  await page.goBack();
  await seen(page, 'button', 'Opt In - Weekend Warm-Up').click();
  await expect(page).toHaveURL(/login/);
  await expect(page.getByRole('textbox').locator('visible=true').first()).toBeVisible();
  // Still zero after the login page is up: a guest's click leads to login instead of sending an
  // opt-in.
  expect(sandbox.operator.requests.list('/opt-in')).toHaveLength(0);
});

test('a board that is not there is no lost connection, and its ranking is for players', async ({
  page,
  open,
  sandbox,
}) => {
  await openCasino({ page, open }, '/promos/leaderboard/999/details');
  await expect(page.getByText('There’s no such leaderboard')).toBeVisible();
  // One request means the missing board is taken as a final answer and not retried, as a dropped
  // connection might be.
  expect(sandbox.operator.requests.list('/boards/999')).toHaveLength(1);
  await open('/promos/leaderboard/12');
  await expect(page).toHaveURL(/\/promos$/);
});

testWith({ ...withCasino, window: { width: 1440, height: 900 } })(
  'a board for another tier says what it takes, also from the first page of the rewards',
  async ({ page, open }) => {
    await openCasino({ page, open }, '/promos', JERSEY);
    await seen(page, 'button', 'View All: Leaderboards').click();
    await expect(page).toHaveURL(/promos\/leaderboards$/);
    await seen(page, 'button', 'Platinum Tier Required').click();
    await expect(page.getByText('EARN 5000 TIER CREDITS TO REACH PLATINUM')).toBeVisible();
    await seen(page, 'button', 'Return To Leaderboard Selection').click();
    await expect(page.getByText('EARN 5000 TIER CREDITS TO REACH PLATINUM')).toBeHidden();
    await seen(page, 'button', 'Completed').click();
    await seen(page, 'button', 'Last Week’s Slots Derby').click();
    await expect(shown(page, 'leaderboard-completed')).toContainText('$500');
  },
);

// Uses another account than `JERSEY`, for whom a board asks for the Platinum tier instead of
// offering to join.
testWith(withCasino)('whoever has reached a board’s tier, or a higher one, joins it', async ({ page, open }) => {
  await openCasino({ page, open }, '/promos/leaderboards', 'gloria@sandbox.test');
  await seen(page, 'button', 'Opt In - Platinum Club Race').click();
  await expect(seen(page, 'button', 'Play Now - Platinum Club Race')).toBeVisible();
});

casinoTest(
  'the casino’s own app has boards in gold, with the player among the best',
  async ({ page, open, sandbox }) => {
    await steer(sandbox, 'PUT', 'leaderboards/13', { username: JERSEY, points: 900 });
    await openCasino({ page, open }, '/promos/leaderboards', JERSEY);
    await seen(page, 'button', 'Opt In - Weekend Warm-Up').click();
    await expect(seen(page, 'button', 'Play - Weekend Warm-Up')).toBeVisible();

    await seen(page, 'button', 'Big Win Battle').click();
    const table = shown(page, 'leaderboard-unified-rank-list');
    // The row's text is read without separators: rank 10, then YOU, then 900 points.
    await expect(table.getByTestId('leaderboard-competition-unified-my-rank')).toContainText('10YOU900');
    await seen(page, 'tab', 'Overview tab for Big Win Battle').click();
    await expect(shown(page, 'leaderboard-unified-banner')).toContainText('Ends in');
    await shown(page, 'leaderboard-navigation-unified-back').click();
    await expect(page).toHaveURL(/rewards\/leaderboards/);

    await shown(page, 'leaderboards-history-toggle-completed').click();
    await seen(page, 'button', 'Last Week’s Slots Derby').click();
    await expect(shown(page, 'leaderboard-unified-banner-results')).toHaveText('RESULTS');
    await expect(page.getByTestId('leaderboard-completed-unified')).toContainText('$500');
  },
);

casinoTest.describe('in the casino’s own app', () => {
  // Set inside the `describe`, so the other tests of this edition keep their own setting.
  casinoTest.use({ hasMotion: true });
  casinoTest('a long board scrolls all the way up, and an unknown one leads back', async ({ page, open, sandbox }) => {
    await steer(sandbox, 'PUT', 'leaderboards/12', { rivals: 5000, username: JERSEY, points: 9 });
    await openCasino({ page, open }, '/rewards/leaderboards', JERSEY);
    await seen(page, 'button', 'Reef Royale').click();
    await seen(page, 'button', 'Jump to Top').click();
    await expect(shown(page, 'leaderboard-unified-rank-list')).toBeInViewport();

    await open('/casino/leaderboard/999');
    await expect(page.getByText('There’s no such leaderboard')).toBeVisible();
    await seen(page, 'button', 'Back').click();
    // Only leaving the unknown board is required; which page follows is left open.
    await expect(page).not.toHaveURL(/999/);
  });
});
