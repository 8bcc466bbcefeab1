/*
 * Browser tests of the dialogs that cover the app until the player answers them, and of what a
 * held player can still reach when the answer is refused, lost or left hanging. A table of covers
 * drives two tests per entry, and the tests after it go further into the deposit notice, the
 * higher limits and a closed account. They make the sandbox operator misbehave on the answer's
 * path, press the answer, and check where the player can go. The failing rule has to stand before
 * the press. Several higher limits tests also read the sandbox's world, to compare what was stored
 * with what the page says.
 */
import type { Page } from '@playwright/test';
import { leaveAndReturn } from '../support/device';
import { heading, logIn, seen, VERA } from '../support/player';
import { setFlag, told } from '../support/steer';
import { expect, testWith } from '../support/test';

/** Whatever covers the app until its player has answered. */
interface Cover {
  /**
   * Logging in as this player is all the tests do to bring the cover up, so the account has to
   * come with the question still open.
   */
  player: string;
  /** Words that nothing else says. */
  shows: string;
  answer: string;
  /** Where the answer goes. */
  path: string;
  /** Once it was refused. */
  refusal: string;
  /**
   * Left out where the button has the common wording, which the loop below fills in as a default.
   */
  logOut?: string;
}

/**
 * Each key begins two test titles. The last path is the text of a regular expression, slashes
 * included, in the form that String() gives for one. It covers several requests because this
 * answer can go to more than one path.
 */
const covers: Record<string, Cover> = {
  'the notice about high deposits': {
    player: 'theo@sandbox.test',
    shows: 'deposited over',
    answer: 'Confirm',
    path: '/ack-ny-deposit',
    refusal: 'Your confirmation was not saved',
  },
  'new terms': {
    player: 'terry@sandbox.test',
    shows: 'Updated Terms of Service',
    answer: 'I Agree',
    path: '/profile',
    refusal: 'Something went wrong',
    logOut: 'I disagree, log me out',
  },
  'details to confirm': {
    player: 'reese@sandbox.test',
    shows: 'Is this still right?',
    answer: 'Confirm',
    path: '/re-attestation',
    refusal: 'We can’t tell yet',
  },
  'higher limits to confirm': {
    player: 'rita@sandbox.test',
    shows: 'Confirm your higher limits',
    answer: 'Keep My Current Limits',
    path: '/confirmation\\/reject|reaffirm$|approve-pending/',
    refusal: 'We’re finding out',
  },
};

/**
 * What the browser reports when a request gets a 5xx answer or breaks off, which these tests cause
 * on purpose. A test that causes other messages adds its own pattern, as the one with HTTP 500
 * does.
 */
const expectedErrors = [/status of 5\d\d/, /ERR_|Failed to load/];

for (const [name, { player, shows, answer, path, refusal, logOut = 'Not now, log me out' }] of Object.entries(covers)) {
  // The text tells this dialog from others, and the last step keeps only what is visible.
  // toBeHidden passes as well when nothing matches, so each test first waits for the cover to be
  // visible.
  const cover = (page: Page) => page.getByRole('dialog').filter({ hasText: shows }).locator('visible=true');

  testWith({ address: '/', expectedErrors })(
    `${name}: the player can log out while the service is silent`,
    async ({ page, sandbox }) => {
      await logIn(page, player);
      await expect(cover(page)).toBeVisible();
      // Held, the request stays without an answer, so the log-out button has to work while the
      // first press is still under way.
      sandbox.operator.controls.add({ path, hold: true });
      await seen(page, 'button', answer).click();
      await seen(page, 'button', logOut).click();
      await expect(seen(page, 'button', 'Log In')).toBeVisible();
      await expect(cover(page)).toBeHidden();
    },
  );

  testWith({ address: '/', expectedErrors, window: { width: 320, height: 568 } })(
    `${name}: while the service refuses, the player sees so on a small phone, and gets at their money and the self-exclusion`,
    async ({ page, sandbox }) => {
      await logIn(page, player);
      await expect(cover(page)).toBeVisible();
      sandbox.operator.controls.add({ path, status: 500 });
      await seen(page, 'button', answer).click();
      // At least 95% of the alert must lie within the 320 by 568 window. A refusal that is in the
      // page but has to be scrolled to fails here.
      await expect(page.getByRole('alert').filter({ hasText: refusal })).toBeInViewport({ ratio: 0.95 });
      await seen(page, 'link', 'withdraw').click();
      await expect(cover(page)).toBeHidden();
      await expect(heading(page, /withdraw/i)).toBeVisible();
      await seen(page, 'button', 'Close').click();
      await seen(page, 'link', 'exclude yourself').click();
      await expect(heading(page, /self.exclusion/i)).toBeVisible();
    },
  );
}

testWith({ address: '/', expectedErrors })(
  'who is held gets at their limits as often as they like, and not at the rest of the account',
  async ({ page, sandbox }) => {
    // Only the POST that carries the answer is refused, and for the whole test, so the notice
    // can't be settled in between.
    sandbox.operator.controls.add({ path: '/ack-ny-deposit', method: 'POST', status: 500 });
    await logIn(page, 'theo@sandbox.test');
    const notice = page.getByText("You've deposited over");
    await seen(page, 'button', 'Confirm').click();
    // The second round shows that coming back leaves the way to the limits open, not just the
    // first visit.
    for (const _time of ['first', 'second']) {
      await seen(page, 'link', 'set limits').click();
      await expect(notice).toBeHidden();
      await expect(page.getByLabel('Daily deposit limit')).toBeVisible();
      await seen(page, 'button', 'Go back').click();
      await expect(heading(page, 'RESPONSIBLE GAMING')).toBeVisible();
      // The first step back leads from the limits to their parent page, still without the notice.
      // The second one leaves that page, and the notice must cover the app again.
      await expect(notice).toBeHidden();
      await seen(page, 'button', 'Go back').click();
      await expect(notice).toBeVisible();
    }
  },
);

testWith({ address: '/', expectedErrors })(
  'higher limits: whoever gets no answer may go on, and may answer otherwise',
  async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    await logIn(page, 'rita@sandbox.test');
    const lost = controls.add({ path: '/confirmation\\/accept|reaffirm$|approve-pending/', drop: true });
    await seen(page, 'button', 'Accept New Limits').click();
    await expect(page.getByText('We’re finding out whether your answer was saved')).toBeVisible();
    // The two answers share reaffirm$ and approve-pending in their paths, so with the rule still
    // in place the second one could be lost too.
    controls.remove(lost);
    await seen(page, 'button', 'Keep My Current Limits').click();
    await expect(heading(page, 'Confirm your higher limits')).toBeHidden();
    const { world } = sandbox.operator;
    const [daily] = world.limits.of(world.accountByUsername('rita@sandbox.test')!, 'deposit');
    // Keeping the limits leaves 5000 in force and also clears the higher one that was waiting.
    expect(daily).toMatchObject({ active: { value: 5000 }, pending: undefined });
  },
);

testWith({ expectedErrors, window: { width: 320, height: 568 } })(
  'higher limits: with an answer open from before a restart, the notice begins with its title',
  async ({ page, sandbox, open }) => {
    // Has to be added before the page opens. It runs anew on every load, so the reload below
    // starts with an empty list.
    await page.addInitScript(() => {
      const scrolled: string[] = [];
      // Scroll events of elements don't bubble, hence the capturing listener. The document itself
      // has null as its textContent, which becomes an empty string and drops out of the filter
      // below.
      addEventListener('scroll', ({ target }) => scrolled.push((target as Element).textContent ?? ''), true);
      Object.assign(globalThis, { scrolled });
    });
    const scrolls = () => page.evaluate<string[]>('scrolled.filter((text) => text.includes("higher limits"))');
    await open('/');
    await logIn(page, 'rita@sandbox.test');
    sandbox.operator.controls.add({ path: '/confirmation\\/accept|reaffirm$|approve-pending/', drop: true });
    const findingOut = page.getByText('We’re finding out whether your answer was saved');
    await seen(page, 'button', 'Accept New Limits').click();
    await expect(findingOut).toBeVisible();
    // Proves that the recorder catches the notice's scrolling. Without this, the empty list at the
    // end would mean nothing.
    await expect.poll(async () => (await scrolls()).length).toBeGreaterThan(0);
    await page.reload();
    await expect(findingOut).toBeVisible();
    await seen(page, 'link', 'withdraw').click();
    await expect(heading(page, /withdraw/i)).toBeVisible();
    // An empty list would pass at once, so this comes last, after the steps above have given a
    // late scroll time to happen.
    expect(await scrolls()).toEqual([]);
  },
);

testWith({ address: '/', expectedErrors })(
  'higher limits: whoever chooses otherwise is told what their lost answer has changed already',
  async ({ page, sandbox }) => {
    const { controls, world } = sandbox.operator;
    const rita = world.accountByUsername('rita@sandbox.test')!;
    await logIn(page, rita.player.username);
    // The one for deposits arrives.
    const lost = controls.add({ path: '/confirmation/accept', drop: true });
    await seen(page, 'button', 'Accept New Limits').click();
    await expect(page.getByText('We’re finding out whether your answer was saved')).toBeVisible();
    controls.remove(lost);
    await seen(page, 'button', 'Keep My Current Limits').click();
    await expect(page.getByRole('dialog', { name: 'You have accepted higher limits' })).toBeVisible();
    // The lost answer is half done: the deposit limit of 10000 is in force, while the wager limit
    // stays at 2500 with nothing pending. That is why the dialog speaks of accepted limits
    // although the player chose to keep theirs.
    expect(world.limits.of(rita, 'deposit')).toContainEqual(
      expect.objectContaining({ active: expect.objectContaining({ value: 10_000 }) }),
    );
    expect(world.limits.of(rita, 'wager')).toMatchObject([{ active: { value: 2500 }, pending: undefined }]);
  },
);

testWith({ address: '/', expectedErrors: [...expectedErrors, /HTTP 500/] })(
  'higher limits: whoever keeps their current ones does so before a lost answer comes in, also if no list can be read',
  async ({ page, sandbox }) => {
    const { controls, requests, world } = sandbox.operator;
    const rita = world.accountByUsername('rita@sandbox.test')!;
    await logIn(page, rita.player.username);
    // Kept as an expression since it serves twice: as text for the rule, and to find the same
    // requests in the sandbox's list.
    const path = /confirmation\/accept|reaffirm$|approve-pending/;
    const lost = controls.add({ path: String(path), times: 3, late: true, hold: true });
    await seen(page, 'button', 'Accept New Limits').click();
    await expect(page.getByText('We’re finding out whether your answer was saved')).toBeVisible();
    // Only reading the lists fails, so the page can't learn what is still open and asks the player
    // to check.
    controls.add({ path: '/pending-reaffirmation$|confirmation$|waiting-for-approval$/', method: 'GET', status: 500 });
    await seen(page, 'button', 'Keep My Current Limits').click();
    await expect(page.getByRole('dialog', { name: 'Please check your limits' })).toBeVisible();
    const deposits = () => world.limits.of(rita, 'deposit');
    // The wish must be gone while the first answer is still held, which is why the rule is removed
    // only afterwards.
    await expect.poll(() => deposits().some(({ pending }) => pending)).toBe(false);
    controls.remove(lost);
    const isUnderWay = () => requests.list().some((each) => path.test(each.path) && each.status === undefined);
    // A request without a status is still open. Reading the limits before all of them are through
    // could miss a late change.
    await expect.poll(isUnderWay).toBe(false);
    expect(deposits()).toMatchObject([{ active: { value: 5000 } }, { active: { value: 20_000 } }]);
  },
);

testWith({ address: '/', movesTime: true, expectedErrors })(
  'higher limits: whoever has put the question off is asked about later ones',
  async ({ page, sandbox, advance }) => {
    const { controls, world } = sandbox.operator;
    const rita = world.accountByUsername('rita@sandbox.test')!;
    await logIn(page, rita.player.username);
    const lost = controls.add({ path: '/confirmation\\/accept|reaffirm$|approve-pending/', late: true, hold: true });
    await seen(page, 'button', 'Accept New Limits').click();
    await expect(page.getByText('We’re finding out whether your answer was saved')).toBeVisible();
    await seen(page, 'button', 'Close').click();
    await expect(heading(page, 'Confirm your higher limits')).toBeHidden();
    controls.remove(lost);
    // The first answer has to be through before new wishes are made, so that it can't be taken for
    // an answer to them.
    await told(sandbox, 'firebase', 'limit_reaffirmation_confirmed');

    world.limits.wish(rita, 'deposit', 'monthly', 50_000, 0);
    // The same monthly limit is raised from 50000 to 90000, the last argument being 48 hours in
    // milliseconds. This is the later question that must come up although the earlier one was
    // closed.
    world.limits.wish(rita, 'deposit', 'monthly', 90_000, 48 * 3_600_000);
    await advance(60_000);
    await leaveAndReturn(page);
    await expect(heading(page, 'Confirm your higher limits')).toBeVisible();
  },
);

testWith({ address: '/', expectedErrors })(
  'a closed account: the player can try again, or log out, while the service is silent',
  async ({ page, sandbox }) => {
    await setFlag(sandbox, 'ff_accountClosureV2', true);
    // The status has to change before the login, which then meets a closed account.
    sandbox.operator.world.playerByUsername(VERA)!.status = 'closed';
    await logIn(page);
    sandbox.operator.controls.add({ path: '/closure/reopen', hold: true });
    await seen(page, 'button', 'Reactivate your account').click();
    await page
      .getByRole('dialog', { name: 'Reactivate Closed Account' })
      .getByRole('button', { name: 'Close' })
      .click();
    // Closing the dialog with the request still hanging ends at the logged-out page.
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
  },
);
