/*
 * Moves the kit's sheets, drawer and slider in a browser and measures where they end up, then
 * reads the regulatory footer. The tests of moving parts open the dev page through openKit, which
 * installs a fake clock, and then let time pass in small portions, so a movement can be examined
 * halfway. Positions come from bounding boxes, and the log on the page tells what the overlays
 * reported to their owner. The drag tests in the loop run once for each pointer.
 */
import type { Locator, Page } from '@playwright/test';
import { handOf } from '../support/hand';
import { expect, test, testWith, desktop, type Visit } from '../support/test';
import { gallery } from '../support/routes';

test.use({ hasMotion: true });

/** The kit's dev page, with its time in the test's hands. */
async function openKit({ page, open }: Visit, kind?: 'finger' | 'mouse') {
  // Has to come before open: the timers and animation frames that the page asks for while loading
  // then belong to the fake clock.
  await page.clock.install();
  await open('/dev/kit-overlays');
  await expect(page.getByTestId('log').getByText('bar:closed')).toBeVisible();
  return handOf(page, kind);
}

const FRAME = 16;

/**
 * Without a box the result is NaN and not 0, so a missing element isn't taken for one at the top
 * of the window, and comesTo never finds it equal to what it wants.
 */
const topOf = async (element: Locator) => Math.round((await element.boundingBox())?.y ?? Number.NaN);
/** The browser hands on moves, and scrolls, at frames of its own: gives them time to arrive. */
async function comesTo(wanted: number, read: () => Promise<number>, pass: (ms: number) => Promise<void>) {
  let found = await read();
  // Allows 100 passes of 16 ms, 1.6 seconds of page time. It stops at the first match, so it
  // proves that the value was reached, not that it stays.
  for (let tries = 0; found !== wanted && tries < 100; tries += 1) {
    await pass(FRAME);
    found = await read();
  }
  expect(found).toEqual(wanted);
}

/**
 * The log is a row of words whose first is the bar's report from loading. Without it, "bar:closed
 * half:false" gives ['half:false'], which is what the test itself has caused, oldest first.
 */
const reports = async (page: Page) => (await page.getByTestId('log').innerText()).split(' ').slice(1);
const pointers = [
  ['finger', undefined],
  // In a wider window a sheet is a dialog, and nobody drags it.
  ['mouse', { ...desktop, width: 1000 }],
] as const;

test('an overlay fades out in its time, reports once, and can be opened again while it fades', async ({ visit }) => {
  const { page } = visit;
  const { pass } = await openKit(visit);
  const show = (name: string) => page.getByTestId(`open-${name}`).click();

  // Each row holds a time at which the overlay must still be in the page and one at which it must
  // be gone: the half-sheet is there at 150 ms and away at 250.
  for (const [name, there, gone] of [
    ['half', 150, 250],
    ['modal', 250, 350],
  ] as const) {
    const dialog = page.getByTestId(name);
    await show(name);
    await pass(1000);
    await dialog.getByRole('button', { name: 'Close' }).click();
    await pass(there);
    await expect(dialog, `${name} after ${there} ms`).toHaveCount(1);
    // The passes add up, so only the rest is due: 150 + 100 = 250.
    await pass(gone - there);
    await expect(dialog, `${name} after ${gone} ms`).toHaveCount(0);
  }
  expect(await reports(page)).toEqual(['half:false', 'modal:false']);

  const sheet = page.getByTestId('half');
  await show('half');
  await pass(1000);
  const rest = await topOf(sheet);
  await sheet.getByRole('button', { name: 'Close' }).click();
  // At 100 ms the sheet is surely still fading, as it was there at 150 before. Opened now, it must
  // end where it first came to rest.
  await pass(100);
  await show('half');
  await pass(2000);
  expect(await topOf(sheet)).toEqual(rest);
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
    // Of the 100 points, 10 go to telling the drag from a tap and 10 to the step that passes them,
    // which leaves 80. The next 60 count in full: 80 + 60 = 140.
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
    // Standing still before the release takes the speed out of it. The same 150 points that close
    // the sheet further down, at a speed of 300, must not close it here.
    await hand.pass(200);
    await hand.release();
    await hand.pass(500);
    expect(await topOf(sheet), 'let go at rest, it comes back').toEqual(rest);
    expect(await reports(page)).toEqual([]);

    await hand.drag(title, { y: 150, speed: 300 });
    await hand.pass(500);
    expect([await sheet.count(), await reports(page)], 'far enough').toEqual([0, ['half:false']]);

    await show();
    // Less than half the way of the drag before, so here it is the speed that closes the sheet.
    // The log goes on growing within a test, hence two reports.
    await hand.drag(title, { y: 60, speed: 900 });
    await hand.pass(500);
    expect([await sheet.count(), await reports(page)], 'fast enough').toEqual([0, ['half:false', 'half:false']]);

    await show();
    await hand.press(title);
    await hand.move({ y: 180 });
    await hand.pass(200);
    await hand.release();
    // Four frames after the release the sheet is still on its way back, and the next drag has to
    // catch it there.
    await hand.pass(64);
    await hand.drag(title, { y: 60, speed: 900 });
    await hand.pass(500);
    await expect(sheet, 'caught on its way back and thrown down').toHaveCount(0);
  });

  testWith({ window })(`the drawer's bar opens and closes with the ${kind}`, async ({ visit }) => {
    const { page } = visit;
    const hand = await openKit(visit, kind);
    await hand.pass(1000);
    const bar = page.getByTestId('bar');
    // The part of the bar above the window's lower edge: the height of the window less the top of
    // the bar, 56 when closed.
    const shown = async () => page.viewportSize()!.height - (await topOf(bar));
    expect(await shown()).toBe(56);
    await hand.drag(bar.getByText('Quick bet'), { y: -60 });
    await hand.pass(1000);
    expect(await reports(page)).toEqual(['bar:open']);
    const open = await shown();
    expect(open, 'height of the open drawer').toBeGreaterThanOrEqual(150);
    // A short pull of 20 points down is enough to close what took 60 up to open.
    await hand.drag(bar.getByText('Quick bet'), { y: 20 });
    await hand.pass(1000);
    expect([await reports(page), await shown()]).toEqual([['bar:open', 'bar:closed'], 56]);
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
      // Each press adds 2, and the third finds the slider at its last line and changes nothing.
      expect(seen).toEqual(['Over 214.5', 'Over 216.5', 'Over 218.5', 'Over 218.5']);

      const { x, y, width, height } = (await slider.boundingBox())!;
      // The slider stands at its last line, so it is gripped one point inside its right edge.
      // Pulled left by 74% of its width, it goes down three steps of 2, from 218.5 to 212.5.
      await hand.drag({ x: x + width - 1, y: y + height / 2 }, { x: -width * 0.74 });
      expect(await line()).toBe('Over 212.5');
      await slider.press('End');
      // End leads back to 218.5, and one arrow takes a single step of 2 from there.
      await slider.press('ArrowLeft');
      expect(await line()).toBe('Over 216.5');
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
  // The owner is told of the closing once, as ever, but the sheet has to return to its first place
  // because it was not taken away.
  expect([await topOf(sheet), await reports(page)]).toEqual([rest, ['half:false']]);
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
    // Gives 1 as soon as the text stands more than 50 points higher, so comesTo can repeat the
    // whole push until one scrolls. The 150 points needn't arrive in full.
    return Number((await topOf(text)) < top - 50);
  };
  await comesTo(1, push, hand.pass);
  expect(await topOf(sheet)).toEqual(rest);

  await text.evaluate((line) => {
    // Puts every box around the line back to its top without having to know which one scrolls.
    // Otherwise the pull below would scroll the text and not move the sheet.
    for (let box: Element | null = line; box; box = box.parentElement) box.scrollTop = 0;
  });
  await comesTo(top, () => topOf(text), hand.pass);
  const pull = async () => {
    await hand.drag({ x: 195, y: 400 }, { y: 150 });
    await hand.pass(500);
    return sheet.count();
  };
  // A pull that only scrolls leaves the count at 1 and is tried again; 0 means that the sheet went
  // along and closed.
  await comesTo(0, pull, hand.pass);
});

testWith({ window: desktop })('in a desktop window a sheet stands in the middle', async ({ visit }) => {
  const hand = await openKit(visit);
  await visit.page.getByTestId('open-half').click();
  await hand.pass(1000);
  const { x, y, width, height } = (await visit.page.getByTestId('half').boundingBox())!;
  const spaces = [x, desktop.width - x - width, y, desktop.height - y - height].map(Math.round);
  // Left must equal right and top must equal bottom, whatever the size of the sheet.
  expect(spaces).toEqual([spaces[0], spaces[0], spaces[2], spaces[2]]);
  // Equal spaces could also all be 0, with a sheet that fills the window.
  expect(Math.min(...spaces)).toBeGreaterThan(0);
});

test('whoever asks for less motion gets sheets that stand at once', async ({ visit }) => {
  const { page } = visit;
  // Set before the page opens, so the page finds the wish already there when it loads.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const hand = await openKit(visit);
  const sheet = page.getByTestId('half');
  await page.getByTestId('open-half').click();
  // Two frames, 32 ms, take the place of the 1000 that the other tests allow for an opening.
  await hand.pass(2 * FRAME);
  const { y, height } = (await sheet.boundingBox())!;
  expect(Math.round(y + height)).toEqual(page.viewportSize()!.height);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await hand.pass(2 * FRAME);
  await expect(sheet).toHaveCount(0);
});

test('the regulatory footer names the helpline and leads to the help site', async ({
  page,
  context,
  sandbox,
  open,
}) => {
  const helpUrl = `${sandbox.origin}/ms/support`;
  await open(gallery('Footer', 'as it comes', { helpUrl }));
  const footer = page.getByRole('contentinfo');
  const lines = (await footer.locator('.vui__disclaimer').first().innerText()).split('\n');
  expect([lines.length, lines[0]?.startsWith('Must be 21 or older to gamble. '), ...lines.slice(1)]).toEqual([
    3,
    true,
    'Gambling problem? Call 1-800-522-4700',
    'Varantis Sportsbook Mississippi is committed to supporting Responsible Gaming.',
  ]);
  // The browser hands the number to the system's dialler, which a test can't see.
  await expect(footer.getByRole('link', { name: '1-800-522-4700' })).toHaveAttribute('href', 'tel:18005224700');

  const odds = footer.getByRole('link', { name: / Odds$/ });
  const columns = await odds.evaluateAll((links) => links.map((link) => Math.round(link.getBoundingClientRect().x)));
  // Replaces each left edge by the index of the first link with the same one. Two columns of seven
  // thus read as seven times 0 and seven times 7, wherever they stand.
  expect(columns.map((x) => columns.indexOf(x))).toEqual([...Array<number>(7).fill(0), ...Array<number>(7).fill(7)]);
  await expect(odds.locator('svg, img')).toHaveCount(0);

  // The wait for the new page starts before the click, or its event could pass unheard.
  const [help] = await Promise.all([
    context.waitForEvent('page'),
    footer.getByRole('link', { name: 'Help', exact: true }).click(),
  ]);
  await help.waitForURL(helpUrl);
});
