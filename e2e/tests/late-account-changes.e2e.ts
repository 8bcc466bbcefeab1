import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { askForExclusion, confirmExclusion, openMyAccount } from '../support/account';
import { heading, logIn, seen, VERA } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const test = testWith({ address: '/', expectedErrors: [/net::ERR_/, /status of 40[13]/] });

const press = (page: Page, name: string) => seen(page, 'button', name).click();
const text = (page: Page, words: string | RegExp) => page.getByText(words).locator('visible=true').first();
const vera = ({ operator }: Sandbox) => operator.world.playerByUsername(VERA)!;

interface Flow {
  what: string;
  method?: string;
  path: string;
  /** Up to the press whose answer is lost. */
  ask: (page: Page) => Promise<void>;
  isRecorded: (sandbox: Sandbox) => boolean;
  expectDone: (page: Page) => Promise<void>;
}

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
    await steer(sandbox, 'PUT', 'flags/ff_accountClosureV2', { value: true });
    await logIn(page);
    const { controls, requests } = sandbox.operator;
    const rule = controls.add({ path, method, late: true, hold: true });
    await ask(page);
    await expect(text(page, `We’re finding out whether ${what}`)).toBeVisible();
    expect(isRecorded(sandbox)).toBe(false);
    controls.remove(rule);
    await expectDone(page);
    expect(isRecorded(sandbox)).toBe(true);
    expect(requests.list(path.replace('$/', '')).filter((request) => request.method === method)).toHaveLength(1);
  });
}

for (const { what, method = 'POST', path, ask, isRecorded } of FLOWS) {
  test(`a page that answers in the service's place doesn't tell that ${what}`, async ({ page, sandbox }) => {
    await steer(sandbox, 'PUT', 'flags/ff_accountClosureV2', { value: true });
    await logIn(page);
    sandbox.operator.controls.add({ path, method, status: 200, body: 'We will be back soon.' });
    await ask(page);
    await expect(text(page, `We’re finding out whether ${what}`)).toBeVisible();
    expect(isRecorded(sandbox)).toBe(false);
  });
}

testWith({ address: '/', movesTime: true })(
  'a Cool Off that was never made is told to a player who has left its page',
  async ({ page, sandbox, advance }) => {
    const [{ path, ask, isRecorded }] = FLOWS as [Flow];
    await logIn(page);
    sandbox.operator.controls.add({ path, method: 'POST', status: 200, body: 'We will be back soon.' });
    await ask(page);
    await expect(text(page, 'We’re finding out whether your Cool Off has changed')).toBeVisible();
    await press(page, 'Close');
    await expect(heading(page, 'COOL OFF')).toBeHidden();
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
  const rule = controls.add({ path: '/deposit-limits', method: 'POST', late: true, hold: true });
  await press(page, 'Confirm');
  await press(page, 'Close');
  await expect.poll(() => set('wager')).toBe(1);
  expect(set('deposit')).toBe(0);
  controls.remove(rule);
  await expect(text(page, 'Your gaming limits are saved')).toBeVisible();
});

testWith({ address: '/', expectedErrors: [/status of (403|503)/] })(
  'a self-exclusion that got no answer is asked for again at once',
  async ({ page, sandbox }) => {
    await logIn(page);
    await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
    sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', times: 1, status: 503 });
    await confirmExclusion(page, 'Permanent');
    await expect(text(page, 'We’re finding out whether your self-exclusion is recorded')).toBeVisible();
    await press(page, 'Confirm');
    await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially('123456');
    await expect(heading(page, 'Success')).toBeVisible();
    expect(vera(sandbox).exclusions).toMatchObject([{ type: 'permanent' }]);
  },
);

test("nobody reads that they are excluded because a page answered in the service's place", async ({
  page,
  sandbox,
}) => {
  await logIn(page);
  await openMyAccount(page, 'Responsible Gaming', 'Self Exclusion');
  await askForExclusion(page, 'Permanent');
  sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', status: 200, body: 'We will be back soon.' });
  await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially('123456');
  await expect(text(page, 'We’re finding out whether your self-exclusion is recorded')).toBeVisible();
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
  await expect(heading(page, 'SELF EXCLUSION')).toBeHidden();
  sandbox.operator.controls.remove(rule);
  await expect(heading(page, 'Self Excluded')).toBeVisible();
  expect(vera(sandbox).exclusions).toMatchObject([{ type: 'permanent' }]);
});
