/*
 * Tests that pages do not jump once they show something, whether late data, a login or a dialog
 * comes in between. Most follow one path: start the watcher, open the page, let it settle, act if
 * need be, settle again and read what moved. The watcher has to start before the page opens, or
 * early shifts would go unseen. Prices may not move at all, while the page as a whole is allowed a
 * small shift in the tests that measure it.
 */
import { logOut } from '../support/account';
import { openCasino, withCasino } from '../support/casino';
import { logIn, seen } from '../support/player';
import { pushOf } from '../support/push';
import { EVENTS } from '../support/sportsbook';
import { watchStillness } from '../support/stillness';
import { desktop, expect, phone, test, testWith, type Visit } from '../support/test';

/** Once the streams are open and nothing is on its way, what comes late has come. */
async function settle({ page, sandbox }: Pick<Visit, 'page' | 'sandbox'>) {
  // The count is a lower bound, because a login may add sessions to the first three.
  await expect.poll(async () => (await pushOf(sandbox).sessions()).length, 'push sessions').toBeGreaterThanOrEqual(3);
  await page.waitForLoadState('networkidle');
}

/**
 * The keys go into the test titles, and two of them are picked out again for the quick-picks
 * tests.
 */
const PAGES = {
  home: '/',
  sport: '/sport/basketball',
  'live event': `/sport/basketball/event/${EVENTS.liveBasketball}`,
  // Their scores bring scorers, or the names of the sets.
  'live soccer event': `/sport/football/event/${EVENTS.liveSoccer}`,
  'live tennis event': `/sport/tennis/event/${EVENTS.liveTennis}`,
  'coming event': `/sport/americanfootball/event/${EVENTS.showcase}`,
  rewards: '/promos',
};

// Two window sizes and seven pages make 14 tests.
for (const [size, window] of Object.entries({ phone, desktop })) {
  for (const [name, address] of Object.entries(PAGES)) {
    testWith({ window })(
      `on a ${size} the ${name} page stands still once it shows something`,
      async ({ page, sandbox, open }) => {
        const readUnrest = await watchStillness(page);
        await open(address);
        await settle({ page, sandbox });
        const unrest = await readUnrest();
        expect(unrest.movedPrices, 'prices that moved').toEqual([]);
        // The causes are passed as the message, so a failure says what shifted and not only how
        // much.
        expect(unrest.shifted, unrest.causes.join('\n')).toBeLessThan(0.02);
      },
    );
  }
}

testWith(withCasino)('the casino lobby stands still once it shows something', async ({ page, sandbox, open }) => {
  const readUnrest = await watchStillness(page);
  await openCasino({ page, open });
  await settle({ page, sandbox });
  const { shifted, causes } = await readUnrest();
  expect(shifted, causes.join('\n')).toBeLessThan(0.02);
});

for (const name of ['home', 'live event'] as const) {
  test(`quick picks that come late move no price of the ${name} page`, async ({ page, sandbox, open }) => {
    // The answer comes four seconds late, well after the prices are likely to be on screen, so
    // room for it must have been kept.
    sandbox.operator.controls.add({ path: '/quick-picks', delayMs: 4000 });
    const readUnrest = await watchStillness(page);
    await open(PAGES[name]);
    await settle({ page, sandbox });
    expect((await readUnrest()).movedPrices).toEqual([]);
  });
}

for (const [size, window] of Object.entries({ phone, desktop })) {
  testWith({ window })(`on a ${size} a login moves nothing on the page below it`, async ({ page, sandbox, open }) => {
    const readUnrest = await watchStillness(page);
    await open('/inplay');
    await settle({ page, sandbox });
    await logIn(page);
    await expect(page.getByTestId('session-timer-footer').locator('visible=true')).toBeVisible();
    // The credits show on a desktop only, so a phone expects none.
    await expect(page.getByText('Reward Credits').locator('visible=true')).toHaveCount(size === 'desktop' ? 1 : 0);
    // The login sets off requests of its own, so the page has to settle a second time before the
    // result is read.
    await settle({ page, sandbox });
    expect((await readUnrest()).movedPrices).toEqual([]);
  });
}

testWith({ window: desktop })(
  'on a desktop the home page shows around its dialogs, and neither a login nor a log-out moves it',
  async ({ page, sandbox, open }) => {
    const readUnrest = await watchStillness(page);
    await open('/');
    await settle({ page, sandbox });
    const links = page.getByRole('menubar', { name: 'Quick links' });
    // The order of the links is kept as text. A login may sort them for the player, but after the
    // log-out they have to read the same again.
    const before = await links.innerText();
    await seen(page, 'button', 'Settings').click();
    await expect(seen(page, 'button', 'Odds Format')).toBeVisible();
    await expect(page.getByRole('dialog', { name: 'Settings' })).toBeFocused();
    await page.keyboard.press('Escape');
    // The settings must leave no trace in the address once they are closed.
    await expect(page).toHaveURL(`${sandbox.origin}/`);
    await logIn(page);
    // The lists that are sorted for the player come now.
    await settle({ page, sandbox });
    await logOut(page);
    await settle({ page, sandbox });
    expect((await readUnrest()).movedPrices).toEqual([]);
    await expect.poll(() => links.innerText()).toBe(before);
  },
);

testWith({ address: '/' })(
  'a page that is ranked anew after a login waits until the player refreshes it',
  async ({ page }) => {
    const featured = page.getByTestId('event-display-group-featured');
    await expect(featured).toBeVisible();
    // The empty function only satisfies the compiler. A promise runs its executor at once, so the
    // real resolver is in place before the route can be used.
    let isLoggedIn = () => {};
    const login = new Promise<void>((resolve) => (isLoggedIn = resolve));
    let isRanked = false;
    await page.route('**/v4/home', async (route) => {
      const response = await route.fetch();
      const { eventDisplayGroups } = (await response.json()) as { eventDisplayGroups: object[] };
      // The answer is fetched at once but kept back until the test says that the login is done, so
      // it cannot arrive too early.
      await login;
      // Without the match that leads the page.
      await route.fulfill({ response, json: { eventDisplayGroups: eventDisplayGroups.slice(1) } });
      // Set only after the page was given the shortened list. Without this sign the check that the
      // match still shows could pass before anything had come.
      isRanked = true;
    });
    await logIn(page);
    isLoggedIn();
    await expect.poll(() => isRanked).toBe(true);
    await page.waitForLoadState('networkidle');
    await expect(featured).toBeVisible();
    // The refresh goes through the same route. The promise is already resolved, so nothing is held
    // now, and the leading match disappears.
    await seen(page, 'button', 'Refresh').click();
    await expect(featured).toHaveCount(0);
  },
);
