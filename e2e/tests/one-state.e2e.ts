/*
 * Takes a newcomer through an account's whole course in two editions of the app: an outage, the
 * sign-up, a deposit, a bet of ten dollars and a withdrawal. The helpers hold the steps that both
 * states share, while the tests add each state's own questions, proof of identity and way of
 * moving money. The outage comes first and ends with the "Join" button in view, from where the
 * sign-up sets out. The cash left at the end ties the amounts of all steps together.
 */
import type { Page } from '@playwright/test';
import { expectCash, logOut, openMyAccount } from '../support/account';
import { placeBet, pressKeys, pressPrice, receipt } from '../support/betslip';
import { moveMoneyHosted, payWithNewCard, withdrawToCard } from '../support/cashier';
import { heading, logIn, seen } from '../support/player';
import {
  codeField,
  enterBirthdayAndPhone,
  enterCredentials,
  enterDetails,
  NEWCOMER,
  proveIdentity,
} from '../support/signUp';
import { EVENTS, linesOf } from '../support/sportsbook';
import { steer } from '../support/steer';
import { expect, test, testWith, type Visit } from '../support/test';

const press = (page: Page, name: string) => seen(page, 'button', name).click();

/** An outage page has the brand's pictures and the state's helpline. Then the app comes back. */
async function outlastOutage({ page, sandbox }: Visit, region: string, hotline: string): Promise<void> {
  // The app is already open when the region goes down, so it takes the reload to start it inside
  // the outage.
  await steer(sandbox, 'PUT', `outage/regions/${region}`);
  await page.reload();
  await expect(heading(page, 'Service outage')).toBeVisible();
  await expect(seen(page, 'link', `Call ${hotline}`)).toBeVisible();
  const pictures = page.locator('img[src*="/outage/"]');
  // The count has to come before the widths: `Math.min()` of an empty list is Infinity, which
  // would pass the check below without a single picture.
  await expect(pictures).toHaveCount(3);
  // `naturalWidth` is 0 for an image that has not loaded or is broken, so a smallest width above 0
  // means that all three have arrived.
  const widths = () => pictures.evaluateAll((all) => all.map((each) => (each as HTMLImageElement).naturalWidth));
  await expect.poll(async () => Math.min(...(await widths())), 'the width of the smallest picture').toBeGreaterThan(0);
  await steer(sandbox, 'DELETE', `outage/regions/${region}`);
  await press(page, 'Check again');
  await expect(seen(page, 'button', 'Join')).toBeVisible();
}

/** From "Join" to the state's last question of its own. */
async function signUp(page: Page, phone: string, home: { city: string; state: string; zip: string }): Promise<void> {
  // The order is that of the form's steps. The state's own questions and the final "Confirm" are
  // left to the caller, since they differ.
  await enterCredentials(page);
  await enterBirthdayAndPhone(page, phone);
  await codeField(page).fill(NEWCOMER.code);
  await enterDetails(page, home);
}

async function betTenDollars(page: Page): Promise<void> {
  await press(page, 'Bet Now');
  await page.getByTestId('all-sports-live').click();
  await pressPrice(page, linesOf(EVENTS.liveBasketball).moneyline.home);
  await pressKeys(page, '10');
  await placeBet(page);
  // The receipt is closed here, so the caller can go straight on to the account.
  await receipt(page).getByRole('button', { name: 'Done' }).click();
}

testWith({ address: '/', page: { edition: 'varantis-washington-orvanic' }, movesTime: true })(
  'in Washington a player signs up, shows their ID at the casino, pays in, bets and withdraws',
  async ({ visit, advance }) => {
    // Five minutes, because one test walks through the whole course.
    test.setTimeout(300_000);
    const { page } = visit;
    await outlastOutage(visit, 'wa-ov', '1-800-547-6133');

    await signUp(page, '5095550200', { city: 'Spokane', state: 'WA', zip: '99201' });
    await press(page, 'Confirm');
    await expect(page.getByText('Orvanic Resort').locator('visible=true').first()).toBeVisible();
    // The approval takes time to come through. 61 seconds are moved on by the test's clock, not
    // waited for.
    await advance(61_000);
    await expect(heading(page, "You're verified!")).toBeVisible();
    await expect(page.getByText('Two $25 Bonus Bets').locator('visible=true').first()).toBeVisible();
    await press(page, 'Start Betting');

    await press(page, 'Deposit Now');
    await payWithNewCard(page, 50);
    await betTenDollars(page);
    await openMyAccount(page, 'Withdraw');
    // This helper counts in cents, unlike `payWithNewCard` above, which is given 50 for $50. 1500
    // is $15.
    await withdrawToCard(page, 1500);
    await press(page, 'Close');
    // $50 paid in, less the $10 bet and the $15 withdrawn, leaves $25, or 2500 cents.
    await expectCash(visit, NEWCOMER.email, 2500);
  },
);

testWith({ address: '/', page: { edition: 'brockfield-nevada' } })(
  'in Nevada a player of the other brand signs up, pays in, bets and withdraws',
  async ({ visit }) => {
    test.setTimeout(300_000);
    const { page } = visit;
    const home = { city: 'Las Vegas', state: 'NV', zip: '89109' };
    await outlastOutage(visit, 'nv-bq', '1-800-GAMBLER');

    await signUp(page, '7025550200', home);
    // A question that Washington does not ask. It has to be answered before "Confirm".
    await press(page, 'Join Varantis Rewards');
    await press(page, 'Confirm');
    // Phone and home are the same as those given at the sign-up.
    await proveIdentity(page, '7025550200', home);
    await expect(page.getByText('Two $25 Bonus Bets').locator('visible=true').first()).toBeVisible();
    await press(page, 'Start Betting');

    await press(page, 'Deposit Now');
    await moveMoneyHosted(page, 'Deposit', 50);
    await betTenDollars(page);
    await openMyAccount(page, 'Withdraw');
    // Dollars in both directions here: 15 is the same amount as the 1500 cents in Washington, so
    // the same 2500 cents remain.
    await moveMoneyHosted(page, 'Withdraw', 15);
    await press(page, 'Close');
    await expectCash(visit, NEWCOMER.email, 2500);

    // Somebody else has to show their papers at one of the brand's casinos.
    await logOut(page);
    await logIn(page, 'tobias@sandbox.test');
    await visit.open('/verification/check');
    await expect(page.getByText('Silver Spur Casino').locator('visible=true').first()).toBeVisible();
  },
);
