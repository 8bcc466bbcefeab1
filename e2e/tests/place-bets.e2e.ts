/*
 * Follows bets from the press to the receipt, above all when the answer is lost, late or missing,
 * when a trader steps in, or when a second tab is open. A rule with `hold` alone leaves a request
 * open until it is removed; with `late` as well, the page's request fails and the bet is taken
 * once the rule is gone. Two counts are compared throughout: `placements` lists the requests that
 * were sent, `bets()` the bets that were taken. Tests with `movesTime` drive the app's waiting
 * times through `advance`.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { VICTOR, bettingOf } from '../support/betting';
import {
  betslipBar,
  chooseStraights,
  placeBet,
  placeBetButton,
  placements,
  pressKeys,
  pressPrice,
  receipt,
  stakeField,
} from '../support/betslip';
import { catchUp } from '../support/device';
import { balance, heading, logIn, seen, submitLogin } from '../support/player';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { endSession, setFlag, steer } from '../support/steer';
import { desktop, expect, testWith } from '../support/test';

/**
 * The price and the address belong to the same event, so the tests can press it on the page they
 * open with.
 */
const { home } = linesOf(EVENTS.in23Hours).moneyline;
const address = `/sport/basketball/event/${EVENTS.in23Hours}`;

/** $2,000, which is more than the book takes without a trader. */
async function referBet(page: Page, sandbox: Sandbox): Promise<void> {
  // Prices sway with the time that `catchUp` makes up for.
  sportsbookOf(sandbox).setPrice(home, -200);
  await logIn(page, VICTOR);
  await pressPrice(page, home);
  await pressKeys(page, '2000');
  await catchUp(page, sandbox);
  await placeBetButton(page).click();
  // The helper ends with the bet in the traders' hands. The tests go on from there with an offer.
  await expect(heading(page, 'Your bet is with our traders')).toBeVisible();
}

testWith({ address, movesTime: true, expectedErrors: [/net::ERR_.*\/v2\/bets/] })(
  'a bet is placed once, although it is pressed twice and its first response gets lost',
  async ({ page, sandbox, advance }) => {
    const betting = bettingOf(sandbox);
    await logIn(page);
    await pressPrice(page, home);
    await pressKeys(page, '12.5');
    // Set right before the press, so it is the answer to this bet that gets lost.
    betting.loseNextReceipt();
    // Two quick presses must still make one bet.
    await placeBetButton(page).dblclick();
    await expect(page.getByText('Placing your bet').locator('visible=true')).toBeVisible();
    // Sent again after 5 s, which a busy machine may need to get here.
    await expect.poll(() => placements(sandbox).length).toBeGreaterThan(0);
    await advance(5000);
    await expect(receipt(page)).toContainText('$12.50');

    const [first, second] = placements(sandbox);
    // The same key on both requests is what lets the server recognize the second as a repeat of
    // the first.
    expect(second!.headers['idempotency-key']).toBe(first!.headers['idempotency-key']);
    // The array has to match in length too, so this also says that there is exactly one bet. 1250
    // cents are the $12.50 that were typed.
    expect(betting.bets()).toMatchObject([{ stakeCents: 1250 }]);
  },
);

testWith({ address, movesTime: true, expectedErrors: [/net::ERR_.*\/v2\/bets/] })(
  'a bet that is taken only after the last try was lost ends in its receipt',
  async ({ page, sandbox, advance }) => {
    const { controls } = sandbox.operator;
    // It must still hold when the book looks at the bet.
    sportsbookOf(sandbox).setPrice(home, -200);
    await logIn(page);
    await pressPrice(page, home);
    await pressKeys(page, '5');
    // All tries fail for the page while the rule stands, and the book gets the bet only when it is
    // removed.
    const late = controls.add({ path: '/v2/bets$/', late: true, hold: true });
    await placeBetButton(page).click();
    // The pauses grow by five seconds, so dividing by 5000 gives the number of tries sent so far:
    // 1, 2 and 3. Each is awaited before time moves on, or the next pause might begin too late for
    // the app.
    for (const pause of [5000, 10_000, 15_000]) {
      const tries = pause / 5000;
      await expect.poll(() => placements(sandbox)).toHaveLength(tries);
      await expect(page.getByText('Placing your bet').locator('visible=true')).toBeVisible();
      await advance(pause);
    }
    // The fourth try is the last. It leaves 30 seconds after the first, the sum of the three
    // pauses.
    await expect.poll(() => placements(sandbox)).toHaveLength(4);
    await advance(5000);
    await expect(page.getByRole('dialog').getByText(/Your wager may have been placed/)).toBeVisible();
    controls.remove(late);
    // The book must have the bet before time moves on, so that the app's next look can find it.
    await expect.poll(() => bettingOf(sandbox).bets()).toHaveLength(1);
    await advance(5000);
    await expect(receipt(page)).toContainText('$5.00');
    // Still four: the bet was found by asking for it, not by sending it once more.
    expect(placements(sandbox)).toHaveLength(4);
  },
);

testWith({ address, movesTime: true, expectedErrors: [/ERR_/] })(
  'nobody has to wait for a silent service, and the bet is placed once and told when it is found',
  async ({ page, sandbox, advance }) => {
    const { controls } = sandbox.operator;
    sportsbookOf(sandbox).setPrice(home, -200);
    await logIn(page);
    await pressPrice(page, home);
    await pressKeys(page, '5');
    // Without `late` the request stays open instead of failing, so the app has nothing to repeat.
    const silent = controls.add({ path: '/v2/bets$/', hold: true });
    await placeBetButton(page).click();
    await expect.poll(() => placements(sandbox)).toHaveLength(1);
    await advance(10_000);
    // Stopping ends the player's wait, not the bet. The request is still open and can be answered
    // later.
    await seen(page, 'button', 'Stop Waiting').click();
    await advance(4000);
    const notice = page.getByRole('dialog').filter({ hasText: 'Your wager may have been placed' });
    await expect(notice).toBeVisible();
    await notice.getByRole('button', { name: 'Back to Betslip' }).click();
    // Both presses wait for the same answer.
    await placeBetButton(page).click();
    await expect(page.getByText('Placing your bet').locator('visible=true')).toBeVisible();
    controls.remove(silent);
    await expect.poll(() => bettingOf(sandbox).bets()).toHaveLength(1);
    await advance(1500);
    await expect(receipt(page)).toContainText('$5.00');
    await seen(page, 'button', 'Done').click();
    await expect(betslipBar(page)).toBeHidden();
    // Gives the app time in which it might tell of the same bet again. The receipt must not come
    // back.
    await advance(5000);
    await expect(receipt(page)).toBeHidden();
    // The second press has joined the open request and sent none of its own.
    expect(placements(sandbox)).toHaveLength(1);
  },
);

testWith({ address, movesTime: true })(
  'a bet that takes a few seconds is told by the tab that waits for it, and by no other',
  async ({ page, context, sandbox, advance }) => {
    const { controls } = sandbox.operator;
    sportsbookOf(sandbox).setPrice(home, -200);
    await logIn(page);
    await pressPrice(page, home);
    await pressKeys(page, '5');
    const held = controls.add({ path: '/v2/bets$/', hold: true });
    await placeBetButton(page).click();
    await expect.poll(() => placements(sandbox)).toHaveLength(1);
    // A page of the same context shares its cookies and storage, so the second tab has the same
    // player and could know of the bet.
    const second = await context.newPage();
    await second.goto(sandbox.origin);
    // The balance shows that the second tab has started with the player logged in. Before that,
    // the missing message would prove nothing.
    await expect(seen(second, 'button', /^Deposit, balance/)).toBeVisible();
    // Time passes before the check, so the second tab has had its chance to speak up wrongly.
    await advance(5000);
    await expect(second.getByText(/may have been placed/).locator('visible=true')).toHaveCount(0);
    controls.remove(held);
    await expect(receipt(page)).toContainText('$5.00');
    await advance(5000);
    // The same check after the receipt: now the second tab must not announce the placed bet
    // either.
    await expect(second.getByText(/may have been placed|Bet placed/).locator('visible=true')).toHaveCount(0);
  },
);

testWith({ address, expectedErrors: [/net::ERR_.*\/v2\/bets/] })(
  'a bet that was on its way when the app was closed ends in its receipt after the restart',
  async ({ page, sandbox }) => {
    const { controls, world } = sandbox.operator;
    sportsbookOf(sandbox).setPrice(home, -200);
    // No time is moved by hand in this test, so the sandbox's clock has to run by itself.
    world.clock.resume();
    await logIn(page);
    await pressPrice(page, home);
    await pressKeys(page, '5');
    const late = controls.add({ path: '/v2/bets$/', late: true, hold: true });
    await placeBetButton(page).click();
    // The request must have left before the reload, or there would be no bet on its way.
    await expect.poll(() => placements(sandbox)).toHaveLength(1);
    // The reload wipes the page's memory, so the notice that follows rests on what was stored
    // outside it.
    await page.reload();
    await expect(page.getByText(/Your wager may have been placed/).locator('visible=true')).toBeVisible();
    controls.remove(late);
    await expect(receipt(page)).toContainText('$5.00');
    await expect(seen(page, 'button', 'Keep Selections')).toBeHidden();
    await seen(page, 'button', 'Done').click();
    await expect(betslipBar(page)).toBeHidden();
    // The restart looked for the bet and did not send it a second time.
    expect(placements(sandbox)).toHaveLength(1);
  },
);

testWith({
  address: `/betslip?selectionIds=${home},${linesOf(EVENTS.showcase).moneyline.home}`,
  expectedErrors: [/401/],
})(
  'a stake is still there after the login, and gone when the session ends behind the receipt',
  async ({ page, sandbox }) => {
    await chooseStraights(page);
    // The pattern fits a field with any label. A locator is looked up anew at each use, so it
    // still finds the field after the login.
    const stake = stakeField(page, /./);
    await stake.click();
    await pressKeys(page, '7');
    await page.getByTestId('betslip-action-area').getByRole('button', { name: 'Log In' }).click();
    await submitLogin(page);
    await expect(stake).toHaveValue('7');
    await placeBet(page);
    // The receipt is still open here, so the session ends behind it.
    await endSession(sandbox);
    await expect(heading(page, 'Session expired')).toBeVisible();
    // The slip has to be empty too, as its selections belonged to the session that ended.
    await expect(page.getByText('No selections').locator('visible=true')).toBeVisible();
  },
);

testWith({ address })(
  'a trader offers less for a large bet, and it is placed on the new terms',
  async ({ page, sandbox }) => {
    const betting = bettingOf(sandbox);
    await referBet(page, sandbox);
    await steer(sandbox, 'POST', 'traders/review', { username: VICTOR });
    await expect(heading(page, 'A trader is looking at your bet')).toBeVisible();
    // The offer is in cents for each line: 150,000 is $1,500 of the $2,000 asked for.
    await steer(sandbox, 'POST', 'traders/offer', { username: VICTOR, stakePerLineCents: 150_000 });
    await expect(page.getByLabel('Wager: $1500.00, before $2000.00')).toBeVisible();
    await seen(page, 'button', 'Accept').click();
    await expect(receipt(page)).toContainText('$1,500.00');
    // The account held $25,000. Only the accepted $1,500 is taken, not the $2,000 of the first
    // request.
    await balance(page, '$23,500.00');
    expect(betting.bets(VICTOR)).toMatchObject([{ stakeCents: 150_000 }]);

    await seen(page, 'button', 'Done').click();
    await expect(betslipBar(page)).toBeHidden();
  },
);

testWith({ address })(
  'a trader’s offer for two bets shows the terms of both before they are accepted',
  async ({ page, sandbox, open }) => {
    const selections = [home, linesOf(EVENTS.showcase).moneyline.home];
    // Both prices are fixed, since a change in either would come between the press and the
    // traders.
    for (const selection of selections) sportsbookOf(sandbox).setPrice(selection, -200);
    await logIn(page, VICTOR);
    await open(`/betslip?selectionIds=${selections.join()}`);
    await chooseStraights(page);
    // One field sets the stake of both bets, $2,000 each.
    await stakeField(page, 'all 2 straight bets').click();
    await pressKeys(page, '2000');
    await catchUp(page, sandbox);
    await placeBetButton(page).click();
    await expect(heading(page, 'Your bet is with our traders')).toBeVisible();
    await steer(sandbox, 'POST', 'traders/offer', { username: VICTOR, stakePerLineCents: 150_000 });
    // One line of terms for each bet, as the offer holds for each of them and not for their sum.
    await expect(page.getByLabel('Wager: $1500.00, before $2000.00')).toHaveCount(2);
    await seen(page, 'button', 'Accept').click();
    await expect(receipt(page)).toBeVisible();
    expect(bettingOf(sandbox).bets(VICTOR)).toMatchObject([{ stakeCents: 150_000 }, { stakeCents: 150_000 }]);
  },
);

testWith({ address, expectedErrors: [/net::ERR_.*\/referral\/accept/] })(
  'a trader’s offer whose acceptance gets no response ends in the receipt once the bet is placed',
  async ({ page, sandbox }) => {
    const { controls, world } = sandbox.operator;
    await referBet(page, sandbox);
    // Only now: a price that moved before the press would be asked about first.
    world.clock.resume();
    await steer(sandbox, 'POST', 'traders/offer', { username: VICTOR, stakePerLineCents: 150_000 });
    // Added after the offer and before the press, so only the acceptance is affected.
    const late = controls.add({ path: '/referral/accept', late: true, hold: true });
    await seen(page, 'button', 'Accept').click();
    // The app can't know yet whether the acceptance arrived. It says so and goes on looking.
    await expect(heading(page, 'We lost track of your bet')).toBeVisible();
    controls.remove(late);
    await expect(receipt(page)).toContainText('$1,500.00');
    await expect(heading(page, 'We lost track of your bet')).toBeHidden();
    // The lost response has led to no second bet.
    expect(bettingOf(sandbox).bets(VICTOR)).toHaveLength(1);
  },
);

testWith({ address, movesTime: true })(
  'a second tab leaves a bet that is with a trader to the tab that waits for it',
  async ({ page, context, sandbox, advance }) => {
    await referBet(page, sandbox);
    const second = await context.newPage();
    await second.goto(sandbox.origin);
    // The full balance shows that the second tab is logged in and that the referred bet has cost
    // nothing so far.
    await balance(second, '$25,000.00');
    await advance(5000);
    await expect(second.getByRole('dialog').locator('visible=true')).toHaveCount(0);

    await steer(sandbox, 'POST', 'traders/offer', { username: VICTOR, stakePerLineCents: 150_000 });
    await seen(page, 'button', 'Accept').click();
    await expect(receipt(page)).toContainText('$1,500.00');
    // The second tab learns of the new balance although it says nothing about the bet.
    await balance(second, '$23,500.00');
    // The bet of $2,000 will never be found.
    for (let minutes = 0; minutes < 6; minutes += 1) await advance(60_000);
    // Six minutes have passed by now. The bet was placed at $1,500, so a search for the first
    // terms ends empty, and the second tab must not report that as a failure.
    await expect(second.getByText(/was not placed|may have been placed/)).toHaveCount(0);
  },
);

testWith({ address })('a receipt names the wager tax that the account has paid', async ({ page, sandbox }) => {
  const betting = bettingOf(sandbox);
  // Flag and tax are both set before the login, so the slip knows of them from the start.
  await setFlag(sandbox, 'ff_enableBetTax', true);
  betting.taxBets(25);
  await logIn(page);
  const before = betting.balanceCents().cash;
  await pressPrice(page, home);
  await pressKeys(page, '5');
  // The texts of neighboring elements are joined without a space, hence the run of label and
  // amount in the pattern.
  await expect(await placeBet(page)).toContainText(/Wager\$5\.00State Wager Tax\$0\.25/);
  // $5.00 for the stake and $0.25 for the tax make 525 cents.
  expect(betting.balanceCents().cash).toBe(before - 525);
});

testWith({ address, window: desktop })(
  'on a desktop a price that is pressed while a bet is on its way stays on the slip',
  async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    await logIn(page);
    await pressPrice(page, home);
    await stakeField(page, /./).fill('5');
    // Keeps the bet on its way while the next price is pressed.
    const held = controls.add({ path: '/v2/bets$/', hold: true });
    await placeBetButton(page).click();
    // Another market of the same match, so the slip holds a selection that is not part of the bet
    // just sent.
    await pressPrice(page, linesOf(EVENTS.in23Hours).total.over);
    controls.remove(held);
    await expect(receipt(page)).toContainText('$5.00');
    await seen(page, 'button', 'Done').click();
    // The new selection is there with an empty stake. The $5 of the placed bet has not passed over
    // to it.
    await expect(stakeField(page, /Over/)).toHaveValue('');
    // Exactly one is left: the placed selection has gone and the later one has stayed.
    await expect(seen(page, 'button', /^Remove selection/)).toHaveCount(1);
  },
);
