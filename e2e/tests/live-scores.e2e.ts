/*
 * Checks how live scores appear in lists and in the box score of an event's page. `feedOf` pushes
 * score messages for one event through the sandbox, and tests compare spoken labels, texts, styles
 * and positions with them. Before a push, tests on a live match wait until the app shows a first
 * score, so that a later message isn't confused with the initial one. Positions are measured
 * before and after a push where the layout has to hold still.
 */
import type { Locator, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { seen } from '../support/player';
import { EVENTS, sportsbookOf } from '../support/sportsbook';
import { steer } from '../support/steer';
import { expect, test } from '../support/test';

const boxScore = (page: Page) => page.getByTestId('event-screen').getByTestId('box-score');
/** A competitor's row in a list, by the start of its spoken label. */
const row = (page: Page, name: string) =>
  page
    .getByTestId('competition-list')
    .locator('visible=true')
    .getByRole('group', { name: new RegExp(`^${name}`) })
    .first();
const text = (within: Locator, shown: string) => within.getByText(shown, { exact: true }).first();
const styleOf = (element: Locator) =>
  element.evaluate((node) => {
    const { color, fontFamily, fontWeight } = getComputedStyle(node);
    // Family and weight are joined, because a bold face can be set through either of them.
    return { color, face: `${fontFamily} ${fontWeight}` };
  });

async function leftToRight(within: Locator, shown: string[]) {
  const lefts = await Promise.all(shown.map(async (one) => (await text(within, one).boundingBox())!.x));
  // `toSorted` returns a copy, so the measured order is compared with the sorted one. A text that
  // isn't visible has no box and makes the test fail earlier.
  expect(lefts).toEqual(lefts.toSorted((a, b) => a - b));
}

/** Pushes live-score messages of one event. As in the sandbox's own, the home side comes first. */
function feedOf(sandbox: Sandbox, eventId: string) {
  const { home, away, league } = sportsbookOf(sandbox).event(eventId);
  // `scores` comes after the spread state and would replace a field of that name. What a sport
  // counts, be it points, goals or sets, is up to the caller.
  const push = (state: object, homeScore: object, awayScore: object) =>
    steer(sandbox, 'POST', 'push/topics', {
      topic: `livescores/${eventId}`,
      value: {
        ...state,
        scores: [
          { team: home.name, role: 'ROLE_HOME', ...homeScore },
          { team: away.name, role: 'ROLE_AWAY', ...awayScore },
        ],
      },
    });
  const listPath = `/sport/${league.sportId}`;
  return { home, away, push, listPath, eventPath: `${listPath}/event/${eventId}` };
}

/**
 * Matches once the label begins with `Live` and holds a number, which means that a score has
 * arrived.
 */
const untilScored = (page: Page) => expect(boxScore(page)).toHaveAccessibleName(/^Live: .+ \d+, /);

test('a tennis match shows its names beside sets, games and points, and its sets on its page', async ({
  page,
  sandbox,
  open,
}) => {
  const { home, away, push, listPath } = feedOf(sandbox, EVENTS.liveTennis);
  // `sets(6, 4)` gives set 1 with 6 and set 2 with 4. Their position in the call numbers the sets
  // from 1.
  const sets = (...games: number[]) => games.map((points, index) => ({ set: index + 1, points }));
  const pushPoints = (gamePoints: string) =>
    push(
      { currentSet: 2, currentGame: 8, setsPerMatch: 5, server: home.name },
      { matchPoints: 1, setPoints: sets(6, 4), gamePoints: '40' },
      { matchPoints: 0, setPoints: sets(2, 3), gamePoints },
    );
  await open(listPath);
  const side = row(page, home.name);
  await expect(side).toHaveAccessibleName(/set \d, game \d/);
  await pushPoints('15');
  // One set comes from `matchPoints`, 4 games from the current second set, and 40 from
  // `gamePoints`. Possession follows from `server` naming the home player.
  await expect(side).toHaveAccessibleName(`${home.name}, has possession, set 1, game 4, points 40`);
  const name = text(side, home.name);
  // The name must have a width and fit its box, so it is neither squeezed out by the figures nor
  // cut off.
  expect(await name.evaluate((node) => node.clientWidth > 0 && node.scrollHeight <= node.clientHeight)).toBe(true);
  const [set, game, points] = await Promise.all(['1', '4', '40'].map((figure) => styleOf(text(side, figure))));
  expect(set?.color).toBe(game?.color);
  expect(points?.color).not.toBe(game?.color);

  await name.click();
  const columns = boxScore(page).getByTestId(/^scoreboard-/);
  // Each text is a column's heading, then the home and the away figure: `162` is set 1 with 6 and
  // 2. `setsPerMatch: 5` gives five columns, and sets still to come show dots.
  await expect(columns).toHaveText(['162', '243', '3··', '4··', '5··', 'Pts4015']);
  const top = async (shown: string) => (await text(boxScore(page), shown).boundingBox())!.y;
  expect(await top(home.name)).toBeLessThan(await top(away.name));
  const [past, current, total] = await Promise.all(
    ['6', '4', '40'].map((figure) => styleOf(text(boxScore(page), figure))),
  );
  expect(current?.face).toBe(total?.face);
  // The 4 of the current set shares its typeface with the points, while the 6 of the finished set
  // is set differently.
  expect(current?.face).not.toBe(past?.face);

  await pushPoints('30');
  await expect(columns).toHaveText(['162', '243', '3··', '4··', '5··', 'Pts4030']);
});

const clock = (minutes: number, seconds: number) => ({ gameTime: { minutes, seconds } });
const SEVENTH = { number: 7, onBase: {}, count: { balls: 2, strikes: 1, outs: 1 }, currentPitcher: 'Sam Reyes' };

// The expected texts read from left to right with the away side first, so the pushed 5 for home
// and 3 for away appear as `3 5`. For baseball, two balls and one strike give `2-1`, and one out
// fills one of the two circles.
for (const { what, eventId, state, shown } of [
  {
    what: 'the inning, the count and the outs of baseball',
    eventId: EVENTS.liveBaseball,
    state: { inning: SEVENTH },
    shown: '7th 2-1 ●○ 3 5 Pitcher · Sam Reyes',
  },
  {
    what: 'the live badge without a stream',
    eventId: EVENTS.liveHockey,
    state: { period: 3, ...clock(5, 32) },
    shown: 'Live 3RD 05:32 3 5',
  },
  {
    what: 'no "Watch" over the button of that name',
    eventId: EVENTS.liveBasketball,
    state: { period: 3, ...clock(5, 32) },
    shown: 'Live Q3 05:32 3 5',
  },
  {
    what: 'half time without a clock or a last play',
    eventId: EVENTS.liveBasketball,
    state: { period: 2, ...clock(0, 0), lastPlay: 'Felix Isley makes a jump shot' },
    shown: 'HALFTIME 3 5',
  },
]) {
  test(`the box score shows ${what}`, async ({ page, sandbox, open }) => {
    const { home, away, push, eventPath } = feedOf(sandbox, eventId);
    await open(eventPath);
    await untilScored(page);
    // Pushed after a first score has been shown, so the texts below stem from this message.
    await push(state, { points: 5, possession: true }, { points: 3 });

    // The texts of the pager's first page, without the letters in the logos.
    const texts = () =>
      boxScore(page)
        .locator('[dir=auto]:not([aria-hidden=true] *)')
        .allTextContents()
        .then((all) => all.filter((one) => ![home.shortName, away.shortName, '|'].includes(one)).join(' '));
    // Polled, because the pushed message takes a moment to reach the page.
    await expect.poll(texts).toBe(shown);
  });
}

test('the possession arrow changes sides and no score moves', async ({ page, sandbox, open }) => {
  const { home, away, push, listPath } = feedOf(sandbox, EVENTS.liveFootball);
  // Possession is the one thing that differs between the two calls, so any movement is due to the
  // arrow.
  const giveBall = (toHome: boolean) =>
    push({ quarter: 1, ...clock(9, 0) }, { points: 7, possession: toHome }, { points: 0, possession: !toHome });
  const [homeRow, awayRow] = [row(page, home.name), row(page, away.name)];
  // The arrow is present on both sides and is told apart by its opacity, which takes up no room
  // when it changes.
  const arrowIs = (side: Locator, opacity: string) =>
    expect(side.getByTestId('possession-arrow')).toHaveCSS('opacity', opacity);
  const places = () => Promise.all([text(homeRow, '7').boundingBox(), text(awayRow, '0').boundingBox()]);
  await open(listPath);
  await expect(homeRow).toHaveAccessibleName(/score of/);

  await giveBall(true);
  await expect(homeRow).toHaveAccessibleName(/has possession, score of 7 points/);
  await arrowIs(homeRow, '1');
  await arrowIs(awayRow, '0');
  const before = await places();

  await giveBall(false);
  await arrowIs(awayRow, '1');
  await arrowIs(homeRow, '0');
  // Whole boxes are compared, so a change in size would fail as well as a shift.
  expect(await places()).toEqual(before);
});

test('no goal of a soccer match moves its markets, and every scorer can be read', async ({ page, sandbox, open }) => {
  const { push, eventPath } = feedOf(sandbox, EVENTS.liveSoccer);
  // The goals are counted from the names: no argument means 0, and the five below mean 5.
  const score = (...scorers: string[]) =>
    push({ period: 2, ...clock(70, 0) }, { goals: scorers.length, scorers }, { goals: 0, scorers: [] });
  const scorers = boxScore(page).getByText('Okafor 12').first();
  const marketsAt = async () => (await page.getByTestId('event-markets').boundingBox())!.y;
  await open(eventPath);
  await untilScored(page);
  // A goalless message comes first, so that the markets are measured with the live score in place
  // but without any scorers.
  await score();
  await expect(boxScore(page)).toHaveAccessibleName(/^Live: .+ 0, .+ 0/);
  const before = await marketsAt();

  await score("Okafor 12'", "Voss 31'", "Delacroix 45+2'", "Voss 64'", "Okafor 68'");
  await expect(scorers).toContainText(/Voss.31.+Delacroix.45.+Voss.64.+Okafor.68/);
  // Content taller than its box would be cut off, so equal or smaller height means every line can
  // be read.
  expect(await scorers.evaluate((node) => node.scrollHeight <= node.clientHeight), 'all of it is in sight').toBe(true);
  expect(await marketsAt()).toBe(before);
});

test('from kick-off to the end each score stands beside its team, though the feed names the second first', async ({
  page,
  sandbox,
  open,
}) => {
  const sportsbook = sportsbookOf(sandbox);
  const { home, away, push, eventPath } = feedOf(sandbox, EVENTS.showcase);
  await open(eventPath);
  await expect(boxScore(page)).toHaveAccessibleName(new RegExp(`^${away.name} at ${home.name}, `));
  // Before the start the sides go by their abbreviations, and from kick-off on by their short
  // names.
  await leftToRight(boxScore(page), [away.team!.abbreviation, home.team!.abbreviation]);

  sportsbook.start(EVENTS.showcase, 5);
  sportsbook.setScore(EVENTS.showcase, { away: 13, home: 21 });
  // The feed lists home first with 21, while the label and the layout put away first with 13.
  // Figures matched by position instead of by team would be swapped here.
  await expect(boxScore(page)).toHaveAccessibleName(new RegExp(`^Live: ${away.name} 13, ${home.name} 21\\.`), {
    // The page first loads the event again, within five seconds.
    timeout: 30_000,
  });
  await leftToRight(boxScore(page), [away.shortName, '13', '21', home.shortName]);

  await push({ quarter: 0 }, { points: 21 }, { points: 13 });
  // In quarter 0 the label leaves out the scores, even though the message carries 21 and 13.
  await expect(boxScore(page)).toHaveAccessibleName(`Live: ${away.name}, ${home.name}. Tap to view event.`);

  sportsbook.end(EVENTS.showcase, { away: 17, home: 24 });
  await expect(boxScore(page)).toHaveAccessibleName(`Final: ${away.name} 17, ${home.name} 24. Tap to view event.`);
  await leftToRight(boxScore(page), [away.shortName, '17', '24', home.shortName]);
});

test('a list shows each score in its team’s row, and none before the first period', async ({ page, sandbox, open }) => {
  const { home, away, push, listPath } = feedOf(sandbox, EVENTS.liveBasketball);
  sportsbookOf(sandbox).setScore(EVENTS.liveBasketball, { away: 81, home: 95 });
  await open(listPath);
  const [first, second] = [row(page, away.name), row(page, home.name)];
  // Away stands above home in this list, so 81 has to be higher up than 95.
  expect((await text(first, '81').boundingBox())!.y).toBeLessThan((await text(second, '95').boundingBox())!.y);

  await push({ period: 0 }, { points: 95 }, { points: 81 });
  // A plain string has to equal the whole label, so any score left in it would fail.
  await expect(first).toHaveAccessibleName(away.name);
  await expect(second).toHaveAccessibleName(home.name);
});

test('a list’s event header shows each score on its team’s side', async ({ page, sandbox, open }) => {
  const { home, away, listPath } = feedOf(sandbox, EVENTS.liveBasketball);
  sportsbookOf(sandbox).setScore(EVENTS.liveBasketball, { away: 81, home: 95 });
  await open(listPath);
  await seen(page, 'menuitem', 'Player Props').click();
  const header = page.getByTestId('event-header').getByRole('button', { name: `${away.name} 81, ${home.name} 95` });
  // The label already ties each score to its team. This adds that the eye finds them in the same
  // order, with the scores between the two abbreviations.
  await leftToRight(header, [away.team!.abbreviation, '81', '95', home.team!.abbreviation]);
});
