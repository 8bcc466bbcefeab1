import { type Browser, type CDPSession, expect, type Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server';

export interface Held {
  /** Topics that the push service sends to the app. */
  subscriptions: number;
  memoryMb: number;
  /** The part of it that grows for a while in any app: the browser compiles code the better the more it runs. */
  codeMb: number;
  /** Also those that have left the document and are still held. */
  nodes: number;
  listeners: number;
}

const PRICE = '[data-testid^=MarketButton_]:visible';

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  /** The fields of all nodes, one after the other. */
  nodes: number[];
}

async function codeMbOf(client: CDPSession): Promise<number> {
  const chunks: string[] = [];
  client.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await client.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  const { snapshot, nodes } = JSON.parse(chunks.join('')) as HeapSnapshot;
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size, code] = [fields.indexOf('type'), fields.indexOf('self_size'), types[0].indexOf('code')];
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length) if (nodes[at + type] === code) bytes += nodes[at + size]!;
  return bytes / 1024 / 1024;
}

export async function heldBy(page: Page, sandbox: Sandbox): Promise<Held> {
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
    codeMb: await codeMbOf(client),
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
