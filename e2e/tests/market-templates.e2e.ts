/*
 * Opens the layouts for groups of betting markets in a component gallery, and a few on real event
 * pages, and checks how they draw, filter, grow, scroll and report. A gallery address names a row
 * and may carry props for it. The page keeps a written list of what the template told it, so one
 * comparison at the end of a test shows which presses were passed on, in which order, and that
 * nothing else was.
 */
import type { Locator, Page } from '@playwright/test';
import { startAudit } from '../support/audit';
import { gallery } from '../support/routes';
import { EVENTS } from '../support/sportsbook';
import { desktop, expect, test, testWith } from '../support/test';

const group = (row: string, props?: object) => gallery('MarketTemplate', row, props);
/** The home page lies hidden under the gallery, with prices of its own. */
const prices = (within: Page | Locator) => within.getByTestId('market-button-odds').filter({ visible: true });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/** What the template told its page so far. */
const reports = (page: Page) => page.getByTestId('reports');

/**
 * Gives the centre in whole pixels, so that fractions in the layout do not make aligned elements
 * differ. A box from 10.4 with a width of 45 has its middle at 32.9, which becomes 33. The element
 * must be visible, as there is no box otherwise.
 */
const middleOf = async (locator: Locator) => {
  const box = (await locator.boundingBox())!;
  return { x: Math.round(box.x + box.width / 2), y: Math.round(box.y + box.height / 2) };
};

test('every type of group draws its own layout, and all of them pass the audit', async ({ page, open, visit }) => {
  // Started before the gallery opens and read at the end, when all rows have been drawn.
  const audit = await startAudit(visit);
  await open(gallery('MarketTemplate'));
  // Each entry names a gallery row, the layout it must get and the number of prices in it. The
  // layout is not always the row's name: three prices share the `sixpack` layout with four, and an
  // unknown type falls back to `standard`.
  for (const [row, type, count] of [
    ['as-it-comes', 'sixpack', 4],
    ['three-pack', 'sixpack', 3],
    ['players', 'markettabs', 6],
    ['tiles', 'selectiontabs', 8],
    ['stacked', 'stacked', 4],
    ['row-grouped', 'rowgrouped', 6],
    ['scrolling-rows', 'scrollable', 24],
    ['scrolling-columns', 'scrollable', 12],
    ['slider', 'slider', 2],
    ['squares', 'squares', 100],
    ['micro-markets', 'micromarket', 5],
    ['unknown-type', 'standard', 2],
  ] as const) {
    await expect(prices(page.getByTestId(`gallery-${row}`).getByTestId(`market-template-${type}`)), row).toHaveCount(
      count,
    );
  }
  await expect(page.getByTestId('gallery-empty').getByText('Player Points')).toBeVisible();
  expect(await audit()).toEqual([]);
});

testWith({ address: group('as it comes') })(
  'a price is picked and a closed one does nothing; only a press beside them opens the event',
  async ({ page }) => {
    const spread = button(page, /Denver Altitude, Spread/);
    await spread.click();
    await expect(spread).toHaveAttribute('aria-pressed', 'true');
    // Forced, since a closed price would otherwise keep Playwright waiting. It leaves no trace in
    // the reports compared below.
    await button(page, /closed selection/).click({ force: true });
    await page.getByText(/Riptide/).click();
    // The keyboard must reach the event as well. The press on the team name and this one account
    // for the two `event page` entries.
    await page.getByTestId('market-template-sixpack').getByRole('link').press('Enter');
    await expect(reports(page)).toHaveText('away-spread, event page, event page');
  },
);

testWith({ address: group('players') })('each team filter keeps its own show limit', async ({ page }) => {
  const rows = button(page, /Over.* over/i);
  await expect(rows).toHaveCount(3);
  // Three rows are shown at first, and seven more make the ten expected next.
  await button(page, 'Show 7 more markets').click();
  await expect(rows).toHaveCount(10);
  // The other filter starts at its own limit of three rows, with five in all, although the first
  // one has been opened up. Three rows with two sides each give the six buttons.
  await page.getByRole('menuitem', { name: 'MIA Riptide' }).click();
  await expect(rows).toHaveCount(3);
  await expect(button(page, /Miami Riptide/)).toHaveCount(6);
  await expect(button(page, 'Show 2 more markets')).toBeVisible();
  await page.getByRole('menuitem', { name: 'All' }).click();
  // Coming back finds ten rows without another press, so the first filter's choice was kept while
  // the other was on show.
  await expect(rows).toHaveCount(10);
  await button(page, 'Show less markets').click();
  await expect(rows).toHaveCount(3);
  await expect(reports(page)).toBeEmpty();
});

testWith({ address: group('tiles') })(
  'cards are filtered before they are limited, and report their view',
  async ({ page }) => {
    await page.getByRole('menuitem', { name: 'DEN Altitude' }).click();
    // Five cards are left by the filter and four were shown. If the limit came first, the filter
    // would have to choose from cards already cut down.
    await button(page, 'Show 1 more markets').click();
    await expect(page.getByTestId('market-card')).toHaveCount(5);
    await button(page, /^Player Points, Monique Escalante/)
      .first()
      .click();
    await page.getByRole('menuitem', { name: 'List View' }).click();
    await button(page, /Maya Holloway/)
      .last()
      .click();
    // The view is reported along with the price, so the same list tells that the switch to the
    // list view took effect.
    await expect(reports(page)).toHaveText('points-8-over in grid view, points-0-under in list view');
  },
);

testWith({ address: group('slider') })(
  'a slider moves both sides, and keeps its line across the list view',
  async ({ page }) => {
    await expect(prices(page)).toHaveText(['-110', '-110']);
    // One step moves the line for both teams, so both prices change together.
    await button(page, /increase|increment/i).click();
    await expect(prices(page)).toHaveText(['+105', '-130']);
    await button(page, /Miami Riptide/).click();
    await page.getByRole('menuitem', { name: 'List View' }).click();
    await expect(prices(page)).toHaveCount(14);
    await button(page, /Denver Altitude/)
      .first()
      .click();
    await page.getByRole('menuitem', { name: 'Slider View' }).click();
    // The list view was used for a bet in between, and the slider still stands on the line chosen
    // before, not on its starting one.
    await expect(prices(page)).toHaveText(['+105', '-130']);
    // A press near the left end of the track jumps straight to a line there, without passing
    // through the steps between.
    await page.getByRole('slider').click({ position: { x: 2, y: 5 } });
    await expect(prices(page)).toHaveText(['-170', '+135']);
    await expect(reports(page)).toHaveText('home-4 in slider view, away-0 in list view');
  },
);

// Starts closed and with one market, so that opening and growing both have something to do.
testWith({ address: group('stacked', { initiallyOpen: false, showLimit: 1 }) })(
  'a group opens, grows, closes and opens again, whether or not its body had gone',
  async ({ page }) => {
    const header = button(page, /^Player Rebounds$/);
    const last = button(page, /Tessa Trammell/).last();
    await header.click();
    await button(page, 'Show 1 more markets').click();
    await expect(button(page, 'Show less markets')).toBeInViewport({ ratio: 1 });
    // Closes and opens in quick succession, so the group has to turn round while it may still be
    // closing.
    await header.dblclick();
    await expect(last).toBeInViewport({ ratio: 1 });
    await header.click();
    // Waits until the prices are really gone, so that the next press builds the body anew. The
    // last player is there again without another press on the show button, so the group remembers
    // that it had grown.
    await expect(prices(page)).toHaveCount(0);
    await header.click();
    await expect(last).toBeInViewport({ ratio: 1 });
    await last.click();
    await expect(reports(page)).toHaveText('rebounds-1-under in list view');
  },
);

testWith({ address: group('scrolling columns', { showLimit: 2 }) })(
  'prices stay beside their own player, below a long name and a shorter row',
  async ({ page }) => {
    await expect(page.getByTestId('competitor-row')).toHaveCount(2);
    // The two rows shown have three and five prices, so the rows are of unequal length, which is
    // the case that could push prices out of line.
    await expect(prices(page)).toHaveCount(3 + 5);
    await button(page, 'Show 1 more markets').click();
    // Compares the row after the first and the one that was added, by the height of their middles.
    // A long name or a shorter row above them would shift these.
    for (const [row, name] of [
      [1, /Tessa Trammell.*10\+/],
      [2, /Noor Navarro.*8\+/],
    ] as const) {
      expect((await middleOf(button(page, name))).y).toBe(
        (await middleOf(page.getByTestId('competitor-row').nth(row))).y,
      );
    }
  },
);

testWith({ address: group('squares') })(
  'the numbers of the squares stay in line with their cells',
  async ({ page }) => {
    // The cell's name gives its row and its column, 7 and 9, and the reported id repeats both.
    const cell = button(page, /Denver Altitude 7, Miami Riptide 9/);
    await cell.click();
    await expect(reports(page)).toHaveText('square-79');
    await expect(page.getByTestId('row-label-7')).toBeInViewport({ ratio: 1 });
    // Read after the click, which may have scrolled the grid. The label of the row must share the
    // cell's height, and the label of the column its horizontal position.
    const { x, y } = await middleOf(cell);
    expect((await middleOf(page.getByTestId('row-label-7'))).y).toBe(y);
    expect((await middleOf(page.getByTestId('col-label-9'))).x).toBe(x);
  },
);

testWith({ window: desktop, address: group('scrolling rows') })(
  'every press of a chevron shows one more price, and one too many does not open the event',
  async ({ page }) => {
    const next = page.getByTestId('market-chevron-right').first();
    // Taken once and pressed by position. A press through the locator would follow the element,
    // whereas this one hits whatever lies at that point, also after the chevron has faded.
    const { x, y } = await middleOf(next);
    for (const rung of [6, 7, 8]) {
      const price = button(page, new RegExp(`Maya Holloway.* ${rung}\\+`));
      // Less than half of the price shows before the press and nearly all of it after, so one
      // press moves by one price.
      await expect(price).not.toBeInViewport({ ratio: 0.5 });
      await page.mouse.click(x, y);
      await expect(price).toBeInViewport({ ratio: 0.95 });
    }
    await expect(next).toHaveCSS('opacity', '0');
    // The chevron is invisible by now, but a press at its place must not fall through to the link
    // behind it.
    await page.mouse.click(x, y);
    await expect(reports(page)).toBeEmpty();
  },
);

// The narrowest phone, and the narrowest window that spells "Under" out.
for (const width of [360, 1094]) {
  testWith({ window: { width, height: 900 } })(
    `at ${width} points no price button cuts off what it is a bet on`,
    async ({ page, open }) => {
      // Looks at the innermost elements of the price buttons that hold some text. A text that
      // needs more width than its box has is cut off, and its words are returned, so a failure
      // names them.
      const cutTexts = () =>
        page
          .locator('button:has([data-testid="market-button-odds"]) :not(:has(*))')
          .filter({ visible: true, hasText: /./ })
          .evaluateAll((texts) =>
            texts.filter((one) => one.scrollWidth > one.clientWidth).map((one) => one.textContent),
          );
      // Long prices and a long line in one group, so that the narrow buttons are tested where
      // space is shortest. The odds serve as ids as well, as they differ.
      const selections = ['+15500', '-100000', '1001.00'].map((odds) => ({ id: odds, odds, line: '-10.25' }));
      await open(group('as it comes', { markets: [{ competitor: { team: 'Miami Riptide' }, selections }] }));
      await expect(prices(page)).toHaveCount(3);
      // Polled, so that a layout which is still settling gets time to do so.
      await expect.poll(cutTexts).toEqual([]);

      await open(`/sport/basketball/event/${EVENTS.liveBasketball}`);
      await expect(button(page, /Total.* under \d{3}\.5/i).first()).toBeVisible();
      await expect.poll(cutTexts).toEqual([]);

      await open(`/sport/americanfootball/event/${EVENTS.showcase}`);
      await page.getByText('Game Props').filter({ visible: true }).click();
      // Waits for the props to be there; with no buttons yet the list of cut texts would be empty
      // and the check would pass for nothing.
      await expect(button(page, /27 or Fewer/)).toBeAttached();
      await expect.poll(cutTexts).toEqual([]);
    },
  );
}

testWith({ address: `/sport/basketball/event/${EVENTS.liveBasketball}`, movesTime: true })(
  'a micro market that replaces one with the same words is pointed out',
  async ({ page, advance }) => {
    const cards = page.getByTestId('micro-market').filter({ visible: true });
    await expect(cards.getByTestId('micro-market-highlight').first()).toHaveCSS('opacity', '0');
    const answer = cards.getByRole('button').first();
    // The words of the two markets are the same, so the market's id is what tells that one has
    // replaced the other.
    const before = (await answer.getAttribute('data-market'))!;
    await page
      .getByTestId('market-template-micromarket')
      .filter({ visible: true })
      .evaluate((group) => {
        // The highlight fades again, and a look from outside could come too late. The observer is
        // set up before time moves, and leaves a mark on the body once the opacity has passed one
        // half.
        new MutationObserver(() => {
          const highlight = group.querySelector<HTMLElement>('[data-testid="micro-market-highlight"]');
          if (Number(highlight?.style.opacity) > 0.5) document.body.dataset.highlighted = 'true';
        }).observe(group, { subtree: true, attributeFilter: ['style'] });
      });
    // Each round moves the time on by 20 seconds and then allows one second for the id to change,
    // until it does or a minute has passed.
    await expect(async () => {
      await advance(20_000);
      await expect(answer).not.toHaveAttribute('data-market', before, { timeout: 1000 });
    }).toPass({ timeout: 60_000 });
    await expect(page.locator('body')).toHaveAttribute('data-highlighted', 'true');
    // The mark proves that the highlight was shown, and this that it did not stay.
    await expect(cards.getByTestId('micro-market-highlight').first()).toHaveCSS('opacity', '0');
  },
);
