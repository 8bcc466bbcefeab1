/*
 * Follows bonuses from the list to their details, into the betslip and out of it again. Several
 * tests act on the operator's side through the sandbox, by a grant, a bet placed directly or a
 * failing answer, and then check what the page makes of it. The order matters there: what is set
 * up before the page reads its bonuses is part of the first list, while what happens afterwards
 * has to be found by an address, a refusal or a new request.
 */
import type { Page } from '@playwright/test';
import { bettingOf } from '../support/betting';
import { placeBet, placeBetButton, pressKeys, pressPrice } from '../support/betslip';
import { JERSEY, openCasino } from '../support/casino';
import { heading, logIn, seen } from '../support/player';
import { navigate } from '../support/routes';
import { EVENTS, linesOf } from '../support/sportsbook';
import { steer } from '../support/steer';
import { expect, test, testWith } from '../support/test';

const PEARL = 'pearl@sandbox.test';
const BONUSES = '/gw/growth/v3/bonuses';
/**
 * The dialog is looked up anew at each use, so a count of 0 means that none is in view, even if a
 * hidden one is still in the document.
 */
const sheet = (page: Page) => page.getByRole('dialog').locator('visible=true');

test('a bonus tells what it is for, and "Bet Now" leads there', async ({ page, sandbox, open }) => {
  await open('/promos');
  await logIn(page, PEARL);
  await page.getByTestId('reward-tabs').getByText('Bonuses', { exact: true }).click();
  await expect(seen(page, 'button', '$25 Bonus Bet')).toContainText('left');
  await seen(page, 'button', '30% Hoops Boost').click();

  const matches = sheet(page).getByTestId('bonus-detail-modal-section-eligible-events');
  await expect(matches.getByText(/ at /)).toHaveCount(5);
  // Five matches are listed at first and one press brings two more, so a count of 7 also shows
  // that the first five stayed.
  await matches.getByRole('button', { name: 'View More' }).click();
  await expect(matches.getByText(/ at /)).toHaveCount(7);
  await sheet(page).getByRole('button', { name: 'Close' }).click();

  await seen(page, 'button', '50% Gridiron Boost').click();
  await sheet(page).getByRole('button', { name: 'Bet Now' }).click();
  await expect(sheet(page)).toHaveCount(0);
  const { world } = sandbox.operator;
  // The coming match depends on the operator's clock, so its id is asked of the same catalogue and
  // clock instead of being written down here.
  const [match] = world.catalogue.next('pro-football', 1, world.clock.now());
  await expect(page).toHaveURL(new RegExp(`/sport/americanfootball/event/${match!.id}$`));
  await expect(page.getByTestId('tab-bar')).toHaveCount(1);
});

testWith({ address: '/' })('a bonus bet leaves the list with the bet that it pays for', async ({ page, visit }) => {
  await logIn(page, PEARL);
  // The home page has read the list, which is then known to the rewards.
  await expect(page.getByTestId('bonuses-banner').locator('visible=true')).toContainText('You have');
  await navigate(visit, `/sport/basketball/event/${EVENTS.in23Hours}`);
  await pressPrice(page, linesOf(EVENTS.in23Hours).moneyline.home);
  await page.getByTestId('betslip-offers').locator('visible=true').first().click();
  await seen(page, 'button', 'Apply $10 Bonus Bet').click();
  await placeBet(page);
  await navigate(visit, '/promos/bonuses');
  // The $25 bonus is awaited first, because a list that has not loaded yet would also have no $10
  // bonus in it.
  await expect(seen(page, 'button', '$25 Bonus Bet')).toBeVisible();
  await expect(seen(page, 'button', '$10 Bonus Bet')).toHaveCount(0);
});

// The refusal of the bet is also reported as a failed request with a 4xx status, which has to be
// named here as expected.
testWith({ address: '/', expectedErrors: [/status of 4\d\d/] })(
  'a bonus bet that was used on another device leaves the slip with the refusal, and the bet can be paid in cash',
  async ({ page, sandbox, visit }) => {
    await logIn(page, PEARL);
    await navigate(visit, `/sport/basketball/event/${EVENTS.in23Hours}`);
    await pressPrice(page, linesOf(EVENTS.in23Hours).moneyline.home);
    await page.getByTestId('betslip-offers').locator('visible=true').first().click();
    await seen(page, 'button', 'Apply $10 Bonus Bet').click();
    await expect(placeBetButton(page)).toBeEnabled();
    // Its stake is the bonus's.
    for (const key of ['5', 'Add 5 dollars']) await expect(seen(page, 'button', key)).toBeDisabled();
    const { world } = sandbox.operator;
    const account = world.accountByUsername(PEARL)!;
    // 1000 cents are the $10 bonus that the slip has just applied, so both bets below want to
    // spend the same one.
    const token = world.bonuses.freeBetsOf(account).find(({ amountCents }) => amountCents === 1000)!;
    const selectionId = linesOf(EVENTS.in23Hours).moneyline.away;
    const leg = { eventId: EVENTS.in23Hours, marketId: `${EVENTS.in23Hours}-moneyline`, selectionId };
    const payment = { stakePerLineCents: 1000, paidBy: 'freeBet', freeBetId: token.id } as const;
    // The bet is placed in the operator's world and not through the page, so the slip goes on
    // offering a bonus that is already spent. It learns of that only when its own bet is sent.
    world.bets.place(account, 'elsewhere', [{ kind: 'straight', code: 'SGL', legs: [leg], ...payment }]);

    await placeBetButton(page).click();
    await expect(page.getByText('Your bonus is no longer available, so we took it off your bet.')).toBeVisible();
    // This key was disabled while the bonus set the stake, so pressing it works only if the bonus
    // has really left the slip. The receipt then shows the $5.00 in cash.
    await pressKeys(page, '5');
    await expect(await placeBet(page)).toContainText('$5.00');
  },
);

test('a bonus from after the list was read opens by its address', async ({ page, sandbox, open }) => {
  await open('/promos/bonuses');
  await logIn(page, PEARL);
  await expect(seen(page, 'button', '$10 Bonus Bet')).toBeVisible();
  // Granted after the list is in view, so the 7500 cents, or $75, are in no list that the page has
  // read so far.
  const { id } = bettingOf(sandbox).grantFreeBet(7500, PEARL);
  await open(`/promos/bonus/${id}`);
  await expect(sheet(page).getByText('$75 Bonus Bet')).toBeVisible();

  // An id that belongs to no bonus has to end in a notice, not in an empty page or a wait without
  // end.
  await open('/promos/bonus/long-gone');
  await expect(heading(page, 'This bonus is gone')).toBeVisible();
});

for (const address of ['/promos', '/promos/bonuses']) {
  testWith({ expectedErrors: [/503/] })(
    `bonuses that did not load can be asked for again on ${address}`,
    async ({ page, sandbox, open }) => {
      // The rule is in place before the page opens, so that the first reading of the bonuses
      // already fails.
      const failure = sandbox.operator.controls.add({ path: BONUSES, status: 503 });
      await open(address);
      await logIn(page, PEARL);
      const notice = page.getByRole('alert').filter({ hasText: 'We couldn’t load your bonuses' });
      await expect(notice).toBeVisible({ timeout: 20_000 });
      // The rule has to go before the press, or the second request would fail like the first.
      sandbox.operator.controls.remove(failure);
      await seen(page, 'button', 'Try Again').click();
      await expect(seen(page, 'button', '$10 Bonus Bet')).toBeVisible();
      await expect(notice).toBeHidden();
    },
  );
}

testWith({ page: { edition: 'varantis-orlenza-online' } })(
  'the offer for credits comes where it stays, behind the bonuses',
  async ({ page, sandbox, open }) => {
    await steer(sandbox, 'POST', 'betting/rewards', { username: JERSEY, credits: 5000 });
    await steer(sandbox, 'POST', 'casino-promotions/held', { username: JERSEY, offer: 'bc-4101' });
    await openCasino({ page, open }, '/rewards', JERSEY);
    // The rule is added after the first visit to the rewards, so it slows only what is asked from
    // here on. The three seconds leave time to measure the offer before the bonuses behind it
    // arrive.
    await steer(sandbox, 'POST', 'rules', { path: '/freespins$/', delayMs: 3000 });
    await open('/rewards/bonuses');
    const offer = seen(page, 'button', 'Get Rewarded: Redeem your credits');
    await expect(offer).toBeVisible();
    const first = await offer.boundingBox();
    await expect(seen(page, 'button', 'Anchor & Ace')).toBeVisible();
    // Position and size are compared with those from before the bonus came, so the offer must not
    // have moved by even a pixel for a player about to press it.
    expect(await offer.boundingBox()).toEqual(first);
  },
);

testWith({ page: { edition: 'varantis-orlenza-online' } })(
  'an app without sports neither lists a bonus for bets nor offers a bet with it',
  async ({ page, sandbox, open }) => {
    const { id } = bettingOf(sandbox).grantFreeBet(7500, JERSEY);
    await openCasino({ page, open }, '/rewards/bonuses', JERSEY);
    // Once this bonus is in view the list has loaded, and only then does it mean something that no
    // bonus bet is in it.
    await expect(seen(page, 'button', 'Anchor & Ace')).toBeVisible();
    await expect(seen(page, 'button', /Bonus Bet/)).toHaveCount(0);

    // The bonus left out of the list can still be opened by its address, but there is no button
    // that would lead to a bet.
    await open(`/promos/bonus/${id}`);
    await expect(sheet(page).getByText('$75 Bonus Bet')).toBeVisible();
    await expect(sheet(page).getByRole('button', { name: 'Bet Now' })).toHaveCount(0);
  },
);
