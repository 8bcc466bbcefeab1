/*
 * Checks that the casino's pages follow what changes on the floor: jackpot amounts and the seats
 * and opening of a live table. Each test sets the sandbox's state through steer, remembers a state
 * for the device and then opens a page. Where something changes later, the test steers again and
 * moves time forward with advance, without loading the page anew.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { rememberState } from '../support/device';
import { heading, seen } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const casinoTest = testWith({ page: { edition: 'varantis-sportsbook' }, movesTime: true });
const MINUTE = 60_000;

/**
 * Counts the requests the sandbox has listed for a path so far.
 */
const asked = ({ operator }: Sandbox, path: string) => operator.requests.list(path).length;
/** In dollars. */
async function amountOf(page: Page, jackpotId: string): Promise<number> {
  const text = await page
    .getByTestId(`jackpot-tray-${jackpotId}`)
    .getByTestId('jackpot-ticker')
    .getAttribute('aria-label');
  // "$1,198,000.50" becomes 1198000.5. A missing label becomes NaN, which fails every comparison,
  // so a poll simply asks again.
  return Number(text?.replace(/[$,]/g, ''));
}

casinoTest(
  'jackpots climb towards what the casino told, fall when they are won, and show with all their games',
  async ({ page, sandbox, open, advance }) => {
    // 120,000,000 cents are $1,200,000, the ceiling that the amount on the page may reach but not
    // pass.
    await steer(sandbox, 'PUT', 'jackpots/reef-royal', { cents: 120_000_000 });
    await rememberState(page, 'nj');
    await open('/casino');
    // Time that passed during the start would count for its checks too, which then take the device for offline.
    await expect(page.getByTestId('jackpot-tray-reef-royal')).toBeAttached();
    await advance(2000);
    await expect.poll(() => amountOf(page, 'reef-royal')).toBeGreaterThan(1_198_000);
    const first = await amountOf(page, 'reef-royal');
    // One minute in all, in four steps of 15 seconds.
    for (let step = 0; step < 4; step += 1) await advance(15_000);
    await expect.poll(() => amountOf(page, 'reef-royal')).toBeGreaterThan(first);
    expect(await amountOf(page, 'reef-royal')).toBeLessThanOrEqual(1_200_000);
    // It climbs by itself: the casino is only asked for what comes onto the page.
    expect(asked(sandbox, '/casino/jackpots')).toBeLessThan(4);

    await steer(sandbox, 'POST', 'jackpots/reef-royal/win', {});
    // After the win the page has to come down from nearly $1,200,000 to below $1,001,000, and time
    // alone brings it there, with no reload.
    await advance(15 * MINUTE);
    await expect.poll(() => amountOf(page, 'reef-royal')).toBeLessThan(1_001_000);

    await page.getByTestId('view-all-jackpots').click();
    await expect(heading(page, 'Reef Royal')).toBeVisible();
    await expect(
      page.getByTestId('casino-jackpots-tray').getByRole('button', { name: 'Comet Commander' }),
    ).toBeVisible();
  },
);

casinoTest('a live table fills and closes on the page that shows it', async ({ page, sandbox, open, advance }) => {
  // Three of the table's seven seats are taken, which leaves the four that the page announces.
  await steer(sandbox, 'PUT', 'live-tables/301', { taken: [0, 1, 2] });
  await rememberState(page, 'nj');
  await open('/casino/category/live-dealer');
  await expect(seen(page, 'img', '4 of 7 seats available')).toBeVisible();
  await steer(sandbox, 'PUT', 'live-tables/301', { taken: [0, 1, 2, 3, 4, 5, 6] });
  // The open page has to pick up the change within these 21 seconds.
  await advance(21_000);
  await expect(seen(page, 'img', '0 of 7 seats available')).toBeVisible();
  await steer(sandbox, 'PUT', 'live-tables/301', { isOpen: false });
  await advance(21_000);
  await expect(seen(page, 'img', 'Table is closed')).toBeVisible();
});

casinoTest('a live table’s own page tells its seats, hours and limits', async ({ page, sandbox, open }) => {
  await steer(sandbox, 'PUT', 'live-tables/301', { taken: [0, 1, 2] });
  await rememberState(page, 'nj');
  await open('/casino/info/301');
  const info = page.getByTestId('game-info');
  await expect(info.getByRole('img', { name: '4 of 7 seats available' })).toBeVisible();
  await expect(info.getByText('$5 – $2500')).toBeVisible();
  // Exact, because "Open" could otherwise match inside a longer text.
  await expect(info.getByText('Open', { exact: true })).toBeVisible();
});
