import { type Browser, expect, type Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server';

export interface Held {
  /** Topics that the push service sends to the app. */
  subscriptions: number;
  memoryMb: number;
  /** Also those that have left the document and are still held. */
  nodes: number;
  listeners: number;
}

const PRICE = '[data-testid^=MarketButton_]:visible';

async function heldBy(page: Page, sandbox: Sandbox): Promise<Held> {
  await page.waitForTimeout(3000);
  const client = await page.context().newCDPSession(page);
  // The first run leaves what only the browser's own objects held.
  for (let run = 0; run < 3; run += 1) await client.send('HeapProfiler.collectGarbage');
  const { usedSize } = await client.send('Runtime.getHeapUsage');
  const { nodes, jsEventListeners } = await client.send('Memory.getDOMCounters');
  const sessions = (await (await fetch(`${sandbox.origin}/sandbox/push/sessions`)).json()) as {
    selections: string[];
  }[];
  return {
    subscriptions: sessions.flatMap(({ selections }) => selections).length,
    memoryMb: usedSize / 1024 / 1024,
    nodes,
    listeners: jsEventListeners,
  };
}

/** From the home page to a league's list, on to one of its events, and back, by pressing as a player does. */
async function visit(page: Page): Promise<void> {
  const pricesOf = (screen: string) => page.getByTestId(screen).locator(PRICE).first().waitFor();
  await page.getByRole('menubar', { name: 'Quick links' }).getByRole('menuitem', { name: 'CBL' }).click();
  await pricesOf('competition-list');
  await page.locator('[data-list-item^=ef-] [role=link]').first().click();
  await pricesOf('event-screen');
  await page.goBack();
  await pricesOf('competition-list');
  await page.goBack();
  await pricesOf('home-screen');
}

/** What the app holds on its home page after two visits to other pages, and after twenty. */
export async function measureVisits(browser: Browser, sandbox: Sandbox) {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation', 'notifications'],
  });
  await page.goto(sandbox.origin);
  await expect(page.getByTestId('home-screen').locator(PRICE).first()).toBeVisible({ timeout: 60_000 });
  const heldAfter = async (visits: number) => {
    for (let count = 0; count < visits; count += 1) await visit(page);
    return heldBy(page, sandbox);
  };
  const afterTwo = await heldAfter(2);
  const afterTwenty = await heldAfter(18);
  await page.close();
  return { afterTwo, afterTwenty };
}
