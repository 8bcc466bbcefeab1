import type { Browser, Page } from '@playwright/test';
import { sportsbookOf } from '../e2e/support/sportsbook';
import { startSandbox, type Sandbox } from '../sandbox/server';

export interface Lists {
  /** From the link to the first prices of a competition's page, inside the running app. */
  open50Ms: number;
  open500Ms: number;
  /** While the 500 events are scrolled and 480 prices a second arrive. */
  framesUnderLoad: number;
  framesWithoutPushes: number;
  /** Of as many rows of bare text. */
  framesOfPlainList: number;
}

const ROUNDS = 5;
const SCROLL = { seconds: 5, pointsPerSecond: 1000 };
const LIST = '[data-testid=competition-list]';

const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;

async function openSlowPhone(browser: Browser): Promise<Page> {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation', 'notifications'],
  });
  const client = await page.context().newCDPSession(page);
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return page;
}

/** Its response is written once and then replayed, so that the sandbox's own work is not measured. */
async function addCompetition(sandbox: Sandbox, events: number) {
  const { sportId, competitionId, eventIds } = sportsbookOf(sandbox).addCompetition(events);
  const path = `/regions/us/locations/ms/brands/vrn/sb/v4/sports/${sportId}/competitions/${competitionId}/tabs`;
  const body: unknown = await (await fetch(sandbox.origin + path)).json();
  sandbox.operator.controls.add({ path, status: 200, body });
  return { address: `/sport/${sportId}?competitionId=${competitionId}`, price: `[data-event="${eventIds[0]}"]` };
}

type Competition = Awaited<ReturnType<typeof addCompetition>>;

/** Runs in the page. */
async function timeToFirstPrice({ address, price }: Competition): Promise<number> {
  const since = performance.now();
  history.pushState(null, '', address);
  dispatchEvent(new PopStateEvent('popstate'));
  do await new Promise(requestAnimationFrame);
  while (!document.querySelector(price));
  await new Promise(requestAnimationFrame);
  return performance.now() - since;
}

/** Runs in the page. The list moves by the clock, so a slow one has more to draw in each frame. */
async function scrollFrames(list: Element, { seconds, pointsPerSecond }: typeof SCROLL): Promise<number> {
  const start = { ms: performance.now(), top: list.scrollTop };
  let frames = 0;
  let elapsed = 0;
  while (elapsed < seconds) {
    await new Promise(requestAnimationFrame);
    frames += 1;
    elapsed = (performance.now() - start.ms) / 1000;
    list.scrollTop = start.top + elapsed * pointsPerSecond;
  }
  return frames / elapsed;
}

/** A new visit each time, or the page would come from the cache. Another sport's page has loaded the code. */
async function open(browser: Browser, sandbox: Sandbox, competition: Competition) {
  const page = await openSlowPhone(browser);
  await page.goto(`${sandbox.origin}/sport/icehockey`);
  await page.locator(`${LIST} [data-event]`).first().waitFor({ timeout: 120_000 });
  await page.waitForTimeout(2000);
  return { page, ms: await page.evaluate(timeToFirstPrice, competition) };
}

async function plainListFrames(browser: Browser): Promise<number> {
  const page = await openSlowPhone(browser);
  const rows = Array.from({ length: 2000 }, (_, row) => `<p style="height:28px">Row ${row}</p>`).join('');
  await page.setContent(`<main style="height:100vh;overflow:auto">${rows}</main>`);
  const frames = await page.locator('main').evaluate(scrollFrames, SCROLL);
  await page.close();
  return frames;
}

export async function measureLists(browser: Browser, webFolder: string): Promise<Lists> {
  // Its own, since the other benchmarks must not meet the added events.
  const sandbox = await startSandbox({ webFolder });
  const [short, long] = [await addCompetition(sandbox, 50), await addCompetition(sandbox, 500)];
  const timeOf = async (competition: Competition) => {
    const { page, ms } = await open(browser, sandbox, competition);
    await page.close();
    return ms;
  };
  const rounds: [number, number][] = [];
  for (let round = 0; round < ROUNDS; round += 1) rounds.push([await timeOf(short), await timeOf(long)]);

  const { page } = await open(browser, sandbox, long);
  const list = page.locator(LIST).filter({ has: page.locator('[data-event^="9"]') });
  await page.waitForTimeout(2000);
  const framesWithoutPushes = await list.evaluate(scrollFrames, SCROLL);
  await sportsbookOf(sandbox).floodPrices(480);
  const framesUnderLoad = await list.evaluate(scrollFrames, SCROLL);
  await page.close();
  await sandbox.close();
  return {
    open50Ms: median(rounds.map(([ms]) => ms)),
    open500Ms: median(rounds.map(([, ms]) => ms)),
    framesUnderLoad,
    framesWithoutPushes,
    framesOfPlainList: await plainListFrames(browser),
  };
}
