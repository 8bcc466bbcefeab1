/*
 * Drives the account menu in a browser against a sandbox whose operator the tests read and change
 * directly. Typically a test logs in, reaches a place by pressing entries or by an address of the
 * form /account?path=section.entry, and compares the page with the operator's world or its request
 * log. Failures are rules added to the operator's controls ahead of the request they should hit; a
 * retry works once the rule is removed or has used up its count. State that the first page load
 * depends on is set before the page is opened.
 */
import type { Page } from '@playwright/test';
import { prizesOf } from '../../sandbox/areas/account/winnings';
import { startAudit } from '../support/audit';
import { bettingOf } from '../support/betting';
import { rememberState } from '../support/device';
import { heading, logIn, seen, setCash, submitLogin, VERA } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { setFlag, steer } from '../support/steer';
import { desktop, expect, phone, test as base, testWith } from '../support/test';

const TESS = 'tess@sandbox.test';
const WENDY = 'wendy@sandbox.test';
const HISTORY = '/transaction-history/';

/**
 * Shared by the tests that need no window or edition of their own. The patterns name errors that
 * some of them provoke on purpose, such as a 500 for the history and a 422 for the preferences.
 */
const test = testWith({ address: '/', expectedErrors: [/status of (404|422|500)/, /^ResponseNotOKError: HTTP 500/] });

const back = (page: Page) => seen(page, 'button', 'Go back').click();
const close = (page: Page) => seen(page, 'button', 'Close').click();
const openEntry = (page: Page, name: string) => seen(page, 'button', name).click();
/**
 * Limited to the transaction list, so that list items elsewhere on the page don't count. A locator
 * is looked up anew at each use, so the same call serves after a change of tab or filter.
 */
const rows = (page: Page) => page.getByTestId('transaction-list').locator('[data-list-item]');

const tab = (page: Page, name: string) => seen(page, 'menuitem', name).click();
/**
 * Balances are searched for inside this dialog, since the page below it can show the same amount.
 */
const account = (page: Page) => page.getByRole('dialog', { name: 'My Account' });

/** From the header's avatar through the menu. */
async function openAccount(page: Page, ...entries: string[]) {
  await openEntry(page, 'Account');
  await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
  // Each entry stands on the level that the one before it opens, so their order matters: 'Account
  // Details', then 'Transaction History'. Without entries the menu stays at its top level.
  for (const entry of entries) await openEntry(page, entry);
}

for (const [size, window] of Object.entries({ phone, desktop })) {
  testWith({ address: '/', window })(
    `on a ${size} a double click on the avatar leaves the account open`,
    async ({ page }) => {
      await logIn(page);
      // The second click comes when the first may already have opened the account. It must neither
      // close it again nor need a second press of Close further down.
      await seen(page, 'button', 'Account').dblclick();
      await expect(page).toHaveURL(/\/account$/);
      await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
      await close(page);
      await expect(heading(page, 'MY ACCOUNT')).toBeHidden();
    },
  );
}

testWith({ address: '/account?path=my-account.transactions-history' })(
  'a link leads past the login to its entry; back goes up level by level, and close to the page below',
  async ({ page, open }) => {
    // Without a session the link has led to the login form, so the form only has to be submitted;
    // there is no button to press first.
    await submitLogin(page);
    await expect(heading(page, 'TRANSACTION HISTORY')).toBeVisible();
    await back(page);
    await expect(heading(page, 'ACCOUNT DETAILS')).toBeVisible();
    await back(page);
    await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
    await close(page);
    await expect(seen(page, 'button', 'Account')).toBeVisible();

    // Three ways to miss an entry: one named without its section, a section that doesn't exist,
    // and a real section with an unknown entry. All of them end at the top of the menu instead of
    // on an empty page.
    for (const path of ['transactions-history', 'foo.bar', 'preferences.foo']) {
      await open(`/account?path=${path}`);
      await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
    }
  },
);

test('the browser’s back closes the sheet above the account, then goes up level by level, and leaves it last', async ({
  page,
}) => {
  await logIn(page);
  await openAccount(page, 'Account Details', 'Transaction History');
  await expect(heading(page, 'TRANSACTION HISTORY')).toBeVisible();
  await page.goBack();
  await expect(heading(page, 'ACCOUNT DETAILS')).toBeVisible();
  await page.goBack();
  await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
  await openEntry(page, 'Deposit');
  // The focus is awaited before going back, because the sheet must have taken over the step back
  // by then. A step taken too early could leave the account instead of closing the sheet.
  await expect(page.getByRole('dialog', { name: 'Deposit' })).toBeFocused();
  await page.goBack();
  await expect(page.getByRole('dialog', { name: 'Deposit' })).toBeHidden();
  await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
  // Closing the sheet must not use up the account's own step: the address is still the account's,
  // and only the next step back leaves it.
  await expect(page).toHaveURL(/\/account$/);
  await page.goBack();
  await expect(heading(page, 'MY ACCOUNT')).toBeHidden();
  await expect(page).toHaveURL(/\/$/);
  // The first page of the visit: here too, a sheet closes and nothing else does.
  await page
    .getByRole('button', { name: /^Deposit, balance/ })
    .locator('visible=true')
    .click();
  await expect(page.getByRole('dialog', { name: 'Deposit' })).toBeFocused();
  await page.goBack();
  await expect(page.getByRole('dialog', { name: 'Deposit' })).toBeHidden();
  await expect(seen(page, 'button', 'Account')).toBeVisible();
});

test('an entry that is a page of its own opens by press and by link, with the page before it one step back', async ({
  page,
  open,
}) => {
  await logIn(page);
  await openAccount(page, 'Refer a Friend');
  await expect(page).toHaveURL(/\/promos\/refer$/);
  // The menu leaves no step of its own behind: back from the entry's page leads to the root
  // address and not to /account.
  await page.goBack();
  await expect(page).toHaveURL(/\/$/);
  await expect(seen(page, 'button', 'Account')).toBeVisible();
  await open('/account?path=refer-a-friend');
  await expect(page).toHaveURL(/\/promos\/refer$/);
});

// An undefined window stands for the default one, which the title calls a phone.
for (const window of [undefined, desktop]) {
  testWith({ address: '/', window })(
    `the player logs out from the account, ${window ? 'on a desktop' : 'on a phone'}`,
    async ({ page, sandbox }) => {
      await logIn(page);
      await openAccount(page, 'Log Out');
      await expect(page.getByText('You successfully logged out')).toBeVisible();
      await close(page);
      await expect(seen(page, 'button', 'Log In')).toBeVisible();
      await expect(heading(page, 'MY ACCOUNT')).toBeHidden();
      // Polled, because the page can offer the login again before the operator has ended the
      // session.
      await expect.poll(() => sandbox.operator.world.sessions.size).toBe(0);
    },
  );
}

test('the account shows the balance as it changes, leads to the cashier, and lists what the player really did', async ({
  page,
  sandbox,
}) => {
  const book = bettingOf(sandbox);
  await logIn(page);
  // Placed at the operator and not through the page, after the login, so the page has to learn of
  // it. Stakes are in cents: $1,234.50 less 2500 cents leaves the $1,209.50 expected below.
  book.placeStraight(linesOf(EVENTS.in23Hours).moneyline.home, 2500);
  await openAccount(page);
  await expect(account(page).getByText('$1,209.50')).toBeVisible();
  // The menu stays open while the cash changes, so the new amount has to appear without a reload
  // or a press.
  setCash(sandbox, 5000);
  await expect(account(page).getByText('$50.00', { exact: true })).toBeVisible();
  await openEntry(page, 'Cash balance breakdown');
  await expect(page.getByText('Total withdrawable funds')).toBeVisible();

  await openEntry(page, 'Deposit');
  const cashier = page.getByTestId('cashier-drawer');
  await cashier.getByText('Visa **4242').click();
  await cashier.getByLabel('CVV', { exact: true }).fill('123');
  // Together with the $50.00 set above, this makes the $70.00 that is expected twice below.
  await cashier.getByLabel('Other Amount').fill('20');
  await page.getByTestId('cashier-submit').click();
  await cashier.getByRole('button', { name: 'Done' }).click();
  // The balance, and how much of it can be withdrawn.
  await expect(account(page).getByText('$70.00', { exact: true })).toHaveCount(2);

  await openEntry(page, 'Account Details');
  await openEntry(page, 'Transaction History');
  // An assertion on one text fails if several rows match, so this also proves that the deposit is
  // listed once.
  await expect(rows(page).filter({ hasText: 'Deposit' })).toContainText('+$20.00');
  await tab(page, 'Sports');
  // The pattern is anchored at both ends and must fit a single row, so the tab shows the bet and
  // neither the deposit nor anything else.
  await expect(rows(page)).toHaveText(/^Bet Placed.*-\$25\.00$/);
});

test('a filter finds what stands on a later page, and a failed page can be asked for again', async ({
  page,
  sandbox,
}) => {
  const { world, requests, controls } = sandbox.operator;
  const account = world.accountByUsername(VERA)!;
  // One dollar each, and enough of them that the only deposit doesn't stand on the first page of
  // the history.
  for (let count = 0; count < 31; count += 1) world.ledger.adjustCash(account, 100);
  await steer(sandbox, 'POST', 'account/history', { username: VERA, rows: 1 });
  await logIn(page);
  // Added after the login, so that nothing but the history fails, and before the menu is opened,
  // because opening the history sends the request.
  const failure = controls.add({ path: HISTORY, status: 500 });
  await openAccount(page, 'Account Details', 'Transaction History');
  await expect(page.getByText('Your history could not be loaded')).toBeVisible();
  controls.remove(failure);
  await openEntry(page, 'Try Again');
  await expect(rows(page).first()).toContainText('Credit');

  await openEntry(page, 'Transaction Type Filter');
  await page.getByRole('checkbox', { name: 'Deposit' }).click();
  await openEntry(page, 'Done');
  await expect(rows(page)).toHaveCount(1);
  await expect(rows(page)).toContainText('Deposit');
  // Reads the page number of the latest request. While there is no request yet the parameters are
  // empty and this gives null, so that the poll goes on instead of throwing.
  const pageAsked = () => new URLSearchParams(requests.list(HISTORY).at(-1)?.query).get('page');
  // Nobody scrolls here: after the filter is set, the page has to go on asking by itself until it
  // has reached this page.
  await expect.poll(pageAsked).toBe('3');
  const asked = requests.list(HISTORY).map(({ query }) => new URLSearchParams(query));
  // The list holds the requests from before and after the filter was set. One distinct value means
  // that the filter did not change the action that the operator is asked for.
  expect(new Set(asked.map((query) => query.get('action'))).size).toBe(1);
  // URLSearchParams reads a bare plus as a space, so the offset matches only if its plus was sent
  // encoded, as %2B.
  expect(asked[0]?.get('from')).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\+00:00$/);
});

testWith({ page: { edition: 'varantis-sportsbook' }, window: desktop })(
  'a casino round opens as its studio shows it, away from the app’s own storage',
  async ({ page, sandbox, open }) => {
    const { world } = sandbox.operator;
    // The player has accounts in several places. The rounds must go to the New Jersey one, because
    // that is the state the device is made to remember below.
    const account = world.accountsOf(world.playerByUsername(TESS)!).find(({ universe }) => universe === 'bq-nj')!;
    for (let round = 1; round <= 26; round += 1) {
      // Each reference carries its round's number, which is how the row and the studio's heading
      // for round 26 can be told from the other 25.
      world.ledger.post(account, { reference: `round:netent:${round}:bet`, kind: 'stake', cents: { cash: -100 } });
    }
    // Comes before the first page load, at which the app reads the state to start in.
    await rememberState(page, 'nj');
    await open('/');
    await logIn(page, TESS);
    await open('/account?path=my-account.transactions-history');
    await tab(page, 'Casino');
    await seen(page, 'button', /^Bet, Round 26/).click();
    const frame = page.getByTestId('round-recall').locator('iframe');
    await expect(frame.contentFrame().getByRole('heading', { name: 'Round 26' })).toBeVisible();
    // A sandboxed frame without allow-same-origin gets an opaque origin, so scripts in it can't
    // reach the storage or cookies of the app's origin.
    await expect(frame).not.toHaveAttribute('sandbox', /allow-same-origin/);
  },
);

test.describe('west of Greenwich', () => {
  // A date without a time is parsed as midnight UTC. In Chicago, 2025-03-05 would then be the
  // evening of March 4, so the heading expected below fails if the page mixes the two.
  test.use({ timezoneId: 'America/Chicago' });

  // Amounts are in cents and add up: 700,000 gross less 168,000 federal tax is 532,000 net, and
  // the 168,000 is the $1,680.00 looked for below. Whatever is passed as more comes last and so
  // overrides these defaults.
  const record = (id: string, more: object = {}) => ({
    id,
    timestamp: { time: '7:05 PM' },
    gameName: `Prize ${id}`,
    walletTransactionId: `t${id}`,
    wagerAmount: 0,
    winnings: { gross: 700_000, net: 532_000 },
    withholdings: { federal: 168_000, state: 0 },
    status: 'Paid',
    ...more,
  });

  test('a tax day is the day that its address names; a failure is no empty day', async ({ page, sandbox, open }) => {
    const { controls } = sandbox.operator;
    await logIn(page);
    const failure = controls.add({ path: '/v2/trw', status: 500 });
    await open('/account/tax-reportable-winnings?date=2025-03-05');
    await expect(heading(page, 'March 5, 2025')).toBeVisible();
    // A failed request must not look like a day without prizes, for which the page says 'No
    // records found'.
    await expect(page.getByText('There was an error')).toBeVisible();
    controls.remove(failure);
    // The second prize differs in status and wager, so that each count of one below shows the page
    // treating the two differently.
    const trws = [record('1'), record('2', { status: 'VOID', wagerAmount: 500 })];
    controls.add({ path: '/v2/trw', status: 200, body: { sports: { trws } } });
    await openEntry(page, 'Try Again');
    await expect(page.getByRole('button', { name: 'View W-2 G' })).toHaveCount(1);
    await expect(page.getByText('Prize/Wager')).toHaveCount(1);
    await seen(page, 'link', 'View details of Prize 1').click();
    await expect(page.getByText('03/05/2025')).toBeVisible();
    await expect(page.getByText('$1,680.00')).toBeVisible();
    // A link can't write a prize of its own.
    await open(
      '/account/tax-reportable-winnings/transaction-detail?date=2025-03-05&walletTransactionId=x&gameName=You+won&winningsGross=100',
    );
    // The id x belongs to neither of the two records, whose ids are t1 and t2. The name and amount
    // in the address must not fill the gap.
    await expect(page.getByText('No records found')).toBeVisible();
    await expect(page.getByText('You won')).toHaveCount(0);

    // A day that February doesn't have, with an encoded ampersand behind it, then an encoded path
    // that climbs upwards, then no date at all. The rule that answers with two prizes still
    // stands, so the empty result doesn't come from an empty answer to /v2/trw.
    for (const address of ['?date=2025-02-30%26x=1', '?date=..%2F..%2Fme', '']) {
      await open(`/account/tax-reportable-winnings${address}`);
      await expect(page.getByText('No records found')).toBeVisible();
    }
  });
});

test('a real win leads to its tax form, which a second press fetches when the first one failed', async ({
  page,
  sandbox,
}) => {
  const { controls, world } = sandbox.operator;
  await logIn(page, WENDY);
  await openAccount(page, 'Account Details', 'Tax Reportable Winnings');
  // Early in January, her win of a few days ago belongs to the year before.
  const [prize] = prizesOf(world, world.accountByUsername(WENDY)!);
  // The date begins with its year, and the tabs are named by year: 2025-03-05 would lead to the
  // tab 2025.
  await tab(page, prize!.date.slice(0, 4));
  await seen(page, 'button', /1 prize/).click();
  // Good for one request only, so the second press gets through without the rule being removed.
  controls.add({ path: '/documents/w2g/', times: 1, status: 500 });
  await openEntry(page, 'View W-2 G');
  // The wait starts before the press and is awaited after it; a download that began in between
  // would otherwise be missed.
  const download = page.waitForEvent('download');
  await openEntry(page, 'Error, try again.');
  const form = await download;
  expect(form.suggestedFilename()).toMatch(/^W2G-\d+\.pdf$/);
  // From the day back to the menu, where the player came from.
  await back(page);
  await expect(heading(page, 'TAX REPORTABLE WINNINGS')).toBeVisible();
});

test('last year’s statement is asked for once, and is there when it has been prepared', async ({ page, sandbox }) => {
  const { world, requests } = sandbox.operator;
  await logIn(page, WENDY);
  await openAccount(page, 'Account Details', 'Year-End Summary');
  // The second click must not send a second request, which the comparison with a list of exactly
  // one body proves.
  await seen(page, 'button', 'Request Year-End Summary').dblclick();
  await expect(heading(page, 'REQUEST RECEIVED!')).toBeVisible();
  // Taken from the sandbox's clock, which this test also moves, and not from the clock of the
  // machine.
  const year = new Date(world.clock.now()).getFullYear() - 1;
  // Requests for the state of the statement go to the same path, so only the bodies of POST
  // requests are kept.
  expect(requests.list('/win-loss/').flatMap(({ method, body }) => (method === 'POST' ? body : []))).toEqual([
    JSON.stringify({ year }),
  ]);
  await openEntry(page, 'Done');
  await openEntry(page, 'Year-End Summary');
  await expect(heading(page, 'IN PROGRESS')).toBeVisible();
  await openEntry(page, 'Done');
  // Three minutes on the operator's clock finish the statement. The sheet is closed before and
  // opened again after, so that it asks anew.
  world.clock.advance(180_000);
  await openEntry(page, 'Year-End Summary');
  await expect(heading(page, 'DOCUMENT IS READY!')).toBeVisible();
  const download = page.waitForEvent('download');
  await openEntry(page, 'View Document (PDF)');
  expect((await download).suggestedFilename()).toBe(`statement-${year}.pdf`);
});

test('a statement that was asked for in December is still found in January', async ({ page, sandbox }) => {
  const { controls, world } = sandbox.operator;
  const year = new Date(world.clock.now()).getFullYear() - 1;
  // The path is a pattern that ends in the earlier year, so requests for last year's statement are
  // left alone.
  const rule = { path: `//win-loss/.+/${year - 1}$/`, status: 200, body: { status: 'completed' } };
  controls.add(rule);
  // The same rule once more, but holding its answer back. Once it is removed, the first rule's
  // 'completed' is what the page gets.
  const held = controls.add({ ...rule, hold: true });
  await logIn(page, WENDY);
  await openAccount(page, 'Account Details', 'Year-End Summary');
  // Most players have no earlier one, so that nobody waits for it.
  await expect(heading(page, `${year} Year-End Summary for Mississippi is available!`)).toBeVisible();
  controls.remove(held);
  await expect(page.getByText(`for years prior to ${year - 1}, please contact`)).toBeVisible();
  await seen(page, 'link', `Go to your ${year - 1} Year-End Summary`).click();
  await expect(heading(page, 'DOCUMENT IS READY!')).toBeVisible();
  await expect(page.getByText(`Your ${year - 1} Year-End Summary`)).toBeVisible();
});

test('a lock on withdrawals that can’t be saved returns, with a sentence; a saved one stands for a day', async ({
  page,
  sandbox,
}) => {
  await logIn(page);
  await openAccount(page, 'Preferences', 'Payments and Banking');
  const toggle = seen(page, 'switch', 'Cancel Pending Withdrawals');
  await expect(toggle).toBeChecked();
  sandbox.operator.controls.add({ path: '/preferences', method: 'PUT', times: 1, status: 422 });
  await toggle.click();
  // Awaited before the switch is looked at again: the switch is on both before the press and after
  // its return, so its state alone would prove nothing.
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await expect(toggle).toBeChecked();
  await toggle.click();
  await expect(toggle).not.toBeChecked();
  // Once saved, the lock can't be taken back at once, so the switch is not only off but disabled.
  await expect(toggle).toBeDisabled();
});

testWith({ address: '/', movesTime: true })(
  'the player hears when their money has arrived from another state',
  async ({ page, sandbox, advance }) => {
    const setTransfer = (status: string) => steer(sandbox, 'PUT', 'account/transfer', { username: TESS, status });
    await setTransfer('IN_PROGRESS');
    await logIn(page, TESS);
    await seen(page, 'button', 'Your balance is being updated').click();
    await expect(page.getByText('We are working on your balance')).toBeVisible();
    await expect(page.getByText(/you cannot wager funds deposited from New Jersey in Mississippi\./)).toBeVisible();
    await close(page);
    await setTransfer('COMPLETED');
    // Nothing is pressed between the change and this, so the page has to notice the new status by
    // itself as time passes.
    await advance(31_000);
    await seen(page, 'button', 'Balance transfer complete. Tap to view details.').click();
    await expect(page.getByText('Your balance is now fully restored. Wager on!')).toBeVisible();
    await openEntry(page, 'Got It');
    await expect(page.getByText('Balance Successfully Updated.')).toBeHidden();
  },
);

testWith({ page: { edition: 'varantis-sportsbook' }, dark: true, expectedErrors: [/status of 404/] })(
  'every entry of the menu opens by its link, fits a phone, and can be used by everybody',
  async ({ visit: { page, open, sandbox, errors, context } }) => {
    // Triples the time limit, since every page of the menu is opened and audited in one test.
    base.slow();
    await rememberState(page, 'nj');
    const audit = await startAudit({ page, open, sandbox, errors, context });
    await open('/account');
    await submitLogin(page, TESS);
    // Reads the entries of the level on show and returns their full paths: transactions-history
    // below my-account becomes my-account.transactions-history. evaluateAll doesn't wait, so the
    // first entry is awaited before. Refer-a-friend is left out, as it leads away from the
    // account.
    const pagesAt = async (path: string) => {
      const entries = page.locator('[data-testid^=menu-item-]:has(svg)');
      await expect(entries.first()).toBeVisible();
      const ids = await entries.evaluateAll((all) =>
        all.map(({ dataset }) => dataset.testid!.slice('menu-item-'.length)),
      );
      return ids.filter((id) => id !== 'refer-a-friend').map((id) => (path ? `${path}.${id}` : id));
    };
    const openPath = (path: string) =>
      page.evaluate((wanted) => {
        // Moves inside the running app, without a page load. pushState itself fires no popstate,
        // so the event is sent by hand to make the app read the new address.
        history.pushState(null, '', `/account?path=${wanted}`);
        dispatchEvent(new PopStateEvent('popstate'));
      }, path);

    let count = 0;
    for (const section of await pagesAt('')) {
      await openPath(section);
      // The section's own entry must be gone before the next level is read, or pagesAt would
      // collect the old level again.
      await expect(page.getByTestId(`menu-item-${section}`)).toBeHidden();
      if (section === 'support') continue;
      if (section === 'varantis-rewards') {
        // A page by itself.
        expect.soft(await audit(), section).toEqual([]);
        continue;
      }
      for (const entry of await pagesAt(section)) {
        await openPath(entry);
        // The test id carries only the part behind the dot, so the section is cut off first.
        await expect(page.getByTestId(`menu-item-${entry.split('.')[1]}`)).toBeHidden();
        // A soft expectation records the failure under the entry's name and goes on, so one run
        // reports all entries with problems.
        expect.soft(await audit(), entry).toEqual([]);
        count += 1;
      }
    }
    // Guards against a menu in which the loops find next to nothing and the test would pass
    // without having audited much.
    expect(count).toBeGreaterThan(10);
  },
);

test('the account says that payments are switched off, and that changes are on hold during a cool-off', async ({
  page,
  sandbox,
}) => {
  await setFlag(sandbox, 'ff_disableDepositAndWithdrawal', true);
  await logIn(page, 'caleb@sandbox.test');
  // Closes the notice of the cool-off, which stands in front of the page after this player's
  // login.
  await openEntry(page, 'OK');
  await openAccount(page);
  await expect(page.getByText('Withdrawals and Deposits are cash only at this time')).toBeVisible();
  await expect(seen(page, 'button', 'Withdraw')).toBeDisabled();
  await openEntry(page, 'Account Details');
  await openEntry(page, 'My Information');
  await expect(page.getByText('Changes are on hold')).toBeVisible();
  await expect(seen(page, 'button', 'Edit Password')).toBeVisible();
  // Comes after the sentence and the password button are visible; on a page that is still loading,
  // a count of zero would pass too early.
  await expect(page.getByRole('button', { name: 'Edit Mobile Number' })).toHaveCount(0);
});
