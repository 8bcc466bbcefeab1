/*
 * Measures the betslip on a throttled phone: how far its drawer trails a finger, and how long a
 * numpad key takes to show its digit. One page serves for both, and the order matters. The drawer
 * is dragged while the slip holds one selection; then the others are added and the full slip is
 * opened. Prices are flooded only around the key presses, so the drag is timed without that load.
 */
import type { Browser, Page } from '@playwright/test';
import { openFullBetslip, pressPrice } from '../e2e/support/betslip';
import { linesOf, sportsbookOf } from '../e2e/support/sportsbook';
import type { Sandbox } from '../sandbox/server';
import { measureDrag, openSlowPhone, type Motion } from './measureSheets';

export interface Slip {
  /** From a key of the numpad to the frame that shows its digit, with a full slip under 480 prices a second. */
  keyMs: { median: number; slowest: number };
  drawer: Motion;
  box: Motion;
}

const SELECTIONS = 20;
/**
 * 21 presses in three rounds; after indexes 6, 13 and 20 seven deletes empty the field, and their
 * times are dropped.
 */
const KEYS = '1234567'.repeat(3);

/** Runs in the page. */
async function timeKey(label: string): Promise<number> {
  // Relies on the focus that `measureKeys` gave a wager field by clicking it.
  const field = document.querySelector<HTMLInputElement>('[data-testid=full-betslip] input:focus');
  const key = [...document.querySelectorAll<HTMLElement>('[data-testid=betslip-numpad] [role=button]')].find(
    (each) => each.getAttribute('aria-label') === label,
  );
  if (!field || !key) throw new Error(`Neither field nor key "${label}" is there`);
  const before = field.value;
  const since = performance.now();
  key.click();
  // Waits at least one frame, even if the value changes at once.
  do await new Promise(requestAnimationFrame);
  while (field.value === before && performance.now() - since < 5000);
  // After five seconds without a change this returns about 5000 instead of throwing, so a dead key
  // shows up in `slowest`.
  return performance.now() - since;
}

async function measureKeys(page: Page): Promise<Slip['keyMs']> {
  await page
    .getByTestId('full-betslip')
    .getByRole('textbox', { name: /^Wager/ })
    .nth(1)
    .click();
  await page.getByTestId('betslip-numpad').waitFor();
  const times: number[] = [];
  for (const [index, key] of [...KEYS].entries()) {
    times.push(await page.evaluate(timeKey, key));
    // Seven digits are the most that a stake takes.
    if (index % 7 === 6) for (let digit = 0; digit < 7; digit += 1) await page.evaluate(timeKey, 'Delete');
  }
  const sorted = times.toSorted((a, b) => a - b);
  // With 21 times the median is index 10.
  return { median: sorted[Math.floor(sorted.length / 2)]!, slowest: sorted.at(-1)! };
}

/** The betslip on a slow phone. */
export async function measureSlip(browser: Browser, sandbox: Sandbox): Promise<Slip> {
  const { page, box } = await openSlowPhone(browser);

  const sportsbook = sportsbookOf(sandbox);
  const { sportId, competitionId, eventIds } = sportsbook.addCompetition(SELECTIONS);
  await page.goto(`${sandbox.origin}/sport/${sportId}?competitionId=${competitionId}`);
  const [first, ...others] = eventIds.map((id) => linesOf(id).moneyline.home);
  await pressPrice(page, first!);
  await page.getByRole('button', { name: 'Close quick bet' }).waitFor();
  const drawer = await measureDrag(page, 'betslip-drawer');

  for (const selectionId of others) await pressPrice(page, selectionId);
  await openFullBetslip(page);
  await page.getByRole('menuitem', { name: 'Straights' }).click();
  await sportsbook.floodPrices(480);
  const keyMs = await measureKeys(page);
  await sportsbook.floodPrices(0);
  await page.context().close();
  return { keyMs, drawer, box };
}
