/*
 * Checks how two tabs of one browser share a session. Tabs opened by `openTab` belong to the same
 * context and so share local storage, where the token is kept. A logout or a login in one tab must
 * therefore reach the other, while a tab that has lost its session must not disturb the new one.
 */
import type { Page } from '@playwright/test';
import { expect, test, type Visit } from '../support/test';
import { logOut } from '../support/account';
import { LISA, logIn, seen, submitLogin, VERA } from '../support/player';

const storedToken = (page: Page) => page.evaluate(() => localStorage.getItem('varantis\\pam_/pam_session_token'));
const sessionsOf = ({ sandbox }: Visit) => [...sandbox.operator.world.sessions.values()];

async function openTab({ context, sandbox }: Visit, address: string): Promise<Page> {
  const tab = await context.newPage();
  await tab.goto(sandbox.origin + address);
  return tab;
}

async function expectEnded(tab: Page) {
  const notice = tab.getByRole('dialog').filter({ hasText: 'Your session has ended.' });
  await notice.getByRole('button', { name: 'Close' }).last().click();
  await expect(seen(tab, 'button', 'Log In')).toBeVisible();
}

test('a logout in one tab ends the session in the other at once', async ({ page, open, visit }) => {
  await open('/');
  await logIn(page);
  const other = await openTab(visit, '/');
  await logOut(other);
  await expectEnded(page);
});

test("a login in another tab ends this tab's session, and only this tab's", async ({ page, open, visit }) => {
  const other = await openTab(visit, '/');
  await expect(seen(other, 'button', 'Log In')).toBeVisible();
  await open('/');
  await logIn(page, VERA);
  await logIn(other, LISA);
  const token = await storedToken(other);

  await expectEnded(page);
  // The first player's session is gone at the operator as well, and the one that remains is the
  // session whose token the other tab stored.
  await expect.poll(() => sessionsOf(visit).map((session) => session.token)).toEqual([token]);

  // A refused login clears up after itself, too.
  visit.sandbox.operator.controls.add({ path: '/identity/v2/login', status: 200, body: {}, times: 1 });
  await seen(page, 'button', 'Log In').click();
  await submitLogin(page, VERA);
  await expect(page.getByText('Login failed')).toBeVisible();

  await other.reload();
  await expect(seen(other, 'button', 'Account')).toBeVisible();
  expect(await storedToken(other)).toBe(token);
});
