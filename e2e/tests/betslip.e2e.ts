/*
 * Takes bets from the first pressed price to the receipt, and through whatever can come between: a
 * missing login, an open identity check, too little money, a wrong location, a moved price, a
 * refusal or a trader. The tests press prices on the home page, type a stake into the quick bet,
 * the full betslip or the desktop panel, and place. They then compare what the page says with two
 * lists in the sandbox, the placements that were sent and the bets that were taken. These differ
 * on purpose, because a request can be sent and still not become a bet.
 */
import type { Page } from '@playwright/test';
import { logOut } from '../support/account';
import {
  betslipBar,
  openFullBetslip,
  placeBet,
  placeBetButton,
  pressKeys,
  pressPrice,
  receipt,
  stakeField,
} from '../support/betslip';
import { bettingOf, VICTOR } from '../support/betting';
import { leaveAndReturn } from '../support/device';
import { LISA, logIn, seen, setCash } from '../support/player';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { steer } from '../support/steer';
import { desktop, expect, phone, testWith } from '../support/test';

const test = testWith({ address: '/', expectedErrors: [/Failed to load resource/] });
const onDesktop = testWith({ address: '/', window: desktop, expectedErrors: [/Failed to load resource/] });
const { spread, moneyline, total } = linesOf(EVENTS.liveBasketball);
/**
 * The pattern fits any name, so this finds the stake field whatever kind of bet is on the slip.
 */
const wager = (page: Page) => stakeField(page, /./);
const seenText = (page: Page, text: string | RegExp) => page.getByText(text).locator('visible=true').first();

test('a first price opens the quick bet, which places once what it shows and is free for the next', async ({
  page,
  sandbox,
}) => {
  const betting = bettingOf(sandbox);
  // A fixed price makes the payout predictable: at +200 a stake returns three times itself, so
  // 10.50 pays 31.50.
  sportsbookOf(sandbox).setPrice(moneyline.away, 200);
  await logIn(page);
  await pressPrice(page, moneyline.away);
  // A leading point gets its zero, and the 10 dollars are added to that 0.5 and do not replace it.
  await pressKeys(page, '.5');
  await expect(wager(page)).toHaveValue('0.5');
  await seen(page, 'button', 'Add 10 dollars').click();
  await expect(placeBetButton(page)).toContainText('Total: $10.50 | Total Payout: $31.50');

  // Both clicks come before any receipt can be read. The second must neither send another request
  // nor place another bet, which is why both lists are counted.
  await placeBetButton(page).dblclick();
  await expect(receipt(page)).toContainText('$31.50');
  expect(betting.placementsSent()).toMatchObject([{ bets: [{ type: 'SGL', stakePerLine: 1050 }] }]);
  expect(betting.bets()).toHaveLength(1);

  await seen(page, 'button', /^Share /).click();
  await expect(page.getByRole('dialog', { name: 'Share your bet' })).toBeFocused();
  await page.keyboard.press('Escape');
  await seen(page, 'button', 'Keep Selections').click();
  await expect(receipt(page)).toBeHidden();
  // The selection is kept but the stake is not, so a further bet needs an amount of its own.
  await expect(wager(page)).toHaveValue('');
  await page.keyboard.press('Escape');
  await seen(page, 'button', 'Open betslip, 1 selection').click();
  await pressKeys(page, '5');
  await placeBet(page);
  expect(betting.bets()).toHaveLength(2);
  await seen(page, 'button', 'Done').click();
  await expect(betslipBar(page)).toBeHidden();
});

test('what keeps a player from betting is said with its way out, and nothing is sent', async ({ page, sandbox }) => {
  // The selection and stake are entered before the login, so that the test can see them come
  // through it.
  await pressPrice(page, moneyline.away);
  await pressKeys(page, '9999');
  await expect(seenText(page, 'You must be logged in to place a bet.')).toBeVisible();
  await page.getByTestId('blocked-notLoggedIn').getByRole('button', { name: 'Log In' }).click();
  await page.getByLabel('Email Address').fill('iris@sandbox.test');
  await page.getByLabel('Password', { exact: true }).fill('Sandbox1!');
  await page.getByRole('button', { name: 'Log In', exact: true }).locator('visible=true').last().click();

  // The slip is as it was left.
  await expect(seen(page, 'button', 'Confirm Identity')).toBeVisible();
  // The same amount as typed, now grouped.
  await expect(wager(page)).toHaveValue('9,999');
  // The obstacles are cleared or raised one at a time, each showing its own way out: identity
  // first, then money, then location. The stake stays at 9,999 throughout, and the balance set
  // below does not cover it.
  await steer(sandbox, 'PUT', 'identity/kyc', { username: 'iris@sandbox.test', status: 'approved' });
  await page.getByTestId('verification-success-done').click();
  setCash(sandbox, 1050, 'iris@sandbox.test');
  await expect(seen(page, 'button', /^Deposit Now/)).toContainText('You do not have enough funds to cover wager');

  await steer(sandbox, 'PUT', 'location/whereabouts', { isOutsideFence: true });
  await expect.poll(() => sandbox.operator.requests.list('/geolocation/events').length).toBeGreaterThan(0);
  await steer(sandbox, 'POST', 'location/events', { event: 'ip-change' });
  await expect(seenText(page, 'Your location could not be verified at this time.')).toBeAttached();
  // The list is of requests and not of bets, so even a placement that was turned down would show
  // up here.
  expect(bettingOf(sandbox).placementsSent()).toEqual([]);
});

test('a bet waits for its player after a logout, and no other one finds it, after a restart either', async ({
  page,
}) => {
  await logIn(page);
  await pressPrice(page, moneyline.away);
  await pressKeys(page, '77');
  await page.keyboard.press('Escape');
  await logOut(page);
  await logIn(page);
  await seen(page, 'button', 'Open betslip, 1 selection').click();
  // Only the digits matter, so 77 and 77.00 are both right.
  await expect(wager(page)).toHaveValue(/77/);
  await page.keyboard.press('Escape');
  await logOut(page);
  // Leaving the app gives it the occasion to store the slip, so it comes before the reload that
  // drops what is in memory.
  await leaveAndReturn(page);
  await page.reload();
  // With nobody logged in the slip is still there after the restart. Without this check, its
  // absence for the next player could simply mean that it had been lost.
  await expect(betslipBar(page)).toBeVisible();
  await logIn(page, LISA);
  await expect(betslipBar(page)).toBeHidden();
});

test('a price that moved before the placement is shown, and placed once it is accepted', async ({ page, sandbox }) => {
  const betting = bettingOf(sandbox);
  await logIn(page);
  await pressPrice(page, moneyline.away);
  await pressKeys(page, '10');
  // Armed only after the stake is typed, so that the button still shows the old price when it is
  // pressed. At +150 the 10.00 then pays 25.00, and the second press accepts that.
  await betting.changeBeforePlacement(moneyline.away, { american: 150 });
  await placeBetButton(page).click();
  await expect(seenText(page, 'Some odds have changed for your selections')).toBeVisible();
  await expect(placeBetButton(page)).toContainText('Total: $10.00 | Total Payout: $25.00');
  await seen(page, 'button', /^Accept & Place Bet/).click();
  await expect(receipt(page)).toContainText('+150');
  // One bet from two presses: the first was not placed at the old price.
  expect(betting.bets()).toHaveLength(1);
});

test('after a parlay the quick bet places the one selection that is left', async ({ page, sandbox }) => {
  await logIn(page);
  await pressPrice(page, moneyline.away);
  await seen(page, 'button', 'Close quick bet').click();
  await pressPrice(page, total.over);
  await openFullBetslip(page);
  await seen(page, 'menuitem', 'Parlays').click();
  await expect(seenText(page, '2-Leg Same Game Parlay')).toBeVisible();
  // The parlay's own: the cards of the straights are on another tab.
  await expect(page.getByText('Cash Out', { exact: true }).locator('visible=true')).toHaveCount(1);
  await seen(page, 'button', 'Close').click();
  // This price is already on the slip, so pressing it again takes it off, and only the total
  // remains.
  await pressPrice(page, moneyline.away);
  await seen(page, 'button', 'Open betslip, 1 selection').click();
  await pressKeys(page, '5');
  await placeBet(page);
  // `SGL` shows that the remaining selection goes out as a single, although the parlay tab was the
  // last one chosen.
  expect(bettingOf(sandbox).placementsSent()).toMatchObject([{ bets: [{ type: 'SGL', stakePerLine: 500 }] }]);
});

onDesktop(
  'the panel places after a refusal, and keeps a typed stake in a narrower window',
  async ({ page, sandbox }) => {
    const betting = bettingOf(sandbox);
    await logIn(page);
    await pressPrice(page, spread.away);
    await wager(page).fill('12.5');
    // Only the next placement is refused, so the same slip can go through further down.
    betting.refuseNextPlacement('MARKET_CLOSED', 'Market closed');
    await placeBetButton(page).click();
    await expect(seenText(page, 'Market closed')).toBeVisible();

    // The narrow window has another layout, and the stake must survive the change both ways. It
    // may be formatted on the way, hence 12.5 or 12.50.
    await page.setViewportSize(phone);
    await expect(wager(page)).toHaveValue(/^12\.50?$/);
    await page.setViewportSize(desktop);
    await placeBet(page);
    expect(betting.bets()).toHaveLength(1);
  },
);

onDesktop('the panel comes back from a refusal with the straights that were staked', async ({ page, sandbox }) => {
  await logIn(page);
  await pressPrice(page, spread.away);
  // Priced alone it is a straight, and the panel stays with those.
  await expect(wager(page)).toBeVisible();
  // The first price has to be settled before the second selection joins, or the panel would not
  // yet have taken its place with the straights.
  await expect(placeBetButton(page)).not.toHaveAttribute('aria-busy', 'true');
  await pressPrice(page, total.over);
  await stakeField(page, 'all 2 straight bets').fill('5');
  await expect(placeBetButton(page)).toContainText('Total: $10.00');
  bettingOf(sandbox).refuseNextPlacement('MARKET_CLOSED', 'Market closed');
  await placeBetButton(page).click();
  await expect(seenText(page, 'Market closed')).toBeVisible();
  // 5 on each of two straights makes 10.00 again. A panel that had gone over to a parlay, or lost
  // a stake, would show another total.
  await expect(placeBetButton(page)).toContainText('Total: $10.00');
});

test('the full betslip goes with the bets that were placed from it', async ({ page }) => {
  await logIn(page);
  await pressPrice(page, moneyline.away);
  await pressKeys(page, '5');
  await openFullBetslip(page);
  // Looked up inside the full betslip, because a button with the same id can be elsewhere on the
  // page.
  await page.getByTestId('full-betslip').getByTestId('place-bet').click();
  await seen(page, 'button', 'Done').click();
  await expect(page.getByTestId('full-betslip')).toBeHidden();
});

test('a bet that went to a trader shows so, and leaves the slip free again', async ({ page, sandbox }) => {
  await logIn(page, VICTOR);
  await pressPrice(page, moneyline.away);
  await pressKeys(page, '1000');
  await placeBetButton(page).click();
  const back = page.getByTestId('bet-placement-sheet').getByRole('button', { name: /betslip/i });
  await back.click();
  // The button is usable again after the way back, and the count below shows that going back did
  // not send the bet a second time.
  await expect(placeBetButton(page)).toBeEnabled();
  expect(bettingOf(sandbox).placementsSent()).toHaveLength(1);
});
