/*
 * Checks in a browser that the session timer stays in view wherever a player goes, and that time
 * spent playing brings up its reminders. The first tests look for the timer by its test id, either
 * in the page's own bar or inside the sheet that covers that bar, and demand that the whole of it
 * lies in the viewport. The later ones move time forward with `advance` and watch for what
 * appears. Each leap follows a step that has settled on screen or at the operator, so the waiting
 * counts from a known moment.
 */
import { openMyAccount } from '../support/account';
import { placeBetButton, pressPrice } from '../support/betslip';
import { bettingOf } from '../support/betting';
import { cashier } from '../support/cashier';
import { balance, heading, logIn, seen } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { desktop, expect, phone, testWith } from '../support/test';

for (const [name, window] of Object.entries({ phone, desktop })) {
  testWith({ window, address: '/' })(
    `on a ${name} the session's clock is in sight on every page`,
    async ({ page, open }) => {
      await logIn(page);
      // A locator is looked up anew at each use, so this one finds the visible clock of whichever
      // page is open at the time.
      const clock = page.getByTestId('session-timer-footer').locator('visible=true').last();
      await expect(clock).toBeInViewport({ ratio: 1 });
      for (const path of [
        '/promos',
        '/promos/bonus/unknown',
        '/account',
        '/racebook',
        '/daily_swing',
        '/offline-settings',
      ]) {
        await open(path);
        await expect(clock, path).toBeInViewport({ ratio: 1 });
      }
      await open('/deposit');
      await expect(cashier(page)).toBeVisible();
      // On a phone the clock is looked for inside the cashier itself, while a desktop window must
      // still show the page's own bar beside it.
      await expect(
        name === 'phone' ? cashier(page).getByTestId('session-timer-footer') : clock,
        'with the cashier open',
      ).toBeInViewport({ ratio: 1 });
      if (name === 'phone') return;
      // Not covered either, in a window that is lower than the form.
      await page.setViewportSize({ width: 1280, height: 480 });
      await cashier(page).getByRole('button', { name: /^Visa/ }).click();
      await expect(page.getByLabel('Other Amount')).toBeVisible();
      // The gap between the lower edge of the dialog and the top of the bar. A dialog at 20 with a
      // height of 400 and a bar at 430 give 10; a negative result means that they overlap.
      const edges = async () => {
        const [dialog, bar] = [await cashier(page).boundingBox(), await clock.boundingBox()];
        return bar!.y - dialog!.y - dialog!.height;
      };
      await expect.poll(edges).toBeGreaterThanOrEqual(0);
    },
  );
}

testWith({ address: '/' })('the full betslip, which covers the bar with the clock, has one too', async ({ page }) => {
  await logIn(page);
  await pressPrice(page, linesOf(EVENTS.liveBasketball).spread.away);
  await seen(page, 'button', 'Full Betslip').click();
  await expect(page.getByTestId('full-betslip').getByTestId('session-timer-footer')).toBeInViewport({ ratio: 1 });
});

testWith({ address: '/' })('a sheet of little content has it at its lower edge', async ({ page }) => {
  await logIn(page);
  await openMyAccount(page, 'Varantis Rewards', 'My Card');
  const clock = page.getByTestId('rewards-digital-card').getByTestId('session-timer-footer');
  // Without a box this yields null, which is not the height of the phone, so the poll goes on
  // until the sheet has come to rest.
  const edge = async () => {
    const box = await clock.boundingBox();
    return box && box.y + box.height;
  };
  await expect.poll(edge).toBe(phone.height);
});

testWith({ address: '/', movesTime: true })(
  'the reminder of how long one has played leaves the keys of the quick bet free',
  async ({ page, advance }) => {
    await logIn(page);
    await pressPrice(page, linesOf(EVENTS.liveBasketball).spread.away);
    await expect(placeBetButton(page)).toBeVisible();
    // The two leaps make 31 minutes of play, but the key press between them keeps the longest
    // silence at 16.
    await advance(16 * 60_000);
    // Or the app would ask whether they are still there.
    await page.keyboard.press('Shift');
    await advance(15 * 60_000);
    await expect(page.getByTestId('session-toast-container')).toBeInViewport({ ratio: 1 });
    // A trial click waits until the key could be clicked and then leaves it alone, so a toast
    // lying over a key fails the test and no stake is typed.
    for (const key of ['1', '5', '0', 'Decimal point']) await seen(page, 'button', key).click({ trial: true });
  },
);

testWith({ movesTime: true })(
  'a phone whose clock is three hours behind shows the right time, and its player gets the reality check',
  async ({ page, sandbox, open, advance }) => {
    const rory = 'rory@sandbox.test';
    const { clock } = sandbox.operator.world;
    // The operator's clock moves before the page is opened, so the browser starts out three hours
    // behind it.
    clock.advance(3 * 3_600_000);
    await open('/');
    await logIn(page, rory);
    const minute = new Intl.DateTimeFormat('en-US', { timeZone: 'America/Chicago', timeStyle: 'short' });
    // For "3:07 PM" the hour is "3", and the pattern accepts " 3:" as well as " 03:". The space in
    // front keeps "13:" from matching, and the minutes are left out because they may turn during
    // the check.
    const [hour = ''] = minute.format(clock.now()).split(':');
    const time = page.getByTestId('timebar-current-time').locator('visible=true');
    await expect(time).toHaveText(new RegExp(` 0?${hour}:`));

    bettingOf(sandbox).placeStraight(linesOf(EVENTS.in23Hours).moneyline.home, 2500, rory);
    // The app must have asked for the reality check before time moves, or the fifteen minutes
    // below would have no certain start.
    await expect.poll(() => sandbox.operator.requests.list('/reality-check').length).toBeGreaterThan(0);
    await advance(14 * 60_000);
    // The stake of 2500 is in cents: $1,234.50 less $25.00 leaves $1,209.50.
    await balance(page, '$1,209.50');
    await expect(heading(page, 'Reality Check')).toBeHidden();
    // This completes the fifteenth minute, and with the check before it pins the notice to that
    // minute.
    await advance(60_000);
    await expect(heading(page, 'Reality Check')).toBeVisible();
    await expect(page.getByText('$25.00', { exact: true }).locator('visible=true')).toBeVisible();
    // Time for a break: out of it without a search.
    await seen(page, 'button', 'Log Out').click();
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
    await logIn(page, rory);
    await expect(heading(page, 'Reality Check')).toBeHidden();
  },
);
