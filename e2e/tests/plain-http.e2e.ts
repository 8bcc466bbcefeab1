import { logIn } from '../support/player';
import { expect, test } from '../support/test';

test('a player logs in without the cryptography that a page over plain http lacks', async ({ page, sandbox }) => {
  await page.addInitScript('delete Crypto.prototype.randomUUID; delete Crypto.prototype.subtle');
  // Not the name that the sandbox prints: the app must call the origin from which it came.
  const origin = sandbox.origin.replace('localhost', '127.0.0.1');
  await page.goto(origin);
  await logIn(page);
  await expect(page.getByRole('button', { name: /^Deposit, balance \$/ }).first()).toBeVisible();
  const [login] = sandbox.operator.requests.list('/identity/v2/login');
  expect(login?.headers.host).toBe(new URL(origin).host);
});
