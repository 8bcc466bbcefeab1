/*
 * Drives the reward track in a browser and compares what the player reads with what the sandbox
 * operator has recorded. A test gets a page and a sandbox, and uses the operator in two
 * directions: rules in `controls`, ledger posts and `steer` calls change what the app is told,
 * while `requests.list` and the world show what it sent and what came of that. The order of steps
 * matters, since a rule has to stand before the press that meets it, and a lost connection has to
 * be back before points are sent.
 */
import type { Page } from '@playwright/test';
import { logIn, seen, submitLogin, VERA } from '../support/player';
import { endSession, steer } from '../support/steer';
import { desktop, expect, testWith } from '../support/test';

/**
 * This player has already opted in and has rewards waiting, while VERA still meets the "Opt In"
 * button. The tests choose between the two by that difference.
 */
const TYLER = 'tyler@sandbox.test';
/** The tile stays in the document under it, and says some of the same. */
const game = (page: Page) => page.getByTestId('tier-game-page');
const rewards = testWith({ address: '/promos' });

rewards('a guest comes from the rewards, opts in, and sees how each bet fills the track', async ({ page, sandbox }) => {
  const { controls, world } = sandbox.operator;
  await seen(page, 'button', 'Open Dominara Builder').click();
  await submitLogin(page);

  // The refusal is an answer with status 200 whose body holds an error, so the app has to read the
  // body to notice it. With `times: 1` the rule is used up by the first press, and "Try Again"
  // gets through.
  const refusal = { method: 'STOMP', path: 'subscriptionsManage', times: 1, status: 200, body: { errors: [{}] } };
  controls.add(refusal);
  await seen(page, 'button', 'Opt In').click();
  await expect(page.getByText('We couldn’t opt you in. Please try again.')).toBeVisible();
  await seen(page, 'button', 'Try Again').click();
  await expect(game(page).getByText('0 / 50')).toBeVisible();

  // A stake leaves the account, so its cents are negative: -2000 is $20 staked, which moves the
  // track from 0 to 20 of 50. It is posted straight to the ledger, and the open page has to learn
  // of it without a reload.
  const stake = { reference: 'bet:1:stake', kind: 'stake', cents: { cash: -2000 } } as const;
  world.ledger.post(world.accountByUsername(VERA)!, stake);
  await expect(game(page).getByText('20 / 50')).toBeVisible();
});

rewards('a reward is paid once, however often it is pressed, and stays claimed', async ({ page, sandbox }) => {
  const { operator } = sandbox;
  const tyler = operator.world.accountByUsername(TYLER)!;
  await logIn(page, TYLER);
  await expect(page.getByText('Your reward is ready:')).toBeVisible();
  await seen(page, 'button', 'Open Dominara Builder').click();
  // Both presses of the double click land on the same claim. One request and one bonus of 500
  // cents show that the second press did nothing.
  await seen(page, 'button', 'Claim $5 Bonus Bet').dblclick();
  await expect(page.getByText('Enjoy your $5 Bonus Bet')).toBeVisible();
  expect(operator.requests.list('claimAwards')).toHaveLength(1);
  expect(operator.world.bonuses.freeBetsOf(tyler)).toMatchObject([{ amountCents: 500 }]);

  // Carried out, but its answer is lost: the vendor's news tells of it.
  operator.controls.add({ method: 'STOMP', path: 'claimAwards', times: 1, dropResponse: true });
  await seen(page, 'button', 'Claim 500 Reward Credits').click();
  await expect(page.getByText('Enjoy your 500 Reward Credits')).toBeVisible();
  // The ledger holds 500 credits as the number 500. The app heard no answer to this claim, so a
  // claim repeated for that reason would show here as a higher balance.
  expect(operator.world.ledger.balanceCents(tyler).credits).toBe(500);
  await seen(page, 'button', 'Back').click();
  await expect(page.getByText('500 Reward Credits', { exact: true }).locator('visible=true').first()).toBeVisible();
  await seen(page, 'button', 'Open Dominara Builder').click();
  await expect(page).toHaveURL(/\/dominara-builder$/);

  await page.reload();
  // After a reload nothing is left of the page's own memory, so both claims must come back from
  // the operator. The pattern below would match a button named "Claimed" too: a claimed reward may
  // not be a button at all.
  await expect(game(page).getByText('Claimed')).toHaveCount(2);
  await expect(page.getByRole('button', { name: /^Claim/ })).toHaveCount(0);
});

rewards('it leads on to the loyalty page and to the bets', async ({ page }) => {
  await logIn(page, TYLER);
  await seen(page, 'button', 'Open Dominara Builder').click();
  await seen(page, 'button', 'How It Works').click();
  await page.getByText('Terms & Conditions', { exact: true }).click();
  // The terms cover the explanation they were opened from. Escape may close the terms alone,
  // because the next click needs "How to earn?" to be there again.
  await expect(page.getByText('How to earn?')).toBeHidden();
  await page.keyboard.press('Escape');
  await page.getByText('How to earn?').click();
  await expect(page).toHaveURL(/\/promos\/varantis-rewards\?view=legacy$/);
  await seen(page, 'tab', 'Rewards').click();
  await seen(page, 'button', 'Open Dominara Builder').click();
  await seen(page, 'button', 'Start Playing').click();
  // A port, one slash and the end of the address: this is the home page, whatever port the sandbox
  // runs on.
  await expect(page).toHaveURL(/:\d+\/$/);
});

testWith({ address: '/promos', expectedErrors: [/status of 401/] })(
  'the next player finds nothing of the last one',
  async ({ page, sandbox }) => {
    await logIn(page, TYLER);
    await seen(page, 'button', 'Open Dominara Builder').click();
    await expect(page.getByText('You’re in!')).toBeVisible();
    await endSession(sandbox, {}, TYLER);
    await expect(page).toHaveURL(/\/promos$/);
    await seen(page, 'button', 'Close').click();
    await logIn(page);
    await seen(page, 'tab', 'Rewards').click();
    await expect(page.getByText('Start Now')).toBeVisible();
    await seen(page, 'button', 'Open Dominara Builder').click();
    await expect(seen(page, 'button', 'Opt In')).toBeVisible();
    // One token for each player, in the order of their logins. Had the second player been served
    // with the token of the first, the list would hold a single member.
    const members = sandbox.operator.requests.list('member-token').map(({ body }) => JSON.parse(body).member);
    const { world } = sandbox.operator;
    expect(members).toEqual([world.accountByUsername(TYLER)!.playerId, world.accountByUsername(VERA)!.playerId]);
  },
);

testWith({ address: '/dominara-builder' })(
  'opened by its address it leads to the rewards, and it comes back after its line was cut',
  async ({ page, sandbox }) => {
    await seen(page, 'button', 'Get Started').click();
    await seen(page, 'button', 'Log In to Opt In').click();
    await submitLogin(page, TYLER);
    await expect(page.getByText('You’re in!')).toBeVisible();
    await steer(sandbox, 'DELETE', 'tier-game/sockets');
    // The second token shows that the app is connecting anew. The points are sent only after that,
    // so their arrival is due to the new connection and not to the one that was cut.
    await expect.poll(() => sandbox.operator.requests.list('member-token').length).toBe(2);
    await steer(sandbox, 'POST', 'tier-game/points', { username: TYLER, points: 100 });
    await expect(game(page).getByText('160 / 250')).toBeVisible();
    await page.reload();
    // The track was opened by its address and then reloaded, so there is no rewards page behind it
    // to return to. "Back" has to lead there all the same.
    await seen(page, 'button', 'Back').click();
    await expect(page).toHaveURL(/\/promos$/);
  },
);

testWith({ address: '/promos', window: desktop })(
  'with a mouse the track can be followed to its end',
  async ({ page }) => {
    await logIn(page, TYLER);
    await seen(page, 'button', 'Open Dominara Builder').click();
    const last = game(page).getByText(/^2,\d+ pts$/);
    // The last reward must start out of full view, or the check after the presses would prove
    // nothing.
    await expect(last).not.toBeInViewport({ ratio: 1 });
    // One press moves the track by a part of its length, so press and check are repeated together.
    // Each round gives the movement two seconds to bring the last reward wholly into view.
    await expect(async () => {
      await seen(page, 'button', 'Later rewards').click();
      await expect(last).toBeInViewport({ ratio: 1, timeout: 2000 });
    }).toPass();
  },
);
