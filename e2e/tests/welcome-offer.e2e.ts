/*
 * Follows a welcome offer through a browser page, from the home page to the betslip, the receipt
 * and the promotions pages, against a sandbox whose records can be read directly. The tests differ
 * in who logs in: a player who has paid in but not bet, one who has done neither, or someone who
 * has just signed up. They share the locator for the betslip's banner, which shows whether the
 * offer is applied, cancelled or activated.
 */
import type { Page } from '@playwright/test';
import { openFullBetslip, placeBet, pressKeys, pressPrice } from '../support/betslip';
import { heading, logIn, seen, submitLogin, VERA } from '../support/player';
import { goToTerms } from '../support/signUp';
import { EVENTS, linesOf } from '../support/sportsbook';
import { endSession } from '../support/steer';
import { expect, test, testWith } from '../support/test';

/** Has paid in once and not bet yet: a welcome offer, and a bonus bet of $10 besides. */
const WANDA = 'wanda@sandbox.test';
/** Has neither paid in nor bet. */
const NOAH = 'noah@sandbox.test';

const selection = linesOf(EVENTS.in23Hours).spread.home;
const live = linesOf(EVENTS.liveBasketball).spread.home;
/** The quick bet stays below the full betslip. */
const offer = (page: Page) => page.getByTestId('betslip-welcome-offer-banner').locator('visible=true').last();
/**
 * Stops with the dialog open, so that the caller decides between keeping the welcome offer and
 * giving it up. The slip must already hold a selection.
 */
const ask = async (page: Page) => {
  await page.getByTestId('betslip-offers').locator('visible=true').first().click();
  await seen(page, 'button', 'Apply $10 Bonus Bet').click();
  await expect(page.getByRole('dialog')).toContainText('Cancel your Welcome Offer?');
};

testWith({ address: '/sport/basketball' })(
  'another bonus takes the welcome offer’s place only if the player says so, and gives it back',
  async ({ page }) => {
    await logIn(page, WANDA);
    await pressPrice(page, selection);
    await expect(offer(page)).toContainText('Get $50 in Bonus Bets');
    await expect(offer(page)).toContainText('Applied');

    await ask(page);
    // Closing the dialog counts as a no: the bonus bet can still be applied afterwards.
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await expect(seen(page, 'button', 'Apply $10 Bonus Bet')).toBeVisible();
    // The list of offers is still open from the first attempt, so `ask`, which would press its
    // opener again, is not used here.
    await seen(page, 'button', 'Apply $10 Bonus Bet').click();
    await seen(page, 'button', 'Apply A Different Bonus').click();
    await expect(offer(page)).toContainText('Cancelled');
    await openFullBetslip(page);
    await expect(offer(page)).toContainText('Cancelled');

    // With the full betslip open there are two visible openers, and the last belongs to it. `ask`
    // takes the first because only the quick bet is there at that point.
    await page.getByTestId('betslip-offers').locator('visible=true').last().click();
    await seen(page, 'button', 'Remove $10 Bonus Bet').click();
    await expect(offer(page)).toContainText('Applied');
  },
);

testWith({ address: '/sport/basketball' })(
  'the first bet earns the offer, which then leaves the home page',
  async ({ page, sandbox, open }) => {
    await logIn(page, WANDA);
    await pressPrice(page, selection);
    await expect(offer(page)).toContainText('Applied');
    await pressKeys(page, '5');
    const placed = (await placeBet(page)).getByRole('group', { name: 'Welcome offer banner' });
    await expect(placed).toContainText('Get $50 in Bonus Bets');
    await expect(placed).toContainText('Activated');
    const { world } = sandbox.operator;
    const freeBets = world.bonuses.freeBetsOf(world.accountByUsername(WANDA)!).map(({ amountCents }) => amountCents);
    // Five new bonus bets of 1000 cents make up the $50, and the sixth is the $10 one she had
    // before and did not spend on this bet.
    expect(freeBets).toEqual([1000, 1000, 1000, 1000, 1000, 1000]);
    await open('/');
    // Waiting for the banners comes first, because a count of zero would also hold on a page that
    // has not loaded yet.
    await expect(page.getByTestId('page-banners').locator('visible=true')).toBeVisible();
    await expect(page.getByTestId('home-welcome-offer')).toHaveCount(0);
  },
);

testWith({ address: '/', expectedErrors: [/401/] })(
  'the offer is nobody else’s, and is whole again when its player comes back',
  async ({ page, sandbox }) => {
    const home = page.getByTestId('home-welcome-offer').locator('visible=true');
    // Ends the session from the sandbox's side instead of logging out, so the page stays open with
    // what it held for `from`. That must be the player now logged in. Waiting for the account
    // button keeps later checks from running before the login is through.
    const change = async (from: string, to: string) => {
      await endSession(sandbox, {}, from);
      await seen(page, 'button', 'Log back in').click();
      await submitLogin(page, to);
      await expect(seen(page, 'button', 'Account')).toBeVisible();
    };
    await logIn(page, WANDA);
    await expect(home).toContainText('Get $50 in Bonus Bets');
    await pressPrice(page, live);
    await expect(offer(page)).toContainText('Get $50 in Bonus Bets');

    await change(WANDA, VERA);
    await expect(page.getByTestId('page-banners')).toBeVisible();
    await expect(home).toHaveCount(0);
    // The slip was filled by the player before, so neither the banner nor the offer may carry
    // over.
    await expect(offer(page)).toHaveCount(0);

    await change(VERA, WANDA);
    await expect(home).toContainText('Get $50 in Bonus Bets');
    // The slip was emptied for the player in between.
    await pressPrice(page, live);
    await expect(offer(page)).toContainText('Get $50 in Bonus Bets');
  },
);

test('a newcomer finds the offer on the home page and reads what is left to do', async ({ page, open }) => {
  await open('/');
  await logIn(page, NOAH);
  const home = page.getByTestId('home-welcome-offer').locator('visible=true');
  await expect(home).toContainText('7 days left');
  await expect(home.getByRole('button', { name: 'Deposit Now' })).toBeVisible();
  await home.getByRole('button', { name: /More about your welcome offer/ }).click();
  await expect(page).toHaveURL(/\/promos\/welcome-offer$/);
  await expect(page.getByText('Make your first deposit')).toBeVisible();
  await expect(heading(page, 'WELCOME OFFER')).toBeVisible();
  await seen(page, 'menuitem', 'Promotions').click();
  await expect(page.getByTestId('welcome-offer-mississippi-welcome')).toContainText('Get $50 in Bonus Bets');
});

testWith({ address: '/' })(
  'whoever has just signed up comes back to a home page with their offer',
  async ({ page }) => {
    await goToTerms(page);
    await seen(page, 'button', 'Confirm').click();
    await seen(page, 'button', 'Start Betting').click();
    await expect(page.getByTestId('home-welcome-offer').locator('visible=true')).toContainText('Get $50 in Bonus Bets');
  },
);

test('a phone whose clock is a month ahead still shows the offer', async ({ page, open }) => {
  // Set before the page opens, so that the app never sees the real time. The shift is 30 times
  // 86,400,000 ms, or 30 days; an offer with a few days left would look expired if its remainder
  // were taken from the phone's clock.
  await page.clock.install({ time: Date.now() + 30 * 86_400_000 });
  await open('/');
  await logIn(page, WANDA);
  await expect(page.getByTestId('home-welcome-offer').locator('visible=true').first()).toContainText(/days? left/);
});
