import { mayPlay } from '../../sandbox/world/mayPlay';
import { logIn } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const test = testWith({ address: '/' });
const IRIS = 'iris@sandbox.test';

test('who has to confirm their identity is told so, until a decision arrives', async ({ page, sandbox }) => {
  await logIn(page, IRIS);
  const alert = page.getByLabel('Needs attention').locator('visible=true');
  await expect(alert).toBeVisible();
  const { world } = sandbox.operator;
  expect(mayPlay(world, [...world.sessions.values()].at(-1)!)).toMatchObject({ reason: 'identity-not-verified' });

  await steer(sandbox, 'PUT', 'identity/kyc', { username: IRIS, status: 'approved' });
  await expect(alert).toBeHidden();
});
