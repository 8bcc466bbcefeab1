/*
 * Browser tests of the home page: its bar of groups, live prices and scores, quick picks, tabs,
 * failed loads, and what it asks for and subscribes to. They act on the page or change the
 * sandbox's sportsbook and answers, then compare what is shown with the requests, push topics and
 * analytics events that the sandbox recorded. The helpers at the top poll, because the page and
 * the sandbox catch up with each other only after a while. What has to hold for the first load,
 * such as a flag or a route, is set before the page opens, so those tests have no address and call
 * open themselves.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { keepQuickBetAway } from '../support/betslip';
import { LISA, logIn, seen, submitLogin } from '../support/player';
import { pushOf } from '../support/push';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { endSession, setFlag, told } from '../support/steer';
import { desktop, expect, phone, test, testWith } from '../support/test';

const live = linesOf(EVENTS.liveBasketball);
const showcase = linesOf(EVENTS.showcase);

const group = (page: Page, id: string) => page.getByTestId(`event-display-group-${id}`);
const barItem = (page: Page, index: number) => page.getByTestId(`secondary-nav-pressable-${index}`);
/** A press through the splash, or on a bar that is still finding its place, reaches nothing. */
async function pressBarItem(page: Page, index: number): Promise<void> {
  const item = barItem(page, index);
  await expect(item).toBeVisible();
  // The splash must be gone from the page altogether, not just invisible.
  await expect(page.getByTestId('splash')).toHaveCount(0);
  // Clicks again until the item is marked as current. The limit of two seconds keeps a press that
  // missed from using up the whole time for the retries.
  await expect(async () => {
    await item.click();
    await expect(item).toHaveAttribute('aria-current', 'page', { timeout: 2000 });
  }).toPass();
}
/**
 * Limited to the home screen, since another page above it can show the same selection. One
 * selection can also stand in several groups, so callers count the matches or take the first or
 * last.
 */
const prices = (page: Page, selectionId: string) =>
  page.getByTestId('home-screen').getByTestId(priceButtonId(selectionId));

async function requests({ origin }: Sandbox, pathEnd: string) {
  const all = (await (await fetch(`${origin}/sandbox/requests?path=${pathEnd}`)).json()) as {
    path: string;
    headers: Record<string, string>;
  }[];
  // Keeps only paths that end this way, so a count for a tab leaves out the quick picks requested
  // beneath it.
  return all.filter(({ path }) => path.endsWith(pathEnd));
}
/**
 * Gives back a poll that the caller completes with a matcher and awaits. A toBe(0) passes on the
 * first look, so it says something only once the page has had time to ask.
 */
const requestCount = (sandbox: Sandbox, pathEnd: string) =>
  expect.poll(async () => (await requests(sandbox, pathEnd)).length, `requests for ${pathEnd}`);

const topicsOf = (sandbox: Sandbox, eventId: string) =>
  expect.poll(async () => {
    // Takes the topics of all push sessions together. Joined to one string, they give an empty one
    // when nobody subscribes to the event.
    const topics = (await pushOf(sandbox).sessions()).flatMap(({ selections }) => selections);
    // Matches the beginning of an id: '10' finds /10 and also /101, which lets one call cover a
    // whole range of events.
    return topics.filter((topic) => topic.includes(`/${eventId}`)).join(' ');
  }, `topics of event ${eventId}`);

for (const [name, window] of Object.entries({ phone, desktop })) {
  testWith({ window, address: '/' })(
    `on a ${name} the bar jumps to a group that was not drawn yet, and follows the scrolling`,
    async ({ page, sandbox }) => {
      await expect(prices(page, live.spread.home)).toBeVisible();
      // The group must be missing at first, or the jump would only show that the bar can scroll to
      // something already drawn.
      await expect(group(page, 'tennis')).toHaveCount(0);
      await requestCount(sandbox, '/v4/home').toBe(1);

      await pressBarItem(page, 8);
      await expect(group(page, 'tennis').getByRole('heading')).toBeInViewport();
      await expect(barItem(page, 8)).toBeInViewport();
      // The event counts from one, so the item at index 8 is reported as position 9.
      expect(await told(sandbox, 'firebase', 'home_secondary_nav_click')).toMatchObject([
        { button_name: 'Tennis', button_position: 9 },
      ]);

      // The bar follows again once the jump has been still for a moment.
      await expect(async () => {
        // Going to tennis and back makes the page really scroll on every try. Once featured is in
        // the middle, scrolling to it alone would move nothing and the bar would have nothing to
        // follow.
        for (const id of ['tennis', 'featured']) {
          await group(page, id).evaluate((card) => card.scrollIntoView({ block: 'center' }));
        }
        await expect(barItem(page, 0)).toHaveAttribute('aria-current', 'page', { timeout: 500 });
      }).toPass();
    },
  );
}

testWith({ address: '/' })(
  'prices and scores move, rest while the page is covered, and catch up on the way back',
  async ({ page, sandbox }) => {
    const book = sportsbookOf(sandbox);
    const { away, home } = book.event(EVENTS.liveBasketball);
    const score = group(page, 'featured').getByTestId('box-score');
    // Waits for the subscription, so that the changes below reach the page as pushes.
    await topicsOf(sandbox, EVENTS.liveBasketball).toContain(live.spread.away);

    // The line is set from the home side: -4.5 there has to show as +4.5 on the away side.
    book.setLine(live.spread.id, -4.5);
    book.setPrice(live.spread.away, 150);
    book.setScore(EVENTS.liveBasketball, { away: 81, home: 95 });
    await expect(prices(page, live.spread.away)).toHaveText(/\+4\.5.*\+150/);
    await expect(prices(page, live.spread.home)).toContainText('-4.5');
    // \D+ allows no digits between a name and its score, so 81 must belong to the away team and 95
    // to the home team.
    await expect(score).toHaveAccessibleName(new RegExp(`${away.name}\\D+81\\D+${home.name}\\D+95`));

    await page.getByTestId('tab-rewards').click();
    // No topic of an event whose id starts with 10 may remain. The changes that follow are
    // therefore not pushed to the page, which has to fetch them on its return.
    await topicsOf(sandbox, '10').toBe('');
    book.setPrice(live.spread.away, 175);
    book.setScore(EVENTS.liveBasketball, { away: 84, home: 95 });
    await page.getByTestId('tab-home').click();
    await expect(prices(page, live.spread.away)).toContainText('+175');
    await expect(score).toHaveAccessibleName(new RegExp(`${away.name}\\D+84`));
  },
);

testWith({ address: '/' })(
  'a pressed price is marked wherever it shows, at its pushed value, and a second press takes it back',
  async ({ page, sandbox }) => {
    await keepQuickBetAway(page);
    await pressBarItem(page, 3);
    const buttons = prices(page, showcase.moneyline.home);
    // The same selection stands in two groups, which the test needs: it presses one button and
    // looks at the other.
    await expect(buttons).toHaveCount(2);
    sportsbookOf(sandbox).setPrice(showcase.moneyline.home, -333);
    await expect(buttons.last()).toContainText('-333');

    await buttons.last().click();
    await expect(buttons.first()).toHaveAttribute('aria-pressed', 'true');
    await expect(buttons.last()).toHaveAttribute('aria-pressed', 'true');
    const [added] = await told(sandbox, 'firebase', 'add_to_betslip');
    // The bet must be added at the pushed -333, not at the price the page was loaded with.
    expect(added).toMatchObject({ properties: { context: { section: 'home' }, selection: { price: -333 } } });

    await buttons.first().click();
    await expect(buttons.last()).toHaveAttribute('aria-pressed', 'false');
    await told(sandbox, 'firebase', 'remove_from_betslip');
  },
);

testWith({ window: desktop, address: '/' })(
  'a quick pick adds the legs that are missing, and a second press takes all of them out',
  async ({ page }) => {
    await pressBarItem(page, 2);
    const leg = prices(page, showcase.moneyline.home).first();
    const otherLeg = prices(page, showcase.total.over).first();
    const pick = page.getByRole('button', { name: /Statement Win.*odds at/ }).first();
    // With one leg in the betslip the pick is incomplete and must not look pressed. Pressing it
    // may then only add the other leg. If it toggled each of them, this leg would go out again.
    await leg.click();
    await expect(pick).toHaveAttribute('aria-pressed', 'false');

    await pick.click();
    for (const button of [pick, leg, otherLeg]) await expect(button).toHaveAttribute('aria-pressed', 'true');
    await pick.click();
    for (const button of [pick, leg, otherLeg]) await expect(button).toHaveAttribute('aria-pressed', 'false');
  },
);

testWith({ movesTime: true, address: '/', expectedErrors: [/404/] })(
  'quick picks stay when a refresh fails, and those that are withdrawn close in their places until the next one',
  async ({ page, sandbox, advance }) => {
    await pressBarItem(page, 2);
    const pick = page.getByTestId('quick-pick-aviators-statement-win').first();
    await expect(pick).toBeEnabled();
    const rule = sandbox.operator.controls.add({ path: '/homepage/quick-picks', status: 404 });
    await seen(page, 'button', 'Refresh').click();
    // The first load and the failed refresh make two.
    await requestCount(sandbox, '/homepage/quick-picks').toBe(2);
    // The button is enabled again once the refresh is over. Looking at the pick before that could
    // pass without the failure having had its effect.
    await expect(seen(page, 'button', 'Refresh')).toBeEnabled();
    await expect(pick).toBeEnabled();

    sandbox.operator.controls.remove(rule);
    // An empty list with status 200 is a valid answer that withdraws all picks, unlike the 404
    // before, which must change nothing.
    sandbox.operator.controls.add({ path: '/homepage/quick-picks', status: 200, body: [] });
    // In one go, since the page may still be scrolling.
    const toNextGroup = () =>
      pick.evaluate((button) => {
        const next = document.querySelector('[data-testid=event-display-group-pro-football]')!;
        return next.getBoundingClientRect().y - button.getBoundingClientRect().y;
      });
    // The measuring needs this group in the page, since it reads the position without checking for
    // null.
    await expect(group(page, 'pro-football')).toBeVisible();
    const before = await toNextGroup();
    // One second more than the minute after which the picks are asked for again.
    await advance(61_000);
    await expect(pick).toBeDisabled();
    // Measured between two elements, the distance doesn't depend on scrolling. If it is unchanged,
    // the closed picks have kept their height.
    expect(await toNextGroup()).toBe(before);
    await seen(page, 'button', 'Refresh').click();
    await expect(pick).toBeHidden();
  },
);

testWith({ movesTime: true })(
  'with tabs, a press loads that tab, whose picks are asked for again after a minute',
  async ({ page, sandbox, open, advance }) => {
    await setFlag(sandbox, 'ff_homePageV5', true);
    await open('/');
    await expect(group(page, 'featured')).toBeVisible();
    await pressBarItem(page, 1);
    await expect(group(page, 'pro-football')).toBeVisible();
    await expect(group(page, 'featured')).toHaveCount(0);
    await expect(page.getByTestId('quick-pick-carousel')).toHaveCount(1);
    await requestCount(sandbox, '/v5/home/tabs/americanfootball').toBe(1);
    // The first picks come with the tab itself. This also counts requests for the tab's own picks,
    // since those paths end the same way.
    await requestCount(sandbox, '/quick-picks').toBe(0);
    await requestCount(sandbox, '/v4/home').toBe(0);

    await advance(61_000);
    await requestCount(sandbox, '/v5/home/tabs/americanfootball/quick-picks').toBeGreaterThan(0);
  },
);

test('a block that this version can’t draw doesn’t take the quick picks’ place', async ({ page, sandbox, open }) => {
  await setFlag(sandbox, 'ff_homePageV5', true);
  // The expression ends at tabs, so requests for a single tab pass unchanged. The sandbox's real
  // answer is kept, with an unknown block put before its groups.
  await page.route(/\/v5\/home\/tabs$/, async (route) => {
    const response = await route.fetch();
    const body = await response.json();
    const unknown = { type: 'NEWER', collectionId: 'newer', events: [] };
    await route.fulfill({ response, json: { ...body, eventDisplayGroups: [unknown, ...body.eventDisplayGroups] } });
  });
  await open('/');
  await expect(group(page, 'featured')).toBeVisible();
  await expect(page.getByTestId('quick-pick-carousel')).toBeVisible();
});

testWith({ expectedErrors: [/401/] })('the next player gets a page of their own', async ({ page, sandbox, open }) => {
  // Requests without a playerid header drop out, so a visitor who isn't logged in adds nothing to
  // the list.
  const players = async () => (await requests(sandbox, '/v4/home')).flatMap(({ headers }) => headers.playerid ?? []);
  await setFlag(sandbox, 'ff_sportsbookPersonalization', true);
  await open('/');
  await expect(group(page, 'featured')).toBeVisible();
  // The page has been loaded by now, so the empty list means that it was asked for without a
  // player.
  expect(await players()).toEqual([]);

  await logIn(page);
  await expect.poll(players).toHaveLength(1);
  await endSession(sandbox);
  await seen(page, 'button', 'Log back in').click();
  await submitLogin(page, LISA);
  // The set counts players, not requests: however often each one loads the page, two different ids
  // are needed.
  await expect.poll(async () => new Set(await players()).size).toBe(2);
  await expect(group(page, 'featured')).toBeVisible();
});

testWith({ expectedErrors: [/404|Malformed/] })(
  'a page, a refresh and a group’s tab that fail each say so, and the next try works',
  async ({ page, sandbox, open }) => {
    const { controls } = sandbox.operator;
    // Takes away all rules at once, so every failure set up so far ends together.
    const mend = () => fetch(`${sandbox.origin}/sandbox/rules`, { method: 'DELETE' });
    // Succeeds as a request but carries text where a list belongs, so the page has to notice the
    // malformed body itself.
    controls.add({ path: '/v4/home', status: 200, body: { eventDisplayGroups: 'none' } });
    await open('/');
    await expect(page.getByRole('alert')).toContainText('Something Went Wrong');
    await mend();
    await seen(page, 'button', 'Try Again').click();
    await expect(group(page, 'featured')).toBeVisible();

    // This one rule makes both the refresh and the group's tab below fail. The groups loaded
    // earlier have to stay, or there would be no tab to press.
    controls.add({ path: '/v4/home', status: 404 });
    await seen(page, 'button', 'Refresh').click();
    await expect(page.getByText('We couldn’t refresh these events.')).toBeVisible();
    await pressBarItem(page, 3);
    const league = group(page, 'pro-football');
    await league.getByText('Live', { exact: true }).click();
    await expect(league.getByRole('alert')).toContainText('could not be loaded');

    await mend();
    await league.getByRole('button', { name: 'Try Again' }).click();
    await expect(league.getByTestId(`home-event-${EVENTS.liveFootball}`)).toBeVisible();
    await expect(league.getByTestId('event-display-group-live')).toBeVisible();
    await seen(page, 'button', 'Refresh').click();
    await expect(page.getByText('We couldn’t refresh these events.')).toBeHidden();
  },
);

testWith({ address: '/' })(
  'matches that leave the board close in their places until the player refreshes the page',
  async ({ page, sandbox }) => {
    const [above, featured] = [linesOf(EVENTS.liveFootball).moneyline.home, live.moneyline.home];
    const below = prices(page, linesOf(EVENTS.liveHockey).moneyline.home).first();
    await expect(below).toBeVisible();
    // Measured before anything leaves, as a match that is taken out above would pull this one up.
    const before = await below.boundingBox();
    // One match ends and the other is hidden. Both ways of leaving must close the prices without
    // removing them.
    sportsbookOf(sandbox).end(EVENTS.liveBasketball);
    sportsbookOf(sandbox).hide(EVENTS.liveFootball);
    for (const id of [above, featured]) await expect(prices(page, id).first()).toBeDisabled();
    // Compares position and size, after both closures have shown, so a shift by even one pixel
    // fails.
    expect(await below.boundingBox()).toEqual(before);
    await seen(page, 'button', 'Refresh').click();
    await expect(prices(page, above)).toHaveCount(0);
  },
);

test('a link to a deeper page subscribes to nothing of the home page under it', async ({ page, sandbox, open }) => {
  await open('/sport/icehockey');
  await expect(page.getByTestId('tab-home')).toBeVisible();
  await expect.poll(async () => (await pushOf(sandbox).sessions()).length).toBeGreaterThan(0);
  // The check for no topics would pass at once on a page that is still starting. An open push
  // session and a quiet network make its empty result count.
  await page.waitForLoadState('networkidle');
  await topicsOf(sandbox, EVENTS.liveBasketball).toBe('');
  await page.getByTestId('tab-home').click();
  // Once the home page is in front the same topic does turn up, which shows that the check before
  // was looking for the right thing.
  await topicsOf(sandbox, EVENTS.liveBasketball).toContain(live.spread.away);
});

testWith({ address: '/sport/basketball' })(
  'the home page under a linked page loads only when the player goes back to it',
  async ({ page, sandbox }) => {
    // Not limited to the home screen, because here the linked page shows the price.
    await expect(page.getByTestId(priceButtonId(live.moneyline.home)).first()).toBeVisible();
    expect(await requests(sandbox, '/v4/home')).toEqual([]);
    await seen(page, 'button', 'Back').click();
    await expect(prices(page, live.moneyline.home).first()).toBeVisible();
  },
);

test('the bets on the next play stand before any stream has opened, so nothing below them moves', async ({
  page,
  open,
}) => {
  // Catches every socket, whatever its address. A routed socket isn't connected to the server
  // unless its handler does so, and this one does nothing, so no message ever comes. It has to be
  // set before the page opens.
  await page.routeWebSocket(/./, () => {});
  await open('/');
  await expect(group(page, 'featured').getByText('Which team scores next?')).toBeVisible();
});
