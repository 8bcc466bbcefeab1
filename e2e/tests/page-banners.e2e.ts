/*
 * Checks the banners of a page: their live prices, pictures, opt-in and links, and that content
 * which arrives late does not shift the prices. Where the moment of arrival matters, a rule with
 * `hold` keeps an answer back until the test removes it. The rule has to be added before the step
 * that sends the request. What the app sent is read from the sandbox's list of requests.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { keepQuickBetAway } from '../support/betslip';
import { logIn, seen, VERA } from '../support/player';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { desktop, expect, test, testWith } from '../support/test';

/**
 * Hidden copies are left out, since an expectation on a locator fails when it finds several
 * elements.
 */
const banners = (page: Page) => page.getByTestId('page-banners').locator('visible=true');
const bannerPrice = (page: Page, selectionId: string) => page.getByTestId(`banner-price-${selectionId}`);
/**
 * The last part of the path names the promotion, so `/promos/opt-in/weekly-boost` gives
 * "weekly-boost". Repeated requests stay in the list.
 */
const optIns = ({ operator }: Sandbox) =>
  operator.requests.list('/promos/opt-in/').map(({ path }) => path.split('/').pop());

testWith({ window: desktop, address: '/' })(
  'a banner’s price moves with the match, and a press puts it on the betslip at that price',
  async ({ page, sandbox }) => {
    const { home } = linesOf(EVENTS.showcase).moneyline;
    const price = bannerPrice(page, home);
    await expect(price).toBeVisible();
    // The price changes only after the banner is drawn, so the new one has to reach an open page.
    sportsbookOf(sandbox).setPrice(home, 234);
    await expect(price).toContainText('+234');
    await price.click();
    await expect(price).toHaveAttribute('aria-pressed', 'true');
    await expect(page.getByTestId(`betslip-selection-${home}`)).toContainText('+234');
    // The same button takes the selection off again.
    await price.click();
    await expect(page.getByTestId(`betslip-selection-${home}`)).toHaveCount(0);
  },
);

testWith({ window: desktop, address: '/sport/basketball' })(
  'the picture of a banner with one selection chooses it, and takes it back',
  async ({ page }) => {
    const banner = page
      .getByTestId(/^page-banner-event-/)
      .filter({ hasText: 'to Win' })
      .first();
    const price = banner.getByTestId(/^banner-price-/);
    // The first press must choose the selection and the second take it back. The values are
    // strings because they are compared with an attribute.
    for (const isChosen of ['true', 'false']) {
      // At the right edge, where nothing but the picture is.
      await banner.getByTestId('banner-picture').click({ position: { x: 320, y: 40 } });
      await expect(price).toHaveAttribute('aria-pressed', isChosen);
    }
  },
);

testWith({ expectedErrors: [/409/] })(
  'a player joins from a banner while the next list is on its way; a refused press can be repeated',
  async ({ page, sandbox, open }) => {
    const { controls } = sandbox.operator;
    await open('/');
    await expect(banners(page)).toBeVisible();
    // Laid after the first banners have come and before the login, so the player's list is stuck
    // and the presses below land on a banner that is already there.
    const held = controls.add({ path: '/homepage/banners', hold: true });
    await logIn(page, VERA);
    const join = seen(page, 'button', 'Opt In: 25% Profit Boost');
    const joined = seen(page, 'button', 'More Info: 25% Profit Boost');

    const refused = controls.add({ path: '/promos/opt-in/', status: 409 });
    await join.click();
    await expect(page.getByText('We couldn’t opt you in. Please try again.')).toBeVisible();
    // The rule has no limit of its own. While it stands, the second press would be refused as
    // well.
    controls.remove(refused);
    await join.click();
    await expect(joined).toBeVisible();
    controls.remove(held);
    // One request for each press, the refused one and the accepted one. The app has sent none by
    // itself.
    expect(optIns(sandbox)).toEqual(['weekly-boost', 'weekly-boost']);

    // The promotions know of it too.
    await page.getByTestId('tab-rewards').click();
    await expect(
      page
        .getByTestId(/^promotion-/)
        .filter({ hasText: 'Weekly 25%' })
        .first(),
    ).toContainText('Opted In');
  },
);

test('banners that come late push no price away', async ({ page, sandbox, open }) => {
  await keepQuickBetAway(page);
  // Held before the app opens, so the price is measured while the banners are still missing.
  const held = sandbox.operator.controls.add({ path: '/homepage/banners', hold: true });
  await open('/');
  const price = page
    .getByTestId('home-screen')
    .getByTestId(/^MarketButton_/)
    .first();
  await expect(price).toBeVisible();
  const before = await price.boundingBox();
  sandbox.operator.controls.remove(held);
  await expect(banners(page)).toBeVisible();
  // The box holds position and size, so neither may change when the banners fill in.
  expect(await price.boundingBox()).toEqual(before);
});

// The title carries on from that of the test before: the line about bonuses must not push a price
// away either.
testWith({ address: '/' })('nor does the line about a player’s bonuses', async ({ page, sandbox }) => {
  const held = sandbox.operator.controls.add({ path: '/growth/v3/bonuses', hold: true });
  await logIn(page, 'wanda@sandbox.test');
  const price = page
    .getByTestId('home-screen')
    .getByTestId(/^MarketButton_/)
    .first();
  // The bar about the player's location comes and goes above both.
  const placeBelowBanners = () =>
    price.evaluate((element) => {
      // The distance between two elements stays the same when something above both moves them:
      // tops of 100 and 400 give 300, and so do 140 and 440. The function runs in the browser, out
      // of reach of the `banners` helper, so it looks the slot up itself.
      const banners = document.querySelector('[data-testid=banner-slot]')!;
      return element.getBoundingClientRect().top - banners.getBoundingClientRect().top;
    });
  const before = await placeBelowBanners();
  sandbox.operator.controls.remove(held);
  await expect(seen(page, 'button', 'You have a Bonus Bet! View bonuses.')).toBeVisible();
  // An exact comparison is possible because the distance was first taken with the bonuses held
  // back.
  expect(await placeBelowBanners()).toBe(before);
});

test('the friends’ banner leads to the referrals, and the way back to the page it stood on', async ({ page, open }) => {
  await open('/');
  await seen(page, 'button', 'Bring a Friend').click();
  await expect(page).toHaveURL(/\/promos\/refer$/);
  await page.goBack();
  await expect(banners(page)).toBeVisible();
});

testWith({ address: '/' })('a refresh of the home page asks for banners and bonuses too', async ({ page, sandbox }) => {
  await logIn(page, VERA);
  await expect(banners(page)).toBeVisible();
  // Counts the requests so far, banners first and bonuses second. The checks below rely on that
  // order.
  const asked = () =>
    ['/homepage/banners', '/growth/v3/bonuses'].map((path) => sandbox.operator.requests.list(path).length);
  await expect(page.getByTestId('bonuses-banner').locator('visible=true')).toBeVisible();
  // Taken only once both banners show, so their first requests are not mistaken for those of the
  // refresh.
  const [bannersBefore, bonusesBefore] = asked();
  await seen(page, 'button', 'Refresh').click();
  await expect.poll(() => asked()[0]).toBeGreaterThan(bannersBefore!);
  await expect.poll(() => asked()[1]).toBeGreaterThan(bonusesBefore!);
});
