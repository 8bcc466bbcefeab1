import { expect, testWith } from '../support/test';
import { gallery } from '../support/routes';

testWith({ address: gallery('TextField', 'as it comes', { type: 'currency-input', defaultValue: '123' }) })(
  'an amount keeps its caret while commas come and go',
  async ({ page }) => {
    const amount = page.getByRole('textbox');
    await amount.press('Home');
    await page.keyboard.type('9x8');
    await expect(amount).toHaveValue('98,123');
    await page.keyboard.press('Backspace');
    await page.keyboard.press('Backspace');
    await page.keyboard.type('7');
    await expect(amount).toHaveValue('7,123');
  },
);

testWith({ address: gallery('Drawer', 'content that scrolls by itself') })(
  'a drawer whose content scrolls by itself opens at the height of that content',
  async ({ page }) => {
    await page.getByRole('button', { name: 'Open' }).click();
    await expect(page.getByText('Content of the drawer')).toBeInViewport({ ratio: 1 });
    await expect(page.getByRole('dialog').getByText('Footer')).toBeInViewport({ ratio: 1 });
    expect((await page.getByRole('dialog').boundingBox())?.height).toBeLessThan(250);
  },
);

for (const component of ['Overlay', 'Drawer']) {
  testWith({ address: gallery(component, 'as it comes') })(
    `${component} opened by keyboard has the focus without a ring around it, and gives it back`,
    async ({ page }) => {
      const opener = page.getByRole('button', { name: 'Open' });
      await opener.press('Enter');
      await expect(page.getByRole('dialog')).toBeFocused();
      await expect(page.getByRole('dialog')).toHaveCSS('outline-style', 'none');
      await page.keyboard.press('Escape');
      await expect(opener).toBeFocused();
    },
  );
}
