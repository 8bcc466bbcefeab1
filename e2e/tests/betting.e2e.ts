/*
 * Follows one $5 bet from the price button to its payout. The page is driven by presses alone,
 * while the sandbox behind it loses a receipt, ends the game and tells how many requests and bets
 * came of it.
 */
import type { Page } from '@playwright/test';
import { bettingOf } from '../support/betting';
import { balance, dollars, logIn, seen } from '../support/player';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { expect, testWith } from '../support/test';

const { spread } = linesOf(EVENTS.liveBasketball);
const price = (page: Page, id: string) => page.getByTestId(priceButtonId(id)).locator('visible=true').first();

testWith({ address: '/', expectedErrors: [/ERR_|Failed to load/] })(
  'a bet is placed once though it is pressed twice and its receipt is lost, and is won while the player watches',
  async ({ page, sandbox }) => {
    const book = bettingOf(sandbox);
    await logIn(page);
    await price(page, spread.away).click();
    await seen(page, 'button', '5').click();
    book.loseNextReceipt();
    await seen(page, 'button', /^Place Bet/).dblclick();
    await expect(page.getByText('Bet placed')).toBeVisible({ timeout: 15_000 });

    const [bet, ...others] = book.bets();
    expect(others).toEqual([]);
    // Two requests but a single bet: the repeated one must be taken for the same bet and not for a
    // new one.
    expect(book.placementsSent()).toHaveLength(2);
    await seen(page, 'button', 'Done').click();
    await balance(page, '$1,229.50');
    // The bet is on the away side of the spread, which 99 to 90 puts nine points ahead.
    sportsbookOf(sandbox).end(EVENTS.liveBasketball, { home: 90, away: 99 });
    expect(bet?.status).toBe('won');
    // 122,950 is the $1,229.50 from above in cents. The page isn't loaded again, so the payout has
    // to reach it by itself.
    await balance(page, dollars(122_950 + bet!.potentialReturnsCents));
  },
);
