/*
 * Drives the app's navigation from the outside: modals over tabs, the tab bar, links handed over
 * by the device, typed addresses, two window widths and the login in front of a page. Tests act
 * through roles, headings and test ids, and many compare the address too, so that the page drawn
 * and the URL have to agree. The last two read the requests the sandbox's operator has recorded,
 * to see what was sent and for whom.
 */
import type { Page } from '@playwright/test';
import { expect, test, testWith, desktop, phone } from '../support/test';
import { heading, logIn, submitLogin, VERA } from '../support/player';
import { handOver } from '../support/device';

/**
 * Leaves out the query and the hash, so "/login?redirectTo=%2Fdeposit" reads as "/login".
 */
const pathOf = (page: Page) => new URL(page.url()).pathname;

/**
 * Polls, because the address may be written a moment after the page is drawn. The promise has to
 * be awaited, or the check is lost.
 */
const expectPath = (page: Page, path: string) => expect.poll(() => pathOf(page)).toBe(path);

testWith({ address: '/promos' })(
  'a modal leaves once, however often Close is pressed, and after a reload too',
  async ({ page }) => {
    await expect(heading(page, 'PROMOTIONS')).toBeVisible();
    await page.getByRole('button', { name: 'Log In' }).dblclick();
    // A locator is looked up anew at each use, so this one also serves the modal opened again and
    // the one after the reload. Hidden Close buttons are left out, as two matches would make the
    // click fail.
    const close = page.getByRole('button', { name: 'Close' }).locator('visible=true');
    await expect(close).toBeVisible();
    await expectPath(page, '/login');
    // If each press went back one page, the second would take away the promotions under the modal
    // as well.
    await close.dblclick();
    await expect(heading(page, 'PROMOTIONS')).toBeVisible();
    await expectPath(page, '/promos');

    // Opened twice by the double tap, it would still be there.
    await page.getByRole('button', { name: 'Log In' }).click();
    await expect(close).toBeVisible();
    await page.reload();
    await expect(close).toBeVisible();
    await expectPath(page, '/login');
    await close.click();
    // After the reload, Close no longer leads to the promotions the modal was opened over, but
    // home.
    await expect(heading(page, 'Home')).toBeVisible();
    // The count includes hidden elements, so a second set of tabs left underneath would show up
    // here.
    await expect(page.getByTestId('tab-home')).toHaveCount(1);
  },
);

testWith({ address: '/promos' })('the selected tab leads back to its first page', async ({ page, open }) => {
  await expect(heading(page, 'PROMOTIONS')).toBeVisible();
  // Opened by its address, the page has no first page below it.
  await open('/promos/refer');
  await expect(heading(page, 'Refer a friend')).toBeVisible();
  await page.getByTestId('tab-rewards').click();
  await expect(heading(page, 'PROMOTIONS')).toBeVisible();
  await expectPath(page, '/promos');
  await page.getByTestId('tab-live').click();
  await expect(heading(page, 'LIVE')).toBeVisible();
  // A press on the selected tab that is already at its first page must change nothing.
  await page.getByTestId('tab-live').click();
  await expect(heading(page, 'LIVE')).toBeVisible();
  await expectPath(page, '/inplay');
  await page.getByTestId('tab-rewards').click();
  await expect(heading(page, 'PROMOTIONS')).toBeVisible();

  // Both rounds run in the same page: the desktop round starts from the promotions where the phone
  // round ended.
  for (const window of [phone, desktop]) {
    await page.setViewportSize(window);
    await handOver(page, 'OPEN_LINK', '/promos/refer');
    await expect(heading(page, 'Refer a friend')).toBeVisible();
    await page.getByTestId('tab-live').click();
    await expect(heading(page, 'LIVE')).toBeVisible();
    // The bar's tab still holds its page; the desktop's link leads to the first one at once.
    if (window === phone) {
      await page.getByTestId('tab-rewards').click();
      await expect(heading(page, 'Refer a friend')).toBeVisible();
    }
    await page.getByTestId('tab-rewards').click();
    await expect(heading(page, 'PROMOTIONS')).toBeVisible();
    await expectPath(page, '/promos');
  }
});

testWith({ address: '/' })(
  'the way home leads out of every tab, and a link to a tab to its one first page',
  async ({ page }) => {
    await expect(heading(page, 'Home')).toBeVisible();
    for (const window of [phone, desktop]) {
      await page.setViewportSize(window);
      // The links name the tab in brackets, which the address must not show: "/(inplay)" has to
      // arrive as "/inplay".
      for (const [link, path, title] of [
        ['/(inplay)', '/inplay', 'LIVE'],
        ['/(my-bets)', '/my-bets', 'MY BETS'],
      ] as const) {
        await handOver(page, 'OPEN_LINK', link);
        await page.waitForURL(`**${path}`);
        await expect(heading(page, title).first()).toBeVisible();
        // Anchored at both ends, so a longer id that merely contains "my-bets" is not counted.
        const screens = page.getByTestId(/^(my-bets|live-screen|sport-screen)$/);
        // Counting does not wait, so it comes after the heading is visible. The number is a
        // baseline for the check below: a link that put a second copy on top would give one more.
        const pages = await screens.count();
        await handOver(page, 'OPEN_LINK', `${link}/sport/golf`);
        await expect(heading(page, 'GOLF').first()).toBeVisible();
        await handOver(page, 'OPEN_LINK', link);
        await expect(heading(page, title).first()).toBeVisible();
        await expect(screens, 'the first page, once').toHaveCount(pages);
        // Going home after each tab gives the next link the same starting point, and shows that
        // nothing traps the player.
        await page.getByTestId('tab-home').click();
        await expect(heading(page, 'Home')).toBeVisible();
        await expectPath(page, '/');
      }
    }
  },
);

test('any address leads to a page', async ({ page, open }) => {
  // Pairs an address with the heading it must end at. Among them is one whose last percent escape
  // is cut short, which cannot be decoded and must still give a page.
  const pages: [address: string, title: string][] = [
    ['/sport/golf', 'GOLF'],
    ['/sport/basketball/event/1001?tabId=live', 'CONTINENTAL BASKETBALL'],
    ['/promos/tier-list', 'TIERS & BENEFITS'],
    ['/casino/game', 'Game Unavailable'],
    ['/registration', 'Create your account'],
    ['/registration/address', 'Page Not Found'],
    ['/mybets', 'MY BETS'],
    ['/checkout/nuvei/oauth_return', 'Home'],
    ['/promos/promo/collectionid/7', 'PROMOTIONS'],
    ['/no/such/page', 'Page Not Found'],
    ['/_sitemap', 'Page Not Found'],
    ['/%E0%A4%A', 'Page Not Found'],
    ['/promos/nothing/here', 'Page Not Found'],
  ];
  for (const [address, title] of pages) {
    await open(address);
    await expect(heading(page, title)).toBeVisible();
    // Zero is allowed, since a page may cover the whole window without tabs; two would mean that
    // one set was stacked on another.
    expect(await page.getByTestId('tab-home').count(), `tab bars at ${address}`).toBeLessThanOrEqual(1);
  }
  await open('/no/such/page');
  await page.getByRole('button', { name: 'Go to home screen' }).click();
  await expect(heading(page, 'Home')).toBeVisible();
  await expect(page.getByTestId('tab-home')).toHaveCount(1);
  // A deposit needs a player: the login comes first.
  await open('/deposit');
  await page.waitForURL('**/login?redirectTo=%2Fdeposit');
});

testWith({ address: '/promos', window: desktop })(
  'a desktop window shows modals in a frame over the page',
  async ({ page }) => {
    await expect(heading(page, 'PROMOTIONS')).toBeVisible();
    await page.getByRole('button', { name: 'Settings' }).click();
    const frame = page.getByRole('dialog', { name: 'Settings' });
    await expect(frame).toBeVisible();
    // The box is null while the frame is not visible; the poll then sees undefined and tries again
    // until the width has settled.
    await expect.poll(async () => (await frame.boundingBox())?.width).toBe(500);
    await expect(page.getByTestId('tab-home')).toBeVisible();
    // Key presses go to the element in focus, so the focus must be in the frame before Escape is
    // sent.
    await expect(frame).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(frame).toHaveCount(0);
    await expectPath(page, '/promos');

    // A window made narrow keeps the page.
    await page.setViewportSize({ width: 500, height: 800 });
    await expect(heading(page, 'PROMOTIONS')).toBeVisible();
    await expectPath(page, '/promos');
  },
);

testWith({ address: '/login', window: desktop })(
  'a desktop window shows the tab in front behind the login, and draws no other',
  async ({ page, open }) => {
    await expect(page.getByLabel('Email Address')).toBeVisible();
    // The login was opened by its own address, with no page before it, so the home tab stands in
    // behind it.
    await expect(page.getByTestId('home-scroll')).toBeVisible();

    await open('/us/ms/promos/learn');
    await logIn(page);
    await expect(page.getByTestId('promotions-list')).toBeVisible();
    // Stricter than hidden: the home tab may not be in the document at all.
    await expect(page.getByTestId('home-scroll')).toHaveCount(0);

    await page.setViewportSize({ width: 500, height: 800 });
    await expect(page.getByTestId('tab-bar')).toBeVisible();
    await expect(page.getByTestId('promotions-list')).toBeVisible();
    await expectPath(page, '/promos/learn');
  },
);

test('a kiosk’s code leads through the login to a question, and a press to the kiosk', async ({
  page,
  sandbox,
  open,
}) => {
  // The values decode to "A/B" and "x y". They must be encoded again in the request's path, or the
  // slash would split it in two.
  await open('/retail-auth?slotId=A%2FB&deviceSessionId=x%20y');
  await submitLogin(page);
  await expect(heading(page, 'Log in at the kiosk in front of you?')).toBeVisible();
  // The kiosk may hear nothing until the player has answered the question.
  expect(sandbox.operator.requests.list('/acquire')).toEqual([]);
  await page.getByRole('button', { name: 'Log in at the kiosk' }).click();
  await expect(page.getByLabel('7K2P', { exact: true })).toBeVisible();
  const sent = sandbox.operator.requests.list('/acquire').map(({ method, path, body }) => `${method} ${path} ${body}`);
  expect(sent).toEqual([expect.stringMatching(/\/sb\/devices\/A%2FB\/sessions\/x%20y\/acquire $/)]);
  await page.getByRole('button', { name: "I'm done" }).click();
  await expect(heading(page, 'Home')).toBeVisible();

  await open('/retail-auth?slotId=A%2FB');
  await expect(page.getByText('Scan the QR code again.')).toBeVisible();
});

testWith({ address: '/' })(
  'support is told who the player is, by the platform and in their name only',
  async ({ page, sandbox }) => {
    await logIn(page);
    const { requests, world } = sandbox.operator;
    // Undefined until the first request has come, which is what the poll waits for.
    const signatureRequest = () => requests.list('/sprinklr/signature')[0];
    await expect.poll(signatureRequest).toBeDefined();
    const { headers } = signatureRequest()!;
    // The player is found through the session that the request's authorization belongs to, not
    // through a name the page has sent.
    expect(world.sessionOf(headers.authorization)?.player.username).toBe(VERA);
    expect(headers['x-sprinklr-app-id']).toBeTruthy();
  },
);
