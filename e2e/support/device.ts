import { expect, type Locator, type Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';

/** Call it before a page opens: the device remembers this jurisdiction from an earlier visit. */
export const rememberState = (page: Page, code: string) =>
  page.addInitScript((selected) => {
    if (window === top) localStorage.setItem('varantis\\jurisdiction_/selected', selected);
  }, code);

/** The player looks at another tab and comes back. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }
  });

/** Hands the app what only a phone gets: a link from the system, or a notification that was opened. */
export async function handOver(page: Page, hook: 'OPEN_LINK' | 'OPEN_NOTIFICATION', what: unknown) {
  const name = `__VARANTIS_${hook}__`;
  await page.waitForFunction((each) => each in globalThis, name);
  await page.evaluate(
    ([each, value]) => (globalThis as never as Record<string, (value: unknown) => void>)[each]!(value),
    [name, what] as const,
  );
}

/**
 * The page's time jumps ahead, and stands still there until `page.clock.resume()`. The clock can't go back,
 * so the jump has to be longer than a busy machine takes for it.
 */
export const stopTime = async (page: Page, jumpMs = 5000) =>
  page.clock.pauseAt(await page.evaluate((ms) => Date.now() + ms, jumpMs));

/** Waits for what soon goes away by itself. With the time stopped, a busy machine can't miss it. */
export const expectBriefly = (page: Page, what: Locator) =>
  expect.poll(() => page.clock.runFor(100).then(() => what.isVisible()), `${what} for a moment`).toBe(true);

/** The browser's clock goes on while the sandbox's is frozen: what lasts only a minute may arrive expired. */
export async function catchUp(page: Page, { operator }: Sandbox): Promise<void> {
  const { clock } = operator.world;
  clock.advance(Math.max(0, (await page.evaluate(() => Date.now())) - clock.now()));
}
