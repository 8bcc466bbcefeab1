/*
 * Plays a player's visits to the casino promotion pages in a browser and compares what the page
 * says with what the sandbox operator has recorded. A test gets its starting state by claiming
 * offers straight in the sandbox world, by steering the sandbox or by pressing the page's own
 * buttons. Rules that delay, drop or refuse a claim or a cancellation have to be in place before
 * the press they are meant for. The page's wording, the count of requests and the balance then
 * show whether the outcome was told truthfully and carried out once.
 */
import { findCasinoOffer } from '../../sandbox/world/casino/casinoOffers';
import type { Page } from '@playwright/test';
import { balance, heading, logIn, seen, submitLogin } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

/**
 * The balance figures below rest on this account starting with $1,234.50.
 */
const JERSEY = 'jersey@sandbox.test';
/**
 * In the test callbacks the name page means the browser page instead, so this object is reached
 * only in the testWith options. Without "as const" the edition would widen to a plain string.
 */
const page = { edition: 'varantis-sportsbook' } as const;
const address = '/us/nj/promos/promotions';

/** A deposit bonus leads on to the deposit. */
async function closeDeposit(page: Page): Promise<void> {
  // The visible check comes first because a hidden check alone would pass before the deposit had
  // opened at all. Waiting for it to go again keeps it from covering the caller's next press.
  await expect(heading(page, 'Deposit Funds')).toBeVisible();
  await seen(page, 'button', 'Close').click();
  await expect(heading(page, 'Deposit Funds')).toBeHidden();
}

testWith({ address, page, expectedErrors: [/status of 409/] })(
  'a player opts in once, replaces the bonus that stands in the way of another, and gives that one up',
  async ({ page, sandbox }) => {
    // Both counters are functions, so each call counts the recorded requests anew; a number taken
    // here would stay at its starting value.
    const claims = () => sandbox.operator.requests.list('/promotions/claim').length;
    const cancels = () => sandbox.operator.requests.list('/cancel-with-balance').length;
    await logIn(page, JERSEY);
    await page.getByTestId('promotions-filter').getByText('Casino').click();
    await seen(page, 'button', 'More Info: Double Your Deposit up to $100').click();
    await expect(page).toHaveURL(/\/promos\/casino\/promo\/double-your-deposit/);

    // The double click stands for an impatient player: the second press must not send a second
    // claim.
    await seen(page, 'button', 'Opt In and Deposit').dblclick();
    await closeDeposit(page);
    // This count is read once and not retried, so it belongs after closeDeposit, which has waited
    // for the deposit that follows the claim.
    expect(claims()).toBe(1);
    await expect(seen(page, 'button', 'Deposit')).toBeVisible();

    await page.goBack();
    await seen(page, 'button', 'Opt In and Deposit: Friday Reload: 50% up to $50').click();
    await seen(page, 'button', 'Yes, Opt In and Deposit').click();
    // The confirmation is pressed twice as well, and may still lead to one cancellation only.
    await seen(page, 'button', 'Yes, cancel Bonus').dblclick();
    await closeDeposit(page);
    // One cancellation for the replaced bonus. Of the three claims one belongs to the first bonus
    // and two to the replacement, which fits a try answered with 409 and a repeat once the old
    // bonus is gone.
    expect([cancels(), claims()]).toEqual([1, 3]);
    // What is held moves to the top, above the cards that are drawn.
    await seen(page, 'button', 'Opt In and Deposit: Double Your Deposit up to $100').scrollIntoViewIfNeeded();

    await seen(page, 'button', 'More Info: Friday Reload: 50% up to $50').click();
    await seen(page, 'button', 'Cancel Bonus').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    // The offer can be taken again, which shows that the bonus was given up and not merely hidden.
    await expect(seen(page, 'button', 'Opt In and Deposit')).toBeVisible();
  },
);

testWith({ address: '/us/nj/promos/casino/promo/double-your-deposit', page, expectedErrors: [/status of 409/] })(
  'a bonus can’t be cancelled while a round is open, and says so until it is read',
  async ({ page, sandbox }) => {
    const { world } = sandbox.operator;
    // The bonus is held before anybody is logged in. The page therefore still offers the opt-in,
    // and only after the login that this press leads to does it show Cancel Bonus.
    world.casinoBonuses.claim(world.accountByUsername(JERSEY)!, findCasinoOffer('bc-4101')!);
    // The round has to be open before the cancellation is confirmed, and its game's name must come
    // back in the message below.
    await steer(sandbox, 'PUT', 'casino-promotions/open-round', { username: JERSEY, game: 'Lucky Reef' });
    await seen(page, 'button', 'Opt In and Deposit').click();
    await submitLogin(page, JERSEY);
    await seen(page, 'button', 'Cancel Bonus').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    await expect(page.getByText('You have an uncompleted round in Lucky Reef.')).toBeVisible();
    await seen(page, 'button', 'OK').click();
    // The refusal leaves the bonus held, so the button is there for another try.
    await expect(seen(page, 'button', 'Cancel Bonus')).toBeVisible();
  },
);

testWith({ address: '/us/nj/promos/casino/promo/double-your-deposit', page })(
  'a deposit that a bonus binds is not lost: page and balance show it at once',
  async ({ page }) => {
    await logIn(page, JERSEY);
    await seen(page, 'button', 'Opt In and Deposit').click();
    // Without exact, the label would also match any longer one that contains these letters.
    await page.getByLabel('CVV', { exact: true }).fill('123');
    await page.getByLabel('Other Amount').fill('25');
    await page.getByTestId('cashier-submit').click();
    await seen(page, 'button', 'Done').click();
    // There is no reload between the deposit and this check, so the page has to take in the new
    // wagering progress by itself.
    await expect(page.getByText('$0.00 of $125.00')).toBeVisible();
    // The deposit and as much again, with the cash.
    await balance(page, '$1,284.50');
    await seen(page, 'button', 'Account').click();
    await seen(page, 'button', 'Cash balance breakdown').click();
    // Only the player's own $25.00 counts as a locked deposit, not the $25.00 that the bonus
    // added. The amount stands beside the label, hence the step up to the parent element.
    await expect(page.getByText('Deposit(s) locked up in promotions').locator('..')).toContainText('$25.00');
  },
);

testWith({
  address: '/us/nj/promos/casino/promo/double-your-deposit',
  page,
  expectedErrors: [/ERR_|Failed to (fetch|load)|Request/i],
})(
  'a claim and a cancellation that are carried out after their answers were lost are told as done',
  async ({ page, sandbox }) => {
    // Each rule is used up by one request, so it is set right before the press it is meant for,
    // and the cancellation needs a rule of its own.
    const late = (path: string) => steer(sandbox, 'POST', 'rules', { path, late: true, delayMs: 3000, times: 1 });
    await logIn(page, JERSEY);
    await late('/promotions/claim');
    await seen(page, 'button', 'Opt In and Deposit').click();
    await expect(page.getByText('We’re still finding out whether you’re opted in.')).toBeVisible();
    // Once it is known, the deposit that the bonus asks for follows.
    await page.getByLabel('CVV', { exact: true }).fill('123', { timeout: 15_000 });
    await page.getByLabel('Other Amount').fill('25');
    await page.getByTestId('cashier-submit').click();
    await seen(page, 'button', 'Done').click();
    await balance(page, '$1,284.50');
    await late('/cancel-with-balance');
    await seen(page, 'button', 'Cancel Bonus').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    await expect(page.getByText('We’re still finding out whether your bonus is cancelled.')).toBeVisible();
    // The wait is longer than usual because the answer is held back for three seconds and the page
    // then has to find out the outcome.
    await expect(seen(page, 'button', 'Opt In and Deposit')).toBeVisible({ timeout: 15_000 });
    // The deposit is the player's again, and the bonus is gone.
    await balance(page, '$1,259.50');
    // One request for each path proves that the page learned the outcome by asking about it, not
    // by sending the claim or the cancellation again.
    for (const path of ['/promotions/claim', '/cancel-with-balance']) {
      expect(sandbox.operator.requests.list(path)).toHaveLength(1);
    }
  },
);

testWith({
  address: '/us/nj/promos/casino/promo/double-your-deposit',
  page,
  expectedErrors: [/ERR_|Failed to (fetch|load)|Request/i],
})('a bonus that was completed before its cancellation arrived is not called cancelled', async ({ page, sandbox }) => {
  const bonus = { username: JERSEY, offer: 'bc-4101' };
  // The bonus is handed out before the login, so the page opens with Cancel Bonus and no claim is
  // needed.
  await steer(sandbox, 'POST', 'casino-promotions/held', bonus);
  await logIn(page, JERSEY);
  // This rule has no limit of times, so it does not end with the first cancellation as the rules
  // with times: 1 do.
  sandbox.operator.controls.add({ path: '/cancel-with-balance', drop: true });
  await seen(page, 'button', 'Cancel Bonus').click();
  await seen(page, 'button', 'Yes, cancel Bonus').click();
  await expect(page.getByText('We’re still finding out whether your bonus is cancelled.')).toBeVisible();
  // The bonus ends while the page is still unsure. That it is no longer held is therefore no proof
  // of a cancellation, and the page must say that it ended.
  await steer(sandbox, 'POST', 'casino-promotions/end', { ...bonus, as: 'COMPLETED' });
  await expect(page.getByText('Your bonus has ended.')).toBeVisible({ timeout: 15_000 });
});

testWith({ address, page, movesTime: true, expectedErrors: [/ERR_|Failed to (fetch|load)|Request/i] })(
  'while a cancellation has no answer another bonus is given up, and its failure opens nothing over another page',
  async ({ page, sandbox, advance }) => {
    const { controls, world } = sandbox.operator;
    const account = world.accountByUsername(JERSEY)!;
    // Both can be held together: the first is the deposit bonus, the second the one for playing
    // $50.
    for (const id of ['bc-4101', 'bc-4103']) world.casinoBonuses.claim(account, findCasinoOffer(id)!);
    await logIn(page, JERSEY);
    await page.getByTestId('promotions-filter').getByText('Casino').click();

    // It never gets there.
    controls.add({ path: '/cancel-with-balance', late: true, hold: true, times: 1 });
    await seen(page, 'button', 'More Info: Double Your Deposit up to $100').click();
    await seen(page, 'button', 'Cancel Bonus').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    await expect(page.getByText('We’re still finding out whether your bonus is cancelled.')).toBeVisible();
    // While the outcome is open the same bonus can't be cancelled a second time.
    await expect(seen(page, 'button', 'Cancel Bonus')).toBeDisabled();
    await page.goBack();

    // The held rule was spent on the first bonus, so this cancellation gets its answer in the
    // usual way.
    await seen(page, 'button', 'More Info: Play $50, Get a $10 Bonus').click();
    await seen(page, 'button', 'Cancel Bonus').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    await expect(seen(page, 'button', 'Opt In')).toBeVisible();
    // The world confirms it: the second bonus is gone, and the first is still held because its
    // cancellation was never carried out.
    expect(world.casinoBonuses.heldBy(account).map(({ offer }) => offer.id)).toEqual(['bc-4101']);

    // Moves time on by 100 seconds, enough for the page to stop waiting and call the cancellation
    // failed.
    await advance(100_000);
    await expect(page.getByText('Your bonus wasn’t cancelled. Please try again.')).toBeVisible();
    // The player now looks at the other bonus, so the failure may be told in a message but must
    // not open a dialog there.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  },
);

testWith({ address, page, expectedErrors: [/status of 409/] })(
  'a cancellation that is refused while its player is in a game is told there, and the next try works',
  async ({ page, sandbox }) => {
    const { controls, requests, world } = sandbox.operator;
    world.casinoBonuses.claim(world.accountByUsername(JERSEY)!, findCasinoOffer('bc-4103')!);
    await logIn(page, JERSEY);
    await page.getByTestId('promotions-filter').getByText('Casino').click();
    await seen(page, 'button', 'More Info: Play $50, Get a $10 Bonus').click();
    // The refusal is held until the rule is removed, and applies to one request, which lets the
    // second try below succeed.
    const slow = controls.add({ path: '/cancel-with-balance', hold: true, status: 409, times: 1 });
    await seen(page, 'button', 'Cancel Bonus').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    // Leaving waits until the cancellation has arrived; otherwise the rule could be removed before
    // the request had met it.
    await expect.poll(() => requests.list('/cancel-with-balance').length).toBe(1);
    await seen(page, 'button', 'Go Back').click();
    await seen(page, 'button', 'Play').click();
    await expect(page).toHaveURL(/\/casino\/play/);
    // The refusal is let go only now that the game is open, so its message has to appear there.
    controls.remove(slow);
    await expect(page.getByText('Your bonus wasn’t cancelled. Please try again.')).toBeVisible();

    await page.goBack();
    await seen(page, 'button', 'Cancel Bonus').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    await expect(seen(page, 'button', 'Opt In')).toBeVisible();
  },
);

testWith({ address: '/us/nj/promos/casino/promo/double-your-deposit', page })(
  'terms with a table wider than the phone are read to its end by moving the table',
  async ({ page }) => {
    // The terms are a document of their own in a frame, which locators of the page itself don't
    // reach into.
    const table = page.frameLocator('iframe[title="Terms and Conditions"]').getByRole('table');
    const end = table.getByRole('columnheader', { name: 'Counts for' });
    // The wheel turns whatever lies under the mouse, so the pointer has to be on the table first.
    await table.hover();
    await expect(end).not.toBeInViewport();
    await page.mouse.wheel(600, 0);
    // A ratio of 1 asks for the whole heading; a visible edge of the last column would not do.
    await expect(end).toBeInViewport({ ratio: 1 });
  },
);

testWith({ address: '/us/nj/promos/learn', page })(
  'an article of the casino opens from the Learn tab',
  async ({ page }) => {
    await seen(page, 'button', 'More Info: How Wagering Works').click();
    await expect(page).toHaveURL(/how-wagering-works$/);
    await expect(page.getByText('Slots count in full').locator('visible=true')).toBeVisible();
  },
);
