import { deepStrictEqual } from 'node:assert';
import type { Locator, Page } from '@playwright/test';
import { handOf } from '../support/hand';
import { test, testWith, desktop, type Visit } from '../support/test';

/** The kit's dev page, with its time in the test's hands. */
async function openKit({ page, open }: Visit, kind?: 'finger' | 'mouse') {
  await page.clock.install();
  await open('/dev/kit-overlays');
  await page.getByTestId('log').getByText('bar:closed').waitFor();
  return handOf(page, kind);
}

const FRAME = 16;

const topOf = async (element: Locator) => Math.round((await element.boundingBox())?.y ?? Number.NaN);
/** The browser hands on moves, and scrolls, at frames of its own: gives them time to arrive. */
async function comesTo(wanted: number, read: () => Promise<number>, pass: (ms: number) => Promise<void>) {
  let found = await read();
  for (let tries = 0; found !== wanted && tries < 100; tries += 1) {
    await pass(FRAME);
    found = await read();
  }
  deepStrictEqual(found, wanted);
}

const reports = async (page: Page) => (await page.getByTestId('log').innerText()).split(' ').slice(1);
const pointers = [
  ['finger', undefined],
  ['mouse', desktop],
] as const;

test('an overlay fades out in its time, reports once, and can be opened again while it fades', async ({ visit }) => {
  const { page } = visit;
  const { pass } = await openKit(visit);
  const show = (name: string) => page.getByTestId(`open-${name}`).click();

  for (const [name, there, gone] of [
    ['half', 150, 250],
    ['modal', 250, 350],
  ] as const) {
    const dialog = page.getByTestId(name);
    await show(name);
    await pass(1000);
    await dialog.getByRole('button', { name: 'Close' }).click();
    await pass(there);
    deepStrictEqual(await dialog.count(), 1, `${name} after ${there} ms`);
    await pass(gone - there);
    deepStrictEqual(await dialog.count(), 0, `${name} after ${gone} ms`);
  }
  deepStrictEqual(await reports(page), ['half:false', 'modal:false']);

  const sheet = page.getByTestId('half');
  await show('half');
  await pass(1000);
  const rest = await topOf(sheet);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await pass(100);
  await show('half');
  await pass(2000);
  deepStrictEqual(await topOf(sheet), rest);
});

for (const [kind, window] of pointers) {
  testWith({ window })(`a half-sheet follows the ${kind}, and leaves by its speed or its way`, async ({ visit }) => {
    const { page } = visit;
    const hand = await openKit(visit, kind);
    const sheet = page.getByTestId('half');
    const title = sheet.getByText('Accepted documents');
    const show = async () => {
      await page.getByTestId('open-half').click();
      await hand.pass(1000);
      return topOf(sheet);
    };

    const rest = await show();
    await hand.press(title);
    // The first ten points tell a drag from a tap, and the step that passes them has ten of its own.
    await hand.move({ y: 100 });
    await comesTo(rest + 80, () => topOf(sheet), hand.pass);
    await hand.move({ y: 60 });
    await comesTo(rest + 140, () => topOf(sheet), hand.pass);
    // Up again and beyond: it stops where it stood at first.
    await hand.move({ y: -240 });
    await comesTo(rest, () => topOf(sheet), hand.pass);
    await hand.release();
    await hand.pass(500);

    await hand.press(title);
    await hand.move({ y: 150 });
    await hand.pass(200);
    await hand.release();
    await hand.pass(500);
    deepStrictEqual(await topOf(sheet), rest, 'let go at rest, it comes back');
    deepStrictEqual(await reports(page), []);

    await hand.drag(title, { y: 150, speed: 300 });
    await hand.pass(500);
    deepStrictEqual([await sheet.count(), await reports(page)], [0, ['half:false']], 'far enough');

    await show();
    await hand.drag(title, { y: 60, speed: 900 });
    await hand.pass(500);
    deepStrictEqual([await sheet.count(), await reports(page)], [0, ['half:false', 'half:false']], 'fast enough');

    await show();
    await hand.press(title);
    await hand.move({ y: 180 });
    await hand.pass(200);
    await hand.release();
    await hand.pass(64);
    await hand.drag(title, { y: 60, speed: 900 });
    await hand.pass(500);
    deepStrictEqual(await sheet.count(), 0, 'caught on its way back and thrown down');
  });

  testWith({ window })(`the drawer's bar opens and closes with the ${kind}`, async ({ visit }) => {
    const { page } = visit;
    const hand = await openKit(visit, kind);
    await hand.pass(1000);
    const bar = page.getByTestId('bar');
    const shown = async () => page.viewportSize()!.height - (await topOf(bar));
    deepStrictEqual(await shown(), 56);
    await hand.drag(bar.getByText('Quick bet'), { y: -60 });
    await hand.pass(1000);
    deepStrictEqual(await reports(page), ['bar:open']);
    const open = await shown();
    if (open < 150) throw new Error(`the open drawer shows ${open} points`);
    await hand.drag(bar.getByText('Quick bet'), { y: 20 });
    await hand.pass(1000);
    deepStrictEqual([await reports(page), await shown()], [['bar:open', 'bar:closed'], 56]);
  });

  testWith({ window })(
    `the line slider moves by buttons, keys and ${kind}, and stops at its last line`,
    async ({ visit }) => {
      const { page } = visit;
      const hand = await openKit(visit, kind);
      const slider = page.getByRole('slider', { name: 'Line' });
      const line = async () => {
        await hand.pass(50);
        return page.getByTestId('line').innerText();
      };
      const seen = [await line()];
      for (let press = 0; press < 3; press += 1) {
        await page.getByRole('button', { name: 'Increase' }).click();
        seen.push(await line());
      }
      deepStrictEqual(seen, ['Over 214.5', 'Over 216.5', 'Over 218.5', 'Over 218.5']);

      const { x, y, width, height } = (await slider.boundingBox())!;
      await hand.drag({ x: x + width - 1, y: y + height / 2 }, { x: -width * 0.74 });
      deepStrictEqual(await line(), 'Over 212.5');
      await slider.press('End');
      await slider.press('ArrowLeft');
      deepStrictEqual(await line(), 'Over 216.5');
    },
  );
}

test('a sheet whose owner keeps it comes back into view', async ({ visit }) => {
  const { page } = visit;
  const hand = await openKit(visit);
  const sheet = page.getByTestId('half');
  await page.getByTestId('keep').click();
  await page.getByTestId('open-half').click();
  await hand.pass(1000);
  const rest = await topOf(sheet);
  await hand.drag(sheet.getByText('Accepted documents'), { y: 150, speed: 900 });
  await hand.pass(1000);
  deepStrictEqual([await topOf(sheet), await reports(page)], [rest, ['half:false']]);
});

test('long content scrolls under the finger, and at its top takes the sheet along', async ({ visit }) => {
  const { page } = visit;
  const hand = await openKit(visit);
  const sheet = page.getByTestId('half-long');
  await page.getByTestId('open-half-long').click();
  await hand.pass(1000);
  const text = sheet.getByText('Line 1 of a text');
  const [rest, top] = [await topOf(sheet), await topOf(text)];
  // With the page's time at rest, the browser may learn late which way a finger may scroll: then once more.
  const push = async () => {
    await hand.press({ x: 195, y: 600 });
    await hand.move({ y: -150 });
    await hand.pass(200);
    await hand.release();
    return Number((await topOf(text)) < top - 50);
  };
  await comesTo(1, push, hand.pass);
  deepStrictEqual(await topOf(sheet), rest);

  await text.evaluate((line) => {
    for (let box: Element | null = line; box; box = box.parentElement) box.scrollTop = 0;
  });
  await comesTo(top, () => topOf(text), hand.pass);
  const pull = async () => {
    await hand.drag({ x: 195, y: 400 }, { y: 150 });
    await hand.pass(500);
    return sheet.count();
  };
  await comesTo(0, pull, hand.pass);
});

test('whoever asks for less motion gets sheets that stand at once', async ({ visit }) => {
  const { page } = visit;
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const hand = await openKit(visit);
  const sheet = page.getByTestId('half');
  await page.getByTestId('open-half').click();
  await hand.pass(2 * FRAME);
  const { y, height } = (await sheet.boundingBox())!;
  deepStrictEqual(Math.round(y + height), page.viewportSize()!.height);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await hand.pass(2 * FRAME);
  deepStrictEqual(await sheet.count(), 0);
});

test('the regulatory footer names the helpline and leads to the help site', async ({
  page,
  context,
  sandbox,
  open,
}) => {
  const helpUrl = `${sandbox.origin}/ms/support`;
  await open(
    `/dev/gallery?component=Footer&theme=vrn-light&row=as it comes&props=${encodeURIComponent(JSON.stringify({ helpUrl }))}`,
  );
  const footer = page.getByRole('contentinfo');
  const lines = (await footer.locator('.vui__disclaimer').first().innerText()).split('\n');
  deepStrictEqual(
    [lines.length, lines[0]?.startsWith('Must be 21 or older to gamble. '), ...lines.slice(1)],
    [
      3,
      true,
      'Gambling problem? Call 1-800-522-4700',
      'Varantis Sportsbook Mississippi is committed to supporting Responsible Gaming.',
    ],
  );
  // The browser hands the number to the system's dialler, which a test can't see.
  deepStrictEqual(await footer.getByRole('link', { name: '1-800-522-4700' }).getAttribute('href'), 'tel:18005224700');

  const odds = footer.getByRole('link', { name: / Odds$/ });
  const columns = await odds.evaluateAll((links) => links.map((link) => Math.round(link.getBoundingClientRect().x)));
  deepStrictEqual(
    columns.map((x) => columns.indexOf(x)),
    [...Array<number>(7).fill(0), ...Array<number>(7).fill(7)],
  );
  deepStrictEqual(await odds.locator('svg, img').count(), 0);

  const [help] = await Promise.all([
    context.waitForEvent('page'),
    footer.getByRole('link', { name: 'Help', exact: true }).click(),
  ]);
  await help.waitForURL(helpUrl);
});
