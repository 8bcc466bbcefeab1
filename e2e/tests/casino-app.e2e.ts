import type { Page } from '@playwright/test';
import { coolOff, expectCash, logOut, openMyAccount } from '../support/account';
import { payWithNewCard, withdrawToCard } from '../support/cashier';
import { gamePage, gameTile } from '../support/casino';
import { balance, seen } from '../support/player';
import {
  codeField,
  enterBirthdayAndPhone,
  enterDetails,
  fillCredentials,
  NEWCOMER,
  proveIdentity,
} from '../support/signUp';
import { steer } from '../support/steer';
import { expect, test, testWith } from '../support/test';

/** Nothing is known of its owner, who enters and proves their own details. */
const PHONE = '6015550200';
const HOME = { city: 'Trenton', state: 'NJ', zip: '08608' };
const press = (page: Page, name: string) => seen(page, 'button', name).click();

testWith({ page: { edition: 'varantis-orlenza-online' }, address: '/' })(
  'a player lives in an app that is a casino alone, from "Sign Up" to a cool-off',
  async ({ visit }) => {
    test.setTimeout(300_000);
    const { page, sandbox, open } = visit;
    const agree = (cents: number) => expectCash(visit, NEWCOMER.email, cents);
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
    await press(page, 'Deposit, balance $0.00');
    await payWithNewCard(page, 50);
    await agree(5000);

    await steer(sandbox, 'POST', 'casino/next-wins', [250]);
    await gameTile(page, 'Lucky Reef').click();
    await page.getByTestId('play-button').click();
    const game = gamePage(page, 'Lucky Reef');
    await game.getByRole('button', { name: 'Spin' }).click();
    await expect(game.getByText('You win $2.50!')).toBeVisible();
    await game.getByRole('button', { name: 'Lobby' }).click();
    await press(page, 'Close');
    await agree(5150);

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
    await balance(page, '$10.00');
    await coolOff(page, 7);
    await logOut(page);

    await open('/sport/basketball');
    await expect(gameTile(page, 'Lucky Reef')).toBeVisible();
  },
);
