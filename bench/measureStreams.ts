import type { Browser, Page } from '@playwright/test';

export interface Streams {
  /** Of a screen with 300 prices that do not move. */
  framesAtRest: number;
  /** Of the same screen while 480 messages a second arrive. */
  framesUnderLoad: number;
  memoryMbAfter10000: number;
  memoryMbAfter100000: number;
}

interface Report {
  seconds: number;
  framesPerSecond: number;
  delivered: number;
}

const SETTLING_SECONDS = 3;
const MEASURED_SECONDS = 5;

/** A player who has answered the first start's questions. */
const openPage = (browser: Browser) =>
  browser.newPage({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation', 'notifications'],
    geolocation: { latitude: 32.3, longitude: -90.2 },
  });

async function reportWhen(page: Page, isDue: (report: Report) => boolean): Promise<Report> {
  for (;;) {
    const text = await page.getByTestId('bench-report').innerText();
    const report = text.startsWith('{') ? (JSON.parse(text) as Report) : undefined;
    if (report && isDue(report)) return report;
    await page.waitForTimeout(200);
  }
}

async function framesPerSecond(browser: Browser, address: string): Promise<number> {
  const page = await openPage(browser);
  await page.goto(address);
  let frames = 0;
  for (let second = 1; second <= MEASURED_SECONDS; second += 1) {
    frames += (await reportWhen(page, ({ seconds }) => seconds >= SETTLING_SECONDS + second)).framesPerSecond;
  }
  await page.close();
  return frames / MEASURED_SECONDS;
}

/** Frames follow one another at once here: paced by a screen, 100,000 messages would take minutes. */
function hurryFrames(): void {
  const channel = new MessageChannel();
  const waiting: FrameRequestCallback[] = [];
  channel.port1.onmessage = () => waiting.shift()?.(performance.now());
  window.requestAnimationFrame = (callback) => {
    channel.port2.postMessage(0);
    return waiting.push(callback);
  };
}

async function memoryAfter(browser: Browser, address: string, messages: number): Promise<number> {
  const page = await openPage(browser);
  await page.addInitScript(hurryFrames);
  await page.goto(`${address}?rate=10000&most=${messages}`);
  await reportWhen(page, ({ delivered }) => delivered >= messages);
  const client = await page.context().newCDPSession(page);
  await client.send('HeapProfiler.collectGarbage');
  const { usedSize } = await client.send('Runtime.getHeapUsage');
  await page.close();
  return usedSize / 1024 / 1024;
}

/** What a screen full of moving prices costs. Takes about a minute. */
export async function measureStreams(browser: Browser, origin: string): Promise<Streams> {
  const address = `${origin}/dev/bench-streams`;
  return {
    framesAtRest: await framesPerSecond(browser, `${address}?rate=0`),
    framesUnderLoad: await framesPerSecond(browser, address),
    memoryMbAfter10000: await memoryAfter(browser, address, 10_000),
    memoryMbAfter100000: await memoryAfter(browser, address, 100_000),
  };
}
