/*
 * Tests of the frame around the sportsbook's pages: the side bar, the tab bar, dialogs, menus, the
 * browser's history and the invitation to install. Most run in a desktop window through onDesktop,
 * while others use a phone's size or the default window. Several depend on the order of set-up:
 * routes, listeners and sandbox rules have to be in place before the page or the click that sets
 * them off. Where layout matters, positions are measured and compared instead of only checking
 * that something is visible.
 */
import type { Page } from '@playwright/test';
import { heading, logIn, seen } from '../support/player';
import { told } from '../support/steer';
import { desktop, expect, phone, test, testWith } from '../support/test';

const MENU = '/v3/sports-menu';
/**
 * One test blocks these scripts to delay the desktop's columns; another checks that a phone never
 * asks for them.
 */
const DESKTOP_CODE = '**/views-*.js';

/**
 * Blocking a script makes the browser log load failures. These are tolerated in each test built
 * from this, not only in the one that blocks.
 */
const onDesktop = testWith({ window: desktop, expectedErrors: [/Failed to load|Loading module/] });
const sidebar = (page: Page) => page.getByRole('navigation', { name: 'Sports' });
/** Each tab that was opened keeps its column, behind the one in front. */
const column = (page: Page) => page.getByTestId('page-scroll').filter({ has: page.getByRole('contentinfo') });

onDesktop('the side bar leads to a competition, and a narrower window keeps it', async ({ page, open }) => {
  await open('/all-sports');
  await expect(page.getByTestId('all-sports-list')).toBeVisible();
  await expect(page.getByTestId('tab-bar')).toHaveCount(0);
  // The page is the same list.
  await expect(sidebar(page)).toHaveCount(0);
  await page.getByTestId('tab-home').click();
  await expect(page.getByText('Your betslip is empty')).toBeVisible();

  await sidebar(page).getByRole('button', { name: 'Soccer' }).click();
  const league = sidebar(page).getByRole('link', { name: 'Liga Dorada' });
  // The link is used by keyboard here, and by a click for the next competition.
  await league.press('Enter');
  await expect(page).toHaveURL(/\/sport\/football\?competitionId=/);
  // The pattern accepts any value that is not empty; what matters is that the link is marked as
  // current.
  await expect(league).toHaveAttribute('aria-current', /.+/);

  // The next competition has the same path, and begins at its top all the same.
  // Until its events have come, the page is too short to be scrolled.
  await expect(async () => {
    // Both steps are repeated together until the column has really scrolled. Without a position
    // above zero the later check for zero would pass even if nothing had been reset.
    await column(page).getByRole('button', { name: 'Back to top' }).scrollIntoViewIfNeeded();
    expect(await column(page).evaluate((element) => element.scrollTop)).toBeGreaterThan(0);
  }).toPass();
  await sidebar(page).getByRole('link', { name: 'English Crown League' }).click();
  await expect(league).not.toHaveAttribute('aria-current', /.+/);
  await expect.poll(() => column(page).evaluate((element) => element.scrollTop)).toBe(0);

  // The address is taken before the window shrinks, since the change of layout must not navigate.
  const url = page.url();
  await page.setViewportSize(phone);
  await expect(page.getByTestId('tab-bar')).toBeVisible();
  await expect(sidebar(page)).toHaveCount(0);
  await expect(page).toHaveURL(url);
});

onDesktop('the columns stand still while their code fails, is fetched again and comes', async ({ page, open }) => {
  // The block is set before the page opens, so that the first attempt to fetch the code already
  // fails.
  await page.route(DESKTOP_CODE, (route) => route.abort());
  await open('/all-sports/competitions?sportId=basketball');
  await expect(page.getByTestId('all-sports-competitions-screen')).toBeVisible();
  await expect(sidebar(page)).toHaveCount(0);
  // Measured while the side bar is missing. The same box is expected once it has come, which holds
  // only if its space was kept free from the start.
  const before = await page.getByRole('main').boundingBox();
  await page.unrouteAll();
  // The test neither reloads nor clicks, so the app has to fetch the code again by itself; the
  // long time-out leaves room for that.
  await expect(sidebar(page).getByRole('button', { name: 'Golf' })).toBeVisible({ timeout: 40_000 });
  expect(await page.getByRole('main').boundingBox()).toEqual(before);
});

onDesktop('the odds settings save a choice, and a new format rewrites the prices', async ({ page, sandbox, open }) => {
  const { requests } = sandbox.operator;
  await open('/');
  await logIn(page);
  const link = seen(page, 'link', 'Odds Settings');
  await link.click();
  const dialog = page.getByRole('dialog', { name: 'Odds Settings' });
  await dialog.getByRole('radio', { name: /^Accept Higher Odds Only/ }).click();
  // The optional chaining covers polls made before a first request exists.
  await expect.poll(() => requests.list('/betting-preferences').at(-1)?.body).toContain('acceptAllLongerOdds');

  await dialog.getByRole('radio', { name: /^Decimal/ }).click();
  await expect(dialog.getByRole('radio', { name: /^Decimal/ })).toBeChecked();
  await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  // Closing the dialog has to give the focus back to the link that opened it, or keyboard users
  // would lose their place.
  await expect(link).toBeFocused();
  await expect(page.getByTestId(/^MarketButton_/).first()).toContainText(/\d\.\d\d$/);
  // toMatchObject also compares the length of an array, so the report must have been sent exactly
  // once.
  expect(await told(sandbox, 'firebase', 'odds_settings_roadblock')).toMatchObject([{ loaded: true }]);
});

onDesktop('the rewards have no side bar, also behind a dialog', async ({ page, open }) => {
  await open('/');
  await expect(page.getByTestId('sidebar')).toBeVisible();
  await page.getByTestId('tab-rewards').click();
  await expect(page.getByTestId('sidebar')).toHaveCount(0);
  await seen(page, 'button', 'Settings').click();
  await expect(seen(page, 'button', 'Odds Format')).toBeVisible();
  // Checked again with the settings open, because the dialog must not bring the side bar back.
  await expect(page.getByTestId('sidebar')).toHaveCount(0);
});

onDesktop('a dialog whose address opens the app lies over the home page, in its own frame', async ({ page, open }) => {
  await open('/offline-settings');
  await expect(seen(page, 'button', 'Odds Format')).toBeVisible();
  // The address names only the dialog, so the page below it has to be the home page, with its tab
  // marked.
  await expect(page.getByTestId('tab-home')).toHaveAttribute('aria-current', /.+/);
  await expect(page.getByTestId('featured-nav-link-Boosts')).toBeVisible();
  await expect(page.getByTestId('global-header-page')).toHaveCount(0);
});

onDesktop('a flow’s button stands under its field', async ({ page, open }) => {
  await open('/support/forgot-password');
  const field = await page.getByLabel('Email Address').boundingBox();
  const button = await seen(page, 'button', 'Next').boundingBox();
  // This is the distance between the two top edges, so it includes the field's own height. With a
  // field at 300, the button has to begin above 430.
  expect(button!.y - field!.y).toBeLessThan(130);
});

test('a phone goes through the menus to a competition, without the desktop’s code', async ({ page, sandbox, open }) => {
  const scripts: string[] = [];
  // Listening starts before the page opens, or the first scripts would be missed. Despite its name
  // the array collects the address of every request.
  page.on('request', (request) => scripts.push(request.url()));
  // The phone's width is kept and only its height is replaced.
  await page.setViewportSize({ ...phone, height: 600 });
  await open('/');
  await page.getByTestId('tab-all-sports').click();
  await expect(heading(page, 'ALL SPORTS')).toBeVisible();
  await expect(seen(page, 'button', 'Back')).toHaveCount(0);

  // The bar floats over the page: the last row can be scrolled clear of it.
  const last = page.getByTestId('all-sports-list').getByRole('button').last();
  // Wheel events go to whatever lies under the pointer, so the pointer is put over the page's
  // content first.
  await page.getByTestId('all-sports-live').hover();
  await page.mouse.wheel(0, 2000);
  const barTop = (await page.getByTestId('tab-bar').boundingBox())!.y;
  // mouse.wheel does not wait for the scrolling to finish, so the row's lower edge is read until
  // it is no lower than the bar's upper one.
  await expect.poll(() => last.evaluate((row) => row.getBoundingClientRect().bottom)).toBeLessThanOrEqual(barTop);

  await page.getByTestId('all-sports-row-basketball').click();
  await expect(seen(page, 'button', 'All Basketball')).toBeVisible();
  await page
    .getByTestId(/^all-sports-competition-row-/)
    .first()
    .click();
  await expect(page).toHaveURL(/\/sport\/basketball\?competitionId=/);
  expect(JSON.stringify(await told(sandbox, 'fullstory', 'all_sports_menu_click'))).toContain('Basketball');
  // Neither the desktop's scripts nor the odds settings may have been fetched on the way here.
  expect(scripts.filter((url) => /\/(views|OddsSettingsModal)-/.test(url))).toEqual([]);

  await expect(page.getByTestId('tab-all-sports')).toHaveAttribute('aria-selected', 'true');

  // The browser's own history is tried first, then the page's Back button, which climbs from the
  // competition to its sport and on to the full list.
  await page.goBack();
  await expect(seen(page, 'button', 'All Basketball')).toBeVisible();
  await page.goForward();
  await expect(page).toHaveURL(/\/sport\/basketball/);
  await seen(page, 'button', 'Back').click();
  await expect(seen(page, 'button', 'All Basketball')).toBeVisible();
  await seen(page, 'button', 'Back').click();
  await expect(page.getByTestId('all-sports-list')).toBeVisible();
});

test('a browser’s Back leads through the tabs in the order in which they were opened', async ({ page, open }) => {
  await open('/inplay');
  // The history is now /inplay, /, /promos, /. Going back from the last entry gives /promos, / and
  // /inplay, the order expected below.
  for (const name of ['home', 'rewards', 'home']) await page.getByTestId(`tab-${name}`).click();
  for (const path of ['/promos', '/', '/inplay']) {
    await page.goBack();
    await expect.poll(() => new URL(page.url()).pathname).toBe(path);
  }
});

testWith({ expectedErrors: [/status of 404|HTTP 404/] })(
  'a menu that fails can be tried again, and an unknown sport leads back to it',
  async ({ page, sandbox, open }) => {
    // The rule stays until it is removed, so the failure is still there when the message is
    // checked.
    const rule = sandbox.operator.controls.add({ path: MENU, status: 404, body: {} });
    await open('/all-sports/competitions?sportId=curling');
    const failure = page.getByText('We couldn’t load the sports.').locator('visible=true');
    await expect(failure).toBeVisible();
    sandbox.operator.controls.remove(rule);
    await seen(page, 'button', 'Try Again').click();
    // Once the menu has loaded, curling turns out not to be in it, and the page offers this way
    // out.
    await seen(page, 'button', 'Browse All Sports').click();
    await expect(page.getByTestId('all-sports-list')).toBeVisible();
  },
);

testWith({ page: { installBannerEnabled: true }, address: '/' })(
  'where the setting says so, a browser is invited to install the app, until that is answered',
  async ({ page, context }) => {
    // The route is set on the context because the store opens in a page of its own. Answering it
    // here keeps the test off the network.
    await context.route(/deep_link_value/, (route) => route.fulfill({ body: 'The store' }));
    // The wait begins before the click and is awaited after it; a page that opened in between
    // would otherwise be missed.
    const store = context.waitForEvent('page');
    await seen(page, 'button', 'Install and Play').click();
    expect((await store).url()).toContain('deep_link_value=registration');
    await expect(page.getByText('Ready to Bet?')).toBeHidden();
  },
);
