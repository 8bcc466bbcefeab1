/*
 * Opens the app at its root, checks that the start was reported, then follows four tabs to their
 * addresses and headings. Rewards comes last, and the reload at the end relies on that.
 */
import { told } from '../support/steer';
import { expect, testWith } from '../support/test';

testWith({ address: '/' })(
  'the app opens on its home page and every tab leads to its page',
  async ({ page, sandbox }) => {
    await expect(page.getByRole('heading', { name: 'Home' })).toBeVisible();
    // How long the start took is reported once.
    expect(await told(sandbox, 'monitoring', 'startup.ttfd')).toMatchObject([
      { 'event_properties.screen': 'home.cold' },
    ]);
    for (const [tab, address, title] of [
      ['live', '/inplay', 'LIVE'],
      ['all-sports', '/all-sports', 'ALL SPORTS'],
      ['bets', '/my-bets', 'MY BETS'],
      ['rewards', '/promos', 'PROMOTIONS'],
    ] as const) {
      await page.getByTestId(`tab-${tab}`).click();
      await page.waitForURL(`**${address}`);
      // Headings of tabs opened earlier may still be in the document, so only a visible one
      // counts.
      await expect(page.getByRole('heading', { name: title, exact: true }).locator('visible=true')).toBeVisible();
    }
    // A reload keeps the place.
    await page.reload();
    await expect(page.getByRole('heading', { name: 'PROMOTIONS', exact: true }).locator('visible=true')).toBeVisible();
  },
);
