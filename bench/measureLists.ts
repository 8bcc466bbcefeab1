import type { Browser, Locator, Page } from '@playwright/test';
import { sportsbookOf } from '../e2e/support/sportsbook';
import { startSandbox, type Sandbox } from '../sandbox/server';

export interface Scrolling {
  framesWithoutPushes: number;
  /** While 480 prices a second arrive. */
  framesUnderLoad: number;
  /** A list could keep its frames by drawing none. */
  pricesDrawnPerSecond: number;
}

/** How much of the time a finger's swipe, which doesn't wait for the page, shows a gap where a row belongs. */
export interface Blank {
  pointsPerSecond: number;
  percent: number;
  percentUnderLoad: number;
}

export interface Lists {
  /** From the link to the first prices of a competition's page, inside the running app. */
  open50Ms: number;
  open500Ms: number;
  events: Scrolling;
  /** As many rows of bare text, in the same app and the same virtualised list, under the same pushes. */
  plainList: Scrolling;
  swipes: Blank[];
  /** From a press on a price of the 500 events to the frame that shows it marked. */
  pressMs: { first: number; median: number; slowest: number };
}

const ROUNDS = 5;
const PRESSES = 7;
interface Scroll {
  seconds: number;
  pointsPerSecond: number;
  /** Where a short page turns back. */
  length?: number;
}
/** A steady swipe: a little more than a screen a second. */
export const SCROLL: Scroll = { seconds: 5, pointsPerSecond: 1000 };
const LIST = '[data-testid=competition-list]';

const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;

async function openSlowPhone(browser: Browser): Promise<Page> {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    // Text on a dense screen is drawn another way, which splits the page into fewer layers.
    deviceScaleFactor: 2,
    hasTouch: true,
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
  return {
    address: `/sport/${sportId}?competitionId=${competitionId}`,
    shown: `[data-event="${eventIds[0]}"]`,
    eventIds,
  };
}

export interface Destination {
  address: string;
  /** The selector of what shows that the page is there. */
  shown: string;
}

/** Runs in the page. */
export async function timeToShow({ address, shown }: Destination): Promise<number> {
  const since = performance.now();
  history.pushState(null, '', address);
  dispatchEvent(new PopStateEvent('popstate'));
  do await new Promise(requestAnimationFrame);
  while (!document.querySelector(shown));
  await new Promise(requestAnimationFrame);
  return performance.now() - since;
}

/** Runs in the page. The list moves by the clock, so a slow one has more to draw in each frame. */
export async function scrollFrames(list: Element, scroll: Scroll): Promise<number> {
  const { seconds, pointsPerSecond, length = Infinity } = scroll;
  const start = { ms: performance.now(), top: list.scrollTop };
  let frames = 0;
  let elapsed = 0;
  while (elapsed < seconds) {
    await new Promise(requestAnimationFrame);
    frames += 1;
    elapsed = (performance.now() - start.ms) / 1000;
    const way = (elapsed * pointsPerSecond) % (2 * length);
    list.scrollTop = start.top + Math.min(way, 2 * length - way);
  }
  return frames / elapsed;
}

/** A new visit each time, or the page would come from the cache. Another sport's page has loaded the code. */
async function open(browser: Browser, sandbox: Sandbox, competition: Destination) {
  const page = await openSlowPhone(browser);
  await page.goto(`${sandbox.origin}/sport/icehockey`);
  await page.locator(`${LIST} [data-event]`).first().waitFor({ timeout: 120_000 });
  await page.waitForTimeout(2000);
  return { page, ms: await page.evaluate(timeToShow, competition) };
}

/** Runs in the page. Counts the prices that change while their button stays with its selection. */
function countDrawnPrices(list: Element) {
  const count = { drawn: 0 };
  new MutationObserver((changes) => {
    const recycled = new Set(changes.filter((one) => one.attributeName === 'data-outcome').map((one) => one.target));
    count.drawn += changes.filter(
      (one) => one.attributeName === 'aria-label' && !recycled.has(one.target) && one.target.nodeName === 'BUTTON',
    ).length;
  }).observe(list, { subtree: true, attributeFilter: ['data-outcome', 'aria-label'] });
  return count;
}

async function measureScrolling(sandbox: Sandbox, list: Locator): Promise<Scrolling> {
  await list.page().waitForTimeout(2000);
  const framesWithoutPushes = await list.evaluate(scrollFrames, SCROLL);
  const count = await list.evaluateHandle(countDrawnPrices);
  await sportsbookOf(sandbox).floodPrices(480);
  const framesUnderLoad = await list.evaluate(scrollFrames, SCROLL);
  const { drawn } = await count.jsonValue();
  await sportsbookOf(sandbox).floodPrices(0);
  return { framesWithoutPushes, framesUnderLoad, pricesDrawnPerSecond: drawn / SCROLL.seconds };
}

const SWIPE_SPEEDS = [1000, 3000, 6000];
const SWIPE_SECONDS = 3;

/**
 * Runs in the page. A frame of the page begins with the scroll event: at that moment the browser has moved what the
 * page drew before it, so what is missing now was missing on the screen since the content's edge came into sight.
 */
function countBlank(list: Element) {
  const holder = list.querySelector('[data-list-item]')!.parentElement!.parentElement!;
  const count = {
    blankMs: 0,
    since: performance.now(),
    scrolledTo: list.scrollTop,
    handleEvent() {
      const now = performance.now();
      const { top, bottom } = list.getBoundingClientRect();
      let missing = bottom - top;
      for (const cell of holder.children) {
        const box = cell.getBoundingClientRect();
        missing -= Math.max(0, Math.min(box.bottom, bottom) - Math.max(box.top, top));
      }
      const moved = Math.abs(list.scrollTop - this.scrolledTo);
      // Neighbours may part by the fraction of a point.
      if (missing > 2 && moved > 0) this.blankMs += (now - this.since) * Math.min(1, missing / moved);
      this.since = now;
      this.scrolledTo = list.scrollTop;
    },
  };
  // Before the list's own listener.
  addEventListener('scroll', count, { capture: true });
  return count;
}

const FINGER = { x: 195, from: 720, to: 120 };

/** One stroke of a finger after the other. The browser scrolls by itself, however busy the page is. */
async function swipe(list: Locator, pointsPerSecond: number): Promise<number> {
  const page = list.page();
  await list.evaluate((element) => element.scrollTo({ top: 4000 }));
  await page.waitForTimeout(1000);
  const client = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: FINGER.x, y }] });
  const count = await list.evaluateHandle(countBlank);
  const end = performance.now() + SWIPE_SECONDS * 1000;
  while (performance.now() < end) {
    const since = performance.now();
    let y = FINGER.from;
    await touch('touchStart', y);
    while (y > FINGER.to) {
      await page.waitForTimeout(8);
      y = FINGER.from - ((performance.now() - since) / 1000) * pointsPerSecond;
      await touch('touchMove', Math.max(y, FINGER.to));
    }
    await touch('touchEnd');
  }
  const blankMs = await count.evaluate((counted) => {
    removeEventListener('scroll', counted, { capture: true });
    return counted.blankMs;
  });
  await client.detach();
  return blankMs / SWIPE_SECONDS / 10;
}

async function measureSwipes(sandbox: Sandbox, list: Locator): Promise<Blank[]> {
  const swipes: Blank[] = [];
  for (const pointsPerSecond of SWIPE_SPEEDS) {
    const percent = await swipe(list, pointsPerSecond);
    await sportsbookOf(sandbox).floodPrices(480);
    const percentUnderLoad = await swipe(list, pointsPerSecond);
    await sportsbookOf(sandbox).floodPrices(0);
    swipes.push({ pointsPerSecond, percent, percentUnderLoad });
  }
  return swipes;
}

/** Runs in the page. The time of the release is the browser's own, so waiting for a busy page counts. */
function watchPress(button: Element) {
  const ms = new Promise<number>((resolve) =>
    button.addEventListener('pointerup', async ({ timeStamp }) => {
      do await new Promise(requestAnimationFrame);
      while (button.getAttribute('aria-pressed') !== 'true');
      // A task queued in a frame runs when that frame is painted.
      setTimeout(() => resolve(performance.now() - timeStamp));
    }),
  );
  return { ms };
}

async function measurePresses(page: Page, eventIds: string[]): Promise<Lists['pressMs']> {
  await page.waitForTimeout(2000);
  const times: number[] = [];
  for (const eventId of eventIds.slice(0, PRESSES)) {
    // The last one is in the list of events: a banner above it may show the same price, and both would be marked.
    const price = page.locator(`${LIST} [data-event="${eventId}"][data-outcome$=home]`).last();
    const press = await price.evaluateHandle(watchPress);
    await price.click();
    times.push(await press.evaluate(({ ms }) => ms));
    await page.waitForTimeout(500);
  }
  return { first: times[0] ?? Number.NaN, median: median(times), slowest: Math.max(...times) };
}

export async function measureLists(browser: Browser, webFolder: string): Promise<Lists> {
  // Its own, since the other benchmarks must not meet the added events.
  const sandbox = await startSandbox({ webFolder });
  const [short, long] = [await addCompetition(sandbox, 50), await addCompetition(sandbox, 500)];
  const timeOf = async (competition: Destination) => {
    const { page, ms } = await open(browser, sandbox, competition);
    await page.close();
    return ms;
  };
  const rounds: [number, number][] = [];
  for (let round = 0; round < ROUNDS; round += 1) rounds.push([await timeOf(short), await timeOf(long)]);

  const pressed = await open(browser, sandbox, long);
  const pressMs = await measurePresses(pressed.page, long.eventIds);
  await pressed.page.close();

  const { page } = await open(browser, sandbox, long);
  const list = page.locator(LIST).filter({ has: page.locator('[data-event^="9"]') });
  const paths = await list
    .locator('[data-outcome]')
    .evaluateAll((buttons) => buttons.map(({ dataset }) => `${dataset.event}/${dataset.market}/${dataset.outcome}`));
  const events = await measureScrolling(sandbox, list);
  const swipes = await measureSwipes(sandbox, list);
  await page.close();

  const shown = '[data-testid=plain-list]';
  const plain = await open(browser, sandbox, { address: `/dev/bench-list?paths=${paths.join()}`, shown });
  const plainList = await measureScrolling(sandbox, plain.page.locator(shown));
  await plain.page.close();
  await sandbox.close();
  return {
    open50Ms: median(rounds.map(([ms]) => ms)),
    open500Ms: median(rounds.map(([, ms]) => ms)),
    events,
    plainList,
    swipes,
    pressMs,
  };
}
