/*
 * Checks how links fill the betslip, and what becomes of that slip across a restart. The tests
 * open `/betslip` with a share code or with selection ids, and most then compare the latest quote
 * request that reached the sandbox with the legs they expect. The quote log is thus the proof that
 * a slip was really filled, beyond what the page shows. Failures and shared bets are set up in the
 * sandbox before the page load that is to meet them.
 */
import { bettingOf } from '../support/betting';
import { stakeField } from '../support/betslip';
import { leaveAndReturn } from '../support/device';
import { heading } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { desktop, expect, testWith } from '../support/test';

const test = testWith({ expectedErrors: [/Failed to load resource/] });

const { spread, total } = linesOf(EVENTS.showcase);
const POSSIBLE_BETS = '/v2/possible-bets';

test('a shared bet opens in the full betslip, over the home page and with its own line', async ({
  page,
  sandbox,
  open,
}) => {
  // The link carries only the short code, so the sandbox has to know the bet before the page
  // opens. A line is requested for the spread alone.
  sandbox.operator.emit('bet.shared', {
    shortCode: 'AB12',
    selectionIds: [spread.home, total.over],
    requestedLines: { [spread.home]: '-5.5' },
    playerId: '',
  });
  await open('/betslip?shortCode=AB12');
  await expect(heading(page, 'Betslip (2)')).toBeVisible();
  await expect(stakeField(page, '2-Leg Same Game Parlay')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
  // The line went in as the string '-5.5' and must be sent as the number -5.5.
  await expect
    .poll(() => bettingOf(sandbox).quotesSent().at(-1))
    .toMatchObject({ legs: [{ selectionId: spread.home, requestedLine: -5.5 }, { selectionId: total.over }] });
});

testWith({ window: desktop })(
  'on a desktop a link shows no dialog on its way to the betslip',
  async ({ page, open }) => {
    // The script is installed before the page loads and looks again on each animation frame. The
    // mark it leaves on the root element stays, so a dialog that had gone by the time of the last
    // check would still be noticed.
    await page.addInitScript(() => {
      const look = () => {
        if (document.querySelector('[role=dialog]')?.checkVisibility()) document.documentElement.dataset.hadDialog = '';
        requestAnimationFrame(look);
      };
      look();
    });
    await open(`/betslip?selectionIds=${spread.home},${total.over}`);
    await expect(page).toHaveURL(/\/$/);
    await expect(page.getByText('Filling your betslip...').or(stakeField(page, /./))).toBeVisible();
    await expect(page.locator('[data-had-dialog]')).toHaveCount(0);
  },
);

test('a slip outlives a restart, even one during which the back-end fails', async ({ page, sandbox, open }) => {
  const { controls, requests } = sandbox.operator;
  const quoted = () => bettingOf(sandbox).quotesSent().length;
  await open(`/betslip?selectionIds=${spread.home},${total.over}`);
  await expect.poll(quoted).toBeGreaterThan(0);
  // What keeps the slip is fetched when the app is first idle.
  await expect
    .poll(async () => {
      // Each try leaves the app and comes back again, so one made too early does not decide the
      // test.
      await leaveAndReturn(page);
      return page.evaluate(() => Object.keys(localStorage).some((key) => key.includes('saved-selection-ids')));
    })
    .toBe(true);

  const failure = controls.add({ path: POSSIBLE_BETS, status: 404 });
  // Counted before the reload, so that only a request made after it can end the wait and show that
  // the failure was met. The app is then left once more, which gives it the chance to overwrite
  // the saved slip while its selections could not be loaded.
  const asked = requests.list(POSSIBLE_BETS).length;
  await page.reload();
  await expect.poll(() => requests.list(POSSIBLE_BETS).length).toBeGreaterThan(asked);
  await leaveAndReturn(page);

  controls.remove(failure);
  // Quotes from before this reload must not count as proof that the slip came back.
  const before = quoted();
  await page.reload();
  await expect.poll(quoted).toBeGreaterThan(before);
  await expect
    .poll(() => bettingOf(sandbox).quotesSent().at(-1))
    .toMatchObject({ legs: [{ selectionId: spread.home }, { selectionId: total.over }] });
});

test("the state's limits for bets are there before the first selection", async ({ sandbox, open }) => {
  await open('/');
  await expect.poll(() => sandbox.operator.requests.list('/sb/bets/configuration').length).toBe(1);
});
