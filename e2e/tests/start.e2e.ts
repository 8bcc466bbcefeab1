import { testWith } from '../support/test';

testWith({ address: '/' })('the app opens on its home page and every tab leads to its page', async ({ page }) => {
  await page.getByRole('heading', { name: 'Home' }).waitFor();
  for (const [tab, address, title] of [
    ['live', '/inplay', 'Live'],
    ['all-sports', '/all-sports', 'All Sports'],
    ['bets', '/my-bets', 'My Bets'],
    ['rewards', '/promos', 'Rewards'],
  ] as const) {
    await page.getByTestId(`tab-${tab}`).click();
    await page.waitForURL(`**${address}`);
    await page.getByRole('heading', { name: title, exact: true }).locator('visible=true').waitFor();
  }
  // A reload keeps the place.
  await page.reload();
  await page.getByRole('heading', { name: 'Rewards', exact: true }).locator('visible=true').waitFor();
});
