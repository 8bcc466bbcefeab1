/*
 * Checks how lists of matches take up changes that are pushed, refetched or asked for with the
 * refresh button. The sandbox's sportsbook changes scores, prices and the state of a match, and
 * the helpers read the result from the list that is visible. One test cuts the sockets to tell
 * pushed values from fetched ones, others move the clock to trigger the list's own requests. Where
 * a press on a price follows, the reported selection must agree with what the button showed.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { seen } from '../support/player';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { told } from '../support/steer';
import { expect, test, testWith } from '../support/test';

const MATCH = EVENTS.liveBasketball;
const { moneyline, spread } = linesOf(MATCH);

const list = (page: Page) => page.getByTestId('competition-list').locator('visible=true');
const price = (page: Page, selectionId: string) => list(page).getByTestId(priceButtonId(selectionId));
/**
 * The match is exact, so that 91 isn't found inside a longer number.
 */
const score = (page: Page, points: number) => list(page).getByText(String(points), { exact: true });
const added = (sandbox: Sandbox) => told(sandbox, 'firebase', 'add_to_betslip');

/** Sockets that look open and carry nothing, as in a tunnel. Those opened after `restore` work. */
async function breakableSockets(page: Page) {
  let breaks = 0;
  let isBroken = false;
  await page.routeWebSocket(/./, (socket) => {
    const server = socket.connectToServer();
    // Each socket remembers how many cuts came before it. One opened at 0 stays dead after the
    // first cut, even once restored, since 0 no longer equals 1. One opened during the cut has 1
    // and works after `restore`.
    const openedAfter = breaks;
    const works = () => !isBroken && openedAfter === breaks;
    // Messages are dropped, not queued, and the socket isn't closed, so the app gets no close
    // event to react to.
    socket.onMessage((message) => works() && server.send(message));
    server.onMessage((message) => works() && socket.send(message));
  });
  return {
    cut() {
      breaks += 1;
      isBroken = true;
    },
    restore: () => void (isBroken = false),
  };
}

test('a refetch beats a dead socket and keeps the scores, and the list then catches up by itself', async ({
  page,
  sandbox,
  open,
}) => {
  const book = sportsbookOf(sandbox);
  // Must come before the app opens, because sockets that already exist aren't routed.
  const sockets = await breakableSockets(page);
  await open('/sport/basketball');
  await expect(price(page, moneyline.home)).toBeVisible();
  book.setScore(MATCH, { home: 91, away: 88 });
  book.setPrice(moneyline.home, 120);
  // Shows that pushes arrive while the sockets work. Without this, the later silence would prove
  // nothing.
  await expect(price(page, moneyline.home)).toContainText('+120');
  await expect(score(page, 91)).toBeVisible();

  sockets.cut();
  // Set after the cut, so +150 can reach the list by the refetch alone.
  book.setPrice(moneyline.home, 150);
  await seen(page, 'button', 'Refresh').click();
  await expect(price(page, moneyline.home)).toContainText('+150');
  await expect(score(page, 91)).toBeVisible();

  book.setScore(MATCH, { home: 93, away: 88 });
  // The line is given from the home side: -7.5 here reads +7.5 on the away button. The button's
  // text joins line and price, hence `+7.5+135` below.
  book.setLine(spread.id, -7.5);
  book.setPrice(spread.away, 135);
  await expect(price(page, moneyline.home)).toContainText('+150');
  sockets.restore();
  // The missed ping is noticed within 15 s, and an attempt made in the gap may take 10 s more to fail.
  await expect(price(page, spread.away)).toHaveText('+7.5+135', { timeout: 60_000 });
  await expect(score(page, 93)).toBeVisible({ timeout: 60_000 });

  await price(page, spread.away).click();
  // The selection carries the line and price that came after the sockets recovered, not those of
  // the first load.
  expect(await added(sandbox)).toMatchObject([{ properties: { selection: { line: 7.5, price: 135 } } }]);
});

testWith({ movesTime: true })(
  'matches that end and begin move no price until the player refreshes the list',
  async ({ page, sandbox, open, advance }) => {
    await open('/inplay');
    await expect(price(page, moneyline.home)).toBeVisible();
    await advance(5000);
    // A price further down serves as a mark: if anything above it grew, shrank or was inserted,
    // its position would change.
    const below = list(page).getByTestId(priceButtonId(linesOf(EVENTS.liveBaseball).moneyline.home));
    const { y } = (await below.boundingBox())!;
    const book = sportsbookOf(sandbox);
    book.end(MATCH);
    // Of the list's first league, whose card has another one's below it.
    book.start(EVENTS.showcase);
    // The ended match keeps its row, with prices that can't be pressed.
    await expect(price(page, moneyline.home)).toBeDisabled();
    const footer = list(page).locator(`[data-list-item^="ef-${MATCH}"]`);
    await expect(footer).toHaveText('Final');
    // The wait is set up before the clock moves, so that the request falling into this minute
    // isn't missed.
    const asked = page.waitForResponse(/live\/tabs/);
    await advance(60_000);
    await asked;
    await expect(below).toBeVisible();
    await expect(footer).toHaveText('Final');
    // The list has fetched again by now, yet the mark stands on exactly the same pixel.
    expect((await below.boundingBox())!.y).toBe(y);
    const begun = price(page, linesOf(EVENTS.showcase).moneyline.home);
    // Each attempt scrolls 400 pixels further until the begun match comes into view. The short
    // timeout inside lets the next scroll follow soon.
    await expect(async () => {
      await list(page).evaluate((element) => element.scrollBy(0, 400));
      await expect(begun).toBeInViewport({ timeout: 300 });
    }).toPass();

    await list(page).evaluate((element) => element.scrollTo(0, 0));
    await seen(page, 'button', 'Refresh').click();
    await expect(price(page, moneyline.home)).toBeHidden();
  },
);

testWith({ movesTime: true })(
  'a match that begins can still be bet on where it was listed as a coming one',
  async ({ page, sandbox, open, advance }) => {
    await open('/sport/americanfootball');
    await seen(page, 'menuitem', 'Next 24 Hours').click();
    // Renamed because `moneyline` already stands for the basketball match.
    const { moneyline: coming } = linesOf(EVENTS.showcase);
    await expect(price(page, coming.home)).toBeVisible();
    await advance(5000);
    sportsbookOf(sandbox).start(EVENTS.showcase);
    const asked = page.waitForResponse(/americanfootball\/tabs/);
    await advance(120_000);
    await asked;
    await expect(list(page).locator(`[data-list-item^="ef-${EVENTS.showcase}"]`)).toContainText('Live');
    await expect(price(page, coming.home)).toBeEnabled();
  },
);

test('an event’s page names its competition while it loads', async ({ page, sandbox, open }) => {
  await open('/sport/basketball');
  await expect(price(page, moneyline.home)).toBeVisible();
  // Added after the list has loaded and before the press. The event's own request stays
  // unanswered, so the competition's name has to come from what the app already had.
  sandbox.operator.controls.add({ path: `/v4/events/${MATCH}`, hold: true });
  await list(page).locator(`[data-list-item^="ef-${MATCH}"]`).getByRole('link').click();
  await expect(list(page)).toBeHidden();
  await expect(page.getByText(sportsbookOf(sandbox).event(MATCH).league.name).locator('visible=true')).toBeVisible();
});

test('a streaming group in a list follows its topic, and a press takes the pushed price', async ({
  page,
  sandbox,
  open,
}) => {
  // The sandbox has such groups only on the home page and an event's, so one is moved into the list.
  await page.route('**/v4/sports/americanfootball/tabs', async (route) => {
    const body = await (await route.fetch()).json();
    // The event is fetched with the intercepted request and only the address exchanged, so
    // everything else about the request stays the same.
    const url = route.request().url().replace('sports/americanfootball/tabs', `events/${EVENTS.liveFootball}`);
    const { event } = await (await route.fetch({ url })).json();
    // With the other groups gone, the first price button belongs to a group that has a topic.
    event.keyMarketGroups = event.keyMarketGroups.filter((group: { streamingTopic?: string }) => group.streamingTopic);
    await route.fulfill({ json: { ...body, competitions: [{ ...body.competitions[0], events: [event] }] } });
  });
  await open('/sport/americanfootball');
  const button = list(page).locator('[data-outcome]:not([data-testid^=banner-price])').first();
  // The outcome's id is read from the button itself, so the pushed price is sure to concern the
  // one under test.
  sportsbookOf(sandbox).setPrice((await button.getAttribute('data-outcome'))!, 777);
  await expect(button).toContainText('+777');
  await button.click();
  await expect(button).toHaveAttribute('aria-pressed', 'true');
  expect(await added(sandbox)).toMatchObject([{ properties: { selection: { price: 777 } } }]);
});
