/*
 * Checks the page of one event against a sandbox whose prices, lines and markets are changed while
 * the page is open. Most checks compare the page with what the sandbox pushes or with the number
 * of times the event was loaded, which `loads` reads from the request log. Where pushes matter
 * from the start, `untilSubscribed` comes first, since a change made before the page listens could
 * be missed. Tests about something that must not happen move the time forward and pass a request
 * through before they count.
 */
import type { Locator, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { keepQuickBetAway } from '../support/betslip';
import { heading, seen } from '../support/player';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { told } from '../support/steer';
import { desktop, expect, phone, testWith } from '../support/test';

const { showcase, liveFootball } = EVENTS;
const { spread } = linesOf(showcase);
const eventPath = (id: string) => `/sport/americanfootball/event/${id}`;
const loads = (sandbox: Sandbox, id: string) => sandbox.operator.requests.list(`/v4/events/${id}`).length;
/** A covered page stays in the document, with six-packs and box scores of its own. */
const screen = (page: Page) => page.getByTestId('event-screen');
const sixPack = (page: Page) => screen(page).getByTestId('market-template-sixpack').first();
/**
 * The slider shares its selection ids with the six-pack, so prices are looked up within one or the
 * other.
 */
const slider = (page: Page) => page.getByTestId(`Event_${showcase}_${spread.id}`);
const price = (within: Locator, selectionId: string) => within.getByTestId(priceButtonId(selectionId));
const isLit = (button: Locator, lit: boolean) => expect(button).toHaveAttribute('aria-pressed', String(lit));

const onShowcase = testWith({ address: eventPath(showcase) });

/** Once a pushed price shows, the page's subscriptions stand. */
async function untilSubscribed(page: Page, sandbox: Sandbox, eventId: string) {
  const { home } = linesOf(eventId).moneyline;
  await expect(price(sixPack(page), home)).toBeVisible();
  // An unmistakable price: once it shows, it can have come from this call alone and not from the
  // first load.
  sportsbookOf(sandbox).setPrice(home, 777);
  await expect(price(sixPack(page), home)).toContainText('+777');
}

onShowcase('an alternative line is taken, replaced and given back', async ({ page, sandbox }) => {
  const away = price(slider(page), spread.away);
  const ordinaryAway = price(sixPack(page), spread.away);
  // Presses the keys in turn, then waits until the away side shows the line. From +2.5, two
  // presses of ArrowLeft pass +3.5 and end at +4.5. Without keys it just checks where the slider
  // stands.
  const slideTo = async (line: string, ...keys: string[]) => {
    for (const key of keys) await slider(page).getByRole('slider').press(key);
    await expect(away).toContainText(line);
  };

  await keepQuickBetAway(page);
  await slideTo('+3.5');
  await slideTo('+2.5', 'ArrowRight');
  await expect(price(slider(page), spread.home)).toContainText('-2.5');
  await away.click();
  await isLit(away, true);
  // The six-pack offers the main line of +3.5, so it stays unlit while +2.5 is in the betslip,
  // although the selection id is the same.
  await isLit(ordinaryAway, false);
  // The away side's own main line, with the price of the line that was pressed.
  const ids = { eventId: showcase, marketId: spread.id, selectionId: spread.away };
  const { american } = sandbox.operator.world.catalogue.offerOf(ids, 2.5)!.price;
  expect(await told(sandbox, 'fullstory', 'add_to_betslip')).toMatchObject([
    { properties: { selection: { selection_id: spread.away, line: 3.5, price: american } } },
  ]);

  await slideTo('+4.5', 'ArrowLeft', 'ArrowLeft');
  // The betslip holds +2.5, and a button is lit for its own line only. Pressing at +4.5 then
  // replaces that bet, so back at +2.5 nothing is lit.
  await isLit(away, false);
  await away.click();
  await isLit(away, true);
  await slideTo('+2.5', 'ArrowRight', 'ArrowRight');
  await isLit(away, false);

  // The main line's button first takes the other line off, and only then adds its own.
  await slideTo('+3.5', 'ArrowLeft');
  await away.click();
  await isLit(away, false);
  // The betslip held +4.5 until the press on the main line. Going back there shows that the bet is
  // really gone and not merely out of sight.
  await slideTo('+4.5', 'ArrowLeft');
  await isLit(away, false);
  await slideTo('+3.5', 'ArrowRight');
  await away.click();
  await isLit(away, true);
  await isLit(ordinaryAway, true);
});

onShowcase('a slider follows its market, and keeps its size while it is suspended', async ({ page, sandbox }) => {
  const sportsbook = sportsbookOf(sandbox);
  const home = price(slider(page), spread.home);
  await expect(home).toContainText('-3.5');
  sportsbook.setLine(spread.id, -6.5);
  await expect(home).toContainText('-6.5');
  sportsbook.setPrice(spread.home, 140);
  await expect(home).toContainText('+140');
  await home.click();
  // The slider stands on the main line here, so its button and that of the six-pack are the same
  // bet and light up together.
  await isLit(price(sixPack(page), spread.home), true);

  const before = await slider(page).boundingBox();
  sportsbook.suspend(spread.id);
  // Both sides must have closed before measuring, or the box could still be that of the open
  // market.
  await expect(slider(page).getByRole('button', { name: /closed selection/ })).toHaveCount(2);
  // The box includes the position, so the slider may neither shrink nor move.
  expect(await slider(page).boundingBox()).toEqual(before);
  sportsbook.release(spread.id);
  await expect(home).toBeEnabled();
});

const withTime = testWith({ movesTime: true });

/** What the page has sent before has arrived as well. */
const passRequest = (page: Page) => page.evaluate(() => fetch('/sandbox/connectivity').then(() => undefined));

withTime(
  'an event that goes live is loaded once more, and gets quick picks',
  async ({ page, sandbox, open, advance }) => {
    await open(eventPath(showcase));
    await untilSubscribed(page, sandbox, showcase);
    const picks = page.getByTestId('event-quick-picks');
    await expect(picks).toHaveCount(0);
    const groups = page.getByTestId('event-market-groups');
    // Measured from the top edge of the window: a negative value means that the part begins above
    // what is visible.
    const topOf = async (part: Locator) => (await part.boundingBox())!.y;
    await groups
      .locator(':scope > *')
      .nth(4)
      .evaluate((group) => group.scrollIntoView());
    // Makes sure that the page really is scrolled down, without which the same check after the
    // start would prove nothing.
    expect(await topOf(groups)).toBeLessThan(0);

    sportsbookOf(sandbox).start(showcase);
    await expect(picks).toBeVisible();
    await expect(picks.getByRole('button', { name: /^Quick Pick, / }).first()).toBeEnabled();
    // Whoever has scrolled down is not thrown back to the top.
    expect(await topOf(groups)).toBeLessThan(0);
    // Gives a surplus load the time to happen. The count of 2 is the opening and the one load for
    // going live.
    await advance(6000);
    await passRequest(page);
    expect(loads(sandbox, showcase)).toBe(2);
    // The picks belong between the six-pack and the slider, and to the first tab: the second one
    // shows none.
    expect((await picks.boundingBox())!.y).toBeGreaterThan((await sixPack(page).boundingBox())!.y);
    expect((await picks.boundingBox())!.y).toBeLessThan((await slider(page).boundingBox())!.y);

    await page.getByTestId('event-tab-1').click();
    await expect(picks).toHaveCount(0);
  },
);

withTime(
  'quick picks that are withdrawn from a live event close in their place',
  async ({ page, sandbox, open, advance }) => {
    await open(eventPath(liveFootball));
    const picks = page.getByTestId('event-quick-picks');
    const pick = picks.getByRole('button', { name: /^Quick Pick, / }).first();
    // The picks must have arrived before the rule below empties the list; otherwise there would be
    // nothing to withdraw.
    await expect(pick).toBeEnabled();
    const { height } = (await picks.boundingBox())!;
    sandbox.operator.controls.add({ path: '/quick-picks', status: 200, body: { quickPicks: [] } });
    await advance(16_000);
    // The empty list closes the pick instead of removing it, and the equal height keeps what lies
    // below from jumping.
    await expect(pick).toBeDisabled();
    expect((await picks.boundingBox())!.height).toBe(height);
  },
);

withTime(
  'a market that is missing after a suspension keeps its place, closed, and opens there again',
  async ({ page, sandbox, open, advance }) => {
    const id = EVENTS.liveBasketball;
    const sportsbook = sportsbookOf(sandbox);
    await open(`/sport/basketball/event/${id}`);
    await untilSubscribed(page, sandbox, id);
    const points = screen(page).locator('[data-market*="-points_"]');
    const market = (await points.first().getAttribute('data-market'))!;
    // Found by the market's id and not by position: `points.first()` would turn to another market
    // as soon as this one is missing.
    const own = screen(page).locator(`[data-market="${market}"]`).first();
    // A later market among the same kind. It would move up if the missing one gave up its place,
    // which is why its box is remembered.
    const next = screen(page).getByTestId((await points.nth(2).getAttribute('data-testid'))!);
    const place = await next.boundingBox();
    // A page that was just opened may still change.
    await advance(3000);

    // Hidden before the event is suspended, so that the loads which follow come without this
    // market.
    sportsbook.hide(market);
    sportsbook.suspend(id);
    await expect(next).toBeDisabled();
    await advance(6000);
    // The opening was the first load, the suspension brings the second, and the release the third.
    await expect.poll(() => loads(sandbox, id)).toBe(2);
    sportsbook.release(id);
    await expect(next).toBeEnabled();
    await advance(6000);
    await expect.poll(() => loads(sandbox, id)).toBe(3);
    await passRequest(page);
    // The event is open again and `next` with it; this market stays closed until it is released
    // itself.
    await expect(own).toBeDisabled();
    expect(await next.boundingBox()).toEqual(place);
    sportsbook.release(market);
    await expect(own).toBeEnabled();
  },
);

withTime('a live event is loaded once, and says so when it ends', async ({ page, sandbox, open, advance }) => {
  await open(eventPath(liveFootball));
  await untilSubscribed(page, sandbox, liveFootball);
  const pick = page.getByTestId('event-quick-picks').getByRole('button', { name: /^Quick Pick, / });
  await expect(pick.first()).toBeEnabled();
  await advance(6000);
  await passRequest(page);
  // An event that was already live when opened has no start to react to, so the opening remains
  // its one load.
  expect(loads(sandbox, liveFootball)).toBe(1);

  sportsbookOf(sandbox).end(liveFootball);
  await expect(page.getByText('This event has ended')).toBeVisible();
  await seen(page, 'button', /^More /).click();
  await expect(page).toHaveURL(/\/sport\/americanfootball\?competitionId=/);
});

const withRefusals = testWith({ expectedErrors: [/status of 4\d\d|HTTP 4\d\d/] });

withRefusals('an event that is removed, or never was, leads home', async ({ page, sandbox, open }) => {
  await open(eventPath(showcase));
  await untilSubscribed(page, sandbox, showcase);
  sportsbookOf(sandbox).remove(showcase);
  await expect(page.getByText('Event not available')).toBeVisible({ timeout: 15_000 });

  // An id the sandbox does not know must end in the same message as an event that was removed.
  await open(eventPath('nothing'));
  await expect(page.getByText('Event not available')).toBeVisible();
  await seen(page, 'button', 'Go Home').click();
  await expect(page).toHaveURL(`${sandbox.origin}/`);
});

withRefusals('a tab that fails to load is tried again, and survives a reload', async ({ page, sandbox, open }) => {
  await open(eventPath(showcase));
  await expect(sixPack(page)).toBeVisible();
  // Added once the page stands, so that the refusal meets the request for the tab and not the
  // opening.
  sandbox.operator.controls.add({ path: `/v4/events/${showcase}`, status: 429, times: 1 });
  await page.getByRole('menuitem', { name: 'Game Lines' }).click();
  await expect(page.getByText('We couldn’t load this event')).toBeVisible();
  // The failure replaces the markets alone; the score above them stays.
  await expect(screen(page).getByTestId('box-score')).toBeVisible();
  await seen(page, 'button', 'Try Again').click();
  await expect(seen(page, 'button', /^Team Totals/)).toBeVisible();
  await page.reload();
  await expect(seen(page, 'button', /^Team Totals/)).toBeVisible();
});

withRefusals('a link to a secondary tab that fails says so, and asks no more', async ({ page, sandbox, open }) => {
  const SECONDARY = /secondaryTab=rushing-yards.*useEventPayload/;
  let refusals = 0;
  // The comma counts the refusal and returns the answer. It is given in the browser, so the
  // request does not get as far as the sandbox's log.
  await page.route(SECONDARY, (route) => ((refusals += 1), route.fulfill({ status: 429 })));
  await open(`${eventPath(showcase)}?tab=player-props&secondaryTab=rushing-yards`);
  await expect(page.getByText('We couldn’t load this event')).toBeVisible();
  await page.unroute(SECONDARY);
  await seen(page, 'button', 'Try Again').click();
  await expect(seen(page, 'button', /^Rushing Yards/)).toBeVisible();
  await expect(seen(page, 'button', /^Passing Yards/)).toHaveCount(0);
  // One refusal means that the page did not repeat the request on its own. The three loads are
  // those that reached the sandbox.
  expect([refusals, loads(sandbox, showcase)]).toEqual([1, 3]);

  // By key: "All" lies beyond the edge of the bar, and a click straight after a jump there is lost.
  await seen(page, 'menuitem', 'All').press('Space');
  await expect(seen(page, 'button', /^Passing Yards/)).toBeVisible();
});

testWith({ movesTime: true, expectedErrors: [/Request failed|timed out|Timeout/i] })(
  'a tab that gets no response shows that it loads, until the wait ends',
  async ({ page, sandbox, open, advance }) => {
    const { controls } = sandbox.operator;
    await open(eventPath(showcase));
    await expect(sixPack(page)).toBeVisible();
    const rule = controls.add({ path: `/v4/events/${showcase}`, hold: true });
    await seen(page, 'menuitem', 'Player Props').click();
    await expect(page.getByTestId('event-markets')).toHaveAttribute('aria-busy', 'true');
    // The request has to be under way before the time moves; otherwise its wait would not have
    // begun.
    await expect.poll(() => loads(sandbox, showcase)).toBe(2);
    await advance(16_000);
    await expect(page.getByText('We couldn’t load this event')).toBeVisible();
    // Lifted before the retry, which would be held just the same.
    controls.remove(rule);
    await seen(page, 'button', 'Try Again').click();
    await expect(seen(page, 'button', /^Passing Yards/)).toBeVisible();
    await expect(page.getByTestId('event-markets')).toHaveAttribute('aria-busy', 'false');
  },
);

for (const window of [phone, desktop])
  testWith({ window })(
    `at ${window.width} points the switcher opens another event of the competition, at its first tab`,
    async ({ page, sandbox, open }) => {
      await open(`${eventPath(showcase)}?tab=game-lines`);
      await seen(page, 'button', new RegExp(`^${sportsbookOf(sandbox).event(showcase).league.name}`, 'i')).click();
      await expect(heading(page, /^Live \(\d\)$/)).toBeVisible();
      await page.getByTestId(`switcher-event-${liveFootball}`).getByRole('button').click();
      // The whole address is compared, so the `tab=game-lines` of the first event must not be
      // carried over.
      await expect(page).toHaveURL(sandbox.origin + eventPath(liveFootball));
      await expect(price(sixPack(page), linesOf(liveFootball).spread.home)).toBeVisible();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(page.getByTestId('event-quick-picks')).toBeVisible();
    },
  );
