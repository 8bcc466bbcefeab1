/*
 * Drives the casino apps in a browser through whole player journeys. Two long tests share one
 * sign-up and then walk a single page through deposits, play, limits and leaving, so each step
 * builds on the money, account and screen the step before it left behind. Amounts on the page are
 * set against the sandbox, which also scripts wins and failures before the page meets them. The
 * last test skips the sign-up and looks at a start whose flags can't be loaded.
 */
import type { Page } from '@playwright/test';
import { askForExclusion, coolOff, expectCash, limitDailyDeposits, logOut, openMyAccount } from '../support/account';
import { cashier, payWithNewCard, withdrawToCard } from '../support/cashier';
import { gamePage, gameTile } from '../support/casino';
import { rememberState } from '../support/device';
import { balance, heading, seen, submitLogin } from '../support/player';
import {
  codeField,
  enterBirthdayAndPhone,
  enterDetails,
  fillCredentials,
  NEWCOMER,
  proveIdentity,
} from '../support/signUp';
import { steer } from '../support/steer';
import { desktop, expect, test, testWith } from '../support/test';

/** Nothing is known of its owner, who enters and proves their own details. */
const PHONE = '6015550200';
/**
 * Goes to both enterDetails and proveIdentity, so the address that is entered and the one that is
 * proven agree.
 */
const HOME = { city: 'Trenton', state: 'NJ', zip: '08608' };
const press = (page: Page, name: string) => seen(page, 'button', name).click();

/** From the first page to the lobby, as a verified player of New Jersey. */
async function signUp(page: Page): Promise<void> {
  // The state has to be chosen first, and each later helper works on the screen that the one
  // before it leads to, so the order can't change.
  await seen(page, 'radio', 'New Jersey').click();
  await press(page, 'Continue');
  await press(page, 'Sign Up');
  await fillCredentials(page);
  await enterBirthdayAndPhone(page, PHONE);
  await codeField(page).fill(NEWCOMER.code);
  await enterDetails(page, HOME);
  await press(page, 'Prefer not to say');
  await press(page, 'Confirm');
  await proveIdentity(page, PHONE, HOME);
  await press(page, 'Start Playing');
}

testWith({ page: { edition: 'varantis-orlenza-online' }, address: '/' })(
  'a player lives in an app that is a casino alone, from "Sign Up" to a cool-off',
  async ({ visit }) => {
    test.setTimeout(300_000);
    const { page, sandbox, open } = visit;
    // Takes cents, while payWithNewCard takes dollars: a deposit of 50 is checked as 5000.
    const agree = (cents: number) => expectCash(visit, NEWCOMER.email, cents);
    await signUp(page);
    await press(page, 'Deposit, balance $0.00');
    await payWithNewCard(page, 50);
    await agree(5000);

    // Queued before the spin so that the round has a known result: 250 cents, shown as $2.50.
    await steer(sandbox, 'POST', 'casino/next-wins', [250]);
    await gameTile(page, 'Lucky Reef').click();
    await page.getByTestId('play-button').click();
    const game = gamePage(page, 'Lucky Reef');
    await game.getByRole('button', { name: 'Spin' }).click();
    await expect(game.getByText('You win $2.50!')).toBeVisible();
    await game.getByRole('button', { name: 'Lobby' }).click();
    await press(page, 'Close');
    // 5000 for the deposit, less a stake of 100, plus the win of 250, makes 5150.
    await agree(5150);

    // A list of texts has to match in number and order, so one more visible tab, such as one for
    // sports, would fail here.
    await expect(page.getByRole('tab').locator('visible=true')).toHaveText(['Casino', 'Rewards']);
    await page.getByTestId('tab-rewards').click();
    await seen(page, 'menuitem', 'Leaderboards').click();
    await press(page, 'Opt In - Weekend Warm-Up');
    await expect(seen(page, 'button', 'Play - Weekend Warm-Up')).toBeVisible();
    await press(page, 'Weekend Warm-Up');
    await expect(page).toHaveURL(/\/casino\/leaderboard\/\d+$/);

    await openMyAccount(page, 'Withdraw');
    await withdrawToCard(page, 4150);
    await press(page, 'Close');
    // 5150 less the 4150 withdrawn leaves 1000 cents.
    await balance(page, '$10.00');
    await coolOff(page, 7);
    await logOut(page);

    // Even a sports address has to end in the casino's lobby in this edition.
    await open('/sport/basketball');
    await expect(gameTile(page, 'Lucky Reef')).toBeVisible();
  },
);

testWith({ page: { edition: 'quenmark-online-casino' }, window: desktop, expectedErrors: [/status of 40[13]/] })(
  'in the other one a wallet leads back to its own site, a limit is set, and a self-exclusion ends it all',
  async ({ page, context, sandbox, open }) => {
    test.setTimeout(300_000);
    // Makes the sandbox stand for the player's web origin, which the return address is compared
    // with further down.
    await steer(sandbox, 'PUT', 'page', { quenmarkWebOrigin: sandbox.origin });
    await open('/');
    await signUp(page);
    await press(page, 'Deposit');
    await cashier(page).getByRole('button', { name: 'PayPal', exact: true }).click();
    await page.getByTestId('deposit-amount-0').click();
    // The wait for the new page starts together with the click. If the click were awaited first,
    // the wallet could open before anyone listens for it.
    const [wallet] = await Promise.all([context.waitForEvent('page'), page.getByTestId('cashier-submit').click()]);
    await wallet.getByRole('heading', { name: /^Pay \$25.00/ }).waitFor();
    expect(new URL(wallet.url()).searchParams.get('return')).toContain(`${sandbox.origin}/us/nj/casino/payments/`);
    await wallet.getByRole('button', { name: 'Approve payment' }).click();
    await expect(cashier(page).getByRole('heading', { name: '$25.00 is in your account' })).toBeVisible();
    await cashier(page).getByRole('button', { name: 'Done' }).click();

    // A sportsbook's home page alone has the quick-play menu.
    await openMyAccount(page, 'Preferences');
    await expect(seen(page, 'button', 'Payments and Banking')).toBeVisible();
    // A count of zero is also met by a page that is still empty, so the button above is awaited
    // first.
    await expect(page.getByText('Casino Settings')).toHaveCount(0);
    await press(page, 'Close');

    await limitDailyDeposits(page, 100);
    await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
    await askForExclusion(page, '1 Year');
    await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially(NEWCOMER.code);
    await expect(heading(page, 'Success')).toBeVisible();
    await press(page, 'OK');
    await press(page, 'Ok');
    await press(page, 'Log In');
    // The password is the right one, so it is the exclusion that this login has to run into.
    await submitLogin(page, NEWCOMER.email, NEWCOMER.password);
    await expect(
      page
        .getByText(/restricted/i)
        .locator('visible=true')
        .first(),
    ).toBeVisible();
  },
);

testWith({
  page: { edition: 'varantis-orlenza-online' },
  movesTime: true,
  expectedErrors: [/status of 500|answered 500/],
})(
  'without the flags that open it, it says so, and "Try Again" asks for them',
  async ({ page, sandbox, open, advance }) => {
    await rememberState(page, 'nj');
    // Stays in force until it is removed, so the first "Try Again" fails as well.
    const failure = sandbox.operator.controls.add({ path: '/evaluate/flags', status: 500 });
    await open('/');
    await expect(page.getByText('Casino Lobby')).toBeVisible();
    await advance(10_000);
    const notice = heading(page, 'The Casino Isn’t Available');
    await expect(notice).toBeVisible();
    await press(page, 'Try Again');
    // The notice has to go away before it comes back. Otherwise the check after the next ten
    // seconds could pass on the old notice, without a second attempt.
    await expect(notice).toBeHidden();
    await advance(10_000);
    await expect(notice).toBeVisible();
    sandbox.operator.controls.remove(failure);
    await press(page, 'Try Again');
    await expect(gameTile(page, 'Lucky Reef')).toBeVisible();
  },
);
