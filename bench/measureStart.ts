import type { Browser, CDPSession } from '@playwright/test';

export interface Start {
  /** From opening the address to the first usable screen. */
  openedMs: number;
  /** The same without the waiting that is meant to be. */
  usableMs: number;
  /** Everything that the first visit fetched, as it travelled: compressed, with headers. */
  transferredKb: number;
  scriptKb: number;
  memoryMb: number;
}

interface Target {
  address: string;
  /** Selectors of what the first usable screen shows. */
  usable: string[];
  /** Waiting that is meant to be, such as the splash's second. */
  intendedMs: number;
}

async function scriptSize(client: CDPSession, scripts: Set<string>): Promise<() => number> {
  let bytes = 0;
  await client.send('Network.enable');
  client.on('Network.responseReceived', ({ requestId, type }) => type === 'Script' && scripts.add(requestId));
  client.on('Network.dataReceived', ({ requestId, dataLength }) => {
    if (scripts.has(requestId)) bytes += dataLength;
  });
  return () => bytes / 1024;
}

/**
 * The page looks at each of its frames and keeps its own time. Asked from outside it would be
 * looked at every half second only, which is more than the difference that is being measured.
 */
const watchFor = (selectors: string[]) => `
  globalThis.usableAt = new Promise((resolve) => {
    const isShown = (selector) => document.querySelector(selector)?.checkVisibility();
    const look = () => (${JSON.stringify(selectors)}.every(isShown) ? resolve(performance.now()) : requestAnimationFrame(look));
    look();
    setTimeout(() => resolve(null), 30000);
  });
`;

/** Opens the address on a slow phone with an empty cache. */
export async function measureStart(browser: Browser, { address, usable, intendedMs }: Target): Promise<Start> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation', 'notifications'],
    geolocation: { latitude: 32.3, longitude: -90.2 },
  });
  const page = await context.newPage();
  const client = await context.newCDPSession(page);
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const scriptKb = await scriptSize(client, new Set());
  let transferredBytes = 0;
  client.on('Network.loadingFinished', ({ encodedDataLength }) => (transferredBytes += encodedDataLength));
  await page.addInitScript(watchFor(usable));
  await page.goto(address);
  const usableAt = await page.evaluate<number | null>('usableAt');
  if (usableAt === null) throw new Error(`${address} never showed ${usable.join(' and ')}.`);
  await page.waitForTimeout(1000);
  await client.send('HeapProfiler.collectGarbage');
  const { usedSize } = await client.send('Runtime.getHeapUsage');
  await context.close();
  return {
    openedMs: usableAt,
    transferredKb: transferredBytes / 1024,
    usableMs: usableAt - intendedMs,
    scriptKb: scriptKb(),
    memoryMb: usedSize / 1024 / 1024,
  };
}
