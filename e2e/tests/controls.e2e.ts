/*
 * Checks controls by keyboard, by mouse and by their ARIA, first in the app's login page and then
 * on gallery addresses that show one component. The keyboard tests rest on tabTo, which walks the
 * focus forward from wherever the step before left it, so their steps depend on one another. The
 * tests of the hit area click at points measured from a control's right edge, and the last loop
 * hands each listed component to axe.
 */
import type { Locator, Page } from '@playwright/test';
import { seen, VERA } from '../support/player';
import { desktop, expect, test, testWith } from '../support/test';
import { gallery } from '../support/routes';

/** Presses Tab until the control has the focus; fails where Tab never gets there. */
async function tabTo(page: Page, control: Locator) {
  await expect(control).toBeVisible();
  // The limit turns a focus trap into a failed assertion instead of an endless loop. The focus is
  // read before the press, so a control that already has it is not tabbed past.
  for (let presses = 0; presses < 60; presses++) {
    if (await control.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press('Tab');
  }
  await expect(control).toBeFocused();
}

testWith({ window: desktop, address: '/login' })('a password is recovered by keyboard alone', async ({ page }) => {
  const press = async (role: 'link' | 'button', name: string, key = 'Enter') => {
    await tabTo(page, seen(page, role, name));
    await page.keyboard.press(key);
  };
  const type = async (field: Locator, text: string) => {
    await tabTo(page, field);
    await page.keyboard.type(text);
  };
  await press('link', 'Need help logging in?');
  await press('button', 'I forgot my password', 'Space');
  await type(page.getByTestId('request-code-field'), VERA);
  await press('button', 'Next');
  await type(page.getByTestId('mfa-code-input'), '123456');
  await type(page.getByLabel('New Password'), 'Brandnew1');
  await type(page.getByLabel('Confirm Password'), 'Brandnew1');
  await press('button', 'Change Password');
  await press('link', 'Continue to login page');
  await type(page.getByTestId('login-password'), 'Brandnew1');
  await page.keyboard.press('Enter');
  await expect(seen(page, 'button', 'Account')).toBeVisible();
});

testWith({ address: gallery('RadioGroup', 'one disabled') })(
  'a radio group is one tab stop: Space chooses, and the arrows go round past a disabled row',
  async ({ page }) => {
    const checked = page.getByRole('radio', { checked: true });
    await tabTo(page, page.getByRole('radio', { name: 'Daily' }));
    // Arriving by Tab must choose nothing: Daily has the focus while no row is checked.
    await expect(checked).toHaveCount(0);
    // Each pair goes on from the row the last one left: ArrowDown takes Daily to Monthly,
    // ArrowRight goes round to Daily, and ArrowUp goes round the other way to Monthly.
    for (const [key, name] of [
      ['Space', 'Daily'],
      ['ArrowDown', 'Monthly'],
      ['ArrowRight', 'Daily'],
      ['ArrowUp', 'Monthly'],
    ] as const) {
      await page.keyboard.press(key);
      await expect(checked).toHaveAccessibleName(name);
      await expect(checked).toBeFocused();
    }
    // If the rows were tab stops of their own, this would land on another radio instead of leaving
    // the group.
    await page.keyboard.press('Shift+Tab');
    await expect(page.locator('[role=radio]:focus')).toHaveCount(0);
  },
);

testWith({ window: desktop, address: gallery('RadioGroup', 'one disabled') })(
  'a double press on a control selects no text',
  async ({ page }) => {
    await page.getByRole('radio', { name: 'Monthly' }).dblclick();
    expect(await page.evaluate(() => String(getSelection()))).toBe('');
  },
);

testWith({ address: gallery('Button', 'selectedPill') })('a selected button says so', async ({ page }) => {
  await expect(page.getByRole('button', { pressed: true })).toBeVisible();
});

test('a finger that lands in the hitSlop of a control presses it, and one beyond does not', async ({ page, open }) => {
  const tapBeside = async (control: Locator, distance: number) => {
    const box = (await control.boundingBox())!;
    // A click at a point: a tap would be pulled to the nearest control by the browser itself.
    await page.mouse.click(box.x + box.width + distance, box.y + box.height / 2);
  };
  await open(gallery('Toggle', 'off'));
  const toggle = page.getByRole('switch');
  // The miss has to come first. The toggle starts off, so if 14 pixels counted as a press, the
  // click at 7 would turn it off again and the one check below would fail.
  await tapBeside(toggle, 14);
  await tapBeside(toggle, 7);
  await expect(toggle).toBeChecked();

  await open(gallery('Button', 'size xs'));
  // This button shows no checked state, so the focus it takes from a click stands for the press.
  await tapBeside(page.getByRole('button'), 14);
  await expect(page.getByRole('button')).not.toBeFocused();
  await tapBeside(page.getByRole('button'), 7);
  await expect(page.getByRole('button')).toBeFocused();
});

for (const component of ['Toggle', 'Carousel', 'ProgressBar', 'ListRow', 'RadioGroup', 'Link']) {
  testWith({ address: gallery(component) })(`${component} has valid ARIA in every state`, async ({ page }) => {
    await expect(page.getByTestId('gallery-vrn-light')).toBeVisible();
    await page.addScriptTag({ path: require.resolve('axe-core/axe.min.js') });
    const faults = await page.evaluate(async () => {
      const { axe } = globalThis as unknown as { axe: typeof import('axe-core') };
      // A violation is cut down to its rule and the first element concerned, so a failed
      // comparison with the empty list names both.
      const { violations } = await axe.run({ runOnly: ['wcag2a'], resultTypes: ['violations'] });
      return violations.map(({ id, nodes }) => `${id}: ${nodes[0]?.html}`);
    });
    expect(faults).toEqual([]);
  });
}
