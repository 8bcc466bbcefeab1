/*
 * Checks the list of a competition's events, whose rows are drawn only near the view and are
 * reused while scrolling. Helpers find prices by selection and read positions from the screen,
 * because the order in the document can differ from what is seen. The sandbox sportsbook changes
 * prices or removes events while the list is open. The tests then check that each row still shows
 * and presses its own price, and that the scroll position is kept where it should be.
 */
import type { Locator, Page } from '@playwright/test';
import { keepQuickBetAway } from '../support/betslip';
import { seen } from '../support/player';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { setFlag, told } from '../support/steer';
import { desktop, expect, phone, test, testWith } from '../support/test';

/**
 * Only the list on screen counts, as a hidden one may be in the document as well.
 */
const list = (page: Page) => page.getByTestId('competition-list').locator('visible=true');
const price = (page: Page, selectionId: string) => list(page).getByTestId(priceButtonId(selectionId));
const pill = (page: Page, name: string | RegExp) =>
  page.getByText(name, { exact: true }).locator('visible=true').first();
/**
 * Both helpers work on the element that really scrolls, which is not the same one on a phone and
 * on a desktop.
 */
const scrollTop = (scroller: Locator) => scroller.evaluate((element) => element.scrollTop);
const scrollTo = (scroller: Locator, top: number) => scroller.evaluate((element, y) => element.scroll({ top: y }), top);

/** The selections of an event's buttons from top to bottom, whatever their order in the document. */
const outcomesOf = (page: Page, eventId: string) =>
  list(page)
    .locator(`[data-event="${eventId}"]`)
    .evaluateAll((buttons) =>
      buttons
        .toSorted((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
        .map((button) => button.getAttribute('data-outcome')),
    );

// The same test runs for three ways of building the list. With no flag changed it is row-level,
// and each of the other two comes from switching one flag off.
for (const { form, flagOff } of [
  { form: 'row-level', flagOff: undefined },
  { form: 'batched', flagOff: 'ff_flashListCompetitionV2' },
  { form: 'plain', flagOff: 'ff_flashListCompetition' },
]) {
  test(`the ${form} list folds a competition, takes a price and leads to an event`, async ({ page, sandbox, open }) => {
    // The flag has to be set before the page is opened.
    if (flagOff) await setFlag(sandbox, flagOff, false);
    await keepQuickBetAway(page);
    await open('/sport/basketball');
    const home = price(page, linesOf(EVENTS.liveBasketball).moneyline.home);
    await expect(home).toBeVisible();
    // Each form is told by its item names: mb- appears only in the batched list and mr- only in
    // the row-level one, so the plain list must show neither. A missing element counts as not
    // visible.
    await expect(list(page).locator('[data-list-item^=mb-]').first()).toBeVisible({ visible: form === 'batched' });
    await expect(list(page).locator('[data-list-item^=mr-]').first()).toBeVisible({ visible: form === 'row-level' });

    await home.click();
    await expect(home).toHaveAttribute('aria-pressed', 'true');
    await told(sandbox, 'firebase', 'add_to_betslip');
    // Folding takes the button off the screen; unfolding must bring it back still pressed.
    await seen(page, 'button', 'Collapse Continental Basketball').click();
    await expect(home).toBeHidden();
    await seen(page, 'button', 'Expand Continental Basketball').click();
    await expect(home).toHaveAttribute('aria-pressed', 'true');
    await home.click();
    await expect(home).toHaveAttribute('aria-pressed', 'false');

    // The click lands at the height of the price but at the left of the row, so it opens the event
    // and adds no bet. With a top of 300 and a height of 40 it goes to 320.
    const box = (await home.boundingBox())!;
    await page.mouse.click(100, box.y + box.height / 2);
    await expect(page).toHaveURL(new RegExp(`/${EVENTS.liveBasketball}$`));
    expect(await told(sandbox, 'firebase', 'market_template_click')).toMatchObject([
      { event_id: EVENTS.liveBasketball, template: 'sixpack' },
    ]);
  });
}

test('a row of a competition that is shown as an event leads to the competition', async ({ page, open }) => {
  await open('/sport/golf');
  const button = list(page).locator(`[data-event="${EVENTS.golf}"]`).first();
  // Hovering scrolls the button into view. The mouse click below takes bare coordinates and would
  // not scroll by itself.
  await button.hover();
  await page.mouse.click(150, (await button.boundingBox())!.y + 20);
  await expect(page).toHaveURL(/\/sport\/golf\?competitionId=golf$/);
});

// The tall window leaves room for the whole expanded group, whose rows are counted below.
testWith({ window: { width: 390, height: 1400 } })(
  'a refetch keeps the view, the filter, the expanded group and the scroll position',
  async ({ page, sandbox, open }) => {
    const eventId = EVENTS.liveBasketball;
    await open('/sport/basketball');
    await pill(page, 'Player Props').click();
    await pill(page, 'List View').click();
    // An item's name starts with its kind and the event: mr for rows, sm and sl for the two
    // toggles, fn for the filter.
    const group = (prefix: string) => list(page).locator(`[data-list-item^="${prefix}-${eventId}-"]`);
    await expect(group('mr')).toHaveCount(6);
    // Six rows are shown and four are hidden, so expanding has to give ten.
    await group('sm').getByText('Show More (4)').click();
    await expect(group('mr')).toHaveCount(10);
    await expect(group('sl')).toHaveText('Show Less');

    const everybody = await outcomesOf(page, eventId);
    await group('fn').getByRole('menuitem').last().click();
    await expect(group('mr')).toHaveCount(5);
    // This is the state that the refetch must keep: five rows, their order and the scroll position
    // set next.
    const oneTeam = await outcomesOf(page, eventId);
    await scrollTo(list(page), 200);

    const repriced = oneTeam[0]!;
    // The wait is set up before Refresh is pressed; a quick answer could otherwise arrive
    // unnoticed.
    const refetched = page.waitForResponse(/\/tabs\/player-props/);
    sportsbookOf(sandbox).setPrice(repriced, 777);
    await seen(page, 'button', 'Refresh').click();
    await refetched;
    // An answer that has arrived is not yet one that is shown, so the test also waits until the
    // button is no longer busy.
    await expect(seen(page, 'button', 'Refresh')).not.toHaveAttribute('aria-busy', 'true');

    // The new price proves that fresh data is on screen; without it an unchanged list would prove
    // nothing.
    await expect(price(page, repriced)).toContainText('+777');
    expect(await outcomesOf(page, eventId)).toEqual(oneTeam);
    expect(await scrollTop(list(page))).toBe(200);
    // Back to the first filter: all ten outcomes return in their old order, so the group has
    // stayed expanded too.
    await group('fn').getByRole('menuitem').first().click();
    await expect.poll(() => outcomesOf(page, eventId)).toEqual(everybody);
  },
);

for (const [name, window] of Object.entries({ phone, desktop })) {
  // On a phone the list itself scrolls, on a desktop the page around it does.
  const scrollerOf = (page: Page) =>
    name === 'phone' ? list(page) : page.getByTestId('page-scroll').locator('visible=true');

  testWith({ window })(`a recycled row shows and presses its own price (${name})`, async ({ page, sandbox, open }) => {
    const sportsbook = sportsbookOf(sandbox);
    const { competitionId, eventIds } = sportsbook.addCompetition(120);
    const homeOf = (index: number) => linesOf(eventIds[index]!).moneyline.home;
    // Each event's price tells which event it is.
    for (const index of eventIds.keys()) sportsbook.setPrice(homeOf(index), 1000 + index);
    await open(`/sport/basketball?competitionId=${competitionId}`);
    await price(page, homeOf(0)).click();
    // The pressed event leaves the 1000 + index pattern, so its price can't be mistaken for that
    // of a reused row.
    sportsbook.setPrice(homeOf(0), 5000);
    await expect(price(page, homeOf(0))).toContainText('+5000');
    // The focus is left on this button on purpose, to see what Enter does once its row has been
    // reused.
    await price(page, homeOf(0)).focus();

    // Reads the rows near the view as index, text and pressed state. The index is the last four
    // characters of the event id, so an id ending in 0012 gives 12.
    const shown = () =>
      list(page)
        .locator('[data-outcome$=-moneyline-home]')
        .evaluateAll((buttons) =>
          // The banners above the rows have prices too, and the list may keep an event far off whose view it needs next.
          buttons
            .filter((button) => !button.closest('[data-testid=banner-slot]'))
            .filter((button) => Math.abs(button.getBoundingClientRect().top) < 2000)
            .map((button) => ({
              index: Number(button.getAttribute('data-event')!.slice(-4)),
              text: button.textContent,
              isPressed: button.getAttribute('aria-pressed') === 'true',
            })),
        );
    for (const top of [3000, 3600, 9000]) {
      await scrollTo(scrollerOf(page), top);
      // Waits until the rows of the old position are gone. At 3000 the lowest index has to be
      // above 12, at 9000 above 36.
      await expect.poll(async () => Math.min(...(await shown()).map(({ index }) => index))).toBeGreaterThan(top / 250);
      const buttons = await shown();
      // Fewer than 20 of the 120 events near the view shows that rows really are reused.
      expect(buttons.length).toBeLessThan(20);
      // The expected rows are built from the indexes found: event 13 must read +1013 and not be
      // pressed, though event 0 was.
      expect(buttons).toEqual(buttons.map(({ index }) => ({ index, text: `+${1000 + index}`, isPressed: false })));
    }
    // The focused button's view now shows another event.
    await page.keyboard.press('Enter');
    // Enter must not put the event now shown in the reused row on the betslip.
    expect((await shown()).filter(({ isPressed }) => isPressed)).toEqual([]);
    // Keyboards and screen readers go by the order in the document.
    await expect.poll(async () => (await shown()).every(({ index }, i, all) => index === all[0]!.index + i)).toBe(true);

    // Picked only after the order has settled, so that the index belongs to a row that stays.
    const { index } = (await shown())[3]!;
    sportsbook.setPrice(homeOf(index), 7000);
    await expect(price(page, homeOf(index))).toContainText('+7000');
    await price(page, homeOf(index)).click();
    // Two additions in all, event 0 and this one, so the Enter above added nothing.
    await expect.poll(async () => (await told(sandbox, 'firebase', 'add_to_betslip')).length).toBe(2);
    expect((await shown()).filter(({ isPressed }) => isPressed)).toMatchObject([{ index }]);
    // Back at the top, the first event must still have its own pressed state and its own price.
    await scrollTo(scrollerOf(page), 0);
    await expect(price(page, homeOf(0))).toHaveAttribute('aria-pressed', 'true');
    await expect(price(page, homeOf(0))).toContainText('+5000');
  });

  testWith({ window })(
    `the place is kept when an event above leaves, but not for a new tab (${name})`,
    async ({ page, sandbox, open }) => {
      await open('/sport/basketball');
      await expect(price(page, linesOf(EVENTS.liveBasketball).moneyline.home)).toBeVisible();
      await scrollTo(scrollerOf(page), 1500);
      // The event has to be out of the drawn rows, so that removing it takes away height above the
      // view.
      await expect(list(page).locator(`[data-event="${EVENTS.liveBasketball}"]`)).toHaveCount(0);
      // Names the outcomes whose top lies between 380 and 520 pixels. They are sorted, since only
      // which ones are there matters.
      const outcomeAtCentre = () =>
        list(page)
          .locator('[data-outcome]')
          .evaluateAll((all) =>
            all
              .filter((one) => Math.abs(one.getBoundingClientRect().top - 450) < 70)
              .map((one) => one.getAttribute('data-outcome'))
              .sort(),
          );
      await expect.poll(outcomeAtCentre).not.toEqual([]);
      // Outcomes and position are both read before the removal, as the two are compared separately
      // below.
      const [before, top] = [await outcomeAtCentre(), await scrollTop(scrollerOf(page))];

      sportsbookOf(sandbox).remove(EVENTS.liveBasketball);
      await seen(page, 'button', 'Refresh').click();
      // The offset has to shrink by the height that is gone: from 1500 it must fall below 1400. If
      // it stayed, other events would slide into view.
      await expect.poll(() => scrollTop(scrollerOf(page))).toBeLessThan(top - 100);
      await expect.poll(outcomeAtCentre).toEqual(before);

      // Another tab holds other content, so the old place means nothing there, and the list has to
      // show its beginning.
      await pill(page, 'Player Props').click();
      await expect(seen(page, 'button', 'Collapse Continental Basketball')).toBeInViewport();
      await expect(pill(page, 'Grid View')).toBeInViewport();
    },
  );
}
