import { JERSEY, openCasino, withCasino } from '../support/casino';
import { expectBriefly, stopTime } from '../support/device';
import { seen } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const test = testWith({ ...withCasino, expectedErrors: [/status of (409|500)/, /CasinoLeaderboardsError/] });

test('a player joins a leaderboard once, and their own rounds move their rank', async ({ page, open, sandbox }) => {
  await openCasino({ page, open }, '/promos/leaderboards', JERSEY);
  const join = seen(page, 'button', 'Opt In - Weekend Warm-Up');
  await join.dblclick();
  await expect(seen(page, 'button', 'Play Now - Weekend Warm-Up')).toBeVisible();
  expect(sandbox.operator.requests.list('/opt-in')).toHaveLength(1);

  const play = (times: number) =>
    steer(sandbox, 'POST', 'casino/rounds', {
      username: JERSEY,
      gameId: '105',
      stakeCents: 10_000,
      winCents: 10_000,
      times,
    });
  await play(3);
  await seen(page, 'button', 'Weekend Warm-Up').click();
  const own = page.getByTestId('leaderboard-own-row').locator('visible=true').first();
  await expect(own).toContainText('300');
  // The header has the board's name as it is written.
  await expect(page.getByText('Weekend Warm-Up', { exact: true }).locator('visible=true').first()).toBeVisible();

  await seen(page, 'menuitem', 'Overview').click();
  await expect(page.getByTestId('leaderboard-details').getByText('Prize pool')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/promos\/leaderboards$/);
});

test('a long board opens on the player, and asks only for the ranks in view', async ({ page, open, sandbox }) => {
  await steer(sandbox, 'PUT', 'leaderboards/12', { rivals: 5000, username: JERSEY, points: 9 });
  await openCasino({ page, open }, '/promos/leaderboard/12', JERSEY);
  await expect(page.getByTestId('leaderboard-own-row').locator('visible=true').first()).toContainText('9');
  const asked = () => sandbox.operator.requests.list('/scores').length;
  // The ranks around the player are asked for once the list rests. Until then it takes a jump back.
  await expect.poll(asked).toBeGreaterThan(1);
  expect(asked()).toBeLessThan(6);
  await seen(page, 'button', 'Jump to Top').click();
  await expect(page.getByTestId('leaderboard-podium')).toBeInViewport();
  await seen(page, 'button', 'Jump to Me').click();
  await expect(page.getByTestId('leaderboard-podium')).not.toBeInViewport();
});

test('a player sees their rank go up, and the results as soon as the board ends', async ({ page, open, sandbox }) => {
  const { clock } = sandbox.operator.world;
  // All on the first page of ranks: another one would tell of the new rank before the time stands still.
  const board = { rivals: 45, endsAt: clock.now() + 120_000 };
  await steer(sandbox, 'PUT', 'leaderboards/12', { ...board, username: JERSEY, points: 9 });
  await page.clock.install();
  await openCasino({ page, open }, '/promos/leaderboard/12', JERSEY);
  const own = page.getByTestId('leaderboard-own-row').locator('visible=true').first();
  await expect(own).toContainText('9');
  await steer(sandbox, 'PUT', 'leaderboards/12', { username: JERSEY, points: 1_000_000 });
  await stopTime(page, 31_000);
  await expectBriefly(page, own.getByRole('img', { name: 'Your rank went up' }));
  await expect(own).toContainText('1,000,000');
  await page.clock.resume();

  clock.advance(130_000);
  await page.clock.fastForward(130_000);
  await expect(seen(page, 'heading', 'Your Rank')).toBeVisible();
  await expect(seen(page, 'menuitem', 'Results')).toBeVisible();
  await expect(own).toContainText('1,000,000');
  await expect(page.getByTestId('leaderboard-podium')).toBeInViewport();
});

test('a list that fails says so, and a guest logs in before joining', async ({ page, open, sandbox }) => {
  await steer(sandbox, 'POST', 'rules', { path: '/casino/leaderboards/boards', status: 500 });
  await openCasino({ page, open }, '/promos/leaderboards');
  await expect(page.getByText('We couldn’t load the leaderboards.')).toBeVisible({ timeout: 30_000 });
  await steer(sandbox, 'DELETE', 'rules', undefined);
  await seen(page, 'button', 'Try Again').click();
  await seen(page, 'button', 'How to play').click();
  await expect(seen(page, 'heading', 'How Leaderboards Work')).toBeVisible();
  await page.goBack();
  await seen(page, 'button', 'Opt In - Weekend Warm-Up').click();
  await expect(page).toHaveURL(/login/);
  await expect(page.getByRole('textbox').locator('visible=true').first()).toBeVisible();
  expect(sandbox.operator.requests.list('/opt-in')).toHaveLength(0);
});
