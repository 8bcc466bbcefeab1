/*
 * Types into a currency field of the gallery and checks that digits land at the caret while the
 * commas around it change.
 */
import { expect, testWith } from '../support/test';

const gallery = (component: string, row: string, props = {}) =>
  `/dev/gallery?component=${component}&theme=vrn-light&row=${row}&props=${encodeURIComponent(JSON.stringify(props))}`;

testWith({ address: gallery('TextField', 'as it comes', { type: 'currency-input', defaultValue: '123' }) })(
  'an amount keeps its caret while commas come and go',
  async ({ page }) => {
    const amount = page.getByRole('textbox');
    await amount.press('Home');
    await page.keyboard.type('9x8');
    // The letter is dropped, and 9 and 8 before 123 make 98,123.
    await expect(amount).toHaveValue('98,123');
    await page.keyboard.press('Backspace');
    await page.keyboard.press('Backspace');
    await page.keyboard.type('7');
    await expect(amount).toHaveValue('7,123');
  },
);
