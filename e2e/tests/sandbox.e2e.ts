/*
 * Checks two things the other tests lean on: that a framed site stays cut off from the app and the
 * sandbox's controls, and that both clocks move as one.
 */
import { balance, logIn, VERA } from '../support/player';
import { expect, test, testWith } from '../support/test';

test('a framed site can neither read the app’s storage nor steer the sandbox', async ({ page, sandbox, open }) => {
  await open('/us/ms/bet/support/house-rules');
  const heading = page.frameLocator('iframe[title="Help"]').getByRole('heading', { name: 'House Rules' });
  await expect(heading).toBeVisible();
  await expect(heading.evaluate(() => parent.localStorage.length)).rejects.toThrow('SecurityError');

  // In a tab of its own context, where the browser's complaint about the refusal fails no test.
  const outsider = await page.context().browser()!.newPage();
  await outsider.goto(await heading.evaluate(() => location.href));
  // In this mode the browser may send the request without letting its sender read the answer. The
  // outcome is therefore looked up in the sandbox: no rule for the path may exist.
  await outsider.evaluate(
    (url) => fetch(url, { method: 'POST', mode: 'no-cors', body: '{"path":"/planted"}' }).catch(() => undefined),
    `${sandbox.origin}/sandbox/rules`,
  );
  await outsider.close();
  expect(sandbox.operator.controls.take('GET', '/planted')).toBeUndefined();
});

testWith({ address: '/', movesTime: true })(
  'time passes for the sandbox and the browser together, and money that falls due is pushed',
  async ({ page, sandbox, advance }) => {
    const { world } = sandbox.operator;
    await logIn(page);
    await balance(page, '$1,234.50');
    // Due in exactly the minute advanced below. The 550 cents turn $1,234.50 into $1,240.00
    // without a reload.
    world.clock.after(60_000, () => world.ledger.adjustCash(world.accountByUsername(VERA)!, 550));
    await advance(60_000);
    await balance(page, '$1,240.00');
    expect(await page.evaluate(() => Date.now())).toBeGreaterThanOrEqual(world.clock.now());
  },
);
