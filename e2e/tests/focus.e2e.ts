import type { Page } from '@playwright/test';
import { pressPrice, stakeField } from '../support/betslip';
import { seen } from '../support/player';
import { EVENTS, linesOf, priceButtonId } from '../support/sportsbook';
import { desktop, expect, phone, testWith } from '../support/test';

/** What Tab reaches in one round, each with whether a player could see it. */
async function tabRound(page: Page) {
  const reached = [];
  for (let press = 0; press < 30; press += 1) {
    await page.keyboard.press('Tab');
    reached.push(
      await page.evaluate(() => ({
        name: document.activeElement?.ariaLabel ?? document.activeElement?.textContent,
        isCovered: Boolean(document.activeElement?.closest('[aria-hidden="true"]')),
        isInDialog: Boolean(document.activeElement?.closest('[role="dialog"]')),
      })),
    );
  }
  return reached;
}

testWith({ address: '/' })('Tab does not reach the page of a tab that was left', async ({ page }) => {
  await expect(page.getByTestId('home-screen')).toBeVisible();
  await page.getByTestId('tab-rewards').click();
  await expect(page).toHaveURL(/promos/);
  // One control that is there whatever the home page holds.
  await page.evaluate(() => {
    const heading = document.querySelector('[aria-hidden="true"] [role="heading"]');
    heading!.after(Object.assign(document.createElement('button'), { textContent: 'Covered' }));
  });
  expect((await tabRound(page)).filter(({ isCovered }) => isCovered)).toEqual([]);
});

for (const [name, window] of Object.entries({ phone, desktop })) {
  testWith({ window, address: '/' })(
    `on a ${name} the focus stays in a sheet whose content changes, and returns to its opener`,
    async ({ page }) => {
      const opener = seen(page, 'button', /settings/i);
      const sheet = page.getByRole('dialog', { name: 'Settings' });
      await opener.press('Enter');
      await sheet.getByRole('button', { name: /Odds Format/ }).press('Enter');
      await expect(sheet).toBeFocused();
      expect((await tabRound(page)).filter(({ isInDialog }) => !isInDialog)).toEqual([]);
      await page.keyboard.press('Escape');
      await expect(sheet).toHaveCount(0);
      await expect(opener).toBeFocused();
    },
  );
}

testWith({ window: desktop, address: '/' })(
  'Escape closes one dialog at a time, also from inside a text box',
  async ({ page }) => {
    const opener = seen(page, 'button', 'Log In');
    const email = page.getByLabel('Email Address');
    await opener.press('Enter');
    await page.getByText('Need help logging in?').click();
    const help = page.getByRole('dialog', { name: 'Need help?' });
    await expect(help).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(help).toHaveCount(0);
    await email.press('Escape');
    await expect(email).toHaveCount(0);
    await expect(opener).toBeFocused();
  },
);

testWith({ window: desktop, address: '/inplay' })(
  'from a chosen price the next stop of Tab leads to its stake, and the one after it to the next price',
  async ({ page }) => {
    const { away } = linesOf(EVENTS.liveBasketball).moneyline;
    const way = page.getByRole('button', { name: 'Go to Betslip' });
    const price = page.getByTestId(priceButtonId(away)).locator('visible=true').first();
    await pressPrice(page, away);
    await expect(stakeField(page, /./)).toBeVisible();
    await price.press('Tab');
    await expect(way).toBeFocused();
    await way.press('Shift+Tab');
    await expect(price).toBeFocused();
    await price.press('Tab');
    await way.press('Tab');
    await expect(way).toHaveCount(0);
    await expect(page.locator('button[data-outcome]:focus')).toHaveCount(1);
    await expect(price).not.toBeFocused();

    await price.press('Tab');
    await way.press('Enter');
    await expect(stakeField(page, /./)).toBeFocused();
  },
);
