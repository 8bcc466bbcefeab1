/*
 * Presses price cells in the component gallery and checks two things: whether the price becomes
 * chosen, read from `aria-pressed`, and whether the row behind it counted a press.
 */
import { gallery } from '../support/routes';
import { expect, test } from '../support/test';

test('a price is chosen by pointer and by keyboard, and the row behind it never hears of it', async ({
  page,
  open,
}) => {
  await open(gallery('MarketButton', 'lines'));
  const price = page.getByRole('button', { name: 'over 47.5, odds at -110' });
  await price.click();
  await expect(price).toHaveAttribute('aria-pressed', 'true');
  // The click has left the focus on the price, so the keys go to it.
  await page.keyboard.press('Space');
  await expect(price).toHaveAttribute('aria-pressed', 'false');
  await page.keyboard.press('Enter');
  await expect(price).toHaveAttribute('aria-pressed', 'true');
  await expect(page.getByText('Presses on the row: 0')).toBeVisible();
});

test('a closed, a loading and an empty cell swallow a click', async ({ page, open }) => {
  await open(gallery('MarketButton', 'not open'));
  // Playwright would wait for a disabled cell to become enabled; `force` skips that wait.
  for (const cell of [0, 1, 2]) await page.getByTestId(`cell-${cell}`).click({ force: true });
  await expect(page.getByTestId('cell-0')).toHaveAttribute('aria-disabled', 'true');
  await expect(page.getByRole('button', { pressed: true })).toHaveCount(0);
  // Proves that the counter works, and that the three clicks before left it at 0.
  await page.getByText('Presses on the row: 0').click();
  await expect(page.getByText('Presses on the row: 1')).toBeVisible();
});
