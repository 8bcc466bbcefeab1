/*
 * Opens one component at a time in the dev gallery, by an address that names the component, the
 * row and sometimes its props, and handles it by keyboard, finger or click. The checks concern
 * what only a real browser can tell: where caret and focus stand, whether a name fits its box, and
 * whether a finger moves a list or the drawer around it. The drawer test with the long list also
 * moves the page's time, through the hand.
 */
import { handOf } from '../support/hand';
import { expect, test, testWith } from '../support/test';
import { gallery } from '../support/routes';

test.use({ hasMotion: true });

testWith({ address: gallery('TextField', 'as it comes', { type: 'currency-input', defaultValue: '123' }) })(
  'an amount keeps its caret while commas come and go',
  async ({ page }) => {
    const amount = page.getByRole('textbox');
    await amount.press('Home');
    await page.keyboard.type('9x8');
    await expect(amount).toHaveValue('98,123');
    await page.keyboard.press('Backspace');
    await page.keyboard.press('Backspace');
    // Both Backspaces have taken the 8 and the 9, so the 7 now stands before 123.
    await page.keyboard.type('7');
    await expect(amount).toHaveValue('7,123');
    await page.keyboard.press('Delete');
    // Two presses remove a single digit, the 1: the first one meets the comma, which the number
    // still needs.
    await page.keyboard.press('Delete');
    await expect(amount).toHaveValue('723');
  },
);

const longMatch = ['Charleston Clippers', 'Brooklyn Bridgemen'].map((team) => ({
  team,
  possession: true,
  periodScores: Array<number>(12).fill(1),
  summaryScores: [12, 15, 0],
}));
testWith({
  window: { width: 320, height: 640 },
  address: gallery('BoxScore', 'extra innings', { competitors: longMatch }),
})(
  'on a small phone both teams have room for their short names beside a long match with many runs',
  async ({ page }) => {
    const names = page.getByText(/^(CHS|BKN)$/);
    // Without this count the next check would also pass for an empty list.
    await expect(names).toHaveCount(4);
    // A text wider than its box, scrollWidth over clientWidth, is cut off.
    expect(await names.evaluateAll((all) => all.filter((name) => name.scrollWidth > name.clientWidth).length)).toBe(0);
  },
);

testWith({ address: gallery('Drawer', 'content that scrolls by itself') })(
  'a drawer whose content scrolls by itself opens at the height of that content',
  async ({ page }) => {
    await page.getByRole('button', { name: 'Open' }).click();
    await expect(page.getByText('Content of the drawer')).toBeInViewport({ ratio: 1 });
    await expect(page.getByRole('dialog').getByText('Footer')).toBeInViewport({ ratio: 1 });
    // Content and footer are in full view by now; the limit shows that the drawer doesn't simply
    // fill the window.
    expect((await page.getByRole('dialog').boundingBox())?.height).toBeLessThan(250);
  },
);

testWith({ movesTime: true, address: gallery('Drawer', 'a long list', { disableSheet: true }) })(
  'a finger scrolls a list in a drawer both ways without moving the drawer, and closes it by its header',
  async ({ page }) => {
    await page.getByRole('button', { name: 'Open' }).click();
    const first = page.getByRole('button', { name: 'Week 1', exact: true });
    await expect(page.getByRole('dialog').getByText('Footer')).toBeInViewport({ ratio: 1 });
    const hand = await handOf(page);
    // Brings the first week out of view, so that the drag down after it has something to scroll.
    await hand.drag({ x: 200, y: 700 }, { y: -500 });
    await hand.pass(1000);
    await expect(first).not.toBeInViewport();
    // At this speed the drawer hears of the move one frame before the browser begins to scroll.
    await hand.drag({ x: 200, y: 300 }, { y: 150, speed: 780 });
    await hand.pass(1000);
    await expect(page.getByRole('dialog').getByText('Footer')).toBeInViewport({ ratio: 1 });
    // Again downwards, but begun on the header and not on the list, so this time the drawer has to
    // go.
    await hand.drag(page.getByText('Welcome Offer'), { y: 200 });
    await hand.pass(1000);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  },
);

testWith({ address: gallery('Nav', 'as it comes') })(
  'the arrows move along a nav past its disabled item, and Space chooses',
  async ({ page }) => {
    // Looked up anew at each use, so after the Space it finds the newly chosen item.
    const chosen = page.locator('[role=menuitem][aria-current=page]');
    await chosen.press('ArrowLeft');
    await expect(page.getByRole('menuitem', { name: 'Game lines' })).toBeFocused();
    // The arrow has moved the focus alone: the choice stays where it was until Space.
    await expect(chosen).toHaveAccessibleName('Popular');
    await page.keyboard.press('Space');
    await expect(chosen).toHaveAccessibleName('Game lines');
  },
);

testWith({ address: gallery('Carousel', 'as it comes') })(
  'a strip of pictures without a control scrolls by the arrow keys',
  async ({ page }) => {
    const strip = page.getByRole('toolbar', { name: 'Carousel slides' });
    await strip.press('ArrowRight');
    // Polled, because the strip may still be on its way when the key press returns.
    await expect.poll(() => strip.evaluate((element) => element.scrollLeft)).toBeGreaterThan(0);
  },
);

for (const component of ['Overlay', 'Drawer']) {
  testWith({ address: gallery(component, 'as it comes') })(
    `${component} opened by keyboard has the focus without a ring around it, and gives it back`,
    async ({ page }) => {
      const opener = page.getByRole('button', { name: 'Open' });
      // Opened by key and not by click, since browsers draw the focus ring mainly after keyboard
      // input and a click could hide a ring that shouldn't be there.
      await opener.press('Enter');
      await expect(page.getByRole('dialog')).toBeFocused();
      await expect(page.getByRole('dialog')).toHaveCSS('outline-style', 'none');
      await page.keyboard.press('Escape');
      await expect(opener).toBeFocused();
    },
  );
}
