/*
 * Plays one player's evening in a single test and compares the money after each step that moves
 * it. Amounts are in cents and build on one another, so a wrong step also upsets the sums that
 * follow. The sandbox is steered in between: it changes a price and ends two games.
 */
import { bettingOf } from '../support/betting';
import {
  betCard,
  cashOut,
  placeBet,
  placeBetButton,
  pressKeys,
  pressPrice,
  receipt,
  stakeField,
} from '../support/betslip';
import { cashier, withdrawToCard } from '../support/cashier';
import { balance, dollars, logIn, seen } from '../support/player';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { expect, test, testWith } from '../support/test';

const { liveBasketball, liveFootball, liveHockey } = EVENTS;

testWith({ address: '/inplay', expectedErrors: [/status of 400/] })(
  'from a deposit over two bets, a cash-out and a payout to a withdrawal, header and ledger agree to the cent',
  async ({ page, sandbox, open }) => {
    test.setTimeout(240_000);
    const [book, sportsbook] = [bettingOf(sandbox), sportsbookOf(sandbox)];
    // Polls the ledger first, as a booking may arrive late, and then looks for the same amount on
    // the page.
    const agree = async (cents: number) => {
      await expect.poll(() => book.balanceCents().cash).toBe(cents);
      await balance(page, dollars(cents));
    };
    await logIn(page);

    await seen(page, 'button', /^Deposit, balance/).click();
    await page.getByLabel('CVV', { exact: true }).fill('123');
    await page.getByLabel('Other Amount').fill('20');
    await page.getByTestId('cashier-submit').click();
    await cashier(page).getByRole('button', { name: 'Done' }).click();
    await agree(125_450);

    const single = linesOf(liveBasketball).moneyline.home;
    await pressPrice(page, single);
    await pressKeys(page, '10');
    // The price has to change after the selection is in the slip, so that the player is asked to
    // accept the new one.
    await book.changeBeforePlacement(single, { american: 150 });
    await placeBetButton(page).click();
    await seen(page, 'button', /^Accept & Place Bet/).click();
    await expect(receipt(page)).toContainText('+150');
    await receipt(page).getByRole('button', { name: 'Done' }).click();
    await agree(124_450);

    const legs = [liveFootball, liveHockey].map((id) => linesOf(id).moneyline.home);
    await open(`/betslip?selectionIds=${legs.join()}`);
    await seen(page, 'menuitem', 'Parlays').click();
    await stakeField(page, /2-Leg Parlay/).click();
    await pressKeys(page, '5');
    await (await placeBet(page)).getByRole('button', { name: 'Done' }).click();
    await agree(123_950);

    await open('/my-bets');
    // The newest bet comes first: the parlay was placed after the single.
    const [parlay, straight] = book.bets();
    const bought = await cashOut(page, straight!.id);
    await agree(123_950 + bought);

    // Both legs back the home side, so 50 to 1 in each game wins the parlay. Its stake left the
    // balance at placement (124,450 - 500 = 123,950), hence the whole return is added.
    for (const id of [liveFootball, liveHockey]) sportsbook.end(id, { home: 50, away: 1 });
    const won = parlay!.potentialReturnsCents;
    await agree(123_950 + bought + won);
    await page.getByTestId('bets-tab-settled').locator('visible=true').click();
    await expect(betCard(page, parlay!.id)).toContainText(dollars(won));

    await open('/withdraw');
    await withdrawToCard(page, 123_950 + bought + won);
    await agree(0);
  },
);
