import { coolOff, expectCash, limitDailyDeposits, logOut, openMyAccount } from '../support/account';
import { betCard, cashOut, placeBet, pressKeys, pressPrice, receipt } from '../support/betslip';
import { bettingOf } from '../support/betting';
import { payWithNewCard, withdrawToCard } from '../support/cashier';
import { seen } from '../support/player';
import {
  codeField,
  enterBirthdayAndPhone,
  enterCredentials,
  enterDetails,
  NEWCOMER,
  proveIdentity,
} from '../support/signUp';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { expect, test, testWith } from '../support/test';

/** Nothing is known of its owner, who enters and proves their own details. */
const PHONE = '6015550200';

testWith({ address: '/' })(
  'from "Join" to a cool-off by pressing alone: header, history and ledger agree to the cent',
  async ({ visit }) => {
    const { page, sandbox } = visit;
    test.setTimeout(300_000);
    const book = bettingOf(sandbox);
    const agree = (cents: number) => expectCash(visit, NEWCOMER.email, cents);

    await enterCredentials(page);
    await enterBirthdayAndPhone(page, PHONE);
    await codeField(page).fill(NEWCOMER.code);
    await enterDetails(page);
    await seen(page, 'button', 'Confirm').click();
    await proveIdentity(page, PHONE);
    await seen(page, 'button', 'Start Betting').click();
    await limitDailyDeposits(page, 60);

    await seen(page, 'button', 'Deposit Now').click();
    await payWithNewCard(page, 50);
    await agree(5000);

    await seen(page, 'button', 'Bet Now').click();
    await page.getByTestId('all-sports-live').click();
    await pressPrice(page, linesOf(EVENTS.liveBasketball).moneyline.home);
    await pressKeys(page, '10');
    await placeBet(page);
    await receipt(page).getByRole('button', { name: 'Done' }).click();
    await agree(4000);

    await pressPrice(page, linesOf(EVENTS.liveFootball).moneyline.home);
    await page.getByTestId('betslip-offers').locator('visible=true').first().click();
    await seen(page, 'button', 'Apply $10 Bonus Bet').click();
    await (await placeBet(page)).getByText('View My Bets').click();
    await agree(4000);

    const [free, single] = book.bets(NEWCOMER.email);
    const bought = await cashOut(page, single!.id);
    await agree(4000 + bought);
    sportsbookOf(sandbox).end(EVENTS.liveFootball, { home: 50, away: 1 });
    await page.getByTestId('bets-tab-settled').locator('visible=true').click();
    await expect(betCard(page, free!.id)).toContainText('Won');
    const cash = 4000 + bought + free!.potentialReturnsCents;
    await agree(cash);

    await openMyAccount(page, 'Withdraw');
    await withdrawToCard(page, cash - 1000);
    await seen(page, 'button', 'Close').click();
    await agree(1000);

    await coolOff(page, 7);
    await logOut(page);
  },
);
