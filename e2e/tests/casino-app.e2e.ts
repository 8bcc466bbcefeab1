import type { Page } from '@playwright/test';
import { coolOff, expectCash, logOut, openMyAccount } from '../support/account';
import { payWithNewCard, withdrawToCard } from '../support/cashier';
import { gamePage, gameTile } from '../support/casino';
import { balance, heading, seen } from '../support/player';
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

const PHONE = '6015550200';
const HOME = { city: 'Trenton', state: 'NJ', zip: '08608' };
const press = (page: Page, name: string | RegExp) => seen(page, 'button', name).click();

const edition = (process.env.CASINO_EDITION ?? 'varantis-orlenza-online') as 'varantis-orlenza-online';

testWith({ page: { edition }, address: '/' })(
  'a player lives in an app that is a casino alone, from "Sign Up" to a cool-off',
  async ({ visit }) => {
    test.setTimeout(300_000);
    const { page, sandbox } = visit;
    const agree = (cents: number) => expectCash(visit, NEWCOMER.email, cents);
    const shot = async (name: string) => {
      if (!process.env.SHOTS) return;
      await page.waitForTimeout(800);
      await page.screenshot({ path: `${process.env.SHOTS}/${name}.png` });
    };
    await shot('a0');
    await seen(page, 'radio', 'New Jersey').click();
    await shot('a1');
    await press(page, 'Continue');
    await press(page, 'Sign Up');
    await shot('a2');
    await fillCredentials(page);
    await enterBirthdayAndPhone(page, PHONE);
    await codeField(page).fill(NEWCOMER.code);
    await enterDetails(page, HOME);
    await press(page, 'Prefer not to say');
    await shot('a3');
    await press(page, 'Confirm');
    await proveIdentity(page, PHONE, HOME);
    await shot('a4');
    await press(page, 'Start Playing');
    await press(page, 'Deposit, balance $0.00');
    await shot('a5');
    await payWithNewCard(page, 50);
    await shot('a6');
    await agree(5000);

    await steer(sandbox, 'POST', 'casino/next-wins', [250]);
    await gameTile(page, 'Lucky Reef').click();
    await shot('b0');
    await page.getByTestId('play-button').click();
    const game = gamePage(page, 'Lucky Reef');
    await game.getByRole('button', { name: 'Spin' }).click();
    await expect(game.getByText('You win $2.50!')).toBeVisible();
    await shot('b1');
    await game.getByRole('button', { name: 'Lobby' }).click();
    await shot('b2');
    await press(page, 'Close');
    await agree(5150);

    await page.getByTestId('tab-rewards').click();
    await shot('c0');
    await seen(page, 'menuitem', 'Leaderboards').click();
    await press(page, /^Opt In/);
    await shot('c1');
    await openMyAccount(page, 'Withdraw');
    await withdrawToCard(page, 4150);
    await press(page, 'Close');
    await balance(page, '$10.00');
    await coolOff(page, 7);
    await shot('d0');
    await logOut(page);
    await shot('d1');
    await expect(heading(page, 'Casino')).toBeVisible();
  },
);
