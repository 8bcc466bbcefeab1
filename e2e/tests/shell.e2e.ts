import type { Page } from '@playwright/test';
import { test, testWith, desktop, phone } from '../support/test';
import { logIn, submitLogin } from '../support/player';
import { until } from '../support/until';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).locator('visible=true');
const pathOf = (page: Page) => new URL(page.url()).pathname;

/** As the system hands a link to the app that is running. */
const openLink = (page: Page, path: string) => page.evaluate(`__VARANTIS_OPEN_LINK__('${path}')`);

function expectPath(page: Page, path: string): void {
  if (pathOf(page) !== path) throw new Error(`The app is at ${pathOf(page)}, not at ${path}`);
}

testWith({ address: '/promos' })(
  'a modal leaves once, however often Close is pressed, and after a reload too',
  async ({ page }) => {
    await heading(page, 'Rewards').waitFor();
    await page.getByRole('button', { name: 'Log In' }).dblclick();
    const close = page.getByRole('button', { name: 'Close' }).locator('visible=true');
    await close.waitFor();
    expectPath(page, '/login');
    await close.dblclick();
    await heading(page, 'Rewards').waitFor();
    expectPath(page, '/promos');

    // Opened twice by the double tap, it would still be there.
    await page.getByRole('button', { name: 'Log In' }).click();
    await close.waitFor();
    await page.reload();
    await close.waitFor();
    expectPath(page, '/login');
    await close.click();
    await heading(page, 'Home').waitFor();
    if ((await page.getByTestId('tab-home').count()) !== 1) throw new Error('There is more than one set of tabs');
  },
);

testWith({ address: '/promos' })('the selected tab leads back to its first page', async ({ page, open }) => {
  await heading(page, 'Rewards').waitFor();
  // Opened by its address, the page has no first page below it.
  await open('/promos/refer');
  await heading(page, 'Refer a Friend').waitFor();
  await page.getByTestId('tab-rewards').click();
  await heading(page, 'Rewards').waitFor();
  expectPath(page, '/promos');
  await page.getByTestId('tab-live').click();
  await heading(page, 'Live').waitFor();
  await page.getByTestId('tab-live').click();
  await heading(page, 'Live').waitFor();
  expectPath(page, '/inplay');
  await page.getByTestId('tab-rewards').click();
  await heading(page, 'Rewards').waitFor();

  for (const window of [phone, desktop]) {
    await page.setViewportSize(window);
    await openLink(page, '/promos/refer');
    await heading(page, 'Refer a Friend').waitFor();
    // Another tab and back: the page is still there.
    await page.getByTestId('tab-live').click();
    await heading(page, 'Live').waitFor();
    await page.getByTestId('tab-rewards').click();
    await heading(page, 'Refer a Friend').waitFor();
    await page.getByTestId('tab-rewards').click();
    await heading(page, 'Rewards').waitFor();
    expectPath(page, '/promos');
  }
});

testWith({ address: '/' })(
  'the way home leads out of every tab, and a link to a tab to its one first page',
  async ({ page }) => {
    await heading(page, 'Home').waitFor();
    for (const window of [phone, desktop]) {
      await page.setViewportSize(window);
      for (const [link, path, title] of [
        ['/(inplay)', '/inplay', 'Live'],
        ['/(my-bets)', '/my-bets', 'My Bets'],
      ] as const) {
        await openLink(page, link);
        await page.waitForURL(`**${path}`);
        await heading(page, title).first().waitFor();
        const pages = await page.getByTestId('coming-page').count();
        await openLink(page, `${link}/sport/3`);
        await heading(page, 'Sport').first().waitFor();
        await openLink(page, link);
        await heading(page, title).first().waitFor();
        await until('the first page, once', async () => (await page.getByTestId('coming-page').count()) === pages);
        await page.getByRole('button', { name: 'Go to home screen' }).locator('visible=true').click();
        await heading(page, 'Home').waitFor();
        expectPath(page, '/');
      }
    }
  },
);

test('any address leads to a page', async ({ page, open }) => {
  const pages: [address: string, title: string][] = [
    ['/sport/12', 'Sport'],
    ['/sport/12/event/99?tabId=live', 'Event'],
    ['/promos/tier-list', 'Tiers & Benefits'],
    ['/casino/game', 'Game Unavailable'],
    ['/registration/address', 'Join'],
    ['/mybets', 'My Bets'],
    ['/checkout/nuvei/oauth_return', 'Home'],
    ['/promos/promo/collectionid/7', 'Rewards'],
    ['/no/such/page', 'Page Not Found'],
    ['/_sitemap', 'Page Not Found'],
    ['/%E0%A4%A', 'Page Not Found'],
    ['/promos/nothing/here', 'Page Not Found'],
  ];
  for (const [address, title] of pages) {
    await open(address);
    await heading(page, title).waitFor();
    if ((await page.getByTestId('tab-home').count()) > 1) throw new Error(`${address} has more than one set of tabs`);
  }
  await open('/no/such/page');
  await page.getByRole('button', { name: 'Go to home screen' }).click();
  await heading(page, 'Home').waitFor();
  if ((await page.getByTestId('tab-home').count()) !== 1) throw new Error('There is more than one set of tabs');
  // A deposit needs a player: the login comes first.
  await open('/deposit');
  await page.waitForURL('**/login?redirectTo=%2Fdeposit');
});

testWith({ address: '/promos', window: desktop })(
  'a desktop window shows modals in a frame over the page',
  async ({ page }) => {
    await heading(page, 'Rewards').waitFor();
    await page.getByRole('button', { name: 'Settings' }).click();
    const frame = page.getByRole('dialog', { name: 'Settings' });
    await frame.waitFor();
    const box = await frame.boundingBox();
    if (!box || box.width !== 500) throw new Error(`The frame is ${box?.width} wide`);
    await page.getByTestId('tab-home').waitFor();
    await page.keyboard.press('Escape');
    await frame.waitFor({ state: 'detached' });
    expectPath(page, '/promos');

    // A window made narrow keeps the page.
    await page.setViewportSize({ width: 500, height: 800 });
    await heading(page, 'Rewards').waitFor();
    expectPath(page, '/promos');
  },
);

test('a kiosk’s code leads through the login to the kiosk, which is asked once', async ({ page, sandbox, open }) => {
  await open('/retail-auth?slotId=A%2FB&deviceSessionId=x%20y');
  await submitLogin(page);
  await page.getByLabel('7K2P', { exact: true }).waitFor();
  const sent = sandbox.operator.requests.list('/acquire').map(({ method, path, body }) => `${method} ${path} ${body}`);
  const [only, ...others] = sent;
  if (!only?.endsWith('/sb/devices/A%2FB/sessions/x%20y/acquire ') || others.length > 0)
    throw new Error(sent.join('\n'));
  await page.getByRole('button', { name: "I'm done" }).click();
  await heading(page, 'Home').waitFor();

  await open('/retail-auth?slotId=A%2FB');
  await page.getByText('Scan the QR code again.').waitFor();
});

testWith({ address: '/' })(
  'support is told who the player is, by the platform and in their name only',
  async ({ page, sandbox }) => {
    await logIn(page);
    const asked = await until(
      'a request for the chat’s signature',
      () => sandbox.operator.requests.list('/sprinklr/signature')[0],
    );
    const player = sandbox.operator.world.sessionOf(asked.headers.authorization)?.player;
    if (player?.username !== 'vera@sandbox.test' || !asked.headers['x-sprinklr-app-id'])
      throw new Error('The request names no player');
  },
);
