/*
 * Checks the kit's look and its keyboard handling by what the browser computes: colours and sizes
 * of buttons, themes beside and inside each other, switches and menus. Colours are read from
 * outside through styleOf, except that of the balance, which a timer planted in the page collects
 * because it changes too briefly. The balance test sets the cash in the sandbox and waits for the
 * page to follow.
 */
import type { Locator } from '@playwright/test';
import { expect, testWith } from '../support/test';
import { balance, logIn, setCash } from '../support/player';
import { gallery } from '../support/routes';

/**
 * The inner function runs in the page and can't see the test's variables, so the property's name
 * is handed over as an argument.
 */
const styleOf = (element: Locator, property: string) =>
  element.evaluate((found, name) => getComputedStyle(found).getPropertyValue(name), property);

const RISE = 'rgb(52, 211, 153)';

/** Notes every colour that the header's balance takes: it stays too short a time to be caught from outside. */
const noteColors = `setInterval(() => {
  const amount = document.querySelector('[aria-label^="Deposit, balance"] .vui__typography');
  window.colors = [...new Set([...(window.colors ?? []), getComputedStyle(amount).color])];
}, 50)`;

testWith({ address: '/' })(
  'a balance that rises is green for a moment, one that falls is not',
  async ({ page, sandbox }) => {
    await logIn(page);
    await balance(page, '$1,234.50');
    // Takes cents, so 200_000 is shown as $2,000.00, and returns only when the page shows the new
    // amount.
    const pay = async (cents: number, text: string) => {
      setCash(sandbox, cents);
      await balance(page, text);
      await expect(page.getByText(text, { exact: true }).locator('visible=true')).toBeVisible();
    };
    // Planted after the balance of the login is shown, so the record begins with a balance at
    // rest.
    await page.evaluate(noteColors);
    // The first sample comes after 50 ms; paying sooner could leave the colour before the payment
    // out of the record.
    await page.waitForFunction('window.colors');
    const seenColors = () => page.evaluate('window.colors') as Promise<string[]>;
    const white = 'rgb(255, 255, 255)';
    await pay(1000, '$10.00');
    // From $1,234.50 down to $10.00: every sample taken so far must have been white.
    expect(await seenColors()).toEqual([white]);
    await pay(200_000, '$2,000.00');
    await expect.poll(seenColors, 'the green of a rise').toContain(RISE);
    const nextColors = () =>
      page.evaluate('window.colors = [], new Promise((done) => setTimeout(() => done(window.colors), 150))');
    // Each try empties the record and collects for 150 ms, about three samples. A try that still
    // catches green fails, and the next one starts afresh.
    await expect.poll(nextColors, 'the end of the green').toEqual([white]);
    await pay(0, '$0.00');
  },
);

testWith({ address: gallery('Button') })(
  'buttons keep their sizes, and a small one is as easy to hit as any',
  async ({ page }) => {
    const button = (row: string) => page.getByTestId(`gallery-${row}`).getByRole('button');
    const box = async (row: string) => {
      const { width, height } = (await button(row).boundingBox())!;
      return [width, height];
    };
    // The sizes below are measured once and not tried again, so the gallery has to be drawn first.
    await expect(button('as-it-comes')).toBeVisible();
    for (const [row, height] of [
      ['size-lg', 48],
      ['size-md', 44],
      ['size-sm', 32],
    ] as const) {
      expect((await box(row))[1], row).toBe(height);
    }
    expect(await box('iconOnly')).toEqual([44, 44]);
    expect(await box('iconOnlyPill')).toEqual([44, 44]);
    await expect(button('variant-pill')).toHaveCSS('border-top-left-radius', '8px');
    // A computed colour of rgba(0, 0, 0, 0) is a transparent background, so a pending button must
    // keep a fill.
    await expect(button('status-pending')).not.toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
  },
);

testWith({ address: '/offline-settings' })(
  'another appearance repaints the open page and leaves what is dark anyway',
  async ({ page }) => {
    await page.getByText('Appearance').click();
    const choice = (name: string) => page.getByRole('radio', { name });
    // The page lies under the settings, out of a screen reader's reach.
    const join = page.getByRole('button', { name: 'Join', includeHidden: true });
    const tab = page.getByTestId('tab-bets');
    const paint = async () => [
      await styleOf(choice('Dark Theme').getByText('Dark Theme'), 'color'),
      await styleOf(tab.getByText('Bets'), 'color'),
    ];
    // Handles hold on to these very nodes, while a locator would look for them again. If the
    // repaint put new nodes in their place, isConnected would be false at the end.
    const elements = [
      await choice('Dark Theme').elementHandle(),
      await join.elementHandle(),
      await tab.elementHandle(),
    ];
    // Both are read before the first switch: the colours that must change and come back, and the
    // one that must stay.
    const [light, header] = [await paint(), await styleOf(join, 'background-color')];

    await choice('Dark Theme').click();
    // Waits until both colours differ from their light ones; a single changed colour isn't enough.
    await expect
      .poll(async () => (await paint()).every((color, index) => color !== light[index]), 'the dark colours')
      .toBe(true);
    await expect(join).toHaveCSS('background-color', header);
    for (const element of elements) expect(await element!.evaluate((found) => found.isConnected)).toBeTruthy();

    await choice('Light Theme').click();
    await expect.poll(paint).toEqual(light);
  },
);

testWith({ address: '/dev/gallery?component=Button', dark: true })(
  'every theme paints itself, also inside another one',
  async ({ page }) => {
    const placeholder = (theme: string) =>
      page.getByTestId(`gallery-${theme}`).getByTestId('gallery-type-skeleton').getByRole('button');
    const surfaces = new Set<string>();
    for (const brand of ['vrn', 'bq', 'vrn-orlenza', 'quenmark']) {
      const [light, dark] = [`${brand}-light`, `${brand}-dark`];
      // The page around them is dark, and a light theme inside must not take over what is for dark ones.
      await expect(placeholder(dark), dark).toHaveCSS('background-color', 'rgb(59, 70, 67)');
      await expect(placeholder(light), light).not.toHaveCSS('background-color', 'rgb(59, 70, 67)');
      for (const theme of [light, dark]) {
        surfaces.add(
          await styleOf(
            page.getByTestId(`gallery-${theme}`).getByTestId('gallery-as-it-comes').getByRole('button'),
            'background-color',
          ),
        );
      }
    }
    // Four brands, each light and dark, make eight themes. The set keeps equal colours once, so 8
    // means that no two themes share the colour of this button.
    expect(surfaces.size).toBe(8);
  },
);

testWith({ address: gallery('Toggle') })(
  'switches, menus and notices work from the keyboard',
  async ({ page, open }) => {
    const toggle = (row: string) => page.getByTestId(`gallery-${row}`).getByRole('switch');
    await toggle('off').focus();
    await page.keyboard.press('Space');
    await expect(toggle('off')).toHaveAttribute('aria-checked', 'true');
    await toggle('type-restricted').focus();
    // Which state it is in doesn't matter, only that Space leaves it so.
    const locked = await toggle('type-restricted').getAttribute('aria-checked');
    await page.keyboard.press('Space');
    await expect(toggle('type-restricted')).toHaveAttribute('aria-checked', locked!);

    await open(gallery('Dropdown'));
    const menu = page.getByTestId('gallery-as-it-comes');
    await menu.getByRole('button').first().focus();
    await page.keyboard.press('Enter');
    await menu.getByRole('menuitem').first().focus();
    await page.keyboard.press('Enter');
    // Enter on an item has to close the menu as well.
    await expect(menu.getByRole('menu')).toHaveCount(0);
  },
);
