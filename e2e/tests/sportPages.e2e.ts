/*
 * Playwright tests that drive the sport, all-sports, live, boosts and quick-picks pages in a
 * browser, against a sandbox operator that answers the requests and records them. A test that
 * needs a failing or held answer adds the rule before the action that sends the request, then
 * checks what the page shows. Several tests also compare the recorded requests exactly, so a
 * superfluous request fails them as surely as a wrong screen. Prices and match states are changed
 * through the same sandbox, which the helpers at the top address by event and line.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { heading, seen } from '../support/player';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { told } from '../support/steer';
import { desktop, expect, test, testWith } from '../support/test';

/**
 * Only visible matches count, so a hidden copy of the button cannot make the locator ambiguous.
 * For the same reason toBeHidden passes when the button is gone as well as when it is merely
 * hidden.
 */
const price = (page: Page, selectionId: string) => page.getByTestId(priceButtonId(selectionId)).locator('visible=true');
const moneyline = (page: Page, eventId: string) => price(page, linesOf(eventId).moneyline.home);
/**
 * Tabs and filters alike have the role menuitem on these pages, so this one helper finds both.
 */
const tab = (page: Page, name: string | RegExp) => seen(page, 'menuitem', name);
/** Of the pages' own service: the banners are another one's. */
const requested = (sandbox: Sandbox, part: string) =>
  sandbox.operator.requests
    .list(part)
    .flatMap(({ path, query }) => (path.includes('/sb/') ? path.split('/sb/')[1] + query : []));

testWith({ window: desktop })(
  'a sport page keeps its list while the next tab loads, and changes its odds format without a request',
  async ({ page, open, sandbox }) => {
    const { controls } = sandbox.operator;
    // An American price of +150 wins 150 on a stake of 100, which in decimal odds is 1 + 150/100 =
    // 2.50. Both forms are expected below. The price is set before the page opens, so the first
    // load can already bring it.
    sportsbookOf(sandbox).setPrice(linesOf(EVENTS.liveBasketball).moneyline.home, 150);
    const button = moneyline(page, EVENTS.liveBasketball);
    await open('/sport/basketball');
    await expect(button).toContainText('+150');

    await page.getByText('Odds Settings').click();
    await seen(page, 'radio', /Decimal/).click();
    await page.keyboard.press('Escape');
    await expect(button).toContainText('2.50');
    // The test did not set this price, so only its shape is checked: a digit, a point and two
    // digits at the end.
    await expect(price(page, linesOf(EVENTS.liveBasketball).total.over)).toContainText(/\d\.\d\d$/);
    // requested() cuts off everything up to /sb/, which leaves paths such as
    // v4/sports/basketball/tabs. The single entry is the first load; a change of format that
    // fetched the list again would add a second.
    expect(requested(sandbox, '/v4/sports/basketball')).toEqual(['v4/sports/basketball/tabs']);

    // The answer is held back until the rule is removed, which gives the test a stretch of time in
    // which the old list has to stay.
    const held = controls.add({ path: '/tabs/player-props', hold: true });
    await page.getByTestId('sport-tab-1').click();
    await expect
      .poll(() => requested(sandbox, '/v4/sports/basketball/tabs/'))
      .toEqual(['v4/sports/basketball/tabs/player-props']);
    // The poll above has already seen the request, so this check runs while the answer is held and
    // not before the click took effect.
    await expect(button).toBeVisible();
    // Releasing the answer lets the new tab replace the list, and with it the moneyline.
    controls.remove(held);
    await expect(button).toBeHidden();

    await tab(page, 'Rebounds').click();
    await expect(page.getByTestId(/^MarketButton_.*reb/).first()).toBeVisible();
    // The second tab has to survive a reload, so the same check is made again on a fresh page.
    await page.reload();
    await expect(page.getByTestId(/^MarketButton_.*reb/).first()).toBeVisible();
  },
);

testWith({ address: '/sport/basketball' })(
  'the filter narrows the list, and the switcher leads to a competition on its own first tab',
  async ({ page, sandbox }) => {
    await expect(moneyline(page, EVENTS.liveBasketball)).toBeVisible();
    await tab(page, 'Later').click();
    // The later event is awaited first, so the live one is found missing from a filled list and
    // not from one that is still empty.
    await expect(moneyline(page, EVENTS.in25Hours)).toBeAttached();
    await expect(moneyline(page, EVENTS.liveBasketball)).toBeHidden();

    // Another tab is opened before the switch. If the competition took it over, the moneyline
    // would not show and the request would name the tab after /tabs.
    await tab(page, 'Player Props').click();
    await expect(tab(page, 'Rebounds')).toBeVisible();
    const { league } = sportsbookOf(sandbox).event(EVENTS.liveBasketball);
    await seen(page, 'button', /basketball dropdown/i).click();
    await page.getByRole('dialog').getByRole('button', { name: league.name }).click();
    await expect(moneyline(page, EVENTS.liveBasketball)).toBeVisible();
    expect(requested(sandbox, '/competitions/')).toEqual([`v4/sports/basketball/competitions/${league.id}/tabs`]);
  },
);

testWith({ expectedErrors: [/(status of|HTTP) 400/] })(
  'a page, a tab and a refresh that fail say so, and the next try works',
  async ({ page, open, sandbox }) => {
    const { controls } = sandbox.operator;
    // With times: 1 the rule is used up by one answer, so the next try succeeds without any
    // clean-up. It also catches requests below this path, which is how it fails the Player Props
    // tab further down. Each call must come right before the action that is meant to fail.
    const failNext = () => controls.add({ path: '/v4/sports/basketball/tabs', status: 400, times: 1 });
    failNext();
    await open('/sport/basketball');
    await seen(page, 'button', 'Try Again').click();
    await expect(moneyline(page, EVENTS.liveBasketball)).toBeVisible();

    failNext();
    await seen(page, 'button', 'Refresh').click();
    await expect(page.getByText('We couldn’t refresh this page.')).toBeVisible();
    // A failed refresh leaves the old list in place, whereas a failed tab, below, shows an error
    // heading.
    await expect(moneyline(page, EVENTS.liveBasketball)).toBeVisible();

    failNext();
    await tab(page, 'Player Props').click();
    await expect(heading(page, 'Something Went Wrong')).toBeVisible();
    await seen(page, 'button', 'Try Again').click();
    await expect(tab(page, 'Rebounds')).toBeVisible();
  },
);

testWith({ expectedErrors: [/(status of|HTTP) 400/] })(
  'a linked second tab that fails is requested once',
  async ({ page, open, sandbox }) => {
    // Without a limit on its uses this rule fails each matching request until it is removed, so an
    // automatic repeat would fail too and show up in the count at the end.
    const rule = sandbox.operator.controls.add({ path: '/tabs/player-props/', status: 400 });
    await open('/sport/basketball?tab=player-props&secondaryTab=rebounds');
    await expect(heading(page, 'Something Went Wrong')).toBeVisible();
    sandbox.operator.controls.remove(rule);
    await seen(page, 'button', 'Try Again').click();
    await expect(page.getByTestId(/^MarketButton_.*reb/).first()).toBeVisible();
    // One request that failed and one from Try Again make two. The slash at the end of the path
    // limits the count to second tabs.
    expect(requested(sandbox, '/tabs/player-props/')).toHaveLength(2);
  },
);

// Each row becomes a test of its own. %2F decodes to a slash, so the second address carries the
// competition id ../.. and still has to end at its own not-found title.
for (const [address, title] of [
  ['/sport/quoits', 'Sport Not Found'],
  ['/sport/basketball?competitionId=..%2F..', 'Competition Not Found'],
  ['/all-sports/collection?sportId=football&collectionName=Atlantis', 'Collection Not Found'],
] as const) {
  testWith({ address, expectedErrors: [/(status of|HTTP) 404/] })(`${title} has a way on`, async ({ page }) => {
    await expect(heading(page, title)).toBeVisible();
    await seen(page, 'button', 'Browse All Sports').click();
    await expect(page.getByTestId('all-sports-list')).toBeVisible();
  });
}

testWith({ address: '/all-sports' })('a collection lists only its own competitions', async ({ page }) => {
  await seen(page, 'button', /Soccer/).click();
  await seen(page, 'button', /Spain/).click();
  await expect(seen(page, 'button', /^Collapse .*Dorada/)).toBeVisible();
  // The name matches open and closed competitions alike, so a foreign one would be counted even if
  // it were collapsed.
  await expect(page.getByTestId('collection-screen').getByRole('button', { name: /^(Collapse|Expand) / })).toHaveCount(
    1,
  );
});

test('a tournament has its tracker', async ({ page, open, sandbox }) => {
  await open(`/sport/golf?competitionId=${sportsbookOf(sandbox).event(EVENTS.golf).league.id}`);
  // A label and its number stand in neighbouring elements, whose text is joined without a space:
  // Field156 entries would match, for example.
  await expect(page.getByTestId('tournament-tracker')).toContainText(/Field\d+ entries/);
});

testWith({ address: '/', movesTime: true })(
  'the live page shows one sport by its tab, and follows matches that start and end',
  async ({ page, sandbox, advance }) => {
    const book = sportsbookOf(sandbox);
    await page.getByTestId('tab-live').click();
    // Looking inside the live screen keeps out buttons for the same event elsewhere in the
    // document.
    const live = (eventId: string) =>
      page.getByTestId('live-screen').getByTestId(priceButtonId(linesOf(eventId).moneyline.home));
    await expect(live(EVENTS.liveFootball)).toBeVisible();
    await page.getByTestId('live-screen').getByRole('menuitem', { name: 'Basketball' }).click();
    await expect(live(EVENTS.liveFootball)).toBeHidden();
    await expect(live(EVENTS.liveBasketball)).toBeVisible();

    // One match ends and another starts before time moves on, so the 61 seconds below cover both
    // changes.
    book.end(EVENTS.liveBasketball);
    book.start(EVENTS.in23Hours);
    await advance(61_000);
    await expect(live(EVENTS.in23Hours)).toBeAttached();
    await page.getByTestId('live-screen').getByRole('menuitem', { name: 'All Live' }).click();
    await expect(live(EVENTS.liveFootball)).toBeVisible();
    // The football match is awaited first, which shows that the full list is back; the ended match
    // must not return with it.
    await expect(live(EVENTS.liveBasketball)).toBeHidden();
    // An entry may have no data. JSON.stringify(undefined) gives undefined, on which includes
    // would throw, hence the empty object.
    const views = () =>
      sandbox.operator.recorder.list().filter(({ data }) => JSON.stringify(data ?? {}).includes('tab_demand'));
    await expect.poll(() => JSON.stringify(views())).toContain('"primary_tab":"basketball"');
  },
);

testWith({ address: '/boosts', expectedErrors: [/(status of|HTTP) 400/] })(
  'boosts are narrowed by competition without a request, and by a filter with one',
  async ({ page, sandbox }) => {
    const competitions = page.getByRole('button', { name: /^Collapse / });
    // The second match being there means that at least two competitions are listed, without which
    // narrowing to one would prove nothing.
    await expect(competitions.nth(1)).toBeAttached();
    await page.getByTestId('boosts-tab-1').click();
    await expect(competitions).toHaveCount(1);
    await page.getByTestId('boosts-tab-0').click();

    sandbox.operator.controls.add({ path: '/v4/boosts/baseball', status: 400, times: 1 });
    await tab(page, 'Baseball').click();
    await expect(heading(page, 'Something Went Wrong')).toBeVisible();
    await expect(competitions).toHaveCount(0);
    // The competition tabs were clicked before this point and left no trace here: the two entries
    // are the first load and the filter.
    expect(requested(sandbox, '/v4/boosts')).toEqual(['v4/boosts', 'v4/boosts/baseball']);
    await seen(page, 'button', 'Try Again').click();
    await expect(competitions).toHaveCount(1);
    await page.getByTestId('boosts-tab-1').click();
    await tab(page, 'Baseball').click();
    await expect(page.getByText('No Boosts Here')).toBeVisible();
  },
);

test('the hub joins its tab and filter in one request, and a pick goes into the betslip', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/quickpickshub');
  await tab(page, 'Basketball').click();
  // The first load and the sport tab make two requests.
  await expect.poll(() => requested(sandbox, 'parlay-hub')).toHaveLength(2);
  // The hub must have finished loading before the next filter is chosen, so that the last request
  // is the one that joins both choices.
  await expect(seen(page, 'button', 'Refresh')).not.toHaveAttribute('aria-busy', 'true');
  await tab(page, 'Parlays').click();
  await expect
    .poll(() => requested(sandbox, 'parlay-hub').at(-1))
    .toMatch(/quick-picks\??sport=basketball&kind=parlay$/);
  await expect(page.getByRole('img', { name: 'Same game parlay' })).toHaveCount(0);
  const button = page.getByRole('button', { name: /Bet Wins/ }).first();
  await button.click();
  await expect(button).toHaveAttribute('aria-pressed', 'true');
  // The report has to name the page from which the pick was added.
  expect(JSON.stringify(await told(sandbox, 'fullstory', 'add_to_betslip'))).toContain('quickpickshub');
});
