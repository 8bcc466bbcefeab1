import { expect, type Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { seen } from './player';
import { priceButtonId } from './sportsbook';

/** Not the same match's price on a page that lies under this one. */
const price = (page: Page, selectionId: string) =>
  page
    .locator(`[data-testid="${priceButtonId(selectionId)}"]:not([inert] *)`)
    .locator('visible=true')
    .first();

/** Presses a selection's price: once puts it on the slip, once more takes it off. */
export const pressPrice = (page: Page, selectionId: string) => price(page, selectionId).click();

/** The slip on a phone: the bar above the tab bar, which a first selection opens as the quick bet. */
export const betslipBar = (page: Page) => page.getByTestId('betslip-bar').locator('visible=true');

/** For tests of the page below: puts the quick bet away as soon as it covers what the test presses. */
export const keepQuickBetAway = (page: Page) =>
  page.addLocatorHandler(page.getByRole('button', { name: 'Close quick bet' }), (close) => close.click());

/** Opens all of the slip, from the bar or from the open quick bet. The desktop shows it at all times. */
export async function openFullBetslip(page: Page): Promise<void> {
  const link = seen(page, 'button', 'Full Betslip');
  if (await link.isVisible()) await link.click();
  else await betslipBar(page).click();
  await expect(page.getByTestId('betslip-tabs').locator('visible=true')).toBeVisible();
}

/** Several selections become a parlay once they are priced, whatever was chosen before. */
export async function chooseStraights(page: Page): Promise<void> {
  await expect(seen(page, 'menuitem', 'Parlays')).toHaveAttribute('aria-current');
  await seen(page, 'menuitem', 'Straights').click();
}

/** A bet's amount: `betName` is what its card calls it, as in "Ravens -3.5". */
export const stakeField = (page: Page, betName: string | RegExp, field: 'Wager' | 'To Win' = 'Wager') => {
  const name = betName instanceof RegExp ? new RegExp(`^${field}, .*${betName.source}`) : `${field}, ${betName}`;
  return page.getByRole('textbox', { name }).locator('visible=true').first();
};

/** Presses the numpad's keys: "12.5". The field has to be the active one, as the quick bet's is. */
export async function pressKeys(page: Page, amount: string): Promise<void> {
  for (const key of amount) await seen(page, 'button', key === '.' ? 'Decimal point' : key).click();
}

export const placeBetButton = (page: Page) => page.getByTestId('place-bet').locator('visible=true');

/** Before it is pressed by a key: for a moment after it came up it takes no press. A click waits for that by itself. */
export const awaitPlaceBet = (page: Page) => placeBetButton(page).click({ trial: true });

export const receipt = (page: Page) => page.getByTestId('bet-receipt').locator('visible=true');

/** Places what the slip shows, and waits for its receipt. */
export async function placeBet(page: Page) {
  await expect(placeBetButton(page)).toBeEnabled();
  await placeBetButton(page).click();
  await expect(receipt(page)).toBeVisible();
  return receipt(page);
}

/** A placed bet's card under "My Bets". */
export const betCard = (page: Page, betId: string) =>
  page.locator(`[data-list-item="${betId}"]`).locator('visible=true');

/** Sells a bet back at the value that its card shows, in cents. */
export async function cashOut(page: Page, betId: string): Promise<number> {
  await betCard(page, betId)
    .getByRole('button', { name: /^Cash Out \$/ })
    .click();
  const confirm = betCard(page, betId).getByRole('button', { name: /^Confirm \$/ });
  const value = Math.round(Number(/[\d.]+/.exec((await confirm.textContent())!)![0]) * 100);
  await confirm.click();
  return value;
}

/** What the app has sent to have bets placed, the bodies parsed. */
export const placements = ({ operator }: Sandbox) =>
  operator.requests
    .list('/sb/v2/bets')
    .filter(({ method, path }) => method === 'POST' && path.endsWith('/v2/bets'))
    .map(({ body, headers }) => ({ headers, ...(JSON.parse(body) as { bets: Record<string, unknown>[] }) }));
