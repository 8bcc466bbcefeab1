/*
 * Follows one customer through the credit shop: buying spins, turning credits into bonus cash, and
 * what the app says while an answer is held back, lost or refused. The tests steer the sandbox
 * with rules and then compare what the page shows with the sandbox's own ledger and with the
 * number of requests it received. The customer starts with 9,750 credits; ten spins cost 250, and
 * a converted credit is worth one cent. Those sums explain nearly all the amounts expected here.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { chooseTenSpins, gamePage, openCasino } from '../support/casino';
import { handOver, rememberState } from '../support/device';
import { logOut } from '../support/account';
import { seen, submitLogin } from '../support/player';
import { desktop, expect, testWith } from '../support/test';

const GLORIA = 'gloria@sandbox.test';
const SHOP = '/promos/varantis-rewards';
const REDEEM = '/redeem';

/**
 * The tests of the working shop need this edition. The loop over addresses further down leaves it
 * out, and so meets the app where there is no shop.
 */
const inJersey = { page: { edition: 'varantis-sportsbook' as const } };

/** Logs in on the way to a page of the shop. */
async function visit(page: Page, open: (address: string) => Promise<void>, path: string) {
  await rememberState(page, 'nj');
  // The path travels as a value within the query, so its slashes are encoded:
  // /promos/varantis-rewards becomes %2Fpromos%2Fvarantis-rewards.
  await open(`/login?redirectTo=${encodeURIComponent(path)}`);
  await submitLogin(page, GLORIA);
}

/**
 * Asks the ledger and not the page, so a sum that is merely shown can't pass for one that was
 * booked. The figure counts whole credits: 9500 is what the page calls 9,500 Reward Credits.
 */
const creditsOf = ({ operator: { world } }: Sandbox) =>
  world.ledger.balanceCents(world.accountByUsername(GLORIA)!).credits;

testWith({ ...inJersey, window: desktop })(
  'credits buy spins once, however often the button is pressed, and the game opens',
  async ({ page, sandbox, open }) => {
    await openCasino({ page, open }, SHOP, GLORIA);
    await seen(page, 'button', 'Start Shopping').click();
    await seen(page, 'button', 'Bonus Spins').click();
    await seen(page, 'button', 'Select Lucky Reef').click();
    await chooseTenSpins(page);

    // Two quick presses must make one purchase: 9,750 less 250 is 9,500, while a second one would
    // leave 9,250. Page, ledger and request count are all checked, as each could be wrong alone.
    await seen(page, 'button', 'Confirm Redemption').dblclick();
    await expect(page.getByRole('heading', { name: 'Redemption Successful' })).toBeVisible();
    await expect(page.getByLabel('9,500 Reward Credits')).toBeVisible();
    expect(creditsOf(sandbox)).toBe(9500);
    expect(sandbox.operator.requests.list(REDEEM)).toHaveLength(1);

    await seen(page, 'button', 'Play Now').click();
    await expect(page).toHaveURL(/\/casino\/play/);
    await expect(page.getByRole('heading', { name: 'Redemption Successful' })).toBeHidden();
  },
);

testWith(inJersey)('a greeting on the shop’s page makes way for the page of a link', async ({ page, open }) => {
  await openCasino({ page, open }, SHOP, GLORIA);
  await expect(seen(page, 'button', 'Start Shopping')).toBeVisible();
  await handOver(page, 'OPEN_LINK', 'derovivizarezadu://all-sports');
  await expect(seen(page, 'heading', 'ALL SPORTS')).toBeVisible();
  await expect(seen(page, 'button', 'Start Shopping')).toBeHidden();
  // The greeting was only hidden by the link's page; coming back to the tab has to show it again.
  await page.getByTestId('tab-rewards').click();
  await expect(seen(page, 'button', 'Start Shopping')).toBeVisible();
});

testWith({ ...inJersey, expectedErrors: [/Failed to load resource/, /CasinoShopError|Network request/] })(
  'a purchase that is made after its answer was lost is paid once, and told to whoever has left the page',
  async ({ page, sandbox, open }) => {
    await visit(page, open, `${SHOP}/selection/BONUS_SPINS/101`);
    await chooseTenSpins(page);
    const { controls } = sandbox.operator;
    // While this rule stands, the request has arrived but nothing is booked, so the ledger still
    // says 9,750 below. Removing the rule lets the purchase go through.
    const late = controls.add({ path: REDEEM, late: true, hold: true, times: 1 });
    await seen(page, 'button', 'Confirm Redemption').click();
    await expect(page.getByText('We’re finding out whether your last purchase went through.')).toBeVisible();
    // As long as the outcome is open, another purchase could be paid on top of the first, so the
    // button stays shut.
    await expect(seen(page, 'button', 'Confirm Redemption')).toBeDisabled();
    expect(creditsOf(sandbox)).toBe(9750);

    // A restart of the app forgets nothing.
    await open(`${SHOP}/selection/BONUS_SPINS/101`);
    await chooseTenSpins(page);
    await expect(page.getByText('We’re finding out whether your last purchase went through.')).toBeVisible();
    controls.remove(late);
    await expect(page.getByText('Your bonus from the credit shop has been added to your account.')).toBeVisible({
      timeout: 20_000,
    });
    expect(creditsOf(sandbox)).toBe(9500);
    // Still one request, even after the restart: the app has to learn the outcome without sending
    // the purchase again.
    expect(sandbox.operator.requests.list(REDEEM)).toHaveLength(1);
    await expect(seen(page, 'button', 'Confirm Redemption')).toBeEnabled();
  },
);

testWith({ ...inJersey, expectedErrors: [/Failed to load resource/] })(
  'credits that are converted after the answer was lost go once',
  async ({ page, sandbox, open }) => {
    await visit(page, open, `${SHOP}/bonus-cash`);
    await page.getByLabel('Reward Credits to redeem').fill('1,000');
    // The outcome stays open for five seconds, long enough for the page to show that it is finding
    // out.
    sandbox.operator.controls.add({ path: '/transfer$/', late: true, delayMs: 5000, times: 1 });
    await seen(page, 'button', 'Redeem').click();
    await expect(page.getByText('We’re finding out whether your Reward Credits were redeemed.')).toBeVisible();
    // A lost answer is no refusal. Calling it one would invite the customer to convert the same
    // credits again.
    await expect(page.getByText('We couldn’t redeem your Reward Credits')).toHaveCount(0);
    await expect(page.getByText('$10.00 added to your Casino Bonus Cash')).toBeVisible({ timeout: 20_000 });
    // 9,750 less 1,000; a conversion sent twice would leave 7,750.
    expect(creditsOf(sandbox)).toBe(8750);
    expect(sandbox.operator.requests.list('/transfer')).toHaveLength(1);
  },
);

testWith({ ...inJersey, window: desktop })(
  'converted credits leave the header and join the balance at once',
  async ({ page, sandbox, open }) => {
    await openCasino({ page, open }, `${SHOP}/bonus-cash`, GLORIA);
    const header = page.getByRole('banner').locator('visible=true');
    await expect(header.getByText('9,750 Reward Credits')).toBeVisible();
    await seen(page, 'button', '1000 credits').click();
    const { controls, requests } = sandbox.operator;
    // Held back so that both presses fall into the time before the answer; the count of one shows
    // that the second sent nothing.
    const transfer = controls.add({ path: '/transfer$/', hold: true });
    await seen(page, 'button', 'Redeem').dblclick();
    await expect.poll(() => requests.list('/transfer').length).toBe(1);
    // This has to be added before the transfer is let go. It holds back a new reading of the
    // credits, so the 8,750 in the header can't come from one and must follow from the conversion
    // itself.
    const rule = controls.add({ path: '/accounts/[^/]+/rewards$/', hold: true });
    controls.remove(transfer);
    await expect(page.getByText('$10.00 added to your Casino Bonus Cash')).toBeVisible();
    await expect(header.getByText('8,750 Reward Credits')).toBeVisible();
    // The cash of $1,234.50 and the $10.00 of bonus, shown as one sum.
    await expect(header.getByText('$1,244.50')).toBeVisible();
    expect(requests.list('/transfer')).toHaveLength(1);
    controls.remove(rule);

    // The header's sum is told apart in the account.
    await seen(page, 'button', 'Account').click();
    await expect(page.getByText('$1,234.50', { exact: true }).locator('visible=true')).toBeVisible();
    await seen(page, 'button', 'Casino bonus balance information').click();
    await expect(page.getByRole('dialog', { name: 'Casino Bonus Balance' })).toContainText('wagering requirements');
  },
);

testWith(inJersey)(
  'whoever looks at another tab is told that their credits were converted',
  async ({ page, sandbox, open }) => {
    await visit(page, open, `${SHOP}/bonus-cash`);
    await seen(page, 'button', '1000 credits').click();
    const { controls, requests } = sandbox.operator;
    const transfer = controls.add({ path: '/transfer$/', hold: true });
    await seen(page, 'button', 'Redeem').click();
    // The request must be on its way before the tab changes, or the test would not show what
    // happens to an answer that finds its page left.
    await expect.poll(() => requests.list('/transfer').length).toBe(1);
    await page.getByTestId('tab-home').click();
    await expect(page).toHaveURL(/\/$/);
    controls.remove(transfer);
    // The wording differs from the message on the shop's own page, so this can't be mistaken for
    // that one.
    await expect(page.getByText('$10.00 was added to your Casino Bonus Cash.')).toBeVisible();
  },
);

testWith({ ...inJersey, expectedErrors: [/status of 4\d\d/] })(
  'credits that were spent on another device are counted anew when a conversion is refused',
  async ({ page, sandbox, open }) => {
    await visit(page, open, `${SHOP}/bonus-cash`);
    await seen(page, 'button', 'All credits').click();
    const { world } = sandbox.operator;
    const spent = { reference: 'elsewhere', kind: 'adjustment', cents: { credits: -9500 } } as const;
    // Booked after the full amount was chosen, behind the page's back: the form still holds 9,750
    // while 250 are left, so the conversion is refused.
    world.ledger.post(world.accountByUsername(GLORIA)!, spent);
    await seen(page, 'button', 'Redeem').click();
    await expect(page.getByText('You have 250 Reward Credits.')).toBeVisible();
    // The form has to take up the new count: all credits now means 250, which gives $2.50.
    await seen(page, 'button', 'All credits').click();
    await seen(page, 'button', 'Redeem').click();
    await expect(page.getByText('$2.50 added to your Casino Bonus Cash')).toBeVisible();
  },
);

testWith(inJersey)('a page left open under another tab is gone after a logout', async ({ page, open }) => {
  await visit(page, open, `${SHOP}/selection/BONUS_SPINS/101`);
  const choice = page.getByRole('radio', { name: '$0.10' });
  await expect(choice).toBeVisible();
  await page.getByTestId('tab-home').click();
  await logOut(page);
  await page.getByTestId('tab-rewards').click();
  await expect(page).toHaveURL(/\/promos$/);
  // A page under another tab may be out of sight and still in the document, so it is counted and
  // not just checked for being hidden.
  await expect(choice).toHaveCount(0);
});

for (const path of ['spins', 'selection/BONUS_SPINS/101']) {
  testWith({ expectedErrors: [/CasinoJurisdictionError|non-casino jurisdiction/] })(
    `where there is no shop, its address ${path} leads to the loyalty page`,
    async ({ page, open }) => {
      await open(`/login?redirectTo=${encodeURIComponent(`${SHOP}/${path}`)}`);
      await submitLogin(page);
      // The pattern ends with the shop's address, so a leftover such as /spins behind it would
      // fail.
      await expect(page).toHaveURL(new RegExp(`${SHOP}$`));
      await expect(page.getByTestId('earn-reward-credits-section')).toBeVisible();
    },
  );
}

testWith(inJersey)(
  'the page of the picks’ game tells when those that were bought expire, and opens it',
  async ({ page, sandbox, open }) => {
    const { world } = sandbox.operator;
    // The picks are put straight into the sandbox before the visit. Three are bought and one is
    // used in the game, which leaves the 2 shown at the end.
    world.creditShop.buyPicks(world.accountByUsername(GLORIA)!, 'first', { picks: 3, name: 'Picks', credits: 100 });
    await visit(page, open, '/promos/casino/promo/static/pick-and-win');
    await expect(
      page
        .getByText(/^Bonus Picks Expiring: 6days/)
        .locator('visible=true')
        .first(),
    ).toBeVisible();
    await seen(page, 'button', 'Play Pick and Win').click();
    const game = gamePage(page, 'Treasure Vault');
    await game.getByRole('button', { name: 'Pick' }).click();
    await expect(game.getByText('2 left')).toBeVisible();
  },
);

testWith(inJersey)('a conversion leads back to the one shop that is open', async ({ page, open }) => {
  await visit(page, open, SHOP);
  await seen(page, 'button', 'Start Shopping').click();
  await seen(page, 'button', 'Bonus Cash').click();
  await seen(page, 'button', '1000 credits').click();
  await seen(page, 'button', 'Redeem').click();
  await seen(page, 'button', 'Done').click();
  await seen(page, 'button', 'Back to Rewards').click();
  await expect(seen(page, 'button', 'Bonus Spins')).toBeVisible();
  // Counted, because a way back that opened a second landing page over the first would look right
  // and leave two in the document.
  await expect(page.getByTestId('shop-landing')).toHaveCount(1);
});

testWith({ ...inJersey, expectedErrors: [/status of 500/, /CasinoShopError/] })(
  'without the shop the loyalty page stands in its place',
  async ({ page, sandbox, open }) => {
    // The rule comes before the visit, so that the shop has already failed when its page first
    // asks for it.
    sandbox.operator.controls.add({ path: '/credit-shop/api/v1/shop', status: 500 });
    await visit(page, open, SHOP);
    await expect(page.getByTestId('earn-reward-credits-section')).toBeVisible();
    await expect(page.getByTestId('redeem-play-casino-card')).toBeAttached();
  },
);

testWith({ ...inJersey, expectedErrors: [/status of 500/, /HTTP 500/] })(
  'credits that can’t be read are not called none',
  async ({ page, sandbox, open }) => {
    const failure = sandbox.operator.controls.add({ path: '/accounts/[^/]+/rewards$/', status: 500 });
    await visit(page, open, `${SHOP}/bonus-cash`);
    await expect(page.getByText('We couldn’t load your Varantis Rewards account')).toBeVisible();
    // A failed reading must not turn into a zero, which would tell customers that their credits
    // are gone; the balance has to be missing altogether.
    await expect(page.getByTestId('redeem-balance')).toHaveCount(0);
    // The rule has no limit of times and would fail the second try as well. Once it is gone, the
    // button alone must bring the balance, without a reload.
    sandbox.operator.controls.remove(failure);
    await seen(page, 'button', 'Try Again').click();
    await expect(page.getByTestId('redeem-balance')).toBeVisible();
  },
);
