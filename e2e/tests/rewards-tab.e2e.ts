/*
 * Follows promotions from their cards through joining, betting or depositing to the bonus, and
 * checks how the tabs around them behave. Rules added to the sandbox's controls hold back, refuse
 * or lose an answer, which makes the states in between long enough to observe; removing a rule
 * lets things go on. The page shows what the player is told, while the recorded requests show how
 * often the service was asked. Other tests cover guests, a player on a break and an edition
 * without sports.
 */
import type { Page } from '@playwright/test';
import { coolOff } from '../support/account';
import { rememberState } from '../support/device';
import { placeBet, pressKeys, pressPrice } from '../support/betslip';
import { cashier } from '../support/cashier';
import { heading, logIn, seen, VERA } from '../support/player';
import { navigate } from '../support/routes';
import { EVENTS, linesOf } from '../support/sportsbook';
import { setFlag } from '../support/steer';
import { desktop, expect, test, testWith } from '../support/test';

/**
 * The start of the opt-in address, used both to set rules for these requests and to list them. The
 * promotion's id follows it.
 */
const OPT_IN = '/gw/growth/v3/promos/opt-in/';

const tab = (page: Page, name: string) => page.getByTestId('reward-tabs').getByRole('menuitem', { name, exact: true });
const details = (page: Page) => page.getByTestId('promo-detail').locator('visible=true');
/**
 * The label starts with what the button does at the moment, so "Opt In", "Opting In..." and "Bet
 * Now" find the same card in successive states.
 */
const cardButton = (page: Page, name: string) => seen(page, 'button', `${name}: Bet $10, Get a $5 Bonus Bet`);

testWith({ address: '/promos' })(
  'a player joins a promotion, does what it asks for, and gets its bonus',
  async ({ page, open, sandbox }) => {
    const { world, requests, controls } = sandbox.operator;
    await logIn(page);
    await tab(page, 'Promotions').click();

    // While the answer is held, the button has to stay disabled; without the hold that state could
    // pass before it was seen.
    const held = controls.add({ path: OPT_IN, hold: true });
    await cardButton(page, 'Opt In').click();
    await expect(cardButton(page, 'Opting In...')).toBeDisabled();
    controls.remove(held);
    await expect(cardButton(page, 'Bet Now')).toBeVisible();
    const account = world.accountByUsername(VERA)!;
    // Matching against an array also compares its length, so this proves that exactly one request
    // was sent, for this player and with an empty body.
    expect(requests.list(OPT_IN)).toMatchObject([
      { path: expect.stringMatching(/\/bet-10-get-5$/), body: '', headers: { playerid: account.externalId } },
    ]);

    await cardButton(page, 'More Info').click();
    await expect(details(page)).toContainText('Opted In');
    await expect(details(page)).toContainText('Bet $10 or more');
    // The sheet lies over the tabs, and leads back into them.
    await seen(page, 'button', 'Bet Now').click();
    await expect(heading(page, 'Home')).toBeVisible();
    await expect(details(page)).toBeHidden();
    // The count includes hidden elements, so a second tab bar left in the page would fail here.
    await expect(page.getByTestId('tab-bar')).toHaveCount(1);

    // Counted before the bet, because the player may own bonus bets already.
    const owned = world.bonuses.freeBetsOf(account).length;
    await open(`/sport/basketball/event/${EVENTS.in23Hours}`);
    await pressPrice(page, linesOf(EVENTS.in23Hours).moneyline.home);
    await pressKeys(page, '10');
    await placeBet(page);
    // Amounts are in cents: the $5 bonus is 500. With the length one higher than before, the bet
    // has earned one bonus and not several.
    expect(world.bonuses.freeBetsOf(account).map(({ amountCents }) => amountCents)).toContain(500);
    expect(world.bonuses.freeBetsOf(account)).toHaveLength(owned + 1);

    await open('/promos/promotions');
    await cardButton(page, 'More Info').click();
    await expect(details(page)).toContainText('Congrats your $5 Bonus Bet is ready!');
    await expect(seen(page, 'button', 'View Your Bonus Bet')).toBeVisible();
  },
);

testWith({ address: '/promos/promotions', expectedErrors: [/status of 409/] })(
  'who can’t join yet is told why, or led to what is missing',
  async ({ page, open, sandbox }) => {
    const { requests, controls } = sandbox.operator;
    // Still a guest here, so the button leads to the login form instead of sending an opt-in.
    await cardButton(page, 'Opt In').click();
    await expect(page.getByLabel('Email Address')).toBeVisible();
    await page.goBack();

    await logIn(page);
    const failure = page.getByText('We couldn’t opt you in. Please try again.');
    const failing = controls.add({ path: OPT_IN, status: 409 });
    await cardButton(page, 'Opt In').click();
    await expect(failure).toBeVisible();
    // After a refusal the button can be pressed again and the message goes away by itself. The
    // single request shows that the app does not repeat a refused opt-in.
    await expect(cardButton(page, 'Opt In')).toBeEnabled();
    await expect(failure).toBeHidden();
    expect(requests.list(OPT_IN)).toHaveLength(1);

    // Whoever has closed the details before the answer hears of it too.
    const held = controls.add({ path: OPT_IN, status: 409, hold: true });
    await cardButton(page, 'More Info').click();
    await seen(page, 'button', 'Opt In').click();
    // The request must have gone out before the details are closed, or there would be no answer
    // left to miss. It is the second, after the refused one above.
    await expect.poll(() => requests.list(OPT_IN).length).toBe(2);
    await page.goBack();
    await expect(details(page)).toBeHidden();
    controls.remove(held);
    await expect(failure).toBeVisible();
    controls.remove(failing);

    // The newer service knows promotions by other ids, in lists and sheets alike.
    await setFlag(sandbox, 'ff_mdmPromoMigration', true);
    await open('/promos/promotions');
    // Until the flags are there, the older list shows.
    await expect.poll(() => requests.list('/v5/allpromos').length).toBeGreaterThan(0);
    await cardButton(page, 'More Info').click();
    // The address shows that the card now opens by the newer kind of id.
    await expect(page).toHaveURL(/\/promo\/collectionid\//);
    await expect(details(page)).toContainText('Bet $10 or more');
  },
);

testWith({ address: '/promos/promotions', expectedErrors: [/ERR_|Failed to load/] })(
  'an opt-in that is carried out after its answer was lost is never called failed, and is sent once',
  async ({ page, sandbox }) => {
    const { requests, controls } = sandbox.operator;
    await logIn(page);
    // The answer gets lost while the opt-in itself is held back, so for now the app can know
    // neither success nor failure, and has to say so.
    const late = controls.add({ path: OPT_IN, late: true, hold: true, times: 1 });
    await cardButton(page, 'Opt In').click();
    await expect(page.getByText('We’re still finding out whether you’re opted in.')).toBeVisible();
    await expect(cardButton(page, 'Opting In...')).toBeDisabled();
    controls.remove(late);
    // The app has to find out by itself that the opt-in went through, hence the longer wait. The
    // count below shows that it did not send the opt-in again to do so.
    await expect(cardButton(page, 'Bet Now')).toBeVisible({ timeout: 15_000 });
    expect(requests.list(OPT_IN)).toHaveLength(1);
  },
);

test('the way back from each tab of the rewards leads to For You', async ({ page, open }) => {
  await open('/promos/bonuses');
  await expect(heading(page, 'Your bonuses')).toBeVisible();
  await tab(page, 'For You').click();
  await expect(heading(page, 'PROMOTIONS')).toBeVisible();
  await tab(page, 'Promotions').click();
  await expect(page).toHaveURL(/promotions$/);
  await tab(page, 'Learn').click();
  await expect(seen(page, 'button', 'More Info: How Bonus Bets Work')).toBeVisible();
  // Three tabs were chosen since For You, yet one step back skips Promotions: changing tabs does
  // not pile up history.
  await page.goBack();
  await expect(page).toHaveURL(/\/promos$/);
  await expect(tab(page, 'For You')).toHaveAttribute('aria-current', 'page');
});

testWith({ window: { width: 320, height: 568 } })(
  'the chosen tab stays in sight when another one joins the strip',
  async ({ page, open, sandbox }) => {
    const { controls } = sandbox.operator;
    // The Games tab appears once this list has answered. Holding the list lets Refer come into
    // view first, so that the strip then grows under a tab already chosen.
    const held = controls.add({ path: '/allpromos', hold: true });
    await open('/promos/refer');
    await expect(tab(page, 'Refer')).toBeInViewport({ ratio: 1 });
    // Without this check the Games tab might have been there from the start, and the last one
    // would prove nothing.
    await expect(tab(page, 'Games')).toHaveCount(0);
    controls.remove(held);
    await expect(tab(page, 'Games')).toBeAttached();
    await expect(tab(page, 'Refer')).toBeInViewport({ ratio: 1 });
  },
);

testWith({ address: '/promos/promotions' })(
  'a promotion asks for its deposit until that was large enough',
  async ({ page, sandbox }) => {
    const name = 'Top Up $50, Get a $10 Bonus Bet';
    // Needs the details open on a promotion already joined, as that is where "Deposit Now" is
    // pressed. It returns once the cashier is hidden, so that the next deposit can begin.
    const deposit = async (dollars: number) => {
      await seen(page, 'button', 'Deposit Now').click();
      await cashier(page).getByRole('button', { name: /^Visa/ }).click();
      await page.getByLabel('CVV', { exact: true }).fill('123');
      await page.getByLabel('Other Amount').fill(String(dollars));
      await page.getByTestId('cashier-submit').click();
      await cashier(page).getByRole('button', { name: 'Done' }).click();
      await expect(cashier(page)).toBeHidden();
    };
    await logIn(page);
    await seen(page, 'button', `More Info: ${name}`).click();
    await seen(page, 'button', 'Opt In').click();
    await expect(details(page)).toContainText('Opted In');

    // $20 falls short of the $50 asked for, so the button has to remain; the $50 that follows is
    // enough and removes it.
    await deposit(20);
    const lists = () => sandbox.operator.requests.list('/allpromos').length;
    // Read after the first deposit, so that lists counted up to then are not taken for the new one
    // awaited at the end.
    const before = lists();
    await expect(seen(page, 'button', 'Deposit Now')).toBeVisible();
    await deposit(50);
    await expect(details(page)).toContainText('Congrats your $10 Bonus Bet is ready!');
    await expect(seen(page, 'button', 'Deposit Now')).toHaveCount(0);
    await expect.poll(lists).toBeGreaterThan(before);
  },
);

testWith({ window: desktop, expectedErrors: [/status of 404/, /HTTP 404/] })(
  'a promotion’s own address opens it for guests, its explanation closes back into it, and an old one says so',
  async ({ page, open, sandbox }) => {
    const opened: string[] = [];
    // Records each address a frame passes through, as a wrong one that was soon replaced would be
    // gone by the time the page is checked.
    page.on('framenavigated', (frame) => void opened.push(frame.url()));
    await open('/promos/promo/bet-10-get-5');
    await expect(details(page)).toContainText('Bet $10 or more');
    expect(opened.filter((url) => url.includes('undefined'))).toEqual([]);

    await seen(page, 'button', /^How to Use/i).click();
    await expect(page.getByTestId('how-to-use-details')).toBeVisible();
    // Escape closes the explanation alone; the promotion beneath it must stay open.
    await page.keyboard.press('Escape');
    await expect(details(page)).toBeVisible();

    // Asked once: that it is gone is an answer.
    const gone = '/gw/growth/v4/contentstack/promo';
    sandbox.operator.controls.add({ path: gone, status: 404 });
    // The promotion opened above may have used the same service, so the count is compared and not
    // taken as a total.
    const before = sandbox.operator.requests.list(gone).length;
    await open('/promos/promo/long-gone');
    await expect(heading(page, 'This promotion has ended')).toBeVisible();
    expect(sandbox.operator.requests.list(gone)).toHaveLength(before + 1);
  },
);

testWith({ address: '/us/nj/promos', page: { edition: 'varantis-sportsbook' } })(
  'a player who takes a break is offered nothing to play, by sports or casino',
  async ({ page, visit }) => {
    await logIn(page, 'jersey@sandbox.test');
    // Shows that there are offers before the break, so that their absence afterwards means
    // something.
    await expect(seen(page, 'button', 'View All: CASINO PROMOTIONS')).toBeVisible();
    await coolOff(page, 3);
    const pages = [
      'promotions',
      'casino/promo/double-your-deposit',
      'leaderboards',
      'leaderboard/12',
      'leaderboard/12/details',
    ];
    // Inside the map callback "page" is the path and not the browser's page. "promotions" becomes
    // /promos/promotions, for example.
    for (const path of ['/promos', ...pages.map((page) => `/promos/${page}`)]) {
      await navigate(visit, path);
      // Has to come before the count of buttons: a page that had not rendered yet would have none
      // either, and would pass.
      await expect(heading(page, 'You’re taking a break')).toBeVisible();
      await expect(
        page.getByRole('button', { name: /^(Opt In|Bet Now|Play|Deposit Now)/ }).locator('visible=true'),
      ).toHaveCount(0);
    }
  },
);

testWith({ page: { edition: 'varantis-orlenza-online' } })(
  'an app without sports opens the rewards on its casino’s promotions',
  async ({ page, open }) => {
    // This address names no state, unlike /us/nj/promos in the test above, so the state is set
    // before the app opens.
    await rememberState(page, 'nj');
    await open('/promos');
    const first = page.getByTestId('casino-for-you').locator('visible=true');
    await expect(
      first.getByRole('button', { name: 'Opt In and Deposit: Double Your Deposit up to $100' }),
    ).toBeVisible();
    await expect(page.getByRole('button', { name: /^Bet Now/ })).toHaveCount(0);
  },
);
