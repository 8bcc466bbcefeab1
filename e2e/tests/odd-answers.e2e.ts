/*
 * Takes a casino player through a whole visit while the ISO times in JSON answers are rewritten as
 * epoch milliseconds. The last login is set in the sandbox and the route is laid before the app
 * opens, so the login already meets the changed times. The session footer, a bet, several pages
 * and the cashier must then work as usual.
 */
import { placeBet, pressKeys, pressPrice } from '../support/betslip';
import { cashier } from '../support/cashier';
import { JERSEY, withCasino } from '../support/casino';
import { rememberState } from '../support/device';
import { seen, submitLogin } from '../support/player';
import { navigate } from '../support/routes';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { expect, testWith } from '../support/test';

/**
 * The quotes are part of the match, so a string becomes a bare JSON number:
 * `"2026-03-05T17:07:09Z"` turns into 1772730429000.
 */
const TIMES = /"\d{4}-\d\d-\d\dT[\d:.]+(Z|[+-]\d\d:\d\d)"/g;

testWith(withCasino)('times in milliseconds cost no page, and keep nobody from playing', async ({ visit }) => {
  const { page, open, sandbox } = visit;
  const { world } = sandbox.operator;
  world.playerByUsername(JERSEY)!.identity = { lastLoginAt: '2026-03-05T17:07:09Z' };
  await rememberState(page, 'nj');
  await page.route(/\/(pam|regions)\b/, async (route) => {
    const response = await route.fetch();
    const isJson = response.headers()['content-type']?.includes('json');
    // `slice(1, -1)` takes off the matched quotes, which `Date.parse` could not read.
    const body = isJson && (await response.text()).replace(TIMES, (time) => String(Date.parse(time.slice(1, -1))));
    await route.fulfill({ response, ...(body !== false && { body }) });
  });
  await open('/login');
  await submitLogin(page, JERSEY);
  const clock = page.getByTestId('session-timer-footer').locator('visible=true').last();
  // 17:07:09 UTC is 12:07:09 PM in New Jersey, as daylight saving time has not begun on March 5.
  await expect(clock).toContainText('Last Login: 03/05/26 12:07:09 PM EST');
  await expect(clock).toContainText(/Session Duration: 00:\d\d/);

  const { showcase } = EVENTS;
  await expect(page.getByTestId('event-display-group-featured')).toBeVisible();
  await navigate({ page }, `/sport/${sportsbookOf(sandbox).event(showcase).league.sportId}/event/${showcase}`);
  await pressPrice(page, linesOf(showcase).moneyline.home);
  await pressKeys(page, '10');
  await (await placeBet(page)).getByRole('button', { name: 'Done' }).click();
  for (const [path, name] of [
    ['/my-bets', '$10.00'],
    ['/casino', 'Game of the Week'],
    ['/promos', 'Gold'],
    ['/account?path=responsible-gaming.gaming-limits', 'Deposit Limits'],
  ] as const) {
    await navigate({ page }, path);
    // The path is passed as the message, so a failure names the page it happened on.
    await expect(page.getByText(name).locator('visible=true').first(), path).toBeVisible();
  }
  await navigate({ page }, '/deposit');
  await expect(cashier(page).getByText('Visa **4242')).toBeVisible();
  // A count of zero would also hold on a page that is still empty, hence the wait for the card
  // first.
  await expect(seen(page, 'heading', /trouble verifying/)).toHaveCount(0);
});
