import type { Browser } from '@playwright/test';
import type { Sandbox } from '../sandbox/server';

export interface Keystrokes {
  /** From the key going down to the frame that shows its letter. */
  medianMs: number;
  /** The 95th percentile. */
  slowMs: number;
}

const WORDS = ['basketball', 'football', 'baseball', 'total', 'hockey', 'soccer', 'spread', 'points'];
/** Just over the pause after which a search starts, so that hits are being drawn when the next key comes. */
const KEY_GAPS_MS = [300, 350, 420, 500];

/** An event's time stamp is when the browser got the key, so the wait for a busy page counts. */
const timeKeystrokes = `
  globalThis.keystrokes = [];
  addEventListener('keydown', ({ timeStamp }) => {
    requestAnimationFrame(() => setTimeout(() => keystrokes.push(performance.now() - timeStamp)));
  }, true);`;

async function typeWords(browser: Browser, origin: string): Promise<Keystrokes> {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation', 'notifications'],
    geolocation: { latitude: 32.3, longitude: -90.2 },
  });
  await page.goto(`${origin}/search`);
  const field = page.getByTestId('search-input');
  await field.click();
  // What the app loads when it is idle would be timed too.
  await page.waitForTimeout(3000);
  const client = await page.context().newCDPSession(page);
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.evaluate(timeKeystrokes);
  for (const word of WORDS) {
    await field.fill('');
    for (const [index, letter] of [...word].entries()) {
      await page.keyboard.press(letter);
      await page.waitForTimeout(KEY_GAPS_MS[index % KEY_GAPS_MS.length]!);
    }
  }
  const times = (await page.evaluate<number[]>('keystrokes')).toSorted((a, b) => a - b);
  await page.close();
  const percentile = (share: number) => times[Math.floor(times.length * share)]!;
  return { medianMs: percentile(0.5), slowMs: percentile(0.95) };
}

/** The same slow typing twice: with a response for every letter, and with the requests held. */
export async function measureSearch(browser: Browser, { origin, operator }: Sandbox) {
  const withResults = await typeWords(browser, origin);
  const hold = operator.controls.add({ path: '/gw/search/', hold: true });
  const atRest = await typeWords(browser, origin);
  operator.controls.remove(hold);
  return { withResults, atRest };
}
