/*
 * Runs the app for players in Canadian places and in one American one, from login to deposit, bet
 * and casino game. The first test reads the whole page for amounts in the wrong currency after
 * each larger step, and the others look for the balance inside a game. Both go through the same
 * login, which first tells the device where the player is.
 */
import type { Page } from '@playwright/test';
import { placeBet, pressKeys, pressPrice } from '../support/betslip';
import { cashier } from '../support/cashier';
import { expectGame, gamePage, gameTile, withCasino } from '../support/casino';
import { rememberState } from '../support/device';
import { heading, logIn, seen } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { expect, testWith, type Visit } from '../support/test';

const test = testWith(withCasino);

/** The law asks a Canadian at each login. */
async function start({ page, open }: Visit, state: string, username: string): Promise<void> {
  // The place has to be known before the app is opened, since it starts up with what the device
  // remembers.
  await rememberState(page, state);
  // Playwright runs this handler whenever the button is in view as it goes about another step, so
  // no test has to know when the question comes. Where it never comes, the handler does nothing.
  await page.addLocatorHandler(page.getByRole('button', { name: 'I am Fit to Play' }), (button) => button.click());
  await open('/');
  await logIn(page, username);
}

/** The amounts in view that are written as those of another country. */
const inOtherDollars = (page: Page) =>
  page.evaluate(() => {
    // For each visible element only its label and its own text nodes are taken. Its whole text
    // would repeat that of its children, and so report one amount many times over.
    const texts = [...document.querySelectorAll<HTMLElement>('body *')]
      .filter((element) => element.checkVisibility() && !element.closest('[inert], script, style'))
      .flatMap((element) => [
        element.getAttribute('aria-label') ?? '',
        ...[...element.childNodes].flatMap((node) =>
          node.nodeType === Node.TEXT_NODE ? (node.textContent ?? '') : [],
        ),
      ]);
    // A dollar sign before a digit counts unless a C stands right before it: "C$10.00" passes,
    // while "$10.00" is reported.
    return texts.filter((text) => /(?<!C)\$\d/.test(text));
  });

test('an evening in Ontario is in Canadian dollars, and a saved card takes a new postal code', async ({ visit }) => {
  const { page, sandbox } = visit;
  // Polled, because amounts may still be on their way to the page. An empty list also prints well
  // on failure, as the texts at fault are then named.
  const read = () => expect.poll(() => inOtherDollars(page)).toEqual([]);
  await start(visit, 'on', 'olive@sandbox.test');
  await read();

  await seen(page, 'button', 'Account').click();
  await seen(page, 'button', 'Account Details').click();
  // The entry that stays is awaited first, so that the missing one is not merely late.
  await expect(seen(page, 'button', 'Year-End Summary')).toBeVisible();
  await expect(seen(page, 'button', 'Tax Reportable Winnings')).toBeHidden();
  // Nor does a notice tell of US tax forms.
  expect(sandbox.operator.requests.list('/trw/')).toEqual([]);
  await seen(page, 'button', 'Close').click();

  await seen(page, 'button', 'Deposit, balance C$1,234.50').click();
  await page.getByLabel('Other Amount').fill('20');
  await page.getByLabel('CVV', { exact: true }).fill('123');
  await expect(page.getByLabel('Billing Postal Code')).toHaveValue('M5V 2T6');
  // Typed in small letters with a space, the code has to be sent as "K1A0B1", which is looked for
  // in the requests below.
  await page.getByLabel('Billing Postal Code').fill('k1a 0b1');
  await read();
  await page.getByTestId('cashier-submit').click();
  await expect(cashier(page).getByRole('heading', { name: 'C$20.00 is in your account' })).toBeVisible();
  await read();
  await cashier(page).getByRole('button', { name: 'Done' }).click();
  expect(sandbox.operator.requests.list('').some(({ body }) => body.includes('"billingZip":"K1A0B1"'))).toBe(true);

  await page.getByTestId('tab-live').click();
  await pressPrice(page, linesOf(EVENTS.liveBasketball).moneyline.home);
  await pressKeys(page, '10');
  await read();
  const receipt = await placeBet(page);
  await expect(receipt).toContainText('C$10.00');
  await read();
  await receipt.getByRole('button', { name: 'Done' }).click();
  await page.getByTestId('tab-rewards').click();
  await expect(seen(page, 'button', 'C$10 Bonus Bet')).toBeVisible();
  await read();
});

for (const [state, username, balance] of [
  ['ab', 'alva@sandbox.test', 'C$1,234.50'],
  ['me', 'mae@sandbox.test', '$1,234.50'],
] as const) {
  test(`a player in "${state}" finds the casino and plays a game by pressing alone`, async ({ visit }) => {
    const { page } = visit;
    await start(visit, state, username);
    await page.getByTestId('tab-casino').click();
    await gameTile(page, 'Classic Blackjack').click();
    await expect(heading(page, 'Classic Blackjack')).toBeVisible();
    await page.getByTestId('play-button').click();
    await expectGame(page, 'Classic Blackjack');
    // Exact, because "$1,234.50" would otherwise also be found within "C$1,234.50" and the
    // American row could not fail on the wrong currency.
    await expect(gamePage(page, 'Classic Blackjack').getByText(balance, { exact: true })).toBeVisible();
  });
}
