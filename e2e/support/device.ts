import type { Page } from '@playwright/test';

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
      document.dispatchEvent(new Event('visibilitychange'));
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
