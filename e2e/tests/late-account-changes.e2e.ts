/*
 * Tests what players are told when a change to their account gets no answer, a late one, a
 * refusal, or a page from somewhere else in place of the answer. Rules added to the sandbox's
 * controls hold, replace or refuse requests, and removing a rule lets the held ones go on. The
 * tests then compare the words on the page with the sandbox's own record and its list of requests.
 * FLOWS describes three such changes; the later tests take them out by position, so its order
 * matters.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { askForExclusion, confirmExclusion, logOut, openMyAccount } from '../support/account';
import { heading, logIn, seen, VERA } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

/**
 * Of the refusals, only 401 and 403 are expected here. Tests that provoke a 422, 500 or 503 bring
 * a list of their own.
 */
const test = testWith({ address: '/', expectedErrors: [/net::ERR_/, /status of 40[13]/] });

const press = (page: Page, name: string) => seen(page, 'button', name).click();
/**
 * The same words can stand in the page more than once, some of them hidden, so the first visible
 * match is taken.
 */
const text = (page: Page, words: string | RegExp) => page.getByText(words).locator('visible=true').first();
const vera = ({ operator }: Sandbox) => operator.world.playerByUsername(VERA)!;

interface Flow {
  /**
   * Completes the sentence "We’re finding out whether …" on the page, so it must match the app's
   * words exactly.
   */
  what: string;
  /**
   * Left out, it counts as POST in the two loops that run through all flows.
   */
  method?: string;
  /**
   * Goes to the controls as it is. For the list of requests an end such as "$/" is cut off, so
   * "/exclusion$/" becomes "/exclusion".
   */
  path: string;
  /** Up to the press whose answer is lost. */
  ask: (page: Page) => Promise<void>;
  /**
   * Asks the sandbox's record and not the page, so the two can be compared.
   */
  isRecorded: (sandbox: Sandbox) => boolean;
  expectDone: (page: Page) => Promise<void>;
}

/**
 * Cool Off, limits, closing: tests further down rely on this order when they destructure the list
 * or use an index.
 */
const FLOWS: Flow[] = [
  {
    what: 'your Cool Off has changed',
    path: '/exclusion$/',
    ask: async (page) => {
      await openMyAccount(page, 'Responsible Gaming', 'Cool Off');
      await page.getByLabel('Days').fill('7');
      await press(page, 'Continue');
      await press(page, 'Confirm');
    },
    isRecorded: (sandbox) => vera(sandbox).exclusions?.length === 1,
    expectDone: (page) => expect(text(page, 'You are currently within a Cool Off period.')).toBeVisible(),
  },
  {
    what: 'your limits were saved',
    path: '/deposit-limits',
    ask: async (page) => {
      await openMyAccount(page, 'Responsible Gaming', 'Gaming Limits');
      await page.getByLabel('Daily deposit limit').fill('50');
      await press(page, 'Review Changes');
      await press(page, 'Confirm');
    },
    isRecorded: ({ operator: { world } }) => world.limits.of(world.accountByUsername(VERA)!, 'deposit').length === 1,
    expectDone: (page) => expect(text(page, 'Your gaming limits are saved')).toBeVisible(),
  },
  {
    what: 'your account is closed',
    method: 'DELETE',
    path: '/global-accounts/account',
    // This is enough while ff_accountClosureV2 is on. With the flag off, as in the last test, one
    // more confirmation follows the button.
    ask: async (page) => {
      await openMyAccount(page, 'Account Details', 'Close Account');
      await seen(page, 'radio', 'Prefer playing on a competitor').click();
      await page.getByTestId('close-account-button').click();
    },
    isRecorded: (sandbox) => vera(sandbox).status === 'closed',
    expectDone: (page) => expect(heading(page, 'Account Closed')).toBeVisible(),
  },
];

for (const { what, method = 'POST', path, ask, isRecorded, expectDone } of FLOWS) {
  test(`without an answer the app finds out whether ${what}, and asks once`, async ({ page, sandbox }) => {
    // Switched on before the login, because the closing flow counts on the page that needs no
    // second confirmation.
    await steer(sandbox, 'PUT', 'flags/ff_accountClosureV2', { value: true });
    await logIn(page);
    const { controls, requests } = sandbox.operator;
    // With late and hold together the page gets no answer, and the change isn't recorded until the
    // rule is removed. The two isRecorded checks stand on either side of that moment.
    const rule = controls.add({ path, method, late: true, hold: true });
    await ask(page);
    await expect(text(page, `We’re finding out whether ${what}`)).toBeVisible();
    expect(isRecorded(sandbox)).toBe(false);
    // Now the held request is carried out. Its answer is lost to the page, which has to find out
    // about the change by itself.
    controls.remove(rule);
    await expectDone(page);
    expect(isRecorded(sandbox)).toBe(true);
    // The app may look as often as it likes, but the change itself must be sent exactly once.
    expect(requests.list(path.replace('$/', '')).filter((request) => request.method === method)).toHaveLength(1);
  });
}

for (const { what, method = 'POST', path, ask, isRecorded } of FLOWS) {
  test(`a page that answers in the service's place doesn't tell that ${what}`, async ({ page, sandbox }) => {
    await steer(sandbox, 'PUT', 'flags/ff_accountClosureV2', { value: true });
    await logIn(page);
    // The status says success, but the body is not the service's. The app must not believe the 200
    // alone, as nothing has been recorded.
    sandbox.operator.controls.add({ path, method, status: 200, body: 'We will be back soon.' });
    await ask(page);
    await expect(text(page, `We’re finding out whether ${what}`)).toBeVisible();
    expect(isRecorded(sandbox)).toBe(false);
  });
}

testWith({ address: '/', movesTime: true })(
  'a Cool Off that was never made is told to a player who has left its page',
  async ({ page, sandbox, advance }) => {
    // The cast tells the compiler that the first entry exists, so it needn't be treated as
    // possibly undefined.
    const [{ path, ask, isRecorded }] = FLOWS as [Flow];
    await logIn(page);
    sandbox.operator.controls.add({ path, method: 'POST', status: 200, body: 'We will be back soon.' });
    await ask(page);
    await expect(text(page, 'We’re finding out whether your Cool Off has changed')).toBeVisible();
    // The player leaves while the question is open, so the result has to come as a dialog that
    // doesn't depend on this page.
    await press(page, 'Close');
    await expect(heading(page, 'COOL OFF')).toBeHidden();
    // Moves the page's time on by 95 seconds. By then the app must have given up looking and say
    // that nothing has changed.
    await advance(95_000);
    await expect(page.getByRole('dialog', { name: 'Your Cool Off has not changed' })).toBeVisible();
    expect(isRecorded(sandbox)).toBe(false);
  },
);

test('of two confirmed limits the second is set, though the first has no answer yet', async ({ page, sandbox }) => {
  const { controls, world } = sandbox.operator;
  const set = (kind: 'deposit' | 'wager') => world.limits.of(world.accountByUsername(VERA)!, kind).length;
  await logIn(page);
  await openMyAccount(page, 'Responsible Gaming', 'Gaming Limits');
  await page.getByLabel('Daily deposit limit').fill('50');
  await page.getByLabel('Daily wager limit').fill('20');
  await press(page, 'Review Changes');
  // Meets the deposit limit alone. The wager limit of the same confirmation has no rule and can
  // reach the sandbox.
  const rule = controls.add({ path: '/deposit-limits', method: 'POST', late: true, hold: true });
  await press(page, 'Confirm');
  await press(page, 'Close');
  // The wager limit is on record while the deposit limit is still held, so the second didn't need
  // the first one's success, nor the page that was closed.
  await expect.poll(() => set('wager')).toBe(1);
  expect(set('deposit')).toBe(0);
  controls.remove(rule);
  await expect(text(page, 'Your gaming limits are saved')).toBeVisible();
});

testWith({ address: '/', expectedErrors: [/status of (403|422|503)/] })(
  'a self-exclusion that got no answer is asked for again at once',
  async ({ page, sandbox }) => {
    await logIn(page);
    await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
    // With times: 1 a rule serves a single request. The first try gets this 503, the second the
    // 422 below, and the third meets no rule and reaches the sandbox.
    sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', times: 1, status: 503 });
    await confirmExclusion(page, 'Permanent');
    await expect(text(page, 'We’re finding out whether your self-exclusion is recorded')).toBeVisible();
    // A refusal is told at once, though the first request may still be under way.
    sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', times: 1, status: 422 });
    await press(page, 'Confirm');
    await expect(text(page, /^Your self-exclusion was not recorded/)).toBeVisible();
    await press(page, 'Confirm');
    // The third try is the sandbox's own to answer, and it wants a code before it records
    // anything.
    await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially('123456');
    await expect(heading(page, 'Success')).toBeVisible();
    // Three tries must leave exactly one exclusion.
    expect(vera(sandbox).exclusions).toMatchObject([{ type: 'permanent' }]);
  },
);

/**
 * Maps the title of a notice to the change that is refused. The first two borrow path and ask from
 * FLOWS; self-exclusion has no flow there and brings its own.
 */
const REFUSALS: Record<string, Pick<Flow, 'path' | 'ask'>> = {
  'Your Cool Off has not changed': FLOWS[0]!,
  'Your gaming limits were not saved': FLOWS[1]!,
  'You are not self-excluded': {
    path: '/exclusion$/',
    ask: async (page) => {
      await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
      await confirmExclusion(page, 'Permanent');
    },
  },
};

for (const [title, { path, ask }] of Object.entries(REFUSALS)) {
  testWith({ address: '/', expectedErrors: [/status of 422/] })(
    `"${title}" is told to who has left the page before the refusal came`,
    async ({ page, sandbox: { operator } }) => {
      await logIn(page);
      // The refusal is held back, which gives the player time to leave the page before it comes.
      const rule = operator.controls.add({ path, method: 'POST', status: 422, hold: true });
      await ask(page);
      await press(page, 'Close');
      const sent = () => operator.requests.list(path.replace('$/', '')).filter(({ method }) => method === 'POST');
      // The request must have arrived before the rule goes. Removed sooner, the rule would miss
      // it, and the sandbox could accept the change.
      await expect.poll(() => sent().length).toBe(1);
      operator.controls.remove(rule);
      await expect(page.getByRole('dialog', { name: title })).toContainText('We were unable to make this change.');
    },
  );
}

test('of two wishes for a limit the newer one holds, though the older one took longer', async ({ page, sandbox }) => {
  const { controls, requests, world } = sandbox.operator;
  await logIn(page);
  await openMyAccount(page, 'Responsible Gaming', 'Gaming Limits');
  await page.getByLabel('Daily deposit limit').fill('50');
  await page.getByLabel('Daily wager limit').fill('100');
  await press(page, 'Review Changes');
  // Holds the deposit request of the older wish only; the newer wish finds the rule used up and
  // goes straight through.
  const rule = controls.add({ path: '/deposit-limits', method: 'POST', times: 1, hold: true });
  await press(page, 'Confirm');
  // Makes sure that the older wish is under way before the player goes back and changes it.
  await expect.poll(() => requests.list('/deposit-limits').some(({ method }) => method === 'POST')).toBe(true);
  await press(page, 'Go back');
  await page.getByLabel('Daily wager limit').fill('20');
  await press(page, 'Review Changes');
  await press(page, 'Confirm');
  await expect(text(page, 'Your gaming limits are saved')).toBeVisible();
  // Listening starts before the rule is removed, or the answer could arrive unnoticed and the test
  // would wait in vain.
  const answer = page.waitForResponse(/deposit-limits$/);
  controls.remove(rule);
  await answer;
  // What the older wish would send next goes out at once.
  await page.waitForTimeout(500);
  // One request for the wager limit, that of the newer wish. The older one, held at its first
  // step, must give up its second.
  expect(requests.list('/wallet-limits/').filter(({ method }) => method === 'POST')).toHaveLength(1);
  const [limit] = world.limits.of(world.accountByUsername(VERA)!, 'wager');
  // Amounts are kept in cents, so 20 dollars are 2000. Nothing may be pending either, or the 100
  // could still take over later.
  expect([limit?.active?.value, limit?.pending]).toEqual([2000, undefined]);
});

testWith({ address: '/', expectedErrors: [/status of 503/] })(
  'a limit that got lost on its way is set with the next one, and the form shows both',
  async ({ page, sandbox }) => {
    const { controls, world } = sandbox.operator;
    // The empty place skips the Cool Off and takes the second flow, the limits.
    const [, { path, ask }] = FLOWS as [Flow, Flow];
    await logIn(page);
    controls.add({ path, method: 'POST', times: 1, status: 503 });
    await ask(page);
    await expect(text(page, 'We’re finding out whether your limits were saved')).toBeVisible();
    await press(page, 'Go back');
    // It is on its way, so there is nothing to ask about.
    await expect(page.getByLabel('Daily deposit limit')).toBeVisible();
    // Sooner, it would be the second tap of the press before.
    await page.waitForTimeout(400);
    await press(page, 'Close');
    await expect(heading(page, 'GAMING LIMITS')).toBeHidden();
    await openMyAccount(page, 'Responsible Gaming', 'Gaming Limits');
    // The page was closed and opened again, and the only request got a 503, yet the form must
    // still show the 50.
    await expect(page.getByLabel('Daily deposit limit')).toHaveValue('50');
    await page.getByLabel('Daily wager limit').fill('20');
    await press(page, 'Review Changes');
    await press(page, 'Try Again');
    await expect(text(page, 'Your gaming limits are saved')).toBeVisible();
    const set = (kind: 'deposit' | 'wager') => world.limits.of(world.accountByUsername(VERA)!, kind)[0]?.active?.value;
    // In cents again: 50 and 20 dollars. The last confirmation has to send the lost limit along
    // with the new one.
    expect([set('deposit'), set('wager')]).toEqual([5000, 2000]);
  },
);

test('a limit that can’t be set is not confirmed by the question about leaving it', async ({ page }) => {
  await logIn(page);
  await openMyAccount(page, 'Responsible Gaming', 'Gaming Limits');
  // Below the least amount of $1.00, so this can't be reviewed until it is corrected.
  await page.getByLabel('Daily deposit limit').fill('0.50');
  await press(page, 'Close');
  await press(page, 'Keep Editing');
  await expect(text(page, 'Enter at least $1.00')).toBeVisible();
  await page.getByLabel('Daily deposit limit').fill('5');
  await press(page, 'Close');
  // Leaving with a valid amount asks once more, and this time its Review Changes must lead on. The
  // last match is the one furthest down in the document.
  await page.getByRole('dialog').getByRole('button', { name: 'Review Changes' }).last().click();
  await expect(heading(page, 'Confirm your changes')).toBeVisible();
});

testWith({ address: '/', expectedErrors: [/status of 4(03|22)/] })(
  'the next player reads nothing of a self-exclusion whose code was still on its way',
  async ({ page, sandbox }) => {
    await logIn(page);
    await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
    await askForExclusion(page, 'Permanent');
    // Added once the code is asked for, so it meets the request that carries the code and not the
    // one before it.
    const rule = sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', status: 422, hold: true });
    await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially('123456');
    await press(page, 'Close');
    // The first player's request is still held here, so its refusal arrives in the second player's
    // session.
    await logOut(page);
    await logIn(page, 'hazel@sandbox.test');
    const answer = page.waitForResponse(/exclusion$/);
    sandbox.operator.controls.remove(rule);
    await answer;
    // The absence of a notice proves something only after the answer has come and the app has had
    // time to react to it.
    await page.waitForTimeout(500);
    await expect(page.getByRole('dialog', { name: 'You are not self-excluded' })).toBeHidden();
  },
);

test("nobody reads that they are excluded because a page answered in the service's place", async ({
  page,
  sandbox,
}) => {
  await logIn(page);
  await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
  await askForExclusion(page, 'Permanent');
  // As with the flows above, a 200 without the service's own body must count as no answer. Here
  // that happens at the step with the code.
  sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', status: 200, body: 'We will be back soon.' });
  await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially('123456');
  await expect(text(page, 'We’re finding out whether your self-exclusion is recorded')).toBeVisible();
  // A player who was never excluded may have no list at all, which counts as an empty one.
  expect(vera(sandbox).exclusions ?? []).toEqual([]);
});

test('a self-exclusion whose page was left before its answer came ends the session with its reason', async ({
  page,
  sandbox,
}) => {
  await logIn(page);
  await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
  await askForExclusion(page, 'Permanent');
  const rule = sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', late: true, hold: true });
  await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially('123456');
  await expect(text(page, 'We’re finding out whether your self-exclusion is recorded')).toBeVisible();
  await press(page, 'Close');
  // The page must be gone before the request goes on, or the test wouldn't show that the app keeps
  // looking without it.
  await expect(heading(page, 'SELF EXCLUSION')).toBeHidden();
  sandbox.operator.controls.remove(rule);
  // Nobody presses anything after the release: the app has to find the exclusion itself and end
  // the session with this reason.
  await expect(heading(page, 'Self Excluded')).toBeVisible();
  expect(vera(sandbox).exclusions).toMatchObject([{ type: 'permanent' }]);
});

testWith({ address: '/', expectedErrors: [/net::ERR_/, /status of 4(03|22)/] })(
  'a self-exclusion on record is told, though the second request for it is refused',
  async ({ page, sandbox }) => {
    const { controls, requests } = sandbox.operator;
    const sent = () => requests.list('/exclusion').filter(({ method }) => method === 'POST').length;
    await logIn(page);
    await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
    await askForExclusion(page, 'Permanent');
    // Serves the first request with a code and is then used up, which leaves the second one to the
    // refusal below.
    const late = controls.add({ path: '/exclusion$/', method: 'POST', times: 1, late: true, hold: true });
    await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially('123456');
    await expect(text(page, 'We’re finding out whether your self-exclusion is recorded')).toBeVisible();
    await press(page, 'Close');
    await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
    const refusal = controls.add({ path: '/exclusion$/', method: 'POST', status: 422, hold: true });
    // Asking for the first code has already sent requests, so the second attempt shows as one more
    // than now and not as a fixed number.
    const before = sent();
    await confirmExclusion(page, 'Permanent');
    await expect.poll(sent).toBe(before + 1);
    // The order makes the case: the second request is known to be waiting, then the first is
    // recorded, and only then the refusal is let go. The app must trust the record and not the
    // 422.
    controls.remove(late);
    await expect.poll(() => vera(sandbox).exclusions?.length).toBe(1);
    controls.remove(refusal);
    await expect(heading(page, 'Success')).toBeVisible();
  },
);

testWith({ address: '/', expectedErrors: [/net::ERR_/, /status of 422/] })(
  'an account that is open again is not called closed, though the second request for it is refused',
  async ({ page, sandbox }) => {
    const { controls, requests } = sandbox.operator;
    await steer(sandbox, 'PUT', 'flags/ff_accountClosureV2', { value: true });
    // Set in the sandbox's world before the login, so the player comes in with an account already
    // closed.
    vera(sandbox).status = 'closed';
    await logIn(page);
    // Holds the first request to reopen; the second one meets the 422 added below.
    const late = controls.add({ path: '/closure/reopen', times: 1, late: true, hold: true });
    await press(page, 'Reactivate your account');
    await expect(text(page, /finding out whether your account is open again/)).toBeVisible();
    controls.add({ path: '/closure/reopen', status: 422 });
    await press(page, 'Reactivate your account');
    // The newest request has its status, so the refusal has been given while the first request is
    // still undecided.
    await expect.poll(() => requests.list('/closure/reopen').at(-1)?.status).toBe(422);
    await page.waitForTimeout(500);
    // An error now would be premature, since the held request can still open the account.
    await expect(text(page, 'Sorry, an error occurred.')).toBeHidden();
    controls.remove(late);
    await expect(heading(page, 'Reactivate Closed Account')).toBeHidden();
    expect(vera(sandbox).status).not.toBe('closed');
  },
);

for (const isNextPlayer of [false, true]) {
  test(`a closing that ends after its page was left ${isNextPlayer ? 'leaves the next player alone' : 'is told, and then logs out'}`, async ({
    page,
    sandbox,
  }) => {
    const [, , { path, method, ask }] = FLOWS as [Flow, Flow, Flow];
    await steer(sandbox, 'PUT', 'flags/ff_accountClosureV2', { value: true });
    await logIn(page);
    // Of who has logged out, the sandbox would refuse it.
    const answer = isNextPlayer ? { status: 204 } : {};
    const rule = sandbox.operator.controls.add({ path, method: method!, hold: true, ...answer });
    await ask(page);
    await press(page, 'Close');
    await expect(page.getByTestId('close-account-button')).toBeHidden();
    if (isNextPlayer) {
      await logOut(page);
      await logIn(page, 'hazel@sandbox.test');
    }
    sandbox.operator.controls.remove(rule);
    const notice = page.getByRole('dialog', { name: 'Your account is closed' });
    if (isNextPlayer) {
      // Nothing on the page marks the moment the answer arrives, so time is given before the
      // notice is found missing.
      await page.waitForTimeout(500);
      await expect(notice).toBeHidden();
      // The next player must also still be logged in, not just spared the notice.
      await expect(seen(page, 'button', 'Account')).toBeVisible();
      return;
    }
    await expect(notice).toBeVisible();
    // The session ends with the button in the notice and not before, so the player gets to read
    // it.
    await expect(seen(page, 'button', 'Log In')).toBeHidden();
    await notice.getByRole('button', { name: 'Log Out' }).click();
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
  });
}

test('a second extension of a Cool Off waits for the first, and is added to what the player has read', async ({
  page,
  sandbox,
}) => {
  const { controls, world } = sandbox.operator;
  // With the clock at rest, all days below are counted from one moment and the test's own duration
  // plays no part.
  world.clock.freeze();
  const start = world.clock.now();
  // Milliseconds from the fixed start, divided by those of one day.
  const daysLeft = () => Math.round((vera(sandbox).coolOffEndsAt! - start) / 86_400_000);
  vera(sandbox).coolOffEndsAt = start + 5 * 86_400_000;
  const extend = async (days: string) => {
    await openMyAccount(page, 'Responsible Gaming', 'Cool Off');
    await press(page, 'Extend Cool Off');
    await page.getByLabel('Days').fill(days);
    await press(page, 'Continue');
  };
  await logIn(page);
  await press(page, 'OK');
  // Holds the first extension alone; the second finds the rule used up.
  const rule = controls.add({ path: '/exclusion/cool-off', method: 'PATCH', times: 1, hold: true });
  await extend('7');
  await press(page, 'Confirm');
  await press(page, 'Close');
  await extend('3');
  // While the first extension is undecided, the end shown here may still change, so it can't be
  // confirmed yet.
  await expect(seen(page, 'button', 'Confirm')).toBeDisabled();
  const until = text(page, /^3 Days, until/);
  const before = (await until.textContent()) ?? '';
  controls.remove(rule);
  // The same 3 days must lead to another date once the first extension is known, and only then may
  // they be confirmed.
  await expect(until).not.toHaveText(before);
  await expect(seen(page, 'button', 'Confirm')).toBeEnabled();
  // 5 days at the start and 7 from the first extension.
  expect(daysLeft()).toBe(12);
  await press(page, 'Confirm');
  await expect(text(page, 'You are currently within a Cool Off period.')).toBeVisible();
  // The second extension adds to the first and doesn't replace it: 12 + 3 = 15.
  expect(daysLeft()).toBe(15);
});

test('a Cool Off starts at once, though an earlier start has no answer, and the longer one holds', async ({
  page,
  sandbox,
}) => {
  const { controls } = sandbox.operator;
  const [{ path, ask, expectDone }] = FLOWS as [Flow];
  await logIn(page);
  // The 7 days of this first request stay held while a shorter Cool Off of 3 is started and
  // recorded.
  const rule = controls.add({ path, method: 'POST', times: 1, hold: true });
  await ask(page);
  await press(page, 'Close');
  await openMyAccount(page, 'Responsible Gaming', 'Cool Off');
  await page.getByLabel('Days').fill('3');
  await press(page, 'Continue');
  await press(page, 'Confirm');
  await expectDone(page);
  const end = vera(sandbox).coolOffEndsAt!;
  controls.remove(rule);
  // The end moves from 3 days to 7, about 4 days later. Asking for more than 3 leaves room for the
  // time that passes between the two requests.
  await expect.poll(() => vera(sandbox).coolOffEndsAt! - end).toBeGreaterThan(3 * 86_400_000);
});

testWith({ address: '/', expectedErrors: [/status of 500/, /HTTP 500/] })(
  'a Cool Off begins and gets longer though its status can’t be read, and the page never says that it is over',
  async ({ page, sandbox }) => {
    const { controls, world } = sandbox.operator;
    const start = world.clock.now();
    // While no Cool Off is on record the start stands in for its end, which gives 0 days and not
    // NaN.
    const daysLeft = () => Math.round(((vera(sandbox).coolOffEndsAt ?? start) - start) / 86_400_000);
    // Lets every reading of the status fail until the rule is removed, while the requests that
    // begin or extend a Cool Off still go through.
    const silence = () => controls.add({ path: '/player-id\\/[^/]+$/', method: 'GET', status: 500 });
    await logIn(page);
    await openMyAccount(page, 'Responsible Gaming', 'Cool Off');
    await page.getByLabel('Days').fill('7');
    await press(page, 'Continue');
    const rule = silence();
    await press(page, 'Confirm');
    await expect(text(page, 'We could not load your Cool Off')).toBeVisible();
    // The change is on record although the page couldn't load it, so the failed reading must not
    // be told as a failed change.
    expect(daysLeft()).toBe(7);
    controls.remove(rule);
    await press(page, 'Try Again');
    await press(page, 'Extend Cool Off');
    await page.getByLabel('Days').fill('3');
    await press(page, 'Continue');
    // This second silence is never lifted: the page has to say that the Cool Off goes on without
    // being able to read it.
    silence();
    await press(page, 'Confirm');
    // 7 + 3 days, so the extension counted on top of the first period.
    await expect.poll(daysLeft).toBe(10);
    await expect(text(page, 'You are currently within a Cool Off period.')).toBeVisible();
  },
);

testWith({ address: '/', expectedErrors: [/net::ERR_/, /status of 403/] })(
  'of two self-exclusions with different periods the player is told the one on record',
  async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    const enterCode = () =>
      page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially('123456');
    await logIn(page);
    await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
    await askForExclusion(page, '1 Year');
    // Added after the code was asked for, so the request that carries the code for one year is the
    // one held.
    const late = controls.add({ path: '/exclusion$/', method: 'POST', times: 1, late: true, hold: true });
    await enterCode();
    await expect(text(page, 'We’re finding out whether your self-exclusion is recorded')).toBeVisible();
    await press(page, 'Close');
    await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
    await askForExclusion(page, 'Permanent');
    // Let go when the second exclusion already waits for its code, so the one year is recorded
    // between the player's second wish and its confirmation.
    controls.remove(late);
    await expect.poll(() => vera(sandbox).exclusions?.length).toBe(1);
    await enterCode();
    // A period that ends can only be the one year. The page must tell this and not the permanent
    // exclusion that was just confirmed.
    await expect(text(page, /^You have been successfully self-excluded from online gambling until /)).toBeVisible();
    await expect(text(page, /^This is what our records say/)).toBeVisible();
  },
);

test('the notice of an ended Cool Off is put away before the next one begins, and never ends that one', async ({
  page,
  sandbox,
}) => {
  const { controls, requests, world } = sandbox.operator;
  const [{ path, ask }] = FLOWS as [Flow];
  // Over for a minute, so the player is met by the notice of its end.
  vera(sandbox).coolOffEndsAt = world.clock.now() - 60_000;
  await logIn(page);
  await press(page, 'OK');
  // Putting the notice away sends a DELETE, which is held here.
  const late = controls.add({ path: '/exclusion/cool-off', method: 'DELETE', times: 1, late: true, hold: true });
  await openMyAccount(page, 'Responsible Gaming', 'Cool Off');
  await press(page, 'OK');
  await page.getByLabel('Days').fill('7');
  await press(page, 'Continue');
  // A DELETE carried out after the new Cool Off has begun could end that one, so the start has to
  // wait for it.
  await expect(seen(page, 'button', 'Confirm')).toBeDisabled();
  controls.remove(late);
  await expect(seen(page, 'button', 'Confirm')).toBeEnabled();
  await press(page, 'Close');

  // The second half turns the order round: the notice is put away while the start of a new Cool
  // Off is still held.
  vera(sandbox).coolOffEndsAt = world.clock.now() - 60_000;
  const slow = controls.add({ path, method: 'POST', hold: true });
  await ask(page);
  await press(page, 'Close');
  await openMyAccount(page, 'Responsible Gaming', 'Cool Off');
  await press(page, 'OK');
  controls.remove(slow);
  await expect(text(page, 'You are currently within a Cool Off period.')).toBeVisible();
  await page.waitForTimeout(500);
  // The one request is the DELETE of the first half. The OK pressed during the held start must
  // have sent none, since it would reach the new Cool Off.
  expect(requests.list('/exclusion/cool-off')).toHaveLength(1);
});

test('a closing found after a restart is told, also where an account can’t be reopened', async ({ page, sandbox }) => {
  await steer(sandbox, 'PUT', 'flags/ff_accountClosureV2', { value: false });
  await logIn(page);
  const [, , { path, method, ask }] = FLOWS as [Flow, Flow, Flow];
  const rule = sandbox.operator.controls.add({ path, method: method!, late: true, hold: true });
  await ask(page);
  // With the flag off the button leads to this question first, and the request goes out only now.
  await press(page, 'Yes, close my account');
  await expect(text(page, 'We’re finding out whether your account is closed')).toBeVisible();
  // Loads the app anew while the closing is still undecided, so that it must remember the open
  // question beyond the life of the page.
  await page.goto(sandbox.origin);
  await expect(seen(page, 'button', 'Account')).toBeVisible();
  // Released only when the restarted app shows a logged-in player, so it is the new page that has
  // to find the closing.
  sandbox.operator.controls.remove(rule);
  const notice = page.getByRole('dialog', { name: 'Your account is closed' });
  await notice.getByRole('button', { name: 'Log Out' }).click();
  await expect(seen(page, 'button', 'Log In')).toBeVisible();
});
