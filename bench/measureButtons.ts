import type { Browser, Page } from '@playwright/test';

export interface Buttons {
  /** Mounting 300 buttons of the kit. */
  buttonsMs: number;
  /** Mounting 300 plain pressables with the same text. */
  pressablesMs: number;
  /** From choosing the other theme to 300 buttons drawn in it. */
  themeMs: number;
  /** How many of their elements a change of theme replaced: none, when it only repaints. */
  replacedByTheme: number;
}

const WARM_UP = 3;
const ROUNDS = 15;

const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;

async function openBench(browser: Browser, origin: string): Promise<Page> {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    // Else the first start's questions lie over the page.
    permissions: ['geolocation', 'notifications'],
    geolocation: { latitude: 32.3, longitude: -90.2 },
  });
  await page.goto(`${origin}/dev/bench-buttons`);
  return page;
}

async function mount(page: Page, kind: string): Promise<number> {
  await page.getByRole('button', { name: 'none', exact: true }).click();
  await page.getByText('empty', { exact: true }).waitFor();
  await page.getByRole('button', { name: kind, exact: true }).click();
  const report = page.getByTestId('bench-report').filter({ hasText: /^\d/ });
  return Number(await report.innerText());
}

/** Runs in the page: a frame after the one in which the new theme is drawn has begun. */
async function switchTheme(toggle: Element): Promise<{ ms: number; replaced: number }> {
  const before = [...document.querySelectorAll('.vui__typography')];
  const since = performance.now();
  (toggle as HTMLElement).click();
  await new Promise((resolve) => {
    requestAnimationFrame(() => requestAnimationFrame(resolve));
  });
  const ms = performance.now() - since;
  return { ms, replaced: before.filter((element) => !element.isConnected).length };
}

/** What the kit's button costs beside the least that could stand in its place. Takes a few seconds. */
export async function measureButtons(browser: Browser, origin: string): Promise<Buttons> {
  const page = await openBench(browser, origin);
  const buttons: number[] = [];
  const pressables: number[] = [];
  // Turn about, so that whatever else the machine does meets both alike.
  for (let round = 0; round < WARM_UP + ROUNDS; round += 1) {
    pressables.push(await mount(page, 'pressables'));
    buttons.push(await mount(page, 'buttons'));
  }
  const switches: { ms: number; replaced: number }[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    switches.push(await page.getByRole('button', { name: 'theme', exact: true }).evaluate(switchTheme));
  }
  await page.close();
  return {
    buttonsMs: median(buttons.slice(WARM_UP)),
    pressablesMs: median(pressables.slice(WARM_UP)),
    themeMs: median(switches.map(({ ms }) => ms)),
    replacedByTheme: Math.max(...switches.map(({ replaced }) => replaced)),
  };
}

export interface Prices {
  /** Mounting 300 market buttons, each following a live price and the betslip. */
  pricesMs: number;
  pressablesMs: number;
  /** How many of them drew again for one pushed price. Its selection has two. */
  redrawnByPush: number;
  /** How many changed their place or size with it. */
  movedByPush: number;
}

export async function measurePrices(browser: Browser, origin: string): Promise<Prices> {
  const page = await openBench(browser, origin);
  const prices: number[] = [];
  const pressables: number[] = [];
  for (let round = 0; round < WARM_UP + ROUNDS; round += 1) {
    pressables.push(await mount(page, 'pressables'));
    prices.push(await mount(page, 'prices'));
  }
  const boxes = () =>
    page.locator('[aria-pressed]').evaluateAll((all) => all.map((one) => JSON.stringify(one.getBoundingClientRect())));
  const before = await boxes();
  await page.getByRole('button', { name: 'push', exact: true }).click();
  const redrawnByPush = Number(await page.getByTestId('bench-redrawn').filter({ hasText: /^\d/ }).innerText());
  const after = await boxes();
  await page.close();
  return {
    pricesMs: median(prices.slice(WARM_UP)),
    pressablesMs: median(pressables.slice(WARM_UP)),
    redrawnByPush,
    movedByPush: after.filter((box, index) => box !== before[index]).length,
  };
}
