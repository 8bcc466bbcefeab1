/*
 * Follows one player whose identity is not confirmed yet. The first test compares the notice on
 * the page with the verdict of mayPlay in the sandbox and then approves the player from outside;
 * the second looks at which money actions the account still offers.
 */
import { mayPlay } from '../../sandbox/world/mayPlay';
import { logIn, seen } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const test = testWith({ address: '/' });
const IRIS = 'iris@sandbox.test';

test('who has to confirm their identity is told so, until a decision arrives', async ({ page, sandbox }) => {
  await logIn(page, IRIS);
  const alert = page.getByLabel('Needs attention').locator('visible=true');
  await expect(alert).toBeVisible();
  const { world } = sandbox.operator;
  // Sessions come in the order they were added, so the last one belongs to the login just made.
  expect(mayPlay(world, [...world.sessions.values()].at(-1)!)).toMatchObject({ reason: 'identity-not-verified' });

  await steer(sandbox, 'PUT', 'identity/kyc', { username: IRIS, status: 'approved' });
  await expect(alert).toBeHidden();
});

test('who has to confirm their identity can ask for their money, but is not asked for more', async ({ page }) => {
  await logIn(page, IRIS);
  await seen(page, 'button', 'Account').click();
  await expect(seen(page, 'button', 'Withdraw')).toBeEnabled();
  // Checked only after Withdraw is enabled, so a page still loading can't pass for one without
  // Deposit.
  await expect(page.getByRole('button', { name: 'Deposit', exact: true })).toHaveCount(0);
  await seen(page, 'button', 'Withdraw').click();
  await expect(seen(page, 'heading', 'Withdrawal Methods')).toBeVisible();
});
