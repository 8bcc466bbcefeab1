import assert from 'node:assert/strict';
import type { Locator } from '@playwright/test';
import { testWith } from '../support/test';
import { balance, logIn, VERA } from '../support/player';
import { until } from '../support/until';

const gallery = (component: string, theme?: string) =>
  `/dev/gallery?component=${component}${theme ? `&theme=${theme}` : ''}`;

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
    const { world, emit } = sandbox.operator;
    await logIn(page);
    await balance(page, '$1,234.50');
    const vera = world.playerByUsername(VERA)!;
    const pay = async (cents: number, text: string) => {
      vera.wallet.playableBalance = cents;
      emit('player.changed', vera);
      await balance(page, text);
      await page.getByText(text, { exact: true }).locator('visible=true').waitFor();
    };
    await page.evaluate(noteColors);
    const seenColors = () => page.evaluate('window.colors') as Promise<string[]>;
    const white = 'rgb(255, 255, 255)';
    await pay(1000, '$10.00');
    assert.deepEqual(await seenColors(), [white]);
    await pay(200_000, '$2,000.00');
    await until('the green of a rise', async () => (await seenColors()).includes(RISE));
    await until('its end', () =>
      page.evaluate(
        `window.colors = [], new Promise((done) => setTimeout(() => done(window.colors.join() === '${white}'), 150))`,
      ),
    );
    await pay(0, '$0.00');
  },
);

testWith({ address: gallery('Button', 'vrn-light') })(
  'buttons keep their sizes, and a small one is as easy to hit as any',
  async ({ page }) => {
    const button = (row: string) => page.getByTestId(`gallery-${row}`).getByRole('button');
    const box = async (row: string) => {
      const { width, height } = (await button(row).boundingBox())!;
      return [width, height];
    };
    await button('as-it-comes').waitFor();
    for (const [row, height] of [
      ['size-lg', 48],
      ['size-md', 44],
      ['size-sm', 32],
    ] as const) {
      assert.equal((await box(row))[1], height, row);
    }
    assert.deepEqual(await box('iconOnly'), [44, 44]);
    assert.deepEqual(await box('iconOnlyPill'), [44, 44]);
    assert.equal(await styleOf(button('variant-pill'), 'border-top-left-radius'), '8px');
    assert.notEqual(await styleOf(button('status-pending'), 'background-color'), 'rgba(0, 0, 0, 0)');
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
    const elements = [
      await choice('Dark Theme').elementHandle(),
      await join.elementHandle(),
      await tab.elementHandle(),
    ];
    const [light, header] = [await paint(), await styleOf(join, 'background-color')];

    await choice('Dark Theme').click();
    await until('the dark colours', async () => (await paint()).every((color, index) => color !== light[index]));
    assert.equal(await styleOf(join, 'background-color'), header);
    for (const element of elements) assert.ok(await element!.evaluate((found) => found.isConnected));

    await choice('Light Theme').click();
    await until('the light colours', async () => (await paint()).join() === light.join());
  },
);

testWith({ address: gallery('Button'), dark: true })(
  'every theme paints itself, also inside another one',
  async ({ page }) => {
    const placeholder = (theme: string) =>
      page.getByTestId(`gallery-${theme}`).getByTestId('gallery-type-skeleton').getByRole('button');
    const surfaces = new Set<string>();
    for (const brand of ['vrn', 'bq', 'vrn-orlenza', 'quenmark']) {
      const [light, dark] = [`${brand}-light`, `${brand}-dark`];
      // The page around them is dark, and a light theme inside must not take over what is for dark ones.
      assert.equal(await styleOf(placeholder(dark), 'background-color'), 'rgb(59, 70, 67)', dark);
      assert.notEqual(await styleOf(placeholder(light), 'background-color'), 'rgb(59, 70, 67)', light);
      for (const theme of [light, dark]) {
        surfaces.add(
          await styleOf(
            page.getByTestId(`gallery-${theme}`).getByTestId('gallery-as-it-comes').getByRole('button'),
            'background-color',
          ),
        );
      }
    }
    assert.equal(surfaces.size, 8);
  },
);

testWith({ address: gallery('Toggle', 'vrn-light') })(
  'switches, menus and notices work from the keyboard',
  async ({ page, open }) => {
    const toggle = (row: string) => page.getByTestId(`gallery-${row}`).getByRole('switch');
    await toggle('off').focus();
    await page.keyboard.press('Space');
    assert.equal(await toggle('off').getAttribute('aria-checked'), 'true');
    await toggle('type-restricted').focus();
    const locked = await toggle('type-restricted').getAttribute('aria-checked');
    await page.keyboard.press('Space');
    assert.equal(await toggle('type-restricted').getAttribute('aria-checked'), locked);

    await open(gallery('Dropdown', 'vrn-light'));
    const menu = page.getByTestId('gallery-as-it-comes');
    await menu.getByRole('button').first().focus();
    await page.keyboard.press('Enter');
    await menu.getByRole('menuitem').first().focus();
    await page.keyboard.press('Enter');
    await until('the closed menu', async () => (await menu.getByRole('menu').count()) === 0);
  },
);
