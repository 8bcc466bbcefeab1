import type { Browser } from '@playwright/test';
import { submitLogin, VERA } from '../e2e/support/player';
import { steer } from '../e2e/support/steer';
import { startSandbox } from '../sandbox/server';

/** Runs in the page: from the press on the tab to the frame after the one that shows the first settled bet. */
async function timeToFirstBet(tab: Element): Promise<number> {
  const since = performance.now();
  (tab as HTMLElement).click();
  do await new Promise(requestAnimationFrame);
  while (!document.querySelector('[data-testid=bets-list] [data-list-item]'));
  await new Promise(requestAnimationFrame);
  return performance.now() - since;
}

/** Gives the function that times how a player with so many settled bets opens their list on a slow phone. */
export async function settledBetsTimer(browser: Browser, webFolder: string, settled: number) {
  // Its own, since the same player has another past in each.
  const sandbox = await startSandbox({ webFolder });
  await steer(sandbox, 'POST', 'bets/history', { username: VERA, settled });
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation', 'notifications'],
  });
  await page.goto(`${sandbox.origin}/my-bets`);
  await page.getByRole('button', { name: 'Log In' }).first().click();
  await submitLogin(page);
  await page.getByText('No Available Bets').waitFor();
  const client = await page.context().newCDPSession(page);
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return {
    async time(): Promise<number> {
      const ms = await page.getByTestId('bets-tab-settled').evaluate(timeToFirstBet);
      await page.getByTestId('bets-tab-open').click();
      await page.getByText('No Available Bets').waitFor();
      return ms;
    },
    async close() {
      await page.close();
      await sandbox.close();
    },
  };
}
