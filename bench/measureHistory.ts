/*
 * Seeds a player with 5000 transactions, loads the whole list at full speed and only then slows
 * the processor to a quarter, so the measured frames hold no fetching of further pages. A list of
 * bare text goes through the same rounds afterwards as the yardstick. framesOf closes the page it
 * is given, so whatever else is needed from that page must be read before the call.
 */
import type { Browser, Locator, Page } from '@playwright/test';
import { submitLogin, VERA } from '../e2e/support/player';
import { steer } from '../e2e/support/steer';
import { startSandbox } from '../sandbox/server';
import { scrollFrames, SCROLL } from './measureLists';

const ROWS = 5000;
const ROUNDS = 3;
const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;

/** Runs in the page: scrolls down until no further rows have come for a while. */
async function loadAll(list: Element): Promise<void> {
  let [height, grownAt] = [0, performance.now()];
  while (performance.now() - grownAt < 3000) {
    list.scrollTop = list.scrollHeight;
    await new Promise(requestAnimationFrame);
    // Each growth restarts the three seconds, so a response that takes longer ends the loading
    // early.
    if (list.scrollHeight !== height) [height, grownAt] = [list.scrollHeight, performance.now()];
  }
  // scrollFrames starts from wherever the list stands, and at the bottom it would have nowhere to
  // go.
  list.scrollTop = 0;
}

const openPhone = (browser: Browser) =>
  browser.newPage({ viewport: { width: 390, height: 844 }, permissions: ['geolocation', 'notifications'] });

async function framesOf(page: Page, list: Locator): Promise<number> {
  const client = await page.context().newCDPSession(page);
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    await page.waitForTimeout(1000);
    // SCROLL sets no length, so the list never turns back: each round goes about 5000 points
    // further down from where the last one stopped.
    frames.push(await list.evaluate(scrollFrames, SCROLL));
  }
  await page.close();
  return median(frames);
}

/** Frames a second while a player's long history scrolls on a slow phone, and while a list of bare text does. */
export async function measureHistory(browser: Browser, webFolder: string) {
  const sandbox = await startSandbox({ webFolder });
  await steer(sandbox, 'POST', 'account/history', { username: VERA, rows: ROWS });
  const page = await openPhone(browser);
  await page.goto(`${sandbox.origin}/account?path=my-account.transactions-history`);
  await submitLogin(page);
  const list = page.getByTestId('transaction-list');
  await list.waitFor();
  await list.evaluate(loadAll);
  const asked = sandbox.operator.requests.list('/transaction-history/api/v0/').length;
  // 5000 rows at 25 a request make 200 requests; with fewer, the frames would belong to a shorter
  // list.
  if (asked < ROWS / 25) throw new Error(`Only ${asked} pages of the history were loaded`);
  const history = await framesOf(page, list);

  const plain = await openPhone(browser);
  await plain.goto(`${sandbox.origin}/dev/bench-list`);
  const rows = plain.getByTestId('plain-list');
  await rows.waitFor();
  const plainList = await framesOf(plain, rows);
  await sandbox.close();
  return { history, plainList };
}
