/*
 * Checks the limits that players set on deposits, wagers and playing time, from the form to what
 * the sandbox then enforces. Limits that a test needs beforehand are written straight to the
 * sandbox. Changes made in the form are then compared in up to three places: the text on the
 * screen, the requests in the order they were sent, and what the sandbox holds. The screen speaks
 * of dollars and the sandbox of cents, so 19.99 turns up as 1999. Other tests lose, delay or
 * refuse answers, leave with unsaved edits, or let the time run out.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import type { LimitKind } from '../../sandbox/world/limits/Limits';
import { closeMenu, openMyAccount } from '../support/account';
import { followRequests } from '../support/audit';
import { placeBetButton, pressKeys, pressPrice } from '../support/betslip';
import { bettingOf } from '../support/betting';
import { gamePage, JERSEY, openCasino, withCasino } from '../support/casino';
import { balance, heading, logIn, seen, VERA } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { steer, told } from '../support/steer';
import { desktop, expect, testWith } from '../support/test';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

/** What the sandbox holds the player to, in cents or hours. */
const held = ({ operator: { world } }: Sandbox, kind: LimitKind, username = VERA) =>
  Object.fromEntries(
    world.limits.of(world.accountByUsername(username)!, kind).map(({ period, active }) => [period, active?.value]),
  );

/**
 * This goes past the app, so no write of the form is involved. Money is given in cents, as 1999
 * for $19.99, and time in hours.
 */
const setLimit = (sandbox: Sandbox, kind: LimitKind, period: string, value: number) =>
  steer(sandbox, 'PUT', 'responsible-gaming/limits', { username: VERA, kind, period, value });

/** Every write of a limit, in order. */
const writes = ({ operator }: Sandbox) =>
  operator.requests.list('-limits').flatMap(({ method, path, body }) => {
    // A path that fits none of the three leaves kind undefined, and the request drops out below,
    // as do mere reads. Wager limits travel under wallet, so that is the kind they are listed by.
    const [, kind] = /(deposit|wallet|login)-limits/.exec(path) ?? [];
    // flatMap takes away one layer of array, so the pair is wrapped twice to stay a pair.
    return kind && method !== 'GET' ? [[kind, JSON.parse(body) as unknown]] : [];
  });

/**
 * Needs a logged-in player with the account button in sight. It returns only when the first field
 * is visible, so that callers can fill in the form at once.
 */
async function openLimits(page: Page): Promise<void> {
  await seen(page, 'button', 'Account').click();
  await seen(page, 'button', 'Responsible Gaming').click();
  await seen(page, 'button', 'Gaming Limits').click();
  await expect(page.getByLabel('Daily deposit limit')).toBeVisible();
}

/**
 * This is stricter than a check for visibility: the expectation fails with two visible matches
 * just as it does with none.
 */
const shownOnce = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).locator('visible=true')).toBeVisible();

const address = `/sport/basketball/event/${EVENTS.in23Hours}`;

testWith({ address: '/', expectedErrors: [/^ZodError/] })(
  'a history of limits that can’t be read isn’t shown as none',
  async ({ page, sandbox }) => {
    // With a limit already set, the true history is not empty, so showing none would be wrong.
    await setLimit(sandbox, 'deposit', 'daily', 1999);
    const { controls } = sandbox.operator;
    // The request itself succeeds, and only the content can't be read, since the word is no date.
    // The failure therefore arises when the app checks the answer.
    const rule = controls.add({ path: '/deposit-limits/history', status: 200, body: [{ createdAt: 'soon' }] });
    await logIn(page);
    for (const entry of ['Account', 'Responsible Gaming', 'History']) await seen(page, 'button', entry).click();
    await shownOnce(page, 'Some of your history is missing');
    controls.remove(rule);
    // With the rule gone the same screen recovers without a reload, and shows the 1999 cents set
    // at the beginning.
    await seen(page, 'button', 'Try Again').click();
    await shownOnce(page, 'Set to $19.99');
  },
);

testWith({ address, expectedErrors: [/status of 40[03]/] })(
  'a limit set in the app stops a deposit and a bet in the app',
  async ({ page, sandbox }) => {
    await logIn(page);
    await openLimits(page);
    await page.getByLabel('Daily deposit limit').fill('19.99');
    await page.getByLabel('Single wager limit').fill('10');
    await seen(page, 'button', 'Review Changes').click();
    await shownOnce(page, '• Daily deposit limit reduced to $19.99');
    // The second press of the double click must not save anything twice. The list of writes below
    // has one entry for each kind.
    await seen(page, 'button', 'Confirm').dblclick();
    await shownOnce(page, 'Your gaming limits are saved');
    expect([held(sandbox, 'deposit'), held(sandbox, 'wager')]).toEqual([{ daily: 1999 }, { perwager: 1000 }]);
    expect(writes(sandbox).map(([kind]) => kind)).toEqual(['deposit', 'wallet']);
    await closeMenu(page);

    await pressPrice(page, linesOf(EVENTS.in23Hours).moneyline.home);
    // The stake of $10.50 is 50 cents over the limit of $10.00 that was set just before.
    await pressKeys(page, '10.5');
    await placeBetButton(page).click();
    await shownOnce(page, 'This bet is over your single wager limit of $10.00.');
    expect(bettingOf(sandbox).bets()).toEqual([]);
    await page.getByRole('button', { name: 'Close quick bet' }).click();

    await seen(page, 'button', /^Deposit, balance/).click();
    await page.getByLabel('CVV', { exact: true }).fill('123');
    // $20.00 is one cent over the limit. Nothing was deposited before, so the message has to offer
    // the full $19.99.
    await page.getByLabel('Other Amount').fill('20');
    await page.getByTestId('cashier-submit').click();
    await expect(page.getByRole('dialog', { name: 'Your deposit limit' })).toBeVisible();
    await shownOnce(page, /over your daily deposit limit of \$19\.99\. You can still deposit \$19\.99 today/);
    expect(sandbox.operator.world.payments.of(sandbox.operator.world.accountByUsername(VERA)!).deposits).toEqual([]);
  },
);

const abroad = testWith({ address: '/' });
// Tokyo is nine hours ahead of UTC, while the expected day is built from UTC parts. An interval
// that ends at 15:00 UTC or later would get the next day's date if it were shown in the zone of
// the device.
abroad.use({ timezoneId: 'Asia/Tokyo' });
abroad('a higher limit waits for its day, and the change says which one', async ({ page, sandbox }) => {
  // These are the starting points of $500 and five hours, which come back as the previous values
  // in the events at the end.
  await setLimit(sandbox, 'deposit', 'daily', 50_000);
  await setLimit(sandbox, 'time', 'daily', 5);
  await logIn(page);
  await openLimits(page);
  const { world } = sandbox.operator;
  const [limit] = world.limits.of(world.accountByUsername(VERA)!, 'deposit');
  // Only one deposit limit was set, so the first in the list is the daily one. The end of its
  // running interval is the moment from which a higher limit can hold.
  const end = new Date(world.limits.intervalOf(world.accountByUsername(VERA)!, limit!.period).endsAt);
  // Months count from 0 in JavaScript, hence the 1 that is added. Neither month nor day gets a
  // leading zero.
  const day = `${end.getUTCMonth() + 1}/${end.getUTCDate()}/${end.getUTCFullYear()}`;

  // Three kinds of change go into one review. The higher deposit limit and the removed time limit
  // have to wait for the day, while the new wager limit makes things stricter and is announced
  // without a date.
  await page.getByLabel('Daily deposit limit').fill('1000');
  await page.getByLabel('Single wager limit').fill('25');
  await seen(page, 'button', 'Daily time limit: 5 hrs').click();
  await seen(page, 'button', 'No Limit').click();
  await seen(page, 'button', 'Review Changes').click();
  await shownOnce(page, `• Your daily deposit limit will increase to $1,000.00 on ${day}`);
  await shownOnce(page, '• Single wager limit reduced to $25.00');
  await shownOnce(page, `• Daily time limit will be removed on ${day}`);

  // Back leads to the form, with what was entered.
  await seen(page, 'button', 'Go back').click();
  await expect(page.getByLabel('Daily deposit limit')).toHaveValue('1,000');
  await seen(page, 'button', 'Review Changes').click();
  await seen(page, 'button', 'Confirm').click();
  await expect(heading(page, 'GAMING LIMITS')).toBeHidden();
  // Each kind has its own form: the deposit limit goes out as a string of cents in a list, so 1000
  // becomes 100000, the wager limit as a number of cents, and a null takes the time limit away.
  await expect
    .poll(() => writes(sandbox))
    .toEqual([
      ['deposit', [{ name: 'daily', value: '100000', type: 'player' }]],
      ['wallet', { wagering: { perwager: { value: 2500 } }, loss: {} }],
      ['login', { allLimits: [{ period: 'daily', value: null }] }],
    ]);
  // The higher amount has been sent but does not hold yet, so the active limit is still the $500
  // from the start.
  expect(held(sandbox, 'deposit')).toEqual({ daily: 50_000 });
  // The events count in dollars, unlike the requests. The one for the time limit counts in hours,
  // and reports the removal as 0.
  expect(await told(sandbox, 'firebase', 'deposit_limit_set')).toEqual([
    expect.objectContaining({ previous_value: 500, new_value: 1000, period: 'daily' }),
  ]);
  expect(await told(sandbox, 'firebase', 'session_limit_set')).toEqual([
    expect.objectContaining({ previous_value: 5, new_value: 0 }),
  ]);
});

testWith({ address: '/', expectedErrors: [/status of 422/, /net::ERR_/] })(
  'when one of several limits is not saved, the screen says what holds, and only the rest is sent again',
  async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    // These 20,000 cents are the $200.00 that the screen has to name as still holding after the
    // refusal.
    await setLimit(sandbox, 'wager', 'daily', 20_000);
    await logIn(page);
    await openLimits(page);
    await page.getByLabel('Daily deposit limit').fill('50');
    await page.getByLabel('Daily wager limit').fill('100');
    await seen(page, 'button', 'Review Changes').click();
    // The deposit limit is set, though nobody hears of it; the other one is refused.
    controls.add({ path: '/deposit-limits', method: 'POST', dropResponse: true });
    // The refusal is given once, so the same change can go through when it is tried again.
    controls.add({ path: '/wallet-limits/', method: 'POST', times: 1, status: 422 });
    await seen(page, 'button', 'Confirm').click();
    await shownOnce(page, 'Some changes were not saved');
    await shownOnce(page, 'Holds now: $200.00');
    expect([held(sandbox, 'deposit'), held(sandbox, 'wager')]).toEqual([{ daily: 5000 }, { daily: 20_000 }]);

    // The count marks where the second attempt begins. Only the wallet request may follow it: the
    // deposit limit holds already, although its answer was lost, and must not be sent again.
    const before = writes(sandbox).length;
    await seen(page, 'button', 'Try Again').click();
    await shownOnce(page, 'Your gaming limits are saved');
    expect(writes(sandbox).slice(before)).toMatchObject([['wallet', { wagering: { daily: { value: '10000' } } }]]);
    expect(held(sandbox, 'wager')).toEqual({ daily: 10_000 });
  },
);

// The first amount is sent first but arrives last. With 500 and then 50, the late request would
// raise the limit, so the app sends the 50 once more, which makes three writes. With 50 and then
// 500, the late request lowers the limit. The app leaves that as it is and only tells the player,
// so there are two writes.
for (const [older, newer, says, sent] of [
  ['500', '50', /^An older request came in late/, 3],
  // The lower one may have been set on another device since.
  ['50', '500', 'Your higher limit was replaced', 2],
] as const) {
  testWith({ address: '/' })(`a limit of $${older} that comes in after one of $${newer}`, async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    await logIn(page);
    await openLimits(page);
    // Only the first write is held. The next one passes the rule, which is how the newer wish
    // overtakes the older.
    const slow = controls.add({ path: '/deposit-limits', method: 'POST', times: 1, hold: true });
    const wish = async (amount: string) => {
      await page.getByLabel('Daily deposit limit').fill(amount);
      await seen(page, 'button', 'Review Changes').click();
      await seen(page, 'button', 'Confirm').click();
    };
    await wish(older);
    // The older request has to be at the operator before the newer amount is entered, or the hold
    // could fall on the wrong one.
    await expect.poll(() => writes(sandbox)).toHaveLength(1);
    await seen(page, 'button', 'Go back').click();
    await wish(newer);
    await shownOnce(page, 'Your gaming limits are saved');
    expect(held(sandbox, 'deposit')).toEqual({ daily: Number(newer) * 100 });
    // Taking the rule away lets the held request go on. Up to this line the newer amount was the
    // one that held.
    controls.remove(slow);
    await shownOnce(page, says);
    expect(writes(sandbox), 'the lower one is sent again, and no higher one').toHaveLength(sent);
    const { world } = sandbox.operator;
    const limits = world.limits.of(world.accountByUsername(VERA)!, 'deposit');
    // In both orders the lower amount, 5000 cents, is active in the end, and no higher one waits
    // to replace it.
    expect(limits).toMatchObject([{ active: { value: 5000 }, pending: undefined }]);
  });
}

testWith({ address: '/', expectedErrors: [/status of 422/] })(
  'higher limits hold once the player confirms them, and a refused answer leaves its limit in question',
  async ({ page, sandbox }) => {
    const rita = 'rita@sandbox.test';
    // Only one acceptance is refused. The deposit limit is then settled and leaves the list, while
    // the wager limit is still 2500 cents and has to be answered again.
    sandbox.operator.controls.add({ path: '/confirmation/accept', times: 1, status: 422 });
    await logIn(page, rita);
    await shownOnce(page, 'Weekly Deposit');
    await shownOnce(page, 'Single Wager');
    await seen(page, 'button', 'Accept New Limits').click();
    await shownOnce(page, 'Not all of your answer was saved');
    await expect(page.getByText('Weekly Deposit')).toBeHidden();
    expect([held(sandbox, 'deposit', rita), held(sandbox, 'wager', rita)]).toEqual([
      expect.objectContaining({ daily: 10_000 }),
      { perwager: 2500 },
    ]);
    await seen(page, 'button', 'Keep My Current Limits').click();
    await expect(heading(page, 'Confirm your higher limits')).toBeHidden();
    expect(held(sandbox, 'wager', rita)).toEqual({ perwager: 2500 });
  },
);

testWith({ address: '/' })('"Discard and close" takes the step that the player had pressed', async ({ page }) => {
  await logIn(page);
  // The edits are functions because their fields exist only once the entry is open. Either one
  // leaves a change unsaved, without which the question would not come.
  const EDITS: Record<string, () => Promise<void>> = {
    'Gaming Limits': () => page.getByLabel('Daily deposit limit').fill('50'),
    'Reality Check': () => seen(page, 'radio', 'Every 30 minutes').click(),
  };
  for (const [entry, edit] of Object.entries(EDITS)) {
    for (const step of ['Go back', 'Close']) {
      await openMyAccount(page, 'Responsible Gaming', entry);
      await edit();
      await seen(page, 'button', step).click();
      await seen(page, 'button', 'Discard and close').click();
      // Go back ends one level higher, inside the account, and needs another press to close it.
      // Close leaves the account directly. Both ways finish at the start page, where the next
      // round begins.
      if (step === 'Go back') {
        await expect(heading(page, 'RESPONSIBLE GAMING')).toBeVisible();
        await seen(page, 'button', 'Close').click();
      }
      // The pattern wants the port and a bare slash at the end, so nothing of the account may be
      // left in the address.
      await expect(page).toHaveURL(/:\d+\/$/);
    }
  }
});

testWith({ address: '/', window: desktop })(
  'Escape and a press beside the account ask about unsaved limits, too',
  async ({ page }) => {
    await logIn(page);
    await openMyAccount(page, 'Responsible Gaming', 'Gaming Limits');
    await page.getByLabel('Daily deposit limit').fill('50');
    // The button is enabled once the form has taken note of the change. Leaving before that could
    // pass without a question.
    await expect(seen(page, 'button', 'Review Changes')).toBeEnabled();
    const question = page.getByRole('dialog', { name: 'You have unsaved changes' });
    for (const leave of [() => page.keyboard.press('Escape'), () => page.mouse.click(5, 450)]) {
      await leave();
      await expect(question).toBeFocused();
      // Here Escape answers the question and not the form behind it: the player stays, and the 50
      // has to be still there. That also gives the second round the same starting point.
      await page.keyboard.press('Escape');
      await expect(question).toBeHidden();
      await expect(page.getByLabel('Daily deposit limit')).toHaveValue('50');
    }
    await page.keyboard.press('Escape');
    await seen(page, 'button', 'Discard and close').click();
    await expect(page).toHaveURL(/:\d+\/$/);
  },
);

testWith({ address: '/', movesTime: true, expectedErrors: [/status of 401/] })(
  'a reminder interrupts the game, and the time limit ends it',
  async ({ page, sandbox, advance }) => {
    const rory = 'rory@sandbox.test';
    await steer(sandbox, 'PUT', 'responsible-gaming/limits', {
      username: rory,
      kind: 'time',
      period: 'daily',
      value: 1,
    });
    await logIn(page, rory);
    // The bet is placed past the app, and its 2500 cents are the $25.00 that the reminder has to
    // show.
    bettingOf(sandbox).placeStraight(linesOf(EVENTS.in23Hours).moneyline.home, 2500, rory);
    // Time may move only after the app has asked about the reminder, or the minutes would pass
    // before it knows of any.
    await expect.poll(() => sandbox.operator.requests.list('/reality-check').length).toBeGreaterThan(0);
    await advance(14 * MINUTE_MS);
    await balance(page, '$1,209.50');
    // The fifteenth minute brings the reminder. The pattern below accepts 15 to 19 minutes,
    // because the run itself takes some time as well.
    await advance(MINUTE_MS);
    await expect(heading(page, 'Reality Check')).toBeVisible();
    await shownOnce(page, '$25.00');
    await shownOnce(page, /^00:1[5-9]:\d\d$/);
    await seen(page, 'button', 'Keep Playing').click();
    await expect(heading(page, 'Reality Check')).toBeHidden();
    // Playing on has to be reported to the platform, and once only.
    await expect.poll(() => sandbox.operator.requests.list('/reality-check/v1/ack')).toHaveLength(1);

    // For the app no time passes, or it would end the session for inactivity. Midnight gives the player
    // another hour, which is over as well.
    sandbox.operator.world.clock.advance(2 * HOUR_MS);
    await expect(heading(page, 'Exceeded your daily time limit')).toBeVisible();
    // The end of the session must not leave a reminder on the screen beside it.
    await expect(heading(page, 'Reality Check')).toBeHidden();
  },
);

testWith({ ...withCasino, expectedErrors: [/status of 401/, /HTTP 401/] })(
  'who plays on after the time limit is told so by the cashier, and by the app after the game',
  async ({ page, open, sandbox }) => {
    await steer(sandbox, 'PUT', 'responsible-gaming/limits', {
      username: JERSEY,
      kind: 'time',
      period: 'daily',
      value: 1,
    });
    await openCasino({ page, open }, '/casino/game/105', JERSEY);
    await page.getByTestId('play-button').click();
    const game = gamePage(page, 'Gem Cartel');
    // A spin before the time moves shows that the game works, so the later refusal can be put down
    // to the limit.
    await game.getByRole('button', { name: 'Spin' }).click();
    // Once the app knows of the two hours, it tells them until it is tapped.
    await page.addLocatorHandler(page.getByTestId('session-toast-container'), (toast) => toast.dispatchEvent('click'));
    // Two hours are well over the limit of one that was set at the start of the test.
    sandbox.operator.world.clock.advance(2 * HOUR_MS);
    // The spin is repeated together with the check, as one spin may still go through before the
    // session's end is noticed. The short timeout keeps a round without the message brief.
    await expect(async () => {
      await game.getByRole('button', { name: 'Spin' }).click();
      await expect(game.getByText('Your session has ended')).toBeVisible({ timeout: 1000 });
    }).toPass();
    await game.getByRole('button', { name: 'Deposit' }).click();
    await shownOnce(page, 'You have reached your daily time limit. Please come back tomorrow.');
    await seen(page, 'button', 'Close').click();
    await game.getByRole('button', { name: 'Lobby' }).click();
    await expect(heading(page, 'Exceeded your daily time limit')).toBeVisible();
  },
);

testWith({ address: '/', expectedErrors: [/status of 500/] })(
  'the notice about high deposits stays until the platform knows that it was read',
  async ({ page, sandbox }) => {
    // Only the first confirmation fails, so the second press of Confirm below is the one that
    // counts.
    sandbox.operator.controls.add({ path: '/ack-ny-deposit', method: 'POST', times: 1, status: 500 });
    await logIn(page, 'theo@sandbox.test');
    await shownOnce(page, "You've deposited over $2500 since opening your account with us.");
    // Escape must not get rid of the notice: the next press needs the link inside it. Coming back
    // from the limits has to lead to the notice again, since reading the settings confirms
    // nothing.
    await page.keyboard.press('Escape');
    await page.getByText('Responsible Gaming settings').click();
    await expect(page.getByLabel('Daily deposit limit')).toBeVisible();
    await seen(page, 'button', 'Go back').click();
    await seen(page, 'button', 'Confirm').click();
    await shownOnce(page, 'Your confirmation was not saved');
    await seen(page, 'button', 'Confirm').click();
    await expect(page.getByText("You've deposited over")).toBeHidden();
    // Following has to begin before the reload, so that the requests of the new start are
    // included.
    const settled = followRequests(page, sandbox);
    await page.reload();
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    // The notice is also absent as long as the new page has not asked about it. The count and the
    // wait after it put that answer before the last check.
    await expect.poll(() => sandbox.operator.requests.list('/ack-ny-deposit').length).toBeGreaterThan(3);
    await settled();
    await expect(page.getByText("You've deposited over")).toBeHidden();
  },
);
