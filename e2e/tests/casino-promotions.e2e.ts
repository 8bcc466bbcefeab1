/*
 * Follows the casino promotions from the sportsbook's promotions tab: listing them, opting in,
 * replacing a bonus and depositing with one. The tests hold, delay or fail the sandbox's answers
 * through rules, let the player go on meanwhile, and then release the answer. What the page says
 * is checked against the claims that were sent and the bonuses that the world holds. A late
 * outcome may be told anywhere, but must not open the cashier over a page the player has moved on
 * to.
 */
import { findCasinoOffer } from '../../sandbox/world/casino/casinoOffers';
import { logOut } from '../support/account';
import { cashier } from '../support/cashier';
import { gameTile } from '../support/casino';
import { balance, logIn, openAccount, seen } from '../support/player';
import { navigate } from '../support/routes';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const JERSEY = 'jersey@sandbox.test';
const page = { edition: 'varantis-sportsbook' } as const;
const address = '/us/nj/promos';

testWith({ address, page })(
  'For You leads to the casino’s promotions: what is held can be played, and what was had is remembered',
  async ({ page, sandbox: { operator } }) => {
    const { world } = operator;
    // Held from the start, so its card offers Play where an opt-in would otherwise stand.
    world.casinoBonuses.claim(world.accountByUsername(JERSEY)!, findCasinoOffer('bc-4103')!);
    await logIn(page, JERSEY);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();
    await expect(seen(page, 'button', 'Opt In and Deposit: Double Your Deposit up to $100')).toBeVisible();

    await seen(page, 'tab', 'History').click();
    // Nothing in this test finishes a bonus, so this entry has to come from the account's earlier
    // history.
    await expect(page.getByText('BONUS BACK AWARDED $12.50').locator('visible=true')).toBeVisible();
    await seen(page, 'tab', 'Available').click();

    await seen(page, 'button', 'Play: Play $50, Get a $10 Bonus').click();
    await expect(page).toHaveURL(/\/casino\/play/);
    await expect(page.locator('iframe').first()).toBeVisible();
  },
);

testWith({ page, expectedErrors: [/status of 50\d/] })(
  'a list that can’t be fetched is not an empty one, half of it is not all, and the next try shows the rest',
  async ({ page, sandbox, open }) => {
    // Both sources of the list fail at first. The rules are set before the page is opened, which
    // is why this test passes no address.
    await steer(sandbox, 'POST', 'rules', { path: '/bonus-engine', status: 503 });
    await steer(sandbox, 'POST', 'rules', { path: '/static-banners', status: 500 });
    await open(address);
    await seen(page, 'menuitem', 'Promotions').click();
    await page.getByTestId('promotions-filter').getByText('Casino').click();
    await expect(seen(page, 'heading', 'Casino promotions are taking a short break')).toBeVisible();
    // This clears both rules at once. The failure of the bonus engine is therefore set again, so
    // that the next try gets the banners alone.
    await steer(sandbox, 'DELETE', 'rules');
    await steer(sandbox, 'POST', 'rules', { path: '/bonus-engine', status: 503 });
    await seen(page, 'button', 'Try Again').click();
    await expect(seen(page, 'button', 'See the Games: New Games Every Thursday')).toBeVisible();
    // The half that did arrive is shown together with a notice that something is missing.
    await expect(page.getByText('Some promotions are missing').locator('visible=true')).toBeVisible();
    await steer(sandbox, 'DELETE', 'rules');
    await seen(page, 'button', 'Try Again').click();
    await expect(seen(page, 'button', 'Opt In: 20 Bonus Spins on Lucky Reef')).toBeVisible();
    // Once both sources answer, the notice must be gone from the document and not only out of
    // sight.
    await expect(page.getByText('Some promotions are missing')).toHaveCount(0);
  },
);

testWith({ address, page, expectedErrors: [/ERR_INTERNET_DISCONNECTED/, /status of 404/] })(
  'a deposit that a casino bonus takes in says where it is, also after a first try without a network',
  async ({ page, context, sandbox: { operator } }) => {
    const { world } = operator;
    world.casinoBonuses.claim(world.accountByUsername(JERSEY)!, findCasinoOffer('bc-4101')!);
    await logIn(page, JERSEY);
    // The button's name goes on with the current balance, so only its beginning is matched.
    await seen(page, 'button', /^Deposit, balance/).click();
    await page.getByTestId('deposit-amount-0').click();
    await page.getByLabel('CVV', { exact: true }).fill('123');
    // The network goes after the form is filled and before it is sent, so the page can't know
    // whether the deposit was made.
    await context.setOffline(true);
    await page.getByTestId('cashier-submit').click();
    await expect(cashier(page).getByTestId('open-request')).toBeVisible();
    await context.setOffline(false);
    // The service has had its time, and knows of no deposit.
    world.clock.advance(100_000);
    const notMade = page.getByRole('dialog', { name: "We couldn't process your payment" });
    await expect(notMade).toContainText('nothing was charged');
    await notMade.getByRole('button', { name: 'Try again' }).click();

    // The amount and the CVV are not entered again: the form must have kept them through the
    // failed try.
    await page.getByTestId('cashier-submit').click();
    await expect(cashier(page)).toContainText('$25.00 is tied to your casino bonus.');
    await cashier(page).getByRole('button', { name: 'Done' }).click();
    // $1,234.50 with the $25.00 deposit and $25.00 of bonus makes $1,284.50. Had the first try
    // been booked as well, the total would be higher.
    await balance(page, '$1,284.50');
  },
);

testWith({ address, page, expectedErrors: [/status of 409/] })(
  'one press claims once, and a second deposit bonus asks once before it replaces the first',
  async ({ page, sandbox }) => {
    const { casinoBonuses } = sandbox.operator.world;
    await logIn(page, JERSEY);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();
    await seen(page, 'button', 'Opt In: Play $50, Get a $10 Bonus').dblclick();
    // Waiting for Play lets the claim finish first, since the count in the next line is read only
    // once.
    await expect(seen(page, 'button', 'Play: Play $50, Get a $10 Bonus')).toBeVisible();
    expect(sandbox.operator.requests.list('/promotions/claim')).toHaveLength(1);

    const account = sandbox.operator.world.accountByUsername(JERSEY)!;
    // Claimed behind the page's back after the list was loaded, so the conflict has to come to
    // light when the player opts in.
    casinoBonuses.claim(account, findCasinoOffer('bc-4102')!);
    await seen(page, 'button', 'Opt In and Deposit: Double Your Deposit up to $100').click();
    await seen(page, 'button', 'Yes, Opt In and Deposit').click();
    // Heights are compared in steps of five pixels, so that a tiny shift doesn't count as a jump:
    // 411 and 409 both give 82. A title without a box on the page makes this throw.
    const placeOf = async (title: string) =>
      Math.round((await page.getByTestId('casino-promos-list').getByText(title).first().boundingBox())!.y / 5);
    const places = () => Promise.all(['Play $50, Get a $10 Bonus', 'Double Your Deposit up to $100'].map(placeOf));
    // Taken while the question is still open, to prove later that replacing the bonus doesn't move
    // the cards under the player's finger.
    const before = await places();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    // The order is part of the check: the bonus for playing was claimed first and stays first, and
    // the new deposit bonus comes after it.
    await expect.poll(() => casinoBonuses.heldBy(account).map(({ offer }) => offer.id)).toEqual(['bc-4103', 'bc-4101']);
    // Either the card's button or the cashier may be there, or both; without first() two matches
    // would be an error.
    await expect(
      seen(page, 'button', 'Deposit: Double Your Deposit up to $100').or(cashier(page)).first(),
    ).toBeVisible();
    expect(await places()).toEqual(before);
  },
);

testWith({ address, page })(
  'nobody is asked for their identity because the player before them was',
  async ({ page, sandbox }) => {
    const { requests, controls } = sandbox.operator;
    // This player still has to prove their identity, so the opt-in leads to the verification page.
    openAccount(sandbox, 'bq-nj', 'remy@sandbox.test');
    await logIn(page, 'remy@sandbox.test');
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();
    await seen(page, 'button', 'Opt In: Play $50, Get a $10 Bonus').click();
    await expect(page).toHaveURL(/verification/);
    // The claim must not be sent before the identity is settled.
    expect(requests.list('/promotions/claim')).toHaveLength(0);
    await seen(page, 'button', 'Got It').click();
    await logOut(page);

    // The second player's identity check stays unanswered to the end of the test. Their opt-in can
    // therefore pass only if it neither waits for that answer nor uses what was learned about the
    // player before.
    controls.add({ path: '/kyc$/', hold: true });
    await logIn(page, JERSEY);
    // The first player was led away from the promotions, so the second has to be brought back to
    // them.
    await navigate({ page }, address);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();
    await seen(page, 'button', 'Opt In: Play $50, Get a $10 Bonus').click();
    await expect(seen(page, 'button', 'Play: Play $50, Get a $10 Bonus')).toBeVisible();
  },
);

testWith({ address, page, expectedErrors: [/ERR_|Failed to load/] })(
  'while an opt-in is unanswered another one works, and its end opens nothing over the casino',
  async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    await logIn(page, JERSEY);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();
    // Only the first claim is caught. The second opt-in below goes through while this one is still
    // open.
    const late = controls.add({ path: '/promotions/claim', late: true, hold: true, times: 1 });
    await seen(page, 'button', 'Opt In and Deposit: Double Your Deposit up to $100').click();
    await expect(page.getByText('We’re still finding out whether you’re opted in.')).toBeVisible();
    await seen(page, 'button', 'Opt In: Play $50, Get a $10 Bonus').click();
    await expect(seen(page, 'button', 'Play: Play $50, Get a $10 Bonus')).toBeVisible();
    await navigate({ page }, '/casino');
    // The casino has to be on screen before the answer is released, or the test would not show
    // what happens there.
    await expect(gameTile(page, 'Lucky Reef')).toBeVisible();
    controls.remove(late);
    // exact matters here: the message for an unknown outcome ends in the same words and would
    // match as well.
    await expect(page.getByText('You’re opted in.', { exact: true })).toBeVisible({ timeout: 15_000 });
    // This check passes at once when no cashier is there, so it means something only after the
    // success has been told.
    await expect(cashier(page)).toBeHidden();
  },
);

testWith({ address, page })(
  'whoever goes on to the casino before a slow answer hears of it there, and no deposit opens over the games',
  async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    await logIn(page, JERSEY);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();
    // Here the answer is merely slow: it is held but not marked late, and the page is not expected
    // to speak of an unknown outcome.
    const slow = controls.add({ path: '/promotions/claim', hold: true, times: 1 });
    await seen(page, 'button', 'Opt In and Deposit: Double Your Deposit up to $100').click();
    // The player leaves only after the claim has reached the sandbox, so that it is surely under
    // way.
    await expect.poll(() => sandbox.operator.requests.list('/promotions/claim').length).toBe(1);
    await navigate({ page }, '/casino');
    await expect(gameTile(page, 'Lucky Reef')).toBeVisible();
    controls.remove(slow);
    await expect(page.getByText('You’re opted in.', { exact: true })).toBeVisible();
    await expect(cashier(page)).toBeHidden();
  },
);

testWith({ address, page, expectedErrors: [/status of 409/, /ERR_|Failed to load/] })(
  'while the old bonus of a replacement is still being cancelled another opt-in works, and the new bonus follows',
  async ({ page, sandbox }) => {
    const { controls, world } = sandbox.operator;
    const account = world.accountByUsername(JERSEY)!;
    world.casinoBonuses.claim(account, findCasinoOffer('bc-4102')!);
    await logIn(page, JERSEY);
    await seen(page, 'button', 'View All: CASINO PROMOTIONS').click();
    // A replacement cancels through this path and not through the one for giving up a bonus, so
    // the rule catches the step between the two claims.
    const late = controls.add({ path: '/promotions/cancel', late: true, hold: true, times: 1 });
    await seen(page, 'button', 'Opt In and Deposit: Double Your Deposit up to $100').click();
    await seen(page, 'button', 'Yes, Opt In and Deposit').click();
    await seen(page, 'button', 'Yes, cancel Bonus').click();
    await expect(page.getByText('We’re still finding out whether your bonus is cancelled.')).toBeVisible();
    await seen(page, 'button', 'Opt In: Play $50, Get a $10 Bonus').click();
    await expect(seen(page, 'button', 'Play: Play $50, Get a $10 Bonus')).toBeVisible();
    // With the cancellation released the page has to finish the replacement by itself; nobody
    // presses anything again.
    controls.remove(late);
    await expect(page.getByText('You’re opted in.', { exact: true })).toBeVisible({ timeout: 15_000 });
    // The bonus for playing was claimed while the replacement was stuck, so it stands before the
    // new deposit bonus. The old one is gone.
    expect(world.casinoBonuses.heldBy(account).map(({ offer }) => offer.id)).toEqual(['bc-4103', 'bc-4101']);
    await expect(cashier(page)).toBeHidden();
  },
);
