/*
 * Checks which registered gates hold a waiter back, by looking whether its promise fulfils within
 * a few microtask turns. The gates live in one map of the module, so it is emptied before each
 * test.
 */
import {
  __resetStartupNavCoordinator,
  registerStartupNavGate,
  StartupNavPriority,
  waitForStartupNavTurn,
} from './navigationGates';

beforeEach(__resetStartupNavCoordinator);

async function isPassed(waiting: Promise<void>): Promise<boolean> {
  let passed = false;
  void waiting.then(() => {
    passed = true;
  });
  // A settled gate needs a few turns to pass through Promise.all and the async function; what is
  // still open after five counts as waiting.
  for (let turn = 0; turn < 5; turn += 1) await Promise.resolve();
  return passed;
}

it('lets links wait for the jurisdiction, and a failed gate count as passed', async () => {
  let fail = (_error: Error) => {};
  registerStartupNavGate(
    StartupNavPriority.JURISDICTION,
    new Promise((_, reject) => {
      fail = reject;
    }),
  );
  expect(await isPassed(waitForStartupNavTurn(StartupNavPriority.JURISDICTION))).toBe(true);
  const link = waitForStartupNavTurn(StartupNavPriority.DEEPLINK);
  expect(await isPassed(link)).toBe(false);
  fail(new Error('no storage'));
  expect(await isPassed(link)).toBe(true);
});

it('waits for the newest gate of a turn only', async () => {
  registerStartupNavGate(10, new Promise(() => {}));
  registerStartupNavGate(10, Promise.resolve());
  expect(await isPassed(waitForStartupNavTurn(20))).toBe(true);
});
