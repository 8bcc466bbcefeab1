/*
 * Tests of how team names, logos and icons are drawn, and of the teams file that they depend on.
 * Two tests hold the file back, measure the page without it, release it and expect the same
 * positions with the logos or short names in place. Others draw single icons in the gallery, and
 * the last moves time by a day to see a changed file picked up.
 */
import { gallery } from '../support/routes';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { steer } from '../support/steer';
import { expect, test, testWith } from '../support/test';

const FILE = '/varantis-ui-assets/json/teams.json';
/**
 * 24 × 60 × 60 × 1000 milliseconds.
 */
const DAY_MS = 86_400_000;
/**
 * A shape with this fill serves as the sign that a team's logo has been drawn.
 */
const FOREST = 'path[fill="#14503A"]';

test('a side drawn before the teams file came gets its logo, and nothing moves', async ({ page, sandbox, open }) => {
  const held = sandbox.operator.controls.add({ path: FILE, hold: true });
  await open(gallery('Competitor', 'live', { force: null }));
  const side = page.getByRole('group', { name: /^Portland Axemen/ });
  // Measures the whole side, its name and its score, so that a shift inside the group is noticed
  // even if the group itself stays put.
  const places = () =>
    Promise.all(
      [side, side.getByText('Portland Axemen'), side.getByText('21')].map((part) => part.first().boundingBox()),
    );
  await expect(side).toBeVisible();
  await expect(side.locator(FOREST)).toHaveCount(0);
  // A font that came later would change the width of the text and look like a shift caused by the
  // logo.
  await page.evaluate(() => document.fonts.ready);
  const before = await places();

  sandbox.operator.controls.remove(held);
  await expect(side.locator(FOREST)).toBeVisible();
  expect(await places()).toEqual(before);
});

test('the home page names its teams in full until their file comes, and then no price moves', async ({
  page,
  sandbox,
  open,
}) => {
  const held = sandbox.operator.controls.add({ path: FILE, hold: true });
  const { home } = sportsbookOf(sandbox).event(EVENTS.liveBasketball);
  await open('/');
  const featured = page.getByTestId('event-display-group-featured');
  const score = featured.getByTestId('box-score');
  const price = featured.getByTestId(priceButtonId(linesOf(EVENTS.liveBasketball).spread.home));
  const links = page.getByTestId('quick-link-teams');
  await expect(score).toHaveAccessibleName(/^Live: .+ \d+, /);
  await page.evaluate(() => document.fonts.ready);
  // Content that is cut off has a scroll size larger than its client size, so equal or smaller
  // means that the full name fits.
  const isWhole = (node: HTMLElement) => node.scrollWidth <= node.clientWidth && node.scrollHeight <= node.clientHeight;
  expect(await score.getByText(home.name).evaluate(isWhole)).toBe(true);
  await expect(links).toHaveCount(0);
  // Taken while the full name still shows; the short one must not move the price.
  const before = await price.boundingBox();

  sandbox.operator.controls.remove(held);
  await expect(score.getByText(home.team!.abbreviation, { exact: true })).toBeVisible();
  await expect(links).toHaveCount(2);
  expect(await price.boundingBox()).toEqual(before);
});

test('an icon string draws the team that it names', async ({ page, open }) => {
  await open(gallery('Icon', 'team'));
  await expect(page.locator(FOREST)).toBeVisible();
});

test('the diamond icon lights the base that has a runner', async ({ page, open }) => {
  await open(gallery('Icon', 'bases'));
  const bases = page.getByTestId('gallery-bases').locator('rect');
  await expect(bases).toHaveCount(3);
  // The shapes are drawn in the order third, second, first. Two empty bases share a fill, and the
  // one with the runner differs.
  const [third, second, first] = await bases.evaluateAll((all) => all.map((base) => base.getAttribute('fill')));
  expect(second).toBe(third);
  expect(first).not.toBe(third);
});

testWith({ movesTime: true })(
  'a new teams file shows after the daily check',
  async ({ page, sandbox, open, advance }) => {
    await open(gallery('Competitor', 'simple'));
    await expect(page.getByText('BAL', { exact: true })).toBeVisible();

    // The file changes on the server while the page is open, and the old name stays until the next
    // check is due.
    await steer(sandbox, 'PUT', 'teams/file', { version: 2, changes: { 'nba-bal': { abbreviation: 'BLT' } } });
    await advance(DAY_MS);
    await expect(page.getByText('BLT', { exact: true })).toBeVisible();
    const [first, second] = sandbox.operator.requests.list(FILE);
    expect(first?.headers).not.toHaveProperty('authorization');
    // The second request names the version that the page already holds, so the server need send
    // the file again only if it has changed.
    expect(second?.headers).toHaveProperty('if-none-match', expect.stringContaining('"teams-1"'));
  },
);
