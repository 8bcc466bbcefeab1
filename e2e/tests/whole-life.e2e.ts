/*
 * Takes a new player from sign-up to a cool-off, once with sports bets alone and once in New
 * Jersey with casino games and reward credits. Both tests share a beginning, which leaves $40 in
 * cash and one open bet, and an end, which withdraws all but $10. Between them each test keeps its
 * own running sum in cents and has it checked after the steps that move money. The sandbox decides
 * results and wins, so the sums can be foretold.
 */
import type { Page } from '@playwright/test';
import { coolOff, expectCash, limitDailyDeposits, logOut, moveTo, openMyAccount } from '../support/account';
import { betCard, cashOut, placeBet, pressKeys, pressPrice, receipt } from '../support/betslip';
import { bettingOf } from '../support/betting';
import { payWithNewCard, withdrawToCard } from '../support/cashier';
import { chooseTenSpins, gamePage, withCasino } from '../support/casino';
import { seen } from '../support/player';
import {
  codeField,
  enterBirthdayAndPhone,
  enterDetails,
  fillCredentials,
  HOME,
  NEWCOMER,
  proveIdentity,
} from '../support/signUp';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { steer } from '../support/steer';
import { expect, test, testWith, type Visit } from '../support/test';

/** Nothing is known of its owner, who enters and proves their own details. */
const PHONE = '6015550200';
const press = (page: Page, name: string) => seen(page, 'button', name).click();

/** From the first step of a sign-up to a first bet of $10 on what is played now. */
async function begin({ page }: Visit, agree: (cents: number) => Promise<void>, home = HOME): Promise<void> {
  await fillCredentials(page);
  await enterBirthdayAndPhone(page, PHONE);
  await codeField(page).fill(NEWCOMER.code);
  await enterDetails(page, home);
  // New Jersey wants to know the gender.
  if (home !== HOME) await press(page, 'Prefer not to say');
  await press(page, 'Confirm');
  await proveIdentity(page, PHONE, home);
  await press(page, 'Start Betting');
  // The limit of $60 is set before the first deposit and leaves room for its $50.
  await limitDailyDeposits(page, 60);

  await press(page, 'Deposit Now');
  await payWithNewCard(page, 50);
  await agree(5000);

  await press(page, 'Bet Now');
  await page.getByTestId('all-sports-live').click();
  await pressPrice(page, linesOf(EVENTS.liveBasketball).moneyline.home);
  await pressKeys(page, '10');
  await placeBet(page);
  await receipt(page).getByRole('button', { name: 'Done' }).click();
  await agree(4000);
}

/** With $10 left in the account. */
async function end({ page }: Visit, agree: (cents: number) => Promise<void>, cash: number): Promise<void> {
  await openMyAccount(page, 'Withdraw');
  await withdrawToCard(page, cash - 1000);
  await press(page, 'Close');
  await agree(1000);
  await coolOff(page, 7);
  await logOut(page);
}

testWith({ address: '/' })(
  'from "Join" to a cool-off by pressing alone: header, history and ledger agree to the cent',
  async ({ visit }) => {
    test.setTimeout(300_000);
    const { page, sandbox } = visit;
    const book = bettingOf(sandbox);
    const agree = (cents: number) => expectCash(visit, NEWCOMER.email, cents);
    await press(page, 'Join');
    await begin(visit, agree);

    await pressPrice(page, linesOf(EVENTS.liveFootball).moneyline.home);
    await page.getByTestId('betslip-offers').locator('visible=true').first().click();
    await press(page, 'Apply $10 Bonus Bet');
    await (await placeBet(page)).getByText('View My Bets').click();
    // The bonus bet pays the stake, so the cash stays at 4000.
    await agree(4000);

    // Newest first: the bonus bet was placed after the single from `begin`.
    const [free, single] = book.bets(NEWCOMER.email);
    const bought = await cashOut(page, single!.id);
    await agree(4000 + bought);
    // The bonus bet backs the home side, which wins 50 to 1, so its potential return is added to
    // the cash in full.
    sportsbookOf(sandbox).end(EVENTS.liveFootball, { home: 50, away: 1 });
    await page.getByTestId('bets-tab-settled').locator('visible=true').click();
    await expect(betCard(page, free!.id)).toContainText('Won');
    const cash = 4000 + bought + free!.potentialReturnsCents;
    await agree(cash);
    await end(visit, agree, cash);
  },
);

testWith({ address: '/', ...withCasino })(
  'the same in New Jersey, with a casino, a shop for credits and an account in another state',
  async ({ visit }) => {
    test.setTimeout(420_000);
    const { page, sandbox } = visit;
    const book = bettingOf(sandbox);
    const agree = (cents: number) => expectCash(visit, NEWCOMER.email, cents);
    await seen(page, 'radio', 'New Jersey').click();
    await press(page, 'Continue');
    await press(page, 'Join');
    await press(page, 'View welcome offer details');
    await press(page, 'Change Promo Code');
    await seen(page, 'textbox', 'Enter promo code').fill('CREDITS20');
    await press(page, 'Apply');
    await expect(page.getByText('PROMO CLAIMED: CREDITS20')).toBeVisible();
    // A home of its own, not `HOME`, makes `begin` answer the question about gender as well.
    await begin(visit, agree, { city: 'Trenton', state: 'NJ', zip: '08608' });

    await page.getByTestId('tab-bets').click();
    // Only the bet from `begin` exists by now, so the first entry is the one to cash out.
    let cash = 4000 + (await cashOut(page, book.bets(NEWCOMER.email)[0]!.id));
    await agree(cash);

    await page.getByTestId('tab-rewards').click();
    await press(page, 'View All: CASINO PROMOTIONS');
    await press(page, 'Opt In: Play $50, Get a $10 Bonus');
    await press(page, 'Play: Play $50, Get a $10 Bonus');
    // Fixes the wins of the next two spins in cents, in order: 250 for the paid spin below, 50 for
    // the bonus spin later. Another spin in between would use up the second.
    await steer(sandbox, 'POST', 'casino/next-wins', [250, 50]);
    const game = gamePage(page, 'Crown of Embers');
    await game.getByRole('button', { name: 'Spin' }).click();
    await expect(game.getByText('You win $2.50!')).toBeVisible();
    await game.getByRole('button', { name: 'Lobby' }).click();
    // A win of 250 less the 100 staked on the spin.
    cash += 150;
    await agree(cash);

    await seen(page, 'menuitem', 'Varantis Rewards').click();
    await press(page, 'Join Varantis Rewards');
    await press(page, 'View My Varantis Rewards');
    await press(page, 'Start Shopping');
    await press(page, 'Bonus Spins');
    await press(page, 'Select Lucky Reef');
    await chooseTenSpins(page);
    await press(page, 'Confirm Redemption');
    await expect(page.getByLabel('1,750 Reward Credits', { exact: true })).toBeVisible();
    expect(book.balanceCents(NEWCOMER.email).credits).toBe(1750);
    await press(page, 'Play Now');
    const freeGame = gamePage(page, 'Lucky Reef');
    await freeGame.getByRole('button', { name: 'Spin' }).click();
    await expect(freeGame.getByText('You win $0.50!')).toBeVisible();
    await freeGame.getByRole('button', { name: 'Lobby' }).click();
    // The bonus spin costs no cash, so the win of 50 counts whole.
    cash += 50;
    await agree(cash);

    await moveTo(page, 'Pennsylvania', true);
    // The cash belongs to the New Jersey account: it reads zero in Pennsylvania and is back
    // unchanged on return.
    await agree(0);
    await moveTo(page, 'New Jersey');
    await agree(cash);
    await end(visit, agree, cash);
  },
);
